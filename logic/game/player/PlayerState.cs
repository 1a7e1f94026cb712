using MessagePack;

namespace GameLogic;

/// <summary>All that is saved: the player, and what only the server may change about him.</summary>
[MessagePackObject]
public class PlayerState
{
    public PlayerState()
    {
    }

    public PlayerState(Player player, ServerControlledState? serverControlledState)
    {
        Player = player;
        ServerControlledState = serverControlledState ?? new();
    }

    [Key(0)] public Player Player { get; set; }
    [Key(1)] public ServerControlledState ServerControlledState { get; set; }
}
