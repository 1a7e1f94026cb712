/*
 * Splits a count of seconds by division and remainder, has Loca word each part, and lets Join put
 * them together for the active language. The methods differ in which units they show and in what
 * becomes of the rest: some cut it off, some round up through RoundUp, and some add one to the
 * whole units. The colon forms are plain digits and pass by both Loca and Join.
 */
namespace App;

/// <summary>Lengths of time in the player's language. All take whole seconds.</summary>
static partial class StringHelpers
{
    const long Minute = 60;
    const long Hour = 3600;
    const long Day = 86400;

    /// <summary>Japanese writes its units without spaces.</summary>
    public static bool UseSpacing => Binder.LocaSystem?.ActiveLanguage != LanguageCodes.Japanese;

    /// <summary>
    /// 90000 seconds are 1 day and 1 hour; minutes and seconds are cut off, and a zero part is
    /// still written.
    /// </summary>
    public static string SecondsToStringDaysHours(long totalSeconds) =>
        Join(Loca.UnitDaysShort(totalSeconds / Day), Loca.UnitHoursShort(totalSeconds % Day / Hour));

    /// <summary>The dynamic form leaves out what is small beside the greatest unit.</summary>
    public static string SecondsToStringDaysHoursMinutes(long totalSeconds, bool isDynamic = false)
    {
        // Each remainder takes away the greater units first: 93780 is 1 day, then 7380 left for 2
        // hours, then 180 for 3 minutes.
        var days = Loca.UnitDaysShort(totalSeconds / Day);
        var hours = Loca.UnitHoursShort(totalSeconds % Day / Hour);
        var minutes = Loca.UnitMinutesShort(totalSeconds % Hour / Minute);
        if (!isDynamic) return Join(days, hours, minutes);
        // The empty last part still gets a separator before it, so the text ends in a space where
        // spacing is on.
        if (totalSeconds >= Day) return Join(days, hours, "");
        return totalSeconds >= Hour ? Join(hours, minutes) : minutes;
    }

    public static string SecondsToStringDaysHoursMinutesSeconds(long totalSeconds, bool isDynamic = false)
    {
        var days = Loca.UnitDaysShort(totalSeconds / Day);
        var hours = Loca.UnitHoursShort(totalSeconds % Day / Hour);
        var minutes = Loca.UnitMinutesShort(totalSeconds % Hour / Minute);
        var seconds = Loca.UnitSecondsShort(totalSeconds % Minute);
        if (!isDynamic) return Join(days, hours, minutes, seconds);
        if (totalSeconds >= Day) return Join(days, hours, "");

        // Zero minutes are left out below a day: 3605 reads as 1 hour alone, 3665 as 1 hour 1
        // minute, and 5 as seconds alone.
        var hasMinutes = totalSeconds % Hour / Minute != 0;
        if (totalSeconds >= Hour) return hasMinutes ? Join(hours, minutes, "") : Join(hours, "");
        return hasMinutes ? Join(minutes, seconds) : seconds;
    }

    /// <summary>
    /// A begun hour counts as a whole one: 3601 gives 2, while 3600 stays 1 and 0 stays 0.
    /// </summary>
    public static string SecondsToStringHours(long totalSeconds) => Loca.UnitHoursShort(RoundUp(totalSeconds, Hour));
    public static string SecondsToStringHoursVerbose(long totalSeconds) => Loca.UnitHoursLong(RoundUp(totalSeconds, Hour));
    public static string SecondsToStringMinutes(long totalSeconds) => Loca.UnitMinutesMedium(RoundUp(totalSeconds, Minute));

    public static string SecondsToStringHoursMinutesOrSeconds(long totalSeconds)
    {
        // Negative values down to -59 are worded as seconds too; from -60 on they fall through to
        // hours and minutes.
        if (totalSeconds is > -Minute and < Minute) return Loca.UnitSecondsShort(totalSeconds);
        return totalSeconds is >= Minute and < Hour ? Loca.UnitMinutesMedium(totalSeconds / Minute + 1) : SecondsToStringHoursMinutes(totalSeconds);
    }

    /// <summary>
    /// Hours are not folded into days: 90000 gives 25 hours and 0 minutes.
    /// </summary>
    public static string SecondsToStringHoursMinutes(long totalSeconds) =>
        Join(Loca.UnitHoursShort(totalSeconds / Hour), Loca.UnitMinutesMedium(totalSeconds % Hour / Minute));

    public static string SecondsToStringHoursOrMinutes(long totalSeconds, bool verbose = false)
    {
        if (totalSeconds >= Hour) return HoursText(totalSeconds / Hour + 1, verbose);

        var minutes = RoundUp(totalSeconds, Minute);
        return verbose ? Loca.UnitMinutesLong(minutes) : Loca.UnitMinutesShort(minutes);
    }

    public static string SecondsToStringHoursOrMinutesFull(long totalSeconds) =>
        Join(Loca.UnitHoursLong(totalSeconds / Hour), Loca.UnitMinutesLong(totalSeconds % Hour / Minute));

    public static string SecondsToStringDaysHoursOrMinutes(long totalSeconds, bool roundDown = true, bool verbose = false)
    {
        // The unit is chosen from the seconds before this is added, so 3599 with roundDown off
        // gives 60 minutes and not an hour.
        var more = roundDown ? 0 : 1;
        var days = totalSeconds / Day + more;
        if (totalSeconds >= Day) return verbose ? Loca.UnitDaysLong(days) : Loca.UnitDaysShort(days);
        if (totalSeconds >= Hour) return HoursText(totalSeconds / Hour + more, verbose);

        var minutes = totalSeconds / Minute + more;
        return verbose ? Loca.UnitMinutesLong(minutes) : Loca.UnitMinutesMedium(minutes);
    }

    public static string SecondsToStringHoursMinutesSeconds(long totalSeconds) =>
        Join(Loca.UnitHoursShort(totalSeconds / Hour), Loca.UnitMinutesShort(totalSeconds % Hour / Minute), Loca.UnitSecondsShort(totalSeconds % Minute));

    /// <summary>Drops whole hours.</summary>
    public static string SecondsToStringMinutesSeconds(long totalSeconds) =>
        Join(Loca.UnitMinutesMedium(totalSeconds % Hour / Minute), Loca.UnitSecondsShort(totalSeconds % Minute));

    /// <summary>Drops whole hours.</summary>
    public static string SecondsToStringMinutesSecondsColon(long totalSeconds) => $"{totalSeconds % Hour / Minute:00}:{totalSeconds % Minute:00}";
    /// <summary>
    /// 3725 gives 01:02:05. Two digits are a minimum, so 100 hours take three.
    /// </summary>
    public static string SecondsToStringHoursMinutesSecondsColon(long totalSeconds) => $"{totalSeconds / Hour:00}:{SecondsToStringMinutesSecondsColon(totalSeconds)}";

    static string HoursText(long hours, bool verbose) => verbose ? Loca.UnitHoursLong(hours) : Loca.UnitHoursShort(hours);
    /// <summary>
    /// The cast must come before the division: whole numbers would lose the fraction before Ceiling
    /// sees it.
    /// </summary>
    static long RoundUp(long seconds, long unit) => (long)Math.Ceiling((double)seconds / unit);

    /// <summary>
    /// UseSpacing is asked on each call, so a change of language shows in the next text.
    /// </summary>
    static string Join(params ReadOnlySpan<string> parts) => string.Join(UseSpacing ? " " : "", parts);
}
