using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalTaskInstance
{
    [Key(0)] public TaskTemplate Template { get; set; }
    [Key(1)] public long Requirement { get; set; }
    [Key(2)] public RewardBlueprint BaseRewardBlueprint { get; set; }
    [Key(3)] public RewardBlueprint BonusRewardBlueprint { get; set; }
    [Key(4)] public long StartReferenceValue { get; set; }
    [Key(5)] public bool Inspected { get; set; }
    [Key(6)] public bool Completed { get; set; }
    [Key(7)] public bool BonusRewardClaimed { get; set; }
    [Key(8)] public KeyValuePair<ResourceType, long>? FullCompletionCost { get; set; }
    [Key(9)] public bool CompletionCostPaid { get; set; }
    [Key(10)] public Dictionary<int, long> RequirementsByTier { get; set; } = [];
}
