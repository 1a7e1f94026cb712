namespace Engine;

/// <summary>Moves content that is larger than its window. The window is the viewport; the content hangs in it.</summary>
public class ScrollView : Component, IReadyDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    // What is left of the speed after a second of coasting.
    const float Slowing = 0.135f;
    const float WheelStep = 320;

    /// <summary>In units a second: slower than that, what lies in the list can be aimed at.</summary>
    const float Running = 250;

    // Of the way that the wheel asked for, what is left to go.
    Vector2 m_wheelWay;
    Vector2 m_startPosition, m_startPointer, m_lastNormalized = new(float.NaN);
    Vector2 m_before;

    /// <summary>Raised when the content moved, with the new normalised position.</summary>
    public event Action<Vector2>? Changed;

    public RectTransform? Content { get; set; }

    /// <summary>The window; without one, the element itself.</summary>
    public RectTransform Viewport { get => field.Exists() ? field : (RectTransform)Transform; set; } = null!;
    public bool IsHorizontal { get; set; }
    public bool IsVertical { get; set; } = true;
    public bool HasInertia { get; set; } = true;
    public bool IsDragged { get; private set; }

    /// <summary>The wheel moves it.</summary>
    public bool IsRolling => m_wheelWay != default;

    /// <summary>In units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>(0, 0) shows the content's lower left, (1, 1) its upper right.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(Normalized(0), Normalized(1));
        set
        {
            if (!Content.Exists()) return;
            var (low, high) = Range();
            var edge = Edge();
            Move(new Vector2(high.X - (high.X - low.X) * value.X, high.Y - (high.Y - low.Y) * value.Y) - edge);
        }
    }

    public float VerticalPosition { get => Normalized(1); set => NormalizedPosition = new(Normalized(0), value); }

    /// <summary>There is more than its window shows.</summary>
    public bool IsLonger => Content.Exists() && Content.Size.Y > Viewport.Size.Y + 1;

    public void Stop() => Velocity = m_wheelWay = default;

    /// <summary>A touch that stops a running list does not mean what happened to pass under it.</summary>
    public void OnReadyDrag(PointerEvent pointer)
    {
        if (Velocity.Length() > Running) pointer.Pressed = pointer.Clicked = null;
        Stop();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (!Content.Exists()) return;
        IsDragged = true;
        m_startPointer = pointer.Position;
        m_startPosition = Content.AnchoredPosition;
        Stop();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!IsDragged || !Content.Exists()) return;
        var wanted = m_startPosition + (pointer.Position - m_startPointer) / (Canvas.Of(Transform)?.ScaleFactor ?? 1);
        Move(wanted - Content.AnchoredPosition);
        // Beyond its end the content follows ever less.
        var over = Overshoot();
        var size = Viewport.Size;
        Move(new(Give(over.X, size.X), Give(over.Y, size.Y)));
    }

    public void OnEndDrag(PointerEvent pointer) => IsDragged = false;

    public void OnScroll(PointerEvent pointer)
    {
        if (!IsDragged) Roll(IsVertical ? new Vector2(0, -pointer.Wheel.Y) : new Vector2(pointer.Wheel.Y + pointer.Wheel.X, 0));
    }

    /// <summary>Moves on by so many steps of a wheel.</summary>
    public void Roll(Vector2 steps)
    {
        // Who turns back turns at once.
        if (Vector2.Dot(steps, m_wheelWay) < 0) m_wheelWay = default;
        m_wheelWay += steps * WheelStep;
        Velocity = default;
    }

    protected internal override void OnDisable()
    {
        IsDragged = false;
        Stop();
    }

    protected internal override void OnAfterFrame()
    {
        if (!Content.Exists()) return;
        var step = Time.RealStep;
        if (step > 0)
        {
            if (IsDragged) Velocity = HasInertia ? Vector2.Lerp(Velocity, (Content.AnchoredPosition - m_before) / step, MathF.Min(1, step * 10)) : default;
            else Coast(step);
        }
        m_before = Content.AnchoredPosition;
        var normalized = NormalizedPosition;
        if (normalized == m_lastNormalized) return;
        m_lastNormalized = normalized;
        Changed?.Invoke(normalized);
    }

    void Coast(float step)
    {
        FollowWheel(step);
        var over = Overshoot();
        var back = 1 - MathF.Exp(-step * 14);
        var velocity = Velocity * MathF.Pow(Slowing, step);
        for (var axis = 0; axis < 2; axis++)
        {
            if (over[axis] != 0) velocity[axis] *= MathF.Exp(-step * 20);
            if (MathF.Abs(velocity[axis]) < 2) velocity[axis] = 0;
        }
        Velocity = velocity;
        if (velocity != default) Move(velocity * step);
        if (over == default) return;
        Move(new(MathF.Abs(over.X) < 0.3f ? over.X : over.X * back, MathF.Abs(over.Y) < 0.3f ? over.Y : over.Y * back));
    }

    /// <summary>Quick and without a long way to run out, and never beyond the end.</summary>
    void FollowWheel(float step)
    {
        if (m_wheelWay == default) return;
        var part = m_wheelWay.LengthSquared() < 1 ? m_wheelWay : m_wheelWay * (1 - MathF.Exp(-step * 16));
        m_wheelWay -= part;
        Move(part);
        var over = Overshoot();
        if (over == default) return;
        Move(over);
        if ((part + over).LengthSquared() < 1) m_wheelWay = default;
    }

    static float Give(float over, float size) => over == 0 || size <= 0 ? 0 : over - MathF.Sign(over) * (1 - 1 / (MathF.Abs(over) * 0.55f / size + 1)) * size;

    void Move(Vector2 step)
    {
        if (!IsHorizontal) step.X = 0;
        if (!IsVertical) step.Y = 0;
        if (step != default) Content!.AnchoredPosition += step;
    }

    /// <summary>The content's upper left corner, seen from the window's.</summary>
    Vector2 Edge()
    {
        var (content, view) = (Content!.Rect, Viewport.Rect);
        var place = Content.LocalPosition;
        return new(place.X + content.X - view.X, place.Y + content.Top - view.Top);
    }

    /// <summary>The least and greatest place of that corner. Content that is smaller than the window stays where it begins.</summary>
    (Vector2 Low, Vector2 High) Range()
    {
        var spare = Vector2.Max(Content!.Size - Viewport.Size, default);
        return (new(-spare.X, 0), new(0, spare.Y));
    }

    Vector2 Overshoot()
    {
        var (low, high) = Range();
        var edge = Edge();
        var back = Vector2.Clamp(edge, low, high) - edge;
        return new(IsHorizontal ? back.X : 0, IsVertical ? back.Y : 0);
    }

    float Normalized(int axis)
    {
        if (!Content.Exists()) return 0;
        var (low, high) = Range();
        var length = high[axis] - low[axis];
        if (length < 0.01f) return axis == 0 ? 0 : 1;
        return (high[axis] - Edge()[axis]) / length;
    }
}
