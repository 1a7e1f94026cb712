/*
 * Carries the tournament leaderboard with its typed scores, and has the inherited Show turn them
 * into the general entries.
 */
using MessagePack;

namespace Network;

[UnionKey(1)]
[MessagePackObject]
public class TournamentLeaderboardResult : GetLeaderboardResult
{
    [Key(1)] public List<LeaderboardEntry<TournamentScore>> Leaderboard { get; set; }
    [Key(2)] public PlayerInspectData LeaderInspectData { get; set; }

    public override LeaderboardType Type => LeaderboardType.Tournament;
    public override List<LeaderboardEntry> Show() => Show(Leaderboard);
}
