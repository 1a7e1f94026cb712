/*
 * Sets the limits and switches for items and works out what each forge action costs. A price
 * starts from the item's rarity, power, mint state or number of earlier attempts, is looked up in
 * the tables and curves here, and comes back as a pair of resource and amount. Primary and
 * secondary costs are separate questions, and a caller has to charge both. The price methods only
 * calculate: they neither take resources nor advance the item's counters. Only the list of hero
 * item types is cached, so its source table must be final before it is first read.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Power limits, rarities and collections of items, and the price of everything that the forge does.</summary>
[MessagePackObject]
public partial class ConfigItems
{
    /// <summary>
    /// Replacing ItemTypeConfigs after the first read doesn't clear this list.
    /// </summary>
    List<ItemType> m_heroItemTypes;

    [Key(0)] public int MinimumPower { get; set; } = 4;
    [Key(1)] public int MinimumDropPower { get; set; } = 4;
    [Key(2)] public int MaximumDropPower { get; set; } = 640;

    /// <summary>Highest power of an ancient item; other items stop at <see cref="MaximumNormalItemsPower"/>.</summary>
    [Key(3)] public int MaximumPower { get; set; } = 680;
    /// <summary>
    /// The key number, not the place in the class, decides where MessagePack stores a value.
    /// Properties may be moved freely, but changing or reusing a number breaks data exchanged with
    /// the other side.
    /// </summary>
    [Key(35)] public int MaximumNormalItemsPower { get; set; } = 670;
    [Key(4)] public int MaximumCraftingPower { get; set; } = 650;
    [Key(24)] public int FeaturedLootDropChancePct { get; set; } = 10;

    /// <summary>
    /// The first entry is also the fallback for a rarity without an entry, so Common should stay in
    /// front. Mythic differs from Legendary only in having one more random perk, one more power
    /// stone slot and a higher top for ancient perk modifiers.
    /// </summary>
    [Key(5)] public List<ItemRarityConfig> ItemRarityConfigs { get; set; } =
    [
        new()
        {
            Rarity = ItemRarity.Common, PowerOffset = 0, NumRandomPerks = 1, NumPowerStoneSlots = 0, NumEmpowerSteps = 3,
            EmpowerLimitResetCost = 20, EmpowerLimitResetCostMint = 15, CraftingCost = 10, UnlockingCost = 100,
            SellCoinRewardMultiplier = 10, SellShardRewardMultiplier = 10, SellTokenValue = 0, MintChance100 = 5,
            RandomPerkModifierPctRange = new(0, 30), AncientRandomPerkModifierPctRange = new(0, 30),
        },
        new()
        {
            Rarity = ItemRarity.Rare, PowerOffset = 2, NumRandomPerks = 2, NumPowerStoneSlots = 0, NumEmpowerSteps = 3,
            EmpowerLimitResetCost = 40, EmpowerLimitResetCostMint = 30, CraftingCost = 20, UnlockingCost = 200,
            SellCoinRewardMultiplier = 40, SellShardRewardMultiplier = 40, SellTokenValue = 0, MintChance100 = 10,
            RandomPerkModifierPctRange = new(15, 60), AncientRandomPerkModifierPctRange = new(15, 60),
        },
        new()
        {
            Rarity = ItemRarity.Epic, PowerOffset = 4, NumRandomPerks = 2, NumPowerStoneSlots = 1, NumEmpowerSteps = 3,
            EmpowerLimitResetCost = 80, EmpowerLimitResetCostMint = 60, CraftingCost = 160, UnlockingCost = 1600,
            SellCoinRewardMultiplier = 100, SellShardRewardMultiplier = 100, SellTokenValue = 5, MintChance100 = 100,
            RandomPerkModifierPctRange = new(30, 90), AncientRandomPerkModifierPctRange = new(30, 80),
        },
        new()
        {
            Rarity = ItemRarity.Legendary, PowerOffset = 5, NumRandomPerks = 3, NumPowerStoneSlots = 1, NumEmpowerSteps = 3,
            EmpowerLimitResetCost = 100, EmpowerLimitResetCostMint = 75, CraftingCost = 200, UnlockingCost = 2000,
            SellCoinRewardMultiplier = 500, SellShardRewardMultiplier = 500, SellTokenValue = 10, MintChance100 = 100,
            RandomPerkModifierPctRange = new(45, 100), AncientRandomPerkModifierPctRange = new(45, 90),
        },
        new()
        {
            Rarity = ItemRarity.Mythic, PowerOffset = 5, NumRandomPerks = 4, NumPowerStoneSlots = 2, NumEmpowerSteps = 3,
            EmpowerLimitResetCost = 100, EmpowerLimitResetCostMint = 75, CraftingCost = 200, UnlockingCost = 2000,
            SellCoinRewardMultiplier = 500, SellShardRewardMultiplier = 500, SellTokenValue = 10, MintChance100 = 100,
            RandomPerkModifierPctRange = new(45, 100), AncientRandomPerkModifierPctRange = new(45, 100),
        },
    ];

    /// <summary>
    /// The price rises with the item's reroll count: 725 at first, 1200 after one reroll, and 5000
    /// after nine, where the maximum holds it.
    /// </summary>
    [Key(6)] public long RerollCostBase { get; set; } = 725;
    [Key(7)] public long RerollCostIncrementPerStep { get; set; } = 475;
    [Key(8)] public long RerollCostMax { get; set; } = 5000;
    /// <summary>
    /// Tokens for each locked perk, charged on top of the chips.
    /// </summary>
    [Key(9)] public long RerollPerkLockCost { get; set; } = 10;

    [Key(22)] public long RefineEpicMarkCost { get; set; } = 500;
    [Key(23)] public long RefineTokenCost { get; set; } = 50;

    /// <summary>Refining also makes the item mint, and costs epic marks besides tokens.</summary>
    [Key(25)] public bool RefineMintifies { get; set; }

    /// <summary>
    /// Counts up like the reroll price but from the item's own reforge count. Setting both this and
    /// the increment to 0 removes the chip cost altogether.
    /// </summary>
    [Key(26)] public long ReforgeCostBase { get; set; } = 725;
    [Key(27)] public long ReforgeCostIncrementPerStep { get; set; } = 475;
    [Key(28)] public long ReforgeCostMax { get; set; } = 5000;
    [Key(31)] public long ReforgeTokenCostForMintItems { get; set; } = 20;
    [Key(32)] public long ReforgeTokenCostForNonMintItems { get; set; } = 40;

    /// <summary>
    /// Both cost curves are sampled at the item's current power, and the result goes into the
    /// standard cost formulas of the balance settings.
    /// </summary>
    [Key(15)] public SegmentCurveInt EmpowerCoinCostMultiplier { get; set; } = Curve((0, 1000));
    [Key(16)] public SegmentCurveInt EmpowerShardCostMultiplier { get; set; } = Curve((0, 800));
    /// <summary>
    /// Percent taken off both empowerment costs of a mint item, by its power: 10 at power 300 and
    /// 33 at power 360.
    /// </summary>
    [Key(17)] public SegmentCurveInt EmpowerMintDiscount { get; set; } = Curve((0, 10), (300, 10), (360, 33));

    /// <summary>Power that one empowerment adds.</summary>
    [Key(18)] public LootTable<int> EmpowermentRange { get; set; } = Weighted((5, 2), (6, 2), (7, 1), (8, 1), (9, 1), (10, 1));

    [Key(36)] public ResourceType UnlockingResourceType { get; set; } = ResourceType.Gem;
    [Key(33)] public ResourceType CraftResourceType { get; set; } = ResourceType.Token;
    [Key(19)] public int InventorySizeLimitPerItemTypeBase { get; set; } = 60;

    /// <summary>A locked item can't be refined, reforged or rerolled.</summary>
    [Key(34)] public bool BlockOnLock { get; set; }

    /// <summary>
    /// Gives every enum value an entry, so a lookup by type succeeds even for UNSPECIFIED, which is
    /// the only one not worn by a hero.
    /// </summary>
    [Key(20)] public Dictionary<ItemType, ItemTypeConfig> ItemTypeConfigs { get; set; } =
        Enum.GetValues<ItemType>().ToDictionary(type => type, type => new ItemTypeConfig { IsHeroItem = type != ItemType.UNSPECIFIED });

    /// <summary>
    /// One row for each collection: a repeated row throws while the table is built, and
    /// GetItemCollectionConfig throws for a collection that has none.
    /// </summary>
    [Key(21)] public Dictionary<ItemCollectionType, ItemCollectionConfig> ItemCollectionConfigs { get; set; } =
        ContentTable.Load("Items/Collections").Rows.ToDictionary(row => row.Enum<ItemCollectionType>("Collection"), row => new ItemCollectionConfig
        {
            Name = row.Text("Name"),
            RequireAsCollectedForRandomDrop = row.Bool("MustBeFoundFirst"),
            Hidden = row.Bool("Hidden"),
        });

    /// <summary>
    /// Every known item starts enabled. If this table is replaced, items it leaves out count as
    /// disabled.
    /// </summary>
    [Key(29)] public Dictionary<string, EnabledConfig> Items { get; set; } =
        ItemId.IdToNumberMap.Keys.ToDictionary(id => id, _ => new EnabledConfig { Enabled = true });

    [Key(30)] public Dictionary<string, ItemCosmeticConfig> ItemCosmetics { get; set; } =
        ContentTable.Load("Items/CosmeticSwitches").Rows.ToDictionary(row => row.Name("Cosmetic", ItemCosmeticId.IdToNumberMap), row => new ItemCosmeticConfig
        {
            Enabled = row.Bool("Enabled"),
            IncludedInRandomPool = row.Bool("InRandomPool"),
        });

    /// <summary>
    /// Taken from the configured entries rather than the enum, so it follows the table; an empty
    /// table throws.
    /// </summary>
    public ItemRarity HighestItemRarity => ItemRarityConfigs.Max(config => config.Rarity);

    /// <summary>The types that a hero wears, derived at the first question: the server's table may replace ours before.</summary>
    public List<ItemType> HeroItemTypes =>
        m_heroItemTypes ??= [.. ItemTypeConfigs.Where(config => config.Value.IsHeroItem).Select(config => config.Key)];

    /// <summary>
    /// The first matching entry wins. An unknown rarity is treated as the first entry instead of
    /// failing, so its prices and perk counts are those of Common by default.
    /// </summary>
    public ItemRarityConfig GetItemRarityConfig(ItemRarity rarity)
    {
        foreach (var config in ItemRarityConfigs)
            if (config.Rarity == rarity) return config;
        return ItemRarityConfigs[0];
    }

    public ItemCollectionConfig GetItemCollectionConfig(ItemCollectionType itemCollectionType) => ItemCollectionConfigs[itemCollectionType];
    public int GetMaxPower(bool isAncient) => isAncient ? MaximumPower : MaximumNormalItemsPower;

    /// <summary>
    /// A missing entry means disabled, here and for cosmetics, so new content stays off until it is
    /// listed.
    /// </summary>
    public bool IsItemDisabled(string itemId) => !Items.TryGetValue(itemId, out var item) || !item.Enabled;
    public bool IsItemCosmeticDisabled(string itemCosmeticId) => !ItemCosmetics.TryGetValue(itemCosmeticId, out var cosmetic) || !cosmetic.Enabled;
    public bool IsItemCosmeticIncludedInRandomPool(string itemCosmeticId) =>
        ItemCosmetics.TryGetValue(itemCosmeticId, out var cosmetic) && cosmetic.IncludedInRandomPool;

    /// <summary>
    /// Recharging an epic item costs 80 tokens, or 60 if it is mint.
    /// </summary>
    public KeyValuePair<ResourceType, long> GetRechargeCost(ItemRarity rarity, bool isMint)
    {
        var config = GetItemRarityConfig(rarity);
        return Price(ResourceType.Token, isMint ? config.EmpowerLimitResetCostMint : config.EmpowerLimitResetCost);
    }

    /// <summary>
    /// By default an epic item costs 1600 gems to unlock and 160 tokens to craft; the resource is a
    /// setting of its own in both cases.
    /// </summary>
    public KeyValuePair<ResourceType, long> GetItemUnlockingCost(ItemRarity rarity, ItemQuality quality) =>
        Price(UnlockingResourceType, GetItemRarityConfig(rarity).UnlockingCost);

    public KeyValuePair<ResourceType, long> GetItemCraftingCost(ItemRarity rarity, ItemQuality quality) =>
        Price(CraftResourceType, GetItemRarityConfig(rarity).CraftingCost);

    /// <summary>Every forge function costs its primary and its secondary price. An amount of 0 charges nothing.</summary>
    public KeyValuePair<ResourceType, long> GetPrimaryForgeCost(ForgeFunction forgeFunction, ItemInstance ii, Player player, DynamicConfiguration dc) =>
        forgeFunction switch
        {
            ForgeFunction.Empower => Price(ResourceType.Coin, EmpowerCoinCost(ii, player, dc)),
            ForgeFunction.Mintify => Price(ResourceType.MintLeaf, 1),
            ForgeFunction.Recharge => GetRechargeCost(ii.GetRarity(), ii.IsMint(dc)),
            ForgeFunction.Refine => RefineMintifies ? Price(ResourceType.EpicMark, RefineEpicMarkCost) : Price(ResourceType.Token, RefineTokenCost),
            ForgeFunction.Reforge => Price(ResourceType.Token, ii.IsMint(dc) ? ReforgeTokenCostForMintItems : ReforgeTokenCostForNonMintItems),
            ForgeFunction.Reroll => Price(ResourceType.TournamentChip, Math.Min(RerollCostBase + ii.RerollCount * RerollCostIncrementPerStep, RerollCostMax)),
            _ => default,
        };

    /// <summary>
    /// Complements the primary cost. Refining has a second price only when it also makes the item
    /// mint: 500 epic marks and 50 tokens, against 50 tokens alone otherwise. Functions without a
    /// second price fall through to the default pair, whose amount is 0.
    /// </summary>
    public KeyValuePair<ResourceType, long> GetSecondaryForgeCost(ForgeFunction forgeFunction, ItemInstance ii, Player player, DynamicConfiguration dc, int numSelectedPerks) =>
        forgeFunction switch
        {
            ForgeFunction.Empower => Price(ii.GetCompatibleShardType(), EmpowerShardCost(ii, player, dc)),
            ForgeFunction.Refine when RefineMintifies => Price(ResourceType.Token, RefineTokenCost),
            ForgeFunction.Reforge => ReforgeChipCost(ii),
            ForgeFunction.Reroll => Price(ResourceType.Token, RerollPerkLockCost * NumLockedPerks(ii, dc, numSelectedPerks)),
            _ => default,
        };

    long EmpowerCoinCost(ItemInstance ii, Player player, DynamicConfiguration dc)
    {
        // Checked before anything else, because the minimum price and the rounding further down
        // could turn a free empowerment into a paid one.
        if (IsEmpowermentFree(ii, player)) return 0;

        var cost = dc.Balance.CalculateStandardCoinCost(ii.Power, EmpowerCoinCostMultiplier.Sample(ii.Power));
        // The discount is applied before the rounding, so mint prices end on the same steps of 100
        // as others.
        return MathUtil.RoundToGranularity(WithMintDiscount(cost, ii, dc), 100, true, false);
    }

    long EmpowerShardCost(ItemInstance ii, Player player, DynamicConfiguration dc)
    {
        if (IsEmpowermentFree(ii, player)) return 0;

        var cost = dc.Balance.CalculateStandardShardCost(ii.Power, EmpowerShardCostMultiplier.Sample(ii.Power));
        // Works like the coin cost, but shard amounts are smaller steps: multiples of 10.
        return MathUtil.RoundToGranularity(WithMintDiscount(cost, ii, dc), 10, false, false);
    }

    /// <summary>
    /// Multiplies before dividing, so that whole-number division loses as little as possible. At a
    /// discount of 33, a cost of 1000 becomes 67000 / 100 = 670. At a discount of 10, a cost of 1
    /// would become 90 / 100 = 0, and the minimum raises it to 1.
    /// </summary>
    static long WithMintDiscount(long cost, ItemInstance ii, DynamicConfiguration dc) =>
        ii.IsMint(dc) ? Math.Max((100 - dc.Items.EmpowerMintDiscount.Sample(ii.Power)) * cost / 100, 1) : cost;

    /// <summary>
    /// UNSPECIFIED in the player's grant covers every item type; any other value covers only its
    /// own. This only looks at the grant, so using it up is left to the caller.
    /// </summary>
    static bool IsEmpowermentFree(ItemInstance ii, Player player) =>
        player.Rewards.FreeRiggedItemEmpowerement is { } free && (free.Key == ItemType.UNSPECIFIED || free.Key == ii.Template.Type);

    KeyValuePair<ResourceType, long> ReforgeChipCost(ItemInstance ii)
    {
        // After two reforges the cost is 725 + 2 * 475 = 1675; from the ninth on it stays at 5000.
        var cost = Math.Min(ReforgeCostBase + ii.ReforgeCount * ReforgeCostIncrementPerStep, ReforgeCostMax);
        // A cost below 1 returns the empty pair, so no resource is named for a price that charges
        // nothing.
        return cost >= 1 ? Price(ResourceType.TournamentChip, cost) : default;
    }

    /// <summary>Every random perk that isn't selected is locked, but one always counts as rerolled.</summary>
    static int NumLockedPerks(ItemInstance ii, DynamicConfiguration dc, int numSelectedPerks)
    {
        var perks = ii.GetNumRamdomPerks(dc);
        // With four perks and one selected, three are locked. With none selected the difference is
        // four, but the cap of perks - 1 brings it back to three. Selecting more than exist gives
        // 0 instead of a negative count.
        return Math.Min(Math.Max(perks - numSelectedPerks, 0), perks - 1);
    }

    [MessagePackObject]
    public class ItemRarityConfig
    {
        /// <summary>
        /// Identifies the entry for GetItemRarityConfig, so each rarity should appear once in the
        /// list.
        /// </summary>
        [Key(0)] public ItemRarity Rarity { get; set; }

        /// <summary>Power that the rarity is worth: statistics compare items without it.</summary>
        [Key(1)] public int PowerOffset { get; set; }
        [Key(2)] public int NumRandomPerks { get; set; }

        /// <summary>Empowerments per charge.</summary>
        [Key(3)] public int NumEmpowerSteps { get; set; }
        [Key(4)] public long EmpowerLimitResetCost { get; set; }
        /// <summary>
        /// Replaces the normal recharge price for mint items; it isn't a discount that gets
        /// subtracted from it.
        /// </summary>
        [Key(5)] public long EmpowerLimitResetCostMint { get; set; }
        [Key(6)] public long CraftingCost { get; set; }
        [Key(7)] public int SellCoinRewardMultiplier { get; set; }
        [Key(8)] public int SellShardRewardMultiplier { get; set; }
        [Key(9)] public long SellTokenValue { get; set; }
        [Key(10)] public int MintChance100 { get; set; }
        [Key(11)] public MinMaxInt RandomPerkModifierPctRange { get; set; }
        [Key(12)] public int NumPowerStoneSlots { get; set; }
        /// <summary>
        /// Among the defaults it differs from the normal range only for Epic, with a top of 80
        /// instead of 90, and for Legendary, with 90 instead of 100.
        /// </summary>
        [Key(13)] public MinMaxInt AncientRandomPerkModifierPctRange { get; set; }
        [Key(14)] public long UnlockingCost { get; set; }
    }

    [MessagePackObject]
    public class ItemTypeConfig
    {
        /// <summary>
        /// Decides membership in HeroItemTypes, which is read from the table once; switching it
        /// later has no effect on that list.
        /// </summary>
        [Key(0)] public bool IsHeroItem { get; set; }
    }

    [MessagePackObject]
    public class ItemCollectionConfig
    {
        [Key(0)] public bool Hidden { get; set; }
        [Key(1)] public int NumItemsRequiredForRankUp { get; set; } = 10;

        /// <summary>Its items drop at random only for those who have found them once, or whose campaign has unlocked them.</summary>
        [Key(2)] public bool RequireAsCollectedForRandomDrop { get; set; }
        [Key(3)] public string Name { get; set; }

        /// <summary>
        /// Name is a key for the localisation lookup, not display text. The text is looked up on
        /// each read and isn't stored.
        /// </summary>
        public string NameLoca => ConfigLoca.Lookup(Name);
    }
}
