/*
 * Describes a randomly chosen item through optional limits on type, rarity, quality, power and
 * pool; ChestFill.Open turns it into a concrete item.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class RewardBlueprintRandomItem : RewardBlueprint
{
    [Key(0)] public ItemType FixedItemType { get; set; }
    /// <summary>
    /// Equal bounds pin the rarity, which is how BossChestFill asks for an exact one.
    /// </summary>
    [Key(1)] public ItemRarity? FixedMinRarity { get; set; }
    [Key(2)] public ItemRarity? FixedMaxRarity { get; set; }
    [Key(3)] public int? BasePowerUpgrade { get; set; }
    [Key(4)] public bool GuaranteedMint { get; set; }
    [Key(5)] public bool UseFixedPower { get; set; }
    [Key(6)] public LootTable<ItemRarity> CustomRarityLootTable { get; set; }
    [Key(7)] public int? OverrideItemMaxDropPower { get; set; }
    [Key(8)] public LootTable<string> FixedItemPool { get; set; }
    [Key(9)] public ElementTypeBonus ElementTypeBonus { get; set; }
    [Key(10)] public ItemQuality? FixedQuality { get; set; }
}
