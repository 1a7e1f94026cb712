namespace View;

/// <summary>Another language needs a new start of the game, so the player is asked first.</summary>
public sealed partial class LanguageConfirmationPopupContent : MenuContent
{
    string m_language = "";

    public readonly record struct InputParameters(string TargetLanguage);

    /// <summary>As soon as nothing else is open.</summary>
    public static void Open(string language) => MenuSystem.StartRoutine(
        MenuSystem.WaitAndTransitionToNewMenu(PreferencesPopupContent.Frame, MenuContentType.LanguageConfirmationPopupContent, new InputParameters(language)));

    protected override void OnPreShow(object? parameter) => m_language = ((InputParameters)parameter!).TargetLanguage;

    void OnYes()
    {
        LocaSystem.Choose(m_language);
        App.Binder.AppContext.HardReset();
    }
}
