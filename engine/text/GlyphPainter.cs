/*
 * Draws a glyph at a given detail, stores it in the atlas and returns where it lies, measured from
 * the pen in shares of the text's size. A glyph with an outline is filled, its coverage turned
 * into signed distances by ToField, and kept in the alpha channel. One without an outline is kept
 * as a coloured picture, or marked blank if it shows nothing; callers can rely on those two marks
 * only after Draw has run.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Turns letters into distance fields: each pixel tells how far it is from the letter's edge. The first screen needs
/// dozens at once, long before the runtime would think its loops worth the best code.
/// </summary>
static class GlyphPainter
{
    /// <summary>
    /// The field fades out half of FieldTexels away from the edge, so this border holds all of the
    /// fade.
    /// </summary>
    const int Margin = (int)FlatLook.FieldTexels / 2;
    /// <summary>
    /// Larger than any squared distance in a picture, yet finite: the difference of two infinities
    /// would be NaN in TransformLine.
    /// </summary>
    const float Far = 1e10f;

    public static GlyphPicture Draw(Glyph glyph, int detail)
    {
        if (glyph.IsBlank) return default;
        using var font = new SKFont(glyph.Face.Type, detail) { Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias, Subpixel = true };
        using var path = font.GetGlyphPath(glyph.Index);
        if (path == null || path.IsEmpty) return DrawColored(glyph, font, detail);

        var (bounds, stroke) = (path.TightBounds, glyph.Face.Stroke * detail);
        // Half of the stroke lies outside the outline: a share of 0.062 at detail 96 adds about 3
        // pixels on each side.
        bounds.Inflate(stroke / 2, stroke / 2);
        var (left, top) = ((int)MathF.Floor(bounds.Left) - Margin, (int)MathF.Floor(bounds.Top) - Margin);
        var (width, height) = ((int)MathF.Ceiling(bounds.Right) + Margin - left, (int)MathF.Ceiling(bounds.Bottom) + Margin - top);
        var covered = Atlas.Draw(width, height, canvas =>
        {
            canvas.Translate(-left, -top);
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeWidth = stroke, StrokeJoin = SKStrokeJoin.Round };
            // Skia draws a stroke of width 0 as a hairline, which would thicken the plain weights.
            if (stroke > 0) paint.Style = SKPaintStyle.StrokeAndFill;
            canvas.DrawPath(path, paint);
        });
        return Place(Atlas.Add(width, height, ToField(covered, width, height)), left, top, detail);
    }

    static GlyphPicture DrawColored(Glyph glyph, SKFont font, int detail)
    {
        using var blob = SKTextBlob.Create(new ReadOnlySpan<byte>(BitConverter.GetBytes(glyph.Index)), SKTextEncoding.GlyphId, font);
        if (blob == null || blob.Bounds.Width < 1)
        {
            glyph.IsBlank = true;
            return default;
        }
        glyph.IsColored = true;
        // The baseline lies at y = detail, which leaves 0.3 of the size below it. Detail 40 gives
        // 56 by 52 pixels.
        var (width, height) = ((int)MathF.Ceiling(detail * 1.4f), (int)MathF.Ceiling(detail * 1.3f));
        var pixels = Atlas.Draw(width, height, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.DrawText(blob, 0, detail, paint);
        });
        return Place(Atlas.Add(width, height, pixels), 0, -detail, detail);
    }

    /// <summary>
    /// Skia's y runs down and the text's runs up, hence the signs: top -30 and height 40 at detail
    /// 40 give a picture from -0.25 to 0.75.
    /// </summary>
    static GlyphPicture Place(Spot spot, int left, int top, float detail) =>
        new() { Spot = spot, Min = new Vector2(left, -top - spot.Height) / detail, Max = new Vector2(left + spot.Width, -top) / detail };

    /// <summary>The exact distance transform by parabolas, of the squares on either side of the edge.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static byte[] ToField(byte[] pixels, int width, int height)
    {
        var count = width * height;
        // Rented arrays may be longer than asked for and hold old values, so the loops go by count
        // and the first one writes each cell.
        var outer = ArrayPool<float>.Shared.Rent(count);
        var inner = ArrayPool<float>.Shared.Rent(count);
        for (var i = 0; i < count; i++)
        {
            // Coverage tells where the edge cuts a pixel: 0.25 puts it a quarter of a pixel away,
            // so outer starts at 0.0625 and inner at 0.
            var cover = pixels[i * 4 + 3] / 255f;
            var toEdge = 0.5f - cover;
            outer[i] = cover == 0 ? Far : toEdge > 0 ? toEdge * toEdge : 0;
            inner[i] = cover == 1 ? Far : toEdge < 0 ? toEdge * toEdge : 0;
        }
        Transform(outer, width, height);
        Transform(inner, width, height);
        for (var i = 0; i < count; i++)
        {
            var distance = MathF.Sqrt(outer[i]) - MathF.Sqrt(inner[i]);
            pixels[i * 4] = pixels[i * 4 + 1] = pixels[i * 4 + 2] = 0;
            // The edge lands on 128; outside falls towards 0, inside rises towards 255.
            pixels[i * 4 + 3] = (byte)Math.Clamp(128.5f - distance * 255 / FlatLook.FieldTexels, 0, 255);
        }
        ArrayPool<float>.Shared.Return(outer);
        ArrayPool<float>.Shared.Return(inner);
        return pixels;
    }

    static void Transform(float[] grid, int width, int height)
    {
        var longest = Math.Max(width, height);
        Span<float> line = new float[longest], bounds = new float[longest + 1];
        Span<int> roots = new int[longest];
        // Squared distances add up by axis, so the rows can finish what the columns began.
        for (var x = 0; x < width; x++) TransformLine(grid, x, width, height, line, roots, bounds);
        for (var y = 0; y < height; y++) TransformLine(grid, y * width, 1, width, line, roots, bounds);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void TransformLine(float[] grid, int offset, int stride, int length, Span<float> line, Span<int> roots, Span<float> bounds)
    {
        for (var i = 0; i < length; i++) line[i] = grid[offset + i * stride];
        var last = 0;
        roots[0] = 0;
        (bounds[0], bounds[1]) = (-Far, Far);
        for (var i = 1; i < length; i++)
        {
            float meet;
            do
            {
                var root = roots[last];
                // Where the two parabolas cross: heights 4 at 0 and 0 at 3 meet at 5/6, and from
                // there on the newer one is lower. If that is not beyond the older one's own
                // start, the older is hidden and dropped. The first start, -Far, lies below any
                // crossing, so root 0 stays.
                meet = (line[i] - line[root] + (float)i * i - (float)root * root) / (2f * (i - root));
            }
            while (meet <= bounds[last] && --last >= 0);
            last++;
            roots[last] = i;
            (bounds[last], bounds[last + 1]) = (meet, Far);
        }
        for (int i = 0, at = 0; i < length; i++)
        {
            while (bounds[at + 1] < i) at++;
            var root = roots[at];
            grid[offset + i * stride] = line[root] + (i - root) * (i - root);
        }
    }
}
