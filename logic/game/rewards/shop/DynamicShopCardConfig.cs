/*
 * Turns the configuration of a vendor's card into the blueprint of the reward it offers. Each
 * subclass holds its own settings and builds the blueprint in GenerateRewardBlueprint. The
 * subclasses here only pass settings on and use neither the player, the random source nor the
 * existing cards.
 */
using MessagePack;

namespace GameLogic;

/// <summary>How a card of a vendor comes about: what it costs, and what it offers to this player today.</summary>
public abstract class DynamicShopCardConfig : UnionBase
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public KeyValuePair<ResourceType, long> Cost { get; set; }
    /// <summary>
    /// Keys 0, 1 and 9 belong to the base class, so the subclasses number their fields from 2 to 8
    /// and must not reuse 9.
    /// </summary>
    [Key(9)] public string Description { get; set; }

    /// <param name="existingCards">What the vendor offers already; may be null.</param>
    /// <returns>Null when there is nothing to offer.</returns>
    public abstract RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards);
}

/// <summary>
/// The number must differ from those of the other subclasses; 1 and 4 are taken by the item cards.
/// </summary>
[UnionKey(6)]
[MessagePackObject]
public class ShopCardResourceFixedConfig : DynamicShopCardConfig
{
    [Key(2)] public ShopCardConfigResourceType Resource { get; set; }
    [Key(3)] public long Amount { get; set; }

    /// <summary>
    /// The amount goes into the blueprint as configured, without scaling to the player.
    /// </summary>
    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards) =>
        new RewardBlueprintFixedResource { ResourceType = Resource, Amount = Amount };
}

[UnionKey(0)]
[MessagePackObject]
public class ShopCardResourceDynamicConfig : DynamicShopCardConfig
{
    [Key(2)] public ShopCardConfigResourceType Resource { get; set; }
    [Key(3)] public VendorLootTableEntrySize Size { get; set; }
    [Key(4)] public ResourceBundleSize BundleSize { get; set; }

    /// <summary>
    /// The blueprint's Size comes from BundleSize, not from the field named Size.
    /// </summary>
    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards) =>
        new RewardBlueprintDynamicResource { ResourceType = Resource, Size = BundleSize };
}

/// <summary>A chest. Its type says what is in it; the rest is of older vendors.</summary>
[UnionKey(2)]
[MessagePackObject]
public class ShopCardChestConfig : DynamicShopCardConfig
{
    [Key(2)] public ChestType ChestType { get; set; }
    [Key(3)] public LootTable<ItemRarity> ItemRarityLootTable { get; set; }
    [Key(4)] public LootTable<int> ItemCountLootTable { get; set; }
    [Key(5)] public List<KeyValuePair<ShopCardConfigResourceType, VendorLootTableEntrySize>> FixedResources { get; set; }
    [Key(6)] public LootTable<KeyValuePair<ShopCardConfigResourceType, VendorLootTableEntrySize>> AdditionalResourcesLootTable { get; set; }
    [Key(7)] public LootTable<int> AdditionalResourcesCountLootTable { get; set; }
    [Key(8)] public bool UsePremiumTableForItems { get; set; }

    /// <summary>
    /// Only ChestType reaches the blueprint, so editing the loot tables above does not change what
    /// this method offers.
    /// </summary>
    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards) =>
        new RewardBlueprintChest { ChestType = ChestType };
}

[UnionKey(5)]
[MessagePackObject]
public class ShopCardGenericConfig : DynamicShopCardConfig
{
    [Key(2)] public RewardBlueprint RewardBlueprint { get; set; }

    /// <summary>
    /// Returns the configured object itself, not a copy, so changing the result would change the
    /// configuration. It is null when no blueprint is configured, which means there is nothing to
    /// offer.
    /// </summary>
    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards) =>
        RewardBlueprint;
}
