using MessagePack;

namespace GameLogic;

[UnionKey(38)]
[MessagePackObject]
public class SiCmdUpdateStronghold : ServerInitiatedPlayerCommand
{
    [Key(8)] public StrongholdInstanceTemplateV2 StrongholdInstanceTemplate { get; set; }
}
