/*
 * Animates short texts over the interface in real time. MenuTexts owns the pool: Show takes a text
 * from it, and OnFrame moves each one until Running is false and then gives it back. A text first
 * grows on the spot during its entry, then flies along m_way and fades for m_duration; the fan has
 * no entry and flies at once.
 */
namespace View;

/// <summary>A number or word that pops up on the interface and flies off while it fades, also while the game stands.</summary>
public sealed class CombatTextMenu : Component, IPoolable
{
    public enum AnimationMode { Upwards = 0, UpwardWithBounce = 1, Fan = 2 }

    const float EntrySeconds = 0.15f, RestSeconds = 0.05f, BounceShare = 0.75f;
    const float FAN_SPAWN_X_OFFSET = 100, FAN_ARC_DEGREES = 15, FAN_MAX_SCALE = 2, FAN_SPEED_DECELERATION = 3000;

    CanvasGroup m_group;
    Text m_text;
    Vector2 m_way;
    float m_age, m_entry, m_duration, m_speed;
    AnimationMode m_mode;

    /// <summary>
    /// The entry comes on top of the duration. For a duration of 1 second, Upwards lasts 0.2 + 1,
    /// UpwardWithBounce 0.8 + 1 and Fan just 1.
    /// </summary>
    public bool Running => m_age < m_entry + m_duration;

    internal static CombatTextMenu Make()
    {
        var text = Ui.Heading().Colored(Color.White).Size(600, 120);
        (text.Rect.AnchorMin, text.Rect.AnchorMax) = (default, default);
        text.HasTags = text.TakesPointer = false;
        return text.Object.Add(new CombatTextMenu { m_text = text, m_group = text.Object.Add<CanvasGroup>() });
    }

    /// <param name="place">In units of what it lies on.</param>
    /// <param name="speed">In units a second.</param>
    public void Show(string text, Color color, float size, Vector2 place, float duration, float speed, AnimationMode mode)
    {
        (m_text.Value, m_text.Color, m_text.LowerColor, m_text.Size) = (text, color.Shade(0.45f), color, size);
        var aside = mode == AnimationMode.Fan ? Chance.Range(-FAN_SPAWN_X_OFFSET, FAN_SPAWN_X_OFFSET) : 0;
        // Who starts to the right leans and flies there.
        var tilt = aside / -FAN_SPAWN_X_OFFSET * FAN_ARC_DEGREES;
        // 90 degrees is straight up. An offset of 100 gives a tilt of -15, so the way points to 75
        // degrees, up and to the right.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(tilt + 90));
        (m_way, m_age, m_duration, m_speed, m_mode) = (new(cos, sin), 0, duration, speed, mode);
        m_entry = mode switch { AnimationMode.Fan => 0, AnimationMode.UpwardWithBounce => duration * BounceShare + RestSeconds, _ => EntrySeconds + RestSeconds };
        ((RectTransform)Transform).AnchoredPosition = place + new Vector2(aside, 0);
        Transform.LocalEuler = new(0, 0, tilt);
        Transform.SetAsLastSibling();
        // A step of 0 sets opacity and scale for the first picture without moving the text.
        Move(0);
    }

    /// <summary>
    /// With all times at 0, Running is false.
    /// </summary>
    public void CleanUpForReuse() => (m_group.Alpha, m_age, m_entry, m_duration) = (0, 0, 0, 0);

    internal void Move(float step)
    {
        m_age += step;
        // Share of the flight that is done; it stays 0 during the entry. A duration of 0 counts as
        // flown, which also avoids dividing by it.
        var flown = m_duration > 0 ? Math.Clamp((m_age - m_entry) / m_duration, 0, 1) : 1;
        m_group.Alpha = 1 - Easing.Apply(flown, m_mode == AnimationMode.Fan ? Easing.Function.IN_BACK : Easing.Function.IN_CUBIC);
        Transform.LocalScale = new(GetScale(flown));
        if (m_age <= m_entry) return;

        ((RectTransform)Transform).AnchoredPosition += m_way * (m_speed * step);
        // The speed may fall below 0, and then the text drops back along its way: starting at 900,
        // it turns after 0.3 seconds.
        if (m_mode == AnimationMode.Fan) m_speed -= FAN_SPEED_DECELERATION * step;
    }

    float GetScale(float flown)
    {
        // In numbers: 0 flown gives a scale of 1, a quarter 1.25, three quarters 0.5, and the end
        // 0.
        if (m_mode == AnimationMode.Fan) return FAN_MAX_SCALE * (flown < 0.5f ? (flown + 1) / 2 : 1 - flown);

        // Full size is reached RestSeconds before the entry ends, so the text stands still for
        // 0.05 seconds before it flies.
        var entered = Math.Clamp(m_age / (m_entry - RestSeconds), 0, 1);
        return Easing.Apply(entered, m_mode == AnimationMode.UpwardWithBounce ? Easing.Function.OUT_ELASTIC : Easing.Function.OUT_BACK);
    }
}

/// <summary>Lies over menus and fights, and lends them such texts.</summary>
public sealed class MenuTexts : Component
{
    HudPool<CombatTextMenu> m_pool = null!;

    /// <param name="screenPos">In pixels.</param>
    public void Show(Vector2 screenPos, string text, float size, Color color, float duration, float speed, CombatTextMenu.AnimationMode mode) =>
        m_pool.Take().Show(text, color, size, screenPos / Canvas.Of(Transform)!.ScaleFactor, duration, speed, mode);

    public void Clear() => m_pool.ReturnAll();

    protected override void OnCreate() => m_pool = new(Transform, CombatTextMenu.Make);

    protected override void OnFrame()
    {
        // Backwards, so that giving one back does not shift those still to be visited.
        for (var i = m_pool.Shown.Count - 1; i >= 0; i--)
            if (m_pool.Shown[i].Running) m_pool.Shown[i].Move(Time.RealStep);
            else m_pool.Return(m_pool.Shown[i]);
    }
}
