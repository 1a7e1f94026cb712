/*
 * Builds three see-through ghost warriors that share one legless body, one head and one set of
 * moves, and differ in light and weapon. Find picks both for an asset and hands them to Make,
 * which joins the mesh from Carve, the motions in s_moves and the weapon into a Figure. Write lays
 * out the motions as poses that start from Hover, the floating stance. Static fields are set from
 * top to bottom, so s_body has to stay above s_head and s_moves, which read it.
 */
namespace View;

/// <summary>Heroes of long ago. Somebody called, and they still cannot say no.</summary>
static class Ghosts
{
    static readonly Body s_body = Body
        .Biped(1, 0.9f, 1, 0.95f, 0.8f, rig => rig.Bone("Eyes", "Head", new(0, 0.27f, 0)).Bone("Tail_1", "Hip", new(0, -0.08f, 0)).Bone("Tail_2", "Tail_1", new(0, -0.16f, -0.02f)).Bone("Tail_3", "Tail_2", new(0, -0.15f, -0.05f))) with
    {
        Legs = [], Step = 1, Chains = [new(Part.Tail, 0.09f, "Tail_1", "Tail_2", "Tail_3")],
    };
    /// <summary>
    /// The centre repeats the offset of the bone "Eyes" above, so the eyes lie close to the bone
    /// that shuts them: 4 degrees up puts them at 0.27 + 0.33 * sin 4°, about 0.293. Move one and
    /// the other must follow.
    /// </summary>
    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.27f, 0), new(0.33f, 0.33f, 0.31f));
    static readonly Moves s_moves = new(s_body, Write);
    static readonly Dye s_steel = Dye.Of("c8f0ff", "ffffff", "7ab8e0", "c8f0ff", "ffffff");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.GhostVuvuziSword => Make("7cd0ff", Tools.Sword(s_steel)),
        CharacterAsset.GhostVuvuziAxe => Make("84f0b4", Tools.Axe(s_steel)),
        CharacterAsset.GhostVuvuziGlaive => Make("c8a0ff", Tools.Spear(s_steel)),
        _ => null,
    };

    static Figure Make(string color, Mesh weapon) => new(s_body, b => Carve(b, Color.Hex(color)), s_moves)
    {
        // The weapon is no part of the carved mesh. Finish puts it on the bone "WeaponPrimary" of
        // the skeleton it is given, and one mesh serves them all.
        Scale = 0.9f, Shadow = 0.7f, Material = new Material(Shader.Character, "ghost") { Alpha = 0.75f }, Finish = (_, skeleton) => Figures.Hold(skeleton, "WeaponPrimary", weapon),
    };

    static MeshBuilder Carve(MeshBuilder b, Color light)
    {
        var rig = s_body.Rig;
        Color pale = Color.Lerp(light, Color.White, 0.55f), deep = light.Shade(-0.62f);
        b.IsRound = true;
        // What was a cloak and legs ends in smoke.
        b.Paint(light, 0.45f).Tube(rig, 10,
            ("Tail_3", new(0, -0.18f, -0.12f), 0.02f),
            ("Tail_3", 0.1f),
            ("Tail_2", 0.17f),
            ("Tail_1", 0.24f),
            ("LowerBack", 0.27f),
            ("MiddleBack", 0.3f),
            ("UpperBack", 0.3f),
            ("UpperBack", new(0, 0.1f, 0), 0.2f));
        // Globe.Carve switches IsRound off when it is done, so the smoke above is round and the
        // helmet below is not. The order of the two matters.
        s_head.Carve(b, pale, 12, 8, glow: 0.5f);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            s_head.AtEye(b, 25 * way, 4).Paint(deep, 0.2f).Dome(default, new(0.1f, 0.125f, 0.03f), 9).Paint(Color.White, 1).Dome(new(0, 0, 0.012f), new(0.055f, 0.07f, 0.03f), 7);
            // Brows use At and not AtEye, so they stay on the head while the eyes close. The roll
            // takes the sign of the side, which slopes both down to the nose.
            s_head.At(b, 24 * way, 27, 16 * way).Paint(deep, 0.3f).Box(default, new(0.17f, 0.045f, 0.06f), 0.8f);
        }
        // The helmet of a time when helmets had wings.
        b.On(rig, "Head", new(0, 0.37f, -0.02f), new(-12, 0, 0)).Paint(light, 0.4f).Lathe(11, (0.35f, -0.02f), (0.36f, 0.06f), (0.29f, 0.2f), (0.15f, 0.29f), (0, 0.31f))
            .Paint(pale, 0.6f).Lathe(11, (0.37f, -0.03f), (0.375f, 0.03f));
        return b.Pair((way, side) =>
        {
            // Three feathers a side, each tilted 24 degrees further out and 0.08 shorter: 14, 38
            // and 62 degrees with heights of 0.36, 0.28 and 0.2.
            for (var i = 0; i < 3; i++)
                b.On(rig, "Head", new(0.34f * way, 0.4f, -0.03f), new(0, 20 * way, (-14 - 24 * i) * way)).Paint(pale, 0.6f).Spike(default, new(0.05f * way, 0.36f - 0.08f * i, -0.06f), 0.06f, 4);
            b.Paint(light, 0.45f).Tube(rig, 7,
                ($"Arm_{side}_001", new(-0.08f * way, 0.02f, 0), 0.1f),
                ($"Arm_{side}_001", 0.125f),
                ($"Arm_{side}_002", 0.095f),
                ($"Hand_{side}_001", 0.075f)).Paint(pale, 0.5f).Fist(rig, side, 0.125f);
        });
    }

    static void Write(Moves m)
    {
        m.Loop("Idle", 2, t => Hover(t));
        m.Loop("Run", 0.8f, t => Hover(t).HipTurn(24).Look(-18).Tail(34 + 8 * Gait.Sin(t), 10 * Gait.Cos(t)).Right(70, -30, 0.85f).AimRight(60, 20));
        m.Loop("Cheer", 1.2f, t => Hover(2 * t).At(0, 0.1f + 0.1f * Gait.Sin(2 * t)).Spine(-8).Look(-10).Right(30, 72 + 10 * Gait.Sin(2 * t), 1).AimRight(10, 88).Left(60, 40, 0.9f).Tail(10, 24 * Gait.Sin(t)));
        var rest = Hover(0);
        // The head turns against the trunk to keep the foe in sight: hip 24 and spine 36 make 60,
        // and the look takes back 50. The sweep mirrors this with -52 against 44.
        var drawn = rest.At(0, 0.06f, -0.12f).HipTurn(-6, 24).Spine(-6, 36).Look(0, -50).Right(96, 30, 0.95f).AimRight(120, 60).Left(0, -10, 0.8f);
        var swept = rest.At(0, -0.04f, 0.3f).HipTurn(14, -16).Spine(14, -36).Look(-18, 44).Right(-14, -4, 1).AimRight(-20, 0).Left(96, 0, 0.9f).Tail(30);
        // Keys are shares of the length, so the blow from drawn to swept lasts 0.17 * 0.5, or
        // 0.085. Ending on rest lets the ghost hover on without a jump.
        m.Once("Attack", 0.5f, (0, rest), (0.3f, drawn), (0.47f, swept), (0.58f, swept.Right(-50, -16, 0.9f).AimRight(-110, 0)), (1, rest));
        m.Once("Attack2", 0.55f,
            (0, rest),
            (0.3f, rest.At(0, 0.2f, -0.1f).HipTurn(-10).Spine(-20).Look(10).Right(8, 124, 0.85f).AimRight(4, 164).Left(10, 110, 0.8f)),
            (0.47f, rest.At(0, -0.08f, 0.3f).HipTurn(22).Spine(34).Look(-30).Right(-4, -4, 1).AimRight(0, 10).Left(70, -10, 0.9f).Tail(40)),
            (0.58f, rest.At(0, -0.1f, 0.28f).HipTurn(22).Spine(36).Look(-30).Right(-4, -34, 0.95f).AimRight(0, -4).Left(80, -20, 0.9f).Tail(30)),
            (1, rest));
        m.Once("Summon", 1.35f,
            (0, rest),
            (0.24f, rest.At(0, -0.1f).Spine(24).Look(10).Hands(10, -50, 0.7f).AimRight(0, 80)),
            (0.42f, rest.At(0, 0.24f).Spine(-16).Look(-16).Hands(40, 72, 1).AimRight(10, 88)),
            (0.78f, rest.At(0, 0.2f).Spine(-14).Look(-14).Hands(46, 70, 1).AimRight(10, 88)),
            (1, rest));
        // A turn of -360 looks the same as none, but blending from it to the next key spins the
        // ghost once round while it rises out of the ground.
        m.Once("Intro", 1.2f,
            (0, rest.At(0, -1.7f).Turned(0, -360).Hands(10, 70, 0.9f)),
            (0.5f, rest.At(0, 0.24f).Hands(14, 74, 1).AimRight(0, 88).Squash(-0.1f)),
            (0.7f, rest.Spine(10).Hands(60, -20, 0.9f).AimRight(60, 30)),
            (1, rest));
        // Hold, since the last key is not rest: the ghost ends 1.7 down, and going back to the
        // stance would raise it again.
        m.Hold("Death", 1,
            (0, rest),
            (0.25f, rest.Spine(-24).Look(24).Hands(80, 20, 1)),
            (0.6f, rest.At(0, 0.3f).Turned(0, 200).Squash(-0.2f).Spine(-20).Look(20).Hands(30, 70, 1)),
            (1, rest.At(0, -1.7f).Turned(0, 500).Squash(-0.5f).Hands(10, 80, 1)));
    }

    static Pose Hover(float t) =>
        Pose.Rest.At(0, 0.06f * Gait.Sin(t)).HipTurn(4).Spine(4 + 3 * Gait.Cos(t), 6).Look(-6, -4).Right(46, -34 + 6 * Gait.Sin(t), 0.75f).AimRight(16, 56)
            .Left(50, -44 + 6 * Gait.Sin(t), 0.75f).Tail(14 + 10 * Gait.Sin(t), 14 * Gait.Cos(t));
}
