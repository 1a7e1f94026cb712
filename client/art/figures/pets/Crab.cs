/*
 * Builds the crab pet in two coats, a plain one and a clockwork one, which share one skeleton and
 * one set of movements. Make lays out the bones by hand, Carve shapes the crab around them, and
 * Wind adds the metal parts afterwards on the same builder. Write derives its key poses from one
 * stance and uses Scuttle for the sideways walk. The body must be made before the shell and the
 * moves, because their initialisers read it.
 */
namespace View;

/// <summary>Grouchy: goes sideways by nature, and cross by conviction.</summary>
static class Crab
{
    static readonly Body s_body = Make();
    static readonly Globe s_shell = new(s_body.Rig, "Hip", default, new(0.46f, 0.33f, 0.36f));
    static readonly Moves s_moves = new(s_body, Write);

    static Body Make()
    {
        var rig = new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.44f, 0)).Bone("Head", "Hip", new(0, 0.24f, 0.14f)).Bone("Eyes", "Head", new(0, 0.2f, 0));
        var legs = new List<Limb>();
        foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
        {
            var (hand, socket) = ($"Hand_{side}_001", $"Claw_{side}");
            rig.Bone($"Arm_{side}_001", "Hip", new(0.36f * way, 0.02f, 0.14f)).Bone($"Arm_{side}_002", $"Arm_{side}_001", new(0.14f * way, -0.1f, 0))
                .Bone(hand, $"Arm_{side}_002", new(0.1f * way, -0.14f, 0))
                .Bone(socket, hand, default).Bone($"Pinch_{side}", socket, new(-0.08f * way, 0.22f, 0));
            for (var i = 0; i < 3; i++)
            {
                // The angle is counted from straight ahead, with the sine going sideways and the
                // cosine forward. The three legs get 1.05, 1.67 and 2.29 radians, about 60, 96 and
                // 131 degrees: one slants forward, one points almost straight out, one slants
                // back.
                var (sin, cos) = MathF.SinCos(1.05f + i * 0.62f);
                var (name, ahead) = ($"Leg_{side}_{i}", new Vector3(sin * way, 0, cos));
                // The offsets add up to 0.3 + 0.21 + 0.1 = 0.61 outwards and -0.1 + 0.07 - 0.37 =
                // -0.4 in height. With the Hip at 0.44 the foot bone ends 0.04 above the root, so
                // a change to one offset needs a matching one elsewhere.
                rig.Bone(name, "Hip", ahead * 0.3f + new Vector3(0, -0.1f, 0)).Bone(name + "_Knee", name, ahead * 0.21f + new Vector3(0, 0.07f, 0))
                    .Bone(name + "_Foot", name + "_Knee", ahead * 0.1f + new Vector3(0, -0.37f, 0));
                // A pose is given four feet here, but there are six legs, so the legs share them:
                // the right ones take feet 0, 1, 0 and the left ones 2, 3, 2. The front and back
                // legs of a side therefore move as one, which Scuttle relies on.
                legs.Add(new(name, name + "_Knee", name + "_Foot", new(way, 1, 0)) { Foot = (way > 0 ? 0 : 2) + i % 2 });
            }
        }
        // The pincers are entered as ears, so calls to Ears in Write open and close the claws; the
        // third angle is the one that swings them.
        return new(rig)
        {
            Legs = [.. legs],
            ArmRight = new("Arm_Right_001", "Arm_Right_002", "Hand_Right_001", default, "Claw_Right"), ArmLeft = new("Arm_Left_001", "Arm_Left_002", "Hand_Left_001", default, "Claw_Left"),
            Chains = [new(Part.Ears, 0, "Pinch_Right"), new(Part.Ears, 0, "Pinch_Left") { IsLeft = true }],
        };
    }

    /// <summary>
    /// Wind must get the result of Carve, since it adds to the finished shell. The metal crab is
    /// carved without a mouth.
    /// </summary>
    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetGrouchy => new(s_body, b => Carve(b, Color.Hex("e8402f"), Color.Hex("ffb08a")), s_moves) { Scale = 0.86f, Shadow = 1.1f },
        CharacterAsset.PetGrouchyMetal => new(s_body, b => Wind(Carve(b, Color.Hex("a4b4cc"), Color.Hex("76839c"), false)), s_moves) { Scale = 0.86f, Shadow = 1.1f },
        _ => null,
    };

    static MeshBuilder Carve(MeshBuilder b, Color shell, Color belly, bool hasMouth = true)
    {
        var rig = s_body.Rig;
        var dark = shell.Shade(-0.22f);
        s_shell.Carve(b, shell, 14, 8, way => way.Y < -0.35f ? belly : null);
        if (hasMouth) s_shell.Mouth(b, 24, 12, -13, 0.016f, Color.Hex("5a1420"));
        b.Pair((way, side) =>
        {
            for (var i = 0; i < 3; i++)
            {
                var name = $"Leg_{side}_{i}";
                b.Paint(dark).Tube(rig, 5, (name, 0.075f), (name + "_Knee", 0.07f), (name + "_Foot", new(0, 0.08f, 0), 0.05f), (name + "_Foot", 0.012f));
            }
            // Eyes on stalks, and lids that know no other mood.
            b.On(rig, "Head", new(0.15f * way, 0, 0)).Paint(shell).Bar(new(0, -0.05f, 0), new(0, 0.1f, 0), 0.06f, 0.05f, 6);
            // Swaps the bone but keeps the place just set on the stalk, so the eyeball sits on the
            // stalk and still turns with Eyes. The next call to On goes back to Head, so the hood
            // behind the eye stays put.
            b.Bone = rig["Eyes"];
            b.Eye(new(0.001f * way, 0.2f, 0), 0.15f, Color.Clear, tall: 1.08f, outward: 3).On(rig, "Head", new(0.15f * way, 0, 0)).Paint(shell).Ball(new(0, 0.215f, -0.05f), new(0.165f, 0.18f, 0.12f), 8, 5);
            b.On(rig, "Head", new(0.15f * way, 0.305f, 0.085f), new(-30, 0, 20 * way)).Paint(Globe.Ink).Box(default, new(0.26f, 0.06f, 0.07f), 0.8f);
            b.Paint(dark).Tube(rig, 6, ($"Arm_{side}_001", new(-0.05f * way, 0, 0), 0.07f), ($"Arm_{side}_002", 0.075f), ($"Hand_{side}_001", 0.09f));
            var socket = $"Claw_{side}";
            b.IsRound = true;
            b.On(rig, socket).Paint(shell).Ball(new(0, 0.13f, 0), new(0.21f, 0.2f, 0.15f), 9, 6);
            b.IsRound = false;
            b.Bar(new(0.1f * way, 0.2f, 0), new(0.17f * way, 0.38f, 0), 0.125f, 0.095f, 6).Spike(new(0.17f * way, 0.375f, 0), new(0.03f * way, 0.58f, 0), 0.098f, 6);
            // The thumb of the claw, on its own bone. The other finger, drawn just before, is
            // fixed to the socket, so a positive third angle in Ears swings this one away from it.
            b.On(rig, $"Pinch_{side}").Paint(dark).Bar(default, new(-0.07f * way, 0.12f, 0), 0.09f, 0.075f, 6).Spike(new(-0.07f * way, 0.115f, 0), new(0.03f * way, 0.28f, 0), 0.077f, 6);
        });
        return b;
    }

    /// <summary>The clockwork one has a key in its back and a cog for a heart.</summary>
    static MeshBuilder Wind(MeshBuilder b)
    {
        Color gold = Color.Hex("f7b731"), cyan = Color.Hex("6ad0f8");
        s_shell.At(b, 0, 12, 0, -0.02f).Paint(gold);
        // The turn stands on the left of the product, so it acts on the shape before the shell's
        // place does: the upright axis of the lathe then points out of the shell. The other way
        // round, the place itself would be swung about the origin. It holds for the teeth too,
        // until the next At.
        b.Place = Matrix4x4.CreateFromQuaternion(Rotations.Euler(90, 0, 0)) * b.Place;
        b.Lathe(10, (0.15f, -0.03f), (0.15f, 0.05f), (0.12f, 0.07f)).Paint(cyan, 0.9f).Lathe(8, (0.07f, 0.06f), (0.05f, 0.09f)).Paint(gold);
        for (var i = 0; i < 8; i++)
        {
            // Eight teeth, 45 degrees apart, centred at 0.16, just outside the wheel's rim of
            // 0.15. Tooth 2, for example, is at 90 degrees and lands at x 0.16, z 0.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            b.Box(new(sin * 0.16f, 0.01f, cos * 0.16f), new(0.06f, 0.07f, 0.06f));
        }
        s_shell.At(b, 180, 18).Paint(gold).Bar(default, new(0, 0, 0.16f), 0.03f, 0.03f, 5);
        return b.Box(new(0.09f, 0, 0.2f), new(0.12f, 0.13f, 0.05f), 1, 0.015f).Box(new(-0.09f, 0, 0.2f), new(0.12f, 0.13f, 0.05f), 1, 0.015f);
    }

    static void Write(Moves m)
    {
        var stance = Pose.Rest.Right(62, 40, 1).Left(62, 40, 1).AimRight(50, 86).AimLeft(50, 86);
        // The stance with open pincers. A snap is this pose followed by the plain stance, as at
        // 0.4 and 0.44 of Idle.
        var snapped = stance.Ears(0, 0, 24);
        // Taps a foot, snaps at nothing, looks away. Nobody asked you.
        m.Loop("Idle", 2.6f, (0, stance), (0.08f, stance.Foot(0, 0, 0.08f, 0.03f)), (0.16f, stance), (0.24f, stance.Foot(0, 0, 0.08f, 0.03f)), (0.32f, stance.Hips(0, -0.02f)), (0.4f, snapped.Look(0, 26).Right(58, 56, 1)), (0.44f, stance.Look(0, 26).Right(58, 56, 1)),
            (0.49f, snapped.Look(0, 28).Right(58, 56, 1)), (0.54f, stance.Look(0, 28)), (0.72f, stance.Hips(0, -0.05f).Squash(0.05f).Look(4, -24).HipTurn(0, -8)), (0.86f, stance.Hips(0, -0.01f).Squash(-0.03f).Look(0, -20)));
        // The feet step along the body's own x, so the body is turned by 74 to bring that line
        // near the way it runs. The head turns back by 48, which leaves about 26.
        m.Loop("Run", 0.3f, t => Scuttle(t, stance).Turned(0, 74).Look(0, -48));
        // The calls after Scuttle replace its hip turn and arms, so just its feet and hip height
        // remain. The factors on t are whole numbers, which lets the end of the loop meet its
        // start. The pincers open while the sine of 4t is positive, four times a loop.
        m.Loop("Cheer", 1.1f, t =>
        {
            var (side, up) = (Gait.Sin(t), MathF.Abs(Gait.Sin(2 * t)));
            return Scuttle(t * 3, stance).At(0.22f * side, 0.1f * up).HipTurn(0, 10 * side, -10 * side).Look(0, 0, 10 * side).Right(50, 50 + 24 * up, 1).Left(50, 50 + 24 * up, 1).AimRight(10, 88).AimLeft(10, 88).Ears(0, 0, 30 * MathF.Max(0, Gait.Sin(4 * t)));
        });
        var cocked = stance.Hips(0, -0.04f, -0.1f).HipTurn(-6, 44).Right(100, 20, 1).AimRight(80, 50).Ears(0, 0, 34).Look(0, -30);
        var hooked = stance.Hips(0, 0, 0.24f).HipTurn(8, -34).Right(-12, 6, 1).AimRight(-10, 10).Look(0, 24);
        m.Once("Attack", 0.5f, (0, stance), (0.32f, cocked), (0.47f, hooked.Ears(0, 0, 30)), (0.54f, hooked), (0.66f, hooked.Hips(0, 0, 0.18f)), (1, stance));
        var open = stance.Hips(0, 0.05f, -0.12f).HipTurn(-22).Hands(96, 26, 1).AimRight(70, 40).AimLeft(70, 40).Ears(0, 0, 36);
        var shut = stance.Hips(0, -0.04f, 0.26f).HipTurn(12).Hands(-4, 4, 1).AimRight(-24, 6).AimLeft(-24, 6);
        m.Once("Attack2", 0.5f, (0, stance), (0.32f, open.Squash(0.06f)), (0.47f, shut.Squash(-0.06f).Ears(0, 0, 20)), (0.55f, shut), (0.68f, shut.Hips(0, -0.03f, 0.18f)), (1, stance));
        // Two eyes come out of the ground, find somebody there, and the rest follows to complain.
        var hidden = stance.Hands(20, 60, 0.7f);
        // Once turned by 360 the crab stays there to the end: it looks the same as 0, but a key
        // with 0 would make it spin back a whole turn.
        m.Once("Intro", 1.4f, (0, hidden.At(0, -1.15f)), (0.14f, hidden.At(0, -0.66f)), (0.24f, hidden.At(0, -0.66f).Look(0, 42)), (0.36f, hidden.At(0, -0.66f).Look(0, -42)), (0.42f, hidden.At(0, -0.74f).Squash(0.1f)),
            (0.54f, snapped.At(0, 0.5f).Squash(-0.14f).Turned(0, 180).Hands(60, 70, 1)), (0.66f, stance.Turned(0, 360).Squash(0.24f).Hands(80, -10, 1)), (0.76f, snapped.Turned(0, 360).HipTurn(-12).Hands(50, 60, 1)), (0.82f, stance.Turned(0, 360).HipTurn(-12).Hands(50, 60, 1)), (1, stance.Turned(0, 360)));
        var dead = stance.Hands(70, 40, 0.7f).Foot(0, -0.1f, 0.16f, 0).Foot(1, -0.12f, 0.18f, 0).Foot(2, -0.1f, 0.17f, 0).Foot(3, -0.12f, 0.16f, 0);
        m.Hold("Death", 1,
            (0, stance),
            (0.24f, snapped.At(0, 0.55f).Flip(-90).Hands(80, 40, 1)),
            (0.46f, dead.At(0, -0.02f).Flip(-180).Squash(0.14f)),
            (0.58f, dead.At(0, 0.08f).Flip(-172)),
            (0.7f, dead.At(0, -0.04f).Flip(-180).Ears(0, 0, 20)),
            (1, dead.At(0, -0.04f).Flip(-180)));
    }

    /// <summary>Feet go from left to right: three stand while three reach out.</summary>
    static Pose Scuttle(float t, Pose stance)
    {
        var pose = stance.Hips(0, 0.03f * Gait.Sin(2 * t)).HipTurn(0, 0, 5 * Gait.Sin(t)).Right(62, 40 + 14 * Gait.Sin(t), 1).Left(62, 40 - 14 * Gait.Sin(t), 1);
        // Feet 0 and 3 step together, and 1 and 2 half a turn later. Through the sharing set up in
        // Make, foot 0 moves two right legs and foot 3 one left leg, so three legs are in step
        // against the other three.
        for (var foot = 0; foot < 4; foot++)
        {
            // Walks one foot of a pose at rest merely to read its offset. The forward part of that
            // step, Z, is then used as the sideways x, with opposite signs for the two sides, and
            // the lift Y is kept.
            var step = Gait.Walk(Pose.Rest, t + (foot is 0 or 3 ? 0 : 0.5f), 0, 0.15f, 0.16f)[Part.Foot1];
            pose = pose.Foot(foot, foot < 2 ? -step.Z : step.Z, step.Y, 0);
        }
        return pose;
    }
}
