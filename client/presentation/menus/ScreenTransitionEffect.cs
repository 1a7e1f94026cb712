using System.Collections;

namespace View;

static partial class Binder
{
    public static ScreenTransitionEffect ScreenTransitionEffect { get; set; } = null!;
}

/// <summary>Hides the change from one place to another: a cover that fades, and curtains that close from above and below.</summary>
public sealed partial class ScreenTransitionEffect : Component
{
    const float CurtainFactor = 1.5f;

    Image m_cover = null!;
    OffscreenOpenClose m_topPanel = null!, m_bottomPanel = null!;
    Routine? m_fadeRoutine, m_panelRoutine;

    /// <summary>The cover fades.</summary>
    public bool Animating => m_fadeRoutine is { IsRunning: true };

    /// <summary>The cover is there, at least in part.</summary>
    public bool Opaque => m_cover.Enabled;

    public bool ArePanelsVisible() => m_topPanel.IsOpen || m_bottomPanel.IsOpen;

    /// <summary>Something of it hides the picture, or is still on its way out.</summary>
    public bool IsCovering => Opaque || ArePanelsVisible() || m_topPanel.IsAnimating || m_bottomPanel.IsAnimating;

    public void SetOpaque(bool opaque)
    {
        StopRoutine(m_fadeRoutine);
        Cover(opaque ? 1 : 0);
    }

    /// <summary>These give nothing when there is nothing to do; a routine can wait for them all the same.</summary>
    public Routine? FadeToBlackRoutine(float delay = 0) => Fade(true, Color.Black, ConfigUi.FADE_TO_BLACK_DURATION, delay);
    public Routine? FadeToWhiteRoutine(float duration, float delay = 0) => Fade(true, Color.White, duration, delay);
    public Routine? FadeFromBlackRoutine(float delay = 0) => Fade(false, Color.Black, ConfigUi.FADE_TO_BLACK_DURATION, delay);
    public Routine? FadeFromWhiteRoutine(float duration, float delay = 0) => Fade(false, Color.White, duration, delay);

    /// <summary>Draws the curtains over the screen.</summary>
    public Routine? OpenPanels(float delay = 0) => Slide(true, delay);

    /// <summary>Takes them away again.</summary>
    public Routine? ClosePanels(float delay = 0) => Slide(false, delay);

    public void SetPanelsVisible(bool visible)
    {
        StopRoutine(m_panelRoutine);
        foreach (var panel in new[] { m_topPanel, m_bottomPanel })
            if (visible) panel.Open(0);
            else panel.Close(0);
    }

    Routine? Fade(bool cover, Color color, float duration, float delay)
    {
        if (cover == Opaque) return null;
        StopRoutine(m_fadeRoutine);
        return m_fadeRoutine = StartRoutine(Fade());

        IEnumerator Fade()
        {
            if (delay > 0) yield return Wait.RealSeconds(delay);
            // What was built behind the cover takes long in its first frames.
            for (var frame = 0; !cover && frame < 3; frame++) yield return null;
            m_cover.Color = color.WithAlpha(m_cover.Color.A);
            yield return Motions.Run(duration, part => Cover(cover ? part : 1 - part), cover ? Easing.Function.OUT_CUBIC : Easing.Function.IN_CUBIC);
        }
    }

    Routine? Slide(bool open, float delay)
    {
        StopRoutine(m_panelRoutine);
        return m_panelRoutine = StartRoutine(Slide());

        IEnumerator Slide()
        {
            if (delay > 0) yield return Wait.RealSeconds(delay);
            foreach (var panel in new[] { m_topPanel, m_bottomPanel })
                if (open) panel.Open(ConfigUi.SLIDING_PANEL_ENTRY_DURATION * CurtainFactor);
                else panel.Close(ConfigUi.SLIDING_PANEL_EXIT_DURATION * CurtainFactor);
            while (m_topPanel.IsAnimating || m_bottomPanel.IsAnimating) yield return null;
            if (open) Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_UISlam, AudioSystem.PlaybackParameters.Pitched(0.5f, 0.5f) with { VolumeMultiplier = 0.5f });
        }
    }

    /// <summary>A gate that stands open is not drawn.</summary>
    protected override void OnAfterFrame()
    {
        if (Canvas.Of(Transform) is { } canvas && canvas.Enabled != IsCovering) canvas.Enabled = IsCovering;
    }

    void Cover(float part)
    {
        m_cover.Color = m_cover.Color.WithAlpha(part);
        m_cover.Enabled = part > 0;
    }

    [ViewService(ViewStep.Covers)]
    static void Make(Transform parent)
    {
        Binder.ScreenTransitionEffect = ViewContext.CreateHud<ScreenTransitionEffect>(parent, CanvasOrder.Transition);
        Binder.ScreenTransitionEffect.SetPanelsVisible(false);
        Binder.ScreenTransitionEffect.SetOpaque(false);
    }
}
