/*
 * Builds the hero's animation clips in code, out of poses written as numbers. All hands Write to a
 * Moves object, and Write passes that object through one group after another, which add named
 * clips with calls such as Breathe, Loop, Blow and Once. The guards Easy, Shaft, Boxer, Gunner and
 * Cannoneer are starting points: clips chain changes onto them and use them again bare, so a chain
 * has to leave its source as it was. Key times are shares of a clip from 0 to 1, whatever its
 * length. Ready, DrawnRight, StruckLeft and their like come in through the static using.
 */
using static View.Stances;

namespace View;

/// <summary>All that the hero can do, with every weapon. Blows land at two fifths of their clip.</summary>
static partial class HeroMoves
{
    /// <summary>
    /// Static fields are set from top to bottom, so the guards below are still unset while this
    /// constructor runs. Write reads them and therefore has to be called later, once the type is
    /// initialised; called from within the constructor, it would build clips from empty guards.
    /// </summary>
    public static readonly Moves All = new(HeroBody.Body, Write, "Armature|");

    /// <summary>At home: weight on one leg, the weapon upright beside him, where even a large one leaves his face free.</summary>
    static readonly Pose Easy = Pose.Rest.Hips(0.03f, -0.015f).HipTurn(0, 6, -3).Spine(1, -6, 4).Look(-2, 4, -3)
        .FootRight(0.03f, 0, -0.02f, 0, 18).FootLeft(0.06f, 0, 0.05f, 0, 20)
        .Right(52, -54, 0.84f).AimRight(120, 74, 70).Left(38, -64, 0.86f).AimLeft(14, 20);

    /// <summary>Both hands on one shaft, held across the body.</summary>
    static readonly Pose Shaft = Ready.Right(24, -44, 0.66f).Left(-8, -30, 0.72f).AimRight(-48, 34);

    /// <summary>
    /// The left fist leads at a reach of 0.66 while the right waits nearer at 0.52. The fist blows
    /// chain their drawn and struck poses onto this guard, so a change here moves the blows as well
    /// as the rest between them.
    /// </summary>
    static readonly Pose Boxer = Ready.Right(8, -18, 0.52f).Left(6, -6, 0.66f).AimRight(10, 70).AimLeft(10, 70).Spine(12, 16);

    /// <summary>
    /// StancePistol starts from this and draws the right arm in, from a reach of 0.78 to 0.62; what
    /// it does not name, such as the left arm and the look, comes from here.
    /// </summary>
    static readonly Pose Gunner = Ready.Right(0, -8, 0.78f).AimRight(-6, 2).Left(26, -52, 0.74f).Spine(4, 4).Look(-2, -12);

    /// <summary>A heavy barrel at the hip, the left hand on top.</summary>
    static readonly Pose Cannoneer = Ready.Hips(0, -0.09f, -0.03f).Right(24, -60, 0.72f).AimRight(-12, 6).Left(-28, -36, 0.8f).Spine(2, 16).Look(-2, -26)
        .FootRight(0.1f, 0, -0.14f, 0, 34).FootLeft(0.09f, 0, 0.14f);

    static void Write(Moves m)
    {
        Stances(m);
        Runs(m);
        Blows(m);
        Shots(m);
        Skills(m);
        Feelings(m);
    }

    /// <summary>
    /// A shorter length means quicker breath: the fighting stances take 1.3 to 1.5, the two idles
    /// with a weapon 2.4. Idle has its last key at 0.8, which leaves a fifth of 5.2, about 1.04,
    /// for the way back to Easy; in that time the hips cross from -0.03 to 0.03, so a later last
    /// key would make the shift of weight a jerk.
    /// </summary>
    static void Stances(Moves m)
    {
        m.Breathe("Stance", 1.3f, Ready);
        m.Breathe("StanceBlunt", 1.4f, Ready.Right(58, 22, 0.62f).AimRight(120, 66).Spine(8, 16).Look(-6, -28), 1.2f);
        m.Breathe("StanceCannon", 1.5f, Cannoneer);
        m.Breathe("StancePistol", 1.3f, Gunner.Right(14, -10, 0.62f).AimRight(-4, 62));
        m.Breathe("IdlePistol", 2.4f, Easy.Right(20, 6, 0.5f).AimRight(20, 86));
        m.Breathe("IdleCannonMenu", 2.4f, Easy.Right(56, 40, 0.45f).AimRight(170, 12).Left(50, -48, 0.6f));
        // He looks round now and then, and shifts his weight.
        m.Loop("Idle", 5.2f, (0, Easy), (0.14f, Easy.Spine(4, -5, 4).Look(-5, 4, -3).Right(54, -58, 0.82f)), (0.28f, Easy), (0.4f, Easy.Spine(3, -16, 4).Look(-3, -34, -4)), (0.52f, Easy.Spine(2, -14, 4).Look(-2, -32, -2)),
            (0.64f, Easy.Hips(-0.03f, -0.02f).HipTurn(0, -4, 3).Spine(3, 12, -4).Look(-4, 30, 4)), (0.8f, Easy.Hips(-0.03f, -0.015f).HipTurn(0, -4, 3).Spine(1, 10, -4).Look(-2, 22, 3)));
    }

    static void Runs(Moves m)
    {
        // Both feet together take as long as the sounds of their steps.
        const float cycle = 0.65f, ground = 0.28f;
        // Gait.Run moves the legs and trunk on top of this base, and the arms are laid on its
        // result, so they come after it in the chain. The variants ending in F share sway 16 and
        // lift 0.28 but keep the same cycle and ground, so the feet hold one rhythm when he
        // changes between them.
        var body = Pose.Rest;
        m.Loop("Run", cycle, t => Gait.Run(t, body, planted: ground).RightAt(0.3f, -0.5f, 0.3f - 0.2f * Gait.Cos(t), 0.66f).AimRight(150, 50).LeftAt(0.05f, -0.45f, 0.7f, 0.62f));
        m.Loop("RunF", cycle, t => Gait.Run(t, body, planted: ground, sway: 16, lift: 0.28f).SwingLeft(t, 0.6f).SwingRight(t, 0.3f, 0.66f, 0.5f).AimRight(150, 40));
        // Terms in t swing once in a cycle, terms in 2 * t twice, once for each step. Here the aim
        // goes between 26 and 50 (38 give or take 12) once in a cycle, along with the arm.
        m.Loop("RunSword", cycle, t => Gait.Run(t, body, planted: ground).SwingLeft(t).SwingRight(t, 0.4f, 0.72f, 0.6f).AimRight(50, 38 + 12 * Gait.Sin(t)));
        m.Loop("RunSwordF", cycle, t => Gait.Run(t, body, planted: ground, sway: 16, lift: 0.28f).SwingLeft(t, 0.55f, 0.62f, 0.5f).SwingRight(t, 0.3f, 0.72f, 0.75f).AimRight(130, 12));
        m.Loop("RunFists", cycle, t => Gait.Run(t, body, planted: ground, lean: 20).SwingLeft(t, 0.85f, 0.62f).SwingRight(t, 0.85f, 0.62f).AimRight(20, 60).AimLeft(20, 60));
        m.Loop("RunFistsF", cycle, t => Gait.Run(t, body, planted: ground, sway: 16, lift: 0.28f).SwingLeft(t, 0.6f, 0.56f, 0.5f).SwingRight(t, 0.6f, 0.56f, 0.5f).AimRight(20, 60).AimLeft(20, 60));
        // A hammer rides on the shoulder.
        m.Loop("RunBlunt", cycle, t => Gait.Run(t, body, planted: ground, bounce: 0.075f, lean: 13).SwingLeft(t, 0.9f).Right(48, 34 + 4 * Gait.Cos(2 * t), 0.48f).AimRight(158, 34 + 8 * Gait.Cos(2 * t)));
        // The arm bobs between 26 and 34 and the aim between 22 and 38. Both follow the same Cos(2
        // * t), so hand and hammer rise together, once for each step.
        m.Loop("RunBluntF", cycle, t => Gait.Run(t, body, planted: ground, sway: 16, bounce: 0.07f, lift: 0.28f).SwingLeft(t, 0.6f, 0.6f, 0.5f).Right(48, 30 + 4 * Gait.Cos(2 * t), 0.48f).AimRight(158, 30 + 8 * Gait.Cos(2 * t)));
        m.Loop("RunPistol", cycle, t => Gait.Run(t, body, planted: ground).SwingLeft(t).Right(16, 4 + 3 * Gait.Cos(2 * t), 0.56f).AimRight(14, 78));
        // The arms repeat the angles of Cannoneer within a few degrees (26, -56 against 24, -60),
        // so that the barrel hardly moves when he starts to run. Change both together. The cycle
        // is 0.65 * 1.05, about 0.68, a little slower than the other runs.
        m.Loop("RunCannon", cycle * 1.05f, t => Gait.Run(t, body, planted: ground, lean: 9, bounce: 0.075f).Right(26, -56 + 5 * Gait.Cos(2 * t), 0.72f).AimRight(-14, 12 + 6 * Gait.Cos(2 * t)).Left(-26, -34, 0.8f));
        m.Loop("RunStaff", cycle, t => Gait.Run(t, body, planted: ground).SwingLeft(t).SwingRight(t, 0.3f, 0.74f, 0.6f).AimRight(30, 20 - 14 * Gait.Cos(t)));
        m.Loop("RunStaffF", cycle, t => Gait.Run(t, body, planted: ground, sway: 16, lift: 0.28f).SwingLeft(t, 0.55f, 0.6f, 0.5f).SwingRight(t, 0.3f, 0.74f, 0.7f).AimRight(40, 24 - 14 * Gait.Cos(t)));
        // Monkey brings its own numbers for the gait and does not use ground; it shares just the
        // cycle with the other runs.
        m.Loop("RunMonkey", cycle, t => Monkey(t, body));
    }

    /// <summary>Long low leaps, the staff behind the shoulders.</summary>
    public static Pose Monkey(float t, Pose body) =>
        Gait.Run(t, body, 0.4f, 0.3f, 0.1f, 26, 16, 0.34f).Right(70, 8, 0.7f).AimRight(88, 4 + 10 * Gait.Sin(t)).LeftAt(0.6f, 0.1f, 0.5f + 0.5f * Gait.Cos(t), 0.7f);

    /// <summary>
    /// Blow takes the guard, then the pose drawn back, the pose at the hit and the pose carried
    /// through. AttackCrit turns him right round and ends on Ready.Turned(0, -360), not on plain
    /// Ready: both look alike, but from -360 to 0 he would spin back through the whole circle in
    /// the last 0.36 of the clip.
    /// </summary>
    static void Blows(Moves m)
    {
        m.Blow("AttackSword1", 0.5f, Ready,
            DrawnRight.Right(95, 50, 0.75f).AimRight(138, 55).Left(20, -20, 0.8f),
            StruckLeft.Right(-26, -12, 0.98f).AimRight(-50, -8).Left(82, -50, 0.7f),
            StruckLeft.Spine(20, -46, -6).Look(-16, 52).Right(-50, -32, 0.84f).AimRight(-115, -18).Left(86, -52, 0.7f));
        // Begins about where AttackSword1 ends: that one carries the arm to -50 and the aim to
        // -115, and this one draws back to -58 and -128. Played in turn they read as one stroke to
        // and fro.
        m.Blow("AttackSword2", 0.5f, Ready,
            DrawnLeft.Right(-58, 20, 0.62f).AimRight(-128, 34).Left(80, -40, 0.7f),
            StruckRight.Right(40, -4, 0.98f).AimRight(62, -4).Left(70, -30, 0.8f),
            StruckRight.Spine(14, 48, 6).Right(84, 4, 0.9f).AimRight(128, 10).Left(60, -30, 0.8f));

        // Both hands on the hilt.
        m.Blow("Attack1", 0.55f, Shaft,
            DrawnRight.Right(86, 16, 0.66f).Left(-52, -2, 0.8f).AimRight(140, 24),
            StruckLeft.Right(-16, -14, 0.94f).Left(-6, -20, 0.94f).AimRight(-30, -8),
            StruckLeft.Spine(16, -54, -6).Look(-14, 58).Right(-48, -20, 0.8f).Left(30, -26, 0.84f).AimRight(-112, -6));
        // Picks up the end of Attack1 in the same way, from -48 and -112 to -50 and -136, with
        // both hands kept on the shaft.
        m.Blow("Attack2", 0.55f, Shaft,
            DrawnLeft.Right(-50, 2, 0.74f).Left(70, 2, 0.62f).AimRight(-136, 20),
            StruckRight.Right(20, -14, 0.94f).Left(-22, -18, 0.94f).AimRight(34, -6),
            StruckRight.Spine(14, 54, 6).Right(70, -14, 0.86f).Left(-50, -20, 0.86f).AimRight(112, 0));
        m.Blow("Attack3", 0.58f, Shaft,
            Reared.Right(14, 122, 0.66f).Left(0, 118, 0.7f).AimRight(6, 168),
            Bowed.Right(-8, -10, 0.97f).Left(-12, -14, 0.97f).AimRight(-6, 30),
            Bowed.Spine(42, -4).Right(-8, -44, 0.9f).Left(-10, -48, 0.9f).AimRight(-6, 20));
        // Cuts upwards, against the fall of Attack3: the second angle of the right arm climbs from
        // -50 through 14 to 66, where Attack3 drops from 122 through -10 to -44.
        m.Blow("Attack4", 0.56f, Shaft,
            DrawnLeft.Hips(0, -0.14f, 0).Spine(24, -40, -6).Right(-44, -50, 0.8f).Left(10, -54, 0.74f).AimRight(-130, -34),
            StruckRight.Spine(4, 20, 4).Right(16, 14, 0.96f).Left(-16, 10, 0.94f).AimRight(22, 30),
            StruckRight.Hips(0, 0, 0.1f).Spine(-12, 38, 8).Look(6, -40).Right(52, 66, 0.86f).Left(-34, 50, 0.84f).AimRight(80, 80));
        // Once round on the heel with the arms out.
        m.Once("AttackCrit", 0.7f, (0, Ready), (0.2f, DrawnRight.Turned(0, 30).Right(100, 20, 0.8f).AimRight(140, 30)),
            (0.36f, StruckLeft.At(0, 0.12f).Turned(0, -120).Right(40, 0, 0.98f).AimRight(52, 2).Left(70, 0, 0.9f).FootLeft(0.05f, 0.08f, 0.1f, 20).FootRight(0.08f, 0.1f, 0, 30)),
            (0.48f, StruckLeft.Turned(0, -300).Right(20, -6, 0.98f).AimRight(24, -4).Left(70, -10, 0.9f)),
            (0.64f, StruckLeft.Turned(0, -360).Hips(0, -0.15f, 0.12f).Right(-46, -30, 0.86f).AimRight(-110, -16).Left(84, -40, 0.8f)), (1, Ready.Turned(0, -360)));

        var axes = Ready.Right(34, -24, 0.62f).Left(30, -24, 0.62f).AimRight(6, 70).AimLeft(6, 70);
        var (axeBack, axeHit) = (DrawnRight.Right(60, 88, 0.7f).AimRight(70, 140).Left(16, -16, 0.7f).AimLeft(0, 50), StruckLeft.Right(-18, -16, 0.97f).AimRight(-24, -4).Left(76, -20, 0.7f).AimLeft(100, 50));
        m.Blow("AttackAxe1", 0.45f, axes, axeBack, axeHit, axeHit.Spine(26, -46, -8).Right(-34, -50, 0.86f).AimRight(-70, -40));
        // Mirrored stands last in the chain, so that the Right and AimRight before it end up on
        // the left arm. Put before them, it would turn the trunk but leave the new angles on the
        // right arm. The guard is not mirrored, as both clips start and end in the same one.
        m.Blow("AttackAxe2", 0.45f, axes, axeBack.Mirrored(), axeHit.Mirrored(), axeHit.Spine(26, -46, -8).Right(-34, -50, 0.86f).AimRight(-70, -40).Mirrored());

        m.Blow("AttackFist1", 0.36f, Boxer,
            Boxer.Hips(0, -0.08f, -0.05f).Spine(8, 34).Look(-6, -48).Right(60, -22, 0.4f).Left(2, 2, 0.7f),
            Boxer.Hips(0, -0.08f, 0.15f).HipTurn(6, -16).Spine(16, -34).Look(-14, 40).Right(-14, 2, 1).AimRight(-14, 2).Left(30, -14, 0.45f).FootLeft(0.06f, 0, 0.24f),
            Boxer.Hips(0, -0.08f, 0.12f).HipTurn(6, -12).Spine(14, -28).Look(-12, 34).Right(-12, -2, 0.86f).Left(30, -14, 0.45f).FootLeft(0.06f, 0, 0.24f), 0.38f);
        // A hook with the left: the arm sweeps from 88 through -22 to -50, while the right is
        // pulled in to 0.42. AttackFist1 instead goes straight out with the right, from a reach of
        // 0.4 to the full 1.
        m.Blow("AttackFist2", 0.38f, Boxer,
            Boxer.Hips(0, -0.1f).Spine(10, -34).Look(-6, 30).Left(88, -12, 0.55f).Right(6, -10, 0.44f),
            Boxer.Hips(0, -0.07f, 0.13f).HipTurn(4, 24).Spine(10, 40).Look(-8, -50).Left(-22, 8, 0.9f).AimLeft(-40, 6).Right(30, -14, 0.42f).FootLeft(0.06f, 0, 0.22f),
            Boxer.Hips(0, -0.07f, 0.1f).HipTurn(4, 28).Spine(10, 48).Look(-8, -56).Left(-50, 2, 0.76f).Right(30, -14, 0.42f).FootLeft(0.06f, 0, 0.22f), 0.4f);
        // From the knees up through the chin.
        m.Once("AttackFistCrit", 0.6f, (0, Boxer), (0.24f, Boxer.Hips(0, -0.2f).Squash(0.05f).Spine(28, 32).Look(-26, -40).Right(50, -72, 0.7f)),
            (0.42f, Boxer.At(0, 0.3f, 0.1f).Squash(-0.06f).Hips(0, 0).Spine(-14, -24).Look(6, 20).Right(-8, 70, 1).AimRight(0, 88).Left(40, -50, 0.6f).FootRight(0.04f, 0.14f, -0.14f, 50).FootLeft(0.04f, 0.06f, -0.04f, 40)),
            (0.62f, Boxer.At(0, 0.2f, 0.14f).Hips(0, 0).Spine(-10, -30).Look(4, 20).Right(-14, 84, 0.9f).Left(50, -40, 0.7f).FootRight(0.04f, 0.1f, -0.1f, 40).FootLeft(0.04f, 0.04f, 0, 30)),
            (0.78f, Boxer.Hips(0, -0.14f).Squash(0.07f).Spine(20, 8).Look(-18, -16)), (1, Boxer));

        var hammer = Ready.Right(50, 4, 0.62f).AimRight(100, 66);
        m.Blow("AttackBlunt1", 0.6f, hammer,
            Reared.Right(34, 116, 0.74f).AimRight(24, 160).Left(30, 30, 0.7f),
            Bowed.Right(-6, -14, 0.98f).AimRight(-4, 30).Left(80, -30, 0.7f),
            Bowed.Hips(0, -0.18f, 0.12f).Spine(42, -6).Right(-8, -46, 0.92f).AimRight(-4, 20).Left(84, -20, 0.76f), 0.42f);
        m.Blow("AttackBlunt2", 0.6f, hammer,
            DrawnLeft.Right(-66, 10, 0.66f).AimRight(-140, 20).Left(70, -30, 0.7f),
            StruckRight.Right(34, -14, 0.98f).AimRight(48, -12).Left(-10, -30, 0.7f),
            StruckRight.HipTurn(6, 34).Spine(10, 56, 8).Right(92, 8, 0.94f).AimRight(140, 20).Left(-20, -30, 0.7f), 0.42f);
        m.Jump("AttackBlunt4", 0.75f, hammer, Reared.Right(20, 128, 0.8f).AimRight(10, 178).Left(0, 120, 0.74f), Bowed.Right(-6, -36, 0.96f).Left(-14, -40, 0.92f).AimRight(-4, 20), 0.42f);

        // Spears and stabs: the whole body goes behind the point.
        var spear = Ready.Right(50, -40, 0.7f).AimRight(-10, 10).Left(-14, -24, 0.74f);
        var aimed = DrawnRight.Hips(0, -0.09f, -0.1f).Right(112, -22, 0.76f).AimRight(-36, 4).Left(-12, -6, 0.9f);
        // The lance clips draw back to aimed and go forward to lunge, with the left foot at 0.36
        // ahead. AttackLance3 is the exception and sweeps across from DrawnLeft to StruckRight.
        var lunge = StruckLeft.Hips(0, -0.15f, 0.2f).FootLeft(0.05f, 0, 0.36f).Right(-2, 4, 1).AimRight(32, 4).Left(96, -30, 0.8f);
        m.Blow("AttackLance1", 0.5f, spear, aimed, lunge, lunge.Hips(0, -0.14f, 0.16f).Right(2, 0, 0.9f));
        m.Blow("AttackLance2", 0.5f, spear, aimed.Hips(0, -0.04f, -0.1f).Right(104, 26, 0.7f).AimRight(-36, -10), lunge.Spine(24, -34, -4).Right(-2, -8, 1).AimRight(30, -12), lunge.Spine(22, -30).Right(4, -12, 0.86f).AimRight(28, -10));
        m.Blow("AttackLance3", 0.5f, spear, DrawnLeft.Right(-50, 8, 0.7f).AimRight(-120, 8).Left(40, -20, 0.7f), StruckRight.Right(30, -6, 0.98f).AimRight(36, -2), StruckRight.Spine(12, 52, 6).Right(80, 0, 0.92f).AimRight(120, 4));
        m.Jump("AttackLanceCrit", 0.65f, spear, aimed.Right(110, 40, 0.8f).AimRight(-30, -20).Spine(-10, 36), lunge.Right(0, -20, 1).AimRight(24, -24), 0.3f);
        // Four thrusts, at 0.1, 0.3, 0.5 and 0.72 of 0.8, so at 0.08, 0.24, 0.4 and about 0.58.
        // The second angle of the arm changes from one to the next (4, 16, -12, 6) to spread the
        // points. It starts in aimed, not in spear, which leaves no time lost before the first.
        m.Once("AttackLanceStabs", 0.8f,
            (0, aimed),
            (0.1f, lunge),
            (0.2f, aimed),
            (0.3f, lunge.Right(6, 16, 1).AimRight(34, 14)),
            (0.4f, aimed),
            (0.5f, lunge.Right(-12, -12, 1)),
            (0.6f, aimed),
            (0.72f, lunge.Hips(0, -0.17f, 0.26f).Right(0, 6, 1)),
            (0.84f, lunge),
            (1, spear));

        // The staff whirls in one hand before it strikes.
        var staff = Ready.Right(60, -10, 0.7f).AimRight(60, 40);
        m.Once("AttackMonkey", 0.6f,
            (0, staff),
            (0.16f, DrawnRight.Right(80, 30, 0.7f).AimRight(180, 20)),
            (0.28f, DrawnRight.Right(50, 50, 0.8f).AimRight(60, 60)),
            (0.42f, StruckLeft.Right(-16, -8, 0.97f).AimRight(-40, -4).Left(80, 0, 0.8f)),
            (0.56f, StruckLeft.Spine(16, -56).Look(-14, 60).Right(-50, -14, 0.84f).AimRight(-130, 0).Left(86, 0, 0.8f)),
            (1, staff));
        m.Once("AttackMonkey2", 0.6f,
            (0, staff),
            (0.25f, Reared.Right(10, 120, 0.76f).AimRight(4, 176).Left(0, 116, 0.74f)),
            (0.42f, Bowed.Right(-8, -20, 0.96f).AimRight(-6, 30).Left(-12, -24, 0.94f)),
            (0.58f, Bowed.Spine(42, -4).Right(-8, -40, 0.9f).AimRight(-6, 20).Left(-12, -44, 0.9f)),
            (1, staff));
        // The somersault goes 170 degrees by 0.34 and reaches 360 at 0.48. The keys after that
        // keep Flip(360), the last one too, since a key without it would roll him backwards to 0.
        m.Once("AttackMonkeyCrit", 0.8f, (0, staff), (0.18f, staff.Hips(0, -0.2f).Squash(0.06f).Spine(24, 10)), (0.34f, Reared.At(0, 0.5f).Flip(170).Right(10, 110, 0.7f).AimRight(0, 160).FootRight(0, 0.2f, 0).FootLeft(0, 0.2f, 0)),
            (0.48f, Bowed.At(0, 0.1f).Flip(360).Right(-8, -20, 0.98f).AimRight(-6, 30).Left(-12, -24, 0.94f)), (0.62f, Bowed.Hips(0, -0.2f, 0.12f).Flip(360).Squash(0.06f).Right(-8, -44, 0.9f).AimRight(-6, 20).Left(-12, -48, 0.9f)), (1, staff.Flip(360)));

        var dash = Ready.Hips(0, -0.12f, 0.06f).HipTurn(30).Spine(26).Look(-40).FootLeft(0.02f, 0.06f, 0.3f, -10).FootRight(0.02f, 0.1f, -0.36f, 60).Right(120, -30, 0.9f)
            .AimRight(150, 10).Left(120, -30, 0.9f);
        m.Once("Autodash", 0.35f, (0, Ready), (0.25f, dash), (0.75f, dash.Hips(0, -0.1f, 0.08f)), (1, Ready));
        // Starts in the middle of a dash, not in Ready, so it follows on from the pose that
        // Autodash holds between 0.25 and 0.75 of its clip, not from that clip's end.
        m.Once("AutodashAttack", 0.4f,
            (0, dash),
            (0.35f, dash.Spine(24, 34).Look(-30, -30).Right(104, 20, 0.8f).AimRight(140, 20)),
            (0.55f, StruckLeft.Hips(0, -0.16f, 0.16f).FootLeft(0.05f, 0, 0.34f).Right(-30, -14, 1).AimRight(-50, -8).Left(90, -30, 0.8f)),
            (0.75f, StruckLeft.Right(-50, -24, 0.86f).AimRight(-116, -10).Left(90, -30, 0.8f)),
            (1, Ready));
    }
}
