namespace Engine;

/// <summary>
/// A sheet of interface elements. It lies in front of its camera and fills what that sees, or, without a camera, on top
/// of everything. Elements are drawn in the order of the hierarchy; a canvas below another one is drawn at its place in
/// that order, unless it overrides the sorting.
/// </summary>
public sealed class Canvas : Renderer
{
    static readonly List<Canvas> s_live = [];

    readonly List<Item> m_items = [];
    bool m_isOrderStale = true;

    static Canvas() => Host.Hook(Phase.Layout, LayOut);

    /// <summary>One step of the drawing order: an element, or a whole canvas within this one.</summary>
    readonly record struct Item(Graphic? Graphic, Canvas? Canvas);

    public RectTransform Rect => (RectTransform)Transform;
    public Camera? WorldCamera { get; set; }

    /// <summary>How far in front of its camera a canvas lies.</summary>
    public float PlaneDistance { get; set; } = 10;

    /// <summary>Below another canvas: whether <see cref="Renderer.Order"/> counts instead of the place in the hierarchy.</summary>
    public bool OverridesSorting { get; set { field = value; MarkOrder(Parent); } }

    /// <summary>Pixels of the screen for one unit.</summary>
    public float ScaleFactor { get => Root.m_scale; set => m_scale = value; }
    float m_scale = 1;

    public Canvas? Parent { get; private set; }
    public Canvas Root => Parent?.Root ?? this;

    internal static ListView<Canvas> Live => new(s_live);
    internal bool IsDrawnAlone => Parent == null || OverridesSorting;
    protected internal override bool IsOnTop => Root.WorldCamera == null;

    /// <summary>The canvas that an element belongs to: the nearest one on its way up.</summary>
    public static Canvas? Of(Transform? place)
    {
        for (; place != null; place = place.Parent)
            if (place is RectTransform && place.Object.Get<Canvas>() is { } found) return found;
        return null;
    }

    /// <summary>Brings sizes and layout up to date at once, for those who need them within the frame.</summary>
    public static void ForceUpdate() => LayOut();

    protected internal override void OnCreate()
    {
        if (Transform is not RectTransform) throw new InvalidOperationException($"The canvas of \"{Object.Name}\" needs a RectTransform.");
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        s_live.Add(this);
        FindParent();
        Fit();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        s_live.Remove(this);
        MarkOrder(Parent);
    }

    protected internal override void OnParentChanged() => FindParent();

    protected internal override void Draw(Batch batch)
    {
        if (IsDrawnAlone && batch.Camera == Root.WorldCamera && (Parent == null || Parent.IsShown)) DrawElements(batch);
    }

    internal bool IsShown => IsLive && (Parent == null || Parent.IsShown);

    internal static void MarkOrder(Canvas? canvas)
    {
        if (canvas != null) canvas.m_isOrderStale = true;
    }

    /// <summary>Adds the elements under a point of the screen to a list, topmost first.</summary>
    internal void HitTest(Vector2 screenPoint, List<PointerHit> hits)
    {
        FreshenOrder();
        var (origin, direction) = RayTo(screenPoint);
        for (var i = m_items.Count - 1; i >= 0; i--)
        {
            var (graphic, canvas) = m_items[i];
            if (canvas is { IsDrawnAlone: false, IsLive: true } && canvas.Object.Get<Raycaster>() is not { Enabled: false }) canvas.HitTest(screenPoint, hits);
            if (graphic is not { IsLive: true, TakesPointer: true } || graphic.Group is { BlocksPointerInAll: false }) continue;
            if (!graphic.Rect.Hit(origin, direction, out var local) || !graphic.IsHitAt(local)) continue;
            if (graphic.Mask != null && !graphic.Mask.Shows(origin, direction)) continue;
            hits.Add(new(graphic.Object, graphic.Rect, this));
        }
    }

    internal (Vector3 Origin, Vector3 Direction) RayTo(Vector2 screenPoint) =>
        Root.WorldCamera is { } camera ? camera.ScreenRay(screenPoint) : (new Vector3(screenPoint, -1000), Vector3.UnitZ);

    /// <summary>Where a point of the world is on the screen, in pixels.</summary>
    public Vector2 ToScreen(Vector3 world)
    {
        if (Root.WorldCamera is { } camera) world = camera.WorldToScreen(world);
        return new(world.X, world.Y);
    }

    static void LayOut()
    {
        Atlas.FreeRetired();
        for (var i = 0; i < s_live.Count; i++) s_live[i].Fit();
        Layout.Run();
    }

    void FindParent()
    {
        MarkOrder(Parent);
        Parent = Of(Transform.Parent);
        MarkOrder(Parent);
    }

    /// <summary>Makes a root canvas as large as the screen and puts it before its camera.</summary>
    void Fit()
    {
        if (Parent != null) return;
        Object.Get<CanvasScaler>()?.Scale(this);
        var rect = Rect;
        var pixels = new Vector2(WorldCamera?.PixelWidth ?? Screen.Width, WorldCamera?.PixelHeight ?? Screen.Height);
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0.5f);
        rect.SizeDelta = pixels / m_scale;

        var place = new Vector3(pixels / 2, 0);
        var scale = m_scale;
        var turn = Quaternion.Identity;
        if (WorldCamera is { } camera)
        {
            var height = 2 * (camera.IsOrthographic ? camera.OrthographicSize : PlaneDistance * MathF.Tan(camera.FieldOfView * MathF.PI / 360));
            scale = height / rect.SizeDelta.Y;
            place = camera.Transform.Position + camera.Transform.Forward * PlaneDistance;
            turn = camera.Transform.Rotation;
        }
        if (Vector3.DistanceSquared(rect.Position, place) > 1e-8f) rect.Position = place;
        if (rect.Rotation != turn) rect.Rotation = turn;
        var wanted = new Vector3(scale) / (rect.Parent?.WorldScale ?? Vector3.One);
        if (rect.LocalScale != wanted) rect.LocalScale = wanted;
    }

    void DrawElements(Batch batch)
    {
        FreshenOrder();
        var scale = ScaleFactor;
        foreach (var (graphic, canvas) in m_items)
        {
            if (graphic != null)
            {
                try { Draw(graphic, batch, scale); }
                catch (Exception fault) { Log.Exception(fault, graphic.Describe(), graphic.Object); }
            }
            else if (canvas is { IsLive: true, IsDrawnAlone: false }) canvas.DrawElements(batch);
        }
        if (IsDrawnAlone) batch.Clip(null);
    }

    void Draw(Graphic graphic, Batch batch, float scale)
    {
        if (!graphic.IsLive) return;
        var alpha = graphic.Group?.AlphaInAll ?? 1;
        if (alpha <= 0.002f) return;
        var quads = graphic.Freshen(scale);
        if (quads.Count == 0) return;
        var world = graphic.Transform.World;
        if (graphic.Mask is { } mask)
        {
            var shown = mask.PixelsIn(this);
            var own = PixelsOf(quads.Min, quads.Max, world);
            var seen = shown.Intersect(own);
            if (seen.Width <= 0 || seen.Height <= 0) return;
            // Most elements lie wholly inside: they go on with whatever clip holds, so that they share a draw.
            if (seen != own) batch.Clip(shown);
            else if (batch.CurrentClip != shown) batch.Clip(null);
        }
        else batch.Clip(null);
        quads.Draw(batch, world, alpha, graphic.Material);
    }

    internal Rect PixelsOf(Vector2 min, Vector2 max, in Matrix4x4 world)
    {
        var a = ToScreen(Vector3.Transform(new Vector3(min, 0), world));
        var b = ToScreen(Vector3.Transform(new Vector3(max, 0), world));
        var c = ToScreen(Vector3.Transform(new Vector3(min.X, max.Y, 0), world));
        var d = ToScreen(Vector3.Transform(new Vector3(max.X, min.Y, 0), world));
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        return new(low.X, low.Y, MathF.Max(MathF.Max(a.X, b.X), MathF.Max(c.X, d.X)) - low.X, MathF.Max(MathF.Max(a.Y, b.Y), MathF.Max(c.Y, d.Y)) - low.Y);
    }

    void FreshenOrder()
    {
        if (!m_isOrderStale) return;
        m_isOrderStale = false;
        m_items.Clear();
        Collect(Transform, Transform.Parent?.Object.GetInParents<Mask>(), Transform.Parent?.Object.GetInParents<CanvasGroup>());
    }

    void Collect(Transform place, Mask? mask, CanvasGroup? group)
    {
        var owner = place.Object;
        if (!owner.ActiveSelf) return;
        var below = mask;
        foreach (var component in owner.Components)
        {
            switch (component)
            {
                case Canvas canvas when canvas != this:
                    MarkOrder(canvas);
                    m_items.Add(new(null, canvas));
                    return;
                case CanvasGroup own: (own.Above, group) = (group, own); break;
                case Mask own: (own.Above, below) = (mask, own); break;
            }
        }
        foreach (var component in owner.Components)
        {
            if (component is not Graphic graphic) continue;
            graphic.Mask = mask;
            graphic.Group = group;
            m_items.Add(new(graphic, null));
        }
        foreach (var child in place.Children) Collect(child, below, group);
    }
}

/// <summary>What lies under a pointer.</summary>
public readonly record struct PointerHit(SceneObject Object, RectTransform Rect, Canvas Canvas);
