namespace GameLogic;

static partial class Binder
{
    public static GameState GameState { get; set; } = new();
}

/// <summary>All that the client knows of its game.</summary>
public partial class GameState
{
    /// <summary>An empty one until the player has logged in.</summary>
    public PlayerState PlayerState { get; set; } = new();
    public Player Player => PlayerState?.Player;
    public ClientsideGuildState ClientsideGuildState { get; } = new();

    /// <summary>The run that is played; null between runs.</summary>
    public ActiveDungeon ActiveDungeon { get; set; }

    public bool GameplayRunning => ActiveDungeon?.PlayerCharacter != null;
    public bool PlayerInOverworld => !GameplayRunning;
}
