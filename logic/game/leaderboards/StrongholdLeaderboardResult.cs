/*
 * Brings stronghold lines, for guilds and for members alike; Board.FindLines marks the guild lines
 * afterwards.
 */
using MessagePack;

namespace Network;

[UnionKey(2)]
[MessagePackObject]
public class StrongholdLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<StrongholdScore>> Leaderboard { get; set; }

    public override LeaderboardType Type => LeaderboardType.Stronghold;
    public override List<LeaderboardEntry> Show() => Show(Leaderboard);
}
