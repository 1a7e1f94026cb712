using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledLteTemplate
{
    [Key(0)] public long StartTimeEpoch { get; set; }
    [Key(1)] public int DurationSeconds { get; set; }

    [IgnoreMember] public long EndTimeEpoch => StartTimeEpoch + DurationSeconds;
}
