/*
 * Holds the loot of one enemy as plain amounts, shards by resource type and a list of rewards.
 * EncounterLootPool keeps such drops in lists and hands them out one by one, and MergeWithOther
 * folds one drop into another.
 */
using MessagePack;

namespace GameLogic;

/// <summary>What one enemy carries. It is decided before the enemy appears.</summary>
[MessagePackObject]
public class EncounterDrop
{
    [Key(0)] public long Coins { get; set; }
    [Key(1)] public Dictionary<ResourceType, long> Shards { get; set; } = [];
    [Key(2)] public long Xp { get; set; }
    [Key(3)] public int DungeonPoints { get; set; }
    [Key(4)] public List<Reward> Items { get; set; } = [];
    [Key(5)] public long Tokens { get; set; }
    [Key(6)] public long FarmResources { get; set; }

    /// <summary>
    /// A type without an entry counts as 0, so the first addition creates it.
    /// </summary>
    public void AddShards(ResourceType type, long amount) => Shards[type] = Shards.GetValueOrDefault(type) + amount;

    /// <summary>Takes all that another holds, but no more items than there may be.</summary>
    public void MergeWithOther(EncounterDrop? other, int itemCap)
    {
        if (other == null)
        {
            Binder.Log.Error("Tried to merge with a null encounter drop");
            return;
        }
        (Coins, Xp, DungeonPoints) = (Coins + other.Coins, Xp + other.Xp, DungeonPoints + other.DungeonPoints);
        (Tokens, FarmResources) = (Tokens + other.Tokens, FarmResources + other.FarmResources);
        foreach (var (type, amount) in other.Shards) AddShards(type, amount);
        // Own items come first: with a cap of 3, two own and two others keep both own and one
        // other.
        Items = [.. Items.Concat(other.Items).Take(itemCap)];
    }
}
