using MessagePack;

namespace Network;

[UnionKey(4)]
[MessagePackObject]
public class BossSurvivalLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<BossSurvivalScore>> Leaderboard { get; set; }
}
