/*
 * Lays out the campaign map and draws the land of an act with its places, roads and islets. Layout
 * builds the screen and calls MakeView for the scrolling part, so the fields are filled before
 * ShowLand can use them. ShowLand takes an act's pictures from FindLand, sizes the land and the
 * sheet around it, and hands the islets to ShowIslets. FindLand draws a land on first demand and
 * keeps it in m_lands. Places are reckoned from the lower left, and Draw turns them over for the
 * picture.
 */
namespace View;

partial class CampaignMapContent
{
    /// <summary>Four places side by side leave room for the shore.</summary>
    const float NodeSpacing = 300, NodeSpacingAcross = 270, Width = 1242, HeadRoom = 190 + ResourceHud.Height, FootRoom = 30;

    /// <summary>Beside the land, where only wide windows look: place and size.</summary>
    static readonly (float X, float Y, float Size)[] s_islets =
        [(-330, 0.24f, 300), (-820, 0.62f, 380), (-1180, 0.2f, 260), (-420, 0.88f, 220), (1600, 0.4f, 360), (2080, 0.76f, 300), (2330, 0.28f, 240), (1640, 0.92f, 240)];

    readonly List<CampaignMapNodeCell> m_nodeCells = [];
    readonly List<Image> m_islets = [];
    /// <summary>
    /// Kept by the number of the act alone, so the same act at another difficulty gets the land
    /// drawn for the first one asked for.
    /// </summary>
    readonly Dictionary<int, (Land Land, Sprite Around, Sprite Haze, Sprite[] Islets)> m_lands = [];
    LandView m_picture;
    Text m_title, m_description, m_progress;
    Image m_around, m_haze, m_crown, m_lock, m_here, m_hereIcon;
    PrettyButton m_previous, m_next;
    RectTransform m_slide, m_sheet, m_land;
    CanvasGroup m_fading;
    ScrollView m_view;

    [Template("Assets/Menu/CampaignMapContent")]
    static SceneObject Layout() => Ui.Screen<CampaignMapContent>(screen =>
    [
        (screen.m_around = Ui.Image(null).OverWindow()).With(around => around.KeepsAspect = false),
        screen.MakeView().OverWindow(),
        screen.m_haze = Haze(null).Arranged(static (haze, isWide) => haze.Enabled = !isWide),
        Ui.Column(6,
            Ui.Plate(screen.m_title = Ui.Heading()),
            // The land moves behind it.
            Ui.Well(Ui.Row(26,
                screen.m_lock = Ui.Icon("icon_mini_lock", 48),
                screen.m_description = Ui.Label(),
                screen.m_crown = Ui.Icon("icon_mini_skully_gold", 56),
                screen.m_progress = Ui.Label().Heavy().Golden())).Padding(30, 4)).Gather(Align.Center)
            .Arranged(static (name, isWide) => name.At(Align.Up, isWide ? -1100 : 0, 40)),
        screen.m_previous = Arrow(screen.OnPrevious, 90).Arranged(static (arrow, isWide) => arrow.At(isWide ? Align.Left : Align.UpperLeft, isWide ? -150 : 36, isWide ? 0 : 40)),
        screen.m_next = Arrow(screen.OnNext, -90).Arranged(static (arrow, isWide) => arrow.At(isWide ? Align.Right : Align.UpperRight, isWide ? -150 : 36, isWide ? 0 : 40)),
    ]);

    /// <summary>Below the title, which stands over the land.</summary>
    internal static Image Haze(Sprite? sky) => Ui.Image(sky).With(static haze => haze.KeepsAspect = false).OverWindow().Top().Height(500);

    CanvasGroup MakeView()
    {
        // The sheet is higher than the land by HeadRoom and FootRoom together. Centred, the land
        // would have equal margins; moving it by half their difference leaves HeadRoom above and
        // FootRoom below.
        m_land = Ui.Make("Land").At(Align.Center, 0, (FootRoom - HeadRoom) / 2);
        m_here = Ui.Image(Skins.Disc(Tone.Gold), 104);
        Ui.Put(m_here.Transform, m_hereIcon = Ui.Icon("sprite4_icon_mystery_helmet", 84).At(Align.Center), Ui.Image(Skins.Tip(Tone.Gold)).At(Align.Down, 0, -34));
        m_here.Object.Add<UIElementPulse>().MaxScale = 1.12f;
        // The marker is put in after the picture, so it lies over the land.
        m_sheet = Ui.Put(Ui.Make("Sheet"), Ui.Put(m_land, (m_picture = LandView.Make()), m_here));
        m_slide = Ui.Put(Ui.Make("Layouts"), (m_view = Ui.Scroll(0, m_sheet)).Fill());
        // The group sits on the object that holds the whole scroll view, so one alpha fades land,
        // places and islets together.
        m_fading = m_slide.Object.Add<CanvasGroup>();
        return m_fading;
    }

    void ShowLand(CampaignActTemplate act)
    {
        var (land, around, haze, islets) = FindLand(act);
        (m_around.Sprite, m_haze.Sprite) = (around, haze);
        m_land.Size(land.Size.X, land.Size.Y);
        // A short land still gets a sheet of nearly the height of the viewport, 34 less.
        m_sheet.Size(land.Size.X, MathF.Max(land.Size.Y + HeadRoom + FootRoom, m_view.Viewport.Height - 34));
        m_picture.Show(land);
        ShowIslets(m_land, m_islets, islets, land.Size.Y);
    }

    (Land Land, Sprite Around, Sprite Haze, Sprite[] Islets) FindLand(CampaignActTemplate act)
    {
        if (m_lands.TryGetValue(act.ActId.Number, out var known)) return known;

        var (nodes, icon) = (NodesOf(act), act.Icon.SpriteId);
        // With the highest row at 9 the height is 300 * (9 + 2) + 290 = 3590. That row stands at
        // (9 + 1) * 300 = 3000, which leaves 590 above it. Max throws on an empty list, so an act
        // needs at least one place.
        var size = new Vector2(Width, NodeSpacing * (MathF.Ceiling(nodes.Max(node => node.NodeGridPosition?.y ?? 0)) + 2) + 290);
        return m_lands[act.ActId.Number] = (Draw(act, nodes, size), Land.Around(icon), Land.Haze(icon), [.. Enumerable.Range(0, 4).Select(kind => Land.Islet(icon, kind))]);
    }

    /// <summary>
    /// The list fills up on the first call, and later calls only change sprites, sizes and places;
    /// a list therefore has to stay with the same land. New islets become first siblings and so lie
    /// behind what the land already holds. There must be at least one kind, as the index is taken
    /// modulo their count.
    /// </summary>
    internal static void ShowIslets(RectTransform land, List<Image> islets, Sprite[] kinds, float height)
    {
        while (islets.Count < s_islets.Length) islets.Add(Ui.Add(land, () => Ui.Image(null)).With(islet => islet.Transform.SetAsFirstSibling()));
        for (var i = 0; i < s_islets.Length; i++)
        {
            // The x is in units of the map, but y is a share of the height: 0.24 on a land 3590
            // high gives about 862 from the bottom.
            var (x, y, size) = s_islets[i];
            islets[i].Sprite = kinds[i % kinds.Length];
            StandAt(islets[i].Size(size, size).Rect, new(x, y * height));
        }
    }

    static Land Draw(CampaignActTemplate act, List<CampaignNodeTemplate> nodes, Vector2 size)
    {
        // Places count up from the bottom, the picture down from the top: on a height of 3590 a
        // place at 300 is drawn at 3290.
        Vector2 OnPicture(Vector2 place) => new(place.X, size.Y - place.Y);
        // Roads start from the same PlaceOf as the places, so both meet. Columns are centred on
        // the width: if the greatest x is 3, column 0 stands at 621 - 1.5 * 270 = 216 and column 3
        // at 1026.
        var roads = CampaignMapNodeLWGenerator.GenerateActGraph([.. nodes.Select(node => ((CampaignNodeTemplate?)node, PlaceOf(node)))]);
        var goal = nodes.Find(node => node.IsLastPrimaryNode()) ?? nodes[^1];
        return new(act.Icon.SpriteId, size, [.. nodes.Select(node => OnPicture(PlaceOf(node)))], [.. roads.Select(road => road.Select(OnPicture).ToArray())], OnPicture(PlaceOf(goal)), act.ActId.Number);
    }

    static List<CampaignNodeTemplate> NodesOf(CampaignActTemplate act) => App.Binder.DynamicConfig.ConfigCampaignV2.GetCampaignNodesForAct(act.ActId)!;

    /// <summary>From the lower left of the land.</summary>
    static Vector2 PlaceOf(CampaignNodeTemplate node) => new(
        Width / 2 + ((node.NodeGridPosition?.x ?? 0) - MathF.Ceiling(NodesOf(node.Act).Max(other => other.NodeGridPosition?.x ?? 0)) / 2) * NodeSpacingAcross,
        ((node.NodeGridPosition?.y ?? 0) + 1) * NodeSpacing);

    /// <summary>
    /// Pivot and position are set after the anchoring, so the given place is where the middle of
    /// the thing comes to stand, whatever its size.
    /// </summary>
    internal static void StandAt(RectTransform thing, Vector2 place)
    {
        thing.At(Align.LowerLeft);
        (thing.Pivot, thing.AnchoredPosition) = (new(0.5f), place);
    }

    /// <summary>
    /// The icon points up, so a turn of 90 makes it point left and -90 right.
    /// </summary>
    internal static PrettyButton Arrow(Action onClick, float turn) =>
        Ui.IconButton("icon_mini_arrow_up", onClick, size: 110).With(button => button.Icon!.Transform.LocalEuler = new(0, 0, turn));
}
