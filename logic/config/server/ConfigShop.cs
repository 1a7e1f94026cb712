/*
 * Builds the shop's stock as plain data: gachas by id, fixed resource cards by name, and vendor
 * slots that each carry a loot table. The static helpers at the end fill in what entries of one
 * kind share, so the lists state only what differs. The initialisers run whenever an instance is
 * created, before MessagePack sets stored values. Callers then find a gacha by id or a cap by
 * placement, and both lookups answer an unknown key with a default instead of an exception.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Everything that the shop sells for what players earn: chests, card packs, resources and the vendor's cards.</summary>
[MessagePackObject]
public class ConfigShop
{
    /// <summary>The parts of the shop's page: chests, card packs, tournament chests, stronghold chests.</summary>
    const short ChestRow = 0, CardRow = 1, TournamentRow = 2, StrongholdRow = 3;

    /// <summary>
    /// Keyed by the gacha's own id, so two entries with one id make ToDictionary throw while the
    /// configuration is being created. Sort orders are not checked and do repeat: Regal and
    /// Ironclad both have 3. Inactive chests stay in the table and can still be found by id.
    /// </summary>
    [Key(0)] public Dictionary<string, GachaConfig> GachaConfigs { get; set; } = new GachaConfig[]
    {
        Gacha<ItemGachaConfig>("BasicEpicGacha", ChestRow, 5, ChestType.Grande, 250, LocaId.ChestGrandeName, LocaId.ChestGrandeDescription, showFullCost: true),
        Gacha<CardPackGachaConfig>("CardGacha", CardRow, 5, ChestType.CardPackGold, 250, LocaId.ShopCardGachaName, LocaId.ShopCardGachaDescription, showFullCost: true),
        Gacha<CardPackGachaConfig>("MegaCardGacha", CardRow, 4, ChestType.CardPackPlatinum, 500, LocaId.ShopMegaCardGachaName, LocaId.ShopCardGachaDescription, showFullCost: true),
        Gacha<ItemGachaConfig>("LuxuryGacha", ChestRow, 4, ChestType.Luxury, 500, LocaId.ChestLuxuryName, LocaId.ChestLuxuryDescription, showFullCost: true),
        Gacha<ItemGachaConfig>("FireItemsGacha", StrongholdRow, 4, ChestType.FireItems, 500, LocaId.ChestFireName, LocaId.ChestFireDescription),
        Gacha<ItemGachaConfig>("FrostItemsGacha", StrongholdRow, 3, ChestType.FrostItems, 500, LocaId.ChestFrostName, LocaId.ChestFrostDescription),
        Gacha<ItemGachaConfig>("VoidItemsGacha", StrongholdRow, 2, ChestType.VoidItems, 500, LocaId.ChestVoidName, LocaId.ChestVoidDescription),
        Gacha<ItemGachaConfig>("PhysicalItemsGacha", StrongholdRow, 1, ChestType.PhysicalItems, 500, LocaId.ChestPhysicalName, LocaId.ChestPhysicalDescription),
        Gacha<CardPackGachaConfig>("CardPackFireGacha", StrongholdRow, 8, ChestType.CardPackFire, 500, LocaId.ShopFireCardGachaName, LocaId.ShopFireCardGachaDescription, LocaId.ShopFireCardGachaNameSubtitle),
        Gacha<CardPackGachaConfig>("CardPackFrostGacha", StrongholdRow, 7, ChestType.CardPackFrost, 500, LocaId.ShopFrostCardGachaName, LocaId.ShopFrostCardGachaDescription, LocaId.ShopFrostCardGachaNameSubtitle),
        Gacha<CardPackGachaConfig>("CardPackVoidGacha", StrongholdRow, 6, ChestType.CardPackVoid, 500, LocaId.ShopVoidCardGachaName, LocaId.ShopVoidCardGachaDescription, LocaId.ShopVoidCardGachaNameSubtitle),
        Gacha<CardPackGachaConfig>("CardPackPhysicalGacha", StrongholdRow, 5, ChestType.CardPackPhysical, 500, LocaId.ShopPhysicalCardGachaName, LocaId.ShopPhysicalCardGachaDescription, LocaId.ShopPhysicalCardGachaNameSubtitle),
        SetChest(ChestType.Regal, 3, LocaId.ChestRegalName, LocaId.ChestRegalDescription),
        SetChest(ChestType.Miasma, 4, LocaId.ChestMiasmaName, LocaId.ChestMiasmaDescription),
        SetChest(ChestType.Harbinger, 5, LocaId.ChestHarbingerName, LocaId.ChestHarbingerDescription),
        SetChest(ChestType.Dragonscale, 6, LocaId.ChestDragonscaleName, LocaId.ChestDragonscaleDescription),
        SetChest(ChestType.Boreal, 7, LocaId.ChestBorealName, LocaId.ChestBorealDescription),
        SetChest(ChestType.Admiral, 8, LocaId.ChestAdmiralName, LocaId.ChestAdmiralDescription),
        SetChest(ChestType.Chaos, 9, LocaId.ChestChaosName, LocaId.ChestChaosDescription, isActive: false),
        SetChest(ChestType.Grillmaster, 10, LocaId.ChestGrillmasterName, LocaId.ChestGrillmasterDescription, isActive: false),
        SetChest(ChestType.Skybound, 11, LocaId.ChestSkyboundName, LocaId.ChestSkyboundDescription, isActive: false),
        SetChest(ChestType.Beamsson, 11, LocaId.ChestBeamssonName, LocaId.ChestBeamssonDescription, isActive: false),
        SetChest(ChestType.HeroOfTime, 12, LocaId.ChestHeroOfTimeName, LocaId.ChestHeroOfTimeDescription, isActive: false),
        SetChest(ChestType.MonkeyKing, 13, LocaId.ChestMonkeyKingName, LocaId.ChestMonkeyKingDescription, isActive: false),
        SetChest(ChestType.Corruptor, 0, LocaId.ChestCorruptorName, LocaId.ChestCorruptorDescription),
        SetChest(ChestType.Pyro, 1, LocaId.ChestPyroName, LocaId.ChestPyroDescription),
        SetChest(ChestType.Polar, 2, LocaId.ChestPolarName, LocaId.ChestPolarDescription),
        SetChest(ChestType.Ironclad, 3, LocaId.ChestIroncladName, LocaId.ChestIroncladDescription),
        SetChest(ChestType.Siegemaster, 4, LocaId.ChestSiegemasterName, LocaId.ChestSiegemasterDescription),
        SetChest(ChestType.Leviathan, 5, LocaId.ChestLeviathanName, LocaId.ChestLeviathanDescription, isActive: false),
        SetChest(ChestType.Scourge, 6, LocaId.ChestScourgeName, LocaId.ChestScourgeDescription, isActive: false),
    }.ToDictionary(gacha => gacha.Id);

    /// <summary>
    /// Prices are tied to MissingResourceConversionTable in ConfigResources. The small coin card
    /// gives 500 coins per gem, just as the table does, the large one 625; tokens cost 5 gems each
    /// in both places, and shards come at 60 per gem against 50. If a card gave less than the
    /// table, buying only what is missing would be the cheaper way.
    /// </summary>
    [Key(1)] public Dictionary<string, FixedShopCardConfig> FixedResourceCards { get; set; } = new()
    {
        ["CoinSmall"] = Card(LocaId.ShopCoinBundleSmallName, 100, "icon_coin_pile2", ShopCardConfigResourceType.Coin, 50_000),
        ["CoinMedium"] = Card(LocaId.ShopCoinBundleMediumName, 450, "icon_coin_pile3", ShopCardConfigResourceType.Coin, 250_000),
        ["CoinLarge"] = Card(LocaId.ShopCoinBundleLargeName, 4000, "icon_coin_pile4", ShopCardConfigResourceType.Coin, 2_500_000),
        ["TokenLarge"] = Card(LocaId.ShopTokenBundleMediumName, 500, "icon_royaltoken_pile1", ShopCardConfigResourceType.Token, 100),
        ["KeyLarge"] = Card(LocaId.ShopKeyBundleLargeName, 500, "sprite4_shopicon_keys_l", ShopCardConfigResourceType.Key, 30),
        ["PhysicalShardMedium"] = Card(LocaId.ShopShardBundleMediumName, 500, "floater_item_shardpouch_physical", ShopCardConfigResourceType.ShardPhysical, 30_000),
        ["FrostShardMedium"] = Card(LocaId.ShopShardBundleMediumName, 500, "floater_item_shardpouch_frost", ShopCardConfigResourceType.ShardFrost, 30_000),
        ["FireShardMedium"] = Card(LocaId.ShopShardBundleMediumName, 500, "floater_item_shardpouch_fire", ShopCardConfigResourceType.ShardFire, 30_000),
        ["VoidShardMedium"] = Card(LocaId.ShopShardBundleMediumName, 500, "floater_item_shardpouch_void", ShopCardConfigResourceType.ShardVoid, 30_000),
    };

    /// <summary>
    /// In seconds: 28,800 are eight hours.
    /// </summary>
    [Key(2)] public long VendorRefreshInterval { get; set; } = 28800;
    /// <summary>
    /// Equals the number of entries in VendorSlotConfigs, so review it when slots are added.
    /// </summary>
    [Key(3)] public int MaxVendorSlotsEnabled { get; set; } = 9;
    [Key(4)] public int DefaultPricePerCard { get; set; } = 2;

    /// <summary>Seconds between two recorded looks at the vendor.</summary>
    [Key(10)] public int VendorViewRecordInterval { get; set; } = 60;

    /// <summary>
    /// Order matters for reading the list: the free goodie chest comes first, then one slot paid in
    /// coins, two in tournament chips, and five in gems. The epic slot sets both rarity bounds to
    /// pin the item to one rarity; the others set the lower bound alone.
    /// </summary>
    [Key(5)] public List<VendorSlotConfig> VendorSlotConfigs { get; set; } =
    [
        new() { FirstIsFree = true, LootTable = Only(new VendorLootTableEntry { CardConfig = new ShopCardChestConfig { ChestType = ChestType.Goodie } }, 1000) },
        Slot(new ShopCardMysteryItemConfig { Cost = Price(ResourceType.Coin, 1), FixedMinRarity = ItemRarity.Rare, SwitchItemTypeOnPurchase = true }, stackSize: 3),
        Slot(new ShopCardResourceFixedConfig { Cost = Price(ResourceType.TournamentChip, 5000), Resource = ShopCardConfigResourceType.Key, Amount = 10 }),
        Slot(new ShopCardMysteryItemConfig
        {
            Cost = Price(ResourceType.TournamentChip, 5000),
            FixedMinRarity = ItemRarity.Epic,
            FixedMaxRarity = ItemRarity.Epic,
            OverrideItemMaxDropPower = 560,
        }),
        LegendaryItem(),
        LegendaryItem(),
        Cards(),
        Cards(),
        Cards(),
    ];
    [Key(6)] public int VendorCoinMysteryItemCostMultiplier { get; set; } = 700;

    /// <summary>Price and number of the cards of a skill, talent or pet that the player does not have yet.</summary>
    [Key(7)] public int VendorNewCardOverrideCost { get; set; } = 500;
    /// <summary>
    /// With the cost above this makes 50 per card, where the entries of Cards ask for 5 or 4.
    /// </summary>
    [Key(8)] public int VendorNewCardOverrideAmount { get; set; } = 10;

    /// <summary>
    /// A placement that is not listed gets 0 from GetPlacementCap, so it needs an entry here to
    /// have a cap above that.
    /// </summary>
    [Key(9)] public Dictionary<ShopOffers.IngamePlacement, int> PlacementCaps { get; set; } = new() { [ShopOffers.IngamePlacement.ShopMenuTop1] = 3 };
    [Key(11)] public bool ForceOneDayForExpiredPromotions { get; set; }
    [Key(12)] public int CarnivalPremiumRewardsPopupCount { get; set; } = 12;
    [Key(13)] public int CarnivalFreeRewardsPopupCount { get; set; } = 9;

    /// <summary>
    /// Null for an unknown id. An inactive gacha is returned like any other, so the caller has to
    /// look at IsActive.
    /// </summary>
    public GachaConfig? GetCachaConfig(string gachaId) => GachaConfigs.GetValueOrDefault(gachaId);
    public int GetPlacementCap(ShopOffers.IngamePlacement placement) => PlacementCaps.GetValueOrDefault(placement);

    /// <summary>
    /// The type parameter lets one helper build both chests and card packs. With showFullCost the
    /// FullCost repeats the Cost, 250 gems for BasicEpicGacha; without it the pair stays at its
    /// default, with an amount of 0.
    /// </summary>
    static T Gacha<T>(string id, short placement, int sortOrder, ChestType chest, long gems, string name, string description, string? subtitle = null, bool showFullCost = false)
        where T : GachaConfig, new() => new()
        {
            // Also becomes the key in GachaConfigs.
            Id = id,
            IsActive = true,
            Placement = placement,
            SortOrder = sortOrder,
            Name = name,
            NameSubtitle = subtitle,
            Description = description,
            Cost = Price(ResourceType.Gem, gems),
            FullCost = showFullCost ? Price(ResourceType.Gem, gems) : default,
            BackgroundSprite = MenuSprite("shop2_gacha_wide"),
            RewardBlueprint = Give.Chest(chest),
        };

    /// <summary>
    /// The id comes from the chest type, as in RegalChest, so a chest type can be listed only once.
    /// </summary>
    static ItemGachaConfig SetChest(ChestType chest, int sortOrder, string name, string description, bool isActive = true)
    {
        var gacha = Gacha<ItemGachaConfig>($"{chest}Chest", TournamentRow, sortOrder, chest, 0, name, description);
        // Replaces the price of 0 gems passed to Gacha, which takes gems only. FullCost stays
        // unset, as showFullCost is not given.
        gacha.Cost = Price(ResourceType.LegendaryVoucher, 10);
        // Must come after the call, because Gacha sets every entry active.
        gacha.IsActive = isActive;
        return gacha;
    }

    /// <summary>
    /// The price is in gems; the key in FixedResourceCards is separate from the name, which three
    /// or more cards may share, as the four shard cards do.
    /// </summary>
    static FixedShopCardConfig Card(string name, long gems, string sprite, ShopCardConfigResourceType type, long amount) =>
        new() { Name = name, Cost = Price(ResourceType.Gem, gems), Sprite = MenuSprite(sprite), RewardBlueprint = Give.Resource(type, amount) };

    /// <summary>
    /// Puts a single card into the slot's table, so its weight of 100 has no rival and the slot's
    /// offer is settled.
    /// </summary>
    static VendorSlotConfig Slot(DynamicShopCardConfig card, int stackSize = 1) =>
        new() { LootTable = Only(new VendorLootTableEntry { CardConfig = card, StackSize = stackSize }, 100) };

    /// <summary>
    /// Each call builds a new slot, so the two legendary slots in the list share no objects.
    /// </summary>
    static VendorSlotConfig LegendaryItem() => Slot(new ShopCardMysteryItemConfig
    {
        Cost = Price(ResourceType.Gem, 500),
        FixedMinRarity = ItemRarity.Legendary,
        OverrideItemMaxDropPower = 560,
    });

    /// <summary>
    /// Two offers of equal weight: 20 cards for 100 gems, or 50 for 200, which is 5 or 4 gems a
    /// card. This overload makes the slot, the next one an entry in its table.
    /// </summary>
    static VendorSlotConfig Cards() => new() { LootTable = Weighted((Cards(20, 100), 1000), (Cards(50, 200), 1000)) };

    /// <summary>
    /// The card's category is drawn by weights that add up to 1,000, so pets have 100 against 450
    /// each for skills and talents. The preference for cards that the player should own applies to
    /// both offers.
    /// </summary>
    static VendorLootTableEntry Cards(int amount, long gems) => new()
    {
        CardConfig = new ShopCardRandomCardConfig
        {
            Amount = amount,
            Cost = Price(ResourceType.Gem, gems),
            PreferredPlayerOwnership = PreferredCardOwnershipType.ShouldOwn,
            CardType = Weighted((RewardCategory.Skill, 450), (RewardCategory.Talent, 450), (RewardCategory.Pet, 100)),
        },
    };
}
