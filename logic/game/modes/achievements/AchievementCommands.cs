/*
 * Lets the client complete an achievement of a title and collect its reward. The command carries
 * only the title, its tier and the achievement's id; the instance itself is looked up in the
 * player's own titles. Validate checks that it exists and its goal is reached, then InternalMutate
 * marks it, adds the reward to the unclaimed ones and announces it.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void AchievementCompleted(TitleInstance title, AchievementInstance achievement);
}

/// <summary>Books an achievement, and pays for it.</summary>
[UnionKey(67)]
[MessagePackObject]
public class CmdCompleteAchievement : ClientInitiatedPlayerCommand
{
    [Key(6)] public TitleInfo Title { get; set; }
    [Key(7)] public short AchievementId { get; set; }

    /// <summary>
    /// Null when the tier is out of range or holds no such id. The title itself must exist, which
    /// is why Validate asks for it first.
    /// </summary>
    AchievementInstance Achievement => Player.Titles.GetInstance(Title.TitleId).AchievementInstancesByTier.ElementAtOrDefault(Title.Tier)?.Find(known => known.Id == AchievementId);

    protected override void Validate()
    {
        if (!Player.Titles.HasInstance(Title.TitleId)) Refuse($"No TitleInstance found: {Title.TitleId}");
        if (Achievement == null) Refuse($"No AchievementInstance found: tier={Title.Tier} id={AchievementId}");
        if (!Achievement.CanBeCompleted(m_cc.PlayerState, Sc, Timestamp)) Refuse($"AchievementInstance cannot be completed: tier={Title.Tier} id={AchievementId}");
    }

    protected override object InternalMutate()
    {
        var (title, achievement) = (Player.Titles.GetInstance(Title.TitleId), Achievement);
        // Set before tracking, so that the total of completed achievements sent there includes
        // this one.
        achievement.Completed = true;
        Track(() => TrackingEvent.CreateAchievement(AchievementId, Title.TitleId, title.AchievementInstancesByTier.Sum(static tier => tier.Count(static one => one.Completed))));
        // Without a configured blueprint the achievement is still completed, and the result is
        // null.
        var reward = GetReward(AchievementId, Dc) is { } blueprint ? AddUnclaimedReward(blueprint, RewardSourceType.Achievement) : null;
        Announce(() => Binder.EventBus.AchievementCompleted(title, achievement));
        return reward;
    }

    /// <summary>What it pays.</summary>
    public static RewardBlueprint GetReward(short achievementId, DynamicConfiguration dc) =>
        IsForTorvaneLevels(achievementId) ? dc.Loot.TorvaneAchievementReward : dc.Loot.DefaultAchievementReward;

    /// <summary>The levels from 3000 on.</summary>
    static bool IsForTorvaneLevels(short id) =>
        (App.AchievementId)id is App.AchievementId.ReachPlayerLevelMax or >= App.AchievementId.ReachPlayerLevelMax2 and <= App.AchievementId.ReachPlayerLevelMax16;
}
