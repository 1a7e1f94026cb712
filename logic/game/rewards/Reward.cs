using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Reward
{
    [Key(0)] public RewardSourceType Source { get; set; }
    [Key(1)] public string SourceId { get; set; }
    [Key(2)] public ChestType Chest { get; set; }
    [Key(3)] public RewardState CurrentState { get; set; }
    [Key(4)] public long SecondsToUnlock { get; set; }
    [Key(5)] public bool Notified { get; set; }
    [Key(6)] public List<RewardEntry> Contents { get; set; } = [];
    [Key(7)] public RewardMetadata Metadata { get; set; } = new();

    public bool IsLocked => CurrentState == RewardState.Locked;

    /// <summary>Whether it may be given without a ceremony when the player comes back.</summary>
    public bool IsConsumedSilently => Source is not (RewardSourceType.Afk or RewardSourceType.Companion);

    /// <summary>One entry for each resource, where the last of it stood.</summary>
    public void Flatten()
    {
        var sums = Contents.Where(entry => entry.Category == RewardCategory.Resource).GroupBy(entry => entry.Id);
        foreach (var entries in sums.Select(group => group.ToList()).ToList())
        {
            entries[^1].Amount = entries.Sum(entry => entry.Amount);
            Contents.RemoveAll(entry => entry != entries[^1] && entries.Contains(entry));
        }
    }
}
