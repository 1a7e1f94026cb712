using MessagePack;

namespace GameLogic;

[UnionKey(14)]
[MessagePackObject]
public class SiCmdStartStronghold : ServerInitiatedPlayerCommand
{
    [Key(8)] public StrongholdInstanceTemplate StrongholdInstanceTemplate { get; set; }
    [Key(9)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplateV2 { get; set; }
}
