/*
 * Records where the object has been and draws those places as one band that turns to the camera.
 * After each frame, old points leave the front of a queue and the present place may join its back,
 * stamped with a clock that sums the frame steps. Drawing turns each point's time into an age from
 * 0 to 1, which sets its width and colour, and hands the points to Strips, oldest first.
 */
namespace Engine;

/// <summary>A band that its object leaves behind as it moves.</summary>
public sealed class TrailRenderer : Renderer
{
    const float Gap = 0.05f;

    readonly Queue<(Vector3 Place, float Born)> m_points = new();
    Vector3 m_last;
    float m_now;

    /// <summary>Seconds after which the band's end fades.</summary>
    public float Time { get; set; } = 0.4f;
    public bool Emits { get; set; } = true;
    public float Width { get; set; } = 0.3f;
    /// <summary>Of the width, from the object to the band's end.</summary>
    public Ramp WidthAlong { get; set; } = Ramp.Shrink;
    public Color Color { get; set; } = Color.White;
    public Gradient? ColorAlong { get; set; }
    public float Additive { get; set; }

    public void Clear() => m_points.Clear();

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Clear();
    }

    protected internal override void OnAfterFrame()
    {
        m_now += Engine.Time.Step;
        while (m_points.TryPeek(out var oldest) && m_now - oldest.Born > Time) m_points.Dequeue();
        var place = Transform.Position;
        // A resting object adds no points, but an empty queue takes one at once, so a stale m_last
        // does no harm after Clear.
        if (!Emits || (m_points.Count > 0 && Vector3.DistanceSquared(place, m_last) < Gap * Gap)) return;
        m_points.Enqueue((m_last = place, m_now));
    }

    protected internal override void Draw(Batch batch)
    {
        // Peek below throws on an empty queue.
        if (m_points.Count == 0) return;
        var points = Strips.Room(m_points.Count + (Emits ? 1 : 0));
        var (at, width) = (0, Width * Transform.WorldScale.X);
        // A young band is short, and ends as softly as an old one.
        var span = MathF.Max(0.001f, MathF.Min(Time, m_now - m_points.Peek().Born));
        foreach (var (place, born) in m_points) points[at++] = Point(place, MathF.Min(1, (m_now - born) / span), width);
        // Joins the band to the object, which may have moved up to Gap since the last stored
        // point.
        if (Emits) points[at] = Point(Transform.Position, 0, width);
        Strips.Draw(batch, points, FlatLook.Of(additive: Additive, fog: 1), SharedMaterial);
    }

    /// <summary>
    /// Without ColorAlong, alpha falls evenly with age: at 0.25, three quarters remain. With it,
    /// the gradient alone decides the fading.
    /// </summary>
    StripPoint Point(Vector3 place, float age, float width) => new()
    {
        Position = place, Width = width * WidthAlong.At(age),
        Color = (ColorAlong == null ? Color.WithAlpha(Color.A * (1 - age)) : Color * ColorAlong.At(age)).Packed,
    };
}
