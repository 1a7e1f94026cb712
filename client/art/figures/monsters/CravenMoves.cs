/*
 * Writes the clips of the cravens in three manners: upright, heavy and bent. Write, WriteHeavy and
 * WriteBent each make a stance, add their own Idle and Run, and pass the stance to Fight, which
 * adds the clips that the three have in common. Since Fight starts and ends its blows in that
 * stance, they fit the idle around them. Poses such as Ready, DrawnRight and Bowed come from the
 * static using.
 */
using static View.Stances;

namespace View;

/// <summary>They glide more than they walk, and strike out of the sleeve.</summary>
static class CravenMoves
{
    public static void Write(Moves m)
    {
        var stance = Ready.Spine(8, 6).Look(-16, -14).Right(50, -30, 0.76f).AimRight(20, 84).Left(44, -40, 0.7f).AimLeft(0, 90);
        // He looks over one shoulder, then over the other.
        m.Loop("Idle", 2.4f,
            (0, stance),
            (0.2f, stance.Hips(0, -0.07f).Spine(12, -8).Look(-14, -26, -6)),
            (0.4f, stance.Spine(10, -6).Look(-14, -30, -8)),
            (0.55f, stance.Hips(0, -0.07f).Spine(10, 14).Look(-18, 22, 6)),
            (0.75f, stance.Spine(9, 12).Look(-18, 26, 8)));
        // On these bodies Tail moves the cape, and Ears moves the skirt of the robe and the tip of
        // the hood, so cloth swings here, twice in a cycle, once for each step.
        m.Loop("Run", 0.58f, t => Gait.Run(t, Pose.Rest, 0.38f, 0.24f, 0.07f, 24, 14).SwingLeft(t, 0.6f, 0.8f, 0.7f).Right(60, -24 + 8 * Gait.Sin(t), 0.8f).AimRight(60, 40 + 8 * Gait.Cos(2 * t)).Tail(24 + 12 * Gait.Sin(2 * t)).Ears(-16 + 10 * Gait.Sin(2 * t)));
        Fight(m, stance, 1);
    }

    /// <summary>All weight on the heels, the blade over the shoulder.</summary>
    public static void WriteHeavy(Moves m)
    {
        var stance = Ready.Hips(0, -0.07f).Spine(12, 8).Look(-14, -12).Right(84, -14, 0.7f).AimRight(128, 52).Left(46, -56, 0.9f);
        m.Loop("Idle", 2.6f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.1f).Spine(17, 6).Look(-16, -10)),
            (0.5f, stance.Right(86, -4, 0.68f).AimRight(128, 44).Spine(10, 10)),
            (0.6f, stance.Hips(0, -0.1f).Right(84, -18, 0.7f).AimRight(128, 56).Spine(15, 8)));
        // Repeats the blade's place from stance, with the arm at 84, 0.7 and the aim around 128,
        // 52, so that it stays on the shoulder while he runs. Move it in stance, here and in the
        // heavy casting pose of Fight together.
        m.Loop("Run", 0.54f, t => Gait.Run(t, stance, 0.38f, 0.2f, 0.07f, 10, 16, 0.42f).Right(84, -12 + 6 * Gait.Sin(2 * t), 0.7f).AimRight(128, 52 + 6 * Gait.Cos(2 * t)).SwingLeft(t, 0.7f, 0.9f, 0.6f).Squash(-0.02f * Gait.Cos(2 * t)).Tail(12).Ears(-8 + 8 * Gait.Sin(2 * t)));
        Fight(m, stance, 1.35f, isHeavy: true);
    }

    /// <summary>Bent low, the light held ahead, the other hand in the sleeve.</summary>
    public static void WriteBent(Moves m)
    {
        var stance = Ready.Hips(0, -0.06f).Spine(30, -8).Look(-26, 4).Right(-10, -50, 0.5f).Left(16, 0, 0.92f).AimLeft(0, 90);
        m.Loop("Idle", 1.8f,
            (0, stance),
            (0.25f, stance.Look(-30, 26, 10).Left(-10, 6, 0.94f)),
            (0.5f, stance.Hips(0, -0.09f).Spine(34, 0).Look(-30, -4).Left(14, -6, 0.88f)),
            (0.75f, stance.Look(-30, -30, -10).Left(44, 8, 0.94f)));
        // The two trunk terms, cosine and sine of the same t, make him roll in a circle. The light
        // swings at twice that pace, a little out of step with the arm because of the 0.1.
        m.Loop("Run", 0.4f, t => Gait.Run(t, stance, 0.3f, 0.18f, 0.05f, 6, 10).Spine(34, 6 * Gait.Cos(t), 6 * Gait.Sin(t)).Look(-30).Left(14, 8 + 10 * Gait.Sin(2 * t), 0.92f).AimLeft(0, 90 + 14 * Gait.Sin(2 * t + 0.1f)).Tail(20).Ears(-20 + 14 * Gait.Sin(2 * t)));
        Fight(m, stance, 0.95f);
    }

    /// <summary>
    /// The factor slow stretches Attack, Attack2 and Death, so the heavy Attack takes 0.55 * 1.35,
    /// about 0.74, and the bent one 0.52. The other clips keep their length, Cleave among them, so
    /// their timing is the same for all three manners.
    /// </summary>
    static void Fight(Moves m, Pose stance, float slow, bool isHeavy = false)
    {
        var casting = stance.Hips(0, -0.1f, 0.06f).Spine(2).Look(-2).Right(-8, 14, 0.98f).AimRight(-10, 60).Left(-8, 8, 0.95f).Ears(-24).Tail(30);
        // What is large enough to hide a face stays on the shoulder.
        if (isHeavy) casting = casting.Right(84, -10, 0.7f).AimRight(128, 52);
        m.Loop("Beam", 0.3f, (0, casting), (0.5f, casting.Hips(0, -0.11f, 0.02f).Spine(-2, 3).Look(2, -2).Ears(-32).Tail(38)));
        m.Blow("Attack", 0.55f * slow, stance, DrawnRight.Right(92, 64, 0.8f).AimRight(110, 100).Left(10, -10, 0.8f), StruckLeft.Right(-20, -10, 0.98f).AimRight(-36, 10).Left(90, -30, 0.8f).Tail(30), StruckLeft.Right(-44, -24, 0.88f).AimRight(-100, 0).Left(94, -30, 0.8f), 0.65f);
        m.Blow("Attack2", 0.55f * slow, stance, DrawnLeft.Right(-50, 20, 0.7f).AimRight(-120, 40).Left(70, -20, 0.8f), StruckRight.Right(34, 0, 0.98f).AimRight(54, 10).Tail(30), StruckRight.Right(80, 6, 0.92f).AimRight(120, 20), 0.65f);
        // Thrown with the left hand. Mirrored comes first here, so the Left and Right after it
        // mean the arms as they will be seen; they need no swapping.
        m.Blow("Throw", 0.65f, stance, DrawnRight.Mirrored().Left(64, 104, 0.9f).AimLeft(0, 90).Right(0, -10, 0.8f), StruckRight.Left(-6, 20, 1).AimLeft(0, 60).Right(90, -30, 0.8f), StruckRight.Left(-24, -30, 0.9f).AimLeft(0, 20).Right(96, -30, 0.8f), 0.74f);
        // The blade goes up and stays there for a breath: now is the time to leave.
        m.Once("Cleave", 1,
            (0, stance),
            (0.26f, DrawnRight.Hips(0, -0.16f, -0.12f).Turned(0, 24).Right(116, 26, 0.95f).AimRight(140, 40)),
            (0.56f, DrawnRight.Hips(0, -0.18f, -0.13f).Turned(0, 30).Right(120, 34, 0.95f).AimRight(144, 50)),
            (0.67f, StruckLeft.Turned(0, -8).Hips(0, -0.16f, 0.18f).Right(0, -6, 1).AimRight(-10, 4)),
            (0.77f, StruckLeft.Turned(0, -24).Spine(18, -50).Right(-50, -14, 0.95f).AimRight(-110, 4)),
            (0.88f, Halfway(StruckLeft.Turned(0, -16), stance)),
            (1, stance));
        // He is off the ground from 0.4 to 0.7, feet trailing behind. The key at 0.85 has neither
        // At nor Turned, so he drops flat out of the air in 0.15 of 0.6, or 0.09.
        m.Once("Dive", 0.6f,
            (0, stance),
            (0.2f, stance.Hips(0, -0.2f).Squash(0.08f).Spine(34).Hands(100, -30, 0.9f)),
            (0.4f, stance.At(0, 0.4f).Turned(50).Spine(-8).Look(-36).Hands(104, 8, 1).Tail(50).Ears(-30).FootRight(0.02f, 0.14f, -0.3f, 60).FootLeft(0.02f, 0.14f, -0.3f, 60)),
            (0.7f, stance.At(0, 0.12f).Turned(62).Look(-44).Hands(110, 0, 1).Tail(50).Ears(-30).FootRight(0.02f, 0.1f, -0.34f, 60).FootLeft(0.02f, 0.1f, -0.34f, 60)),
            (0.85f, Bowed.Squash(0.1f).Hands(80, -20, 0.95f)),
            (1, stance));
        m.Flinch("Flinch", stance);
        // Begins crouched and not in stance, so that the leap starts at once. The arms beat down
        // and up again in the air, with the second angle going 40, -34, 40, before he lands at
        // 0.84.
        m.Once("Jump", 0.7f,
            (0, stance.Hips(0, -0.18f).Squash(0.08f).Spine(24)),
            (0.2f, stance.At(0, 0.2f).Squash(-0.1f).Hands(86, 40, 1)),
            (0.4f, stance.At(0, 0.3f).Hands(86, -34, 1).Tail(-30).Ears(20).FootRight(0.02f, 0.14f, -0.06f, 50).FootLeft(0.02f, 0.18f, 0, 40)),
            (0.6f, stance.At(0, 0.34f).Hands(86, 40, 1).Tail(40).FootRight(0.02f, 0.14f, -0.06f, 50).FootLeft(0.02f, 0.18f, 0, 40)),
            (0.84f, stance.Hips(0, -0.2f).Squash(0.1f).Hands(80, -30, 0.95f)),
            (1, stance));
        m.Once("Cast", 0.7f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.14f).Spine(32).Look(6).Hands(20, -50, 0.6f).Ears(10)),
            (0.46f, Reared.Hands(40, 70, 1).AimRight(20, 96).AimLeft(0, 90).Tail(30)),
            (0.74f, Reared.Hands(46, 64, 0.98f).AimRight(20, 94).AimLeft(0, 90).Tail(36)),
            (1, stance));
        m.Drop("Spawn", 0.9f, stance.Hands(80, 10, 0.98f));
        m.Fall("Death", 1.1f * slow, stance);
    }
}
