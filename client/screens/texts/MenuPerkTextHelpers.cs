/*
 * Supplies the numbers that fill the placeholders in the texts of certain set perks.
 * GetParamValues lists them for a perk and a count of active pieces, and GetValueWithDecorations
 * turns each into text with its sign, unit and element. From these come a map of placeholder to
 * text for one count, and a list of what the second rank adds to the first. Perks without such
 * numbers give null all the way through.
 */
namespace View;

/// <summary>The numbers that only the texts of certain sets name.</summary>
public static class MenuPerkTextHelpers
{
    /// <summary>
    /// NONE prints the bare number. Param falls back to PERCENT, so a plain count has to ask for
    /// NONE.
    /// </summary>
    public enum SuffixType { NONE, PERCENT, SECONDS }

    /// <summary>A number, by the place in the text that it fills.</summary>
    public readonly record struct Param(string Place, int Value, SuffixType Suffix = SuffixType.PERCENT, ElementType Element = ElementType.NONE, bool IsBonus = false);

    /// <summary>With lower sets the first piece has an effect of its own, and each other one makes it grow.</summary>
    public sealed class LowerSetText
    {
        public string FirstRank { get; init; } = "";
        public string HigherRanks { get; init; } = "";
    }

    /// <summary>
    /// Filled once, when the class is first used. With the flag off it stays empty, and every
    /// lookup gives null.
    /// </summary>
    static readonly Dictionary<PerkType, LowerSetText> s_lowerSets =
        StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED ? ContentTable.Load<PerkType, LowerSetText>("Combat/LowerSetTexts", mayLackSome: true) : [];

    /// <summary>Null without lower sets. Nobody translates a trial.</summary>
    public static LowerSetText? GetPrototypeDetailsForSetPerk(PerkType type) => s_lowerSets.GetValueOrDefault(type);

    public static Dictionary<string, string>? GetFormattedItemPerkSetSpecificDescription(PerkType type, int activeSetPieces, bool colors) =>
        ConfigPerks.GetPerkConfig(type).IsSetPerk ? GetPerkSetParamMap(GetParamValues(type, activeSetPieces), colors) : null;

    /// <summary>
    /// Places must differ within one table, since ToDictionary throws on a repeated key; hence
    /// names such as $ModifierPct$ beside $ModifierPct2$.
    /// </summary>
    public static Dictionary<string, string>? GetPerkSetParamMap(List<Param>? table, bool colors) =>
        table?.ToDictionary(param => param.Place, param => GetValueWithDecorations(param, colors));

    /// <summary>What the second rank of a set adds to the first.</summary>
    public static List<(string Place, string Text)>? GetFormattedItemPerkSetSpecificDeltas(PerkType type)
    {
        if (!ConfigPerks.GetPerkConfig(type).IsSetPerk || GetParamValues(type, ConfigPerks.GetSetPerkDuplicateRequirement(type, 1)) is not { } first) return null;

        // Whether there is a list, and its length and order, depend on the perk type alone. So
        // this one exists whenever the first does, and both can be walked with one index.
        var second = GetParamValues(type, ConfigPerks.GetSetPerkDuplicateRequirement(type, 2))!;
        var deltas = new List<(string, string)>();
        for (var i = 0; i < first.Count; i++)
        {
            var step = second[i].Value - first[i].Value;
            // Values that do not grow are left out, but the number in the place still follows the
            // position in the list. For SetSkybound only the damage, second of three, depends on
            // the modifier: from 100 to 150 it gives "$Modifier2Step$" with "+50%".
            if (step >= 1) deltas.Add(($"$Modifier{i + 1}Step$", GetValueWithDecorations(new("", step, first[i].Suffix, IsBonus: true), colors: false)));
        }
        return deltas;
    }

    /// <summary>Null for sets whose texts name nothing but their strength.</summary>
    public static List<Param>? GetParamValues(PerkType type, int activeSetPieces)
    {
        // With no piece or one, the text shows the strength of two.
        var modifier = ConfigPerks.GetSetPerkModifier(type, Math.Max(2, activeSetPieces));
        // SetHeroOfTime treats the modifier as a rank counted from 1, where 1 leaves the base
        // unchanged: at modifier 3, a ModifierBaseDamagePct of 50 gives 2 * 50 + 100 = 200. The
        // division for SetBoreal is one of whole numbers and drops the remainder.
        return type switch
        {
            PerkType.SetSkybound => Summon(ConfigPerks.SetSkybound.SummonLifetime, modifier, ElementType.Frost, ConfigPerks.SetSkybound.Cooldown),
            PerkType.SetHeroOfTime => Summon(
                ConfigPerks.SetHeroOfTime.Duration * ((modifier - 1) * ConfigPerks.SetHeroOfTime.ModifierBaseDurationPct + 100) * 0.01f,
                (modifier - 1) * ConfigPerks.SetHeroOfTime.ModifierBaseDamagePct + 100, ElementType.Void, ConfigPerks.SetHeroOfTime.Cooldown),
            PerkType.SetSunWukong => Summon(ConfigPerks.SetSunWukong.SummonLifetime, modifier, ElementType.Fire, ConfigPerks.SetSunWukong.Cooldown),
            PerkType.SetScourge => Summon(ConfigPerks.SetSScourge.SummonLifetime, modifier, ElementType.Void, ConfigPerks.SetSScourge.Cooldown),
            PerkType.SetRegal => [new("$DamageIncreasePct$", modifier), new("$HealPct$", modifier), new("$ReductionDmg$", ConfigPerks.SetRegal.MaxDmgReduction)],
            PerkType.SetLeviathan => [new("$ArmorPct$", modifier), new("$FrostDamage$", ConfigPerks.GetBestUniqueModifier(type) * 100)],
            PerkType.SetBoreal => [new("$ModifierPct$", modifier), new("$ModifierPct2$", modifier / ConfigPerks.SetBoreal.BonusAttackSpeedModifierRatio)],
            PerkType.SetBeamsson => [new("$ModifierPct$", modifier), new("$ModifierInt$", ConfigPerks.SetBeamsson.DamageCapMultiplier, SuffixType.NONE)],
            PerkType.SetBlackguard => [new("$ModifierPct$", modifier), new("$ModifierInt$", ConfigPerks.SetBlackguard.DamageCapMultiplier, SuffixType.NONE)],
            _ => null,
        };
    }

    public static string GetValueWithDecorations(Param param, bool colors)
    {
        // The switch binds tighter than the plus, so the sign goes before whichever form is
        // chosen.
        var text = (param.IsBonus ? "+" : "") + param.Suffix switch
        {
            SuffixType.PERCENT => $"{param.Value}%",
            SuffixType.SECONDS => Loca.UnitSecondsLong(param.Value),
            _ => $"{param.Value}",
        };
        // Without an element the text returns as it is, and colors has no effect.
        return param.Element == ElementType.NONE ? text : MenuHelpers.Colored(MenuHelpers.ElementDamage(text, param.Element, isPerSecond: false), param.Element, colors);
    }

    /// <summary>
    /// The casts cut fractions off: a lifetime of 7.9 shows as 7 seconds. Only the damage carries
    /// the element.
    /// </summary>
    static List<Param> Summon(float lifetime, int damage, ElementType element, float cooldown) =>
        [new("$SummonLifetime$", (int)lifetime, SuffixType.SECONDS), new("$SummonDamagePct$", damage, Element: element), new("$SummonCooldown$", (int)cooldown, SuffixType.SECONDS)];
}
