namespace Engine;

/// <summary>Small soft shapes that effects are made of. All of them share one texture, so any mix is drawn in one call.</summary>
public static class Stamps
{
    const int Cell = 160;
    const int Columns = 8;
    const int Rows = 6;

    static readonly List<Func<float, float, (float Light, float Alpha)>> s_shapes = [];
    static Task<byte[]>? s_painting;
    static readonly Texture s_atlas = new(Cell * Columns, Cell * Rows, static () => (Interlocked.Exchange(ref s_painting, null) ?? Task.Run(Paint)).Result, mipmaps: true);

    /// <summary>A glow that fades from its middle.</summary>
    public static readonly Sprite Soft = Add("Soft", (x, y) => (1, MathF.Pow(MathF.Max(0, 1 - Length(x, y)), 2.2f)));
    /// <summary>The blob below a figure.</summary>
    public static readonly Sprite Shadow = Add("Shadow", (x, y) => (1, Smooth(1, 0.25f, Length(x, y))));
    public static readonly Sprite Dot = Add("Dot", (x, y) => (1, Edge(0.92f - Length(x, y))));
    /// <summary>A lumpy cloud, lit from above in two tones.</summary>
    public static readonly Sprite Puff = Add("Puff", (x, y) => (Lit(Lumps(x * 1.3f + 0.12f, y * 1.3f - 0.3f), 0.82f), Edge(Lumps(x, y))));
    /// <summary>A star of four thin rays.</summary>
    public static readonly Sprite Spark = Add("Spark", (x, y) => (1, MathF.Min(1, 0.045f / (MathF.Abs(x * y) * 9 + 0.02f) * MathF.Pow(MathF.Max(0, 1 - Length(x, y)), 1.6f))));
    public static readonly Sprite Diamond = Add("Diamond", (x, y) => (Lit(-x, 0.78f), Edge(0.94f - MathF.Abs(x) * 1.5f - MathF.Abs(y))));
    public static readonly Sprite Ring = Add("Ring", (x, y) => (1, Edge(0.07f - MathF.Abs(Length(x, y) - 0.86f))));
    /// <summary>A ring that is soft inside: the front of a blast.</summary>
    public static readonly Sprite Wave = Add("Wave", (x, y) => (1, Edge(0.94f - Length(x, y)) * MathF.Pow(Math.Clamp(Length(x, y) / 0.94f, 0, 1), 5)));
    /// <summary>A tongue of flame, brighter inside.</summary>
    public static readonly Sprite Flame = Add("Flame", (x, y) => (Lit(Tongue(x * 1.6f, y * 1.35f + 0.32f), 0.78f), Edge(Tongue(x, y))));
    /// <summary>A line that thins out at both ends, along x.</summary>
    public static readonly Sprite Streak = Add("Streak", (x, y) => (1, Smooth(1, 0, MathF.Abs(y) / MathF.Max(0.001f, 0.5f * (1 - x * x))) * (1 - x * x)));
    /// <summary>The sweep of a blade.</summary>
    public static readonly Sprite Slash = Add("Slash", (x, y) => (Lit(Length(x, y) - 0.83f, 0.84f), Edge(MathF.Min(0.95f - Length(x, y), Length(x, y + 0.27f) - 0.87f))));
    /// <summary>Lightning from top to bottom, with a branch.</summary>
    public static readonly Sprite Strike = Add("Strike", (x, y) => (1, Edge(MathF.Max(0.042f + 0.02f * y - MathF.Abs(x - Jag(y)), y is > -0.5f and < 0.25f ? 0.05f * (y + 0.5f) - MathF.Abs(x - Jag(0.25f) - (0.25f - y) * 0.75f - Jag(y * 1.7f) * 0.5f) : -1)) * Smooth(1, 0.9f, MathF.Abs(y))));
    /// <summary>A circle of runes that lies on the ground.</summary>
    public static readonly Sprite Rune = Add("Rune", (x, y) => (1, Runes(x, y)));
    public static readonly Sprite Bubble = Add("Bubble", (x, y) => (1, MathF.Max(Edge(0.92f - Length(x, y)) * (0.12f + 0.75f * MathF.Pow(Math.Clamp(Length(x, y) / 0.92f, 0, 1), 6)), Edge(0.17f - Length(x + 0.36f, y - 0.4f)))));
    public static readonly Sprite Square = Add("Square", (x, y) => (1, Edge(0.88f - MathF.Max(MathF.Abs(x), MathF.Abs(y)))));
    /// <summary>Nothing but colour, up to the rim: for lines and ribbons, soft across.</summary>
    public static readonly Sprite Band = Add("Band", (x, y) => (1, Smooth(1, 0.35f, MathF.Abs(y))));

    /// <summary>A jagged star in two tones: something was struck.</summary>
    public static readonly Sprite Burst = Add("Burst", (x, y) => (Lit(Spikes(x, y, 9, 0.3f, 0.66f), 0.86f), Edge(Spikes(x, y, 9, 0.4f, 0.95f))));
    /// <summary>Three claws that tore at once.</summary>
    public static readonly Sprite Claws = Add("Claws", (x, y) => (1, Edge(MathF.Max(Lens(x - y * y * 0.25f, y, 0.14f), MathF.Max(Lens(x + 0.48f - y * y * 0.25f, y + 0.12f, 0.11f), Lens(x - 0.48f - y * y * 0.25f, y + 0.12f, 0.11f))))));
    public static readonly Sprite Cross = Add("Cross", (x, y) => (Lit(y - x * 0.3f, 0.84f), Edge(MathF.Max(MathF.Min(0.27f - MathF.Abs(x), 0.85f - MathF.Abs(y)), MathF.Min(0.27f - MathF.Abs(y), 0.85f - MathF.Abs(x))))));
    public static readonly Sprite Heart = Add("Heart", (x, y) => (Lit(0.2f - Length(x + 0.35f, y - 0.32f), 0.86f), Edge(Heartly(x * 1.25f, y * 1.25f + 0.12f))));
    public static readonly Sprite Skull = Add("Skull", (x, y) => (Lit(MathF.Min(Length(MathF.Abs(x) - 0.3f, y - 0.08f) - 0.2f, MathF.Max(MathF.Abs(x) - 0.07f + y * 0.2f, MathF.Abs(y + 0.28f) - 0.08f)), 0.12f),
        Edge(MathF.Max(0.72f - Length(x, (y - 0.2f) * 1.08f), MathF.Min(0.42f - MathF.Abs(x), 0.42f - MathF.Abs(y + 0.45f))))));
    /// <summary>Two arrowheads that point up.</summary>
    public static readonly Sprite Chevron = Add("Chevron", (x, y) => (Lit(y, 0.82f), Edge(MathF.Min(0.82f - MathF.Abs(x), 0.17f - MathF.Abs(MathF.Abs(y + MathF.Abs(x) * 0.7f - 0.22f) - 0.34f)))));
    public static readonly Sprite Leaf = Add("Leaf", (x, y) => (Lit(MathF.Abs(x) - 0.05f, 0.65f) * Lit(-x, 0.82f), Edge(Lens(x, y, 0.36f))));
    public static readonly Sprite Feather = Add("Feather", (x, y) => (Lit(MathF.Abs(x) - 0.04f, 0.6f), Edge(MathF.Min(Lens(x - y * y * 0.2f, y, 0.3f), MathF.Abs(x) > 0.07f && MathF.Abs((y - MathF.Abs(x) * 0.8f) * 2.2f % 1) < 0.12f ? -1 : 1))));
    /// <summary>A star of snow.</summary>
    public static readonly Sprite Flake = Add("Flake", (x, y) => (1, Snow(x, y)));
    public static readonly Sprite Web = Add("Web", (x, y) => (1, Threads(x, y)));
    public static readonly Sprite Bolt = Add("Bolt", (x, y) => (Lit(-0.02f - x - y * 0.3f, 0.93f), Edge(MathF.Max(
        MathF.Min(MathF.Min(y + 0.12f, 0.92f - y), 0.27f - MathF.Abs(x + 0.14f - y * 0.42f)), MathF.Min(MathF.Min(0.16f - y, y + 0.95f), (y + 0.95f) * 0.3f - MathF.Abs(x - 0.1f - y * 0.42f))))));
    /// <summary>Cracks in the ground around a blow.</summary>
    public static readonly Sprite Cracks = Add("Cracks", (x, y) => (1, Broken(x, y)));
    /// <summary>Arms that wind inward.</summary>
    public static readonly Sprite Spiral = Add("Spiral", (x, y) => (1, Winding(x, y)));
    /// <summary>What is left of a drop that fell.</summary>
    public static readonly Sprite Splat = Add("Splat", (x, y) => (Lit(0.3f - Length(x + 0.16f, y - 0.18f), 0.8f), Edge(Blot(x, y))));
    public static readonly Sprite Crest = Add("Crest", (x, y) => (Lit(Guard(x, y) - 0.12f, 0.7f) * Lit(-x, 0.86f), Edge(Guard(x, y))));
    public static readonly Sprite Drop = Add("Drop", (x, y) => (Lit(0.14f - Length(x + 0.16f, y + 0.34f), 0.84f), Edge(y < -0.3f ? 0.52f - Length(x, y + 0.3f) : 0.52f * MathF.Pow(MathF.Max(0, (0.95f - y) / 1.25f), 1.3f) - MathF.Abs(x))));
    /// <summary>Four marks around one who is worth a look.</summary>
    public static readonly Sprite Reticule = Add("Reticule", (x, y) => (1, Marks(x, y)));
    /// <summary>Ground that is about to be hit: a hard rim, and colour that thickens towards it.</summary>
    public static readonly Sprite Danger = Add("Danger", (x, y) => (1, Edge(0.98f - Length(x, y)) * Lit(Length(x, y) - 0.91f, 0.2f + 0.3f * MathF.Pow(MathF.Min(1, Length(x, y)), 4))));
    /// <summary>Beams of light around something precious.</summary>
    public static readonly Sprite Rays = Add("Rays", (x, y) => (1, 0.5f * Smooth(0.45f, 0, Length(x, y)) + Smooth(0.1f, 0.75f, MathF.Abs(Saw(Angle(x, y) * 11)) * 2) * Smooth(1, 0.15f, Length(x, y)) * (0.75f + 0.25f * MathF.Cos(Angle(x, y) * MathF.Tau * 3))));
    /// <summary>A ring of air that is thick in front and thins out behind.</summary>
    public static readonly Sprite Gust = Add("Gust", (x, y) => (1, Edge(Breeze(x, y)) * Smooth(0, 0.35f, Angle(x, y) + 0.5f)));
    /// <summary>A tail that waves behind a small head: a soul, a wisp.</summary>
    public static readonly Sprite Wisp = Add("Wisp", (x, y) => (Lit(0.24f - Length(x, y - 0.42f), 0.78f), Edge(y > 0.42f ? 0.42f - Length(x, y - 0.42f) : 0.42f * Smooth(-1.05f, 0.5f, y) - MathF.Abs(x - 0.2f * MathF.Sin((0.42f - y) * 4.2f)))));
    /// <summary>A small moon, for what was cut off.</summary>
    public static readonly Sprite Crescent = Add("Crescent", (x, y) => (1, Edge(MathF.Min(0.9f - Length(x, y), Length(x, y + 0.5f) - 0.86f))));
    public static readonly Sprite Star = Add("Star", (x, y) => (Lit(-x, 0.84f), Edge(Spikes(x, y, 5, 0.42f, 0.94f))));
    /// <summary>The corona of a hot thing: tongues that stand off a circle.</summary>
    public static readonly Sprite Corona = Add("Corona", (x, y) => (Lit(Tongues(x * 1.6f, y * 1.6f), 0.82f), Edge(Tongues(x, y))));

    /// <summary>A round drop with a dark rim and a glint: it stands out on any ground.</summary>
    public static readonly Sprite Bead = Add("Bead", (x, y) => (Lit(0.72f - Length(x, y), 0.22f) * Lit(0.5f - Length(x + 0.12f, y - 0.16f), 0.8f), Edge(0.94f - Length(x, y))));
    /// <summary>A pad and four toes.</summary>
    public static readonly Sprite Paw = Add("Paw", (x, y) => (Lit(0.3f - Length(x, y + 0.3f), 0.84f), Edge(MathF.Max(0.46f - Length(x * 0.9f, (y + 0.36f) * 1.15f), MathF.Max(0.23f - Length(MathF.Abs(x) - 0.27f, (y - 0.52f) * 0.8f), 0.2f - Length(MathF.Abs(x) - 0.72f, (y - 0.12f) * 0.8f))))));

    /// <summary>A bird far off: two wings.</summary>
    public static readonly Sprite Bird = Add("Bird", (x, y) => (1, Edge(MathF.Max(0.16f * (1.05f - MathF.Abs(x)) - MathF.Abs(y - 0.3f + 1.5f * (MathF.Abs(x) - 0.42f) * (MathF.Abs(x) - 0.42f)), 0.15f - Length(x, (y - 0.02f) * 0.7f)))));

    /// <summary>Plain colour without any shape.</summary>
    public static readonly Sprite Solid = new("Solid", s_atlas, new(Cell * 2.5f, Cell * 0.5f, 0, 0));

    /// <summary>Paints them while the game does other things.</summary>
    public static void Prepare() => s_painting ??= Task.Run(Paint);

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
        const int Width = Cell * Columns;
        var pixels = new byte[Width * Cell * Rows * 4];
        Parallel.For(0, Cell * Rows, row =>
        {
            for (var column = 0; column < Width; column++)
            {
                var shape = row / Cell * Columns + column / Cell;
                if (shape >= s_shapes.Count) continue;
                var (x, y) = ((column % Cell + 0.5f) / Cell * 2 - 1, 1 - (row % Cell + 0.5f) / Cell * 2);
                var (light, alpha) = s_shapes[shape](x, y);
                alpha = Math.Clamp(alpha, 0, 1) * 255;
                var at = (row * Width + column) * 4;
                pixels[at] = pixels[at + 1] = pixels[at + 2] = (byte)(alpha * light + 0.5f);
                pixels[at + 3] = (byte)(alpha + 0.5f);
            }
        });
        return pixels;
    }

    static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    /// <summary>1 inside of a shape, 0 outside, with a rim of about two pixels.</summary>
    static float Edge(float inside) => Math.Clamp(inside * Cell / 4f + 0.5f, 0, 1);

    /// <summary>1 inside of a lit part, less outside.</summary>
    static float Lit(float inside, float outside) => outside + (1 - outside) * Edge(inside);

    static float Smooth(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Round below, with a tip that bends.</summary>
    static float Tongue(float x, float y)
    {
        if (y < -0.4f) return 0.54f - Length(x, y + 0.4f);
        var up = (y + 0.4f) / 1.35f;
        return 0.54f * MathF.Pow(MathF.Max(0, 1 - up), 1.25f) - MathF.Abs(x - 0.2f * up * MathF.Sin(up * 4)) - (up > 1 ? 1 : 0);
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

    /// <summary>Turns from -0.5 to 0.5 around the middle.</summary>
    static float Angle(float x, float y) => MathF.Atan2(x, y) / MathF.Tau;

    /// <summary>Falls from 0.5 to -0.5 and begins anew.</summary>
    static float Saw(float at) => MathF.Round(at) - at;

    /// <summary>A star with straight edges; every third spike of a large one is shorter.</summary>
    static float Spikes(float x, float y, int count, float valley, float peak)
    {
        var at = Angle(x, y) * count;
        if (count > 5 && (int)MathF.Round(at + count) % 3 == 1) peak -= (peak - valley) * 0.5f;
        var (sin, cos) = MathF.SinCos(MathF.Abs(Saw(at)) * MathF.Tau / count);
        var (edgeSin, edgeCos) = MathF.SinCos(MathF.PI / count);
        var along = Length(x, y);
        var (px, py, dx, dy) = (cos * along - peak, sin * along, edgeCos * valley - peak, edgeSin * valley);
        return (dx * py - dy * px) / Length(dx, dy);
    }

    /// <summary>Flames around a circle that all lean the same way.</summary>
    static float Tongues(float x, float y)
    {
        var along = Length(x, y);
        var lean = Saw(Angle(x, y) * 8 + along * 0.75f) + 0.5f;
        return 0.55f + 0.38f * lean * lean - along;
    }

    /// <summary>Goes to and fro in sharp turns.</summary>
    static float Jag(float y) => 0.5f * Fold(y * 1.3f + 0.2f) + 0.28f * Fold(y * 3.1f) - 0.02f;

    static float Fold(float at) => MathF.Abs(Saw(at)) - 0.25f;

    static float Lumps(float x, float y)
    {
        var best = 0.62f - Length(x, y);
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.047f + 0.4f);
            best = MathF.Max(best, 0.36f + 0.05f * (i % 3) - Length(x - cos * 0.5f, y - sin * 0.5f));
        }
        return best;
    }

    static float Breeze(float x, float y)
    {
        var way = Angle(x, y) + 0.5f;
        return 0.14f * way * MathF.Sqrt(MathF.Min(1, (1 - way) * 11)) - MathF.Abs(Length(x, y) - 0.82f);
    }

    static float Lens(float x, float y, float width) => MathF.Abs(y) > 0.95f ? -1 : width * (1 - y * y / 0.9f) - MathF.Abs(x);

    static float Heartly(float x, float y)
    {
        var (wide, around) = (x * x, x * x + y * y - 0.72f);
        return (wide * y * y * y - around * around * around) * 1.6f;
    }

    static float Snow(float x, float y)
    {
        var (along, turn) = (Length(x, y), Saw(Angle(x, y) * 6) / 6 * MathF.Tau);
        var (px, py) = (MathF.Abs(MathF.Sin(turn)) * along, MathF.Cos(turn) * along);
        var arm = MathF.Min(0.07f - px, 0.94f - py);
        var branch = MathF.Min(0.06f - MathF.Abs((py - 0.5f - px * 0.8f) * 0.78f), 0.26f - px);
        var tip = MathF.Min(0.05f - MathF.Abs((py - 0.22f - px * 0.8f) * 0.78f), 0.14f - px);
        return Edge(MathF.Max(arm, MathF.Max(branch, tip)));
    }

    static float Threads(float x, float y)
    {
        var (along, turn) = (Length(x, y), MathF.Abs(Saw(Angle(x, y) * 8)));
        if (along > 0.97f) return 0;
        var spoke = 0.022f + 0.012f * along - turn / 8 * MathF.Tau * along;
        var sag = along * (1 + 0.22f * (0.5f - turn) * 2 * 0.5f) * 4.6f;
        var round = 0.028f - MathF.Abs(Saw(sag)) / 4.6f;
        return MathF.Max(Edge(spoke), along > 0.12f && along < 0.93f ? Edge(round) : 0) * Smooth(1, 0.8f, along);
    }

    /// <summary>Jagged arms of many lengths, each with a branch.</summary>
    static float Broken(float x, float y)
    {
        const int Arms = 9;

        var (along, at) = (Length(x, y), Angle(x, y) * Arms);
        var arm = MathF.Round(at);
        var kind = arm * 0.618f - MathF.Floor(arm * 0.618f);
        var aside = (at - arm) / Arms * MathF.Tau * along - (MathF.Abs(Saw(along * 2.7f + kind)) - 0.25f) * 0.34f * MathF.Min(1, along * 2.5f);
        var (reach, fork) = (0.55f + 0.42f * kind, along - 0.24f - 0.2f * kind);
        var crack = 0.065f * (1 - along / reach) - MathF.Abs(aside);
        var branch = 0.04f * (1 - fork / 0.3f) - MathF.Abs(aside - fork * (arm % 2 == 0 ? 0.75f : -0.75f));
        return MathF.Max(along < reach ? Edge(crack) : 0, fork is > 0 and < 0.3f ? Edge(branch) : 0);
    }

    static float Winding(float x, float y)
    {
        var along = Length(x, y);
        var arm = MathF.Abs(Saw(Angle(x, y) * 3 + MathF.Log(along + 0.05f) * 1.1f)) * 2;
        return Smooth(0.62f, 0.18f, arm) * Smooth(1, 0.72f, along) * Smooth(0.02f, 0.2f, along);
    }

    static float Blot(float x, float y)
    {
        var turn = Angle(x, y) * MathF.Tau;
        var body = 0.58f + 0.07f * MathF.Sin(turn * 7 + 1) + 0.06f * MathF.Sin(turn * 4 + 4) + 0.05f * MathF.Sin(turn * 2) - Length(x, y);
        return MathF.Max(body, MathF.Max(0.12f - Length(x - 0.74f, y - 0.3f), MathF.Max(0.09f - Length(x + 0.7f, y - 0.5f), 0.1f - Length(x + 0.4f, y + 0.8f))));
    }

    static float Guard(float x, float y) => MathF.Min(0.78f - y + MathF.Abs(x) * 0.12f, y > 0 ? 0.7f - MathF.Abs(x) : 0.7f * MathF.Sqrt(MathF.Max(0, 1 + y / 0.92f)) - MathF.Abs(x));

    static float Marks(float x, float y)
    {
        var (along, turn) = (Length(x, y), Saw(Angle(x, y) * 4) / 4 * MathF.Tau);
        var arc = MathF.Min(0.05f - MathF.Abs(along - 0.84f), (MathF.Abs(turn) - 0.22f) * along);
        var (side, up) = (MathF.Abs(MathF.Sin(turn)) * along, MathF.Cos(turn) * along);
        var arrow = MathF.Min(0.94f - up, (up - 0.56f) * 0.42f - side);
        return Edge(MathF.Max(arc, arrow));
    }
}
