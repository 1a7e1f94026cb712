/*
 * Builds the commands that open and resolve a Badlands season, and the leaderboards that the
 * resolving rests on. RankBadlands puts the player among the entries of a dummy leaderboard, and
 * ResolveBadlands calls it twice to find his global and his regional place. ResolveBadlands needs
 * a current Badlands instance, because it takes the season number from there.
 */
namespace GameLogic;

partial class OfflineServer
{
    public static SiCmdStartBadlands StartBadlands(long now)
    {
        // The season is at least 1, even where the configuration yields 0 or less for this moment.
        var season = Math.Max(ConfigBadlands.CurrentBadlandsNumber(TimeUtil.FromEpochToUtcDateTime(now)), 1);
        return new SiCmdStartBadlands { BadlandsInstanceTemplate = BadlandsInstanceTemplate.Generate(season, new() { StartTimeEpoch = now, DurationSeconds = YearSeconds, BadlandsSeason = season }) };
    }

    /// <summary>All whom the player could meet in a season of the Badlands, or those of his country; he himself once he has won a place there.</summary>
    public static List<LeaderboardEntry> RankBadlands(Player player, int season, bool isRegional)
    {
        var country = Binder.GameState.PlayerState.ServerControlledState?.ServerStats?.GetRegionalLeaderboardCountryCode();
        var id = isRegional ? ConfigLeaderboards.GetBadlandsRegionalLeaderboardId(season, country) : ConfigLeaderboards.GetBadlandsGlobalLeaderboardId(season);
        // ToList makes a list of its own, so adding the player and sorting do not touch the
        // source.
        var board = Network.Binder.DummyPlayerDatabase.GetDummyLeaderboard(id).ToList();
        // A running season counts by its highest completed node and a past one by its recorded
        // finish. A season without either gives 0, which keeps the player off the board.
        var score = player.Badlands.CurrentBadlandsInstance is { } current && current.BadlandsNumber == season ? current.GetHighestCompletedNodeNumber()
            : player.Badlands.TryGetFinish(season, out var finish) ? finish.HighestNode : 0;
        if (score > 0) board.Add(LeaderboardEntry.Of(player, score, player.Badlands.CurrentBadlandsInstance?.LastNodePowerUsed ?? 0));
        board.Sort(LeaderboardEntry.LeaderboardEntryComparer);
        return board;
    }

    /// <summary>Whoever has won nothing in it is not ranked.</summary>
    public static SiCmdResolveBadlands ResolveBadlands(Player player)
    {
        var (number, tiers) = (player.Badlands.CurrentBadlandsInstance.BadlandsNumber, App.Binder.GlobalDynamicConfiguration.Badlands);
        // Each place is later matched against its own reward tiers and the two lists are joined,
        // so one season can pay for both.
        var (everywhere, nearby) = (FindPlace(player, RankBadlands(player, number, isRegional: false)), FindPlace(player, RankBadlands(player, number, isRegional: true)));
        return new SiCmdResolveBadlands
        {
            BadlandsNumber = number, FinalStandingPlayer = everywhere, FinalStandingLocalPlayer = nearby,
            Rewards = [.. tiers.GetPlayerRewardsForStanding(everywhere), .. tiers.GetLocalPlayerRewardsForStanding(nearby)],
        };
    }
}
