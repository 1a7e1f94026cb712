/*
 * Lays out the shop page and holds the parts that Reconstruct and Refresh fill. Section and
 * LargeSection make a titled group of cells and enter it in m_sections under its name, by which
 * OnScrollToEntity finds it. The groups for gachas also stand in m_gachas, by placement.
 */
namespace View;

partial class ShopMenuContent
{
    public const float PageWidth = 1122, WidePageWidth = 2 * PageWidth + ShopSection.Gap;
    /// <summary>
    /// These numbers index SectionNames and m_gachas, and Reconstruct matches them with the
    /// placement of a gacha, so all of these have to change together.
    /// </summary>
    internal const int ItemChests = 0, CardPacks = 1, SetChests = 2, ElementChests = 3;

    /// <summary>Of the chests and packs, by their placement.</summary>
    internal static readonly string[] SectionNames = ["ChestsPrimary", "CardPacks", "ChestsTournament", "ChestsStronghold"];

    public ScrollView Page;
    readonly Dictionary<string, ShopSection> m_sections = [];
    /// <summary>
    /// Reconstruct and Refresh go through every slot without a null check, so Layout has to fill
    /// all four.
    /// </summary>
    readonly ShopSection[] m_gachas = new ShopSection[4];
    ShopSection m_vendor, m_resources, m_gems;
    CellGrid<MultiEntryOfferCell> m_offers;
    Image m_waiting;

    /// <summary>
    /// The order on the page is that of the arguments, not of the placement numbers: element chests
    /// (3) come before set chests (2).
    /// </summary>
    [Template("Assets/Menu/ShopMenuContent")]
    static SceneObject Layout() => Ui.Screen<ShopMenuContent>(screen =>
    [
        Ui.Backdrop(Scenery.Stall),
        Ui.Panel(
            screen.Page = Ui.Scroll(50,
                screen.m_offers = Ui.Rows(24, MultiEntryOfferCell.MakeForShop),
                screen.m_waiting = Ui.Spinner(),
                screen.m_vendor = screen.Section("Vendor", Loca.ShopSectionHotOffersTitle),
                Ui.Column(50,
                    screen.m_gachas[ItemChests] = screen.LargeSection(SectionNames[ItemChests], Loca.ShopSectionItemChestsTitle),
                    screen.m_gachas[CardPacks] = screen.LargeSection(SectionNames[CardPacks], Loca.ShopSectionCardPacksTitle)).Abreast(ShopSection.Gap),
                screen.m_gachas[ElementChests] = screen.Section(SectionNames[ElementChests], Loca.ShopSectionChestsElementalTitle),
                screen.m_gachas[SetChests] = screen.Section(SectionNames[SetChests], Loca.ShopSectionChestsSetsTitle),
                screen.m_resources = screen.Section("Resources", Loca.ShopSectionResourcesTitle),
                screen.m_gems = screen.Section("Gems", Loca.ShopSectionGemsTitle))).Broaden(552, inset: 156, below: 30, above: 110),
        Ui.Plate(Loca.ShopTitle).At(Align.Up, 0, 50),
    ]);

    ShopSection LargeSection(string name, string title) => m_sections[name] = ShopSection.Make(title, 2, 560);

    /// <summary>With twice as many things in a row while the window is wide.</summary>
    ShopSection Section(string name, string title)
    {
        var section = ShopSection.Make(title, 3, 430);
        // Twice the 3 that Make was given; the two numbers belong together.
        section.Cells.Spread(6);
        return m_sections[name] = section;
    }
}
