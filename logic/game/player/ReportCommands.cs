/*
 * Lets a player report another and keeps count of what came of it. CmdReportPlayer checks the
 * allowance and the reasons in Validate, then records the target and uses up one report in
 * InternalMutate. SiCmdAcknowledgeReports adds newly banned players to the total and sets the
 * allowance anew from it. Both work on the player's ReportMetadata.
 */
using MessagePack;

namespace GameLogic;

[Flags]
public enum ReportReason { None = 0, Cheating = 1, InappropriateName = 2 }

public static class ReportReasonMethods
{
    /// <summary>
    /// True when the two share at least one bit, so None as flag gives false.
    /// </summary>
    public static bool HasLoginFlag(this ReportReason flags, ReportReason flag) => (flags & flag) != 0;
}

/// <summary>Whom the player has reported, and how often he still may.</summary>
[MessagePackObject]
public class ReportMetadata
{
    [Key(0)] public long LastReportRefreshTimestamp { get; set; }
    [Key(1)] public HashSet<Guid> PlayersReportedThisPeriod { get; set; } = [];
    [Key(2)] public int TotalPlayersReported { get; set; }
    [Key(3)] public int ReportedPlayersBanned { get; set; }

    /// <summary>-1 for any number.</summary>
    [Key(4)] public int ReportsRemainingThisPeriod { get; set; }
    [Key(5)] public long PreviousReportAckTimestamp { get; set; }
}

[UnionKey(122)]
[MessagePackObject]
public class CmdReportPlayer : ClientInitiatedPlayerCommand
{
    public CmdReportPlayer() { }

    public CmdReportPlayer(InspectPlayerRequest.InspectPlayerRequestSource source, Guid target, bool isCheating, bool hasInappropriateName)
    {
        ReportSource = source;
        TargetPlayerId = target;
        // Both set give 1 | 2 = 3; neither gives None, which Validate refuses.
        ReportReasons = (isCheating ? ReportReason.Cheating : 0) | (hasInappropriateName ? ReportReason.InappropriateName : 0);
    }

    /// <summary>Where the player was seen. Stays here.</summary>
    public InspectPlayerRequest.InspectPlayerRequestSource ReportSource { get; }

    [Key(7)] public Guid TargetPlayerId { get; set; }
    [Key(8)] public ReportReason ReportReasons { get; set; }

    protected override void Validate()
    {
        // Only 0 stops a report: -1 passes as unlimited.
        if (Player.ReportMetadata.ReportsRemainingThisPeriod == 0) Refuse("Report cap reached");
        if (ReportReasons == ReportReason.None) Refuse("Cannot report without a reason");
    }

    protected override object InternalMutate()
    {
        var reports = Player.ReportMetadata;
        reports.PlayersReportedThisPeriod.Add(TargetPlayerId);
        reports.TotalPlayersReported++;
        // 3 becomes 2 and 1 becomes 0, while -1 would become -2 and is held at -1, so unlimited
        // stays unlimited.
        reports.ReportsRemainingThisPeriod = Math.Max(reports.ReportsRemainingThisPeriod - 1, -1);
        return null;
    }
}

/// <summary>Thanks the player for reports that led to a ban, with more of them for the next weeks.</summary>
[UnionKey(22)]
[MessagePackObject]
public class SiCmdAcknowledgeReports : ServerInitiatedPlayerCommand
{
    [Key(8)] public int ReportedPlayersBanned { get; set; }

    protected override object InternalMutate()
    {
        var reports = Player.ReportMetadata;
        reports.ReportedPlayersBanned += ReportedPlayersBanned;
        // Must follow the addition, since the cap depends on the new total. It replaces what was
        // left instead of adding to it.
        reports.ReportsRemainingThisPeriod = Dc.Tech.GetReportCap(reports.ReportedPlayersBanned);
        reports.PreviousReportAckTimestamp = Timestamp;
        return null;
    }
}
