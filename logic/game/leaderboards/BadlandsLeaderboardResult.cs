/*
 * Carries Badlands lines under key 1, since the base holds key 0; Show turns them into screen
 * lines.
 */
using MessagePack;

namespace Network;

[UnionKey(0)]
[MessagePackObject]
public class BadlandsLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<BadlandsScore>> Leaderboard { get; set; }

    public override LeaderboardType Type => LeaderboardType.Badlands;
    public override List<LeaderboardEntry> Show() => Show(Leaderboard);
}
