using MessagePack;

namespace App;

/// <summary>Milestones of the Tournament, by completed nodes, and the highest hero power that counts.</summary>
[MessagePackObject]
public class ConfigTournamentDynamic
{
    [Key(0)] public List<MilestoneReward> MilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.Tournament);
    [Key(1)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTable { get; set; } = EventRewards.Draw(EventDraw.TournamentMilestone);
    [Key(2)] public int PowerCap { get; set; } = 660;

    public MilestoneReward? GetMilestoneReward(int milestone) => MilestoneRewards.Find(reward => reward.Requirement == milestone);
    public bool HasMilestoneReward(int milestone) => GetMilestoneReward(milestone) != null;
}
