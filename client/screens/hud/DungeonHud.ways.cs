/*
 * Decides which side buttons of the fight screen are offered, marks those with news, and opens
 * what they lead to. ShowWays sets their visibility from the run and the player's progress, while
 * RefreshNotifiers can be called often, as two timers on real time hold it back. The handlers that
 * open menus ask IsBusy first, so a click during a transition, over the open navigation or outside
 * a running fight does nothing. Giving up goes through a question, and the run is ended only on a
 * yes.
 */
namespace View;

// The ways out of a fight, and those to what can be changed in the middle of it.
partial class DungeonHud
{
    /// <summary>
    /// No dungeon counts as busy as well: the negated pattern holds for null just as for
    /// END_CEREMONY. Once this has answered false, Dungeon is not null.
    /// </summary>
    static bool IsBusy => Binder.MenuSystem.InTransition || Binder.NavHud.IsVisible || Dungeon is not { CurrentGameplayState: not GameplayState.END_CEREMONY };

    static Player Player => GameLogic.Binder.GameState.Player;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    static void GoTo(int place, object? parameter = null)
    {
        if (!IsBusy) Binder.NavHud.Show(place, parameter, TrackingEvent.TrackingNavigationSource.DungeonHud);
    }

    /// <summary>Only what this run allows, and this player knows.</summary>
    void ShowWays(ActiveDungeon dungeon)
    {
        var (isPractice, isFirst) = (dungeon.IsDebugDungeon, dungeon.IsTutorialDungeon);
        MapButton.Object.ActiveSelf = !dungeon.IsContest && !isPractice && !isFirst && Player.Tutorials.HasPassedFirstDungeon();
        // As && binds before ||, practice needs no finished tutorial, but a leaderboard node hides
        // the chest even in practice.
        ChestButton.Object.ActiveSelf = !dungeon.IsLeaderboardNode && (isPractice || !isFirst && Player.Tutorials.HasCompletedTutorial(Vendor.UnlockTutorial));
        BountiesButton.Object.ActiveSelf = !ModeLook.Of(dungeon.Node).AreLastSecondsCounted
            && (isPractice || !isFirst && Player.Bounties.IsFeatureUnlocked(Player, Dc) && !Dc.KillSwitches.BountiesDisabled);
    }

    void RefreshNotifiers()
    {
        const float secondsBetweenLooks = 0.5f;
        if (Time.RealNow < m_nextNews) return;

        m_nextNews = Time.RealNow + secondsBetweenLooks;
        MapButton.Notifier = MenuHelpers.ShouldNotifyNewTournament() ? "!" : null;
        ChestButton.Notifier = MenuHelpers.ShouldNotifyShop() ? "!" : null;
        BountiesButton.Notifier = BountyPopupContent.TabWithNews == null ? null : "!";
        // Reached only on a look that passed the gate above, so a pulse can come up to about half
        // a second after it is due.
        if (Time.RealNow < m_nextChestPulse || Player.Vendor?.ShouldNotifyGoodieChest(Player) != true) return;

        m_nextChestPulse = Time.RealNow + SecondsBetweenPulses;
        ChestButton.Pulse(1.15f, 0.45f);
    }

    static void OnMapClicked()
    {
        // Asked here although GoTo asks again: the arguments are worked out before the call, and
        // Dungeon!.Node would fail without a dungeon.
        if (!IsBusy) GoTo(NavHud.TAB_IDX_MAP, MenuHelpers.ShouldNotifyNewTournament() ? MapMenuContent.TAB_WORLD : RunShow.FindMap(Dungeon!.Node));
    }

    static void OnBountiesClicked()
    {
        if (!IsBusy) BountyPopupContent.Open(BountyPopupContent.TabWithNews ?? BountyPopupContent.TAB_BOUNTIES);
    }

    /// <summary>For developers: twice as fast, up to eight times, and from there back.</summary>
    void OnSpeedClicked()
    {
        // Goes 1, 2, 4, 8 and back to 1; from any other scale, such as 0.5, it goes to 2.
        var speed = Time.Scale is 1 or 2 or 4 ? Time.Scale * 2 : Time.Scale == 8 ? 1 : 2;
        GameLogic.Binder.TimeSystem.SpeedCheat(speed);
        SpeedButton.Text!.Value = $"{speed:0.0}x";
    }

    static void OnQuickSkillsClicked()
    {
        if (!IsBusy) SkillMenuContent.OpenInFight();
    }

    static void OnQuickPetsClicked()
    {
        if (!IsBusy) PetMenuContent.Open();
    }

    static void OnSkipTutorialsButtonClicked()
    {
        if (!IsBusy && !GameLogic.Binder.TimeSystem.IsTutorialSlowdownEnabled) YesNoPopupContent.Open(new()
        {
            TitleText = Loca.TutorialSkipTitle,
            DescriptionText = Loca.TutorialSkipDescription,
            LeftButtonText = Loca.UiPromptBack,
            RightButtonText = Loca.UiPromptSkip,
            RightButtonCallback = Binder.TutorialSystem.SkipTutorials,
            NavigateBackEqualsToLeftButton = true,
            DisableCloseButton = true,
            FightWaits = true,
        });
    }

    internal static void OnForfeitButtonClicked() => YesNoPopupContent.Open(new()
    {
        TitleText = Loca.UiPromptForfeit,
        DescriptionText = Loca.UiPromptForfeitDescription,
        LeftButtonText = Loca.UiPromptNo,
        RightButtonText = Loca.UiPromptYes,
        RightButtonCallback = static () =>
        {
            // The run may have ended while he was asked.
            if (GameLogic.Binder.GameState.Player.ActiveDungeonSynced == null) return;
            // The command gives up the run first; only then is the way out of the dungeon queued.
            GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdForfeitDungeon());
            GameLogic.Binder.TransitionSystem.EnqueueDungeonEnd();
        },
        NavigateBackEqualsToLeftButton = true,
        DisableCloseButton = true,
    });
}
