/*
 * Grants the leaderboard rewards of a Badlands season and records the player's final standings.
 * The rewards and the refresh announcement come in any case, while finishing the season and
 * emptying the claimed milestones depend on the season number.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Ends a season with its final standings.</summary>
[UnionKey(35)]
[MessagePackObject]
public class SiCmdResolveBadlands : ServerInitiatedPlayerCommand
{
    [Key(8)] public int BadlandsNumber { get; set; }
    [Key(9)] public int FinalStandingPlayer { get; set; }
    [Key(10)] public int FinalStandingGuild { get; set; }
    [Key(11)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(12)] public int FinalStandingLocalPlayer { get; set; }

    protected override object InternalMutate()
    {
        GrantRanking(Rewards, RewardSourceType.BadlandsLeaderboard);
        // A late command leaves a newer season alone: number 4 does not finish season 5, but 5 or
        // 6 does.
        if (Player.Badlands.CurrentBadlandsInstance is { } season && BadlandsNumber >= season.BadlandsNumber)
        {
            Player.Badlands.FinishCurrentSeason(FinalStandingPlayer, FinalStandingGuild);
            Player.Badlands.ClaimedMilestoneRewards.Clear();
        }
        Announce(() => Binder.EventBus.BadlandsRefreshed());
        return null;
    }
}
