/*
 * Builds the events about single items: receiving, improving, changing their perks, buying them
 * and setting power stones in them. About starts an event with the item's id and power, WithKind
 * adds collection and rarity, and each factory appends what is its own. The values are read from
 * the item at the moment of the call, so it matters whether the caller has changed the item
 * already.
 */
namespace App;

// What becomes of items at the forge and elsewhere.
partial class TrackingEvent
{
    /// <summary>A refined item is another one than it was.</summary>
    static string? IdOf(ItemInstance? item) => item == null ? null : item.IsRefined() ? $"{item.ItemId}*" : item.ItemId;

    /// <summary>
    /// Both fields show the item as it is now: once refined, its id ends with "*".
    /// </summary>
    static TrackingEvent About(string name, ItemInstance item) => Now(name, ("item_id", IdOf(item)), ("power", Text(item.Power)));

    /// <summary>
    /// Changes this event and returns the same one, so calls can be chained; a key that is already
    /// there is overwritten.
    /// </summary>
    TrackingEvent WithKind(ItemInstance item) => With(("item_collection", Lower(item.ItemCollection)), ("rarity", Lower(item.GetRarity())));

    /// <summary>
    /// The source is compared with a lower-case name, so a caller has to pass it in that form for
    /// item_power_cap to appear. "ancient" reads "True" or "False", the flags written by Text
    /// "true" or "false".
    /// </summary>
    public static TrackingEvent CreateReceiveItemEvent(
        ItemInstance item, string source, bool pityAward, bool universallyFeatured, bool luckyCharmed, int powerCap) => About("receive_item", item).WithKind(item).With(
        ("ancient", $"{item.IsAncient()}"), ("source", source), (If(source == Lower(RewardSourceType.BossEncounter), "item_power_cap"), Text(powerCap)),
        ("pity_award", Text(pityAward)), ("universal_featured_loot", Text(universallyFeatured)), ("lucky_charmed", Text(luckyCharmed)));

    /// <summary>
    /// Sends the rarity without the collection, which is why WithKind is not used.
    /// </summary>
    public static TrackingEvent CreateMintifyEvent(ItemInstance item, long leaves) => About("mintify", item).With(("rarity", Lower(item.GetRarity())), ("mint_leaves_spend", Text(leaves)));

    /// <summary>
    /// Starts with Now instead of About, because power_before and power_gained take the place of a
    /// single power. shard_type keeps its capitals.
    /// </summary>
    public static TrackingEvent CreateItemEmpoweredEvent(
        ItemInstance item, int powerBefore, int powerGained, long shards, long coins, int priorEmpowerments, ResourceType shardType) => Now("empower_item",
        ("item_id", IdOf(item)), ("power_before", Text(powerBefore)), ("power_gained", Text(powerGained)), ("shards_spend", Text(shards)), ("coins_spend", Text(coins)),
        ("prior_empowerments", Text(priorEmpowerments)), ("shard_type", $"{shardType}"), ("mint_item", Text(item.Mint))).WithKind(item);

    public static TrackingEvent CreateRefineItemEvent(ItemInstance item, long epicMarks, long tokens) =>
        About("refine_item", item).With(("epic_marks_spend", Text(epicMarks)), ("tokens_spend", Text(tokens)), ("mint_item", Text(item.Mint)));

    /// <summary>
    /// The count is the item's own at this moment, so a call after the recharge includes it if the
    /// item has been updated.
    /// </summary>
    public static TrackingEvent CreateRechargeEmpowermentEvent(ItemInstance item, long tokens) => About("recharge_empowerment", item).WithKind(item).With(
        ("recharge_count", Text(item.EmpowerLimitResetCount)), ("mint_item", Text(item.Mint)), ("tokens_spend", Text(tokens)));

    /// <param name="oldPerks">All that the item had, with the one that is given up at its place.</param>
    public static TrackingEvent CreateReforgeEvent(
        ItemInstance item, long tokens, List<PerkInstance> oldPerks, int chosenOldIndex, List<PerkInstance> choices, int chosenNewIndex, DynamicConfiguration dc) => About("reforge_perk", item).WithKind(item).With(
        ("reforge_count", Text(item.ReforgeCount)), ("tokens_spend", Text(tokens)), ("perk_reforge_chosen", Describe(oldPerks[chosenOldIndex], item, dc)),
        ("perk_reforge_outcome", Describe(choices[chosenNewIndex], item, dc)), ("perk_reforge_outcome_choices", DescribeAll(choices, item, dc)),
        ("perks_held", DescribeAll(oldPerks.Where((_, i) => i != chosenOldIndex), item, dc)));

    public static TrackingEvent CreateRerollEvent(ItemInstance item, long chips, long tokens, List<PerkInstance> oldPerks, List<PerkInstance> newPerks, DynamicConfiguration dc)
    {
        // Perks are compared place by place, so both lists must have the same order. With old
        // perks A, B, C and new ones A, D, C, the chosen one is B, the outcome D, and A and C are
        // held. Kept as a list because it is read twice below.
        var changed = oldPerks.Zip(newPerks).Where(static pair => pair.First != pair.Second).ToList();
        return About("reroll_perk", item).WithKind(item).With(("reroll_count", Text(item.RerollCount)), ("tokens_spend", Text(tokens)), ("chips_spend", Text(chips)),
            ("perks_reroll_chosen", DescribeAll(changed.Select(static pair => pair.First), item, dc)), ("perks_reroll_outcome", DescribeAll(changed.Select(static pair => pair.Second), item, dc)),
            ("perks_held", DescribeAll(oldPerks.Intersect(newPerks), item, dc)));
    }

    /// <summary>"CritChance_12_3/10": its value, and how good that is.</summary>
    static string Describe(PerkInstance perk, ItemInstance item, DynamicConfiguration dc)
    {
        // A modifier of 12 with quality 3 out of 10 gives the "12_3/10" behind the perk's type.
        var (quality, best) = perk.GetQualityData(item, dc);
        return $"{perk.Type}_{Text(perk.Modifier)}_{Text(quality)}/{Text(best)}";
    }

    /// <summary>
    /// Each perk ends with ";", the last one too: two perks give "CritChance_12_3/10;" and another
    /// such piece. No perks give an empty text.
    /// </summary>
    static string DescribeAll(IEnumerable<PerkInstance> perks, ItemInstance item, DynamicConfiguration dc) => string.Concat(perks.Select(perk => $"{Describe(perk, item, dc)};"));

    /// <summary>
    /// Crafting and unlocking send the same fields and differ in the type alone.
    /// </summary>
    public static TrackingEvent CreateCraftItemEvent(ItemInstance item, KeyValuePair<ResourceType, long> cost) => CreateItemPurchase("crafting", item, cost);
    public static TrackingEvent CreateUnlockItemEvent(ItemInstance item, KeyValuePair<ResourceType, long> cost) => CreateItemPurchase("unlocking", item, cost);

    /// <summary>
    /// CreatePurchaseEvent starts the event, so About cannot, and the item's id and power are
    /// handed over as extra values.
    /// </summary>
    static TrackingEvent CreateItemPurchase(string type, ItemInstance item, KeyValuePair<ResourceType, long> cost) =>
        CreatePurchaseEvent(type, cost, ("item_id", IdOf(item)), ("power", Text(item.Power)), ("mint_item", Text(item.Mint))).WithKind(item);

    /// <summary>
    /// The caller gives a bare id, not an item, so no "*" is added here for a refined one.
    /// </summary>
    public static TrackingEvent CreateLuckyCharmUsedEvent(string itemId) => Act("lucky_charm", "used", ("item_id", itemId));
    public static TrackingEvent CreateLuckyCharmReclaimedEvent(string itemId) => Act("lucky_charm", "reclaimed", ("item_id", itemId));

    /// <summary>
    /// The action sent is "socket" here and "unequipped" for the reverse; neither follows the
    /// method's name, and the statistics see these words.
    /// </summary>
    public static TrackingEvent CreateSocketPowerStone(ItemInstance item, ResourceType stone) => ActOnStone("socket", item, stone);
    public static TrackingEvent CreateUnsocketPowerStone(ItemInstance item, ResourceType stone, long tokens) => ActOnStone("unequipped", item, stone).With(("tokens_spend", Text(tokens)));
    /// <summary>
    /// Speaks of the stone alone, with no item, so ActOnStone does not fit.
    /// </summary>
    public static TrackingEvent CreatePowerStoneDestroyed(ResourceType stone) => Act("power_stone", "destroyed", ("type", Lower(stone)));

    public static TrackingEvent CreateCreatePowerStone(ResourceType stone, KeyValuePair<ResourceType, long> cost) =>
        Act("power_stone", "created", ("type", Lower(stone)), ("cost_type", Lower(cost.Key)), ("cost_amount", Text(cost.Value)));

    /// <summary>
    /// The key is item_rarity, not the rarity that WithKind writes, and the collection is not sent.
    /// </summary>
    static TrackingEvent ActOnStone(string action, ItemInstance item, ResourceType stone) =>
        Act("power_stone", action, ("type", Lower(stone)), ("item_rarity", Lower(item.GetRarity())), ("item_id", IdOf(item)), ("mint_item", Text(item.Mint)));
}
