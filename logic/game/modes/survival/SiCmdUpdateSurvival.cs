using MessagePack;

namespace GameLogic;

[UnionKey(37)]
[MessagePackObject]
public class SiCmdUpdateSurvival : ServerInitiatedPlayerCommand
{
    [Key(8)] public SurvivalInstanceTemplate SurvivalsInstanceTemplate { get; set; }
}
