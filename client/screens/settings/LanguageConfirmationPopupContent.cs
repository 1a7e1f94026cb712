namespace View;

/// <summary>Another language needs a new start of the game, so the player is asked first.</summary>
public sealed partial class LanguageConfirmationPopupContent : MenuContent
{
    string m_language = "";

    public readonly record struct InputParameters(string TargetLanguage);

    protected override void OnPreShow(object? parameter) => m_language = ((InputParameters)parameter!).TargetLanguage;

    void OnYes()
    {
        PlayerPreferences.SetString(PlayerPreferencesStringKey.Language, m_language);
        App.Binder.AppContext.HardReset();
    }
}
