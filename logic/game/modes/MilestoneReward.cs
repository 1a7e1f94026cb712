using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class MilestoneReward
{
    [Key(0)] public int Requirement { get; set; }
    [Key(1)] public RewardBlueprint RewardBlueprint { get; set; }
    [Key(2)] public List<LootTable<RewardBlueprint>> RewardChoices { get; set; }
}
