/*
 * Puts numbers, signs and colours into the localized texts of perks, pets and skills. The perk
 * methods all end in GetFormattedPerkString: the description methods choose the text from the
 * perk's config, and GetFormattedItemPerkDescription adds the rules for worn set pieces. Pets and
 * skills have their own methods, which share the element names and colours with the perks. Nothing
 * is kept between calls but fixed tables.
 */
using System.Text.RegularExpressions;

namespace View;

/// <summary>
/// What screens say about perks, pets and skills: their texts have places in dollar signs for numbers and elements, which
/// are filled and coloured here.
/// </summary>
public static partial class MenuHelpers
{
    /// <summary>Can be read on blue panels.</summary>
    const string Faint = "#A8BBEFFF";

    /// <summary>Some texts bring colours that cannot: violet for numbers, a deep blue for frost, and grey.</summary>
    static readonly (string Dark, string Bright)[] s_colors = [("#876EDD", TextColor.GoldHex), ("#358AFC", "#5DCEFF"), ("#7a7288", "#CDD3E0")];

    /// <summary>
    /// Two places for each of the three elements, such as $FireDamagePct$ and
    /// $FireDamagePerSecond$. The names are made from the enum members, so renaming a member would
    /// break the match with the texts.
    /// </summary>
    static readonly (string Name, ElementType Element, bool IsPerSecond)[] s_elementPlaces =
        [.. new[] { ElementType.Fire, ElementType.Frost, ElementType.Void }.SelectMany(element => new[] { ($"${element}DamagePct$", element, false), ($"${element}DamagePerSecond$", element, true) })];

    /// <summary>
    /// Fills one kind of number place, the first that matches in the order of the switch. An
    /// unscaled perk with a base of 10, a bonus of 5 and the prefix turns "$ModifierPct$ damage"
    /// into "+15% damage".
    /// </summary>
    public static string GetFormattedPerkString(
        PerkType type, string text, int baseModifier, int bonus, bool showPrefix, bool colors, bool hideNumbers = false, float baseThreshold = 0, string bonusText = "", string? overrideColor = null)
    {
        // Done before any colour is added here, so only colours that came with the text are
        // exchanged.
        foreach (var (dark, bright) in s_colors) text = text.Replace(dark, bright);
        // When no element place is found, Array.Find gives a default tuple, whose Name is null.
        var place = Array.Find(s_elementPlaces, place => text.Contains(place.Name));
        // The element's phrase itself holds $ModifierPct$, which the switch below then fills. The
        // phrase is coloured as a whole, so the number inside gets no gold of its own later.
        if (place.Name != null) text = text.Replace(place.Name, Colored(ElementDamage("$ModifierPct$", place.Element, place.IsPerSecond), place.Element, colors));

        var modifier = baseModifier + bonus;
        // The part after the semicolon is for negative numbers; zero takes the first part and
        // reads +0 with the prefix.
        var sign = showPrefix ? "+0;-0" : "0;-0";
        // The place with "th" must be tried before the plain $ModifierInt$, which it contains;
        // otherwise the "th" would stay behind the number. Seconds are given in tenths, so 25
        // reads 2.5. For a threshold the bonus counts in hundredths: a bonus of 500 on a base of
        // 20 reads 25%.
        var (name, value, suffix) = text switch
        {
            _ when text.Contains("$ModifierPct$") => ("$ModifierPct$", IsScaled(type) ? ConfigLoot.FromScaledLootPercentage(modifier).ToString(sign) : modifier.ToString(sign), "%"),
            _ when text.Contains("$ModifierInt$th") => ("$ModifierInt$th", modifier + (modifier switch { 1 => "st", 2 => "nd", 3 => "rd", _ => "th" }), ""),
            _ when text.Contains("$ModifierInt$") => ("$ModifierInt$", modifier.ToString(sign), ""),
            _ when text.Contains("$ModifierSec$") => ("$ModifierSec$", (modifier * 0.1f).ToString("0.0;-0.0"), ""),
            _ when text.Contains("$ThresholdPct$") => ("$ThresholdPct$", (bonus * 0.01f + baseThreshold).ToString("0;-0"), "%"),
            _ => ("", "", ""),
        };
        // Without a place for a number, bonusText is left out too.
        if (name == "") return text;
        // The number stands first, and a blank after it.
        if (hideNumbers) return text.Replace(name, "") is { Length: > 0 } rest ? rest[1..] : "";

        var number = value + suffix;
        if (colors && place.Name == null) number = StringHelpers.ColoredText(number, overrideColor ?? TextColor.GoldHex);
        // bonusText is added after the colouring, so it keeps the colour it brings.
        return text.Replace(name, number + bonusText);
    }

    /// <summary>A perk without a description is called by its name.</summary>
    public static string GetFormattedPerkDescription(
        PerkType type, int baseModifier, float baseDuration, float baseThreshold, int bonus, bool colors, bool hideNumbers = false, string bonusText = "", string? overrideColor = null)
    {
        var perk = ConfigPerks.GetPerkConfig(type);
        var text = string.IsNullOrEmpty(perk.DescriptionLoca) ? perk.NameLoca ?? "" : perk.DescriptionLoca;
        return GetFormattedPerkString(type, text, baseModifier, bonus, !perk.HideDescriptionModifierPrefix, colors, hideNumbers, baseThreshold, bonusText, overrideColor);
    }

    /// <summary>
    /// Passes a threshold of 0, so a perk whose text shows $ThresholdPct$ needs the longer form.
    /// </summary>
    public static string GetFormattedPerkDescription(PerkType type, int modifier, bool useColors = true, bool hideNumbers = false, string bonusText = "", string? overrideColor = null) =>
        GetFormattedPerkDescription(type, modifier, 0, 0, 0, useColors, hideNumbers, bonusText, overrideColor);

    /// <summary>Null for a perk that has only one.</summary>
    public static string? GetFormattedPerkDescription2(
        PerkType type, int baseModifier, float baseDuration, float baseThreshold, int bonus, bool colors, bool hideNumbers = false, string bonusText = "")
    {
        var perk = ConfigPerks.GetPerkConfig(type);
        return string.IsNullOrEmpty(perk.Description2Loca) ? null
            : GetFormattedPerkString(type, perk.Description2Loca, baseModifier, bonus, !perk.HideDescriptionModifierPrefix, colors, hideNumbers, baseThreshold, bonusText);
    }

    /// <summary>Of a set, what the worn pieces do not give yet is grey.</summary>
    public static string GetFormattedItemPerkDescription(PerkType type, int modifier, int activeSetPieces)
    {
        var perk = ConfigPerks.GetPerkConfig(type);
        // Perks with these texts get one line for each rank: the first rank has its own wording,
        // and the higher ones share another.
        if (MenuPerkTextHelpers.GetPrototypeDetailsForSetPerk(type) is { } trial)
            return string.Join("\n", Enumerable.Range(1, perk.GetSetPerkMaxRank()).Select(step => DescribeRank(type, step, step == 1 ? trial.FirstRank : trial.HigherRanks, activeSetPieces)));

        var rank = perk.GetSetPerkRank(activeSetPieces);
        var isActive = !perk.IsSetPerk || rank > 0;
        // For a set perk the modifier passed in is replaced by that of the rank reached. At rank 0
        // the numbers of rank 1 are shown, in grey, as what the player would get first.
        if (perk.IsSetPerk) modifier = perk.GetSetPerkModifier(Math.Max(1, rank));

        // isActive is passed for colors, so that no gold or element colour is put inside a text
        // that will be grey.
        var text = GetFormattedPerkDescription(type, modifier, perk.DurationSeconds, perk.Threshold, 0, isActive);
        foreach (var (place, value) in MenuPerkTextHelpers.GetFormattedItemPerkSetSpecificDescription(type, activeSetPieces, isActive) ?? []) text = text.Replace(place, value);

        if (perk.IsLegacySetPerk)
        {
            // Empty lines are dropped before counting, because the line at index i stands for rank
            // i + 1. With two of three ranks unlocked, the third line alone is grey.
            var lines = LineBreaks().Split(text).Where(line => line != "").Select((line, i) => perk.IsSetPerkRankUnlocked(i + 1, activeSetPieces) ? line : Greyed(line));
            return string.Concat(lines.Select(line => line + "\n"));
        }
        return isActive ? text : Greyed(text);
    }

    static string DescribeRank(PerkType type, int rank, string text, int activeSetPieces)
    {
        var perk = ConfigPerks.GetPerkConfig(type);
        var isActive = perk.IsSetPerkRankUnlocked(rank, activeSetPieces);
        // The number in brackets is this rank's requirement, and the modifier is this rank's own,
        // whatever rank has been reached.
        text = $"[{perk.GetSetPerkDuplicateRequirement(rank)}] {GetFormattedPerkString(type, text, perk.GetSetPerkModifier(rank), 0, !perk.HideDescriptionModifierPrefix, isActive, baseThreshold: perk.Threshold)}";
        return isActive ? text : Greyed(text);
    }

    /// <summary>By how much something would get better, to stand behind what it is now.</summary>
    public static string Gain(double gain, string unit = "%") => $" <color=#72C034>{gain:+0;-0}{unit}</color>";

    public static string Gain(PerkType type, int gain)
    {
        var perk = ConfigPerks.GetPerkConfig(type);
        // Scales as GetFormattedPerkString does, so that the gain and the value before it are in
        // the same unit.
        return Gain(perk.ModifierUsesScaledLootPercentage ? ConfigLoot.FromScaledLootPercentage(gain) : gain, perk.ModifierIsPercentage ? "%" : "");
    }

    /// <summary>What this level adds to the one before.</summary>
    public static string Gain(ConfigSkills.SharedData skill, int level) => Gain((skill.GetDamageMultiplier(level) - skill.GetDamageMultiplier(level - 1)) * 100);

    public static string GetFormattedPetDescription(PetInstance pet, string bonusText = "")
    {
        var element = pet.Template.Element;
        // The bonus comes on top of full damage, so a bonus of 40 reads 140%.
        var damage = $"{pet.GetBaseDamageBonusModifierPct(App.Binder.DynamicConfig) + 100}%{bonusText}";
        var line = ConfigLoca.Lookup(LocaId.ElementDamagePerSecondModifierWithFullStop, new("$ModifierPct$", damage), new("$ElementType$", NameOf(element)));
        return $"{Colored(line, element, true)} {pet.Template.DescriptionLoca}";
    }

    public static string GetFormattedSkillDescription(SkillType type, SkillInstance? skill, bool colored = true, string bonusText = "")
    {
        var data = ConfigSkills.GetDefaultSharedData(type);
        // Without an instance the damage of level 0 is shown. A multiplier of 1.5 reads 150%.
        var damage = $"{data.GetDamageMultiplier(skill?.Level ?? 0) * 100:0}%{bonusText}";
        // The closing dollar sign keeps $Damage$ from matching inside $DamagePerSecond$, so the
        // two replacements can stand in either order.
        return data.DescriptionLoca
            .Replace("$Damage$", Colored(ElementDamage(damage, data.Element, false), data.Element, colored))
            .Replace("$DamagePerSecond$", Colored(ElementDamage(damage, data.Element, true), data.Element, colored));
    }

    /// <summary>
    /// The modifier may be a finished number or a place: GetFormattedPerkString passes
    /// $ModifierPct$ and fills it afterwards.
    /// </summary>
    internal static string ElementDamage(string modifier, ElementType element, bool isPerSecond) =>
        ConfigLoca.Lookup(isPerSecond ? LocaId.ElementDamagePerSecondModifier : LocaId.ElementDamageModifier, new("$ModifierPct$", modifier), new("$ElementType$", NameOf(element)));

    /// <summary>
    /// NONE is sorted out before the colour is looked up, and its text comes back unchanged.
    /// </summary>
    internal static string Colored(string text, ElementType element, bool colors) =>
        colors && element != ElementType.NONE ? StringHelpers.ColoredText(text, ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[element].ColorGameplay) : text;

    static string NameOf(ElementType element) => ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[element].NameLoca;
    static bool IsScaled(PerkType type) => ConfigPerks.GetPerkConfig(type).ModifierUsesScaledLootPercentage;
    internal static string Greyed(string text) => StringHelpers.ColoredText(text, Faint);

    [GeneratedRegex("\r?\n")]
    private static partial Regex LineBreaks();
}
