using System.Numerics;
using Engine;
using GameLogic;
using static View.Stances;

namespace View;

/// <summary>Crows of a dark order, in robes that are too long, with lanterns that never go out.</summary>
static class Cravens
{
    static readonly Dye s_own = Dye.Of("4a4468", "e8a03c", "6a3c8c", "f0e6cc", "ffe27a");
    static readonly Color s_gold = Color.Hex("f2b632");

    static readonly Body s_body = Body.Biped(0.8f, 1, 1.08f, 0.86f, 0.8f, rig => rig.Bone("Jaw", "Head", new(0, 0.2f, 0.24f)).Bone("Tail", "Hip", new(0, 0, -0.2f)).Bone("Robe", "Hip", new(0, -0.06f, 0))) with
    {
        Chains = [new(Part.Tail, 0.04f, "Tail"), new(Part.Ears, 0.05f, "Robe")],
    };

    static readonly Moves s_moves = new(s_body, Write);

    [FigureFamily]
    static Figure? Craven(CharacterAsset asset)
    {
        var name = asset.ToString();
        if (!name.StartsWith("Craven")) return null;
        var dye = Dye.For(asset, s_own);
        return new(s_body, b => Carve(b, asset, name, dye), s_moves)
        {
            Scale = name.Contains("Enforcer") ? 1.22f : name.Contains("Boss") ? 1.12f : 1,
            Muzzle = ("Jaw", new(0, 0, 0.4f)),
            Finish = (_, skeleton) => Arm(skeleton, asset, name, dye),
        };
    }

    static void Arm(Skeleton skeleton, CharacterAsset asset, string name, Dye dye)
    {
        Mesh[] right = name switch
        {
            _ when name.Contains("Enforcer") => [Tools.Hammer(dye), Tools.Axe(dye)],
            _ when name.Contains("Mobster") => [Tools.Sword(dye), Tools.Club(dye), Tools.Cleaver(dye)],
            _ when asset is CharacterAsset.CravenReaper or CharacterAsset.CravenFrostBoss3 => [Tools.Scythe(dye)],
            _ when name.Contains("Vandal") => [],
            _ => [Tools.Staff(dye)],
        };
        foreach (var mesh in right) Figures.Hold(skeleton, "WeaponPrimary", mesh).ActiveSelf = mesh == right[0];
        if (name.Contains("Vandal") || name.Contains("Boss2")) Figures.Hold(skeleton, "WeaponOffhand", Tools.Lantern(dye));
    }

    static MeshBuilder Carve(MeshBuilder b, CharacterAsset asset, string name, Dye dye)
    {
        var rig = s_body.Rig;
        var isPlain = dye.Element == ElementType.NONE;
        Color robe = dye.Dark, feathers = isPlain ? dye.Skin : Color.Lerp(Color.Hex("3a3450"), dye.Skin, 0.45f), beak = isPlain ? s_gold : dye.Light;
        b.Paint(robe).Tube(rig, 9, ("Robe", new(0, -0.27f, 0.01f), 0.36f), ("Robe", new(0, -0.05f, 0), 0.25f), ("LowerBack", new(0, 0.02f, 0), 0.22f, 0.9f), ("UpperBack", new(0, 0, 0), 0.25f, 0.85f), ("UpperBack", new(0, 0.12f, 0), 0.14f));
        b.Paint(dye.Skin, dye.Glow + 0.05f).Tube(rig, 9, ("Robe", new(0, -0.29f, 0.01f), 0.37f), ("Robe", new(0, -0.22f, 0.01f), 0.345f));
        b.On(rig, "LowerBack", new(0, -0.02f, 0)).Paint(beak).Lathe(8, (0.235f, -0.03f), (0.235f, 0.03f));
        // A ruff of feathers where other orders wear a collar.
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            b.On(rig, "UpperBack", new(0, 0.12f, 0)).Paint(i % 2 == 0 ? feathers : feathers.Shade(0.12f)).Spike(new(sin * 0.1f, 0.04f, cos * 0.1f), new(sin * 0.33f, -0.08f, cos * 0.31f), 0.085f, 4);
        }
        b.Pair((way, side) =>
        {
            b.Paint(robe.Shade(0.06f)).Tube(rig, 6, ($"Arm_{side}_001", new(-0.05f * way, 0.03f, 0), 0.08f), ($"Arm_{side}_001", 0.1f), ($"Arm_{side}_002", 0.11f), ($"Hand_{side}_001", new(0, 0.06f, 0), 0.15f));
            b.Paint(feathers).Fist(rig, side, 0.11f);
            for (var i = -1; i <= 1; i++) b.On(rig, $"Hand_{side}_001", new(0.03f * way, -0.06f, 0.06f * i)).Spike(default, new(0.1f * way, -0.2f, 0.09f * i), 0.045f, 4);
            b.Paint(beak.Shade(-0.1f)).Tube(rig, 5, ($"Leg_{side}_001", 0.05f), ($"Leg_{side}_002", 0.045f), ($"Foot_{side}_001", 0.045f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.07f, 0));
            foreach (var x in (ReadOnlySpan<float>)[-0.09f, 0, 0.09f]) b.Spike(new(x * 0.2f, 0, -0.02f), new(x, -0.02f, 0.22f), 0.045f, 4);
        });
        for (var i = -1; i <= 1; i++) b.On(rig, "Tail", new(0.07f * i, 0, 0)).Paint(feathers.Shade(0.06f * i)).Spike(default, new(0.1f * i, -0.22f, -0.26f), 0.08f, 4);

        var eye = isPlain ? Color.Hex("fff2b0") : dye.Eye;
        b.On(rig, "Head").IsRound = true;
        b.Paint(feathers, dye.Glow).Ball(new(0, 0.24f, 0), new(0.28f, 0.28f, 0.28f), 9, 7);
        b.IsRound = false;
        b.Paint(beak, 0.08f).Bar(new(0, 0.24f, 0.2f), new(0, 0.2f, 0.44f), 0.12f, 0.065f, 5).Spike(new(0, 0.205f, 0.43f), new(0, 0.08f, 0.6f), 0.066f, 5);
        b.On(rig, "Jaw").Paint(beak.Shade(-0.2f)).Spike(new(0, -0.07f, -0.06f), new(0, -0.09f, 0.22f), 0.08f, 5);
        b.On(rig, "Head");
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Eye(new(0.14f * way, 0.3f, 0.21f), 0.085f, Color.Clear, eye, 1.05f, 30, isPlain ? 0.5f : 0.9f);

        if (name.Contains("Priest") || asset == CharacterAsset.CravenFrostBoss) return Mitre(b, rig, robe, beak, dye);
        if (name.Contains("Boss3")) return Bats.Crown(b.On(rig, "Head", new(0, 0.46f, -0.02f), new(-8, 0, 6)), 0.19f);
        if (name.Contains("Enforcer"))
        {
            // A bucket of iron with a slit, and a plate on each shoulder.
            b.On(rig, "Head", new(0, 0.3f, -0.02f), new(-12, 0, 0)).Paint(Color.Hex("6a7088")).Lathe(8, (0.32f, 0.02f), (0.31f, 0.16f), (0.2f, 0.26f), (0, 0.28f)).Paint(beak).Lathe(8, (0.33f, 0.02f), (0.33f, 0.06f));
            return b.Pair((way, side) => b.On(rig, $"Arm_{side}_001", new(0.02f * way, 0.05f, 0), new(0, 0, -20 * way)).Paint(Color.Hex("6a7088")).Lathe(7, (0.19f, -0.08f), (0.16f, 0.03f), (0, 0.09f)).Paint(beak).Spike(new(0, 0.06f, 0), new(0.02f * way, 0.22f, 0), 0.05f, 4));
        }
        // A pointed hood that hangs over behind.
        b.On(rig, "Head", new(0, 0.26f, -0.05f), new(-16, 0, 0)).Paint(robe.Shade(0.05f)).Lathe(8, (0.31f, -0.04f), (0.32f, 0.12f), (0.23f, 0.24f), (0.09f, 0.34f)).Spike(new(0, 0.3f, 0), new(0, 0.36f, -0.32f), 0.12f, 5);
        if (name.Contains("Boss2")) b.Paint(Color.Hex("e8f4ff")).Lathe(8, (0.33f, 0.06f), (0.33f, 0.11f));
        return asset == CharacterAsset.CravenReaper ? b.Paint(Color.Hex("f0e6cc")).Box(new(0, 0.14f, 0.3f), new(0.3f, 0.12f, 0.05f), 0.8f, 0.02f) : dye.Grow(b.On(rig, "UpperBack", new(0, 0.1f, -0.22f), new(-50, 0, 0)), 0.3f);
    }

    static MeshBuilder Mitre(MeshBuilder b, Rig rig, Color cloth, Color trim, Dye dye)
    {
        b.On(rig, "Head", new(0, 0.42f, -0.02f), new(-8, 0, 0)).Paint(cloth.Shade(0.12f)).Plate(0.34f, 0.12f, new(-0.24f, -0.02f), new(-0.27f, 0.2f), new(0, 0.52f), new(0.27f, 0.2f), new(0.24f, -0.02f));
        b.Paint(trim, 0.1f).Box(new(0, 0.2f, 0), new(0.07f, 0.36f, 0.37f), 0.6f, 0.01f).Lathe(8, (0.25f, -0.04f), (0.26f, 0.03f));
        return b.Paint(dye.Eye, 0.8f).Ball(new(0, 0.17f, 0.18f), new(0.055f, 0.07f, 0.04f), 6, 3);
    }

    static void Write(Moves m)
    {
        var stance = Ready.Spine(14, 6).Look(-10, -14).Right(44, -34, 0.74f).AimRight(16, 84).Left(40, -30, 0.62f).AimLeft(0, 90);
        // A crow never holds its head still.
        m.Loop("Idle", 2.2f, (0, stance), (0.18f, stance.Look(-12, 20, 16)), (0.3f, stance.Look(-12, 22, 16)), (0.36f, stance.Look(-8, -30, -10).Spine(17, 4)), (0.6f, stance.Look(-8, -32, -12).Spine(16, 4)), (0.68f, stance.Look(-20, -10).Jaw(18)), (0.78f, stance.Look(-4, -10)));
        m.Loop("Run", 0.54f, t => Gait.Run(t, Pose.Rest, 0.32f, 0.26f, 0.08f, 18, 12).SwingLeft(t, 0.6f, 0.8f, 0.7f).Right(44, -30 + 8 * Gait.Sin(t), 0.74f).AimRight(16, 70 + 8 * Gait.Cos(2 * t)).Tail(16 * Gait.Sin(2 * t)).Ears(-10 + 8 * Gait.Sin(2 * t)));
        var casting = stance.Hips(0, -0.08f, 0.05f).Spine(6).Look(-6).Right(-4, 10, 0.98f).AimRight(0, 60).Left(-6, 4, 0.95f).Jaw(30);
        m.Loop("Beam", 0.36f, (0, casting), (0.5f, casting.Hips(0, -0.09f, 0.02f).Spine(3, 3).Jaw(38)));
        m.Blow("Attack", 0.55f, stance, DrawnRight.Right(84, 60, 0.8f).AimRight(110, 90).Left(10, -10, 0.8f).Jaw(30), StruckLeft.Right(-20, -10, 0.98f).AimRight(-36, 10).Left(90, -30, 0.8f), StruckLeft.Right(-44, -24, 0.88f).AimRight(-100, 0).Left(94, -30, 0.8f));
        m.Blow("Attack2", 0.55f, stance, DrawnLeft.Right(-50, 20, 0.7f).AimRight(-120, 40).Left(70, -20, 0.8f).Jaw(30), StruckRight.Right(34, 0, 0.98f).AimRight(54, 10), StruckRight.Right(80, 6, 0.92f).AimRight(120, 20));
        m.Blow("Throw", 0.6f, stance, DrawnLeft.Mirrored().Left(60, 100, 0.85f).AimLeft(0, 90).Right(0, -10, 0.8f), StruckRight.Left(-6, 20, 1).AimLeft(0, 60).Right(90, -30, 0.8f).Jaw(36), StruckRight.Left(-24, -30, 0.9f).AimLeft(0, 20).Right(96, -30, 0.8f));
        m.Blow("Cleave", 0.9f, stance, DrawnRight.Turned(0, 20).Hips(0, -0.14f, -0.1f).Right(110, 20, 0.95f).AimRight(140, 30).Left(-30, 0, 0.8f), StruckLeft.Turned(0, -40).Hips(0, -0.14f, 0.16f).Right(0, -6, 1).AimRight(-10, 4).Jaw(40), StruckLeft.Turned(0, -60).Spine(18, -60).Right(-50, -14, 0.95f).AimRight(-110, 4), 0.36f, 0.48f);
        m.Once("Dive", 0.6f, (0, stance), (0.2f, stance.Hips(0, -0.2f).Squash(0.08f).Spine(34).Hands(100, -30, 0.9f)), (0.4f, stance.At(0, 0.4f).Turned(50).Spine(-8).Look(-36).Hands(104, 8, 1).Jaw(40).Tail(-40).FootRight(0.02f, 0.14f, -0.3f, 60).FootLeft(0.02f, 0.14f, -0.3f, 60)), (0.7f, stance.At(0, 0.12f).Turned(62).Look(-44).Hands(110, 0, 1).Tail(-40).FootRight(0.02f, 0.1f, -0.34f, 60).FootLeft(0.02f, 0.1f, -0.34f, 60)), (0.85f, Bowed.Squash(0.1f).Hands(80, -20, 0.95f)), (1, stance));
        m.Flinch("Flinch", stance);
        m.Once("Jump", 0.7f, (0, stance.Hips(0, -0.18f).Squash(0.08f).Spine(24)), (0.2f, stance.At(0, 0.2f).Squash(-0.1f).Hands(86, 40, 1)), (0.4f, stance.At(0, 0.3f).Hands(86, -34, 1).FootRight(0.02f, 0.14f, -0.06f, 50).FootLeft(0.02f, 0.18f, 0, 40)), (0.6f, stance.At(0, 0.34f).Hands(86, 40, 1).FootRight(0.02f, 0.14f, -0.06f, 50).FootLeft(0.02f, 0.18f, 0, 40)), (0.84f, stance.Hips(0, -0.2f).Squash(0.1f).Hands(80, -30, 0.95f)), (1, stance));
        m.Once("Cast", 0.6f, (0, stance), (0.3f, stance.Hips(0, -0.14f).Spine(28).Hands(20, -50, 0.6f)), (0.46f, Reared.Hands(40, 70, 1).AimRight(20, 96).Jaw(44)), (0.72f, Reared.Hands(46, 64, 0.98f).AimRight(20, 94).Jaw(40)), (1, stance));
        m.Drop("Spawn", 0.9f, stance.Hands(80, 10, 0.98f));
        m.Fall("Death", 1.1f, stance);
    }
}
