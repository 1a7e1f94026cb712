namespace Engine;

public enum ImageType { Simple, NinePart, Filled }
public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>Shows a sprite: as it is, stretched between its edges, or only a part of it.</summary>
public class Image : Graphic, ILayoutElement
{
    public Sprite? Sprite { get; set => Set(ref field, value); }

    /// <summary>Shown in place of the sprite while it is set.</summary>
    public Sprite? OverrideSprite { get; set => Set(ref field, value); }
    public Sprite? ShownSprite => OverrideSprite ?? Sprite;

    public ImageType Type { get; set => Set(ref field, value); }
    public bool KeepsAspect { get; set => Set(ref field, value); }

    /// <summary>Keeps its shape and leaves no room empty: what is too long for it is cut off at both ends.</summary>
    public bool Covers { get; set => Set(ref field, value); }

    /// <summary>Whether a nine-part image fills its middle.</summary>
    public bool HasCenter { get; set => Set(ref field, value); } = true;

    /// <summary>How much larger than drawn the edges of a nine-part image are.</summary>
    public float BorderScale { get; set => Set(ref field, value); } = 1;

    public FillMethod FillMethod { get; set => Set(ref field, value); }

    /// <summary>The part of a filled image that shows, from 0 to 1.</summary>
    public float FillAmount { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Linear: fills from the right or the top. Radial: anticlockwise.</summary>
    public bool IsFillReversed { get; set => Set(ref field, value); }

    float ILayoutElement.Min(int axis) => -1;
    float ILayoutElement.Preferred(int axis) => ShownSprite is { } sprite && (Type == ImageType.Simple || sprite.Border.IsNone) ? sprite.Size[axis] : -1;
    float ILayoutElement.Flexible(int axis) => -1;

    public void SetNativeSize()
    {
        if (ShownSprite is { } sprite) Rect.Resize(sprite.Size);
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Redraw();
    }

    protected override void Fill(QuadList quads, float pixelsPerUnit)
    {
        if (Color.A <= 0) return;
        var rect = Rect.Rect;
        if (ShownSprite is not { } sprite)
        {
            quads.Use(Atlas.White.Texture);
            quads.Add(new(rect.X, rect.Y), new(rect.Right, rect.Top), Atlas.White.Uv, Color.Packed);
            Cut(quads, rect);
            return;
        }
        if (KeepsAspect && sprite.Border.IsNone) rect = Fit(rect, sprite.Size);
        var bleed = sprite.Bleed;
        var size = sprite.IsPill ? rect.Height / (sprite.Size.Y - bleed.Bottom - bleed.Top) : BorderScale;
        rect = new(rect.X - bleed.Left * size, rect.Y - bleed.Bottom * size, rect.Width + (bleed.Left + bleed.Right) * size, rect.Height + (bleed.Bottom + bleed.Top) * size);
        var isNinePart = Type != ImageType.Simple && !sprite.Border.IsNone;
        var scale = isNinePart ? pixelsPerUnit * size : MathF.Max(rect.Width / sprite.Size.X, rect.Height / sprite.Size.Y) * pixelsPerUnit;
        if (scale <= 0) return;
        if (!sprite.TryPlace(scale, out var spot))
        {
            quads.IsUnfinished = true;
            if (spot.Texture == null) return;
        }
        quads.Use(spot.Texture);
        var uv = sprite.IsSoft ? spot.InnerUv : spot.Uv;
        if (isNinePart && Type == ImageType.Filled && FillMethod != FillMethod.Radial)
        {
            if (FillAmount > 0) AddBar(quads, Part(rect), sprite, spot, size);
            return;
        }
        if (isNinePart) AddNineParts(quads, rect, sprite, spot, size);
        else quads.Add(new(rect.X, rect.Y), new(rect.Right, rect.Top), Covers ? Middle(uv, rect, sprite.Size) : uv, Color.Packed);
        Cut(quads, rect);
    }

    static Rect Fit(Rect rect, Vector2 size)
    {
        var scale = MathF.Min(rect.Width / size.X, rect.Height / size.Y);
        size *= scale;
        return new(rect.X + (rect.Width - size.X) / 2, rect.Y + (rect.Height - size.Y) / 2, size.X, size.Y);
    }

    /// <summary>As much of a picture as a place of another shape has room for.</summary>
    static Vector4 Middle(Vector4 uv, Rect rect, Vector2 size)
    {
        var shown = new Vector2(rect.Width, rect.Height) / size;
        var hidden = (Vector2.One - shown / MathF.Max(shown.X, shown.Y)) * new Vector2(uv.Z - uv.X, uv.W - uv.Y) / 2;
        return uv + new Vector4(hidden, -hidden.X, -hidden.Y);
    }

    /// <summary>It keeps both its edges; one that is shorter than they are is only the beginning of them.</summary>
    void AddBar(QuadList quads, Rect part, Sprite sprite, Spot spot, float size)
    {
        var border = sprite.Border;
        var (width, height) = FillMethod == FillMethod.Vertical
            ? (part.Width, MathF.Max(part.Height, (border.Bottom + border.Top) * size))
            : (MathF.Max(part.Width, (border.Left + border.Right) * size), part.Height);
        AddNineParts(quads, IsFillReversed ? new(part.Right - width, part.Top - height, width, height) : new(part.X, part.Y, width, height), sprite, spot, size);
        if (width > part.Width || height > part.Height) Keep(quads, part);
    }

    void AddNineParts(QuadList quads, Rect rect, Sprite sprite, Spot spot, float size)
    {
        var border = sprite.Border;
        // An image smaller than its edges shrinks them together.
        size *= MathF.Min(1, MathF.Min(rect.Width / MathF.Max(1, (border.Left + border.Right) * size), rect.Height / MathF.Max(1, (border.Bottom + border.Top) * size)));
        var (uv, part) = (spot.Uv, new Vector2(spot.Uv.Z - spot.Uv.X, spot.Uv.W - spot.Uv.Y) / sprite.Size);
        Span<float> x = [rect.X, rect.X + border.Left * size, rect.Right - border.Right * size, rect.Right];
        Span<float> y = [rect.Y, rect.Y + border.Bottom * size, rect.Top - border.Top * size, rect.Top];
        Span<float> u = [uv.X, uv.X + border.Left * part.X, uv.Z - border.Right * part.X, uv.Z];
        Span<float> v = [uv.W, uv.W - border.Bottom * part.Y, uv.Y + border.Top * part.Y, uv.Y];
        var color = Color.Packed;
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] < 0.01f || y[row + 1] - y[row] < 0.01f || !HasCenter && row == 1 && column == 1) continue;
                quads.Add(new(x[column], y[row]), new(x[column + 1], y[row + 1]), new(u[column], v[row + 1], u[column + 1], v[row]), color);
            }
    }

    void Cut(QuadList quads, Rect rect)
    {
        if (Type != ImageType.Filled || FillAmount >= 1) return;
        if (FillMethod == FillMethod.Radial)
        {
            Cutting.Sweep(quads, rect.Center, FillAmount, IsFillReversed);
            return;
        }
        Keep(quads, Part(rect));
    }

    static void Keep(QuadList quads, Rect part)
    {
        Cutting.Keep(quads, Vector2.UnitX, part.X);
        Cutting.Keep(quads, -Vector2.UnitX, -part.Right);
        Cutting.Keep(quads, Vector2.UnitY, part.Y);
        Cutting.Keep(quads, -Vector2.UnitY, -part.Top);
    }

    /// <summary>The filled part of a rectangle.</summary>
    Rect Part(Rect rect)
    {
        var (width, height) = FillMethod == FillMethod.Vertical ? (rect.Width, rect.Height * FillAmount) : (rect.Width * FillAmount, rect.Height);
        return IsFillReversed ? new(rect.Right - width, rect.Top - height, width, height) : new(rect.X, rect.Y, width, height);
    }
}

/// <summary>Shows a texture that changes by itself: what another camera draws, or a picture that was fetched.</summary>
public class RawImage : Graphic
{
    public Texture? Texture { get; set { field = value; Redraw(); } }

    /// <summary>The part of the texture that shows: x and y from its upper left, then width and height, as shares.</summary>
    public Rect UvRect { get; set { field = value; Redraw(); } } = new(0, 0, 1, 1);

    protected override void Fill(QuadList quads, float pixelsPerUnit)
    {
        var rect = Rect.Rect;
        quads.Use(Texture);
        quads.Add(new(rect.X, rect.Y), new(rect.Right, rect.Top), new(UvRect.X, UvRect.Y, UvRect.Right, UvRect.Top), Color.Packed);
    }
}

/// <summary>Seen by nobody, hit by every pointer.</summary>
public class HitArea : Graphic
{
    protected override void Fill(QuadList quads, float pixelsPerUnit) { }
}
