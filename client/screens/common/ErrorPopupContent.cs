namespace View;

/// <summary>Says what went wrong. After some faults the game can only start anew.</summary>
public sealed partial class ErrorPopupContent : MenuContent
{
    InputParameters m_inputParams;

    public readonly record struct InputParameters()
    {
        public UserFacingError Error { get; init; }
        public bool RequiresRestart { get; init; }
        public Action? CloseCallback { get; init; }
        public string OverrideTitle { get; init; } = "";
        public bool HideSpinner { get; init; }

        /// <summary>Shown on the button in place of a word.</summary>
        public Sprite? CloseButtonIcon { get; init; }

        /// <summary>Whether a click beside the popup closes it.</summary>
        public bool Dismissable { get; init; }
    }

    public static void Open(InputParameters fault) => OpenPopup<ErrorPopupContent>(fault, PassingPopupMenu);

    /// <summary>In place of all that is open, while the game stands still.</summary>
    public static System.Collections.IEnumerator OpenAlone(InputParameters fault) =>
        MenuSystem.CloseAllMenusAndTransitionToNewMenu(MenuType.TechPopupMenu, MenuContentType.ErrorPopupContent, fault);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = (m_inputParams.OverrideTitle == "" ? Loca.UiStatusError : m_inputParams.OverrideTitle).ToUpperLoca();
        m_errorText.Value = UserFacingErrorUtil.GetUserFacingErrorString(m_inputParams.Error);
        m_spinner.Object.ActiveSelf = !m_inputParams.HideSpinner;

        var icon = m_inputParams.CloseButtonIcon;
        m_button.Icon!.Sprite = icon;
        m_button.Icon.Object.ActiveSelf = icon != null;
        m_button.Text!.Object.ActiveSelf = icon == null;
        m_button.Word = m_inputParams.RequiresRestart ? Loca.UiPromptRestart : Loca.UiPromptContinue;
    }

    public override bool OnBackgroundOverlayClicked() => !m_inputParams.Dismissable;

    void OnButton()
    {
        m_inputParams.CloseCallback?.Invoke();
        if (m_inputParams.RequiresRestart) App.Binder.EventBus.RestartRequested();
        else Close();
    }
}
