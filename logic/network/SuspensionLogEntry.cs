/*
 * Records one moderation action in slots 0 to 6, with its time span, duration, reason and comment;
 * the attached suspicions stay a raw element.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SuspensionLogEntry
{
    [Key(0)] public LogActionType Action { get; set; }
    [Key(1)] public long StartTimestamp { get; set; }
    [Key(2)] public long EndTimestamp { get; set; }
    [Key(3)] public string Comment { get; set; }
    [Key(4)] public BanDuration Duration { get; set; }
    [Key(5)] public BanReason Reason { get; set; }
    [Key(6)] public RawElement AttachedSuspicions { get; set; }
}
