using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of something flat: a sprite, a glyph, a spark.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct FlatVertex
{
    public Vector3 Position;
    /// <summary>From (0, 0) at the upper left of the texture to (1, 1) at its lower right.</summary>
    public Vector2 Uv;
    public uint Color;
    /// <summary>See <see cref="FlatLook"/>.</summary>
    public uint Look;

    public FlatVertex(Vector3 position, Vector2 uv, uint color, uint look = 0) => (Position, Uv, Color, Look) = (position, uv, color, look);
}

/// <summary>What happens to the colours of something flat. Looks mix freely in one batch.</summary>
public static class FlatLook
{
    const uint Edge = 128;

    /// <summary>Each share runs from 0 to 1: how much it only adds light, how much of the room's fog it takes.</summary>
    public static uint Of(float additive = 0, float fog = 0) => (uint)(additive * 255) << 8 | (uint)(fog * 255) << 16;

    /// <summary>
    /// The texture's alpha tells the distance to a shape's edge, as <see cref="FieldTexels"/> says: text that stays sharp
    /// at any size. The shape can be grown by a number of texels, and blurred.
    /// </summary>
    public static uint Field(float grow = 0, float blur = 0) =>
        (uint)Math.Clamp(Edge - grow * 255 / FieldTexels, 1, 254) << 24 | (uint)(Math.Clamp(blur / FieldTexels, 0, 1) * 255) << 16;

    /// <summary>The distance in texels between alpha 0 and alpha 1; the edge lies half way.</summary>
    public const float FieldTexels = 24;

    public static readonly uint Additive = Of(additive: 1);
    /// <summary>Without any colour.</summary>
    public const uint Grey = 255;
    /// <summary>A grey and somewhat brighter picture, in the colour of the corners.</summary>
    public const uint Monochrome = 128;
    /// <summary>The shape of the texture in the plain colour of the corners.</summary>
    public const uint Silhouette = 0xff000000;
}

/// <summary>Takes what renderers draw and makes as few calls to the graphics device of it as possible.</summary>
public sealed class Batch
{
    internal FlatVertex[] Vertices = new FlatVertex[4096];
    internal int VertexCount;
    internal Texture CurrentTexture = Texture.White;
    internal Rect? CurrentClip;
    internal int OpenFrom;

    /// <summary>The camera that draws; null for what lies on top of all cameras.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>Axes of the camera in the world, for things that face it.</summary>
    public Vector3 Right { get; internal set; }
    public Vector3 Up { get; internal set; }
    public Vector3 Forward { get; internal set; }
    public Vector3 Eye { get; internal set; }

    /// <summary>The texture of what follows. Things that share one are drawn in one call.</summary>
    public void Use(Texture? texture)
    {
        texture ??= Texture.White;
        if (texture == CurrentTexture) return;
        Painter.CloseQuads();
        CurrentTexture = texture;
    }

    /// <summary>Nothing outside of this part of the picture is drawn from here on, in pixels from its lower left; null ends it.</summary>
    public void Clip(Rect? pixels)
    {
        if (pixels == CurrentClip) return;
        Painter.CloseQuads();
        CurrentClip = pixels;
    }

    /// <summary>Room for quads of four corners each, in the order lower left, upper left, upper right, lower right. Fill it before the next call.</summary>
    public Span<FlatVertex> Quads(int count)
    {
        var first = VertexCount;
        VertexCount += count * 4;
        if (VertexCount > Vertices.Length) Array.Resize(ref Vertices, Math.Max(DataStore.Padded(VertexCount), Vertices.Length * 2));
        return Vertices.AsSpan(first, count * 4);
    }

    /// <summary>
    /// How much smaller a thing must be to look the same when it stands nearer to the camera by a distance. What is drawn
    /// around <see cref="Eye"/> at that size covers what it would else sink into, such as the floor.
    /// </summary>
    public float Nearer(Vector3 place, float distance)
    {
        if (Camera == null || Camera.IsOrthographic) return 1;
        var away = Vector3.Distance(place, Eye);
        return MathF.Max(0.1f, 1 - distance / MathF.Max(away, 0.01f));
    }

    public void Quad(Vector3 lowerLeft, Vector3 upperLeft, Vector3 upperRight, Vector3 lowerRight, Color color, uint look = 0)
    {
        var corners = Quads(1);
        var packed = color.Packed;
        corners[0] = new(lowerLeft, new(0, 1), packed, look);
        corners[1] = new(upperLeft, new(0, 0), packed, look);
        corners[2] = new(upperRight, new(1, 0), packed, look);
        corners[3] = new(lowerRight, new(1, 1), packed, look);
    }

    /// <summary>A mesh in the world. Solid ones of one shape are gathered and drawn together.</summary>
    public void Mesh(Mesh mesh, Material? material, in Matrix4x4 world) => Painter.AddMesh(mesh, material, world, -1);
}
