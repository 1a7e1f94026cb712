using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The numbers that shaders look up in this frame: instances, bones, materials, and one block for each camera.</summary>
sealed class DataStore
{
    public const int InstanceTexels = 4;
    public const int FrameBytes = 1024;
    const int Step = 4096;

    Vector4[] m_texels = new Vector4[16384];
    byte[] m_frames = new byte[8 * FrameBytes];
    int m_frameCount;

    public int Count { get; private set; }
    /// <summary>
    /// A length in whole steps, as all these arrays have it: drivers use last frame's buffer again when this frame's has the
    /// same size, and fetch new memory for every other size.
    /// </summary>
    public static int Padded(int count) => Math.Max(Step, (count + Step - 1) / Step * Step);

    public ReadOnlySpan<Vector4> Texels => m_texels.AsSpan(0, Padded(Count));
    public ReadOnlySpan<byte> Frames => m_frames.AsSpan(0, m_frameCount * FrameBytes);

    public void Clear() => Count = m_frameCount = 0;

    public int Add(ReadOnlySpan<Vector4> texels)
    {
        var first = Count;
        texels.CopyTo(Room(texels.Length));
        return first;
    }

    public int Add(Material material)
    {
        if (material.Frame == Painter.Frame) return material.Offset;
        material.Frame = Painter.Frame;
        material.Offset = Add(material.Values);
        var shader = material.Shader;
        if (shader.IsThinned) m_texels[material.Offset + 4].Z = 1;
        Room(1)[0] = new(shader.Rim, shader.Prop, shader.Glow, shader.Fog);
        return material.Offset;
    }

    /// <summary>Space for that many texels, to be filled at once; its place is the count before the call.</summary>
    public Span<Vector4> Room(int count)
    {
        var first = Count;
        Count += count;
        if (Count > m_texels.Length) Array.Resize(ref m_texels, Math.Max(Padded(Count), m_texels.Length * 2));
        return m_texels.AsSpan(first, count);
    }

    public int AddFrame(in Matrix4x4 viewProjection, Vector3 eye, Vector3 forward)
    {
        if ((m_frameCount + 1) * FrameBytes > m_frames.Length) Array.Resize(ref m_frames, m_frames.Length * 2);
        var block = MemoryMarshal.Cast<byte, Vector4>(m_frames.AsSpan(m_frameCount * FrameBytes, FrameBytes));
        // Pictures are kept with their first row on top, so everything is drawn upside down.
        block[0] = new(viewProjection.M11, -viewProjection.M12, viewProjection.M13, viewProjection.M14);
        block[1] = new(viewProjection.M21, -viewProjection.M22, viewProjection.M23, viewProjection.M24);
        block[2] = new(viewProjection.M31, -viewProjection.M32, viewProjection.M33, viewProjection.M34);
        block[3] = new(viewProjection.M41, -viewProjection.M42, viewProjection.M43, viewProjection.M44);
        block[4] = new(eye, Time.Now);
        block[5] = new(forward, 0);
        Shader.Globals.CopyTo(block[6..]);
        return m_frameCount++;
    }

    /// <summary>Three rows that turn a point into one of the world.</summary>
    public static void Write(Span<Vector4> rows, in Matrix4x4 m)
    {
        rows[0] = new(m.M11, m.M21, m.M31, m.M41);
        rows[1] = new(m.M12, m.M22, m.M32, m.M42);
        rows[2] = new(m.M13, m.M23, m.M33, m.M43);
    }
}
