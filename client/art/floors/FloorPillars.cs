/*
 * Builds the meshes of the tall things in a room, from columns and trees to a chimney. Build
 * chooses a kind from the style's list by number, and Draw either draws it at once or passes it to
 * a method of its own. Base, Column and Trunk are the parts that several kinds share. All of them
 * draw into one Sketch, where a placement stays in force until the next At, so many heights below
 * are measured from the last placement and not from the floor.
 */
namespace View;

/// <summary>Tall things that stand in a room: pillars, trees, masts, statues.</summary>
static class FloorPillars
{
    /// <summary>
    /// The number counts from 1 and wraps round at the end of the list: with two kinds, 3 gives the
    /// first again. The list must not be empty, as the remainder by a length of zero throws.
    /// </summary>
    public static Mesh Build(FloorStyle style, string name, int number)
    {
        var sketch = new Sketch(style, name);
        Draw(sketch, style.Tall[(number - 1) % style.Tall.Length]);
        return sketch.Build();
    }

    /// <summary>
    /// A kind without a case would draw nothing and raise no error, so a new Tall needs one here.
    /// </summary>
    static void Draw(Sketch sketch, Tall kind)
    {
        var style = sketch.Style;
        var stone = style.Trim;
        switch (kind)
        {
            case Tall.Column: Column(sketch, 3.1f); break;
            case Tall.BrokenColumn:
                Column(sketch, sketch.Any(1.3f, 1.7f), isBroken: true);
                // The fallen drum is tipped by 90 degrees to lie on its side. Its centre is at 0.3
                // with a radius of 0.36, so it sinks a little into the floor and doesn't seem to
                // balance on an edge.
                sketch.Paint(stone.Shade(-0.04f), foot: 0.1f).At(new(0.15f, 0.3f, 1.02f), new(0, 62, 90)).Lathe(8, (0.36f, -0.5f), (0.35f, 0.5f));
                break;
            case Tall.Obelisk:
                Base(sketch, 1.2f);
                sketch.Paint(style.Trim, foot: 0.35f).At(new(0, 0.4f, 0)).Lathe(4, (0.56f, 0), (0.38f, 2.6f), (0, 3.1f));
                // The signs follow the slope of the four-sided shaft. A flat side is cos 45 times
                // the corner radius from the axis: 0.56 gives 0.395 at the foot, and the shrinking
                // by 0.18 over 2.6 gives 0.049 for each unit of height. At y = 2 that is about
                // 0.317, so half of each sign stands out. Change the shaft and these numbers must
                // change too.
                foreach (var y in stackalloc[] { 1f, 1.5f, 2 })
                    for (var side = 0; side < 4; side++)
                        sketch.Paint(style.Glow, 0.9f).At(new(0, y, 0), new(0, side * 90, 0)).Box(new(0, 0, 0.395f - (y - 0.4f) * 0.049f), new(sketch.Any(0.1f, 0.28f), 0.16f, 0.05f), 1, 0);
                break;
            case Tall.Totem: Totem(sketch); break;
            case Tall.Mast: Mast(sketch); break;
            case Tall.Tree:
                Trunk(sketch, style.Wood, 0.34f, 1.7f);
                sketch.Bush(new(0, 2.5f, 0), 1.15f, style.Leaf).Bush(new(0.5f, 2.1f, 0.35f), 0.7f, style.Leaf.Shade(-0.08f)).Bush(new(-0.45f, 3.1f, -0.1f), 0.75f, style.Leaf.Shade(0.08f));
                for (var i = 0; i < 4; i++) sketch.Tuft(new(sketch.Any(-0.8f, 0.8f), 0, sketch.Any(-0.8f, 0.8f)), 0.35f, style.Leaf);
                break;
            case Tall.Palm: Palm(sketch); break;
            case Tall.Pine:
                Trunk(sketch, style.Wood.Shade(-0.2f), 0.22f, 0.9f);
                for (var tier = 0; tier < 4; tier++)
                {
                    // Tiers start 0.68 apart but are 0.95 tall, so each hides the tip of the one
                    // below. The radii are 1.15, 0.9, 0.65 and 0.4. The turn of 23 degrees, about
                    // half of an eighth, sets the corners of one tier over the sides of the next.
                    var (y, radius) = (0.6f + tier * 0.68f, 1.15f - tier * 0.25f);
                    sketch.Paint(sketch.Tone(style.Leaf), foot: 0.35f).At(new(0, y, 0), new(0, tier * 23, 0)).Lathe(8, (radius * 0.5f, 0.1f), (radius, 0), (radius * 0.28f, 0.8f), (0, 0.95f));
                    // Snow is a second shell in the same placement, slightly above the needles: at
                    // 0.82 of the radius the branch is at 0.2 and the snow at 0.22. It ends short
                    // of the rim, so green shows below. A clear cover is skipped.
                    if (style.Cover.A > 0) sketch.Paint(style.Cover).Lathe(8, (radius * 0.82f, 0.22f), (radius * 0.3f, 0.84f), (0, 1));
                }
                break;
            case Tall.Bamboo:
                for (var i = 0; i < 6; i++) Cane(sketch, new(sketch.Any(-0.5f, 0.5f), 0, sketch.Any(-0.5f, 0.5f)), sketch.Any(2.8f, 4.2f));
                for (var i = 0; i < 4; i++) sketch.Rock(new(sketch.Any(-0.7f, 0.7f), 0, sketch.Any(-0.7f, 0.7f)), sketch.Any(0.16f, 0.28f), style.Accent);
                break;
            case Tall.Statue: Statue(sketch); break;
            case Tall.Spire:
                sketch.Rock(new(0.3f, 0, -0.3f), 0.6f, style.Cliff.Shade(0.1f)).Rock(new(-0.4f, 0, 0.2f), 0.5f, style.Cliff.Shade(0.16f));
                sketch.Crystals(new(0, 0.1f, 0), 2.3f, style.Glow, 7);
                break;
            case Tall.Chimney:
                Base(sketch, 1.3f);
                sketch.Paint(style.Wall, foot: 0.3f).At(new(0, 0.4f, 0)).Lathe(8, (0.58f, 0), (0.5f, 1.4f), (0.4f, 2.2f), (0.4f, 2.8f));
                // These heights count from 0.4, the placement of the shaft, so the lowest band
                // sits at 0.75 above the floor. The bands narrow with the height to stay just
                // outside the shaft.
                foreach (var y in stackalloc[] { 0.35f, 1.35f, 2.7f }) sketch.Paint(style.Gold.Shade(-0.12f)).Lathe(8, (0.6f - y * 0.05f, y), (0.6f - y * 0.05f, y + 0.14f));
                sketch.Paint(style.Glow, 1).Lathe(8, (0.34f, 2.82f), (0.3f, 2.86f));
                // One box on each side of the shaft, sunk in so that only its front shows as a lit
                // opening.
                sketch.Paint(style.Glow, 0.9f).At(new(0, 0.95f, 0)).Box(new(0, 0, 0.5f), new(0.42f, 0.5f, 0.16f), 0.8f, 0.03f).Box(new(0, 0, -0.5f), new(0.42f, 0.5f, 0.16f), 0.8f, 0.03f);
                break;
        }
    }

    /// <summary>
    /// Resets the placement itself and ends at 0.41; what stands on it starts at 0.4 so that no gap
    /// appears. The placement is then the origin again, not the top of the base.
    /// </summary>
    static void Base(Sketch sketch, float width)
    {
        sketch.Paint(sketch.Style.Stone.Shade(-0.08f), foot: 0.3f).At().Box(new(0, 0.2f, 0), new(width, 0.42f, width), 0.93f, 0.06f);
        sketch.Cover(new(0, 0.42f, 0), new(width * 0.9f, 0, width * 0.9f));
    }

    /// <summary>
    /// The height is a goal, as the shaft is made of whole drums. For 3.1 they start at 0.4, 1.12,
    /// 1.84 and 2.56, and the last ends at 3.27, hidden in the top slab that spans 3.1 to 3.42. A
    /// broken one of 1.3 gets one drum, one of 1.7 gets two.
    /// </summary>
    static void Column(Sketch sketch, float height, bool isBroken = false)
    {
        var style = sketch.Style;
        Base(sketch, 1.15f);
        for (var y = 0.4f; y < height - 0.3f; y += 0.72f)
            sketch.Paint(sketch.Tone(style.Trim, 0.04f), foot: 0.16f).At(new(0, y, 0), new(0, sketch.Any(0, 45), 0)).Lathe(10, (0.4f, 0), (0.43f, 0.05f), (0.42f, 0.66f), (0.39f, 0.71f));
        if (isBroken)
        {
            // The tilted stump begins 0.2 below the given height and tapers off above it, which
            // hides the flat end of the last drum. A broken column has no capital, hence the
            // return.
            sketch.Paint(style.Trim.Shade(0.1f)).At(new(0, height + 0.1f, 0), new(14, 0, 9)).Lathe(8, (0.41f, -0.3f), (0.38f, 0.1f), (0.1f, 0.2f));
            return;
        }
        sketch.Paint(style.Gold).At(new(0, height - 0.2f, 0)).Lathe(10, (0.42f, 0), (0.5f, 0.1f), (0.46f, 0.2f));
        // Still placed at height - 0.2, so the slab's centre is 0.16 above the height.
        sketch.Paint(style.Trim.Shade(0.08f)).Box(new(0, 0.36f, 0), new(1.08f, 0.32f, 1.08f), 1.08f, 0.06f);
        sketch.Cover(new(0, 0.54f, 0), new(1.1f, 0, 1.1f));
    }

    /// <summary>
    /// The height has to be above 0.5, where the middle of the profile is fixed. The roots run from
    /// 0.3 down to below the floor and reach out 2.2 times the radius, so that the foot looks grown
    /// in.
    /// </summary>
    static void Trunk(Sketch sketch, Color wood, float radius, float height)
    {
        for (var root = 0; root < 4; root++)
            sketch.Paint(wood.Shade(-0.1f)).At(default, new(0, root * 90 + 20, 0)).Bar(new(0, 0.3f, 0), new(0, -0.05f, radius * 2.2f), radius * 0.5f, 0.05f, 5);
        sketch.Paint(wood, foot: 0.35f).At().Lathe(7, (radius * 1.2f, 0), (radius * 0.85f, 0.5f), (radius * 0.7f, height));
    }

    static void Totem(Sketch sketch)
    {
        var style = sketch.Style;
        Base(sketch, 1.1f);
        for (var face = 0; face < 3; face++)
        {
            // Blocks are 0.76 high at a spacing of 0.82, which leaves a narrow joint between them.
            var y = 0.75f + face * 0.82f;
            sketch.Paint(sketch.Tone(face == 1 ? style.Cloth : style.Wood, 0.04f), foot: 0.3f).At(new(0, y, 0)).Box(default, new(0.86f, 0.76f, 0.86f), 0.94f, 0.1f);
            // The two turns are -90 and 90 degrees, so the faces look out along x to both sides.
            // Eyes and mouth reach just beyond the block's side at 0.43.
            for (var side = 0; side < 2; side++)
            {
                // Carved, not alive: what glows and looks at the hero is an enemy.
                sketch.Paint(style.Wood.Shade(-0.5f)).At(new(0, y, 0), new(0, side * 180 - 90, 0)).Box(new(-0.2f, 0.1f, 0.42f), new(0.17f, 0.13f, 0.08f), 1, 0.02f)
                    .Box(new(0.2f, 0.1f, 0.42f), new(0.17f, 0.13f, 0.08f), 1, 0.02f);
                sketch.Paint(style.Wood.Shade(-0.35f)).Box(new(0, -0.17f, 0.43f), new(0.46f, 0.12f, 0.1f), 1.1f, 0.02f);
            }
        }
        sketch.Paint(style.Gold).At(new(0, 2.75f, 0));
        // The two horns keep the gold paint and the placement at the top, 2.75 up, and rise
        // outwards along z.
        foreach (var side in stackalloc[] { -1, 1 }) sketch.Bar(new(0, 0, side * 0.3f), new(0, 0.55f, side * 0.75f), 0.14f, 0.03f, 5);
        sketch.Cover(new(0, 0.06f, 0), new(0.8f, 0, 0.8f));
    }

    static void Mast(Sketch sketch)
    {
        var style = sketch.Style;
        sketch.Paint(style.Trim, foot: 0.2f).At().Lathe(8, (0.55f, 0), (0.5f, 0.22f), (0.3f, 0.3f));
        sketch.Paint(style.Wood.Shade(0.08f), foot: 0.2f).Lathe(8, (0.27f, 0.2f), (0.2f, 4.2f), (0.1f, 4.3f));
        foreach (var y in stackalloc[] { 0.6f, 1.7f, 2.9f }) sketch.Paint(Color.Hex("d0b480")).Lathe(8, (0.29f, y), (0.3f, y + 0.08f), (0.29f, y + 0.18f));
        sketch.Paint(style.Wood).Bar(new(0, 3.3f, -1.5f), new(0, 3.3f, 1.5f), 0.1f);
        // The quarter turn lays the sail's width along z, the direction of the yard above it. Its
        // lower corners are uneven on purpose of shape only: 1.9 on one side and 2.1 on the other.
        sketch.Paint(style.Cloth, foot: 0.2f).At(new(0.02f, 0, 0), new(0, 90, 0));
        sketch.Shape.Plate(0.06f, 0.02f, new(-1.3f, 1.9f), new(-1.35f, 3.25f), new(1.35f, 3.25f), new(1.1f, 2.1f), new(0.3f, 1.75f));
        sketch.Paint(style.Accent).At().Lathe(10, (0.42f, 0.02f), (0.46f, 0.12f), (0.4f, 0.2f));
    }

    static void Palm(Sketch sketch)
    {
        var style = sketch.Style;
        // Walks up the trunk: x and y are the foot of the next part. After seven parts they stand
        // at about 0.48 and 2.94, where the leaves and nuts are then hung. Each part moves further
        // sideways and leans 2.5 degrees more, so the trunk bends.
        var (x, y) = (0f, 0f);
        for (var part = 0; part < 7; part++)
        {
            sketch.Paint(sketch.Tone(style.Wood.Shade(0.12f)), foot: 0.3f).At(new(x, y, 0), new(0, part * 31, -part * 2.5f)).Lathe(7, (0.19f - part * 0.008f, 0), (0.25f - part * 0.01f, 0.42f));
            (x, y) = (x + 0.02f + part * 0.016f, y + 0.42f);
        }
        for (var leaf = 0; leaf < 8; leaf++)
        {
            var turn = leaf * 45 + sketch.Any(-10, 10);
            sketch.Paint(sketch.Tone(style.Leaf, 0.1f)).At(new(x, y, 0), new(0, turn, 0));
            var shape = sketch.Shape;
            Vector3 root = new(0, 0, 0), bend = new(0, 0.32f, 0.85f), tip = new(0, -0.42f, 1.75f), left = new(-0.3f, 0.12f, 0.8f), right = new(0.3f, 0.12f, 0.8f);
            // A leaf is four triangles with a raised middle and a hanging tip. The next line
            // repeats them with the corners in reverse order, so that the leaf can be seen from
            // below as well.
            shape.Triangle(root, left, bend).Triangle(root, bend, right).Triangle(left, tip, bend).Triangle(bend, tip, right);
            shape.Triangle(root, bend, left).Triangle(root, right, bend).Triangle(left, bend, tip).Triangle(bend, right, tip);
        }
        sketch.Paint(style.Gold.Shade(-0.25f)).At(new(x, y - 0.1f, 0)).Ball(new(0.15f, 0, 0.1f), new(0.13f)).Ball(new(-0.12f, -0.04f, 0.12f), new(0.13f)).Ball(new(0, -0.02f, -0.16f), new(0.13f));
        for (var i = 0; i < 4; i++) sketch.Tuft(new(sketch.Any(-0.5f, 0.5f), 0, sketch.Any(-0.5f, 0.5f)), 0.42f, style.Leaf);
    }

    static void Cane(Sketch sketch, Vector3 at, float height)
    {
        var style = sketch.Style;
        var lean = new Vector3(sketch.Any(-4, 4), sketch.Any(0, 60), sketch.Any(-4, 4));
        // All joints use the same foot and lean, so the cane stays straight. Each is 0.54 long at
        // a spacing of 0.55, and both ends are thicker, which makes the knots.
        for (var y = 0f; y < height; y += 0.55f)
        {
            sketch.Paint(sketch.Tone(style.Leaf.Shade(0.05f), 0.05f), foot: 0.2f).At(at, lean).Lathe(6, (0.115f, y), (0.095f, y + 0.04f), (0.095f, y + 0.5f), (0.115f, y + 0.54f));
            // The lower part stays bare. A cane of 2.8 has joints at 0, 0.55 and so on to 2.75;
            // those from 1.65 up pass the limit of 1.26 and get three leaves each.
            if (y < height * 0.45f) continue;
            for (var leaf = 0; leaf < 3; leaf++)
            {
                sketch.Paint(sketch.Tone(style.Leaf, 0.14f)).At(at + new Vector3(0, y + 0.3f, 0), new(sketch.Any(10, 50), sketch.Any(0, 360), 0));
                Vector3 root = default, left = new(-0.1f, 0.02f, 0.3f), right = new(0.1f, 0.02f, 0.3f), tip = new(0, -0.06f, 0.75f);
                sketch.Shape.Triangle(root, left, tip).Triangle(root, tip, right).Triangle(root, tip, left).Triangle(root, right, tip);
            }
        }
    }

    /// <summary>A knight of stone who leans on his sword.</summary>
    static void Statue(Sketch sketch)
    {
        var style = sketch.Style;
        var stone = style.Trim.Shade(-0.03f);
        Base(sketch, 1.25f);
        sketch.Paint(stone.Shade(-0.06f), foot: 0.3f).At().Box(new(0, 0.62f, 0), new(0.92f, 0.44f, 0.92f), 0.94f, 0.05f);
        // The figure is modelled facing z with its feet at zero, then set on the plinth and turned
        // by a quarter. No later call places it anew, so every height below counts from 0.82.
        sketch.At(new(0, 0.82f, 0), new(0, -90, 0));
        sketch.Paint(stone, foot: 0.3f).Box(new(-0.17f, 0.3f, 0), new(0.27f, 0.6f, 0.32f), 0.9f, 0.06f).Box(new(0.17f, 0.3f, 0), new(0.27f, 0.6f, 0.32f), 0.9f, 0.06f);
        sketch.Box(new(0, 0.88f, 0), new(0.72f, 0.66f, 0.46f), 1.14f, 0.09f);
        sketch.Paint(stone.Shade(0.06f)).Ball(new(-0.48f, 1.1f, 0), new(0.21f)).Ball(new(0.48f, 1.1f, 0), new(0.21f));
        // Both arms end at height 0.72 in front of the chest, where the guard of the sword is
        // drawn below. Move one and the other has to follow.
        sketch.Bar(new(-0.48f, 1.02f, 0), new(-0.1f, 0.72f, 0.4f), 0.12f, 0.1f).Bar(new(0.48f, 1.02f, 0), new(0.1f, 0.72f, 0.4f), 0.12f, 0.1f);
        sketch.Box(new(0, 1.5f, 0.02f), new(0.5f, 0.54f, 0.52f), 0.86f, 0.1f).Box(new(0, 1.86f, -0.02f), new(0.1f, 0.26f, 0.5f), 0.7f, 0.03f);
        sketch.Paint(stone.Shade(-0.5f)).Box(new(0, 1.52f, 0.27f), new(0.34f, 0.09f, 0.05f), 1, 0);
        sketch.Paint(style.Gold.Shade(-0.08f)).Box(new(0, 0.3f, 0.45f), new(0.13f, 0.8f, 0.05f), 1, 0.02f).Box(new(0, 0.72f, 0.45f), new(0.44f, 0.09f, 0.1f), 1, 0.02f)
            .Box(new(0, 0.86f, 0.45f), new(0.08f, 0.22f, 0.08f), 1, 0.02f);
    }
}
