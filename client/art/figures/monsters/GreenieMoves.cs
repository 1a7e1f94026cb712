/*
 * Builds the animation clips for greenies out of poses. A Moves field pairs a Body with a callback
 * that writes named clips into it: some computed from a phase t, others given as keys between 0
 * and 1. The callbacks build on s_stance, Pose.Rest and the ready-made poses of Stances, and share
 * Run, Shoot, Hype and Shaking. Greenies.Greenie picks a field by asset name and carves the mesh
 * on that field's own body, while GreenieStunts borrows WriteMelee for its spider rider. One pose
 * serves as the base of many keys, which relies on each pose call giving back a new pose.
 */
using static View.Stances;

namespace View;

/// <summary>How greenies move: hunched and hasty, with ears that come after. The faster one goes, the faster its clip plays: up to twice for most.</summary>
static class GreenieMoves
{
    static readonly Pose s_stance = Ready.Spine(16, 10).Look(-14, -18).Right(50, -36, 0.8f).AimRight(40, 92).Left(56, -44, 0.8f).AimLeft(0, 80).Ears(0, 0, 0);
    /// <summary>
    /// Static fields are set from top to bottom, so this one and s_stance must stay above the Moves
    /// fields; moved below them, the body would still be null when it is passed on.
    /// </summary>
    static readonly Body s_body = Greenies.Grown();

    public static readonly Moves Melee = new(s_body, m => WriteMelee(m));

    public static readonly Moves Ranged = new(s_body, m =>
    {
        m.Breathe("Idle", 1.2f, Bowman);
        m.Loop("RunRanged", 0.76f, t => Run(t).Left(10, -20, 0.6f).Right(14, -20, 0.7f).AimRight(50, 60));
        Shoot(m, "AttackRanged");
    });
    /// <summary>
    /// The same idle, run and shot as Ranged, but under the names Run and Attack1, and with a
    /// Knocked clip added. A change to the bow run has to be made in both places.
    /// </summary>
    public static readonly Moves Archer = new(s_body, m =>
    {
        m.Breathe("Idle", 1.2f, Bowman);
        m.Loop("Run", 0.76f, t => Run(t).Left(10, -20, 0.6f).Right(14, -20, 0.7f).AimRight(50, 60));
        Shoot(m, "Attack1");
        m.Fall("Knocked", 0.8f, s_stance);
    });
    public static readonly Moves Bomber = new(s_body, m =>
    {
        // The bomb is held high with both hands; it must not slip.
        var high = s_stance.Spine(-4, 0).Look(4, 0).Right(24, 70, 0.94f).Left(24, 70, 0.94f).AimRight(0, 92);
        m.Breathe("Idle", 0.8f, high, 1.4f);
        // Both arms get the same numbers, 70 give or take 4, so the hands rise and sink together
        // and the bomb stays between them. Only the aim of the right hand rocks it.
        m.Loop("Run", 0.72f, t => Gait.Run(t, Pose.Rest, 0.3f, 0.2f, 0.06f, 2, 18).Right(24, 70 + 4 * Gait.Sin(2 * t), 0.94f).Left(24, 70 + 4 * Gait.Sin(2 * t), 0.94f).AimRight(9 * Gait.Cos(t), 90 + 8 * Gait.Sin(t)));
        // Three crouches, each deeper than the last (0.16, 0.18, 0.2), with higher hops between
        // them. The final key leaves him 0.24 up and stretched instead of returning to the stance,
        // so whatever follows this clip starts from mid-air.
        m.Once("Attack1", 0.7f,
            (0, high),
            (0.2f, high.Hips(0, -0.16f).Squash(0.08f)),
            (0.32f, high.Squash(-0.06f)),
            (0.45f, high.Hips(0, -0.18f).Squash(0.1f)),
            (0.57f, high.At(0, 0.1f).Squash(-0.1f)),
            (0.7f, high.Hips(0, -0.2f).Squash(0.14f)),
            (1, high.At(0, 0.24f).Squash(-0.14f).Spine(-16)));
    });
    public static readonly Moves Jester = new(s_body, m =>
    {
        // The arms move against each other: when the sine is 1 the right stands at 50 and the left
        // at -30. Adding 360 * t to the aims spins both pins one whole turn as t goes from 0 to 1,
        // so the end of the loop meets its start.
        m.Loop("Idle", 1, t => s_stance.At(0, 0.05f * MathF.Abs(Gait.Sin(t))).HipTurn(0, 10 * Gait.Sin(t), 5 * Gait.Sin(t)).Spine(4, -10 * Gait.Sin(t), 8 * Gait.Sin(t)).Look(-6, 0, -14 * Gait.Sin(t)).Ears(20 * Gait.Cos(2 * t))
            .Right(30, 10 + 40 * Gait.Sin(t), 0.7f).AimRight(0, 80 + 360 * t).Left(30, 10 - 40 * Gait.Sin(t), 0.7f).AimLeft(0, 80 + 360 * t));
        m.Loop("Run", 0.8f, t => Gait.Run(t, Pose.Rest, 0.32f, 0.34f, 0.12f, 4, 22).Hands(74, 24 + 16 * Gait.Cos(2 * t), 0.9f).AimRight(70, 70).AimLeft(70, 70));
        m.Blow("Attack1", 0.55f, s_stance, DrawnRight.Right(60, 110, 0.8f).AimRight(40, 170).Left(-10, 10, 0.9f), StruckLeft.Right(-8, 10, 1).AimRight(0, 10).Left(90, 0, 0.8f), StruckLeft.Right(-30, -40, 0.9f).AimRight(-30, -40).Left(100, 0, 0.8f), 0.49f);
        m.Flinch("Flinch", s_stance);
        m.Drop("Spawn", 0.8f, s_stance);
    }, "Armature|");
    public static readonly Moves Lancer = new(s_body, m =>
    {
        var stance = s_stance.Right(50, -40, 0.8f).AimRight(16, 70).Left(0, -30, 0.62f).AimLeft(0, 84);
        // The base that both runs hand to Gait.Run, kept apart from the upright stance used for
        // idling, striking and flinching.
        var couched = Pose.Rest.Right(58, -40, 0.6f).AimRight(-34, 4).Left(6, -12, 0.7f).AimLeft(0, 84);
        m.Breathe("Idle", 1.4f, stance);
        m.Loop("RunLancer", 0.76f, t => Gait.Run(t, couched, 0.3f, 0.2f, 0.06f, 8, 8).Right(50, -44, 0.64f).AimRight(-10, 34 + 6 * Gait.Cos(2 * t)).Left(6, -16, 0.66f).AimLeft(0, 84));
        m.Loop("ChargeRun", 0.34f, t => Gait.Run(t, couched, 0.42f, 0.24f, 0.05f, 30, 8, 0.36f).Right(58, -30, 0.6f).AimRight(-34, 28).Left(6, -12, 0.7f).AimLeft(0, 84).Ears(-50));
        m.Blow("AttackLance", 0.6f, stance, DrawnRight.Hips(0, -0.1f, -0.12f).Right(110, -20, 0.76f).AimRight(-38, 4).Left(-6, -6, 0.8f).AimLeft(0, 84), StruckLeft.Hips(0, -0.14f, 0.2f).Right(-2, 0, 1).AimRight(34, 22).Left(80, -20, 0.7f).AimLeft(0, 84), StruckLeft.Hips(0, -0.14f, 0.16f).Right(2, -4, 0.9f).AimRight(32, 20).Left(80, -20, 0.7f).AimLeft(0, 84), 0.49f);
        // The right foot paws the ground. Max keeps its height at 0 while the sine is negative, so
        // it lifts up to 0.1 in one half of the cycle and drags in the other, sliding between
        // -0.36 and -0.04.
        m.Loop("ChargeBuildup", 0.5f, t => stance.Hips(0, -0.14f, -0.06f).Spine(24, 14).Look(-24, -24).Right(70, -34, 0.6f).AimRight(-40, 14).Left(6, -12, 0.7f).AimLeft(0, 84).FootRight(0.08f, 0.1f * MathF.Max(0, Gait.Sin(t)), -0.2f + 0.16f * Gait.Cos(t), 20).Ears(14 * Gait.Sin(2 * t)));
        m.Flinch("Flinch", stance);
    });
    /// <summary>
    /// The king has a body of his own, with shorter legs and wider shoulders and hips than s_body.
    /// His mesh must therefore be carved on this body's rig, not on the shared one.
    /// </summary>
    public static readonly Moves King = new(Greenies.Grown(0.6f, 0.9f, 0.94f, 1.05f, 1.25f), m =>
    {
        var stance = s_stance.Spine(-4, 6).Look(2, -14).Right(50, -20, 0.74f).AimRight(20, 76).Left(60, -44, 0.6f);
        m.Breathe("Idle", 1.8f, stance, 1.6f);
        m.Loop("IdleAir", 1.6f, t => Floating(t, 0));
        m.Loop("RunAir", 1.2f, t => Floating(t, 22));
        m.Loop("NormalRun", 1, t => Gait.Run(t, Pose.Rest, 0.26f, 0.16f, 0.05f, 2, 20).Right(50, -14, 0.74f).AimRight(20, 74 + 6 * Gait.Sin(2 * t)).SwingLeft(t, 0.5f));
        m.Loop("RunPanic", 0.68f, t => Gait.Run(t, Pose.Rest, 0.3f, 0.24f, 0.06f, -4, 18).RightAt(0.4f, 0.9f, 0.3f * Gait.Sin(2 * t), 0.95f).LeftAt(0.4f, 0.9f, -0.3f * Gait.Sin(2 * t), 0.95f).AimRight(20, 90).Ears(40 * Gait.Sin(2 * t)));
        m.Blow("Attack1", 0.7f, stance, Reared.Right(20, 120, 0.85f).AimRight(10, 150).Left(60, 10, 0.9f), Bowed.Right(-4, -6, 1).AimRight(0, 34).Left(90, 0, 0.9f), Bowed.Right(-4, -30, 0.94f).AimRight(0, 24).Left(90, 0, 0.9f), 0.49f);
        m.Flinch("Flinch", stance);
        Hype(m, "Hype", 1.2f, stance);
        m.Fall("Death", 1.2f, stance);

        // Hovers between 0.35 and 0.49 above the ground. The look takes back 0.7 of the lean, so
        // at a lean of 22 the head turns -15.4 and he still faces roughly ahead; at 0, for
        // IdleAir, nothing is corrected.
        static Pose Floating(float t, float lean) =>
            Pose.Rest.At(0, 0.42f + 0.07f * Gait.Sin(t)).Turned(lean).Spine(-6, 4 * Gait.Sin(t)).Look(-lean * 0.7f).Hands(66, -14 + 10 * Gait.Cos(t), 0.86f).AimRight(30, 80).FootRight(0.02f, 0.02f + 0.03f * Gait.Cos(t), -0.08f, 50).FootLeft(0.02f, 0.06f + 0.03f * Gait.Sin(t), -0.02f, 40).Ears(14 * Gait.Cos(t));
    });

    static Pose Bowman => s_stance.Right(-4, -14, 0.8f).AimRight(30, 64).Left(20, -24, 0.6f);

    /// <summary>
    /// The argument of Aimed falls as the string is drawn: 0.9 puts the left hand at -44 with a
    /// reach of 0.85, 0.3 puts it at -8 with 0.55. The key at 0.66 throws that hand open for the
    /// release, close behind the tightest draw at 0.61. Starting and ending in Bowman joins the
    /// shot to the idle clip.
    /// </summary>
    static void Shoot(Moves m, string name) =>
        m.Once(name, 0.7f,
            (0, Bowman),
            (0.2f, Aimed(0.9f)),
            (0.5f, Aimed(0.3f)),
            (0.61f, Aimed(0.27f)),
            (0.66f, Aimed(0.3f).Left(80, 10, 0.7f).Ears(-20)),
            (0.8f, Aimed(0.5f).Left(90, 0, 0.8f)),
            (1, Bowman));

    /// <summary>Side on, the bow arm stretched, the other drawing the string back to the ear.</summary>
    static Pose Aimed(float string_) => s_stance.HipTurn(0, -30).Spine(2, -34).Look(-4, 62).Right(64, 4, 0.98f).AimRight(40, 86, 60).Left(-50 + 60 * (1 - string_), 6, 0.4f + 0.5f * string_);

    public static Pose Run(float t) =>
        Gait.Run(t, Pose.Rest.Spine(10).Look(-8), 0.34f, 0.26f, 0.08f, 16, 18).SwingLeft(t, 0.9f).SwingRight(t, 0.5f, 0.78f, 0.6f).AimRight(40, 60 + 14 * Gait.Sin(t)).AimLeft(0, 84);

    /// <summary>
    /// Height and squash come from the same absolute sine, so they cannot drift apart: on the
    /// ground the squash is 0.08, and at the top of a hop, 0.26 up, it is -0.08, a stretch.
    /// </summary>
    public static void Hype(Moves m, string name, float length, Pose stance) =>
        m.Once(name, length, t => stance.At(0, 0.26f * MathF.Abs(Gait.Sin(t * 1.5f))).Squash(0.08f - 0.16f * MathF.Abs(Gait.Sin(t * 1.5f))).Spine(-10).Look(-8, 0, 12 * Gait.Sin(t * 3)).Hands(30, 70 + 16 * Gait.Sin(t * 3), 0.95f).AimRight(16, 88).Ears(30 * Gait.Cos(t * 3)));

    /// <summary>
    /// Written without touching s_body, because the spider rider in GreenieStunts runs it on a
    /// different one. New poses here have to suit both.
    /// </summary>
    public static void WriteMelee(Moves m)
    {
        var stance = s_stance;
        m.Breathe("Idle", 1.1f, stance, 1.4f);
        m.Loop("Run", 0.62f, Run);
        m.Loop("RunRanged", 0.62f, t => Run(t).Right(14, -20, 0.7f).AimRight(50, 60));
        // These keys stop at 0.75, where the one-shots run to 1: a loop goes from its last key
        // back to its first.
        m.Loop("TutorialThreat", 1.1f,
            (0, stance.Hips(0, -0.1f).Spine(24).Look(-26).Right(40, 60, 0.8f).AimRight(20, 100)),
            (0.25f, stance.Hips(0, -0.12f, 0.04f).Spine(28, 6).Look(-30, 0, 8).Right(20, 40, 0.95f).AimRight(10, 60)),
            (0.5f, stance.Hips(0, -0.1f).Spine(24).Look(-26).Right(40, 64, 0.8f).AimRight(20, 110)),
            (0.75f, stance.Hips(0, -0.12f, 0.04f).Spine(28, -6).Look(-30, 0, -8).Right(20, 44, 0.95f).AimRight(10, 60)));
        m.Loop("TutorialDefeated", 1.6f, (0, stance.Hips(0, -0.2f).Spine(40).Look(20).Hands(10, -80, 0.95f).AimRight(10, -30).Ears(0, 0, -30)), (0.5f, stance.Hips(0, -0.22f).Spine(44).Look(26, 10).Hands(10, -78, 0.95f).AimRight(10, -30).Ears(0, 0, -36)));
        m.Blow("Attack1", 0.55f, stance, DrawnRight.At(0, 0.1f).Right(50, 104, 0.86f).AimRight(50, 150).Left(0, 10, 0.9f).Ears(20), StruckLeft.Hips(0, -0.16f, 0.16f).Spine(30, -34).Right(-14, -14, 1).AimRight(-16, 10).Left(96, 10, 0.8f).Ears(-40), StruckLeft.Hips(0, -0.16f, 0.14f).Spine(34, -42).Right(-30, -40, 0.9f).AimRight(-50, -10).Left(100, 10, 0.8f), 0.49f);
        Hype(m, "Hype", 1, stance);
        var ball = stance.Spine(96).Look(46).Hands(10, -30, 0.5f).FootRight(0.02f, 0.3f, 0.1f, 30).FootLeft(0.02f, 0.3f, 0.14f, 30);
        // The flip angle only climbs: 0, 50, 190, 320, 360. The last key keeps Flip(360) although
        // it looks like the plain stance, since falling back to 0 would unroll him between 0.8 and
        // 1.
        m.Once("DodgeRoll", 0.5f,
            (0, stance),
            (0.18f, ball.Flip(50)),
            (0.42f, ball.At(0, 0.1f).Flip(190)),
            (0.64f, ball.Flip(320)),
            (0.8f, Bowed.Flip(360).Hands(60, -40, 0.8f)),
            (1, stance.Flip(360)));
        m.Once("Leap", 0.7f,
            (0, stance.Hips(0, -0.2f).Squash(0.1f).Spine(30).Hands(110, -40, 0.8f)),
            (0.2f, stance.At(0, 0.1f).Squash(-0.12f).Hands(20, 84, 0.98f).AimRight(10, 130)),
            (0.6f, stance.At(0, 0.1f).Spine(-14).Right(10, 120, 0.9f).AimRight(6, 170).Left(40, 80, 0.9f).FootRight(0.05f, 0.16f, -0.1f, 50).FootLeft(0.05f, 0.2f, 0.06f, 20).Ears(-30)),
            (0.82f, Bowed.Hips(0, -0.24f, 0.1f).Squash(0.14f).Right(-4, -20, 1).AimRight(0, 24).Left(90, 0, 0.9f)),
            (1, stance));
        m.Fall("Knocked", 0.8f, stance);
        m.Fall("Death", 0.9f, stance);

        // Each of these gathers strength first, trembling, and then lets go.
        Charge("Tackle", stance.Hips(0, -0.16f, -0.1f).Spine(30, 20).Look(-30, -30).Hands(110, -30, 0.7f), stance.Hips(0, -0.12f, 0.16f).HipTurn(24, 20).Spine(30, 20, -10).Look(-40, -30).Hands(110, -30, 0.9f).FootLeft(0.04f, 0, 0.32f).FootRight(0.04f, 0.06f, -0.32f, 60));
        Charge("Punch", DrawnRight.Hips(0, -0.12f, -0.08f).Right(110, -10, 0.7f).AimRight(120, 60).Left(0, 0, 0.9f), StruckLeft.Hips(0, -0.12f, 0.2f).Right(-6, 4, 1).AimRight(-4, 30).Left(96, -20, 0.8f));
        Charge("Slam", Reared.Right(10, 124, 0.86f).Left(10, 124, 0.86f).AimRight(4, 160), Bowed.Hips(0, -0.2f, 0.12f).Right(0, -30, 0.98f).Left(0, -30, 0.98f).AimRight(0, 22));
        m.Loop("WhirlwindCharge", 0.3f, t => Shaking(DrawnRight.Hips(0, -0.14f).Right(110, 0, 0.9f).AimRight(130, 10).Left(-20, -10, 0.6f), t));
        // Not made with Charge, because the whirl has to repeat for as long as it is played,
        // whereas Charge writes its Execute clip as a one-shot.
        m.Loop("WhirlwindExecute", 0.36f, t => stance.Turned(0, -360 * t).Hips(0, -0.06f).Spine(4, -20).Hands(84, 2, 1).AimRight(96, 4).Ears(0, -50));
        m.Flinch("Flinch", stance);
        m.Drop("Spawn", 0.8f, stance);

        // Writes a pair of clips: "Tackle" gives the loop TackleCharge and the one-shot
        // TackleExecute. The second opens on the same gathered pose that the first trembles
        // around, so the change between them does not jump. The released pose is reached at 0.22
        // and held until 0.5 before he recovers.
        void Charge(string name, Pose gathered, Pose released)
        {
            m.Loop(name + "Charge", 0.3f, t => Shaking(gathered, t));
            m.Once(name + "Execute", 0.5f, (0, gathered), (0.22f, released), (0.5f, released.Squash(0.06f)), (1, stance));
        }
    }

    /// <summary>
    /// Whole multiples of t let the tremble close on itself when looped, and 2 against 3 keeps the
    /// sideways and upward shakes from running along one straight line.
    /// </summary>
    static Pose Shaking(Pose pose, float t) => pose.At(0.014f * Gait.Sin(2 * t), 0.01f * Gait.Cos(3 * t)).Ears(12 * Gait.Sin(2 * t));
}
