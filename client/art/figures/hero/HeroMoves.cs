using Engine;

namespace View;

/// <summary>All that the hero can do, with every weapon.</summary>
static partial class HeroMoves
{
    public static readonly Moves All = new(HeroBody.Body, Write, @"Armature|");

    /// <summary>Weapon low and ready, knees soft, left foot ahead.</summary>
    static readonly Pose Ready = Pose.Rest.Hips(0, -0.05f).HipTurn(0, 14).Spine(8, 8).Look(-6, -20)
        .FootRight(0.06f, 0, -0.09f, 0, 24).FootLeft(0.06f, 0, 0.12f, 0, 6)
        .Right(42, -42, 0.74f).AimRight(-8, 48).Left(36, -52, 0.72f).AimLeft(-10, 30);

    static void Write(Moves m)
    {
        m.Loop("Idle", 1.7f, (0, Ready), (0.5f, Ready.Hips(0, -0.075f).Spine(11, 9).Look(-8, -18, 3).Right(44, -45, 0.72f).AimRight(-6, 44).Left(38, -55, 0.7f)));
        m.Loop("RunSword", 0.58f, t => Gait.Run(t, Pose.Rest).SwingLeft(t).SwingRight(t, 0.4f, 0.7f, 0.55f).AimRight(20, 30));
        m.Once("AttackSword1", 0.5f,
            (0, Ready),
            (0.26f, Ready.Hips(0, -0.08f, -0.04f).HipTurn(0, 24).Spine(-4, 42, 4).Look(0, -55).Right(95, 48, 0.75f).AimRight(135, 50).Left(20, -20, 0.8f)),
            (0.42f, Ready.Hips(0, -0.09f, 0.12f).HipTurn(8, -18).Spine(20, -40, -6).Look(-12, 44).Right(-30, -14, 0.98f).AimRight(-55, -12).Left(80, -50, 0.7f).FootLeft(0.05f, 0, 0.24f)),
            (0.58f, Ready.Hips(0, -0.1f, 0.12f).HipTurn(8, -22).Spine(22, -46, -6).Look(-12, 50).Right(-48, -30, 0.85f).AimRight(-110, -20).Left(84, -50, 0.7f).FootLeft(0.05f, 0, 0.24f)),
            (1, Ready));
    }
}
