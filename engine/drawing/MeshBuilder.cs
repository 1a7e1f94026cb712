using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Puts meshes together from simple shapes in flat colours. Everything set here holds for the shapes that follow, so a
/// recipe reads as a list: colour, place, shape.
/// </summary>
public sealed class MeshBuilder
{
    readonly List<MeshVertex> m_vertices = [];
    readonly List<bool> m_isRound = [];
    float m_low, m_high;

    public Color Color { get; set; } = Color.White;

    /// <summary>From 0 to 1, how much a surface shines by itself, whatever the light: eyes, embers, runes.</summary>
    public float Glow { get; set; }

    /// <summary>Light flows over the edges between faces instead of breaking at them.</summary>
    public bool IsRound { get; set; }

    /// <summary>How much darker the foot of each shape is than its head, from 0 to 1.</summary>
    public float Foot { get; set; }

    /// <summary>Bodies that are turned from here on have no lids: their ends lie within something else.</summary>
    public bool IsOpen { get; set; }

    public int Bone { get; set; }

    /// <summary>For what bends: gives the two bones that a point of the figure hangs on, and the second one's share.</summary>
    public Func<Vector3, (int First, int Second, float Share)>? Bend { get; set; }

    /// <summary>For what wears a picture: gives the place in it, from its upper left, of a point of the figure.</summary>
    public Func<Vector3, Vector2>? Unwrap { get; set; }

    /// <summary>For hides of more than one colour: gives the colour of a face by its middle, told as the shape is, so on a ball it is a direction. Null keeps the brush.</summary>
    public Func<Vector3, Color?>? Pattern { get; set; }

    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    public MeshBuilder Paint(Color color, float glow = 0)
    {
        (Color, Glow) = (color, glow);
        return this;
    }

    /// <summary>Stands the shapes that follow at a place, turned by angles in degrees.</summary>
    public MeshBuilder At(Vector3 position, Vector3 euler = default, float scale = 1) => At(position, euler, new Vector3(scale));

    public MeshBuilder At(Vector3 position, Vector3 euler, Vector3 scale)
    {
        Place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Rotations.Euler(euler)) * Matrix4x4.CreateTranslation(position);
        return this;
    }

    /// <summary>Hangs the shapes that follow on a bone; they are told from where it rests.</summary>
    public MeshBuilder On(Rig rig, string bone, Vector3 position = default, Vector3 euler = default)
    {
        Bone = rig[bone];
        return At(rig.PlaceOf(Bone) + position, euler);
    }

    /// <summary>A triangle whose corners run clockwise as seen from outside.</summary>
    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        // A mirrored place turns shapes inside out.
        if (Place.GetDeterminant() < 0) (b, c) = (c, b);
        var (shadeA, shadeB, shadeC) = (Shade(a), Shade(b), Shade(c));
        (a, b, c) = (Vector3.Transform(a, Place), Vector3.Transform(b, Place), Vector3.Transform(c, Place));
        var cross = Vector3.Cross(b - a, c - a);
        if (cross.LengthSquared() < 1e-14f) return this;
        var normal = MeshVertex.Pack(Vector3.Normalize(cross));
        Corner(a, normal, shadeA);
        Corner(b, normal, shadeB);
        Corner(c, normal, shadeC);
        return this;
    }

    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var brush = Color;
        if (Pattern?.Invoke((a + b + c + d) / 4) is { } color) Color = color;
        Triangle(a, b, c).Triangle(a, c, d);
        Color = brush;
        return this;
    }

    /// <summary>A box whose top may be smaller or larger than its foot, with edges cut off by a width.</summary>
    public MeshBuilder Box(Vector3 center, Vector3 size, float top = 1, float edge = 0)
    {
        // The eight corners each become three points, one on each face that meets there.
        Span<Vector3> points = stackalloc Vector3[24];
        var half = size / 2;
        (m_low, m_high) = (center.Y - half.Y, center.Y + half.Y);
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);
            for (var axis = 0; axis < 3; axis++)
            {
                var point = half - new Vector3(edge);
                point[axis] = half[axis];
                point *= side;
                if (side.Y > 0) (point.X, point.Z) = (point.X * top, point.Z * top);
                points[corner * 3 + axis] = center + point;
            }
        }
        for (var axis = 0; axis < 3; axis++)
        {
            var (u, v) = (1 << (axis + 1) % 3, 1 << (axis + 2) % 3);
            for (var side = 0; side < 2; side++)
            {
                var corner = side << axis;
                Facing(center, points[corner * 3 + axis], points[(corner | u) * 3 + axis], points[(corner | u | v) * 3 + axis], points[(corner | v) * 3 + axis]);
            }
            if (edge <= 0) continue;
            var (first, second) = ((axis + 1) % 3, (axis + 2) % 3);
            for (var at = 0; at < 4; at++)
            {
                var (low, high) = ((at & 1) * u | (at >> 1) * v, (at & 1) * u | (at >> 1) * v | 1 << axis);
                Facing(center, points[low * 3 + first], points[low * 3 + second], points[high * 3 + second], points[high * 3 + first]);
            }
        }
        for (var corner = 0; edge > 0 && corner < 8; corner++) Facing(center, points[corner * 3], points[corner * 3 + 1], points[corner * 3 + 2]);
        return this;
    }

    /// <summary>A body turned about the upward axis: pairs of radius and height from foot to head.</summary>
    public MeshBuilder Lathe(int sides, params ReadOnlySpan<(float Radius, float Height)> outline)
    {
        (m_low, m_high) = (outline[0].Height, outline[^1].Height);
        for (var ring = 0; ring + 1 < outline.Length; ring++)
        {
            var (a, b) = (outline[ring], outline[ring + 1]);
            for (var side = 0; side < sides; side++)
            {
                var (from, to) = (Around(side, sides), Around(side + 1, sides));
                Vector3 a1 = new(from.X * a.Radius, a.Height, from.Y * a.Radius), a2 = new(to.X * a.Radius, a.Height, to.Y * a.Radius);
                Vector3 b1 = new(from.X * b.Radius, b.Height, from.Y * b.Radius), b2 = new(to.X * b.Radius, b.Height, to.Y * b.Radius);
                Quad(a1, b1, b2, a2);
            }
        }
        if (IsOpen) return this;
        if (outline[0].Radius > 0) Cap(sides, outline[0], up: false);
        if (outline[^1].Radius > 0) Cap(sides, outline[^1], up: true);
        return this;
    }

    /// <summary>A ball, or an egg of three half widths.</summary>
    public MeshBuilder Ball(Vector3 center, Vector3 radii, int sides = 8, int rings = 5)
    {
        Span<(float, float)> outline = stackalloc (float, float)[rings + 1];
        for (var ring = 0; ring <= rings; ring++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * ring / rings);
            outline[ring] = (ring == 0 || ring == rings ? 0 : sin, -cos);
        }
        var before = Place;
        Place = Matrix4x4.CreateScale(radii) * Matrix4x4.CreateTranslation(center) * before;
        Lathe(sides, outline);
        Place = before;
        return this;
    }

    /// <summary>A round bar from one point to another.</summary>
    public MeshBuilder Bar(Vector3 from, Vector3 to, float radiusFrom, float radiusTo, int sides = 6)
    {
        var before = Place;
        var along = to - from;
        var turn = Matrix4x4.CreateFromQuaternion(Rotations.Look(along) * Rotations.Euler(90, 0, 0));
        Place = turn * Matrix4x4.CreateTranslation(from) * before;
        Lathe(sides, (radiusFrom, 0), (radiusTo, along.Length()));
        Place = before;
        return this;
    }

    /// <summary>A flat shape with an outline in x and y that bulges outward from, given clockwise, and is thick along z; its rim is cut to an edge.</summary>
    public MeshBuilder Plate(float thickness, float edge, params ReadOnlySpan<Vector2> outline)
    {
        var middle = Vector2.Zero;
        foreach (var point in outline) middle += point / outline.Length;
        (m_low, m_high) = (float.MaxValue, float.MinValue);
        foreach (var point in outline) (m_low, m_high) = (MathF.Min(m_low, point.Y), MathF.Max(m_high, point.Y));
        for (var i = 0; i < outline.Length; i++)
        {
            var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
            Vector2 innerA = Inward(a, middle, edge), innerB = Inward(b, middle, edge);
            for (var side = -1; side <= 1; side += 2)
            {
                var z = thickness / 2 * side;
                Vector3 rimA = new(a, 0), rimB = new(b, 0), faceA = new(innerA, z), faceB = new(innerB, z), center = new(middle, z);
                if (side < 0) Quad(rimA, rimB, faceB, faceA).Triangle(faceA, faceB, center);
                else Quad(rimB, rimA, faceA, faceB).Triangle(faceB, faceA, center);
            }
        }
        return this;
    }

    /// <summary>
    /// Cloth, a leaf, a sail: a function of (0, 0) at its upper left to (1, 1) at its lower right, as seen from its front,
    /// gives its points. It is thickest in the middle and thins out to its rim.
    /// </summary>
    public MeshBuilder Sheet(int columns, int rows, float thickness, Func<float, float, Vector3> at)
    {
        (m_low, m_high) = (at(0.5f, 1).Y, at(0.5f, 0).Y);
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
                for (var side = -1; side <= 1; side += 2)
                {
                    Vector3 a = Point(column, row + 1, side), b = Point(column, row, side), c = Point(column + 1, row, side), d = Point(column + 1, row + 1, side);
                    _ = side < 0 ? Quad(a, b, c, d) : Quad(d, c, b, a);
                }
        return this;

        Vector3 Point(int column, int row, int side)
        {
            var (x, y) = ((float)column / columns, (float)row / rows);
            if (column == 0 || column == columns || row == 0 || row == rows) return at(x, y);
            var normal = Vector3.Cross(at(x + 0.01f, y) - at(x - 0.01f, y), at(x, y + 0.01f) - at(x, y - 0.01f));
            return at(x, y) + Vector3.Normalize(normal) * (thickness / -2 * side);
        }
    }

    public Mesh Build(string name, Mesh? next = null)
    {
        if (m_vertices.Count > ushort.MaxValue) throw new InvalidOperationException($"The mesh \"{name}\" has {m_vertices.Count} corners; {ushort.MaxValue} is the most.");
        var vertices = CollectionsMarshal.AsSpan(m_vertices);
        var hulls = new Dictionary<(int, int, int, uint), Vector3>();
        foreach (var vertex in vertices) CollectionsMarshal.GetValueRefOrAddDefault(hulls, Key(vertex), out _) += MeshVertex.Unpack(vertex.Normal);
        for (var i = 0; i < vertices.Length; i++)
        {
            var hull = hulls[Key(vertices[i])];
            vertices[i].Hull = hull.LengthSquared() < 1e-6f ? vertices[i].Normal : MeshVertex.Pack(Vector3.Normalize(hull));
        }
        for (var i = 0; i < vertices.Length; i++)
            if (m_isRound[i]) vertices[i].Normal = vertices[i].Hull;
        return Join(name, next);
    }

    /// <summary>Corners that are alike in all are kept once.</summary>
    Mesh Join(string name, Mesh? next)
    {
        var places = new Dictionary<MeshVertex, ushort>(m_vertices.Count);
        var indices = new ushort[m_vertices.Count];
        for (var i = 0; i < indices.Length; i++)
        {
            if (!places.TryGetValue(m_vertices[i], out indices[i])) places[m_vertices[i]] = indices[i] = (ushort)places.Count;
        }
        return new(name, [.. places.Keys], indices) { Next = next };
    }

    void Corner(Vector3 position, uint normal, float shade)
    {
        var color = new Color(Color.R * shade, Color.G * shade, Color.B * shade, 1 - Glow);
        var (first, second, share) = Bend?.Invoke(position) ?? (Bone, Bone, 0);
        var weight = (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
        var uv = Unwrap?.Invoke(position) ?? default;
        m_vertices.Add(new()
        {
            Position = position, Normal = normal, Color = color.Packed, U = (Half)uv.X, V = (Half)uv.Y, Bones = (uint)(first | second << 8), Weights = 255 - weight | weight << 8,
        });
        m_isRound.Add(IsRound);
    }

    /// <summary>A face of a shape that bulges everywhere: its corners are put in the order that looks away from the center.</summary>
    void Facing(Vector3 center, Vector3 a, Vector3 b, Vector3 c, Vector3? d = null)
    {
        var isOutward = Vector3.Dot(Vector3.Cross(b - a, c - a), (a + b + c) / 3 - center) > 0;
        if (d is { } last) _ = isOutward ? Quad(a, b, c, last) : Quad(a, last, c, b);
        else _ = isOutward ? Triangle(a, b, c) : Triangle(a, c, b);
    }

    void Cap(int sides, (float Radius, float Height) ring, bool up)
    {
        for (var side = 0; side < sides; side++)
        {
            var (from, to) = (Around(side, sides), Around(side + 1, sides));
            if (up) (from, to) = (to, from);
            Triangle(new(0, ring.Height, 0), new(from.X * ring.Radius, ring.Height, from.Y * ring.Radius), new(to.X * ring.Radius, ring.Height, to.Y * ring.Radius));
        }
    }

    float Shade(Vector3 point) => Foot == 0 || m_high <= m_low ? 1 : 1 - Foot * Math.Clamp((m_high - point.Y) / (m_high - m_low), 0, 1);

    static Vector2 Inward(Vector2 point, Vector2 middle, float edge)
    {
        var way = middle - point;
        var length = way.Length();
        return length <= edge ? middle : point + way / length * edge;
    }

    static Vector2 Around(int side, int sides)
    {
        var (sin, cos) = MathF.SinCos((side % sides + 0.5f) * MathF.Tau / sides);
        return new(cos, sin);
    }

    static (int, int, int, uint) Key(in MeshVertex v) =>
        ((int)MathF.Round(v.Position.X * 1000), (int)MathF.Round(v.Position.Y * 1000), (int)MathF.Round(v.Position.Z * 1000), v.Bones);
}
