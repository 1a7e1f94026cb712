/*
 * Stores one boost by start and duration; Ended is its own flag, not computed here.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BoostInstance
{
    [Key(0)] public BoostType Type { get; set; }
    [Key(1)] public long StartTimestamp { get; set; }
    [Key(2)] public long DurationSeconds { get; set; }
    [Key(3)] public bool Ended { get; set; }
}
