/*
 * Ends the player's current tournament, records how it finished and pays the ranking rewards. The
 * instance is removed only if its bucket id matches, and a finish is recorded only on Success.
 * Paying and clearing the mint tags happen in either case.
 */
using MessagePack;

namespace GameLogic;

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
        // The id check keeps a command for one bucket from ending a tournament in another.
        if (tournaments.CurrentTournamentInstance is { } tournament && tournament.BucketMetadata.Id == BucketId)
        {
            // The local variable still holds the instance, so its highest node can be read after
            // this.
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
