using System.Collections;

namespace View;

/// <summary>Fades a part of the interface in and out. A new fade takes the place of the one that runs.</summary>
public sealed class CanvasGroupAlphaFading : Component
{
    Routine? m_animationRoutine;
    Image? m_image;

    public CanvasGroup CanvasGroup => field ??= Object.GetOrAdd<CanvasGroup>();
    public Action<CanvasGroupAlphaFading>? AnimationCompleteCallback { get; set; }

    /// <summary>What was asked for last, whether or not it is reached yet.</summary>
    public bool IsTransparent { get; private set; }
    public float AnimationTargetAlpha { get; private set; }
    public bool IsAnimating => m_animationRoutine is { IsRunning: true };

    public Routine? AnimateToBlack(float duration, float delay = 0, Easing.Function easing = Easing.Function.LINEAR) => Animate(1, duration, delay, easing);
    public Routine? AnimateToTransparent(float duration, float delay = 0, Easing.Function easing = Easing.Function.LINEAR) => Animate(0, duration, delay, easing);

    public Routine? AnimateToAlpha(float alpha, float duration, float delay = 0, Easing.Function easing = Easing.Function.LINEAR)
    {
        IsTransparent = alpha <= 0;
        StopRoutine(m_animationRoutine);
        return Object.ActiveInHierarchy ? m_animationRoutine = StartRoutine(AnimationRoutine(alpha, duration, delay, easing)) : null;
    }

    public void SetTransparent(bool transparent)
    {
        CanvasGroup.Alpha = transparent ? 0 : 1;
        IsTransparent = transparent;
        Reset();
    }

    /// <summary>Stops where it is.</summary>
    public void Reset()
    {
        StopRoutine(m_animationRoutine);
        ShowImage(CanvasGroup.Alpha > 0);
    }

    /// <summary>The fade itself, for those who run it inside a routine of their own.</summary>
    public IEnumerator AnimationRoutine(float targetAlpha, float duration, float delay = 0, Easing.Function easing = Easing.Function.LINEAR)
    {
        AnimationTargetAlpha = targetAlpha;
        if (delay > 0) yield return Wait.RealSeconds(delay);
        ShowImage(true);
        var from = CanvasGroup.Alpha;
        yield return Motions.Run(duration, part => CanvasGroup.Alpha = from + (targetAlpha - from) * part, easing);
        ShowImage(targetAlpha != 0);
        AnimationCompleteCallback?.Invoke(this);
    }

    Routine? Animate(float alpha, float duration, float delay, Easing.Function easing)
    {
        if (duration > 0) return AnimateToAlpha(alpha, duration, delay, easing);
        SetTransparent(alpha == 0);
        return null;
    }

    void ShowImage(bool shown)
    {
        m_image ??= Object.Get<Image>();
        m_image?.Enabled = shown;
    }
}
