/*
 * Lays out an island in the constructor and paints that layout later, on demand. The layout runs
 * in a fixed order: the landmark's spot, the circles that make up the ground, the path of the
 * roads, then plants and rocks, since later steps read what earlier ones stored. Painting only
 * reads these fields, on a pool thread, and works upwards from the cliff over the roads to the
 * things that stand there. The static sprites for sky, haze and islets need no Land, only a
 * country.
 */
using SkiaSharp;

namespace View;

/// <summary>
/// The land that a map lies on: an island around all its places, with roads between them, what grows there, and the landmark
/// to which the way leads. Points are counted from the upper left.
/// </summary>
sealed class Land
{
    const float Shore = 196, RoadShore = 128, Cliff = 84, LandmarkSize = 430;
    /// <summary>
    /// Clear distances for IsFree. RoadRoom has to stay above 31, half of the widest road stroke,
    /// or things would stand on the road.
    /// </summary>
    const float PlaceRoom = 132, RoadRoom = 74, LandmarkRoom = 205;

    readonly Country m_country;
    readonly string m_landmark;
    readonly Vector2 m_landmarkAt;
    readonly IReadOnlyList<Vector2> m_places;
    readonly IReadOnlyList<Vector2[]> m_roads;
    readonly SKPath m_ground, m_ways;
    /// <summary>
    /// The circles of which m_ground consists. Blob adds to both together, so that IsFree can test
    /// a point against circles instead of a path.
    /// </summary>
    readonly List<(Vector2 Place, float Radius)> m_blobs = [];
    /// <summary>
    /// Place is the foot of the thing, not its middle, and Size the side of its square box.
    /// </summary>
    readonly List<(Vector2 Place, float Size, Drawing Thing)> m_things = [];
    /// <summary>
    /// Raise and then Plant draw from this one sequence, so one more or one less draw in Raise also
    /// changes what Plant gets for the same seed.
    /// </summary>
    readonly Random m_random;

    public Land(string dungeon, Vector2 size, IReadOnlyList<Vector2> places, IReadOnlyList<Vector2[]> roads, Vector2 goal, int seed)
    {
        (m_landmark, m_country) = PlaceIcons.FindDungeon(dungeon);
        (Size, m_places, m_roads, m_random) = (size, places, roads, new(seed));
        // Needs m_places, and has to come before Raise, which puts ground under the landmark, and
        // Plant, which keeps clear of it.
        m_landmarkAt = FindLandmark(goal, size);
        m_ground = Raise();
        m_ways = Pave();
        Plant(size);
    }

    public Vector2 Size { get; }

    /// <summary>So far on each side its shore may reach out.</summary>
    public static readonly Vector2 Beyond = new(230, 90);

    /// <summary>
    /// The margin counts on both sides: a land of 1000 by 2000 is painted as 1460 by 2180.
    /// </summary>
    public Vector2 PaintedSize => Size + 2 * Beyond;

    /// <summary>Its pixels. It is too large for the shared textures, and takes longer than a frame.</summary>
    public Task<byte[]> Paint(int width, int height) => Task.Run(() => Atlas.Draw(width, height, canvas =>
    {
        canvas.Scale(width / PaintedSize.X, height / PaintedSize.Y);
        canvas.Translate(Beyond.X, Beyond.Y);
        Draw(canvas);
    }));

    /// <summary>What lies around the island, from one end of the window to the other.</summary>
    public static Sprite Around(string dungeon) => Around(PlaceIcons.FindDungeon(dungeon).Country);

    public static Sprite Around(Country country)
    {
        var (high, low) = (HighSky(country), Palette.Mix(country.Sky, Palette.Deep, 0.68f));
        return new("around a land", new(414, 736), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 736), [high, low], SKShaderTileMode.Clamp) };
            canvas.DrawRect(0, 0, 414, 736, paint);
            using var wave = new SKPaint { IsAntialias = true, Color = Palette.Mix(country.Sky, SKColors.White, 0.35f).WithAlpha(26), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.2f) };
            var random = new Random(7);
            for (var i = 0; i < 90; i++) canvas.DrawRoundRect(random.Next(-30, 414), random.Next(0, 736), 14 + random.Next(34), 3.4f, 1.7f, 1.7f, wave);
        }) { IsSoft = true };
    }

    /// <summary>
    /// Around begins its gradient with this colour and Haze fades out from it; if the two differed,
    /// the haze would show as a band against the sky.
    /// </summary>
    static SKColor HighSky(Country country) => Palette.Mix(country.Sky, Palette.Deep, 0.3f);

    /// <summary>Out of it comes what lies farther up, and not from under the map's title.</summary>
    public static Sprite Haze(string dungeon) => Haze(PlaceIcons.FindDungeon(dungeon).Country);

    public static Sprite Haze(Country country) => new("haze over a land", new(8, 128), canvas =>
    {
        var sky = HighSky(country);
        using var paint = new SKPaint { Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, 128), [sky, sky.WithAlpha(0)], SKShaderTileMode.Clamp) };
        canvas.DrawRect(0, 0, 8, 128, paint);
    }) { IsSoft = true };

    /// <summary>Nobody lives there: for the sides of wide windows.</summary>
    public static Sprite Islet(string dungeon, int kind) => Islet(PlaceIcons.FindDungeon(dungeon).Country, kind);

    public static Sprite Islet(Country country, int kind)
    {
        var islet = PlaceIcons.Islet(country, kind);
        return new($"islet {kind}", new(islet.Width, islet.Height), canvas => Icons.Draw(canvas, islet, new(0, 0, islet.Width, islet.Height))) { IsDrawnAside = true };
    }

    /// <summary>Beyond the last place, where nothing else stands.</summary>
    Vector2 FindLandmark(Vector2 goal, Vector2 size)
    {
        // Steps are tried in order of preference, straight up first, and the first one farther
        // than 250 from all places wins. The distance is measured after Inside has moved the
        // point, because that may push it back towards a place. If none fits, the spot straight up
        // is taken all the same.
        foreach (var step in new Vector2[] { new(0, -300), new(290, -150), new(-290, -150), new(300, 60), new(-300, 60), new(0, 300) })
        {
            var at = Inside(goal + step);
            if (m_places.All(place => Vector2.Distance(place, at) > 250)) return at;
        }
        return Inside(goal + new Vector2(0, -300));

        // Keeps half the landmark and 16 more within the width, so X stays from 231 to size.X -
        // 231. Math.Clamp throws when the lower bound exceeds the upper, so a land must be at
        // least 462 wide. Y is left as it is.
        Vector2 Inside(Vector2 at) => at with { X = Math.Clamp(at.X, LandmarkSize / 2 + 16, size.X - LandmarkSize / 2 - 16) };
    }

    SKPath Raise()
    {
        using var outline = new SKPathBuilder();
        foreach (var place in m_places) Bay(place, Shore);
        Bay(m_landmarkAt, Shore + 24);
        // Circles 60 apart with radii from 128 to 161 overlap into one strip. A stretch of 130
        // gets them at 0, 60 and 120; one of length 0 gets none, so at / length never divides by
        // zero.
        foreach (var road in m_roads)
            for (var i = 1; i < road.Length; i++)
                for (float at = 0, length = Vector2.Distance(road[i - 1], road[i]); at < length; at += 60) Blob(Vector2.Lerp(road[i - 1], road[i], at / length), RoadShore + m_random.Next(34));
        return outline.Detach();

        // Capes and bays, so that nobody sees the circles.
        void Bay(Vector2 place, float radius)
        {
            Blob(place, radius - 14);
            for (var cape = 0; cape < 5; cape++)
            {
                // Each cape gets a random angle within its own fifth of the turn, so the five
                // cannot all gather on one side.
                var (sin, cos) = MathF.SinCos((cape + m_random.NextSingle()) * MathF.Tau / 5);
                Blob(place + new Vector2(cos, sin) * (80 + m_random.Next(44)), 96 + m_random.Next(34));
            }
        }

        void Blob(Vector2 place, float radius)
        {
            m_blobs.Add((place, radius));
            outline.AddCircle(place.X, place.Y, radius);
        }
    }

    SKPath Pave()
    {
        using var ways = new SKPathBuilder();
        foreach (var road in m_roads)
        {
            // A road needs at least one point here; with just one it leaves no line.
            ways.MoveTo(road[0].X, road[0].Y);
            for (var i = 1; i < road.Length; i++) ways.LineTo(road[i].X, road[i].Y);
        }
        return ways.Detach();
    }

    void Plant(Vector2 size)
    {
        var plant = One(m_country.Plant, m_country.PlantTints);
        var rock = One("rock", Tints.Of(m_country.Rock));
        // Up to attempt 1600 plants are tried, then 299 times a rock. If 90 plants find room
        // before that, the loop ends and there are no rocks.
        for (var attempt = 0; attempt < 1900 && m_things.Count < 90; attempt++)
        {
            var place = new Vector2(m_random.NextSingle() * size.X, m_random.NextSingle() * size.Y);
            // Rocks find room anywhere, so they come last.
            var isRock = attempt > 1600;
            var wide = isRock ? 54 + m_random.Next(24) : 96 + m_random.Next(52);
            if (!IsFree(place, wide / 2)) continue;
            m_things.Add((place, wide, isRock ? rock : plant));
        }
        // Added after the loop, so it neither counts towards the 90 nor blocks others by the
        // spacing rule for things; LandmarkRoom does that. The foot lies 0.36 of the size below
        // m_landmarkAt and the box begins 0.86 above the foot, which centres the box on
        // m_landmarkAt.
        m_things.Add((m_landmarkAt + new Vector2(0, LandmarkSize * 0.36f), LandmarkSize, One("land-" + m_landmark, m_country.Wall)));
        // Things are drawn in this order, so what stands farther down the map covers what is
        // behind it.
        m_things.Sort((one, other) => one.Place.Y.CompareTo(other.Place.Y));
    }

    /// <summary>
    /// The foot must lie well inside a single circle, not just on the joined ground. Because things
    /// rise upwards from their foot, a strip below each place stays free too, or they would hide
    /// it: with a radius of 60 it reaches 132 + 96 = 228 down. Two things of size 120 may come as
    /// near as 98.4, so their boxes can overlap a little.
    /// </summary>
    bool IsFree(Vector2 place, float radius) =>
        m_blobs.Exists(blob => Vector2.Distance(blob.Place, place) < blob.Radius - radius * 0.9f)
        && m_places.All(other => Vector2.Distance(other, place) > PlaceRoom && !(MathF.Abs(other.X - place.X) < PlaceRoom && place.Y > other.Y && place.Y < other.Y + PlaceRoom + radius * 1.6f))
        && Vector2.Distance(m_landmarkAt, place) > LandmarkRoom + radius
        && m_things.TrueForAll(thing => Vector2.Distance(thing.Place, place) > (thing.Size / 2 + radius) * 0.82f)
        && m_roads.All(road => Enumerable.Range(1, road.Length - 1).All(i => DistanceTo(road[i - 1], road[i], place) > RoadRoom));

    static float DistanceTo(Vector2 from, Vector2 to, Vector2 place)
    {
        var way = to - from;
        // Projects the place onto the road and holds the result between its ends: from 0, 0 to
        // 100, 0, the place 130, 40 gives 1.3, held to 1, so the distance is 50. The Max avoids a
        // division by zero when both ends coincide.
        return Vector2.Distance(place, from + way * Math.Clamp(Vector2.Dot(place - from, way) / MathF.Max(1, way.LengthSquared()), 0, 1));
    }

    static Drawing One(string piece, Tints? tints) => new Drawing().Place(piece, 64, 64, tints: tints);

    void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
        DrawGround(canvas, paint);
        DrawWays(canvas, paint);
        foreach (var (place, size, thing) in m_things)
        {
            // A thing stands with its foot at its place.
            var box = SKRect.Create(place.X - size / 2, place.Y - size * 0.86f, size, size);
            Fill(paint, new SKColor(0x10, 0x18, 0x38, 0x48));
            canvas.DrawOval(place.X, place.Y + size * 0.04f, size * 0.36f, MathF.Min(size * 0.12f, 22), paint);
            Icons.Draw(canvas, thing, box);
        }
    }

    void DrawGround(SKCanvas canvas, SKPaint paint)
    {
        var (ink, rim) = (Palette.Mix(m_country.Rock, Palette.Deep, 0.72f), Palette.Mix(m_country.Ground, Palette.Deep, 0.24f));
        Stroke(paint, SKColors.White.WithAlpha(34), 74);
        Put(Cliff);
        Stroke(paint, ink, 18);
        // The ink goes down at all depths before any rock, so that the fills afterwards cover its
        // inner half and the outlines of the single circles, leaving 9 around the whole.
        for (var down = Cliff; down >= 0; down -= 12) Put(down);
        // From the bottom up, each slice covers the one below but for its lowest 12. The rock is
        // mixed half with Deep at the bottom and about 0.16 at the top.
        for (var down = Cliff; down > 0; down -= 12)
        {
            Fill(paint, Palette.Mix(m_country.Rock, Palette.Deep, 0.1f + 0.4f * down / Cliff));
            Put(down);
        }
        Fill(paint, rim);
        Put(0);
        canvas.Save();
        canvas.ClipPath(m_ground, antialias: true);
        Fill(paint, m_country.Ground);
        // Moved up by 14 within the clip, the ground leaves a strip of the rim along its lower
        // edges.
        Put(-14);
        // A generator of its own, seeded alike each time, so that painting again gives the same
        // patches and leaves m_random alone.
        var random = new Random(m_places.Count);
        foreach (var (place, radius) in m_blobs)
        {
            Fill(paint, Palette.Mix(m_country.Ground, random.Next(3) == 0 ? Palette.Deep : SKColors.White, 0.07f).WithAlpha(0x90));
            canvas.DrawOval(place.X + random.Next(-90, 90), place.Y + random.Next(-90, 90), radius * 0.42f, radius * 0.2f, paint);
        }
        canvas.Restore();

        void Put(float down)
        {
            canvas.Save();
            canvas.Translate(0, down);
            canvas.DrawPath(m_ground, paint);
            canvas.Restore();
        }
    }

    void DrawWays(SKCanvas canvas, SKPaint paint)
    {
        var sand = Palette.Mix(m_country.Ground, new SKColor(0xf4, 0xdc, 0xa4), 0.72f);
        using var round = SKPathEffect.CreateCorner(90);
        paint.PathEffect = round;
        Stroke(paint, Palette.Mix(m_country.Ground, Palette.Deep, 0.45f), 62);
        canvas.DrawPath(m_ways, paint);
        // Narrower than the stroke beneath by 14, which leaves a dark border of 7 on each side.
        Stroke(paint, sand, 48);
        canvas.DrawPath(m_ways, paint);
        // The inner effect works first: corners are rounded, then the rounded line is dashed. With
        // round caps a dash of 2 at width 16 becomes a mark 18 long, one every 48.
        using var steps = SKPathEffect.CreateCompose(SKPathEffect.CreateDash([2, 46], 0), round);
        paint.PathEffect = steps;
        Stroke(paint, Palette.Mix(sand, Palette.Deep, 0.22f), 16);
        canvas.DrawPath(m_ways, paint);
        // The same paint goes on to draw the shadows of the things, and both effects are disposed
        // when this method ends.
        paint.PathEffect = null;
    }

    static void Fill(SKPaint paint, SKColor color) => (paint.Style, paint.Color) = (SKPaintStyle.Fill, color);
    static void Stroke(SKPaint paint, SKColor color, float width) => (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, color, width);
}
