/*
 * Builds the meshes that lie flat in the middle of a room, and the flags, stands and sand circles
 * of a tournament. Build picks one inlay from the style by number and hands a Sketch to the method
 * that draws it, while BuildTournament picks by category instead. The drawing methods share that
 * one Sketch, whose paint and placement last until the next Paint or At, so the order of calls
 * matters. Flat layers are stacked a few thousandths to hundredths apart, so that a smaller one
 * shows above a larger one instead of lying in the same plane.
 */
namespace View;

/// <summary>Large flat things that lie on the floor and give a room its middle, and what tournaments bring along.</summary>
static class FloorOrnaments
{
    /// <summary>
    /// The number counts from 1 and the style needs at least one inlay, since KindOf takes a
    /// remainder by the length of that list. The ground is lifted before the first placement. A new
    /// Inlay without a case here would give a mesh with nothing drawn on it.
    /// </summary>
    public static Mesh Build(FloorStyle style, string name, int number)
    {
        var sketch = new Sketch(style, name);
        // Above the stones of a meadow.
        if (style.Paving == Paving.Meadow) sketch.Ground = Matrix4x4.CreateTranslation(0, 0.07f, 0);
        sketch.At();
        switch (KindOf(style, number))
        {
            case Inlay.Rug: Rug(sketch); break;
            case Inlay.Compass: Compass(sketch); break;
            case Inlay.Ring: Ring(sketch); break;
            case Inlay.Pool: Pool(sketch); break;
            case Inlay.Bed: Bed(sketch); break;
            case Inlay.Grate: Grate(sketch); break;
            case Inlay.Hatch: Hatch(sketch); break;
            case Inlay.Sand: Sand(sketch); break;
        }
        return sketch.Build();
    }

    /// <summary>
    /// The list repeats: with three inlays, number 4 gives index 3 % 3 = 0, the first again. It is
    /// apart from Build so that the kind can be asked for without making a mesh.
    /// </summary>
    public static Inlay KindOf(FloorStyle style, int number) => style.Inlays[(number - 1) % style.Inlays.Length];

    /// <summary>
    /// The height is that of the upper face: the box is 0.12 thick and its centre lies 0.06 lower.
    /// At height 0.035 it reaches down to -0.085, so its sides vanish in the floor.
    /// </summary>
    static void Flat(Sketch sketch, Color color, float width, float depth, float height, float glow = 0) =>
        sketch.Paint(color, glow).Box(new(0, height - 0.06f, 0), new(width, 0.12f, depth), 1, 0);

    /// <summary>
    /// As with Flat, the height is the upper edge and the body goes 0.12 down from it. Fewer sides
    /// give a visibly cornered disc, which Bed uses for its octagon.
    /// </summary>
    static void Disc(Sketch sketch, Color color, float radius, float height, int sides = 24, float glow = 0) =>
        sketch.Paint(color, glow).Lathe(sides, (radius, height - 0.12f), (radius, height));

    static void Rug(Sketch sketch)
    {
        var style = sketch.Style;
        // Each layer is smaller and a little higher than the one before, so the lower one stays
        // visible as a border. The first two leave a gold edge 0.1 wide all round.
        Flat(sketch, style.Gold, 3.6f, 5, 0.035f);
        Flat(sketch, style.Cloth, 3.4f, 4.8f, 0.045f);
        Flat(sketch, style.Cloth.Shade(-0.28f), 2.8f, 4.2f, 0.052f);
        Flat(sketch, style.Cloth.Shade(0.06f), 2.6f, 4, 0.059f);
        foreach (var z in stackalloc[] { -1.25f, 0, 1.25f })
        {
            // The middle diamond is the larger. The gold square spans heights 0.052 to 0.072 and
            // so breaks through the top layer at 0.059; the dark one inside it keeps the same
            // turned placement and ends at 0.078.
            var size = z == 0 ? 1.3f : 0.7f;
            sketch.Paint(style.Gold).At(new(0, 0.062f, z), new(0, 45, 0)).Box(default, new(size, 0.02f, size), 1, 0);
            sketch.Paint(style.Cloth.Shade(-0.28f)).Box(new(0, 0.006f, 0), new(size * 0.66f, 0.02f, size * 0.66f), 1, 0);
        }
        // Without this the fringe would keep the place and the 45 degree turn of the last diamond.
        sketch.At();
        // Each thread runs from 2.49 to 2.75 along z, so it starts just under the rug's edge at
        // 2.5 and leaves no gap.
        for (var x = -1.7f; x <= 1.7f; x += 0.2f)
            foreach (var end in stackalloc[] { -1, 1 }) sketch.Paint(style.Gold.Shade(0.15f)).Box(new(x, 0.02f, end * 2.62f), new(0.07f, 0.03f, 0.26f), 1, 0);
    }

    static void Compass(Sketch sketch)
    {
        var style = sketch.Style;
        Disc(sketch, style.Trim, 2.5f, 0.02f);
        Disc(sketch, style.Accent.Shade(-0.15f), 2.3f, 0.032f);
        Disc(sketch, style.Floor.Shade(0.1f), 2, 0.042f);
        // Even rays are the four long ones at 0, 90, 180 and 270 degrees, odd ones the short ones
        // between. The long rays lie 0.02 higher, so they cover the short ones where they meet
        // near the centre.
        for (var ray = 0; ray < 8; ray++)
        {
            var isLong = ray % 2 == 0;
            var (length, width) = isLong ? (1.9f, 0.42f) : (1.3f, 0.32f);
            sketch.At(new(0, isLong ? 0.07f : 0.05f, 0), new(0, ray * 45, 0));
            sketch.Paint(isLong ? style.Gold : style.Cloth);
            // A ray is two triangles that share the line from centre to tip; the second is darker,
            // which makes the flat ray look folded. Both list their corners in the same turning
            // order, so that both face up.
            sketch.Shape.Triangle(default, new(-width, 0, width), new(0, 0, length));
            sketch.Paint((isLong ? style.Gold : style.Cloth).Shade(-0.3f));
            sketch.Shape.Triangle(default, new(0, 0, length), new(width, 0, width));
        }
        sketch.At();
        Disc(sketch, style.Trim.Shade(0.1f), 0.36f, 0.085f, 12);
    }

    static void Ring(Sketch sketch)
    {
        var style = sketch.Style;
        Disc(sketch, style.Accent.Shade(-0.2f), 2.4f, 0.03f);
        // Only a band of this disc stays visible, from radius 2.08 to 2.2, because the next one
        // covers the rest. The inner ring below works the same way, with 0.85 and 0.95.
        Disc(sketch, style.Glow, 2.2f, 0.04f, glow: 0.85f);
        Disc(sketch, style.Accent, 2.08f, 0.05f);
        for (var sign = 0; sign < 8; sign++)
        {
            sketch.At(default, new(0, sign * 45, 0));
            sketch.Paint(style.Trim).Box(new(0, 0.05f, 1.62f), new(0.62f, 0.05f, 0.62f), 0.9f, 0.02f);
            // The glowing sign has a random width and depth of at most 0.36, so it stays within
            // its stone of 0.62.
            sketch.Paint(style.Glow, 0.9f).Box(new(0, 0.08f, 1.62f), new(sketch.Any(0.12f, 0.36f), 0.02f, sketch.Any(0.12f, 0.36f)), 1, 0);
        }
        sketch.At();
        Disc(sketch, style.Glow, 0.95f, 0.06f, 16, 0.85f);
        Disc(sketch, style.Floor, 0.85f, 0.07f, 16);
    }

    static void Pool(Sketch sketch)
    {
        var style = sketch.Style;
        const int stones = 14;
        Disc(sketch, style.Water.Shade(-0.2f), 2.1f, 0.05f, 16, 0.2f);
        Disc(sketch, style.Water, 1.7f, 0.058f, 12, 0.25f);
        Disc(sketch, style.Water.Shade(0.2f), 0.9f, 0.064f, 9, 0.25f);
        // Fourteen stones at radius 2.15 have about 0.96 of the circle each, so a width of 0.94
        // nearly closes the ring. Their inner faces lie at 1.99 or less, inside the water's 2.1,
        // so no floor shows between.
        for (var stone = 0; stone < stones; stone++)
        {
            sketch.Paint(sketch.Tone(style.Stone, 0.07f), foot: 0.25f)
                .At(default, new(0, stone * 360f / stones, 0)).Box(new(0, 0.08f, 2.15f + sketch.Any(-0.06f, 0.06f)), new(0.94f, 0.26f + sketch.Any(0, 0.08f), 0.44f), 0.9f, 0.06f);
            sketch.Cover(new(0, 0.24f, 2.17f), new(0.8f, 0, 0.4f));
            // Stones 0, 4, 8 and 12 get a tuft outside the ring. Its place is turned by hand with
            // the stone's angle, as Bed does for its tufts too.
            if (stone % 4 == 0) sketch.Tuft(Vector3.Transform(new(0.2f, 0, 2.5f), Rotations.Euler(0, stone * 360f / stones, 0)), 0.5f, style.Leaf);
        }
        // The two colour tests don't change during the loop, so there are four pads or none. Even
        // a pad in the far corner reaches only 1.56 + 0.24 = 1.8 from the centre and stays clear
        // of the stones.
        for (var pad = 0; pad < 4 && style.Cover != style.Floor && style.Water.B > 0.5f; pad++)
            sketch.Paint(sketch.Tone(style.Leaf, 0.1f)).At(new(sketch.Any(-1.1f, 1.1f), 0.05f, sketch.Any(-1.1f, 1.1f))).Lathe(7, (0.24f, 0), (0.22f, 0.03f));
    }

    static void Bed(Sketch sketch)
    {
        var style = sketch.Style;
        Disc(sketch, Color.Hex("7c5840"), 1.9f, 0.1f, 8);
        for (var side = 0; side < 8; side++)
            sketch.Paint(sketch.Tone(style.Trim, 0.05f), foot: 0.2f).At(default, new(0, side * 45, 0)).Box(new(0, 0.1f, 1.8f), new(1.56f, 0.3f, 0.3f), 0.94f, 0.05f);
        Color[] flowers = [style.Cloth, Color.Hex("fff0d0"), Color.Hex("f0c040"), Color.Hex("a070d8")];
        // The square root spreads the plants evenly, since area grows with the square of the
        // radius, and steps of 137.5 degrees keep them from lining up in spokes. The last lies at
        // about 1.42, inside the frame at 1.65.
        for (var i = 0; i < 22; i++)
        {
            var radius = MathF.Sqrt(i / 22f) * 1.45f;
            var at = Vector3.Transform(new(0, 0.1f, radius), Rotations.Euler(0, i * 137.5f, 0));
            sketch.Tuft(at, 0.34f, style.Leaf);
            // The colour follows the radius, so the flowers form rings: 2, 5, 7 and 8 of them from
            // the middle outwards. The product stays below 3.8, so the index fits the four
            // colours.
            sketch.Paint(flowers[(int)(radius * 2.6f) % 4], 0.12f).At(at + new Vector3(0, 0.34f, 0), new(sketch.Any(-14, 14), i * 40, 0)).Lathe(6, (0.04f, -0.06f), (0.17f, 0.03f), (0.07f, 0.07f));
        }
    }

    static void Grate(Sketch sketch)
    {
        var style = sketch.Style;
        Flat(sketch, style.Cliff.Shade(-0.4f), 4.2f, 4.2f, 0.02f);
        Flat(sketch, style.Water, 3.7f, 3.7f, 0.03f, 1);
        for (var i = 0; i < 6; i++)
            sketch.Paint(Color.Lerp(style.Water, Color.Hex("ffe080"), 0.6f), 1)
                .At(new(sketch.Any(-1.5f, 1.5f), 0.03f, sketch.Any(-1.5f, 1.5f)), new(0, sketch.Any(0, 60), 0)).Lathe(7, (0.42f, 0), (0.38f, 0.01f));
        // The patches before were each placed at random; the bars need the centre again.
        sketch.At();
        // Bars along x end 0.02 lower than those along z, so the crossings don't share an upper
        // face. Both reach 1.9, under the frame whose inner edge is at 1.81.
        for (var bar = -3; bar <= 3; bar++)
        {
            sketch.Paint(style.Trim.Shade(-0.4f)).Box(new(bar * 0.56f, 0.07f, 0), new(0.13f, 0.1f, 3.8f), 1, 0.02f);
            sketch.Paint(style.Trim.Shade(-0.46f)).Box(new(0, 0.06f, bar * 0.56f), new(3.8f, 0.08f, 0.13f), 1, 0.02f);
        }
        for (var side = 0; side < 4; side++) sketch.Paint(style.Trim).At(default, new(0, side * 90, 0)).Box(new(0, 0.07f, 1.96f), new(4.2f, 0.18f, 0.3f), 1, 0.05f);
    }

    static void Hatch(Sketch sketch)
    {
        var style = sketch.Style;
        for (var board = -3; board <= 3; board++) sketch.Paint(sketch.Tone(style.Wood.Shade(0.06f), 0.07f)).At().Box(new(board * 0.46f, 0.07f, 0), new(0.42f, 0.14f, 3.2f), 1, 0.03f);
        for (var side = 0; side < 4; side++) sketch.Paint(style.Trim).At(default, new(0, side * 90, 0)).Box(new(0, 0.1f, 1.66f), new(3.6f, 0.22f, 0.28f), 1, 0.04f);
        foreach (var z in stackalloc[] { -0.8f, 0.8f }) sketch.Paint(style.Gold.Shade(-0.25f)).At().Box(new(0, 0.15f, z), new(3.2f, 0.05f, 0.2f), 1, 0.01f);
        // A coil of rope on top.
        for (var coil = 0; coil < 3; coil++)
            sketch.Paint(Color.Hex("d0b480").Shade(coil * 0.05f))
                .At(new(0.7f, 0.16f + coil * 0.1f, 0.1f)).Lathe(12, (0.42f - coil * 0.04f, 0), (0.5f - coil * 0.04f, 0.05f), (0.42f - coil * 0.04f, 0.1f));
    }

    static void Sand(Sketch sketch)
    {
        var style = sketch.Style;
        var sand = Color.Hex("e8dcc0");
        // Rings go from wide to narrow, each 0.008 higher than the last, and alternate in shade
        // like raked sand.
        for (var ring = 0; ring < 7; ring++) Disc(sketch, sand.Shade(ring % 2 == 0 ? 0 : -0.08f), 2.3f - ring * 0.26f, 0.03f + ring * 0.008f, 20);
        for (var side = 0; side < 12; side++) sketch.Paint(sketch.Tone(style.Accent), foot: 0.2f).At(default, new(0, side * 30, 0)).Box(new(0, 0.06f, 2.36f), new(1.2f, 0.18f, 0.2f), 0.95f, 0.04f);
        sketch.Rock(new(0, 0.05f, 0), 0.62f, style.Accent.Shade(-0.1f)).Rock(new(0.62f, 0.05f, 0.3f), 0.34f, style.Accent).Rock(new(-0.3f, 0.05f, 0.62f), 0.26f, style.Accent.Shade(0.06f));
    }

    /// <summary>Flags, stands and sand: the same in every theme.</summary>
    public static Mesh BuildTournament(FloorStyle style, string name, string category, int number)
    {
        var sketch = new Sketch(style, name);
        // Number 1 is the red side and any other number the blue one. Wood and gold still come
        // from the style.
        var (cloth, other) = number == 1 ? (Color.Hex("d83c40"), Color.Hex("f4e8d0")) : (Color.Hex("3068c8"), Color.Hex("f0c040"));
        sketch.At();
        if (category.StartsWith("TournamentFlag"))
        {
            var size = category.EndsWith("2B") ? 1.5f : 1;
            sketch.Paint(style.Wood, foot: 0.2f).At(default, default, size).Lathe(6, (0.26f, 0), (0.08f, 0.14f), (0.05f, 2.9f));
            sketch.Paint(style.Gold).Ball(new(0, 2.95f, 0), new(0.11f), 6, 4);
            // The quarter turn swings the cloth, which is drawn in x and y, round to z. The scale
            // has to be given again, because each At sets the whole placement: at 1.5 the pole's
            // top is at 4.35.
            sketch.Paint(cloth, foot: 0.2f).At(default, new(0, 90, 0), size);
            sketch.Shape.Plate(0.05f, 0.02f, new(0.03f, 1.7f), new(0.03f, 2.8f), new(0.95f, 2.68f), new(1.15f, 2.2f), new(0.95f, 1.8f));
            sketch.Paint(other).Ball(new(0.5f, 2.25f, 0), new(0.22f, 0.22f, 0.06f), 8, 4);
        }
        else if (category == "TournamentStand1B")
        {
            // The steps' tops lie at 0.35, 0.89 and 1.43. Each is 0.56 deep at a spacing of 0.55,
            // so they overlap slightly.
            for (var step = 0; step < 3; step++)
                sketch.Paint(sketch.Tone(style.Wood.Shade(step * 0.06f)), foot: 0.2f).Box(new(step * 0.55f - 0.5f, step * 0.36f + 0.1f, 0), new(0.56f, 0.5f + step * 0.36f, 2.7f), 1, 0.03f);
            // It stands beside the floor, on piles.
            for (var pile = 0; pile < 4; pile++)
                sketch.Paint(style.Wood.Shade(-0.3f)).Bar(new(pile % 2 * 1.1f - 0.5f, 0, pile / 2 * 2.2f - 1.1f), new(pile % 2 * 1.1f - 0.5f, -5, pile / 2 * 2.2f - 1.1f), 0.14f);
            for (var post = -1; post <= 1; post += 2) sketch.Paint(other).Bar(new(0.92f, 0, post * 1.32f), new(0.92f, 2, post * 1.32f), 0.07f);
            // Six stripes of 0.44 fill the space from -1.32 to 1.32, just between the two posts.
            for (var stripe = 0; stripe < 6; stripe++) sketch.Paint(stripe % 2 == 0 ? cloth : other).Box(new(0.92f, 1.4f, stripe * 0.44f - 1.1f), new(0.05f, 0.6f, 0.44f), 1, 0);
        }
        else
        {
            // What is neither a flag nor this stand ends here, so an unknown category gives a sand
            // circle too.
            Disc(sketch, other.Shade(-0.1f), 2.5f, 0.03f);
            Disc(sketch, cloth, 2.3f, 0.04f);
            Disc(sketch, Color.Hex("e8d0a0"), 2, 0.05f);
            for (var side = 0; side < 8; side++) sketch.Paint(side % 2 == 0 ? cloth : other).At(new(0, 0.055f, 0), new(0, side * 45, 0)).Box(new(0, 0, 1), new(0.3f, 0.02f, 0.7f), 0.6f, 0);
        }
        return sketch.Build();
    }
}
