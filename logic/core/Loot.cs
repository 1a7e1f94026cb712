namespace App;

/// <summary>Writes a weighted choice in code.</summary>
public static class Loot
{
    public static LootTable<T> Of<T>(params (T Value, int Weight)[] entries) =>
        new() { Entries = [.. entries.Select(entry => new LootTableEntry<T> { Value = entry.Value, Weight = entry.Weight })] };
}
