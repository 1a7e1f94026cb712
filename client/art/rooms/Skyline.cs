namespace View;

/// <summary>What one makes out in the haze beyond a floor.</summary>
enum Far { Towers, Chimneys, Peaks, Bamboo, Dunes }

/// <summary>
/// Three rows of shapes behind a floor in the colour of its fog, each paler than the one before it. They hang on the
/// camera, at a distance where no floor is, and slide a little when it moves.
/// </summary>
sealed class Skyline : Renderer
{
    /// <summary>How far away, how wide before it begins anew, and how far down the shapes fade.</summary>
    const float Distance = 36.4f, Width = 64, Depth = 9;

    /// <summary>How much of the shapes' world the picture holds from top to bottom.</summary>
    const float SeenHeight = 31;

    /// <summary>Over the waves of a sea, and under all floors.</summary>
    const float AboveSea = -0.8f;

    /// <summary>Up on the picture; below, to the left and right, are its ends. It fades towards its lower one, unless it is solid.</summary>
    readonly record struct Part(float Left, float Right, float Low, float TopLeft, float TopRight, float Glow, bool IsSolid = false);

    static readonly Dictionary<Far, List<Part>[]> s_rows = [];

    List<Part>[] m_rows = [];
    Color m_air, m_fog, m_glow;
    float m_sunInFog;
    bool m_hasSea;

    /// <summary>How much of it is left when the room is dark.</summary>
    public float Light { get; set; } = 1;

    public void Show(DungeonMood mood)
    {
        var style = FloorStyle.Of($"{GameLogic.Binder.GameState?.ActiveDungeon?.Theme}");
        (m_glow, m_sunInFog, Light) = (style.Glow, style.Far == Far.Dunes ? 0.5f : 0.2f, 1);
        Tint(mood);
        m_hasSea = mood.BackgroundEffect.ToString().EndsWith("Sea");
        if (!s_rows.TryGetValue(style.Far, out m_rows!)) s_rows[style.Far] = m_rows = [.. Enumerable.Range(0, 3).Select(row => Build(style.Far, row, new Random(row * 7 + (int)style.Far)))];
    }

    public void Tint(DungeonMood mood) => (m_air, m_fog) = (mood.BackgroundColor, Color.Lerp(mood.FogColor, mood.SunColor, m_sunInFog));

    protected override void Draw(Batch batch)
    {
        batch.Use(Stamps.Solid.Texture);
        var (uv, look) = (Stamps.Solid.UvLow, FlatLook.Of());
        var middle = batch.Eye + batch.Forward * Distance;
        var slide = Vector3.Dot(batch.Eye, batch.Right);
        // Very wide windows see them begin anew.
        var times = Math.Max(1, (int)MathF.Ceiling(SeenHeight * Screen.Width / Screen.Height / Width));
        for (var row = 0; row < m_rows.Length; row++)
        {
            var color = (Color.Lerp(m_air, m_fog, 0.26f + row * 0.2f) * Light).WithAlpha(1);
            var moved = slide * (0.5f - row * 0.14f);
            var parts = m_rows[row];
            var corners = batch.Quads(parts.Count * times);
            var at = 0;
            for (var i = 0; i < parts.Count * times; i++)
            {
                var part = parts[i % parts.Count];
                var left = Wrap(part.Left + i / parts.Count * Width - moved, times * Width);
                var right = left + part.Right - part.Left;
                var top = part.Glow > 0 ? m_glow.WithAlpha(part.Glow) : color;
                var low = part.Glow > 0 || part.IsSolid ? top : Color.Lerp(m_air * Light, color, 0.15f).WithAlpha(0);
                corners[at++] = new(Place(left, part.Low), uv, low.Packed, look);
                corners[at++] = new(Place(left, part.TopLeft), uv, top.Packed, look);
                corners[at++] = new(Place(right, part.TopRight), uv, top.Packed, look);
                corners[at++] = new(Place(right, part.Low), uv, low.Packed, look);
            }
        }

        Vector3 Place(float x, float y)
        {
            var way = middle + batch.Right * x + batch.Up * y - batch.Eye;
            // Before a sea, which would hide what lies behind it, at the same spot of the picture.
            return batch.Eye + way * (m_hasSea && way.Y < 0 ? MathF.Min(1, (AboveSea - batch.Eye.Y) / way.Y) : 1);
        }
    }

    static float Wrap(float at, float width) => at - MathF.Floor((at + width / 2) / width) * width;

    /// <summary>Far rows come first and stand higher.</summary>
    static List<Part> Build(Far kind, int row, Random random)
    {
        var parts = new List<Part>();
        float Any(float low, float high) => low + (high - low) * random.NextSingle();
        var ground = 12.6f - row * 2.1f;
        // All of a row stand on one bank of haze, and fade with it: each by itself, they would hang there like a curtain.
        var isOnBank = kind != Far.Bamboo;
        var bank = ground - 2.6f;
        for (var x = -Width / 2; isOnBank && x < Width / 2; x += 4) parts.Add(new(x, x + 4, bank - Depth + 2.6f, bank, bank, 0));
        void Block(float x, float width, float top, float glow = 0) => parts.Add(new(x, x + width, glow > 0 ? top - width * 1.5f : isOnBank ? bank : top - Depth, top, top, glow, isOnBank));
        void Slope(float x, float width, float low, float high) => parts.Add(new(x, x + width, bank, MathF.Max(low, bank), MathF.Max(high, bank), 0, true));
        for (var x = -Width / 2; x < Width / 2;)
        {
            var high = ground + Any(-0.9f, 1.2f);
            switch (kind)
            {
                case Far.Towers:
                    var wide = Any(0.7f, 1.2f);
                    Block(x, wide, high);
                    Slope(x - 0.15f, wide / 2 + 0.15f, high, high + wide * 1.1f);
                    Slope(x + wide / 2, wide / 2 + 0.15f, high + wide * 1.1f, high);
                    if (random.Next(3) == 0) Block(x + wide * 0.4f, 0.14f, high - 0.6f, 0.7f);
                    // A wall with its teeth up to the next one.
                    var length = Any(1.6f, 3.4f);
                    Block(x + wide, length, high - 1.6f);
                    for (var tooth = 0f; tooth < length - 0.3f; tooth += 0.5f) Block(x + wide + tooth + 0.1f, 0.26f, high - 1.35f);
                    x += wide + length;
                    break;
                case Far.Chimneys:
                    Slope(x, 0.25f, high - 3, high);
                    Block(x + 0.25f, 0.5f, high);
                    Slope(x + 0.75f, 0.25f, high, high - 3);
                    // Smoke that the wind takes along.
                    for (var cloud = 0; cloud < 5; cloud++)
                    {
                        var (left, y, thick) = (x + 0.3f + cloud * 0.4f, high + 0.5f + cloud * 0.3f, 0.45f + cloud * 0.14f);
                        parts.Add(new(left, left + 0.5f + cloud * 0.14f, y - thick, y, y + 0.22f, 0));
                    }
                    var hall = Any(2.2f, 3.6f);
                    Block(x + 1, hall, high - 1.6f);
                    Block(x + Any(1.3f, 2.6f), 0.2f, high - 1.9f, 0.85f);
                    x += 1 + hall;
                    break;
                case Far.Peaks:
                    var (half, valley) = (Any(1.1f, 2.2f), ground - 2);
                    Slope(x, half, valley, high + 0.8f);
                    Slope(x + half, half * 0.45f, high + 0.8f, high - 0.7f);
                    Slope(x + half * 1.45f, half * 0.6f, high - 0.7f, valley);
                    x += half * 1.6f;
                    break;
                case Far.Bamboo:
                    const float Stem = 0.6f;
                    Block(x, Stem, high + 1.5f);
                    // A joint is a little wider than the stem.
                    for (var joint = high + Any(0.2f, 0.8f); joint > high - 4; joint -= 1.5f) parts.Add(new(x - 0.07f, x + Stem + 0.07f, joint - 0.45f, joint, joint, 0));
                    for (var leaf = random.Next(3); leaf < 3; leaf += 2)
                    {
                        var y = high + 1.3f - leaf * 0.8f;
                        parts.Add(new(x + Stem, x + 1.9f, y - 0.6f, y, y - 0.5f, 0));
                        parts.Add(new(x - 1.3f, x, y - 0.9f, y - 0.8f, y - 0.3f, 0));
                    }
                    x += Any(2.6f, 5.4f);
                    break;
                case Far.Dunes:
                    var dune = Any(2.4f, 4.6f);
                    Slope(x, dune * 0.6f, ground - 1.4f, high);
                    Slope(x + dune * 0.6f, dune * 0.5f, high, ground - 1.4f);
                    // Here and there a pyramid.
                    if (random.Next(3) == 0)
                    {
                        Slope(x + dune * 0.3f, 1.5f, ground - 0.6f, ground + 1.5f);
                        Slope(x + dune * 0.3f + 1.5f, 1.1f, ground + 1.5f, ground - 0.2f);
                    }
                    x += dune;
                    break;
            }
        }
        return parts;
    }
}
