/*
 * Holds the start and the length in seconds of a scheduled event; the end is derived and not
 * serialised, so 1000 and 600 give 1600.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledLteTemplate
{
    [Key(0)] public long StartTimeEpoch { get; set; }
    [Key(1)] public int DurationSeconds { get; set; }

    [IgnoreMember] public long EndTimeEpoch => StartTimeEpoch + DurationSeconds;

    /// <summary>The day, for people who read schedules.</summary>
    [IgnoreMember] public string StartTime => TimeUtil.FromEpochToUtcDateTime(StartTimeEpoch).ToShortDateString();
}
