using MessagePack;

namespace GameLogic;

[UnionKey(34)]
[MessagePackObject]
public class SiCmdStartBadlands : ServerInitiatedPlayerCommand
{
    [Key(8)] public BadlandsInstanceTemplate BadlandsInstanceTemplate { get; set; }
}
