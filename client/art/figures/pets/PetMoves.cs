/*
 * Fills a Moves with named animations, one public method for each pet. Those on two legs call
 * Basics for idle, run, cheer, intro and death and then add their attacks; those that hover get
 * the same set from Hoverer, with an attack in it. Grouchy and Ribbits use neither and write out
 * the whole set. Swipe, Butt, Spin and Call take the name to store a move under, so that pets can
 * share them. Poses such as DrawnRight and Bowed come from Stances. In keyed moves the number
 * before a pose is its share of the length, from 0 to 1.
 */
using static View.Stances;

namespace View;

/// <summary>How companions move. All want the same things: to run along, to help, to be seen, and to be praised.</summary>
static class PetMoves
{
    /// <summary>
    /// The common ground of the two-legged pets, though Feng starts from Ready instead. Their
    /// methods derive poses of their own from it, so a change here shows in each pet that builds on
    /// it.
    /// </summary>
    static readonly Pose s_stance = Pose.Rest.Hips(0, -0.03f).Spine(4).Look(-4).Hands(36, -40, 0.8f).AimRight(10, 84).FootRight(0.04f, 0, 0, 0, 16).FootLeft(0.04f, 0, 0, 0, 16);

    /// <summary>What every pet on two legs can do.</summary>
    static void Basics(Moves m, Pose stance, Func<float, Pose> run)
    {
        // stance is where idle begins and what the cheer, the intro and the death are made from.
        // There is no attack in this set, so each caller adds one.
        m.Loop("Idle", 2.4f, (0, stance), (0.16f, stance.Hips(0, -0.05f).Squash(0.03f).Look(-2, 8, 6).Tail(6, 16)), (0.32f, stance.Look(-8, 26, 10).Ears(-14).Tail(6, -16)), (0.5f, stance.Hips(0, -0.05f).Squash(0.03f).Look(-6, 20, 8).Tail(4, 14)), (0.66f, stance.Look(-8, -24, -10).Ears(10).Tail(6, -14)), (0.84f, stance.Hips(0, -0.05f).Squash(0.03f).Tail(6, 12)));
        // The run comes whole from the caller and takes nothing from stance by itself. Toddle
        // starts from Pose.Rest, so the rat's bent back, for one, is not in its run.
        m.Loop("Run", 0.42f, run);
        Cheer(m, stance);
        Intro(m, stance);
        m.Fall("Death", 1, stance);
    }

    static void Cheer(Moves m, Pose stance) => m.Loop("Cheer", 1, t =>
    {
        // Two hops a loop, and the turn waits for the second: it is 0 up to t = 0.5, 180 at 0.75,
        // the top of that hop, and 360 at the end, which looks like 0 and lets the loop close.
        var up = MathF.Abs(Gait.Sin(t));
        return stance.At(0, 0.3f * up).Squash(0.1f - 0.2f * up).Turned(0, t > 0.5f ? 720 * (t - 0.5f) : 0).Spine(-10).Look(-12).Hands(30, 64 + 20 * up, 0.98f).Ears(-30 * up).Tail(20 * up, 30 * Gait.Sin(4 * t)).Wings(0, 0, 40 * Gait.Cos(4 * t)).Jaw(24 * up);
    });

    /// <summary>Tumbles in, lands, finds itself splendid.</summary>
    static void Intro(Moves m, Pose stance) => m.Once("Intro", 1.6f, (0, stance.At(0, 2.2f).Squash(-0.1f).Hands(60, 60, 1)), (0.2f, stance.At(0, 1f).Flip(200).Hands(60, 60, 1)), (0.32f, stance.At(0, 0.1f).Flip(360).Squash(-0.12f)), (0.38f, stance.Flip(360).Hips(0, -0.1f).Squash(0.26f).Hands(70, -30, 1).Ears(40)),
        (0.5f, stance.Flip(360).At(0, 0.08f).Squash(-0.08f)), (0.62f, stance.Flip(360).Spine(-10).Look(-10, 0, 10).Hands(40, 70, 1)), (0.84f, stance.Flip(360).Spine(-12).Look(-12, 0, -10).Hands(46, 76, 1).Tail(10, 20)), (1, stance.Flip(360)));

    /// <summary>
    /// Has the shape Basics asks for, a pose for each t, so it can be passed on by name or be built
    /// upon, as Richard does.
    /// </summary>
    static Pose Toddle(float t) => Gait.Run(t, Pose.Rest, 0.3f, 0.26f, 0.07f, 12, 20).SwingRight(t, 0.8f, 0.85f, 0.6f).SwingLeft(t, 0.8f, 0.85f, 0.6f).AimRight(20, 70).AimLeft(20, 70);

    /// <summary>
    /// After stance come the draw, the hit and the follow-through. The last two differ in the right
    /// arm alone, which swings on from -20 to -50 while the body stays in the blow.
    /// </summary>
    static void Swipe(Moves m, string name, Pose stance) => m.Blow(name, 0.5f, stance, DrawnRight.Right(90, 50, 0.95f).AimRight(110, 80).Left(10, -10, 0.8f), StruckLeft.Right(-20, -4, 1).AimRight(-30, 20).Left(90, -30, 0.9f), StruckLeft.Right(-50, -30, 0.9f).AimRight(-90, 10).Left(90, -30, 0.9f));

    /// <summary>Head first, with everything behind it.</summary>
    static void Butt(Moves m, string name, Pose stance) => m.Once(name, 0.55f, (0, stance), (0.28f, stance.Hips(0, -0.08f, -0.14f).HipTurn(-14).Spine(-20).Look(-10).Squash(0.08f).Hands(100, -20, 0.9f)), (0.42f, stance.At(0, 0.12f, 0.3f).Turned(26).Spine(26).Look(10).Squash(-0.08f).Hands(110, -10, 1).FootRight(0, 0.06f, -0.2f, 50).FootLeft(0, 0.06f, -0.16f, 50)), (0.56f, stance.At(0, 0, 0.2f).Spine(20).Squash(0.12f)), (1, stance));

    /// <summary>
    /// Winds up 40 degrees against the spin, then sweeps 720 degrees in 0.35 of the time; the last
    /// 40 take another 0.15, so it runs out softly. The final key keeps -720, which looks like
    /// stance, as a 0 there would unwind both turns.
    /// </summary>
    static void Spin(Moves m, string name, Pose stance) => m.Once(name, 0.7f, (0, stance), (0.2f, stance.Turned(0, 40).Hips(0, -0.1f).Squash(0.08f)), (0.55f, stance.Turned(0, -680).Hands(86, 0, 1).AimRight(90, 4).Tail(10, 50)), (0.7f, stance.Turned(0, -720).Squash(0.06f)), (1, stance.Turned(0, -720)));

    /// <summary>
    /// Crouches bent over, then shoots up with the jaw open. The pose hardly changes from 0.46 to
    /// 0.8, which leaves time for the call.
    /// </summary>
    static void Call(Moves m, string name, Pose stance) => m.Once(name, 0.9f, (0, stance), (0.3f, stance.Hips(0, -0.12f).Squash(0.12f).Spine(30).Look(10).Hands(10, -60, 0.7f)), (0.46f, stance.At(0, 0.14f).Squash(-0.14f).Spine(-16).Look(-14).Hands(44, 74, 1).Jaw(40)), (0.8f, stance.Spine(-14).Look(-12, 6).Hands(48, 70, 1).Jaw(44)), (1, stance));

    public static void Rat(Moves m)
    {
        // More stooped than the common stance, with the hands held closer; passed to each helper,
        // so that all but the run begin from it.
        var stance = s_stance.Spine(14).Look(-12).Hands(16, -24, 0.62f).AimRight(10, 84);
        Basics(m, stance, Toddle);
        Swipe(m, "Attack", stance);
        // Both hands come down together, from 112 to -6, and go on to -36 after the hit.
        m.Blow("Attack2", 0.55f, stance, Reared.Hands(14, 112, 0.9f).AimRight(10, 150), Bowed.Hands(0, -6, 1).AimRight(0, 30), Bowed.Hands(0, -36, 0.95f).AimRight(0, 20));
        Call(m, "Summon", stance);
    }

    public static void Edna(Moves m)
    {
        Basics(m, s_stance, Toddle);
        // Rolls up; the rest is quills.
        var ball = s_stance.Spine(100).Look(50).Hands(0, -40, 0.5f).FootRight(0, 0.16f, 0.08f).FootLeft(0, 0.16f, 0.08f);
        // The flips go 40, 400, 720, so both turns are done at 0.72. What is left of the time only
        // uncurls him, with the flip unchanged.
        m.Once("Attack", 0.6f, (0, s_stance), (0.2f, ball.Flip(40).Squash(0.04f)), (0.5f, ball.At(0, 0.2f, 0.2f).Flip(400)), (0.72f, ball.Flip(720).Squash(0.08f)), (1, s_stance.Flip(720)));
    }

    public static void Feng(Moves m)
    {
        // The feet stand 0.22 apart from front to back, which gives the thrust below something to
        // push from.
        var stance = Ready.Hips(0, -0.08f).Right(10, -4, 0.7f).Left(0, 8, 0.95f).FootLeft(0.08f, 0, 0.12f).FootRight(0.08f, 0, -0.1f, 0, 40);
        Basics(m, stance, Toddle);
        // The last pose is the hit itself drawn back by 0.02 with a slightly shorter arm: a small
        // recoil.
        m.Blow("Attack", 0.5f, stance, DrawnRight.Right(104, -20, 0.6f).Left(0, 6, 0.95f), StruckLeft.Hips(0, -0.14f, 0.2f).Right(-4, 8, 1).Left(100, -20, 0.7f), StruckLeft.Hips(0, -0.14f, 0.18f).Right(-4, 6, 0.98f).Left(100, -20, 0.7f));
    }

    public static void Hammy(Moves m)
    {
        Basics(m, s_stance, Toddle);
        Butt(m, "Attack", s_stance);
        // Goes round in one direction, so the last key is 360 and not 0. At 180 the tail points
        // ahead, raised to 44; by 0.54 it has come down to -26 while the body has turned only 10
        // further, so the blow lands in front.
        m.Once("Attack2", 0.65f, (0, s_stance), (0.28f, s_stance.Turned(0, 90).Hips(0, -0.08f).Tail(36)), (0.42f, s_stance.At(0, 0.16f).Turned(0, 180).Tail(44)), (0.54f, s_stance.Turned(0, 190).Hips(0, -0.1f).Squash(0.14f).Tail(-26)), (0.76f, s_stance.Turned(0, 270).Tail(0)), (1, s_stance.Turned(0, 360)));
        // The right arm goes up, then points ahead and stays so from 0.42 to 0.75, long enough for
        // the order to be seen.
        m.Once("Command", 0.7f, (0, s_stance), (0.25f, s_stance.Spine(-6, 20).Right(50, 60, 0.8f)), (0.42f, s_stance.Hips(0, -0.04f, 0.08f).Spine(4, -16).Look(-6, 10).Right(-4, 16, 1).Left(60, -40, 0.6f).Jaw(30)), (0.75f, s_stance.Hips(0, -0.04f, 0.08f).Spine(4, -16).Right(-4, 18, 1).Left(60, -40, 0.6f)), (1, s_stance));
    }

    public static void Popper(Moves m)
    {
        var stance = s_stance.Spine(-2).Hands(70, -50, 0.95f);
        // Stands in for Toddle. It starts from Pose.Rest, so the wings have to be set here again.
        // The spine rolls by 18 one way and the head by 12 the other, which makes the waddle.
        Basics(m, stance, t => Gait.Run(t, Pose.Rest, 0.18f, 0.12f, 0.03f, 4, 16).Spine(2, 10 * Gait.Cos(t), -18 * Gait.Sin(t)).Look(0, 0, 12 * Gait.Sin(t)).Hands(76, -40 + 20 * Gait.Sin(2 * t), 0.98f));
        // On the belly, beak first.
        m.Once("Attack", 0.6f, (0, stance), (0.22f, stance.Hips(0, -0.1f, -0.08f).Squash(0.1f)), (0.42f, stance.At(0, 0.18f, 0.2f).Turned(74).Look(-50).Hands(110, 0, 1).FootRight(0, 0, -0.14f, 60).FootLeft(0, 0, -0.14f, 60)), (0.66f, stance.At(0, 0.14f, 0.3f).Turned(84).Look(-60).Hands(110, 0, 1).FootRight(0, 0, -0.14f, 60).FootLeft(0, 0, -0.14f, 60)), (1, stance));
        Spin(m, "Attack2", stance);
    }

    public static void Richard(Moves m)
    {
        var stance = s_stance.Spine(-4).Hands(70, -60, 0.8f);
        // Toddle with a nod: the head goes between -24 and 8, twice a stride, because the cosine
        // gets 2 * t.
        Basics(m, stance, t => Toddle(t).Look(-8 - 16 * Gait.Cos(2 * t)).Hands(80, -30 + 24 * Gait.Sin(2 * t), 0.95f));
        // Two pecks, at 0.4 and 0.62. The short rise at 0.5 parts them, and the second is a little
        // weaker.
        m.Once("Attack", 0.5f, (0, stance), (0.28f, stance.Spine(-20).Look(-20).Hands(80, 30, 1)), (0.4f, stance.Hips(0, -0.06f, 0.16f).Spine(44).Look(20).Hands(90, -20, 1)), (0.5f, stance.Spine(10).Look(-10)), (0.62f, stance.Hips(0, -0.06f, 0.14f).Spine(42).Look(20).Hands(90, -20, 1)), (1, stance));
        // Nobody sleeps when he crows, not even the dead.
        m.Once("Resurrection", 1.4f, (0, stance), (0.25f, stance.Hips(0, -0.1f).Squash(0.12f).Spine(20).Look(20)), (0.42f, stance.At(0, 0.14f).Squash(-0.16f).Spine(-20).Look(-40).Hands(80, 40, 1).Jaw(44)), (0.6f, stance.At(0, 0.1f).Squash(-0.14f).Spine(-22, 4).Look(-44, 0, 6).Hands(84, 20, 1).Jaw(50)), (0.8f, stance.At(0, 0.12f).Squash(-0.16f).Spine(-22, -4).Look(-44, 0, -6).Hands(80, 44, 1).Jaw(50)), (1, stance));
    }

    public static void Stumpy(Moves m)
    {
        var stance = s_stance.Spine(0).Hands(60, -30, 0.9f);
        // Its spine twists by 16 and rolls by 8, the other way about from Popper's run, so this
        // one swings its shoulders more than it rocks.
        Basics(m, stance, t => Gait.Run(t, Pose.Rest, 0.24f, 0.2f, 0.08f, 6, 24).Spine(2, 16 * Gait.Cos(t), -8 * Gait.Sin(t)).Hands(66, 10 * Gait.Sin(2 * t), 0.98f));
        Butt(m, "Attack", stance);
        Spin(m, "Attack2", stance);
    }

    public static void Tove(Moves m)
    {
        Basics(m, s_stance, Toddle);
        // No pose of its own: a change to s_stance, Toddle or Swipe changes all that this pet
        // does.
        Swipe(m, "Attack", s_stance);
    }

    /// <summary>Sideways by nature; the claws always up.</summary>
    public static void Grouchy(Moves m)
    {
        var stance = Pose.Rest.Hands(36, 34, 0.8f).AimRight(10, 90);
        // The claws take turns, the right one at 0.25 and the left one at 0.75.
        m.Loop("Idle", 1.6f, (0, stance), (0.25f, stance.Hips(0, -0.03f).Right(40, 46, 0.84f).Jaw(20)), (0.5f, stance.HipTurn(0, 0, 4)), (0.75f, stance.Hips(0, -0.03f).Left(40, 46, 0.84f)));
        m.Loop("Run", 0.34f, t => Scuttle(t, stance));
        // Scuttle supplies the steps. On top come two hops and one sway a loop, and claws that
        // trade places: when the right is at 86, the left is at 34.
        m.Loop("Cheer", 0.8f, t => Scuttle(t, stance).At(0.08f * Gait.Sin(t), 0.16f * MathF.Abs(Gait.Sin(t))).Right(40, 60 + 26 * Gait.Sin(2 * t), 1).Left(40, 60 - 26 * Gait.Sin(2 * t), 1));
        m.Once("Attack", 0.45f, (0, stance), (0.3f, stance.HipTurn(0, 30).Right(80, 30, 0.7f)), (0.44f, stance.Hips(0, 0, 0.14f).HipTurn(4, -24).Right(-10, 6, 1)), (0.58f, stance.HipTurn(0, -20).Right(-14, 4, 0.9f)), (1, stance));
        m.Once("Attack2", 0.6f, (0, stance), (0.3f, stance.Hips(0, 0.04f, -0.08f).HipTurn(-20).Hands(80, 60, 0.95f)), (0.44f, stance.Hips(0, -0.04f, 0.16f).HipTurn(10).Hands(-14, 0, 1)), (0.6f, stance.Hands(-10, 4, 0.9f)), (1, stance));
        m.Once("Intro", 1.4f, (0, stance.At(0, 2)), (0.26f, stance.At(0, 0.1f).Squash(-0.1f)), (0.34f, stance.Squash(0.26f).Hands(80, 0, 1)), (0.5f, stance.At(0, 0.06f).Squash(-0.06f)), (0.7f, stance.HipTurn(-10).Hands(50, 70, 1)), (1, stance));
        // Tips over backwards, goes past the half turn to -184, rocks to -174 and rests at -180.
        // It ends there under Hold, while the moves under Once above come back to stance.
        m.Hold("Death", 0.9f, (0, stance), (0.35f, stance.At(0, 0.5f).Flip(-100).Hands(70, 20, 0.9f)), (0.6f, stance.At(0, 0.06f).Flip(-184).Hands(80, 10, 0.9f)), (0.74f, stance.At(0, 0.12f).Flip(-174).Hands(80, 20, 0.9f)), (1, stance.At(0, 0.04f).Flip(-180).Hands(84, 0, 0.8f)));
    }

    static Pose Scuttle(float t, Pose stance)
    {
        var pose = stance.Hips(0, 0.03f * Gait.Sin(2 * t)).HipTurn(0, 4 * Gait.Sin(t), 7 * Gait.Cos(t)).Right(36, 34 + 14 * Gait.Sin(t), 0.8f).Left(36, 34 - 14 * Gait.Sin(t), 0.8f);
        // Legs 0 and 2 step together, 1 and 3 half a stride later. The pose is handed from pass to
        // pass, or only the last leg would walk.
        for (var leg = 0; leg < 4; leg++) pose = Gait.Walk(pose, t + (leg % 2 == 0 ? 0 : 0.5f), leg, 0.16f, 0.16f);
        return pose;
    }

    /// <summary>Whatever hovers: wings, fins or nothing at all keep it up.</summary>
    static void Hoverer(Moves m, string run, float beat)
    {
        // Two beats in twice the time, so the wings are as quick at rest as on the way: for Quorv
        // a beat takes 0.44 in both.
        m.Loop("Idle", beat * 2, t => Hover(2 * t));
        // The caller names this loop, as Quorv has it under "Fly" and the others under "Run".
        m.Loop(run, beat, t => Hover(t).HipTurn(20 + 4 * Gait.Sin(t)).Look(-14));
        m.Loop("Cheer", 1.1f, t => Hover(3 * t).At(0, 0.2f + 0.2f * Gait.Sin(t)).Turned(0, 360 * t).HipTurn(-12, 0, 10 * Gait.Sin(2 * t)).Jaw(26));
        m.Once("Attack", 0.5f, (0, Hover(0)), (0.3f, Hover(0).At(0, 0.14f, -0.2f).HipTurn(-26).Squash(0.08f).Wings(0, -10, 46).Jaw(20)), (0.44f, Hover(0).At(0, -0.14f, 0.36f).HipTurn(30).Squash(-0.1f).Wings(0, 30, -30).Jaw(40).Tail(-20)), (0.6f, Hover(0).At(0, -0.06f, 0.22f).HipTurn(12).Jaw(0)), (1, Hover(0)));
        m.Once("Intro", 1.5f, (0, Hover(0).At(0, 2.4f)), (0.3f, Hover(0.5f).At(0.3f, 0.8f).Turned(0, 200).HipTurn(30)), (0.5f, Hover(0).At(0, -0.1f).Turned(0, 360).Squash(0.12f)), (0.7f, Hover(0.5f).At(0, 0.14f).Turned(0, 360).HipTurn(-20).Wings(0, 0, 50).Jaw(30)), (1, Hover(0).Turned(0, 360)));
        // From the third key on the poses start from Pose.Rest and no longer from Hover, so
        // nothing of the flight is left in them. The body drops to -0.62, bounces to -0.5 and ends
        // on its side at 90.
        m.Hold("Death", 1, (0, Hover(0)), (0.2f, Hover(0).At(0, 0.2f).HipTurn(-30).Jaw(40)), (0.5f, Pose.Rest.At(0, -0.62f).HipTurn(0, 0, 60).Squash(0.1f).Wings(0, 0, -30)), (0.64f, Pose.Rest.At(0, -0.5f).HipTurn(0, 0, 80).Wings(0, 0, -10)), (1, Pose.Rest.At(0, -0.62f).HipTurn(0, 0, 90).Wings(0, 0, -20)));
    }

    /// <summary>
    /// One t is one beat. The body rises with the sine and the wings go by the cosine, about a
    /// quarter beat apart; their last angle runs between -28 and 40.
    /// </summary>
    static Pose Hover(float t) => Pose.Rest.At(0, 0.07f * Gait.Sin(t + 0.05f)).HipTurn(3 * Gait.Sin(t)).Squash(0.025f * Gait.Cos(t)).Wings(6 * Gait.Sin(t), 8 * Gait.Sin(t), 6 + 34 * Gait.Cos(t)).Tail(10 * Gait.Sin(t), 16 * Gait.Cos(t / 2)).Ears(10 * Gait.Sin(t)).Hands(50, -40 + 12 * Gait.Sin(t), 0.8f);

    public static void Quorv(Moves m) => Hoverer(m, "Fly", 0.44f);

    public static void Nimbus(Moves m)
    {
        Hoverer(m, "Run", 0.7f);
        // One whole roll a loop, so the step from 360 back to 0 cannot be seen.
        m.Loop("Charge", 0.3f, t => Hover(t).At(0, -0.1f).HipTurn(14, 0, 360 * t).Squash(-0.08f).Wings(0, 60, 0).Tail(0, 20 * Gait.Sin(t)));
    }

    public static void Voidling(Moves m)
    {
        Hoverer(m, "Run", 0.8f);
        // At(0, 0) leaves out the bobbing of Hover, so the open mouth stays at one height.
        m.Loop("Beam", 0.36f, t => Hover(t).At(0, 0).HipTurn(4).Squash(0.05f * Gait.Sin(t)).Jaw(40));
        // Squashes flat to 0.28, then shoots out to -0.26 just as the jaw opens; the contrast
        // carries the blow.
        m.Once("Attack2", 0.7f, (0, Hover(0)), (0.35f, Hover(0).Squash(0.28f).HipTurn(-10)), (0.5f, Hover(0).At(0, 0.1f).Squash(-0.26f).Jaw(50)), (0.7f, Hover(0).Squash(0.1f)), (1, Hover(0)));
    }

    public static void Dragon(Moves m)
    {
        Hoverer(m, "Run", 0.6f);
        // The jaw stays wide open from 0.42 to 0.76, and the head swings aside by 8 meanwhile.
        m.Once("Attack2", 0.9f, (0, Hover(0)), (0.28f, Hover(0).At(0, 0.1f, -0.1f).HipTurn(-20).Look(-20).Squash(0.06f)), (0.42f, Hover(0).HipTurn(10).Look(10).Jaw(50)), (0.76f, Hover(0).HipTurn(12).Look(8, 8).Jaw(54)), (1, Hover(0)));
    }

    /// <summary>Sits, leaps, and lets the tongue do the work.</summary>
    public static void Ribbits(Moves m)
    {
        // All keys below start from this pose, so one that does not name the tongue takes it back
        // to 0.05.
        var stance = Pose.Rest.Tongue(0.05f);
        m.Loop("Idle", 1.7f, (0, stance), (0.3f, stance.Hips(0, -0.02f).Squash(0.05f).Tail(10)), (0.6f, stance.Look(-6, 14)), (0.8f, stance.Hips(0, -0.02f).Squash(0.05f).Tail(12)));
        // Legs 2 and 3 are the hind ones: they trail at -0.26 in the leap while 0 and 1 reach
        // ahead for the landing. The squash at both ends gives the jump its weight.
        m.Loop("Run", 0.56f, (0, stance.Hips(0, -0.08f).Squash(0.14f)), (0.2f, stance.At(0, 0.16f).HipTurn(-24).Squash(-0.1f).Foot(2, 0, 0.02f, -0.24f, 40).Foot(3, 0, 0.02f, -0.24f, 40)), (0.48f, stance.At(0, 0.36f).HipTurn(-4).Foot(0, 0, 0, 0.1f).Foot(1, 0, 0, 0.1f).Foot(2, 0, 0.02f, -0.26f, 50).Foot(3, 0, 0.02f, -0.26f, 50)), (0.74f, stance.At(0, 0.08f).HipTurn(16).Foot(0, 0, 0, 0.12f).Foot(1, 0, 0, 0.12f)), (0.88f, stance.Hips(0, -0.1f).Squash(0.2f)));
        // One backflip a loop. The last key looks like the first, since -360 is a whole turn, and
        // it sits at 0.999 so that hardly any time is left for the flip to run back to 0.
        m.Loop("Cheer", 0.8f, (0, stance.Squash(0.16f)), (0.4f, stance.At(0, 0.5f).Flip(-180).Squash(-0.08f).Jaw(20)), (0.75f, stance.At(0, 0.1f).Flip(-350)), (0.999f, stance.Flip(-360).Squash(0.16f)));
        // The three differ in name, length and reach only. As keys are shares of the length, the
        // tongue is fully out after 0.23 in the short one and after 0.322 in the long one.
        Lick("AttackShort", 0.5f, 1.2f);
        Lick("AttackMedium", 0.6f, 2.1f);
        Lick("AttackLong", 0.7f, 3.2f);
        m.Once("Intro", 1.4f, (0, stance.At(0, 2.2f)), (0.28f, stance.At(0, 0.1f).Squash(-0.12f)), (0.36f, stance.Squash(0.34f)), (0.5f, stance.At(0, 0.1f).Squash(-0.1f)), (0.66f, stance.HipTurn(-10).Jaw(30).Tongue(0.8f)), (0.8f, stance.HipTurn(-8).Jaw(30).Tongue(0.7f)), (1, stance));
        // Rocks past the half turn and back like Grouchy; the tongue comes out at the end, to 0.5
        // and then to 0.7.
        m.Hold("Death", 0.9f, (0, stance), (0.3f, stance.At(0, 0.5f).Flip(-110)), (0.6f, stance.At(0, 0.02f).Flip(-184)), (0.74f, stance.At(0, 0.08f).Flip(-174).Jaw(20).Tongue(0.5f)), (1, stance.At(0, 0).Flip(-180).Jaw(26).Tongue(0.7f)));

        // The jaw is open at 0.34, before the tongue shoots out to far at 0.46, and shuts only
        // after 0.62, when the tongue is nearly in. Otherwise it would pass through a closed
        // mouth. Uses the stance of the method around it.
        void Lick(string name, float length, float far) =>
            m.Once(name, length, (0, stance), (0.26f, stance.Hips(0, -0.02f, -0.1f).HipTurn(-14).Squash(0.08f)), (0.34f, stance.HipTurn(-6).Jaw(36)), (0.46f, stance.Hips(0, 0, 0.06f).HipTurn(4).Jaw(36).Tongue(far)), (0.62f, stance.Jaw(30).Tongue(0.2f)), (0.7f, stance.Squash(0.08f)), (1, stance));
    }
}
