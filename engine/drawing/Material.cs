/*
 * Holds a surface's shader, texture and a fixed block of vectors that properties reach by name or
 * directly. DataStore.Add copies the block into the frame's texels, at most once a frame, and
 * notes the place in Offset.
 */
namespace Engine;

/// <summary>The colours and numbers with which a shader draws a surface.</summary>
public sealed class Material(Shader shader, string name = "")
{
    /// <summary>
    /// Where each name lives in m_values. Part -1 means the whole vector, a colour; 0 to 3 picks
    /// one number, so "_AmbientPower" is the Y of vector 4.
    /// </summary>
    static readonly Dictionary<string, (int Texel, int Part)> s_properties = new()
    {
        ["_Color"] = (0, -1), ["_TintColor"] = (1, -1), ["_RimlightInnerColor"] = (2, -1), ["_RimlightOuterColor"] = (3, -1),
        ["_RimlightPower"] = (4, 0), ["_AmbientPower"] = (4, 1), ["_Alpha"] = (4, 2), ["_FadeToBlack"] = (4, 3), ["_BlackColor"] = (6, -1),
    };

    /// <summary>
    /// The order is shared with s_properties, the accessors below and DataStore.Add, which writes
    /// to vector 4 by its number and puts one more texel behind these.
    /// </summary>
    readonly Vector4[] m_values =
    [
        Vector4.One, new(0, 0, 0, 0), new(0, 0, 0, 0), new(1, 1, 1, 0.35f), new(3, 1, 1, 0), new(1, 1, 0, 0), new(0, 0, 0, 1),
    ];

    /// <summary>
    /// Frame and Offset are not taken over, so the copy gets its own place in the texels.
    /// </summary>
    public Material(Material other) : this(other.Shader, other.Name)
    {
        other.m_values.CopyTo(m_values, 0);
        Texture = other.Texture;
    }

    public string Name { get; set; } = name;
    public Shader Shader { get; set; } = shader;
    public Texture? Texture { get; set; }
    public Color Color { get => (Color)m_values[0]; set => m_values[0] = value; }
    public Vector2 TextureScale { get => new(m_values[5].X, m_values[5].Y); set => (m_values[5].X, m_values[5].Y) = (value.X, value.Y); }
    public Vector2 TextureOffset { get => new(m_values[5].Z, m_values[5].W); set => (m_values[5].Z, m_values[5].W) = (value.X, value.Y); }
    public float Alpha { get => m_values[4].Z; set => m_values[4].Z = value; }

    /// <summary>What the colours of flat things are multiplied by.</summary>
    internal Color FlatTint => Shader == Shader.InterfaceCover ? GetColor("_BlackColor").WithAlpha(GetFloat("_FadeToBlack")) : Color.WithAlpha(Color.A * Alpha);

    /// <summary>In how many of a pixel's samples it is drawn.</summary>
    internal int Samples => Shader.IsThinned ? (int)MathF.Round(Math.Clamp(Alpha, 0, 1) * Device.MostSamples) : Device.MostSamples;

    internal ReadOnlySpan<Vector4> Values => m_values;
    /// <summary>
    /// Offset holds only while Frame equals Painter.Frame. Values changed after that upload wait
    /// for the next frame's.
    /// </summary>
    internal int Frame, Offset;

    public void SetColor(string property, Color color)
    {
        // A name that stands for a single number, such as "_Alpha", is passed over without a
        // warning; Find logs only unknown names.
        if (Find(property) is { Part: -1 } place) m_values[place.Texel] = color;
    }

    public Color GetColor(string property) => Find(property) is { Part: -1 } place ? (Color)m_values[place.Texel] : Color.White;

    public void SetFloat(string property, float value)
    {
        if (Find(property) is { Part: >= 0 } place) m_values[place.Texel][place.Part] = value;
    }

    public float GetFloat(string property) => Find(property) is { Part: >= 0 } place ? m_values[place.Texel][place.Part] : 0;

    static (int Texel, int Part)? Find(string property)
    {
        if (s_properties.TryGetValue(property, out var place)) return place;
        Log.Warning($"Materials have no property \"{property}\".");
        return null;
    }
}
