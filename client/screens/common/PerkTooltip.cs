/*
 * Shows a perk's kind, title and text, with a help line on how its set grows. TryOpenPerkTooltip
 * makes the texts from a perk and the number of worn pieces, GetHelp picks the help line, and Open
 * passes the record on to OnPreShow. CountWorn and Explain serve other code with the count of a
 * perk and with the name and text of a random one.
 */
namespace View;

/// <summary>Explains a perk, and how a set of items makes it grow.</summary>
public sealed class PerkTooltip : MenuContent
{
    Text m_kind, m_title, m_text, m_help;

    public sealed record InputParameters(PerkCell.PerkVisualStyle VisualStyle, string Title, string Text, string HelpText = "");

    /// <param name="worn">How many pieces with it are worn.</param>
    public static void TryOpenPerkTooltip(PerkInstance perk, int worn, PerkCell.PerkVisualStyle style, RectTransform beside) =>
        Open(new(style, PerkCell.NameOf(perk, style), MenuHelpers.GetFormattedItemPerkDescription(perk.Type, perk.Modifier, worn).Trim(), GetHelp(perk.GetConfig(), perk.Type, worn)), beside);

    public static void Open(InputParameters perk, RectTransform beside) => OpenTooltip<PerkTooltip>(beside, perk, dims: true);

    /// <summary>By so many pieces a set grows.</summary>
    /// <param name="wearer">A hero, or all that somebody wears.</param>
    internal static int CountWorn(PerkType type, ICharacterStatModifier wearer) =>
        ConfigPerks.GetPerkConfig(type).IsSetPerk ? ConfigPerks.GetSetPerkInstanceCount(wearer, type) : wearer.GetPerkInstanceCount(type);

    protected override void OnPreShow(object? parameter)
    {
        var (style, title, text, help) = (InputParameters)parameter!;
        m_kind.Value = PerkCell.KindOf(style).ToUpperLoca();
        m_title.Colored(PerkCell.ColorOf(style)).Value = title.ToUpperLoca();
        m_text.Value = text;
        m_help.Value = help;
        m_help.Object.ActiveSelf = help != "";
        // The kind is left out where the title already says it. Both are compared as they came,
        // before they are put in upper case.
        m_kind.Object.ActiveSelf = title != PerkCell.KindOf(style) && title != Loca.ItemPerkRandomTitlePlural;
    }

    /// <summary>Says of a random perk what its few words on an item mean.</summary>
    internal static (string Name, string Text) Explain(PerkInstance perk) =>
        ConfigUi.StatByRandomPerk.TryGetValue(perk.Type, out var stat) && ConfigUi.StatVisualConfigs.TryGetValue(stat, out var look)
            ? (look.NameLoca, look.DescriptionLoca)
            : (perk.GetName(), perk.GetConfig().Description2Loca is { Length: > 0 } more ? more : MenuHelpers.GetFormattedPerkDescription(perk.Type, perk.Modifier));

    /// <summary>
    /// An empty result means no help, and OnPreShow then hides the line. The order of the checks
    /// counts: a set whose first rank is still locked gets the activation text even if it is a
    /// legacy one, for legacy sets are turned away a line later.
    /// </summary>
    static string GetHelp(ConfigPerks.PerkConfig perk, PerkType type, int worn)
    {
        if (MenuPerkTextHelpers.GetPrototypeDetailsForSetPerk(type) != null) return "";
        if (perk.IsSetPerk && !perk.IsSetPerkRankUnlocked(1, worn)) return Loca.ItemPerkSetActivationDescription;
        if (!perk.IsSetPerk || perk.IsLegacySetPerk) return "";
        // Needs at least two entries and uses the first two; with one or none the step between two
        // ranks is told instead.
        if (MenuPerkTextHelpers.GetFormattedItemPerkSetSpecificDeltas(type) is [var first, var second, ..])
            return ConfigLoca.Lookup(LocaId.ItemPerkSetDescriptionTwoModifiers, new(first.Place, first.Text), new(second.Place, second.Text));

        // Some sets grow in uneven steps: the next one counts.
        var rank = Math.Clamp(perk.GetSetPerkRank(worn), 1, perk.GetSetPerkMaxRank() - 1);
        // The rank stays below the top one, so that rank + 1 exists: with 4 ranks and all of them
        // reached, 4 becomes 3 and the step from 3 to 4 is told. The set needs two ranks or more,
        // as Math.Clamp throws if its upper bound is under the lower. Modifiers of 10 and 15 give
        // "+5", 15 and 10 give "-5".
        var step = $"{perk.GetSetPerkModifier(rank + 1) - perk.GetSetPerkModifier(rank):+0;-0}{(perk.ModifierIsPercentage ? "%" : "")}";
        // The cooldown sentence gets the bare amount, "2" for "-2"; the general one keeps the
        // sign.
        return type == PerkType.SetSwashbuckler ? Loca.ItemPerkSetDescriptionCooldown(step.TrimStart('-')) : Loca.ItemPerkSetDescription(step);
    }

    [Template("Assets/Menu/PerkTooltip")]
    static SceneObject Layout() => Ui.Tooltip<PerkTooltip>(screen =>
    [
        screen.m_kind = Ui.Caption(),
        screen.m_title = Ui.Label(),
        screen.m_text = Ui.Story().Wrapped(760).Aligned(Align.Left),
        screen.m_help = Ui.Story().Wrapped(760).Aligned(Align.Left).Sized(34),
    ]);
}
