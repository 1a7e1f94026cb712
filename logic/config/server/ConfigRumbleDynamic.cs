using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigRumbleDynamic
{
    [Key(0)] public int PowerCap { get; set; }
    [Key(1)] public int HeroDamageReductionPct { get; set; }
    [Key(2)] public int OvertimeTriggeredAfterSeconds { get; set; }
    [Key(3)] public int OvertimeHealthLossPctPerTick010000 { get; set; }
    [Key(4)] public int OvertimeHealthLossTickIntervalMs { get; set; }
    [Key(5)] public SegmentCurveInt FameCurveWin { get; set; }
    [Key(6)] public SegmentCurveInt FameCurveLoss { get; set; }
    [Key(7)] public SegmentCurveInt FameCurveDrift { get; set; }
    [Key(8)] public SegmentCurveInt FameCurveMinPowerDelta { get; set; }
    [Key(9)] public SegmentCurveInt FameCurveMaxPowerDelta { get; set; }
    [Key(10)] public List<MilestoneReward> MilestoneRewards { get; set; }
    [Key(11)] public List<MilestoneReward> MilestoneRewardsBasedOnFame { get; set; }
    [Key(12)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTable { get; set; }
    [Key(13)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTablePremium { get; set; }
    [Key(14)] public int RumbleLogSize { get; set; }
    [Key(15)] public bool HideLeaderboards { get; set; }
    [Key(16)] public bool MilestoneRewardsUseFame { get; set; }
    [Key(17)] public int CrownMilestoneRewardRequirementWins { get; set; }
    [Key(18)] public int CrownMilestoneRewardRequirementFame { get; set; }
    [Key(19)] public bool AddRumbleBoostFameReward { get; set; }
    [Key(20)] public bool EnableLeaderboardsRewards { get; set; }
    [Key(21)] public int AIDamageReductionPct { get; set; }
    [Key(22)] public float AIDamageReductionPctFloat { get; set; }
    [Key(23)] public float HeroDamageReductionPctFloat { get; set; }
}
