namespace View;

partial class ShopMenuContent
{
    public const float PageWidth = 1122;
    internal const int ItemChests = 0, CardPacks = 1, SetChests = 2, ElementChests = 3;

    /// <summary>Of the chests and packs, by their placement.</summary>
    internal static readonly string[] SectionNames = ["ChestsPrimary", "CardPacks", "ChestsTournament", "ChestsStronghold"];

    public ScrollView Page = null!;
    readonly Dictionary<string, ShopSection> m_sections = [];
    readonly ShopSection[] m_gachas = new ShopSection[4];
    ShopSection m_vendor = null!, m_resources = null!, m_gems = null!;
    CellGrid<MultiEntryOfferCell> m_offers = null!;

    [Template("Assets/Menu/ShopMenuContent")]
    static SceneObject Layout() => Ui.Screen<ShopMenuContent>(screen =>
    [
        Ui.Backdrop(),
        Ui.Panel(
            screen.Page = Ui.Scroll(50,
                screen.m_offers = Ui.Rows(24, MultiEntryOfferCell.Make),
                screen.m_vendor = screen.Section("Vendor", Loca.ShopSectionHotOffersTitle, 3, 430),
                screen.m_gachas[ItemChests] = screen.Section(SectionNames[ItemChests], Loca.ShopSectionItemChestsTitle, 2, 560),
                screen.m_gachas[CardPacks] = screen.Section(SectionNames[CardPacks], Loca.ShopSectionCardPacksTitle, 2, 560),
                screen.m_gachas[ElementChests] = screen.Section(SectionNames[ElementChests], Loca.ShopSectionChestsElementalTitle, 3, 430),
                screen.m_gachas[SetChests] = screen.Section(SectionNames[SetChests], Loca.ShopSectionChestsSetsTitle, 3, 430),
                screen.m_resources = screen.Section("Resources", Loca.ShopSectionResourcesTitle, 3, 430),
                screen.m_gems = screen.Section("Gems", Loca.ShopSectionGemsTitle, 3, 430))).Fill(20, 30, 20, 110),
        Ui.Plate(Loca.ShopTitle).At(Align.Up, 0, 50),
    ]);

    ShopSection Section(string name, string title, int columns, float height) => m_sections[name] = ShopSection.Make(title, columns, height);
}
