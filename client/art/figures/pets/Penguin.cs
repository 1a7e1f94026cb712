/*
 * Builds a penguin for two assets, which differ in the colour of the coat and in a pair of
 * goggles, on a two-legged body whose arms serve as wings. Find passes the colour to Carve, and
 * Goggles draws on top of its result in the same builder. Write makes the first attack and the
 * intro from two poses, the upright stance and a slide on the belly. The head and the moves read
 * s_body while they are set, so it stands first.
 */
namespace View;

/// <summary>Popper: cannot sit still, cannot fly, and takes neither for a fault.</summary>
static class Penguin
{
    /// <summary>
    /// The chains are a list of their own and take over none from Biped. The tuft is the chain of
    /// Part.Ears, so Ears in a pose is what moves it.
    /// </summary>
    static readonly Body s_body = Body
        .Biped(0.34f, 0.6f, 0.72f, 1.06f, 0.9f, rig => rig.Bone("Eyes", "Head", new(0, 0.2f, 0)).Bone("Tuft", "Head", new(0, 0.46f, -0.02f)).Bone("Tail_1", "Hip", new(0, -0.04f, -0.26f))) with
    {
        Step = 1, Chains = [new(Part.Tail, 0, "Tail_1"), new(Part.Ears, 0.05f, "Tuft")],
    };
    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.16f, 0.01f), new(0.35f, 0.33f, 0.33f));
    static readonly Moves s_moves = new(s_body, Write);

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetPopper => new(s_body, b => Carve(b, Color.Hex("34509f")), s_moves),
        CharacterAsset.PetPopperSki => new(s_body, b => Goggles(Carve(b, Color.Hex("b02c44"))), s_moves),
        _ => null,
    };

    static MeshBuilder Carve(MeshBuilder b, Color coat)
    {
        var rig = s_body.Rig;
        Color white = Color.Hex("fbfaff"), orange = Color.Hex("ffa32e");
        b.IsRound = true;
        // What lies more than 0.12 ahead turns white, the rest keeps the coat. Only the trunk
        // wants this, so it is cleared before the head, the tuft and the wings.
        b.Pattern = place => place.Z > 0.12f ? white : null;
        b.Paint(coat).Tube(rig, 12,
            ("Hip", new(0, -0.18f, 0), 0.17f),
            ("Hip", new(0, -0.1f, 0.01f), 0.29f),
            ("LowerBack", new(0, 0, 0.03f), 0.35f),
            ("MiddleBack", new(0, 0.02f, 0.02f), 0.35f),
            ("UpperBack", new(0, 0.04f, 0.01f), 0.33f),
            ("Head", new(0, 0.08f, 0), 0.3f));
        b.Pattern = null;
        // The white of the face has the shape of a heart.
        s_head.Carve(b, coat, 20, 14, way => way.Z > 0.3f && way.Y < 0.62f && MathF.Abs(way.X) is < 0.8f and var side && side > way.Y * 0.75f - 0.12f ? white : null);
        s_head.Beads(b, 25, 10, 0.07f, 1.25f);
        s_head.Blush(b, 42, -8, 0.055f);
        // Both halves of the beak share one frame; the lower is shorter, 0.13 against 0.2, and
        // darker.
        s_head.At(b, 0, 0, 0, -0.02f).Paint(orange).Spike(new(0, 0.01f, 0), new(0, -0.035f, 0.2f), 0.085f, 6).Paint(orange.Shade(-0.2f)).Spike(new(0, -0.035f, 0), new(0, -0.06f, 0.13f), 0.06f, 5);
        b.On(rig, "Tuft").Paint(coat).Spike(new(0, -0.04f, 0), new(0.03f, 0.16f, -0.1f), 0.05f, 4).Spike(new(0.03f, -0.04f, 0), new(0.13f, 0.1f, -0.06f), 0.04f, 4)
            .Spike(new(-0.03f, -0.04f, 0), new(-0.08f, 0.13f, -0.06f), 0.04f, 4);
        // Sets no paint, so the tail has the coat's colour from the tuft.
        b.On(rig, "Tail_1").Spike(new(0, 0, 0.06f), new(0, -0.05f, -0.16f), 0.1f, 5);
        return b.Pair((way, side) =>
        {
            // The tube runs over both bones of the arm and on to the hand, so the wing bends
            // wherever a pose moves the arm. way mirrors the offsets from side to side.
            b.Paint(coat.Shade(-0.1f)).Tube(rig, 6,
                ($"Arm_{side}_001", new(-0.05f * way, 0.03f, 0), 0.09f, 0.5f),
                ($"Arm_{side}_001", new(0.01f * way, -0.05f, 0), 0.13f, 0.42f),
                ($"Arm_{side}_002", default, 0.125f, 0.36f),
                ($"Hand_{side}_001", new(0, -0.07f, 0), 0.05f, 0.4f));
            b.On(rig, $"Foot_{side}_001", new(0.01f * way, -0.08f, 0.07f)).Paint(orange).Ball(default, new(0.125f, 0.045f, 0.18f), 8, 4);
        });
    }

    static MeshBuilder Goggles(MeshBuilder b)
    {
        s_head.At(b, 0, 55, 0, -0.03f).Paint(Color.Hex("f7b731"));
        // Three layers in one frame, each painted before its loop. The lens is narrower than the
        // rim, 0.11 against 0.145, but reaches further out, 0.115 against 0.09, so the rim shows
        // all around it.
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Dome(new(0.13f * way, 0, 0), new(0.145f, 0.12f, 0.09f), 10);
        b.Paint(Color.Hex("6ad6ff"), 0.55f);
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Dome(new(0.13f * way, 0, 0.03f), new(0.11f, 0.088f, 0.085f), 10);
        b.Paint(Color.White, 1);
        // The shift of -0.035 is not multiplied by way, so both glints lie on the same side of
        // their lenses, as one light would have it.
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Dome(new(0.13f * way - 0.035f, 0.035f, 0.085f), new(0.03f, 0.024f, 0.02f), 5);
        return b.On(s_body.Rig, "Head", new(0, 0.3f, -0.04f), new(-50, 0, 0)).Paint(Color.Hex("4a4258")).Lathe(12, (0.325f, -0.04f), (0.325f, 0.04f));
    }

    static void Write(Moves m)
    {
        // Each move but Run and Cheer begins from this pose or from slide; those two start from
        // Pose.Rest and set the wings themselves.
        var stance = Pose.Rest.Spine(-3).Hands(74, -58, 0.96f).FootRight(0.03f, 0, 0, 0, 20).FootLeft(0.03f, 0, 0, 0, 20);
        // Hops from foot to foot, flaps, looks whether it worked.
        m.Loop("Idle", 2.4f, (0, stance), (0.12f, stance.HipTurn(0, 0, 8).Look(0, 0, -8).FootLeft(0.03f, 0.05f, 0)), (0.24f, stance.HipTurn(0, 0, -8).Look(0, 0, 8).FootRight(0.03f, 0.05f, 0)), (0.34f, stance.Look(0, 16, 10)), (0.5f, stance.Look(-4, 20, 14)), (0.58f, stance.Squash(0.08f).Hands(80, -40, 1)),
            (0.64f, stance.At(0, 0.1f).Squash(-0.06f).Hands(86, 30, 1).Ears(20)), (0.68f, stance.At(0, 0.12f).Hands(80, -40, 1)), (0.72f, stance.At(0, 0.08f).Hands(86, 30, 1)), (0.78f, stance.Squash(0.1f).Hands(80, -50, 1).Ears(-20)), (0.88f, stance.Look(8, -16)));
        // The sine enters the two wings with opposite signs, so one rises as the other sinks. The
        // head rolls by 16 against the spine's 20 and so stays almost upright while the body
        // waddles.
        m.Loop("Run", 0.36f, t => Gait.Run(t, Pose.Rest, 0.09f, 0.07f, 0.02f, 6, 14).Spine(4, 8 * Gait.Cos(t), -20 * Gait.Sin(t)).Look(-4, 0, 16 * Gait.Sin(t)).Right(80, -20 + 26 * Gait.Sin(t), 1).Left(80, -20 - 26 * Gait.Sin(t), 1).Ears(-20 + 10 * Gait.Sin(2 * t)).Tail(0, 20 * Gait.Sin(t)));
        m.Loop("Cheer", 0.9f, t =>
        {
            // Two hops to one turn of the body and six beats of the wings. The eyes are shut only
            // while up is above 0.3, so they open around each landing.
            var up = MathF.Abs(Gait.Sin(t));
            return Pose.Rest.At(0, 0.36f * up).Squash(0.14f - 0.26f * up).Turned(0, 360 * t).Look(-10).Hands(84, 40 * Gait.Sin(6 * t), 1).Shut(up > 0.3f ? 0.9f : 0).Ears(24 * up);
        });
        // On the belly, beak first.
        var slide = stance.At(0, 0.33f, 0.2f).Turned(82).Spine(-12).Look(-46).Hands(130, 0, 1).FootRight(0, -0.02f, -0.12f, 70).FootLeft(0, -0.02f, -0.12f, 70);
        // slide lies at 82 degrees and 0.33 up, which is about the radius of the trunk, so the
        // belly rests on the ground and not in it. The key before has turned by 56 only, to show
        // him still falling.
        m.Once("Attack", 0.5f,
            (0, stance),
            (0.24f, stance.Hips(0, -0.08f, -0.1f).Squash(0.12f).Spine(-8).Hands(96, 10, 1)),
            (0.38f, slide.At(0, 0.36f, -0.1f).Turned(56)),
            (0.5f, slide),
            (0.64f, slide.At(0, 0.33f, 0.1f)),
            (0.8f, stance.At(0, 0.08f, 0.1f).Squash(-0.06f)),
            (1, stance));
        // Winds up to 50, then spins the other way to -720, two whole turns. The last keys keep
        // that number, since it looks like the stance and a return to 0 would spin him back.
        m.Once("Attack2", 0.5f,
            (0, stance),
            (0.2f, stance.Turned(0, 50).Squash(0.1f).Hands(90, -30, 0.9f)),
            (0.5f, stance.At(0, 0.08f, 0.16f).Turned(0, -500).Hands(90, 4, 1).Squash(-0.04f)),
            (0.72f, stance.Turned(0, -720).Squash(0.08f).Hands(90, 0, 1)),
            (0.84f, stance.Turned(0, -720).HipTurn(0, 0, 12).Look(0, 0, 20).Shut(0.5f)),
            (1, stance.Turned(0, -720)));
        // Slides in from afar, gets up, was never anywhere else.
        m.Once("Intro", 1.85f,
            (0, slide.At(0, 0.33f, -2.4f)),
            (0.34f, slide.At(0, 0.33f, -0.4f)),
            (0.44f, slide.At(0, 0.33f, -0.2f).Turned(84, 0, 20)),
            (0.54f, stance.At(0, 0.3f).Squash(-0.1f).Hands(90, 40, 1)),
            (0.6f, stance.Squash(0.2f)),
            (0.68f, stance.HipTurn(0, 0, 14).Hands(90, 0, 1)),
            (0.74f, stance.HipTurn(0, 0, -12).Hands(90, 0, 1)),
            (0.8f, stance.HipTurn(0, 0, 6)),
            (0.9f, stance.Hands(80, 50, 1).Look(-14).Shut(0.9f)),
            (1, stance));
        m.Fall("Death", 1, stance);
    }
}
