/*
 * Builds an otter for two assets, plain and with a hat, on a four-legged body. Find hands the
 * shared body and moves to the figure together with a carver; Hat goes on after Carve, in the same
 * builder. Write derives its poses from a low stance and from up, in which she sits upright, while
 * Lope makes the run. The fields are set in the order they stand in, so s_body comes first.
 */
namespace View;

/// <summary>Tove: everything is a game, and she has a shell to prove it.</summary>
static class Otter
{
    /// <summary>
    /// The pattern "is var body" fits whatever comes, so the null branch is never taken; it only
    /// gives the result a name inside an initialiser. The name is needed because the new list
    /// replaces the old one whole: the chains from OnFours have to be copied in, or the ears would
    /// be the only ones left.
    /// </summary>
    static readonly Body s_body = Body.OnFours(0.27f, 0.15f, 0.66f, new(0, 0.14f, 0), 0.24f, rig => rig
        .Bone("Eyes", "Head", new(0, 0.18f, 0)).Bone("Ear_Right", "Head", new(0.28f, 0.28f, -0.02f)).Bone("Ear_Left", "Head", new(-0.28f, 0.28f, -0.02f))) is var body
        ? body with { Chains = [.. body.Chains, new(Part.Ears, 0.02f, "Ear_Right"), new(Part.Ears, 0.02f, "Ear_Left") { IsLeft = true }] } : null!;

    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.13f, 0.05f), new(0.36f, 0.28f, 0.3f));
    static readonly Moves s_moves = new(s_body, Write);
    static readonly Color s_fur = Color.Hex("a06a40"), s_light = Color.Hex("f2d2a0"), s_dark = Color.Hex("5a3826");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetTove => new(s_body, Carve, s_moves) { Scale = 1.15f },
        CharacterAsset.PetTove_Safari => new(s_body, b => Hat(Carve(b)), s_moves) { Scale = 1.15f },
        _ => null,
    };

    static MeshBuilder Carve(MeshBuilder b)
    {
        var rig = s_body.Rig;
        b.IsRound = true;
        // Colours the trunk by height: below 0.19 it gets the light fur, and null keeps the paint.
        // The builder holds on to the pattern, so it has to be cleared before the tail.
        b.Pattern = place => place.Y < 0.19f ? s_light : null;
        b.Paint(s_fur).Tube(rig, 10,
            ("Hip", new(0, 0, -0.18f), 0.13f),
            ("Hip", new(0, 0, -0.06f), 0.22f),
            ("Hip", new(0, 0, 0.14f), 0.22f),
            ("Chest", new(0, 0.01f, 0.02f), 0.205f),
            ("Chest", new(0, 0.02f, 0.16f), 0.2f),
            ("Chest", new(0, 0.08f, 0.25f), 0.15f));
        b.Pattern = null;
        b.Tube(rig, 8,
            ("Tail_1", new(0, -0.05f, 0.08f), 0.15f),
            ("Tail_1", new(0, -0.05f, -0.08f), 0.125f),
            ("Tail_2", new(0, -0.04f, 0), 0.1f),
            ("Tail_3", new(0, -0.02f, 0), 0.07f),
            ("Tail_3", new(0, 0, -0.22f), 0.02f));
        s_head.Carve(b, s_fur, 13, 8, way => way.Y < -0.42f ? s_light : null);
        s_head.Beads(b, 27, 15, 0.068f, 1.25f);
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) s_head.At(b, 13 * way, -5, 0, -0.025f).Paint(s_light).Dome(default, new(0.125f, 0.095f, 0.1f), 9);
        s_head.At(b, 0, 5, 0, 0.025f).Paint(Globe.Ink).Dome(default, new(0.075f, 0.05f, 0.05f), 7);
        s_head.Whiskers(b, 24, -6, 0.22f, s_dark);
        return b.Pair((way, side) =>
        {
            // This runs once for each side and switches roundness off at its end, so the second
            // side has to switch it on again.
            b.IsRound = true;
            b.On(rig, $"Ear_{side}").Paint(s_fur.Shade(-0.1f)).Ball(default, new(0.07f, 0.075f, 0.045f), 8, 4);
            foreach (var end in (ReadOnlySpan<string>)["Front", "Back"])
            {
                // Gives names such as Front_Right, to which the knee and the foot add their
                // endings. Hind legs start thicker, 0.11 against 0.08.
                var name = $"{end}_{side}";
                b.Paint(s_fur.Shade(-0.06f)).Tube(rig, 6, (name, end == "Back" ? 0.11f : 0.08f), (name + "_Knee", 0.07f), (name + "_Foot", 0.06f));
                b.On(rig, name + "_Foot", new(0, 0, 0.04f)).Paint(s_dark).Ball(default, new(0.085f, 0.045f, 0.11f), 7, 4);
            }
            b.IsRound = false;
        });
    }

    static MeshBuilder Hat(MeshBuilder b)
    {
        b.On(s_body.Rig, "Head", new(0, 0.27f, -0.05f), new(-18, 0, 4))
            .Paint(Color.Hex("dcb87a")).Lathe(12, (0.38f, 0.02f), (0.41f, 0.06f), (0.25f, 0.02f), (0.23f, 0.26f), (0.12f, 0.31f), (0, 0.28f));
        // Still in the frame of the hat. At a height of 0.03 the crown has a radius of about
        // 0.249, so the band's 0.265 stands clear of it.
        return b.Paint(Color.Hex("d8323c")).Lathe(10, (0.265f, 0.03f), (0.258f, 0.11f));
    }

    static void Write(Moves m)
    {
        // The poses below count on a call leaving the pose it starts from as it was, since stance
        // and up are used over and over.
        var stance = Pose.Rest.Look(-4);
        // Sits up like a person, paws together, and looks for the next thing to do.
        var up = stance.Hips(0, -0.04f, 0.2f).HipTurn(-74).Spine(6).Look(64).Foot(0, -0.07f, 0.34f, -0.02f, 30).Foot(1, -0.07f, 0.34f, -0.02f, 30)
            .Foot(2, 0.04f, 0, 0.24f, 0, 20).Foot(3, 0.04f, 0, 0.24f, 0, 20).Tail(56);
        // In up the hips pitch by -74, the spine by 6 and the head by 64, which makes -4, the gaze
        // of the plain stance. From 0.57 to 0.72 the front paws trade reaches of 0.42 and 0.3 at
        // each key, as if they turned something over.
        m.Loop("Idle", 3, (0, up), (0.1f, up.Look(62, 30)), (0.2f, up.Look(58, 34, 10)), (0.3f, up.Look(62, -30).Tail(56, 30)), (0.42f, up.Look(58, -34, -10).Tail(56, 20)), (0.52f, up.Look(76)), (0.57f, up.Look(76).Foot(0, -0.1f, 0.42f, 0.02f, 20).Foot(1, -0.1f, 0.3f, -0.02f, 40)), (0.62f, up.Look(76).Foot(0, -0.1f, 0.3f, -0.02f, 40).Foot(1, -0.1f, 0.42f, 0.02f, 20)),
            (0.67f, up.Look(76).Foot(0, -0.1f, 0.42f, 0.02f, 20).Foot(1, -0.1f, 0.3f, -0.02f, 40)), (0.72f, up.Look(76).Foot(0, -0.1f, 0.3f, -0.02f, 40).Foot(1, -0.1f, 0.42f, 0.02f, 20)), (0.84f, up.Look(54).Shut(0.9f).Squash(-0.03f).Tail(56, -20)));
        m.Loop("Run", 0.56f, Lope);
        // The absolute sine gives two hops to one turn of the body. Squash runs from 0.08 on the
        // ground to -0.08 at the top.
        m.Loop("Cheer", 1.2f, t => up.At(0, 0.24f * MathF.Abs(Gait.Sin(t))).Turned(0, 360 * t).Squash(0.08f - 0.16f * MathF.Abs(Gait.Sin(t))).Look(56).Foot(0, 0.02f, 0.6f, -0.06f).Foot(1, 0.02f, 0.6f, -0.06f).Tail(60, 40 * Gait.Sin(2 * t)).Shut(0.9f));
        // Curls up and comes back as a wheel.
        var curl = stance.Hips(0, -0.04f, -0.1f).Spine(40).Look(10).Tail(-20).Squash(0.06f);
        // The flip climbs to 360 and stays there. A last key without it would roll her backwards,
        // whereas 360 looks just like the stance.
        m.Once("Attack", 0.5f,
            (0, stance),
            (0.22f, curl),
            (0.36f, stance.At(0, 0.3f, 0.14f).Flip(150).Spine(50).Look(40).Tail(-40)),
            (0.48f, stance.At(0, 0.16f, 0.34f).Flip(330).Spine(-20).Tail(-50)),
            (0.56f, stance.At(0, 0, 0.32f).Flip(360).Squash(0.14f).Tail(-30)),
            (0.72f, stance.At(0, 0.04f, 0.2f).Flip(360)),
            (1, stance.Flip(360)));
        // Runs in from 2.2 behind on single moments of Lope, then somersaults. The 360 is kept
        // after the landing here too, and the last key looks like up, where Idle begins.
        m.Once("Intro", 1.85f,
            (0, Lope(0).At(0, 0, -2.2f)),
            (0.1f, Lope(0.5f).At(0, 0.14f, -1.5f)),
            (0.2f, Lope(0).At(0, 0, -0.9f)),
            (0.3f, stance.At(0, 0.4f, -0.5f).Flip(180).Spine(50)),
            (0.4f, stance.Flip(360).Squash(0.16f)),
            (0.54f, up.Flip(360)),
            (0.64f, up.Flip(360).Foot(0, 0.06f, 0.66f, 0).Look(56, 0, 10)),
            (0.7f, up.Flip(360).Foot(0, 0.2f, 0.58f, 0).Look(56, 0, 10)),
            (0.76f, up.Flip(360).Foot(0, 0.02f, 0.66f, 0).Look(56, 0, 10).Shut(0.9f)),
            (0.82f, up.Flip(360).Foot(0, 0.2f, 0.58f, 0).Look(56, 0, 10).Shut(0.9f)),
            (1, up.Flip(360)));
        m.Hold("Death", 1,
            (0, stance),
            (0.22f, stance.At(0, 0.3f).HipTurn(-24).Shut(-0.3f).Tail(40)),
            (0.5f, stance.At(0, -0.06f).Flip(0, 0, 170).Squash(0.1f)),
            (0.64f, stance.At(0, -0.02f).Flip(0, 0, 180).Foot(0, -0.1f, 0.12f, 0).Foot(1, -0.1f, 0.12f, 0)),
            (1, stance.At(0, -0.05f).Flip(0, 0, 180).Foot(0, -0.1f, 0.14f, -0.04f).Foot(1, -0.1f, 0.14f, -0.04f).Shut(1)));
    }

    /// <summary>The whole length goes up and down like a wave.</summary>
    static Pose Lope(float t)
    {
        // Hips, spine and head add up to 2 * wave - 6, so the head stays between -8 and -4 while
        // the back bends beneath it.
        var wave = Gait.Cos(t);
        var pose = Pose.Rest.At(0, 0.1f * MathF.Max(0, Gait.Sin(t))).HipTurn(16 * wave).Spine(-30 * wave).Look(16 * wave - 6).Tail(18 * Gait.Sin(t));
        // Legs 0 and 1 are the front pair, and the hind pair follows 0.48 of a stride later. Walk
        // sets one leg on the pose it gets, so the result has to be carried from pass to pass.
        for (var leg = 0; leg < 4; leg++) pose = Gait.Walk(pose, t + (leg < 2 ? 0 : 0.48f), leg, 0.16f, 0.12f, 0.4f);
        return pose;
    }
}
