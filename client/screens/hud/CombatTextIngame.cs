namespace View;

/// <summary>A number or word that pops up over a fight, stays for a moment, and rises while it fades.</summary>
public sealed class CombatTextIngame : Component, IPoolable
{
    const float PopSeconds = 0.1f, SettleSeconds = 0.05f, PopScale = 23f / 13;

    /// <summary>Texts nearer to each other than that, in the room, share a column; it holds so many, and moves up so fast.</summary>
    const float Column = 0.8f, MostAbove = 5, Ascent = 16;

    CanvasGroup m_group;
    Text m_text;
    Vector3 m_worldPos;
    float m_age, m_stay, m_fadeOut, m_moveSpeed, m_above, m_raised;
    bool m_bounces;

    public bool Running => m_age < PopSeconds + SettleSeconds + m_stay + m_fadeOut;

    internal static CombatTextIngame Make()
    {
        var text = Ui.Heading().Colored(Color.White).Size(600, 90);
        (text.Rect.AnchorMin, text.Rect.AnchorMax) = (default, default);
        text.HasTags = false;
        return text.Object.Add(new CombatTextIngame { m_text = text, m_group = text.Object.Add<CanvasGroup>() });
    }

    public void Show(string text, Color color, float size, Vector3 worldPos, float stayDuration, float fadeOutDuration, float moveSpeed = 4, bool disableBounce = false)
    {
        (m_text.Value, m_text.Color, m_text.LowerColor, m_text.Size) = (text, color.Shade(0.45f), color, size);
        (m_worldPos, m_age, m_stay, m_fadeOut, m_moveSpeed, m_bounces) = (worldPos, 0, stayDuration, fadeOutDuration, moveSpeed, !disableBounce);
        m_above = m_raised = 0;
        m_group.Alpha = 1;
        Transform.SetAsLastSibling();
    }

    /// <summary>Moves up a line when a newer text comes to its place, so that both can be read.</summary>
    internal void MakeRoomFor(CombatTextIngame newer)
    {
        if (newer == this || !Running || Vector3.DistanceSquared(m_worldPos, newer.m_worldPos) > Column * Column) return;
        m_above = MathF.Min(m_above + newer.m_text.Size * 0.85f, newer.m_text.Size * MostAbove);
    }

    public void CleanUpForReuse() => m_group.Alpha = 0;

    internal void Follow(Camera camera, float unitsPerPixel, float step)
    {
        m_age += step;
        var faded = m_fadeOut > 0 ? Math.Clamp((m_age - PopSeconds - SettleSeconds - m_stay) / m_fadeOut, 0, 1) : 1;
        m_group.Alpha = 1 - faded;
        Transform.LocalScale = new(m_bounces ? GetScale() : 1);
        m_raised += (m_above - m_raised) * MathF.Min(1, step * Ascent);
        var place = camera.WorldToScreen(m_worldPos + Vector3.UnitY * (faded * m_fadeOut * m_moveSpeed));
        ((RectTransform)Transform).AnchoredPosition = new(place.X * unitsPerPixel, place.Y * unitsPerPixel + m_raised);
    }

    float GetScale() => m_age < PopSeconds
        ? PopScale * Easing.Apply(m_age / PopSeconds, Easing.Function.OUT_BACK)
        : PopScale + (1 - PopScale) * Easing.Apply(Math.Min(1, (m_age - PopSeconds) / SettleSeconds), Easing.Function.SMOOTHSTEP);
}
