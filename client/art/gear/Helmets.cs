/*
 * Builds what is worn on the head and tells the accessory how much of the head, beard and hair
 * stays visible. Pattern turns the kind of a Wear into those flags and a cutting method; Build
 * uses the flags, while MeshOf runs the cut on a new Tailor when no shared mesh exists. Gear also
 * calls MeshOf alone to have a mesh ready early. The cuts add shapes to one mesh builder whose
 * frame and paint last until they are set again, so the order of calls matters, and At(default)
 * leads back to the middle of the head.
 */
namespace View;

/// <summary>What a helmet leaves to be seen of the head below it.</summary>
[Flags]
enum Shows
{
    /// <summary>
    /// The parts are single bits, so that they can be joined and tested one by one. Face is 3,
    /// BelowHat 11 and All 31. A further part would take 32 and has to be added to All as well.
    /// </summary>
    Nothing = 0, Head = 1, Beard = 2, HairFront = 4, HairBack = 8, HairTop = 16,
    Face = Head | Beard, BelowHat = Face | HairBack, All = BelowHat | HairFront | HairTop,
}

/// <summary>Hats, hoods, helms and masks. The middle of the head is their origin, and it looks along z.</summary>
static class Helmets
{
    /// <summary>
    /// The flags are read before anything is made, so an unknown kind throws without leaving a
    /// scene object. They are set on every helmet built, while the mesh comes from the store.
    /// </summary>
    public static SceneObject Build(string name, Wear wear, string? dye, Maker maker)
    {
        var shows = Pattern(wear.Kind).Shows;
        var helmet = new SceneObject(name);
        var accessory = helmet.Add<Accessory>();
        accessory.Renderer = Gear.Show(helmet, MeshOf(name, wear, dye, maker));
        accessory.SocketId = nameof(AccessorySocketType.Helmet);
        // Head and beard are stored as "hides", so their flags are turned round; the three hair
        // flags below are stored as "shows" and are passed on as they are.
        accessory.HelmetHidesHead = !shows.HasFlag(Shows.Head);
        accessory.HelmetHidesFacialHair = !shows.HasFlag(Shows.Beard);
        accessory.HelmetHairFront = shows.HasFlag(Shows.HairFront);
        accessory.HelmetHairBack = shows.HasFlag(Shows.HairBack);
        accessory.HelmetHairTop = shows.HasFlag(Shows.HairTop);
        return helmet;
    }

    /// <summary>
    /// Only name and dye form the key. Kind and maker must therefore follow from those two: with
    /// another maker under the same key, the first mesh would come back.
    /// </summary>
    public static Mesh MeshOf(string name, Wear wear, string? dye, Maker maker) => Gear.Shared(name, dye, () =>
    {
        // Set before the cut runs, so that a pattern can still switch it off before its first
        // shape, as Bucket, Pilgrim and Ribbon do.
        var tailor = new Tailor(maker) { B = { IsOpen = true } };
        Pattern(wear.Kind).Cut(tailor, tailor.B);
        return tailor.B.Build(name);
    });

    /// <summary>
    /// Flags and shape belong together. Where the flags are Nothing the head itself is hidden, so
    /// the cut has to bring whatever stands for a face, such as the dark ball and glowing eyes of
    /// the cowl. Hats that leave the face free use BelowHat, which drops the front and top hair
    /// that would pierce them.
    /// </summary>
    static (Shows Shows, Action<Tailor, MeshBuilder> Cut) Pattern(string kind) => kind switch
    {
        "helmet-hood" => (Shows.Face | Shows.HairFront, (t, _) => Hood(t, t.Trim)),
        "helmet-cowl" => (Shows.Nothing, Cowl),
        "helmet-fur-hood" => (Shows.Face, FurHood),
        "helmet-bonnet" => (Shows.Face | Shows.HairFront, Bonnet),
        "helmet-bandit" => (Shows.All, Bandit),
        "helmet-goggles" => (Shows.All, Goggles),
        "helmet-cap" => (Shows.BelowHat, Cap),
        "helmet-wide-hat" => (Shows.BelowHat, WideHat),
        "helmet-straw-hat" => (Shows.BelowHat, StrawHat),
        "helmet-souwester" => (Shows.Face, Souwester),
        "helmet-fur-hat" => (Shows.BelowHat, FurHat),
        "helmet-bandana" => (Shows.Face | Shows.HairBack, Bandana),
        "helmet-bicorne" => (Shows.BelowHat, Bicorne),
        "helmet-chef" => (Shows.BelowHat, ChefHat),
        "helmet-jester" => (Shows.BelowHat, Jester),
        "helmet-crown" => (Shows.All, Crown),
        "helmet-monkey" => (Shows.All, MonkeyCrown),
        "helmet-antlers" => (Shows.BelowHat, Antlers),
        "helmet-knight" => (Shows.Nothing, Knight),
        "helmet-thorns" => (Shows.Nothing, Thorns),
        "helmet-horns" => (Shows.Nothing, Horns),
        "helmet-crest" => (Shows.Nothing, Crest),
        "helmet-visor" => (Shows.Nothing, Visor),
        "helmet-sallet" => (Shows.Nothing, Sallet),
        "helmet-bucket" => (Shows.Nothing, Bucket),
        "helmet-skull" => (Shows.Nothing, Skull),
        "helmet-dragon" => (Shows.Nothing, Dragon),
        "helmet-beak" => (Shows.Nothing, PlagueMask),
        "helmet-goggle-mask" => (Shows.Nothing, GoggleMask),
        "helmet-mask" => (Shows.Nothing, PaintedMask),
        "helmet-diving" => (Shows.Nothing, Diving),
        "helmet-dome" => (Shows.Nothing, Dome),
        "helmet-witch" => (Shows.BelowHat, Witch),
        "helmet-pilgrim" => (Shows.BelowHat, Pilgrim),
        "helmet-pot" => (Shows.BelowHat, Pot),
        "helmet-spiked" => (Shows.BelowHat, Spiked),
        "helmet-star" => (Shows.All, HeadStar),
        "helmet-ribbon" => (Shows.All, Ribbon),
        "helmet-jawbone" => (Shows.BelowHat, Jawbone),
        _ => throw new KeyNotFoundException($"Nobody makes a \"{kind}\" for the head."),
    };

    static void Hood(Tailor t, Color edge)
    {
        // A ring is given by radius, height and an angle for the opening: about 50 beside the
        // face, 0 where the hood closes over the crown. The last radius of 0.01 all but shuts the
        // top.
        t.Shell(t.Main, edge, 12, (0.4f, -0.36f, 40), (0.405f, -0.12f, 52), (0.415f, 0.12f, 50), (0.38f, 0.29f, 30), (0.24f, 0.42f, 0), (0.01f, 0.46f, 0));
        // What one would see through the opening, behind the face.
        t.B.Paint(Tailor.Night).Ball(new(0, 0, -0.05f), new(0.365f, 0.37f, 0.32f), 9, 4);
        // A much lighter hem, set wider than the hood, 0.5 against 0.4 at the bottom, so that it
        // lies outside the cloth.
        var hem = t.Main.Shade(0.55f);
        t.Shell(hem, hem, 9, (0.5f, -0.4f, 42), (0.44f, -0.2f, 50));

        // A tip that rises from the crown and hangs to the neck: from behind, one sees a cap.
        ReadOnlySpan<(Vector3 Place, float Radius)> tip = [(new(0, 0.3f, -0.06f), 0.3f), (new(0, 0.53f, -0.24f), 0.21f), (new(0, 0.5f, -0.48f), 0.145f), (new(0, 0.27f, -0.62f), 0.09f), (new(0, 0.02f, -0.64f), 0.05f)];
        // Starts at 1 because a bar joins a point to the one before: five points give four bars.
        // Neighbours share place and radius, so the joints fit. The shade goes from -0.17 at the
        // crown to -0.08 at the end.
        for (var i = 1; i < tip.Length; i++)
        {
            t.B.Paint(t.Main.Shade(-0.2f + i * 0.03f)).Bar(tip[i - 1].Place, tip[i].Place, tip[i - 1].Radius, tip[i].Radius, 7);
            if (i == 1) t.B.Ball(tip[i].Place, new(tip[i].Radius), 7, 3);
        }
        // Hangs 0.08 below the last point of the tip, and its radius of 0.095 covers the end.
        t.B.Paint(Tailor.Gold).Ball(new(0, -0.06f, -0.64f), new(0.095f), 6, 4);
    }

    static void Cowl(Tailor t, MeshBuilder b)
    {
        t.Shell(t.Main, t.Second, 12, (0.44f, -0.42f, 30), (0.42f, -0.14f, 40), (0.42f, 0.1f, 40), (0.35f, 0.32f, 24), (0.16f, 0.5f, 0), (0.01f, 0.64f, 0));
        b.Paint(t.Second).Ball(new(0, -0.06f, 0.04f), new(0.33f, 0.34f, 0.31f), 9, 5);
        // The ball that fills the hood ends at z 0.04 + 0.31 = 0.35. The eyes stand at 0.37, or
        // they would sink into it.
        Eyes(b, t.Trim, 0.02f, 0.37f, 0.11f, 0.05f, 18, 0.9f);
    }

    static void FurHood(Tailor t, MeshBuilder b)
    {
        t.Shell(t.Main, t.Trim, 12, (0.4f, -0.36f, 44), (0.41f, -0.1f, 54), (0.415f, 0.12f, 52), (0.37f, 0.32f, 34), (0.2f, 0.44f, 0), (0.01f, 0.48f, 0));
        // The ring is smaller than the opening is wide, 0.38 against about 0.41, and its thickness
        // covers the edge of the shell.
        FurRing(b, t.Trim.Shade(0.3f), new(0, -0.02f, 0.18f), 0.38f);
    }

    /// <summary>A thick, ragged roll of fur around a face.</summary>
    static void FurRing(MeshBuilder b, Color fur, Vector3 middle, float radius)
    {
        // Has to be even. Raggedness alternates with side % 2, and Point(sides) must fall on
        // Point(0) to close the ring; an odd count would leave a step there.
        const int sides = 14;
        b.At(middle);
        // The roll is made of 14 parts around the face with four strips each. Neighbouring quads
        // ask Point for the same corners, so no gaps open between them.
        for (var i = 0; i < sides; i++)
            for (var row = 0; row < 4; row++)
            {
                b.Paint(fur.Shade(row % 2 * -0.07f));
                b.Quad(Point(i, row), Point(i + 1, row), Point(i + 1, row + 1), Point(i, row + 1));
            }
        b.At(default);

        // Side goes around the face, row over the roll in a half circle from the inner edge to the
        // outer. With radius 0.38 and an even side, the reach is 0.29 at row 0, 0.38 at row 2,
        // where the fur stands 0.09 forward, and 0.47 at row 4. Odd sides use 0.125 instead of
        // 0.09, which makes the fur ragged.
        Vector3 Point(int side, int row)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / sides);
            var ragged = 0.09f + side % 2 * 0.035f;
            var (up, way) = MathF.SinCos(MathF.PI * row / 4);
            var reach = radius - way * ragged;
            return new(sin * reach, cos * reach * 1.04f, up * ragged);
        }
    }

    static void Bonnet(Tailor t, MeshBuilder b)
    {
        t.Shell(t.Main, t.Trim, 10, (0.36f, -0.3f, 62), (0.4f, -0.08f, 62), (0.41f, 0.14f, 58), (0.36f, 0.3f, 40), (0.24f, 0.4f, 0), (0.01f, 0.43f, 0));
        FurRing(b, t.Trim, new(0, 0.02f, 0.16f), 0.39f);
        t.Pair(way => b.Paint(t.Second).Bar(new(0.02f * way, -0.4f, 0.27f), new(0.16f * way, -0.4f, 0.27f), 0.02f, 0.075f, 5));
        // The knot covers the narrow ends of both loops and keeps the paint they were given.
        b.Ball(new(0, -0.4f, 0.28f), new(0.04f, 0.04f, 0.04f), 6, 4);
    }

    static void Bandit(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).At(default, default, new Vector3(1, 1, 0.97f)).Lathe(12, (0.348f, -0.075f), (0.365f, 0.02f), (0.35f, 0.11f));
        b.At(default);
        Eyes(b, Color.White, 0.018f, 0.35f, 0.12f, 0.075f, -8, 0.4f);
        // Pupils stand 0.016 in front of the whites, or they would be hidden. At x 0.115 instead
        // of 0.135 they also sit nearer to the nose.
        Eyes(b, Tailor.Night, 0.018f, 0.366f, 0.045f, 0.06f, 0, 0, 0.115f);
        t.Pair(way => b.Paint(t.Second).At(new(0.05f * way, 0, -0.35f), new(24, 0, 28 * way)).Plate(0.04f, 0.02f, new(-0.05f, 0.03f), new(0.05f, 0.03f), new(0.07f, -0.26f), new(0, -0.2f), new(-0.06f, -0.25f)));
        b.At(default);
    }

    static void Goggles(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Second).At(new(0, 0.16f, 0), new(-8, 0, 0), new Vector3(1, 1, 0.96f)).Lathe(12, (0.352f, -0.045f), (0.358f, 0.045f));
        t.Pair(way =>
        {
            // A lathe turns around y. Tilting the frame by 78 degrees about x points that axis
            // forwards, so the heights here are distances out from the face. The other lenses and
            // windows of this class are made in the same way.
            b.At(new(0.135f * way, 0.19f, 0.32f), new(78, 18 * way, 0)).Paint(t.Trim).Lathe(8, (0.135f, -0.05f), (0.14f, 0.05f), (0.1f, 0.075f));
            // Same frame as the rim. The glass starts at 0.07, just below the rim's edge at 0.075,
            // so no slit shows between them.
            b.Paint(t.Main, 0.25f).Lathe(8, (0.1f, 0.07f), (0.06f, 0.095f), (0, 0.1f));
        });
        b.Paint(t.Trim).At(new(0, 0.19f, 0.38f)).Box(default, new(0.08f, 0.05f, 0.05f));
        b.At(default);
    }

    static void Cap(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).At(default, default, new Vector3(1, 1, 0.97f)).Lathe(9, (0.39f, 0.1f), (0.4f, 0.2f), (0.34f, 0.34f), (0.18f, 0.43f), (0, 0.45f));
        // Plates are drawn upright. Tilted by 82 degrees, the height of the outline becomes length
        // to the front: the tip at 0.34 ends near z 0.54.
        b.Paint(t.Main.Shade(-0.12f)).At(new(0, 0.13f, 0.2f), new(82, 0, 0));
        b.Plate(0.05f, 0.03f, new(-0.36f, 0), new(-0.3f, 0.24f), new(0, 0.34f), new(0.3f, 0.24f), new(0.36f, 0), new(0, -0.1f));
        b.Paint(t.Second).At(new(0.15f, 0.27f, 0.31f), new(-30, 20, 6)).Box(default, new(0.15f, 0.13f, 0.04f), 1, 0.01f);
        b.At(default).Paint(t.Trim).Ball(new(0, 0.46f, 0), new(0.06f, 0.045f, 0.06f), 6, 4);
    }

    /// <summary>
    /// The profile goes out along the underside, up the rim and back in over the top. For the wide
    /// hat, height 0.14 and droop 0.05 put the rim between 0.07 and 0.11, while the inner edge runs
    /// from 0.14 to 0.19. The inner radius should be smaller than the crown, which then hides that
    /// edge.
    /// </summary>
    static void Brim(MeshBuilder b, Color color, float inner, float outer, float height, float droop, int sides = 12) =>
        b.Paint(color).Lathe(sides, (inner, height), (outer, height - droop - 0.02f), (outer, height - droop + 0.02f), (inner, height + 0.05f));

    static void WideHat(Tailor t, MeshBuilder b)
    {
        Brim(b, t.Main.Shade(-0.05f), 0.3f, 0.64f, 0.14f, 0.05f);
        b.Paint(t.Main).At(new(0, 0.15f, 0), new(-5, 0, 0)).Lathe(9, (0.36f, 0), (0.33f, 0.2f), (0.25f, 0.34f), (0, 0.3f));
        // Uses the tilted frame of the crown, so the band leans with it. It is wider, 0.372
        // against 0.36, to lie outside.
        b.Paint(t.Second).Lathe(9, (0.372f, 0.01f), (0.36f, 0.1f));
        b.At(default);
    }

    static void StrawHat(Tailor t, MeshBuilder b)
    {
        const int straws = 16;
        // A straw is a flat wedge: a face on top, one 0.03 lower and one across the outer end.
        // There is none at the inner end, which the crown covers.
        for (var i = 0; i < straws; i++)
        {
            b.Paint(t.Second.Shade(i % 2 == 0 ? 0 : -0.14f));
            Vector3 a = Point(i, 0), c = Point(i, 1), d = Point(i + 1, 1), e = Point(i + 1, 0), down = new(0, -0.03f, 0);
            t.Outward(a, c, d, e, Vector3.UnitY);
            t.Outward(a + down, c + down, d + down, e + down, -Vector3.UnitY);
            // The last argument is the direction in which the face looks. The hat is centred on
            // the origin, so the corner itself serves as the way outwards.
            t.Outward(c, d, d + down, c + down, c);
        }
        b.At(default).Paint(t.Second).Lathe(9, (0.36f, 0.12f), (0.34f, 0.28f), (0.24f, 0.42f), (0, 0.44f));
        b.Paint(t.Trim).Lathe(9, (0.375f, 0.13f), (0.365f, 0.22f));

        // Row 0 is the smooth inner circle, row 1 the uneven outer edge. Reach alternates between
        // 0.6 and 0.68, height goes through 0.1, 0.08 and 0.06: point 5 gets 0.68 and 0.06.
        static Vector3 Point(int i, int row)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / straws);
            var (reach, y) = row == 0 ? (0.33f, 0.17f) : (0.6f + i % 2 * 0.08f, 0.1f - i % 3 * 0.02f);
            return new(sin * reach, y, cos * reach);
        }
    }

    static void Souwester(Tailor t, MeshBuilder b)
    {
        // Brim and crown are one profile: out to 0.53, back in to 0.39, then up to a closed top.
        // The tilt of -14 lifts the front and lowers the brim over the neck.
        b.Paint(t.Main).At(new(0, 0.12f, -0.05f), new(-14, 0, 0)).Lathe(10, (0.36f, -0.02f), (0.52f, -0.09f), (0.53f, -0.05f), (0.39f, 0.05f), (0.37f, 0.16f), (0.25f, 0.29f), (0, 0.33f));
        b.Paint(t.Main.Shade(-0.1f)).At(new(0, 0.1f, -0.26f), new(-52, 0, 0)).Plate(0.05f, 0.03f, new(-0.36f, 0.05f), new(0.36f, 0.05f), new(0.3f, -0.28f), new(0, -0.36f), new(-0.3f, -0.28f));
        // The neck flap has moved the frame, so the tilt of the crown is set again; otherwise the
        // band would follow the flap.
        b.Paint(t.Second).At(new(0, 0.12f, -0.05f), new(-14, 0, 0)).Lathe(10, (0.4f, 0.05f), (0.395f, 0.12f));
        b.At(default);
    }

    static void FurHat(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).At(default, default, new Vector3(1, 1, 0.97f)).Lathe(9, (0.37f, 0.1f), (0.38f, 0.24f), (0.28f, 0.4f), (0, 0.46f));
        // Reaches 0.45, while the crown below is at most 0.38, so the fur stands out as a roll.
        b.At(default).Paint(t.Trim).Lathe(10, (0.37f, 0.06f), (0.44f, 0.09f), (0.45f, 0.2f), (0.38f, 0.24f));
        t.Pair(way => b.Paint(t.Trim.Shade(-0.05f)).At(new(0.38f * way, 0.06f, 0), new(0, 0, 6 * way)).Box(new(0, -0.13f, 0), new(0.1f, 0.34f, 0.26f), 1.1f, 0.035f));
        b.At(default).Paint(t.Second).Ball(new(0, 0.48f, 0), new(0.085f, 0.085f, 0.085f), 6, 4);
    }

    static void Bandana(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).At(new(0, 0.08f, 0), new(-9, 0, 0), new Vector3(1, 1, 0.97f)).Lathe(10, (0.36f, -0.03f), (0.375f, 0.08f), (0.33f, 0.24f), (0.17f, 0.34f), (0, 0.36f));
        // Keeps the tilt and the scale of the cloth, and is a little wider than the cloth at the
        // same height.
        b.Paint(t.Main.Shade(-0.15f)).Lathe(10, (0.375f, -0.04f), (0.388f, 0.04f), (0.378f, 0.08f));
        // Both ends come from one knot at x 0.03, and only the roll differs: 20 + 22 gives 42
        // degrees, 20 - 22 gives -2. They hang to one side instead of being mirrored.
        t.Pair(way => b.Paint(t.Main).At(new(0.03f, 0.04f, -0.36f), new(30, 0, 20 + 22 * way)).Plate(0.04f, 0.02f, new(-0.03f, 0.02f), new(0.04f, 0.02f), new(0.09f, -0.3f), new(0, -0.24f), new(-0.06f, -0.32f)));
        // The spots follow the curve of the head: the turn is x * 120, so 24 degrees at x 0.2 and
        // about -19 at -0.16.
        foreach (var (x, y, z) in new[] { (-0.16f, 0.25f, 0.28f), (0.02f, 0.28f, 0.29f), (0.2f, 0.24f, 0.26f), (-0.08f, 0.37f, 0.16f), (0.13f, 0.37f, 0.15f) })
            b.Paint(t.Trim).At(new(x, y, z), new(-38, x * 120, 0)).Ball(default, new(0.035f, 0.035f, 0.015f), 5, 3);
        // A patch over one eye.
        b.Paint(Tailor.Night).At(new(-0.135f, 0.01f, 0.345f), new(0, -18, 0)).Plate(0.04f, 0.02f, new(-0.09f, 0.06f), new(0.09f, 0.07f), new(0.07f, -0.05f), new(0, -0.1f), new(-0.08f, -0.04f));
        b.At(default);
    }

    static void Bicorne(Tailor t, MeshBuilder b)
    {
        // The crown fills the room between both brims.
        b.Paint(t.Main.Shade(-0.06f)).At(default, default, new Vector3(1.5f, 1, 0.86f)).Lathe(10, (0.36f, 0.1f), (0.34f, 0.26f), (0.22f, 0.4f), (0, 0.46f));
        // Not a left and right pair but front and back: way moves the brim along z, and the lean
        // of -16 * way tips both tops inwards over the crown. The back one is darker.
        foreach (var way in new[] { 1, -1 })
        {
            b.Paint(t.Main.Shade(way > 0 ? 0 : -0.1f)).At(new(0, 0.1f, 0.29f * way), new(-16 * way, 0, 0));
            b.Plate(0.07f, 0.03f, new(-0.68f, 0.03f), new(-0.48f, 0.26f), new(-0.2f, 0.34f), new(0, 0.5f), new(0.2f, 0.34f), new(0.48f, 0.26f), new(0.68f, 0.03f), new(0.3f, 0.04f), new(0, 0), new(-0.3f, 0.04f));
            // Trim goes on the front only. It is drawn in the frame of the brim and is thicker,
            // 0.1 against 0.07, so that it stands out from the cloth.
            if (way > 0)
                b.Paint(t.Trim).Plate(0.1f, 0.01f, new(-0.64f, 0.03f), new(-0.3f, 0.12f), new(0, 0.1f), new(0.3f, 0.12f), new(0.64f, 0.03f), new(0.3f, 0.045f), new(0, 0.015f), new(-0.3f, 0.045f));
        }
        b.At(default);
        // Placed from the middle of the head, hence the reset just before: the loop ends in the
        // frame of the back brim.
        t.Relief(Icons.Piece("star"), new(0, 0.36f, 0.33f), 0.17f, new(-10, 0, 0), mostFaces: 40);
        t.Pair(way => b.Paint(t.Trim).Ball(new(0.66f * way, 0.1f, 0.3f), new(0.05f, 0.06f, 0.05f), 5, 3));
    }

    static void ChefHat(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).Lathe(10, (0.355f, 0.1f), (0.35f, 0.36f));
        b.Paint(t.Second).Lathe(10, (0.365f, 0.12f), (0.363f, 0.18f));
        for (var i = 0; i < 6; i++)
        {
            // Puffs stand 60 degrees apart at a distance of 0.24, which also puts neighbours 0.24
            // apart. With a radius of 0.21 they overlap into one cloud, and the ball after the
            // loop fills the middle.
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 6);
            b.Paint(t.Main.Shade(i % 2 * -0.06f)).Ball(new(sin * 0.24f, 0.47f, cos * 0.24f), new(0.21f, 0.17f, 0.21f), 6, 4);
        }
        b.Paint(t.Main).Ball(new(0, 0.58f, 0), new(0.27f, 0.17f, 0.27f), 7, 4);
    }

    static void Jester(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Trim).Lathe(10, (0.37f, 0.08f), (0.4f, 0.12f), (0.39f, 0.2f), (0.35f, 0.22f));
        t.Pair(way =>
        {
            var color = way > 0 ? t.Main : t.Second;
            b.Paint(color).At(new(0.15f * way, 0.24f, 0)).Ball(default, new(0.24f, 0.22f, 0.34f), 7, 4);
            // The second bar starts slightly before the end of the first, with the same radius of
            // 0.12, so that the bend does not open.
            b.At(default).Bar(new(0.17f * way, 0.34f, 0), new(0.46f * way, 0.52f, 0), 0.19f, 0.12f, 6).Bar(new(0.45f * way, 0.53f, 0), new(0.62f * way, 0.32f, 0), 0.12f, 0.03f, 6);
            b.Paint(t.Trim).Ball(new(0.63f * way, 0.27f, 0), new(0.075f, 0.075f, 0.075f), 6, 4);
        });
        b.Paint(t.Main).Bar(new(0, 0.34f, -0.1f), new(0, 0.52f, -0.42f), 0.18f, 0.05f, 6).Paint(t.Trim).Ball(new(0, 0.53f, -0.47f), new(0.075f, 0.075f, 0.075f), 6, 4);
    }

    static void Crown(Tailor t, MeshBuilder b)
    {
        Color gold = t.Main, cloth = t.Second;
        b.Paint(cloth).Lathe(8, (0.3f, 0.2f), (0.31f, 0.34f), (0.18f, 0.42f), (0, 0.44f));
        b.Paint(gold).Lathe(10, (0.34f, 0.16f), (0.375f, 0.17f), (0.385f, 0.28f), (0.35f, 0.29f));
        for (var i = 0; i < 5; i++)
        {
            var turn = 360f / 5 * i;
            // The place is turned by the same angle as the frame, so the points, 72 degrees apart,
            // look away from the head. Plate and jewel can then use the same numbers on all five.
            b.At(Vector3.Transform(new(0, 0.27f, 0.365f), Rotations.Euler(0, turn, 0)), new(-7, turn, 0));
            b.Paint(gold).Plate(0.05f, 0.02f, new(-0.15f, 0), new(-0.08f, 0.1f), new(0, 0.27f), new(0.08f, 0.1f), new(0.15f, 0));
            b.Paint(t.Trim, 0.2f).Ball(new(0, 0.28f, 0), new(0.05f, 0.05f, 0.05f), 4, 3);
        }
        // The frame still belongs to the fifth point and has to be reset before the stone is set
        // over the brow.
        b.At(default).Paint(cloth, 0.25f).Ball(new(0, 0.23f, 0.385f), new(0.055f, 0.045f, 0.03f), 6, 3);
    }

    static void MonkeyCrown(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).At(new(0, 0.14f, 0), new(-8, 0, 0), new Vector3(1, 1, 0.97f)).Lathe(12, (0.355f, -0.04f), (0.375f, 0), (0.37f, 0.07f), (0.35f, 0.09f));
        b.At(new(0, 0.2f, 0.37f), new(-10, 0, 0)).Plate(0.07f, 0.02f, new(-0.2f, -0.03f), new(-0.13f, 0.13f), new(0, 0.2f), new(0.13f, 0.13f), new(0.2f, -0.03f), new(0, -0.12f));
        // Same frame as the plate behind it, but thicker, 0.11 against 0.07: it shows on the front
        // instead of being buried.
        b.Paint(t.Second, 0.3f).Plate(0.11f, 0.03f, new(-0.07f, 0.04f), new(0, 0.13f), new(0.07f, 0.04f), new(0, -0.05f));
        t.Pair(way =>
        {
            // Two long feathers that sweep back.
            b.At(default).Paint(t.Second).Bar(new(0.16f * way, 0.28f, 0.24f), new(0.34f * way, 0.66f, 0.1f), 0.04f, 0.045f, 5).Bar(new(0.34f * way, 0.66f, 0.1f), new(0.42f * way, 0.94f, -0.3f), 0.045f, 0.005f, 5);
            b.Paint(t.Main).At(new(0.36f * way, -0.06f, 0.08f), new(0, 90, 0)).Plate(0.05f, 0.02f, new(-0.08f, 0.16f), new(0.08f, 0.16f), new(0.06f, -0.08f), new(0, -0.2f), new(-0.06f, -0.08f));
        });
        b.At(default);
    }

    static void Antlers(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).Lathe(9, (0.39f, 0.08f), (0.4f, 0.2f), (0.33f, 0.34f), (0.16f, 0.43f), (0, 0.45f));
        b.Paint(t.Trim).Lathe(10, (0.37f, 0.04f), (0.43f, 0.07f), (0.44f, 0.17f), (0.39f, 0.2f));
        t.Pair(way =>
        {
            b.Paint(t.Trim).Bar(new(0.24f * way, 0.32f, 0), new(0.48f * way, 0.46f, 0), 0.05f, 0.045f, 5).Bar(new(0.47f * way, 0.45f, 0), new(0.6f * way, 0.84f, 0), 0.045f, 0.01f, 5);
            // The prongs start on the beams: (0.36, 0.39) is the middle of the lower beam, and
            // (0.52, 0.6) lies on the upper one. Moving a beam means moving these as well. The
            // paint is still that of the beams.
            b.Bar(new(0.36f * way, 0.39f, 0), new(0.36f * way, 0.66f, 0.05f), 0.035f, 0.005f, 4).Bar(new(0.52f * way, 0.6f, 0), new(0.72f * way, 0.66f, 0.05f), 0.035f, 0.005f, 4);
        });
    }

    /// <summary>A closed helm around the whole head.</summary>
    static MeshBuilder Helm(MeshBuilder b, Color color, float chin = 0.3f) =>
        b.At(default).Paint(color).Lathe(10, (chin, -0.38f), (0.385f, -0.2f), (0.405f, 0.06f), (0.355f, 0.27f), (0.2f, 0.4f), (0, 0.43f));

    /// <summary>Two slits or lenses in front of a helm, turned along its curve and slanted by an angle.</summary>
    static void Eyes(MeshBuilder b, Color color, float y, float z, float wide, float high, float slant = 0, float glow = 0, float x = 0.135f)
    {
        // Way mirrors place, turn and slant together, so one slant serves both eyes. The defaults
        // suit a helm, with eyes 0.135 from the middle.
        foreach (var way in new[] { 1, -1 })
            b.Paint(color, glow).At(new(x * way, y, z), new(0, 18 * way, slant * way)).Box(default, new(wide, high, 0.035f), 1, 0.006f);
        // Callers count on this reset: several add slits and bars straight afterwards, measured
        // from the middle of the head.
        b.At(default);
    }

    /// <summary>A band around a helm.</summary>
    static void Band(MeshBuilder b, Color color, float y, float height, float radius = 0.418f) => b.Paint(color).Lathe(10, (radius - 0.004f, y), (radius, y + height));

    static void Knight(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main);
        // The default radius of 0.418 is just beyond the widest ring of the helm, 0.405. Both have
        // ten sides, so the flat faces line up and the band stands out evenly.
        Band(b, t.Second, 0.06f, 0.08f);
        Ridge(b, t.Trim, 0.05f, 0.09f);
        Eyes(b, Tailor.Night, -0.01f, 0.385f, 0.15f, 0.06f);
        b.Paint(Tailor.Night).Box(new(0, -0.2f, 0.38f), new(0.07f, 0.26f, 0.04f));
        t.Sign(new(0.2f, 0.24f, 0.3f), 0.17f, new(-34, 34, 0));
    }

    /// <summary>A comb over the top of a helm, from brow to neck.</summary>
    static void Ridge(MeshBuilder b, Color color, float high, float wide)
    {
        // Six bars need seven points, so Over is asked for 0 to 6.
        const int steps = 6;
        for (var i = 0; i < steps; i++)
        {
            var (from, to) = (Over(i), Over(i + 1));
            b.Paint(color).Bar(from, to, wide * 0.62f, wide * 0.62f, 4);
        }

        // Goes over the head from 12 degrees above the front to 162 at the back. With high 0.05,
        // the first point is about (0, 0.1, 0.41) and the last (0, 0.14, -0.39). Half of high is
        // added to both radii to raise the comb off the helm.
        Vector3 Over(int i)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(12 + 150f * i / steps));
            return new(0, sin * (0.4f + high / 2) + 0.01f, cos * (0.39f + high / 2));
        }
    }

    static void Thorns(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main);
        Band(b, t.Second, 0.04f, 0.07f);
        Eyes(b, Tailor.Night, -0.03f, 0.385f, 0.14f, 0.06f, 6);
        b.Paint(Tailor.Night).Box(new(0, -0.22f, 0.375f), new(0.14f, 0.2f, 0.04f), 0.8f);
        // A thorn needs only its root, since the tip is that place pushed outwards: (0.28, 0.27,
        // 0.04) leads to (0.532, 0.4785, 0.064). The 0.06 bends it upwards, and a root at x 0
        // stays in the middle.
        foreach (var (x, y, z) in new[] { (0f, 0.4f, 0.06f), (0.28f, 0.27f, 0.04f), (-0.28f, 0.27f, 0.04f), (0.17f, 0.24f, 0.28f), (-0.17f, 0.24f, 0.28f), (0.2f, 0.3f, -0.2f), (-0.2f, 0.3f, -0.2f) })
            b.Paint(t.Trim).Bar(new(x, y, z), new(x * 1.9f, y * 1.55f + 0.06f, z * 1.6f), 0.07f, 0, 5);
    }

    static void Horns(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main);
        Eyes(b, t.Trim, -0.01f, 0.39f, 0.15f, 0.06f, -18, 0.8f);
        b.Paint(t.Second).Box(new(0, 0.1f, 0.39f), new(0.07f, 0.34f, 0.08f), 0.7f).Box(new(0, -0.24f, 0.365f), new(0.12f, 0.2f, 0.05f), 1.2f);
        // The upper part starts a little inside the end of the lower one and is slightly thicker,
        // 0.087 against 0.085, which hides the joint where the horn turns up.
        t.Pair(way => b.Paint(t.Trim).Bar(new(0.34f * way, 0.16f, 0), new(0.6f * way, 0.26f, 0.04f), 0.1f, 0.085f, 6).Bar(new(0.585f * way, 0.24f, 0.04f), new(0.66f * way, 0.64f, 0.16f), 0.087f, 0, 6));
    }

    static void Crest(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main);
        Band(b, t.Second, 0.02f, 0.08f);
        Eyes(b, Tailor.Night, -0.05f, 0.385f, 0.14f, 0.06f);
        b.Paint(Tailor.Night).Box(new(0, -0.24f, 0.37f), new(0.08f, 0.2f, 0.05f));
        // A brush of flames or feathers from front to back.
        b.Paint(t.Trim, 0.15f).At(default, new(0, 90, 0))
            .Plate(0.13f, 0.05f, new(-0.3f, 0.32f), new(-0.42f, 0.56f), new(-0.2f, 0.56f), new(-0.14f, 0.76f), new(0.06f, 0.62f), new(0.22f, 0.7f), new(0.3f, 0.46f), new(0.46f, 0.42f), new(0.42f, 0.14f), new(0.3f, 0.2f), new(0, 0.36f));
        // The crest was drawn in a frame turned by 90 degrees, which lays its outline from front
        // to back; this undoes the turn.
        b.At(default);
    }

    static void Visor(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main, 0.26f);
        Band(b, t.Second, 0.05f, 0.06f);
        Eyes(b, Tailor.Night, 0, 0.4f, 0.17f, 0.045f, -8);
        // The holes follow the curve of the visor: further out they lie deeper and turn more. At x
        // 0.06 that is z 0.354 and 7.8 degrees, at 0.17 about 0.316 and 22.1.
        foreach (var x in new[] { -0.17f, -0.06f, 0.06f, 0.17f }) b.Paint(Tailor.Night).At(new(x, -0.19f, 0.375f - MathF.Abs(x) * 0.35f), new(14, x * 130, 0)).Box(default, new(0.03f, 0.17f, 0.04f));
        b.At(default).Paint(t.Trim).Bar(new(0, 0.38f, 0), new(0, 0.62f, -0.14f), 0.05f, 0.12f, 6).Bar(new(0, 0.6f, -0.12f), new(0, 0.5f, -0.48f), 0.125f, 0.1f, 6)
            .Bar(new(0, 0.51f, -0.46f), new(0, 0.2f, -0.62f), 0.1f, 0, 6);
    }

    static void Sallet(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Second).Lathe(9, (0.26f, -0.38f), (0.37f, -0.22f), (0.37f, 0));
        // The first two rings share the height -0.12, which makes a flat underside from 0.4 to
        // 0.46, so that the bowl seems thick where it overhangs the lower part.
        b.Paint(t.Main).At(new(0, 0, -0.02f), new(-8, 0, 0), new Vector3(1, 1, 1.04f)).Lathe(10, (0.4f, -0.12f), (0.46f, -0.12f), (0.41f, 0.08f), (0.34f, 0.28f), (0.18f, 0.4f), (0, 0.42f));
        // A tail over the neck.
        b.At(new(0, -0.08f, -0.33f), new(-58, 0, 0)).Plate(0.06f, 0.03f, new(-0.36f, 0.06f), new(0.36f, 0.06f), new(0.22f, -0.26f), new(0, -0.34f), new(-0.22f, -0.26f));
        b.At(default).Paint(Tailor.Night).Box(new(0, 0.03f, 0.4f), new(0.44f, 0.06f, 0.1f), 1, 0.01f);
        // The dark slit is centred at z 0.4 and the eyes at 0.45, so that they glow in front of
        // it.
        Eyes(b, t.Trim, 0.03f, 0.45f, 0.07f, 0.035f, -12, 0.9f, 0.11f);
        b.At(default).Paint(t.Trim).Bar(new(0, 0.38f, -0.02f), new(0, 0.6f, -0.12f), 0.04f, 0.1f, 5).Bar(new(0, 0.58f, -0.1f), new(0, 0.52f, -0.4f), 0.1f, 0, 5);
    }

    static void Bucket(Tailor t, MeshBuilder b)
    {
        // Undoes what MeshOf has set. It must come before the first shape to hold for all of this
        // helmet.
        b.IsOpen = false;
        b.Paint(t.Main).Lathe(10, (0.46f, -0.36f), (0.38f, 0.4f)).Paint(t.Second).Lathe(10, (0.47f, -0.37f), (0.465f, -0.3f)).Lathe(10, (0.408f, 0.25f), (0.4f, 0.31f));
        Eyes(b, Tailor.Night, 0.02f, 0.4f, 0.16f, 0.08f);
        var from = new Vector3(0.4f, 0.3f, 0);
        for (var i = 1; i <= 5; i++)
        {
            // The handle is a half circle in five straight bars, from x 0.4 to x -0.4 at height
            // 0.3. The first one ends near (0.32, 0.51), and the highest two points reach about
            // 0.64. Each end becomes the next start, so the chain has no gaps.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 5);
            var to = new Vector3(cos * 0.4f, 0.3f + sin * 0.36f, 0);
            b.Paint(t.Trim).Bar(from, to, 0.024f, 0.024f, 4);
            from = to;
        }
    }

    static void Skull(Tailor t, MeshBuilder b)
    {
        t.Shell(t.Second, t.Main, 10, (0.43f, -0.38f, 44), (0.42f, -0.1f, 48), (0.42f, 0.14f, 44), (0.36f, 0.33f, 20), (0.15f, 0.46f, 0), (0.01f, 0.5f, 0));
        // The head is hidden, so this ball is the skull itself. The jaw below takes the same
        // paint.
        b.Paint(t.Trim).Ball(new(0, 0.06f, 0.09f), new(0.33f, 0.32f, 0.3f), 8, 5);
        b.At(new(0, -0.25f, 0.24f)).Box(default, new(0.3f, 0.18f, 0.24f), 1.2f);
        t.Pair(way => b.Paint(Tailor.Night).At(new(0.13f * way, 0.03f, 0.35f), new(0, 20 * way, 0)).Ball(default, new(0.095f, 0.1f, 0.05f), 6, 3));
        b.At(default).Paint(Tailor.Night).At(new(0, -0.09f, 0.37f)).Plate(0.05f, 0.01f, new(-0.04f, -0.04f), new(0, 0.06f), new(0.04f, -0.04f));
        // Back to the middle of the head for the gaps between the teeth. They set no paint: the
        // dark of the nose is still in force.
        b.At(default);
        foreach (var x in new[] { -0.09f, -0.03f, 0.03f, 0.09f }) b.Box(new(x, -0.26f, 0.355f), new(0.015f, 0.11f, 0.03f));
    }

    static void Dragon(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main, 0.24f);
        b.Paint(t.Main.Shade(0.08f)).At(new(0, -0.1f, 0.38f), new(10, 0, 0)).Box(default, new(0.36f, 0.2f, 0.3f), 0.7f, 0.05f);
        // Stays in the tilted frame of the snout, so the lower jaw moves and leans with it.
        b.Paint(t.Second).Box(new(0, -0.14f, 0), new(0.34f, 0.1f, 0.28f));
        t.Pair(way =>
        {
            // The reset belongs inside the pair: the frame left behind is that of the snout, or
            // that of an ear once a side is done.
            b.At(default).Paint(Tailor.Night).Box(new(0.07f * way, -0.05f, 0.53f), new(0.04f, 0.035f, 0.03f));
            b.Paint(Color.White).Bar(new(0.12f * way, -0.17f, 0.48f), new(0.12f * way, -0.29f, 0.5f), 0.03f, 0, 4);
            b.Paint(t.Trim).Bar(new(0.24f * way, 0.26f, -0.02f), new(0.44f * way, 0.52f, -0.2f), 0.08f, 0.05f, 5).Bar(new(0.43f * way, 0.51f, -0.19f), new(0.42f * way, 0.78f, -0.2f), 0.052f, 0, 5);
            b.Paint(t.Main.Shade(-0.1f)).At(new(0.4f * way, -0.02f, -0.04f), new(0, 62 * way, 0)).Plate(0.04f, 0.02f, new(-0.02f, 0.14f), new(0.26f * way, 0.2f), new(0.14f * way, 0.02f), new(0.24f * way, -0.12f), new(-0.02f, -0.12f));
        });
        Eyes(b, t.Trim, 0.07f, 0.385f, 0.13f, 0.06f, -20, 0.6f);
        for (var i = 0; i < 4; i++)
        {
            // Four spikes at 62, 96, 130 and 164 degrees follow the middle of the helm from above
            // the brow to the neck. The tips lie 0.05 further back than straight outwards, so the
            // comb sweeps backwards.
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(62 + 34 * i));
            b.Paint(t.Trim).Bar(new(0, sin * 0.39f, cos * 0.39f), new(0, sin * 0.56f, cos * 0.56f - 0.05f), 0.055f, 0, 4);
        }
    }

    static void PlagueMask(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main, 0.28f);
        // The beak bends where the bars meet. The second starts at z 0.58, before the first ends
        // at 0.6, and both are 0.1 thick there.
        b.Paint(t.Main.Shade(0.08f)).Bar(new(0, -0.1f, 0.26f), new(0, -0.2f, 0.6f), 0.17f, 0.1f, 7).Bar(new(0, -0.19f, 0.58f), new(0, -0.36f, 0.78f), 0.1f, 0.015f, 7);
        t.Pair(way =>
        {
            b.At(new(0.16f * way, 0.07f, 0.35f), new(86, 24 * way, 0)).Paint(t.Trim).Lathe(8, (0.115f, -0.04f), (0.115f, 0.04f), (0.08f, 0.06f));
            b.Paint(t.Second).Lathe(8, (0.08f, 0.055f), (0.05f, 0.075f), (0, 0.08f));
        });
        b.At(default);
        // The helm has narrowed to about 0.37 at this height, so the band takes 0.39; the default
        // would stand far off.
        Band(b, t.Second, 0.2f, 0.05f, 0.39f);
        foreach (var z in new[] { 0.42f, 0.52f }) b.Paint(t.Second).Box(new(0, -0.03f, z), new(0.025f, 0.03f, 0.05f));
    }

    static void GoggleMask(Tailor t, MeshBuilder b)
    {
        Helm(b, t.Main, 0.24f);
        t.Pair(way =>
        {
            b.At(new(0.155f * way, 0.06f, 0.34f), new(86, 22 * way, 0)).Paint(t.Trim).Lathe(9, (0.145f, -0.05f), (0.15f, 0.06f), (0.11f, 0.085f));
            b.Paint(Tailor.Night).Lathe(9, (0.11f, 0.08f), (0.06f, 0.1f), (0, 0.105f));
            // The glint is not mirrored by way: it sits at x -0.03 in both lenses, as if one light
            // fell on them.
            b.Paint(t.Trim, 0.9f).Ball(new(-0.03f, 0.1f, 0.03f), new(0.03f, 0.01f, 0.03f), 5, 3);
        });
        b.At(new(0, -0.22f, 0.31f), new(76, 0, 0)).Paint(t.Second).Lathe(8, (0.13f, 0), (0.13f, 0.14f), (0, 0.17f));
        // The bars use the frame of the filter, where y points out of the face: 0.175 is just
        // beyond its end at 0.17.
        foreach (var x in new[] { -0.05f, 0, 0.05f }) b.Paint(t.Trim).Box(new(x, 0.175f, 0), new(0.022f, 0.02f, 0.14f));
        b.At(default);
        Band(b, t.Second, 0.03f, 0.06f);
    }

    static void PaintedMask(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Second).Lathe(9, (0.3f, -0.36f), (0.38f, -0.1f), (0.38f, 0.14f), (0.28f, 0.34f), (0, 0.42f));
        // One half smiles.
        t.Pair(way =>
        {
            // The halves differ in colour and turn away from each other by 16 degrees, which gives
            // the mask an edge down the middle.
            b.Paint(way > 0 ? t.Main : t.Second.Shade(0.12f)).At(new(0, 0.02f, 0.36f), new(0, 16 * way, 0));
            Vector2[] half = [new(0, 0.36f), new(0.26f * way, 0.33f), new(0.36f * way, 0.12f), new(0.31f * way, -0.18f), new(0.14f * way, -0.36f), new(0, -0.4f)];
            // Mirroring x makes the outline run the other way round. Reversing the points restores
            // the direction, so that Plate gets both halves wound alike.
            if (way < 0) Array.Reverse(half);
            b.Plate(0.08f, 0.03f, half);
        });
        Eyes(b, t.Trim, 0.07f, 0.385f, 0.13f, 0.06f, 14, 0.7f);
        // The corners are uneven, y -0.13 on one side and -0.09 on the other. Both bars meet at
        // (0, -0.19), with the same radius.
        b.Paint(t.Trim, 0.5f).Bar(new(-0.14f, -0.13f, 0.4f), new(0, -0.19f, 0.425f), 0.02f, 0.025f, 4).Bar(new(0, -0.19f, 0.425f), new(0.15f, -0.09f, 0.4f), 0.025f, 0.02f, 4);
        t.Pair(way => b.Paint(t.Trim).Bar(new(0.22f * way, 0.3f, 0.1f), new(0.4f * way, 0.62f, 0.06f), 0.08f, 0, 5));
    }

    static void Diving(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).Ball(new(0, 0.04f, 0), new(0.45f, 0.44f, 0.44f), 10, 7);
        b.Paint(t.Trim).Lathe(10, (0.42f, -0.42f), (0.47f, -0.38f), (0.47f, -0.3f), (0.38f, -0.26f));
        // Turned by 90 degrees, the lathe points straight ahead. The glass and the crossed bars
        // that follow use this frame, in which y is the distance in front of the helmet: the bars
        // at 0.16 touch the top of the glass.
        b.At(new(0, 0.04f, 0.36f), new(90, 0, 0)).Paint(t.Trim).Lathe(9, (0.27f, 0), (0.27f, 0.1f), (0.21f, 0.12f));
        b.Paint(t.Second, 0.2f).Lathe(9, (0.21f, 0.11f), (0.1f, 0.15f), (0, 0.16f));
        b.Paint(t.Trim).Box(new(0, 0.16f, 0), new(0.42f, 0.03f, 0.04f)).Box(new(0, 0.16f, 0), new(0.04f, 0.03f, 0.42f));
        // Rolling by -90 * way points the lathe to the side, away from the head on either ear. The
        // paint is still the trim of the bars.
        t.Pair(way => b.At(new(0.42f * way, 0.04f, 0), new(0, 0, -90 * way)).Lathe(7, (0.13f, 0), (0.13f, 0.06f), (0, 0.08f)));
        b.At(default);
    }

    static void Dome(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).Lathe(10, (0.43f, -0.3f), (0.44f, 0), (0.39f, 0.25f), (0.22f, 0.42f), (0, 0.47f));
        b.Paint(t.Second).Lathe(10, (0.44f, -0.4f), (0.48f, -0.36f), (0.48f, -0.24f), (0.43f, -0.2f));
        b.At(new(0, 0.05f, 0.34f), new(88, 0, 0)).Lathe(8, (0.25f, 0), (0.25f, 0.1f), (0.18f, 0.13f)).Paint(t.Trim, 0.5f).Lathe(8, (0.18f, 0.12f), (0.09f, 0.16f), (0, 0.17f));
        b.At(default);
        for (var i = 0; i < 6; i++)
        {
            // The half step puts the rivets at 30, 90, 150 degrees and so on, which leaves the
            // middle of the front free. Their distance of 0.48 is the radius of the collar, so
            // half of each stands out.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + 0.5f) / 6);
            b.Paint(t.Second.Shade(0.2f)).Ball(new(sin * 0.48f, -0.3f, cos * 0.48f), new(0.03f, 0.03f, 0.03f), 4, 3);
        }
        b.Paint(t.Second).Bar(new(0.2f, 0.36f, -0.14f), new(0.2f, 0.6f, -0.14f), 0.05f, 0.05f, 6).Lathe(6, (0.07f, 0.46f), (0.05f, 0.52f));
    }

    static void Witch(Tailor t, MeshBuilder b)
    {
        Brim(b, t.Main.Shade(-0.08f), 0.3f, 0.62f, 0.15f, 0.06f);
        // The cone stops at 0.62 with radius 0.16. The bent tip starts at 0.6 with the same
        // radius, so the two overlap without a step, and leans off to one side and back.
        b.Paint(t.Main).Lathe(9, (0.36f, 0.14f), (0.25f, 0.42f), (0.16f, 0.62f)).Bar(new(0, 0.6f, 0), new(0.2f, 0.92f, -0.1f), 0.16f, 0.01f, 7);
        b.Paint(t.Second).Lathe(9, (0.37f, 0.16f), (0.34f, 0.25f)).Paint(t.Trim).Box(new(0, 0.2f, 0.35f), new(0.13f, 0.11f, 0.04f), 1, 0.01f);
    }

    static void Pilgrim(Tailor t, MeshBuilder b)
    {
        b.IsOpen = false;
        // A droop of only 0.01 makes a nearly level brim: its rim lies between 0.12 and 0.16.
        Brim(b, t.Main, 0.3f, 0.56f, 0.15f, 0.01f);
        b.Paint(t.Main).Lathe(9, (0.35f, 0.14f), (0.28f, 0.56f)).Paint(t.Second).Lathe(9, (0.36f, 0.17f), (0.345f, 0.27f));
        // The buckle is two boxes: the smaller one, in the colour of the band, sits 0.015 further
        // forward and makes the larger one look like a frame.
        b.Paint(t.Trim).Box(new(0, 0.22f, 0.34f), new(0.16f, 0.13f, 0.04f), 1, 0.01f).Paint(t.Second).Box(new(0, 0.22f, 0.355f), new(0.09f, 0.07f, 0.03f));
    }

    static void Pot(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).Lathe(9, (0.36f, 0.06f), (0.43f, 0.05f), (0.4f, 0.14f), (0.33f, 0.34f), (0.16f, 0.42f), (0, 0.44f));
        b.Paint(t.Trim).Lathe(9, (0.418f, 0.12f), (0.4f, 0.18f)).Paint(t.Second).Box(new(0, 0.06f, 0.4f), new(0.07f, 0.24f, 0.05f), 1, 0.01f);
        t.Sign(new(0, 0.28f, 0.34f), 0.16f, new(-30, 0, 0));
    }

    static void Spiked(Tailor t, MeshBuilder b)
    {
        // The pot is made whole, with its band and sign, before the spikes are added. Changes to
        // Pot therefore show on this helmet as well.
        Pot(t, b);
        b.Paint(t.Trim).Bar(new(0, 0.4f, 0), new(0, 0.78f, 0), 0.08f, 0, 6);
        t.Pair(way => b.Bar(new(0.3f * way, 0.26f, 0), new(0.54f * way, 0.44f, 0), 0.06f, 0, 5));
    }

    static void HeadStar(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Second).Bar(new(0, 0.32f, 0), new(0, 0.56f, 0), 0.02f, 0.02f, 4);
        t.Relief(Icons.Piece("star"), new(0, 0.74f, 0), 0.42f, mostFaces: 90);
    }

    static void Ribbon(Tailor t, MeshBuilder b)
    {
        b.IsOpen = false;
        t.Pair(way =>
        {
            // Both sides set the same frame and only the shapes are mirrored, so the place where
            // the loops meet is the origin of that frame.
            b.Paint(t.Main).At(new(0, 0.42f, 0.06f), new(-10, 0, 0)).Bar(new(0.02f * way, 0, 0), new(0.26f * way, 0.05f, 0), 0.04f, 0.14f, 6);
            b.Paint(t.Main.Shade(-0.15f)).Bar(new(0.02f * way, -0.02f, -0.02f), new(0.15f * way, -0.14f, -0.12f), 0.03f, 0.07f, 4);
        });
        // Needs the frame that the loops leave behind: its origin, 0.42 above the middle of the
        // head, is where the knot belongs. The reset has to wait until after it.
        b.Paint(t.Second).Ball(default, new(0.07f, 0.07f, 0.07f), 6, 4);
        b.At(default);
    }

    static void Jawbone(Tailor t, MeshBuilder b)
    {
        b.Paint(t.Main).Lathe(9, (0.37f, 0.12f), (0.39f, 0.22f), (0.3f, 0.37f), (0, 0.45f));
        // Seven teeth, 24 degrees apart, cover the front from -72 to 72 degrees, with i 0 in the
        // middle. They point down from 0.17 to 0.02 and lean out from 0.38 to 0.42, which keeps
        // them off the brow.
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(i * 24));
            b.Paint(Tailor.Bone).Bar(new(sin * 0.38f, 0.17f, cos * 0.38f), new(sin * 0.42f, 0.02f, cos * 0.42f), 0.05f, 0, 4);
        }
        t.Pair(way => b.Paint(Tailor.Bone).Bar(new(0.3f * way, 0.28f, 0.1f), new(0.5f * way, 0.5f, 0.3f), 0.07f, 0, 5));
    }
}
