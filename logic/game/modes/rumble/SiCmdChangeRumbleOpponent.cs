using MessagePack;

namespace GameLogic;

[UnionKey(16)]
[MessagePackObject]
public class SiCmdChangeRumbleOpponent : ServerInitiatedPlayerCommand
{
    [Key(8)] public RumbleOpponentData OpponentData { get; set; }
}
