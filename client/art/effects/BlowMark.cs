/*
 * Draws the warning on the ground before a blow, from an outline in the striker's own directions:
 * x aside, y ahead. Announce sets outline, place and time; OnFrame then counts the time down and
 * fades the mark in or out, and Draw paints what these two have left in the fields. A mark can be
 * announced anew once IsFree holds, after the time has run out and the picture has faded.
 */
namespace View;

/// <summary>Ground before somebody that his blow will run over: the red rim of all dangers, and a white one that grows into it until that moment.</summary>
sealed class BlowMark : Renderer
{
    const float Rim = 0.12f, Shade = 0.05f, Front = 0.07f, Coming = 0.12f, Filled = 0.2f, Lift = 0.25f;

    Vector2[] m_outline = [];
    Vector3 m_ahead, m_aside;
    Character? m_striker;
    SkillType m_skill;
    float m_whole, m_left, m_seen;

    public bool IsFree => m_left <= 0 && m_seen <= 0;

    protected override Sphere Bounds => new(Transform.Position, 12);

    /// <summary>Until the blow falls, or whoever wanted to strike can't.</summary>
    public void Announce(in Cast cast, Vector2[] outline, float seconds)
    {
        (m_striker, m_skill, m_outline, m_whole, m_left) = (cast.Caster, cast.Skill, outline, seconds, seconds);
        (m_ahead, m_aside) = (cast.Caster.Facing, Vector3.Cross(Vector3.UnitY, cast.Caster.Facing));
        // Place and facing are taken once, so the mark stays where it was announced even if the
        // striker turns.
        Transform.Position = cast.Caster.GetGroundLevelWorldPos() + Vector3.UnitY * Lift;
    }

    protected override void OnFrame()
    {
        // A striker who is dead or no longer executing the skill ends the countdown at once; the
        // mark then fades like any other.
        m_left = m_striker is { IsDead: false } striker && striker.IsExecutingSkill(m_skill) ? MathF.Max(0, m_left - Time.Step) : 0;
        // A full fade takes 0.12 seconds: a step of 0.03 changes it by a quarter.
        m_seen = Math.Clamp(m_seen + Time.Step / Coming * (m_left > 0 ? 1 : -1), 0, 1);
    }

    protected override void Draw(Batch batch)
    {
        if (m_seen <= 0) return;

        batch.Use(Stamps.Solid.Texture);
        // A fan from the first corner, which fills convex outlines. The first corner is given
        // twice, because a quad needs four.
        for (var i = 1; i + 1 < m_outline.Length; i++) Quad(batch, m_outline[0], m_outline[i], m_outline[i + 1], m_outline[0], EffectSystem.RED_TELEGRAPH_COLOR.WithAlpha(Filled * m_seen));
        Line(batch, 1, -Shade, new(0.05f, 0, 0.05f, 0.75f * m_seen));
        Line(batch, 1, Rim, EffectSystem.RED_TELEGRAPH_COLOR.WithAlpha(m_seen));
        // With 0.3 of 1.2 seconds left the white rim stands at 0.75 of the outline. The test also
        // keeps a length of 0 out of the division.
        if (m_left > 0) Line(batch, 1 - m_left / m_whole, Front, Color.White.WithAlpha(0.9f * m_seen));
    }

    /// <param name="share">Of its full size.</param>
    /// <param name="width">Inward; outward below 0.</param>
    void Line(Batch batch, float share, float width, Color color)
    {
        for (var i = 0; i < m_outline.Length; i++)
        {
            var (from, to) = (m_outline[i] * share, m_outline[(i + 1) % m_outline.Length] * share);
            var inward = Danger.Inward(from, to) * width;
            Quad(batch, from, to, to + inward, from + inward, color);
        }
    }

    void Quad(Batch batch, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color color)
    {
        var (packed, look, uv, nearer) = (color.Packed, FlatLook.Of(fog: 0.3f), Stamps.Solid.UvLow, batch.Nearer(Transform.Position, 0.06f));
        var corners = batch.Quads(1);
        (corners[0], corners[1]) = (new(Place(a), uv, packed, look), new(Place(b), uv, packed, look));
        (corners[2], corners[3]) = (new(Place(c), uv, packed, look), new(Place(d), uv, packed, look));

        // Moves the point along the ray from the eye, so it comes nearer without shifting on the
        // screen.
        Vector3 Place(Vector2 point) => batch.Eye + (Transform.Position + m_aside * point.X + m_ahead * point.Y - batch.Eye) * nearer;
    }
}
