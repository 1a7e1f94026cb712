using SkiaSharp;

namespace View;

/// <summary>
/// The surfaces of the interface, drawn by code and stretched between their edges: deep blue panels with soft inner light
/// and a thin bright rim, buttons that stand out of them, wells that lie in them.
/// </summary>
static class Skins
{
    static readonly Dictionary<(string, Tone), Sprite> s_made = [];
    static readonly SKColor s_night = new(0x08, 0x0d, 0x2c);

    public static Sprite Panel(Tone tone) => Of("panel", tone, 40, new(22, 34, 22, 16), static (canvas, box, tone) =>
    {
        Shadow(canvas, box, 14, 12, 0.5f);
        Fill(canvas, Grown(box, 4), s_night);
        // Framed in bronze, so that blue does not lie on blue.
        Fade(canvas, box, new(0xe8, 0xb0, 0x64), new(0x8c, 0x54, 0x34));
        var body = Grown(box, -5);
        Fill(canvas, Grown(body, 1.5f), s_night);
        Fade(canvas, body, tone.Shade(-0.24f), tone.Shade(-0.62f));
        InnerLight(canvas, body, tone.Shade(0.5f).WithAlpha(110), 16, 5);
    });

    /// <summary>A card that lies on a panel.</summary>
    public static Sprite Card(Tone tone) => Of("card", tone, 28, new(8, 16, 8, 6), static (canvas, box, tone) =>
    {
        Shadow(canvas, box, 5, 6, 0.38f);
        Fill(canvas, Grown(box, 3), tone.Shade(-0.8f));
        Fade(canvas, box, tone.Shade(0.4f), tone.Shade(0.02f));
        var body = Grown(box, -3);
        Fade(canvas, body, tone.Shade(0.04f), tone.Shade(-0.3f));
        InnerLight(canvas, body, SKColors.White.WithAlpha(70), 9, 3);
    });

    /// <summary>A board of wood with a frame in the tone: the head of a panel.</summary>
    public static Sprite Sign(Tone tone) => Of("sign", tone, 28, new(8, 16, 8, 6), static (canvas, box, tone) =>
    {
        Shadow(canvas, box, 5, 6, 0.45f);
        Fill(canvas, Grown(box, 3), s_night);
        Fade(canvas, box, tone.Shade(0.45f), tone.Shade(-0.3f));
        var body = Grown(box, -7);
        Fill(canvas, Grown(body, 2), new(0x3c, 0x1c, 0x18));
        Fade(canvas, body, new(0xb4, 0x70, 0x3c), new(0x82, 0x48, 0x2a));
        canvas.Save();
        canvas.ClipRoundRect(body, SKClipOperation.Intersect, true);
        using var grain = new SKPaint { Color = new(0x5a, 0x2e, 0x1e, 0x70) };
        foreach (var at in new[] { 0.3f, 0.62f }) canvas.DrawRect(body.Rect.Left, body.Rect.Top + body.Rect.Height * at, body.Rect.Width, 2.5f, grain);
        canvas.Restore();
        InnerLight(canvas, body, SKColors.White.WithAlpha(80), 8, 3);
    });

    /// <summary>A hollow: what it holds lies deeper than what is around it.</summary>
    public static Sprite Well(Tone tone) => Of("well", tone, 26, new(2, 4, 2, 2), static (canvas, box, tone) =>
    {
        Fill(canvas, Moved(box, 3), tone.Shade(0.25f).WithAlpha(90));
        Fade(canvas, box, tone.Shade(-0.86f), tone.Shade(-0.7f));
        InnerLight(canvas, box, SKColors.Black.WithAlpha(150), 12, 8);
    });

    /// <summary>A hollow for bars and switches.</summary>
    public static Sprite Groove(Tone tone) => Of("groove", tone, 26, new(2, 4, 2, 2), static (canvas, box, tone) =>
    {
        Fill(canvas, Moved(box, 3), tone.Shade(0.25f).WithAlpha(90));
        Fade(canvas, box, tone.Shade(-0.86f), tone.Shade(-0.7f), true);
        InnerLight(canvas, box, SKColors.Black.WithAlpha(150), 12, 8);
    }, true);

    /// <summary>What a button stands on; it shows below the face.</summary>
    public static Sprite ButtonBase(Tone tone) => Of("base", tone, 34, new(10, 20, 10, 8), static (canvas, box, tone) =>
    {
        Shadow(canvas, box, 6, 9, 0.5f);
        Fill(canvas, Grown(box, 4), tone.Shade(-0.84f));
        Fade(canvas, box, tone.Shade(-0.36f), tone.Shade(-0.5f));
    });

    public static Sprite ButtonFace(Tone tone) => Of("face", tone, 34, default, static (canvas, box, tone) =>
    {
        Fade(canvas, box, tone.Shade(0.62f), tone.Shade(0.1f));
        var body = Grown(box, -4);
        Fade(canvas, body, tone.Shade(0.2f), tone.Shade(-0.06f));
        InnerLight(canvas, body, SKColors.White.WithAlpha(120), 10, 4);
    });

    /// <summary>The gloss on the upper half of a button.</summary>
    public static Sprite Gloss => Of("gloss", Tone.Blue, 26, default, static (canvas, box, _) => Fade(canvas, box, SKColors.White.WithAlpha(78), SKColors.White.WithAlpha(26)));

    /// <summary>White, to be tinted.</summary>
    public static Sprite Swatch => Of("swatch", Tone.Blue, 26, default, static (canvas, box, _) => Fade(canvas, box, SKColors.White, new(0xd8, 0xd8, 0xe0)));

    public static Sprite BarFill(Tone tone) => Of("bar", tone, 19, default, static (canvas, box, tone) =>
    {
        Fade(canvas, box, tone.Shade(0.25f), tone.Shade(-0.16f), true);
        Fill(canvas, new SKRoundRect(new(box.Rect.Left + 10, box.Rect.Top + 5, box.Rect.Right - 10, box.Rect.Top + 13), 4), SKColors.White.WithAlpha(130));
    }, true);

    /// <summary>A frame without a middle, around what is chosen.</summary>
    public static Sprite Ring(Tone tone) => Of("ring", tone, 34, new(16, 16, 16, 16), static (canvas, box, tone) =>
    {
        using var glow = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 14, Color = tone.Main.WithAlpha(150), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6),
        };
        canvas.DrawRoundRect(box, glow);
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 8, Color = tone.Shade(0.35f) };
        canvas.DrawRoundRect(box, line);
    });

    /// <summary>Round things: badges, knobs, small signs.</summary>
    public static Sprite Disc(Tone tone) => Of("disc", tone, 29, new(6, 10, 6, 5), static (canvas, box, tone) =>
    {
        Shadow(canvas, box, 3, 4, 0.45f);
        Fill(canvas, Grown(box, 4), SKColors.White);
        Fade(canvas, box, tone.Shade(0.25f), tone.Shade(-0.18f), true);
        InnerLight(canvas, box, SKColors.White.WithAlpha(110), 6, 3);
    }, true);

    /// <summary>A soft light behind what matters.</summary>
    public static Sprite Glow { get; } = new("glow", new(256), static canvas =>
    {
        using var paint = new SKPaint { Shader = SKShader.CreateRadialGradient(new(128, 128), 128, [SKColors.White, SKColors.White.WithAlpha(90), SKColors.White.WithAlpha(0)], [0, 0.35f, 1], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, 256, 256, paint);
    }) { IsSoft = true };

    /// <summary>Grows stronger towards the edges of what it lies over.</summary>
    public static Sprite Edges { get; } = new("edges", new(128), static canvas =>
    {
        using var paint = new SKPaint { Shader = SKShader.CreateRadialGradient(new(64, 64), 90, [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(20), SKColors.White.WithAlpha(190)], [0.45f, 0.65f, 1], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, 128, 128, paint);
    }) { IsSoft = true };

    /// <summary>The point of a bubble.</summary>
    public static Sprite Tip(Tone tone) => s_made.TryGetValue(("tip", tone), out var made) ? made : s_made[("tip", tone)] = new("tip", new(72, 44), canvas =>
    {
        using var shape = new SKPathBuilder();
        shape.AddPoly([new(2, -8), new(70, -8), new(36, 36)], true);
        using var path = shape.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = s_night, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 8, StrokeJoin = SKStrokeJoin.Round };
        canvas.DrawPath(path, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, tone.Shade(-0.28f));
        canvas.DrawPath(path, paint);
    });

    /// <summary>Three quarters of a ring that fade out: it turns while one waits.</summary>
    public static Sprite Waiting { get; } = new("waiting", new(128), static canvas =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 15, StrokeCap = SKStrokeCap.Round,
            Shader = SKShader.CreateSweepGradient(new(64, 64), [SKColors.White.WithAlpha(0), SKColors.White], [0.08f, 0.8f]),
        };
        canvas.DrawArc(new(14, 14, 114, 114), 30, 255, false, paint);
    });

    /// <summary>Rays that turn behind a prize.</summary>
    public static Sprite Rays { get; } = new("rays", new(512), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(256, 256), 256, [SKColors.White.WithAlpha(200), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp) };
        using var ray = new SKPathBuilder();
        ray.AddPoly([new(256, 256), new(222, 0), new(290, 0)], true);
        using var path = ray.Detach();
        for (var i = 0; i < 12; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 30, 256, 256);
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
    }) { IsSoft = true };

    /// <summary>Darkness that fades out upwards.</summary>
    public static Sprite Fading { get; } = new("fading", new(8, 128), static canvas =>
    {
        using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 128), [SKColors.White.WithAlpha(0), SKColors.White], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, 8, 128, paint);
    }) { IsSoft = true };

    delegate void Painting(SKCanvas canvas, SKRoundRect box, Tone tone);

    static Sprite Of(string kind, Tone tone, float radius, Border bleed, Painting paint, bool isPill = false)
    {
        if (s_made.TryGetValue((kind, tone), out var made)) return made;
        // The part between the corners is as long as its gradient needs; it stretches to any length.
        var size = new Vector2(radius * 2 + 20, radius * 2 + (isPill ? 0 : 20));
        return s_made[(kind, tone)] = new($"{kind} {tone.Main}", size + new Vector2(bleed.Left + bleed.Right, bleed.Top + bleed.Bottom), canvas =>
        {
            using var box = new SKRoundRect(SKRect.Create(bleed.Left, bleed.Top, size.X, size.Y), radius);
            paint(canvas, box, tone);
        }, new(radius + bleed.Left, radius + bleed.Bottom, radius + bleed.Right, radius + bleed.Top)) { Bleed = bleed, IsPill = isPill };
    }

    static SKRoundRect Grown(SKRoundRect box, float by)
    {
        var rect = box.Rect;
        rect.Inflate(by, by);
        return new(rect, MathF.Max(0, box.Radii[0].X + by));
    }

    static SKRoundRect Moved(SKRoundRect box, float down)
    {
        var rect = box.Rect;
        rect.Offset(0, down);
        return new(rect, box.Radii[0].X);
    }

    static void Fill(SKCanvas canvas, SKRoundRect box, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawRoundRect(box, paint);
    }

    /// <summary>Fills from one colour to another, between the corners, or, for what is all corners, over the whole height.</summary>
    static void Fade(SKCanvas canvas, SKRoundRect box, SKColor top, SKColor bottom, bool isRound = false)
    {
        var (rect, inset) = (box.Rect, isRound ? 0 : box.Radii[0].X * 0.5f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, rect.Top + inset), new(0, rect.Bottom - inset), [top, bottom], SKShaderTileMode.Clamp),
        };
        canvas.DrawRoundRect(box, paint);
    }

    static void Shadow(SKCanvas canvas, SKRoundRect box, float blur, float down, float strength)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = s_night.WithAlpha((byte)(strength * 255)), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * 0.6f) };
        canvas.DrawRoundRect(Moved(box, down), paint);
    }

    /// <summary>Light or shade that comes in from the upper edge.</summary>
    static void InnerLight(SKCanvas canvas, SKRoundRect box, SKColor color, float width, float down)
    {
        canvas.Save();
        canvas.ClipRoundRect(box, SKClipOperation.Intersect, true);
        using var paint = new SKPaint
        {
            IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = color, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, width * 0.35f),
        };
        // A frame that is moved down leaves its upper side inside and pushes its lower one out.
        var frame = box.Rect;
        frame.Inflate(width * 0.42f, width * 0.42f);
        frame.Bottom += width * 2;
        frame.Offset(0, down * 0.5f);
        canvas.DrawRoundRect(new SKRoundRect(frame, box.Radii[0].X + width * 0.42f), paint);
        canvas.Restore();
    }
}
