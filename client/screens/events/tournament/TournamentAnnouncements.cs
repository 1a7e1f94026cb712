/*
 * Holds two tournament announcements: one shows the result of a finished tournament, the other
 * invites a player who is in none. Both return false when it is not their turn. They cannot both
 * have their say about one tournament, since the invitation needs CurrentTournamentInstance to be
 * empty. The invitation keeps its own timestamp in the player preferences to stay at one a day.
 */
namespace View;

// The week's tournament calls for players, and tells who won it.
partial class AnnouncementSystem
{
    /// <summary>
    /// 24 hours of 3,600 seconds.
    /// </summary>
    const int SecondsBetweenReminders = 86_400;

    [Announcement(AnnouncementLayer.Menu, 15, Ends = typeof(SiCmdResolveTournament))]
    static bool ResolveTournamentAnnouncement()
    {
        if (IsRunBusy() || Player.ActiveDungeonSynced?.Node is TournamentDungeonNode) return false;
        // Without a result yet, AwaitResult is told whether the player's bucket has ended by
        // server time. With no tournament that comparison gives false.
        if (Processor.TryGetFirstServerInitiatedCommandOfType<SiCmdResolveTournament>() is not { } result)
            return AwaitResult<SiCmdResolveTournament>(Player.Tournaments.CurrentTournamentInstance?.BucketMetadata.HasEnded(App.Binder.Time.ServerSynchronizedTime) == true, Loca.TournamentStatusResolvingTournament);
        // A tournament that was not resolved successfully has no rank or rewards to present, so it
        // ends without a banner.
        if (result.Result != TournamentResolveResult.Success) return EndSilently(result, MenuContentType.TournamentMapContent);
        return ShowResult(result, Player.Tournaments, MenuContentType.TournamentMapContent, new()
        {
            Title = Loca.TournamentEndedBannerTitle.ToUpperLoca(),
            Description = Loca.UiStatusLabelled(Loca.TournamentEndedBannerDescription, StringHelpers.ColoredText(Loca.TournamentTierRank(result.FinalRanking), NameColor)),
            ShieldSprite = Sprites.Find("snapshot_tournament"), VisualizedRewardBlueprints = result.Rewards ?? [],
        }, IsInFirstHalf(result.FinalRanking) ? result.FinalRanking : 0);
    }

    /// <summary>
    /// With 50 players in a bucket, ranks 1 to 25 pass and 26 does not. For the others the
    /// announcement passes 0 in place of the rank.
    /// </summary>
    static bool IsInFirstHalf(int rank) => rank <= App.Binder.GlobalDynamicConfiguration.Tournaments.PlayerCountPerBucket / 2;

    /// <summary>Once a day, not in a fight, and after all that the player has won.</summary>
    [Announcement(AnnouncementLayer.Menu, 100)]
    static bool JoinTournamentAnnouncement()
    {
        // The cheap checks come first: the feature must be unlocked, and the player in no
        // tournament and no dungeon.
        if (!Player.Tournaments.Unlocked || Player.Tournaments.CurrentTournamentInstance != null || Dungeon != null) return false;

        var now = App.Binder.Time.ServerSynchronizedTime;
        // Exactly 86,400 seconds is still too soon; the reminder comes from the next second on.
        if (now - PlayerPreferences.GetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp) <= SecondsBetweenReminders) return false;
        if (ClientFeatureState.Tournament(GameLogic.Binder.GameState.PlayerState, App.Binder.DynamicConfig) != FeatureState.Enabled
            || GameLogic.Binder.LteSystem.GetJoinableTournamentNumberOrNull() == null)
            return false;

        // Written only once all checks have passed, so a day on which no tournament could be
        // joined does not use up the reminder.
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp, now);
        TournamentInfoPopupContent.Open();
        return true;
    }
}
