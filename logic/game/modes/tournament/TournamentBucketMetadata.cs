using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TournamentBucketMetadata
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public short Bracket { get; set; }
    [Key(2)] public int BucketNumber { get; set; }
    [Key(3)] public int TournamentNumber { get; set; }
    [Key(4)] public TournamentRuleset Ruleset { get; set; }
    [Key(5)] public long GracePeriodStartTime { get; set; }
    [Key(6)] public long GracePeriodEndTime { get; set; }
    [Key(7)] public long TournamentEndTime { get; set; }
    [Key(8)] public int NodePowerStart { get; set; }
    [Key(9)] public ConfigTournamentGlobalDynamic Configuration { get; set; }

    public bool HasEnded(long now) => now >= TournamentEndTime;
}
