namespace View;

/// <summary>Celebrates a result over the whole screen. The screen itself says when it is over.</summary>
public sealed class CeremonyMenu : Menu
{
    InputParameters m_inputParams;
    CeremonyScene m_scene = null!;

    public readonly record struct InputParameters
    {
        /// <summary>What the screen is given.</summary>
        public object? CeremonyPayload { get; init; }

        /// <summary>Called once the ceremony has gone.</summary>
        public Action? HideCallback { get; init; }
    }

    protected override void Build() => Ui.Put(ContentAreaTm, m_scene = CeremonyScene.Make());

    public override void PreShow(MenuContentType kind, object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_scene.Paint();
        base.PreShow(kind, m_inputParams.CeremonyPayload);
    }

    public override System.Collections.IEnumerator ShowRoutine(object? parameter) => base.ShowRoutine(m_inputParams.CeremonyPayload);

    public override void Cleanup()
    {
        base.Cleanup();
        var callback = m_inputParams.HideCallback;
        m_inputParams = default;
        callback?.Invoke();
    }

    // A click beside a ceremony is a click on it.
    protected override void OnBackgroundOverlayClicked() => ActiveContentObject?.OnBackgroundOverlayClicked();
}

/// <summary>For what must stay above everything: the game stands still, and the interface answers whatever else forbids it.</summary>
public sealed class TechPopupMenu : Menu
{
    protected override void OnFrame()
    {
        if (Binder.MenuSystem.InTransition) return;
        GameLogic.Binder.TimeSystem?.Pause(true);
        Binder.InputSystem.SetInputRequirement(InputSystem.Layer.TechPopup, InputSystem.Requirement.MustBeEnabled);
    }

    public override void Cleanup()
    {
        Binder.InputSystem.SetInputRequirement(InputSystem.Layer.TechPopup, InputSystem.Requirement.Neutral);
        GameLogic.Binder.TimeSystem?.Pause(false);
        base.Cleanup();
    }
}
