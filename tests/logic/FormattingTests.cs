/*
 * Pins down the text that static helpers make of numbers, durations and names, and how weekly time
 * spans treat their borders. The cases stand in attribute rows and run through one assertion per
 * method. Nothing is shared between them, so a row can be added or changed alone.
 */
using System.Globalization;

public class FormattingTests
{
    /// <summary>
    /// Rounding may reach 1000 without moving to the next unit: 999999 gives 1000K. Negative
    /// numbers are not shortened, and -0.4 loses its minus sign.
    /// </summary>
    [Theory]
    [InlineData(999.4, "999", "999")]
    [InlineData(1500, "1.50K", "1.50K")]
    [InlineData(12345, "12.3K", "12.3K")]
    [InlineData(999999, "1000K", "1000.00K")]
    [InlineData(-5000, "-5000", "-5000")]
    [InlineData(-0.4, "0", "0")]
    [InlineData(2.5e42, "2500Dd", "2.50aa")]
    public void Big_numbers_are_cut_to_what_fits(double number, string rounded, string cut) =>
        Assert.Equal((rounded, cut), (StringHelpers.MinimizeBigValue(number), StringHelpers.BigValueToString(number)));

    [Fact]
    public void Numbers_and_modifiers_read_alike_everywhere()
    {
        Assert.Equal(("1 234 567", "-1 235", "0"), (StringHelpers.SpacifyBigValue(1234567.4), StringHelpers.ThousandSeparated(-1234.5), StringHelpers.ThousandSeparated(-0.4)));
        // Modifiers are fractions, so 0.25 reads 25%; passing false drops the plus sign.
        Assert.Equal(("+25%", "25%", "-10%"), (StringHelpers.BigModifierToString(0.25), StringHelpers.BigModifierToString(0.25, false), StringHelpers.BigModifierToString(-0.1)));
        Assert.Equal(1200, StringHelpers.TruncateAndReplaceWithZero(1234.5, 2));
    }

    /// <summary>
    /// The "Or" forms for hours and minutes count the unit that has begun: 3600 seconds are 3600 /
    /// 3600 + 1 = 2h, and 3599 are 59 + 1 = 60m. The minutes-and-seconds colon form drops whole
    /// hours, so 3725 gives 02:05.
    /// </summary>
    [Theory]
    [InlineData("SecondsToStringDaysHoursMinutes", 90061, "1d 1h 1m")]
    [InlineData("SecondsToStringHoursMinutesOrSeconds", 60, "2min")]
    [InlineData("SecondsToStringHoursMinutesOrSeconds", 59, "59s")]
    [InlineData("SecondsToStringHoursMinutesOrSeconds", 3600, "1h 0min")]
    [InlineData("SecondsToStringHoursOrMinutes", 3600, "2h")]
    [InlineData("SecondsToStringHoursOrMinutes", 3599, "60m")]
    [InlineData("SecondsToStringDaysHoursOrMinutes", 86400, "1d")]
    [InlineData("SecondsToStringHoursOrMinutesFull", 3720, "1 hour 2 minutes")]
    [InlineData("SecondsToStringMinutesSecondsColon", 3725, "02:05")]
    [InlineData("SecondsToStringHoursMinutesSecondsColon", 363600, "101:00:00")]
    public void Durations_name_the_units_that_matter(string form, long seconds, string text)
    {
        var method = typeof(StringHelpers).GetMethod(form);
        // Invoke wants every argument, so the optional parameters get their declared defaults. A
        // helper whose later parameters have none cannot be tested this way.
        object[] arguments = [seconds, .. method.GetParameters().Skip(1).Select(parameter => parameter.DefaultValue)];
        Assert.Equal(text, method.Invoke(null, arguments));
    }

    /// <summary>Each case: day, hour and minute of a week, and whether it lies from Tuesday noon to Monday noon, and in a window from Friday 18:00 for 72 hours.</summary>
    [Theory]
    [InlineData("Tue 2026-12-22 11:59", false, false)]
    [InlineData("Tue 2026-12-22 12:00", true, false)]
    [InlineData("Fri 2026-12-25 17:59", true, false)]
    [InlineData("Sun 2026-12-27 23:00", true, true)]
    [InlineData("Mon 2026-12-28 11:00", true, true)]
    [InlineData("Mon 2026-12-28 18:00", false, true)]
    [InlineData("Mon 2026-12-28 18:01", false, false)]
    public void Weekly_spans_know_their_hours(string moment, bool isBetween, bool isInWindow)
    {
        // ParseExact throws if the weekday does not match the date, and the result is UTC whatever
        // the machine's time zone.
        var time = DateTime.ParseExact(moment, "ddd yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);
        Assert.Equal(isBetween, TimeUtil.IsBetween(WeekDay.Tuesday, 12, time, WeekDay.Monday, 12));
        // Friday 18:00 plus 72 hours is Monday 18:00, which still counts; 18:01 does not.
        Assert.Equal(isInWindow, new TimeWindow(WeekDay.Friday, 18, 72).IsWithinTimeWindow(time));
    }

    [Theory]
    [InlineData("Hero One", true)]
    [InlineData("Héros_1", true)]
    [InlineData("He", false)]
    [InlineData(" Hero", false)]
    [InlineData("Hero  One", false)]
    [InlineData("Hero.One", false)]
    public void Names_take_letters_digits_and_single_spaces(string name, bool isValid) => Assert.Equal(isValid, InputValidationUtil.ValidateFullUsername(name));
}
