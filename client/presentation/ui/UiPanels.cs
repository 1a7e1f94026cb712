namespace View;

public static partial class Ui
{
    const float PopupWidth = 1040, PopupMargin = 52;

    /// <summary>From the middle of the window, and beyond half a column.</summary>
    const float MiddleOfWideBoard = 600, HalfWideBoard = 329;

    /// <summary>A panel: its parts stand in a column.</summary>
    public static LinearLayout Panel(params ReadOnlySpan<Element> parts) => On(Skins.Panel(Tone.Navy), Column(24, parts).Padding(40, 40));

    /// <summary>The panel of a whole screen, below its name and above its button.</summary>
    public static LinearLayout Board(params ReadOnlySpan<Element> parts) => Panel(parts).Broaden(660, inset: 146, below: 220, above: 130);

    /// <summary>The same with a stage, which has the upper third of a slim window and the left of a wide one.</summary>
    /// <param name="figure">As high as the picture of who stands there.</param>
    /// <param name="up">For who is small.</param>
    public static Element[] StageAndBoard(string title, float figure, float up, params ReadOnlySpan<Element> parts)
    {
        const float Stage = 580, Larger = 1.7f;
        return
        [
            Glow(Tone.Gold, 1000, 0.35f).Arranged(static (light, isWide) => light.At(Align.Up, MiddleOfStage(isWide).X, MiddleOfStage(isWide).Y - 500)),
            Avatar(figure).Arranged((picture, isWide) =>
            {
                var size = isWide ? Larger : 1;
                picture.Tall(figure * size).At(Align.Up, MiddleOfStage(isWide).X, MiddleOfStage(isWide).Y - (up + figure / 2) * size);
            }),
            Panel(parts).Arranged(static (panel, isWide) =>
            {
                if (isWide) panel.Fill(MiddleOfWideBoard - HalfWideBoard, 220, -MiddleOfWideBoard - HalfWideBoard, 130);
                else panel.Fill(20, 220, 20, 130 + Stage);
            }),
            Plate(title).Arranged(static (plate, isWide) => plate.At(Align.Up, isWide ? MiddleOfWideBoard : 0, isWide ? 70 : 70 + Stage)),
        ];
    }

    /// <summary>The sign of the card that is shown on the stage.</summary>
    public static Image StageSign() =>
        Icon(null, 190).Arranged(static (sign, isWide) => sign.At(Align.Up, MiddleOfStage(isWide).X + (isWide ? 0 : 440), MiddleOfStage(isWide).Y - (isWide ? 690 : 100))).Hidden();

    /// <summary>Stands below the board beside a stage, so far right of its middle.</summary>
    public static T BelowBoard<T>(this T button, float x = 0) where T : Component => button.Arranged((button, isWide) => button.At(Align.Down, x + (isWide ? MiddleOfWideBoard : 0), 50));

    static Vector2 MiddleOfStage(bool isWide) => isWide ? new(-970, 1180) : new(0, 375);

    /// <summary>Fills the column but for what lies below and above. In a wide window the panel reaches so far beyond both sides, and all on it grows with it; the inset makes up for that.</summary>
    internal static LinearLayout Broaden(this LinearLayout panel, float beyond, float inset, float below, float above) => panel.Arranged((panel, isWide) =>
    {
        panel.Transform.LocalScale = new(isWide ? 1.2f : 1);
        if (isWide) panel.Fill(-beyond, below + inset, -beyond, above + inset);
        else panel.Fill(20, below, 20, above);
    });

    /// <summary>A card on a panel: its parts stand in a row.</summary>
    public static LinearLayout Card(params ReadOnlySpan<Element> parts) => Card(Tone.Navy, parts);
    public static LinearLayout Card(Tone tone, params ReadOnlySpan<Element> parts) => On(Skins.Card(tone), Row(24, parts).Padding(24, 20));

    /// <summary>A hollow for what is listed, typed or counted.</summary>
    public static LinearLayout Well(params ReadOnlySpan<Element> parts) => On(Skins.Well(Tone.Navy), Column(16, parts).Padding(20, 20));

    /// <summary>A window in the middle, with a name and, if it can be left, a cross. Its menu darkens what lies behind.</summary>
    public static LinearLayout Popup(string title, Action? onClose, params ReadOnlySpan<Element> parts) => Popup(Heading(InCapitals(title)), onClose, parts);

    /// <summary>The same for a name that changes.</summary>
    public static LinearLayout Popup(Text title, Action? onClose, params ReadOnlySpan<Element> parts) => Frame(title, onClose, Panel(parts).Width(PopupWidth));

    /// <summary>A popup of two halves. In a wide window they stand side by side, so that more is seen of both, and larger.</summary>
    public static LinearLayout BroadPopup(string title, Action? onClose, LayoutGroup upper, LayoutGroup lower) => BroadPopup(Heading(InCapitals(title)), onClose, upper, lower);

    public static LinearLayout BroadPopup(Text title, Action? onClose, LayoutGroup upper, LayoutGroup lower)
    {
        var width = PopupWidth - 2 * PopupMargin;
        return Frame(title, onClose, Panel(upper.Width(width), lower.Width(width)).Abreast(48));
    }

    /// <summary>What stands in a column stands side by side, so far apart, while the window is wide.</summary>
    internal static LinearLayout Abreast(this LinearLayout column, float gap)
    {
        var slimGap = column.Spacing;
        return column.Arranged((column, isWide) => (column.IsVertical, column.Spacing) = (!isWide, isWide ? gap : slimGap));
    }

    static LinearLayout Frame(Text title, Action? onClose, LinearLayout window)
    {
        window.Padding = new(PopupMargin, PopupMargin, PopupMargin, 118);
        Put(window.At(Align.Center).Transform, Plate(title).At(Align.Up, 0, -46));
        if (onClose != null)
        {
            var isOnlyRead = window.Object.GetInChildren<Button>(Search.All) == null;
            Put(window.Transform, CloseButton(onClose).With(close => close.IsOnEnter = isOnlyRead));
        }
        window.Object.Add<Magnifier>();
        WidenAnswers(window);
        return window;
    }

    /// <summary>What answers a popup is a broad button, however short its word.</summary>
    static void WidenAnswers(LinearLayout column)
    {
        const float Least = 340;
        foreach (var part in column.Transform.Children)
            if (part.Object.Get<LinearLayout>() is { IsVertical: true } inner && part.Object.Get<PrettyButton>() == null) WidenAnswers(inner);
            else if (part.Object.Get<PrettyButton>() is { Text: not null } && part.Object.GetOrAdd<LayoutElement>() is { MinWidth: < 0 } wish) wish.MinWidth = Least;
    }

    /// <summary>Darkens what lies behind, and keeps it from being touched.</summary>
    public static Image Shade(float strength = 0.72f) => Fill(Color.Hex("060a20").WithAlpha(strength)).OverWindow();

    /// <summary>A wooden sign with a name, framed in gold, for the upper edge of panels.</summary>
    public static LinearLayout Plate(string title, Tone? tone = null) => Plate(Heading(InCapitals(title)), tone);

    public static LinearLayout Plate(Text name, Tone? tone = null)
    {
        tone ??= Tone.Gold;
        // A long name stays clear of the buttons beside it.
        name.Sized(56).Within(740);
        name.OutlineColor = name.ShadowColor = tone.Dark;
        return On(Skins.Sign(tone), Row(name).Padding(64, 14));
    }

    /// <summary>A bubble that explains or speaks; its point hangs from its lower edge, at that share of its width.</summary>
    public static LinearLayout Bubble(float point, params ReadOnlySpan<Element> parts)
    {
        var bubble = On(Skins.Card(Tone.Royal), Column(14, parts).Padding(36, 28));
        var tip = Image(Skins.Tip(Tone.Royal)).At(Align.Down, 0, -41);
        tip.Object.Add<BubbleTip>().Point(point, isBelow: false);
        Put(bubble.Transform, tip);
        return bubble;
    }

    /// <summary>What lies behind a whole screen: a place of <see cref="Scenery"/>, dim and soft; by itself the camp.</summary>
    public static Image Backdrop(Sprite? place = null)
    {
        var backdrop = Image(place ?? Scenery.Camp).Tinted(Color.Hex("c8c8d8")).OverWindow();
        (backdrop.KeepsAspect, backdrop.Covers) = (false, true);
        return backdrop;
    }

    /// <summary>A thin line between parts.</summary>
    public static Image Divider() => Fill(Tone.Navy.Light.WithAlpha(0.25f)).Height(4).Wide();

    /// <summary>A list that can be longer than its window.</summary>
    public static ScrollView Scroll(params ReadOnlySpan<Element> parts) => Scroll(20, parts);
    public static ScrollView Scroll(float spacing, params ReadOnlySpan<Element> parts) => Scroll(Column(spacing, parts).Padding(0, 16), true);

    /// <summary>As high as what it lists, but no higher than that: a longer list scrolls.</summary>
    public static ScrollView UpTo(this ScrollView view, float height)
    {
        view.Object.Add(new ListHeight { View = view, Most = height });
        return view.Wide();
    }

    /// <summary>Moves a list until an entry stands as near to the middle as can be; pointing at something begins with this.</summary>
    public static void ScrollTo(this ScrollView view, RectTransform entry, bool instant = false)
    {
        Canvas.ForceUpdate();
        var (content, window) = (view.Content!, view.Viewport);
        var middle = content.InversePoint(entry.Middle);
        var place = new Vector2(middle.X - content.Rect.X, middle.Y - content.Rect.Y);
        var from = view.NormalizedPosition;
        var to = Vector2.Clamp((place - window.Size / 2) / Vector2.Max(content.Size - window.Size, Vector2.One), Vector2.Zero, Vector2.One);
        view.Stop();
        if (instant || !view.Object.ActiveInHierarchy) view.NormalizedPosition = to;
        else PartMover.Of(view).Begin(PartMover.Kind.Place, 0.2f, 0, share => view.NormalizedPosition = from + (to - from) * share, Easing.Function.OUT_CUBIC);
    }

    internal static ScrollView Scroll(LinearLayout content, bool isVertical)
    {
        var place = Make("Scroll");
        place.Object.Add<HitArea>();
        place.Object.Add<Mask>();
        Put(place, content);
        var view = place.Object.Add<ScrollView>();
        (view.IsVertical, view.IsHorizontal, view.Content) = (isVertical, !isVertical, content.Rect);
        // The content spans the window across and is as long as its parts.
        var fitter = content.Object.Get<SizeFitter>()!;
        (fitter.Horizontal, fitter.Vertical) = isVertical ? (Fit.None, Fit.Preferred) : (Fit.Preferred, Fit.None);
        (content.Rect.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = isVertical
            ? (new Vector2(0, 1), new Vector2(1, 1), new Vector2(0.5f, 1))
            : (new Vector2(0, 0), new Vector2(0, 1), new Vector2(0, 0.5f));
        (content.Rect.SizeDelta, content.Rect.AnchoredPosition) = (default, default);
        if (isVertical) AddEdges(place, view);
        return view.Grow();
    }

    static void AddEdges(RectTransform place, ScrollView view)
    {
        var edges = place.Object.Add(new ScrollEdges { View = view, Above = Edge().Top(), Below = Edge().Bottom() });
        edges.Above.Rect.Pivot = new(0.5f, 0);
        edges.Above.Rect.LocalScale = new(1, -1, 1);
        Put(place, edges.Above, edges.Below);

        static Image Edge()
        {
            var edge = Image(Skins.Fading).Tinted(Tone.Navy.Dark.WithAlpha(0.8f)).Height(60);
            edge.KeepsAspect = false;
            return edge;
        }
    }

    static LinearLayout On(Sprite surface, LinearLayout parts)
    {
        var image = parts.Object.Add<Image>();
        (image.Sprite, image.Type) = (surface, ImageType.NinePart);
        return parts;
    }
}

/// <summary>The point of a bubble. It hangs from the lower edge, or stands on the upper one when the bubble is below what it speaks of.</summary>
sealed class BubbleTip : Component
{
    const float Corner = 0.08f, Outside = 41;

    /// <summary>From 0, the left corner, to 1.</summary>
    public void Point(float share, bool isBelow)
    {
        var rect = (RectTransform)Transform;
        var edge = isBelow ? 1 : 0;
        (rect.AnchorMin, rect.AnchorMax) = (new(Math.Clamp(share, Corner, 1 - Corner), edge), new(Math.Clamp(share, Corner, 1 - Corner), edge));
        rect.AnchoredPosition = new(0, isBelow ? Outside : -Outside);
        rect.Pivot = new(0.5f, 0);
        rect.LocalScale = new(1, isBelow ? -1 : 1, 1);
    }
}

/// <summary>Asks for as much height as a list needs, within limits.</summary>
sealed class ListHeight : Component, ILayoutElement, ILayoutController
{
    public required ScrollView View { get; init; }
    public required float Most { get; init; }

    float ILayoutElement.Min(int axis) => ((ILayoutElement)this).Preferred(axis);
    float ILayoutElement.Preferred(int axis) => axis == 0 ? -1 : MathF.Min(Layout.Preferred(View.Content!, 1), Most);
    float ILayoutElement.Flexible(int axis) => -1;

    /// <summary>The list places its entries itself; what it holds decides about the window all the same.</summary>
    void ILayoutController.Arrange(int axis) { }
}

/// <summary>Darkens the ends beyond which a list goes on.</summary>
sealed class ScrollEdges : Component
{
    public required ScrollView View { get; init; }
    public required Image Above { get; init; }
    public required Image Below { get; init; }

    protected override void OnAfterFrame()
    {
        var isLong = View.Content!.Height > View.Viewport.Height + 1;
        Above.Enabled = isLong && View.VerticalPosition < 0.999f;
        Below.Enabled = isLong && View.VerticalPosition > 0.001f;
    }
}

/// <summary>Lets a window stand larger on a small screen, where its words would be hard to read, as far as there is room.</summary>
sealed class Magnifier : Component
{
    /// <summary>Pixels a unit at which all words are read with ease.</summary>
    const float Legible = 0.43f;

    const float Most = 1.25f;

    /// <summary>What stays free around it: its sign and its cross lie over its edges, and the player's purse above it.</summary>
    static readonly Vector2 s_margin = new(120, 320);

    protected override void OnAfterFrame() => Transform.LocalScale = new(For(((RectTransform)Transform).Size));

    /// <summary>How much larger something of that size may stand.</summary>
    public static float For(Vector2 size)
    {
        var unit = MathF.Min(Screen.Width / CustomCanvasScaler.REFERENCE_SCREEN_SIZE.X, Screen.Height / CustomCanvasScaler.REFERENCE_SCREEN_SIZE.Y);
        var room = (new Vector2(Screen.Width, Screen.Height) / unit - s_margin) / Vector2.Max(size, Vector2.One);
        return Math.Clamp(MathF.Min(Legible / unit, MathF.Min(room.X, room.Y)), 1, Most);
    }
}
