/*
 * Brings rumble lines under union key 3, which is not the number of LeaderboardType.Rumble, 4.
 */
using MessagePack;

namespace Network;

[UnionKey(3)]
[MessagePackObject]
public class RumbleLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<RumbleScore>> Leaderboard { get; set; }

    public override LeaderboardType Type => LeaderboardType.Rumble;
    public override List<LeaderboardEntry> Show() => Show(Leaderboard);
}
