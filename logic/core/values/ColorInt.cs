/*
 * Holds a colour as four integers and converts it from and to hex text and the engine's Color. The
 * channels are not clamped anywhere, so arithmetic can carry them beyond 255 or below 0, and such
 * values stay until the caller deals with them. MessagePack stores them by key number, so those
 * numbers must stay as they are for stored data to be read.
 */
using Engine;
using MessagePack;

namespace App;

/// <summary>A colour with channels from 0 to 255, as configuration and texts write it.</summary>
[MessagePackObject]
public struct ColorInt(int r, int g, int b, int a = 255) : IEquatable<ColorInt>
{
    [Key(0)] public int r = r;
    [Key(1)] public int g = g;
    [Key(2)] public int b = b;
    [Key(3)] public int a = a;

    /// <summary>
    /// The chained constructor only fills the fields so that the whole value can then be replaced.
    /// </summary>
    public ColorInt(string hex) : this(0, 0, 0) => this = FromHex(hex);

    public static ColorInt red => new(255, 0, 0);
    public static ColorInt green => new(0, 255, 0);
    public static ColorInt blue => new(0, 0, 255);
    public static ColorInt white => new(255, 255, 255);
    public static ColorInt black => new(0, 0, 0);
    public static ColorInt yellow => new(255, 255, 0);
    public static ColorInt cyan => new(0, 255, 255);
    public static ColorInt magenta => new(255, 0, 255);
    public static ColorInt gray => new(127, 127, 127);
    public static ColorInt grey => gray;
    /// <summary>
    /// Differs from black in alpha alone, and so is not equal to it.
    /// </summary>
    public static ColorInt clear => new(0, 0, 0, 0);

    /// <summary>
    /// Another way to the same four fields, therefore kept out of the stored data.
    /// </summary>
    [IgnoreMember]
    public int this[int index]
    {
        readonly get => index switch { 0 => r, 1 => g, 2 => b, 3 => a, _ => throw new IndexOutOfRangeException("Invalid ColorInt index!") };
        set
        {
            switch (index)
            {
                case 0: r = value; break;
                case 1: g = value; break;
                case 2: b = value; break;
                case 3: a = value; break;
                default: throw new IndexOutOfRangeException("Invalid ColorInt index!");
            }
        }
    }

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading #.</summary>
    public static ColorInt FromHex(string hex)
    {
        var start = hex.StartsWith('#') ? 1 : 0;
        // A pair that is no hex number throws, and so does a text that ends too early.
        int Channel(int index) => Convert.ToByte(hex.Substring(start + index * 2, 2).Trim(), 16);
        // Eight characters tell the forms apart: "#FFA100" has 7 and becomes opaque, while with
        // alpha there are 8, or 9 with the #.
        return new(Channel(0), Channel(1), Channel(2), hex.Length >= 8 ? Channel(3) : 255);
    }

    /// <summary>
    /// Alpha is written even when opaque: 255, 161, 0 gives "#FFA100FF". Two digits are a minimum,
    /// so a channel above 255 takes more.
    /// </summary>
    public readonly string ToHexString() => $"#{r:X2}{g:X2}{b:X2}{a:X2}";
    public readonly override string ToString() => $"RGBA({r}, {g}, {b}, {a})";
    public readonly string ToString(string format) =>
        $"RGBA({r.ToString(format)}, {g.ToString(format)}, {b.ToString(format)}, {a.ToString(format)})";

    public readonly bool Equals(ColorInt other) => r == other.r && g == other.g && b == other.b && a == other.a;
    public readonly override bool Equals(object other) => other is ColorInt color && Equals(color);
    /// <summary>
    /// Shifts bind before ^. The fields can change, so a colour must not be altered while it is a
    /// key in a dictionary.
    /// </summary>
    public readonly override int GetHashCode() => r ^ g << 2 ^ b >> 2 ^ a >> 1;

    public static bool operator ==(ColorInt a, ColorInt b) => a.Equals(b);
    public static bool operator !=(ColorInt a, ColorInt b) => !a.Equals(b);
    /// <summary>
    /// Alpha is reckoned like the other channels here and below: two opaque colours add up to 510.
    /// </summary>
    public static ColorInt operator +(ColorInt a, ColorInt b) => new(a.r + b.r, a.g + b.g, a.b + b.b, a.a + b.a);
    public static ColorInt operator -(ColorInt a, ColorInt b) => new(a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a);
    public static ColorInt operator *(ColorInt a, ColorInt b) => new(a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a);
    /// <summary>
    /// The cast cuts the fraction: 255 times 0.5 gives 127.
    /// </summary>
    public static ColorInt operator *(ColorInt a, float b) => new((int)(a.r * b), (int)(a.g * b), (int)(a.b * b), (int)(a.a * b));
    public static ColorInt operator *(float a, ColorInt b) => b * a;
    /// <summary>
    /// Whole division, so a divisor of zero throws.
    /// </summary>
    public static ColorInt operator /(ColorInt a, int b) => new(a.r / b, a.g / b, a.b / b, a.a / b);

    /// <summary>
    /// The f keeps this from being whole division, which would turn 254 into 0.
    /// </summary>
    public static implicit operator Color(ColorInt color) => new(color.r / 255f, color.g / 255f, color.b / 255f, color.a / 255f);
    public static implicit operator ColorInt(Color color) =>
        new((int)(color.R * 255), (int)(color.G * 255), (int)(color.B * 255), (int)(color.A * 255));
}
