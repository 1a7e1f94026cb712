using MessagePack;

namespace GameLogic;

[UnionKey(32)]
[MessagePackObject]
public class SiCmdResolveSurvival : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int SurvivalNumber { get; set; }
}
