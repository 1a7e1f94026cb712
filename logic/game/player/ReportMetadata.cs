/*
 * Carries report counts, timestamps and reported ids through MessagePack under integer keys 0 to
 * 5, which must stay matched to data already written.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ReportMetadata
{
    [Key(0)] public long LastReportRefreshTimestamp { get; set; }
    [Key(1)] public HashSet<Guid> PlayersReportedThisPeriod { get; set; } = [];
    [Key(2)] public int TotalPlayersReported { get; set; }
    [Key(3)] public int ReportedPlayersBanned { get; set; }
    [Key(4)] public int ReportsRemainingThisPeriod { get; set; }
    [Key(5)] public long PreviousReportAckTimestamp { get; set; }
}
