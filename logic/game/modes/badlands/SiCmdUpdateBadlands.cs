using MessagePack;

namespace GameLogic;

[UnionKey(36)]
[MessagePackObject]
public class SiCmdUpdateBadlands : ServerInitiatedPlayerCommand
{
    [Key(8)] public BadlandsInstanceTemplate BadlandsInstanceTemplate { get; set; }
}
