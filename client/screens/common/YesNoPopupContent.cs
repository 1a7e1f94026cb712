namespace View;

/// <summary>Asks one question with two answers. The left one is safe: it is golden, and Enter gives it.</summary>
public sealed partial class YesNoPopupContent : MenuContent
{
    InputParameters m_inputParams;

    public readonly record struct InputParameters()
    {
        public string TitleText { get; init; } = "";
        public string DescriptionText { get; init; } = "";
        public string LeftButtonText { get; init; } = "";
        public string RightButtonText { get; init; } = "";
        public Action? LeftButtonCallback { get; init; }
        public Action? RightButtonCallback { get; init; }

        /// <summary>Esc, the cross and a click beside the popup answer what the left button does; otherwise the right one.</summary>
        public bool NavigateBackEqualsToLeftButton { get; init; }
        public bool DisableCloseButton { get; init; }

        /// <summary>Nobody falls behind the question, and however it closes, the fight goes on.</summary>
        public bool FightWaits { get; init; }
    }

    public static void Open(InputParameters question, MenuType? menu = null) => OpenPopup<YesNoPopupContent>(question, menu);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = m_inputParams.TitleText.ToUpperLoca();
        m_description.Value = m_inputParams.DescriptionText;
        LeftButton.Word = m_inputParams.LeftButtonText;
        RightButton.Word = m_inputParams.RightButtonText;
        m_close.Object.ActiveSelf = !m_inputParams.DisableCloseButton;
        Binder.InputSystem.PushBackNavigationListener(OnBack);
        if (m_inputParams.FightWaits) GameLogic.Binder.TimeSystem.TutorialSlowdown(true);
    }

    protected override void OnCleanup()
    {
        Binder.InputSystem.PopBackNavigationListener(OnBack);
        if (m_inputParams.FightWaits) GameLogic.Binder.TimeSystem.TutorialSlowdown(false);
    }

    public override bool OnBackgroundOverlayClicked()
    {
        OnBack();
        return true;
    }

    void OnBack() => Close(m_inputParams.NavigateBackEqualsToLeftButton ? m_inputParams.LeftButtonCallback : m_inputParams.RightButtonCallback);
    void OnLeft() => Close(m_inputParams.LeftButtonCallback);
    void OnRight() => Close(m_inputParams.RightButtonCallback);
}

/// <summary>Asks whether the player really wants to leave the game.</summary>
public static class QuitConfirmationPopup
{
    public static void Show() => YesNoPopupContent.Open(new()
    {
        TitleText = Loca.UiPromptQuit,
        DescriptionText = Loca.UiPromptQuitDescription,
        LeftButtonText = Loca.UiPromptNo,
        RightButtonText = Loca.UiPromptYes,
        RightButtonCallback = static () => Engine.Window.IsClosing = true,
        NavigateBackEqualsToLeftButton = true,
        DisableCloseButton = true,
    }, MenuType.TechPopupMenu);
}
