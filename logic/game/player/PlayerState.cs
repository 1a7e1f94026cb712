using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class PlayerState
{
    [Key(0)] public Player Player { get; set; }
    [Key(1)] public ServerControlledState ServerControlledState { get; set; }
}
