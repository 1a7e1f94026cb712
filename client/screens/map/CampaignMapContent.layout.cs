namespace View;

partial class CampaignMapContent
{
    /// <summary>Four places side by side leave room for the shore.</summary>
    const float NodeSpacing = 300, NodeSpacingAcross = 270, Width = 1242, HeadRoom = 190, FootRoom = 30;

    /// <summary>Beside the land, where only wide windows look: place and size.</summary>
    static readonly (float X, float Y, float Size)[] s_islets =
        [(-330, 0.24f, 300), (-820, 0.62f, 380), (-1180, 0.2f, 260), (-420, 0.88f, 220), (1600, 0.4f, 360), (2080, 0.76f, 300), (2330, 0.28f, 240), (1640, 0.92f, 240)];

    readonly List<CampaignMapNodeCell> m_nodeCells = [];
    readonly List<Image> m_islets = [];
    readonly Dictionary<int, (Land Land, Sprite Around, Sprite[] Islets)> m_lands = [];
    readonly List<Image> m_bands = [];
    Text m_title = null!, m_description = null!, m_progress = null!;
    Image m_around = null!, m_crown = null!, m_lock = null!, m_here = null!, m_hereIcon = null!;
    PrettyButton m_previous = null!, m_next = null!;
    RectTransform m_slide = null!, m_sheet = null!, m_land = null!;
    CanvasGroup m_fading = null!;
    ScrollView m_view = null!;
    float m_sideways;

    [Template("Assets/Menu/CampaignMapContent")]
    static SceneObject Layout() => Ui.Screen<CampaignMapContent>(screen =>
    [
        (screen.m_around = Ui.Image(null).OverWindow()).With(around => around.KeepsAspect = false),
        screen.MakeView().OverWindow(),
        Ui.Column(6,
            Ui.Plate(screen.m_title = Ui.Heading()),
            Ui.Row(14, screen.m_lock = Ui.Icon("icon_mini_lock", 48), screen.m_description = Ui.Label(), screen.m_crown = Ui.Icon("icon_mini_skully_gold", 56), screen.m_progress = Ui.Label().Heavy().Golden())).At(Align.Up, 0, 40),
        screen.m_previous = Arrow(screen.OnPrevious, 90).At(Align.UpperLeft, 36, 40),
        screen.m_next = Arrow(screen.OnNext, -90).At(Align.UpperRight, 36, 40),
    ]);

    CanvasGroup MakeView()
    {
        m_land = Ui.Make("Land").At(Align.Center, 0, (FootRoom - HeadRoom) / 2);
        m_here = Ui.Image(Skins.Disc(Tone.Gold), 104);
        Ui.Put(m_here.Transform, m_hereIcon = Ui.Icon("sprite4_icon_mystery_helmet", 84).At(Align.Center), Ui.Image(Skins.Tip(Tone.Gold)).At(Align.Down, 0, -34));
        m_here.Object.Add<UIElementPulse>().MaxScale = 1.12f;
        m_sheet = Ui.Put(Ui.Make("Sheet"), Ui.Put(m_land, m_here));
        m_slide = Ui.Put(Ui.Make("Layouts"), (m_view = Ui.Scroll(0, m_sheet)).Fill());
        m_fading = m_slide.Object.Add<CanvasGroup>();
        return m_fading;
    }

    void ShowLand(CampaignActTemplate act)
    {
        var nodes = App.Binder.DynamicConfig.ConfigCampaignV2.GetCampaignNodesForAct(act.ActId)!;
        m_sideways = Width / 2 - MathF.Ceiling(nodes.Max(node => node.NodeGridPosition?.x ?? 0)) * NodeSpacingAcross / 2;
        var size = new Vector2(Width, NodeSpacing * (MathF.Ceiling(nodes.Max(node => node.NodeGridPosition?.y ?? 0)) + 2) + 290);
        if (!m_lands.TryGetValue(act.ActId.Number, out var land)) m_lands[act.ActId.Number] = land = (Draw(act, nodes, size), Land.Around(act.Icon.SpriteId), [.. Enumerable.Range(0, 4).Select(kind => Land.Islet(act.Icon.SpriteId, kind))]);

        m_around.Sprite = land.Around;
        m_land.Size(size.X, size.Y);
        m_sheet.Size(size.X, MathF.Max(size.Y + HeadRoom + FootRoom, m_view.Viewport.Height - 34));
        ShowIslets(land.Islets, size.Y);
        while (m_bands.Count < land.Land.Bands.Count) m_bands.Add(Ui.Add(m_land, () => Ui.Image(null)).With(band => band.Transform.SetAsFirstSibling()));
        for (var i = 0; i < m_bands.Count; i++)
        {
            m_bands[i].Object.ActiveSelf = i < land.Land.Bands.Count;
            if (i >= land.Land.Bands.Count) continue;
            (m_bands[i].Sprite, m_bands[i].KeepsAspect) = (land.Land.Bands[i], false);
            m_bands[i].Size(land.Land.Bands[i].Size.X, land.Land.Bands[i].Size.Y).At(Align.Up, 0, i * Land.BandStep);
        }
    }

    void ShowIslets(Sprite[] kinds, float height)
    {
        while (m_islets.Count < s_islets.Length) m_islets.Add(Ui.Add(m_land, () => Ui.Image(null)).With(islet => islet.Transform.SetAsFirstSibling()));
        for (var i = 0; i < s_islets.Length; i++)
        {
            var (x, y, size) = s_islets[i];
            m_islets[i].Sprite = kinds[i % kinds.Length];
            StandAt(m_islets[i].Size(size, size).Rect, new(x, y * height));
        }
    }

    Land Draw(CampaignActTemplate act, List<CampaignNodeTemplate> nodes, Vector2 size)
    {
        Vector2 OnPicture(Vector2 place) => new(place.X, size.Y - place.Y);
        var roads = CampaignMapNodeLWGenerator.GenerateActGraph([.. nodes.Select(node => ((CampaignNodeTemplate?)node, PlaceOf(node)))]);
        var goal = nodes.Find(node => node.IsLastPrimaryNode()) ?? nodes[^1];
        return new(act.Icon.SpriteId, size, [.. nodes.Select(node => OnPicture(PlaceOf(node)))], [.. roads.Select(road => road.Select(OnPicture).ToArray())], OnPicture(PlaceOf(goal)), act.ActId.Number);
    }

    /// <summary>From the lower left of the land.</summary>
    Vector2 PlaceOf(CampaignNodeTemplate node) => new(m_sideways + (node.NodeGridPosition?.x ?? 0) * NodeSpacingAcross, ((node.NodeGridPosition?.y ?? 0) + 1) * NodeSpacing);

    static void StandAt(RectTransform thing, Vector2 place)
    {
        thing.At(Align.LowerLeft);
        (thing.Pivot, thing.AnchoredPosition) = (new(0.5f), place);
    }

    static PrettyButton Arrow(Action onClick, float turn) => Ui.IconButton("icon_mini_arrow_up", onClick, size: 110).With(button => button.Icon!.Transform.LocalEuler = new(0, 0, turn));
}
