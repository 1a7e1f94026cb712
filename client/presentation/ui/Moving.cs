using System.Collections;

namespace View;

/// <summary>Small motions that a word starts on any part of a screen. A part that is hidden meanwhile is at its end when it comes back.</summary>
public static class Moving
{
    public static T FadeIn<T>(this T part, float seconds = 0.15f, float delay = 0) where T : Component => part.Fade(0, 1, seconds, delay);
    public static T FadeOut<T>(this T part, float seconds = 0.1f, float delay = 0) where T : Component => part.Fade(1, 0, seconds, delay);

    /// <summary>Comes with a spring, from a little smaller.</summary>
    public static T Pop<T>(this T part, float delay = 0, float from = 0.7f, float seconds = 0.22f) where T : Component
    {
        part.FadeIn(seconds * 0.6f, delay);
        return part.Spring(from, delay, seconds);
    }

    /// <summary>Springs to its size from a smaller or larger one.</summary>
    public static T Spring<T>(this T part, float from, float delay = 0, float seconds = 0.22f) where T : Component
    {
        PartMover.Of(part).Begin(PartMover.Kind.Scale, seconds, delay, share => part.Transform.LocalScale = new(from + (1 - from) * share), Easing.Function.OUT_BACK);
        return part;
    }

    /// <summary>Swells and sinks back, to draw the eye.</summary>
    public static T Pulse<T>(this T part, float largest = 1.25f, float seconds = 0.3f) where T : Component
    {
        PartMover.Of(part).Begin(PartMover.Kind.Scale, seconds, 0, swing => part.Transform.LocalScale = new(1 + (largest - 1) * MathF.Sin(swing * MathF.PI)));
        return part;
    }

    /// <summary>Comes in from so many units away, and stops where it belongs. Not for what stands in a column or row.</summary>
    public static T SlideIn<T>(this T part, float x, float y, float seconds = 0.22f, float delay = 0) where T : Component
    {
        var (rect, mover, way) = ((RectTransform)part.Transform, PartMover.Of(part), new Vector2(x, y));
        mover.Land(PartMover.Kind.Place);
        var home = rect.AnchoredPosition;
        mover.Begin(PartMover.Kind.Place, seconds, delay, share => rect.AnchoredPosition = home + way * (1 - share), Easing.Function.OUT_CUBIC);
        return part;
    }

    /// <summary>A light wanders over it once.</summary>
    public static T Shine<T>(this T graphic, float seconds = 0.8f, float delay = 0) where T : Graphic
    {
        var light = graphic.Object.GetOrAdd<LightBand>();
        PartMover.Of(graphic).Begin(PartMover.Kind.Light, seconds, delay, share => light.Offset = share * 2 - 1, Easing.Function.OUT_CUBIC);
        return graphic;
    }

    /// <summary>Lights up and goes out again; before and after, it is not seen.</summary>
    public static T Flash<T>(
        this T graphic, float rise, float fall, Easing.Function rising = Easing.Function.LINEAR, Easing.Function falling = Easing.Function.LINEAR, float delay = 0) where T : Graphic
    {
        graphic.Enabled = true;
        var group = graphic.Object.GetOrAdd<CanvasGroup>();
        PartMover.Of(graphic).Begin(PartMover.Kind.Alpha, rise + fall, delay, share =>
        {
            var time = share * (rise + fall);
            group.Alpha = share >= 1 ? 0 : time < rise ? Easing.Apply(time / rise, rising) : 1 - Easing.Apply((time - rise) / fall, falling);
        });
        return graphic;
    }

    /// <summary>Falls onto its place like a stamp, turned anyhow, stays for a while and fades.</summary>
    public static T Stamp<T>(this T part, float stay, float seconds = 0.3f, bool isTurned = true) where T : Component
    {
        if (isTurned) part.Transform.LocalEuler = new(0, 0, Chance.Range(0f, 360));
        PartMover.Of(part).Begin(PartMover.Kind.Scale, seconds, 0, share => part.Transform.LocalScale = new(share), Easing.Function.OUT_BOUNCE);
        return part.FadeOut(seconds, seconds + stay);
    }

    /// <summary>Light and glitter burst out of it, and go when it goes.</summary>
    public static T Sparkle<T>(this T part, EffectType kind = EffectType.UI_Bling, float size = 1) where T : Component
    {
        Binder.EffectSystem?.PlayEffectFollow(part.Transform, kind, startSizeMultiplier: size);
        return part;
    }

    /// <summary>The entries of a list come one after another; the last ones do not keep anybody waiting.</summary>
    public static void Deal(this IEnumerable<Component> parts)
    {
        const float LongestWait = 0.25f;
        var delay = 0f;
        foreach (var part in parts)
        {
            part.Pop(delay, from: 0.85f);
            delay = MathF.Min(delay + ConfigUi.MENU_ELEMENT_DROP_INTERVAL, LongestWait);
        }
    }

    static T Fade<T>(this T part, float from, float to, float seconds, float delay) where T : Component
    {
        var group = part.Object.GetOrAdd<CanvasGroup>();
        PartMover.Of(part).Begin(PartMover.Kind.Alpha, seconds, delay, share => group.Alpha = from + (to - from) * share);
        return part;
    }
}

/// <summary>Runs the motions of one part: one of each kind, of which the next takes the place of the last.</summary>
sealed class PartMover : Component
{
    internal enum Kind { Alpha, Scale, Place, Light }

    readonly (Routine? Routine, Action<float>? Show)[] m_motions = new (Routine?, Action<float>?)[4];

    internal static PartMover Of(Component part) => part.Object.GetOrAdd<PartMover>();

    internal void Begin(Kind kind, float seconds, float delay, Action<float> show, Easing.Function easing = Easing.Function.LINEAR)
    {
        Land(kind);
        if (!Object.ActiveInHierarchy)
        {
            show(1);
            return;
        }
        show(0);
        m_motions[(int)kind].Show = show;
        m_motions[(int)kind].Routine = StartRoutine(Run(kind, seconds, delay, show, easing));
    }

    internal void Land(Kind kind)
    {
        var (routine, show) = m_motions[(int)kind];
        m_motions[(int)kind] = default;
        StopRoutine(routine);
        show?.Invoke(1);
    }

    protected override void OnDisable()
    {
        for (var kind = 0; kind < m_motions.Length; kind++) Land((Kind)kind);
    }

    IEnumerator Run(Kind kind, float seconds, float delay, Action<float> show, Easing.Function easing)
    {
        if (delay > 0) yield return Wait.RealSeconds(delay);
        yield return Motions.Run(seconds, show, easing);
        m_motions[(int)kind] = default;
    }
}
