/*
 * Tracks the progress of one title: its achievements, grouped by tier, and the highest tier
 * unlocked. The tier in progress is the one above, or the last when all are open.
 * CanUnlockNextTier only tells whether that tier is earned; CmdUnlockNextTitleTier does the
 * raising.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player's way to one title. Its tiers open in order, each with its last achievement.</summary>
[MessagePackObject]
public class TitleInstance
{
    [Key(0)] public short Id { get; set; }
    [Key(1)] public List<List<AchievementInstance>> AchievementInstancesByTier { get; set; } = [];

    /// <summary>-1 before the first.</summary>
    [Key(2)] public int UnlockedTier { get; set; } = -1;

    /// <summary>
    /// Looked up on each read, and null for an id that the tables lack.
    /// </summary>
    public TitleTemplate Template => ConfigTitles.GetTemplate(Id);

    /// <summary>A title that no table knows any more is kept, but brings nothing.</summary>
    public void Inject()
    {
        // An unknown title is treated as a legacy one.
        foreach (var achievement in AchievementInstancesByTier.SelectMany(tier => tier)) achievement.Inject(Template?.IsLegacy ?? true);
    }

    /// <summary>
    /// The last index, so 3 tiers give 2. An empty list gives 0.
    /// </summary>
    public int GetMaxTier() => Math.Max(AchievementInstancesByTier.Count - 1, 0);
    public bool IsUnlocked() => UnlockedTier >= 0;
    public bool IsTierUnlocked(int tier) => UnlockedTier >= tier;
    public bool IsMaxTierUnlocked() => UnlockedTier >= GetMaxTier();
    /// <summary>
    /// Gives 0 before the first tier is open as well, so ask IsUnlocked to tell the two apart.
    /// </summary>
    public int GetHighestUnlockedTier() => Math.Max(UnlockedTier, 0);
    /// <summary>
    /// With 3 tiers, -1 gives 0, 0 gives 1, and 2 stays at 2.
    /// </summary>
    public int GetInProgressTier() => Math.Min(UnlockedTier + 1, GetMaxTier());
    /// <summary>
    /// The max tier test is needed because InProgress stays on the last tier once that is open, and
    /// its finished achievements would pass again. A null template fails the pattern.
    /// </summary>
    public bool CanUnlockNextTier() => !IsMaxTierUnlocked() && Template is { IsLegacy: false } && InProgress.TrueForAll(achievement => achievement.Completed);

    List<AchievementInstance> InProgress => AchievementInstancesByTier[GetInProgressTier()];

    /// <summary>Of all tiers up to one, or of all for -1.</summary>
    public int CountAchievementInstances(int upToTier) => UpTo(upToTier).Count();
    public int CountCompletedAchievementInstances(int upToTier) => UpTo(upToTier).Count(achievement => achievement.Completed);

    /// <summary>
    /// Whole percent, rounded down: 1 of 3 gives 33. With nothing to achieve it is 100, which also
    /// avoids dividing by zero.
    /// </summary>
    public int GetProgressNormalized0100(int upToTier)
    {
        var count = CountAchievementInstances(upToTier);
        return count == 0 ? 100 : CountCompletedAchievementInstances(upToTier) * 100 / count;
    }

    /// <summary>
    /// Take wants a count, so tier 0 takes one list and tier 2 takes three.
    /// </summary>
    IEnumerable<AchievementInstance> UpTo(int tier) => AchievementInstancesByTier.Take(tier == -1 ? int.MaxValue : tier + 1).SelectMany(achievements => achievements);

    /// <summary>
    /// The tier must exist, as it indexes the list directly.
    /// </summary>
    public AchievementInstance? GetFirstAchievementInstance(int tier, short achievementId) => AchievementInstancesByTier[tier].Find(achievement => achievement.Id == achievementId);
    public bool HasAchievementInstance(int tier, short achievementId) => GetFirstAchievementInstance(tier, achievementId) != null;
    /// <summary>
    /// A tier outside the list gives false.
    /// </summary>
    public bool HasCompletableAchievementInstance(int tier, PlayerState state, StaticConfiguration sc, long now) =>
        AchievementInstancesByTier.ElementAtOrDefault(tier)?.Exists(achievement => achievement.CanBeCompleted(state, sc, now)) == true;

    public SpriteAtlasEntry GetIcon(int tier) => Template.Tiers[tier].Icon;
    public string GetNameLoca(int tier) => Template.Tiers[tier].NameLoca;
    /// <summary>
    /// Compares references, so a copy of the instance does not count as worn. The tier plays no
    /// part.
    /// </summary>
    public bool IsEquipped(Player player) => player.Titles.GetEquippedInstance() == this;
}
