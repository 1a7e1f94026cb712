namespace App;

/// <summary>Small forms that many texts share.</summary>
public static partial class StringHelpers
{
    public static string ColoredText(string text, ColorInt color) =>
        $"<color=#{color.r:X2}{color.g:X2}{color.b:X2}{color.a:X2}>{text}</color>";
}
