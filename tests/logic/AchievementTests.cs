/// <summary>
/// Checks the progress from 0 to 100 that achievement templates report for a player whose state is
/// set by hand. Both tests fetch templates by id from ConfigAchievements and pass in the state, the
/// configuration and a time, so nothing has to wait. xUnit makes a new instance for each test, so
/// what one writes into m_state does not reach the other.
/// </summary>
public class AchievementTests
{
    const long Created = 1_700_000_000;

    static readonly StaticConfiguration s_sc = StaticConfiguration.CreateDefault();
    static readonly DynamicConfiguration s_dc = new();

    readonly PlayerState m_state = new(PlayerFactory.CreateNew(s_sc, s_dc, null, Created), new() { ServerStats = new() { CreatedTimestamp = Created } });

    [Fact]
    public void Each_tells_its_name_and_how_far_a_new_player_is()
    {
        foreach (var id in Enum.GetValues<AchievementId>())
        {
            var achievement = ConfigAchievements.GetTemplate((short)id);
            Assert.DoesNotContain("$", achievement.GetNameLoca(s_dc));
            // With 99 as the upper bound, no achievement may be complete at the second of
            // creation.
            Assert.InRange(achievement.GetProgressNormalized0100(m_state, s_sc, Created), 0, 99);
        }
    }

    [Fact]
    public void Progress_follows_what_the_player_does()
    {
        var player = m_state.Player;
        player.Badlands.BadlandsFinishData.Add(new() { HighestNode = 180 });
        player.Badlands.HighestNodeCompletedWithVortex[DungeonModifierType.NONE] = 94;
        // The 40 expected below fits two of five, with 225 and 300 counted and 224 just short.
        player.Badlands.HighestNodeCompletedChampionBadlands = new() { [5] = 225, [6] = 224, [7] = 300 };
        player.Tournaments.TournamentFinishData.AddRange([new() { Rank = 3, HighestNode = 30 }, new() { Rank = 4, HighestNode = 29 }]);
        player.Tournaments.CurrentTournamentInstance = new() { CompletedNodeNumbers = [31] };
        // Keyed by bounty id: the 7 give 70, the 12 fill theirs, and together they give 19 for
        // ClaimBounties.
        player.Bounties.BountyCompletionTracker = new() { [18] = 7, [13] = 12 };
        player.Rank = 3499;

        (AchievementId, int)[] expected =
        [
            (AchievementId.CompleteBadlandsHighNode, 100), (AchievementId.CompleteBadlandsWithVortexNormal, 0), (AchievementId.CompleteBadlandsChampionHighNode, 40),
            (AchievementId.CompleteTournaments, 20), (AchievementId.CompleteTournamentsWithTopRanking3, 33),
            (AchievementId.ClaimBountiesBadlandsDuty, 70), (AchievementId.ClaimBountiesFireAce, 100), (AchievementId.ClaimBounties, 19),
            (AchievementId.ReachPlayerLevelMax, 100), (AchievementId.ReachPlayerLevelMax2, 0), (AchievementId.PlayTheGame1, 50),
        ];
        // Pairing each id with its actual value lets a failure name the achievement. The time is
        // 90 days after creation, for PlayTheGame1.
        Assert.Equal(expected, expected.Select(entry => (entry.Item1, ConfigAchievements.GetTemplate((short)entry.Item1).GetProgressNormalized0100(m_state, s_sc, Created + 90 * 86400))));
    }
}
