namespace View;

/// <summary>Lets an element hover, swing or breathe around its place, even while the game stands still.</summary>
public sealed class HoverTransformAnimation : Component
{
    Vector3 m_position, m_scale, m_rotation;
    Vector2 m_phase;
    bool m_isHovering;

    /// <summary>In radians a second.</summary>
    public Vector2 Frequency { get; init; } = new(1, 1.5f);

    /// <summary>In units, in scale, or in degrees, of which only the first counts.</summary>
    public Vector2 Amplitude { get; init; } = new(4, 8);
    public bool Translate { get; init; } = true;
    public bool Scale { get; init; }
    public bool Rotate { get; init; }

    /// <summary>Off, the element is back where it was.</summary>
    public bool IsHovering
    {
        get => m_isHovering;
        set
        {
            if (m_isHovering == value) return;
            m_isHovering = value;
            if (value) CacheStartingOrientation();
            else (Transform.LocalPosition, Transform.LocalScale, Transform.LocalEuler) = (m_position, m_scale, m_rotation);
        }
    }

    /// <summary>From now on it hovers around the place that it has.</summary>
    public void CacheStartingOrientation() => (m_position, m_scale, m_rotation) = (Transform.LocalPosition, Transform.LocalScale, Transform.LocalEuler);

    // Neighbours do not move in step.
    protected override void OnCreate() => m_phase = new Vector2(Chance.Value, Chance.Value) * MathF.PI;

    protected override void OnFrame()
    {
        if (!m_isHovering) return;
        var time = Time.RealNow;
        if (Translate) Transform.LocalPosition = m_position + Wave(time * Frequency + m_phase);
        if (Scale) Transform.LocalScale = m_scale + Wave(time * Frequency);
        if (Rotate) Transform.LocalEuler = m_rotation + new Vector3(0, 0, Wave(time * Frequency).X);
    }

    Vector3 Wave(Vector2 angle) => new(Amplitude.X * MathF.Sin(angle.X), Amplitude.Y * MathF.Sin(angle.Y), 0);
}
