/*
 * Ranks results by highest node alone, lower nodes first, and shows that node as the leaderboard
 * score.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentScore : IScore, IComparable<TournamentScore>
{
    [Key(0)] public int HighestNode { get; set; }

    public int CompareTo(TournamentScore other) => HighestNode.CompareTo(other.HighestNode);
    LeaderboardEntry IScore.ShowIn(LeaderboardEntry entry) => entry with { Score = HighestNode };
}
