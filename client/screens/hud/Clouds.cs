using System.Collections;
using SkiaSharp;

namespace View;

/// <summary>Between two rooms the hero falls through them: they rise over the picture, hide it, and leave it at the top.</summary>
public sealed class Clouds : Component
{
    public const float Seconds = 0.8f;

    /// <summary>In heights of the window: where the banks begin and end while they hide it, and how far they go away.</summary>
    const float Highest = 1.12f, Lowest = -0.12f, Away = 1.3f;
    const int Banks = 7;

    /// <summary>They reach from side to side where a window is four times as wide as high.</summary>
    const int PuffsInBank = 16;

    /// <summary>In units, so that no seam is seen.</summary>
    const float Overlap = 6;

    static readonly Sprite s_puffs = new("clouds", new(620, 270), static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        foreach (var (x, y, radius) in ((float, float, float)[])[(0, 230, 120), (150, 165, 160), (330, 240, 110), (490, 205, 135), (620, 230, 120)]) canvas.DrawCircle(x, y, radius, paint);
        canvas.DrawRect(0, 230, 620, 40, paint);
    });

    readonly List<Image>[] m_banks = new List<Image>[Banks];

    internal static Clouds Make()
    {
        var clouds = new Clouds();
        var place = Ui.Make(nameof(Clouds)).Fill();
        for (var bank = 0; bank < Banks; bank++) clouds.m_banks[bank] = MakeBank(place, bank);
        return place.Object.Add(clouds).Hidden();
    }

    /// <summary>The farthest first; each hides the lower part of those behind it.</summary>
    static List<Image> MakeBank(RectTransform place, int bank)
    {
        var body = Ui.Fill(Color.White).Fill();
        (body.Rect.AnchorMin, body.Rect.AnchorMax) = (new(0, Lowest), new(1, Highest + (Lowest - Highest) * bank / Banks));
        Ui.Put(place, body);
        List<Image> parts = [body];
        for (var puff = 0; puff < PuffsInBank; puff++)
        {
            var x = (puff - PuffsInBank / 2 + bank * 0.37f % 1) * (s_puffs.Size.X - Overlap);
            parts.Add(Hang(x, 1));
            if (bank == Banks - 1) parts.Add(Hang(x, -1));
        }
        return parts;

        Image Hang(float x, int way)
        {
            var puffs = Ui.Image(s_puffs).At(Align.Down);
            puffs.Rect.AnchorMin = puffs.Rect.AnchorMax = new(0.5f, way > 0 ? 1 : 0);
            puffs.Rect.AnchoredPosition = new(x, -Overlap * way);
            puffs.Transform.LocalScale = new(1, way, 1);
            Ui.Put(body.Transform, puffs);
            return puffs;
        }
    }

    /// <summary>In the colours of this sky.</summary>
    public void Come(Color sky)
    {
        for (var bank = 0; bank < Banks; bank++)
        {
            var light = 1 - bank / (Banks - 1f);
            foreach (var part in m_banks[bank]) part.Color = (sky * (1 + 1.5f * light)).WithAlpha(1).Shade(0.12f * light);
        }
        Object.ActiveSelf = true;
        StartRoutine(Motions.Run(Seconds, share => Stand(Away * (share - 1)), Easing.Function.IN_CUBIC));
    }

    public void Go()
    {
        if (Object.ActiveSelf) StartRoutine(Leave());
    }

    IEnumerator Leave()
    {
        yield return Motions.Run(Seconds, share => Stand(Away * share), Easing.Function.OUT_CUBIC);
        Object.ActiveSelf = false;
    }

    void Stand(float height)
    {
        var place = (RectTransform)Transform;
        (place.AnchorMin, place.AnchorMax) = (new(0, height), new(1, 1 + height));
    }
}
