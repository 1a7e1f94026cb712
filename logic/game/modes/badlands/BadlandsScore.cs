/*
 * Holds a Badlands score with an optional guild player count; only Score decides the order, so
 * entries with different counts can compare as equal.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public struct BadlandsScore : IScore, IComparable<BadlandsScore>
{
    [Key(0)] public int Score;
    [Key(1)] public int? GuildPlayerCount;

    public int CompareTo(BadlandsScore other) => Score.CompareTo(other.Score);
    LeaderboardEntry IScore.ShowIn(LeaderboardEntry entry) => entry with { Score = Score, GuildPlayerCount = GuildPlayerCount };
}
