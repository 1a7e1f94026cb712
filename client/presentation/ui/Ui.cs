namespace View;

/// <summary>Anything that can stand in a screen: an object, or a component that stands for its object.</summary>
public readonly struct Element(SceneObject? thing)
{
    public SceneObject? Object => thing;
    public static implicit operator Element(SceneObject thing) => new(thing);
    public static implicit operator Element(Component part) => new(part.Object);
    public static implicit operator Element(Transform place) => new(place.Object);
}

/// <summary>
/// The words in which screens are written. Each makes one part of a screen and gives back what the screen will want to
/// hold; parts stand in each other as they stand on the screen, from top to bottom and from back to front. Where a part
/// stands and how large it is, the words of <see cref="Placing"/> say.
/// </summary>
public static partial class Ui
{
    public const int Layer = 4;

    /// <summary>
    /// A whole screen. Its behaviour is made first, so that the parts can be given to its fields. In a wide window the parts
    /// keep their column in the middle; backdrops and shades fill the window. What menus show stands below the bar of resources.
    /// </summary>
    public static SceneObject Screen<T>(Func<T, Element[]> parts) where T : Component, new()
    {
        var screen = Make(typeof(T).Name).Object.Add<T>();
        RectTransform? column = null;
        foreach (var part in parts(screen))
        {
            if (part.Object?.Get<SpansWindow>() != null)
            {
                Put(screen.Transform, part);
                column = null;
                continue;
            }
            if (column == null) Put(screen.Transform, column = MiddleColumn(screen is MenuContent ? ResourceHud.Height : 0));
            Put(column, part);
        }
        return screen.Fill().Object;
    }

    /// <summary>A small screen that a tooltip menu hangs on what it explains.</summary>
    public static SceneObject Tooltip<T>(Func<T, Element[]> parts) where T : Component, new() => Part<T>(screen => [Bubble(0.5f, parts(screen))]).Object;

    /// <summary>A piece with behaviour of its own, as large as what it is made of: a cell, a badge, a counter.</summary>
    public static T Part<T>(Func<T, Element[]> parts) where T : Component, new()
    {
        var part = Owned(parts);
        part.Object.Add<StackLayout>().Expands = true;
        return part.Fitted();
    }

    internal static RectTransform MiddleColumn(float top = 0)
    {
        var column = Make("Column");
        (column.AnchorMin, column.AnchorMax) = (new(0.5f, 0), new(0.5f, 1));
        (column.SizeDelta, column.AnchoredPosition) = (new(CustomCanvasScaler.REFERENCE_SCREEN_SIZE.X, -top), new(0, -top / 2));
        return column;
    }

    static T Owned<T>(Func<T, Element[]> parts) where T : Component, new()
    {
        var owner = Make(typeof(T).Name).Object.Add<T>();
        Put(owner.Transform, parts(owner));
        return owner;
    }

    /// <summary>Shows parts on a canvas of their own, on top of all others, and lets them answer the pointer.</summary>
    public static Canvas Show(Func<Element[]> parts, int order = 0, Transform? parent = null)
    {
        if (!EventSystem.Current.Exists()) new SceneObject("Events").Add<EventSystem>();
        return SceneObject.Build(() =>
        {
            var place = Make("Canvas");
            place.Object.Add<CustomCanvasScaler>();
            place.Object.Add<Canvas>().Order = order;
            return Put(place, parts()).Object;
        }, parent).Get<Canvas>()!;
    }

    /// <summary>Adds parts to a place that is on the screen already.</summary>
    public static T Add<T>(Transform parent, Func<T> part) where T : Component
    {
        T? made = null;
        SceneObject.Build(() => (made = part()).Object, parent);
        return made!;
    }

    /// <summary>Parts over one another, in the middle or where they are placed; as large as the largest that is not.</summary>
    public static StackLayout Stack(params ReadOnlySpan<Element> parts)
    {
        var stack = Put(Make("Stack"), parts).Object.Add<StackLayout>();
        stack.ChildAlign = Align.Center;
        return stack.Fitted();
    }

    public static LinearLayout Column(params ReadOnlySpan<Element> parts) => Line(true, 20, parts);
    public static LinearLayout Column(float spacing, params ReadOnlySpan<Element> parts) => Line(true, spacing, parts);
    public static LinearLayout Column(float top, float spacing, params ReadOnlySpan<Element> parts) => Line(true, spacing, parts).Top(top);
    public static LinearLayout Row(params ReadOnlySpan<Element> parts) => Line(false, 20, parts);
    public static LinearLayout Row(float spacing, params ReadOnlySpan<Element> parts) => Line(false, spacing, parts);

    /// <summary>Cells of one size, so many in a row.</summary>
    public static GridLayout Grid(int columns, Vector2 cell, float spacing, params ReadOnlySpan<Element> parts)
    {
        var grid = Put(Make("Grid"), parts).Object.Add<GridLayout>();
        (grid.CellSize, grid.Spacing, grid.LineLength, grid.ChildAlign) = (cell, new(spacing), columns, Align.Up);
        return grid.Fitted();
    }

    /// <summary>Empty room that pushes its neighbours apart.</summary>
    public static RectTransform Space() => Make("Space").Grow();
    public static RectTransform Space(float length) => Make("Space").Size(length, length);

    public static Image Image(Sprite? sprite, float size = 0)
    {
        var image = Make(sprite?.Name ?? "Image").Object.Add<Image>();
        (image.Sprite, image.Type, image.KeepsAspect, image.TakesPointer) = (sprite, ImageType.NinePart, true, false);
        if (size > 0) image.Size(size, size);
        else if (sprite != null) image.SetNativeSize();
        return image;
    }

    /// <summary>An icon of the atlases by its name.</summary>
    public static Image Icon(string? name = null, float size = 96) => Image(name == null ? null : Sprites.Find(name), size);

    /// <summary>What a camera or the network draws.</summary>
    public static RawImage Picture(Texture? texture = null)
    {
        var picture = Make("Picture").Object.Add<RawImage>();
        (picture.Texture, picture.TakesPointer) = (texture, false);
        return picture;
    }

    /// <summary>A plain colour.</summary>
    public static Image Fill(Color color)
    {
        var fill = Make("Fill").Object.Add<Image>();
        fill.Color = color;
        return fill;
    }

    /// <summary>Catches clicks for what lies in front of it and hides nothing.</summary>
    public static HitArea HitArea() => Make("Hit area").Object.Add<HitArea>().Fill();

    internal static RectTransform Make(string name)
    {
        var made = RectTransform.Make(name);
        made.Object.Layer = Layer;
        return made;
    }

    static LinearLayout Line(bool isVertical, float spacing, ReadOnlySpan<Element> parts)
    {
        var line = Put(Make(isVertical ? "Column" : "Row"), parts).Object.Add<LinearLayout>();
        (line.IsVertical, line.Spacing) = (isVertical, spacing);
        line.ChildAlign = isVertical ? Align.Up : Align.Left;
        return line.Fitted();
    }

    internal static RectTransform Put(Transform parent, params ReadOnlySpan<Element> parts)
    {
        foreach (var part in parts) part.Object?.Transform.SetParent(parent, keepWorld: false);
        return (RectTransform)parent;
    }

    /// <summary>As large as its content, unless a layout group says otherwise.</summary>
    static T Fitted<T>(this T part) where T : Component
    {
        var fitter = part.Object.GetOrAdd<SizeFitter>();
        (fitter.Horizontal, fitter.Vertical) = (Fit.Preferred, Fit.Preferred);
        return part;
    }
}

/// <summary>Marks parts of a screen that fill the whole window, however wide it is.</summary>
sealed class SpansWindow : Component;

/// <summary>Says where a part stands and how large it is; each word gives the part back.</summary>
public static class Placing
{
    /// <summary>So large, wherever it stands. A length of 0 is left to the content.</summary>
    public static T Size<T>(this T part, float width, float height) where T : Component
    {
        Place(part).Size(width, height);
        return part;
    }

    public static RectTransform Size(this RectTransform place, float width, float height)
    {
        var wish = place.Object.GetOrAdd<LayoutElement>();
        var fitter = place.Object.Get<SizeFitter>();
        if (width > 0)
        {
            wish.PreferredWidth = wish.MinWidth = width;
            wish.FlexibleWidth = MathF.Min(wish.FlexibleWidth, 0);
            place.Resize(0, width);
            if (fitter != null) fitter.Horizontal = Fit.None;
        }
        if (height > 0)
        {
            wish.PreferredHeight = wish.MinHeight = height;
            place.Resize(1, height);
            if (fitter != null) fitter.Vertical = Fit.None;
        }
        return place;
    }

    public static T Width<T>(this T part, float width) where T : Component => part.Size(width, 0);
    public static T Height<T>(this T part, float height) where T : Component => part.Size(0, height);

    /// <summary>Takes the room that its neighbours leave.</summary>
    public static T Grow<T>(this T part, float share = 1) where T : Component
    {
        Place(part).Grow(share);
        return part;
    }

    public static RectTransform Grow(this RectTransform place, float share = 1)
    {
        var wish = place.Object.GetOrAdd<LayoutElement>();
        (wish.FlexibleWidth, wish.FlexibleHeight) = (share, share);
        return place;
    }

    /// <summary>In a column: as wide as it.</summary>
    public static T Wide<T>(this T part) where T : Component
    {
        Place(part).Object.GetOrAdd<LayoutElement>().FlexibleWidth = 1;
        return part;
    }

    /// <summary>Hangs the part at one of the nine points of what it stands in, so far inwards from there.</summary>
    public static T At<T>(this T part, Align point, float x = 0, float y = 0) where T : Component
    {
        Place(part).At(point, x, y);
        return part;
    }

    public static RectTransform At(this RectTransform place, Align point, float x = 0, float y = 0)
    {
        var at = point.Point();
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (at, at, at);
        place.AnchoredPosition = new(at.X > 0.75f ? -x : x, at.Y > 0.75f ? -y : y);
        place.Object.GetOrAdd<LayoutElement>().IsIgnored = true;
        return place;
    }

    /// <summary>As large as what it stands in, less a margin.</summary>
    public static T Fill<T>(this T part, float margin = 0) where T : Component => part.Fill(margin, margin, margin, margin);

    public static T Fill<T>(this T part, float left, float bottom, float right, float top) where T : Component
    {
        Place(part).Fill(left, bottom, right, top);
        return part;
    }

    public static RectTransform Fill(this RectTransform place, float margin = 0) => place.Fill(margin, margin, margin, margin);

    public static RectTransform Fill(this RectTransform place, float left, float bottom, float right, float top)
    {
        if (place.Object.Get<SizeFitter>() is { } fitter) fitter.Horizontal = fitter.Vertical = Fit.None;
        place.Object.GetOrAdd<LayoutElement>().IsIgnored = true;
        return place.Stretch(left, bottom, right, top);
    }

    /// <summary>Over the whole window: in a wide one also beside the column in which screens stand.</summary>
    public static T OverWindow<T>(this T part) where T : Component
    {
        part.Object.GetOrAdd<SpansWindow>();
        return part.Fill();
    }

    /// <summary>Along the upper edge, from side to side.</summary>
    public static T Top<T>(this T part, float down = 0, float margin = 0) where T : Component => Along(part, 1, -down, margin);

    /// <summary>Along the lower edge, from side to side.</summary>
    public static T Bottom<T>(this T part, float up = 0, float margin = 0) where T : Component => Along(part, 0, up, margin);

    public static T Padding<T>(this T group, float sides, float ends) where T : LayoutGroup
    {
        group.Padding = new(sides, ends, sides, ends);
        return group;
    }

    /// <summary>Where the children stand when there is room to spare.</summary>
    public static T Gather<T>(this T group, Align align) where T : LayoutGroup
    {
        group.ChildAlign = align;
        return group;
    }

    public static T Named<T>(this T part, string name) where T : Component
    {
        part.Object.Name = name;
        return part;
    }

    public static T Tinted<T>(this T graphic, Color color) where T : Graphic
    {
        graphic.Color = color;
        return graphic;
    }

    public static T Hidden<T>(this T part, bool hidden = true) where T : Component
    {
        part.Object.ActiveSelf = !hidden;
        return part;
    }

    /// <summary>Arranges the part in one way while the window is wide, and in another while it is slim.</summary>
    public static T Arranged<T>(this T part, Action<T, bool> arrange) where T : Component
    {
        part.Object.Add(new WindowShape { Arrange = isWide => arrange(part, isWide) });
        return part;
    }

    /// <summary>Sets what has no word of its own.</summary>
    public static T With<T>(this T part, Action<T> set) where T : Component
    {
        set(part);
        return part;
    }

    static RectTransform Place(Component part) => (RectTransform)part.Transform;

    static T Along<T>(T part, float edge, float offset, float margin) where T : Component
    {
        var place = Place(part);
        if (place.Object.Get<SizeFitter>() is { } fitter) fitter.Horizontal = Fit.None;
        place.Object.GetOrAdd<LayoutElement>().IsIgnored = true;
        (place.AnchorMin, place.AnchorMax, place.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        (place.SizeDelta, place.AnchoredPosition) = (new(-2 * margin, place.SizeDelta.Y), new(0, offset));
        return part;
    }
}
