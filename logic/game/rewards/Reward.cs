/*
 * Holds a reward that waits for the player: where it came from, its chest, its lock state and the
 * entries that it gives. The queries read Contents afresh at each call, so they follow changes to
 * the list at once. Combine and CombineNoRepeat take over entry objects from another reward, while
 * CopyFrom makes new ones. Flatten and CombineNoRepeat change amounts in place, which shows
 * wherever the same entry is held.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Reward
{
    public Reward() { }
    /// <summary>
    /// Metadata starts out new here, since CopyFrom leaves it alone.
    /// </summary>
    public Reward(Reward another) => CopyFrom(another);

    [Key(0)] public RewardSourceType Source { get; set; }
    [Key(1)] public string SourceId { get; set; }
    [Key(2)] public ChestType Chest { get; set; }
    [Key(3)] public RewardState CurrentState { get; set; }
    [Key(4)] public long SecondsToUnlock { get; set; }
    [Key(5)] public bool Notified { get; set; }
    [Key(6)] public List<RewardEntry> Contents { get; set; } = [];
    [Key(7)] public RewardMetadata Metadata { get; set; } = new();

    public bool IsEmpty => Contents.Count == 0;
    public bool IsLocked => CurrentState == RewardState.Locked;
    public bool IsUnlocked => CurrentState == RewardState.Unlocked;
    /// <summary>
    /// The state does not follow from the seconds: at 0 the reward is still Unlocking until
    /// something sets CurrentState.
    /// </summary>
    public bool IsUnlockingAndReadyToUnlock => CurrentState == RewardState.Unlocking && SecondsToUnlock == 0;
    public bool IsWrappedInsideChest => Chest != ChestType.NONE;
    public bool IsConsumedSilently => Source.IsConsumedSilently();
    /// <summary>
    /// True for a reward without entries as well; ask IsEmpty to tell the two apart.
    /// </summary>
    public bool AllContentsConsumed => Contents.TrueForAll(entry => entry.Consumed);

    /// <summary>Takes everything but the metadata.</summary>
    public void CopyFrom(Reward another)
    {
        (Source, SourceId, Chest) = (another.Source, another.SourceId, another.Chest);
        (CurrentState, SecondsToUnlock, Notified) = (another.CurrentState, another.SecondsToUnlock, another.Notified);
        // New entries are made, so that a later change of an amount here does not reach the other
        // reward.
        Contents = another.Contents.ConvertAll(entry => new RewardEntry(entry));
    }

    /// <summary>Takes the other's entries themselves, not copies.</summary>
    public void Combine(Reward another) => Contents.AddRange(another.Contents);

    /// <summary>As above, but what is there already becomes more.</summary>
    public void CombineNoRepeat(Reward another)
    {
        foreach (var entry in another.Contents)
        {
            // The Id alone is compared: 10 of an Id here and 5 there make 15. An entry with a new
            // Id is then held by both rewards.
            if (Contents.Find(known => known.Id == entry.Id) is { } same) same.Amount += entry.Amount;
            else Contents.Add(entry);
        }
    }

    public void ClearContentOfCategory(RewardCategory category) => Contents.RemoveAll(entry => entry.Category == category);

    public bool ContainsRewardsOfCategory(RewardCategory category, string? id = null) => Contents.Exists(entry => Matches(entry, category, id));
    /// <summary>
    /// TrueForAll is true on an empty list, so emptiness is ruled out first.
    /// </summary>
    public bool ContainsOnlyRewardsOfCategory(RewardCategory category, string? id = null) => !IsEmpty && Contents.TrueForAll(entry => Matches(entry, category, id));
    public int CountContentsOfCategory(RewardCategory category, string? id = null) => Contents.Count(entry => Matches(entry, category, id));
    public int CountContentsExcludingCategory(RewardCategory category) => Contents.Count(entry => entry.Category != category);
    /// <summary>
    /// The id must be equal here; null does not stand for any id, as it does in Matches.
    /// </summary>
    public RewardEntry? GetFirstRewardEntryOfCategory(RewardCategory category, string id) => Contents.Find(entry => entry.Category == category && entry.Id == id);
    public long GetTotalContentsAmount() => Contents.Sum(entry => entry.Amount);
    public long GetTotalContentsAmount(RewardCategory category, string id) => Contents.Where(entry => entry.Category == category && entry.Id == id).Sum(entry => entry.Amount);

    /// <summary>
    /// A null or empty id matches the whole category.
    /// </summary>
    static bool Matches(RewardEntry entry, RewardCategory category, string id) => entry.Category == category && (string.IsNullOrEmpty(id) || entry.Id == id);

    /// <summary>One entry for each resource, where the last of it stood.</summary>
    public void Flatten()
    {
        var sums = Contents.Where(entry => entry.Category == RewardCategory.Resource).GroupBy(entry => entry.Id);
        // Both ToList calls finish the grouping before the loop removes anything from Contents,
        // which the groups are read from.
        foreach (var entries in sums.Select(group => group.ToList()).ToList())
        {
            // Coin 10, an item and Coin 5 become the item and Coin 15: the last entry takes the
            // sum, and the earlier ones go.
            entries[^1].Amount = entries.Sum(entry => entry.Amount);
            // Entries are compared as objects, so others with equal values are not touched.
            Contents.RemoveAll(entry => entry != entries[^1] && entries.Contains(entry));
        }
    }
}
