/*
 * Draws a text as quads that are kept between frames. Property setters go through Set, which only
 * marks the quads stale; the next Draw has Fill lay out the text and write them anew. Transform
 * and material alpha are applied at each draw, so moving or fading needs no refill.
 */
namespace Engine;

/// <summary>A text in the world, centred on its object, along its x and y axes: a hundred units of size are one of the world.</summary>
public sealed class WorldText : Renderer
{
    const float UnitsOfWorld = 100;

    readonly TextLayout m_layout = new();
    readonly QuadList m_quads = new();
    bool m_isStale = true;

    public string Value { get; set => Set(ref field, value ?? ""); } = "";
    public Font Font { get; set => Set(ref field, value); } = Font.Default;
    public float Size { get; set => Set(ref field, value); } = 100;
    public FontWeight Weight { get; set => Set(ref field, value); } = FontWeight.Heavy;
    public Color Color { get; set => Set(ref field, value); } = Color.White;
    public Color? LowerColor { get; set => Set(ref field, value); }
    public Color OutlineColor { get; set => Set(ref field, value); } = Color.Black;
    public float OutlineWidth { get; set => Set(ref field, value); }

    /// <summary>
    /// The radius grows with the character count; the one added keeps an empty text from making it
    /// zero. "abc" at size 100 and scale 1 gives 4 × √3, about 6.9.
    /// </summary>
    protected internal override Sphere Bounds =>
        new(Transform.Position, (Value.Length + 1) * Size / UnitsOfWorld * Vector3.Abs(Transform.WorldScale).Length());

    protected internal override void Draw(Batch batch)
    {
        if (m_isStale || !m_quads.IsCurrent) Fill();
        if (m_quads.Count > 0) m_quads.Draw(batch, Matrix4x4.CreateScale(1 / UnitsOfWorld) * Transform.World, SharedMaterial?.Alpha ?? 1, null);
    }

    void Fill()
    {
        m_isStale = false;
        m_layout.Read(Value, true);
        // With infinite width only a line feed starts a new line.
        m_layout.Arrange(Font, Size, Weight, FontWeight.Bold, float.PositiveInfinity, 1);
        m_quads.Clear();
        // At zero alpha the list stays empty, and Draw skips it.
        if (Color.A > 0)
            new Lettering(m_layout, default, Align.Center, 100) { Color = Color, LowerColor = LowerColor, OutlineColor = OutlineColor, OutlineWidth = OutlineWidth }.Write(m_quads);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        m_isStale = true;
    }
}
