using MessagePack;

namespace GameLogic;

[UnionKey(54)]
[MessagePackObject]
public class CmdRecordMultikill : ClientInitiatedPlayerCommand
{
    [Key(6)] public int KillCount { get; set; }
}
