/*
 * Builds and animates a squat, wide-mouthed pet that strikes with its tongue, in three variants.
 * Find chooses the colours and any extra, a lantern or a pair of leaves, and Make adds the
 * skeleton, moves, scale and muzzle that they share. Carve turns the head as two separate shells
 * on the Head and Jaw bones, so that poses can open it and send out the tongue from between. Write
 * derives its keys from two base poses, stance and mouth, and uses one recipe for all three
 * attacks.
 */
namespace View;

/// <summary>Ribbits: sits, waits, and is all mouth when it matters.</summary>
static class Frog
{
    /// <summary>
    /// The jaw bone lies 0.14 behind the centre of the head, so the mouth hinges at the back.
    /// Chains are emptied because there is no tail or ear to drive, and no pose below uses either.
    /// </summary>
    static readonly Body s_body = Body.OnFours(0.3f, 0.26f, 0.44f, new(0, 0.13f, -0.08f), 0.1f, rig => rig
        .Bone("Eyes", "Head", new(0, 0.26f, 0)).Bone("Jaw", "Head", new(0, 0, -0.14f)).Bone("Tongue", "Head", new(0, -0.02f, 0.02f))) with { Chains = [] };
    static readonly Globe s_head = new(s_body.Rig, "Head", default, new(0.45f, 0.25f, 0.34f));
    static readonly Moves s_moves = new(s_body, Write, "Armature|");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetRibbits => Make(b => Carve(b, "62c83c", "d8f060")),
        CharacterAsset.PetRibbitsLunar => Make(b => Lantern.Carry(Carve(b, "e64a38", "ffb93a"), s_body.Rig, "Hip", new(0.14f, 0.16f, -0.06f))),
        CharacterAsset.PetRibbitsTree => Make(b => Leaf(Carve(b, "3a9444", "a4dc50"))),
        _ => null,
    };

    static Figure Make(Func<MeshBuilder, MeshBuilder> carve) => new(s_body, carve, s_moves) { Scale = 1.18f, Muzzle = ("Tongue", new(0, 0, 0.3f)) };

    static MeshBuilder Carve(MeshBuilder b, string skin, string belly)
    {
        var rig = s_body.Rig;
        Color green = Color.Hex(skin), pale = Color.Hex(belly), mouth = Color.Hex("7a1c3c");
        b.IsRound = true;
        // The pattern overrides the paint wherever it returns a colour, here low on the trunk. It
        // stays on the builder until cleared, so it must be null again before the head and legs
        // are made.
        b.Pattern = place => place.Y < 0.24f ? pale : null;
        b.Paint(green).Tube(rig, 11,
            ("Hip", new(0, 0, -0.18f), 0.13f),
            ("Hip", new(0, 0.02f, -0.08f), 0.27f),
            ("Hip", new(0, 0.04f, 0.08f), 0.32f),
            ("Chest", new(0, 0.05f, 0.02f), 0.31f),
            ("Chest", new(0, 0.06f, 0.13f), 0.24f));
        b.Pattern = null;
        // Two halves of a head, with the mouth between them from ear to ear.
        var (lower, upper) = (new (float, float)[5], new (float, float)[5]);
        for (var i = 0; i < 5; i++)
        {
            // Five points a quarter turn in all, 22.5 degrees apart, as radius and height. The
            // lower profile climbs from (0, -1) to (1, 0), the upper from (1, 0) to (0, 1); at i =
            // 2 they are (0.71, -0.71) and (0.71, 0.71). Both run upwards and meet at the rim,
            // where the mouth is.
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 8);
            (lower[i], upper[i]) = ((sin, -cos), (cos, sin));
        }
        b.On(rig, "Head");
        // The profiles have radius 1, so the scale gives them the size of the head. It stands on
        // the left to act before the placing; the other way round it would stretch the bone's
        // offset too. On sets Place, so it has to come first.
        b.Place = Matrix4x4.CreateScale(s_head.Radii) * b.Place;
        b.Paint(green).Lathe(13, upper).IsRound = false;
        b.Paint(mouth).Lathe(13, (0.95f, -0.03f), (0.93f, 0));
        // The 0.14 undoes the offset of the jaw bone: the lower shell shares its centre with the
        // upper one, yet turns about the hinge.
        b.On(rig, "Jaw", new(0, 0, 0.14f)).IsRound = true;
        // Slightly wider and longer than the upper shell, so the lower lip stands out and the two
        // rims don't coincide.
        b.Place = Matrix4x4.CreateScale(s_head.Radii * new Vector3(1.02f, 0.95f, 1.03f)) * b.Place;
        b.Paint(pale).Lathe(13, lower).IsRound = false;
        b.Paint(mouth.Shade(0.2f)).Lathe(13, (0.9f, 0), (0.88f, 0.03f));
        b.On(rig, "Tongue").Paint(Color.Hex("ff6f8c")).Box(new(0, 0, 0.24f), new(0.13f, 0.04f, 0.5f)).Ball(new(0, 0.01f, 0.5f), new(0.11f, 0.05f, 0.045f), 8, 4);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            b.IsRound = true;
            b.On(rig, "Head").Paint(green).Ball(new(0.23f * way, 0.23f, 0.06f), new(0.16f, 0.17f, 0.14f), 8, 6);
            b.IsRound = false;
            // Only the bone changes, not the place: the eye is still measured from the Head but
            // moves with Eyes. Calling On here would shift it up by that bone's 0.26.
            b.Bone = rig["Eyes"];
            b.Eye(new(0.235f * way, 0.265f, 0.168f), 0.135f, Color.Clear, tall: 1.05f, outward: 12);
            s_head.At(b, 7 * way, 34).Paint(green.Shade(-0.35f)).Dome(default, new(0.02f, 0.015f, 0.012f), 4);
        }
        return b.Pair((way, side) =>
        {
            b.IsRound = true;
            b.Paint(green.Shade(-0.08f)).Tube(rig, 6, ($"Front_{side}", 0.09f), ($"Front_{side}_Knee", 0.07f), ($"Front_{side}_Foot", 0.055f));
            // Thighs like cushions.
            b.On(rig, $"Back_{side}", new(0.05f * way, 0.01f, 0.02f), new(-16, 16 * way, 0)).Ball(default, new(0.14f, 0.17f, 0.22f), 8, 5);
            b.Tube(rig, 6, ($"Back_{side}_Knee", 0.09f), ($"Back_{side}_Foot", 0.06f));
            b.IsRound = false;
            foreach (var (foot, size) in (ReadOnlySpan<(string, float)>)[($"Front_{side}_Foot", 0.13f), ($"Back_{side}_Foot", 0.19f)])
                foreach (var x in (ReadOnlySpan<float>)[-0.6f, 0, 0.6f])
                    b.On(rig, foot, new(0.04f * way, 0.005f, 0)).Paint(pale).Bar(default, new(x * size, -0.01f, size), 0.03f, 0.042f, 5);
        });
    }

    static MeshBuilder Leaf(MeshBuilder b)
    {
        Color green = Color.Hex("8ee04e");
        // One large leaf and a smaller, darker one lean to opposite sides. They start at 0.26,
        // just over the head's upper radius of 0.25, and hang on Head, so they follow each nod.
        foreach (var (x, turn, size) in (ReadOnlySpan<(float, float, float)>)[(0.05f, -64, 1), (-0.02f, 58, 0.8f)])
            b.On(s_body.Rig, "Head", new(x, 0.26f, -0.02f), new(-34, 0, turn * 0.8f))
                .Paint(green.Shade(turn > 0 ? -0.08f : 0))
                .Plate(0.06f, 0.03f, new(0, -0.04f), new(-0.13f * size, 0.1f * size), new(-0.1f * size, 0.27f * size), new(0, 0.42f * size), new(0.1f * size, 0.27f * size), new(0.13f * size, 0.1f * size));
        return b;
    }

    static void Write(Moves m)
    {
        // Nearly all keys below are built on this crouch, hind feet splayed and tongue drawn in.
        // Starting and ending moves on it lets them join the idle, whose first key it is.
        var stance = Pose.Rest.Hips(0, -0.05f).HipTurn(-14).Look(0).Tongue(0.3f).Foot(2, 0.06f, 0, 0.1f, 0, 30).Foot(3, 0.06f, 0, 0.1f, 0, 30);
        var mouth = stance.Jaw(34).Look(0);
        // Breathes. Breathes. Was that a fly?
        m.Loop("Idle", 3,
            (0, stance),
            (0.1f, stance.Squash(0.05f)),
            (0.2f, stance),
            (0.3f, stance.Squash(0.05f)),
            (0.4f, stance),
            (0.46f, stance.Look(4, 26)),
            (0.54f, stance.Look(0, 30, 8)),
            (0.58f, stance.Look(-2, -24, -4)),
            (0.66f, stance.Look(-2, -26, -8)),
            (0.7f, mouth.Look(-8, -26).Tongue(1.1f)),
            (0.74f, stance.Look(8).Shut(0.9f).Squash(0.08f)),
            (0.82f, stance.Squash(-0.03f).Shut(0.9f)));
        // A hop, not a walk: feet 0 and 1 share their values, as do 2 and 3, and the hind pair
        // trails until the landing.
        m.Loop("Run", 0.56f, (0, stance.Hips(0, -0.1f).Squash(0.16f)), (0.18f, stance.At(0, 0.14f).HipTurn(-30).Squash(-0.12f).Foot(0, 0, 0.04f, 0.1f).Foot(1, 0, 0.04f, 0.1f).Foot(2, 0.02f, 0, -0.2f, 40).Foot(3, 0.02f, 0, -0.2f, 40)), (0.46f, stance.At(0, 0.42f).HipTurn(-4).Foot(0, 0.03f, 0.06f, 0.16f).Foot(1, 0.03f, 0.06f, 0.16f).Foot(2, 0.02f, 0.04f, -0.24f, 60).Foot(3, 0.02f, 0.04f, -0.24f, 60)),
            (0.72f, stance.At(0, 0.12f).HipTurn(14).Foot(0, 0, 0, 0.14f).Foot(1, 0, 0, 0.14f).Foot(2, 0.04f, 0.08f, 0).Foot(3, 0.04f, 0.08f, 0)), (0.86f, stance.Hips(0, -0.1f).Squash(0.22f).Shut(0.4f)));
        // The somersault ends at -360, which looks like the 0 of the first key. Placing that key
        // at 0.999 leaves the jump between the two numbers no time to show as a turn backwards.
        m.Loop("Cheer", 0.9f,
            (0, stance.Squash(0.2f)),
            (0.4f, stance.At(0, 0.75f).Flip(-180).Squash(-0.08f).Jaw(24).Tongue(0.5f)),
            (0.74f, stance.At(0, 0.1f).Flip(-350).Jaw(14)),
            (0.999f, stance.Flip(-360).Squash(0.24f).Shut(0.9f)));
        // Its reach grows with the way to the prey; the moment is always the same.
        Lick("AttackShort", 3);
        Lick("AttackMedium", 5);
        Lick("AttackLong", 8);
        m.Once("Intro", 1.25f,
            (0, stance.At(0, 2.2f)),
            (0.22f, stance.At(0, 0.1f).Squash(-0.14f)),
            (0.3f, stance.Squash(0.4f).Shut(0.9f)),
            (0.42f, stance.At(0, 0.2f).Squash(-0.12f)),
            (0.52f, stance.Squash(0.12f)),
            (0.6f, mouth.Tongue(1.6f).HipTurn(-20)),
            (0.68f, stance.Shut(0.9f).Squash(0.04f)),
            (0.76f, stance.Squash(-0.04f).Shut(0.9f)),
            (0.86f, stance.Squash(0.08f)),
            (1, stance));
        m.Hold("Death", 1,
            (0, stance),
            (0.24f, stance.At(0, 0.55f).Flip(-110).Shut(-0.2f)),
            (0.5f, stance.At(0, -0.04f).Flip(-180).Squash(0.12f).Jaw(16)),
            (0.62f, stance.At(0, 0.04f).Flip(-174).Jaw(24).Tongue(0.9f)),
            (0.76f, stance.At(0, -0.06f).Flip(-180).Jaw(24).Tongue(1.2f)),
            (1, stance.At(0, -0.06f).Flip(-180).Jaw(26).Tongue(1.2f)));

        // Length and key times are fixed, so only the speed of the tongue grows with far. It is
        // fully out at half of 0.6, that is at 0.3, for each attack, and still at 0.86 of its
        // reach shortly after: 6.88 for a far of 8.
        void Lick(string name, float far) =>
            m.Once(name, 0.6f,
                (0, stance),
                (0.2f, stance.Hips(0, -0.06f, -0.1f).HipTurn(-22).Squash(0.08f)),
                (0.3f, mouth.HipTurn(-8).Tongue(0.6f)),
                (0.5f, mouth.Hips(0, -0.03f, 0.1f).HipTurn(2).Tongue(far)),
                (0.58f, mouth.Hips(0, -0.03f, 0.08f).HipTurn(-4).Tongue(far * 0.86f)),
                (0.8f, mouth.HipTurn(-14).Tongue(0.4f)),
                (0.87f, stance.Squash(0.12f).Shut(0.9f)),
                (1, stance));
    }
}
