/*
 * Holds the skeletons, meshes and figures of pets that have no common walking body: bird, dragon,
 * swimmers, crab and frog. Each body is paired with its motions from PetMoves in a Moves field.
 * Pet chooses by asset, and Make joins the Moves with a carving method into a Figure. A carving
 * method hangs its pieces on the rig of one body by bone name, so it must be paired with moves
 * made for that body. Fields are set in written order, so the bodies stand above the moves that
 * take them.
 */
using System.Numerics;
using Engine;
using GameLogic;

namespace View;

/// <summary>Pets that fly, swim through the air, scuttle or hop.</summary>
static class Hoverers
{
    static readonly Color s_black = Color.Hex("2a2636"), s_gold = Color.Hex("f7b731"), s_red = Color.Hex("e2463f");

    static readonly Body s_bird = new(Bats.Winged(Base(0.95f), "Hip", new(0.24f, 0.08f, -0.04f), 0.26f)) { Chains = [.. Bats.Wings, new(Part.Tail, 0.05f, "Tail_1", "Tail_2")] };
    static readonly Body s_dragon = new(Bats.Winged(Base(0.9f).Bone("Head", "Hip", new(0, 0.16f, 0.14f)), "Hip", new(0.14f, 0.16f, -0.1f), 0.34f)) { Chains = [.. Bats.Wings, new(Part.Tail, 0.08f, "Tail_1", "Tail_2")] };
    /// <summary>
    /// Voidlings and narwhals both swim on this body, so a bone moved here moves in both. The fins
    /// are filed under Part.Wings, and a pose that beats wings beats them.
    /// </summary>
    static readonly Body s_swimmer = new(Base(0.8f).Bone("Fin_Right", "Hip", new(0.3f, -0.08f, 0.06f)).Bone("Fin_Left", "Hip", new(-0.3f, -0.08f, 0.06f)))
    {
        Chains = [new(Part.Wings, 0, "Fin_Right"), new(Part.Wings, 0, "Fin_Left") { IsLeft = true }, new(Part.Tail, 0.07f, "Tail_1", "Tail_2")],
    };

    /// <summary>
    /// The crab's "Jaw" sits on top of the shell and carries the eyestalks, so whatever moves the
    /// jaw moves the eyes. The claw bones must be there before the arms below can name them.
    /// </summary>
    static readonly Body s_crab = Spiders.WithLegs(new(Clawed(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.36f, 0)).Bone("Jaw", "Hip", new(0, 0.2f, 0.14f))))
    {
        ArmRight = new("Arm_Right_001", "Arm_Right_002", "Hand_Right_001", default, "WeaponPrimary"), ArmLeft = new("Arm_Left_001", "Arm_Left_002", "Hand_Left_001", default, "WeaponOffhand"),
    }, 0.52f, 0.1f) with { Step = 0.8f };

    /// <summary>
    /// The pattern "is var" matches whatever it gets, so the null is never reached. It is there to
    /// give the beast a name inside a field initializer, because the new rig is built from the
    /// beast's own.
    /// </summary>
    static readonly Body s_frog = Helpers.Beast(0.26f, 0.22f, 0.46f, 0.9f) is var frog ? frog with { Rig = frog.Rig.Bone("Tongue", "Head", new(0, -0.03f, 0.16f)).Bone("Throat", "Hip", new(0, -0.02f, 0.2f)), Chains = [] } : null!;

    static readonly Moves s_quorv = new(s_bird, PetMoves.Quorv), s_dragonMoves = new(s_dragon, PetMoves.Dragon), s_nimbus = new(s_swimmer, PetMoves.Nimbus), s_voidling = new(s_swimmer, PetMoves.Voidling),
        s_grouchy = new(s_crab, PetMoves.Grouchy), s_ribbits = new(s_frog, PetMoves.Ribbits, "Armature|");

    /// <summary>
    /// Common bones for the flyers and swimmers. The height is that of the hip, and the rest hangs
    /// from it: at 0.95 the jaw lies at 0.87 and the tail's second bone 0.46 behind.
    /// </summary>
    static Rig Base(float height) => new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, height, 0)).Bone("Jaw", "Hip", new(0, -0.08f, 0.2f)).Bone("Tail_1", "Hip", new(0, -0.08f, -0.24f)).Bone("Tail_2", "Tail_1", new(0, 0, -0.22f));

    static Rig Clawed(Rig rig)
    {
        // The result of Bone is dropped, so this relies on Bone adding to the rig it is called on.
        // The hand comes to rest at ground level: hip 0.36 + 0.04 - 0.2 - 0.2 is 0. The weapon
        // bone lies right on the hand and gives the claw its place.
        foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            rig.Bone($"Arm_{side}_001", "Hip", new(0.26f * way, 0.04f, 0.12f)).Bone($"Arm_{side}_002", $"Arm_{side}_001", new(0.06f * way, -0.2f, 0)).Bone($"Hand_{side}_001", $"Arm_{side}_002", new(0.02f * way, -0.2f, 0)).Bone(way > 0 ? "WeaponPrimary" : "WeaponOffhand", $"Hand_{side}_001", default);
        return rig;
    }

    /// <summary>
    /// The three voidlings share moves and carving. The asset goes along with the colours because
    /// Voidling picks their headwear by it. Null means that the asset is none of these.
    /// </summary>
    [FigureFamily]
    static Figure? Pet(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetVoidling => Make(s_voidling, b => Voidling(b, asset, "7a3fd0", "b07af0")),
        CharacterAsset.PetSirVoidling => Make(s_voidling, b => Voidling(b, asset, "6a3fc0", "b07af0")),
        CharacterAsset.PetPuerileVoidling => Make(s_voidling, b => Voidling(b, asset, "f07ab8", "ffc0dc")),
        CharacterAsset.PetNimbus => Make(s_nimbus, b => Narwhal(b, false)),
        CharacterAsset.PetNimbusParka => Make(s_nimbus, b => Narwhal(b, true)),
        CharacterAsset.PetDragon => Make(s_dragonMoves, Dragon),
        _ => null,
    };

    /// <summary>
    /// The body is taken from the moves, so mesh and motion cannot be given two different
    /// skeletons. The carving method still has to name that same body's rig by itself.
    /// </summary>
    static Figure Make(Moves moves, Func<MeshBuilder, MeshBuilder> carve) => new(moves.Body, carve, moves) { Shadow = 0.8f, Muzzle = ("Hip", new(0, 0.1f, 0.45f)) };

    static MeshBuilder Quorv(MeshBuilder b, string coat, string wings, string crest)
    {
        var rig = s_bird.Rig;
        Color body = Color.Hex(coat), wing = Color.Hex(wings), gold = Color.Hex(crest);
        b.On(rig, "Hip").IsRound = true;
        b.Paint(body).Ball(default, new(0.31f, 0.36f, 0.28f), 10, 8);
        // The belly is a second ball pushed forward and down. It reaches 0.3 ahead, where the body
        // is about 0.25 deep at that height, so it shows in front and stays hidden behind.
        b.Paint(gold.Shade(0.2f)).Ball(new(0, -0.16f, 0.08f), new(0.21f, 0.17f, 0.22f), 8, 5);
        b.IsRound = false;
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Eye(new(0.115f * way, 0.1f, 0.23f), 0.115f, Color.Clear, tall: 1.05f, outward: 12);
        b.Paint(gold).Spike(new(0, 0, 0.26f), new(0, -0.09f, 0.42f), 0.07f, 5);
        // Squaring i lowers both outer feathers alike: the tips stand at 0.54, 0.6 and 0.54. They
        // keep the beak's gold, as nothing paints in between.
        for (var i = -1; i <= 1; i++) b.Spike(new(0.09f * i, 0.3f, 0), new(0.17f * i, 0.6f - 0.06f * i * i, -0.04f), 0.075f, 4);
        b.Pair((way, side) =>
        {
            Bats.Wing(b, rig, way, side, 0.26f, 0.3f, 0.34f, wing, wing.Shade(-0.2f));
            b.On(rig, "Hip", new(0.09f * way, -0.34f, 0.04f)).Paint(gold).Spike(default, new(0.03f, -0.08f, 0.08f), 0.03f, 4).Spike(default, new(-0.03f, -0.08f, 0.08f), 0.03f, 4);
        });
        for (var i = -1; i <= 1; i++) b.On(rig, "Tail_1", new(0.03f * i, 0, 0)).Paint(i == 0 ? gold : wing).Spike(default, new(0.13f * i, 0.02f, -0.34f), 0.06f, 4);
        return b;
    }

    static MeshBuilder Voidling(MeshBuilder b, CharacterAsset asset, string coat, string light)
    {
        var rig = s_swimmer.Rig;
        Color body = Color.Hex(coat), pale = Color.Hex(light);
        b.On(rig, "Hip").IsRound = true;
        // Pairs of radius and height, from the hem up. The top closes at radius 0, while the hem
        // stays open at 0.3 and is covered by the tatters.
        b.Paint(body, 0.12f).Lathe(11, (0.3f, -0.3f), (0.35f, -0.14f), (0.33f, 0.1f), (0.25f, 0.3f), (0.11f, 0.41f), (0, 0.43f));
        b.IsRound = false;
        // Tatters in place of feet.
        for (var i = 0; i < 7; i++)
        {
            // Seven tatters evenly round the hem. The 0.3 is in radians and turns the ring so that
            // none points straight ahead.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7 + 0.3f);
            // The remainder is taken before the product, so the tips hang at -0.52, -0.46 and -0.4
            // in turn and the hem looks torn.
            b.Paint(i % 2 == 0 ? body : body.Shade(-0.2f), 0.1f).Spike(new(sin * 0.24f, -0.24f, cos * 0.24f), new(sin * 0.3f, -0.52f + i % 3 * 0.06f, cos * 0.3f), 0.13f, 5);
        }
        b.Eye(new(0, 0.09f, 0.26f), 0.17f, pale, tall: 1, outward: 0);
        // Ends by setting white for the teeth, which follow without a new bone or paint and so
        // open and close with the jaw.
        b.On(rig, "Jaw", new(0, -0.03f, 0.1f)).Paint(Color.Hex("2a1040")).Ball(default, new(0.14f, 0.05f, 0.05f), 7, 4).Paint(Color.White, 0.3f);
        for (var i = -1; i <= 1; i++) b.Spike(new(0.075f * i, 0.03f, 0.03f), new(0.075f * i, -0.07f, 0.045f), 0.035f, 4);
        b.Pair((way, side) => b.On(rig, $"Fin_{side}").Paint(body.Shade(0.1f), 0.1f).Spike(new(-0.04f * way, 0, 0), new(0.2f * way, -0.08f, 0.08f), 0.08f, 5));
        // Each kind of voidling leaves by its own return: crown here, horns next, and cap with bow
        // at the end. What all of them share must be carved above this line.
        if (asset == CharacterAsset.PetSirVoidling)
        {
            Bats.Crown(b.On(rig, "Hip", new(0, 0.38f, 0), new(-4, 0, 8)), 0.14f);
            return b.On(rig, "Hip", new(0.11f, 0.1f, 0.37f), new(0, 0, 0)).Paint(s_gold).Spike(new(0.02f, -0.12f, 0), new(0.05f, -0.34f, -0.05f), 0.012f, 3);
        }
        // A plain voidling gets horns, and so would a new asset sent here without a branch of its
        // own.
        if (asset != CharacterAsset.PetPuerileVoidling) return b.On(rig, "Hip").Paint(body.Shade(-0.3f)).Pair((way, _) => b.Spike(new(0.14f * way, 0.32f, 0), new(0.3f * way, 0.52f, 0), 0.07f, 5));
        b.On(rig, "Hip", new(0, 0.26f, -0.03f), new(-14, 0, 0)).Paint(Color.White).Lathe(10, (0.34f, -0.04f), (0.36f, 0.02f), (0.28f, 0.05f)).Paint(Color.Hex("5fc04a")).Lathe(9, (0.28f, 0.02f), (0.22f, 0.14f), (0, 0.2f));
        return b.On(rig, "Jaw", new(0, -0.06f, 0.19f)).Paint(s_red).Spike(default, new(0.12f, 0.04f, 0), 0.05f, 4).Spike(default, new(-0.12f, 0.04f, 0), 0.05f, 4);
    }

    static MeshBuilder Narwhal(MeshBuilder b, bool isDressed)
    {
        var rig = s_swimmer.Rig;
        Color blue = Color.Hex("4fb4ee"), pale = Color.Hex("e4f6ff");
        b.On(rig, "Hip").IsRound = true;
        b.Paint(blue).Ball(default, new(0.37f, 0.3f, 0.38f), 11, 8);
        // The pale ball is narrower than the blue one but sits lower. Its underside reaches -0.325
        // against -0.3, so it breaks through below and stays hidden at the sides.
        b.Paint(pale).Ball(new(0, -0.09f, 0.03f), new(0.32f, 0.235f, 0.35f), 10, 6);
        b.IsRound = false;
        b.Pair((way, side) =>
        {
            b.On(rig, "Hip").Paint(s_black).Ball(new(0.2f * way, 0.05f, 0.315f), new(0.045f, 0.06f, 0.03f), 6, 4).Paint(Color.White, 1).Ball(new(0.21f * way, 0.075f, 0.34f), new(0.015f), 4, 3);
            b.Paint(Color.Hex("f58fa8")).Ball(new(0.27f * way, -0.03f, 0.28f), new(0.05f, 0.03f, 0.02f), 6, 3);
            // The two outlines mirror each other in x and run in opposite order, so both plates
            // face the same way out. Change a point in one and its twin must change too.
            b.On(rig, $"Fin_{side}", default, new(70, 0, -18 * way)).Paint(blue.Shade(-0.12f)).Plate(0.05f, 0.03f, way > 0 ? [new(-0.05f, -0.08f), new(-0.02f, 0.08f), new(0.26f, 0.02f), new(0.22f, -0.14f)] : [new(-0.22f, -0.14f), new(-0.26f, 0.02f), new(0.02f, 0.08f), new(0.05f, -0.08f)]);
        });
        b.On(rig, "Hip").Paint(Color.Hex("2f6a9c")).Box(new(0, -0.02f, 0.385f), new(0.09f, 0.018f, 0.02f));
        // Each piece of the horn begins where the last one ended and as thick as that end: 0.06,
        // 0.046, 0.032, 0.018. The last would end at 0.004, so it is set to 0 for a true point.
        for (var i = 0; i < 4; i++) b.Paint(i % 2 == 0 ? s_gold : Color.Hex("ffe9b0"), 0.15f).Bar(new(0, 0.2f + i * 0.1f, 0.22f + i * 0.065f), new(0, 0.3f + i * 0.1f, 0.285f + i * 0.065f), 0.06f - i * 0.014f, i == 3 ? 0 : 0.046f - i * 0.014f, 6);
        b.Paint(blue).Tube(rig, 7, ("Tail_1", new(0, 0.06f, 0.12f), 0.2f), ("Tail_1", new(0, 0.05f, -0.08f), 0.11f), ("Tail_2", new(0, 0.06f, 0), 0.06f));
        // Both flukes hang on one bone and cross the middle by 0.02, so no gap shows between them.
        // The 80 degrees lay the upright plates almost flat.
        b.Pair((way, _) => b.On(rig, "Tail_2", new(0, 0.06f, -0.02f), new(80, 0, 0)).Paint(blue.Shade(-0.12f)).Plate(0.05f, 0.02f, way > 0 ? [new(-0.02f, 0.03f), new(0.14f, 0.02f), new(0.28f, -0.14f), new(0.04f, -0.1f)] : [new(-0.04f, -0.1f), new(-0.28f, -0.14f), new(-0.14f, 0.02f), new(0.02f, 0.03f)]));
        if (!isDressed) return b;
        b.On(rig, "Hip", new(0, 0.17f, -0.06f), new(-22, 0, 0)).Paint(Color.Hex("f5803a")).Lathe(10, (0.32f, 0), (0.28f, 0.11f), (0.14f, 0.2f), (0, 0.22f)).Paint(Color.White).Lathe(10, (0.335f, -0.04f), (0.34f, 0.04f)).Ball(new(0, 0.24f, 0), new(0.075f), 6, 4);
        // At takes a place in the whole rig and not one from the bone, hence PlaceOf. Turned by
        // 90, the band runs round the body from side to side, and its radius of 0.385 clears the
        // body's 0.37.
        return b.On(rig, "Hip").Paint(s_red).At(rig.PlaceOf("Hip") + new Vector3(0, -0.02f, -0.06f), new(90, 0, 0)).Lathe(11, (0.385f, -0.05f), (0.385f, 0.05f));
    }

    static MeshBuilder Dragon(MeshBuilder b)
    {
        var rig = s_dragon.Rig;
        Color blue = Color.Hex("4fb8f0"), pale = Color.Hex("d4f2ff"), dark = Color.Hex("2a7ac0");
        b.On(rig, "Hip").IsRound = true;
        b.Paint(blue).Ball(new(0, -0.04f, -0.04f), new(0.22f, 0.25f, 0.27f), 9, 7).Paint(pale).Ball(new(0, -0.08f, 0.05f), new(0.16f, 0.19f, 0.2f), 8, 5);
        b.On(rig, "Head").Paint(blue).Ball(new(0, 0.14f, 0.06f), new(0.26f, 0.23f, 0.24f), 10, 7);
        b.IsRound = false;
        // The nostrils lie at 0.39, just where the snout's front face is: 0.27 plus half of 0.24.
        // Lengthen the snout and they must move with it.
        b.Paint(pale).Box(new(0, 0.05f, 0.27f), new(0.27f, 0.17f, 0.24f), 0.85f, 0.05f).Paint(s_black).Box(new(0.06f, 0.1f, 0.39f), new(0.03f, 0.03f, 0.02f)).Box(new(-0.06f, 0.1f, 0.39f), new(0.03f, 0.03f, 0.02f));
        b.Pair((way, side) =>
        {
            b.On(rig, "Head").Eye(new(0.12f * way, 0.22f, 0.21f), 0.09f, Color.Clear, tall: 1.1f, outward: 16);
            // The tip starts at the point and thickness where the bar ends, 0.045, so the horn
            // bends without a step.
            b.Paint(pale).Bar(new(0.14f * way, 0.32f, 0), new(0.27f * way, 0.46f, -0.06f), 0.065f, 0.045f, 5).Spike(new(0.27f * way, 0.46f, -0.06f), new(0.3f * way, 0.64f, -0.16f), 0.045f, 5);
            b.Paint(dark).Spike(new(0.24f * way, 0.16f, 0), new(0.46f * way, 0.2f, -0.1f), 0.07f, 4);
            Bats.Wing(b, rig, way, side, 0.34f, 0.38f, 0.42f, pale.Shade(-0.08f), dark);
            b.On(rig, "Hip", new(0.13f * way, -0.2f, 0.1f)).Paint(blue).Bar(default, new(0.02f * way, -0.13f, 0.04f), 0.075f, 0.06f, 5).Paint(pale).Ball(new(0.02f * way, -0.15f, 0.07f), new(0.065f, 0.045f, 0.085f), 6, 3);
            // The arms have no bones of their own. They hang on the hip and go wherever the trunk
            // goes.
            b.On(rig, "Hip", new(0.18f * way, 0, 0.13f)).Paint(blue).Bar(default, new(0.05f * way, -0.06f, 0.13f), 0.05f, 0.045f, 5);
        });
        // The fin stands on the last ring of the tail and repeats its offset. The two belong
        // together.
        b.Paint(blue).Tube(rig, 6, ("Tail_1", new(0, 0, 0.08f), 0.15f), ("Tail_1", new(0, -0.02f, -0.08f), 0.1f), ("Tail_2", 0.06f), ("Tail_2", new(0, 0.06f, -0.22f), 0.03f)).On(rig, "Tail_2", new(0, 0.06f, -0.22f), new(60, 0, 0)).Paint(pale).Plate(0.05f, 0.02f, new(0, 0.05f), new(0.11f, -0.06f), new(0, -0.18f), new(-0.11f, -0.06f));
        // The spikes step down the back as they go: heights 0.2, 0.17 and 0.14, each 0.1 further
        // behind.
        for (var i = 0; i < 3; i++) b.On(rig, "Hip", new(0, 0.2f - 0.03f * i, -0.1f - 0.1f * i)).Paint(pale).Spike(default, new(0, 0.12f, -0.07f), 0.05f, 4);
        return b;
    }

    static MeshBuilder Crab(MeshBuilder b, string shell, string light, bool isMetal)
    {
        var rig = s_crab.Rig;
        Color red = Color.Hex(shell), pale = Color.Hex(light);
        Spiders.Legs(b, rig, new(red, red.Shade(-0.12f), red.Shade(-0.2f), red, red), 0.05f);
        b.On(rig, "Hip").IsRound = true;
        b.Paint(red).Ball(new(0, 0.02f, 0), new(0.37f, 0.2f, 0.28f), 11, 7).Paint(pale).Ball(new(0, -0.04f, 0.04f), new(0.3f, 0.15f, 0.25f), 9, 5);
        b.IsRound = false;
        b.On(rig, "Hip", new(0, 0, 0.285f), new(-10, 0, 0)).Paint(Color.Hex("6a1c28")).Box(new(0, 0.01f, 0), new(0.12f, 0.025f, 0.03f)).Box(new(0.075f, -0.012f, 0), new(0.045f, 0.025f, 0.03f)).Box(new(-0.075f, -0.012f, 0), new(0.045f, 0.025f, 0.03f));
        b.Pair((way, side) =>
        {
            // The eyestalks hang on "Jaw", high on the shell, and the brows below use the same
            // bone so that they keep their place over the eyes.
            b.On(rig, "Jaw", new(0.1f * way, 0, 0)).Paint(red).Bar(new(0, -0.1f, 0), new(0, 0.1f, 0), 0.035f, 0.03f, 5).Eye(new(0.001f * way, 0.17f, 0.02f), 0.105f, Color.Clear, tall: 1.05f, outward: 4);
            b.On(rig, "Jaw", new(0.1f * way, 0.29f, 0.03f), new(-14, 0, 16 * way)).Paint(red.Shade(-0.2f)).Box(default, new(0.19f, 0.045f, 0.08f));
            b.Paint(red.Shade(-0.08f)).Tube(rig, 6, ($"Arm_{side}_001", 0.06f), ($"Arm_{side}_002", 0.055f), ($"Hand_{side}_001", 0.07f));
            // Claws open towards where the hand points.
            b.On(rig, way > 0 ? "WeaponPrimary" : "WeaponOffhand").Paint(red).Ball(new(0, 0.08f, 0), new(0.15f, 0.15f, 0.1f), 7, 5).Paint(red.Shade(0.06f)).Bar(new(0.07f, 0.14f, 0), new(0.12f, 0.26f, 0), 0.085f, 0.06f, 5).Spike(new(0.12f, 0.26f, 0), new(0.03f, 0.4f, 0), 0.06f, 5).Bar(new(-0.07f, 0.14f, 0), new(-0.11f, 0.24f, 0), 0.07f, 0.05f, 5).Spike(new(-0.11f, 0.24f, 0), new(-0.04f, 0.35f, 0), 0.05f, 5);
        });
        if (!isMetal) return b;
        b.On(rig, "Hip", new(0, 0.19f, -0.04f)).Paint(s_gold);
        // Eight blocks, 45 degrees apart. The turn comes first and the box is then set 0.15 out
        // along the turned z, so each reaches about 0.18 and stands out from the ring of 0.14 like
        // a tooth.
        for (var i = 0; i < 8; i++) b.At(rig.PlaceOf("Hip") + new Vector3(0, 0.2f, -0.05f), new(0, i * 45, 0)).Box(new(0, 0, 0.15f), new(0.06f, 0.05f, 0.06f));
        return b.At(rig.PlaceOf("Hip") + new Vector3(0, 0.2f, -0.05f)).Lathe(10, (0.14f, -0.03f), (0.14f, 0.03f)).Paint(Color.Hex("6ad0f8"), 0.8f).Lathe(8, (0.06f, 0.02f), (0.06f, 0.05f));
    }

    static MeshBuilder Frog(MeshBuilder b, string coat, string light)
    {
        var rig = s_frog.Rig;
        Color green = Color.Hex(coat), pale = Color.Hex(light);
        b.On(rig, "Hip").IsRound = true;
        b.Paint(green).Ball(new(0, 0.06f, -0.02f), new(0.31f, 0.24f, 0.32f), 10, 7);
        b.On(rig, "Head").Ball(new(0, 0.08f, 0.03f), new(0.32f, 0.2f, 0.23f), 10, 7);
        // The throat has a bone of its own, so it can swell without the rest of the body.
        b.On(rig, "Throat").Paint(pale).Ball(new(0, -0.02f, 0.03f), new(0.26f, 0.15f, 0.24f), 9, 5);
        b.IsRound = false;
        b.On(rig, "Head").Paint(Color.Hex("4a1030")).Ball(new(0, 0.02f, 0.09f), new(0.285f, 0.05f, 0.19f), 9, 4);
        b.On(rig, "Jaw").Paint(pale).Box(new(0, -0.03f, 0.04f), new(0.5f, 0.08f, 0.3f), 1.06f, 0.035f);
        // The tongue runs from -0.01 to 0.45 ahead of its bone, and the ball at 0.46 rounds off
        // the end. Its own bone lets it move apart from head and jaw.
        b.On(rig, "Tongue").Paint(Color.Hex("f0607a")).Box(new(0, 0, 0.22f), new(0.1f, 0.035f, 0.46f), 1, 0.012f).Ball(new(0, 0, 0.46f), new(0.08f, 0.045f, 0.05f), 6, 4);
        b.Pair((way, side) =>
        {
            b.On(rig, "Head").Paint(green).Ball(new(0.18f * way, 0.23f, 0.04f), new(0.12f, 0.13f, 0.11f), 7, 5).Eye(new(0.185f * way, 0.25f, 0.11f), 0.095f, Color.Clear, tall: 1.05f, outward: 14);
            b.Paint(s_black).Ball(new(0.05f * way, 0.15f, 0.235f), new(0.015f), 4, 3);
            b.Paint(green.Shade(-0.06f)).Tube(rig, 6, ($"Front_{side}", 0.075f), ($"Front_{side}_Knee", 0.055f), ($"Front_{side}_Foot", 0.045f));
            // Folded thighs, wide as a saddle.
            b.On(rig, "Hip", new(0.27f * way, -0.06f, -0.16f), new(0, 16 * way, 0)).Ball(default, new(0.12f, 0.16f, 0.22f), 7, 5);
            b.Tube(rig, 6, ($"Back_{side}", 0.1f), ($"Back_{side}_Knee", 0.07f), ($"Back_{side}_Foot", 0.045f));
            // Three toes to a foot, spread and lengthened by its size: a front foot of 0.16
            // spreads them 0.08 to each side and 0.144 ahead, a back foot of 0.24 spreads them
            // 0.12 and 0.216.
            foreach (var (foot, size) in (ReadOnlySpan<(string, float)>)[($"Front_{side}_Foot", 0.16f), ($"Back_{side}_Foot", 0.24f)])
                foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0, 0.5f]) b.On(rig, foot, new(0.04f * way, 0, 0)).Paint(pale).Bar(default, new(x * size, -0.01f, size * 0.9f), 0.025f, 0.03f, 4);
        });
        return b;
    }

    static MeshBuilder Leaf(MeshBuilder b)
    {
        // Lies on the frog's head and follows it. The rib below is drawn in the same tilted place,
        // from -0.17 to 0.25, and so stays within the leaf's -0.2 to 0.3.
        b.On(s_frog.Rig, "Head", new(0.04f, 0.34f, -0.02f), new(74, 20, 0)).Paint(Color.Hex("7ad84a")).Plate(0.05f, 0.03f, new(0, -0.2f), new(-0.2f, -0.04f), new(-0.16f, 0.16f), new(0, 0.3f), new(0.16f, 0.16f), new(0.2f, -0.04f));
        return b.Paint(Color.Hex("4fa03c")).Box(new(0, 0.04f, -0.02f), new(0.025f, 0.42f, 0.03f));
    }
}
