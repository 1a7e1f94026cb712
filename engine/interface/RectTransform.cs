namespace Engine;

/// <summary>
/// The place of an interface element: a rectangle held by anchors, which are shares of the parent's rectangle.
/// Where the two anchors of an axis meet, the size is the size delta; where they are apart, the element stretches.
/// </summary>
public sealed class RectTransform : Transform
{
    Vector2 m_anchorMin = new(0.5f), m_anchorMax = new(0.5f), m_pivot = new(0.5f);
    Vector2 m_position, m_sizeDelta = new(100);
    Vector2 m_size, m_anchorPoint;
    bool m_isStale = true;

    /// <summary>A new object with a rectangle for its place.</summary>
    public static RectTransform Make(string name, Transform? parent = null)
    {
        var made = new RectTransform();
        _ = new SceneObject(name, parent, made) { Layer = parent?.Object.Layer ?? 0 };
        return made;
    }

    public Vector2 AnchorMin { get => m_anchorMin; set => Set(ref m_anchorMin, value); }
    public Vector2 AnchorMax { get => m_anchorMax; set => Set(ref m_anchorMax, value); }

    /// <summary>The point of the rectangle that stands at the position: (0, 0) is its lower left, (1, 1) its upper right.</summary>
    public Vector2 Pivot { get => m_pivot; set => Set(ref m_pivot, value); }

    /// <summary>From the anchors' reference point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => m_position;
        set
        {
            if (m_position == value) return;
            // Who only moves keeps all sizes below it.
            m_position = value;
            MarkStale();
        }
    }

    /// <summary>How much larger the element is than the rectangle between its anchors.</summary>
    public Vector2 SizeDelta { get => m_sizeDelta; set => Set(ref m_sizeDelta, value); }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => m_position - m_sizeDelta * m_pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => m_position + m_sizeDelta * (Vector2.One - m_pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size { get { Freshen(); return m_size; } }
    public float Width => Size.X;
    public float Height => Size.Y;

    /// <summary>The rectangle around the pivot.</summary>
    public Rect Rect
    {
        get
        {
            Freshen();
            return new(-m_pivot.X * m_size.X, -m_pivot.Y * m_size.Y, m_size.X, m_size.Y);
        }
    }

    /// <summary>Where its middle lies in the world.</summary>
    public Vector3 Middle => Point(new(Rect.Center, 0));

    public override Vector3 LocalPosition
    {
        get
        {
            Freshen();
            return new(m_anchorPoint + m_position, base.LocalPosition.Z);
        }
        set
        {
            Freshen();
            m_position = new Vector2(value.X, value.Y) - m_anchorPoint;
            base.LocalPosition = new(0, 0, value.Z);
        }
    }

    /// <summary>Gives the element this size, whatever its anchors are; the pivot stays where it is.</summary>
    public void Resize(Vector2 size)
    {
        var stretch = ParentSize * (m_anchorMax - m_anchorMin);
        SizeDelta = size - stretch;
    }

    /// <summary>Changes one side alone: 0 the width, 1 the height.</summary>
    public void Resize(int axis, float length)
    {
        var size = Size;
        size[axis] = length;
        Resize(size);
    }

    public RectTransform Stretch(float left, float bottom, float right, float top)
    {
        (m_anchorMin, m_anchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>Hangs the element at one point of its parent, by the same point of its own.</summary>
    public RectTransform Pin(Vector2 point, Vector2 size, Vector2 offset = default)
    {
        (m_anchorMin, m_anchorMax, m_pivot, m_sizeDelta, m_position) = (point, point, point, size, offset);
        Invalidate();
        return this;
    }

    /// <summary>Lower left, upper left, upper right and lower right, in the world.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        var world = World;
        corners[0] = Vector3.Transform(new(rect.X, rect.Y, 0), world);
        corners[1] = Vector3.Transform(new(rect.X, rect.Top, 0), world);
        corners[2] = Vector3.Transform(new(rect.Right, rect.Top, 0), world);
        corners[3] = Vector3.Transform(new(rect.Right, rect.Y, 0), world);
    }

    /// <summary>Whether a ray meets the rectangle, and where, in the element's own space.</summary>
    public bool Hit(Vector3 origin, Vector3 direction, out Vector2 local)
    {
        local = default;
        if (!Matrix4x4.Invert(World, out var inverse)) return false;
        var from = Vector3.Transform(origin, inverse);
        var along = Vector3.TransformNormal(direction, inverse);
        if (MathF.Abs(along.Z) < 1e-9f) return false;
        var at = from - along * (from.Z / along.Z);
        local = new(at.X, at.Y);
        return Rect.Contains(local);
    }

    /// <summary>Marks of the layout: the element waits for it, or is the root of what it lays out next.</summary>
    internal bool IsTouched, IsQueued;

    protected override void OnParentSet() => Invalidate();

    protected override void OnChildrenChanged()
    {
        Canvas.MarkOrder(Canvas.Of(this));
        Layout.Touch(this);
    }

    Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.Zero;

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Invalidate();
    }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        m_sizeDelta = max - min;
        m_position = min + m_sizeDelta * m_pivot;
        Invalidate();
    }

    void Invalidate()
    {
        MarkStale();
        if (m_isStale) return;
        m_isStale = true;
        foreach (var child in Children)
            if (child is RectTransform rect) rect.Invalidate();
    }

    void Freshen()
    {
        if (!m_isStale) return;
        m_isStale = false;
        var parent = Parent is RectTransform rect ? rect.Rect : default;
        m_size = parent.Size * (m_anchorMax - m_anchorMin) + m_sizeDelta;
        m_anchorPoint = new Vector2(parent.X, parent.Y) + parent.Size * (m_anchorMin + (m_anchorMax - m_anchorMin) * m_pivot);
    }
}
