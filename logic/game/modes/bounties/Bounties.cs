/*
 * Holds a player's bounty board: the open bounties, how often each was completed, and a refresh
 * clock for each category. Inject must run before slots, timers or templates are asked for,
 * because it sets the configuration and gives the bounties their templates. A clock stores when
 * the wait began; its end is worked out from the configured interval at each question. Apart from
 * Inject, the methods here only read the board, and the bounty commands change it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Bounties
{
    ConfigBounties m_config;

    /// <summary>
    /// The order matters, since the commands name a bounty by its index in this list.
    /// </summary>
    [Key(0)] public List<BountyInstance> Instances { get; set; } = [];

    /// <summary>Since when the next bounty of a category is on its way; 0 when the board has no place for it.</summary>
    [Key(1)] public Dictionary<BountyCategory, long> CategoryRefreshTimestamps { get; set; } = [];
    /// <summary>
    /// Completions by bounty id. An id without an entry counts as 0.
    /// </summary>
    [Key(2)] public Dictionary<short, int> BountyCompletionTracker { get; set; } = [];

    public int CountCompletions() => BountyCompletionTracker.Values.Sum();
    public int CountCompletions(short bountyId) => BountyCompletionTracker.GetValueOrDefault(bountyId);

    public void Inject(DynamicConfiguration dc)
    {
        m_config = dc.Bounties;
        foreach (var bounty in Instances) bounty.Inject(dc);
    }

    /// <summary>Bounties are new at the start, and come one by one from then on.</summary>
    public bool IsInitialRefreshDone() => CategoryRefreshTimestamps.Count > 0;

    public bool IsFeatureUnlocked(Player player, DynamicConfiguration dc) => player.CampaignV2.HasCompletedNode(dc.UnlockUdi.BountiesAndTitlesUnlockUdi);

    public int CountInstances(BountyCategory category) => Instances.Count(bounty => bounty.Template.Category == category);
    public bool HasEmptySlots(BountyCategory category) => CountInstances(category) < m_config.BountyCategoryConfigs[category].NumSlots;
    public bool HasInstance(short id) => GetFirstInstance(id) != null;
    public int GetIndexForInstance(BountyInstance bounty) => Instances.IndexOf(bounty);
    /// <summary>
    /// Gives null for an index outside the list, so that a command's validation can refuse it
    /// instead of failing.
    /// </summary>
    public BountyInstance? GetInstanceAtIndex(int idx) => idx >= 0 && idx < Instances.Count ? Instances[idx] : null;
    public BountyInstance? GetFirstInstance(short id) => Instances.Find(bounty => bounty.Id == id);

    public BountyInstance? GetFirstInstance(BountyCategory category)
    {
        foreach (var bounty in Instances)
            if (bounty.Template.Category == category) return bounty;
        return null;
    }

    public BountyInstance? GetFirstUninspectedInstance() => Instances.Find(bounty => !bounty.Inspected);
    public int GetUninspectedCount() => Instances.Count(bounty => !bounty.Inspected);
    public int GetCompletedCount(Player player, HeroStats? cachedStats) => Instances.Count(bounty => bounty.CanBeCompleted(player, cachedStats));

    /// <summary>The boss's challenge is claimed for the player, so it calls for nobody.</summary>
    public bool HasNotifiers(Player player, HeroStats? cachedStats) =>
        Instances.Exists(bounty => !bounty.Inspected || bounty.Template.Category != BountyCategory.BossChallenge && bounty.CanBeCompleted(player, cachedStats));

    /// <summary>
    /// With a start of 1000 and an interval of 600, 100 seconds remain at 1500 and none from 1600
    /// on. A stopped clock gives 0 as well, so 0 alone does not mean that a bounty is due.
    /// </summary>
    public long GetSlotRefreshSecondsRemaining(BountyCategory category, long timeNow) =>
        GetRefreshTime(category) is { } time ? Math.Max(time - timeNow, 0) : 0;

    public bool IsSlotRefreshFinished(long timeNow)
    {
        // A stopped clock yields null, and null <= timeNow is false, so such a category is passed
        // over. One due category is enough.
        foreach (var category in m_config.ActiveBountyCategories)
            if (GetRefreshTime(category) <= timeNow) return true;
        return false;
    }

    /// <summary>
    /// A missing entry reads as 0 and so counts as a stopped clock.
    /// </summary>
    long? GetRefreshTime(BountyCategory category) =>
        CategoryRefreshTimestamps.GetValueOrDefault(category) is > 0 and var start ? start + m_config.BountyCategoryConfigs[category].RefreshTimerSeconds : null;
}
