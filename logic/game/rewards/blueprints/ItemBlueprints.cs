/*
 * Makes item rewards, either for a named item or for one that chance chooses. The random recipe
 * settles an item step by step: first its own pool, then a featured item of the rolled rarity, and
 * last a general choice by rarity, type and element. Both recipes can fix the power of the item,
 * reckoned from what the hero has already found and kept between the configured minimum and a cap.
 * The steps draw from one shared random source, so their order is part of the result.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class RewardBlueprintFixedItem : RewardBlueprint
{
    [Key(0)] public string ItemId { get; set; }
    /// <summary>
    /// Added to the hero's best power for this item type. Setting it, even to 0, makes Instantiate
    /// fix the power.
    /// </summary>
    [Key(1)] public int? BasePowerUpgrade { get; set; }
    [Key(2)] public int? OverrideItemMaxDropPower { get; set; }
    [Key(3)] public bool OverrideAncient { get; set; }

    public override int GetItemMaxDropPower(DynamicConfiguration dc) => OverrideItemMaxDropPower ?? base.GetItemMaxDropPower(dc);
    public override int GetItemPowerGuarantee(DynamicConfiguration dc) => BasePowerUpgrade ?? 0;

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => sc.ItemDatabase.HasEntry(ItemId);

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        // The first test is true if either value is set. GetFixedPower reads the item's type from
        // the database, hence the check for a known item; otherwise the power stays null.
        int? power = (BasePowerUpgrade ?? OverrideItemMaxDropPower) != null && IsKnown(sc, dc) ? GetFixedPower(player, sc, dc) : null;
        var reward = Of(new RewardEntry { Category = RewardCategory.Item, Id = ItemId, FixedPower = power });
        reward.Metadata.GuaranteedAncient = OverrideAncient;
        return reward;
    }

    public int GetFixedPower(Player player, StaticConfiguration sc, DynamicConfiguration dc)
    {
        var best = player.GetHeroStats().GetHighestEncounteredItemPower(sc.ItemDatabase.GetItem(ItemId).Type, rarityNormalized: false, dc);
        // The best is lifted to the minimum, raised by the upgrade and then capped. With a minimum
        // of 10, a best of 90, an upgrade of 5 and a cap of 93, the result is 93. The outer Max
        // comes last so that a cap below the minimum cannot win.
        return Math.Max(Math.Min(Math.Max(best, dc.Items.MinimumPower) + GetItemPowerGuarantee(dc), GetItemMaxDropPower(dc)), dc.Items.MinimumPower);
    }
}

[UnionKey(1)]
[MessagePackObject]
public class RewardBlueprintRandomItem : RewardBlueprint
{
    [Key(0)] public ItemType FixedItemType { get; set; }
    /// <summary>
    /// Null leaves this end of the range open. If both ends are set and equal, the rarity is
    /// certain and nothing is rolled for it.
    /// </summary>
    [Key(1)] public ItemRarity? FixedMinRarity { get; set; }
    [Key(2)] public ItemRarity? FixedMaxRarity { get; set; }
    [Key(3)] public int? BasePowerUpgrade { get; set; }
    [Key(4)] public bool GuaranteedMint { get; set; }
    [Key(5)] public bool UseFixedPower { get; set; }
    /// <summary>
    /// Takes the place of the standard table. The two rarity bounds are not applied to its result,
    /// except that equal bounds win before it is rolled.
    /// </summary>
    [Key(6)] public LootTable<ItemRarity> CustomRarityLootTable { get; set; }
    [Key(7)] public int? OverrideItemMaxDropPower { get; set; }
    [Key(8)] public LootTable<string> FixedItemPool { get; set; }
    [Key(9)] public ElementTypeBonus ElementTypeBonus { get; set; }
    [Key(10)] public ItemQuality? FixedQuality { get; set; }

    public override int GetItemMaxDropPower(DynamicConfiguration dc) => OverrideItemMaxDropPower ?? base.GetItemMaxDropPower(dc);
    public override int GetItemPowerGuarantee(DynamicConfiguration dc) => BasePowerUpgrade ?? 0;

    public override bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) =>
        Enum.IsDefined(FixedItemType) && Enum.IsDefined(FixedMinRarity ?? default) && Enum.IsDefined(FixedMaxRarity ?? default) && IsKnown(CustomRarityLootTable);

    /// <summary>
    /// Comparing with a null bound yields false, so a range with an open end passes. The tables may
    /// be absent, but an empty one is refused because nothing could be rolled from it.
    /// </summary>
    public override bool IsValid(StaticConfiguration sc, DynamicConfiguration dc) =>
        IsKnown(sc, dc) && !(FixedMaxRarity < FixedMinRarity) && CustomRarityLootTable is null or { Entries.Count: > 0 } && FixedItemPool is null or { Entries.Count: > 0 };

    public override Reward Instantiate(Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand) =>
        Instantiate(player, sc, dc, rand, player.Characters.ActiveCharacter.ItemInventory.UniversallyFeaturedItemIds, [], null, out _);

    /// <param name="featured">Items that come sooner than others.</param>
    /// <param name="excludedTypes">Types that are there already: a chest offers variety.</param>
    /// <param name="chestBonus">The element that a chest favours.</param>
    public Reward Instantiate(
        Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand,
        List<string> featured, HashSet<ItemType> excludedTypes, ElementTypeBonus chestBonus, out bool isFeatured)
    {
        // Becomes true only if the featured list supplied the item; one from FixedItemPool does
        // not count, even if it is featured as well.
        isFeatured = false;
        var rarity = default(ItemRarity);
        // Without a pool, or if the lookup finds nothing, template is null and the steps below
        // choose the item.
        var template = sc.ItemDatabase.FindEntry(FixedItemPool?.Roll(rand)?.Value);
        if (template == null)
        {
            rarity = RollRarity(dc, rand);
            template = RollFeatured(featured, rarity, sc, dc, rand);
            isFeatured = template != null;
        }

        // An item already chosen brings its own type, so excludedTypes holds back neither pool
        // items nor featured ones.
        var type = template?.Type ?? RollType(excludedTypes, dc, rand);
        int? power = BasePowerUpgrade == null && OverrideItemMaxDropPower == null ? null : GetFixedPower(type, player, dc);
        // Rolled even when the item is settled and the element no longer matters. Moving it into
        // the block below would change how many random numbers are drawn.
        var element = RollElement(chestBonus, rand);
        if (template == null)
        {
            var allowed = new HashSet<string>();
            player.Characters.ActiveCharacter.ItemInventory.GetAllowedItemsForRandomDrop(player, dc, sc, allowed);
            template = sc.ItemDatabase.GetRandomItemBase(dc, rand, rarity, type, element, allowed);
        }

        var reward = Of(new RewardEntry { Category = RewardCategory.Item, Id = template.Id, FixedPower = power });
        reward.Metadata.GuaranteedMint = GuaranteedMint;
        return reward;
    }

    ItemRarity RollRarity(DynamicConfiguration dc, IRandom rand)
    {
        // Equal bounds leave nothing to chance, so no random number is spent.
        if (FixedMinRarity is { } rarity && rarity == FixedMaxRarity) return rarity;
        if (CustomRarityLootTable != null) return CustomRarityLootTable.Roll(rand).Value;
        // The negated comparisons let an entry pass when a bound is null. Written as >= and <=,
        // they would reject the whole table for an open end.
        return dc.Loot.MetagameItemDropRarityLootTable.Roll(rand, entry => !(entry.Value < FixedMinRarity) && !(entry.Value > FixedMaxRarity)).Value;
    }

    ItemTemplate RollFeatured(List<string> featured, ItemRarity rarity, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        // An empty list returns before the chance is drawn, so the draw happens only when there is
        // something to feature.
        if (featured.Count == 0 || !MathUtil.Proc0100(dc.Items.FeaturedLootDropChancePct, rand)) return null;

        // Only items of exactly the rolled rarity fit, so being featured cannot lift an item above
        // the rarity that came up.
        var fitting = featured.Select(sc.ItemDatabase.GetItem)
            .Where(item => item.Rarity == rarity && (FixedItemType == ItemType.UNSPECIFIED || item.Type == FixedItemType)).ToList();
        return LangUtil.TryGetRandomValueFromList(fitting, rand);
    }

    ItemType RollType(HashSet<ItemType> excludedTypes, DynamicConfiguration dc, IRandom rand)
    {
        if (FixedItemType != ItemType.UNSPECIFIED) return FixedItemType;

        var free = dc.Items.HeroItemTypes.FindAll(type => !excludedTypes.Contains(type));
        // If the chest already holds all hero types, variety is given up and any of them may come
        // again.
        if (free.Count == 0) free = dc.Items.HeroItemTypes;
        return free[rand.Range(0, free.Count)];
    }

    /// <summary>The item's own favour is sure or nothing; a chest's makes its element the likelier, the greater it is.</summary>
    ElementType? RollElement(ElementTypeBonus chestBonus, IRandom rand)
    {
        // The recipe's own bonus shuts out the chest's: at 100 percent its element is certain, and
        // from 1 to 99 the result is null. Neither case draws a random number.
        if (Counts(ElementTypeBonus)) return ElementTypeBonus.Percent == 100 ? (ElementType)ElementTypeBonus.Type : null;
        if (!Counts(chestBonus)) return null;

        // The favoured element weighs 1 plus the bonus, against 1 for each of the other three. A
        // bonus of 100 gives weight 2 and a chance of 2 in 5, or 40 percent; 50 gives 1.5 in 4.5,
        // cut to 33.
        var weight = chestBonus.Percent / 100f + 1;
        return MathUtil.Proc0100((int)(weight * (100 / (weight + 3))), rand) ? (ElementType)chestBonus.Type : null;

        static bool Counts(ElementTypeBonus bonus) => bonus is { Percent: >= 1, Type: >= 0 and <= 3 };
    }

    /// <summary>Power above the best that the hero has found, of one type or of all.</summary>
    public int GetFixedPower(ItemType type, Player player, DynamicConfiguration dc)
    {
        var stats = player.GetHeroStats();
        // With no type given, the weakest of the hero's best powers counts: bests of 80, 95 and 60
        // give 60.
        var best = type == ItemType.UNSPECIFIED
            ? stats.GetLowestEncounteredItemPowerAmongHighestEncounteredItemPowers(rarityNormalized: false)
            : Math.Max(stats.GetHighestEncounteredItemPower(type, rarityNormalized: false, dc), dc.Items.MinimumPower);
        return Math.Max(Math.Min(best + GetItemPowerGuarantee(dc), GetItemMaxDropPower(dc)), dc.Items.MinimumPower);
    }
}
