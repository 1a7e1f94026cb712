using SkiaSharp;

namespace View;

/// <summary>What a drawing becomes.</summary>
enum Cut
{
    /// <summary>A thing that looks the same from both sides.</summary>
    Round,
    /// <summary>Only its front, for what sits on something.</summary>
    Relief,
    /// <summary>Thin as paint.</summary>
    Flat,
}

/// <summary>
/// Makes solid things out of icons, so that what the hero holds is what the bag shows: every silhouette becomes a body
/// with cut edges, paint stays paint, and what glows in the picture shines by itself.
/// </summary>
sealed class Carving
{
    /// <summary>Shapes larger than this are the thing itself, a blade or a head; smaller ones are handles and fittings.</summary>
    const float Large = 900;

    readonly List<(Vector3 A, Vector3 B, Vector3 C, Color Color, float Glow)> m_faces = [];
    readonly List<Body> m_bodies = [];
    readonly float m_depth, m_stray;
    readonly HashSet<SKColor> m_shining;

    /// <summary>The side to begin with: -1 for things that have two, 1 for reliefs.</summary>
    readonly int m_first;
    readonly Cut m_cut;

    Carving(Drawing drawing, float[] areas, float depth, float stray, Cut cut)
    {
        (m_depth, m_stray, m_cut, m_first) = (depth, stray, cut, cut == Cut.Round ? -1 : 1);
        m_shining = [.. drawing.Shapes.Where(shape => shape.Kind == ShapeKind.Glow).Select(shape => shape.Color.WithAlpha(255))];
        for (var i = 0; i < areas.Length; i++)
        {
            var shape = drawing.Shapes[i];
            // The coarser the cut, the larger a detail must be to remain.
            if (m_bodies.Count > 0 && stray > 1 && areas[i] < stray * stray * 8) continue;
            if (shape.Kind == ShapeKind.Solid || shape.Kind == ShapeKind.Flat && IsLoose(shape, areas[i])) Make(shape);
            else if (shape.Kind != ShapeKind.Glow && m_bodies.Count > 0) Paint(shape);
        }
    }

    /// <summary>Adds a drawing to a mesh, in its own units and with its y downwards; the builder's place brings it where it belongs.</summary>
    /// <param name="depth">Half of the thickness of large shapes, as a share of their width: 0.15 is a blade, 0.7 a hammer.</param>
    public static void Add(MeshBuilder builder, Drawing drawing, float depth, int mostFaces = 300, Cut cut = Cut.Round)
    {
        float[] areas = [.. drawing.Shapes.Select(shape => AreaOf(shape.Path))];
        var carving = new Carving(drawing, areas, depth, 0.7f, cut);
        for (var stray = 1f; carving.m_faces.Count > mostFaces && stray < 9;)
        {
            carving = new(drawing, areas, depth, stray, cut);
            stray *= Math.Clamp(carving.m_faces.Count / (float)mostFaces, 1.25f, 2);
        }
        foreach (var (a, b, c, color, glow) in carving.m_faces) builder.Paint(color, glow).Triangle(a, b, c);
    }

    void Make(Shape shape)
    {
        var rings = Outline.Of(shape.Path, m_stray);
        if (rings.Count == 0) return;

        float area = rings.Sum(ring => ring.Area), width = 2 * area / rings.Sum(ring => ring.Length);
        var (isLarge, isBlock) = (area > Large, area > Large && m_depth >= 0.4f);
        var top = isLarge ? width * m_depth : width * 0.5f;
        // What is drawn over a thing stands out from it on both sides.
        foreach (var below in m_bodies)
            if (IsOver(shape.Path, area, below)) top = MathF.Max(top, below.Top + 1.3f);
        var rim = isLarge && !isBlock ? 0 : top * 0.5f;
        var bevel = m_cut == Cut.Flat ? 0 : width * (isBlock ? 0.2f : 0.34f);
        var (color, glow) = Look(shape.Color);
        List<Outline> inner = bevel == 0 ? rings : [.. rings.Select(ring => ring.Inset(bevel))];
        var body = new Body(shape.Path, rings, Outline.Join(rings), Outline.Join(inner), bevel, rim, top, color);
        m_bodies.Add(body);

        for (var at = 0; at < rings.Count && bevel > 0; at++) AddEdge(rings[at].Points, inner[at].Points, body, color, glow);
        foreach (var (a, b, c) in Outline.Fill(inner)) AddBoth(a, b, c, _ => top, color, glow);
    }

    /// <summary>A bowstring is no paint, though it has no outline: most of it touches nothing.</summary>
    bool IsLoose(Shape shape, float area) => !m_bodies.Any(below => Shared(shape.Path, below) > area * 0.35f);

    void AddEdge(Vector2[] outer, Vector2[] inner, Body body, Color color, float glow)
    {
        for (var i = 0; i < outer.Length; i++)
        {
            var next = (i + 1) % outer.Length;
            Vector2 a = outer[i], b = outer[next];
            var outward = new Vector3(b.Y - a.Y, a.X - b.X, 0);
            for (var side = m_first; side <= 1; side += 2)
            {
                var hint = Vector3.Normalize(outward) + new Vector3(0, 0, side);
                Vector3 low1 = new(a, body.Rim * side), low2 = new(b, body.Rim * side), high1 = new(inner[i], body.Top * side), high2 = new(inner[next], body.Top * side);
                Add(low1, low2, high2, hint, color, glow);
                Add(low1, high2, high1, hint, color, glow);
            }
            if (body.Rim == 0) continue;
            var back = m_first < 0 ? -body.Rim : 0;
            Add(new(a, back), new(b, back), new(b, body.Rim), outward, color, glow);
            Add(new(a, back), new(b, body.Rim), new(a, body.Rim), outward, color, glow);
        }
    }

    /// <summary>Colour on the surface of a body, which may be flat in one place and slanted in another.</summary>
    void Paint(Shape shape)
    {
        var body = (shape.Kind == ShapeKind.Flat ? m_bodies.FindLast(one => IsOver(shape.Path, float.MaxValue, one)) : null) ?? m_bodies[^1];
        var rings = Outline.Of(shape.Path, m_stray * 1.3f);
        var (color, glow) = Look(shape.Color);
        if (shape.Color.Alpha < 250) color = Color.Lerp(body.Color, color, shape.Color.Alpha / 255f);
        using var paint = Outline.Join(rings);
        var lift = 0.5f + 0.3f * body.Coats++;
        using var onTop = paint.Op(body.Flat, SKPathOp.Intersect);
        foreach (var (a, b, c) in Outline.Fill(Outline.Of(onTop, 0.2f))) AddBoth(a, b, c, _ => body.Top + lift, color, glow);
        if (shape.Kind == ShapeKind.Flat || m_cut == Cut.Flat) return;

        using var slope = body.Whole.Op(body.Flat, SKPathOp.Difference);
        using var onSlope = paint.Op(slope, SKPathOp.Intersect);
        foreach (var (a, b, c) in Outline.Fill(Outline.Of(onSlope, 0.2f))) AddBoth(a, b, c, p => body.HeightAt(p) + lift, color, glow);
    }

    void AddBoth(Vector2 a, Vector2 b, Vector2 c, Func<Vector2, float> height, Color color, float glow)
    {
        for (var side = m_first; side <= 1; side += 2)
            Add(new(a, height(a) * side), new(b, height(b) * side), new(c, height(c) * side), new(0, 0, side), color, glow);
    }

    void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 outward, Color color, float glow)
    {
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), outward) < 0) (b, c) = (c, b);
        m_faces.Add((a, b, c, color, glow));
    }

    static bool IsOver(SKPath shape, float area, Body below) => Shared(shape, below) > MathF.Min(area * 0.12f, 20);

    static float Shared(SKPath shape, Body below)
    {
        if (!shape.Bounds.IntersectsWith(below.Path.Bounds)) return 0;
        using var shared = shape.Op(below.Path, SKPathOp.Intersect);
        return shared == null ? 0 : AreaOf(shared);
    }

    static float AreaOf(SKPath path) => Outline.Of(path, 1).Sum(ring => ring.Area);

    (Color, float) Look(SKColor color) => (Ink(color), m_shining.Contains(color.WithAlpha(255)) ? 0.55f : 0);

    public static Color Ink(SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f);

    sealed record Body(SKPath Path, List<Outline> Rings, SKPath Whole, SKPath Flat, float Bevel, float Rim, float Top, Color Color)
    {
        public int Coats { get; set; }

        public float HeightAt(Vector2 point)
        {
            var inside = Rings.Min(ring => ring.DistanceTo(point));
            return Rim + (Top - Rim) * Math.Clamp(inside / Bevel, 0, 1);
        }
    }
}
