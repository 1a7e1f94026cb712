using MessagePack;

namespace GameLogic;

[UnionKey(31)]
[MessagePackObject]
public class SiCmdStartSurvival : ServerInitiatedPlayerCommand
{
    [Key(8)] public SurvivalInstanceTemplate SurvivalInstanceTemplate { get; set; }
}
