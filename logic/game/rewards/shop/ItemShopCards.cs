/*
 * Builds the blueprints of two kinds of vendor cards that sell items. The mystery card settles the
 * item type, avoiding those on existing cards, and leaves the item itself open. The conquest card
 * takes a fixed item from the configured cycles by conquest number, or leaves a random Epic choice
 * from both cycles to the blueprint.
 */
using MessagePack;

namespace GameLogic;

/// <summary>An item of a known type that nobody has seen yet. The vendor offers each type once before any comes again.</summary>
[UnionKey(1)]
[MessagePackObject]
public class ShopCardMysteryItemConfig : DynamicShopCardConfig
{
    /// <summary>
    /// A set type is used even if another card has it; only UNSPECIFIED leads to ChooseType.
    /// </summary>
    [Key(2)] public ItemType ItemType { get; set; }
    [Key(3)] public bool IsPremium { get; set; }
    [Key(4)] public ItemRarity? FixedMinRarity { get; set; }
    /// <summary>
    /// Passed on only when positive; 0 or less becomes null in the blueprint.
    /// </summary>
    [Key(5)] public int BasePowerUpgrade { get; set; }
    [Key(6)] public bool SwitchItemTypeOnPurchase { get; set; }
    [Key(7)] public int? OverrideItemMaxDropPower { get; set; }
    [Key(8)] public ItemRarity? FixedMaxRarity { get; set; }

    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards) =>
        new RewardBlueprintRandomItem
        {
            FixedItemType = ItemType == ItemType.UNSPECIFIED ? ChooseType(dc, rand, existingCards ?? []) : ItemType,
            FixedMinRarity = FixedMinRarity,
            FixedMaxRarity = FixedMaxRarity,
            OverrideItemMaxDropPower = OverrideItemMaxDropPower,
            BasePowerUpgrade = BasePowerUpgrade > 0 ? BasePowerUpgrade : null,
        };

    /// <summary>
    /// With types A, B and C and cards for A and B, only C is left to draw. Once all are taken, the
    /// draw is from the full list again.
    /// </summary>
    static ItemType ChooseType(DynamicConfiguration dc, IRandom rand, List<VendorShopCard> existingCards)
    {
        // ToList makes a copy, so the removals below leave the configured list as it is.
        var types = dc.Items.HeroItemTypes.ToList();
        foreach (var card in existingCards)
            if (card?.RewardBlueprint is RewardBlueprintRandomItem item) types.Remove(item.FixedItemType);
        return LangUtil.GetRandomValueFromList(types.Count > 0 ? types : dc.Items.HeroItemTypes, rand);
    }
}

/// <summary>Items that only conquests sell. Each conquest has its own, in turn.</summary>
[UnionKey(4)]
[MessagePackObject]
public class ShopCardConquestExclusiveItemConfig : DynamicShopCardConfig
{
    public enum ItemCategory { Weapon = 0, NonWeapon = 1, Random = 2 }

    [Key(2)] public ItemCategory PreferredItemCategory { get; set; }

    public override RewardBlueprint GenerateRewardBlueprint(Player player, DynamicConfiguration dc, StaticConfiguration sc, IRandom rand, List<VendorShopCard> existingCards)
    {
        var (weapons, others) = (dc.Conquest.ExclusiveWeaponItemCycle, dc.Conquest.ExclusiveNonWeaponItemCycle);
        // Without a current conquest the number is 1, which is odd, so a Weapon card then offers a
        // non-weapon item.
        var number = player.Conquests.CurrentConquest?.ConquestNumber ?? 1;
        // Even conquests step through the weapons: with 3 weapons, numbers 2, 4 and 6 give indexes
        // 1, 2 and 0. Odd ones take the second item of the other cycle, so that it differs from
        // the NonWeapon card's. The cycle used must not be empty, because % 0 throws.
        return PreferredItemCategory switch
        {
            ItemCategory.Weapon when number % 2 == 0 => new RewardBlueprintFixedItem { ItemId = weapons[number / 2 % weapons.Count] },
            ItemCategory.Weapon => new RewardBlueprintFixedItem { ItemId = others[SecondIndex(number, others.Count)] },
            ItemCategory.NonWeapon => new RewardBlueprintFixedItem { ItemId = others[FirstIndex(number, others.Count)] },
            ItemCategory.Random => new RewardBlueprintRandomItem
            {
                FixedMinRarity = ItemRarity.Epic,
                FixedMaxRarity = ItemRarity.Epic,
                FixedItemPool = new() { Entries = [.. weapons.Concat(others).Select(id => new LootTableEntry<string> { Value = id })] },
            },
            _ => throw new NotSupportedException($"Not supported: {PreferredItemCategory}"),
        };
    }

    /// <summary>
    /// Moves one place with each conquest: with 5 items, numbers 1, 2 and 3 give 3, 4 and 0.
    /// </summary>
    static int FirstIndex(int number, int count) => (number + count / 2) % count;

    /// <summary>Every other conquest has no weapon but a second item, which is never the first.</summary>
    static int SecondIndex(int number, int count)
    {
        // Moves one place every two conquests, half as fast as FirstIndex, so the two meet now and
        // then.
        var index = (count / 2 + number / 2) % count;
        // With 4 items and number 7 both indexes are 1, so the other formula gives (3 + 4) % 4 =
        // 3. This needs at least two items; with one, both indexes are 0.
        return index == FirstIndex(number, count) ? (number / 2 + count / 2 * 2) % count : index;
    }
}
