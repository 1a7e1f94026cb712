namespace View;

/// <summary>How long something still lasts.</summary>
partial class MenuHelpers
{
    /// <summary>The last minute counts as one until it is over.</summary>
    public static string Duration(long seconds) => StringHelpers.SecondsToStringDaysHoursOrMinutes(Math.Max(seconds, 0), roundDown: false, verbose: true);

    /// <summary>Nothing where it is over.</summary>
    public static string TimeLeft(long seconds) => seconds > 0 ? Loca.TimeIndicationLeft(Duration(seconds)) : "";
}
