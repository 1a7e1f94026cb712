using System.Collections.Concurrent;
using SkiaSharp;

namespace View;

/// <summary>
/// The cloth of cloaks: "cloak_royal" is that of the royal maker, with his trim and his sign. A dye alone is a cloak too,
/// for those of another colour.
/// </summary>
static class Cloaks
{
    const string Prefix = "cloak_";
    const int Width = 96, Height = 128;

    static readonly ConcurrentDictionary<Maker, Material> s_cloths = new();

    [MaterialFamily]
    static Material? Find(string name)
    {
        var maker = Gear.TryFindMaker(name.StartsWith(Prefix) ? name[Prefix.Length..].Replace('-', ' ') : name);
        return maker == null ? null : new(Cloth(maker.Value));
    }

    public static Material Cloth(Maker maker) => s_cloths.GetOrAdd(maker, static maker => new(Shader.Hero, "cloak") { Texture = new(Width, Height, () => Weave(maker), mipmaps: true) });

    static byte[] Weave(Maker maker)
    {
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        var canvas = surface.Canvas;
        canvas.Clear(maker.Main);
        using var paint = new SKPaint { Color = maker.Second };
        canvas.DrawRect(0, 0, 14, Height, paint);
        canvas.DrawRect(Width - 14, 0, 14, Height, paint);
        paint.Color = maker.Trim;
        canvas.DrawRect(0, 0, Width, 12, paint);
        canvas.DrawRect(0, Height - 16, Width, 16, paint);
        Icons.Draw(canvas, Icons.Piece(maker.Sign), SKRect.Create(Width / 2f - 25, 34, 50, 50));
        using var picture = surface.PeekPixels();
        return picture.GetPixelSpan().ToArray();
    }
}
