/*
 * Keeps a list of strokes and turns them into coloured quads when Fill is called. Line adds one
 * stroke for each pair of neighbouring points, and strokes stay until Clear; both ask for a
 * redraw. Each stroke becomes a rectangle with a half disc at either end, so strokes that share a
 * point meet in a round corner.
 */
namespace Engine;

/// <summary>Thick lines with round ends and corners, in the element's own space.</summary>
public sealed class LineDrawing : Graphic
{
    /// <summary>
    /// Must be even, since each quad of a cap covers two sides.
    /// </summary>
    const int CapSides = 10;

    readonly List<(Vector2 From, Vector2 To, float Width, uint Color)> m_strokes = [];

    public void Clear()
    {
        m_strokes.Clear();
        Redraw();
    }

    /// <summary>A line through two or more points.</summary>
    public void Line(float width, Color color, params ReadOnlySpan<Vector2> points)
    {
        for (var i = 0; i + 1 < points.Length; i++) m_strokes.Add((points[i], points[i + 1], width, color.Packed));
        Redraw();
    }

    protected override void Fill(QuadList quads, float pixelsPerUnit)
    {
        if (m_strokes.Count == 0) return;
        var white = Atlas.White;
        quads.Use(white.Texture);
        // The middle of the white patch serves for all corners, so the colour comes from the
        // vertices alone.
        var uv = new Vector2((white.X + white.Width / 2f) / white.Texture.Width, (white.Y + white.Height / 2f) / white.Texture.Height);
        foreach (var (from, to, width, color) in m_strokes)
        {
            var way = Vector2.Normalize(to - from);
            // Two equal points have no direction and normalize to NaN. Any direction will do then,
            // as the two caps form a full dot.
            if (float.IsNaN(way.X)) way = Vector2.UnitX;
            var side = new Vector2(-way.Y, way.X) * (width / 2);
            var corners = quads.Add(1);
            (corners[0], corners[1], corners[2], corners[3]) = (At(from - side), At(from + side), At(to + side), At(to - side));
            Cap(to, side);
            Cap(from, -side);

            // Half a disc, two slices to a quad.
            void Cap(Vector2 center, Vector2 start)
            {
                var fan = quads.Add(CapSides / 2);
                for (var i = 0; i < CapSides; i += 2)
                {
                    // Quad i / 2 begins at vertex 2 * i. It holds the centre and rim points i to i
                    // + 2, and the next quad starts at the last of these, which leaves no gap.
                    var at = i * 2;
                    fan[at] = At(center);
                    for (var corner = 0; corner < 3; corner++) fan[at + 1 + corner] = At(center + Turn(start, (i + corner) / (float)CapSides));
                }
            }

            FlatVertex At(Vector2 place) => new(new(place, 0), uv, color);
        }
    }

    static Vector2 Turn(Vector2 side, float part)
    {
        // The negative angle turns from the line's left side through its direction to its right
        // side, so the cap bulges outwards. At the other end, the negated side gives the opposite
        // half.
        var (sin, cos) = MathF.SinCos(-MathF.PI * part);
        return new(side.X * cos - side.Y * sin, side.X * sin + side.Y * cos);
    }
}
