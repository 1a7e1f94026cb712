/*
 * Maps chest types to their contents, built row by row from a content table, and groups some types
 * into tournament and elemental lists. The lookups read the map directly, so a type without a row
 * throws.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>What every chest holds.</summary>
[MessagePackObject]
public class ConfigChests
{
    [Key(0)] public Dictionary<ChestType, ChestConfig> ChestConfigs { get; set; } =
        ContentTable.Load<ChestType, ChestRow>("Rewards/Chests").ToDictionary(chest => chest.Key, chest => chest.Value.Build());

    /// <summary>Opens a locked or stashed chest at once.</summary>
    [Key(1)] public KeyValuePair<ResourceType, long> LockedChestOpenPrice { get; set; } = Price(ResourceType.Gem, 20);

    [Key(2)] public List<ChestType> TournamentChests { get; set; } =
    [
        ChestType.Admiral, ChestType.Boreal, ChestType.Chaos, ChestType.Corruptor, ChestType.Dragonscale, ChestType.Grillmaster,
        ChestType.Harbinger, ChestType.Ironclad, ChestType.Leviathan, ChestType.Miasma, ChestType.Polar, ChestType.Pyro, ChestType.Regal,
        ChestType.Scourge, ChestType.Siegemaster, ChestType.Skybound, ChestType.MonkeyKing, ChestType.HeroOfTime,
    ];

    [Key(3)] public List<ChestType> ElementalChests { get; set; } =
        [ChestType.FireItems, ChestType.FrostItems, ChestType.VoidItems, ChestType.PhysicalItems];

    public ChestConfig GetChestConfig(ChestType chestType) => ChestConfigs[chestType];

    /// <summary>
    /// Adds the entry values of every fill step without regard to their weights: two steps with
    /// single entries of 3 and 2 give 5. A chest without fill steps gives 0.
    /// </summary>
    public int GetChestRollCount(ChestType chestType) =>
        GetChestConfig(chestType).FillSteps?.Sum(step => step.RollCount.Entries.Sum(entry => entry.Value)) ?? 0;

    public static LootTable<int> FixedRollCount(int numRolls) => Only(numRolls, 100);
}
