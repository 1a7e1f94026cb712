namespace View;

/// <summary>A number or word that pops up over a fight, stays for a moment, and rises while it fades.</summary>
public sealed class CombatTextIngame : Component, IPoolable
{
    const float PopSeconds = 0.1f, SettleSeconds = 0.05f, PopScale = 23f / 13, FlightSeconds = 0.18f, Fresh = 0.45f;
    const float ShakeSeconds = 0.25f, ShakePace = 75, ShakeWay = 14;

    /// <summary>In shares of a text's size: how high its letters are, and how far it keeps from the next one.</summary>
    const float Letters = 0.8f, Gap = 0.2f;

    /// <summary>How fast an older text makes room.</summary>
    const float Ascent = 40;

    CanvasGroup m_group;
    Text m_text;
    Vector3 m_worldPos;
    float m_age, m_stay, m_fadeOut, m_moveSpeed, m_above, m_raised, m_shake;
    Vector2 m_place, m_extent;
    Vector3 m_way;
    bool m_bounces, m_shakes;

    /// <summary>Whom the blow has struck, and on which side of him the number stands.</summary>
    public Character? Victim { get; set; }
    public int Side { get; set; }
    public bool IsFresh => m_age < Fresh;

    public bool Running => m_age < PopSeconds + SettleSeconds + m_stay + m_fadeOut;

    internal static CombatTextIngame Make()
    {
        var text = Ui.Heading().Colored(Color.White).Size(600, 90);
        (text.Rect.AnchorMin, text.Rect.AnchorMax) = (default, default);
        text.HasTags = false;
        return text.Object.Add(new CombatTextIngame { m_text = text, m_group = text.Object.Add<CanvasGroup>() });
    }

    /// <param name="way">It flies so far from there before anybody reads it.</param>
    public void Show(
        string text, Color color, float size, Vector3 worldPos, float stayDuration, float fadeOutDuration, float moveSpeed = 4, bool disableBounce = false, Vector3 way = default, bool shakes = false)
    {
        (m_text.Value, m_text.Color, m_text.LowerColor, m_text.Size) = (text, color.Shade(0.45f), color, size);
        (m_worldPos, m_age, m_stay, m_fadeOut, m_moveSpeed, m_bounces) = (worldPos + way, 0, stayDuration, fadeOutDuration, moveSpeed, !disableBounce);
        (m_way, m_shakes) = (way, shakes);
        m_above = m_raised = 0;
        m_extent = new Vector2(MathF.Min(m_text.PreferredWidth, m_text.Rect.Width) + size * Gap, size * Letters) / 2;
        m_group.Alpha = 1;
        Transform.SetAsLastSibling();
    }

    public void CleanUpForReuse() => (m_group.Alpha, Victim) = (0, null);

    internal void Follow(RoomCamera camera, float unitsPerPixel, float step)
    {
        m_age += step;
        var faded = m_fadeOut > 0 ? Math.Clamp((m_age - PopSeconds - SettleSeconds - m_stay) / m_fadeOut, 0, 1) : 1;
        m_group.Alpha = 1 - faded;
        Transform.LocalScale = new(m_bounces ? GetScale() : 1);
        var left = 1 - Easing.Apply(MathF.Min(1, m_age / FlightSeconds), Easing.Function.OUT_CUBIC);
        m_place = camera.ToScreen(m_worldPos - m_way * left + Vector3.UnitY * (faded * m_fadeOut * m_moveSpeed)) * unitsPerPixel;
        m_shake = m_shakes && m_age < ShakeSeconds ? MathF.Sin(m_age * ShakePace) * ShakeWay : 0;
    }

    /// <summary>Moves up when newer texts come to its place, so that all can be read.</summary>
    internal void StandClearOf(List<CombatTextIngame> texts, int own, float step)
    {
        for (var i = own + 1; i < texts.Count; i++)
        {
            var above = texts[i].m_place.Y + texts[i].m_above + texts[i].m_extent.Y + m_extent.Y - m_place.Y;
            if (above <= m_above || !Covers(texts[i])) continue;
            m_above = above;
            i = own;
        }
        m_raised += (m_above - m_raised) * (m_age <= step ? 1 : MathF.Min(1, step * Ascent));
        ((RectTransform)Transform).AnchoredPosition = m_place + new Vector2(m_shake, m_raised);
    }

    bool Covers(CombatTextIngame other)
    {
        var between = Vector2.Abs(m_place + new Vector2(0, m_above) - other.m_place - new Vector2(0, other.m_above));
        var room = m_extent + other.m_extent - Vector2.One;
        return between.X < room.X && between.Y < room.Y;
    }

    float GetScale() => m_age < PopSeconds
        ? PopScale * Easing.Apply(m_age / PopSeconds, Easing.Function.OUT_BACK)
        : PopScale + (1 - PopScale) * Easing.Apply(Math.Min(1, (m_age - PopSeconds) / SettleSeconds), Easing.Function.SMOOTHSTEP);
}
