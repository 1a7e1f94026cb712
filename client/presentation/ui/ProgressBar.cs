using System.Collections;

namespace View;

/// <summary>Shows how far something is, with words over it if it has any. A full one may turn golden and gleam.</summary>
public sealed class ProgressBar : Component
{
    const float ShineSeconds = 1;

    Routine? m_motion;
    float m_value, m_nextShine;
    float? m_target;
    Sprite? m_plain;

    /// <summary>Lie over one another, and fill one after another.</summary>
    internal Image[] Fills { get; set; } = [];
    public Image Fill => Fills[0];
    public Text Label { get; internal set; } = null!;

    /// <summary>The tone that it takes once it is full.</summary>
    public Tone? ToneWhenFull { get; set { field = value; Show(Value); } }
    public bool ShinesWhenFull { get; set; }
    public bool IsAnimating => m_motion is { IsRunning: true };

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => m_value;
        set
        {
            StopRoutine(m_motion);
            m_target = null;
            Show(value);
        }
    }

    public void AnimateTo(float value, float seconds = 0.4f, float delay = 0, Easing.Function easing = Easing.Function.OUT_CUBIC) => AnimateTo(Value, value, seconds, delay, easing);

    public void AnimateTo(float from, float to, float seconds, float delay = 0, Easing.Function easing = Easing.Function.OUT_CUBIC)
    {
        Value = Object.ActiveInHierarchy ? from : to;
        if (!Object.ActiveInHierarchy) return;
        m_target = to;
        m_motion = StartRoutine(Run());

        IEnumerator Run()
        {
            if (delay > 0) yield return Wait.RealSeconds(delay);
            yield return Motions.Run(seconds, part => Show(from + (to - from) * part), easing);
            m_target = null;
            if (ShinesWhenFull && to >= 1 && from < 1) this.Sparkle();
        }
    }

    protected override void OnFrame()
    {
        if (!ShinesWhenFull || Value < 1 || Time.RealNow < m_nextShine) return;
        m_nextShine = Time.RealNow + 2 * ShineSeconds;
        Fill.Shine(ShineSeconds);
    }

    /// <summary>Hidden on its way, it has arrived when it comes back.</summary>
    protected override void OnDisable()
    {
        if (m_target is { } target) Value = target;
    }

    void Show(float value)
    {
        if (value < 1) m_nextShine = 0;
        m_value = Math.Clamp(value, 0, 1);
        for (var i = 0; i < Fills.Length; i++) Fills[i].FillAmount = m_value * Fills.Length - i;
        if (ToneWhenFull == null) return;
        m_plain ??= Fill.Sprite;
        Fill.Sprite = value >= 1 ? Skins.BarFill(ToneWhenFull) : m_plain;
    }
}
