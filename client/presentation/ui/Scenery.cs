/*
 * Paints the backgrounds of whole screens in code. Each Sprite field hands Paint two sky colours
 * and a Draw method; Paint lays the sky, moves the origin and lets that method add its things. The
 * Draw methods work from back to front with Box, Shape, Light and Shade, so the order of their
 * calls decides what covers what. Loops start left of 0 and run past Middle to fill wide windows
 * too. Variety comes from remainders and not from chance, so a place looks the same at each
 * painting.
 */
using SkiaSharp;

namespace View;

/// <summary>Dim, soft places behind whole screens, so that each part of the game feels like somewhere: a camp, a hall, a stall, a forge, an arena.</summary>
static class Scenery
{
    /// <summary>A slim window shows what lies between 0 and <see cref="Middle"/>, a wide one also what goes on beside it.</summary>
    const int Middle = 414, Height = 736, Left = -673, Right = Middle - Left, Width = Right - Left;

    public static readonly Sprite
        Camp = Paint("Camp", "1c2c5c", "0a1028", DrawCamp),
        Hall = Paint("Hall", "2a2350", "100c26", DrawHall),
        Stall = Paint("Stall", "3c2440", "140c24", DrawStall),
        Forge = Paint("Forge", "3a1e30", "140a1c", DrawForge),
        Arena = Paint("Arena", "1c3560", "0c1430", DrawArena);

    public static IEnumerable<Sprite> All => [Camp, Hall, Stall, Forge, Arena];

    /// <summary>Whoever sees the way to his hero or to the shop opens them next: their places are painted aside meanwhile.</summary>
    public static void Prepare()
    {
        // The value is dropped; Native is read only for what its getter sets going.
        foreach (var place in (ReadOnlySpan<Sprite>)[Camp, Stall]) _ = place.Native;
    }

    static Sprite Paint(string name, string top, string bottom, Action<SKCanvas> things) => new(name, new(Width, Height), canvas =>
    {
        // The sky is laid before the origin moves, so it starts at 0 and fills the full width of
        // 1760.
        using var sky = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Height), [SKColor.Parse(top), SKColor.Parse(bottom)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, Width, Height, sky);
        // From here on x runs from Left, -673, to Right, 1087; what is drawn at 0 lands 673 into
        // the picture.
        canvas.Translate(-Left, 0);
        things(canvas);
    }) { IsSoft = true, IsDrawnAside = true };

    static void DrawCamp(SKCanvas canvas)
    {
        Light(canvas, 300, 110, 90, "a8c4ff", 90);
        // A box of 40 with a corner of 20 is a disc, and its centre (300, 110) is that of the
        // light.
        Box(canvas, "7c94c8", 1.5f, 280, 90, 40, 40, 20);
        for (var row = 0; row < 3; row++)
            for (var tree = -13; tree < 21; tree++)
            {
                // The remainder keeps the sign of the number, so trees left of 0 lose height: in
                // row 0, tree 1 is 190 + 37 = 227 high and tree -1 only 153.
                float x = tree * 56 + row * 27 - 30, foot = 430 + row * 40, high = 190 - row * 18 + tree * 37 % 50;
                // Three triangles, each narrower than the one below. The second starts at 0.28 of
                // the height, under the first tip at 0.5, so no gap shows; the last tip reaches
                // the full height. Nearer rows are darker and less blurred.
                for (var part = 0; part < 3; part++)
                    Shape(canvas, row == 0 ? "24386c" : row == 1 ? "1a2a56" : "122044", 3 - row, (x - 34 + part * 7, foot - part * high * 0.28f), (x, foot - high * (0.5f + part * 0.25f)), (x + 34 - part * 7, foot - part * high * 0.28f));
            }
        // The ground comes after the trees and its edge is nowhere lower than 510, so it hides the
        // feet of the front row, which stand at 510.
        Shape(canvas, "0e1836", 2, (Left, 470), (-300, 500), (0, 480), (120, 500), (260, 492), (Middle, 510), (720, 488), (Right, 500), (Right, Height), (Left, Height));
        // The wagon and the lamp stand outside 0 to Middle, so a slim window does not show them.
        Wagon(canvas, -470);
        Lamp(canvas, 780);
        Shape(canvas, "4c3458", 1.5f, (34, 560), (96, 440), (112, 440), (176, 560));
        Shape(canvas, "1c1430", 1.5f, (78, 560), (104, 470), (128, 560));
        // The glow falls on the tent and the ground but lies under the flames, which follow.
        Light(canvas, 268, 560, 230, "ff8a30", 120);
        Shape(canvas, "2a1420", 1, (226, 590), (306, 574), (310, 584), (230, 600));
        Shape(canvas, "ff8420", 2, (244, 580), (238, 548), (258, 560), (266, 512), (282, 552), (298, 540), (292, 580));
        Shape(canvas, "ffe08a", 2, (256, 580), (254, 562), (268, 542), (280, 564), (278, 580));
    }

    static void Wagon(SKCanvas canvas, float x)
    {
        Box(canvas, "3c4a78", 1.5f, x + 12, 424, 176, 112, 56);
        for (var hoop = 0; hoop < 3; hoop++) Box(canvas, "2c3864", 1.5f, x + 46 + hoop * 50, 428, 7, 90, 3);
        Box(canvas, "3a2838", 1.5f, x, 506, 200, 36, 6);
        foreach (var wheel in (ReadOnlySpan<float>)[x + 14, x + 130])
        {
            Box(canvas, "241a30", 1.5f, wheel, 516, 56, 56, 28);
            // Set in by 13 on each side, since 13 + 30 + 13 = 56, so the hub stays in the centre
            // of the wheel.
            Box(canvas, "4a3444", 1.5f, wheel + 13, 529, 30, 30, 15);
        }
    }

    static void Lamp(SKCanvas canvas, float x)
    {
        Light(canvas, x + 44, 446, 150, "ffb050", 90);
        Box(canvas, "2c2034", 1.5f, x - 5, 396, 11, 170, 3);
        Box(canvas, "2c2034", 1.5f, x - 5, 400, 58, 9, 3);
        Box(canvas, "ffc060", 2, x + 32, 426, 24, 32, 7);
        Box(canvas, "2c2034", 1, x + 29, 418, 30, 9, 3);
        // Whole-number division lifts only the third log: 0 and 1 lie at x + 46 and x + 80, and 2
        // at x + 46 + 68 - 51 = x + 63, midway between them and 28 higher.
        for (var log = 0; log < 3; log++) Box(canvas, log == 2 ? "5a4048" : "46303c", 1.5f, x + 46 + log * 34 - log / 2 * 51, 556 - log / 2 * 28, 32, 32, 16);
    }

    static void DrawHall(SKCanvas canvas)
    {
        for (var arch = -6; arch < 9; arch++)
        {
            // Three arches of 138 make up Middle, so a slim window shows arches 0 to 2 whole, with
            // arch 1 in its centre at 207.
            var x = 69 + arch * 138;
            Box(canvas, "1a1638", 2, x - 48, 250, 96, 330, 48);
            Light(canvas, x, 380, 90, "ffb050", 70);
            Box(canvas, "463a72", 1.5f, x + 58, 150, 22, 450, 4);
            // Vary keeps the pattern going left of 0: arch -2 gives 1 and is red like arch 1,
            // where a plain remainder would give -2.
            Shape(canvas, Vary(arch, 3) == 1 ? "a83048" : "3858a8", 1.5f, (x - 28, 90), (x + 28, 90), (x + 28, 230), (x, 208), (x - 28, 230));
            Shape(canvas, "d8a040", 1.5f, (x - 9, 140), (x, 126), (x + 9, 140), (x, 158));
        }
        Box(canvas, "5a3c30", 1.5f, Left, 74, Width, 14, 0);
        for (var table = -2; table < 3; table++)
        {
            var x = table * Middle;
            Box(canvas, "3c2838", 1.5f, x + 20, 600, Middle - 40, 26, 8);
            // The legs end at 626 + 110 = 736, the lower edge of the picture.
            Box(canvas, "281a2c", 1.5f, x + 50, 626, 24, 110, 0);
            Box(canvas, "281a2c", 1.5f, x + Middle - 74, 626, 24, 110, 0);
        }
    }

    static void DrawStall(SKCanvas canvas)
    {
        for (var shelf = 0; shelf < 3; shelf++)
        {
            var y = 300 + shelf * 120;
            Box(canvas, "5c3a34", 1.5f, Left, y, Width, 12, 2);
            for (var thing = -14; thing < 21; thing++)
            {
                // Heights are 30, 41, 52 or 63, well below the 120 between shelves. Taking them
                // off y stands each thing on its shelf.
                float x = 50 + thing * 52, high = 30 + Vary(thing * 5 + shelf * 7, 4) * 11;
                Box(canvas, Vary(thing + shelf, 4) switch { 0 => "8c3c54", 1 => "3c6a8c", 2 => "8c6a34", _ => "54407c" }, 2, x - 15, y - high, 30, high, 9);
            }
        }
        for (var lamp = -1; lamp < 2; lamp++) Light(canvas, 207 + lamp * 560, 240, 240, "ffb050", 100);
        for (var stripe = -13; stripe < 21; stripe++)
        {
            var x = stripe * 52 - 2;
            Box(canvas, stripe % 2 == 0 ? "a83c48" : "d8c0a0", 1, x, -20, 52, 150, 0);
            // A corner of half the width rounds the lower end of the stripe. The upper curve, from
            // 96 to 122, disappears in the strip above, which reaches 130.
            Box(canvas, stripe % 2 == 0 ? "a83c48" : "d8c0a0", 1, x, 96, 52, 62, 26);
        }
        Shade(canvas, 0, 170, 110);
    }

    static void DrawForge(SKCanvas canvas)
    {
        // Odd rows move left by half a brick, 39 of 78. Each brick is 6 smaller than its step both
        // ways, which leaves the joints. The colour only tests for 0, so negative remainders do no
        // harm.
        for (var row = 0; row < 13; row++)
            for (var brick = -9; brick < 15; brick++) Box(canvas, (row * 3 + brick * 5) % 4 == 0 ? "4a2c3c" : "3c2434", 1, brick * 78 - row % 2 * 39, row * 44 + 4, 72, 38, 5);
        Box(canvas, "1c0e18", 2, 107, 260, 200, 300, 100);
        Light(canvas, 207, 470, 250, "ff6a20", 150);
        Shape(canvas, "ff8420", 3, (130, 556), (140, 470), (164, 500), (196, 400), (226, 480), (258, 440), (284, 556));
        Shape(canvas, "ffe08a", 3, (170, 556), (180, 510), (206, 466), (232, 516), (244, 556));
        // The floor covers the bricks below 560 and runs past the lower edge; the anvil has to
        // come after it.
        Box(canvas, "140a18", 2, Left, 560, Width, 200, 0);
        Shape(canvas, "566078", 1.5f, (250, 610), (390, 610), (350, 640), (340, 690), (290, 690), (290, 640));
    }

    static void DrawArena(SKCanvas canvas)
    {
        for (var tier = 0; tier < 4; tier++)
        {
            // Four tiers of 62 end at 190 + 248 = 438, just where the wall begins.
            var y = 190 + tier * 62;
            Box(canvas, tier % 2 == 0 ? "2c4a80" : "24406e", 1.5f, Left, y, Width, 62, 0);
            // Steps of 7 counted in fives meet all five values, so in each tier two of any five
            // neighbours stand out and three stay dark.
            for (var head = -26; head < 43; head++)
                Box(canvas, Vary(head * 7 + tier * 3, 5) switch { 0 => "6a5078", 1 => "4a6a9c", _ => "1c3058" }, 1.5f, head * 26 - tier % 2 * 13, y + 14 + Vary(head * 5, 7), 18, 40, 9);
        }
        for (var flag = -7; flag < 11; flag++)
        {
            var x = 40 + flag * 104;
            Box(canvas, "0e1a38", 1, x, 60, 5, 130, 0);
            Shape(canvas, flag % 2 == 0 ? "c04050" : "d8a040", 1.5f, (x + 5, 64), (x + 62, 82), (x + 5, 104));
        }
        Box(canvas, "6a5058", 2, Left, 438, Width, 30, 0);
        Box(canvas, "8a6c58", 2, Left, 468, Width, Height, 0);
        Light(canvas, 207, 560, 260, "ffd890", 70);
        Shade(canvas, 440, Height, 150);
    }

    /// <summary>Goes round from 0 to less than that, also to the left of 0.</summary>
    static int Vary(int number, int count) => (number % count + count) % count;

    static void Light(SKCanvas canvas, float x, float y, float radius, string color, byte strength)
    {
        var hot = SKColor.Parse(color);
        // The outer colour is the same one at alpha 0, reached at the rim of the circle, so the
        // light ends without an edge.
        using var paint = new SKPaint { Shader = SKShader.CreateRadialGradient(new(x, y), radius, [hot.WithAlpha(strength), hot.WithAlpha(0)], SKShaderTileMode.Clamp) };
        canvas.DrawCircle(x, y, radius, paint);
    }

    static void Shade(SKCanvas canvas, float top, float bottom, byte strength)
    {
        using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [SKColors.Black.WithAlpha(0), SKColors.Black.WithAlpha(strength)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(Left, top, Width, bottom - top, paint);
    }

    /// <summary>
    /// Takes the upper left corner, not the centre; a corner of half the width and height makes a
    /// disc.
    /// </summary>
    static void Box(SKCanvas canvas, string color, float blur, float x, float y, float width, float height, float corner)
    {
        using var paint = Soft(color, blur);
        canvas.DrawRoundRect(x, y, width, height, corner, corner, paint);
    }

    static void Shape(SKCanvas canvas, string color, float blur, params ReadOnlySpan<(float X, float Y)> corners)
    {
        using var outline = new SKPathBuilder();
        var points = new SKPoint[corners.Length];
        for (var i = 0; i < points.Length; i++) points[i] = new(corners[i].X, corners[i].Y);
        // True closes the outline, so callers need not repeat the first corner.
        outline.AddPoly(points, true);
        using var path = outline.Detach();
        using var paint = Soft(color, blur);
        canvas.DrawPath(path, paint);
    }

    /// <summary>
    /// The caller owns the paint and has to dispose of it, as Box and Shape do.
    /// </summary>
    static SKPaint Soft(string color, float blur) => new() { IsAntialias = true, Color = SKColor.Parse(color), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur) };
}
