/*
 * Builds the small breakable things that stand about: groups of crates, jars and the like, and a
 * richer jar or chest. Build places two or three things in one mesh through Draw, which knows
 * every kind and can put it at any spot and size in a given Sketch. BuildSpecial doesn't use Draw
 * and models its two things itself. Draw sets one placement for the whole thing; kinds that need
 * another one while drawing must work in the given spot, turn and size again.
 */
namespace View;

/// <summary>Small things that stand around and break: boxes, jars, sacks, and what holds the light.</summary>
static class FloorThings
{
    /// <summary>A few things together, so that no two corners of a floor look alike.</summary>
    public static Mesh Build(FloorStyle style, string name, int number)
    {
        // The second kind is the next in the style's list, and the same one if the list has a
        // single entry. Odd numbers give two of the first and a small second, even ones a single
        // first and a larger second. With three kinds, number 3 gives two of the third and one of
        // the first. The list must not be empty and numbers count from 1.
        var sketch = new Sketch(style, name);
        var main = style.Small[(number - 1) % style.Small.Length];
        var other = style.Small[number % style.Small.Length];
        Draw(sketch, main, new(-0.16f, 0, 0.1f), 1);
        if (number % 2 == 1) Draw(sketch, main, new(0.62f, 0, -0.25f), 0.8f);
        Draw(sketch, other, new(0.38f, 0, 0.66f), number % 2 == 1 ? 0.66f : 0.85f);
        return sketch.Build();
    }

    /// <summary>Richer things: a jar of gold, a chest that is not locked.</summary>
    public static Mesh BuildSpecial(FloorStyle style, string name, int number)
    {
        var sketch = new Sketch(style, name);
        // Only number 1 is the jar with coins; every other number gives the chest.
        if (number == 1)
        {
            sketch.Paint(style.Cloth, foot: 0.3f).At().Lathe(9, (0.24f, 0), (0.46f, 0.35f), (0.44f, 0.62f), (0.24f, 0.82f), (0.3f, 0.94f));
            // The bands are slightly wider than the jar at their height, or they would vanish
            // inside it.
            sketch.Paint(style.Gold, 0.1f).Lathe(9, (0.47f, 0.38f), (0.49f, 0.46f), (0.47f, 0.54f)).Lathe(9, (0.3f, 0.92f), (0.33f, 0.98f), (0.24f, 1));
            // Each coin gets its own place and a tilt of up to 15 degrees, so they look dropped.
            // This changes the placement, so the jar has to be drawn before.
            for (var coin = 0; coin < 9; coin++)
                sketch.Paint(style.Gold.Shade(sketch.Any(0, 0.2f)), 0.15f)
                    .At(new(sketch.Any(-0.7f, 0.7f), 0.03f, sketch.Any(-0.7f, 0.7f)), new(sketch.Any(-15, 15), 0, sketch.Any(-15, 15))).Lathe(7, (0.09f, 0), (0.09f, 0.035f));
            return sketch.Build();
        }
        var wood = style.Wood;
        sketch.Paint(wood, foot: 0.3f).At().Box(new(0, 0.27f, 0), new(0.72f, 0.5f, 1.04f), 1, 0.04f);
        // The lid is a ten-sided roller laid along z by the turn of 90 degrees. Its axis is at the
        // upper edge of the box, so the lower half is hidden within and the upper half forms the
        // round lid.
        sketch.Paint(wood.Shade(0.1f)).At(new(0.02f, 0.52f, 0), new(90, 0, 0)).Lathe(10, (0.35f, -0.51f), (0.35f, 0.51f));
        foreach (var z in stackalloc[] { -0.36f, 0.36f })
        {
            sketch.Paint(style.Gold).At().Box(new(0, 0.27f, z), new(0.78f, 0.54f, 0.12f), 1, 0.02f);
            // The hoop over the lid keeps the gold paint. Its radius is 0.035 more than the lid's,
            // close to the 0.03 by which the band below stands out from the box.
            sketch.At(new(0.02f, 0.52f, z), new(90, 0, 0)).Lathe(10, (0.385f, -0.06f), (0.385f, 0.06f));
        }
        sketch.Paint(style.Gold.Shade(0.1f), 0.1f).At().Box(new(-0.38f, 0.5f, 0), new(0.1f, 0.24f, 0.2f), 0.9f, 0.02f);
        return sketch.Build();
    }

    /// <summary>
    /// The spot is the foot of the thing on the ground, and the turn is random within 35 degrees to
    /// either side. The cases share one scope, so a local name declared in one of them, such as
    /// wood or cloth, can't be declared again in another. A kind without a case draws nothing.
    /// </summary>
    public static void Draw(Sketch sketch, Small kind, Vector3 at, float size)
    {
        var style = sketch.Style;
        var turn = new Vector3(0, sketch.Any(-35, 35), 0);
        sketch.At(at, turn, size);
        switch (kind)
        {
            case Small.Crate:
                var (wood, dark) = (sketch.Tone(style.Wood.Shade(0.1f)), style.Wood.Shade(-0.25f));
                sketch.Paint(wood, foot: 0.25f).Box(new(0, 0.4f, 0), new(0.74f, 0.74f, 0.74f), 1, 0);
                sketch.Paint(dark);
                // Draws the eight level edges, two for each pass; the next loops add the four
                // upright ones, which makes all twelve edges of the cube.
                foreach (var side in stackalloc[] { -1, 1 })
                    foreach (var y in stackalloc[] { 0.06f, 0.74f })
                        sketch.Box(new(0.37f * side, y, 0), new(0.11f, 0.13f, 0.86f), 1, 0.02f).Box(new(0, y, 0.37f * side), new(0.86f, 0.13f, 0.11f), 1, 0.02f);
                foreach (var x in stackalloc[] { -0.37f, 0.37f })
                    foreach (var z in stackalloc[] { -0.37f, 0.37f }) sketch.Box(new(x, 0.4f, z), new(0.13f, 0.8f, 0.13f), 1, 0.02f);
                sketch.Cover(new(0, 0.84f, 0), new(0.8f, 0, 0.8f));
                break;
            case Small.Barrel or Small.Keg:
                // A keg is a barrel in the colour of the cloth, without the variation in tone that
                // the wood gets.
                var tint = kind == Small.Keg ? style.Cloth : sketch.Tone(style.Wood.Shade(0.04f));
                sketch.Paint(tint, foot: 0.2f).Lathe(9, (0.32f, 0), (0.41f, 0.3f), (0.41f, 0.6f), (0.32f, 0.9f));
                sketch.Paint(style.Wood.Shade(0.2f)).Lathe(9, (0.28f, 0.88f), (0.27f, 0.915f));
                foreach (var y in stackalloc[] { 0.16f, 0.66f }) sketch.Paint(style.Gold.Shade(-0.3f)).Lathe(9, (0.385f, y), (0.425f, y + 0.05f), (0.385f, y + 0.1f));
                break;
            case Small.Urn:
                var clay = sketch.Tone(sketch.OneOf(style.Cloth, style.Trim, style.Wall.Shade(0.1f)));
                sketch.Paint(clay, foot: 0.3f).Lathe(9, (0.2f, 0), (0.4f, 0.34f), (0.38f, 0.6f), (0.18f, 0.84f), (0.17f, 0.94f), (0.27f, 1.02f));
                // A dark disc just above the rim's height, narrower than the rim, passes for the
                // opening, so no inside has to be modelled.
                sketch.Paint(clay.Shade(-0.55f)).Lathe(9, (0.2f, 1.02f), (0.18f, 1.025f));
                sketch.Paint(style.Gold).Lathe(9, (0.405f, 0.42f), (0.42f, 0.47f), (0.405f, 0.52f));
                break;
            case Small.Pot:
                var pot = sketch.Tone(Color.Hex("c07048"));
                sketch.Paint(pot, foot: 0.3f).Lathe(8, (0.26f, 0), (0.4f, 0.46f), (0.44f, 0.46f), (0.44f, 0.58f), (0.34f, 0.58f));
                sketch.Paint(style.Cliff.Shade(-0.3f)).Lathe(8, (0.34f, 0.5f), (0.3f, 0.54f));
                // The spot and size are worked in by hand here, as for the ice below. The turn can
                // be left out because the tufts stand on the pot's axis.
                for (var leaf = 0; leaf < 3; leaf++) sketch.Tuft(at + new Vector3(0, 0.52f * size, 0), 0.5f * size, style.Leaf);
                break;
            case Small.Sack:
                var cloth = sketch.Tone(Color.Hex("c8a878"));
                sketch.Paint(cloth, foot: 0.35f).Lathe(8, (0.36f, 0), (0.44f, 0.2f), (0.34f, 0.52f), (0.12f, 0.68f), (0.22f, 0.84f));
                sketch.Paint(style.Cloth).Lathe(8, (0.15f, 0.64f), (0.17f, 0.68f), (0.15f, 0.72f));
                break;
            case Small.Basket:
                sketch.Paint(sketch.Tone(Color.Hex("c89850")), foot: 0.3f).Lathe(9, (0.3f, 0), (0.42f, 0.42f), (0.46f, 0.42f), (0.46f, 0.5f), (0.36f, 0.5f));
                // Fruits lie at most 0.31 from the axis, and with their radius of 0.12 they stay
                // within the outer rim of 0.46.
                for (var fruit = 0; fruit < 6; fruit++)
                    sketch.Paint(sketch.OneOf(Color.Hex("e05038"), Color.Hex("f0a030"), Color.Hex("88b838"))).Ball(new(sketch.Any(-0.22f, 0.22f), 0.52f, sketch.Any(-0.22f, 0.22f)), new(0.12f), 6, 4);
                break;
            case Small.Bones:
                var bone = Color.Hex("e8dcc4");
                sketch.Paint(bone, foot: 0.2f).Ball(new(0, 0.26f, 0), new(0.27f, 0.25f, 0.3f), 8, 5).Box(new(0, 0.09f, 0.17f), new(0.28f, 0.14f, 0.2f), 0.9f, 0.03f);
                sketch.Paint(Color.Hex("3c2c34")).Ball(new(-0.1f, 0.25f, 0.25f), new(0.07f), 5, 3).Ball(new(0.1f, 0.25f, 0.25f), new(0.07f), 5, 3);
                // Each long bone runs from x to 0.7 of x, so the two lean towards each other at
                // the far end. The balls at both ends are the joints.
                foreach (var x in stackalloc[] { -0.36f, 0.4f })
                    sketch.Paint(bone.Shade(-0.06f)).Bar(new(x, 0.06f, -0.3f), new(x * 0.7f, 0.06f, 0.35f), 0.055f).Ball(new(x, 0.07f, -0.32f), new(0.1f), 5, 3)
                        .Ball(new(x * 0.7f, 0.07f, 0.38f), new(0.1f), 5, 3);
                break;
            case Small.Books:
                for (var book = 0; book < 5; book++)
                {
                    // Each book starts from the thing's own spot and turn, so the random shifts
                    // don't add up along the pile. The height is multiplied by the size because
                    // the spot itself isn't scaled: at size 0.8 the fifth book lies at (0.08 +
                    // 0.6) * 0.8 = 0.544.
                    sketch.At(at + new Vector3(sketch.Any(-0.05f, 0.05f), (0.08f + book * 0.15f) * size, 0), turn + new Vector3(0, sketch.Any(-25, 25), 0), size);
                    sketch.Paint(sketch.OneOf(style.Cloth, style.Accent, Color.Hex("3c8c88"), Color.Hex("b05838"))).Box(default, new(0.62f, 0.14f, 0.46f), 1, 0.02f);
                    // The pages are moved by 0.02 in x and z, so they peep out of the cover on two
                    // sides and stay hidden on the others, where the spine would be.
                    sketch.Paint(Color.Hex("f0e4c8")).Box(new(0.02f, 0, 0.02f), new(0.6f, 0.09f, 0.46f), 1, 0);
                }
                break;
            case Small.Pumpkin:
                // Six balls stand on a circle of 0.17, as far from each other as from the centre,
                // and overlap into one ribbed body. An even count keeps the two shades alternating
                // all the way round.
                for (var rib = 0; rib < 6; rib++)
                {
                    var (sin, cos) = MathF.SinCos(rib * MathF.Tau / 6);
                    sketch.Paint(Color.Hex("ec8c30").Shade(rib % 2 * 0.1f), foot: 0.35f).Ball(new(cos * 0.17f, 0.27f, sin * 0.17f), new(0.24f, 0.28f, 0.24f), 6, 4);
                }
                sketch.Paint(style.Leaf.Shade(-0.1f)).Bar(new(0, 0.5f, 0), new(0.07f, 0.7f, 0), 0.06f, 0.04f);
                break;
            case Small.Coral:
                for (var arm = 0; arm < 6; arm++)
                {
                    // All arms start at the same point on the ground; the ball is thicker than the
                    // arm's end of 0.09 and rounds it off.
                    Vector3 tip = new(sketch.Any(-0.42f, 0.42f), sketch.Any(0.5f, 1), sketch.Any(-0.42f, 0.42f));
                    sketch.Paint(sketch.OneOf(Color.Hex("f07878"), Color.Hex("f0a068"), Color.Hex("c868b0")).Shade(sketch.Any(0, 0.1f)), 0.1f, 0.4f)
                        .Bar(default, tip, 0.14f, 0.09f).Ball(tip, new(0.13f), 6, 4);
                }
                break;
            case Small.Cask:
                // Wine lies on its side.
                sketch.Paint(style.Wood.Shade(-0.2f)).Box(new(0, 0.1f, -0.26f), new(0.7f, 0.2f, 0.12f), 1, 0.02f).Box(new(0, 0.1f, 0.26f), new(0.7f, 0.2f, 0.12f), 1, 0.02f);
                // The bearers had to be drawn first, in the upright placement. From here the
                // cask's length runs level, with its axis 0.5 up; at a radius of 0.4 it comes down
                // to 0.1 and so rests in the bearers, whose tops are at 0.2.
                sketch.At(at + new Vector3(0, 0.5f * size, 0), turn + new Vector3(90, 0, 0), size);
                sketch.Paint(sketch.Tone(style.Wood.Shade(0.08f))).Lathe(10, (0.3f, -0.52f), (0.4f, -0.2f), (0.4f, 0.2f), (0.3f, 0.52f), (0, 0.52f));
                foreach (var y in stackalloc[] { -0.4f, -0.05f, 0.3f }) sketch.Paint(style.Gold.Shade(-0.2f)).Lathe(10, (0.37f, y), (0.425f, y + 0.05f), (0.37f, y + 0.1f));
                // Only the end at 0.52 gets the wine-red lid.
                sketch.Paint(Color.Hex("8c2048")).Lathe(8, (0.2f, 0.52f), (0.18f, 0.55f), (0, 0.55f));
                break;
            case Small.Coal:
                sketch.Paint(Color.Hex("7c8894"), foot: 0.3f).Lathe(9, (0.28f, 0), (0.44f, 0.62f), (0.48f, 0.62f), (0.48f, 0.7f), (0.38f, 0.7f));
                sketch.Paint(style.Gold.Shade(-0.1f)).Lathe(9, (0.36f, 0.26f), (0.4f, 0.31f), (0.38f, 0.36f));
                // Lumps 0, 3 and 6 glow, the other five are dark.
                for (var lump = 0; lump < 8; lump++)
                    sketch.Paint(lump % 3 == 0 ? style.Glow : Color.Hex("2c2830"), lump % 3 == 0 ? 0.7f : 0)
                        .Ball(new(sketch.Any(-0.24f, 0.24f), sketch.Any(0.68f, 0.8f), sketch.Any(-0.24f, 0.24f)), new(0.14f), 5, 3);
                break;
            case Small.Rice:
                sketch.Paint(sketch.Tone(Color.Hex("c89850")), foot: 0.3f).Lathe(10, (0.34f, 0), (0.48f, 0.3f), (0.44f, 0.56f), (0.48f, 0.58f), (0.46f, 0.66f), (0.36f, 0.66f));
                foreach (var y in stackalloc[] { 0.12f, 0.34f }) sketch.Paint(Color.Hex("8c5c2c")).Lathe(10, (0.42f, y), (0.49f, y + 0.04f), (0.42f, y + 0.08f));
                // The heap begins at 0.62, below the rim at 0.66, so no gap shows between rice and
                // bale.
                sketch.Paint(Color.Hex("fff8e8"), 0.1f).Lathe(9, (0.38f, 0.62f), (0.28f, 0.78f), (0.1f, 0.88f), (0, 0.9f));
                break;
            case Small.Ice: sketch.Crystals(at, size, Color.Hex("70c8f0"), 6); break;
            case Small.Logs:
                // Two logs lie below and the third in the notch between them: its centre is about
                // 0.46 from theirs, a little more than two radii of 0.22.
                foreach (var (x, y) in stackalloc[] { (-0.26f, 0.2f), (0.26f, 0.2f), (0f, 0.58f) })
                {
                    sketch.Paint(sketch.Tone(style.Wood.Shade(-0.08f))).Bar(new(x, y, -0.55f), new(x, y, 0.55f), 0.22f, sides: 7);
                    // The lighter core is thinner but 0.015 longer at each end, so it shows only
                    // there, as cut wood.
                    sketch.Paint(style.Wood.Shade(0.4f)).Bar(new(x, y, -0.565f), new(x, y, 0.565f), 0.16f, sides: 7);
                }
                sketch.Cover(new(0, 0.8f, 0), new(0.3f, 0, 1));
                break;
        }
    }
}
