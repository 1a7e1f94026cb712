namespace View;

partial class PreferencesPopupContent
{
    Toggle m_music = null!, m_sounds = null!, m_fullScreen = null!;
    Slider m_musicVolume = null!, m_soundsVolume = null!;
    ChoiceRow m_frameRate = null!, m_languageChoice = null!;
    PrettyButton m_customize = null!;

    [Template("Assets/Menu/PreferencesPopupContent")]
    static SceneObject Layout() => Ui.Screen<PreferencesPopupContent>(screen =>
    [
        Ui.Popup(Loca.SettingsTitle.ToUpperLoca(), screen.Close,
            Sound(Loca.SettingsMusicTitle, screen.m_musicVolume = Ui.Slider(1, screen.OnMusicVolume), screen.m_music = Ui.Switch(true, OnMusic).Named("Music switch")),
            Sound(Loca.SettingsSoundsTitle, screen.m_soundsVolume = Ui.Slider(1, screen.OnSoundsVolume), screen.m_sounds = Ui.Switch(true, OnSounds).Named("Sounds switch")),
            Ui.Divider(),
            Row(Loca.SettingsFullScreenTitle, screen.m_fullScreen = Ui.Switch(false, OnFullScreen).Named("Full screen switch")),
            screen.m_frameRate = Ui.Choice(Loca.SettingsFrameRateTitle, screen.OnFrameRate),
            screen.m_languageChoice = Ui.Choice(Loca.SettingsLanguageTitle, screen.OnLanguage),
            Ui.Divider(),
            screen.m_customize = Ui.Button(Loca.SettingsCustomizeVuvuziTitle.ToUpperLoca(), OnCustomize),
            Ui.Caption($"{Loca.SettingsClientVersionTitle}: {ConfigVersioning.GameVersion}-{(App.Binder.BuildResources ??= new()).GetPrettyCommitId()}")),
    ]);

    static LinearLayout Sound(string name, Slider volume, Toggle isOn) => Ui.Row(40, Ui.Label(name).Aligned(Align.Left).Width(210), volume, isOn).Wide();
    static LinearLayout Row(string name, Toggle isOn) => Ui.Row(30, Ui.Label(name).Aligned(Align.Left).Grow(), isOn).Wide();
}
