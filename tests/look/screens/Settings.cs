using App;

namespace Look;

static class SettingsSamples
{
    [Sample(MenuContentType.LanguageConfirmationPopupContent)]
    static object Language() => new LanguageConfirmationPopupContent.InputParameters(LanguageCodes.German);
}
