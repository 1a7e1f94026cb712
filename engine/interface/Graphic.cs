namespace Engine;

/// <summary>An element that one sees or touches. Its corners are made anew only when something of it changed.</summary>
public abstract class Graphic : Component
{
    readonly QuadList m_quads = new();
    Vector2 m_filledSize;
    float m_filledScale;
    bool m_isStale = true;

    public RectTransform Rect => (RectTransform)Transform;

    public Color Color
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Redraw();
        }
    } = Color.White;

    /// <summary>Changes the colours as a whole: greyed out, faded to black, added as light.</summary>
    public Material? Material { get; set; }

    /// <summary>Whether a pointer can hit it.</summary>
    public bool TakesPointer { get; set; } = true;

    internal Mask? Mask { get; set; }
    internal CanvasGroup? Group { get; set; }

    /// <summary>Says that the element looks different from now on.</summary>
    public void Redraw() => m_isStale = true;

    /// <summary>Adds the corners of all there is to see, in the element's own space.</summary>
    protected abstract void Fill(QuadList quads, float pixelsPerUnit);

    /// <summary>For elements of which not every point of the rectangle counts.</summary>
    protected internal virtual bool IsHitAt(Vector2 local) => true;

    protected internal override void OnEnable()
    {
        if (Transform is not RectTransform) throw new InvalidOperationException($"\"{Object.Name}\" needs a RectTransform to carry interface elements.");
        Canvas.MarkOrder(Canvas.Of(Transform));
        Layout.Touch(Rect);
        Redraw();
    }

    // Most of all screens are closed, and keep no corners meanwhile.
    protected internal override void OnDisable()
    {
        m_quads.Release();
        Layout.Touch(Rect);
    }

    protected internal override void OnParentChanged() => Canvas.MarkOrder(Canvas.Of(Transform));

    internal QuadList Freshen(float pixelsPerUnit)
    {
        var size = Rect.Size;
        if (!m_isStale && size == m_filledSize && pixelsPerUnit == m_filledScale && m_quads.IsCurrent) return m_quads;
        (m_isStale, m_filledSize, m_filledScale) = (false, size, pixelsPerUnit);
        m_quads.Clear();
        Fill(m_quads, pixelsPerUnit);
        foreach (var component in Object.Components)
            if (component is VertexEffect { Enabled: true } effect) effect.Apply(m_quads, this);
        m_quads.Measure();
        return m_quads;
    }
}

/// <summary>Changes the corners of the element beside it: shadows, gradients, light.</summary>
public abstract class VertexEffect : Component
{
    protected internal abstract void Apply(QuadList quads, Graphic graphic);

    protected internal override void OnEnable() => Redraw();
    protected internal override void OnDisable() => Redraw();

    protected void Redraw()
    {
        if (Object != null) Object.Get<Graphic>()?.Redraw();
    }
}
