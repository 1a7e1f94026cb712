namespace Engine;

/// <summary>Small soft shapes that effects are made of. All of them share one texture, so any mix is drawn in one call.</summary>
public static class Stamps
{
    const int Cell = 128;
    const int Columns = 4;

    static readonly List<Func<float, float, (float Light, float Alpha)>> s_shapes = [];
    static readonly Texture s_atlas = new(Cell * Columns, Cell * Columns, Paint, mipmaps: true);

    /// <summary>A glow that fades from its middle.</summary>
    public static readonly Sprite Soft = Add("Soft", (x, y) => (1, MathF.Pow(MathF.Max(0, 1 - Length(x, y)), 2.2f)));
    /// <summary>The blob below a figure.</summary>
    public static readonly Sprite Shadow = Add("Shadow", (x, y) => (1, Smooth(1, 0.25f, Length(x, y))));
    public static readonly Sprite Dot = Add("Dot", (x, y) => (1, Edge(0.92f - Length(x, y))));
    /// <summary>A round cloud, lit from above in two tones.</summary>
    public static readonly Sprite Puff = Add("Puff", (x, y) => (Length(x + 0.1f, y - 0.22f) < 0.68f ? 1 : 0.8f, Edge(0.92f - Length(x, y))));
    /// <summary>A star of four thin rays.</summary>
    public static readonly Sprite Spark = Add("Spark", (x, y) => (1, MathF.Min(1, 0.045f / (MathF.Abs(x * y) * 9 + 0.02f) * MathF.Pow(MathF.Max(0, 1 - Length(x, y)), 1.6f))));
    public static readonly Sprite Diamond = Add("Diamond", (x, y) => (x < 0 ? 1 : 0.78f, Edge(0.94f - MathF.Abs(x) * 1.5f - MathF.Abs(y))));
    public static readonly Sprite Ring = Add("Ring", (x, y) => (1, Edge(0.07f - MathF.Abs(Length(x, y) - 0.86f))));
    /// <summary>A ring that is soft inside: the front of a blast.</summary>
    public static readonly Sprite Wave = Add("Wave", (x, y) => (1, Edge(0.94f - Length(x, y)) * MathF.Pow(Math.Clamp(Length(x, y) / 0.94f, 0, 1), 5)));
    /// <summary>A tongue of flame, brighter inside.</summary>
    public static readonly Sprite Flame = Add("Flame", (x, y) => (Drop(x * 1.7f, y * 1.5f + 0.4f) > 0 ? 1 : 0.72f, Edge(Drop(x, y))));
    /// <summary>A line that thins out at both ends, along x.</summary>
    public static readonly Sprite Streak = Add("Streak", (x, y) => (1, Smooth(1, 0, MathF.Abs(y) / MathF.Max(0.001f, 0.5f * (1 - x * x))) * (1 - x * x)));
    /// <summary>The sweep of a blade.</summary>
    public static readonly Sprite Slash = Add("Slash", (x, y) => (1, Edge(0.95f - Length(x, y)) * Smooth(0.62f, 0.98f, Length(x, y + 0.26f)) * Smooth(-0.2f, 0.5f, y + 0.35f)));
    public static readonly Sprite Chip = Add("Chip", (x, y) => (y < x * 0.6f ? 0.8f : 1, Edge(MathF.Min(0.7f - y - MathF.Abs(x) * 0.5f, MathF.Min(y + 0.6f, 0.95f - MathF.Abs(x) * 1.2f - y * 0.4f)))));
    /// <summary>A circle of runes that lies on the ground.</summary>
    public static readonly Sprite Rune = Add("Rune", (x, y) => (1, Runes(x, y)));
    public static readonly Sprite Bubble = Add("Bubble", (x, y) => (1, MathF.Max(Edge(0.92f - Length(x, y)) * (0.12f + 0.75f * MathF.Pow(Math.Clamp(Length(x, y) / 0.92f, 0, 1), 6)), Edge(0.17f - Length(x + 0.36f, y - 0.4f)))));
    public static readonly Sprite Square = Add("Square", (x, y) => (1, Edge(0.88f - MathF.Max(MathF.Abs(x), MathF.Abs(y)))));
    /// <summary>Nothing but colour, up to the rim: for lines and ribbons, soft across.</summary>
    public static readonly Sprite Band = Add("Band", (x, y) => (1, Smooth(1, 0.35f, MathF.Abs(y))));

    /// <summary>Plain colour without any shape.</summary>
    public static readonly Sprite Solid = new("Solid", s_atlas, new(Cell * 2.5f, Cell * 0.5f, 0, 0));

    static Sprite Add(string name, Func<float, float, (float, float)> shape)
    {
        var (column, row) = (s_shapes.Count % Columns, s_shapes.Count / Columns);
        s_shapes.Add(shape);
        var isBand = name == "Band";
        // A band is drawn to its very ends, so it leaves out the rim where it fades.
        var pixels = new Rect(column * Cell + (isBand ? 8 : 1), row * Cell + 1, Cell - (isBand ? 16 : 2), Cell - 2);
        return new Sprite(name, s_atlas, pixels) { PixelsPerUnit = Cell - 2 };
    }

    static byte[] Paint()
    {
        var size = Cell * Columns;
        var pixels = new byte[size * size * 4];
        Parallel.For(0, size, row =>
        {
            for (var column = 0; column < size; column++)
            {
                var shape = row / Cell * Columns + column / Cell;
                if (shape >= s_shapes.Count) continue;
                var (x, y) = ((column % Cell + 0.5f) / Cell * 2 - 1, 1 - (row % Cell + 0.5f) / Cell * 2);
                var (light, alpha) = s_shapes[shape](x, y);
                alpha = Math.Clamp(alpha, 0, 1) * 255;
                var at = (row * size + column) * 4;
                pixels[at] = pixels[at + 1] = pixels[at + 2] = (byte)(alpha * light + 0.5f);
                pixels[at + 3] = (byte)(alpha + 0.5f);
            }
        });
        return pixels;
    }

    static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>1 inside of a shape, 0 outside, with a rim of about one pixel.</summary>
    static float Edge(float inside) => Math.Clamp(inside * Cell / 3f + 0.5f, 0, 1);

    static float Smooth(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    static float Drop(float x, float y)
    {
        var width = 0.62f * MathF.Sqrt(MathF.Max(0, (0.95f - y) / 1.6f)) * Smooth(-1.02f, -0.45f, y);
        return y > 0.95f ? -1 : width - MathF.Abs(x);
    }

    static float Runes(float x, float y)
    {
        var (radius, angle) = (Length(x, y), MathF.Atan2(y, x) / MathF.Tau);
        var rings = MathF.Max(Edge(0.03f - MathF.Abs(radius - 0.9f)), Edge(0.02f - MathF.Abs(radius - 0.62f)));
        var mark = MathF.Abs((angle * 12 % 1 + 1) % 1 - 0.5f);
        var signs = Edge(0.07f - MathF.Abs(radius - 0.76f)) * Edge((0.2f - mark) * 0.5f) * ((int)((angle + 1) * 12) % 3 == 0 ? 0.5f : 1);
        var star = MathF.Abs(((angle * 3 % 1 + 1) % 1 - 0.5f) * MathF.Tau / 3);
        var lines = Edge(0.02f - MathF.Abs(radius * MathF.Cos(star) - 0.31f));
        return MathF.Max(MathF.Max(rings, signs), radius < 0.62f ? lines : 0);
    }
}
