/*
 * Shows a perk as a pressable line with an icon on a stone, a name and a description. Make lays
 * out the parts, and Initialize or InitializeAsRow fills them through the shared Show, which
 * derives icon, stone and colour from the style alone. A click hands over the cell itself, so the
 * receiver can read the style and the tooltip anchor from it.
 */
namespace View;

/// <summary>A perk by its name and what it does; a click explains it.</summary>
public sealed class PerkCell : Component
{
    Image m_stone = null!, m_icon = null!, m_more = null!;
    Text m_name = null!, m_description = null!;
    /// <summary>
    /// Looked up at the moment of the click, so Show can exchange it without rebuilding the button.
    /// With null a click does nothing.
    /// </summary>
    Action<PerkCell>? m_clicked;

    public enum PerkVisualStyle { Default, Unique, Set, Gated, Ancient, Disabled }

    /// <summary>
    /// Set by Initialize alone. InitializeAsRow gets no perk and leaves this as it was, so whoever
    /// handles clicks on rows must not count on it.
    /// </summary>
    public PerkInstance PerkInstance { get; private set; } = null!;
    public PerkVisualStyle VisualStyle { get; private set; }

    /// <summary>Where a tooltip about it points.</summary>
    public RectTransform TooltipTm => m_name.Rect;

    /// <param name="note">Behind the name, such as how many pieces of a set are worn.</param>
    public void Initialize(PerkInstance perk, PerkVisualStyle style, string description, string note = "", Action<PerkCell>? clicked = null)
    {
        PerkInstance = perk;
        // Trim takes away the blank that an empty note leaves behind the name.
        Show(style, $"{NameOf(perk, style)} {note}".Trim(), description, clicked);
    }

    /// <summary>One of many, as short as can be; a click tells the rest.</summary>
    public void InitializeAsRow(PerkVisualStyle style, string line, Action<PerkCell>? clicked, string description = "")
    {
        Show(style, line, description, clicked);
        m_description.Sized(34);
        // Has to follow Show, which hides this icon.
        m_more.Object.ActiveSelf = clicked != null;
    }

    void Show(PerkVisualStyle style, string name, string description, Action<PerkCell>? clicked)
    {
        (VisualStyle, m_clicked) = (style, clicked);
        // Unique, Set and Gated share the crown.
        m_icon.Sprite = Sprites.Find(style switch
        {
            PerkVisualStyle.Ancient => "icon_mini_ancient",
            PerkVisualStyle.Disabled => "icon_mini_lock",
            PerkVisualStyle.Default => "icon_mini_spell",
            _ => "sprite4_icon_simplecrown",
        });
        // Here Set has a stone of its own, and only Unique and Gated fall through to the legendary
        // one.
        m_stone.Sprite = Sprites.Find(style switch
        {
            PerkVisualStyle.Ancient => "icon_backdrop_epic",
            PerkVisualStyle.Disabled => "icon_backdrop",
            PerkVisualStyle.Default => "icon_backdrop_rare",
            PerkVisualStyle.Set => "shop2_card_green",
            _ => "icon_backdrop_legendary",
        });
        m_name.Colored(ColorOf(style)).Value = name;
        m_description.Value = description;
        // An empty description is switched off, so that the name stands alone in the column.
        m_description.Object.ActiveSelf = description != "";
        m_more.Object.ActiveSelf = false;
    }

    /// <summary>Some perks have no name of their own.</summary>
    internal static string NameOf(PerkInstance perk, PerkVisualStyle style) => !string.IsNullOrEmpty(perk.GetName()) ? perk.GetName() : KindOf(style);

    /// <summary>
    /// Disabled bears the ancient title, because it stands for an ancient perk that is locked;
    /// Default falls through to the random title.
    /// </summary>
    internal static string KindOf(PerkVisualStyle style) => style switch
    {
        PerkVisualStyle.Set => Loca.ItemPerkSetTitle,
        PerkVisualStyle.Gated => Loca.ItemPerkPetGatedTitle,
        PerkVisualStyle.Ancient or PerkVisualStyle.Disabled => Loca.ItemQualityAncient,
        PerkVisualStyle.Unique => Loca.ItemPerkUniqueTitle,
        _ => Loca.ItemPerkRandomTitle,
    };

    /// <summary>
    /// Unique and Gated fall through to gold.
    /// </summary>
    internal static Color ColorOf(PerkVisualStyle style) => style switch
    {
        PerkVisualStyle.Set => TextColor.Green,
        PerkVisualStyle.Ancient => Tone.Epic.Light,
        PerkVisualStyle.Disabled => TextColor.Dim,
        PerkVisualStyle.Default => TextColor.Soft,
        _ => TextColor.Gold,
    };

    internal static PerkCell Make() => Ui.Part<PerkCell>(cell =>
    [
        Ui.Pressable(() => cell.m_clicked?.Invoke(cell), Ui.Card(
            Ui.Stack(cell.m_stone = Ui.Icon(null, 56), cell.m_icon = Ui.Icon(null, 40)).Size(56, 56),
            Ui.Column(2, cell.m_name = Ui.Label().Sized(38), cell.m_description = Ui.Story().Wrapped().Aligned(Align.Left)).Gather(Align.Left).Grow(),
            cell.m_more = Ui.Icon("icon_mini_info", 40).Tinted(TextColor.Dim)).Padding(20, 7)),
    ]).Wide();
}

public static partial class Ui
{
    /// <summary>
    /// The namespace is needed: inside Ui the bare name PerkCell means this method, not the class.
    /// </summary>
    public static PerkCell PerkCell() => View.PerkCell.Make();
}
