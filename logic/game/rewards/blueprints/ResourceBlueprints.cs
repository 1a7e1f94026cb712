/*
 * Turns recipes for currencies and shards into resource rewards. The shop recipes share
 * RewardBlueprintShopResource, which asks a subclass once for the amount and then makes one entry
 * per resource: fixed recipes give a set or rolled amount, dynamic ones reckon it from bundle size
 * or the hero's item power. RewardBlueprintRandomResource stands apart, as there chance picks the
 * resource and the amount is set.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Coins, gems, shards: named as in the shop, where one name can stand for all shards.</summary>
public abstract class RewardBlueprintShopResource : RewardBlueprint
{
    /// <summary>
    /// Instantiate makes its entries in this order and hands rand along each time, so the order
    /// here is also the order of any draws.
    /// </summary>
    static readonly ShopCardConfigResourceType[] s_allShards =
        [ShopCardConfigResourceType.ShardFire, ShopCardConfigResourceType.ShardFrost, ShopCardConfigResourceType.ShardVoid, ShopCardConfigResourceType.ShardPhysical];

    [Key(0)] public ShopCardConfigResourceType ResourceType { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => Enum.IsDefined(ResourceType);
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => ResourceType != ShopCardConfigResourceType.NONE && IsKnown(sc, dc);

    protected abstract long GetAmount(Player player, DynamicConfiguration dc, IRandom rand);

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        // Asked once, before the entries are made. ShardAll therefore passes the same full amount
        // for each of the four shards rather than splitting it.
        var amount = GetAmount(player, dc, rand);
        var types = ResourceType == ShopCardConfigResourceType.ShardAll ? s_allShards : [ResourceType];
        return Of([.. types.Select(type => RewardFactory.CreateResourceRewardEntry(RewardFactory.Convert(type, player, dc, rand), amount, dc, rand))]);
    }
}

/// <summary>
/// SumUp merges recipes of this kind that have no RandomAmount: Coin 10, a chest, Coin 5 becomes
/// Coin 15, then the chest. Merged entries are new objects, so the listed ones keep their amounts.
/// A sum too large for a long throws.
/// </summary>
[UnionKey(5)]
[MessagePackObject]
public class RewardBlueprintFixedResource : RewardBlueprintShopResource
{
    [Key(1)] public long Amount { get; set; }
    /// <summary>
    /// When set, it replaces Amount altogether, and IsValid then checks only the order of the
    /// range.
    /// </summary>
    [Key(2)] public MinMaxInt? RandomAmount { get; set; }

    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) =>
        base.IsValid(sc, dc) && (RandomAmount is { } range ? range.Max >= range.Min : Amount >= 1);

    protected override long GetAmount(Player player, DynamicConfiguration dc, IRandom rand) => RandomAmount?.GetRandom(rand) ?? Amount;

    /// <summary>Each resource once, with all that the list gives of it. Other rewards stay as they are.</summary>
    public static List<RewardBlueprint> SumUp(IEnumerable<RewardBlueprint> rewards) =>
    [
        .. rewards.GroupBy(static reward => reward is RewardBlueprintFixedResource { RandomAmount: null } fixedOne ? fixedOne.ResourceType : (object)reward).Select(static alike =>
            alike.Key is ShopCardConfigResourceType type ? new RewardBlueprintFixedResource { ResourceType = type, Amount = alike.Sum(static reward => ((RewardBlueprintFixedResource)reward).Amount) } : alike.First()),
    ];
}

/// <summary>A bundle that stays worth its name however strong the hero becomes.</summary>
[UnionKey(6)]
[MessagePackObject]
public class RewardBlueprintDynamicResource : RewardBlueprintShopResource
{
    [Key(1)] public ResourceBundleSize Size { get; set; }
    [Key(2)] public bool UseDriftInSizing { get; set; }
    [Key(3)] public int RewardMultiplier { get; set; }
    [Key(4)] public int RoundToGranularity { get; set; }

    /// <summary>
    /// Size picks the row in the bundle tables, so a size unknown to this version makes the whole
    /// recipe unknown.
    /// </summary>
    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => base.IsKnown(sc, dc) && Enum.IsDefined(Size);
    protected override long GetAmount(Player player, DynamicConfiguration dc, IRandom rand) => CalculateCurrentDynamicAmount(player, dc, rand);

    public long CalculateCurrentDynamicAmount(Player player, DynamicConfiguration dc, IRandom rand)
    {
        // Gems, keys and tokens go by Size, coins and shards by the hero's power and
        // RewardMultiplier. Only gems and keys draw from rand. The shard case relies on the
        // numeric order of the enum: a member placed between RandomShard and ShardAll would be
        // counted as a shard.
        var amount = ResourceType switch
        {
            ShopCardConfigResourceType.Gem => dc.Resources.GemCountsPerBundleSize[Size].GetRandom(rand),
            ShopCardConfigResourceType.Key => dc.Resources.KeyCountsPerBundleSize[Size].GetRandom(rand),
            ShopCardConfigResourceType.Token => dc.Resources.TokenCountsPerBundleSize[Size],
            ShopCardConfigResourceType.Coin => dc.Balance.CalculateStandardCoinValue(Power(player, dc), RewardMultiplier),
            >= ShopCardConfigResourceType.RandomShard and <= ShopCardConfigResourceType.ShardAll => dc.Balance.CalculateStandardShardValue(Power(player, dc), RewardMultiplier),
            _ => 0,
        };
        // Integer division rounds down to whole steps, but never below one. In steps of 50, 1234
        // becomes 1200 and 30 becomes 50. A granularity below 1 turns rounding off and avoids
        // dividing by zero.
        return RoundToGranularity < 1 ? amount : Math.Max(amount / RoundToGranularity, 1) * RoundToGranularity;
    }

    static int Power(Player player, DynamicConfiguration dc) => player.Characters.ActiveCharacter.GetAverageAlltimeHighestItemPower(rarityNormalized: true, dc);
}

[UnionKey(17)]
[MessagePackObject]
public class RewardBlueprintRandomResource : RewardBlueprint
{
    [Key(0)] public LootTable<ResourceType> LootTable { get; set; }
    [Key(1)] public long Amount { get; set; }

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(LootTable);
    /// <summary>
    /// A missing table counts as known but not as valid, since comparing its null count with 0
    /// yields false. Instantiate relies on this, because it rolls the table without a null check.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) => IsKnown(sc, dc) && LootTable?.Entries.Count > 0 && Amount > 0;

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        LootTable.Roll(rand)?.Value is { } type and not ResourceType.NONE ? Of(RewardFactory.CreateResourceRewardEntry(type, Amount, dc, rand)) : null;
}
