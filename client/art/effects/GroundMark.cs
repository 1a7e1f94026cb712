/*
 * Draws the warning rings for a place on the ground, sized by the world scale of its transform.
 * OnFrame reads the time left from the pooled effect above it and eases the mark in or out; Draw
 * then picks the look by the colour of Filling. Marks that are shown share s_shown, which OnEnable
 * and OnDisable keep, so that IsNext can compare their timers.
 */
namespace View;

/// <summary>
/// Ground on which something will come down. Red is theirs: a rim as wide however large the place is, and a white ring that runs out and touches
/// it in that moment; of several, the next one is strong. All other colours are ours: arrowheads point inward.
/// </summary>
sealed class GroundMark : Renderer
{
    const int Sides = 48;
    const float Rim = 0.12f, OwnRim = 0.08f, Shade = 0.05f, Front = 0.07f, Coming = 0.12f, Faint = 0.5f, Arrow = 0.24f, ArrowPlace = 0.72f;

    static readonly List<GroundMark> s_shown = [];
    /// <summary>
    /// One more direction than there are sides, so that side + 1 is valid for the last quad and
    /// closes the ring.
    /// </summary>
    static readonly Vector3[] s_ways = [.. Enumerable.Range(0, Sides + 1).Select(side => new Vector3(MathF.Sin(side * MathF.Tau / Sides), 0, MathF.Cos(side * MathF.Tau / Sides)))];

    PoolableParticleSystem? m_effect;
    float m_whole, m_seen;

    /// <summary>What lies within, in the colour that the game has told the effect.</summary>
    public required ParticleSystem Filling { get; init; }

    float Left => m_effect?.ManualDurationTimer ?? 0;
    /// <summary>
    /// Judged by colour alone, so a new warning colour must stay within these bounds to count as
    /// danger.
    /// </summary>
    bool IsDanger => Filling.StartColor is { R: > 0.8f, G: < 0.5f, B: < 0.5f };

    protected override Sphere Bounds => new(Transform.Position, Transform.WorldScale.X * 1.2f);

    protected override void OnEnable()
    {
        base.OnEnable();
        s_shown.Add(this);
        m_whole = m_seen = 0;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        s_shown.Remove(this);
    }

    protected override void OnFrame()
    {
        m_effect ??= Object.GetInParents<PoolableParticleSystem>();
        // The longest time seen stands for the whole: with 2 seconds at first and 0.5 left, the
        // white front is at three quarters of its way. It returns to 0 when the timer ends.
        m_whole = Left <= 0 ? 0 : MathF.Max(m_whole, Left);
        m_seen = Math.Clamp(m_seen + Time.Step / Coming * (m_effect?.IsFadingOut() == true ? -1 : 1), 0, 1);
    }

    protected override void Draw(Batch batch)
    {
        if (m_seen <= 0) return;

        batch.Use(Stamps.Solid.Texture);
        var (radius, color) = (Transform.WorldScale.X, Filling.StartColor.WithAlpha(1));
        if (!IsDanger)
        {
            Circle(batch, radius - OwnRim, radius, color.WithAlpha(0.9f * m_seen));
            // Indices 6, 18, 30 and 42 of 48, which are the four diagonals.
            for (var arrow = 0; arrow < 4; arrow++) Point(batch, s_ways[Sides / 8 + arrow * Sides / 4], radius, color.WithAlpha(m_seen));
            return;
        }
        var strength = m_seen * (IsNext() ? 1 : Faint);
        Circle(batch, radius, radius + Shade, new(0.05f, 0, 0.05f, 0.75f * strength));
        Circle(batch, radius - Rim, radius, color.WithAlpha(strength));
        if (m_whole <= 0) return;

        var front = (radius - Rim) * (1 - Left / m_whole);
        Circle(batch, MathF.Max(0, front - Front), front, Color.White.WithAlpha(0.9f * strength));
    }

    /// <summary>
    /// A mark without a running timer gives way to any danger that has one. Equal times do not beat
    /// each other, so both stay strong.
    /// </summary>
    bool IsNext()
    {
        foreach (var other in s_shown)
            if (other != this && other.IsDanger && other.Left > 0 && (Left <= 0 || other.Left < Left)) return false;
        return true;
    }

    void Circle(Batch batch, float inner, float outer, Color color)
    {
        var (packed, look, uv, middle) = (color.Packed, FlatLook.Of(fog: 0.3f), Stamps.Solid.UvLow, Transform.Position);
        var nearer = batch.Nearer(middle, 0.06f);
        var corners = batch.Quads(Sides);
        for (var side = 0; side < Sides; side++)
        {
            var (from, to) = (s_ways[side], s_ways[side + 1]);
            corners[side * 4] = new(Near(from * inner), uv, packed, look);
            corners[side * 4 + 1] = new(Near(from * outer), uv, packed, look);
            corners[side * 4 + 2] = new(Near(to * outer), uv, packed, look);
            corners[side * 4 + 3] = new(Near(to * inner), uv, packed, look);
        }

        // Moves a point along its line to the eye, so it comes nearer in depth yet is seen in the
        // same spot.
        Vector3 Near(Vector3 way) => batch.Eye + (middle + way - batch.Eye) * nearer;
    }

    /// <summary>
    /// The second axis is -way, which turns the arrowhead toward the centre.
    /// </summary>
    void Point(Batch batch, Vector3 way, float radius, Color color) => RoomLights.Draw(
        batch, Transform.Position + way * (radius * ArrowPlace), Vector3.Cross(way, Vector3.UnitY) * (radius * Arrow), -way * (radius * Arrow), color, Stamps.Chevron, FlatLook.Of(fog: 0.3f));
}
