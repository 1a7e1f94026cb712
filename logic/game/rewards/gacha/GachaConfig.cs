/*
 * Describes the gachas of the shop and carries out the pull of one. A config holds price, reward
 * and display data, and its virtual methods let card packs choose their own description and hide
 * themselves from some players. CmdPullGacha finds the config by GachaId, checks it in Validate,
 * and in InternalMutate adds the reward and takes the cost. GachaRules holds separate checks on
 * lists of items.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A chest or a pack of cards that the shop always has. What is in it is up to chance.</summary>
public abstract class GachaConfig : UnionBase, INamesContent
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public bool IsActive { get; set; }
    [Key(2)] public string Name { get; set; }
    [Key(3)] public string NameSubtitle { get; set; }
    [Key(4)] public string Description { get; set; }
    [Key(5)] public KeyValuePair<ResourceType, long> Cost { get; set; }
    [Key(6)] public SpriteAtlasEntry BackgroundSprite { get; set; }
    [Key(7)] public RewardBlueprint RewardBlueprint { get; set; }
    [Key(8)] public short Placement { get; set; }
    [Key(9)] public long UnlockTimestamp { get; set; }
    [Key(10)] public int SortOrder { get; set; }
    [Key(11)] public long BonusEndTimeEpoch { get; set; }

    /// <summary>The price without the discount, to be shown beside the other.</summary>
    [Key(12)] public KeyValuePair<ResourceType, long> FullCost { get; set; }

    public string NameLoca => ConfigLoca.Lookup(Name);
    public string NameSubtitleLoca => ConfigLoca.Lookup(NameSubtitle);

    public virtual string GetDescriptionLoca(DynamicConfiguration dc) => ConfigLoca.Lookup(Description);

    /// <summary>Whether the shop shows it to this player.</summary>
    public virtual bool IsActiveForPlayer(Player player, DynamicConfiguration dc) => IsActive;
    /// <summary>
    /// False for a cost in a resource that the enum lacks, for a missing blueprint, and for a
    /// blueprint that does not know its own content.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => Enum.IsDefined(Cost.Key) && RewardBlueprint?.IsKnown(sc, dc) == true;
    /// <summary>
    /// The boundary counts as unlocked: with UnlockTimestamp 500, time 500 passes and 499 does not.
    /// </summary>
    public bool IsUnlocked(long time) => time >= UnlockTimestamp;
}

[UnionKey(0)]
[MessagePackObject]
public class ItemGachaConfig : GachaConfig;

[UnionKey(1)]
[MessagePackObject]
public class CardPackGachaConfig : GachaConfig
{
    /// <summary>
    /// A pack whose blueprint is a chest takes its text from that chest's config, so its own
    /// Description goes unused.
    /// </summary>
    public override string GetDescriptionLoca(DynamicConfiguration dc) =>
        RewardBlueprint is RewardBlueprintChest { ChestType: var chest } ? dc.Chests.GetChestConfig(chest).GetDescriptionLoca(chest) : base.GetDescriptionLoca(dc);

    /// <summary>
    /// Hidden once the player has nothing left to gain from cards; MegaCardGacha also needs at
    /// least one pet enabled.
    /// </summary>
    public override bool IsActiveForPlayer(Player player, DynamicConfiguration dc) =>
        IsActive && !player.HasAllCardsMaxedOut(dc) && !(Id == "MegaCardGacha" && dc.Pets.AllPetsDisabled());
}

/// <summary>What makes a handful of items worth its price.</summary>
public static class GachaRules
{
    /// <summary>
    /// Compares ids only: a, a, b has 2 distinct ids for 3 items and fails. An empty list passes.
    /// </summary>
    public static bool NoDuplicates(List<ItemTemplate> items) => items.DistinctBy(item => item.Id).Count() == items.Count;
    /// <summary>
    /// Needs two different types, so an empty list or a single item fails.
    /// </summary>
    public static bool NotAllSameType(List<ItemTemplate> items) => items.DistinctBy(item => item.Type).Count() > 1;
}

/// <summary>Takes what a gacha has to offer and pays for it.</summary>
[UnionKey(16)]
[MessagePackObject]
public class CmdPullGacha : ClientInitiatedPlayerCommand
{
    [Key(6)] public string GachaId { get; set; }

    /// <summary>
    /// Looked up anew at each read; a null id gives null without asking the shop.
    /// </summary>
    GachaConfig Gacha => GachaId == null ? null : Dc.Shop.GetCachaConfig(GachaId);

    protected override void Validate()
    {
        // Must come first, since the checks below read from Gacha.
        if (Gacha == null) Refuse($"No gacha found for id {GachaId}");
        if (!Gacha.IsUnlocked(Timestamp)) Refuse($"Gacha id locked: {GachaId}");
        ValidatePlayerHasEnoughResources(Gacha.Cost);
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var reward = AddUnclaimedReward(Gacha.RewardBlueprint, RewardSourceType.Gacha);
        // The amount goes in negated: a cost of 50 is passed as -50.
        LoseResources(Gacha.Cost.Key, -Gacha.Cost.Value);
        Track(() => DescribePurchase("gacha", Gacha.Cost, Gacha.RewardBlueprint, reward, ("gacha_id", GachaId), ("gacha_type", Gacha is CardPackGachaConfig ? "card" : "item")));
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return reward;
    }
}
