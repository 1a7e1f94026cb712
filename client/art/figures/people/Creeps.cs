/*
 * Builds the small cheering spectators. Creep turns an asset number into a kind from 0 to 5 and a
 * rumble flag, and Carve models body, face and headgear for that pair. The variants share s_body
 * and s_moves, so a change to a bone or clip reaches them together, while the mesh is carved per
 * variant. The builder keeps its bone, paint and flags between calls, so the order of the calls in
 * Carve matters.
 */
namespace View;

/// <summary>The crowd that watches from the walls: small, loud, and light to draw, for there are many.</summary>
static class Creeps
{
    /// <summary>
    /// Stays above s_moves, whose initializer reads it; static fields are set in textual order. The
    /// rig has no leg bones, so Carve hangs the feet on Root and the trunk on Hip.
    /// </summary>
    static readonly Body s_body = new(Grow(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.34f, 0))))
    {
        ArmRight = new("Arm_Right_001", "Arm_Right_002", "Hand_Right_001", default, "WeaponPrimary"), ArmLeft = new("Arm_Left_001", "Arm_Left_002", "Hand_Left_001", default, "WeaponOffhand"),
    };

    static readonly Moves s_moves = new(s_body, m =>
    {
        m.Loop("Cheer", 0.8f, t => Bounce(t, 1).Hands(24, 70 + 14 * Gait.Cos(2 * t), 0.98f));
        // The right arm adds the wave to 60 and the left subtracts it, so at a sine of 1 they
        // stand at 100 and 20, and at -1 they have swapped.
        m.Loop("Cheer2", 1.1f, t => Bounce(t, 2).HipTurn(0, 0, 14 * Gait.Sin(t)).Right(30, 60 + 40 * Gait.Sin(t), 0.95f).Left(30, 60 - 40 * Gait.Sin(t), 0.95f));
        m.Loop("Cheer3", 1.4f, t => Bounce(t, 2).HipTurn(0, 30 * Gait.Sin(t)).Right(-10 + 50 * MathF.Abs(Gait.Sin(2 * t)), 10, 0.9f).Left(-10 + 50 * MathF.Abs(Gait.Sin(2 * t)), 10, 0.9f));
        // Key times are shares of the clip: with a length of 0.9, the crouch at 0.18 comes after
        // 0.162 and the top of the leap at 0.45 after 0.405.
        m.Once("Jump", 0.9f,
            (0, Pose.Rest),
            (0.18f, Pose.Rest.Squash(0.24f).Hands(60, -50, 0.9f)),
            (0.45f, Pose.Rest.At(0, 0.8f).Squash(-0.16f).HipTurn(-10).Hands(30, 80, 1)),
            (0.74f, Pose.Rest.Squash(0.26f).Hands(80, 0, 1)),
            (1, Pose.Rest));
    });

    /// <summary>
    /// Read by kind, so both arrays need six entries, or Carve would index past the end.
    /// </summary>
    static readonly string[] s_coats = ["6ccf3a", "f59a2a", "4fb4ee", "f07ab8", "f7c843", "a86ae0"], s_scarves = ["d8443c", "3f6fd0", "f7b731", "fbf8f2", "7a3fd0", "3fa89c"];

    static Rig Grow(Rig rig)
    {
        foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            rig.Bone($"Arm_{side}_001", "Hip", new(0.24f * way, 0.08f, 0.02f)).Bone($"Arm_{side}_002", $"Arm_{side}_001", new(0.03f * way, -0.14f, 0))
                .Bone($"Hand_{side}_001", $"Arm_{side}_002", new(0, -0.14f, 0)).Bone(way > 0 ? "WeaponPrimary" : "WeaponOffhand", $"Hand_{side}_001", default);
        return rig;
    }

    [FigureFamily]
    static Figure? Creep(CharacterAsset asset)
    {
        if (asset is < CharacterAsset.CheerCreep or > CharacterAsset.CheerCreepRumble6) return null;
        // The enum order carries the meaning: an offset of 8 gives kind 2 with isRumble set, so a
        // member added in between would shift the looks.
        var number = asset - CharacterAsset.CheerCreep;
        return new(s_body, b => Carve(b, number % 6, number >= 6), s_moves) { Shadow = 0.7f };
    }

    static Pose Bounce(float t, int times)
    {
        // up runs from 0 on the ground to 1 at the top, where the squash goes from 0.1 to -0.08:
        // flattened when low, stretched when high.
        var up = MathF.Abs(Gait.Sin(t * times / 2f));
        return Pose.Rest.At(0, 0.14f * up).Squash(0.1f - 0.18f * up);
    }

    static MeshBuilder Carve(MeshBuilder b, int kind, bool isRumble)
    {
        var rig = s_body.Rig;
        Color coat = Color.Hex(s_coats[kind]), scarf = Color.Hex(s_scarves[kind]);
        if (isRumble) (coat, scarf) = (Color.Lerp(coat, Color.Hex("4a3a68"), 0.5f), Color.Hex(kind % 2 == 0 ? "ff7a1f" : "37bdf5"));
        // kind % 3 gives 0.3, 0.35 or 0.4. The ball's centre rises with its half height, so its
        // underside stays at -0.28 for the three sizes.
        var tall = 0.3f + kind % 3 * 0.05f;
        b.On(rig, "Hip").IsRound = true;
        b.Paint(coat).Ball(new(0, tall - 0.28f, 0), new(0.29f - kind % 3 * 0.02f, tall, 0.26f), 9, 6);
        b.IsRound = false;
        b.Paint(scarf).Lathe(8, (0.285f, -0.07f), (0.3f, -0.01f), (0.28f, 0.04f)).Box(new(0.13f, -0.14f, 0.235f), new(0.09f, 0.17f, 0.04f));
        var eyes = tall - 0.12f;
        if (kind == 3) b.Eye(new(0, eyes, 0.2f), 0.12f, Color.Clear);
        else b.Pair((way, _) => b.Paint(Color.White, 0.3f).Ball(new(0.1f * way, eyes, 0.19f), new(0.075f, 0.09f, 0.05f), 6, 4).Paint(Color.Hex("1c1222")).Ball(new(0.09f * way, eyes, 0.235f), new(0.03f, 0.045f, 0.025f), 5, 3));
        b.Paint(Color.Hex("5a1830")).Ball(new(0, eyes - 0.13f, 0.235f), new(0.08f, 0.05f, 0.03f), 6, 3);
        b.Pair((way, side) =>
        {
            b.On(rig, "Root", new(0.12f * way, 0.04f, 0.04f)).Paint(coat.Shade(-0.2f)).Ball(default, new(0.09f, 0.05f, 0.13f), 6, 3);
            b.Paint(coat.Shade(-0.08f)).Tube(rig, 5,
                ($"Arm_{side}_001", new(-0.04f * way, 0, 0), 0.06f),
                ($"Arm_{side}_002", 0.055f),
                ($"Hand_{side}_001", 0.05f)).On(rig, $"Hand_{side}_001").Ball(default, new(0.075f), 5, 3);
        });
        // The crown lies at tall * 2 - 0.28; starting 0.02 lower sinks the headgear into it. Kind
        // 3 has no case below and stays bareheaded.
        var top = tall * 2 - 0.3f;
        b.On(rig, "Hip", new(0, top, 0));
        switch (kind)
        {
            case 0: b.Pair((way, _) => b.Paint(coat).Spike(new(0.14f * way, -0.04f, 0), new(0.26f * way, 0.16f, 0), 0.07f, 4)); break;
            case 1: b.Paint(scarf).Lathe(8, (0.22f, -0.07f), (0.19f, 0.04f), (0, 0.1f)).Paint(Color.White).Ball(new(0, 0.12f, 0), new(0.05f), 5, 3); break;
            case 2: b.Paint(coat.Shade(-0.2f)).Spike(new(0, -0.04f, 0.06f), new(0, 0.2f, 0), 0.07f, 4).Spike(new(0, -0.06f, -0.08f), new(0, 0.14f, -0.18f), 0.07f, 4); break;
            case 4: b.Paint(Color.Hex("3f8f3c")).Bar(new(0, -0.03f, 0), new(0.03f, 0.1f, 0), 0.015f, 0.015f, 4).Ball(new(0.06f, 0.13f, 0), new(0.08f, 0.03f, 0.05f), 5, 3); break;
            case 5: b.Pair((way, _) => b.Paint(scarf).Bar(new(0.1f * way, -0.04f, 0), new(0.14f * way, 0.14f, 0.04f), 0.015f, 0.015f, 4).Ball(new(0.14f * way, 0.16f, 0.04f), new(0.05f), 5, 3)); break;
        }
        // Every second one brought a flag.
        if (kind % 2 == 1)
            b.On(rig, "WeaponPrimary").Paint(Color.Hex("8a5a34")).Bar(new(0, -0.1f, 0), new(0, 0.5f, 0), 0.016f, 0.016f, 4)
                .Paint(scarf).Box(new(0, 0.39f, 0.13f), new(0.02f, 0.2f, 0.26f)).Paint(Color.White).Box(new(0, 0.39f, 0.13f), new(0.025f, 0.06f, 0.265f));
        return b;
    }
}
