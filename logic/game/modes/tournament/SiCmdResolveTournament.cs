using MessagePack;

namespace GameLogic;

[UnionKey(7)]
[MessagePackObject]
public class SiCmdResolveTournament : ServerInitiatedPlayerCommand
{
    [Key(8)] public string BucketId { get; set; }
    [Key(9)] public int FinalRanking { get; set; }
    [Key(10)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(11)] public TournamentResolveResult Result { get; set; }
}
