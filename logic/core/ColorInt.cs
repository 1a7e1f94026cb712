/*
 * A color in whole-number channels, opaque unless alpha is given; default(ColorInt) skips the
 * constructor and has alpha 0.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public struct ColorInt(int r, int g, int b, int a = 255)
{
    [Key(0)] public int r = r;
    [Key(1)] public int g = g;
    [Key(2)] public int b = b;
    [Key(3)] public int a = a;
}
