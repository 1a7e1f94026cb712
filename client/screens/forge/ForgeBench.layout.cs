/*
 * Builds the bench from top to bottom: description, gains, link to the perk list, the scrolling
 * perks, and the row with prices and button. Make keeps the changing parts in fields, and Refresh
 * decides which of them are seen.
 */
namespace View;

partial class ForgeBench
{
    public PrettyButton GenericForgeButton;
    PrettyButton m_perkInfo;
    /// <summary>
    /// The last of these stands in the list in place of the perks when an item has none.
    /// </summary>
    Text m_description, m_gains, m_plain;
    ScrollView m_perkList;
    CellGrid<RerollPerkCell> m_perks;
    /// <summary>
    /// Holds both prices and the button, so Refresh can hide the whole offer through this one row.
    /// </summary>
    LinearLayout m_work;
    PriceTag m_primary, m_secondary;

    public static ForgeBench Make() => Ui.Part<ForgeBench>(bench =>
    [
        Ui.Column(14,
            bench.m_description = Ui.Story().Wrapped().Aligned(Align.Center),
            bench.m_gains = Ui.Label().Sized(36).Colored(TextColor.Green),
            bench.m_perkInfo = Ui.Pressable(PerkListPopupContent.Open, Ui.Label(Loca.BlacksmithPerkInfo).Sized(38).Golden()),
            Ui.Well(bench.m_perkList = Ui.Scroll(
                bench.m_plain = Ui.Story(Loca.ItemWithoutPerks).Wrapped().Aligned(Align.Center).Colored(TextColor.Dim),
                bench.m_perks = Ui.Rows(8, RerollPerkCell.Make)).Wide()).Grow(),
            bench.m_work = Ui.Row(40,
                bench.m_primary = PriceTag.Make(),
                bench.m_secondary = PriceTag.Make(),
                bench.GenericForgeButton = Ui.Button("", bench.OnGenericForgeButtonClicked, Tone.Gold).Size(440, 150))).Wide(),
    ]).Wide();
}
