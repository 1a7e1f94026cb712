/*
 * Ranks by highest node alone, so equal nodes tie, and shows that node in both score fields of the
 * leaderboard entry. Contributions takes no part in either.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class StrongholdScore : IScore, IComparable<StrongholdScore>
{
    [Key(0)] public int HighestNode { get; set; }
    [Key(1)] public int Contributions { get; set; }
    [Key(2)] public int? GuildPlayerCount { get; set; }

    /// <summary>Sorts the farthest to the front, unlike all others.</summary>
    public int CompareTo(StrongholdScore other) => other.HighestNode.CompareTo(HighestNode);
    LeaderboardEntry IScore.ShowIn(LeaderboardEntry entry) => entry with { Score = HighestNode, Score2 = HighestNode, GuildPlayerCount = GuildPlayerCount };
}
