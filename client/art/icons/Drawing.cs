using SkiaSharp;

namespace View;

enum ShapeKind
{
    /// <summary>A solid thing: it gets an outline, shade and light.</summary>
    Solid,
    /// <summary>Paint on the solid thing before it, never beyond its edge.</summary>
    Mark,
    /// <summary>Flat colour without an outline.</summary>
    Flat,
    /// <summary>Soft light.</summary>
    Glow,
}

/// <summary>One flat silhouette of a drawing.</summary>
/// <param name="Tint">The name of the colour that a recipe may replace.</param>
/// <param name="Layer">The solid things of one layer share their outer outline.</param>
readonly record struct Shape(SKPath Path, SKColor Color, ShapeKind Kind, string? Tint, int Layer);

/// <summary>
/// What an icon is made of: flat silhouettes, back to front, in a box of <see cref="Width"/> by <see cref="Height"/>.
/// Recipes join drawings into new ones; <see cref="Ink"/> gives all of them the same hand.
/// </summary>
sealed class Drawing(float width = 128, float height = 128)
{
    readonly List<Shape> m_shapes = [];
    int m_layer;

    public float Width => width;
    public float Height => height;

    /// <summary>The edge that keeps its size when the picture is stretched.</summary>
    public float Border { get; set; }

    /// <summary>Where a maker's sign goes: x, y and scale, or nothing.</summary>
    public float[] Sign { get; init; } = [];

    public IReadOnlyList<Shape> Shapes => m_shapes;

    public Drawing Add(string path, SKColor color, ShapeKind kind = ShapeKind.Solid) => Add(SKPath.ParseSvgPathData(path), color, kind);

    public Drawing Add(SKPath path, SKColor color, ShapeKind kind = ShapeKind.Solid, string? tint = null)
    {
        m_shapes.Add(new(path, color, kind, tint, m_layer));
        return this;
    }

    public Drawing Rect(float x, float y, float w, float h, float corner, SKColor color, ShapeKind kind = ShapeKind.Solid)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(SKRect.Create(x, y, w, h), corner, corner);
        return Add(path.Detach(), color, kind);
    }

    public Drawing Oval(float x, float y, float rx, float ry, SKColor color, ShapeKind kind = ShapeKind.Solid)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new(x - rx, y - ry, x + rx, y + ry));
        return Add(path.Detach(), color, kind);
    }

    public Drawing Circle(float x, float y, float radius, SKColor color, ShapeKind kind = ShapeKind.Solid) => Oval(x, y, radius, radius, color, kind);

    /// <summary>A star or a wheel with so many points, whose valleys lie at a share of its radius.</summary>
    public Drawing Burst(float x, float y, float radius, int points, float valley, SKColor color, ShapeKind kind = ShapeKind.Solid)
    {
        var corners = new SKPoint[points * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / points);
            var reach = i % 2 == 0 ? radius : radius * valley;
            corners[i] = new(x + sin * reach, y - cos * reach);
        }
        using var path = new SKPathBuilder();
        path.AddPoly(corners, true);
        return Add(path.Detach(), color, kind);
    }

    /// <summary>What is added from now on stands before the rest, with an outer outline of its own.</summary>
    public Drawing Next()
    {
        m_layer++;
        return this;
    }

    /// <summary>Puts a shared part in, its middle at a point of this drawing, as a layer of its own.</summary>
    public Drawing Place(string piece, float x, float y, float scale = 1, float turn = 0, bool mirrored = false, Tints? tints = null) =>
        Place(Icons.Piece(piece), x, y, scale, turn, mirrored, tints);

    public Drawing Place(Drawing part, float x, float y, float scale = 1, float turn = 0, bool mirrored = false, Tints? tints = null)
    {
        var matrix = SKMatrix.CreateTranslation(-part.Width / 2, -part.Height / 2)
            .PostConcat(SKMatrix.CreateScale(mirrored ? -scale : scale, scale))
            .PostConcat(SKMatrix.CreateRotationDegrees(turn))
            .PostConcat(SKMatrix.CreateTranslation(x, y));
        return Place(part, matrix, tints);
    }

    public Drawing Place(Drawing part, SKMatrix matrix, Tints? tints = null)
    {
        Next();
        var first = m_layer;
        foreach (var shape in part.m_shapes)
        {
            var path = new SKPath(shape.Path);
            path.Transform(matrix);
            m_layer = first + shape.Layer;
            var placed = shape with { Path = path, Layer = m_layer };
            if (shape.Tint is { } name && tints?.TryGetValue(name, out var tint) == true) placed = placed with { Color = tint.WithAlpha(shape.Color.Alpha), Tint = null };
            m_shapes.Add(placed);
        }
        return Next();
    }

    /// <summary>Makes a drawing that sticks out of its box smaller, until its outline fits.</summary>
    public Drawing Fit()
    {
        var bounds = new SKRect(4, 4, Width - 4, Height - 4);
        var box = bounds;
        foreach (var shape in m_shapes)
        {
            if (shape.Kind is ShapeKind.Mark or ShapeKind.Flat) continue;
            var edge = shape.Path.TightBounds;
            if (shape.Kind == ShapeKind.Glow) edge.Inflate(10, 10);
            bounds.Union(edge);
        }
        if (bounds == box) return this;

        var scale = MathF.Min(box.Width / bounds.Width, box.Height / bounds.Height);
        var matrix = SKMatrix.CreateTranslation(-bounds.MidX, -bounds.MidY)
            .PostConcat(SKMatrix.CreateScale(scale, scale))
            .PostConcat(SKMatrix.CreateTranslation(Width / 2, Height / 2));
        return new Drawing(Width, Height) { Border = Border }.Place(this, matrix);
    }

    /// <summary>The same drawing all in one colour, as a thing that is not known yet.</summary>
    public Drawing Silhouette(SKColor shade) => Recolor((_, kind) => (kind == ShapeKind.Solid ? shade : SKColors.Transparent, kind));

    /// <summary>The same drawing in greys, to be tinted when it is shown.</summary>
    public Drawing Bleach() => Recolor((color, kind) =>
    {
        var light = 0.3f * color.Red + 0.59f * color.Green + 0.11f * color.Blue;
        var grey = (byte)(light < 70 ? 60 : Math.Min(255, 175 + light * 0.4f));
        return (new SKColor(grey, grey, grey, color.Alpha), kind);
    });

    /// <summary>White where the drawing is, without any line.</summary>
    public Drawing Mask() => Recolor((_, kind) => kind == ShapeKind.Solid ? (SKColors.White, ShapeKind.Flat) : (SKColors.Transparent, kind));

    Drawing Recolor(Func<SKColor, ShapeKind, (SKColor, ShapeKind)> change)
    {
        var copy = new Drawing(Width, Height) { Border = Border };
        foreach (var shape in m_shapes)
        {
            var (color, kind) = change(shape.Color, shape.Kind);
            if (color.Alpha > 0) copy.m_shapes.Add(shape with { Color = color, Kind = kind, Tint = null });
        }
        return copy;
    }
}

/// <summary>Colours by the names that a drawing gives them.</summary>
sealed class Tints : Dictionary<string, SKColor>
{
    public static Tints Of(SKColor color) => new() { ["main"] = color };
}
