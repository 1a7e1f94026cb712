/*
 * Prepares values for display: wraps them in colour tags, puts them in place of keys in
 * descriptions, and shortens or groups numbers. Large numbers have two ways to a short form,
 * MinimizeBigValue here and BigNumberFormatter by way of BigValueToString. Both divide by
 * thousands and take the ending from POSTFIXES, so a change to that list reaches both.
 */
using System.Globalization;

namespace App;

/// <summary>Colours, numbers and filled-in values as texts show them.</summary>
public static partial class StringHelpers
{
    public static readonly ColorInt TEXT_HIGHLIGHT_COLOR = new(255, 161, 0);
    /// <summary>
    /// Static fields are set in the order they are written, so the colour must stand above its hex
    /// text; otherwise the text would come from an all-zero colour.
    /// </summary>
    public static readonly string TEXT_HIGHLIGHT_COLOR_HEX = TEXT_HIGHLIGHT_COLOR.ToHexString();
    public static readonly ColorInt TEXT_SUPERHIGHLIGHT_COLOR = new(255, 233, 129);
    public static readonly string TEXT_SUPERHIGHLIGHT_COLOR_HEX = TEXT_SUPERHIGHLIGHT_COLOR.ToHexString();
    public static readonly BigNumberFormatter BigNumberFormatter = new();

    /// <summary>A little less than nothing is nothing: without the last part it would read "-0".</summary>
    internal const string Whole = "0;-0;0";
    const string WholeGrouped = "#,0;-#,0;0";

    /// <summary>Groups digits by a space.</summary>
    public static readonly NumberFormatInfo DefaultNumberFormatInfo = Spaced();

    public static string ColoredText(object text) => ColoredText(text, TEXT_HIGHLIGHT_COLOR_HEX);
    public static string ColoredText(object text, ColorInt color) => ColoredText(text, color.ToHexString());
    public static string ColoredText(object text, string colorHexString) => $"<color={colorHexString}>{text}</color>";
    public static string SuperhighlightText(object text) => ColoredText(text, TEXT_SUPERHIGHLIGHT_COLOR_HEX);

    /// <summary>
    /// Replaces each occurrence of the key, and an empty key throws.
    /// </summary>
    public static string GetFormattedDescription(string description, string key, int value) => description.Replace(key, value.ToString());
    public static string GetFormattedDescription(string description, string key, string value) => description.Replace(key, value);
    public static string GetFormattedDescriptionColored(string description, string key, int value) => description.Replace(key, ColoredText(value));
    public static string GetFormattedDescriptionColored(string description, string key, string value) => description.Replace(key, ColoredText(value));

    /// <summary>Three digits and a letter for the size: 1.50K.</summary>
    public static string MinimizeBigValue(double v)
    {
        // Negative numbers of whatever size leave here as well: -5000 stays "-5000".
        if (v < 1000) return v.ToString(Whole, CultureInfo.InvariantCulture);

        var size = 0;
        // Stops at the last named size, so still greater values keep more digits before it. 12345
        // becomes 12.345 at size 1 and reads "12.3K".
        for (; v >= 1000 && size < BigNumberFormatter.ShortPostfixes - 1; size++) v /= 1000;
        return v.ToString(GetDecimalFormat(v), CultureInfo.InvariantCulture) + BigNumberFormatter.POSTFIXES[size];
    }

    /// <summary>
    /// Counts the digits before the point and fills up to three with decimals: 1.5 gets two, 12.3
    /// one, 123 none. The cast cuts toward zero, so 0.5 counts as one digit too.
    /// </summary>
    public static string GetDecimalFormat(double value) => ((int)Math.Log10(Math.Abs(value)) + 1) switch { 1 => "0.00", 2 => "0.0", _ => "0" };
    public static string SpacifyBigValue(double v) => v.ToString(WholeGrouped, DefaultNumberFormatInfo);
    public static string ThousandSeparated(double v) => v.ToString(WholeGrouped, DefaultNumberFormatInfo);
    public static string BigValueToString(double v) => BigNumberFormatter.Format(null, v, null);
    /// <summary>
    /// Takes a fraction: 0.25 gives "+25%". Zero gets no sign, and a minus comes from the number
    /// itself.
    /// </summary>
    public static string BigModifierToString(double m, bool addPrefixSign = true) => $"{(m > 0 && addPrefixSign ? "+" : "")}{BigValueToString(m * 100)}%";

    /// <summary>Keeps the leading digits and makes the rest zeros.</summary>
    public static double TruncateAndReplaceWithZero(double value, int significantDigits)
    {
        // The logarithm of zero is minus infinity, and the division below would end in NaN.
        if (value == 0) return 0;

        // For 12345 and two digits the power is 1000; 12.345 is cut to 12 and gives 12000. Cutting
        // goes toward zero, so -12345 gives -12000.
        var power = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(value))) - significantDigits + 1);
        return power * Math.Truncate(value / power);
    }

    /// <summary>Breaks a name at the gap before its middle, or at its first one.</summary>
    public static string InTwoLines(string name)
    {
        // "Iron Sword of Dawn" is searched backwards from index 9 and breaks after "Iron";
        // "Stormbringer II" has no gap there and breaks at its first.
        var gap = name.LastIndexOf(' ', name.Length / 2);
        if (gap < 0) gap = name.IndexOf(' ');
        return gap < 0 ? name : $"{name[..gap]}\n{name[(gap + 1)..]}";
    }

    static NumberFormatInfo Spaced()
    {
        // The invariant format is shared and read-only; setting the separator without a clone
        // would throw.
        var format = (NumberFormatInfo)NumberFormatInfo.InvariantInfo.Clone();
        format.NumberGroupSeparator = " ";
        return format;
    }
}

/// <summary>Cuts a number to three digits and a size from K to ZZZ.</summary>
public sealed class BigNumberFormatter : IFormatProvider, ICustomFormatter
{
    public const double POSTFIX_INCREMENT_EXPONENT = 3;

    /// <summary>So many of the sizes have names; letters follow.</summary>
    internal const int ShortPostfixes = 14;

    /// <summary>
    /// The index is the power of a thousand, so order carries meaning and an insertion shifts all
    /// later sizes. The named ones must number ShortPostfixes; "aa" follows at index 14, for 10 to
    /// the 42nd.
    /// </summary>
    public static readonly List<string> POSTFIXES =
    [
        "", "K", "M", "B", "T", "Qa", "Qi", "Sx", "Sp", "Oc", "No", "Dc", "Ud", "Dd",
        .. Letters('a', 2), .. Letters('A', 2), .. Letters('a', 3), .. Letters('A', 3),
    ];

    static IEnumerable<string> Letters(char first, int count) => Enumerable.Range(first, 26).Select(letter => new string((char)letter, count));

    /// <summary>
    /// string.Format asks its provider for this type, and answering with itself sends the arguments
    /// through Format.
    /// </summary>
    public object GetFormat(Type formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string fmt, object arg, IFormatProvider formatProvider)
    {
        // Unboxing takes nothing but a double: a boxed int throws.
        var value = (double)arg;
        // 1234567 has a logarithm of about 6.09, which gives size 2 and "1.23M". Zero, negatives
        // and fractions below one end up at size 0 or less and are written whole.
        var size = value > 0 ? (int)Math.Floor(Math.Log10(value) / POSTFIX_INCREMENT_EXPONENT) : 0;
        if (size <= 0) return value.ToString(StringHelpers.Whole);
        if (size >= POSTFIXES.Count) return value.ToString("000.00e+0", CultureInfo.InvariantCulture);

        var text = (value / Math.Pow(10, POSTFIX_INCREMENT_EXPONENT * size)).ToString("###.00");
        var shown = text.IndexOf('.') switch { 1 or 2 => text[..4], 3 => text[..3], _ => text };
        return shown + POSTFIXES[size];
    }
}
