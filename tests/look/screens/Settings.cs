/*
 * Supplies the parameters for three popups; each function runs after Screens.Begin has started the
 * game and just before the menu is opened.
 */
namespace Look;

static class SettingsSamples
{
    /// <summary>"./look Assets/Menu/PreferencesPopupContent autosell" shows that tab.</summary>
    [Sample(MenuContentType.PreferencesPopupContent)]
    static object? Preferences()
    {
        // Posted rather than called, because the popup is opened after this function has returned;
        // the tab is then switched on the popup that stands.
        if (Gallery.Word == "autosell") Host.Post(static () => View.Binder.MenuContentResources.GetSharedResource<PreferencesPopupContent>().SetActiveTabIdx(PreferencesPopupContent.TAB_IDX_AUTOSELL));
        return null;
    }

    [Sample(MenuContentType.LanguageConfirmationPopupContent)]
    static object Language() => new LanguageConfirmationPopupContent.InputParameters(LanguageCodes.German);

    [Sample(MenuContentType.ResumeGameCountdownPopupContent)]
    static object Countdown() => new ResumeGameCountdownPopupContent.InputParameters(Loca.UiStatusResuming, 3);
}
