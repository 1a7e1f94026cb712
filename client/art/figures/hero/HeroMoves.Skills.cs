/*
 * Enters the hero's shots, skills, falls and displays of feeling as named moves. Shots, Skills and
 * Feelings each fill the Moves they are given, either with keys that pair a moment from 0 to 1
 * with a pose or with a function from t to a pose. Poses start from shared stances and are altered
 * by chained calls; Shot, Spell, Bouncing, Dancing and the local helpers hold the timing or motion
 * that several moves share. Poses kept in variables are altered more than once, so the code relies
 * on those calls leaving the pose they start from unchanged.
 */
using static View.Stances;

namespace View;

static partial class HeroMoves
{
    static void Shots(Moves m)
    {
        // Shot holds the first pose until 0.36 of the length and reaches the second at 0.46: here
        // the kick runs from 0.144 to 0.184. It ends on the aimed pose, where the next shot
        // begins, so repeated shots join without a jump.
        Shot(m, "AttackPistol1", 0.4f, Gunner.Right(-4, 4, 0.92f).AimRight(-4, 3), Gunner.Hips(0, -0.05f, -0.06f).Spine(-5, 12).Right(4, 36, 0.74f).AimRight(-2, 58));
        Shot(m, "AttackPistol2", 0.4f, Gunner.Spine(6, -14).Look(-4, 4).Right(10, 0, 0.94f).AimRight(10, 0), Gunner.Hips(0, -0.05f, -0.05f).Spine(-4, 0).Right(24, 30, 0.72f).AimRight(24, 50));
        // The turn stays at 360 from the third key to the last. A last key without it would make
        // him spin back; with it he faces the way he started.
        m.Once("AttackPistolCrit", 0.6f, (0, Gunner), (0.2f, Gunner.Turned(0, 180).Hips(0, -0.1f).Right(30, 20, 0.6f).AimRight(30, 90)), (0.38f, Gunner.Turned(0, 360).Hips(0, -0.14f, 0.06f).FootLeft(0.08f, 0, 0.26f).Right(-4, 2, 0.98f).AimRight(-4, 2).Left(110, -10, 0.9f)),
            (0.5f, Gunner.Turned(0, 360).Hips(0, -0.08f, -0.1f).Spine(-14, 10).Look(10, -12).Right(4, 56, 0.76f).AimRight(0, 84).Left(100, 10, 0.9f)), (1, Gunner.Turned(0, 360)));
        Shot(m, "AttackCannon", 0.7f, Cannoneer.Hips(0, -0.13f, 0.05f).AimRight(-12, 2), Cannoneer.Hips(0, -0.06f, -0.16f).Spine(-16, 20).Look(12, -30).Right(50, -36, 0.66f).AimRight(-10, 34).Left(-20, 0, 0.76f).FootLeft(0.09f, 0.05f, 0.1f, -20));

        // Magic leaves a staff at its tip: the tip is thrown ahead.
        var staff = Ready.Right(40, -34, 0.72f).AimRight(0, 70);
        // The two staff attacks start from the same pose and mirror each other: this one draws on
        // the right and strikes to the left, the next the other way round, so they can alternate.
        m.Blow("AttackRanged", 0.5f, staff, DrawnRight.Right(70, 60, 0.7f).AimRight(120, 100).Left(-4, 0, 0.9f), StruckLeft.Right(-6, 8, 1).AimRight(4, 12).Left(90, -20, 0.7f), StruckLeft.Right(-10, -4, 0.94f).AimRight(-10, -10).Left(90, -20, 0.7f));
        m.Blow("AttackRanged2", 0.5f, staff, DrawnLeft.Right(-56, 30, 0.66f).AimRight(-110, 60).Left(70, -20, 0.7f), StruckRight.Right(24, 4, 0.98f).AimRight(24, 14), StruckRight.Right(56, 6, 0.9f).AimRight(76, 20));
        m.Blow("Throw", 0.55f, Ready, DrawnRight.Right(80, 96, 0.8f).AimRight(100, 140).Left(-10, 16, 0.95f), StruckLeft.Right(-10, 14, 1).AimRight(0, 10).Left(96, -30, 0.7f), StruckLeft.Spine(30, -44, -6).Right(-30, -40, 0.9f).AimRight(-40, -40).Left(100, -20, 0.8f));
        m.Blow("ShieldThrow", 0.55f, Ready, DrawnRight.Left(-70, 0, 0.7f).Right(60, -40, 0.7f), StruckRight.Spine(14, -10).Look(-10, 0).Left(10, 4, 1).Right(70, -40, 0.7f), StruckRight.Spine(14, -40).Look(-10, 30).Left(80, 8, 0.92f).Right(60, -50, 0.7f));
        // Out it goes, it bites, and back it comes hand over hand.
        var cast = StruckLeft.Spine(10, -24).Look(-8, 26).Right(6, 6, 6).AimRight(42, 14).Left(0, -10, 0.9f);
        // The third number of Right is the reach of the hand, about 1 for a straight arm. The key
        // at 0.26 takes cast back to a reach of 1 in the same direction, so the hand flies out
        // along one line to 6. The equal keys at 0.5 and 0.58 hold it there for the bite; 2.4 and
        // 0.86 then bring it home.
        m.Once("AttackHarpoon", 1, (0, Ready), (0.14f, DrawnRight.Right(90, 70, 0.8f).AimRight(-20, 6).Left(-6, 6, 0.95f)), (0.26f, cast.Right(6, 6, 1).Left(90, -20, 0.7f)), (0.5f, cast), (0.58f, cast),
            (0.76f, Ready.Hips(0, -0.14f, -0.16f).Spine(-16, 14).Look(8, -14).Right(0, -6, 2.4f).AimRight(-14, -8).Left(0, -4, 0.9f)), (0.88f, Ready.Hips(0, -0.14f, -0.16f).Spine(-18, -16).Look(10, 10).Right(20, 0, 0.86f).Left(64, -30, 0.6f)), (1, Ready));
    }

    /// <summary>Aims for a blink, then takes the kick.</summary>
    static void Shot(Moves m, string name, float length, Pose aimed, Pose kicked) =>
        m.Once(name, length, (0, aimed), (0.36f, aimed), (0.46f, kicked), (0.7f, Halfway(kicked, aimed)), (1, aimed));

    static void Skills(Moves m)
    {
        // The two ends of most magic here: gather crouches with the hands drawn in to 0.45, open
        // throws the chest back and the arms out to 0.98. Several moves below build on each, so a
        // change here shows in all of them.
        var gather = Ready.Hips(0, -0.12f, -0.04f).Spine(18, 10).Look(-10, -18).Hands(30, -30, 0.45f);
        var open = Ready.Hips(0, -0.02f, 0.04f).Spine(-14, 0).Look(4, 0).Hands(78, 16, 0.98f).AimRight(80, 40).AimLeft(80, 40);

        // Channelled: held as long as it takes, never quite still.
        var beam = Ready.Hips(0, -0.1f, 0.04f).Spine(10, 0).Look(-8, 0).Right(-12, 2, 0.94f).Left(-12, 0, 0.94f).AimRight(-4, 4).FootLeft(0.08f, 0, 0.24f);
        // There is no key at 1: a loop comes back to its key at 0, so the second half leads from
        // the pose at 0.5 to the first one.
        m.Loop("Beam", 0.3f, (0, beam), (0.5f, beam.Hips(0, -0.105f, 0.015f).Spine(6, 3).Right(-11, 6, 0.9f).Left(-12, 4, 0.9f)));
        var leash = Ready.Hips(0, -0.1f, -0.06f).Spine(-8, -20).Look(4, 10).Left(0, 6, 0.98f).Right(70, -20, 0.7f).AimRight(80, 40);
        m.Loop("ShadowLeash", 0.6f, (0, leash), (0.5f, leash.Hips(0, -0.12f, -0.09f).Spine(-12, -14).Left(4, 10, 0.84f)));
        m.Loop("ShadowLeashFull", 0.9f, (0, open.Left(20, 40, 0.95f)), (0.5f, open.Hips(0, 0.01f, 0.02f).Spine(-20).Look(10).Left(24, 48, 0.98f).Right(84, 24, 0.98f)));
        var breath = Ready.Hips(0, -0.08f, 0.08f).Spine(20, 0).Look(-22, 0).Hands(104, -34, 0.86f).FootLeft(0.08f, 0, 0.22f);
        m.Loop("FlameBreath", 0.36f, (0, breath), (0.5f, breath.Spine(23, 3).Look(-25, -4)));
        // The waves run once or twice in the course of t, in whole numbers, so the end meets the
        // beginning. Hands and feet take the same wave with opposite signs: while the right hand
        // is at 1.1 the left is at 0.1.
        m.Loop("StunFlail", 0.5f, t => Ready.At(0, 0.03f).Hips(0, -0.02f).HipTurn(0, 0, 8 * Gait.Sin(t)).Spine(-8, 10 * Gait.Cos(t), 8 * Gait.Cos(t)).Look(6, 20 * Gait.Sin(t), 14 * Gait.Cos(t))
            .RightAt(0.8f, 0.6f + 0.5f * Gait.Sin(2 * t), 0.4f * Gait.Cos(2 * t)).LeftAt(0.8f, 0.6f - 0.5f * Gait.Sin(2 * t), 0.4f * Gait.Sin(2 * t)).FootRight(0.04f, 0.06f + 0.05f * Gait.Sin(2 * t), 0, 20).FootLeft(0.04f, 0.06f - 0.05f * Gait.Sin(2 * t), 0, 20));

        // In each of these calls the first pose is the gathering and the second the release; Spell
        // adds the way from Ready and back to it.
        Spell(m, "Cast", 0.5f, gather, Ready.Hips(0, -0.06f, 0.08f).Spine(6, 0).Look(-4, 0).Hands(6, 24, 0.96f).AimRight(10, 70));
        Spell(m, "CastBlast", 0.45f, gather.Spine(10, 40).Look(-8, -50).Left(-30, -20, 0.5f), Ready.Hips(0, -0.12f, 0.18f).HipTurn(6, 20).Spine(14, 30).Look(-10, -44).Left(-14, 2, 0.92f).Right(100, -40, 0.7f).FootLeft(0.06f, 0, 0.32f));
        Spell(m, "ArcingBlast", 0.5f, DrawnLeft.Hands(-40, -50, 0.7f), StruckRight.Right(50, 40, 0.98f).Left(-10, 30, 0.95f).AimRight(60, 60));
        Spell(m, "CastThunder", 0.5f, Reared.Right(10, 96, 1).AimRight(4, 92).Left(60, -20, 0.8f), Bowed.Right(-4, -20, 0.98f).AimRight(-4, 30).Left(90, 10, 0.8f));
        Spell(m, "CastTurret", 0.6f, Reared.Hands(4, 70, 0.9f), Bowed.Hips(0, -0.24f, 0.08f).Hands(4, -50, 0.9f).AimRight(0, 30));
        // Winds up 30 degrees the wrong way, then turns through 120 and 290 to 360. The last key
        // keeps the 360, or he would unwind on the way back to Ready.
        m.Once("CastTornado", 0.6f,
            (0, Ready),
            (0.2f, gather.Turned(0, -30).Hips(0, -0.16f)),
            (0.4f, open.Turned(0, 120).Hands(70, 30, 0.95f)),
            (0.6f, open.Turned(0, 290).Hands(50, 60, 0.98f).At(0, 0.05f)),
            (0.8f, open.Turned(0, 360)),
            (1, Ready.Turned(0, 360)));
        // A positive Squash flattens him and a negative one stretches him: pressed down at 0.3,
        // drawn out in the hop at 0.44. The feet are lifted in that key as well, so that they
        // leave the ground with him.
        m.Once("FieryNova", 0.6f,
            (0, Ready),
            (0.3f, gather.Hips(0, -0.2f).Squash(0.06f).Spine(30).Look(-10).Hands(-30, -10, 0.5f)),
            (0.44f, open.At(0, 0.14f).Squash(-0.05f).FootRight(0.08f, 0.04f, -0.06f, 30).FootLeft(0.08f, 0.04f, 0.06f, 30)),
            (0.7f, open.Hips(0, -0.06f)),
            (1, Ready));
        // The keys at 0.36, 0.5 and 0.64 are nearly one pose, with spine and head swinging a few
        // degrees from side to side, so the roar shakes while it is held.
        m.Once("Roar", 0.7f, (0, Ready), (0.2f, Reared.Spine(-22).Look(16).Hands(60, -30, 0.6f)), (0.36f, Ready.Hips(0, -0.12f, 0.08f).Spine(30).Look(-40).Hands(80, -30, 0.95f).FootLeft(0.1f, 0, 0.2f)), (0.5f, Ready.Hips(0, -0.13f, 0.08f).Spine(28, 4).Look(-42, -6).Hands(84, -26, 0.98f).FootLeft(0.1f, 0, 0.2f)),
            (0.64f, Ready.Hips(0, -0.12f, 0.09f).Spine(30, -4).Look(-42, 6).Hands(82, -30, 0.96f).FootLeft(0.1f, 0, 0.2f)), (1, Ready));
        m.Once("Command", 0.6f,
            (0, Ready),
            (0.25f, DrawnRight.Right(40, 80, 0.6f).AimRight(40, 100)),
            (0.42f, StruckLeft.Hips(0, -0.05f, 0.08f).Spine(6, -24).Look(-6, 24).Right(-8, 14, 1).AimRight(0, 16).Left(70, -50, 0.6f)),
            (0.7f, StruckLeft.Hips(0, -0.05f, 0.08f).Spine(5, -22).Look(-6, 22).Right(-8, 16, 0.98f).AimRight(0, 18).Left(70, -50, 0.6f)),
            (1, Ready));
        m.Jump("Slam", 0.8f, Ready, Reared.Right(10, 124, 0.84f).Left(10, 124, 0.84f).AimRight(4, 170), Bowed.Right(0, -46, 0.96f).Left(0, -46, 0.96f).AimRight(0, 20), 0.5f);

        // In the air the game carries him; the pose does the rest.
        var tucked = Ready.Hips(0, 0).Spine(16).Look(-14).FootRight(0.04f, 0.24f, 0.02f, 40).FootLeft(0.04f, 0.2f, 0.14f, 20).Hands(70, 10, 0.8f);
        // No key uses At, since height added here would come on top of the height the game gives
        // him. The legs are drawn up towards the body instead, and let down at 0.8 ahead of the
        // landing.
        m.Once("Leap", 0.7f, (0, Ready.Hips(0, -0.2f).Squash(0.08f).Spine(26).Look(-20).Hands(110, -40, 0.8f)), (0.16f, Ready.Squash(-0.1f).Spine(-10).Look(-2).Hands(20, 80, 0.98f).FootRight(0.02f, 0, -0.14f, 60).FootLeft(0.02f, 0.04f, -0.06f, 60)),
            (0.5f, tucked), (0.8f, tucked.Spine(6).FootRight(0.06f, 0.1f, 0.08f, -10).FootLeft(0.06f, 0.06f, 0.16f, -10).Hands(60, 40, 0.9f)), (0.92f, Bowed.Squash(0.1f).Hips(0, -0.24f).Hands(70, -30, 0.8f)), (1, Ready));
        // Out of sight in between: he lands at the moment in which the skill strikes.
        var overhead = Reared.At(0, 14).Spine(-26).Look(20).Right(6, 130, 0.9f).Left(6, 130, 0.9f).AimRight(0, 176).FootRight(0.04f, 0.2f, -0.16f, 70).FootLeft(0.04f, 0.24f, 0, 40);
        var landed = Bowed.Hips(0, -0.26f, 0.1f).Right(0, -50, 0.96f).Left(0, -50, 0.96f).AimRight(0, 20);
        // Ends on overhead, 14 up, and FrostfallDown begins on the same pose. The two must go on
        // sharing it, or he would jump between the clips.
        m.Once("FrostfallUp", 0.5f,
            (0, Ready.Hips(0, -0.2f).Squash(0.08f).Spine(26).Hands(50, -60, 0.9f)),
            (0.35f, Reared.Squash(-0.08f).Spine(-16).Right(10, 110, 0.95f).Left(10, 110, 0.95f).AimRight(0, 130).FootRight(0.04f, 0.06f, -0.2f, 70).FootLeft(0.04f, 0.14f, -0.06f, 50)),
            (1, overhead));
        // Comes down within the first 0.15 of the length, 0.06 of 0.4, and lands flattened. The
        // long stretch to 0.8 only lets him rise a little, which gives the blow its weight.
        m.Once("FrostfallDown", 0.4f, (0, overhead), (0.15f, landed.Squash(0.12f)), (0.8f, landed.Hips(0, -0.22f, 0.1f)), (1, Ready));
        // The whole body turns with the cut, to -50 at the strike and -70 after it, while the arm
        // sweeps on further. HowlingCleaveRight does the same the other way, with 40 and 60.
        m.Blow("HowlingCleaveLeft", 0.55f, Ready, DrawnRight.Hips(0, -0.16f, -0.08f).Right(100, 0, 0.9f).AimRight(140, 4).Left(-20, -10, 0.7f), StruckLeft.Turned(0, -50).Right(0, -4, 1).AimRight(-8, 0).Left(96, -10, 0.9f), StruckLeft.Turned(0, -70).Spine(12, -58).Right(-50, 10, 0.94f).AimRight(-100, 14).Left(96, -10, 0.9f));
        m.Blow("HowlingCleaveRight", 0.55f, Ready, DrawnLeft.Hips(0, -0.16f, -0.04f).Right(-64, 0, 0.74f).AimRight(-140, 4).Left(80, -20, 0.7f), StruckRight.Turned(0, 40).Right(24, -4, 1).AimRight(30, 0), StruckRight.Turned(0, 60).Spine(12, 58).Right(90, 10, 0.96f).AimRight(130, 14));
        // Curled up by bending the spine to 104 and raising both feet to 0.3; the roll itself
        // comes from Flip in the keys.
        var ball = Ready.Hips(0, -0.16f).Spine(104).Look(52).Hands(10, -30, 0.5f).FootRight(0.02f, 0.3f, 0.12f, 30).FootLeft(0.02f, 0.3f, 0.16f, 30);
        // Flip only ever grows, 40, 190, 320, 360, and stays at 360 to the end. Falling back to 0
        // in the last key would roll him backwards as he stands up.
        m.Once("RollFront", 0.5f,
            (0, Ready),
            (0.16f, ball.Flip(40).Hips(0, -0.1f)),
            (0.4f, ball.At(0, 0.12f).Flip(190)),
            (0.62f, ball.At(0, -0.02f).Flip(320)),
            (0.78f, Bowed.Flip(360).Hands(60, -40, 0.8f)),
            (1, Ready.Flip(360)));
        // Between 0.42 and 0.75 the trunk stays almost still while the feet change places: the
        // left goes from 0.34 in front to 0.2 behind, the right from 0.34 behind to 0.24 in front.
        // That is one stride at a run behind the shoulder.
        m.Once("Tackle", 0.45f, (0, Ready), (0.2f, DrawnRight.Hips(0, -0.14f, -0.1f)), (0.42f, Ready.Hips(0, -0.14f, 0.16f).HipTurn(20, 30).Spine(26, 40, -16).Look(-30, -60).Left(20, -50, 0.4f).Right(110, -40, 0.8f).FootLeft(0.04f, 0, 0.34f).FootRight(0.04f, 0.04f, -0.34f, 60)),
            (0.75f, Ready.Hips(0, -0.12f, 0.16f).HipTurn(20, 30).Spine(28, 42, -16).Look(-30, -60).Left(20, -50, 0.4f).Right(110, -40, 0.8f).FootLeft(0.04f, 0.05f, -0.2f, 50).FootRight(0.04f, 0, 0.24f)), (1, Ready));
        // Shrinks into a crouch, then is drawn out long and lifted by 0.2. It ends there and not
        // on Ready, because VoidwalkLaunch takes up the same stretch and height; only the hands
        // differ, at 80 instead of -80.
        m.Once("Voidwalk", 0.4f,
            (0, Ready),
            (0.3f, gather.Hips(0, -0.24f).Squash(0.12f).Spine(40)),
            (0.6f, gather.Squash(-0.5f).At(0, 0.1f).Hands(0, -80, 0.95f)),
            (1, gather.Squash(-0.6f).At(0, 0.2f).Hands(0, -80, 0.95f)));
        m.Once("VoidwalkLaunch", 0.4f, (0, gather.Squash(-0.6f).At(0, 0.2f).Hands(0, 80, 0.95f)), (0.35f, open.Squash(0.12f).Hips(0, -0.16f)), (0.6f, open), (1, Ready));
        // Winds up to 30, then spins the other way through -330 and -700 to -720, two full turns
        // from the start. The last key has to be a multiple of 360 for him to face forward again,
        // and has to keep the -720 so as not to unwind.
        m.Once("Whirlwind", 0.6f,
            (0, Ready),
            (0.12f, DrawnRight.Turned(0, 30).Right(90, 0, 0.95f).AimRight(110, 0)),
            (0.4f, open.Turned(0, -330).Hips(0, -0.06f).Spine(6, -20).Hands(80, 0, 1).AimRight(96, 0).AimLeft(96, 0)),
            (0.72f, open.Turned(0, -700).Hips(0, -0.06f).Spine(6, -20).Hands(80, 0, 1).AimRight(96, 0).AimLeft(96, 0)),
            (0.86f, StruckLeft.Turned(0, -720).Right(-30, -20, 0.9f).AimRight(-80, -10)),
            (1, Ready.Turned(0, -720)));
        // Unlike Leap, this move brings its own height: he drops from 0.8 through 0.3 to the
        // ground at 0.5, with the legs tucked until he lands.
        m.Once("SwitchIn", 0.6f,
            (0, tucked.At(0, 0.8f).Hands(30, 90, 0.95f)),
            (0.35f, tucked.At(0, 0.3f).Hands(50, 60, 0.95f)),
            (0.5f, Bowed.Squash(0.14f).Hips(0, -0.26f, 0.06f).Right(0, -54, 0.96f).Left(110, 0, 0.95f).AimRight(20, 30)),
            (0.74f, Bowed.Hips(0, -0.2f, 0.06f).Right(6, -50, 0.94f).Left(106, -6, 0.95f).AimRight(20, 30)),
            (1, Ready));

        // Thrown back with the trunk twisted to 26; Flinch2 doubles him over with a twist to -28,
        // so two hits in a row can look different.
        m.Once("Flinch1", 0.3f,
            (0, Ready),
            (0.3f, Ready.Hips(0, -0.06f, -0.08f).HipTurn(-8, 20).Spine(-18, 26, 8).Look(12, 10, 10).Right(70, -20, 0.7f).Left(50, 0, 0.6f).FootLeft(0.06f, 0.04f, 0.08f, -14)),
            (1, Ready));
        m.Once("Flinch2", 0.3f,
            (0, Ready),
            (0.3f, Ready.Hips(0, -0.1f, -0.05f).HipTurn(4, -16).Spine(22, -28, -8).Look(10, -16, -10).Right(10, -20, 0.5f).Left(80, -20, 0.8f).FootRight(0.08f, 0.05f, -0.14f, 24)),
            (1, Ready));
        // He falls on his back with one small bounce: tilted to -88 at 0.62, up again to -84 and
        // from 0.24 to 0.29 in height at 0.72, then flat at -90. From 0.86 on only the head and
        // hands still stir. Unlike the moves around it, it doesn't end on Ready, as he stays down.
        m.Hold("Death", 0.8f, (0, Ready), (0.2f, Ready.Hips(0, -0.02f, -0.08f).Spine(-20, 14).Look(20, 0).Hands(70, 40, 0.9f)), (0.46f, Ready.Turned(-46).At(0, 0.16f, 0.15f).Hips(0, -0.04f).Spine(6).Look(24).Hands(60, 80, 0.95f).FootLeft(0.04f, 0.1f, 0.2f, -20).FootRight(0.06f, 0.06f, 0.12f, -20)),
            (0.62f, Ready.Turned(-88).At(0, 0.24f, 0.5f).Hips(0, 0).Spine(-4).Look(-6).Hands(86, 30, 0.98f).FootLeft(0.1f, 0.02f, 0.16f).FootRight(0.12f, 0.02f, 0.04f)), (0.72f, Ready.Turned(-84).At(0, 0.29f, 0.54f).Hips(0, 0).Spine(6).Look(4).Hands(80, 40, 0.98f).FootLeft(0.1f, 0.02f, 0.2f).FootRight(0.12f, 0.02f, 0.1f)),
            (0.86f, Ready.Turned(-90).At(0, 0.22f, 0.56f).Hips(0, 0).Spine(0).Look(0, 20).Hands(88, 24, 1).FootLeft(0.12f, 0, 0.04f).FootRight(0.14f, 0, 0)), (1, Ready.Turned(-90).At(0, 0.22f, 0.56f).Hips(0, 0).Spine(0).Look(0, 22).Hands(88, 22, 1).FootLeft(0.12f, 0, 0.04f).FootRight(0.14f, 0, 0)));
    }

    /// <summary>
    /// The release takes only 0.14 of the length, which makes it snap. Hips sets the place of the
    /// hip anew, so the old values are read back to shift it slightly: in "Cast" from -0.06 and
    /// 0.08 to -0.05 and 0.072. That keeps him from freezing between 0.44 and 0.68.
    /// </summary>
    static void Spell(Moves m, string name, float length, Pose gathered, Pose released) =>
        m.Once(name, length, (0, Ready), (0.3f, gathered), (0.44f, released), (0.68f, released.Hips(released[Part.Hip].X, released[Part.Hip].Y + 0.01f, released[Part.Hip].Z * 0.9f)), (1, Ready));

    /// <summary>Joy, grief and new clothes: what he shows outside of fights.</summary>
    static void Feelings(Moves m)
    {
        Loop("ExpressionDisgust", 1.6f, Easy.Hips(0, -0.02f, -0.05f).Spine(-12, 24).Look(8, 22, 12).Right(0, 6, 0.6f).Left(20, -6, 0.5f), Easy.Hips(0, -0.03f, -0.07f).Spine(-16, 28).Look(10, 28, 14).Right(-6, 10, 0.66f).Left(16, -2, 0.5f));
        // The absolute value of the sine makes two hops out of one wave, both upwards. He is
        // flattened by 0.05 on the ground and stretched by 0.04 at the top, while the plain sine
        // tilts the head to the other side at each hop.
        m.Loop("ExpressionExcitement", 0.5f, t => Easy.At(0, 0.12f * MathF.Abs(Gait.Sin(t))).Squash(0.05f - 0.09f * MathF.Abs(Gait.Sin(t))).Spine(-4).Look(-6, 0, 6 * Gait.Sin(t)).Hands(50, 44 + 20 * MathF.Abs(Gait.Sin(t)), 0.72f).AimRight(20, 80));
        Loop("ExpressionIdea", 1.5f, Easy.Spine(-4, -8).Look(-12, 10, 8).Left(24, 70, 0.7f).AimLeft(0, 88), Easy.At(0, 0.02f).Spine(-7, -8).Look(-16, 10, 10).Left(20, 80, 0.86f).AimLeft(0, 88));
        Loop("ExpressionWow", 1.4f, Easy.Spine(-8).Look(-8).Hands(16, 26, 0.5f), Easy.Hips(0, -0.03f, -0.04f).Spine(-12).Look(-12, 0, 5).Hands(22, 34, 0.54f));
        Loop("ExpressionPower", 1.1f, Ready.Hips(0, -0.1f).Spine(10).Look(-10).Hands(80, 26, 0.56f).AimRight(30, 88), Ready.Hips(0, -0.13f).Spine(14, 4).Look(-16).Hands(84, 34, 0.5f).AimRight(30, 88));
        Loop("ExpressionToAdventure", 1.6f, Ready.Hips(0, 0, 0.03f).Spine(-6, -10).Look(-8, 6).Right(-4, 46, 1).AimRight(0, 50).Left(60, -44, 0.5f), Ready.Hips(0, 0.01f, 0.05f).Spine(-9, -12).Look(-12, 8).Right(-4, 52, 1).AimRight(0, 58).Left(62, -44, 0.5f));
        Loop("Defeated", 2.2f, Easy.Hips(0, -0.06f).Spine(30).Look(26, 0, 4).Hands(10, -86, 0.99f).AimRight(10, -70), Easy.Hips(0, -0.08f).Spine(35).Look(30, 6, 4).Hands(6, -84, 0.97f).AimRight(10, -66));
        Loop("Victory", 1.4f, Easy.Spine(-8).Look(-10, 8).Right(24, 78, 0.98f).AimRight(10, 84).Left(60, -44, 0.5f), Easy.At(0, 0.03f).Spine(-12, 4).Look(-14, 4).Right(18, 84, 1).AimRight(4, 92).Left(64, -44, 0.5f));

        // Eight ways to be glad.
        m.Once("Cheer", 3, t => Bouncing(t, 5, 0.2f).Hands(30, 74, 0.95f).AimRight(10, 84));
        // Two separate turns, from 0.2 to 0.5 and from 0.55 to 0.85, with a short rest between
        // them. At 0.35 the first Smooth gives 0.5, so he has turned 180; at the end he has turned
        // 720 and faces forward.
        m.Once("Cheer2", 3, t => Bouncing(t, 4, 0.12f).Turned(0, 360 * Smooth((t - 0.2f) / 0.3f) + 360 * Smooth((t - 0.55f) / 0.3f)).Hands(70, 40, 0.95f).AimRight(70, 60));
        m.Once("Cheer3", 3, t => Bouncing(t, 4, 0.05f).Right(20, 70 + 22 * Gait.Sin(t * 4), 0.9f).AimRight(10, 80).Left(60, -44, 0.5f).Look(-10, 10 * Gait.Sin(t * 4)));
        // The arms swing four times while Dancing sways three times, so they drift against each
        // other and yet both come out even at the end.
        m.Once("Cheer4", 3, t => Dancing(t).RightAt(0.6f, 0.4f + 0.5f * Gait.Sin(t * 4), 0.5f).LeftAt(0.6f, 0.4f - 0.5f * Gait.Sin(t * 4), 0.5f));
        // A backward somersault: Flip goes to -190 at the top of the leap and -360 on landing, and
        // every later key keeps -360 so that he doesn't turn back.
        m.Once("Cheer5", 3, (0, Easy), (0.12f, Ready.Hips(0, -0.2f).Squash(0.08f).Spine(28).Hands(100, -40, 0.9f)), (0.24f, Ready.At(0, 0.6f).Flip(-190).Spine(20).Hands(20, 0, 0.6f).FootRight(0.02f, 0.26f, 0.1f).FootLeft(0.02f, 0.26f, 0.1f)), (0.35f, Ready.Flip(-360).Hips(0, -0.2f).Squash(0.12f).Hands(70, 0, 0.9f)),
            (0.46f, Easy.Flip(-360).Spine(-10).Look(-10).Hands(50, 60, 0.98f)), (0.8f, Easy.Flip(-360).Spine(-12).Look(-12, 6).Hands(52, 66, 0.98f)), (1, Easy.Flip(-360)));
        // The punches come from the reach alone: one arm goes out to 0.95 while the other draws in
        // to 0.25.
        m.Once("Cheer6", 3, t => Bouncing(t, 6, 0.06f).Right(0, 20, 0.6f + 0.35f * Gait.Sin(t * 6)).Left(0, 20, 0.6f - 0.35f * Gait.Sin(t * 6)).AimRight(20, 88));
        m.Once("Cheer7", 3,
            (0, Easy),
            (0.15f, Easy.Spine(34).Look(10).Right(-40, -50, 0.7f).Left(90, -10, 0.9f)),
            (0.36f, Easy.Spine(38).Look(8).Right(-42, -50, 0.7f).Left(94, -6, 0.9f)),
            (0.55f, Easy.Spine(-10).Look(-12).Hands(60, 50, 0.98f)),
            (0.85f, Easy.Spine(-12).Look(-14, 6).Hands(64, 56, 0.98f)),
            (1, Easy));
        // Max cuts off half of the wave for each foot, so one kicks while the other stands. At the
        // peak of the sine the left is 0.12 up and 0.2 forward and the right at 0; half a wave
        // later it is the other way round.
        m.Once("Cheer8", 3, t => Dancing(t).Hands(60, -46, 0.5f).FootLeft(0.05f, 0.12f * MathF.Max(0, Gait.Sin(t * 3)), 0.2f * MathF.Max(0, Gait.Sin(t * 3)), -20).FootRight(0.05f, 0.12f * MathF.Max(0, -Gait.Sin(t * 3)), 0.2f * MathF.Max(0, -Gait.Sin(t * 3)), -20));
        // Hips and Look come after Dancing and take the place of its own, so the hips keep one
        // height and swing four times, not three; spine and hip turn still follow the dance.
        m.Once("TauntMonkey", 4, t => Dancing(t).Hips(0.06f * Gait.Sin(t * 4), -0.12f).Right(70, 30 + 10 * Gait.Sin(t * 4), 0.8f).AimRight(90, 20).Left(40, 60 + 14 * Gait.Sin(t * 8), 0.4f).Look(-10, 10, 20 * Gait.Sin(t * 4)));

        Wear("EquipHelmet", Easy.Spine(-4).Look(6).Hands(16, 78, 0.62f), Easy.Spine(-6, 6).Look(-8, 16, 6).Hands(14, 74, 0.6f), Easy.Spine(-8).Look(-10).Right(30, -50, 0.8f).Left(60, -44, 0.5f));
        Wear("EquipArmor", Easy.Spine(10, 8).Look(22).Hands(-20, -14, 0.5f), Easy.Spine(-6, 0).Look(10).Hands(-14, -6, 0.46f), Easy.Spine(-14).Look(-8).Hands(66, -30, 0.66f));
        Wear("EquipGloves", Easy.Look(18, 12).Hands(0, -4, 0.6f), Easy.Spine(4, -14).Look(20, -4).Right(-10, 4, 0.7f).Left(10, -14, 0.5f), Ready.Spine(6, 20).Look(-6, -20).Right(10, 0, 0.5f).Left(0, 8, 0.98f));
        Wear("EquipBack", Easy.Spine(0, 36).Look(10, 54).Hands(60, 10, 0.5f), Easy.Spine(0, -36).Look(10, -54).Hands(60, 10, 0.5f), Easy.Spine(-10).Look(-8).Hands(70, -30, 0.9f));
        // The third pose isn't a proud one here but the other boot: the right foot goes up, down
        // and up again, then the left is held up.
        Wear("EquipBoots", Easy.Spine(16, 10).Look(30).FootRight(0.08f, 0.12f, 0.2f, -24).Hands(60, -44, 0.6f), Easy.Spine(12, -6).Look(26).FootRight(0.08f, 0, 0.16f).Hands(60, -44, 0.6f), Easy.Spine(14, -10).Look(28).FootLeft(0.08f, 0.14f, 0.2f, -24).Hands(60, -44, 0.6f));
        Wear("EquipWeapon", Easy.Spine(2, -10).Look(4, -6).Right(0, 10, 0.7f).AimRight(-20, 80), DrawnRight.Right(90, 50, 0.8f).AimRight(130, 60), Easy.Spine(-10).Look(-14, 10).Right(24, 80, 1).AimRight(8, 86).Left(60, -44, 0.5f));

        // The two poses are the ends of one slow sway: the second lies in the middle of the loop,
        // which makes the way there and the way back equally long.
        void Loop(string name, float length, Pose a, Pose b) => m.Loop(name, length, (0, a), (0.5f, b));

        // Tries the piece on, first, second and first again, then shows it off. With a length of
        // 2, proud is reached at 1.08 and held until 1.7. It starts and ends on Easy, so the poses
        // passed in need no way in or out.
        void Wear(string name, Pose first, Pose second, Pose proud) => m.Once(name, 2, (0, Easy), (0.16f, first), (0.28f, second), (0.4f, first), (0.54f, proud), (0.85f, proud), (1, Easy));
    }

    /// <summary>
    /// Height is the top of each hop, and times must be a whole number: then up is 0 at both t = 0
    /// and t = 1, and the move starts and ends on the ground.
    /// </summary>
    static Pose Bouncing(float t, int times, float height)
    {
        var up = MathF.Abs(Gait.Sin(t * times / 2f));
        // All of it follows up. On the ground, at 0, he is flattened by 0.06 with the hips 0.06
        // lower; at the top, at 1, he is stretched by 0.04, the hips are level and the spine leans
        // back by 8.
        return Easy.At(0, height * up).Squash(0.06f - 0.1f * up).Hips(0, -0.06f * (1 - up)).Spine(-8 + 8 * (1 - up)).Look(-10);
    }

    static Pose Dancing(float t)
    {
        // Three sways in the course of t, and twice as many bobs, so the hips are lowest as they
        // pass the middle, at -0.09, and highest at either side, at -0.03. The spine turns against
        // the hips, which keeps the chest roughly to the front.
        var sway = Gait.Sin(t * 3);
        return Easy.Hips(0.07f * sway, -0.06f - 0.03f * Gait.Cos(t * 6)).HipTurn(0, 14 * sway, -6 * sway).Spine(2, -20 * sway, 9 * sway).Look(-6, 12 * sway, -8 * sway);
    }

    /// <summary>
    /// Eases from 0 to 1 with no jolt at either end: 0.25 gives about 0.16 and 0.5 gives 0.5. The
    /// clamp holds it at 0 before the start and at 1 after the end, which lets Cheer2 add two turns
    /// that lie at different times.
    /// </summary>
    static float Smooth(float t) => Math.Clamp(t, 0, 1) is var x ? x * x * (3 - 2 * x) : 0;
}
