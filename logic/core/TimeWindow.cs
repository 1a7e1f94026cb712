/*
 * Describes a window by its start day and hour and its length in hours.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class TimeWindow
{
    [Key(0)] public WeekDay StartDay { get; set; }
    [Key(1)] public int StartHour { get; set; }
    [Key(2)] public int DurationHours { get; set; }
}
