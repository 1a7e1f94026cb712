/*
 * Answers what a single perk adds to a stat, an element or a skill, and rolls and grades its
 * value. The type leads to a config that tells what the perk affects; a query that does not match
 * gets 0 or false, so results can be summed over many perks. Rolling, upgrading, grading and
 * moving to a new rarity work on BaseModifier alone, within the range from GetBaseModifierMinMax,
 * which depends on the item's rarity and on whether it is ancient.
 */
using MessagePack;

namespace GameLogic;

/// <summary>
/// One typed modifier. Its value is rolled within a range that the carrying item's rarity narrows. The server repeats
/// every draw, so their number and order matter.
/// </summary>
[MessagePackObject]
public class PerkInstance : ICharacterStatModifier, IBuffInfoProvider, INamesContent
{
    [Key(0)] public PerkType Type { get; set; }
    [Key(1)] public int BaseModifier { get; set; }
    /// <summary>
    /// Comes on top of the rolled base and is not held to its range.
    /// </summary>
    [Key(2)] public int BonusModifier { get; set; }
    [Key(3)] public BlacksmithEventType SourceAsBlacksmithEventExclusive { get; set; }
    [Key(4)] public bool IsReforgeExclusive { get; set; }
    [Key(5)] public bool IsLocked { get; set; }

    /// <summary>The dungeon modifier that gave a monster this perk.</summary>
    public DungeonModifierType SourceAsDungeonModifier { get; set; }

    public PerkInstance() { }
    public PerkInstance(PerkType type) => Type = type;

    public PerkInstance(PerkType type, int baseModifier, int bonusModifier)
    {
        Type = type;
        BaseModifier = baseModifier;
        BonusModifier = bonusModifier;
    }

    /// <summary>A copy keeps type and value; its flags start anew.</summary>
    public PerkInstance(PerkInstance prototype) : this(prototype.Type, prototype.BaseModifier, prototype.BonusModifier) { }

    /// <summary>
    /// GetConfig, on which most of the queries rely, needs a type that is known in this sense.
    /// </summary>
    public bool IsKnown(StaticConfiguration sc, DynamicConfiguration dc) => ConfigPerks.PERK_CONFIGS.ContainsKey(Type);
    public int Modifier => BaseModifier + BonusModifier;

    public ConfigPerks.PerkConfig GetConfig() => ConfigPerks.GetPerkConfig(Type);
    public SpriteAtlasEntry GetSprite() => GetConfig().Sprite;
    public string GetName() => GetConfig().NameLoca;
    /// <summary>
    /// Equal bounds leave nothing to roll, so the value is fixed. Ancient bounds are not looked at.
    /// </summary>
    public bool IsUnique() => GetConfig().ModifierMin == GetConfig().ModifierMax;

    public int GetPerkInstanceCount(PerkType perkType) => Type == perkType ? 1 : 0;
    public int GetGenericModifierForPerkType(PerkType perkType) => Type == perkType ? Modifier : 0;

    public void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources)
    {
        // Appends without clearing, so that one list can gather sources from many carriers. The
        // item is not known here and stays null.
        if (Type == perkType) outPerkSources.Add(new() { PerkInstance = this, PerkTotalModifier = Modifier });
    }

    public int GetBaseStatModifier(BaseStatType prop)
    {
        // The "or" belongs to the pattern, and && binds tighter than ||. So CoreBonusAllDamage
        // counts for skill and weapon damage, and any perk counts for the BaseStat of its config.
        var counts = Type == PerkType.CoreBonusAllDamage && prop is BaseStatType.SkillDamage or BaseStatType.WeaponDamage || prop == GetConfig().BaseStat;
        return counts ? Modifier : 0;
    }

    /// <summary>
    /// NONE is ruled out first, or it would match a perk whose config has no element either.
    /// </summary>
    public int GetElementalDamageModifier(DynamicConfiguration dc, ElementType element) =>
        element != ElementType.NONE && element == GetConfig().ElementDamageBonus ? Modifier : 0;

    public int GetElementalDamageReductionPct(ElementType element) =>
        element != ElementType.NONE && (Type == PerkType.DamageReductionBonusElementAll || element == GetConfig().ElementDamageReductionBonusPct) ? Modifier : 0;

    /// <summary>
    /// A match gives one charge, whatever the modifier.
    /// </summary>
    public int GetSkillExtraCharges(SkillType skillType) => skillType == GetConfig().ExtraSkillCharge ? 1 : 0;
    public bool HasElementalDamageImmunity(ElementType element) => element != ElementType.NONE && element == GetConfig().ElementDamageImmunity;
    public bool HasSkillInvulnerability(SkillType skillType) => skillType == GetConfig().SkillInvulnerability;

    public int GetSkillCooldownModifier(SkillType skillType)
    {
        // Without this, a perk for all skills would count even where there is no skill.
        if (skillType == SkillType.NONE) return 0;

        var config = GetConfig();
        // A perk for all skills needs no list, and a null list means that no single skill is
        // named.
        var counts = config.AllSkillsCooldownBonus || config.SkillCooldownBonus != null && Array.IndexOf(config.SkillCooldownBonus, skillType) >= 0;
        return counts ? Modifier : 0;
    }

    /// <summary>
    /// The range of the base modifier, narrowed or widened by percentages. Max is the strong end: for perks that are
    /// better when lower, Max lies below Min.
    /// </summary>
    public MinMaxInt GetBaseModifierMinMax(MinMaxInt range0100, bool isAncient)
    {
        var config = GetConfig();
        // An ancient bound of 0 counts as not set and falls back to the normal one, separately for
        // each end.
        var weak = isAncient && config.AncientModifierMin != 0 ? config.AncientModifierMin : config.ModifierMin;
        var strong = isAncient && config.AncientModifierMax != 0 ? config.AncientModifierMax : config.ModifierMax;
        var span = strong - weak;
        // With weak 10, strong 30 and percentages 25 to 80, the span is 20: Min is 10 + 25 * 20 /
        // 100 = 15, Max is 30 + 20 * -20 / 100 = 26. With -10 and -30 the span is negative and the
        // same sums give -15 and -26. A percentage above 100 moves Max beyond the strong bound.
        return new(
            range0100.Min >= 1 ? weak + Math.Min(range0100.Min, range0100.Max) * span / 100 : weak,
            strong + span * (range0100.Max - 100) / 100);
    }

    public MinMaxInt GetBaseModifierMinMax(ItemInstance ii, DynamicConfiguration dc) => GetBaseModifierMinMax(ii, ii.GetRarity(), dc);

    /// <summary>
    /// Takes the rarity apart from the item, so that a range can be asked for a rarity that the
    /// item does not have yet.
    /// </summary>
    MinMaxInt GetBaseModifierMinMax(ItemInstance ii, ItemRarity rarity, DynamicConfiguration dc)
    {
        var config = dc.Items.GetItemRarityConfig(rarity);
        return GetBaseModifierMinMax(ii.IsAncient() ? config.AncientRandomPerkModifierPctRange : config.RandomPerkModifierPctRange, ii.IsAncient());
    }

    public void ResetBaseModifier(ItemInstance ii, DynamicConfiguration dc, IRandom rand)
    {
        var range = GetBaseModifierMinMax(ii, dc);
        // Makes exactly one draw. For 15 to 26 the call is Range(15, 27), so that 26 can come up,
        // too.
        BaseModifier = rand.Range(range.Min, range.Max + 1);
    }

    /// <summary>Rolls a value at least one step better than the current one, as far as the range allows.</summary>
    public void UpgradeBaseModifier(ItemInstance ii, int currentValue, DynamicConfiguration dc, IRandom rand)
    {
        var range = GetBaseModifierMinMax(ii, dc);
        // For a perk that is better when higher, a current value of 20 and a Max of 26 give a roll
        // from 21 to 26. At 26 the lower end is capped, and 26 comes out again.
        var next = currentValue + (GetConfig().ModifierUsesScaledLootPercentage ? ConfigLoot.ToScaledLootPercentage(1) : 1);
        BaseModifier = GetConfig().IsNegativeModifierBetter
            ? rand.Range(Math.Max(next, range.Min), range.Min + 1)
            : rand.Range(Math.Min(next, range.Max), range.Max + 1);
    }

    public bool IsBaseModifierMaxedOut(ItemInstance ii, DynamicConfiguration dc)
    {
        var best = GetBaseModifierMinMax(ii, dc).Max;
        // A value beyond the best end counts as maxed out, too.
        return GetConfig().IsNegativeModifierBetter ? BaseModifier <= best : BaseModifier >= best;
    }

    /// <summary>The best grade that the item's perks can have, and this perk's own.</summary>
    public KeyValuePair<int, int> GetQualityData(ItemInstance ii, DynamicConfiguration dc)
    {
        if (IsUnique()) return new(6, 6);

        // The first number is the grade of a value at Max, the second that of a value at Min. Arms
        // are tried in order, so the rarities below the ancient ones are reached by items that are
        // not ancient.
        var (top, bottom) = (ii.IsAncient(), ii.GetRarity()) switch
        {
            (true, ItemRarity.Legendary) => (6, 4),
            (true, ItemRarity.Mythic) => (7, 5),
            (true, _) => (5, 3),
            (_, ItemRarity.Common) => (3, 1),
            (_, ItemRarity.Rare) => (4, 2),
            (_, ItemRarity.Epic) => (5, 3),
            _ => (6, 4),
        };
        var range = GetBaseModifierMinMax(ii, dc);
        // Max is tested before Min, so a range of a single value gets the top grade.
        if (BaseModifier == range.Max) return new(top, top);
        if (BaseModifier == range.Min) return new(top, bottom);

        // Max has already returned, so the scale ends one short of it: at 25 for 26, at -25 for
        // -26. The + 99 rounds up: for grades 6 and 4, a progress of 60 gives 3 + (120 + 99) / 100
        // = 5. Even a progress of 100 gives 5, which leaves 6 to Max itself.
        var progress = MathUtil.Normalize0100(BaseModifier, range.Min, range.Max >= 0 ? range.Max - 1 : range.Max + 1);
        return new(top, bottom - 1 + (progress * (top - bottom) + 99) / 100);
    }

    /// <summary>What to add so that the value stands in the new rarity's range where it stood in the old one's.</summary>
    public int CalculateBaseModifierImprovementForNewRarity(ItemInstance ii, ItemRarity targetRarity, DynamicConfiguration dc, bool guaranteeSomeImprovement)
    {
        // Reads the item's present rarity as the old one, so this must be called before the item
        // gets its new rarity.
        var range = GetBaseModifierMinMax(ii, dc);
        // A range of one value has no position to carry over, and the division below would be by
        // zero.
        if (range.Max == range.Min) return 0;

        var config = GetConfig();
        var target = GetBaseModifierMinMax(ii, targetRarity, dc);
        // A value of 20 in 10 to 30 stands at 50 percent. In a target of 20 to 60 that is 40, so
        // the result is 20, the difference and not the new value. It turns negative where the
        // target lies lower.
        var position = (BaseModifier - range.Min) * 100 / (range.Max - range.Min);
        var result = target.Min + (target.Max - target.Min) * position / 100 - BaseModifier;
        if (config.ModifierUsesScaledLootPercentage) result = (int)MathUtil.RoundToGranularity(result, 100, false, false);
        if (!guaranteeSomeImprovement) return result;

        var step = config.IsNegativeModifierBetter ? -1 : config.ModifierUsesScaledLootPercentage ? 100 : 1;
        return result >= step || BaseModifier + step > target.Max ? result : step - result;
    }
}
