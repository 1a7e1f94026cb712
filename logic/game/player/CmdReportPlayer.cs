/*
 * Carries whom a player reports and why, under keys apart from the base command's.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(122)]
[MessagePackObject]
public class CmdReportPlayer : ClientInitiatedPlayerCommand
{
    [Key(7)] public Guid TargetPlayerId { get; set; }
    [Key(8)] public ReportReason ReportReasons { get; set; }
}
