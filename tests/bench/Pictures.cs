/*
 * Times the drawing of sixty icons. The two halves of the loop take the even and the odd places of
 * the list, so that a run finds and draws each icon once, half of them on either thread at best.
 */
using SkiaSharp;

namespace Bench;

static class Pictures
{
    const int Size = 96;

    static readonly (string Atlas, string Name)[] s_screen =
    [
        .. Enumerable.Range(1, 30).Select(i => ("Items", $"Weapon{i:000}")), .. Enumerable.Range(1, 10).Select(i => ("Items", $"Armor{i:000}")),
        .. Enumerable.Range(1, 10).Select(i => ("Menu", $"Pet{i:000}")),
        .. new[] { "icon_stat_attack", "icon_stat_magic", "icon_stat_health", "icon_mini_filter", "icon_mini_upgrade", "icon_coin_pile3", "sprite_gempack_4", "icon_carnival_ticket", "sprite_mail_open", "icon_mini_lock" }.Select(name => ("Menu", name)),
    ];

    /// <summary>The interface has its icons drawn by two threads.</summary>
    [Measure("Icons: a screen of 60, found and drawn", Unit.Milliseconds, atMost: 30, MayAllocate = true)]
    static Action DrawScreen() => () => Parallel.For(0, 2, half =>
    {
        // A canvas must not be drawn on by two threads at once, so each half has a surface of its
        // own.
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        for (var i = half; i < s_screen.Length; i += 2) Icons.Draw(surface.Canvas, Icons.Find(s_screen[i].Atlas, s_screen[i].Name)!, new(0, 0, Size, Size));
    });
}
