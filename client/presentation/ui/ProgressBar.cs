using System.Collections;

namespace View;

/// <summary>Shows how far something is, with words over it if it has any. A full one may turn golden and gleam.</summary>
public sealed class ProgressBar : Component
{
    const float ShineSeconds = 1;

    Routine? m_motion;
    float m_nextShine;
    float? m_target;
    Sprite? m_plain;

    public Image Fill { get; internal set; } = null!;
    public Text Label { get; internal set; } = null!;

    /// <summary>The tone that it takes once it is full.</summary>
    public Tone? ToneWhenFull { get; set { field = value; Show(Value); } }
    public bool ShinesWhenFull { get; set; }
    public bool IsAnimating => m_motion is { IsRunning: true };

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => Fill.FillAmount;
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
        Fill.FillAmount = value;
        if (ToneWhenFull == null) return;
        m_plain ??= Fill.Sprite;
        Fill.Sprite = value >= 1 ? Skins.BarFill(ToneWhenFull) : m_plain;
    }
}
