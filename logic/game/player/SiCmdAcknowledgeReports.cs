/*
 * Carries the number of banned players among those reported; the base class holds the lower keys.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(22)]
[MessagePackObject]
public class SiCmdAcknowledgeReports : ServerInitiatedPlayerCommand
{
    [Key(8)] public int ReportedPlayersBanned { get; set; }
}
