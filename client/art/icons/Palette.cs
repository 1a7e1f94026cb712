/*
 * Holds the named colours that the drawings share, with helpers to make an opaque colour and to
 * blend two.
 */
using SkiaSharp;

namespace View;

/// <summary>The colours of the house; shade and light come from <see cref="Ink"/>.</summary>
static class Palette
{
    public static readonly SKColor
        Gold = Hex(0xf7b731), Amber = Hex(0xe08a1e), Cream = Hex(0xfff3d6), White = Hex(0xf4f6ff),
        Steel = Hex(0xa6b6ce), Iron = Hex(0x6b7a94), Slate = Hex(0x3f4a68), Black = Hex(0x2b2444),
        Wood = Hex(0xb0703c), Bark = Hex(0x7a4628), Tan = Hex(0xdcb47e), Bone = Hex(0xf0e6cc), Skin = Hex(0xf2b78c), Copper = Hex(0xcb733c),
        Red = Hex(0xe2463f), Crimson = Hex(0xa92643), Pink = Hex(0xf582b2),
        Fire = Hex(0xff8420), Flame = Hex(0xffcb3d), Frost = Hex(0x47bff4), Ice = Hex(0xc8f1ff), Void = Hex(0xa65df2), Violet = Hex(0x6734c2),
        Green = Hex(0x66c43e), Leaf = Hex(0x3a8c3c), Lime = Hex(0xb8e24c), Teal = Hex(0x2ea89c),
        Blue = Hex(0x3c7ee4), Navy = Hex(0x2c4596), Deep = Hex(0x1f2e68);

    /// <summary>
    /// Sets the alpha byte, so 0xf7b731 becomes the opaque 0xfff7b731.
    /// </summary>
    public static SKColor Hex(uint rgb) => new(0xff000000 | rgb);

    /// <summary>
    /// A part of 0 gives a and 1 gives b; keep it in that range, or a channel may leave the byte.
    /// From 100 to 200, 0.3 gives 130. Alpha comes from a alone.
    /// </summary>
    public static SKColor Mix(SKColor a, SKColor b, float part) => new(
        (byte)(a.Red + (b.Red - a.Red) * part), (byte)(a.Green + (b.Green - a.Green) * part), (byte)(a.Blue + (b.Blue - a.Blue) * part), a.Alpha);
}
