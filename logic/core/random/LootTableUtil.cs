namespace App;

public static class LootTableUtil
{
    /// <summary>From 0 to 1. Tables within the table count as one outcome each.</summary>
    public static float CalculateProbabilityForRarity(LootTable<ItemRarity> lt, ItemRarity rarity)
    {
        var total = lt.Entries.Sum(entry => entry.Weight);
        return total < 1 ? 0 : (float)lt.Entries.Where(entry => entry.Value == rarity).Sum(entry => entry.Weight) / total;
    }

    public static void GetEntriesAsListWithWeights<T>(LootTable<T> lt, List<KeyValuePair<T, int>> outList) =>
        outList.AddRange(lt.Entries.Select(entry => new KeyValuePair<T, int>(entry.Value, entry.Weight)));

    /// <summary>Writes a table into the log; what lies within an entry stands below it, further to the right.</summary>
    public static void DebugPrintContent<T>(LootTable<T> lt, int depth = 0)
    {
        foreach (var entry in lt.Entries)
        {
            Engine.Log.Info($"{new string(' ', 4 * depth)}{entry.Value}: {entry.Weight}");
            if (entry.SubTable != null) DebugPrintContent(entry.SubTable, depth + 1);
        }
    }
}
