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
}
