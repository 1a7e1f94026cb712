using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Duels of heroes: fame, opponents, overtime and milestones. Challenge duels follow the same limits.</summary>
[MessagePackObject]
public class ConfigRumbleDynamic
{
    List<MilestoneReward> m_adjustedMilestoneRewards;
    List<MilestoneReward> m_adjustedMilestoneRewardsBasedOnFame;

    [Key(0)] public int PowerCap { get; set; } = 552;

    /// <summary>Percent by which damage to the opponent, and to the player's own hero, is reduced.</summary>
    [Key(23)] public float HeroDamageReductionPctFloat { get; set; } = 80.5f;
    [Key(22)] public float AIDamageReductionPctFloat { get; set; } = 75.5f;
    [Key(1)] public int HeroDamageReductionPct { get; set; } = 80;
    [Key(21)] public int AIDamageReductionPct { get; set; } = 75;

    [Key(2)] public int OvertimeTriggeredAfterSeconds { get; set; } = 20;

    /// <summary>Health lost per tick of overtime, in ten-thousandths.</summary>
    [Key(3)] public int OvertimeHealthLossPctPerTick010000 { get; set; } = 50;
    [Key(4)] public int OvertimeHealthLossTickIntervalMs { get; set; } = 200;

    /// <summary>Fame won and lost by the player's fame, and the correction by the difference of both fames.</summary>
    [Key(5)] public SegmentCurveInt FameCurveWin { get; set; } = Curve((-999999, 24), (9999999, 24));
    [Key(6)] public SegmentCurveInt FameCurveLoss { get; set; } = Curve((-9999, 0), (0, 0), (200, -8), (500, -16), (1000, -24));
    [Key(7)] public SegmentCurveInt FameCurveDrift { get; set; } = Curve(
        (0, 0), (12, 1), (24, 2), (48, 4), (96, 8), (192, 12), (288, 16), (384, 20), (480, 24), (9999, 24));

    /// <summary>How far above the player an opponent's power may lie, by fame.</summary>
    [Key(8)] public SegmentCurveInt FameCurveMinPowerDelta { get; set; } = Curve(
        (-9999, -2), (0, -2), (100, -1), (300, -1), (500, 0), (650, 1), (1000, 2), (1200, 3),
        (1400, 4), (1700, 6), (1900, 12), (2000, 18), (2100, 25), (2500, 75));
    [Key(9)] public SegmentCurveInt FameCurveMaxPowerDelta { get; set; } = Curve(
        (-9999, 0), (0, 1), (100, 2), (300, 3), (500, 4), (650, 8), (1000, 11), (1200, 14),
        (1400, 16), (1700, 22), (1900, 28), (2000, 35), (2100, 100), (2500, 500));

    [Key(10)] public List<MilestoneReward> MilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.Rumble);
    [Key(11)] public List<MilestoneReward> MilestoneRewardsBasedOnFame { get; set; } = EventRewards.Milestones(EventMilestones.RumbleFame);

    [Key(12)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTable { get; set; } = EventRewards.Draw(EventDraw.RumbleMilestone);
    [Key(13)] public LootTable<RewardBlueprint> MilestoneRewardRandomDropTablePremium { get; set; } = EventRewards.Draw(EventDraw.RumbleMilestonePremium);

    [Key(14)] public int RumbleLogSize { get; set; } = 10;
    [Key(15)] public bool HideLeaderboards { get; set; }

    /// <summary>Milestones go by fame instead of victories.</summary>
    [Key(16)] public bool MilestoneRewardsUseFame { get; set; }

    /// <summary>The crown milestone comes after all others, if it is in use.</summary>
    [Key(19)] public bool AddRumbleBoostFameReward { get; set; } = true;
    [Key(17)] public int CrownMilestoneRewardRequirementWins { get; set; } = 100;
    [Key(18)] public int CrownMilestoneRewardRequirementFame { get; set; } = 1000;
    [Key(20)] public bool EnableLeaderboardsRewards { get; set; }

    /// <summary>The milestones in force: the same list on every call.</summary>
    public List<MilestoneReward> GetMilestoneRewards() => MilestoneRewardsUseFame
        ? m_adjustedMilestoneRewardsBasedOnFame ??= WithCrown(MilestoneRewardsBasedOnFame, CrownMilestoneRewardRequirementFame)
        : m_adjustedMilestoneRewards ??= WithCrown(MilestoneRewards, CrownMilestoneRewardRequirementWins);

    public MilestoneReward? GetMilestoneReward(int milestone) => GetMilestoneRewards().Find(reward => reward.Requirement == milestone);
    public int GetMilestoneIndex(int milestone) => GetMilestoneRewards().FindIndex(reward => reward.Requirement == milestone);
    public bool HasMilestoneReward(int milestone) => GetMilestoneReward(milestone) != null;

    /// <summary>A victory never costs fame, and a defeat never gains any.</summary>
    public int CalculateFameChange(bool isVictory, int fame, int opponentFame)
    {
        var drift = FameCurveDrift.Sample(Math.Abs(fame - opponentFame));
        if (fame > opponentFame) drift = -drift;
        return isVictory ? Math.Max(0, FameCurveWin.Sample(fame) + drift) : Math.Min(0, FameCurveLoss.Sample(fame) + drift);
    }

    public MinMaxInt GetPowerMinMax(int fame) => new(FameCurveMinPowerDelta.Sample(fame), FameCurveMaxPowerDelta.Sample(fame));

    List<MilestoneReward> WithCrown(List<MilestoneReward> rewards, int requirement)
    {
        var hasCrown = AddRumbleBoostFameReward && requirement >= 1 && (rewards.Count == 0 || rewards[^1].Requirement < requirement);
        return hasCrown ? [.. rewards, MilestoneReward.Of(requirement, Give.Boost(BoostType.RumbleChampion))] : [.. rewards];
    }
}
