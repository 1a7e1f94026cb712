/*
 * Converts colours between float channels, whole-number channels and hex text, and derives scaled,
 * grey or random ones. The methods keep no state and return new values; text is cut to its first
 * six digits after any leading #, so shorter text throws.
 */
using Engine;

public static class ColorUtil
{
    public static Color ScaleColor(this Color color, float factor) => color with { R = color.R * factor, G = color.G * factor, B = color.B * factor };
    public static Color MultiplyRGB(this Color color, float factor) => color.ScaleColor(factor);
    public static Color MultiplyAlpha(this Color color, float factor) => color with { A = color.A * factor };
    public static Color Combine(this Color color, float alpha) => color.WithAlpha(alpha);

    public static Color Desaturate(this Color color)
    {
        // The weights add up to 1, so white stays white, while pure red becomes a grey of 0.299.
        var grey = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B;
        return new(grey, grey, grey, color.A);
    }

    public static string ColorToHex(Color color) => new App.ColorInt(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A)).ToHexString();

    /// <summary>An alpha in the text does not count.</summary>
    public static Color HexToColor(string text, float opacity = 1) => Color.Hex(text.TrimStart('#')[..6]).WithAlpha(opacity);
    public static Color[] HexToColor(string[] texts) => Array.ConvertAll(texts, text => HexToColor(text));

    /// <summary>The same as whole numbers up to 255.</summary>
    public static App.ColorInt HexToColor32(string text, byte opacity = byte.MaxValue) => App.ColorInt.FromHex(text.TrimStart('#')[..6]) with { a = opacity };
    public static App.ColorInt[] HexToColor32(string[] texts) => Array.ConvertAll(texts, text => HexToColor32(text));

    /// <summary>Digits alone, without a leading #.</summary>
    public static bool IsValidColorHex(string text) => !string.IsNullOrEmpty(text) && text.All(char.IsAsciiHexDigit);

    /// <summary>
    /// Leaves one or two channels above zero at most; the rest keep the 0 that stackalloc gives
    /// them.
    /// </summary>
    public static Color GetRandomColor_OneOrTwoChannels()
    {
        var isOneChannel = Chance.Range(0, 2) == 1;
        var channel = Chance.Range(0, 3);
        Span<float> parts = stackalloc float[3];
        parts[channel] = Chance.Value;
        // The second channel is the next one round, so it differs from the first: after 2 comes 0.
        if (!isOneChannel) parts[(channel + 1) % 3] = Chance.Value;
        return new(parts[0], parts[1], parts[2]);
    }

    /// <summary>
    /// Clamping comes first, so a channel of 1.5 gives 255 and does not overflow; 0.5 gives 128.
    /// </summary>
    static int Byte(float part) => (int)MathF.Round(Math.Clamp(part, 0, 1) * 255);
}
