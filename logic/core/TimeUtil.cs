namespace App;

/// <summary>Between dates and the seconds since 1970 that the game saves and sends. Dates that are not UTC count as local.</summary>
public static partial class TimeUtil
{
    public static readonly DateTime EpochZero = DateTime.UnixEpoch;

    public static DateTime FromEpochToUtcDateTime(long seconds) => EpochZero.AddSeconds(seconds);
    public static double ToEpochDouble(DateTime time) => (time.ToUniversalTime() - EpochZero).TotalSeconds;
    public static long ToEpoch(DateTime time) => (long)ToEpochDouble(time);

    public static long GetElapsedSecondsSince(long serverTime, long timestamp) => Math.Max(serverTime - timestamp, 0);
    public static long GetSecondsRemaining(long serverTime, long timestamp, long durationSeconds) => Math.Max(timestamp + durationSeconds - serverTime, 0);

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
}
