/*
 * Builds the meshes that border a floor: Build picks a shape by category, while BuildBeam and
 * BuildGate make two more on their own. Shapes are put together from Straight, Curb, Pier and
 * Post, which choose their look by the style's Masonry, so a new masonry has to be considered in
 * each of them. All draw into one Sketch, whose colour, place and Ground hold until set again; a
 * corner turns Ground for its second arm and sets it back before the pier. Walls start at z = 0
 * with their middle at x = -0.52, and what hangs on them faces smaller x; only the arena gate is
 * centred on the origin.
 */
namespace View;

/// <summary>Walls, curbs and entrances. They run along z; the outside of the floor is on the side of greater x.</summary>
static class FloorWalls
{
    /// <summary>
    /// Height is that of a full wall and Course that of one row of stones. Depth is the stretch of
    /// z which a corner keeps free for its pier.
    /// </summary>
    const float Block = DungeonBlock.SNAP_RESOLUTION_METERS, Height = 2.3f, Depth = 1.125f, Course = 0.58f;

    /// <summary>The middle of a wall, measured from the edge of the floor.</summary>
    const float Middle = -0.52f;

    /// <summary>Where the second arm of a corner begins.</summary>
    static readonly Matrix4x4 s_otherArm = Matrix4x4.CreateFromQuaternion(Rotations.Euler(0, 270, 0)) * Matrix4x4.CreateTranslation(0, 0, Depth);

    /// <summary>
    /// A category without a case gives a mesh with nothing drawn. Number chooses hangings, crowns
    /// or the extra post; where 1 is passed on instead, the wall stays plain.
    /// </summary>
    public static Mesh Build(FloorStyle style, string name, DungeonDecoCategoryType category, int number)
    {
        var sketch = new Sketch(style, name);
        switch (category)
        {
            case DungeonDecoCategoryType.Wall1B: Straight(sketch, 0, Block, number); break;
            case DungeonDecoCategoryType.Wall2B: Straight(sketch, 0, Block * 2, number); break;
            case DungeonDecoCategoryType.WallT1B:
                Straight(sketch, 0, Block, 1);
                // Moved 0.35 inwards from the middle of the wall, so the pier stands out towards
                // the floor.
                Pier(sketch, new(Middle - 0.35f, 0, Block / 2), 1.15f, Height + 0.35f, number == 1);
                break;
            case DungeonDecoCategoryType.WallEnd1B:
                // At 0.55 of the height Straight hangs nothing, as a banner would reach above the
                // wall.
                Straight(sketch, 0, Block, 1, low: 0.55f);
                Pier(sketch, new(Middle, 0, Block / 2), 1.05f, Height * 0.85f, number == 1);
                break;
            case DungeonDecoCategoryType.WallCorner1B:
                // Both arms start at Depth, which leaves the corner itself to the pier.
                Straight(sketch, Depth, Block, 1);
                sketch.Ground = s_otherArm;
                Straight(sketch, Depth, Block, 1);
                // Must come before the pier, which is given in the coordinates of the untouched
                // part.
                sketch.Ground = Matrix4x4.Identity;
                Pier(sketch, new(Middle, 0, -Middle), 1.25f, Height + 0.5f, true);
                break;
            case DungeonDecoCategoryType.WallCornerIn1B: Pier(sketch, new(Middle, 0, -Middle), 1.15f, Height + 0.35f, false); break;
            case DungeonDecoCategoryType.WallCurb1B: Curb(sketch, 0, Block, number); break;
            case DungeonDecoCategoryType.WallCurb2B: Curb(sketch, 0, Block * 2, number); break;
            case DungeonDecoCategoryType.WallCurbCorner1B:
                Curb(sketch, 0.5f, Block, 1);
                // The same turn as for a wall, but moved by 0.5, as a curb is thinner and its arms
                // start there.
                sketch.Ground = Matrix4x4.CreateFromQuaternion(Rotations.Euler(0, 270, 0)) * Matrix4x4.CreateTranslation(0, 0, 0.5f);
                Curb(sketch, 0.5f, Block, 1);
                sketch.Ground = Matrix4x4.Identity;
                Post(sketch, new(-0.26f, 0, 0.26f), 0.85f);
                break;
            case DungeonDecoCategoryType.WallEntrance2B: Entrance(sketch); break;
            case DungeonDecoCategoryType.StrongholdEntrance8B: Stronghold(sketch); break;
        }
        return sketch.Build();
    }

    /// <summary>
    /// Runs from one z to another in the masonry of the style. The factor low shrinks the height
    /// and, when it is not 1, also leaves out the hangings.
    /// </summary>
    static void Straight(Sketch sketch, float from, float to, int number, float low = 1)
    {
        var height = Height * low;
        switch (sketch.Style.Masonry)
        {
            case Masonry.Bricks or Masonry.Iron or Masonry.Temple: Stones(sketch, from, to, height); break;
            case Masonry.Hull: Hull(sketch, from, to, height); break;
            case Masonry.Hedge: Hedge(sketch, from, to, height); break;
            case Masonry.Logs: Poles(sketch, from, to, height, 0.23f, sketch.Style.Wall, isPointed: true); break;
            case Masonry.Bamboo: Poles(sketch, from, to, height, 0.15f, sketch.Style.Wall, isPointed: false); break;
        }
        // Number 2 hangs a banner, 3 a round shield or window, and 4 a banner here plus a second
        // one at a quarter of the length.
        if (low == 1 && number > 1) Hang(sketch, (from + to) / 2, number);
        if (low == 1 && number == 4) Hang(sketch, from + (to - from) * 0.25f, 2);
    }

    /// <summary>Courses of cut stone on a plinth, with battlements or a coping.</summary>
    static void Stones(Sketch sketch, float from, float to, float height)
    {
        var style = sketch.Style;
        var (length, middle) = (to - from, (from + to) / 2);
        // Only whole courses are laid, so the top follows from their count: a height of 2.3 gives
        // 1.8 / 0.58 = 3.1, thus 3 courses and a top of 2.04. A low wall of 1.265 gets one course
        // and ends at 0.88.
        var courses = Math.Max(1, (int)MathF.Round((height - 0.5f) / Course));
        var top = 0.3f + courses * Course;
        // A dark core, thinner than the stones in front of it. It shows as a recess in the joints
        // and wherever a stone is left out, so that no hole goes through the wall.
        sketch.Paint(style.Wall.Shade(-0.16f), foot: 0.3f).At().Box(new(Middle, top / 2 - 0.4f, middle), new(0.76f, top + 0.8f, length - 0.1f), 1, 0);
        sketch.Paint(sketch.Tone(style.Wall.Shade(-0.08f)), foot: 0.25f).Box(new(Middle, 0.05f, middle), new(1.06f, 0.5f, length), 0.96f, 0.05f);

        for (var course = 0; course < courses; course++)
            for (var z = from; z < to - 0.05f;)
            {
                var step = MathF.Min(sketch.Any(0.7f, 1.3f), to - z);
                // A rest below 0.35 would be a sliver, so this stone takes it too: with 1.4 left
                // and a step of 1.1, the step becomes 1.4. The end of the wall is thus met
                // exactly.
                if (to - z - step < 0.35f) step = to - z;
                // About one stone in eight is missing; z moves on all the same, so the gap stays.
                if (!sketch.Maybe(0.12f))
                    sketch.Paint(sketch.Tone(style.Wall, 0.08f)).At().Box(new(Middle, 0.3f + (course + 0.5f) * Course, z + step / 2), new(0.88f, Course - 0.03f, step - 0.05f), 1, 0.05f);
                z += step;
            }

        // The count is rounded and the length shared out evenly, so slabs end flush with the wall:
        // a length of 3 gives 3 slabs of 1.
        var slabs = MathF.Round(length / 1.1f);
        for (var slab = 0; slab < slabs; slab++)
            sketch.Paint(sketch.Tone(style.Trim, 0.05f)).At().Box(new(Middle, top + 0.09f, from + (slab + 0.5f) * length / slabs), new(1.02f, 0.2f, length / slabs - 0.03f), 1, 0.05f);
        sketch.Cover(new(Middle, top + 0.2f, middle), new(1.06f, 0, length - 0.06f));
        if (style.Masonry == Masonry.Temple)
        {
            // A band of signs, and steps on top.
            sketch.Paint(style.Accent).Box(new(Middle, top - 0.3f, middle), new(0.93f, 0.16f, length), 1, 0);
            for (var z = from + 0.75f; z < to; z += 1.5f)
            {
                sketch.Paint(style.Gold.Shade(sketch.Any(-0.15f, 0.05f))).At().Box(new(Middle - 0.47f, top - 0.3f, z), new(0.03f, 0.2f, 0.2f), 0.6f, 0);
                // Only styles whose leaf colour has enough green grow vines, and then not at every
                // sign.
                if (style.Leaf.G > 0.55f && sketch.Maybe(0.45f)) Vine(sketch, z + 0.4f, top + 0.2f);
            }
            return;
        }
        if (style.Masonry == Masonry.Iron)
        {
            // Slightly wider than the stones, so the glowing line shows on both faces just above
            // the plinth.
            sketch.Paint(style.Glow, 1).At().Box(new(Middle, 0.34f, middle), new(0.9f, 0.07f, length), 1, 0);
            sketch.Paint(style.Trim.Shade(-0.2f));
            for (var z = from + 0.5f; z < to; z += 1) sketch.At(new(Middle, top + 0.18f, z)).Lathe(4, (0.16f, 0), (0.1f, 0.25f), (0, 0.62f));
            return;
        }
        // Only Bricks gets this far. Battlements of 0.58 stand 1 apart, and their feet at top +
        // 0.17 sink into the coping, which ends at top + 0.19.
        for (var z = from + 0.5f; z < to; z += 1)
        {
            sketch.Paint(sketch.Tone(style.Trim.Shade(-0.05f))).At().Box(new(Middle, top + 0.4f, z), new(0.9f, 0.46f, 0.58f), 0.95f, 0.05f);
            sketch.Cover(new(Middle, top + 0.66f, z), new(0.94f, 0, 0.6f));
        }
    }

    static void Vine(Sketch sketch, float z, float top)
    {
        // The limit is drawn anew for each leaf, so the length is not fixed beforehand. As it is
        // at least 0.8, four leaves always come, and no more than seven fit within 1.8.
        for (var y = top; y > top - sketch.Any(0.8f, 1.8f); y -= 0.26f)
            sketch.Paint(sketch.Tone(sketch.Style.Leaf, 0.14f))
                .At(new(Middle - 0.5f, y, z + sketch.Any(-0.12f, 0.12f)), new(sketch.Any(0, 60), 0, 0)).Box(default, new(0.1f, 0.26f, 0.26f), 0.6f, 0.03f);
    }

    /// <summary>
    /// Boards lie one above the other, each set 0.045 further out, so the wall leans away from the
    /// floor.
    /// </summary>
    static void Hull(Sketch sketch, float from, float to, float height)
    {
        var style = sketch.Style;
        var (length, middle) = (to - from, (from + to) / 2);
        // Behind the joints, so that nobody sees through them.
        sketch.Paint(style.Wall.Shade(-0.4f)).At(new(Middle + 0.14f, height / 2, middle), new(0, 0, -6)).Box(default, new(0.12f, height, length + 0.06f));
        // A full wall gets 5 boards, at 0 to 1.68. Moving out 0.045 for every 0.42 of height makes
        // a slope of about 6 degrees, the same as that of the backing and the ribs.
        for (var board = 0; board * 0.42f < height - 0.3f; board++)
            sketch.Paint(sketch.Tone(style.Wall, 0.09f), foot: 0.1f)
                .At(new(Middle + board * 0.045f, board * 0.42f + 0.14f, middle + sketch.Any(-0.03f, 0.03f)), new(0, 0, -7)).Box(default, new(0.3f, 0.4f, length - 0.03f), 1, 0.03f);
        for (var z = from + 0.4f; z < to; z += 1.1f)
            sketch.Paint(style.Trim, foot: 0.2f).At(new(Middle - 0.1f, height / 2, z), new(0, 0, -6)).Box(default, new(0.3f, height + 0.1f, 0.24f), 0.9f, 0.04f);
        sketch.Paint(style.Wood.Shade(0.16f)).At().Box(new(Middle + 0.1f, height + 0.06f, middle), new(0.66f, 0.16f, length), 1, 0.04f);
    }

    /// <summary>
    /// A planter, a solid core and rows of leaf balls in front of and around it. The core keeps one
    /// from seeing through between the balls.
    /// </summary>
    static void Hedge(Sketch sketch, float from, float to, float height)
    {
        var style = sketch.Style;
        var (length, middle) = (to - from, (from + to) / 2);
        sketch.Paint(style.Trim, foot: 0.3f).At().Box(new(Middle, 0.2f, middle), new(1.05f, 0.5f, length - 0.03f), 0.97f, 0.05f);
        sketch.Paint(style.Wall.Shade(-0.1f), foot: 0.45f).Box(new(Middle, height / 2 + 0.1f, middle), new(0.74f, height - 0.5f, length), 1, 0.1f);
        for (var z = from + 0.35f; z < to; z += 0.62f)
            for (var y = 0.8f; y < height - 0.1f; y += 0.55f)
            {
                Vector3 at = new(Middle + sketch.Any(-0.1f, 0.06f), y + sketch.Any(-0.1f, 0.1f), z + sketch.Any(-0.1f, 0.1f));
                sketch.Paint(sketch.Tone(style.Wall, 0.1f), foot: 0.3f).At(at, new(sketch.Any(0, 90), sketch.Any(0, 90), 0)).Ball(default, new(0.46f, 0.4f, 0.46f), 6, 4);
                if (!sketch.Maybe(0.3f)) continue;
                // Blossoms go on the side of smaller x, where the floor is.
                sketch.Paint(sketch.OneOf(style.Cloth, Color.Hex("fff0d8")), 0.15f).At(at + new Vector3(-0.44f, 0.05f, 0)).Ball(default, new(0.09f, 0.09f, 0.09f), 5, 3);
            }
    }

    static void Poles(Sketch sketch, float from, float to, float height, float radius, Color color, bool isPointed)
    {
        var style = sketch.Style;
        var (length, middle) = (to - from, (from + to) / 2);
        sketch.Paint(sketch.Tone(style.Accent.Shade(-0.12f)), foot: 0.3f).At().Box(new(Middle, 0, middle), new(0.95f, 0.44f, length - 0.03f), 0.95f, 0.06f);
        // As many poles as fit at slightly more than their own width. For a length of 3 and a
        // radius of 0.23 that is 6.4, so 6 poles stand 0.5 apart; dividing the length by the
        // rounded count makes them fill it evenly.
        var count = (int)MathF.Round(length / (radius * 2.05f));
        for (var i = 0; i < count; i++)
        {
            var top = height + sketch.Any(-0.2f, 0.15f);
            var at = new Vector3(Middle + sketch.Any(-0.04f, 0.04f), 0, from + (i + 0.5f) * length / count);
            // This place holds for all parts of the pole, so its tip, hollow and cap lean along
            // with it.
            sketch.Paint(sketch.Tone(color, 0.1f), foot: 0.3f).At(at, new(sketch.Any(-2, 2), sketch.Any(0, 60), sketch.Any(-2, 2)));
            if (isPointed) sketch.Lathe(6, (radius, 0), (radius * 0.95f, top - 0.3f), (0.03f, top + 0.1f));
            else
            {
                // The profile bulges to 1.18 of the radius just below half the height, which makes
                // the knot of the cane.
                sketch.Lathe(6, (radius, 0), (radius, top * 0.45f), (radius * 1.18f, top * 0.47f), (radius, top * 0.49f), (radius * 0.95f, top));
                // A dark disc, 0.015 above the end of the cane, makes it look hollow.
                sketch.Paint(color.Shade(-0.45f)).Lathe(6, (radius * 0.62f, top), (radius * 0.6f, top + 0.015f));
            }
            if (isPointed && sketch.Maybe(0.6f)) sketch.Paint(style.Cover).Lathe(6, (radius * 0.75f, top - 0.14f), (0.04f, top + 0.18f));
        }
        // Two rails on the inner side hold the poles together. They are straight, while the poles
        // lean a little.
        foreach (var y in stackalloc[] { height * 0.3f, height * 0.75f })
            sketch.Paint(isPointed ? style.Trim : style.Trim.Shade(0.02f)).At().Box(new(Middle - radius, y, middle), new(0.14f, 0.16f, length), 1, 0.03f);
        if (isPointed) sketch.Cover(new(Middle, 0.24f, middle), new(1, 0, length));
    }

    /// <summary>Something on the inner side: a banner, a shield, a window.</summary>
    static void Hang(Sketch sketch, float z, int number)
    {
        var style = sketch.Style;
        // The inner face of the wall; smaller x is nearer to the viewer, so layers of a hanging
        // have ever smaller x.
        var face = Middle - 0.5f;
        // A hedge has no flat face to hang things on.
        if (style.Masonry is Masonry.Hedge) return;
        if (number is 2 or 4)
        {
            sketch.Paint(style.Gold).At().Bar(new(face - 0.06f, 1.95f, z - 0.5f), new(face - 0.06f, 1.95f, z + 0.5f), 0.045f);
            // Plates are outlined in x and y. The turn by 90 degrees lays that outline along the
            // wall, and z = 0 of the outline comes to lie at the face.
            sketch.Paint(style.Cloth, foot: 0.35f).At(new(face - 0.08f, 0, z), new(0, 90, 0));
            // The outline goes round once, with its last point at 0.5 as the tip of the cloth.
            sketch.Shape.Plate(0.06f, 0.03f, new(-0.4f, 0.8f), new(-0.4f, 1.95f), new(0.4f, 1.95f), new(0.4f, 0.8f), new(0, 0.5f));
            sketch.Paint(style.Gold).At(new(face - 0.12f, 1.32f, z), new(0, 90, 0));
            sketch.Shape.Plate(0.05f, 0.05f, new(-0.17f, 0), new(0, 0.25f), new(0.17f, 0), new(0, -0.25f));
            return;
        }
        // A round shield, or a round window where the wall is a hull.
        sketch.Paint(style.Gold).At(new(face + 0.03f, 1.35f, z), new(0, 0, 90)).Lathe(10, (0.46f, 0), (0.46f, 0.09f), (0.36f, 0.12f));
        // Uses the place of the golden ring above, whose turn about z lets the axis of the lathe
        // point out from the wall. The smaller radius leaves the ring visible.
        sketch.Paint(style.Masonry == Masonry.Hull ? style.Water : style.Cloth, style.Masonry == Masonry.Hull ? 0.3f : 0).Lathe(10, (0.35f, 0.05f), (0.34f, 0.13f), (0.12f, 0.2f));
    }

    /// <summary>
    /// A thick post around the point at, as high as height without cap and crown. Later parts reuse
    /// the place set by the first one, so their coordinates are relative to at.
    /// </summary>
    static void Pier(Sketch sketch, Vector3 at, float width, float height, bool isCrowned)
    {
        var style = sketch.Style;
        switch (style.Masonry)
        {
            case Masonry.Hull or Masonry.Logs or Masonry.Bamboo:
                var wood = style.Masonry == Masonry.Bamboo ? style.Trim : style.Wood.Shade(-0.05f);
                sketch.Paint(style.Accent.Shade(-0.1f), foot: 0.3f).At(at).Box(new(0, 0.1f, 0), new(width, 0.6f, width), 0.92f, 0.06f);
                sketch.Paint(wood, foot: 0.3f).Lathe(8, (width * 0.33f, 0.3f), (width * 0.29f, height));
                sketch.Paint(style.Gold.Shade(-0.1f)).Lathe(8, (width * 0.36f, height * 0.55f), (width * 0.36f, height * 0.62f));
                sketch.Paint(wood.Shade(0.12f)).Lathe(8, (width * 0.4f, height), (width * 0.42f, height + 0.1f), (width * 0.2f, height + 0.28f));
                // Drawn only when the cover has some alpha, and slightly larger than the cap so
                // that it lies over it.
                if (style.Cover.A > 0) sketch.Paint(style.Cover).Lathe(8, (width * 0.42f, height + 0.1f), (width * 0.36f, height + 0.24f), (width * 0.16f, height + 0.34f));
                // Wooden piers end here, so isCrowned makes no difference for them.
                return;
            default:
                var stone = style.Masonry == Masonry.Hedge ? style.Trim : style.Wall;
                sketch.Paint(stone.Shade(-0.1f), foot: 0.3f).At(at).Box(new(0, 0.05f, 0), new(width + 0.12f, 0.7f, width + 0.12f), 0.95f, 0.06f);
                // Stones of 0.6 are stacked every 0.62. For a height of 2.1 they start at 0.4,
                // 1.02 and 1.64, and the last one ends at 2.24, hidden in the capstone between 2.1
                // and 2.34.
                for (var y = 0.4f; y < height - 0.2f; y += 0.62f)
                    sketch.Paint(sketch.Tone(stone.Shade(0.03f), 0.06f)).Box(new(0, y + 0.3f, 0), new(width - 0.06f, 0.6f, width - 0.06f), 1, 0.07f);
                sketch.Paint(style.Trim.Shade(0.04f)).Box(new(0, height + 0.12f, 0), new(width + 0.14f, 0.24f, width + 0.14f), 1, 0.06f);
                break;
        }
        // Sets the place once more before the cover, which lies just above the capstone's end at
        // height + 0.24.
        sketch.At(at).Cover(new(0, height + 0.28f, 0), new(width + 0.1f, 0, width + 0.1f));
        if (!isCrowned) return;
        // All crowns but the bush start at height + 0.2, a little inside the capstone, so no gap
        // shows.
        switch (style.Masonry)
        {
            case Masonry.Iron: sketch.Paint(style.Glow, 0.9f).At(at + new Vector3(0, height + 0.2f, 0)).Lathe(4, (0.3f, 0), (0.22f, 0.2f), (0, 0.8f)); break;
            case Masonry.Temple: sketch.Paint(style.Trim).At(at + new Vector3(0, height + 0.2f, 0), new(0, 45, 0)).Box(new(0, 0.18f, 0), new(0.7f, 0.36f, 0.7f), 0.4f, 0.04f); break;
            case Masonry.Hedge: sketch.Bush(at + new Vector3(0, height + 0.6f, 0), 0.62f, style.Leaf); break;
            case Masonry.Bricks: sketch.Paint(style.Gold).At(at + new Vector3(0, height + 0.2f, 0)).Lathe(8, (0.3f, 0), (0.16f, 0.1f), (0.3f, 0.32f), (0.24f, 0.52f), (0, 0.66f)); break;
        }
    }

    /// <summary>Low, so that the near side of a floor hides nobody.</summary>
    static void Curb(Sketch sketch, float from, float to, int number)
    {
        var style = sketch.Style;
        var (length, middle) = (to - from, (from + to) / 2);
        switch (style.Masonry)
        {
            case Masonry.Hull or Masonry.Bamboo:
                // Posts with a rope or a pole between them.
                for (var z = from + 0.2f; z < to + 0.1f; z += MathF.Max(0.6f, (length - 0.4f) / MathF.Round(length / 1.5f))) Post(sketch, new(-0.26f, 0, MathF.Min(z, to - 0.2f)), 0.8f);
                var rope = style.Masonry == Masonry.Hull ? Color.Hex("d0b480") : style.Wall;
                foreach (var y in stackalloc[] { 0.36f, 0.66f }) sketch.Paint(rope).At().Bar(new(-0.26f, y, from), new(-0.26f, y, to), 0.05f, sides: 5);
                break;
            case Masonry.Logs:
                sketch.Paint(sketch.Tone(style.Wood), foot: 0.2f).At().Bar(new(-0.26f, 0.2f, from), new(-0.26f, 0.2f, to), 0.24f, sides: 7);
                // The log has its axis at 0.2 and a radius of 0.24, so its upper side is at 0.44,
                // where the cover goes.
                sketch.Cover(new(-0.26f, 0.44f, middle), new(0.36f, 0, length));
                break;
            case Masonry.Hedge:
                sketch.Paint(style.Trim, foot: 0.25f).At().Box(new(-0.26f, 0.08f, middle), new(0.52f, 0.36f, length - 0.02f), 1, 0.05f);
                for (var z = from + 0.25f; z < to; z += 0.5f)
                {
                    sketch.Paint(sketch.Tone(style.Wall, 0.1f), foot: 0.3f).At(new(-0.26f, 0.42f, z), new(0, sketch.Any(0, 90), 0)).Ball(default, new(0.26f, 0.22f, 0.3f), 6, 4);
                    if (sketch.Maybe(0.35f)) sketch.Paint(style.Cloth, 0.15f).At(new(-0.3f, 0.64f, z)).Ball(default, new(0.08f, 0.07f, 0.08f), 5, 3);
                }
                break;
            default:
                for (var z = from; z < to - 0.05f;)
                {
                    var step = MathF.Min(sketch.Any(0.8f, 1.3f), to - z);
                    // As in Stones, the last stone takes a rest that would be too short, here
                    // below 0.4.
                    if (to - z - step < 0.4f) step = to - z;
                    var height = 0.5f + sketch.Any(-0.05f, 0.06f);
                    // Reaches down to -0.2 whatever its height, so the uneven tops do not lift a
                    // stone off the ground.
                    sketch.Paint(sketch.Tone(style.Trim.Shade(-0.06f), 0.05f), foot: 0.2f).At().Box(new(-0.26f, height / 2 - 0.1f, z + step / 2), new(0.5f, height + 0.2f, step - 0.04f), 0.97f, 0.06f);
                    if (sketch.Maybe(0.7f)) sketch.Cover(new(-0.26f, height + 0.03f, z + step / 2), new(0.48f, 0, step - 0.08f));
                    z += step;
                }
                if (number == 2) Post(sketch, new(-0.26f, 0, middle), 0.95f);
                break;
        }
    }

    /// <summary>
    /// A small pier for curbs, slim and round in wood, square with a capstone otherwise. Both kinds
    /// reach below the ground.
    /// </summary>
    static void Post(Sketch sketch, Vector3 at, float height)
    {
        var style = sketch.Style;
        if (style.Masonry is Masonry.Hull or Masonry.Bamboo or Masonry.Logs)
        {
            sketch.Paint(style.Masonry == Masonry.Bamboo ? style.Trim : style.Wood.Shade(-0.1f), foot: 0.2f)
                .At(at).Lathe(6, (0.14f, -0.4f), (0.13f, height), (0.17f, height + 0.02f), (0.1f, height + 0.14f));
            return;
        }
        sketch.Paint(style.Trim.Shade(-0.1f), foot: 0.25f).At(at).Box(new(0, height / 2 - 0.1f, 0), new(0.62f, height + 0.2f, 0.62f), 0.94f, 0.06f);
        sketch.Paint(style.Trim.Shade(0.06f)).Box(new(0, height + 0.05f, 0), new(0.7f, 0.14f, 0.7f), 0.8f, 0.04f);
        sketch.Cover(new(0, height + 0.14f, 0), new(0.6f, 0, 0.6f));
    }

    /// <summary>Two posts, so that one sees where the way goes on.</summary>
    static void Entrance(Sketch sketch)
    {
        const float length = 2 * Block;
        var style = sketch.Style;
        // Half of the width of 0.92 from each end, so the piers are flush with the ends of the two
        // blocks and leave the way between them free.
        foreach (var z in stackalloc[] { 0.46f, length - 0.46f })
        {
            Pier(sketch, new(Middle, 0, z), 0.92f, 2.1f, isCrowned: true);
            if (style.Masonry is Masonry.Bricks or Masonry.Iron) Pennant(sketch, new(Middle - 0.5f, 0, z), 1);
        }
    }

    /// <summary>What lies on the posts of an entrance, where it hides nobody.</summary>
    public static Mesh BuildBeam(FloorStyle style, string name)
    {
        var sketch = new Sketch(style, name);
        // Spans the same two blocks as Entrance, above its piers, so the two meshes fit when put
        // at the same place. It is a mesh of its own and can be handled apart from the posts.
        Beam(sketch.At(), 0, 2 * Block, 2.75f);
        return sketch.Build();
    }

    /// <summary>The front of a keep: towers, walls and a high gate in the middle.</summary>
    static void Stronghold(Sketch sketch)
    {
        const float length = 8 * Block, gate = 3 * Block;
        // The walls run a little into their neighbours: the tower covers z up to 2.35, and the
        // gate pier begins 0.8 before gate, so no gap opens. The second pair mirrors the first.
        foreach (var (from, to) in stackalloc[] { (2.3f, gate - 0.6f), (length - gate + 0.6f, length - 2.3f) }) Straight(sketch, from, to, 4);
        foreach (var z in stackalloc[] { 1.2f, length - 1.2f }) Pier(sketch, new(Middle - 0.4f, 0, z), 2.3f, 4.4f, isCrowned: true);
        // The piers stand three blocks from each end, so their middles are two blocks apart.
        foreach (var z in stackalloc[] { gate, length - gate })
        {
            Pier(sketch, new(Middle, 0, z), 1.6f, 3.6f, isCrowned: true);
            // Just in front of the pier's base, which is 0.86 deep from its middle. At size 1.6
            // the cloth hangs from 3.2 down to a tip at 1.2.
            Pennant(sketch, new(Middle - 0.86f, 0.4f, z), 1.6f);
        }
        Beam(sketch, gate, length - gate, 3.5f);
        sketch.Paint(Color.Hex("5c5870"));
        // The bars of a raised gate: they end at 2.5, leaving the way below open, and their upper
        // ends at 3.4 touch the beam.
        for (var z = gate + 1.1f; z < length - gate - 0.9f; z += 0.55f) sketch.At(new(Middle, 0, z)).Lathe(6, (0.02f, 2.5f), (0.09f, 2.75f), (0.09f, 3.4f));
    }

    /// <summary>
    /// Both layers jut out beyond from and to, the lower by 0.3 at each end and the upper by 0.55,
    /// so they rest on the piers instead of ending at their middles.
    /// </summary>
    static void Beam(Sketch sketch, float from, float to, float height)
    {
        var (color, middle) = (sketch.Style.Trim, (from + to) / 2);
        sketch.Paint(color).At().Box(new(Middle, height, middle), new(0.24f, 0.22f, to - from + 0.6f), 1, 0.05f);
        sketch.Paint(color.Shade(-0.2f)).Box(new(Middle, height + 0.18f, middle), new(0.42f, 0.14f, to - from + 1.1f), 0.94f, 0.05f);
    }

    /// <summary>The gate of an arena. It stands across x and is as wide as two blocks.</summary>
    public static Mesh BuildGate(FloorStyle style)
    {
        var sketch = new Sketch(style, "ArenaGate");
        const float half = Block - 0.3f;
        // Twelve steps of half / 6 give 13 bars. The 0.01 keeps the last one when the sum of steps
        // comes out slightly above half.
        for (var z = -half; z <= half + 0.01f; z += half / 6)
            sketch.Paint(Color.Hex("5c5870"), foot: 0.2f).At(new(0, 0, z)).Lathe(6, (0.02f, -0.1f), (0.1f, 0.15f), (0.1f, 2.3f), (0.02f, 2.6f));
        foreach (var y in stackalloc[] { 0.5f, 1.25f, 2 }) sketch.Paint(Color.Hex("6c6880")).At().Box(new(0, y, 0), new(0.16f, 0.16f, 2 * half + 0.3f), 1, 0.03f);
        sketch.Paint(style.Gold).At(new(-0.12f, 1.25f, 0), new(0, 0, 90)).Lathe(10, (0.42f, -0.04f), (0.42f, 0.06f), (0.3f, 0.12f));
        // The same golden boss for the other face: the opposite turn points its axis to greater x.
        // The paint is still that of the first.
        sketch.At(new(0.12f, 1.25f, 0), new(0, 0, -90)).Lathe(10, (0.42f, -0.04f), (0.42f, 0.06f), (0.3f, 0.12f));
        return sketch.Build();
    }

    /// <summary>
    /// A pointed cloth, turned to face along x. Size scales the outline as well, so it hangs
    /// between 0.5 * size and 1.75 * size above the point at.
    /// </summary>
    static void Pennant(Sketch sketch, Vector3 at, float size)
    {
        sketch.Paint(sketch.Style.Cloth, foot: 0.3f).At(at, new(0, 90, 0), size);
        sketch.Shape.Plate(0.05f, 0.02f, new(-0.26f, 0.75f), new(-0.26f, 1.75f), new(0.26f, 1.75f), new(0.26f, 0.75f), new(0, 0.5f));
    }
}
