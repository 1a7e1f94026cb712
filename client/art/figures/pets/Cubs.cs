/*
 * Shapes a family of two-legged pets over one shared skeleton. A carver usually lays down Trunk
 * and Skull, then adds eyes, ears, muzzle, tail and clothes with the small helpers; Penguin,
 * Rooster and Stump draw trunks of their own. The same MeshBuilder is handed from call to call and
 * remembers the paint, the place, the bone and the rounding, so the order of calls matters and
 * nested calls run from the inside out. The movements are written by PetMoves, and each Moves is
 * made once from the shared body.
 */
using System.Numerics;
using Engine;
using GameLogic;

namespace View;

/// <summary>Pets on two short legs: all head and heart. Their faces are those on their icons.</summary>
static class Cubs
{
    /// <summary>
    /// The list of chains replaces the one from Biped as a whole, so a further moving part must be
    /// added here. The carvers use these bone names as plain strings; a renamed bone has to be
    /// renamed there as well.
    /// </summary>
    static readonly Body s_body = Body.Biped(0.42f, 0.66f, 0.66f, 0.86f, 0.9f, rig => rig
        .Bone("Jaw", "Head", new(0, 0.08f, 0.14f)).Bone("Ear_Right", "Head", new(0.2f, 0.5f, 0)).Bone("Ear_Left", "Head", new(-0.2f, 0.5f, 0))
        .Bone("Tail_1", "Hip", new(0, 0.02f, -0.2f)).Bone("Tail_2", "Tail_1", new(0, 0.04f, -0.18f))) with
    {
        Chains = [new(Part.Tail, 0.06f, "Tail_1", "Tail_2"), new(Part.Ears, 0, "Ear_Right"), new(Part.Ears, 0, "Ear_Left") { IsLeft = true }],
    };

    static readonly Color s_black = Color.Hex("2a2636"), s_gold = Color.Hex("f7b731"), s_red = Color.Hex("e2463f"), s_rose = Color.Hex("f58fa8");

    /// <summary>
    /// These must stay below s_body. Static fields are filled in the order they are written, and
    /// Make hands the body over at once, so further up it would still be null.
    /// </summary>
    static readonly Moves s_edna = Make(PetMoves.Edna, "Armature|"), s_feng = Make(PetMoves.Feng), s_hammy = Make(PetMoves.Hammy), s_popper = Make(PetMoves.Popper), s_rat = Make(PetMoves.Rat),
        s_richard = Make(PetMoves.Richard, "Armature|"), s_stumpy = Make(PetMoves.Stumpy), s_tove = Make(PetMoves.Tove);

    static Moves Make(Action<Moves> write, string prefix = "") => new(s_body, write, prefix);

    [FigureFamily]
    static Figure? Cub(CharacterAsset asset) => asset switch
    {
        _ => null,
    };

    /// <summary>
    /// The muzzle point is tied to the Head bone, 0.2 up and 0.4 ahead, so it follows the head in
    /// every pose.
    /// </summary>
    static Figure Make(Moves moves, Func<MeshBuilder, MeshBuilder> carve) => new(s_body, carve, moves) { Shadow = 0.9f, Muzzle = ("Head", new(0, 0.2f, 0.4f)) };

    /// <summary>
    /// Adds 0.26 to the height, so the carvers can count from the middle of the skull and not from
    /// the joint below it. An y of -0.07, as in Muzzle, lands at 0.19 above the bone. The paint is
    /// left as it was, which some carvers use.
    /// </summary>
    static MeshBuilder OnHead(MeshBuilder b, float x = 0, float y = 0, float z = 0, Vector3 euler = default) => b.On(s_body.Rig, "Head", new(x, 0.26f + y, z), euler);

    /// <summary>The round body that all of them share.</summary>
    static MeshBuilder Trunk(MeshBuilder b, Color fur, Color belly, Color paws, float glow = 0, float fat = 1)
    {
        var rig = s_body.Rig;
        b.IsRound = true;
        // The factor fat widens the rings but not the last one: the neck stays at 0.16, so a fat
        // and a thin pet carry their heads alike. Heights do not change either. With 1.12 the
        // waist grows from 0.28 to 0.3136.
        b.Paint(fur, glow).Tube(rig, 9, ("Hip", new(0, -0.15f, 0), 0.17f * fat), ("Hip", new(0, -0.04f, 0), 0.27f * fat), ("LowerBack", new(0, 0.05f, 0), 0.28f * fat), ("UpperBack", new(0, 0.02f, 0), 0.24f * fat), ("UpperBack", new(0, 0.12f, 0), 0.16f));
        // The belly is pushed forward by 0.11 and is 0.215 deep, so it reaches 0.325 where the
        // trunk ends at 0.28. It shows as a patch in front and stays hidden inside at the back.
        // All three grow with fat.
        b.On(rig, "LowerBack", new(0, -0.01f, 0.11f * fat)).Paint(belly, glow).Ball(default, new(0.2f * fat, 0.21f, 0.215f * fat), 9, 6);
        b.IsRound = false;
        return b.Pair((way, side) =>
        {
            // This paint lasts to the end of the side: the hand, the leg and the foot below set
            // none of their own, so paws colours the limbs whole.
            b.Paint(paws, glow).Tube(rig, 6, ($"Arm_{side}_001", new(-0.06f * way, 0, 0), 0.08f), ($"Arm_{side}_001", 0.095f), ($"Arm_{side}_002", 0.085f), ($"Hand_{side}_001", 0.075f));
            b.On(rig, $"Hand_{side}_001", new(0, -0.03f, 0.01f)).Ball(default, new(0.095f), 6, 4);
            b.Tube(rig, 6, ($"Leg_{side}_001", 0.1f), ($"Leg_{side}_002", 0.09f), ($"Foot_{side}_001", 0.085f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.05f, 0.06f)).Box(default, new(0.18f, 0.11f, 0.28f), 0.8f, 0.035f);
        });
    }

    static MeshBuilder Skull(MeshBuilder b, Color fur, float glow = 0, float wide = 0.34f, float high = 0.31f)
    {
        // OnHead returns the builder it was given, so the flag is set on b itself. It is cleared
        // again below, which also ends a rounding that the caller had begun; Penguin and Rooster
        // rely on this.
        OnHead(b).IsRound = true;
        // Width and height can be chosen, but the depth is 0.3 for each pet. Face parts are placed
        // by z to suit that depth.
        b.Paint(fur, glow).Ball(default, new(wide, high, 0.3f), 11, 8);
        b.IsRound = false;
        return b;
    }

    /// <summary>
    /// The eyes are meant to sit half sunk in the skull. With the usual values the skull's surface
    /// at x 0.14, y 0.05 lies at z 0.269, and the eyes are centred at 0.265. A narrower or flatter
    /// skull needs other values, or they sink or float. Without a white the eye is a dark ball with
    /// a glint; with one, Eye draws it.
    /// </summary>
    static MeshBuilder Eyes(MeshBuilder b, float apart = 0.14f, float y = 0.05f, float z = 0.265f, float size = 0.06f, Color? white = null)
    {
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            OnHead(b);
            if (white != null) b.Eye(new(apart * way, y, z), size, Color.Clear, white);
            else b.Paint(s_black).Ball(new(apart * way, y, z), new(size * 0.85f, size * 1.15f, size * 0.6f), 7, 4).Paint(Color.White, 1).Ball(new(apart * way + 0.012f, y + size * 0.5f, z + size * 0.5f), new(size * 0.3f), 4, 3);
        }
        return b;
    }

    /// <summary>
    /// The inner ear is smaller but moved forward, so it shows in front: it reaches 0.6 + 0.62 =
    /// 1.22 times the depth of the outer one. Afterwards the place is still on an ear, so the next
    /// part has to set its own.
    /// </summary>
    static MeshBuilder Ears(MeshBuilder b, Color outside, Color inside, float size, float flat = 0.5f) => b.Pair((way, side) =>
    {
        b.On(s_body.Rig, $"Ear_{side}", new(0.03f * way, -0.03f, 0), new(-6, 14 * way, 0)).Paint(outside).Ball(default, new(size, size, size * flat), 7, 5);
        b.Paint(inside).Ball(new(0, -0.01f, size * flat * 0.6f), new(size * 0.62f, size * 0.62f, size * flat * 0.62f), 6, 4);
    });

    static MeshBuilder Muzzle(MeshBuilder b, Color light, Color nose, float size = 1)
    {
        // The nose below is placed from the middle of this ball. Its distance ahead grows with
        // size so that it stays at the tip, but its height and its own measures are fixed.
        OnHead(b, 0, -0.07f, 0.25f).Paint(light).Ball(default, new Vector3(0.17f, 0.11f, 0.12f) * size, 8, 5);
        return b.Paint(nose).Ball(new(0, 0.065f, 0.1f * size), new(0.055f, 0.04f, 0.04f), 6, 3);
    }

    /// <summary>
    /// The tube swells to 1.1 times the width and ends at 0.3 of it, which gives a brush with a
    /// thin tip. It is laid over both tail bones so that it bends with them.
    /// </summary>
    static MeshBuilder Brush(MeshBuilder b, Color fur, float width, float glow = 0) => b.Paint(fur, glow).Tube(s_body.Rig, 6, ("Tail_1", new(0, 0, 0.05f), width), ("Tail_1", new(0, 0.02f, -0.1f), width * 1.1f), ("Tail_2", width), ("Tail_2", new(0, 0.1f, -0.12f), width * 0.3f));

    static MeshBuilder Panda(MeshBuilder b, string white, string dark, float glow)
    {
        Color light = Color.Hex(white), black = Color.Hex(dark);
        // The trunk's 1.12 is tied to the red belt below: it makes the waist 0.3136, and the
        // belt's rings are 0.315 and 0.32. A fatter trunk would swallow the belt.
        Skull(Trunk(b, light, light.Shade(0.1f), black, glow, 1.12f), light, glow, 0.37f, 0.32f);
        b.Pair((way, _) => OnHead(b, 0.145f * way, 0.03f, 0.25f, new(0, 20 * way, -24 * way)).Paint(black).Ball(default, new(0.085f, 0.11f, 0.05f), 7, 4));
        // Patch, white and pupil are stacked by depth: the white reaches z 0.32 and the pupil
        // 0.33, so each shows in front of the last. Moving one means moving the others.
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) OnHead(b).Paint(Color.White, 0.5f).Ball(new(0.14f * way, 0.05f, 0.3f), new(0.035f, 0.045f, 0.02f), 6, 3).Paint(s_black).Ball(new(0.138f * way, 0.05f, 0.315f), new(0.02f, 0.028f, 0.015f), 5, 3);
        Muzzle(b, light.Shade(0.2f), black, 0.8f);
        Brush(Ears(b, black, black.Shade(0.12f), 0.12f), black, 0.07f);
        // A student of the old ways wears the band.
        b.Paint(s_red, glow).Tube(s_body.Rig, 9, ("LowerBack", new(0, -0.05f, 0), 0.315f), ("LowerBack", new(0, 0.01f, 0), 0.32f));
        // Still painted in the belt's red, as OnHead sets a place and no colour. The two strips at
        // z -0.38 and -0.39 are the loose ends of the band at the back of the head.
        return OnHead(b, 0, 0.19f, 0, new(-14, 0, 0)).Lathe(10, (0.335f, -0.03f), (0.305f, 0.03f)).Box(new(0.1f, -0.08f, -0.38f), new(0.07f, 0.24f, 0.02f)).Box(new(-0.02f, -0.06f, -0.39f), new(0.07f, 0.2f, 0.02f));
    }

    static MeshBuilder Cat(MeshBuilder b)
    {
        Color fur = Color.Hex("4a4c68"), light = Color.Hex("8a8cac");
        Skull(Trunk(b, fur, light, fur.Shade(-0.1f)), fur);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            OnHead(b).Paint(Color.Hex("b8ec4a"), 0.7f).Ball(new(0.145f * way, 0.03f, 0.255f), new(0.075f, 0.075f, 0.04f), 7, 4).Paint(s_black).Ball(new(0.142f * way, 0.03f, 0.29f), new(0.02f, 0.06f, 0.02f), 5, 4);
            b.Paint(Color.White, 0.3f).Bar(new(0.1f * way, -0.07f, 0.3f), new(0.36f * way, -0.04f, 0.24f), 0.008f, 0.004f, 3).Bar(new(0.1f * way, -0.1f, 0.3f), new(0.34f * way, -0.14f, 0.24f), 0.008f, 0.004f, 3);
            // A plain loop gives just the sign, so the side's name is worked out here to find the
            // ear bone. The ear comes last in the pass because it moves the place away from the
            // head, where eyes and whiskers are drawn.
            var side = way > 0 ? "Right" : "Left";
            b.On(s_body.Rig, $"Ear_{side}", new(0, -0.08f, 0), new(-6, 12 * way, -10 * way)).Paint(fur).Plate(0.1f, 0.04f, new(-0.11f, 0), new(0, 0.27f), new(0.11f, 0)).Paint(s_rose).Plate(0.125f, 0.02f, new(-0.06f, 0.03f), new(0, 0.17f), new(0.06f, 0.03f));
        }
        Muzzle(b, light, s_rose, 0.72f);
        // The ball at the tip is centred 0.02 above the last ring and hangs on the same bone,
        // Tail_2, so it closes the tube and follows it.
        b.Paint(fur).Tube(s_body.Rig, 6, ("Tail_1", new(0, 0, 0.06f), 0.055f), ("Tail_1", new(0, 0.1f, -0.14f), 0.055f), ("Tail_2", new(0, 0.2f, 0), 0.055f), ("Tail_2", new(0, 0.42f, 0.04f), 0.05f)).On(s_body.Rig, "Tail_2", new(0, 0.44f, 0.04f)).Paint(light).Ball(default, new(0.06f), 6, 4);
        return b.On(s_body.Rig, "UpperBack", new(0, 0.12f, 0)).Paint(s_red).Lathe(9, (0.2f, -0.03f), (0.2f, 0.03f)).Paint(s_gold, 0.3f).Ball(new(0, -0.05f, 0.21f), new(0.05f), 6, 4);
    }

    static MeshBuilder Echidna(MeshBuilder b, string quills, string face, string dark)
    {
        Color spikes = Color.Hex(quills), light = Color.Hex(face), deep = Color.Hex(dark);
        Skull(Trunk(b, spikes, light, light.Shade(-0.1f)), light, 0, 0.3f, 0.28f);
        Eyes(b, 0.13f, 0.03f, 0.24f, 0.055f);
        OnHead(b, 0, -0.05f, 0.2f).Paint(light.Shade(-0.08f)).Bar(default, new(0, -0.06f, 0.28f), 0.09f, 0.045f, 6).Paint(s_black).Ball(new(0, -0.055f, 0.29f), new(0.045f), 5, 3);
        // Quills in rows, longest at the back.
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 5; i++)
            {
                // The five quills of a row fan out from -1.12 to 1.12 radians around the back.
                // Even rows are shifted by 0.14 and odd ones by -0.14, so that quills do not stand
                // straight behind one another.
                var (sin, cos) = MathF.SinCos((i - 2) * 0.56f + (row % 2 == 0 ? 0.14f : -0.14f));
                // Row 0 rises at 1.35 radians, almost upright, and row 2 at 0.11, almost level.
                // The size grows from 0.27 to 0.37 over these rows.
                var (up, size) = (1.35f - row * 0.62f, 0.27f + row * 0.05f);
                var (rise, flat) = MathF.SinCos(up);
                // A direction of length 1: rise is its upward part, flat what is left for the
                // level plane, and the minus sign turns it to the back.
                var way = new Vector3(sin * flat, rise, -cos * flat);
                // Quills start at 0.2, inside the skull, so their roots are hidden, and end
                // between 0.5 and 0.58 from its middle. Row 3 sits on the back instead, with
                // measures of its own that use neither size nor rise.
                if (row < 3) OnHead(b).Paint((i + row) % 2 == 0 ? spikes : deep).Spike(way * 0.2f, way * (0.3f + size * 0.75f), 0.1f, 4);
                else b.On(s_body.Rig, "MiddleBack").Paint((i + row) % 2 == 0 ? spikes : deep).Spike(new(sin * 0.16f, 0, -cos * 0.16f), new(sin * 0.44f, 0.1f, -cos * 0.46f), 0.1f, 4);
            }
        return b;
    }

    static MeshBuilder Beaver(MeshBuilder b, bool hasScarf)
    {
        Color fur = Color.Hex("9a5526"), light = Color.Hex("e0b478"), dark = Color.Hex("6a3c24");
        Skull(Trunk(b, fur, light, dark), fur, 0, 0.34f, 0.3f);
        // Ears are drawn first, then eyes, then the muzzle. Eyes and Muzzle each go back to the
        // head by themselves, so the place left behind by Ears does no harm.
        Muzzle(Eyes(Ears(b, fur, dark, 0.085f)), light, s_black, 1.05f);
        OnHead(b, 0, -0.19f, 0.34f).Paint(Color.White, 0.25f).Box(new(0.03f, 0, 0), new(0.055f, 0.13f, 0.03f), 1, 0.008f).Box(new(-0.03f, 0, 0), new(0.055f, 0.13f, 0.03f), 1, 0.008f);
        // Turned by 80 degrees, the upright outline lies down: its far edge at y -0.42 points
        // backwards and a little down, as a flat paddle.
        b.On(s_body.Rig, "Tail_1", new(0, 0, -0.06f), new(80, 0, 0)).Paint(dark).Plate(0.08f, 0.05f, new(-0.07f, 0.06f), new(0.07f, 0.06f), new(0.16f, -0.2f), new(0.12f, -0.42f), new(-0.12f, -0.42f), new(-0.16f, -0.2f));
        if (!hasScarf) return b;
        b.On(s_body.Rig, "UpperBack", new(0, 0.12f, 0)).Paint(s_red).Lathe(9, (0.22f, -0.06f), (0.25f, 0), (0.21f, 0.06f)).Box(new(0.12f, -0.16f, 0.23f), new(0.1f, 0.26f, 0.05f), 1, 0.015f);
        // The gold stripe still uses the scarf's place. The jacket's rings are 0.285, 0.295 and
        // 0.255 against 0.27, 0.28 and 0.24 of the trunk below, 0.015 more each. This holds while
        // the beaver keeps a fat of 1.
        return b.Paint(s_gold).Box(new(0.12f, -0.24f, 0.235f), new(0.105f, 0.04f, 0.055f)).Paint(s_red).Tube(s_body.Rig, 9, ("Hip", new(0, -0.06f, 0), 0.285f), ("LowerBack", new(0, 0.05f, 0), 0.295f), ("UpperBack", new(0, 0.02f, 0), 0.255f));
    }

    static MeshBuilder Otter(MeshBuilder b, bool isOnSafari)
    {
        Color fur = Color.Hex("b8824e"), light = Color.Hex("fbe6c0"), dark = Color.Hex("6a4630");
        Skull(Trunk(b, fur, light, fur.Shade(-0.14f), 0, 0.94f), fur, 0, 0.33f, 0.27f);
        Muzzle(Eyes(Ears(b, fur, dark, 0.07f)), light, s_black, 1.1f);
        b.Pair((way, _) => OnHead(b).Paint(dark).Bar(new(0.12f * way, -0.08f, 0.33f), new(0.34f * way, -0.05f, 0.26f), 0.008f, 0.004f, 3).Bar(new(0.12f * way, -0.11f, 0.33f), new(0.32f * way, -0.15f, 0.26f), 0.008f, 0.004f, 3));
        b.Paint(fur).Tube(s_body.Rig, 6, ("Tail_1", new(0, -0.02f, 0.1f), 0.12f), ("Tail_1", new(0, 0, -0.08f), 0.1f), ("Tail_2", 0.07f), ("Tail_2", new(0, 0.06f, -0.24f), 0.025f));
        // The neckerchief goes with the bare head and the hat with the safari, so a part meant for
        // both has to stand above this line.
        if (!isOnSafari) return b.On(s_body.Rig, "UpperBack", new(0, 0.1f, 0)).Paint(Color.Hex("3f8ed0")).Lathe(9, (0.21f, -0.05f), (0.21f, 0.04f)).Spike(new(0, -0.02f, 0.16f), new(0, -0.18f, 0.25f), 0.1f, 4);
        OnHead(b, 0, 0.2f, -0.01f, new(-8, 0, 0)).Paint(Color.Hex("d8b878")).Lathe(10, (0.5f, -0.02f), (0.48f, 0.02f)).Lathe(8, (0.28f, 0), (0.25f, 0.16f), (0.12f, 0.22f));
        // The band keeps the place of the hat. At height 0.02 the crown is about 0.276 wide and
        // the band 0.29, so it lies just outside.
        return b.Paint(s_red).Lathe(8, (0.29f, 0.02f), (0.28f, 0.075f));
    }

    static MeshBuilder Penguin(MeshBuilder b, string coat, bool hasGoggles)
    {
        Color dark = Color.Hex(coat), orange = Color.Hex("f5a02a");
        var rig = s_body.Rig;
        b.IsRound = true;
        // A trunk of its own, wider than the shared one and without the limbs that Trunk would
        // add; wings and feet follow below. The rounding begun above lasts until Skull ends it.
        b.Paint(dark).Tube(rig, 10, ("Hip", new(0, -0.17f, 0), 0.18f), ("Hip", new(0, -0.06f, 0), 0.29f), ("LowerBack", new(0, 0.05f, 0), 0.31f), ("UpperBack", new(0, 0.02f, 0), 0.29f), ("UpperBack", new(0, 0.14f, 0), 0.24f));
        b.On(rig, "LowerBack", new(0, 0.01f, 0.1f)).Paint(Color.White).Ball(default, new(0.22f, 0.26f, 0.225f), 9, 6);
        Skull(b, dark, 0, 0.31f, 0.3f);
        OnHead(b).Paint(Color.White).Ball(new(0.1f, -0.02f, 0.1f), new(0.17f, 0.2f, 0.21f), 8, 5).Ball(new(-0.1f, -0.02f, 0.1f), new(0.17f, 0.2f, 0.21f), 8, 5);
        // The eyes stand further out than the usual 0.265, because the white face patches bulge in
        // front of the skull: at this spot their surface lies near z 0.3.
        Eyes(b, 0.12f, 0.03f, 0.295f, 0.045f);
        OnHead(b, 0, -0.05f, 0.28f).Paint(orange).Spike(default, new(0, -0.03f, 0.2f), 0.075f, 5);
        b.Pair((way, side) =>
        {
            b.Paint(dark.Shade(-0.08f)).Tube(rig, 6, ($"Arm_{side}_001", new(-0.04f * way, 0.02f, 0), 0.07f, 0.5f), ($"Arm_{side}_001", new(0.02f * way, -0.04f, 0), 0.1f, 0.4f), ($"Arm_{side}_002", default, 0.095f, 0.35f), ($"Hand_{side}_001", new(0, -0.04f, 0), 0.04f, 0.4f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.07f, 0.08f)).Paint(orange).Box(default, new(0.19f, 0.07f, 0.3f), 0.8f, 0.025f);
        });
        if (!hasGoggles) return b.On(rig, "Tail_1").Paint(dark).Spike(new(0, -0.06f, 0.04f), new(0, -0.1f, -0.16f), 0.09f, 4);
        OnHead(b, 0, 0.14f, 0, new(-12, 0, 0)).Paint(Color.Hex("f4ecd8")).Lathe(10, (0.315f, -0.04f), (0.3f, 0.04f));
        // The glass is smaller than the frame but lies further forward, with its front at 0.34
        // against 0.325, so a gold rim is left around it.
        return b.Paint(s_gold).Box(new(0, 0, 0.29f), new(0.4f, 0.17f, 0.07f), 1, 0.03f).Paint(Color.Hex("6ad0f8"), 0.5f).Box(new(0, 0, 0.32f), new(0.33f, 0.11f, 0.04f), 1, 0.02f);
    }

    static MeshBuilder Rooster(MeshBuilder b, bool isRainy)
    {
        Color white = Color.Hex("fbf8f2"), orange = Color.Hex("f5a02a");
        var rig = s_body.Rig;
        b.IsRound = true;
        // The last ring is on the Head bone, so the neck bends with the head and no gap opens
        // between the two.
        b.Paint(white).Tube(rig, 9, ("Hip", new(0, -0.14f, 0), 0.15f), ("Hip", new(0, -0.03f, -0.02f), 0.28f), ("LowerBack", new(0, 0.05f, -0.01f), 0.29f), ("UpperBack", new(0, 0.04f, 0), 0.24f), ("Head", 0.2f));
        Skull(b, white, 0, 0.25f, 0.27f);
        b.Pair((way, side) =>
        {
            b.Paint(Color.Hex("e8dcd0")).Tube(rig, 6, ($"Arm_{side}_001", new(-0.05f * way, 0, 0), 0.09f, 0.5f), ($"Arm_{side}_001", new(0.02f * way, -0.05f, 0), 0.14f, 0.35f), ($"Arm_{side}_002", default, 0.14f, 0.3f), ($"Hand_{side}_001", new(0, -0.06f, 0), 0.04f, 0.4f));
            // The closing On sets the foot's place for the three toes in the loop below, which
            // also keep this orange.
            b.Paint(orange).Tube(rig, 5, ($"Leg_{side}_001", 0.05f), ($"Foot_{side}_001", 0.035f)).On(rig, $"Foot_{side}_001", new(0, -0.09f, 0));
            foreach (var x in (ReadOnlySpan<float>)[-0.07f, 0, 0.07f]) b.Spike(new(0, 0.01f, -0.02f), new(x, 0, 0.2f), 0.035f, 4);
            OnHead(b, 0.1f * way, 0.11f, 0.23f, new(-14, 16 * way, 26 * way)).Paint(s_black).Box(default, new(0.13f, 0.04f, 0.05f));
        });
        Eyes(b, 0.1f, 0.04f, 0.225f, 0.055f, Color.Hex("fff6d0"));
        OnHead(b, 0, -0.03f, 0.22f).Paint(orange).Spike(default, new(0, -0.04f, 0.22f), 0.075f, 5).Paint(s_red).Ball(new(0, -0.13f, 0.03f), new(0.05f, 0.09f, 0.04f), 6, 4);
        // Five feathers spread out from the tail, from 0.05 apart at the root to 0.12 at the tip.
        // The remainder of -1 is -1 in C#, not 1, but the test is against 0, so the colours still
        // alternate evenly: blue, red, blue, red, blue.
        for (var i = -2; i <= 2; i++) b.On(rig, "Tail_1", new(0.05f * i, 0, 0.04f)).Paint(i % 2 == 0 ? Color.Hex("3f6a9c") : Color.Hex("c8503c")).Bar(default, new(0.08f * i, 0.24f, -0.2f), 0.06f, 0.07f, 4).Spike(new(0.08f * i, 0.24f, -0.2f), new(0.12f * i, 0.2f, -0.4f), 0.07f, 4);
        // The comb is drawn on the bare head alone; in the rain the hat takes its place.
        if (!isRainy) return OnHead(b, 0, 0.24f, 0.02f).Paint(s_red).Ball(new(0, 0.02f, 0.1f), new(0.05f, 0.08f, 0.07f), 6, 4).Ball(new(0, 0.07f, 0), new(0.055f, 0.11f, 0.08f), 6, 4).Ball(new(0, 0.02f, -0.1f), new(0.05f, 0.08f, 0.07f), 6, 4);
        // The last ring has radius 0, which closes the top of the hat.
        OnHead(b, 0, 0.14f, -0.01f, new(-10, 0, 0)).Paint(s_gold).Lathe(10, (0.42f, -0.04f), (0.3f, 0.04f), (0.27f, 0.16f), (0.12f, 0.24f), (0, 0.25f));
        return b.Paint(Color.Hex("3f7fd0")).Lathe(9, (0.305f, 0.04f), (0.295f, 0.09f)).Paint(s_gold).Tube(rig, 9, ("Hip", new(0, -0.08f, -0.02f), 0.31f), ("LowerBack", new(0, 0.05f, -0.01f), 0.31f), ("UpperBack", new(0, 0.06f, 0), 0.24f));
    }

    static MeshBuilder Rat(MeshBuilder b, string coat, string light, bool isLunar)
    {
        Color fur = Color.Hex(coat), pink = Color.Hex(light);
        Skull(Trunk(b, fur, fur.Shade(0.3f), pink, 0, 0.9f), fur, 0, 0.28f, 0.26f);
        OnHead(b, 0, -0.04f, 0.18f).Paint(fur.Shade(0.1f)).Bar(default, new(0, -0.05f, 0.24f), 0.13f, 0.045f, 6).Paint(pink).Ball(new(0, -0.04f, 0.26f), new(0.055f), 6, 3).Paint(Color.White, 0.2f).Box(new(0, -0.13f, 0.18f), new(0.06f, 0.09f, 0.025f));
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) OnHead(b).Paint(s_red, 0.5f).Ball(new(0.12f * way, 0.04f, 0.225f), new(0.045f, 0.06f, 0.03f), 6, 3).Paint(s_black).Ball(new(0.118f * way, 0.04f, 0.25f), new(0.02f, 0.03f, 0.015f), 4, 3);
        // Ears gives the builder back, and the tail goes on from there: a Tube names its own
        // bones, so the place left on the ear does not matter to it.
        Ears(b, fur, pink, 0.16f, 0.3f).Paint(pink).Tube(s_body.Rig, 5, ("Tail_1", new(0, -0.04f, 0.05f), 0.045f), ("Tail_1", new(0, -0.08f, -0.14f), 0.04f), ("Tail_2", new(0, 0.02f, -0.1f), 0.03f), ("Tail_2", new(0.06f, 0.2f, -0.22f), 0.01f));
        return isLunar ? Lantern(b, s_body.Rig) : b;
    }

    /// <summary>Carried on a stick over the shoulder, when the moon is full.</summary>
    public static MeshBuilder Lantern(MeshBuilder b, Rig rig)
    {
        // Asks the rig first, since the method takes other skeletons than the one above: without
        // an UpperBack the stick is tied to the Hip, which the rig must then have.
        b.On(rig, rig.Has("UpperBack") ? "UpperBack" : "Hip", new(0.1f, 0.1f, -0.2f)).Paint(Color.Hex("8a5a34")).Bar(new(0, -0.2f, 0), new(0.16f, 0.66f, -0.06f), 0.02f, 0.016f, 4).Bar(new(0.16f, 0.66f, -0.06f), new(0.38f, 0.62f, 0.02f), 0.016f, 0.012f, 4);
        // Takes just the position of the place and adds to it, so the lantern hangs upright. Its x
        // and z are those of the stick's end, and it hangs 0.2 lower; if the stick changes, this
        // must follow.
        return b.At(b.Place.Translation + new Vector3(0.38f, 0.42f, 0.02f)).Paint(Color.Hex("ffcb3d"), 0.9f).Lathe(7, (0.06f, -0.1f), (0.11f, 0), (0.06f, 0.1f)).Paint(s_red).Lathe(7, (0.07f, 0.09f), (0.05f, 0.13f)).Lathe(7, (0.05f, -0.13f), (0.07f, -0.09f));
    }

    static MeshBuilder Stump(MeshBuilder b, bool isWax)
    {
        // One shape serves as tree stump and as candle; isWax picks the colours here, the glow
        // below and what grows out of the top.
        Color bark = Color.Hex(isWax ? "f4ecd8" : "9a6236"), light = Color.Hex(isWax ? "fffaf0" : "e8b878"), dark = Color.Hex(isWax ? "d8c8a8" : "6a4026");
        var rig = s_body.Rig;
        b.Paint(bark, isWax ? 0.12f : 0).Tube(rig, 9, ("Hip", new(0, -0.18f, 0), 0.36f), ("Hip", new(0, -0.06f, 0), 0.29f), ("MiddleBack", new(0, 0, 0), 0.265f), ("Head", new(0, 0.1f, 0), 0.27f), ("Head", new(0, 0.34f, 0), 0.3f));
        // The rings on top are thin discs, each smaller and a little higher than the last: they
        // end at 0.02, 0.026 and 0.03. At equal heights they would lie in one plane and hide one
        // another.
        b.On(rig, "Head", new(0, 0.34f, 0)).Paint(light, isWax ? 0.2f : 0).Lathe(9, (0.26f, 0), (0.25f, 0.02f)).Paint(dark).Lathe(9, (0.16f, 0.021f), (0.16f, 0.026f)).Paint(light).Lathe(9, (0.12f, 0.025f), (0.12f, 0.03f));
        b.Pair((way, side) =>
        {
            b.Paint(dark).Tube(rig, 5, ($"Arm_{side}_001", new(-0.08f * way, 0, 0), 0.06f), ($"Arm_{side}_002", 0.05f), ($"Hand_{side}_001", new(0, -0.06f, 0), 0.03f)).On(rig, $"Hand_{side}_001").Spike(default, new(0.1f * way, -0.1f, 0.03f), 0.03f, 4).Spike(default, new(-0.02f * way, -0.14f, 0.07f), 0.03f, 4);
            b.Paint(bark.Shade(-0.12f)).Tube(rig, 6, ($"Leg_{side}_001", 0.13f), ($"Foot_{side}_001", 0.1f)).On(rig, $"Foot_{side}_001", new(0, -0.06f, 0.03f));
            foreach (var x in (ReadOnlySpan<float>)[-0.11f, 0.02f, 0.13f]) b.Spike(new(x * 0.3f, 0.02f, 0), new(x, -0.04f, 0.22f), 0.07f, 4);
            // Counts from the Head bone itself, not from the middle of a skull as OnHead does,
            // because the stump is one tube without a skull.
            b.On(rig, "Head").Eye(new(0.115f * way, 0.16f, 0.235f), 0.08f, Color.Clear, outward: 10);
        });
        b.On(rig, "Head", new(0, -0.01f, 0.26f)).Paint(Color.Hex("4a2018")).Plate(0.06f, 0.01f, new(-0.09f, 0.05f), new(0.09f, 0.05f), new(0.05f, -0.05f), new(-0.05f, -0.05f));
        // Sets the place on top of the head for both endings below, the flame and the sprout.
        b.On(rig, "Head", new(0, 0.36f, 0));
        if (isWax) return b.Paint(s_black).Bar(default, new(0, 0.09f, 0), 0.02f, 0.02f, 4).Paint(Color.Hex("ff8a1f"), 0.9f).Lathe(6, (0, 0.06f), (0.09f, 0.15f), (0.05f, 0.28f), (0, 0.4f)).Paint(Color.Hex("ffe066"), 1).Ball(new(0, 0.15f, 0.05f), new(0.045f, 0.08f, 0.045f), 5, 4);
        // The place is still the one set above, as Bar does not move it. The leaf is put at 0.16,
        // 0.12 from there, close to the stalk's end at 0.14, 0.12, and gets its own tilt.
        return b.Paint(Color.Hex("5fc04a")).Bar(new(0.1f, 0, 0), new(0.14f, 0.12f, 0), 0.02f, 0.015f, 4).At(b.Place.Translation + new Vector3(0.16f, 0.12f, 0), new(60, 30, -40)).Plate(0.03f, 0.01f, new(0, -0.02f), new(-0.08f, 0.12f), new(0, 0.3f), new(0.08f, 0.12f));
    }
}
