/*
 * Describes a weekly span of hours and tests dates against it, with a weekday type that converts
 * to and from the platform's. A window stores only its start and length; each test first finds the
 * start that belongs to the given date, then compares ticks.
 */
using MessagePack;

namespace App;

/// <summary>
/// The numbers equal those of DayOfWeek, which the casts and the day arithmetic here and in
/// TimeUtil depend on.
/// </summary>
public enum WeekDay
{
    Sunday = 0,
    Monday = 1,
    Tuesday = 2,
    Wednesday = 3,
    Thursday = 4,
    Friday = 5,
    Saturday = 6,
}

public static class WeekDayUtils
{
    /// <summary>
    /// A number outside the week throws instead of becoming a day without a name.
    /// </summary>
    public static WeekDay ConvertFrom(DayOfWeek day) => day is >= DayOfWeek.Sunday and <= DayOfWeek.Saturday ? (WeekDay)day : throw new NotImplementedException();
    public static DayOfWeek ConvertTo(WeekDay day) => day is >= WeekDay.Sunday and <= WeekDay.Saturday ? (DayOfWeek)day : throw new NotImplementedException();
    public static bool Matches(this WeekDay weekDay, DayOfWeek day) => ConvertFrom(day) == weekDay;
    public static WeekDay Next(this WeekDay day) => day >= WeekDay.Saturday ? WeekDay.Sunday : day + 1;
    public static WeekDay CalculateUtcWeekDay(long epochSeconds) => ConvertFrom(TimeUtil.FromEpochToUtcDateTime(epochSeconds).DayOfWeek);
}

/// <summary>Some hours of each week, in UTC.</summary>
[MessagePackObject]
public class TimeWindow
{
    public TimeWindow() { }
    public TimeWindow(WeekDay startDay, int startHour, int durationHours) => (StartDay, StartHour, DurationHours) = (startDay, startHour, durationHours);

    [Key(0)] public WeekDay StartDay { get; set; }
    [Key(1)] public int StartHour { get; set; }
    [Key(2)] public int DurationHours { get; set; }

    /// <summary>Both ends belong to the window.</summary>
    public bool IsWithinTimeWindow(DateTime time)
    {
        var start = GetTimeWindowStart(time);
        return start.Ticks <= time.Ticks && time.Ticks <= start.AddHours(DurationHours).Ticks;
    }

    /// <summary>The start in the week that ends with the day of this time.</summary>
    public DateTime GetTimeWindowStart(DateTime time)
    {
        // Adding 7 keeps the remainder from being negative: for a Monday and a Friday start, (1 -
        // 5 + 7) % 7 goes back 3 days.
        var days = ((int)time.DayOfWeek - (int)StartDay + 7) % 7;
        // SpecifyKind only labels the date and converts nothing, so the time passed in must
        // already be UTC.
        return DateTime.SpecifyKind(time.Date, DateTimeKind.Utc).AddDays(-days).AddHours(StartHour);
    }
}
