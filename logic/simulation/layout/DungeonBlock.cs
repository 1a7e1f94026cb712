using Engine;

namespace GameLogic;

/// <summary>A piece of an island's floor, built in the style of the dungeon's theme.</summary>
public partial class DungeonBlock : Component;
