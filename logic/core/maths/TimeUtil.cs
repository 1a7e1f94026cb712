using System.Collections;
using Engine;

namespace App;

/// <summary>
/// Between dates, the seconds since 1970 that the game saves and sends, and the clock's ticks. Dates that are not UTC
/// count as local.
/// </summary>
public static class TimeUtil
{
    public static readonly DateTime EpochZero = DateTime.UnixEpoch;

    /// <summary>Which clock a motion follows.</summary>
    public enum DeltaTimeType { DELTA_TIME = 0, FIXED_DELTA_TIME = 1, UNSCALED_DELTA_TIME = 2 }

    /// <summary>For measuring how long something took.</summary>
    public static long CurrentTimeInTicks => DateTime.Now.Ticks;
    public static long CurrentTimeInMilliseconds => TicksToMillis(CurrentTimeInTicks);

    public static long TicksToSeconds(long ticks) => ticks / TimeSpan.TicksPerSecond;
    public static long TicksToMillis(long ticks) => ticks / TimeSpan.TicksPerMillisecond;
    public static long MillisToTicks(long milliseconds) => milliseconds * TimeSpan.TicksPerMillisecond;
    public static long DaysToTicks(int days) => days * TimeSpan.TicksPerDay;
    public static long HoursToTicks(int hours) => hours * TimeSpan.TicksPerHour;
    public static long MinutesToTicks(int minutes) => minutes * TimeSpan.TicksPerMinute;
    public static long SecondsToTicks(int seconds) => seconds * TimeSpan.TicksPerSecond;
    public static double MillisecondsToSecondsDouble(long milliseconds) => milliseconds / 1000.0;
    public static float SecondsElapsed(float from, float to) => MathUtil.Clamp(to - from, 0, float.MaxValue);
    public static string TicksToStringDaysHoursMinutes(long ticks) => StringHelpers.SecondsToStringDaysHoursMinutes(TicksToSeconds(ticks));
    public static string TicksToStringDaysHours(long ticks) => StringHelpers.SecondsToStringDaysHours(TicksToSeconds(ticks));

    public static DateTime FromEpochToUtcDateTime(long seconds) => EpochZero.AddSeconds(seconds);
    public static double ToEpochDouble(DateTime time) => (time.ToUniversalTime() - EpochZero).TotalSeconds;
    public static long ToEpoch(DateTime time) => (long)ToEpochDouble(time);
    public static long ToEpochMs(DateTime time) => (long)(time.ToUniversalTime() - EpochZero).TotalMilliseconds;
    public static DateTime JavaSystemTime(long milliseconds) => EpochZero.AddMilliseconds(milliseconds);

    /// <summary>Takes the date as it reads, whatever its zone, to the nearest second.</summary>
    public static long JavaSystemTime(DateTime time) => (long)Math.Round((time - EpochZero).TotalSeconds);

    public static long GetElapsedSecondsSince(long serverTime, long timestamp) => Math.Max(serverTime - timestamp, 0);
    public static long GetSecondsRemaining(long serverTime, long timestamp, long durationSeconds) => Math.Max(timestamp + durationSeconds - serverTime, 0);
    public static int FullDaysBetween(DateTime date1, DateTime date2) => (date1.ToUniversalTime() - date2.ToUniversalTime()).Duration().Days;

    public static float GetDeltaTime(DeltaTimeType type) => type switch
    {
        DeltaTimeType.DELTA_TIME => Time.Step,
        DeltaTimeType.FIXED_DELTA_TIME => Time.FixedStep,
        DeltaTimeType.UNSCALED_DELTA_TIME => Time.RealStep,
        _ => Time.LongestStep,
    };

    /// <summary>The last time, now included, at which such an hour began.</summary>
    public static DateTime GetPreviousTargetHourUtc(DateTime now, int targetHour)
    {
        var utc = now.ToUniversalTime();
        var hour = utc.Date.AddHours(utc.Hour);
        return hour.AddHours(targetHour is < 0 or > 23 ? -24 : -((hour.Hour - targetHour + 24) % 24));
    }

    /// <summary>The next such moment of a week; now itself counts.</summary>
    public static long NextMatchAsEpoch(DateTime now, WeekDay targetDay, int targetHour, int targetMinute, int targetSecond)
    {
        var utc = now.ToUniversalTime();
        var days = ((int)targetDay - (int)utc.DayOfWeek + 7) % 7;
        var match = utc.Date.AddDays(days) + new TimeSpan(targetHour, targetMinute, targetSecond);
        return ToEpoch(match < utc ? match.AddDays(7) : match);
    }

    /// <summary>The next such moment of a day, later than now.</summary>
    public static long NextMatchAsEpoch(DateTime now, int targetHour, int targetMinute, int targetSecond)
    {
        var utc = now.ToUniversalTime();
        var match = utc.Date + new TimeSpan(targetHour, targetMinute, targetSecond);
        return ToEpoch(match <= utc ? match.AddDays(1) : match);
    }

    /// <summary>Whether a moment lies in the part of the week that runs from one day and hour forward to another.</summary>
    public static bool IsBetween(WeekDay startDay, int startHour, DateTime now, WeekDay endDay, int endHour)
    {
        if (startDay == endDay && startHour == endHour) throw new ArgumentException("Cannot pass the same moment in start and end of between");
        if (startHour is < 0 or > 23) throw new ArgumentException("startHour must be between (inclusive) 0 and 23 ");
        if (endHour is < 0 or > 23) throw new ArgumentException("endHour must be between (inclusive) 0 and 23 ");

        var utc = now.ToUniversalTime();
        var start = HourOfWeek(startDay, startHour);
        return Since(start, HourOfWeek((WeekDay)utc.DayOfWeek, utc.Hour)) < Since(start, HourOfWeek(endDay, endHour));
    }

    static int HourOfWeek(WeekDay day, int hour) => (int)day * 24 + hour;
    static int Since(int start, int hour) => (hour - start + 7 * 24) % (7 * 24);

    /// <summary>From one moment of the week forward to the next time that it is the other.</summary>
    public static long SecondsBetween(TimeOfWeek start, TimeOfWeek end)
    {
        const long week = 7 * 86400;
        var seconds = ((int)end.WeekDay - (int)start.WeekDay) * 86400 + (long)end.TimeOfDay.TotalSeconds - (long)start.TimeOfDay.TotalSeconds;
        return (seconds + week) % week;
    }

    public static IEnumerator WaitForUnscaledSeconds(float seconds)
    {
        while (seconds > 0)
        {
            seconds -= Time.Step / Time.Scale;
            yield return null;
        }
    }

    public static IEnumerator WaitForFixedSeconds(float seconds)
    {
        while (seconds > 0)
        {
            seconds -= Time.FixedStep;
            yield return Wait.FixedStep;
        }
    }
}
