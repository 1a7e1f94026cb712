/*
 * Builds the mesh of one floor block per call to Build, which passes a fresh Sketch from method to
 * method and finishes it at the end. A block gets a cliff, then a top chosen by its type and the
 * style's paving, then perhaps a detail; a bridge gets boards in place of cliff and top, and an
 * obstacle may come last. The Sketch is the shared state: colour and place hold until they are set
 * again, so many shapes follow without a new Paint or At, and moving a call can recolour or
 * displace what comes after it. Blocks are centred on x and z, and one walks at about y = 0.
 */
namespace View;

/// <summary>The blocks that one walks on: paving on top of a piece of cliff.</summary>
static class FloorTiles
{
    /// <summary>
    /// Block is the side of a plain block; FloorBig has twice that on both axes. CliffDepth is the
    /// height of the solid body, which reaches from -0.1 down to -1.9.
    /// </summary>
    const float Block = DungeonBlock.SNAP_RESOLUTION_METERS, CliffDepth = 1.8f;

    /// <summary>The number of a block says how special it is: the first ones are plain.</summary>
    public static Mesh Build(FloorStyle style, string name, int number, DungeonBlockType type, bool hasObstacle)
    {
        var sketch = new Sketch(style, name);
        var width = type == DungeonBlockType.FloorBig ? Block * 2 : Block;
        // A bridge hangs over the deep, so it has neither cliff nor paving, and number is not read
        // for it.
        if (type == DungeonBlockType.FloorBridge) Boards(sketch);
        else
        {
            Cliff(sketch, width);
            if (type == DungeonBlockType.FloorSpecial)
            {
                // The well is the fallback for styles without a pool among their inlays, so a
                // special block is not left bare.
                if (style.Inlays.Contains(Inlay.Pool)) Pond(sketch);
                else Well(sketch);
            }
            else
            {
                Pave(sketch, width, number);
                // Numbers below 2 stay plain. From 2 on the details take turns: with three of
                // them, 2, 3 and 4 give the first to the third, and 5 starts over. Details must
                // not be empty here, as a remainder by zero throws.
                if (number > 1) Adorn(sketch, width, style.Details[(number - 2) % style.Details.Length]);
            }
        }
        if (hasObstacle) Obstacle(sketch);
        return sketch.Build();
    }

    /// <summary>
    /// Three layers make the underside: a solid body, four rocks that hang from it, and ledges
    /// along the four edges.
    /// </summary>
    static void Cliff(Sketch sketch, float width)
    {
        var color = sketch.Tone(sketch.Style.Cliff, 0.05f);
        // The top at -0.1 lies higher than the undersides of the paving stones at about -0.2, so
        // they sink in and leave no gap. The 0.02 taken off the width keeps the sides from
        // coinciding with those of the next block.
        sketch.Paint(color, foot: 0.5f).At().Box(new(0, -0.1f - CliffDepth / 2, 0), new(width - 0.02f, CliffDepth, width - 0.02f), 1, 0);
        // Rocks of unequal length hang below.
        foreach (var x in stackalloc[] { -1, 1 })
            foreach (var z in stackalloc[] { -1, 1 })
            {
                var (length, foot) = (sketch.Any(0.8f, 2.6f), width / 2 * sketch.Any(0.3f, 0.6f));
                // Each rock hangs under its own quarter, its centre half a length below the
                // cliff's bottom. The factor width / 2 / foot leads from the foot back to the side
                // of that quarter: for a width of 4 and a foot of 0.8 it is 2.5, and 0.8 * 2.5 =
                // 2.
                sketch.Paint(color.Shade(sketch.Any(-0.35f, -0.2f)), foot: 0.4f)
                    .At().Box(new(x * width / 4, -0.1f - CliffDepth - length / 2, z * width / 4), new(foot, length, foot), width / 2 / foot, 0);
            }
        // Ledges break the straight edge where the floor ends.
        for (var side = 0; side < 4; side++)
        {
            // Set once per side, so the ledges of a side share one tone. They are laid out along
            // x, and the turn brings them to their own edge.
            sketch.Paint(sketch.Tone(sketch.Style.Cliff.Shade(0.06f)), foot: 0.4f).At(default, new(0, side * 90, 0));
            // Stops when 0.5 or less is left, which avoids slivers at the corner.
            for (var x = -width / 2; x < width / 2 - 0.5f;)
            {
                var step = MathF.Min(sketch.Any(0.8f, 1.5f), width / 2 - x);
                var deep = sketch.Any(0.4f, 1.3f);
                // The tops lie at -0.16, below the paving. The faces stand out by 0.02 to 0.07
                // beyond the edge, which is half the thickness less the 0.1 by which the centre is
                // set back.
                sketch.Box(new(x + step / 2, -0.16f - deep / 2, width / 2 - 0.1f), new(step - 0.05f, deep, sketch.Any(0.24f, 0.34f)), 1, 0.05f);
                x += step;
            }
        }
    }

    /// <summary>
    /// Number varies flags, slabs, plates and meadow, while planks and snow do not take it. A
    /// paving without a case would leave the cliff bare.
    /// </summary>
    static void Pave(Sketch sketch, float width, int number)
    {
        var style = sketch.Style;
        switch (style.Paving)
        {
            // Split wants the corner of smallest x and z, not the middle. Every third number has
            // the lower limit and so gets smaller stones.
            case Paving.Flags: Split(sketch, -width / 2, -width / 2, width, width, number % 3 == 0 ? 1.1f : 1.7f); break;
            case Paving.Slabs: Slabs(sketch, width, number); break;
            case Paving.Plates: Plates(sketch, width, number); break;
            case Paving.Planks: Planks(sketch, width); break;
            case Paving.Meadow: Meadow(sketch, width, number); break;
            case Paving.Snow: Snow(sketch, width); break;
        }
    }

    /// <summary>Cuts a field into flagstones of unequal size.</summary>
    static void Split(Sketch sketch, float x, float z, float width, float depth, float most)
    {
        if (width > most || depth > most)
        {
            var share = sketch.Any(0.38f, 0.62f);
            // Cuts across the clearly longer side. The random factor lets pieces that are nearly
            // square be cut either way, which keeps the pattern irregular.
            if (width > depth * sketch.Any(0.8f, 1.25f))
            {
                Split(sketch, x, z, width * share, depth, most);
                Split(sketch, x + width * share, z, width * (1 - share), depth, most);
            }
            else
            {
                Split(sketch, x, z, width, depth * share, most);
                Split(sketch, x, z + depth * share, width, depth * (1 - share), most);
            }
            return;
        }
        var color = sketch.Maybe(0.1f) ? sketch.Style.Accent : sketch.Style.Floor;
        Stone(sketch, x + width / 2, z + depth / 2, width, depth, sketch.Tone(color, 0.05f));
    }

    /// <summary>
    /// Takes the middle of the stone. Its top is at lift, so stones are uneven but do not rise
    /// above 0, and the 0.045 taken off both sides forms the joint.
    /// </summary>
    static void Stone(Sketch sketch, float x, float z, float width, float depth, Color color)
    {
        var lift = sketch.Any(-0.03f, 0);
        sketch.Paint(color).At().Box(new(x, lift - 0.1f, z), new(width - 0.045f, 0.2f, depth - 0.045f), 1, 0.04f);
    }

    /// <summary>
    /// A wide block has 4 by 4 slabs, a plain one 2 by 2. On a wide block with an odd number the
    /// four middle cells make room for one large slab with two turned squares on it.
    /// </summary>
    static void Slabs(Sketch sketch, float width, int number)
    {
        var style = sketch.Style;
        var isRing = width > Block && number % 2 == 1;
        var size = width / (width > Block ? 4 : 2);
        for (var x = 0; x < width / size; x++)
            for (var z = 0; z < width / size; z++)
            {
                // The word "or" belongs to the patterns here: x must be 1 or 2, and z must be 1 or
                // 2 as well.
                var isInner = isRing && x is 1 or 2 && z is 1 or 2;
                if (isInner && isRing) continue;
                Stone(sketch, (x + 0.5f) * size - width / 2, (z + 0.5f) * size - width / 2, size, size, sketch.Tone(sketch.Maybe(0.08f) ? style.Accent : style.Floor, 0.035f));
            }
        if (!isRing) return;
        // Covers just the four cells left out above, as they meet in the middle of the block.
        Stone(sketch, 0, 0, size * 2, size * 2, style.Floor.Shade(0.08f));
        // Turned by 45 degrees, the square reaches 0.71 * size from the middle, so its corners
        // stay on the slab, which reaches size.
        sketch.Paint(style.Accent).At(new(0, 0.005f, 0), new(0, 45, 0)).Box(default, new(size, 0.02f, size), 1, 0);
        // Ends at 0.022, above the 0.015 of the square below; equal heights would flicker.
        sketch.Paint(style.Floor.Shade(0.1f)).At(new(0, 0.012f, 0), new(0, 45, 0)).Box(default, new(size * 0.7f, 0.02f, size * 0.7f), 1, 0);
    }

    /// <summary>
    /// Four plates, over a glowing sheet for even numbers and for those above 6. The sheet ends at
    /// -0.05 and the plates at -0.03 or higher, so it shows in the joints, which are 0.065 wide.
    /// </summary>
    static void Plates(Sketch sketch, float width, int number)
    {
        var style = sketch.Style;
        // Heat shows in the joints of some.
        if (number % 2 == 0 || number > 6) sketch.Paint(style.Glow, 0.85f).At().Box(new(0, -0.07f, 0), new(width - 0.1f, 0.04f, width - 0.1f), 1, 0);
        var size = width / 2;
        for (var x = -1; x <= 1; x += 2)
            for (var z = -1; z <= 1; z += 2)
            {
                Vector3 at = new(x * size / 2, 0, z * size / 2);
                var color = sketch.Tone(sketch.Maybe(0.2f) ? style.Accent : style.Floor, 0.05f);
                Stone(sketch, at.X, at.Z, size - 0.02f, size - 0.02f, color);
                if (!sketch.Maybe(0.4f)) continue;
                sketch.Paint(style.Trim.Shade(-0.1f));
                // Goes through the corners of the plate: the remainder picks the side in x, the
                // quotient that in z, so 0 to 3 give (-1, -1), (1, -1), (-1, 1) and (1, 1).
                for (var rivet = 0; rivet < 4; rivet++)
                    sketch.At().Box(at + new Vector3((rivet % 2 * 2 - 1) * size * 0.38f, 0.01f, (rivet / 2 * 2 - 1) * size * 0.38f), new(0.1f, 0.05f, 0.1f), 0.7f, 0);
            }
    }

    /// <summary>
    /// Strips of 0.5 run along z, each made of two planks. Their joint stays within 0.3 of the
    /// width from the middle, so the shorter plank still has a fifth of the width.
    /// </summary>
    static void Planks(Sketch sketch, float width)
    {
        const float board = 0.5f;
        // The 0.1 keeps a rounding error in x from adding a strip beyond the edge.
        for (var x = -width / 2; x < width / 2 - 0.1f; x += board)
        {
            var joint = sketch.Any(-0.3f, 0.3f) * width;
            Plank(x, -width / 2, joint);
            Plank(x, joint, width / 2);
        }

        void Plank(float x, float from, float to)
        {
            var lift = sketch.Any(-0.035f, 0);
            sketch.Paint(sketch.Tone(sketch.Maybe(0.15f) ? sketch.Style.Accent : sketch.Style.Floor, 0.07f)).At()
                .Box(new(x + board / 2, lift - 0.08f, (from + to) / 2), new(board - 0.035f, 0.16f, to - from - 0.03f), 1, 0.025f);
            sketch.Paint(sketch.Style.Trim.Shade(-0.25f));
            // A nail near each end of the plank. The place is still that of the plank's own At, so
            // the coordinates count from the middle of the block.
            foreach (var z in stackalloc[] { from + 0.14f, to - 0.14f }) sketch.Box(new(x + board / 2, lift + 0.002f, z), new(0.07f, 0.02f, 0.07f), 1, 0);
        }
    }

    static void Meadow(Sketch sketch, float width, int number)
    {
        var style = sketch.Style;
        Turf(sketch, width, style.Floor, 0.045f);
        // Reckoned from left to right, the first factor is the area in blocks, 1 or 4. Numbers
        // such as 1, 4 and 7 have few stones: 1 on a plain block and 4 on a wide one, where others
        // have 3 and 12.
        var stones = (int)(width / Block * width / Block) * (number % 3 == 1 ? 1 : 3);
        for (var i = 0; i < stones; i++)
        {
            var size = sketch.Any(0.35f, 0.62f);
            // Taking size off the range keeps the whole stone inside the block.
            Vector3 at = new(sketch.Any(-1, 1) * (width / 2 - size), 0.0f, sketch.Any(-1, 1) * (width / 2 - size));
            sketch.Paint(sketch.Tone(style.Accent, 0.07f)).At(at, new(0, sketch.Any(0, 60), 0)).Lathe(6, (size, -0.1f), (size, 0.04f), (size * 0.86f, 0.09f));
        }
        for (var i = stones + 1; i > 0; i--)
            sketch.Tuft(new(sketch.Any(-0.45f, 0.45f) * width, 0, sketch.Any(-0.45f, 0.45f) * width), sketch.Any(0.36f, 0.6f), style.Leaf);
    }

    static void Snow(Sketch sketch, float width)
    {
        Turf(sketch, width, sketch.Style.Floor, 0.02f);
        for (var i = 0; i < width / Block; i++)
        {
            var size = sketch.Any(0.5f, 0.9f);
            Vector3 at = new(sketch.Any(-1, 1) * (width / 2 - size), 0.035f, sketch.Any(-1, 1) * (width / 2 - size));
            // Two flat patches that overlap. The second is shifted by up to 0.6 * size and lies
            // slightly lower, as two tops at one height would flicker.
            sketch.Paint(sketch.Tone(sketch.Style.Accent.Shade(0.25f), 0.04f)).At(at, new(0, sketch.Any(0, 60), 0)).Lathe(7, (size, -0.1f), (size, 0.01f), (size * 0.9f, 0.02f))
                .At(at + new Vector3(sketch.Any(-0.6f, 0.6f), -0.004f, sketch.Any(-0.6f, 0.6f)) * size, new(0, sketch.Any(0, 60), 0))
                .Lathe(6, (size * 0.7f, -0.1f), (size * 0.7f, 0.01f), (size * 0.6f, 0.02f));
        }
    }

    /// <summary>Soft ground in many facets, whose edge fits that of every neighbour.</summary>
    static void Turf(Sketch sketch, float width, Color color, float spread, float glow = 0)
    {
        // Only whole cells count, so the width must be a multiple of 0.75 for the ground to reach
        // the far edge: 3 gives 4 cells.
        var cells = (int)(width / 0.75f);
        var heights = new float[cells + 1, cells + 1];
        // Leaves out the first and last node on both axes. These keep the 0 of a new array, so the
        // border lies at -0.02 on every block and neighbours meet without a step.
        for (var x = 1; x < cells; x++)
            for (var z = 1; z < cells; z++) heights[x, z] = sketch.Any(-0.05f, 0.05f);
        Vector3 At(int x, int z) => new(x * 0.75f - width / 2, heights[x, z] - 0.02f, z * 0.75f - width / 2);
        sketch.At();
        for (var x = 0; x < cells; x++)
            for (var z = 0; z < cells; z++)
            {
                sketch.Paint(sketch.Tone(color, spread), glow);
                sketch.Shape.Triangle(At(x, z), At(x, z + 1), At(x + 1, z + 1));
                if (sketch.Maybe(0.5f)) sketch.Paint(sketch.Tone(color, spread), glow);
                // Its corners run the same way round as those of the first triangle, so both face
                // up. About half of the cells keep one tone for both.
                sketch.Shape.Triangle(At(x, z), At(x + 1, z + 1), At(x + 1, z));
            }
    }

    /// <summary>Boards over the deep, on two beams.</summary>
    static void Boards(Sketch sketch)
    {
        var wood = sketch.Style.Wood;
        // This dark paint also serves the next loop, whose beams run along z and cross these.
        foreach (var z in stackalloc[] { -1.05f, 1.05f }) sketch.Paint(wood.Shade(-0.3f)).At().Box(new(0, -0.34f, z), new(Block, 0.3f, 0.3f), 1, 0.03f);
        foreach (var x in stackalloc[] { -1.05f, 1.05f }) sketch.Box(new(x, -0.34f, 0), new(0.3f, 0.28f, Block), 1, 0.03f);
        for (var x = -Block / 2; x < Block / 2 - 0.1f; x += 0.5f)
            sketch.Paint(sketch.Tone(wood, 0.09f)).At(new(x + 0.25f, -0.09f + sketch.Any(-0.02f, 0.01f), sketch.Any(-0.04f, 0.04f)), new(0, sketch.Any(-1.5f, 1.5f), 0))
                .Box(default, new(0.45f, 0.15f, Block - 0.02f), 1, 0.03f);
    }

    /// <summary>A quarter of a pond, with its bank between z and the side of smaller x.</summary>
    static void Pond(Sketch sketch)
    {
        // Must stay even: the middle step then points exactly at a corner of the block. With an
        // odd count a quad would cut that corner off.
        const int steps = 8;
        var style = sketch.Style;
        for (var step = 0; step < steps; step++)
        {
            sketch.Paint(sketch.Tone(style.Floor, 0.04f)).At();
            // The bank slopes from 0.05 at the water to -0.02 at the edge of the block, the height
            // at which Turf ends its border.
            sketch.Shape.Quad(Bank(step, 0.78f, 0.05f), Bank(step, 1, -0.02f), Bank(step + 1, 1, -0.02f), Bank(step + 1, 0.78f, 0.05f));
            sketch.Rock(Bank(step + 0.5f, 0.8f, -0.04f), sketch.Any(0.24f, 0.36f), sketch.Tone(style.Stone));
        }
        // Sinks the water, so that its border lies at -0.05, under the bank. It is not set back
        // here, so the glints and pads placed below go down with it.
        sketch.Ground = Matrix4x4.CreateTranslation(0, -0.03f, 0);
        Turf(sketch, Block, style.Water, 0.05f, 0.25f);
        for (var glint = 0; glint < 3; glint++)
            sketch.Paint(Color.White, 0.5f).At(new(sketch.Any(-0.4f, 1.1f), 0.035f, sketch.Any(-1.1f, 0.4f)), new(0, sketch.Any(-15, 15), 0))
                .Box(default, new(0.05f, 0.01f, sketch.Any(0.3f, 0.6f)), 1, 0);
        for (var pad = 0; pad < 4; pad++)
        {
            var size = sketch.Any(0.16f, 0.32f);
            Vector3 at = new(sketch.Any(-0.4f, 1.1f), 0.02f, sketch.Any(-1.1f, 0.4f));
            if (style.Paving == Paving.Snow) sketch.Paint(sketch.Tone(style.Cover, 0.04f)).At(at, new(0, sketch.Any(0, 60), 0)).Lathe(6, (size * 1.4f, 0), (size * 1.3f, 0.07f));
            else
            {
                sketch.Paint(sketch.Tone(style.Leaf, 0.1f)).At(at).Lathe(8, (size, 0), (size * 0.95f, 0.04f));
                // The blossom sits on the first leaf: it reuses that leaf's place and starts at
                // 0.04, where the leaf ends.
                if (pad == 0) sketch.Paint(Color.Hex("f8c0d8"), 0.15f).Lathe(6, (0.04f, 0.04f), (0.15f, 0.13f), (0.05f, 0.16f));
            }
        }
        sketch.Rock(new(sketch.Any(-0.2f, 1), -0.05f, sketch.Any(-1, 0.2f)), 0.24f, style.Stone);

        // Seen from the middle of the pond: a share of 1 is on the edge of the block, less is on a circle inside of it.
        Vector3 Bank(float step, float share, float height)
        {
            // The angle falls from 180 degrees at step 0, towards smaller x, to 90 at the last
            // step, towards greater z. SinCos gives the sine first, hence z before x.
            var (z, x) = MathF.SinCos(MathF.PI * (1 - step / steps / 2));
            // On the edge the direction is stretched until its larger part is 1. Step 4 has x =
            // -0.71 and z = 0.71, so reach is 1.41 and the point is the corner (-Block / 2, Block
            // / 2), seen from the pond's middle at (Block / 2, -Block / 2).
            var reach = share < 1 ? share : 1 / MathF.Max(MathF.Abs(x), MathF.Abs(z));
            return new(Block / 2 + x * reach * Block, height, -Block / 2 + z * reach * Block);
        }
    }

    /// <summary>Something that shines from below a grid.</summary>
    static void Well(Sketch sketch)
    {
        var style = sketch.Style;
        sketch.Paint(style.Water, 0.45f).At().Box(new(0, -0.13f, 0), new(2, 0.1f, 2), 1, 0);
        for (var side = 0; side < 4; side++)
        {
            // The stones are shifted by 0.22 along their side, so each fills one corner and ends
            // at the next stone, like a pinwheel.
            sketch.Paint(sketch.Tone(style.Stone)).At(default, new(0, side * 90, 0)).Box(new(0.22f, -0.09f, 1.24f), new(2.5f, 0.22f, 0.5f), 1, 0.05f);
        }
        sketch.Paint(style.Trim.Shade(-0.35f)).At();
        for (var bar = -2; bar <= 2; bar++)
        {
            sketch.Box(new(bar * 0.4f, -0.04f, 0), new(0.09f, 0.07f, 2), 1, 0);
            // Ends 0.01 lower than the bars it crosses, so the tops do not flicker where they
            // meet.
            sketch.Box(new(0, -0.045f, bar * 0.4f), new(2, 0.06f, 0.09f), 1, 0);
        }
    }

    /// <summary>
    /// Scattered details come in numbers that grow with amount, while grate and inlay sit in the
    /// middle. These rise above the paving by a few centimetres at most.
    /// </summary>
    static void Adorn(Sketch sketch, float width, Detail detail)
    {
        var style = sketch.Style;
        // The margin is kept from all edges. Cracks ask for 0.8, since they wander on from the
        // point they get.
        Vector3 Anywhere(float margin = 0.4f) => new(sketch.Any(-1, 1) * (width / 2 - margin), 0, sketch.Any(-1, 1) * (width / 2 - margin));
        var amount = width > Block ? 2 : 1;
        switch (detail)
        {
            case Detail.Cracks:
                for (var crack = amount; crack > 0; crack--) Crack(sketch, Anywhere(0.8f), style.Floor.Shade(-0.3f), 0);
                break;
            case Detail.Runes:
                for (var crack = amount + 1; crack > 0; crack--) Crack(sketch, Anywhere(0.8f), style.Glow, 0.9f);
                break;
            case Detail.Tufts:
                for (var i = amount * 3; i > 0; i--) sketch.Tuft(Anywhere(), sketch.Any(0.4f, 0.7f), style.Leaf);
                break;
            case Detail.Flowers:
                for (var i = amount * 4; i > 0; i--)
                {
                    var at = Anywhere();
                    sketch.Tuft(at, 0.36f, style.Leaf);
                    sketch.Paint(sketch.OneOf(style.Cloth, Color.Hex("fff4d8"), style.Gold), 0.15f)
                        .At(at + new Vector3(0, 0.34f, 0), new(20, sketch.Any(0, 90), 0)).Lathe(5, (0.03f, -0.06f), (0.16f, 0.03f), (0.07f, 0.07f));
                }
                break;
            case Detail.Pebbles:
                for (var i = amount * 4; i > 0; i--) sketch.Rock(Anywhere(), sketch.Any(0.08f, 0.2f), sketch.Tone(style.Accent));
                break;
            case Detail.Leaves:
                for (var i = amount * 8; i > 0; i--)
                    sketch.Paint(sketch.OneOf(style.Cloth, style.Gold, style.Leaf).Shade(sketch.Any(-0.1f, 0.1f)))
                        .At(Anywhere(0.2f) with { Y = 0.05f }, new(sketch.Any(-12, 12), sketch.Any(0, 360), 0)).Box(default, new(0.2f, 0.015f, 0.1f), 0.6f, 0);
                break;
            case Detail.Embers:
                for (var i = amount * 2; i > 0; i--) Crack(sketch, Anywhere(0.8f), style.Glow, 1);
                break;
            case Detail.Drift:
                for (var i = amount; i > 0; i--) Heap(sketch, Anywhere(1), sketch.Any(0, 360), sketch.Any(0.8f, 1.15f));
                break;
            case Detail.Grate:
                sketch.Paint(style.Cliff.Shade(-0.5f)).At().Box(new(0, 0.005f, 0), new(1.15f, 0.03f, 1.15f), 1, 0);
                sketch.Paint(style.Trim.Shade(-0.25f));
                for (var bar = -2; bar <= 2; bar++) sketch.Box(new(bar * 0.23f, 0.025f, 0), new(0.09f, 0.05f, 1.15f), 1, 0);
                for (var side = 0; side < 4; side++) sketch.At(default, new(0, side * 90, 0)).Box(new(0, 0.03f, 0.6f), new(1.34f, 0.08f, 0.14f), 1, 0.02f);
                break;
            case Detail.Inlay:
                sketch.Paint(style.Trim.Shade(0.05f)).At(default, new(0, 45, 0)).Box(new(0, -0.085f, 0), new(1.2f * amount, 0.2f, 1.2f * amount), 1, 0.03f);
                // Still turned by 45 degrees through the At above. The three squares end at 0.015,
                // 0.022 and 0.035, so each smaller one shows on top of the larger.
                sketch.Paint(style.Accent.Shade(-0.1f)).Box(new(0, 0.012f, 0), new(0.9f * amount, 0.02f, 0.9f * amount), 1, 0);
                sketch.Paint(style.Gold).Box(new(0, 0.02f, 0), new(0.4f * amount, 0.03f, 0.4f * amount), 1, 0);
                break;
        }
    }

    /// <summary>Snow or sand that the wind laid down, in three tones.</summary>
    static void Heap(Sketch sketch, Vector3 at, float turn, float size)
    {
        const int corners = 9;
        // A cover with an alpha of 0 means that the style has none; a lighter floor colour stands
        // in.
        var (ground, cover) = (sketch.Style.Floor, sketch.Style.Cover.A > 0 ? sketch.Style.Cover : sketch.Style.Floor.Shade(0.2f));
        var reach = new float[corners];
        // By reference, as the loop has to write into the array.
        foreach (ref var length in reach.AsSpan()) length = sketch.Any(0.45f, 0.7f);
        for (var layer = 0; layer < 3; layer++)
        {
            // Layers shrink to 1, 0.7 and 0.4 of the size, and each lies 0.022 higher and nearer
            // to the cover colour. All use the same reach, so their outlines run alike.
            sketch.Paint(Color.Lerp(ground, cover, 0.3f + layer * 0.2f)).At(at with { Y = 0.012f + layer * 0.022f }, new(0, turn, 0), size * (1 - layer * 0.3f));
            for (var i = 0; i < corners; i++) sketch.Shape.Triangle(new(0, 0.04f, 0), Rim(i), Rim(i + 1));
        }

        Vector3 Rim(int corner)
        {
            var (sin, cos) = MathF.SinCos(corner * MathF.Tau / corners);
            // The remainder gives corner 9 the length of corner 0, which closes the rim without a
            // gap.
            return new Vector3(sin * 0.85f, 0, cos * 1.45f) * reach[corner % corners];
        }
    }

    /// <summary>
    /// Lays thin strips end to end. Each starts where the last one ended and bends by up to 55
    /// degrees.
    /// </summary>
    static void Crack(Sketch sketch, Vector3 from, Color color, float glow)
    {
        var turn = sketch.Any(0, 360);
        for (var piece = sketch.Count(3, 4); piece > 0; piece--)
        {
            var length = sketch.Any(0.2f, 0.42f);
            var way = Vector3.Transform(Vector3.UnitZ, Rotations.Euler(0, turn, 0));
            // The box is centred, so it goes half a length ahead of from. As piece counts down the
            // crack gets thinner: 0.061, 0.049 and 0.037 for three pieces.
            sketch.Paint(color, glow).At((from + way * length / 2) with { Y = 0.006f }, new(0, turn, 0)).Box(default, new(0.025f + piece * 0.012f, 0.014f, length), 1, 0);
            from += way * length;
            turn += sketch.Any(-55, 55);
        }
    }

    static void Obstacle(Sketch sketch)
    {
        var style = sketch.Style;
        switch (style.Paving)
        {
            case Paving.Flags or Paving.Plates:
                sketch.Paint(style.Trim, foot: 0.3f).At(default, new(0, sketch.Any(0, 45), 0)).Box(new(0, 0.22f, 0), new(1.2f, 0.44f, 1.2f), 0.94f, 0.06f);
                // Stands on the pedestal, which ends at 0.44, and shares its place and turn.
                sketch.Paint(style.Wall.Shade(0.12f), foot: 0.3f).Lathe(8, (0.46f, 0.44f), (0.42f, 0.95f), (0.2f, 1.25f));
                sketch.Cover(new(0, 0.48f, 0.35f), new(0.9f, 0, 0.35f));
                break;
            default:
                sketch.Rock(new(0.05f, 0, 0), 0.78f, style.Accent).Rock(new(-0.5f, 0, 0.42f), 0.36f, style.Accent.Shade(0.08f));
                break;
        }
        // Small rocks lie around either kind of obstacle.
        for (var i = 0; i < 3; i++) sketch.Rock(new(sketch.Any(-0.9f, 0.9f), 0, sketch.Any(-0.9f, 0.9f)), sketch.Any(0.14f, 0.26f), style.Accent);
        if (style.Paving != Paving.Plates) sketch.Tuft(new(0.7f, 0, -0.3f), 0.4f, style.Leaf);
    }
}
