using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A ball around something, for quick answers about what is in view.</summary>
public readonly record struct Sphere(Vector3 Center, float Radius)
{
    public static readonly Sphere Everywhere = new(default, float.PositiveInfinity);
}

/// <summary>A corner of a mesh, as the graphics device reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public record struct MeshVertex
{
    public Vector3 Position;
    /// <summary>Decides the light; flat within a face unless the builder was told to round it.</summary>
    public uint Normal;
    /// <summary>The mean of the normals that meet here: the outline grows along it without tearing.</summary>
    public uint Hull;
    public uint Color;
    public Half U, V;
    public uint Bones;
    public uint Weights;

    public const int Size = 36;

    public static uint Pack(Vector3 direction) => Part(direction.X) | Part(direction.Y) << 10 | Part(direction.Z) << 20;

    public static Vector3 Unpack(uint packed) => new(Unpart(packed), Unpart(packed >> 10), Unpart(packed >> 20));

    static uint Part(float value) => (uint)(int)MathF.Round(Math.Clamp(value, -1, 1) * 511) & 1023;
    static float Unpart(uint part) => ((int)(part << 22) >> 22) / 511f;
}

/// <summary>A shape of triangles that never changes once it is made. Build one with <see cref="MeshBuilder"/>.</summary>
public sealed class Mesh
{
    static Mesh? s_missing;

    public Mesh(string name, MeshVertex[] vertices, ushort[] indices)
    {
        (Name, Vertices, Indices, VertexCount, IndexCount) = (name, vertices, indices, vertices.Length, indices.Length);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in vertices) (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        if (vertices.Length == 0) (low, high) = (default, default);
        (Low, High) = (low, high);
        var center = (low + high) / 2;
        var radius = 0f;
        foreach (var vertex in vertices) radius = MathF.Max(radius, Vector3.Distance(center, vertex.Position));
        Bounds = new(center, radius);
    }

    public string Name { get; }
    public Sphere Bounds { get; }
    /// <summary>The corners of the box around the shape.</summary>
    public Vector3 Low { get; }
    public Vector3 High { get; }

    /// <summary>What stands where a model is missing: nobody can overlook it.</summary>
    public static Mesh Missing => s_missing ??= new MeshBuilder { Color = new(1, 0, 0.8f) }.Box(new(0, 0.5f, 0), new(0.5f, 1, 0.5f)).Build("Missing");

    /// <summary>A part of the shape that wears the renderer's next material: eyes beside skin.</summary>
    public Mesh? Next { get; init; }

    public int FaceCount => IndexCount / 3;

    internal int VertexCount { get; }
    internal int IndexCount { get; }

    /// <summary>Nothing while the graphics device has them.</summary>
    internal MeshVertex[]? Vertices { get; set; }
    internal ushort[]? Indices { get; set; }

    /// <summary>Where the shape stands in the shared buffers.</summary>
    internal int FirstVertex, FirstIndex, StoreAge;
    internal readonly List<MeshBucket> Buckets = [];
}
