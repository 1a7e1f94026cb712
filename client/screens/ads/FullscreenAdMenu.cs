/*
 * Plays an interstitial or rewarded advertisement over the whole screen while the game is paused.
 * PreShow resets the state, then ShowRoutine pauses, fades in, notes the time and starts the
 * advertisement. It ends through an event of the ads or the close button; these paths all lead to
 * Leave, which starts the return to the previous menu once. HideRoutine lifts the pause during
 * that return.
 */
using System.Collections;
using static App.TrackingEvent;

namespace View;

/// <summary>
/// Here every advertisement is played: the game stands still in the dark until it is over. Who watches to the end gets his
/// reward from the server; who does not gets a smaller one at once. An advertisement that never answers can be closed.
/// </summary>
public sealed class FullscreenAdMenu : Menu
{
    internal static readonly MenuMotion Coming = new(ConfigUi.POPUP_TRANSITION_DURATION_IN, ConfigUi.POPUP_TRANSITION_DURATION_OUT) { Dim = 1, IsWholeScreen = true };

    const int SecondsUntilClose = 3;

    PrettyButton m_close = null!;
    InputParameters m_inputParameters;
    /// <summary>
    /// Server time at which the advertisement was started, null until the fade is done. A
    /// comparison with null is false, so the close button stays hidden until then.
    /// </summary>
    long? m_startedAt;
    bool m_isOver;

    public readonly record struct InputParameters(AdType Type, AdPlacement Placement = AdPlacement.NONE, string? RewardType = null);

    static QueltTime Clock => App.Binder.Time;
    static AdsSystem Ads => App.Binder.AdsSystem;

    public override MenuContentType ActiveContentType => MenuContentType.NONE;

    /// <summary>Whatever is open closes before.</summary>
    public static void Open(InputParameters what) =>
        Binder.MenuSystem.StartRoutine(Binder.MenuSystem.CloseAllMenusAndTransitionToNewMenu(MenuType.FullscreenAdMenu, MenuContentType.NONE, what));

    public override void PreShow(MenuContentType kind, object? parameter)
    {
        m_inputParameters = (InputParameters)parameter!;
        // If the menu is shown again, an m_isOver left at true would make Leave return at once and
        // nothing would close it, and an old start time would show the close button too early.
        m_startedAt = null;
        m_isOver = m_close.Object.ActiveSelf = false;
    }

    public override IEnumerator ShowRoutine(object? parameter)
    {
        // Pausing comes before the fade, so the game does not run on behind the growing darkness.
        // HideRoutine is the counterpart that must follow.
        GameLogic.Binder.TimeSystem.Pause(true);
        yield return Appear(1, Motion.SecondsIn);
        var (type, placement, reward) = m_inputParameters;
        // Noted before the advertisement is started, so the wait for the close button runs even if
        // no answer ever comes.
        m_startedAt = Clock.ServerSynchronizedTime;
        if (type == AdType.Interstitial) Ads.PlayInterstitialVideoAd();
        else Ads.PlayRewardedVideoAd(placement);
        Report(AdViewAction.Watch, placement, reward, type);
    }

    public override IEnumerator HideRoutine(bool instant)
    {
        // This method has no yield of its own, so the pause ends as soon as it is called, before
        // the returned fade takes its first step.
        GameLogic.Binder.TimeSystem.Pause(false);
        return Appear(0, instant ? 0 : Motion.SecondsOut);
    }

    protected override void Build()
    {
        m_close = Ui.CloseButton(OnCloseClicked);
        Ui.Put(ContentAreaTm, Ui.Heading(Loca.UiStatusPendingLoad).At(Align.Center), m_close.At(Align.UpperRight, 40, 40 + ResourceHud.Height));
    }

    protected override void OnEnable()
    {
        // Only a closed rewarded advertisement counts as watched; a failed one and both ends of an
        // interstitial go to OnNotWatched.
        Hear(On.RewardedVideoAdClosed, OnWatched);
        Hear(On.RewardedVideoAdShowFailed, OnShowFailed);
        Hear(On.InterstitialVideoAdClosed, OnNotWatched);
        Hear(On.InterstitialVideoAdShowFailed, OnNotWatched);
    }

    /// <summary>
    /// Strictly greater: started at 100, the button is still hidden at 103 and appears at 104. It
    /// also needs a synchronised clock and vanishes once Leave has run.
    /// </summary>
    protected override void OnFrame() => m_close.Object.ActiveSelf = !m_isOver && Clock.Synced && Clock.ServerSynchronizedTime > m_startedAt + SecondsUntilClose;

    void OnWatched()
    {
        Ads.AdFinished(m_inputParameters.Placement);
        Leave();
    }

    void OnShowFailed(int errorCode) => OnNotWatched();

    void OnNotWatched()
    {
        // The consolation depends on a reward prepared for this placement; without one the menu
        // simply closes.
        if (GameLogic.Binder.GameState.Player.AdMetadata.PreparedAdRewards.ContainsKey(m_inputParameters.Placement)) MysteryBox.GiveConsolation(m_inputParameters.Placement, ContentAreaTm);
        Leave();
    }

    void OnCloseClicked()
    {
        OnNotWatched();
        Report(AdViewAction.CloseAdScreen, AdPlacement.TaskPanelMysteryBox, "none", AdType.RewardedVideo);
    }

    /// <summary>An answer may come before the darkness is complete.</summary>
    void Leave()
    {
        // One showing can bring several ends, such as a press on the close button and then the
        // event of the advertisement; only the first starts the return.
        if (m_isOver) return;

        m_isOver = true;
        Binder.MenuSystem.StartRoutine(Return());

        static IEnumerator Return()
        {
            while (Binder.MenuSystem.InTransition) yield return null;
            // Another menu may have come to the top during the wait, and returning then would
            // close the wrong one.
            if (Binder.MenuSystem.GetTopmostActiveMenu() is FullscreenAdMenu) yield return Binder.MenuSystem.ReturnToPreviousMenu();
        }
    }

    internal static void Report(AdViewAction action, AdPlacement placement, string? reward, AdType type) =>
        Network.Binder.ClientTrackingSystem.SendEvent(CreateAdViewEvent(action, placement, reward, type));

    /// <summary>Who has never bought anything sees another advertisement when he turns one down.</summary>
    internal static bool TryOpenInstead()
    {
        // Missing server state or statistics count as not having paid. The result tells the caller
        // whether an advertisement was opened in place of what was turned down.
        var isPayer = GameLogic.Binder.GameState.PlayerState.ServerControlledState?.ServerStats is { IsPayer: true };
        if (isPayer || !Ads.Initialized || !App.Binder.DynamicConfig.KillSwitches.InterstitialAdsEnabled) return false;

        Open(new(AdType.Interstitial));
        return true;
    }
}
