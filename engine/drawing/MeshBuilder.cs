using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Puts meshes together from simple shapes in flat colours.</summary>
public sealed class MeshBuilder
{
    readonly List<MeshVertex> m_vertices = [];
    readonly List<ushort> m_indices = [];

    /// <summary>The colour of the shapes that follow.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The bone that the shapes that follow hang on.</summary>
    public int Bone { get; set; }

    /// <summary>Where the shapes that follow stand.</summary>
    public Matrix4x4 Place { get; set; } = Matrix4x4.Identity;

    /// <summary>A triangle whose corners run clockwise as seen from outside.</summary>
    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        (a, b, c) = (Vector3.Transform(a, Place), Vector3.Transform(b, Place), Vector3.Transform(c, Place));
        var cross = Vector3.Cross(b - a, c - a);
        if (cross.LengthSquared() < 1e-14f) return this;
        var normal = MeshVertex.Pack(Vector3.Normalize(cross));
        Corner(a, normal);
        Corner(b, normal);
        Corner(c, normal);
        return this;
    }

    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Triangle(a, b, c).Triangle(a, c, d);

    /// <summary>A box whose top may be smaller or larger than its foot.</summary>
    public MeshBuilder Box(Vector3 center, Vector3 size, float top = 1)
    {
        var (x, y, z) = (size.X / 2, size.Y / 2, size.Z / 2);
        var (tx, tz) = (x * top, z * top);
        Vector3 At(float px, float py, float pz) => center + new Vector3(px, py, pz);
        Vector3 a = At(-x, -y, -z), b = At(-tx, y, -tz), c = At(tx, y, -tz), d = At(x, -y, -z);
        Vector3 e = At(-x, -y, z), f = At(-tx, y, tz), g = At(tx, y, tz), h = At(x, -y, z);
        return Quad(a, b, c, d).Quad(h, g, f, e).Quad(e, f, b, a).Quad(d, c, g, h).Quad(b, f, g, c).Quad(e, a, d, h);
    }

    public Mesh Build(string name)
    {
        var vertices = CollectionsMarshal.AsSpan(m_vertices);
        var hulls = new Dictionary<(int, int, int), Vector3>();
        foreach (var vertex in vertices) CollectionsMarshal.GetValueRefOrAddDefault(hulls, Key(vertex.Position), out _) += MeshVertex.Unpack(vertex.Normal);
        foreach (ref var vertex in vertices)
        {
            var hull = hulls[Key(vertex.Position)];
            vertex.Hull = hull.LengthSquared() < 1e-6f ? vertex.Normal : MeshVertex.Pack(Vector3.Normalize(hull));
        }
        return new(name, [.. m_vertices], [.. m_indices]);
    }

    void Corner(Vector3 position, uint normal)
    {
        m_indices.Add((ushort)m_vertices.Count);
        m_vertices.Add(new() { Position = position, Normal = normal, Color = Color.Packed, Bones = (uint)Bone, Weights = 255 });
    }

    static (int, int, int) Key(Vector3 p) => ((int)MathF.Round(p.X * 1000), (int)MathF.Round(p.Y * 1000), (int)MathF.Round(p.Z * 1000));
}
