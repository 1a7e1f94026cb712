/*
 * Rolls on weighted entries that can nest, and is stored through MessagePack. MultiRoll checks the
 * limit and hands over to RollLevel, which first counts the hits for each entry of a level, then
 * either adds an entry as often as it was hit or rolls that many times in its sub table.
 */
using MessagePack;

namespace App;

/// <summary>
/// A weighted choice. An entry may be a table itself, in which the choice goes on. The server repeats every draw, so
/// their number and order matter: all of one level come before those of its tables.
/// </summary>
[MessagePackObject]
public class LootTable<T>
{
    public LootTable() { }
    public LootTable(LootTable<T> another) => Entries = another.Entries.ConvertAll(entry => new LootTableEntry<T>(entry));

    [Key(0)] public List<LootTableEntry<T>> Entries { get; set; } = [];

    /// <summary>
    /// Stays on this level: an entry with a sub table adds its own Value. outList is added to, not
    /// cleared.
    /// </summary>
    public void GetValues(bool includeZeroWeighted, List<T> outList)
    {
        foreach (var entry in Entries)
            if (includeZeroWeighted || entry.Weight != 0) outList.Add(entry.Value);
    }

    /// <summary>Null when nothing can be chosen.</summary>
    public LootTableEntry<T>? Roll(IRandom rand, Predicate<LootTableEntry<T>>? filter = null) => MultiRoll(1, rand, null, filter) is [var entry, ..] ? entry : null;

    public List<LootTableEntry<T>> MultiRoll(int count, IRandom rand, int? limitOfSameRolls = null, Predicate<LootTableEntry<T>>? filter = null)
    {
        var results = new List<LootTableEntry<T>>();
        MultiRoll(count, rand, results, limitOfSameRolls, filter);
        return results;
    }

    /// <summary>A limit that leaves too few outcomes for the count is dropped.</summary>
    public void MultiRoll(int count, IRandom rand, List<LootTableEntry<T>> results, int? limitOfSameRolls = null, Predicate<LootTableEntry<T>>? filter = null)
    {
        // Three outcomes with a limit of 2 allow 6 results, so a count of 7 drops the limit.
        if (limitOfSameRolls is { } limit && Entries.Sum(entry => entry.TotalEntryCount(filter)) * limit < count) limitOfSameRolls = null;

        RollLevel(Entries, count, rand, limitOfSameRolls, filter, results);
    }

    static void RollLevel(
        List<LootTableEntry<T>> entries, int count, IRandom rand, int? limit, Predicate<LootTableEntry<T>> filter, List<LootTableEntry<T>> results)
    {
        // Tables stay in whatever the filter says, as it is applied to their entries one level
        // down.
        var candidates = entries.FindAll(entry => entry.SubTable != null || filter == null || filter(entry));
        // A copy, so that setting a weight to 0 below leaves the table as it was.
        var weights = candidates.ConvertAll(entry => entry.Weight);
        var hits = new int[candidates.Count];
        var total = weights.Sum();
        while (count > 0)
        {
            var hit = Find(weights, rand.Range(1, total + 1));
            // Without a limit the product is null and the comparison false, so nothing is capped.
            if (hit >= 0 && hits[hit] >= candidates[hit].TotalEntryCount() * limit)
            {
                total -= weights[hit];
                weights[hit] = 0;
                // The roll is repeated without using up the count, so an entry that has reached
                // its limit costs an extra draw.
                continue;
            }
            if (hit >= 0) hits[hit]++;
            // Goes down even without a hit, so the loop also ends when no weight is left.
            count--;
        }
        // Results follow the order of the entries, not that of the draws.
        for (var i = 0; i < candidates.Count; i++)
        {
            if (candidates[i].SubTable is { } table) RollLevel(table.Entries, hits[i], rand, limit, filter, results);
            else for (var n = 0; n < hits[i]; n++) results.Add(candidates[i]);
        }
    }

    static int Find(List<int> weights, int roll)
    {
        var sum = 0;
        // Rolls start at 1, so weight 0 is never hit: with weights 2, 0 and 3, rolls 1 and 2 give
        // place 0, and 3 to 5 give place 2.
        for (var i = 0; i < weights.Count; i++)
            if ((sum += weights[i]) >= roll) return i;
        return -1;
    }
}

[MessagePackObject]
public class LootTableEntry<T>
{
    public LootTableEntry() { }

    public LootTableEntry(LootTableEntry<T> another)
    {
        // Assigned as it stands, so copies share a Value of a reference type, while sub tables are
        // copied in depth.
        Value = another.Value;
        Weight = another.Weight;
        if (another.SubTable != null) SubTable = new(another.SubTable);
    }

    /// <summary>
    /// The Key numbers fix the places in the serialized data, so changed ones no longer match data
    /// already written.
    /// </summary>
    [Key(0)] public T Value { get; set; }

    /// <summary>0 is never chosen.</summary>
    [Key(1)] public int Weight { get; set; } = 1;
    [Key(2)] public LootTable<T> SubTable { get; set; }

    /// <summary>The number of different outcomes behind the entry.</summary>
    public int TotalEntryCount(Predicate<LootTableEntry<T>>? filter = null) => SubTable == null
        ? filter == null || filter(this) ? 1 : 0
        : SubTable.Entries.Where(entry => filter == null || filter(entry)).Sum(entry => entry.TotalEntryCount(filter));
}
