/*
 * Lays out the black cover and the two curtains of the transition, and draws the planks they are
 * made of. Layout fills the fields that the fading and sliding code works on, and gets each half
 * from Curtain. Curtain tiles one of two sprites across its half; both come from DrawPlank, the
 * lower one flipped, so a change to that drawing shows above and below.
 */
using SkiaSharp;

namespace View;

/// <summary>How it looks: a gate of blue planks with iron bands, held together by a golden lock.</summary>
partial class ScreenTransitionEffect
{
    const float PlankWidth = 270, PlankHeight = 1300, LockSize = 340;

    /// <summary>To each side of the middle one; enough for the widest windows.</summary>
    const int Planks = 12;

    static readonly Sprite s_upper = new("UpperPlank", new(PlankWidth, PlankHeight), DrawPlank), s_lower = new("LowerPlank", new(PlankWidth, PlankHeight), static canvas =>
    {
        // Mirrors about mid-height, y becoming 1300 - y: a band whose foot is at 1050 in the upper
        // plank has that edge at 250 here, so both halves match across the seam.
        canvas.Scale(1, -1, 0, PlankHeight / 2);
        DrawPlank(canvas);
    });

    /// <summary>
    /// Later entries lie over earlier ones. The upper curtain has to follow the lower, because its
    /// lock hangs over it, and the cover comes last to hide both.
    /// </summary>
    [Template("Assets/Menu/ScreenTransitionEffect")]
    static SceneObject Layout() => Ui.Screen<ScreenTransitionEffect>(screen =>
    [
        screen.m_bottomPanel = Curtain(OffscreenOpenClose.Side.Bottom),
        screen.m_topPanel = Curtain(OffscreenOpenClose.Side.Top),
        screen.m_cover = Ui.Fill(Color.Black).OverWindow(),
    ]);

    /// <summary>Half of the gate, with a golden rim where it meets the other half.</summary>
    static OffscreenOpenClose Curtain(OffscreenOpenClose.Side side)
    {
        var isTop = side == OffscreenOpenClose.Side.Top;
        var panel = Ui.Fill(Color.Hex("0a0f30")).OverWindow();
        if (isTop) panel.Rect.AnchorMin = new(0, 0.5f);
        else panel.Rect.AnchorMax = new(1, 0.5f);
        // From -12 to 12 makes 25 planks, 6750 units in all, centred on the window and set against
        // the seam.
        for (var plank = -Planks; plank <= Planks; plank++)
            Ui.Put(panel.Transform, Ui.Image(isTop ? s_upper : s_lower).Size(PlankWidth, PlankHeight).At(isTop ? Align.Down : Align.Up, plank * PlankWidth, 0));
        var rim = Ui.Fill(Tone.Gold.Color).Height(14);
        Ui.Put(panel.Transform, isTop ? rim.Bottom() : rim.Top());
        // Shifted down by half its size, 170, to reach over the seam. The margin of 200 below is
        // larger than that, so the lock is out of sight too when the gate stands open.
        if (isTop) Ui.Put(panel.Transform, Ui.Icon("gate_lock", LockSize).At(Align.Down, 0, -LockSize / 2));
        return panel.Object.Add(new OffscreenOpenClose { Edge = side, Margin = 200 });
    }

    /// <summary>Of the upper half: its foot is where both meet.</summary>
    static void DrawPlank(SKCanvas canvas)
    {
        const float Seam = 9, Band = 104, Rivet = 17;

        using var paint = new SKPaint { IsAntialias = true };
        // Covers the whole plank, so it must come before the details.
        Fade(0, PlankHeight, new(0x0c, 0x13, 0x3a), new(0x2c, 0x46, 0x9c));
        paint.Color = new(0x08, 0x0d, 0x2c, 0x50);
        foreach (var (x, from, to) in (ReadOnlySpan<(float, float, float)>)[(0.3f, 0.06f, 0.52f), (0.62f, 0.3f, 0.74f), (0.44f, 0.62f, 0.97f)])
            canvas.DrawRoundRect(x * PlankWidth, from * PlankHeight, 5, (to - from) * PlankHeight, 2.5f, 2.5f, paint);
        paint.Color = new(0x08, 0x0d, 0x2c);
        canvas.DrawRect(PlankWidth - Seam, 0, Seam, PlankHeight, paint);
        paint.Color = new(0x7c, 0x9c, 0xf0, 0x48);
        canvas.DrawRect(0, 0, 5, PlankHeight, paint);

        // Each value is a band's lower edge: the bands fill 946 to 1050 and 336 to 440, each with
        // a shadow of 16 beneath.
        foreach (var foot in (ReadOnlySpan<float>)[PlankHeight - 250, PlankHeight - 860])
        {
            paint.Color = new(0x05, 0x08, 0x1e, 0x90);
            canvas.DrawRect(0, foot, PlankWidth, 16, paint);
            Fade(foot - Band, foot, new(0x6c, 0x80, 0xbc), new(0x36, 0x45, 0x80));
            paint.Color = new(0xb4, 0xc8, 0xff, 0x90);
            canvas.DrawRect(0, foot - Band, PlankWidth, 5, paint);
            var (x, y) = (PlankWidth / 2, foot - Band / 2);
            paint.Color = new(0x14, 0x1c, 0x48);
            canvas.DrawCircle(x, y + 4, Rivet + 5, paint);
            paint.Color = new(0xe8, 0xa0, 0x28);
            canvas.DrawCircle(x, y, Rivet, paint);
            paint.Color = new(0xff, 0xe0, 0x88);
            canvas.DrawCircle(x - 4, y - 5, Rivet * 0.42f, paint);
        }

        void Fade(float top, float bottom, SKColor from, SKColor to)
        {
            // Has a paint of its own, so the colour set on the shared one stays as it was.
            using var shade = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [from, to], SKShaderTileMode.Clamp) };
            canvas.DrawRect(0, top, PlankWidth, bottom - top, shade);
        }
    }
}
