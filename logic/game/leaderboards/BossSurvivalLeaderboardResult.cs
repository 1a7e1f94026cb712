/*
 * Brings boss survival lines, typed by their score, and has the base's Show turn them into common
 * lines.
 */
using MessagePack;

namespace Network;

[UnionKey(4)]
[MessagePackObject]
public class BossSurvivalLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<BossSurvivalScore>> Leaderboard { get; set; }

    public override LeaderboardType Type => LeaderboardType.BossSurvival;
    public override List<LeaderboardEntry> Show() => Show(Leaderboard);
}
