namespace GameLogic;

/// <summary>The light and the air of a floor.</summary>
public partial class DungeonMood;
