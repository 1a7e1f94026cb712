/*
 * Settles when the weekly Stronghold runs and what a guild earns in it. Rewards come by two ways:
 * milestones compare the guild's score with each requirement, and the leaderboard turns a standing
 * into a tier. Times build on each other: the next start is found from the current time, the end
 * is found from that start, and a start's epoch picks the dungeon modifier of the week.
 */
using MessagePack;
using Tier = GameLogic.StrongholdLeaderboardTierConfiguration;

namespace App;

/// <summary>The Stronghold's week, its guild leaderboard and the milestones of a guild's score.</summary>
[MessagePackObject]
public class ConfigStrongholdGlobalDynamic
{
    const long SecondsPerWeek = 604800;

    [Key(0)] public List<Tier> StrongholdTierConfigurations { get; set; } = EventRewards.Tiers<Tier>(EventLeaderboard.Stronghold);

    [Key(1)] public List<MilestoneReward> MilestoneRewards { get; set; } = EventRewards.Milestones(EventMilestones.Stronghold);

    [Key(2)] public TimeOfWeek DefaultStartTime { get; set; } = new() { WeekDay = WeekDay.Thursday, TimeOfDay = TimeSpan.FromHours(12) };
    [Key(3)] public TimeOfWeek DefaultEndTime { get; set; } = new() { WeekDay = WeekDay.Monday, TimeOfDay = TimeSpan.FromHours(13) };

    /// <summary>One a week.</summary>
    [Key(4)] public List<DungeonModifierType> DefaultModifierRotation { get; set; } =
        [DungeonModifierType.FireTowers, DungeonModifierType.FrostTowers, DungeonModifierType.VoidTowers];

    /// <summary>1 means on.</summary>
    [Key(5)] public int StrongholdLeaderboardEnabled { get; set; } = 1;

    public bool IsLeaderboardActive() => StrongholdLeaderboardEnabled == 1;

    public int GetHighestMilestoneNumberReached(int guildScore)
    {
        // The first milestone above the score has as its index the number of those already
        // reached, so the list must rise by requirement. With requirements 100, 200 and 300, a
        // score of 200 finds index 2, so two are reached. No match means that all are reached, or
        // that the list is empty.
        var next = MilestoneRewards.FindIndex(reward => reward.Requirement > guildScore);
        return next < 0 ? MilestoneRewards.Count : next;
    }

    /// <summary>
    /// Tests each milestone by itself, so it does not depend on their order. The deep copies keep a
    /// caller's changes out of the configuration.
    /// </summary>
    public List<RewardBlueprint> GetMilestoneRewards(int guildScore) =>
        [.. MilestoneRewards.Where(reward => reward.Requirement <= guildScore).Select(reward => MsgPackUtils.DeepCopy(reward.RewardBlueprint))];

    public MinMaxInt GetRankRangeForTier(int tier) => StrongholdTierConfigurations.RankRange(tier);
    public int GetTierForStanding(int standing) => StrongholdTierConfigurations.TierOf(standing);
    public int GetMinimumGlobalRankForRewards() => StrongholdTierConfigurations.LowestRewardedRank();

    /// <summary>Callers may change what they get. A guild without a standing earns the first tier.</summary>
    public List<RewardBlueprint> GetRewardsForStanding(int standing) =>
        StrongholdTierConfigurations.RewardsOf(Math.Max(standing, 1)).ConvertAll(MsgPackUtils.DeepCopy);

    public long GetNextStartTimeEpoch(DateTime utcNow) => Next(DefaultStartTime, utcNow);
    /// <summary>
    /// Searches from the next start and not from utcNow, so that both times belong to the same
    /// Stronghold: by default, Thursday 12:00 leads to Monday 13:00.
    /// </summary>
    public long GetNextEndTimeEpoch(DateTime utcNow) => Next(DefaultEndTime, TimeUtil.FromEpochToUtcDateTime(GetNextStartTimeEpoch(utcNow)));

    /// <summary>
    /// Counts whole weeks since the epoch and takes turns through the list, which must not be
    /// empty. In week 10, 10 % 3 = 1 gives FrostTowers. Adding or removing an entry shifts the turn
    /// of other weeks, too.
    /// </summary>
    public DungeonModifierType GetDungeonModifierType(long strongholdStartEpoch) =>
        DefaultModifierRotation[(int)(strongholdStartEpoch / SecondsPerWeek) % DefaultModifierRotation.Count];

    /// <summary>
    /// Hands on whole hours, minutes and seconds; days and fractions of a second in TimeOfDay are
    /// dropped, so it has to stay below 24 hours.
    /// </summary>
    static long Next(TimeOfWeek time, DateTime from) =>
        TimeUtil.NextMatchAsEpoch(from, time.WeekDay, time.TimeOfDay.Hours, time.TimeOfDay.Minutes, time.TimeOfDay.Seconds);
}
