namespace View;

/// <summary>
/// The depth of a button: its face stands out of its base, sinks under the finger and springs back. The button is as
/// large as the face asks for.
/// </summary>
sealed class PressMotion : Component, ILayoutElement, ILayoutController, IPointerEnter, IPointerExit
{
    const float Stiffness = 900, Damping = 26;

    /// <summary>How far the face comes to meet the pointer.</summary>
    const float Welcome = -0.35f;

    /// <summary>It also grows to be seen, but a long line by no more than fits beside it: a share, and units.</summary>
    const float MostGrowth = 0.06f, MostGrown = 14;

    bool m_isOver;

    float m_depth, m_speed;
    Button m_button = null!;

    public required RectTransform Face { get; init; }

    /// <summary>How far the face stands out of the base.</summary>
    public required float Height { get; init; }

    /// <summary>A face that is longer along one axis than this asks for less room is left out of layout; -1 asks the face.</summary>
    public float Min(int axis) => Layout.Min(Face, axis) + (axis == 1 ? Height : 0);
    public float Preferred(int axis) => Layout.Preferred(Face, axis) + (axis == 1 ? Height : 0);
    public float Flexible(int axis) => -1;
    public void Arrange(int axis) => Show();
    public void OnPointerEnter(PointerEvent pointer) => m_isOver = true;
    public void OnPointerExit(PointerEvent pointer) => m_isOver = false;

    protected override void OnCreate() => m_button = Object.Get<Button>()!;

    protected override void OnEnable()
    {
        m_button.Clicked += Bounce;
        (m_depth, m_speed, m_isOver) = (0, 0, false);
        Show();
    }

    protected override void OnDisable() => m_button.Clicked -= Bounce;

    protected override void OnFrame()
    {
        var wanted = m_button.IsPressed ? 1 : m_isOver && m_button.Interactable ? Welcome : 0;
        if (m_depth == wanted && m_speed == 0) return;
        // Short steps keep the spring calm when a frame takes long.
        for (var left = Time.RealStep; left > 0; left -= 0.004f)
        {
            var step = MathF.Min(left, 0.004f);
            m_speed += ((wanted - m_depth) * Stiffness - m_speed * Damping) * step;
            m_depth += m_speed * step;
        }
        if (MathF.Abs(wanted - m_depth) < 0.002f && MathF.Abs(m_speed) < 0.02f) (m_depth, m_speed) = (wanted, 0);
        Show();
    }

    // A quick tap would hardly be seen otherwise.
    void Bounce()
    {
        m_depth = MathF.Max(m_depth, 0.7f);
        m_speed = -6;
    }

    void Show()
    {
        var down = Height * Math.Clamp(m_depth, -0.4f, 1);
        Face.Stretch(0, Height - down, 0, down);
        var size = m_depth > 0 ? 1 - 0.025f * m_depth : 1 + m_depth / Welcome * MathF.Min(MostGrowth, MostGrown / MathF.Max(Face.Width, 1));
        Face.LocalScale = new(size, size, 1);
    }
}
