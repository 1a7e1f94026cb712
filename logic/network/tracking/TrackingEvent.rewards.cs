/*
 * Builds the events for what a player receives and what he spends: currencies, pets, skills,
 * talents, cosmetics, reward choices and purchases. KeyOf names the key of an earned resource, and
 * its common ending is what lets the merging of item sales tell amounts from descriptions.
 * Numbered keys such as choice_1_id or cost_type_1 count from 1 although the lists behind them
 * count from 0. Some methods leave a pair out when it has no meaning, and KeyOf and
 * CreateVendorPurchase answer null when there is nothing to report, which the caller must check.
 */
namespace App;

// What the player gets, and what he pays.
partial class TrackingEvent
{
    /// <summary>
    /// The ending of each key that KeyOf gives, such as gems_earned, shards_frost_earned or
    /// power_stones_3_earned. The merging below takes a key with this ending for an amount, so a
    /// new currency key must end in it, and a key that is no amount must not.
    /// </summary>
    const string Earned = "_earned";

    /// <summary>
    /// Holds the source but no amount yet. Amounts added later belong under the keys of KeyOf and
    /// must be of type long, or the merging of sales cannot read them.
    /// </summary>
    public static TrackingEvent CreateCurrencyEarnedEvent(string source) => Now("currency_earned", ("source", source), ("pity_award", Text(false)));

    /// <summary>Null for what nobody counts.</summary>
    public static string? KeyOf(ResourceType type) => type switch
    {
        ResourceType.Xp => "xp_earned",
        ResourceType.Coin or ResourceType.Gem or ResourceType.Key or ResourceType.Token => $"{Lower(type)}s{Earned}",
        ResourceType.ShardFrost or ResourceType.ShardFire or ResourceType.ShardVoid or ResourceType.ShardPhysical or ResourceType.ShardRandom => $"shards_{Lower(type)["shard".Length..]}{Earned}",
        >= ResourceType.PowerStone1 and <= ResourceType.PowerStone7 => $"power_stones_{type - ResourceType.PowerStone1 + 1}{Earned}",
        ResourceType.CompanionToken => "companion_tokens_earned",
        ResourceType.TournamentChip => "tournament_chips_earned",
        ResourceType.LegendaryVoucher => "legendary_vouchers_earned",
        ResourceType.EpicMark => "epic_marks_earned",
        ResourceType.MintLeaf => "mint_leaves_earned",
        ResourceType.LuckyCharm => "lucky_charms_earned",
        ResourceType.CarnivalTicket => "carnival_tickets_earned",
        ResourceType.TowerCore => "tower_cores_earned",
        ResourceType.StrongholdVoucher => "stronghold_vouchers_earned",
        _ when $"{type}".StartsWith("CollectLteItemA") => "collectlte_item_a_earned",
        _ when $"{type}".StartsWith("CollectLteItemB") => "collectlte_item_b_earned",
        _ => null,
    };

    /// <summary>Many sales at once are one event.</summary>
    public static TrackingEvent MergeCurrencyEarnedFromItemSellingEvents(List<TrackingEvent> sales)
    {
        // Starts a fresh event, so the sales in the list stay as they are. An empty list gives an
        // event with num_items_sold of zero.
        var sum = Now("currency_earned");
        foreach (var (key, value) in sales.SelectMany(static sale => sale.Payload))
        {
            // Amounts are merged across the sales: coins of 10, 20 and 5 become one coins_earned
            // of 35. The value is cast straight to long, so a text or an int under such a key
            // would throw. For other keys the last sale in the list wins, which suits values that
            // are the same in all of them, like the source.
            if (key.EndsWith(Earned)) sum.AddOrMergeKey(key, (long)value);
            else sum.Payload[key] = value;
        }
        // Counts the events in the list, so the caller has to bring one event for each item sold.
        return sum.With(("num_items_sold", Text(sales.Count)));
    }

    public static TrackingEvent CreateReceivePetEvent(PetInstance pet, long amount, string source) =>
        Now("receive_pet", ("pet_name", pet.GetTrackingName()), ("amount", Text(amount)), ("source", source));

    /// <summary>
    /// Skills and talents end in the same event. Only the card name, here without its blanks, says
    /// which one it was.
    /// </summary>
    public static TrackingEvent CreateReceiveSkillEvent(SkillType type, long amount, string source) =>
        CreateReceiveSkillTalentEvent(NameWithoutBlanks(ConfigSkills.GetDefaultSharedData(type).Name), amount, source);

    public static TrackingEvent CreateReceiveTalentEvent(TalentType type, long amount, string source) =>
        CreateReceiveSkillTalentEvent(NameWithoutBlanks(ConfigTalents.GetTalentTemplate(type).Name), amount, source);

    static TrackingEvent CreateReceiveSkillTalentEvent(string card, long amount, string source) =>
        Now("receive_skilltalent", ("card", card), ("amount", Text(amount)), ("source", source), ("pity_award", Text(false)));

    /// <param name="choices">One that was empty keeps its number.</param>
    public static TrackingEvent CreateRewardChoiceEvent(string source, List<Reward> choices, int picked)
    {
        // Counts from 0 and must lie within the list, or the indexer throws. A choice that is null
        // or has no contents gives a null entry, and the event is still built.
        var chosen = choices[picked]?.Contents.FirstOrDefault();
        // The pick is sent counting from 1, so that a picked of 2 becomes "3" and points at the
        // choice_3 keys below.
        var evt = Now("reward_choice", ("source", source), ("picked_choice", Text(picked + 1)), ("picked_choice_id", chosen?.Id), ("picked_category", $"{chosen?.Category}"),
            (If(SubcategoryOf(chosen) != null, "picked_subcategory"), SubcategoryOf(chosen)));
        for (var i = 0; i < choices.Count; i++)
        {
            // Skips without renumbering: if the second of three choices is empty, the keys are
            // choice_1 and choice_3. Compacting the list first would break the link to
            // picked_choice.
            if (choices[i]?.Contents.FirstOrDefault() is not { } entry) continue;

            var choice = $"choice_{i + 1}";
            // Describes the first entry of the choice, so further contents of a bundle do not show
            // up in the event.
            evt.With(($"{choice}_category", $"{entry.Category}"), ($"{choice}_id", entry.Id), ($"{choice}_amount", Text(entry.Amount)), (If(SubcategoryOf(entry) != null, $"{choice}_subcategory"), SubcategoryOf(entry)));
        }
        return evt;
    }

    /// <summary>
    /// Null for a missing entry, for a category other than tower abilities and for an ability
    /// without a template. The callers test for null to leave the key out.
    /// </summary>
    static string? SubcategoryOf(RewardEntry? entry) =>
        entry is { Category: RewardCategory.TowerAbility } && ConfigTowerAbilities.GetTemplate(entry.GetIdAsTowerAbilityType()) is { } ability ? $"{ability.Category}" : null;

    /// <summary>
    /// The source may be null or empty here, and then its key is left out. The item and pet
    /// versions below send theirs unconditionally.
    /// </summary>
    public static TrackingEvent CreateReceiveHeroCosmetic(string? source, HeroCosmetic cosmetic) => Act("cosmetic", "receive",
        ("type", "hero"), ("cosmetic_name", ConfigLoca.LookupDefaultEnglish(cosmetic.Name)), (If(!string.IsNullOrEmpty(source), "source"), source));

    /// <summary>
    /// The name is that of the template's default cosmetic, whichever variation was received. The
    /// item_variation pair is what tells the variations of one item apart.
    /// </summary>
    public static TrackingEvent CreateReceiveItemCosmetic(string source, ItemTemplate item, int variation, bool unlocked) => Act("cosmetic", "receive",
        ("type", "item"), ("cosmetic_name", ConfigLoca.LookupDefaultEnglish(item.GetDefaultCosmetic().Name)), ("source", source), ("item_id", item.Id), ("item_variation", variation), ("item_unlocked", unlocked),
        ("collection", Lower(item.ItemCollection)));

    /// <summary>
    /// Equipping shares the event name with receiving but has neither source nor unlocked state, so
    /// a query has to filter on the action first.
    /// </summary>
    public static TrackingEvent CreateEquipItemCosmetic(ItemTemplate item, int variation) =>
        Act("cosmetic", "equip", ("type", "item"), ("item_id", item.Id), ("item_variation", variation), ("collection", Lower(item.ItemCollection)));

    public static TrackingEvent CreateReceivePetCosmetic(string source, CharacterTemplate pet, int variation, bool unlocked) =>
        Act("cosmetic", "receive", ("type", "pet"), ("source", source), ("pet_name", pet.GetTrackingName()), ("pet_variation", variation), ("pet_unlocked", unlocked));

    public static TrackingEvent CreateEquipPetCosmetic(CharacterTemplate pet, int variation) =>
        Act("cosmetic", "equip", ("type", "pet"), ("pet_name", pet.GetTrackingName()), ("pet_variation", variation));

    /// <param name="values">What each kind of purchase has of its own.</param>
    public static TrackingEvent CreatePurchaseEvent(string purchaseType, KeyValuePair<ResourceType, long> cost, params ReadOnlySpan<(string? Key, object? Value)> values) =>
        Now("purchase", ("purchase_type", purchaseType), ("cost_type", Lower(cost.Key)), ("cost_amount", Text(cost.Value))).With(values);

    /// <summary>The event's things are paid in up to three kinds.</summary>
    public static TrackingEvent CreateCollectLtePurchase(int number, int offer, params ReadOnlySpan<KeyValuePair<ResourceType, long>> costs)
    {
        var evt = Now("purchase", ("purchase_type", "offer"), ("source", "collectlte"), ("collectLteNumber", Text(number)), ("offerId", Text(offer)));
        // The pairs are numbered by their place in the arguments: the second cost becomes
        // cost_type_2 and cost_amount_2. Without costs there are no such keys.
        for (var i = 0; i < costs.Length; i++) evt.With(($"cost_type_{i + 1}", Lower(costs[i].Key)), ($"cost_amount_{i + 1}", Text(costs[i].Value)));
        return evt;
    }

    /// <summary>Null where nobody counts the sales.</summary>
    public static TrackingEvent? CreateVendorPurchase(VendorShopCard card, VendorLocation location, KeyValuePair<ResourceType, long> cost)
    {
        // A shop location that is to be counted needs a line here; one without it drops its
        // purchases silently.
        string? type = location switch { VendorLocation.Shop => "vendor", VendorLocation.Conquest => "conquest_vendor", VendorLocation.Carnival => "carnival_vendor", _ => null };
        if (type == null) return null;

        // The cost means something only when the card is paid in resources. Otherwise the payment
        // method itself becomes the cost_type and cost_amount is left out.
        var isPaid = card.ShopPaymentMethod == ShopPaymentType.Resources;
        return Now("purchase", ("purchase_type", type), ("cost_type", isPaid ? Lower(cost.Key) : Lower(card.ShopPaymentMethod)), (If(isPaid, "cost_amount"), Text(cost.Value)),
            ("vendor_refresh_id", Text(card.VendorRefreshId)), ("card_slot_id", Text(card.CardSlot)));
    }
}
