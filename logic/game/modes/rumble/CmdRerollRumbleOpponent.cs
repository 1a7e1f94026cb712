using MessagePack;

namespace GameLogic;

[UnionKey(109)]
[MessagePackObject]
public class CmdRerollRumbleOpponent : ClientInitiatedPlayerCommand
{
    [Key(6)] public bool UserInitiated { get; set; }
}
