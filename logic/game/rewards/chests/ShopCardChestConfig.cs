/*
 * Configures a shop card for a chest: rarity and count tables for its items, fixed resources, and
 * a separate table and count for additional ones.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class ShopCardChestConfig : DynamicShopCardConfig
{
    [Key(2)] public ChestType ChestType { get; set; }
    [Key(3)] public LootTable<ItemRarity> ItemRarityLootTable { get; set; }
    [Key(4)] public LootTable<int> ItemCountLootTable { get; set; }
    [Key(5)] public List<KeyValuePair<ShopCardConfigResourceType, VendorLootTableEntrySize>> FixedResources { get; set; }
    /// <summary>
    /// Entries pair a resource type with a size, like FixedResources, but are drawn at random.
    /// </summary>
    [Key(6)] public LootTable<KeyValuePair<ShopCardConfigResourceType, VendorLootTableEntrySize>> AdditionalResourcesLootTable { get; set; }
    [Key(7)] public LootTable<int> AdditionalResourcesCountLootTable { get; set; }
    [Key(8)] public bool UsePremiumTableForItems { get; set; }
}
