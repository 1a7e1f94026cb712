/*
 * Holds the rules for what a player can own: caps, regeneration, power stone prices, starting
 * amounts, bundle sizes and the gem price of a shortfall. The tables start with built-in values,
 * and MessagePack fills them by key number. A shortfall is priced by CalculateCost of the
 * resource's entry in MissingResourceConversionTable. Shards and PowerStones are worked out from
 * the flags in ResourceTypeConfigs on first use and then kept in static fields that instances
 * share, so that table must be complete before either list is read.
 */
using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Every resource: how much one may hold, how it grows back, and what it costs to buy what is missing.</summary>
[MessagePackObject]
public class ConfigResources
{
    /// <summary>
    /// Null until first read. The getters hand out the list itself, so a caller that changed it
    /// would change it for the whole process.
    /// </summary>
    static List<ResourceType> s_shards;
    static List<ResourceType> s_powerStones;

    /// <summary>
    /// Types without rules of their own still need an entry, because GetResourceTypeConfig indexes
    /// the table directly. Each power stone names the one before it as its material, so the chain
    /// breaks if a stone is taken out of the middle.
    /// </summary>
    [Key(0)] public Dictionary<ResourceType, ResourceTypeConfig> ResourceTypeConfigs { get; set; } = new()
    {
        [ResourceType.NONE] = new(),
        [ResourceType.Coin] = new() { ResourceCap = 30_000_000 },
        [ResourceType.EpicMark] = new() { ResourceCap = 30_000 },
        [ResourceType.Gem] = new(),
        [ResourceType.Key] = new() { RegenerationIntervalSeconds = 600, RegenerationCap = 20, RegenerationIntervalCap = 80 },
        [ResourceType.LuckyCharm] = new() { ResourceCap = 3, LootDropHeroPowerRequirement = 300 },
        [ResourceType.MintLeaf] = new() { LootDropHeroPowerRequirement = 300 },
        [ResourceType.Token] = new(),
        [ResourceType.TournamentChip] = new() { ResourceCap = 100_000 },
        [ResourceType.Xp] = new(),
        [ResourceType.ShardFrost] = new() { IsShard = true },
        [ResourceType.ShardFire] = new() { IsShard = true },
        [ResourceType.ShardVoid] = new() { IsShard = true },
        [ResourceType.ShardPhysical] = new() { IsShard = true },
        [ResourceType.ShardRandom] = new() { IsShard = true },
        [ResourceType.CompanionToken] = new() { ResourceCap = 10 },
        [ResourceType.LegendaryVoucher] = new(),
        [ResourceType.PowerStone1] = PowerStone(6, 20, ResourceType.NONE),
        [ResourceType.PowerStone2] = PowerStone(12, 40, ResourceType.PowerStone1),
        [ResourceType.PowerStone3] = PowerStone(18, 60, ResourceType.PowerStone2),
        [ResourceType.PowerStone4] = PowerStone(24, 80, ResourceType.PowerStone3),
        [ResourceType.PowerStone5] = PowerStone(30, 100, ResourceType.PowerStone4),
        [ResourceType.PowerStone6] = PowerStone(36, 125, ResourceType.PowerStone5),
        [ResourceType.PowerStone7] = PowerStone(42, 150, ResourceType.PowerStone6),
        [ResourceType.PowerStone8] = PowerStone(50, 175, ResourceType.PowerStone7),
        [ResourceType.CarnivalTicket] = new(),
        [ResourceType.TowerCore] = new(),
        [ResourceType.StrongholdVoucher] = new(),
        [ResourceType.CollectLteItemAPrism] = new(),
        [ResourceType.CollectLteItemBSun] = new(),
        [ResourceType.CollectLteItemAPumpkin] = new(),
        [ResourceType.CollectLteItemBCorn] = new(),
        [ResourceType.CollectLteItemASanta] = new(),
        [ResourceType.CollectLteItemBTree] = new(),
        [ResourceType.CollectLteItemAFlower] = new(),
        [ResourceType.CollectLteItemBHorseshoe] = new(),
        [ResourceType.CollectLteItemAAnniversary] = new(),
        [ResourceType.CollectLteItemBAnniversary] = new(),
        [ResourceType.CollectLteItemAJackLantern] = new(),
        [ResourceType.CollectLteItemBBat] = new(),
    };

    /// <summary>
    /// A type without an entry cannot be bought when it is missing. With 1,200 coins missing,
    /// PerGem(500) gives 3 gems, as a started gem counts in full; with 3 keys missing, GemsEach(20)
    /// gives 60.
    /// </summary>
    [Key(3)] public Dictionary<ResourceType, MissingResourceConversion> MissingResourceConversionTable { get; set; } = new()
    {
        [ResourceType.Coin] = PerGem(500),
        [ResourceType.Key] = GemsEach(20),
        [ResourceType.ShardFire] = PerGem(50),
        [ResourceType.ShardFrost] = PerGem(50),
        [ResourceType.ShardPhysical] = PerGem(50),
        [ResourceType.ShardVoid] = PerGem(50),
        [ResourceType.Token] = GemsEach(5),
        [ResourceType.TournamentChip] = PerGem(25),
        [ResourceType.EpicMark] = PerGem(3),
        [ResourceType.CarnivalTicket] = GemsEach(25),
        [ResourceType.TowerCore] = GemsEach(200),
    };
    /// <summary>
    /// Compare the 25 gems that a missing ticket costs in the table above: a refund above that
    /// would pay back more than the purchase price. MessagePack goes by the key number, so the
    /// member may stand anywhere but must keep its 11.
    /// </summary>
    [Key(11)] public long RefundGemsPerCarnivalTicket { get; set; } = 1;

    /// <summary>
    /// Types that are not listed have no entry at all, unlike Coin, which is listed with 0. The 30
    /// keys lie above the key's RegenerationCap of 20.
    /// </summary>
    [Key(4)] public Dictionary<ResourceType, long> StartingResourceAmounts { get; set; } = new()
    {
        [ResourceType.Gem] = 125,
        [ResourceType.Coin] = 0,
        [ResourceType.Key] = 30,
        [ResourceType.ShardPhysical] = 100,
        [ResourceType.ShardFire] = 100,
        [ResourceType.ShardFrost] = 100,
        [ResourceType.ShardVoid] = 100,
    };

    /// <summary>
    /// The ranges do not touch, so a larger bundle holds more keys than a smaller one.
    /// </summary>
    [Key(5)] public Dictionary<ResourceBundleSize, MinMaxInt> KeyCountsPerBundleSize { get; set; } = new()
    {
        [ResourceBundleSize.Small] = new(2, 3),
        [ResourceBundleSize.Medium] = new(4, 6),
        [ResourceBundleSize.Large] = new(7, 9),
    };
    /// <summary>
    /// Medium ends at the 12 where Large begins, so these two ranges meet, unlike those of the
    /// keys.
    /// </summary>
    [Key(6)] public Dictionary<ResourceBundleSize, MinMaxInt> GemCountsPerBundleSize { get; set; } = new()
    {
        [ResourceBundleSize.Small] = new(4, 6),
        [ResourceBundleSize.Medium] = new(8, 12),
        [ResourceBundleSize.Large] = new(12, 16),
    };
    /// <summary>
    /// Fixed numbers instead of ranges, so the size alone decides the count.
    /// </summary>
    [Key(7)] public Dictionary<ResourceBundleSize, int> TokenCountsPerBundleSize { get; set; } = new()
    {
        [ResourceBundleSize.Small] = 5,
        [ResourceBundleSize.Medium] = 10,
        [ResourceBundleSize.Large] = 15,
    };
    [Key(8)] public MinMaxInt CoinShardMultiplierDriftRange { get; set; } = new(28, 32);

    /// <summary>How much likelier a random shard is of the kind that the player has least of.</summary>
    [Key(9)] public int LeastOwnedShardBundleWeight { get; set; } = 4;
    [Key(10)] public bool PowerStonesAreDestroyedWhenSellingItem { get; set; } = true;

    /// <summary>Read on every frame, so it is one list for all.</summary>
    public static List<ResourceType> AllResourceTypes { get; } = LangUtil.GetEnumValues<ResourceType>();

    /// <summary>The first configuration of the process decides which resources are shards and power stones.</summary>
    public List<ResourceType> Shards => s_shards ??= TypesWhere(config => config.IsShard);
    /// <summary>
    /// Filled apart from the shards, so the two lists can stem from different instances if
    /// different ones are asked first.
    /// </summary>
    public List<ResourceType> PowerStones => s_powerStones ??= TypesWhere(config => config.IsPowerStone);

    /// <summary>
    /// Throws KeyNotFoundException for a type without an entry.
    /// </summary>
    public ResourceTypeConfig GetResourceTypeConfig(ResourceType resourceType) => ResourceTypeConfigs[resourceType];
    /// <summary>
    /// Draws by position in the list, so LeastOwnedShardBundleWeight plays no part here. The upper
    /// bound passed is Count, so Range has to leave it out for the index to be valid.
    /// </summary>
    public ResourceType GetRandomShard(IRandom rand) => Shards[rand.Range(0, Shards.Count)];
    public bool ResourceCanBePurchasedFromOutOfResourcesMenu(ResourceType resourceType) => MissingResourceConversionTable.ContainsKey(resourceType);

    /// <summary>
    /// Goes through the whole table and builds a new list on each call, which is why the two
    /// callers keep the result.
    /// </summary>
    List<ResourceType> TypesWhere(Func<ResourceTypeConfig, bool> test) =>
        [.. ResourceTypeConfigs.Where(config => test(config.Value)).Select(config => config.Key)];

    /// <summary>
    /// Three stones of one kind make the next, so PowerStone3 takes 9 of PowerStone1 and
    /// PowerStone8 takes 2,187. The first stone is made of nothing and gets a price of 0.
    /// </summary>
    static ResourceTypeConfig PowerStone(int powerBoost, long tokensToUnsocket, ResourceType madeOf) => new()
    {
        IsPowerStone = true,
        PowerBoost = powerBoost,
        CreationPrice = Price(madeOf, madeOf == ResourceType.NONE ? 0 : 3),
        UnsocketPrice = Price(ResourceType.Token, tokensToUnsocket),
    };

    static MissingResourceConversion PerGem(long amount) => new() { Amount = amount, Calculation = MissingResourceCalculation.ResourcePerGem };
    static MissingResourceConversion GemsEach(long amount) => new() { Amount = amount, Calculation = MissingResourceCalculation.GemPerResource };

    /// <summary>
    /// The defaults describe a plain resource: neither shard nor stone, no power requirement, and
    /// prices with an amount of 0.
    /// </summary>
    [MessagePackObject]
    public class ResourceTypeConfig
    {
        [Key(0)] public bool IsShard { get; set; }
        [Key(1)] public bool IsPowerStone { get; set; }

        /// <summary>Power that the stone adds to an item.</summary>
        [Key(2)] public int PowerBoost { get; set; }
        /// <summary>
        /// The default is the largest long, which is no limit in practice; only types that need a
        /// cap set one.
        /// </summary>
        [Key(3)] public long ResourceCap { get; set; } = long.MaxValue;
        /// <summary>
        /// For keys the interval is 600 seconds, and a RegenerationIntervalCap of 80 percent means
        /// that it can shrink to 120 seconds at the least.
        /// </summary>
        [Key(4)] public int RegenerationIntervalSeconds { get; set; }
        [Key(5)] public long RegenerationCap { get; set; }
        [Key(6)] public KeyValuePair<ResourceType, long> CreationPrice { get; set; }
        [Key(7)] public KeyValuePair<ResourceType, long> UnsocketPrice { get; set; }
        [Key(8)] public int LootDropHeroPowerRequirement { get; set; }

        /// <summary>Highest percentage by which the interval may shrink.</summary>
        [Key(9)] public int RegenerationIntervalCap { get; set; }
    }

    [MessagePackObject]
    public class MissingResourceConversion
    {
        /// <summary>
        /// Its meaning turns with Calculation: units per gem, or gems per unit. As units per gem it
        /// is a divisor and must be above 0.
        /// </summary>
        [Key(0)] public long Amount { get; set; }
        /// <summary>
        /// Left unset it is ResourcePerGem, the value 0. A number outside the enum makes
        /// CalculateCost throw.
        /// </summary>
        [Key(1)] public MissingResourceCalculation Calculation { get; set; }

        /// <summary>In gems.</summary>
        public long CalculateCost(long missing) => Calculation switch
        {
            MissingResourceCalculation.ResourcePerGem => MathUtil.DivideRoundUp(missing, Amount),
            MissingResourceCalculation.GemPerResource => missing * Amount,
            _ => throw new ArgumentOutOfRangeException(nameof(Calculation), Calculation, null),
        };
    }

    /// <summary>
    /// The values are written out because MessagePack stores an enum by its number by default, so
    /// renumbering would change the meaning of stored tables.
    /// </summary>
    public enum MissingResourceCalculation
    {
        /// <summary>One gem buys the amount.</summary>
        ResourcePerGem = 0,

        /// <summary>Each unit costs the amount in gems.</summary>
        GemPerResource = 1,
    }
}
