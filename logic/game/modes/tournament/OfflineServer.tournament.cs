/*
 * Builds, ranks and settles the weekly tournament and hands the outcome back as commands.
 * JoinTournament wraps a new instance in a SiCmdJoinTournament, and ResolveTournament uses
 * RankTournament to fill a SiCmdResolveTournament with place and rewards. The player's current
 * tournament is not assigned here: that happens when the commands mutate the player.
 */
namespace GameLogic;

partial class OfflineServer
{
    /// <summary>The week's tournament, among players of the hero's own strength. Null between two weeks.</summary>
    public static SiCmdJoinTournament? JoinTournament(Player player, long now)
    {
        var date = TimeUtil.FromEpochToUtcDateTime(now);
        if (ConfigTournament.GetTournamentState(date) == TournamentState.Ended) return null;

        var rules = App.Binder.GlobalDynamicConfiguration.Tournaments;
        // The bracket follows from the highest hero power in the booked stats, and the bucket
        // number is fixed at 1.
        var bucket = new TournamentBucketMetadata(rules.GetPowerBracket(player.GetHeroStats().HighestHeroPower), 1, ConfigTournament.CurrentTournamentNumber(date), rules);
        return new SiCmdJoinTournament { TournamentInstance = new() { BucketMetadata = bucket } };
    }

    /// <summary>The player's bracket. Each companion has got one place farther than the next.</summary>
    public static List<LeaderboardEntry> RankTournament(Player player, TournamentInstance tournament)
    {
        var size = tournament.BucketMetadata.Configuration.PlayerCountPerBucket;
        // In a bracket of 50, the companion at place 3 scores 47 and the one at place 4 scores 46.
        return PlaceAmongOthers(LeaderboardEntry.Of(player, tournament.GetHighestCompletedNodeNumber()), size, (other, place) => other with { Score = size - place, Score2 = 0 });
    }

    /// <summary>Whoever has won nothing in it is not ranked.</summary>
    public static SiCmdResolveTournament ResolveTournament(Player player)
    {
        // Needs a current tournament, since its metadata is read at once.
        var tournament = player.Tournaments.CurrentTournamentInstance;
        var (bucket, result) = (tournament.BucketMetadata, new SiCmdResolveTournament { BucketId = tournament.BucketMetadata.Id, Result = TournamentResolveResult.AlreadyResolved });
        // Below one completed node the result stays AlreadyResolved with no rewards set. The
        // command still ends the tournament but records no finish.
        if (tournament.GetHighestCompletedNodeNumber() < 1) return result;

        result.Result = TournamentResolveResult.Success;
        result.FinalRanking = FindPlace(player, RankTournament(player, tournament));
        // The rewards depend on the ranking, so FinalRanking has to be set before.
        result.Rewards = bucket.Configuration.GetRewardsForStanding(result.FinalRanking, bucket.TournamentNumber);
        return result;
    }
}
