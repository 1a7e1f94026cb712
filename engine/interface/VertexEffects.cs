namespace Engine;

/// <summary>Draws the element a second time behind itself, moved and in one colour.</summary>
public class Shadow : VertexEffect
{
    public Color Color { get; set { field = value; Redraw(); } } = new(0, 0, 0, 0.5f);
    public Vector2 Distance { get; set { field = value; Redraw(); } } = new(4, -4);
    public bool UsesGraphicAlpha { get; set { field = value; Redraw(); } } = true;

    protected internal override void Apply(QuadList quads, Graphic graphic) => quads.AddBehind(Distance, Color, UsesGraphicAlpha);
}

public enum GradientMode { Local, Global }
public enum GradientDirection { Vertical, Horizontal }
public enum ColorMode { Override, Additive, Multiply }

/// <summary>Colours an element from one colour to another: each letter and part for itself, or all of it as one.</summary>
public sealed class GradientColor : VertexEffect
{
    public GradientMode GradientMode { get; set { field = value; Redraw(); } }
    public GradientDirection GradientDirection { get; set { field = value; Redraw(); } }
    public ColorMode ColorMode { get; set { field = value; Redraw(); } }

    /// <summary>The colour at the top or on the left.</summary>
    public Color FirstColor { get; set { field = value; Redraw(); } } = Color.White;
    public Color SecondColor { get; set { field = value; Redraw(); } } = Color.Black;
    public bool UseGraphicAlpha { get; set { field = value; Redraw(); } } = true;

    protected internal override void Apply(QuadList quads, Graphic graphic)
    {
        var corners = quads.Corners[quads.Body..];
        var isVertical = GradientDirection == GradientDirection.Vertical;
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (ref readonly var corner in corners)
        {
            var at = isVertical ? corner.Position.Y : corner.Position.X;
            (low, high) = (MathF.Min(low, at), MathF.Max(high, at));
        }
        for (var i = 0; i < corners.Length; i++)
        {
            // Corners of a quad: lower left, upper left, upper right, lower right.
            var isFirst = isVertical ? i % 4 is 1 or 2 : i % 4 is 0 or 1;
            var at = isVertical ? corners[i].Position.Y : corners[i].Position.X;
            var share = GradientMode == GradientMode.Local ? isFirst ? 0 : 1 : high - low < 1e-5f ? 0 : isVertical ? (high - at) / (high - low) : (at - low) / (high - low);
            var before = Color.FromPacked(corners[i].Color);
            var color = Color.Lerp(FirstColor, SecondColor, share);
            color = ColorMode switch { ColorMode.Additive => before + color, ColorMode.Multiply => before * color, _ => color };
            if (UseGraphicAlpha) color = color with { A = color.A * before.A };
            corners[i].Color = color.Packed;
        }
    }
}

/// <summary>A slanted band of light over the element; at -1 it has not come yet, at 1 it is gone.</summary>
public sealed class LightBand : VertexEffect
{
    public float Offset { get; set { if (field == value) return; field = value; Redraw(); } } = -1;
    public Color Color { get; set { field = value; Redraw(); } } = new(1, 1, 1, 0.7f);

    /// <summary>Its width as a share of the element's.</summary>
    public float Width { get; set { field = value; Redraw(); } } = 0.35f;

    protected internal override void Apply(QuadList quads, Graphic graphic)
    {
        if (Offset is <= -1 or >= 1) return;
        var rect = graphic.Rect.Rect;
        var slant = Vector2.Normalize(new(1, 0.4f));
        var reach = (rect.Width * slant.X + rect.Height * slant.Y) / 2;
        var half = Width * rect.Width / 2;
        var middle = Vector2.Dot(rect.Center, slant) + Offset * (reach + half);
        var count = quads.Count;
        Cutting.AddBand(quads, quads.Body, count, slant, middle - half, middle, Color with { A = 0 }, Color);
        Cutting.AddBand(quads, quads.Body, count, slant, middle, middle + half, Color, Color with { A = 0 });
    }
}
