/*
 * Creates items, keeps them within the rules, and hands out rewards for the commands built on this
 * class. GainItemInstance makes an item, lets EnforceItemLegality correct it, and only then puts
 * it in the inventory and the records. ConsumeReward adds the extras of a chest before
 * RewardConsumption gives out the contents, while ClaimAdReward only lays a reward aside for
 * claiming. Chance comes from m_random, so a draw added, dropped or moved changes those that
 * follow.
 */
namespace GameLogic;

/// <summary>
/// How something new comes into the player's hands. The order of the draws is part of the rules: the server makes the same.
/// </summary>
partial class BasePlayerCommand
{
    protected ItemInventory HeroItems => Hero.ItemInventory;

    /// <summary>
    /// Refuse throws, so the caller never gets null.
    /// </summary>
    protected ItemInstance RequireItem(int idx, bool isEquipped)
    {
        var ii = HeroItems.GetInstance(idx, isEquipped);
        if (ii == null) Refuse($"No item instance found: {idx} / {isEquipped}");
        return ii;
    }

    protected ItemInstance GainItemInstance(string itemId, int power, RewardSourceType source, out bool wasLuckyCharmed, bool isAncient = false, bool guaranteedMint = false)
    {
        var ii = new ItemInstance(itemId, power) { Uid = Player.NewUid() };
        ii.Inject(Sc, Dc);
        // The chance is drawn only if mint isn't guaranteed and mint items can drop; otherwise no
        // draw is used up.
        ii.Mint = guaranteedMint || HeroItems.MintItemsCanDrop(Player) && MathUtil.Proc0100(ii.Template.GetRarityConfig(Dc).MintChance100, m_random);
        if (isAncient) MakeAncient(ii);
        // Comes after MakeAncient, because the highest power allowed depends on whether the item
        // is ancient.
        EnforceItemLegality(ii, Player, Dc, m_random);

        HeroItems.ItemInstances.Add(ii);
        CountAsCollected(ii);
        Player.GetHeroStats().EncounterItem(ii, Dc);
        HeroItems.UniversallyFeaturedItemIds.Remove(itemId);
        // The two sources are tested together before the removal. An item from elsewhere leaves
        // the charm in place, and the result is true only if the id was still on the list.
        wasLuckyCharmed = source is RewardSourceType.BossEncounter or RewardSourceType.AutoWin && HeroItems.LuckyCharmedItemIds.Remove(itemId);
        return ii;
    }

    protected void CountAsCollected(ItemInstance item)
    {
        if (!HeroItems.ItemCollections.TryGetValue(item.ItemCollection, out var collection)) HeroItems.ItemCollections[item.ItemCollection] = collection = new();
        collection.NumItemsCollected[item.ItemId] = collection.NumItemsCollected.GetValueOrDefault(item.ItemId) + 1;
    }

    void MakeAncient(ItemInstance ii)
    {
        // Quality must be set before the perk is rolled, because AncientPerksOf picks its table by
        // it.
        ii.Quality = MathUtil.Proc010000(Dc.Loot.PrimalDropRate, m_random) ? ItemQuality.Primeval : ItemQuality.Ancient;
        var element = ii.Template.Element;
        var perk = AncientPerksOf(ii).Roll(m_random, entry => CanHave(entry.Value.Type)).Value;
        ii.AncientPerks.Instances.Add(new(perk.Type) { BaseModifier = m_random.Range(perk.MinModifier, perk.MaxModifier) });

        bool CanHave(PerkType type)
        {
            // Refuses a perk the template already has, and the physical damage bonus on an item
            // with an element. What passes must still fit the item's element, where NONE fits
            // every item.
            if (ii.Template.Perks.HasPerk(type) || type == PerkType.DamageBonusPhysical && element != ElementType.NONE) return false;

            var config = ConfigPerks.GetPerkConfig(type);
            return Fits(config.ElementDamageBonus) && Fits(config.ElementDamageReductionBonusPct);
        }

        bool Fits(ElementType other) => other == ElementType.NONE || other == element;
    }

    static LootTable<ConfigPerks.AncientPerk> AncientPerksOf(ItemInstance ii) =>
        (ii.Quality == ItemQuality.Primeval ? ConfigPerks.PRIMAL_ITEM_SECOND_PERk : ConfigPerks.ANCIENT_ITEM_SECOND_PERk)[ii.Template.Type];

    /// <summary>Brings an item within what the rules of today allow.</summary>
    public static void EnforceItemLegality(ItemInstance ii, Player player, DynamicConfiguration dc, IRandom rand)
    {
        // With limits of 10 and 50, a power of 7 becomes 10 and 60 becomes 50.
        ii.Power = Math.Min(Math.Max(ii.Power, dc.Items.MinimumPower), dc.Items.GetMaxPower(ii.IsAncient()));

        var perks = ii.RandomPerks.Instances;
        var count = ii.GetNumRamdomPerks(dc);
        // Surplus perks go from the end, so the earliest stay.
        if (perks.Count > count) perks.RemoveRange(count, perks.Count - count);
        while (perks.Count < count) perks.Add(ConfigPerks.RollNewRandomPerkInstance(ii, ii.RandomPerks, dc, rand));
        for (var i = 0; i < perks.Count; i++) EnforcePerkLegality(ii, i, dc, rand);

        // Must come before the ancient perks are checked, since that check skips an item whose
        // quality is still Normal.
        if (ii.Quality == ItemQuality.Normal && ii.IsAncient()) ii.Quality = ii.IsPrimal() ? ItemQuality.Primeval : ItemQuality.Ancient;
        EnforceAncientPerkLegality(ii);
        EnforcePowerStoneSlots(ii, player, dc);
    }

    static void EnforcePerkLegality(ItemInstance ii, int index, DynamicConfiguration dc, IRandom rand)
    {
        var perks = ii.RandomPerks.Instances;
        var perk = perks[index];
        var range = perk.GetBaseModifierMinMax(ii, dc);
        var (min, max) = (range.Min, range.Max);
        // The count includes the perk itself. Of two equal perks the earlier is rolled anew, and
        // the later then stays unless the roll brought the same type again.
        var isDouble = ii.GetRandomPerkInstanceCount(perk.Type) > 1;
        if (perk.IsReforgeExclusive)
        {
            if (isDouble || !dc.Reforge.ItemTypeSupportsExclusivePerk(ii.Template.Type, perk.Type)) perks[index] = dc.Reforge.RollNewPerkInstance(dc, ii, index, rand);
        }
        else if (isDouble || !ConfigPerks.ItemTypeSupportsRandomPerk(ii.Template.Type, perk.Type))
        {
            perks[index] = ConfigPerks.RollNewRandomPerkInstance(ii, ii.RandomPerks, dc, rand);
        }

        // Weaknesses run the other way: their least is the number nearest to zero.
        var value = perk.BaseModifier;
        // For a perk that stays, a range of 5 to 10 turns 3 into 5 and 12 into 10. A weakness from
        // -5 to -10 turns -3 into -5 and -12 into -10.
        if (min >= 0 && value < min) perks[index].BaseModifier = min;
        else if (max >= 0 && value > max) perks[index].BaseModifier = max;
        else if (min < 0 && value > min) perks[index].BaseModifier = min;
        else if (max < 0 && value < max) perks[index].BaseModifier = max;
        perks[index].BonusModifier = 0;
    }

    static void EnforceAncientPerkLegality(ItemInstance ii)
    {
        if (ii.Quality is not (ItemQuality.Ancient or ItemQuality.Primeval)) return;

        var allowed = AncientPerksOf(ii).Entries;
        foreach (var perk in ii.AncientPerks.Instances)
        {
            var range = allowed.Find(entry => entry.Value.Type == perk.Type)?.Value;
            // A perk whose type isn't in the table keeps its value.
            if (range is { } known) perk.BaseModifier = Math.Min(Math.Max(perk.BaseModifier, known.MinModifier), known.MaxModifier);
        }
    }

    /// <summary>Stones that lose their socket go back to the player.</summary>
    static void EnforcePowerStoneSlots(ItemInstance ii, Player player, DynamicConfiguration dc)
    {
        var slots = ii.PowerStoneSlots;
        var count = dc.Items.GetItemRarityConfig(ii.GetRarity()).NumPowerStoneSlots;
        while (slots.Count > count)
        {
            var stone = slots[^1];
            // Adds the stone straight to the amounts, so no resource cap applies and nothing is
            // announced. An item with three slots where two are allowed gives back the stone in
            // its last.
            if (stone != ResourceType.NONE) player.Resources.ResourceAmounts[stone] = player.Resources.GetResourceAmount(stone) + 1;
            slots.RemoveAt(slots.Count - 1);
        }
        while (slots.Count < count) slots.Add(ResourceType.NONE);
    }

    /// <summary>Gives the player everything in a reward that he does not have yet.</summary>
    /// <param name="outClaimedItemInstances">Takes the item that came of each entry.</param>
    /// <param name="outConvertedRewardEntries">Takes what was given in place of what the player could not use.</param>
    protected void ConsumeReward(
        Reward reward, Dictionary<RewardEntry, ItemInstance>? outClaimedItemInstances = null,
        Dictionary<RewardEntry, CmdConsumeReward.RewardEntryConversionResult>? outConvertedRewardEntries = null)
    {
        if (reward == null) return;

        // The extras join the reward's own contents, so they must be added before the run that
        // gives them out.
        if (reward.Chest != ChestType.NONE) AddChestExtras(reward);
        new RewardConsumption(this, reward, outClaimedItemInstances, outConvertedRewardEntries).Run();
    }

    void AddChestExtras(Reward reward)
    {
        Player.GetHeroStats().OpenChest(reward.Chest);
        // The draw comes before the question whether this chest qualifies, so each opened chest
        // uses one. Swapping the two conditions would shift all later draws.
        if (MathUtil.Proc010000(Dc.Loot.ElementalChestsCosmeticDropRate, m_random) && Dc.Chests.ElementalChests.Contains(reward.Chest))
            Append(new RewardBlueprintRandomItemCosmetic());

        // Only a platinum chest reaches the counter. With a pity of 10, the first nine return here
        // and the tenth goes on, after which counting starts again at 0.
        if (reward.Chest != ChestType.CardPackPlatinum || ++Player.PitySystem.OpenedPlatinumChest < Dc.Loot.PlatinumChestsOpeningPity) return;

        Player.PitySystem.OpenedPlatinumChest = 0;
        var wishes = Player.WishList.luckyCharmedItem;
        if (wishes.Count == 0)
        {
            Append(Player.WishList.GetRandomReward(LangUtil.GetRandomValueFromEnum<WishType>(m_random), Dc));
            return;
        }
        var wish = LangUtil.GetRandomValueFromList(wishes, m_random);
        Append(Player.WishList.GetReward(wish, Dc));
        // A granted wish is used up; the next full count picks among the rest, or a random kind of
        // wish if none is left.
        wishes.Remove(wish);

        void Append(RewardBlueprint extra) => reward.Contents.AddRange(extra.Instantiate(Player, Sc, Dc, m_random)?.Contents ?? []);
    }

    /// <summary>Moves a reward for a watched advertisement to what the player can claim.</summary>
    protected Reward ClaimAdReward(AdPlacement placement)
    {
        var ads = Player.AdMetadata;
        Reward reward;
        if (placement == AdPlacement.DoubleGoodieBox)
        {
            // This reward was rolled earlier and is taken out here, so it can't be claimed twice.
            // It must be present, or setting its source fails.
            ads.RiggedAdRewards.Remove(placement, out reward);
            Track(() => Describe("Doubled reward"));
            reward.Source = RewardSourceType.DoubleGoodieBox;
            ads.LastDeclineTimestamp = Timestamp;
        }
        else
        {
            ads.PreparedAdRewards.Remove(placement, out var blueprint);
            // Other placements hold only a blueprint, so the contents are rolled now, with this
            // command's generator.
            reward = blueprint.Instantiate(Player, Sc, Dc, m_random);
            reward.Source = RewardSourceType.Ad;
            Track(() => Describe(blueprint.GetTrackingRewardType(Sc)));
        }
        Player.Rewards.UnclaimedRewards.Add(reward);
        return reward;

        TrackingEvent Describe(string type) => TrackingEvent.CreateAdViewEvent(TrackingEvent.AdViewAction.Reward, placement, type, TrackingEvent.AdType.RewardedVideo);
    }
}
