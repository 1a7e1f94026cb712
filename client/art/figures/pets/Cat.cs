/*
 * Builds the cat pet as a figure on four legs: its skeleton, its carved and painted shape and its
 * movements. Find joins the three for the cat asset. Carve hangs fur, face, collar, ears and legs
 * on bones by name, while Write fills a Moves with key poses or with functions of time such as
 * Bound. The static fields are initialised from top to bottom, so s_body must stay above s_head
 * and s_moves, which read it.
 */
namespace View;

/// <summary>Does not follow anybody. Happens to walk the same way.</summary>
static class Cat
{
    /// <summary>
    /// The test with "is var" matches whatever OnFours returns, so it merely gives the result a
    /// name, and the null branch is not taken. The name is needed because the new Chains spreads
    /// the ones OnFours made and adds the two ears; without the spread those would be lost.
    /// </summary>
    static readonly Body s_body = Body.OnFours(0.34f, 0.12f, 0.52f, new(0, 0.16f, 0.02f), 0.2f, rig => rig
        .Bone("Eyes", "Head", new(0, 0.2f, 0)).Bone("Jaw", "Head", new(0, 0.06f, 0.14f)).Bone("Ear_Right", "Head", new(0.2f, 0.36f, 0.02f)).Bone("Ear_Left", "Head", new(-0.2f, 0.36f, 0.02f))) is var body
        ? body with { Chains = [.. body.Chains, new(Part.Ears, 0.02f, "Ear_Right"), new(Part.Ears, 0.05f, "Ear_Left") { IsLeft = true }] } : null!;

    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.16f, 0.04f), new(0.35f, 0.29f, 0.28f));
    static readonly Moves s_moves = new(s_body, Write);
    static readonly Color s_fur = Color.Hex("565a7e"), s_light = Color.Hex("9a9cbc"), s_rose = Color.Hex("f58fa8");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset == CharacterAsset.PetCat ? new(s_body, Carve, s_moves) { Scale = 1.22f } : null;

    static MeshBuilder Carve(MeshBuilder b)
    {
        var rig = s_body.Rig;
        b.IsRound = true;
        // Colours by height: places below 0.28 turn light, and null leaves the rest in the current
        // paint. The pattern is cleared after the trunk, or the tail and later parts would be
        // tested by height too.
        b.Pattern = place => place.Y < 0.28f ? s_light : null;
        b.Paint(s_fur).Tube(rig, 10,
            ("Hip", new(0, 0, -0.16f), 0.1f),
            ("Hip", new(0, 0.01f, -0.08f), 0.18f),
            ("Hip", new(0, 0.01f, 0.06f), 0.19f),
            ("Chest", new(0, 0.02f, 0.02f), 0.175f),
            ("Chest", new(0, 0.03f, 0.14f), 0.175f),
            ("Chest", new(0, 0.08f, 0.22f), 0.13f));
        b.Pattern = null;
        b.Tube(rig, 7, ("Tail_1", new(0, 0, 0.06f), 0.06f), ("Tail_1", new(0, 0.02f, -0.08f), 0.06f), ("Tail_2", 0.06f), ("Tail_3", 0.06f))
            .Paint(s_light).Tube(rig, 7, ("Tail_3", 0.062f), ("Tail_3", new(0, 0.04f, -0.12f), 0.06f), ("Tail_3", new(0, 0.09f, -0.2f), 0.02f));
        s_head.Carve(b, s_fur, 13, 8);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            s_head.AtEye(b, 23 * way, 12).Paint(Color.Hex("b4f04a"), 0.7f).Dome(default, new(0.1f, 0.1f, 0.045f), 10);
            // The pupil's shift has way in it, so on both sides it moves towards the nose. The
            // white glint's x of 0.026 has not, so both glints sit on the same side, as under one
            // lamp.
            b.Paint(Globe.Ink).Dome(new(-0.012f * way, 0, 0.02f), new(0.03f, 0.085f, 0.034f), 6).Paint(Color.White, 1).Dome(new(0.026f, 0.038f, 0.034f), new(0.022f, 0.024f, 0.016f), 5);
            // Lids say what the mouth does not.
            s_head.At(b, 23 * way, 33, 20 * way, -0.012f).Paint(s_fur.Shade(-0.14f)).Box(default, new(0.21f, 0.07f, 0.06f), 0.8f);
            s_head.At(b, 8 * way, -8, 0, -0.012f).Paint(s_light).Dome(default, new(0.075f, 0.058f, 0.06f), 7);
        }
        s_head.At(b, 0, -18, 0, -0.02f).Paint(Color.Hex("7a1c3c")).Dome(default, new(0.055f, 0.05f, 0.03f), 7);
        b.On(s_body.Rig, "Jaw", new(0, -0.01f, 0.13f)).Paint(s_light).Ball(default, new(0.062f, 0.045f, 0.05f), 7, 4);
        s_head.At(b, 0, -1, 0, 0.02f).Paint(s_rose).Dome(default, new(0.038f, 0.028f, 0.035f), 6);
        s_head.Whiskers(b, 26, -9, 0.24f, Color.White);
        b.On(rig, "Chest", new(0, 0.1f, 0.18f), new(46, 0, 0)).Paint(Color.Hex("e63a3a")).Lathe(10, (0.165f, -0.025f), (0.165f, 0.03f))
            .Paint(Color.Hex("ffc93a"), 0.3f).Ball(new(0, -0.02f, 0.18f), new(0.055f), 7, 5);
        return b.Pair((way, side) =>
        {
            b.On(rig, $"Ear_{side}", new(0, -0.06f, 0), new(-8, 16 * way, -14 * way)).Paint(s_fur).Plate(0.11f, 0.05f, new(-0.13f, -0.02f), new(0.01f * way, 0.27f), new(0.13f, -0.02f));
            b.Paint(s_rose).Plate(0.125f, 0.03f, new(-0.07f, 0.02f), new(0.005f * way, 0.17f), new(0.07f, 0.02f));
            foreach (var end in (ReadOnlySpan<string>)["Front", "Back"])
            {
                // Gives names such as Front_Right, to which _Knee and _Foot are added below; they
                // must match the bones of the body.
                var name = $"{end}_{side}";
                b.IsRound = true;
                b.Paint(s_fur).Tube(rig, 6, (name, end == "Back" ? 0.1f : 0.075f), (name + "_Knee", 0.062f), (name + "_Foot", 0.055f));
                b.On(rig, name + "_Foot", new(0, 0, 0.03f)).Paint(s_light).Ball(default, new(0.07f, 0.05f, 0.09f), 7, 4);
                b.IsRound = false;
            }
        });
    }

    static void Write(Moves m)
    {
        // Each call gives back a new pose, so stance and seat stay as they are and can be built on
        // again. A second call for the same part replaces its value, which is how claw is levelled
        // further down with HipTurn(0) and Look(0).
        var stance = Pose.Rest.Tail(64, 0, 0).Look(-4);
        var seat = stance.Hips(0, -0.17f, 0.06f).HipTurn(-44).Look(40).Foot(0, -0.04f, 0, -0.08f).Foot(1, -0.04f, 0, -0.08f).Foot(2, 0.05f, 0, 0.16f, 0, 16)
            .Foot(3, 0.05f, 0, 0.16f, 0, 16).Tail(30, 50);
        // Washes a paw. The world can wait.
        var lick = seat.Foot(0, -0.1f, 0.36f, -0.04f, 60).Look(56, 6, 14).Shut(0.8f);
        m.Loop("Idle", 4,
            (0, seat),
            (0.1f, seat.Look(36, 24).Tail(30, -30)),
            (0.22f, seat.Look(38, 24).Ears(0, 30).Tail(24, 46)),
            (0.32f, lick),
            (0.36f, lick.Look(44, 6, 14)),
            (0.4f, lick),
            (0.44f, lick.Look(44, 6, 14)),
            (0.48f, lick),
            (0.56f, seat.Tail(30, -40)),
            (0.68f, seat.Look(40, -26).Tail(26, 40)),
            (0.8f, seat.Look(40, -20).Shut(0.5f).Tail(30, -20)));
        m.Loop("Run", 0.42f, Bound);
        // Beckons: good fortune may come in now.
        m.Loop("Cheer", 1.2f, t => seat.Squash(0.02f * Gait.Sin(2 * t)).Look(36, 0, 8 * Gait.Sin(t)).Foot(0, 0.16f, 0.6f + 0.05f * Gait.Sin(2 * t), 0.1f + 0.1f * Gait.Cos(2 * t), -40 + 50 * Gait.Sin(2 * t)).Tail(40, 40 * Gait.Sin(t)).Shut(0.9f));
        var crouch = stance.Hips(0, -0.08f, -0.12f).Spine(16).Look(-24).Tail(10, 30).Ears(-40);
        var claw = stance.At(0, 0.1f, 0.34f).HipTurn(-30).Look(20).Foot(0, -0.06f, 0.34f, 0.26f, -30).Foot(1, -0.02f, 0.3f, 0.16f, -20).Tail(10).Jaw(20).Ears(-50);
        m.Once("Attack", 0.45f,
            (0, stance),
            (0.24f, crouch),
            (0.3f, crouch.HipTurn(0, 5)),
            (0.43f, claw),
            (0.53f, claw.At(0, 0.02f, 0.36f).HipTurn(0).Look(0).Foot(0, -0.1f, 0.03f, 0.2f).Foot(1, -0.02f, 0, 0.1f).Squash(0.06f)),
            (0.7f, stance.At(0, 0, 0.2f)),
            (1, stance));
        // Ends in seat, the first key of Idle, so the cat can settle from one into the other
        // without a jump.
        m.Once("Intro", 1.1f,
            (0, Bound(0).At(0, 0, -1.8f)),
            (0.12f, Bound(0.5f).At(0, 0.1f, -1.1f)),
            (0.26f, stance.At(0, 0, -0.1f)),
            (0.42f, stance.Hips(0, 0.03f, -0.06f).HipTurn(24).Spine(-10).Look(-30).Foot(0, 0, 0, 0.16f).Foot(1, 0, 0, 0.16f).Tail(74).Shut(1).Jaw(26)),
            (0.56f, stance.Hips(0, 0.03f, -0.06f).HipTurn(26).Spine(-10).Look(-34).Foot(0, 0, 0, 0.18f).Foot(1, 0, 0, 0.18f).Tail(80).Shut(1).Jaw(30)),
            (0.78f, seat),
            (0.9f, seat.Look(34, 20).Shut(0.6f)),
            (1, seat));
        m.Hold("Death", 1,
            (0, stance),
            (0.2f, stance.At(0, 0.3f).HipTurn(-20).Tail(90).Ears(-50).Shut(-0.3f)),
            (0.5f, stance.At(0, -0.12f).Flip(0, 0, 80).Tail(0).Squash(0.1f)),
            (0.64f, stance.At(0, -0.08f).Flip(0, 0, 90).Tail(-10)),
            (1, stance.At(0, -0.14f).Flip(0, 0, 90).Look(10).Tail(0, 0).Shut(1)));
    }

    /// <summary>Leaps from the hind legs to the front ones, the back like a spring.</summary>
    static Pose Bound(float t)
    {
        // Time counts in whole turns. At 0 bend is 1, with hips 9 and spine -14; at 0.25 bend is 0
        // and the leap is at its top of 0.07. From 0.5 to 1 the sine is negative, and Max keeps
        // the body from sinking below its rest height.
        var bend = Gait.Cos(t);
        var pose = Pose.Rest.At(0, 0.07f * MathF.Max(0, Gait.Sin(t))).HipTurn(9 * bend).Spine(-14 * bend).Look(6 * bend - 4).Ears(-24).Tail(30 + 14 * Gait.Sin(t), 8 * bend);
        // The phases are 0, 0.08, 0.44 and 0.52 for legs 0 to 3, so the legs of a pair step nearly
        // together and the pairs almost half a turn apart. Each pass builds on the pose of the one
        // before, or just the last leg would walk.
        for (var leg = 0; leg < 4; leg++) pose = Gait.Walk(pose, t + (leg < 2 ? 0 : 0.44f) + leg % 2 * 0.08f, leg, 0.19f, 0.13f, 0.38f);
        return pose;
    }
}
