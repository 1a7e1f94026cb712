/*
 * Opens and closes a list entry by animating its minimum and preferred height together. Every
 * public call goes through Begin, which stops the routine before it, so a new motion takes over
 * from the height reached so far.
 */
using System.Collections;

namespace View;

/// <summary>An entry of a list that opens and closes; its neighbours make room.</summary>
public sealed class AnimatedLayoutElement : Component
{
    const float EXPAND_DURATION = 0.15f, COLLAPSE_DURATION = 0.08f;

    LayoutElement m_layout = null!;
    Routine? m_animationRoutine;

    public bool IsCollapsed { get; private set; }

    public Routine? Expand(float height, Action? started = null, bool instant = false)
    {
        IsCollapsed = false;
        started?.Invoke();
        return Begin(Resize(height, instant ? 0 : EXPAND_DURATION, Easing.Function.OUT_CUBIC));
    }

    /// <summary>
    /// Shrinks to the given height, which need not be 0. If another call interrupts it, completed
    /// is not invoked.
    /// </summary>
    public Routine? Collapse(float height, Action? completed = null, bool instant = false)
    {
        IsCollapsed = true;
        return Begin(Collapse());

        IEnumerator Collapse()
        {
            yield return Resize(height, instant ? 0 : COLLAPSE_DURATION, Easing.Function.IN_CUBIC);
            completed?.Invoke();
        }
    }

    /// <summary>Shuts it, lets it change while nobody sees it, and opens it again.</summary>
    public Routine? CollapseAndExpand(float height, Action? change = null, bool instant = false)
    {
        return Begin(Turn());

        IEnumerator Turn()
        {
            yield return Resize(0, instant ? 0 : COLLAPSE_DURATION, Easing.Function.IN_CUBIC);
            // Runs at height 0, between the two motions; a call that interrupts the closing skips
            // it.
            change?.Invoke();
            yield return Resize(height, instant ? 0 : EXPAND_DURATION, Easing.Function.OUT_CUBIC);
        }
    }

    protected override void OnCreate() => m_layout = Object.GetOrAdd<LayoutElement>();

    Routine? Begin(IEnumerator steps)
    {
        StopRoutine(m_animationRoutine);
        return m_animationRoutine = StartRoutine(steps);
    }

    IEnumerator Resize(float height, float duration, Easing.Function easing)
    {
        // Read when Resize is called, not at the first step, so the second Resize in Turn starts
        // from the collapsed height. From 40 to 100, a part of 0.5 gives 70.
        var from = m_layout.MinHeight;
        return Motions.Run(duration, part => m_layout.MinHeight = m_layout.PreferredHeight = from + (height - from) * part, easing);
    }
}
