/*
 * Writes the clips of the undead into a Moves, each under a name, from key poses or from a
 * function of time. Write serves the thin zombies and the witched titan, WriteBrute the brutes and
 * WriteMummy the wrapped titan. Nearly every pose grows out of s_stance, s_brute or a shared pose
 * from Stances by chained calls. Shuffle and Stomp compute the walks, and Slam is shared by the
 * two heavy sets.
 */
using static View.Stances;

namespace View;

/// <summary>Slow to start, hard to stop. Arms lead, the rest is dragged along.</summary>
static class ZomboMoves
{
    /// <summary>
    /// The spine bends forward by 20 and the look turns back by 27, so the face stays up while the
    /// body stoops. The arms differ in angle and reach to keep him lopsided.
    /// </summary>
    static readonly Pose s_stance = Ready.Hips(0.02f, -0.05f).HipTurn(0, 6, 4).Spine(20, 6, -8).Look(-27, -8, 14).Right(16, -34, 0.86f).Left(20, -60, 0.94f).AimRight(10, 50).Jaw(14);

    public static void Write(Moves m)
    {
        // The same pose is the start of many chains below, so the code relies on each call giving
        // a new pose and leaving this one as it was.
        var stance = s_stance;
        // Key times are shares of the length: 0.8 of 1.9 falls at 1.52. A loop needs no key at 1,
        // since it runs back into its first. Whatever a key does not set falls back to the stance,
        // not to the key before.
        m.Loop("Idle", 1.9f,
            (0, stance),
            (0.3f, stance.Spine(24, 2, -4).Look(-28, -2, 8).Jaw(6).Right(18, -40, 0.84f)),
            (0.6f, stance.Spine(22, -4, 4).Look(-30, 8, -10).Jaw(20).Left(16, -52, 0.9f)),
            (0.8f, stance.Spine(20, 0, -2).Jaw(10)));
        m.Loop("Walk", 0.9f, Shuffle);
        m.Loop("Beam", 0.4f, (0, stance.Spine(-8).Look(-2).Hands(80, -30, 0.9f).Jaw(46)), (0.5f, stance.Spine(-4, 3).Look(-4, 4).Hands(84, -24, 0.92f).Jaw(52)));
        m.Loop("TutorialThreat", 1, (0, stance.Spine(10).Look(-20, 0, 12).Hands(30, 30, 0.9f).Jaw(40)), (0.5f, stance.Hips(0, -0.1f, 0.06f).Spine(26).Look(-30, 0, -12).Hands(10, 10, 0.98f).Jaw(10)));
        m.Loop("TutorialDefeated", 1.8f, (0, stance.Hips(0, -0.2f).Spine(50).Look(24).Hands(4, -84, 0.95f)), (0.5f, stance.Hips(0, -0.22f).Spine(54).Look(30, 12).Hands(8, -80, 0.95f)));
        // Three poses follow the stance: drawn back, struck, and carried through. The last goes
        // beyond the hit, with the spine turning from -34 to -44, so the weight does not stop
        // dead.
        m.Blow("Attack", 0.65f, stance, DrawnRight.Spine(-14, 34, 6).Look(6, -46).Right(70, 80, 0.95f).AimRight(80, 120).Left(10, -10, 0.9f).Jaw(36), StruckLeft.Hips(0, -0.14f, 0.16f).Spine(34, -34).Right(-16, -14, 1).AimRight(-20, 20).Left(70, -50, 0.9f).Jaw(4), StruckLeft.Hips(0, -0.14f, 0.14f).Spine(40, -44).Right(-40, -40, 0.95f).AimRight(-60, 0).Left(70, -50, 0.9f), 0.56f);
        m.Blow("Attack2", 0.65f, stance, Reared.Hands(20, 100, 0.95f).AimRight(10, 140).Jaw(40), Bowed.Hands(-4, -6, 1).AimRight(0, 30).Jaw(4), Bowed.Spine(46, -4).Hands(-4, -36, 0.95f).AimRight(0, 20), 0.56f);
        m.Fall("Death", 1.1f, stance);
        m.Flinch("Flinch", stance);
        m.Flinch("Flinch2", stance, -1);
        m.Jump("Slam", 1, stance, Reared.Hands(10, 116, 0.95f).Jaw(40), Bowed.Hands(0, -44, 0.98f).Jaw(0), 0.45f, 0.76f);
        // This crouch is shared by ChargeLoad, LeapBuildUp and the first key of Leap. A change
        // here moves all three, which keeps the leap starting where its build-up waits.
        var low = stance.Hips(0, -0.18f, -0.08f).Spine(40).Look(-40).Hands(100, -40, 0.8f).Jaw(36);
        m.Loop("ChargeLoad", 0.3f, (0, low), (0.5f, low.Hips(0, -0.2f, -0.09f).Spine(42, 4).Jaw(44)));
        // The arms swing against each other: one adds the sine and the other takes it away, so
        // each moves between 0.1 and 0.5 while the other does the opposite.
        m.Loop("Charging", 0.42f, t => Gait.Run(t, stance.Jaw(40), 0.4f, 0.24f, 0.07f, 34, 14, 0.36f).RightAt(0.2f, 0.3f + 0.2f * Gait.Sin(2 * t), 0.9f, 0.98f).LeftAt(0.2f, 0.3f - 0.2f * Gait.Sin(2 * t), 0.9f, 0.98f));
        m.Loop("LeapBuildUp", 0.3f, (0, low.Hips(0, -0.24f)), (0.5f, low.Hips(0, -0.26f).Squash(0.03f).Spine(44, 3)));
        // The squash changes sign on the way: 0.08 before the jump, -0.14 in the air and 0.14 on
        // landing. The last key is the plain stance.
        m.Once("Leap", 0.7f,
            (0, low.Hips(0, -0.24f).Squash(0.08f)),
            (0.15f, stance.At(0, 0.1f).Squash(-0.14f).Turned(24).Hands(6, 60, 1).Jaw(40).FootRight(0.02f, 0.06f, -0.24f, 60).FootLeft(0.02f, 0.1f, -0.2f, 60)),
            (0.6f, stance.At(0, 0.14f).Turned(40).Spine(-10).Look(-30).Hands(6, 70, 1).Jaw(46).FootRight(0.02f, 0.1f, -0.3f, 60).FootLeft(0.02f, 0.14f, -0.26f, 60)),
            (0.84f, Bowed.Hips(0, -0.26f, 0.08f).Squash(0.14f).Hands(10, -30, 1).Jaw(0)),
            (1, stance));
        // PunchCharge trembles around this pose and Punch begins with it, so the blow can follow
        // the charge without a jump.
        var wound = DrawnRight.Hips(0, -0.12f, -0.08f).Right(112, 10, 0.8f).Left(0, 0, 0.9f).Jaw(30);
        m.Loop("PunchCharge", 0.3f, (0, wound), (0.5f, wound.Right(116, 14, 0.78f).Jaw(38)));
        // The fist is out by 0.24, then hardly moves until 0.5. Half the clip is left for the way
        // back.
        m.Once("Punch", 0.5f,
            (0, wound),
            (0.24f, StruckLeft.Hips(0, -0.12f, 0.2f).Right(-6, 4, 1).Left(90, -30, 0.8f)),
            (0.5f, StruckLeft.Hips(0, -0.12f, 0.18f).Right(-10, -4, 0.94f).Left(90, -30, 0.8f)),
            (1, stance));
        m.Rise("Spawn", 0.9f, stance);
    }

    /// <summary>One leg steps, the other is dragged after.</summary>
    static Pose Shuffle(float t)
    {
        // FootLeft comes after Gait.Run so that it overrides the left foot of the even stride.
        // That makes the leg drag.
        var pose = Gait.Run(t, s_stance, 0.24f, 0.1f, 0.035f, 10, 10, 0.56f).FootLeft(0.05f, 0.02f, -0.2f * Gait.Cos(t), 24 + 10 * Gait.Sin(t), 40);
        // The head turns against the chest, by 8 where the spine turns by 12, so the face sways
        // less than the body. The jaw moves between 4 and 24, twice in each cycle.
        return pose.Spine(22, 12 * Gait.Cos(t), -4 + 5 * Gait.Sin(t)).Look(-30, -8 * Gait.Cos(t), 8 * Gait.Sin(t)).RightAt(0.1f, -0.1f + 0.12f * Gait.Sin(t), 0.9f, 0.96f)
            .LeftAt(0.12f, -0.35f + 0.14f * Gait.Cos(t), 0.8f, 0.92f).Jaw(14 + 10 * Gait.Sin(2 * t));
    }

    /// <summary>
    /// The common pose of both heavy sets, with Slam and Stomp built on it too. The arms match
    /// here, unlike in s_stance.
    /// </summary>
    static readonly Pose s_brute = Ready.Hips(0, -0.06f).HipTurn(0, 4).Spine(18, 2).Look(-32, -4).Right(34, -56, 0.92f).Left(34, -56, 0.92f).AimRight(46, 66).Jaw(8);

    public static void WriteBrute(Moves m)
    {
        var stance = s_brute;
        m.Breathe("Idle", 1.8f, stance, 1.6f);
        m.Loop("Walk", 0.64f, Stomp);
        m.Blow("Attack", 0.8f, stance, DrawnRight.Spine(0, 46).Right(100, 20, 0.9f).Left(0, -20, 0.8f).Jaw(30), StruckLeft.Hips(0, -0.14f, 0.16f).Right(-14, -10, 1).Left(70, -40, 0.9f), StruckLeft.Hips(0, -0.14f, 0.16f).Spine(20, -56).Right(-50, -20, 0.92f).Left(70, -40, 0.9f), 0.5f);
        // Attack in the mirror: left and right change places and the spine's turn changes sign, 46
        // to -46. Keep the two in step.
        m.Blow("Attack2", 0.8f, stance, DrawnLeft.Spine(0, -46).Left(100, 20, 0.9f).Right(0, -20, 0.8f).Jaw(30), StruckRight.Hips(0, -0.14f, 0.14f).Left(-14, -10, 1).Right(70, -40, 0.9f), StruckRight.Hips(0, -0.14f, 0.14f).Spine(20, 56).Left(-50, -20, 0.92f).Right(70, -40, 0.9f), 0.5f);
        m.Flinch("Flinch1", stance);
        m.Flinch("Flinch2", stance, -1);
        Slam(m, "Slam", 1.3f, 0.74f);
        m.Rise("Spawn", 0.7f, stance);
    }

    /// <summary>
    /// The names differ from the brute's set for the same motions: Stomp is stored as Run here, and
    /// Slam as Attack2.
    /// </summary>
    public static void WriteMummy(Moves m)
    {
        var stance = s_brute;
        m.Breathe("Idle", 1.9f, stance, 1.6f);
        m.Loop("Run", 0.6f, Stomp);
        m.Blow("Void", 0.8f, stance, Reared.Right(80, 70, 0.95f).Left(0, 0, 0.9f).Jaw(30), StruckLeft.Right(-8, -6, 1).Left(80, -30, 0.9f), StruckLeft.Spine(24, -50).Right(-40, -24, 0.94f).Left(80, -30, 0.9f), 0.64f);
        Slam(m, "Attack2", 1.5f, 0.67f);
        // He bows, then throws the hands up at 0.5. The key at 0.8 shifts that pose only slightly,
        // so he holds it without freezing.
        m.Once("Summon", 0.9f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.16f).Spine(34).Look(-10).Hands(20, -80, 0.9f)),
            (0.5f, stance.Spine(-20).Look(10).Hands(50, 80, 1).Jaw(46)),
            (0.8f, stance.Spine(-22, 4).Look(10, 6).Hands(56, 74, 1).Jaw(50)),
            (1, stance));
        m.Fall("Death", 1.2f, stance);
    }

    /// <summary>
    /// The keys are written with the impact at 0.5, and lands tells Landing at which share of the
    /// clip it belongs. Callers give a share, not a time: 0.74 of 1.3 is about 0.96. If the impact
    /// key moves, the first argument of Landing must move with it.
    /// </summary>
    static void Slam(Moves m, string name, float length, float lands) =>
        m.Once(name, length, Phrases.Landing(0.5f, lands,
            (0, s_brute),
            (0.2f, Reared.Hands(20, 110, 0.95f).Jaw(40)),
            (0.42f, Reared.At(0, 0.06f).Spine(-26).Hands(10, 124, 0.98f).Jaw(46)),
            (0.5f, Bowed.Hips(0, -0.22f, 0.12f).Squash(0.08f).Hands(4, -50, 1)),
            (0.74f, Bowed.Hips(0, -0.2f, 0.12f).Hands(4, -48, 0.98f)),
            (1, s_brute)));

    /// <summary>Each step lands with the whole weight, and the fists swing wide.</summary>
    static Pose Stomp(float t) =>
        Gait.Run(t, s_brute, 0.3f, 0.2f, 0.06f, 8, 16, 0.46f).SwingRight(t, 0.6f, 0.94f, 0.6f).SwingLeft(t, 0.6f, 0.94f, 0.6f).Squash(-0.02f * Gait.Cos(2 * t)).Jaw(10 + 8 * Gait.Sin(2 * t));
}
