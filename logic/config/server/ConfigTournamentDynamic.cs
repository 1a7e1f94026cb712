using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigTournamentDynamic
{
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(1)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTable { get; set; }
    [Key(2)] public int PowerCap { get; set; }
}
