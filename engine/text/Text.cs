namespace Engine;

/// <summary>The nine places at which something can stand within a rectangle.</summary>
public enum Align { UpperLeft, Up, UpperRight, Left, Center, Right, LowerLeft, Down, LowerRight }

public static class Aligning
{
    /// <summary>The place as a point: (0, 0) is the lower left, (1, 1) the upper right.</summary>
    public static Vector2 Point(this Align align) => new((int)align % 3 / 2f, 1 - (int)align / 3 / 2f);
}

/// <summary>Writes a text. Outline and shadow are measured in shares of the text's size, so that a style fits every size.</summary>
public class Text : Graphic, ILayoutElement
{
    readonly TextLayout m_layout = new();
    (float Width, float Size) m_arranged = (-1, -1);
    Vector2 m_preferred = new(-1);

    /// <summary>What is written.</summary>
    public string Value
    {
        get;
        set
        {
            value ??= "";
            if (field == value) return;
            field = value;
            m_layout.Read(value, HasTags);
            Rearrange();
        }
    } = "";

    public Font Font { get; set => Set(ref field, value); } = Font.Default;
    public float Size { get; set => Set(ref field, value); } = 40;
    public FontWeight Weight { get; set => Set(ref field, value); } = FontWeight.SemiBold;
    public bool IsBold { get; set => Set(ref field, value); }
    public Align Align { get; set => Set(ref field, value); } = Align.Center;

    /// <summary>Distance between lines; 1 is the font's own.</summary>
    public float LineSpacing { get; set => Set(ref field, value); } = 1;

    /// <summary>Whether lines break at the element's width.</summary>
    public bool Wraps { get; set => Set(ref field, value); } = true;

    /// <summary>Shrinks the text, down to the least size, until it fits.</summary>
    public bool FitsBest { get; set => Set(ref field, value); }
    public float LeastSize { get; set => Set(ref field, value); } = 10;

    /// <summary>The width that it asks its layout for at most.</summary>
    public float MostWidth { get; set => Set(ref field, value); } = float.PositiveInfinity;

    public bool HasTags
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            m_layout.Read(Value, value);
            Rearrange();
        }
    } = true;

    public Color OutlineColor { get; set => Set(ref field, value); } = Color.Black;
    public float OutlineWidth { get; set => Set(ref field, value); }
    public Color ShadowColor { get; set => Set(ref field, value); } = Color.Clear;
    public Vector2 ShadowOffset { get; set => Set(ref field, value); } = new(0, -0.06f);
    public float ShadowBlur { get; set => Set(ref field, value); }

    /// <summary>Colour of the letters' lower edges, where it differs from that of the upper ones.</summary>
    public Color? LowerColor { get; set => Set(ref field, value); }

    /// <summary>How bright a word is at least that has a colour of its own.</summary>
    public float LeastLight { get; set => Set(ref field, value); }

    public float PreferredWidth => Preferred(0);

    /// <summary>What was last drawn is wider or higher than its place, or its letters are less than two thirds as large as they should be.</summary>
    public bool IsCramped => m_arranged.Size > 0 && (m_arranged.Size < Size * 0.66f || m_layout.Width > Rect.Width + 2 || m_layout.Height > Rect.Height + 2);

    /// <summary>How far the first characters of a text without tags reach.</summary>
    internal float WidthOf(int characters) => m_layout.WidthOf(Font, Size, OwnWeight, characters);

    float ILayoutElement.Min(int axis) => 0;
    float ILayoutElement.Preferred(int axis) => axis == 0 ? MathF.Min(Preferred(0), MostWidth) : Preferred(1);
    float ILayoutElement.Flexible(int axis) => -1;

    float Preferred(int axis)
    {
        var width = axis == 1 && Wraps ? Rect.Width : float.PositiveInfinity;
        if (m_preferred[axis] >= 0 && (axis == 0 || !Wraps || m_arranged.Width == width)) return m_preferred[axis];
        Arrange(width, Size);
        // A hair more, so that what was measured unbroken is not broken by rounding.
        return m_preferred[axis] = axis == 0 ? m_layout.Width + 0.1f : m_layout.Height;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Rearrange();
    }

    void Rearrange()
    {
        m_arranged = (-1, -1);
        m_preferred = new(-1);
        Redraw();
        if (Object != null) Layout.Touch(Rect);
    }

    FontWeight OwnWeight => IsBold ? FontWeight.Bold : Weight;

    void Arrange(float width, float size)
    {
        if (m_arranged == (width, size)) return;
        m_arranged = (width, size);
        m_layout.Arrange(Font, size, OwnWeight, FontWeight.Bold, width, LineSpacing);
    }

    void FitSize(Vector2 room)
    {
        var width = Wraps ? room.X : float.PositiveInfinity;
        Arrange(width, Size);
        if (!FitsBest || Fits()) return;
        var (low, high) = (LeastSize, Size);
        while (high - low > 0.5f)
        {
            var middle = (low + high) / 2;
            Arrange(width, middle);
            if (Fits()) low = middle;
            else high = middle;
        }
        Arrange(width, low);

        bool Fits() => m_layout.Width <= room.X + 0.5f && m_layout.Height <= room.Y + 0.5f;
    }

    protected internal override void OnDisable()
    {
        m_layout.Release();
        m_arranged = (-1, -1);
        base.OnDisable();
    }

    protected override void Fill(QuadList quads, float pixelsPerUnit)
    {
        if (Value.Length == 0 || Color.A <= 0) return;
        var rect = Rect.Rect;
        FitSize(rect.Size);
        new Lettering(m_layout, rect, Align, pixelsPerUnit) { Color = Color, LeastLight = LeastLight, LowerColor = LowerColor, OutlineColor = OutlineColor, OutlineWidth = OutlineWidth, ShadowColor = ShadowColor, ShadowOffset = ShadowOffset, ShadowBlur = ShadowBlur }.Write(quads);
    }
}
