/*
 * Describes how a kind of chest is filled, as an ordered list of steps that each roll a table, and
 * derives from those steps the texts, power limits and drop chances shown to players. Disclosures
 * and limits are computed on first request and kept in private fields that nothing here clears.
 * The steps must therefore be final before the first getter runs, and one instance should serve
 * one chest type and one configuration. Several getters take the last matching step or reward, so
 * the order of the steps matters.
 */
using MessagePack;

namespace App;

/// <summary>How a kind of chest is filled, and what the game tells about it before it is opened.</summary>
[MessagePackObject]
public class ChestConfig
{
    /// <summary>
    /// Packs whose card count is written as rolls times cards instead of one total.
    /// </summary>
    static readonly HashSet<ChestType> s_bigCardPacks =
    [
        ChestType.CardPackGold, ChestType.CardPackPlatinum,
        ChestType.CardPackFire, ChestType.CardPackFrost, ChestType.CardPackVoid, ChestType.CardPackPhysical,
    ];

    /// <summary>
    /// Only these packs fill the numbered placeholders for skills, talents and pets; in other
    /// chests those placeholders become blank.
    /// </summary>
    static readonly HashSet<ChestType> s_elementalCardPacks =
        [ChestType.CardPackFire, ChestType.CardPackFrost, ChestType.CardPackVoid, ChestType.CardPackPhysical];

    /// <summary>
    /// Null means not computed yet; an empty list is a finished result and is not computed again.
    /// </summary>
    List<(string Kind, string Id)> m_potentialDropDisclosure;
    LootTable<ItemRarity> m_rarityDisclosure;
    Dictionary<ItemRarity, (string Label, string Percentage)> m_overrideDropTable;
    /// <summary>
    /// Nullable so that 0, meaning no such limit, can be remembered too.
    /// </summary>
    int? m_guaranteedPower;
    int? m_overrideItemMaxDropPower;

    /// <summary>Null when the game fills the chest by rules of its own.</summary>
    [Key(0)] public List<ChestFillStep> FillSteps { get; set; }

    /// <summary>Chances of the silver chest in ten-thousandths: at first, and more for each chest without luck.</summary>
    [Key(1)] public int EpicPityTimerBasePercentage { get; set; }
    [Key(2)] public int EpicPityTimerIncrement { get; set; }
    [Key(3)] public int LegendaryPityTimerBasePercentage { get; set; }
    [Key(4)] public int LegendaryPityTimerIncrement { get; set; }

    [Key(5)] public bool IsCardPack { get; set; }
    [Key(6)] public string Description { get; set; }
    [Key(7)] public ElementTypeBonus ElementTypeBonus { get; set; } = new();
    [Key(8)] public string BonusTitle { get; set; }

    /// <summary>
    /// Only null counts: an empty list of steps still means that the chest is filled by steps.
    /// </summary>
    public bool UsesCustomFillFunction() => FillSteps == null;
    public bool HasBonusRewards() => FillSteps?.Exists(step => step.IsBonus) ?? false;

    /// <summary>
    /// The first lookup only shows which placeholders the text has, and a second one fills them in.
    /// A chest without steps gets its text as it stands, because there is nothing to count.
    /// </summary>
    public string? GetDescriptionLoca(ChestType chestType)
    {
        var text = ConfigLoca.Lookup(Description);
        if (text == null || FillSteps == null) return text;
        // For a big pack with steps of 3 and 1 rolls and 40 cards in the last card step, this
        // gives "4x40". Other chests multiply each step's rolls by the cards of all its entries
        // and add up: 2 rolls over entries of 10 and 5 cards give "30".
        if (text.Contains("$Number$")) return ConfigLoca.Lookup(Description, new("$Number$", CardCountText(chestType)));
        if (!text.Contains("$Number1$")) return text;

        // Takes the last step that can give a T. The amount is that of the step's last kind of
        // card, so each kind needs a step of its own for its number to be right: 2 rolls of 25
        // skill cards give "2x25".
        string Cards<T>() where T : RewardBlueprint => s_elementalCardPacks.Contains(chestType)
            ? FillSteps.FindLast(step => step.Rewards.Any(reward => reward is T)) is { } step ? $"{step.FirstRollCount}x{step.CardAmount}" : ""
            : "";
        return ConfigLoca.Lookup(Description, new("$Number1$", Cards<RewardBlueprintRandomSkill>()),
            new("$Number2$", Cards<RewardBlueprintRandomTalent>()), new("$Number3$", Cards<RewardBlueprintRandomPet>()));
    }

    /// <summary>Packs that players buy say "3x40"; others count their cards.</summary>
    string CardCountText(ChestType chestType) => s_bigCardPacks.Contains(chestType)
        ? $"{FillSteps.Sum(step => step.FirstRollCount)}x{FillSteps.FindLast(step => step.CardAmount > 0)?.CardAmount ?? 0}"
        : $"{FillSteps.Sum(step => step.FirstRollCount * step.Rewards.Sum(ChestFillStep.CardsOf))}";

    /// <summary>
    /// Returns null when the title has no text, and the text unchanged when it has no number to
    /// fill in.
    /// </summary>
    public string? GetBonusTitleLoca(ChestType chestType)
    {
        var text = ConfigLoca.Lookup(BonusTitle);
        if (text == null || !text.Contains("$Number$")) return text;

        // Missing steps count as no bonus, so the sums below come to 0 instead of failing.
        var bonusSteps = (FillSteps ?? []).FindAll(step => step.IsBonus);
        // The first group counts rolls, the second counts cards: one bonus step with 2 rolls of 15
        // cards shows 2 for Grande but 30 for CardPackGold. Other types get a blank.
        var number = chestType switch
        {
            ChestType.Grande or ChestType.Luxury => $"{bonusSteps.Sum(step => step.FirstRollCount)}",
            ChestType.CardPackGold or ChestType.CardPackPlatinum => $"{bonusSteps.Sum(step => step.FirstRollCount * step.CardAmount)}",
            _ => "",
        };
        return ConfigLoca.Lookup(BonusTitle, new("$Number$", number));
    }

    /// <summary>Highest power of the items inside, 0 when the usual limits hold.</summary>
    public int GetOverrideItemMaxDropPower() => m_overrideItemMaxDropPower ??= LastOf(reward => reward switch
    {
        RewardBlueprintFixedItem item => item.OverrideItemMaxDropPower,
        RewardBlueprintRandomItem item => item.OverrideItemMaxDropPower,
        _ => null,
    });

    /// <summary>Power by which the items inside surpass the hero's, 0 for none.</summary>
    public int GetPowerGuarantee() => m_guaranteedPower ??= LastOf(reward => reward switch
    {
        RewardBlueprintFixedItem item => item.BasePowerUpgrade,
        RewardBlueprintRandomItem item => item.BasePowerUpgrade,
        _ => null,
    });

    /// <summary>
    /// Goes through the rewards of all steps in order, and the last value that is not null wins:
    /// 40, null, 60, null gives 60. Rewards of other kinds yield null and so do not disturb the
    /// result.
    /// </summary>
    int LastOf(Func<RewardBlueprint, int?> field) => (FillSteps ?? []).SelectMany(step => step.Rewards).Select(field).LastOrDefault(value => value != null) ?? 0;

    /// <summary>The items and cosmetics that may be inside, as pairs of "item" or "item_cosmetic" and the id.</summary>
    public List<(string Kind, string Id)> GetPotentialItemsDisclosure(DynamicConfiguration dc, StaticConfiguration sc)
    {
        // Hands out the cached list itself, so callers must not change it.
        if (m_potentialDropDisclosure != null) return m_potentialDropDisclosure;

        // Set before the loop because DiscloseItemsOf adds to this field directly.
        m_potentialDropDisclosure = [];
        foreach (var reward in (FillSteps ?? []).Where(step => step.DisclosePotentialItems).SelectMany(step => step.Rewards))
        {
            if (reward is RewardBlueprintFixedItem item) m_potentialDropDisclosure.Add(("item", item.ItemId));
            if (reward is RewardBlueprintFixedItemCosmetic cosmetic) m_potentialDropDisclosure.Add(("item_cosmetic", cosmetic.ItemCosmeticId));
            // A random item is listed only when it names a minimum rarity; otherwise there is no
            // definite set to show.
            if (reward is RewardBlueprintRandomItem { FixedMinRarity: { } rarity }) DiscloseItemsOf(rarity, sc);
        }
        return m_potentialDropDisclosure;
    }

    /// <summary>
    /// Adds the items of this rarity that are not listed yet. Pairs are compared by kind and id
    /// together, so a cosmetic with the same id does not keep an item out.
    /// </summary>
    void DiscloseItemsOf(ItemRarity rarity, StaticConfiguration sc)
    {
        var items = new List<ItemTemplate>();
        sc.ItemDatabase.GetItemsOfRarity(rarity, items);
        foreach (var item in items)
            if (!m_potentialDropDisclosure.Contains(("item", item.Id))) m_potentialDropDisclosure.Add(("item", item.Id));
    }

    /// <summary>
    /// Flattens the tables of the disclosed steps into one table of rarities. Weights are copied
    /// without scaling and a rarity may occur several times, so a reader has to add up equal
    /// rarities and divide by the total.
    /// </summary>
    public LootTable<ItemRarity> GetRarityDisclosure(DynamicConfiguration dc, StaticConfiguration sc)
    {
        if (m_rarityDisclosure != null) return m_rarityDisclosure;

        m_rarityDisclosure = new();
        void Disclose(ItemRarity rarity, int weight) => m_rarityDisclosure.Entries.Add(new() { Value = rarity, Weight = weight });

        foreach (var entry in (FillSteps ?? []).Where(step => !step.SkipFromRarityDisclosure && step.LootTable != null).SelectMany(step => step.LootTable.Entries))
        {
            // A fixed item counts under the rarity of its template, with the weight it has in the
            // step.
            if (entry.Value is RewardBlueprintFixedItem item) Disclose(sc.ItemDatabase.GetItem(item.ItemId).Rarity, entry.Weight);
            // Leaves only random items with a minimum rarity for the lines below; a fixed item has
            // been handled above.
            if (entry.Value is not RewardBlueprintRandomItem { FixedMinRarity: { } rarity } random) continue;

            // With a maximum set, the entry's whole weight goes to the minimum rarity. Without
            // one, the general drop table is copied with its own weights, and rarities below the
            // minimum stay as rows of weight 0.
            if (random.FixedMaxRarity != null) Disclose(rarity, entry.Weight);
            else foreach (var drop in dc.Loot.MetagameItemDropRarityLootTable.Entries) Disclose(drop.Value, drop.Value < rarity ? 0 : drop.Weight);
        }
        return m_rarityDisclosure;
    }

    /// <summary>The three rows that card packs show in place of the rarities; null for a chest without steps.</summary>
    public Dictionary<ItemRarity, (string Label, string Percentage)>? TryGetOverrideDropRateTable(ChestType chestType, DynamicConfiguration dc)
    {
        if (FillSteps == null) return null;

        return m_overrideDropTable ??= new()
        {
            [ItemRarity.Legendary] = (Loca.PetsTitle.ToUpperInvariant(), ShareOf<RewardBlueprintRandomPet>()),
            [ItemRarity.Epic] = (Loca.SkillsTitle.ToUpperInvariant(), ShareOf<RewardBlueprintRandomSkill>()),
            [ItemRarity.Rare] = (Loca.TalentsTitle.ToUpperInvariant(), ShareOf<RewardBlueprintRandomTalent>()),
        };
    }

    /// <summary>
    /// Pools the entries of all steps, each of which needs a table here: weight 30 out of 120 gives
    /// "25%". A total below 1 gives 0, since dividing by zero would yield no number. Each share is
    /// rounded on its own, so the three need not add up to 100.
    /// </summary>
    string ShareOf<T>() where T : RewardBlueprint
    {
        var entries = FillSteps.SelectMany(step => step.LootTable.Entries).ToList();
        var total = entries.Sum(entry => entry.Weight);
        var share = total < 1 ? 0 : (double)entries.Where(entry => entry.Value is T).Sum(entry => entry.Weight) / total * 100;
        return $"{Math.Round(share)}%";
    }
}

/// <summary>One step of filling a chest: so many rolls of a table.</summary>
[MessagePackObject]
public class ChestFillStep
{
    [Key(0)] public LootTable<int> RollCount { get; set; }
    [Key(1)] public bool NoDuplicateRolls { get; set; }
    [Key(2)] public LootTable<RewardBlueprint> LootTable { get; set; }

    /// <summary>Rolls give what the hero still misses while there is any.</summary>
    [Key(3)] public bool GuaranteedUncollectedRoll { get; set; }
    [Key(4)] public bool SkipFromRarityDisclosure { get; set; }
    [Key(5)] public bool DisclosePotentialItems { get; set; }
    [Key(6)] public bool IsBonus { get; set; }

    /// <summary>
    /// The texts treat the first entry as the roll count, so the table needs at least one entry,
    /// and only a table with a single outcome is described exactly.
    /// </summary>
    internal int FirstRollCount => RollCount.Entries[0].Value;
    /// <summary>
    /// MessagePack demands a key or this attribute on public members of a type with keys. The
    /// sequence is built anew on each reading and is empty without a table.
    /// </summary>
    [IgnoreMember] public IEnumerable<RewardBlueprint> Rewards => LootTable?.Entries.Select(entry => entry.Value) ?? [];

    /// <summary>Cards that a roll gives, by the step's last kind of card.</summary>
    internal int CardAmount => Rewards.Select(CardsOf).LastOrDefault(amount => amount > 0);

    /// <summary>
    /// Counts the least amount of a card reward. Everything else counts 0, so mixed tables can be
    /// summed without sorting out the other rewards first.
    /// </summary>
    internal static int CardsOf(RewardBlueprint reward) => reward switch
    {
        RewardBlueprintRandomSkill skill => skill.Amount.Min,
        RewardBlueprintRandomTalent talent => talent.Amount.Min,
        RewardBlueprintRandomPet pet => pet.Amount.Min,
        _ => 0,
    };

    /// <summary>Null when every entry takes part.</summary>
    public Predicate<LootTableEntry<RewardBlueprint>>? GetLootTableRollFilter(Player player)
    {
        if (!GuaranteedUncollectedRoll) return null;

        var items = player.Characters.ActiveCharacter.ItemInventory;
        // A piece waiting among unclaimed rewards counts as owned, or it could be given twice
        // before the player claims it. Rewards of other kinds are never missing, so they drop out
        // while a piece is.
        bool IsMissing(LootTableEntry<RewardBlueprint> entry) => entry.Value switch
        {
            RewardBlueprintFixedItem item =>
                !items.HasCollectedItem(item.ItemId) && !player.Rewards.HasItemInUnclaimedRewards(item.ItemId),
            RewardBlueprintFixedItemCosmetic cosmetic =>
                !items.IsCosmeticUnlocked(cosmetic.ItemCosmeticId) && !player.Rewards.HasItemCosmeticInUnclaimedRewards(cosmetic.ItemCosmeticId),
            _ => false,
        };
        // Once nothing is missing the filter would reject every entry, so null opens the whole
        // table again. With three pieces and one owned, two take part; with all three owned, all
        // three do.
        return LootTable.Entries.Exists(IsMissing) ? IsMissing : null;
    }
}
