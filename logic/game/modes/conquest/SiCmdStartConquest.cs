using MessagePack;

namespace GameLogic;

[UnionKey(12)]
[MessagePackObject]
public class SiCmdStartConquest : ServerInitiatedPlayerCommand
{
    [Key(8)] public ConquestInstanceTemplate ConquestInstanceTemplate { get; set; }
    [Key(9)] public ConquestInstanceTemplateV2 ConquestInstanceTemplateV2 { get; set; }
}
