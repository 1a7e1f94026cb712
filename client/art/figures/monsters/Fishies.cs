using System.Numerics;
using Engine;
using GameLogic;
using static View.Stances;

namespace View;

/// <summary>Fish that learnt to walk before they learnt manners: a mouth on two legs. The big ones swallow a hero whole.</summary>
static class Fishies
{
    static readonly Dye s_own = Dye.Of("3fa89c", "f5e0b0", "2a6a7c", "f0843c", "fff2b0");
    static readonly Dye s_shark = Dye.Of("7a90b0", "e8f0f8", "4a5a80", "5a6a90", "fff2b0");

    static readonly Body s_body = Body.Biped(0.6f, 0.6f, 0.95f, 1.12f, 1, rig => rig
        .Bone("Jaw", "Head", new(0, 0.1f, -0.06f)).Bone("Fin", "Head", new(0, 0.5f, -0.14f)).Bone("Tail_1", "Hip", new(0, 0.06f, -0.24f)).Bone("Tail_2", "Tail_1", new(0, 0, -0.26f))) with
    {
        Chains = [new(Part.Tail, 0.06f, "Tail_1", "Tail_2"), new(Part.Ears, 0.04f, "Fin")],
    };

    static readonly Moves s_moves = new(s_body, Write);

    [FigureFamily]
    static Figure? Fishy(CharacterAsset asset)
    {
        var name = asset.ToString();
        if (!name.StartsWith("Fishy")) return null;
        var isElite = name.Contains("Elite") || name.Contains("Shark");
        var dye = name.Contains("Shark") ? s_shark : Dye.For(asset, s_own);
        return new(s_body, b => Carve(b, name, dye, isElite), s_moves)
        {
            Scale = name.Contains("Boss") ? 1.5f : isElite ? 1.35f : 0.88f, Muzzle = ("Jaw", new(0, 0.1f, 0.5f)),
            Finish = isElite ? null : (_, skeleton) => Figures.Hold(skeleton, "WeaponPrimary", Tools.Trident(dye)),
        };
    }

    static MeshBuilder Carve(MeshBuilder b, string name, Dye dye, bool isElite)
    {
        var rig = s_body.Rig;
        var (isShark, isPlain) = (name.Contains("Shark"), dye.Element == ElementType.NONE);
        var wide = isElite ? 0.46f : 0.38f;
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 9, ("Hip", new(0, -0.12f, 0), wide * 0.66f), ("Hip", new(0, 0.04f, 0), wide * 0.84f), ("UpperBack", new(0, 0, 0), wide * 0.95f), ("UpperBack", new(0, 0.14f, 0), wide * 0.86f));
        b.On(rig, "LowerBack", new(0, 0.02f, wide * 0.42f)).Paint(dye.Light, dye.Glow).Ball(default, new(wide * 0.7f, 0.27f, wide * 0.5f), 8, 5);
        b.On(rig, "Head").IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Ball(new(0, 0.28f, -0.02f), new(wide, 0.27f, wide * 0.98f), 11, 7);
        b.IsRound = false;
        // Behind the lips there is only dark.
        b.Paint(Color.Hex("4a1030")).Ball(new(0, 0.12f, 0.1f), new(wide * 0.92f, 0.12f, wide * 0.86f), 9, 4);
        b.On(rig, "Jaw").Paint(dye.Light, dye.Glow).Lathe(10, (wide * 0.7f, -0.12f), (wide * 0.98f, -0.02f), (wide * 1.02f, 0.03f));
        for (var i = -3; i <= 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 0.36f);
            var rim = new Vector3(sin * wide * 0.92f, 0, cos * wide * 0.92f);
            b.On(rig, "Jaw").Paint(Color.White, 0.2f).Spike(rim + new Vector3(0, 0.02f, 0), rim * 0.97f + new Vector3(0, isElite ? 0.16f : 0.12f, 0), 0.045f, 4);
            if (isElite && i % 2 != 0) b.On(rig, "Head").Spike(rim * 0.98f + new Vector3(0, 0.22f, 0), rim * 0.98f + new Vector3(0, 0.08f, 0), 0.045f, 4);
        }
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
            b.On(rig, "Head").Eye(new(wide * 0.62f * way, 0.4f, wide * 0.62f), isShark ? 0.07f : 0.125f, isPlain ? Color.Hex("e8a03c") : dye.Dark, isPlain ? null : dye.Eye, 1.05f, 34, isPlain ? 0 : 0.8f);
        // Fins: one like a sail, two like hands.
        b.On(rig, "Fin", default, new(0, 90, 0)).Paint(isShark ? dye.Skin : dye.Trim, dye.Glow);
        if (isShark) b.Plate(0.1f, 0.05f, new(0.2f, -0.06f), new(-0.16f, -0.06f), new(-0.28f, 0.34f));
        else b.Plate(0.07f, 0.03f, new(0.24f, -0.04f), new(-0.2f, -0.08f), new(-0.3f, 0.16f), new(-0.16f, 0.14f), new(-0.08f, 0.3f), new(0.04f, 0.2f), new(0.16f, 0.24f));
        b.Pair((way, side) =>
        {
            b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ($"Arm_{side}_001", new(-0.06f * way, 0, 0), 0.1f), ($"Arm_{side}_001", 0.11f), ($"Arm_{side}_002", 0.085f), ($"Hand_{side}_001", 0.08f));
            b.Paint(dye.Light, dye.Glow).Fist(rig, side, isElite ? 0.16f : 0.13f);
            b.On(rig, $"Arm_{side}_002", new(0.03f * way, -0.06f, -0.05f), new(0, 90, 0)).Paint(dye.Trim, dye.Glow).Plate(0.05f, 0.02f, new(-0.02f, 0.12f), new(0.04f, -0.12f), new(0.2f, 0.06f));
            b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ($"Leg_{side}_001", 0.13f), ($"Leg_{side}_002", 0.09f), ($"Foot_{side}_001", 0.07f));
            b.On(rig, $"Foot_{side}_001", new(0, -0.07f, 0)).Paint(dye.Trim, dye.Glow).Box(new(0, 0, 0.1f), new(0.3f, 0.07f, 0.4f), 0.86f, 0.02f);
        });
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 6, ("Tail_1", new(0, 0, 0.1f), 0.2f), ("Tail_1", new(0, 0, -0.1f), 0.12f), ("Tail_2", 0.06f));
        b.On(rig, "Tail_2", default, new(0, 90, 0)).Paint(isShark ? dye.Skin : dye.Trim, dye.Glow).Plate(0.06f, 0.03f, new(0.02f, 0), new(-0.26f, -0.24f), new(-0.18f, 0), new(-0.26f, 0.26f));
        if (name.Contains("Boss")) Bats.Crown(b.On(rig, "Head", new(0, 0.52f, 0.1f), new(8, 0, 8)), 0.17f);
        return dye.Grow(b.On(rig, "UpperBack", new(0, 0.12f, -wide * 0.9f), new(-56, 0, 0)), 0.26f);
    }

    static void Write(Moves m)
    {
        var stance = Ready.Spine(4, 4).Look(0, -12).Right(50, -34, 0.8f).AimRight(10, 84).Left(54, -40, 0.8f).Jaw(4);
        m.Loop("Idle", 1.3f, (0, stance), (0.5f, stance.Hips(0, -0.08f).Spine(8, 6).Jaw(16).Tail(8, 14)), (1, stance.Tail(0, -4)));
        m.Loop("Run", 0.5f, t => Waddle(t, 0.26f, 14));
        m.Loop("Run2", 0.46f, t => Waddle(t, 0.32f, 24).Jaw(34).Hands(30, 10 + 10 * Gait.Sin(2 * t), 0.95f));
        m.Loop("Panic", 0.34f, t => Waddle(t, 0.28f, -6).RightAt(0.5f, 0.9f, 0.4f * Gait.Sin(2 * t)).LeftAt(0.5f, 0.9f, -0.4f * Gait.Sin(2 * t)).Jaw(40));
        var breathing = stance.Hips(0, -0.1f, 0.06f).Spine(10).Look(-14).Hands(100, -30, 0.86f).Jaw(44);
        m.Loop("FlameBreath", 0.3f, (0, breathing), (0.5f, breathing.Spine(13, 4).Look(-16, -4).Jaw(50)));
        m.Blow("Attack", 0.55f, stance, DrawnRight.Right(104, 0, 0.7f).AimRight(-30, 20).Left(0, 0, 0.8f).Jaw(24), StruckLeft.Right(-4, 4, 1).AimRight(30, 14).Left(90, -30, 0.8f).Jaw(2), StruckLeft.Right(0, -4, 0.9f).AimRight(28, 8).Left(90, -30, 0.8f));
        m.Blow("Attack2", 0.55f, stance, DrawnLeft.Right(-40, 10, 0.7f).AimRight(-110, 30).Left(80, -10, 0.8f).Jaw(24), StruckRight.Right(30, -4, 1).AimRight(40, 6).Jaw(2), StruckRight.Right(76, 0, 0.94f).AimRight(110, 16));
        // Why use hands with such a mouth?
        m.Blow("Attack3", 0.55f, stance, Reared.Hands(100, -20, 0.9f).Look(-26).Jaw(56), Bowed.Hands(100, 10, 0.9f).Look(-20).Jaw(0), Bowed.Hands(100, 0, 0.9f).Look(-16).Jaw(10));
        m.Once("EatLunge", 0.7f, (0, stance), (0.3f, stance.Hips(0, -0.18f, -0.12f).Squash(0.08f).Spine(-14).Look(-24).Hands(110, -20, 0.9f).Jaw(66)), (0.46f, stance.At(0, 0.2f, 0.1f).Squash(-0.08f).Turned(24).Look(-14).Hands(10, 20, 1).Jaw(70).FootRight(0, 0.06f, -0.2f, 50).FootLeft(0, 0.06f, -0.16f, 50)), (0.56f, Bowed.Look(-6).Hands(10, -10, 0.9f).Jaw(0)), (0.72f, stance.Squash(0.1f).Spine(-14).Look(-10).Hands(40, -50, 0.6f).Jaw(2)), (1, stance));
        m.Once("EatPunch", 0.6f, (0, stance), (0.3f, stance.Squash(0.08f).Spine(-10).Hands(50, -20, 0.6f)), (0.44f, stance.Hips(0, -0.1f, 0.12f).Squash(-0.06f).Spine(30).Look(-20).Hands(20, -10, 0.98f).Jaw(66)), (0.7f, stance.Spine(16).Jaw(40)), (1, stance));
        m.Once("EatPunched", 0.4f, (0, stance), (0.3f, stance.At(0, 0.06f).Squash(0.16f).Spine(-8, 14).Hands(60, -10, 0.7f)), (0.6f, stance.Squash(-0.1f).Spine(-8, -14).Jaw(10)), (1, stance));
        m.Hold("tpose", 1, (0, stance), (1, stance));
        m.Once("Cast", 0.6f, (0, stance), (0.3f, stance.Hips(0, -0.14f).Spine(20).Hands(10, -60, 0.7f)), (0.46f, stance.Spine(-16).Look(-6).Hands(50, 60, 1).AimRight(30, 96).Jaw(46)), (0.72f, stance.Spine(-14).Hands(54, 56, 1).AimRight(30, 96).Jaw(40)), (1, stance));
        m.Once("FlameBreathCast", 0.5f, (0, stance), (0.6f, Reared.Squash(-0.05f).Spine(-22).Look(-8).Hands(70, -20, 0.8f).Jaw(10)), (1, breathing));
        m.Blow("Punch", 0.6f, stance, DrawnRight.Hips(0, -0.14f, -0.1f).Right(110, 10, 0.8f).AimRight(100, 70).Left(0, 0, 0.8f), StruckLeft.Hips(0, -0.12f, 0.2f).Right(-6, 6, 1).AimRight(-6, 40).Left(90, -30, 0.8f), StruckLeft.Right(-20, 0, 0.9f).AimRight(-20, 40).Left(90, -30, 0.8f));
        m.Blow("IceBlastCast", 0.6f, stance, stance.Hips(0, -0.16f).Spine(26).Hands(-10, -40, 0.5f), stance.At(0, 0.06f).Spine(-8).Look(-4).Hands(76, 10, 1).Jaw(44), stance.Spine(-6).Hands(80, 0, 1).Jaw(30));
        m.Flinch("Flinch", stance);
        m.Drop("Spawn", 0.8f, stance);
        m.Fall("Death", 1, stance);
    }

    /// <summary>Feet like flippers make for a wide gait.</summary>
    static Pose Waddle(float t, float stride, float lean) => Gait.Run(t, Pose.Rest, stride, 0.2f, 0.05f, lean, 14).Spine(lean * 0.4f, 14 * Gait.Cos(t), -12 * Gait.Sin(t)).SwingRight(t, 0.4f, 0.85f, 0.7f).SwingLeft(t, 0.5f, 0.85f, 0.7f).AimRight(10, 76).Tail(4, 26 * Gait.Cos(t)).Jaw(8 + 8 * Gait.Sin(2 * t)).Ears(0, 0, 10 * Gait.Sin(t));
}
