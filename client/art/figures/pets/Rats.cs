/*
 * Draws and animates two kinds of rat, a chief on two legs with a Plush body and a small one on
 * four feet, each in two dyes. Find picks the Body, the function that builds the mesh and the
 * Moves for an asset. Chief and Small build trunk, limbs and tail and both end in Face, which
 * scales one set of features to either head. The two dyes of a kind share one static Body and one
 * Moves, so a changed bone or key shows in both.
 */
namespace View;

/// <summary>The one who walks upright has plans. The small ones on four feet are the plan.</summary>
static class Rats
{
    static readonly Plush s_chief = new(Plush.Make(0.5f, 0.62f, 0.7f, 0.82f, 0.85f, 0.3f, 0.24f), 0.92f) { Head = new(0.31f, 0.28f, 0.29f) };
    /// <summary>
    /// Static fields are set in the order they are written. s_chief must stay above this line, or
    /// Body would be read from null; s_small likewise has to be set before s_smallMoves takes it.
    /// </summary>
    static readonly Moves s_chiefMoves = new(s_chief.Body, WriteChief);

    /// <summary>
    /// The "is var" pattern matches whatever comes and only gives the new body a name, so that the
    /// ears can be added to the chains it already has. Setting Chains to the two ears alone would
    /// drop those. The null arm is never reached.
    /// </summary>
    static readonly Body s_small = Body.OnFours(0.22f, 0.13f, 0.44f, new(0, 0.06f, 0.02f), 0.22f, rig => rig
        .Bone("Eyes", "Head", new(0, 0.12f, 0)).Bone("Ear_Right", "Head", new(0.16f, 0.2f, -0.02f)).Bone("Ear_Left", "Head", new(-0.16f, 0.2f, -0.02f))) is var body
        ? body with { Chains = [.. body.Chains, new(Part.Ears, 0, "Ear_Right"), new(Part.Ears, 0.02f, "Ear_Left") { IsLeft = true }] } : null!;
    static readonly Moves s_smallMoves = new(s_small, WriteSmall);

    static readonly Dye s_grey = Dye.Of("98a4ba", "f59ab0", "6c7690", "c8d0e0", "f03a3a"), s_lunar = Dye.Of("e04438", "ffc93a", "a02c34", "f0604a", "fff0a0");

    /// <summary>
    /// Null means that the asset is none of these rats. Bodies and moves are made once with the
    /// class, a mesh only when its lambda runs.
    /// </summary>
    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetRat => new(s_chief.Body, b => Chief(b, s_grey), s_chiefMoves),
        CharacterAsset.PetRatLunar => new(s_chief.Body, b => Lantern.Carry(Chief(b, s_lunar), s_chief.Rig, "UpperBack", new(0.12f, 0.02f, -0.2f)), s_chiefMoves),
        CharacterAsset.RatCritter => new(s_small, b => Small(b, s_grey), s_smallMoves) { Shadow = 0.8f },
        CharacterAsset.RatCritterLunar => new(s_small, b => Small(b, s_lunar), s_smallMoves) { Shadow = 0.8f },
        _ => null,
    };

    /// <summary>
    /// The head's rig must have Ear_Right and Ear_Left, as the ears hang on those bones and not on
    /// the globe. Size is 1 for the chief and 0.74 for the small rat; some thin depths are left
    /// unscaled.
    /// </summary>
    static MeshBuilder Face(MeshBuilder b, Globe head, Dye dye, float size)
    {
        var rig = head.Rig;
        head.Carve(b, dye.Skin, 11, 7);
        b.IsRound = true;
        // Snout and nose share the same angles, so their lengths must agree: the snout starts 0.1
        // inside the head and runs 0.36 forward, which puts its tip at 0.26, where the nose ball
        // goes. At size 0.74 these become 0.074, 0.266 and 0.192.
        head.At(b, 0, -6, 0, -0.1f * size).Paint(dye.Trim).Bar(default, new(0, -0.02f * size, 0.36f * size), 0.17f * size, 0.065f * size, 8);
        b.IsRound = false;
        head.At(b, 0, -6, 0, 0.26f * size).Paint(dye.Light, 0.1f).Ball(default, new(0.075f * size), 7, 5);
        head.At(b, 0, -22, 0, 0.13f * size).Paint(Color.White, 0.3f).Box(new(0, -0.02f, 0.03f), new(0.08f * size, 0.12f * size, 0.03f));
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            head.AtEye(b, 30 * way, 18).Paint(dye.Eye, 0.65f).Dome(default, new(0.072f * size, 0.085f * size, 0.035f), 8);
            // Each layer reaches further out than the one beneath: 0.035 for the eye, 0.016 +
            // 0.026 = 0.042 for the pupil, 0.044 for the glint. The glint's X is not multiplied by
            // way, so it sits on the same side in both eyes.
            b.Paint(Globe.Ink).Dome(new(-0.012f * way, 0, 0.016f), new(0.034f * size, 0.05f * size, 0.026f), 6)
                .Paint(Color.White, 1).Dome(new(0.02f * size, 0.03f * size, 0.03f), new(0.018f, 0.02f, 0.014f), 4);
            head.At(b, 29 * way, 38, 24 * way, -0.01f).Paint(dye.Dark).Box(default, new(0.17f * size, 0.045f * size, 0.05f), 0.8f);
            b.On(rig, way > 0 ? "Ear_Right" : "Ear_Left", new(0.04f * way * size, 0.06f * size, 0), new(-8, 16 * way, -16 * way))
                .Paint(dye.Skin).Ball(default, new(0.2f * size, 0.2f * size, 0.055f), 10, 4);
            b.Paint(dye.Light).Dome(new(0, -0.01f, 0.03f), new(0.145f * size, 0.145f * size, 0.045f), 9);
        }
        return b;
    }

    static MeshBuilder Chief(MeshBuilder b, Dye dye)
    {
        s_chief.Trunk(b, dye.Skin, dye.Trim, dye.Skin, dye.Light);
        // Lies over the paw balls that Trunk put in the same spot, 0.112 against 0.105 in X and Z.
        // The colour also carries on to the tail below, which sets no Paint itself.
        b.Pair((_, side) => b.On(s_chief.Rig, $"Hand_{side}_001", new(0, -0.03f, 0.01f)).Paint(dye.Light).Ball(default, new(0.112f, 0.1f, 0.112f), 7, 5));
        b.Tube(s_chief.Rig, 6,
            ("Tail_1", new(0, -0.06f, 0.06f), 0.055f),
            ("Tail_1", new(0, -0.08f, -0.12f), 0.05f),
            ("Tail_2", new(0, -0.04f, 0), 0.042f),
            ("Tail_2", new(0.02f, 0.08f, -0.2f), 0.032f),
            ("Tail_2", new(0.08f, 0.26f, -0.26f), 0.01f));
        return Face(b, s_chief.Skull, dye, 1);
    }

    /// <summary>
    /// Chest, the three tail bones and the legs are not added in s_small; they come from
    /// Body.OnFours, and the names here must match it.
    /// </summary>
    static MeshBuilder Small(MeshBuilder b, Dye dye)
    {
        var rig = s_small.Rig;
        b.IsRound = true;
        b.Paint(dye.Skin).Tube(rig, 9,
            ("Hip", new(0, 0, -0.15f), 0.08f),
            ("Hip", new(0, 0.02f, -0.06f), 0.19f),
            ("Hip", new(0, 0.03f, 0.08f), 0.2f),
            ("Chest", new(0, 0.02f, 0.04f), 0.16f),
            ("Chest", new(0, 0.03f, 0.16f), 0.13f));
        b.IsRound = false;
        b.Paint(dye.Light).Tube(rig, 5, ("Tail_1", new(0, -0.05f, 0.04f), 0.045f), ("Tail_2", new(0, -0.04f, 0), 0.035f), ("Tail_3", 0.028f), ("Tail_3", new(0, 0.05f, -0.2f), 0.008f));
        b.Pair((way, side) =>
        {
            foreach (var end in (ReadOnlySpan<string>)["Front", "Back"])
            {
                // Gives names such as Front_Right; the foot bone is the same name with _Foot
                // behind it.
                var name = $"{end}_{side}";
                b.Paint(dye.Dark).Tube(rig, 5, (name, 0.07f), (name + "_Foot", 0.04f)).On(rig, name + "_Foot", new(0, 0, 0.04f)).Paint(dye.Light).Ball(default, new(0.055f, 0.03f, 0.09f), 6, 3);
            }
        });
        return Face(b, new(rig, "Head", new(0, 0.09f, 0.02f), new(0.21f, 0.19f, 0.2f)), dye, 0.74f);
    }

    /// <summary>
    /// Key times are parts of the move's length: 0.06 in an Idle of 2.6 is 0.156. The keys rely on
    /// each pose call giving back a new pose and leaving stance as it was.
    /// </summary>
    static void WriteChief(Moves m)
    {
        // Rubs his hands. Something will come of this.
        var stance = Pose.Rest.Hips(0, -0.02f).Spine(22).Look(-16).Hands(-4, -12, 0.62f).AimRight(10, 84).FootRight(0.03f, 0, 0, 0, 14).FootLeft(0.03f, 0, 0, 0, 14);
        // Right and Left swap their numbers at each key from 0.06 to 0.24, which rubs the hands
        // together. The last key is the stance again, so the loop closes without a jump.
        m.Loop("Idle", 2.6f,
            (0, stance),
            (0.06f, stance.Right(-8, -2, 0.64f).Left(-2, -22, 0.6f)),
            (0.12f, stance.Right(-2, -22, 0.6f).Left(-8, -2, 0.64f)),
            (0.18f, stance.Right(-8, -2, 0.64f).Left(-2, -22, 0.6f)),
            (0.24f, stance.Right(-2, -22, 0.6f).Left(-8, -2, 0.64f)),
            (0.32f, stance.Look(-12, 30).Tail(0, 30)),
            (0.46f, stance.Look(-14, 34, 8).Shut(0.5f).Tail(10, 20)),
            (0.6f, stance.Look(-12, -30).Tail(0, -30)),
            (0.76f, stance.Spine(10).Look(-20).Hands(10, 4, 0.6f).Ears(-14)),
            (0.88f, stance));
        // Sine and cosine are a quarter turn apart, so the tail circles where a single sine would
        // only wag it. The ears stay laid back, between -42 and -26.
        m.Loop("Run", 0.3f, t => Gait.Run(t, Pose.Rest, 0.16f, 0.12f, 0.03f, 34, 12).SwingRight(t, 0.7f, 0.8f, 0.3f).SwingLeft(t, 0.7f, 0.8f, 0.3f).Ears(-34 + 8 * Gait.Sin(2 * t)).Tail(20 * Gait.Sin(t), 26 * Gait.Cos(t)));
        m.Loop("Cheer", 1.1f, t =>
        {
            // Without its sign the sine gives two hops in one turn. On the floor up is 0, with
            // squash 0.08 and the hands at 40 and 74; at the top it is 1, with squash -0.1 and the
            // hands at 74 and 40.
            var up = MathF.Abs(Gait.Sin(t));
            return Pose.Rest.At(0, 0.24f * up).Squash(0.08f - 0.18f * up).HipTurn(0, 24 * Gait.Sin(t)).Spine(-4).Look(-10, -20 * Gait.Sin(t)).Right(70, 40 + 34 * up, 1).Left(70, 74 - 34 * up, 1).Tail(20, 50 * Gait.Sin(2 * t)).Ears(-16 * up).Shut(0.5f);
        });
        // Winds up backwards and to one side, so that clawed has a long way to go: Z from -0.1 to
        // 0.24 and the hips from 30 to -26, all between 0.3 and 0.47.
        var reared = stance.Hips(0, 0, -0.1f).HipTurn(0, 30).Spine(-8, 34).Look(0, -50).Right(96, 40, 1).AimRight(110, 80).Left(10, -10, 0.8f);
        var clawed = stance.Hips(0, -0.05f, 0.24f).HipTurn(8, -26).Spine(24, -34).Look(-18, 44).Right(-24, -6, 1).AimRight(-30, 20).Left(96, 20, 1);
        m.Once("Attack", 0.5f, (0, stance), (0.3f, reared), (0.47f, clawed), (0.56f, clawed.Right(-50, -24, 0.9f).AimRight(-90, 10)), (0.72f, stance.Hips(0, -0.03f, 0.1f)), (1, stance));
        var poised = stance.Hips(0, -0.05f, -0.1f).Spine(-18).Look(-4).Hands(30, 110, 0.95f).AimRight(10, 150).Squash(0.05f);
        // Leaps 0.3 forward and 0.12 up, then lands at the same Z, straight down. Squash going
        // from -0.05 to 0.08 gives the landing its weight.
        m.Once("Attack2", 0.55f,
            (0, stance),
            (0.28f, poised),
            (0.47f, stance.At(0, 0.12f, 0.3f).Spine(34).Look(-24).Hands(4, -6, 1).AimRight(0, 30).Squash(-0.05f)),
            (0.58f, stance.At(0, 0, 0.3f).Spine(40).Look(-24).Hands(4, -40, 0.95f).AimRight(0, 20).Squash(0.08f)),
            (1, stance));
        // Two fingers in the mouth; then one waits for the ground to move.
        m.Once("Summon", 1.35f,
            (0, stance),
            (0.16f, stance.Spine(6).Look(-4).Right(-6, 22, 0.52f).Left(70, -40, 0.8f)),
            (0.3f, stance.Spine(-10).Look(-22).Right(-6, 26, 0.52f).Left(80, -20, 0.9f).Squash(-0.06f).Shut(1).Ears(-20)),
            (0.44f, stance.Spine(-12).Look(-24).Right(-6, 26, 0.52f).Left(80, -20, 0.9f).Squash(-0.08f).Shut(1).Ears(-14)),
            (0.58f, stance.At(0, 0.14f).Spine(-14).Look(-14).Hands(74, 60, 1).Tail(30)),
            (0.8f, stance.Spine(-10).Look(-12, 10).Hands(80, 56, 1).Shut(0.4f)),
            (1, stance));
        // Three keys at -0.62 keep him half out of the floor while only the head turns, to 50 and
        // then -50. He then shoots up to 0.4 and lands flattened.
        m.Once("Intro", 1.2f,
            (0, stance.At(0, -1.3f)),
            (0.16f, stance.At(0, -0.62f).Look(-20)),
            (0.28f, stance.At(0, -0.62f).Look(-20, 50)),
            (0.4f, stance.At(0, -0.62f).Look(-20, -50)),
            (0.54f, stance.At(0, 0.4f).Squash(-0.1f).Spine(-10).Hands(60, 70, 1).Tail(-30)),
            (0.64f, stance.Squash(0.16f)),
            (0.78f, stance.Spine(40).Look(-10).Right(-50, -30, 0.8f).Left(90, 10, 1).Shut(0.6f)),
            (0.9f, stance.Spine(40).Look(-10).Right(-50, -30, 0.8f).Left(90, 10, 1)),
            (1, stance));
        m.Fall("Death", 1, stance);
    }

    static void WriteSmall(Moves m)
    {
        var stance = Pose.Rest;
        // The last key, at 0.72, is not the stance, so the way back to the first key is left to
        // Loop.
        m.Loop("Idle", 1.2f,
            (0, stance),
            (0.14f, stance.Look(-14, 16).Tail(4, 20)),
            (0.24f, stance.Look(-8, 18)),
            (0.32f, stance.Look(-14, 18)),
            (0.5f, stance.Look(-6, -20).Ears(-14)),
            (0.72f, stance.Hips(0, -0.02f).Look(8).Tail(8, -20)));
        m.Loop("Run", 0.3f, t =>
        {
            var bend = Gait.Cos(t);
            // Hips, spine and head bend by 12, -20 and 8, which add up to 0, so the back flexes
            // while the head keeps its tilt of -6. Max lifts him from the floor for only half of
            // the turn.
            var pose = Pose.Rest.At(0, 0.06f * MathF.Max(0, Gait.Sin(t))).HipTurn(12 * bend).Spine(-20 * bend).Look(8 * bend - 6).Ears(-30).Tail(14 + 14 * Gait.Sin(t), 14 * bend);
            // Makes a gallop: the legs start at 0, 0.07, 0.42 and 0.49, so each pair lands almost
            // together and the second pair well after the first. Every pass must build on the pose
            // of the last, or only one leg would move.
            for (var leg = 0; leg < 4; leg++) pose = Gait.Walk(pose, t + (leg < 2 ? 0 : 0.42f) + leg % 2 * 0.07f, leg, 0.16f, 0.11f, 0.4f);
            return pose;
        });
        m.Once("Attack", 0.4f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.05f, -0.1f).Spine(10).Look(-16).Ears(-30)),
            (0.45f, stance.At(0, 0.16f, 0.28f).HipTurn(-16).Look(14).Foot(0, 0, 0.12f, 0.12f).Foot(1, 0, 0.12f, 0.12f).Tail(-20)),
            (0.58f, stance.At(0, 0, 0.24f).HipTurn(6).Squash(0.08f)),
            (1, stance));
        // Bursts out of the floor nose up, passes the ground by 0.3 and is pressed flat on landing
        // before he stands.
        m.Once("Spawn", 0.6f, (0, stance.At(0, -0.9f).HipTurn(-60)), (0.4f, stance.At(0, 0.3f).HipTurn(-30).Squash(-0.1f).Tail(-30)), (0.65f, stance.Hips(0, -0.06f).Squash(0.14f)), (1, stance));
    }
}
