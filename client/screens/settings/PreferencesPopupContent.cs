/*
 * Runs the settings popup: it shows the stored values and writes changes back. Handlers change
 * PlayerPreferences, DesktopSettings or, by a command, the player's state, and Reconstruct then
 * draws the controls from there. Two things are kept up without it: the volume handlers write
 * their slider's value back, and OnFrame sets the full screen switch. The chosen language waits in
 * m_language until OnHide passes it to the close callback, where Open compares it with the stored
 * one and may ask for confirmation.
 */
using System.Collections;
using static App.PlayerPreferencesBoolKey;

namespace View;

/// <summary>All that the player can set. It counts at once, but for the language, which his answer to a question decides.</summary>
public sealed partial class PreferencesPopupContent : MenuContent
{
    /// <summary>
    /// These must match the order in which Layout lists the tabs, since the tab bar reports a bare
    /// index.
    /// </summary>
    public const int TAB_IDX_GENERAL = 0, TAB_IDX_AUTOSELL = 1, TAB_IDX_CONTROLS = 2;

    InputParameters m_inputParams;
    List<string> m_languages = [];
    /// <summary>
    /// The choice so far, not yet stored. The arrows change only this field.
    /// </summary>
    string m_language = LanguageCodes.English;

    public readonly record struct CloseParameters(string SelectedLanguage);
    public readonly record struct InputParameters(Action<CloseParameters>? CloseCallback);

    /// <summary>The player has not yet seen that items can be sold by themselves.</summary>
    public static bool HasNews => KillSwitches.ItemAutoSellEnabled && PlayerPreferences.BoolKeyDoesNotExistOrIsFalse(ItemAutoSellEnabled);

    static ConfigKillSwitches KillSwitches => App.Binder.DynamicConfig.KillSwitches;

    /// <summary>They come from a server.</summary>
    static bool HasCodes =>
        !ServerSelection.OfflineSelected
            || GameLogic.Binder.PlayerCommandProcessor.HasServerInitiatedCommandOfType<SiCmdReceivePromoCode>()
            || Player.PromoCodes.PromosList.Exists(static code => code.HasUnclaimedRewards);
    static string StoredLanguage => PlayerPreferences.GetString(PlayerPreferencesStringKey.Language);
    static bool IsInRun => GameLogic.Binder.GameState.GameplayRunning;

    /// <summary>In a fight, the game stands still meanwhile.</summary>
    internal static MenuType Frame => IsInRun ? MenuType.TechPopupMenu : MenuType.CustomPopupMenu;

    public static void Open() => OpenPopup<PreferencesPopupContent>(new InputParameters(static closed =>
    {
        // StoredLanguage is read when the popup closes, so stepping away and back again asks
        // nothing.
        if (closed.SelectedLanguage != StoredLanguage) LanguageConfirmationPopupContent.Open(closed.SelectedLanguage);
    }), Frame);

    public void SetActiveTabIdx(int tab)
    {
        m_tabs.Selected = tab;
        Reconstruct();
    }

    public override void Reconstruct()
    {
        // Here the key records that the tab was seen; what is sold depends on SoldRarities. It
        // must be set before HasNews is read below, or the mark would still show on the first
        // visit.
        if (m_tabs.Selected == TAB_IDX_AUTOSELL) PlayerPreferences.SetBool(ItemAutoSellEnabled, true);
        m_tabs.SetShown(TAB_IDX_AUTOSELL, KillSwitches.ItemAutoSellEnabled);
        m_tabs.Notify(TAB_IDX_AUTOSELL, HasNews ? "!" : null);
        m_general.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_GENERAL;
        m_autosell.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_AUTOSELL;
        m_controls.Object.ActiveSelf = m_tabs.Selected == TAB_IDX_CONTROLS;

        (m_music.IsOn, m_sounds.IsOn) = (PlayerPreferences.GetBool(MusicEnabled), PlayerPreferences.GetBool(SoundsEnabled));
        (m_musicVolume.Value, m_soundsVolume.Value) = (DesktopSettings.MusicVolume, DesktopSettings.SoundsVolume);
        // Both flags say disabled, so both are turned round: the player's sets the switch, the
        // kill switch decides whether the row is there at all.
        m_torvaneMode.IsOn = !Player.Preferences.TorvaneModeDisabled;
        m_torvaneModeRow.Object.ActiveSelf = !KillSwitches.TorvaneModeDisabled;
        m_frameRate.Show($"{DesktopSettings.FrameRate}");
        m_languageChoice.Show(ConfigLoca.LanguageNames[m_language]);
        m_languageChoice.Previous.Interactable = m_languageChoice.Next.Interactable = m_languages.Count > 1;
        // Shown only where a click can do something: signed in, there must be a way out; signed
        // out, a way in. A null Platform hides the row, which lets OnPlatform take it as present.
        m_platformRow.Object.ActiveSelf = !ServerSelection.OfflineSelected && Platform != null && (Platform.IsLoggedIn ? Platform.LogoutSupported : Platform.LoginSupported);
        (m_platform.IsOn, m_platformName.Value) = (Platform is { IsLoggedIn: true }, Platform?.DisplayName ?? "");
        m_customize.Object.ActiveSelf = !IsInRun;
        m_promoCode.Object.ActiveSelf = !IsInRun && KillSwitches.PromoCodeEnabled && HasCodes;
        m_deleteAccount.Object.ActiveSelf = !IsInRun && AccountDeletionPopupContent.IsOffered;
        // Whoever runs a server also answers letters.
        m_help.Object.ActiveSelf = !ServerSelection.OfflineSelected;
        // Offline the help block is gone and the window shorter, so it gets a larger offset from
        // above.
        m_window.At(Align.Up, 0, ServerSelection.OfflineSelected ? 480 : 200);
        // Both arrays share their index: entry 1 is (Common, true), so the second switch is on if
        // Common is in the set for mint items.
        for (var i = 0; i < s_autosold.Length; i++) m_autosold[i].IsOn = SoldRarities(s_autosold[i].IsMint).Contains(s_autosold[i].Rarity);
    }

    static App.Social.ISocialSystem? Platform => App.Binder.SocialSystem;

    /// <summary>Whoever signs out may not find his hero on another device.</summary>
    static void OnPlatform()
    {
        // The redraw after the click comes before any answer to the question below, so the switch
        // goes on showing the actual state.
        if (!Platform!.IsLoggedIn) Platform.Login();
        else
            YesNoPopupContent.Open(new()
            {
                TitleText = Loca.SocialSystemDisconnectTitle(Platform.DisplayName), DescriptionText = Loca.SocialSystemDisconnectText(Platform.DisplayName),
                LeftButtonText = Loca.UiPromptNo, RightButtonText = Loca.UiPromptYes, NavigateBackEqualsToLeftButton = true, DisableCloseButton = true, RightButtonCallback = static () => App.Binder.EventBus.DisconnectSocialSystem(),
            });
    }

    /// <summary>Whoever was asked what he allows can change his answer here.</summary>
    static void OnPrivacy()
    {
        if (Outside.Consent is { } consent) consent.ShowAgain();
        else Web.Open(ConfigTechShared.PrivacyPolicyUrl);
    }

    void ExplainAccountHelp() => InfoTooltip.Open(m_accountHelp.TooltipTm, Loca.AccountSupportTitle, Loca.AccountSupportInfoButtonDescription);

    /// <summary>
    /// Signing out follows a later answer, after the click's own redraw, so this event is what
    /// brings the row up to date.
    /// </summary>
    protected override void OnEnable() => Hear(QueueReconstruct, On.SocialSystemStateChanged);

    protected override void OnPreShow(object? parameter)
    {
        // Opened without parameters, the popup has a null callback, and the chosen language is
        // dropped on closing.
        m_inputParams = parameter is InputParameters given ? given : default;
        m_languages = LocaSystem.GetTranslatedLanguages();
        // A stored language that has no translation is shown as English.
        m_language = m_languages.Contains(StoredLanguage) ? StoredLanguage : LanguageCodes.English;
        // Comes last, because it runs Reconstruct, which reads both language fields. It also keeps
        // a popup left on the auto-sell tab from marking that tab as seen when it opens again.
        SetActiveTabIdx(TAB_IDX_GENERAL);
    }

    protected override IEnumerator OnHide()
    {
        // Passed on here and not at each step, so trying several languages leads to one question
        // at most, about the last.
        m_inputParams.CloseCallback?.Invoke(new(m_language));
        yield break;
    }

    /// <summary>A key can change it as well.</summary>
    protected override void OnFrame() => m_fullScreen.IsOn = DesktopSettings.IsFullScreen;

    static HashSet<ItemRarity> SoldRarities(bool isMint) => isMint ? Player.Preferences.ItemAutoSellMintEnabled : Player.Preferences.ItemAutoSellEnabled;

    /// <summary>
    /// The switch handlers change only the stored value. Switch, which wraps them in the layout,
    /// redraws afterwards.
    /// </summary>
    static void OnMusic() => Turn(MusicEnabled);
    static void OnSounds() => Turn(SoundsEnabled);
    static void Turn(PlayerPreferencesBoolKey setting) => PlayerPreferences.SetBool(setting, !PlayerPreferences.GetBool(setting));
    static void OnFullScreen() => DesktopSettings.IsFullScreen = !DesktopSettings.IsFullScreen;
    static void OnTorvaneMode() => Execute(new CmdToggleTorvaneMode());
    static void OnAutosell(ItemRarity rarity, bool isMint) => Execute(new CmdToggleItemAutoSell { Rarity = rarity, Mint = isMint });

    void OnMusicVolume(float volume)
    {
        DesktopSettings.MusicVolume = volume;
        // The setter rounds, so the slider must take the value back: 0.52 is stored as 50 and
        // returns as 0.5.
        m_musicVolume.Value = DesktopSettings.MusicVolume;
    }

    /// <summary>Lets the player hear what he chooses.</summary>
    void OnSoundsVolume(float volume)
    {
        var before = DesktopSettings.SoundsVolume;
        DesktopSettings.SoundsVolume = volume;
        m_soundsVolume.Value = DesktopSettings.SoundsVolume;
        // Compared after rounding. From 0.5, a move to 0.52 stays at 0.5 and is silent; one to
        // 0.53 becomes 0.55 and is heard, already at the new volume.
        if (DesktopSettings.SoundsVolume != before) Binder.AudioSystem?.PlaySfxIfNotAlreadyPlaying(AudioSourceType.SfxUi_ButtonTab);
    }

    void OnFrameRate(int way)
    {
        // The current rate reads as 60 if the stored one is not in the list, so the step starts
        // from a member of it.
        DesktopSettings.FrameRate = ChoiceRow.Step(DesktopSettings.FrameRates, DesktopSettings.FrameRate, way);
        Reconstruct();
    }

    void OnLanguage(int way)
    {
        m_language = ChoiceRow.Step(m_languages, m_language, way);
        Reconstruct();
    }
}
