/*
 * Describes one timed blacksmith event and answers whether it is over and how long it still lasts.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class BlacksmithEventInstance
{
    [Key(0)] public long StartTimeEpoch { get; set; }
    [Key(1)] public long EndTimeEpoch { get; set; }
    [Key(2)] public BlacksmithEventType EventType { get; set; }
    [Key(3)] public int BlacksmithNumber { get; set; }

    /// <summary>In its last second it has not ended yet.</summary>
    public bool HasEnded(long now) => EndTimeEpoch < now;
    /// <summary>
    /// Does not go below 0. With an end of 100, a now of 90 gives 10; a now of 100 gives 0 although
    /// HasEnded is still false.
    /// </summary>
    public long GetSecondsRemaining(long now) => Math.Max(EndTimeEpoch - now, 0);
}
