using SkiaSharp;

namespace View;

/// <summary>A colour of the interface with its lights and shades. Gold is for what matters; the elements have one each.</summary>
public sealed class Tone
{
    public static readonly Tone
        Blue = new(0x3f7df0), Gold = new(0xffb624), Green = new(0x5cc93c), Red = new(0xf0483e), Grey = new(0x7d89b0), Navy = new(0x2f4fa6), Royal = new(0x2b5cc8),
        Fire = new(0xff7a1f), Frost = new(0x37bdf5), Void = new(0xa35cf5), Steel = new(0x9db0cf),
        Common = new(0x7f92c4), Rare = new(0x2f8ff0), Epic = new(0xb04cf0), Legendary = new(0xffb31a), Mythic = new(0xff4a2c);

    public static readonly Tone[] Rarities = [Common, Rare, Epic, Legendary, Mythic];

    Tone(uint rgb) => Main = new(0xff000000 | rgb);

    internal SKColor Main { get; }

    /// <summary>Mixed towards the deep blue of all shadows, or towards white.</summary>
    internal SKColor Shade(float part) => Palette.Mix(Main, part < 0 ? new(0x0e, 0x12, 0x3a) : SKColors.White, MathF.Abs(part));

    public Color Color => ToColor(Main);
    public Color Light => ToColor(Shade(0.5f));

    /// <summary>For outlines of what is written on this tone.</summary>
    public Color Dark => ToColor(Shade(-0.8f));

    static Color ToColor(SKColor color) => new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f);
}

/// <summary>Colours of texts.</summary>
public static class TextColor
{
    public static readonly Color
        White = Color.White, Soft = Color.Hex("bfd0ff"), Dim = Color.Hex("8b9fd9"), Gold = Color.Hex("ffca10"), Red = Color.Hex("ff7468"), Green = Color.Hex("8df06a"),
        Outline = Color.Hex("0c1338");

    /// <summary>Panels are blue: a word in violet or blue would sink into them.</summary>
    public const float LeastLight = 0.66f;

    public static readonly string GoldHex = ColorUtil.ColorToHex(Gold);

    /// <summary>For what matters within a text.</summary>
    public static string Golden(this string text) => StringHelpers.ColoredText(text, GoldHex);
}
