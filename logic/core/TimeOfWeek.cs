/*
 * A weekday and a time of day, sent through MessagePack as a two-element array. Setting TimeOfDay
 * runs Check on hours, minutes and seconds before the value is stored.
 */
using MessagePack;

namespace Shared.Client.Shared;

[MessagePackObject]
public struct TimeOfWeek
{
    TimeSpan m_timeOfDay;

    [Key(0)] public WeekDay WeekDay;

    [Key(1)]
    public TimeSpan TimeOfDay
    {
        readonly get => m_timeOfDay;
        // The field is written last, so a rejected value leaves the old one in place.
        set
        {
            Check(value.Hours, 23, "hour");
            Check(value.Minutes, 59, "minute");
            Check(value.Seconds, 59, "second");
            m_timeOfDay = value;
        }
    }

    /// <summary>
    /// A negative TimeSpan has negative components and is rejected: minus 30 minutes fails as
    /// "minute" with -30.
    /// </summary>
    static void Check(int component, int most, string name)
    {
        if (component < 0 || component > most)
            throw new ArgumentOutOfRangeException(nameof(TimeOfDay), $"Time of day must have {name} component value between 0 and {most}");
    }
}
