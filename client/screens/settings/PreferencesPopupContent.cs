using System.Collections;
using static App.PlayerPreferencesBoolKey;

namespace View;

/// <summary>All that the player can set. It counts at once, but for the language, which his answer to a question decides.</summary>
public sealed partial class PreferencesPopupContent : MenuContent
{
    InputParameters m_inputParams;
    List<string> m_languages = [];
    int m_language;

    public readonly record struct CloseParameters(string SelectedLanguage);
    public readonly record struct InputParameters(Action<CloseParameters>? CloseCallback);

    static string StoredLanguage => PlayerPreferences.GetString(PlayerPreferencesStringKey.Language);
    static bool IsInRun => GameLogic.Binder.GameState.GameplayRunning;

    /// <summary>In a fight, the game stands still meanwhile.</summary>
    static MenuType Frame => IsInRun ? MenuType.TechPopupMenu : MenuType.CustomPopupMenu;

    public static void Open() => Binder.MenuSystem.TransitionToMenu(Frame, MenuContentType.PreferencesPopupContent, new InputParameters(static closed =>
    {
        if (closed.SelectedLanguage != StoredLanguage)
            Binder.MenuSystem.StartRoutine(Binder.MenuSystem.WaitAndTransitionToNewMenu(Frame, MenuContentType.LanguageConfirmationPopupContent, new LanguageConfirmationPopupContent.InputParameters(closed.SelectedLanguage)));
    }));

    public override void Reconstruct()
    {
        (m_music.IsOn, m_sounds.IsOn) = (PlayerPreferences.GetBool(MusicEnabled), PlayerPreferences.GetBool(SoundsEnabled));
        (m_musicVolume.Value, m_soundsVolume.Value) = (DesktopSettings.MusicVolume, DesktopSettings.SoundsVolume);
        m_fullScreen.IsOn = DesktopSettings.IsFullScreen;
        m_frameRate.Show($"{DesktopSettings.FrameRate}");
        m_languageChoice.Show(ConfigLoca.LanguageNames[m_languages[m_language]]);
        m_languageChoice.Previous.Interactable = m_languageChoice.Next.Interactable = m_languages.Count > 1;
        m_customize.Object.ActiveSelf = !IsInRun;
    }

    protected override void OnPreShow(object? parameter)
    {
        m_inputParams = parameter is InputParameters given ? given : default;
        m_languages = LocaSystem.GetTranslatedLanguages();
        m_language = m_languages.IndexOf(StoredLanguage) is >= 0 and var known ? known : m_languages.IndexOf(LanguageCodes.English);
        Reconstruct();
    }

    protected override IEnumerator OnHide()
    {
        m_inputParams.CloseCallback?.Invoke(new(m_languages[m_language]));
        yield break;
    }

    static void OnMusic(bool isOn) => PlayerPreferences.SetBool(MusicEnabled, isOn);
    static void OnSounds(bool isOn) => PlayerPreferences.SetBool(SoundsEnabled, isOn);
    static void OnFullScreen(bool isOn) => DesktopSettings.IsFullScreen = isOn;

    void OnMusicVolume(float volume)
    {
        DesktopSettings.MusicVolume = volume;
        m_musicVolume.Value = DesktopSettings.MusicVolume;
    }

    /// <summary>Lets the player hear what he chooses.</summary>
    void OnSoundsVolume(float volume)
    {
        DesktopSettings.SoundsVolume = volume;
        m_soundsVolume.Value = DesktopSettings.SoundsVolume;
        Binder.AudioSystem?.PlaySfxIfNotAlreadyPlaying(AudioSourceType.SfxUi_ButtonTab);
    }

    void OnFrameRate(int way)
    {
        DesktopSettings.FrameRate = Step(DesktopSettings.FrameRates, DesktopSettings.FrameRates.IndexOf(DesktopSettings.FrameRate), way);
        Reconstruct();
    }

    void OnLanguage(int way)
    {
        m_language = m_languages.IndexOf(Step(m_languages, m_language, way));
        Reconstruct();
    }

    static T Step<T>(List<T> options, int at, int way) => options[(at + way + options.Count) % options.Count];

    static void OnCustomize() => MenuSystem.TransitionToMenu(MenuType.CustomPopupMenu2, MenuContentType.HeroNamingPopupContent);
}
