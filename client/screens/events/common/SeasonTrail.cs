/*
 * Draws the dotted path from a stop to the next from a string of moves, one character a step. Show
 * measures the path, takes its sprite from the cache or has Draw make it, and centres it on the
 * path's bounds. BoundsOf serves both placing and drawing, so the two stay aligned.
 */
using SkiaSharp;

namespace View;

/// <summary>Pictures of the ways from one stop of a season to the next: stepping stones, round the corners.</summary>
static class SeasonTrail
{
    const float Margin = 30;

    /// <summary>
    /// Keyed by the moves alone: a picture keeps the spacing of its first drawing, so callers must
    /// use one spacing throughout.
    /// </summary>
    static readonly Dictionary<string, Sprite> s_trails = [];

    /// <summary>Lays the picture so that it begins at the stop.</summary>
    public static void Show(Image trail, string moves, Vector2 from, float spacing)
    {
        trail.Object.ActiveSelf = moves != "";
        if (moves == "") return;

        var (low, high) = BoundsOf(moves);
        trail.Sprite = s_trails.TryGetValue(moves, out var known) ? known : s_trails[moves] = Draw(moves, spacing);
        trail.Size(trail.Sprite.Size.X, trail.Sprite.Size.Y);
        // For one step up at spacing 290 the bounds are (0, 0) and (0, 1), so the middle lies 145
        // above the stop.
        trail.Rect.AnchoredPosition = from + (low + high) / 2 * spacing;
    }

    static Sprite Draw(string moves, float spacing)
    {
        var (low, high) = BoundsOf(moves);
        var size = (high - low) * spacing + new Vector2(2 * Margin);
        return new($"trail {moves}", size, canvas =>
        {
            using var outline = new SKPathBuilder();
            var at = Vector2.Zero;
            outline.MoveTo(OnPicture(at));
            foreach (var move in moves) outline.LineTo(OnPicture(at += StepOf(move)));
            using var way = outline.Detach();
            using var round = SKPathEffect.CreateCorner(spacing * 0.45f);
            // The inner effect acts first: corners are rounded, then cut into dashes of 1 every
            // 48, which the round caps turn into dots.
            using var steps = SKPathEffect.CreateCompose(SKPathEffect.CreateDash([1, 47], 0), round);
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, PathEffect = steps };
            Stroke(new(0x10, 0x14, 0x30, 0xa0), 34, 4);
            Stroke(new(0xff, 0xff, 0xff), 24, 0);

            void Stroke(SKColor color, float width, float down)
            {
                (paint.Color, paint.StrokeWidth) = (color, width);
                canvas.Save();
                canvas.Translate(0, down);
                canvas.DrawPath(way, paint);
                canvas.Restore();
            }
        });

        // Turns y round, as the canvas counts downwards: one step up at spacing 290 runs from (30,
        // 320) to (30, 30).
        SKPoint OnPicture(Vector2 place) => new((place.X - low.X) * spacing + Margin, (high.Y - place.Y) * spacing + Margin);
    }

    static (Vector2 Low, Vector2 High) BoundsOf(string moves)
    {
        var (at, low, high) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        foreach (var move in moves)
        {
            at += StepOf(move);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        return (low, high);
    }

    static Vector2 StepOf(char move) => move switch { SeasonWay.East => Vector2.UnitX, SeasonWay.West => -Vector2.UnitX, _ => Vector2.UnitY };
}
