/*
 * Opens and closes the HUD's panels, cutscene borders and colour overlay, and picks the
 * vignetting. OpenCloseAllPanels runs Show or Vanish as a routine, which waits for one group of
 * slides before it starts the next. The methods for single panels can also be called alone; they
 * end in Slide, which turns instant into a duration of 0.
 */
using System.Collections;

namespace View;

// Its panels slide in when the fight begins, and out when it is over.
partial class DungeonHud
{
    /// <summary>
    /// Counted in steps of MENU_ELEMENT_DROP_INTERVAL, by index in m_bottomBar. Opening starts with
    /// entry 2, then 1 and 3, then 0 and 4; closing goes the other way, from the outside in.
    /// </summary>
    static readonly int[] s_openingDelays = [2, 1, 0, 1, 2], s_closingDelays = [0, 1, 2, 1, 0];

    Routine? m_openCloseAllPanelsAnimationRoutine, m_overlayRoutine;

    /// <summary>
    /// Covers only the routine for all panels, not a panel that was opened or closed alone.
    /// </summary>
    public bool Animating => m_openCloseAllPanelsAnimationRoutine is { IsRunning: true };
    /// <summary>
    /// Parts that are not active are left out, so that Show and Vanish do not wait for a hidden
    /// button.
    /// </summary>
    public bool IsBottomBarAnimating => Array.Exists(m_bottomBar, static part => part.IsAnimating && part.Object.ActiveInHierarchy);
    public bool IsBottomBarOpen => m_bottomBar[0].IsOpen;

    public void OpenCloseTopPanel(bool open, bool instant)
    {
        // Returns before the event, so listeners do not hear of a showing that does not happen.
        // Closing has no such check and announces itself on each call.
        if (open && TopPanel.IsOpen && !instant) return;

        if (open) Binder.EventBus.DungeonHudProgressBarShowingStarted();
        else Binder.EventBus.DungeonHudProgressBarHidingStarted();
        Slide(TopPanel, open, instant);
    }

    public void OpenCloseLeftPanel(bool open, bool instant) => Slide(LeftPanel, open, instant);

    /// <summary>In a duel it would only be in the way.</summary>
    public void OpenCloseRightPanel(bool open, bool instant)
    {
        var isDuel = Dungeon is { IsDuel: true };
        // In a duel even a call to open closes the panel, and at once.
        Slide(RightPanel, open && !isDuel, instant || isDuel);
    }

    public void OpenCloseBottomBar(bool open, bool instant)
    {
        // Where the node forbids skills, any call shuts the bar at once. Without a dungeon the
        // comparison with false fails, and the call is carried out as given.
        if (Dungeon?.Node.AreSkillsAllowed(App.Binder.DynamicConfig) == false) (open, instant) = (false, true);
        var delays = open ? s_openingDelays : s_closingDelays;
        for (var i = 0; i < m_bottomBar.Length; i++) Slide(m_bottomBar[i], open, instant, i < delays.Length ? delays[i] * ConfigUi.MENU_ELEMENT_DROP_INTERVAL : 0);
    }

    public void OpenCloseAllPanels(bool visible, bool instant)
    {
        // Show and Vanish must not run side by side, or they would pull the same panels both ways.
        StopRoutine(m_openCloseAllPanelsAnimationRoutine);
        m_openCloseAllPanelsAnimationRoutine = StartRoutine(visible ? Show(instant) : Vanish(instant));
    }

    IEnumerator Show(bool instant)
    {
        OpenCloseTopPanel(true, instant);
        while (TopPanel.IsAnimating) yield return null;
        OpenCloseBottomBar(true, instant);
        OpenCloseLeftPanel(true, instant);
        OpenCloseRightPanel(true, instant);
        while (AreSlidesRunning) yield return null;
    }

    IEnumerator Vanish(bool instant)
    {
        // The reverse of Show: the bottom bar leaves first, and the others wait until it is gone.
        OpenCloseBottomBar(false, instant);
        while (IsBottomBarAnimating) yield return null;
        OpenCloseTopPanel(false, instant);
        OpenCloseLeftPanel(false, instant);
        OpenCloseRightPanel(false, instant);
        while (AreSlidesRunning) yield return null;
    }

    /// <summary>Frames what is told instead of played.</summary>
    public void OpenCloseCutsceneBorders(bool open, float duration)
    {
        foreach (var border in (ReadOnlySpan<OffscreenOpenClose>)[CutsceneTop, CutsceneBottom])
        {
            if (open) border.Open(duration, ConfigTutorials.CutsceneBorderEasingOpen);
            else border.Close(duration, ConfigTutorials.CutsceneBorderEasingClose);
        }
        if (open || !Boss.Object.ActiveSelf) return;

        // Set before Close, so that it is in place even for a duration of 0. The boss stays active
        // until he has slid out.
        Boss.CloseCallback = static boss => boss.Object.ActiveSelf = false;
        Boss.Close(duration);
    }

    /// <summary>Covers the run with a colour, or uncovers it.</summary>
    public Routine? AnimateOverlay(bool fadeToBlack, float duration, Color? targetColor = null)
    {
        StopRoutine(m_overlayRoutine);
        // Without a colour the present one is kept, so uncovering can fade the same colour that
        // covered the run.
        var color = targetColor ?? m_overlay.Color;
        m_overlay.Enabled = true;
        return m_overlayRoutine = StartRoutine(Fade());

        IEnumerator Fade()
        {
            // The share runs from 0 to 1. At a quarter of the time the alpha is 0.25 when covering
            // and 0.75 when uncovering.
            yield return Motions.Run(duration, share => m_overlay.Color = color.WithAlpha(fadeToBlack ? share : 1 - share));
            m_overlay.Enabled = fadeToBlack;
        }
    }

    public void RefreshVignetting(ActiveDungeon dungeon, ElementType? element = null)
    {
        // A vortex wins over the element passed in, and that element counts only where the node
        // has a mood of its own. FrostVortex, for example, loads the material ending in
        // badlands_frost.
        var ruling = dungeon.ActiveDungeonSynced?.GetFirstVortexDungeonModifier() switch
        {
            DungeonModifierType.FireVortex => ElementType.Fire,
            DungeonModifierType.FrostVortex => ElementType.Frost,
            DungeonModifierType.VoidVortex => ElementType.Void,
            _ => dungeon.Node.OwnMood == null ? ElementType.NONE : element ?? ElementType.NONE,
        };
        Vignetting.Material = Resources.Load<Material>(ruling == ElementType.NONE ? "Materials/ui_vignetting" : $"Materials/ui_vignetting_badlands_{ruling.ToString().ToLowerInvariant()}");
    }

    bool AreSlidesRunning => TopPanel.IsAnimating || LeftPanel.IsAnimating || RightPanel.IsAnimating || IsBottomBarAnimating;

    static void Slide(OffscreenOpenClose panel, bool open, bool instant, float delay = 0)
    {
        var duration = instant ? 0 : ConfigUi.MENU_TRANSITION_DURATION;
        // Opening a panel that is open already is skipped, unless it is instant: then it is set
        // again, which also ends a slide under way.
        if (!open) panel.Close(duration, ConfigUi.MENU_EASING_IN, delay);
        else if (!panel.IsOpen || instant) panel.Open(duration, ConfigUi.MENU_EASING_OUT, delay);
    }
}
