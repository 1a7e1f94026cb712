namespace View;

/// <summary>Tells something important, once or until the player has had enough of it.</summary>
public sealed partial class ConfirmationPopupContent : MenuContent
{
    InputParameters m_inputParams;

    public sealed record InputParameters
    {
        public string Title { get; init; } = "";
        public string Description { get; init; } = "";
        public string ButtonText { get; init; } = "";
        public Action? OkCallback { get; init; }

        /// <summary>Nobody falls behind the question.</summary>
        public bool FightWaits { get; init; }

        /// <summary>Where is remembered that the player does not want to be told again.</summary>
        public PlayerPreferencesBoolKey? DontShowAgainPreferencesKey { get; init; }

        /// <summary>To be told once is enough: nobody is asked.</summary>
        public bool DontShowAgainIsAutomaticallyChecked { get; init; }
    }

    public static void Open(InputParameters what, MenuType? menu = null, bool closeTop = false) => OpenPopup<ConfirmationPopupContent>(what, menu, closeTop);

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = (InputParameters)parameter!;
        m_title.Value = m_inputParams.Title.ToUpperLoca();
        m_description.Value = m_inputParams.Description;
        m_button.Word = m_inputParams.ButtonText;
        m_dontShowAgain.Object.ActiveSelf = m_inputParams is { DontShowAgainPreferencesKey: not null, DontShowAgainIsAutomaticallyChecked: false };
        if (m_inputParams.DontShowAgainPreferencesKey is { } key) m_toggle.IsOn = PlayerPreferences.GetBool(key);
        if (m_inputParams.FightWaits) GameLogic.Binder.TimeSystem.Pause(true);
    }

    protected override void OnCleanup()
    {
        if (m_inputParams.FightWaits) GameLogic.Binder.TimeSystem.Pause(false);
    }

    void OnToggled(bool isOn)
    {
        if (m_inputParams.DontShowAgainPreferencesKey is { } key) PlayerPreferences.SetBool(key, isOn);
    }

    void OnOk()
    {
        if (m_inputParams is { DontShowAgainPreferencesKey: { } key, DontShowAgainIsAutomaticallyChecked: true }) PlayerPreferences.SetBool(key, true);
        Close(m_inputParams.OkCallback);
    }
}
