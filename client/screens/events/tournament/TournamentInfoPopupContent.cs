/*
 * Explains the weekly tournament and lets the player join it. Reconstruct sets prizes and modifier
 * for the right tournament, then Refresh chooses between the join button and the countdown, and
 * OnFrame repeats that each second. A click on join goes either to the offline server or, through
 * AskToJoin, to the real one. Both ways end in OnJoined, which closes the popup and opens the
 * tournament map.
 */
namespace View;

/// <summary>What the week's tournament is about and what its champion wins. Whoever is not in it yet joins it here.</summary>
public sealed partial class TournamentInfoPopupContent : MenuContent
{
    /// <summary>
    /// Both in seconds: the pause between refreshes, and how long to wait for the server before the
    /// joining times out.
    /// </summary>
    const float RefreshInterval = 1, MostSecondsToJoin = 15;

    float m_lastRefreshTimestamp;

    static long Now => App.Binder.Time.ServerSynchronizedTime;
    static ConfigTournamentGlobalDynamic Rules => App.Binder.GlobalDynamicConfiguration.Tournaments;

    /// <summary>Between two weeks, and in the last hour of one, nobody can.</summary>
    public static bool CanJoin => GameLogic.Binder.LteSystem?.GetJoinableTournamentNumberOrNull() != null;

    public static void Open() => OpenPopup<TournamentInfoPopupContent>(menu: MenuType.CustomPopupMenu);

    protected override void OnPreShow(object? parameter)
    {
        if (MenuHelpers.ShouldNotifyNewTournament())
        {
            // Saved before the event is raised, so that listeners who read the preference find the
            // new value.
            PlayerPreferences.SetBool(PlayerPreferencesBoolKey.TournamentAlertSuppressed, true);
            Binder.EventBus.TournamentAlertSuppressed();
        }
        Reconstruct();
    }

    public override void Reconstruct()
    {
        // A player who is in a tournament sees the prizes and rules of his own bucket, even if
        // another week has begun. For anyone else FindNumber picks the tournament.
        var bucket = Player.Tournaments.CurrentTournamentInstance?.BucketMetadata;
        var number = bucket?.TournamentNumber ?? FindNumber();
        m_prizes.Initialize(Rules.TournamentTierConfigurations, 0, Rules.GetRewardChestForTournament(number));

        // Only the first modifier of the ruleset is shown; FirstOrDefault lets a ruleset have
        // none.
        WeeklyDungeonModifier.Show((bucket?.Ruleset ?? Rules.GetRuleset(number)).DungeonModifiers.FirstOrDefault());
        PowerCap.Object.ActiveSelf = App.Binder.DynamicConfig.KillSwitches.TournamentPowerCapEnabled;
        Refresh();
    }

    /// <summary>The days go by while one looks at it.</summary>
    public override void Refresh()
    {
        // Set before the early return below, or OnFrame would refresh on every frame for players
        // who need no countdown.
        m_lastRefreshTimestamp = Time.RealNow;
        var (isIn, canJoin) = (Player.Tournaments.CurrentTournamentInstance != null, CanJoin);
        // Someone already in sees neither the button nor the countdown. Anyone else sees exactly
        // one of them.
        JoinButton.Object.ActiveSelf = !isIn && canJoin;
        m_nextTournament.Object.ActiveSelf = !isIn && !canJoin;
        if (isIn || canJoin) return;

        // Counts down to the moment the tournament after the current number becomes joinable: if
        // the calendar now gives 12, to the start of joining for 13.
        var next = ConfigTournament.GetStateTimestamp(TournamentState.Joinable, ConfigTournament.CurrentTournamentNumber(TimeUtil.FromEpochToUtcDateTime(Now)) + 1);
        m_nextTournament.Value = Loca.TournamentInfoNextTournamentStart(StringHelpers.ColoredText(MenuHelpers.Duration(next - Now), "#FFC312"));
    }

    protected override void OnFrame()
    {
        if (Time.RealNow >= m_lastRefreshTimestamp + RefreshInterval) Refresh();
    }

    /// <summary>Once a week's tournament is over, the next one is what matters.</summary>
    static int FindNumber()
    {
        // If the calendar gives number 12 and its state is Ended, the result is 13; in any other
        // state it stays 12. The date is taken once so that number and state belong to the same
        // moment.
        var date = TimeUtil.FromEpochToUtcDateTime(Now);
        return ConfigTournament.CurrentTournamentNumber(date) + (ConfigTournament.GetTournamentState(date) == TournamentState.Ended ? 1 : 0);
    }

    void OnJoinClicked()
    {
        // Offline, the join command is made and executed on the spot. If none is made or it fails,
        // the popup stays as it is.
        if (!ServerSelection.OfflineSelected) AskToJoin();
        else if (OfflineServer.JoinTournament(Player, Now) is { } join && Execute(join)) OnJoined();
    }

    /// <summary>The server finds others of the same strength. Whoever is turned away is told so, and can try again.</summary>
    void AskToJoin()
    {
        var holder = App.Binder.BlockingOperationHolder;
        // One blocking operation at a time, so a second click while joining sends no second
        // request.
        if (!holder.CanStartNewOperation) return;

        // Started before the request is sent, so the wait is already in place when an answer
        // comes. Success is seen by polling for a current tournament, not by reading a reply here;
        // two joining errors or 15 seconds without success end the wait.
        holder.StartNewOperation(new(
            Loca.UiStatusJoining,
            completionPoll: static () => Player.Tournaments.CurrentTournamentInstance != null,
            listenToErrors: [UserFacingError.Tournament_JoiningFailedGeneric, UserFacingError.Tournament_JoiningFailedGraceperiodOver],
            successCallback: OnJoined,
            timeoutParams: new(MostSecondsToJoin, UserFacingError.Tournament_JoiningTimedOut)));
        Network.Binder.MessageInterface.SendMessage(new JoinTournamentRequest { LinkId = Guid.NewGuid() });
    }

    void OnJoined()
    {
        // Lifts the suppression that OnPreShow may have set when the popup opened.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.TournamentAlertSuppressed, false);
        // The map is opened by the callback given to Close, not before the popup is told to close.
        Close(static () => Binder.NavHud.Show(NavHud.TAB_IDX_MAP, MenuContentType.TournamentMapContent));
    }

    void OnPromotedItemsClick() =>
        InfoTooltip.Open(TournamentItems.TooltipTm, Loca.TournamentInfoTournamentItemsTitle2, $"{Loca.TournamentInfoTournamentItemsDescription}\n\n{Loca.TournamentInfoTournamentItemsDescription3}");

    void OnTournamentChipsClick() => BadgePopupContent.Open(ConfigTournament.ActiveDungeonBadges);
}
