using MessagePack;

namespace Network;

[UnionKey(2)]
[MessagePackObject]
public class StrongholdLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<StrongholdScore>> Leaderboard { get; set; }
}
