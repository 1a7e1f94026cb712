using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class TournamentDungeonNode : DungeonNode
{
    /// <summary>The tournament that the node belongs to.</summary>
    [IgnoreMember] public TournamentInstance TournamentInstance { get; set; }

    public override int GetScoreMultiplierPct() => TournamentInstance.BucketMetadata.Configuration.GetScoreDifficultyMultiplierPct(NodeNumber);
}
