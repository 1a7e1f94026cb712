using MessagePack;

namespace GameLogic;

[UnionKey(65)]
[MessagePackObject]
public class CmdClaimTournamentMilestoneReward : ClientInitiatedPlayerCommand
{
    [Key(6)] public int Milestone { get; set; }
    [Key(7)] public int ChosenRewardIdx { get; set; }
}

/// <summary>The player has been given his place in the week's tournament.</summary>
[UnionKey(6)]
[MessagePackObject]
public class SiCmdJoinTournament : ServerInitiatedPlayerCommand
{
    [Key(8)] public TournamentInstance TournamentInstance { get; set; }
    [Key(9)] public TournamentLeaderboardResult TournamentLeaderboardResult { get; set; }

    protected override void Validate()
    {
        if (Player.Tournaments.CurrentTournamentInstance != null) Refuse("Cannot join a tournament when an old tournament has not been resolved.");
    }

    protected override object InternalMutate()
    {
        if (TournamentInstance.BucketMetadata.TournamentEndTime < Timestamp) return null;

        TournamentInstance.Inject(Sc, Dc);
        Player.Tournaments.CurrentTournamentInstance = TournamentInstance;
        m_cc.TriggerRealtimeConfigurationRefresh = true;
        return null;
    }
}

/// <summary>Ends a tournament with its final ranking. Mint tags were for it alone.</summary>
[UnionKey(7)]
[MessagePackObject]
public class SiCmdResolveTournament : ServerInitiatedPlayerCommand
{
    [Key(8)] public string BucketId { get; set; }
    [Key(9)] public int FinalRanking { get; set; }
    [Key(10)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(11)] public TournamentResolveResult Result { get; set; }

    protected override object InternalMutate()
    {
        var tournaments = Player.Tournaments;
        if (tournaments.CurrentTournamentInstance is { } tournament && tournament.BucketMetadata.Id == BucketId)
        {
            tournaments.CurrentTournamentInstance = null;
            if (Result == TournamentResolveResult.Success)
                tournaments.TournamentFinishData.Add(new()
                {
                    HighestNode = tournament.GetHighestCompletedNodeNumber(),
                    Rank = FinalRanking,
                    TournamentNumber = tournament.BucketMetadata.TournamentNumber,
                    TournamentId = BucketId,
                });
        }
        GrantRanking(Rewards, RewardSourceType.Tournament, boostsLast: true);
        HeroItems.ClearMintTags();
        return null;
    }
}
