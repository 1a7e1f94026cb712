/*
 * Leads through a defeat in one coroutine, Ask, after which Revives tells the outcome. It slows
 * and darkens the scene, counts down, and then opens one panel at most and waits. Buttons, back
 * navigation and a watched ad all answer by setting m_answer, which the waiting loops look at each
 * frame. EndDefeat takes back the slowdown and the camera effects. Ask calls it itself if the hero
 * revives or the run ends; otherwise these effects last until somebody else calls it.
 */
using System.Collections;

namespace View;

// The hero lies on the ground: the player is told, and asked where another try can be bought.
partial class DungeonHud
{
    const float SlowlyTurningDark = 2, FallenCloser = 0.8f, FallingSeconds = 0.6f;
    const int CountFrom = 3;

    /// <summary>He lies in the middle.</summary>
    const float BelowHero = -560;

    CanvasGroup m_defeat;
    Image m_darkness;
    Text m_fallen, m_countdown, m_revivesLeft, m_advice, m_power;
    LinearLayout m_revivePanel, m_empowerPanel, m_weakness;
    /// <summary>
    /// Null while undecided, true to revive, false to give up.
    /// </summary>
    bool? m_answer;

    public PrettyButton ReviveButton, FleeButton, AdReviveButton;

    /// <summary>
    /// Also false while nothing is decided, and after a duel, where nobody is asked.
    /// </summary>
    public bool Revives => m_answer == true;

    CanvasGroup DefeatPanel()
    {
        m_defeat = Ui.Put(Ui.Make("Defeat"),
            m_darkness = Ui.Fill(new(0, 0, 0, 0.5f)).Fill(),
            Ui.Column(6, m_fallen = Ui.Title(Loca.DungeonHudDefeatTitle.ToUpperLoca()).Sized(104), m_countdown = Ui.Title().Golden().Sized(150)).At(Align.Center, 0, 420),
            m_weakness = Ui.Row(14, Ui.Label(Loca.UiStatusRecommendedPower), Ui.Icon("icon_mini_power", 64), m_power = Ui.Heading()).At(Align.Center, 0, 200),
            m_revivePanel = Ui.Panel(
                Ui.Label(Loca.DungeonHudDefeatReviveDescription),
                m_revivesLeft = Ui.Caption(),
                Ui.Row(24,
                    FleeButton = Ui.Button("", () => m_answer = false).Size(440, 150),
                    ReviveButton = Ui.PriceButton("", "", "icon_resource_gem_green", OnReviveButtonClicked).Size(440, 150)),
                AdReviveButton = Ui.Button(Loca.UiPromptWatch, OnAdsReviveButtonClicked, Tone.Gold).Size(904, 130)).At(Align.Center, 0, BelowHero),
            m_empowerPanel = Ui.Panel(
                m_advice = Ui.Label().Wrapped(860).Aligned(Align.Center),
                Ui.Row(24,
                    Ui.Button(Loca.UiPromptContinue, () => m_answer = false).Size(440, 150).OnEnter(),
                    Ui.Button(Loca.ItemInventory, OnTutorialInventoryButtonClicked, Tone.Gold).Size(440, 150))).At(Align.Center, 0, BelowHero)).Object.Add<CanvasGroup>().Fill().Hidden();
        return m_defeat;
    }

    public IEnumerator Ask(ActiveDungeon dungeon)
    {
        // An answer left from the last defeat would end the countdown and skip the question.
        m_answer = null;
        if (!dungeon.IsDuel)
        {
            GameLogic.Binder.TimeSystem.GameplaySlowdown(true);
            var (room, camera) = (Binder.RoomView!, Binder.RoomView!.RoomCamera);
            // A narrower field of view brings the camera closer: a default of 60 would become 48.
            camera.FovAnimator.Animate(camera.FovAnimator.DefaultFov * FallenCloser, FallingSeconds);
            // He and who struck him down stand out, so that it is seen why he fell.
            camera.Grayscale.Show(SlowlyTurningDark, (dungeon.PlayerCharacter.Position, dungeon.PlayerCharacter.KillerPositionAtTimeOfDeath));
            room.ClearSightOf(dungeon.PlayerCharacter);
        }
        OpenCloseAllPanels(visible: false, instant: false);
        yield return Wait.RealSeconds(1);

        // A duel has no countdown and no offers, only a wait of the same three seconds.
        if (dungeon.IsDuel) yield return Wait.RealSeconds(CountFrom);
        else
        {
            yield return CountDown();
            // The order matters, as the first that applies wins. An answer already given skips
            // every offer, and where TryGiveEmpowerment succeeds no revive is offered at all. Only
            // AwaitAnswer can lead to a revive.
            if (m_answer != null) { }
            else if (Binder.TutorialSystem.TryGiveEmpowerment(dungeon)) yield return AwaitEmpowerment(Loca.TutorialCT002);
            else if (ModeLook.Of(dungeon.Node).OffersRevive(dungeon)) yield return AwaitAnswer(dungeon);
            else if (OffersEmpowerment(dungeon)) yield return AwaitEmpowerment(Loca.TutorialCT002A);
        }
        // Colours come back with the hero, or in the dark before the floor begins again.
        if (Revives || RunTransitions.DefeatEndsRun(dungeon)) EndDefeat();
        else
        {
            // Only the panels go; slowdown, zoom and greyness stay on until EndDefeat.
            HidePanels();
            m_defeat.FadeOut(0.5f);
        }
    }

    void HidePanels() => m_revivePanel.Object.ActiveSelf = m_empowerPanel.Object.ActiveSelf = false;

    /// <summary>Also when nobody waits for an answer any more.</summary>
    public void EndDefeat()
    {
        m_defeat.Object.ActiveSelf = false;
        // Await has usually taken the listener off already. This catches the case where the
        // coroutine was stopped while it waited, and relies on a second removal doing no harm.
        Binder.InputSystem.PopBackNavigationListener(GoBack);
        GameLogic.Binder.TimeSystem.GameplaySlowdown(false);
        Binder.RoomView!.RoomCamera.FovAnimator.SetDefaultFov();
        Binder.RoomView.RoomCamera.Grayscale.Hide();
        Binder.RoomView.ShowAllAgain();
    }

    IEnumerator CountDown()
    {
        AnnouncementBanner.Hide();
        FloaterText.Hide();
        // Await leaves its panel open, so one from an earlier defeat could otherwise stand there
        // during the countdown.
        HidePanels();
        ShowWeakness();
        m_defeat.Object.ActiveSelf = true;
        m_defeat.FadeIn(0.08f);
        m_fallen.Spring(from: 3, seconds: 0.3f);
        Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_UISlam, AudioSystem.PlaybackParameters.Pitched(0.6f, 0.6f));
        Binder.RoomView?.RoomCamera.ShakeCamera(0.12f, 0.006f);
        m_darkness.FadeIn(SlowlyTurningDark);
        // Shows 3, 2 and 1 for a real second each, whatever the slowdown, and stops early once
        // there is an answer.
        for (var count = CountFrom; count > 0 && m_answer == null; count--)
        {
            // A lost line covers all, and nobody would know why he is home again.
            while (Binder.BlockingSpinnerOverlay.IsVisible) yield return null;
            Binder.AudioSystem?.PlaySfxGrp(AudioGroupType.SfxGrpUi_ClockTick);
            m_countdown.Value = SmallNumbers.Write(count);
            m_countdown.Pulse();
            yield return Wait.RealSeconds(1);
        }
        m_countdown.Value = "";
    }

    /// <summary>Whoever was too weak for the place learns it here.</summary>
    void ShowWeakness()
    {
        var difficulty = PlaceDifficulty.Of(Dungeon!.Node);
        // Being too weak is not enough: on a node that matches the hero the line stays hidden.
        m_weakness.Object.ActiveSelf = difficulty.IsLacking && !Dungeon.Node.MatchesHero;
        m_power.Colored(difficulty.Color).Value = $"{difficulty.Power} / {difficulty.Recommended}";
    }

    IEnumerator AwaitAnswer(ActiveDungeon dungeon)
    {
        var (run, config) = (dungeon.ActiveDungeonSynced, App.Binder.DynamicConfig);
        var look = ModeLook.Of(dungeon.Node);
        // Null means that this mode does not count revives; then both the label and the ad button
        // are hidden.
        var revivesLeft = look.CountRevivesLeft(dungeon);
        m_revivesLeft.Object.ActiveSelf = revivesLeft != null;
        m_revivesLeft.Value = Loca.TimeIndicationLeft($"{revivesLeft}").ToUpperLoca();
        // OnReviveButtonClicked works out the price again when pressed, from the same run and
        // config.
        ReviveButton.ShowPrice(ResourceType.Gem, run.GetCurrentRevivePrice(config));
        // Only a server knows who has watched, and where nobody counts lives they cost gems.
        AdReviveButton.Object.ActiveSelf = revivesLeft != null && !ServerSelection.OfflineSelected && App.Binder.AdsSystem.CanShow(AdPlacement.Revive);
        FleeButton.Word = look.FleePrompt;
        yield return Await(m_revivePanel);
    }

    /// <summary>A newcomer learns what would have helped him.</summary>
    static bool OffersEmpowerment(ActiveDungeon dungeon) =>
        dungeon.Node.AdvisesNewcomers && !dungeon.ActiveDungeonSynced.TorvaneModeActive
        && !GameLogic.Binder.GameState.Player.CampaignV2.HasCompletedAct(App.Binder.DynamicConfig.Tutorials.ShowEmpowermentSuggestionUntilAct);

    IEnumerator AwaitEmpowerment(string advice)
    {
        m_advice.Value = advice;
        yield return Await(m_empowerPanel);
        // The floor begins again when he is done.
        while (Binder.NavHud.IsVisible) yield return null;
    }

    IEnumerator Await(LinearLayout panel)
    {
        panel.Object.ActiveSelf = true;
        panel.Pop();
        Binder.InputSystem.PushBackNavigationListener(GoBack);
        while (m_answer == null) yield return null;
        // In the inventory Esc leads back, as everywhere.
        Binder.InputSystem.PopBackNavigationListener(GoBack);
    }

    /// <summary>What the player has opened meanwhile comes first: where gems are sold, or his hero.</summary>
    void GoBack()
    {
        // While a menu or the NavHud is open, going back concerns that one and the question stays
        // unanswered.
        if (Binder.MenuSystem.GetTopmostActiveMenu() != null || Binder.NavHud.IsVisible) Binder.ViewContext!.DispatchNavigateBack();
        else m_answer = false;
    }

    void OnTutorialInventoryButtonClicked()
    {
        // Ends the wait in Await, and since the NavHud opens in the same call, AwaitEmpowerment
        // goes on waiting until the player closes it.
        m_answer = false;
        Binder.NavHud.Show(NavHud.TAB_IDX_HERO);
        Binder.TutorialSystem.LeadToEmpowerment();
    }

    static void OnAdsReviveButtonClicked()
    {
        // Opening the ad answers nothing; m_answer is set only by OnAdReviveGranted.
        if (!Binder.MenuSystem.InTransition) FullscreenAdMenu.Open(new(TrackingEvent.AdType.RewardedVideo, AdPlacement.Revive));
    }

    void OnAdReviveGranted()
    {
        // A reward that comes after the panel has closed is not taken as an answer to a later
        // defeat.
        if (m_revivePanel.Object.ActiveInHierarchy) m_answer = true;
    }

    void OnReviveButtonClicked()
    {
        // After an answer a second press returns here, so no second revive is bought.
        if (m_answer != null || Dungeon?.ActiveDungeonSynced is not { } run) return;

        var price = run.GetCurrentRevivePrice(App.Binder.DynamicConfig);
        if (!GameLogic.Binder.GameState.Player.Resources.HasEnoughResources(ResourceType.Gem, price))
        {
            // The answer stays open, so the player can get gems and press again.
            MenuHelpers.TryOpenOutOfGemsMenu(price);
            return;
        }
        // Only an accepted purchase revives; if the command is refused, the panel stays and the
        // question with it.
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdPurchaseRevive()).IsOk) m_answer = true;
    }
}
