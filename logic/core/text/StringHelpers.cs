namespace App;

/// <summary>Numbers, durations and colours as texts show them.</summary>
public static partial class StringHelpers
{
    public static readonly ColorInt TEXT_HIGHLIGHT_COLOR = new(255, 161, 0);
    public static readonly string TEXT_HIGHLIGHT_COLOR_HEX = TEXT_HIGHLIGHT_COLOR.ToHexString();
    public static readonly ColorInt TEXT_SUPERHIGHLIGHT_COLOR = new(255, 233, 129);
    public static readonly string TEXT_SUPERHIGHLIGHT_COLOR_HEX = TEXT_SUPERHIGHLIGHT_COLOR.ToHexString();

    public static string ColoredText(object text) => ColoredText(text, TEXT_HIGHLIGHT_COLOR_HEX);
    public static string ColoredText(object text, ColorInt color) => ColoredText(text, color.ToHexString());
    public static string ColoredText(object text, string colorHexString) => $"<color={colorHexString}>{text}</color>";
    public static string SuperhighlightText(object text) => ColoredText(text, TEXT_SUPERHIGHLIGHT_COLOR_HEX);
}
