/*
 * Creates a chosen item for resources, either by crafting or by unlocking. CmdCreateItem holds the
 * whole course: Validate checks the item, power, price and connection, and InternalMutate rolls
 * for ancient, gains the item, takes the price, counts, tracks and announces. The derived commands
 * supply the reward source, price, counter and tracking event.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Makes an item that the player has chosen, at a price that follows its rarity.</summary>
public abstract class CmdCreateItem : ClientInitiatedPlayerCommand
{
    [Key(6)] public string ItemId { get; set; }
    [Key(7)] public int Power { get; set; }

    protected abstract RewardSourceType Source { get; }
    /// <summary>
    /// Asked for in Validate and again in InternalMutate, so it must give the same price both times
    /// and change nothing.
    /// </summary>
    protected abstract KeyValuePair<ResourceType, long> GetCost(ItemTemplate template);
    protected abstract void Count(CommandExecutionMetadata metadata);
    protected abstract TrackingEvent Describe(ItemInstance item, KeyValuePair<ResourceType, long> cost);

    /// <summary>What the screens ask for: as much as the best item of the type that the hero has met.</summary>
    public static int GetPowerFor(CharacterInstance hero, ItemTemplate template, DynamicConfiguration dc) =>
        Math.Clamp(hero.HeroStats.GetHighestEncounteredItemPower(template.Type, false, dc), dc.Items.MinimumPower, dc.Items.MaximumCraftingPower);

    protected override void Validate()
    {
        if (!Sc.ItemDatabase.HasEntry(ItemId)) Refuse($"Item not found: {ItemId}");
        var template = Sc.ItemDatabase.GetItem(ItemId);
        // The limit is worked out here from the hero, not taken from the sender. A hero whose best
        // item of the type lies below MinimumPower may still ask for MinimumPower, and nobody gets
        // beyond MaximumCraftingPower.
        var most = GetPowerFor(Hero, template, Dc);
        if (Power > most) Refuse($"Power {Power} is above {most}");
        ValidatePlayerHasEnoughResources(GetCost(template));
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var template = Sc.ItemDatabase.GetItem(ItemId);
        // The source picks the drop rate, so crafting and unlocking can have different chances. A
        // source that is not listed gets the default value.
        var isAncient = Dc.Loot.GetAncientRollResult(template.Rarity, Dc.Loot.AncientDropRateSource.GetValueOrDefault(Source), m_random);
        var ii = GainItemInstance(ItemId, Power, Source, out _, isAncient);
        var cost = GetCost(template);
        // The price is negated here, while Validate checks it as GetCost gives it.
        LoseResources(cost.Key, -cost.Value);
        // Counts twice the power but at least 200: a power of 80 counts 200, one of 150 counts
        // 300.
        Player.Resources.CountTowardsSecret(ItemId, Math.Max(2 * ii.Power, 200));
        Count(Player.CommandExecutionMetadata);
        Track(() => Describe(ii, cost));
        Announce(() => Binder.EventBus.ItemCrafted(ii));
        return ii;
    }
}

[UnionKey(45)]
[MessagePackObject]
public class CmdCraftItem : CmdCreateItem
{
    protected override RewardSourceType Source => RewardSourceType.Crafting;
    protected override KeyValuePair<ResourceType, long> GetCost(ItemTemplate template) => Dc.Items.GetItemCraftingCost(template.Rarity, template.Quality);
    protected override void Count(CommandExecutionMetadata metadata) => metadata.TotalItemsCrafted++;
    protected override TrackingEvent Describe(ItemInstance item, KeyValuePair<ResourceType, long> cost) => TrackingEvent.CreateCraftItemEvent(item, cost);
}

[UnionKey(161)]
[MessagePackObject]
public class CmdUnlockItem : CmdCreateItem
{
    protected override RewardSourceType Source => RewardSourceType.Unlocking;
    protected override KeyValuePair<ResourceType, long> GetCost(ItemTemplate template) => Dc.Items.GetItemUnlockingCost(template.Rarity, template.Quality);
    protected override void Count(CommandExecutionMetadata metadata) => metadata.TotalItemsUnlocked++;
    protected override TrackingEvent Describe(ItemInstance item, KeyValuePair<ResourceType, long> cost) => TrackingEvent.CreateUnlockItemEvent(item, cost);
}
