/*
 * Builds the settings popup as a tab bar over three columns, one for each tab; all three are made
 * together, and Reconstruct shows the selected one. Layout ties the controls to their handlers and
 * keeps in fields those that are changed later. Small helpers make the rows: Switch adds a redraw
 * after each click, and Row passes a click anywhere on it to its switch. A click on a row thus
 * goes through the toggle to the handler and ends in Reconstruct.
 */
namespace View;

partial class PreferencesPopupContent
{
    /// <summary>Of the buttons that lead on.</summary>
    const float WayWidth = 680;

    /// <summary>
    /// One entry for each auto-sell switch, in the order shown. Layout and Reconstruct go through
    /// it by index, so a new pair gets its row, toggle and state from here. The label is the
    /// exception: it tells Common from everything else, which it calls rare, so a third rarity
    /// needs a name there too.
    /// </summary>
    static readonly (ItemRarity Rarity, bool IsMint)[] s_autosold = [(ItemRarity.Common, false), (ItemRarity.Common, true), (ItemRarity.Rare, false), (ItemRarity.Rare, true)];

    /// <summary>
    /// Filled by Layout while it makes the rows. Its length can follow s_autosold because static
    /// fields are set before an instance is made.
    /// </summary>
    readonly Toggle[] m_autosold = new Toggle[s_autosold.Length];
    TabBar m_tabs;
    /// <summary>
    /// Kept so that Reconstruct can hide a part with all that is in it: m_help takes the support,
    /// privacy and account buttons along. Only m_window is moved instead of hidden.
    /// </summary>
    LinearLayout m_general, m_autosell, m_controls, m_torvaneModeRow, m_platformRow, m_help, m_window;
    PrettyButton m_accountHelp;
    Text m_platformName;
    /// <summary>
    /// Reconstruct sets these from the stored state, apart from m_fullScreen, which OnFrame sets
    /// because a key can change it while the popup is open.
    /// </summary>
    Toggle m_platform, m_music, m_sounds, m_torvaneMode, m_fullScreen;
    Slider m_musicVolume, m_soundsVolume;
    ChoiceRow m_frameRate, m_languageChoice;
    PrettyButton m_customize, m_promoCode, m_deleteAccount;

    /// <summary>
    /// Controls are assigned to their fields inside the argument lists, as they are made. Each
    /// auto-sell row captures its own pair and index, so its switch toggles just that rarity and
    /// kind.
    /// </summary>
    [Template("Assets/Menu/PreferencesPopupContent")]
    static SceneObject Layout() => Ui.Screen<PreferencesPopupContent>(screen =>
    [
        // It hangs from above, so that the tabs stay where they are when its length changes.
        screen.m_window = Ui.Popup(Loca.SettingsTitle, screen.Close,
            screen.m_tabs = Ui.Tabs(100,
                ("", Loca.SettingsGeneralTab),
                ("", Loca.SettingsAutosellTab),
                ("", Loca.SettingsControlsTab)).With(tabs => tabs.Changed += screen.SetActiveTabIdx),
            screen.m_general = Ui.Column(24,
                Sound(Loca.SettingsMusicTitle, screen.m_musicVolume = Ui.Slider(1, screen.OnMusicVolume), screen.m_music = screen.Switch(OnMusic).Named("Music switch")),
                Sound(Loca.SettingsSoundsTitle, screen.m_soundsVolume = Ui.Slider(1, screen.OnSoundsVolume), screen.m_sounds = screen.Switch(OnSounds)),
                Ui.Divider(),
                screen.m_torvaneModeRow = Row(Loca.SettingsTorvaneModeTitle, screen.m_torvaneMode = screen.Switch(OnTorvaneMode)),
                Row(Loca.SettingsFullScreenTitle, screen.m_fullScreen = screen.Switch(OnFullScreen)),
                screen.m_platformRow = Row(screen.m_platformName = Ui.Label(), screen.m_platform = screen.Switch(OnPlatform)),
                screen.m_frameRate = Ui.Choice(Loca.SettingsFrameRateTitle, screen.OnFrameRate),
                screen.m_languageChoice = Ui.Choice(Loca.SettingsLanguageTitle, screen.OnLanguage),
                Ui.Divider(),
                screen.m_customize = Ui.Button(Loca.SettingsCustomizeVuvuziTitle, HeroNamingPopupContent.Open).Width(WayWidth),
                screen.m_promoCode = Ui.Button(Loca.InsertPromoCodeTitle, InsertPromoCodePopupContent.Open).Width(WayWidth),
                screen.m_deleteAccount = Ui.Button(Loca.AccountDeletionTitle, AccountDeletionPopupContent.Open).Width(WayWidth),
                screen.m_help = Ui.Column(24,
                    Ui.Row(24, Page(Loca.SettingsCustomerSupportTitle, ConfigTechShared.CustomerSupportUrl), Link(Loca.SettingsPrivacyPolicyTitle, OnPrivacy)).Wide(),
                    Ui.Row(24,
                        Page(Loca.AccountSupportTitle, ConfigTechShared.AccountSupportUrl, width: 740),
                        screen.m_accountHelp = Ui.IconButton("icon_mini_info", screen.ExplainAccountHelp, size: 104).Named("Account info")).Wide()).Wide(),
                Ui.Caption(Loca.UiStatusLabelled(Loca.SettingsClientVersionTitle, Version))).Wide(),
            screen.m_autosell = Ui.Column(24,
                Ui.Story(Loca.SettingsAutosellDescription).Wrapped().Aligned(Align.Center),
                Ui.Column(24, [.. s_autosold.Select((sold, i) => (Element)Row(
                    Loca.SettingsAutosellOption(sold.Rarity == ItemRarity.Common ? Loca.ItemRarityCommon : Loca.ItemRarityRare, sold.IsMint ? Loca.ItemTagMintShort : Loca.ItemTagNonMintShort),
                    screen.m_autosold[i] = screen.Switch(() => OnAutosell(sold.Rarity, sold.IsMint))))]).Wide()).Wide(),
            screen.m_controls = Ui.Column(24,
                Keys(Loca.SettingsControlsMove, VirtualJoystick.KeyNames),
                Ui.Story(Loca.SettingsControlsMoveDescription).Wrapped(),
                Ui.Divider(),
                Keys(Loca.SettingsControlsSkills, "1", "2", "3"),
                Keys(Loca.UiPromptChoose, "←", "↑", "↓", "→"),
                Keys(Loca.SettingsControlsConfirm, "Enter"),
                Keys(Loca.SettingsControlsBack, "Esc"),
                Keys(Loca.SettingsFullScreenTitle, "F11")).Wide()),
    ]);

    static string Version
    {
        get
        {
            var build = App.Binder.BuildResources;
            // With version 1.2 and commit abc this gives 1.2-abc; without a commit id, 1.2 alone
            // and no trailing dash.
            return string.IsNullOrEmpty(build.GetCommitId()) ? $"{ConfigVersioning.GameVersion}" : $"{ConfigVersioning.GameVersion}-{build.GetPrettyCommitId()}";
        }
    }

    /// <summary>
    /// The handler must run before Reconstruct, or the old state would be drawn. Since the redraw
    /// reads the setting itself, the toggle ends up showing what is stored, even if the handler
    /// changed nothing. The false given here lasts only until the first redraw.
    /// </summary>
    Toggle Switch(Action onClick) => Ui.Switch(false).With(toggle => toggle.Clicked += () =>
    {
        onClick();
        Reconstruct();
    });

    /// <summary>
    /// The address is read when the layout is built and opened at the click.
    /// </summary>
    static PrettyButton Page(string name, string address, float width = 360) => Link(name, () => Web.Open(address), width);
    static PrettyButton Link(string name, Action open, float width = 360) => Ui.Button(name, open).Grow().With(button => button.Text!.Sized(40, width));

    /// <summary>
    /// A step of 0.1 is two of the twentieths that DesktopSettings rounds to, so a step from 0.5
    /// arrives at 0.6 and is not lost in rounding.
    /// </summary>
    static LinearLayout Sound(string name, Slider volume, Toggle isOn) => Ui.Row(56, Ui.Label(name).Aligned(Align.Left).Width(224), volume, isOn).Wide().With(_ => volume.KeyStep = 0.1f);

    /// <summary>What is written on the keys that do it.</summary>
    static LinearLayout Keys(string does, params string[] keys) =>
        Ui.Row(14, [Ui.Label(does).Aligned(Align.Left).Grow(), .. keys.Select(static key => (Element)Ui.Card(Tone.Steel, Ui.Label(key).Heavy()))]).Wide();

    /// <summary>The whole row answers, not only its switch.</summary>
    static LinearLayout Row(string name, Toggle isOn) => Row(Ui.Label(name), isOn);

    /// <summary>
    /// Takes a finished Text, so that the caller can keep it and change its words later, as
    /// Reconstruct does with m_platformName.
    /// </summary>
    static LinearLayout Row(Text name, Toggle isOn) => Ui.Row(30, name.Aligned(Align.Left).Grow(), isOn).Wide().With(row =>
    {
        row.Object.Add<HitArea>();
        // Goes through the toggle's own Click, so the row and the switch share one path and the
        // handler is written once.
        row.Object.Add<Button>().Clicked += isOn.Click;
    });
}
