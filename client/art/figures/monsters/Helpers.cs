using System.Numerics;
using Engine;
using GameLogic;

namespace View;

/// <summary>What heroes and champions call to their side: piranhas, tentacles, little suns and towers.</summary>
static class Helpers
{
    static readonly Color s_gold = Color.Hex("f2b632");

    static readonly Body s_fish = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.72f, 0)).Bone("Jaw", "Hip", new(0, -0.04f, 0.06f)).Bone("Tail_1", "Hip", new(0, 0, -0.22f)).Bone("Tail_2", "Tail_1", new(0, 0, -0.2f))
        .Bone("Fin_Right", "Hip", new(0.2f, -0.06f, 0.04f)).Bone("Fin_Left", "Hip", new(-0.2f, -0.06f, 0.04f)))
    {
        Chains = [new(Part.Tail, 0.05f, "Tail_1", "Tail_2"), new(Part.Wings, 0, "Fin_Right"), new(Part.Wings, 0, "Fin_Left") { IsLeft = true }],
    };
    static readonly Moves s_fishMoves = new(s_fish, m =>
    {
        m.Loop("Run", 0.5f, t => Swim(t));
        m.Once("Attack", 0.45f, (0, Swim(0)), (0.3f, Swim(0).At(0, 0.04f, -0.16f).HipTurn(-20).Jaw(50)), (0.45f, Swim(0).At(0, -0.06f, 0.3f).HipTurn(12).Jaw(56).Tail(0, 0)), (0.54f, Swim(0).At(0, -0.04f, 0.26f).HipTurn(6).Jaw(-4)), (1, Swim(0)));
    });

    static Pose Swim(float t) => Pose.Rest.At(0, 0.05f * Gait.Sin(t)).HipTurn(3 * Gait.Cos(t), 12 * Gait.Cos(t), 5 * Gait.Sin(t)).Tail(0, -30 * Gait.Sin(t)).Wings(0, 20 * Gait.Sin(2 * t), -16 * Gait.Cos(2 * t)).Jaw(14 + 10 * Gait.Sin(t));

    static readonly Body s_tentacle = new(Rising(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.06f, 0))))
    {
        Chains = [new(Part.Tail, 0.07f, "Arm_1", "Arm_2", "Arm_3", "Arm_4", "Arm_5")],
    };
    static readonly Moves s_tentacleMoves = new(s_tentacle, m =>
    {
        var rest = Pose.Rest;
        m.Loop("Idle", 2, t => rest.Tail(5 + 7 * Gait.Cos(t), 0, 9 * Gait.Sin(t)).Squash(0.02f * Gait.Sin(2 * t)));
        m.Once("Attack", 0.7f, (0, rest.Tail(4)), (0.32f, rest.Tail(-16).Squash(-0.06f)), (0.45f, rest.Tail(27).Squash(0.04f)), (0.6f, rest.Tail(24)), (1, rest.Tail(4)));
        m.Once("Attack2", 0.7f, (0, rest.Tail(4)), (0.3f, rest.Turned(0, -60).Tail(12, 0, -14)), (0.5f, rest.Turned(0, 60).Tail(22, 0, 8)), (0.65f, rest.Turned(0, 90).Tail(18, 0, 14)), (1, rest.Tail(4)));
        m.Once("Attack3", 0.8f, (0, rest.Tail(4)), (0.3f, rest.Squash(0.24f).Tail(-8)), (0.44f, rest.Squash(-0.24f).Tail(6)), (0.55f, rest.Squash(0).Tail(28)), (0.7f, rest.Tail(25)), (1, rest.Tail(4)));
        m.Once("Spawn", 0.8f, (0, rest.At(0, -1.9f)), (0.4f, rest.At(0, 0.1f).Squash(-0.16f).Tail(-6)), (0.62f, rest.Squash(0.1f).Tail(14)), (1, rest.Tail(4)));
    });

    static Rig Rising(Rig rig)
    {
        for (var i = 1; i <= 5; i++) rig.Bone($"Arm_{i}", i == 1 ? "Hip" : $"Arm_{i - 1}", new(0, 0.3f, 0));
        return rig;
    }

    static readonly Body s_sun = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.95f, 0)).Bone("Rays", "Hip", default)) { Chains = [new(Part.Tail, 0, "Rays")] };
    static readonly Moves s_sunMoves = new(s_sun, m =>
    {
        m.Loop("Idle", 2.4f, t => Pose.Rest.At(0, 0.08f * Gait.Sin(t)).HipTurn(0, 0, 4 * Gait.Cos(t)).Tail(0, 0, 360 * t));
        m.Once("Attack", 0.5f, (0, Pose.Rest), (0.34f, Pose.Rest.At(0, 0.1f, -0.14f).Squash(0.14f).HipTurn(-14).Tail(0, 0, -40)), (0.46f, Pose.Rest.At(0, 0, 0.14f).Squash(-0.14f).HipTurn(8).Tail(0, 0, 60)), (1, Pose.Rest.Tail(0, 0, 90)));
    });

    static readonly Body s_tower = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 1.2f, 0)));
    static readonly Moves s_towerMoves = new(s_tower, m => m.Loop("Idle", 3, t => Pose.Rest.Hips(0, 0.05f * Gait.Sin(t)).HipTurn(0, 360 * t)));

    [FigureFamily]
    static Figure? Helper(CharacterAsset asset) => asset switch
    {
        CharacterAsset.Piranha => new(s_fish, b => Piranha(b, Dye.Of("4a8ac8", "f0685a", "2a4a86", "2f6fb0", "ffe27a")), s_fishMoves) { Shadow = 0.7f },
        CharacterAsset.PiranhaGold => new(s_fish, b => Piranha(b, Dye.Of("f7a832", "fff0b8", "c86a1a", "f2c84a", "fff2a0")), s_fishMoves) { Shadow = 0.7f },
        CharacterAsset.ShadowTentacle => new(s_tentacle, Tentacle, s_tentacleMoves),
        CharacterAsset.SolarSentry => new(s_sun, Sentry, s_sunMoves) { Shadow = 0.9f, Muzzle = ("Hip", new(0, 0, 0.5f)) },
        CharacterAsset.TowerFire or CharacterAsset.TowerFrost or CharacterAsset.TowerVoid => new(s_tower, b => Tower(b, Dye.For(asset, Dye.Fire)), s_towerMoves) { Shadow = 1.9f, Muzzle = ("Hip", new(0, 0.2f, 0)), Finish = (figure, _) => figure.Get<ClipPlayer>()!.Play("Idle") },
        _ => null,
    };

    static MeshBuilder Piranha(MeshBuilder b, Dye dye)
    {
        var rig = s_fish.Rig;
        b.On(rig, "Hip").IsRound = true;
        b.Paint(dye.Skin).Ball(new(0, 0.04f, 0), new(0.2f, 0.25f, 0.32f), 9, 7);
        b.IsRound = false;
        b.Paint(Color.Hex("4a1030")).Ball(new(0, -0.05f, 0.17f), new(0.14f, 0.07f, 0.15f), 7, 4);
        b.On(rig, "Jaw").Paint(dye.Light).Box(new(0, -0.09f, 0.12f), new(0.3f, 0.1f, 0.34f), 1.05f, 0.03f).Paint(Color.White, 0.3f);
        for (var i = -2; i <= 2; i++) b.Spike(new(0.058f * i, -0.05f, 0.27f), new(0.06f * i, 0.08f, 0.29f), 0.03f, 4);
        b.On(rig, "Hip", new(0, 0.24f, -0.04f), new(0, 90, 0)).Paint(dye.Dark).Plate(0.05f, 0.02f, new(0.16f, -0.04f), new(-0.16f, -0.06f), new(-0.22f, 0.14f), new(0, 0.18f));
        b.Paint(dye.Skin).Tube(rig, 6, ("Tail_1", new(0, 0.02f, 0.08f), 0.16f), ("Tail_1", 0.1f), ("Tail_2", 0.04f)).On(rig, "Tail_2", default, new(0, 90, 0)).Paint(dye.Dark).Plate(0.04f, 0.02f, new(0.04f, 0), new(-0.2f, -0.2f), new(-0.14f, 0), new(-0.2f, 0.2f));
        return b.Pair((way, side) =>
        {
            b.On(rig, "Hip").Eye(new(0.13f * way, 0.13f, 0.2f), 0.075f, Color.Clear, dye.Eye, 1.05f, 40, 0.6f).On(rig, "Hip", new(0.135f * way, 0.21f, 0.2f), new(-16, 34 * way, 24 * way)).Paint(dye.Dark).Box(default, new(0.15f, 0.045f, 0.07f));
            b.On(rig, $"Fin_{side}", default, new(60, 0, -20 * way)).Paint(dye.Dark).Plate(0.03f, 0.015f, way > 0 ? [new(-0.02f, -0.05f), new(0, 0.07f), new(0.2f, 0.04f), new(0.17f, -0.1f)] : [new(-0.17f, -0.1f), new(-0.2f, 0.04f), new(0, 0.07f), new(0.02f, -0.05f)]);
        });
    }

    static MeshBuilder Tentacle(MeshBuilder b)
    {
        var rig = s_tentacle.Rig;
        Color skin = Color.Hex("4a2f7c"), light = Color.Hex("d79cf5");
        b.On(rig, "Root").Paint(Color.Hex("1a1030")).Lathe(9, (0.46f, 0.005f), (0.42f, 0.05f), (0.2f, 0.07f)).Paint(Color.Hex("a35cf5"), 0.8f).Lathe(9, (0.5f, 0.003f), (0.48f, 0.03f));
        b.IsRound = true;
        b.Paint(skin, 0.08f).Tube(rig, 8, ("Hip", new(0, -0.06f, 0), 0.3f), ("Hip", new(0, 0.08f, 0), 0.24f), ("Arm_1", 0.21f), ("Arm_2", 0.18f), ("Arm_3", 0.145f), ("Arm_4", 0.11f), ("Arm_5", 0.075f), ("Arm_5", new(0, 0.2f, 0.05f), 0.03f));
        b.IsRound = false;
        for (var i = 0; i <= 5; i++)
            foreach (var way in (ReadOnlySpan<int>)[1, -1])
                b.On(rig, i == 0 ? "Hip" : $"Arm_{i}", new(0.08f * way * (1 - i * 0.13f), 0.12f, 0.2f - i * 0.031f)).Paint(light, 0.4f).Ball(default, new Vector3(0.055f, 0.05f, 0.03f) * (1 - i * 0.1f), 6, 3);
        b.On(rig, "Arm_4", new(0, 0.02f, 0));
        return b.Eye(new(0, 0, 0.1f), 0.1f, Color.Hex("d65cff"), Color.Hex("ffd0ff"), 1, 0, 0.7f);
    }

    static MeshBuilder Sentry(MeshBuilder b)
    {
        var rig = s_sun.Rig;
        b.On(rig, "Hip").IsRound = true;
        b.Paint(Color.Hex("ffc23a"), 0.55f).Ball(default, new(0.3f, 0.3f, 0.22f), 10, 7);
        b.IsRound = false;
        b.Paint(s_gold.Shade(-0.25f)).At(rig.PlaceOf("Hip"), new(90, 0, 0)).Lathe(12, (0.34f, -0.05f), (0.36f, 0), (0.34f, 0.05f));
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            b.On(rig, "Rays").Paint(i % 2 == 0 ? Color.Hex("ff8a1f") : Color.Hex("ffe066"), 0.8f).Spike(new(sin * 0.35f, cos * 0.35f, 0), new Vector3(sin, cos, 0) * (i % 2 == 0 ? 0.62f : 0.52f), 0.09f, 4);
        }
        // A stern little face.
        b.On(rig, "Hip").Eye(new(0.1f, 0.04f, 0.18f), 0.065f, Color.Clear, outward: 10).Eye(new(-0.1f, 0.04f, 0.18f), 0.065f, Color.Clear, outward: 10).Paint(Color.Hex("a84a14")).Box(new(0, -0.1f, 0.2f), new(0.13f, 0.03f, 0.04f));
        return b.Pair((way, _) => b.On(rig, "Hip", new(0.1f * way, 0.13f, 0.2f), new(0, 0, 18 * way)).Box(default, new(0.15f, 0.035f, 0.06f)));
    }

    static MeshBuilder Tower(MeshBuilder b, Dye dye)
    {
        var rig = s_tower.Rig;
        Color stone = Color.Lerp(Color.Hex("7a7890"), dye.Dark, 0.35f);
        b.On(rig, "Root").Paint(stone).Lathe(8, (0.62f, 0), (0.6f, 0.14f), (0.46f, 0.22f), (0.38f, 0.72f), (0.46f, 0.8f), (0.46f, 0.9f));
        b.Paint(dye.Skin, 0.5f).Lathe(8, (0.405f, 0.42f), (0.4f, 0.5f));
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4 + MathF.PI / 4);
            b.On(rig, "Root").Paint(stone.Shade(0.1f)).Bar(new(sin * 0.42f, 0.84f, cos * 0.42f), new(sin * 0.5f, 1.12f, cos * 0.5f), 0.09f, 0.07f, 5).Spike(new(sin * 0.5f, 1.1f, cos * 0.5f), new(sin * 0.3f, 1.4f, cos * 0.3f), 0.07f, 5);
        }
        b.On(rig, "Hip").Paint(dye.Light, 0.7f).Lathe(6, (0, -0.24f), (0.2f, 0.02f), (0.14f, 0.22f), (0, 0.42f));
        return dye.Grow(b.At(rig.PlaceOf("Hip") + new Vector3(0, 0.3f, 0)), 0.4f);
    }
}
