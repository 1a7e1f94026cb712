/*
 * Builds the map screen and sets the island's cells in their places. ShowLand works out one row of
 * stops from below to above, which nodes and milestones share, and hands the same array to
 * PlaceMilestones. Cells are made when needed and reused for later conquests. They are placed on
 * each call, but the picture, its surroundings and the land's size change only with the conquest's
 * number. ShowRules fills in the difficulty and the modifier.
 */
namespace View;

partial class ConquestMapContent
{
    /// <summary>
    /// Stops begin at FirstPlace and rise by PlaceSpacing, so three nodes without milestones stand
    /// at 290, 535 and 780.
    /// </summary>
    const float Width = 1242, LandHeight = 1400, FirstPlace = 290, PlaceSpacing = 245;

    /// <summary>How far the places stand from the middle, from below to above. The first leaves room for the shop.</summary>
    static readonly float[][] s_layouts = [[-250, 190, -120], [60, -230, 120], [-60, 260, -150], [-230, -10, 230]];

    /// <summary>
    /// ShowLand falls back to the castle for a theme that is missing here, and looks that entry up
    /// each time it draws a picture, so it must stay.
    /// </summary>
    static readonly Dictionary<DungeonThemeType, string> s_lands = new()
    {
        [DungeonThemeType.Castle] = "campaign_dungeon_040_garden_castle", [DungeonThemeType.Jungle] = "campaign_dungeon_009_jungle_2", [DungeonThemeType.VoidCastle] = "campaign_dungeon_008_elemental",
        [DungeonThemeType.Desert] = "campaign_dungeon_004_dusty_desert", [DungeonThemeType.WinterCastle] = "campaign_dungeon_017_winter_castle", [DungeonThemeType.Forge] = "campaign_dungeon_005_fire",
    };

    public PrettyButton ShopButton;
    readonly List<CampaignMapNodeCell> m_nodeCells = [];
    readonly List<Image> m_islets = [];
    /// <summary>
    /// The conquest whose land is drawn. ShowLand writes it, and Refresh compares it before
    /// touching the cells.
    /// </summary>
    int m_shownConquest;
    Text m_title, m_subtitle;
    Image m_around;
    RectTransform m_land;
    LandView m_picture;
    ConquestWeekCard m_week;
    PrettyButton m_difficulty;
    CellGrid<DungeonModifierCell> m_modifiers;
    FeaturedRewardTooltip m_featuredShopReward;

    [Template("Assets/Menu/ConquestMapContent")]
    static SceneObject Layout() => Ui.Screen<ConquestMapContent>(screen =>
    [
        (screen.m_around = Ui.Image(null).OverWindow()).With(static around => around.KeepsAspect = false),
        screen.m_land = Ui.Put(Ui.Make("Land"), (screen.m_picture = LandView.Make())).Size(Width, LandHeight).At(Align.Down),
        Ui.Column(4, Ui.Plate(screen.m_title = Ui.Heading()), screen.m_subtitle = Ui.Label()).At(Align.Up, 0, 30),
        (screen.m_week = ConquestWeekCard.Make(screen.OnWeeklyMilestonesClicked)).At(Align.Up, 0, 196),
        screen.m_difficulty = Ui.Button("", screen.OnDifficultyButtonClicked, icon: "icon_mini_skully").At(Align.LowerLeft, 30, 30),
        (screen.m_modifiers = Ui.DungeonModifiers(20)).At(Align.LowerLeft, 40, 190),
        screen.ShopButton = Ui.Button(Loca.ShopTitle, ConquestShopPopupContent.Open, Tone.Gold, ConfigUi.GetResourceTypeVisualConfig(ResourceType.EpicMark).Icon.SpriteId).At(Align.LowerRight, 30, 30),
        (screen.m_featuredShopReward = FeaturedRewardTooltip.Make()).At(Align.LowerRight, 70, 190),
    ]);

    /// <summary>Everybody sees the same island on the same day.</summary>
    void ShowLand(ConquestInstance conquest)
    {
        while (m_nodeCells.Count < conquest.Nodes.Count) m_nodeCells.Add(Ui.Add(m_land, CampaignMapNodeCell.Make));
        // The cast keeps the remainder from being negative: a hash of -1 becomes 4294967295 and
        // picks layout 3.
        var layout = s_layouts[(uint)HashUtil.GetHashCode(conquest.ConquestNumber) % s_layouts.Length];
        var places = new Vector2[conquest.Nodes.Count + Milestones.Count];
        // The sideways offsets repeat when there are more stops than offsets. With the first
        // layout the stops stand at 371, 811, 501 and then 371 again.
        for (var i = 0; i < places.Length; i++) places[i] = new(Width / 2 + layout[i % layout.Length], FirstPlace + i * PlaceSpacing);
        var next = conquest.Nodes.Find(static node => !node.IsCompleted);
        for (var i = 0; i < conquest.Nodes.Count; i++)
        {
            m_nodeCells[i].Initialize(conquest.Nodes[i], OnNodeCellClicked);
            // Once all nodes are completed, next is null and no button is marked.
            m_nodeCells[i].Button.IsOnEnter = conquest.Nodes[i] == next;
            m_nodeCells[i].HangBadge(isLeft: false);
            // Each milestone that asks for at most i places lies below node i and pushes it up one
            // stop. With three nodes and milestones at 1 and 3, the nodes take stops 0, 2 and 3,
            // and the milestones 1 and 4.
            CampaignMapContent.StandAt(m_nodeCells[i].RectTm, places[i + Milestones.Count(milestone => milestone.Requirement <= i)]);
        }
        // Has to follow the loop that makes the node cells, whose number it uses, and precede the
        // return below, so that milestones are placed on each call.
        PlaceMilestones(places);
        if (m_shownConquest == conquest.ConquestNumber) return;

        m_shownConquest = conquest.ConquestNumber;
        // Each milestone adds one stop, and the land grows by as much: two of them make 1400 + 490
        // = 1890.
        var height = LandHeight + Milestones.Count * PlaceSpacing;
        m_land.Size(Width, height);
        var kind = s_lands.GetValueOrDefault(conquest.DungeonTheme, s_lands[DungeonThemeType.Castle]);
        // Cells are placed from the bottom up, but the picture gets heights counted from the top.
        // On a land of 1890 the lowest stop, at 290, becomes 1600.
        var onPicture = Array.ConvertAll(places, place => place with { Y = height - place.Y });
        m_around.Sprite = Land.Around(kind);
        CampaignMapContent.ShowIslets(m_land, m_islets, [.. Enumerable.Range(0, 4).Select(islet => Land.Islet(kind, islet))], height);
        m_picture.Show(new(kind, new(Width, height), onPicture, [onPicture], onPicture[^1], m_shownConquest));
    }

    void ShowRules(ConquestInstance conquest)
    {
        var difficulty = Dc.Conquest.GetDifficultyConfig(conquest.Difficulty);
        m_difficulty.Object.ActiveSelf = ConfigConquest.DifficultiesEnabled;
        m_difficulty.Icon!.Sprite = Sprites.Find(difficulty.Icon);
        m_difficulty.Text!.Value = ConquestDifficultyCell.NameOf(difficulty);
        // At most one modifier is shown, even if the conquest holds more, and none if the
        // difficulty does not let them appear.
        m_modifiers.Show(difficulty.GlobalDungeonModifiersCanAppear ? conquest.GlobalDungeonModifiers.Take(1) : [], static (cell, modifier) => cell.Initialize(modifier));
    }
}
