/*
 * Lists perks with their range of strength and the kinds of items they occur on, in one group for
 * exclusive perks and one for basic ones. Reconstruct fills both groups from loot tables through
 * Show, which turns the tables of the item types round into one entry for each perk. A change of
 * tab or of the ancient switch goes through Begin, which sets the scroll position and rebuilds.
 * Each BlacksmithPerkCell works out its own text from the perk's range, and shares the order of
 * Types with the tabs.
 */
namespace View;

/// <summary>All perks that items can have: how strong they can be, and on what they are found.</summary>
public sealed class PerkListPopupContent : MenuContent
{
    /// <summary>
    /// The order counts: tab i + 1 and flag i of a cell both stand for Types[i], and tab 0 is the
    /// one for all.
    /// </summary>
    internal static readonly ItemType[] Types = [ItemType.Weapon, ItemType.Bracers, ItemType.Helmet, ItemType.Chest, ItemType.Legs, ItemType.Cloak];

    TabBar m_filter;
    ScrollView m_list;
    CellGrid<BlacksmithPerkCell> m_exclusive, m_basic;
    bool m_isAncient;

    public override void Reconstruct()
    {
        Show(m_exclusive, type => App.Binder.DynamicConfig.Reforge.GetExclusivePerkLootTable(type));
        Show(m_basic, type => ConfigPerks.RANDOM_ITEM_PERK_TYPES.GetValueOrDefault(type));
    }

    /// <summary>Each perk once, with all kinds of items that can have it.</summary>
    void Show(CellGrid<BlacksmithPerkCell> cells, Func<ItemType, LootTable<PerkType>?> tableOf)
    {
        // A perk found on weapons and helmets comes up twice here and ends as one group with
        // Weapon and Helmet in it.
        var places = Types.SelectMany(type => PerksOf(tableOf(type)).Select(perk => (Perk: perk, Type: type))).ToLookup(place => place.Perk, place => place.Type);
        // The filter picks perks, not places: with tab 2 a perk must occur on Types[1], Bracers,
        // yet its cell still gets all its kinds of items.
        cells.Show(places.Where(place => m_filter.Selected == 0 || place.Contains(Types[m_filter.Selected - 1])), (cell, place) => cell.Initialize(place.Key, place, m_isAncient));
    }

    /// <summary>
    /// A type without a table gives no perks, and an entry of weight 0 is left out.
    /// </summary>
    static IEnumerable<PerkType> PerksOf(LootTable<PerkType>? table) => table?.Entries.Where(entry => entry.Weight > 0).Select(entry => entry.Value) ?? [];

    void Begin()
    {
        m_list.VerticalPosition = 1;
        Reconstruct();
    }

    void OnQualityChanged(bool isAncient)
    {
        m_isAncient = isAncient;
        Begin();
    }

    protected override void OnAwake() => m_filter.Changed += _ => Begin();
    public static void Open() => OpenPopup<PerkListPopupContent>(menu: PassingPopupMenu);

    protected override void OnPreShow(object? parameter) => Reconstruct();

    [Template("Assets/Menu/PerkListPopupContent")]
    static SceneObject Layout() => Ui.Screen<PerkListPopupContent>(screen =>
    [
        Ui.Popup(Loca.BlacksmithPerkListTitle, screen.Close,
            screen.m_filter = Ui.Tabs(104, [("", Loca.BlacksmithPerkListFilterAll), .. Types.Select(type => (ConfigUi.Items.ItemTypeVisualConfigs[type].Sprite.SpriteId, ""))]),
            Ui.Row(20, Ui.Label(Loca.ItemQualityAncient), Ui.Switch(false, screen.OnQualityChanged)),
            Ui.Well(screen.m_list = Ui.Scroll(
                Ui.Label(Loca.BlacksmithPerkListGroupExclusive).Golden(),
                screen.m_exclusive = Ui.Rows(10, BlacksmithPerkCell.Make),
                Ui.Label(Loca.BlacksmithPerkListGroupRandom).Golden(),
                screen.m_basic = Ui.Rows(10, BlacksmithPerkCell.Make)).Height(1240).Wide()).Wide()),
    ]);
}

/// <summary>A perk from its weakest to its strongest, and the kinds of items that can have it. A click explains it.</summary>
public sealed class BlacksmithPerkCell : Component
{
    readonly Image[] m_flags = new Image[PerkListPopupContent.Types.Length];
    Text m_description;
    PerkInstance m_strongest;

    public PerkType PerkType { get; private set; }

    public void Initialize(PerkType perk, IEnumerable<ItemType> places, bool isAncient)
    {
        PerkType = perk;
        var range = new PerkInstance(perk, 0, 0).GetBaseModifierMinMax(new MinMaxInt(0, 100), isAncient);
        m_strongest = new(perk, range.Max, 0);
        // The text is written for the highest value, then that number is widened to a range: from
        // 5 to 12, ">+12" becomes ">+5 – +12". The ">" ties the match to a number right behind a
        // tag.
        var strongest = MenuHelpers.GetFormattedPerkDescription(perk, range.Max);
        // Not every language begins with the number.
        m_description.Value = range.Min == range.Max ? strongest : strongest.Replace($">{Number(perk, range.Max)}", $">{Number(perk, range.Min)} – {Number(perk, range.Max)}");
        for (var i = 0; i < m_flags.Length; i++) m_flags[i].Object.ActiveSelf = places.Contains(PerkListPopupContent.Types[i]);
    }

    static string Number(PerkType perk, int modifier)
    {
        var config = ConfigPerks.GetPerkConfig(perk);
        // Both formats round to whole numbers; the second also puts a plus before zero and above,
        // so 5 gives "+5" and -5 gives "-5".
        return (config.ModifierUsesScaledLootPercentage ? ConfigLoot.FromScaledLootPercentage(modifier) : modifier).ToString(config.HideDescriptionModifierPrefix ? "0" : "+0;-0");
    }

    void OnClick()
    {
        var (name, text) = PerkTooltip.Explain(m_strongest);
        InfoTooltip.Open(m_description.Rect, name, text);
    }

    internal static BlacksmithPerkCell Make() => Ui.Part<BlacksmithPerkCell>(cell =>
    {
        var flags = Ui.Row(4);
        for (var i = 0; i < cell.m_flags.Length; i++)
            Ui.Put(flags.Transform, cell.m_flags[i] = Ui.Icon(ConfigUi.Items.ItemTypeVisualConfigs[PerkListPopupContent.Types[i]].Sprite.SpriteId, 50));
        return [Ui.Pressable(cell.OnClick, Ui.Card(cell.m_description = Ui.Story().Wrapped().Aligned(Align.Left).Grow(), flags)).Wide()];
    }).Wide();
}
