/*
 * Builds a plump panda for two assets, one black and white, one pale and glowing, from the same
 * carver with other colours. Make joins body, carver and moves, and its Finish puts a bamboo
 * stalk, which is a skin of its own, into the hand. In Write, the poses seat, bite, guard and
 * strike each serve several keys, and Roll drives both the run and the intro. s_plush has to be
 * set before s_moves, which reads its body.
 */
namespace View;

/// <summary>Feng: a master of the old ways, between two naps and a snack.</summary>
static class Panda
{
    static readonly Plush s_plush = new(Plush.Make(legs: 0.58f, shoulders: 1, hips: 1.15f, ears: 0.28f, tail: 0.08f), 1.22f) { Head = new(0.42f, 0.36f, 0.36f) };
    static readonly Moves s_moves = new(s_plush.Body, Write);

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetFeng => Make(b => Carve(b, Color.Hex("f6f4fa"), Color.Hex("322c40"), 0), "7ac04a"),
        CharacterAsset.PetFeng_Spirit => Make(b => Carve(b, Color.Hex("c8f6ff"), Color.Hex("2fa89c"), 0.4f), "e8fffa"),
        _ => null,
    };

    /// <summary>
    /// The stalk's colour is part of the skin's name too, so the two assets do not ask for one name
    /// with two colours.
    /// </summary>
    static Figure Make(Func<MeshBuilder, MeshBuilder> carve, string stalk) => new(s_plush.Body, carve, s_moves)
    {
        Finish = (_, skeleton) => Figures.Hold(skeleton, "WeaponPrimary", Figures.Skin("Bamboo " + stalk, b => Bamboo(b, Color.Hex(stalk)))),
    };

    static MeshBuilder Carve(MeshBuilder b, Color white, Color black, float glow)
    {
        var skull = s_plush.Skull;
        // glow is 0 for the plain panda and 0.4 for the spirit; the eyes shine with 0.6 in both.
        s_plush.Trunk(b, white, white.Shade(0.06f), black, black, glow);
        skull.Carve(b, white, 14, 9, glow: glow);
        s_plush.Ears(b, black, black.Shade(0.14f), 0.13f, 20);
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) skull.At(b, 27 * way, 13, 28 * way, -0.012f).Paint(black).Dome(default, new(0.105f, 0.14f, 0.045f), 10);
        skull.Eyes(b, 23, 15, 0.058f, inward: 0.1f, glow: 0.6f);
        skull.At(b, 0, -3, 0, -0.02f).Paint(white.Shade(0.1f), glow).Dome(default, new(0.13f, 0.09f, 0.09f), 9);
        // No On or At here: the nose sits in the frame of the muzzle.
        b.Paint(black).Dome(new(0, 0.045f, 0.07f), new(0.05f, 0.034f, 0.04f), 6);
        // A band for the belly, as it is far to tie one higher.
        b.Paint(Color.Hex("e2463f"), glow / 2).Tube(s_plush.Rig, 12, ("LowerBack", new(0, -0.05f, 0.02f), 0.375f), ("LowerBack", new(0, 0.02f, 0.02f), 0.378f));
        // The knot sets no paint and so has the red of the band.
        b.On(s_plush.Rig, "LowerBack", new(0.12f, -0.05f, 0.37f), new(10, 0, 12)).Box(new(0, -0.06f, 0), new(0.07f, 0.2f, 0.03f))
            .Box(new(-0.09f, -0.05f, 0), new(0.06f, 0.16f, 0.03f)).Ball(new(-0.04f, 0.04f, 0), new(0.055f, 0.045f, 0.04f), 6, 4);
        return b.On(s_plush.Rig, "Tail_1").Paint(black).Ball(new(0, -0.04f, -0.06f), new(0.08f), 7, 5);
    }

    static MeshBuilder Bamboo(MeshBuilder b, Color green)
    {
        b.Paint(green);
        // Each joint is 0.23 long and flares from 0.034 to 0.046 where the next one starts thin
        // again: the first spans -0.24 to -0.01, the last ends at 0.68. The leaves come
        // afterwards, because At moves the frame.
        for (var i = 0; i < 4; i++) b.Lathe(7, (0.034f, -0.24f + 0.23f * i), (0.034f, -0.03f + 0.23f * i), (0.046f, -0.01f + 0.23f * i));
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
            b.At(new(0.02f * way, 0.42f, 0), new(0, 30 * way, -50 * way)).Paint(green.Shade(0.16f)).Plate(0.02f, 0.01f, new(0, 0), new(-0.05f, 0.1f), new(0, 0.26f), new(0.05f, 0.1f));
        return b;
    }

    static void Write(Moves m)
    {
        // Sits, chews, and every now and then forgets to.
        var seat = Pose.Rest.Hips(0, -0.12f, -0.03f).Spine(-4).Look(-4).FootRight(0.06f, 0.05f, 0.25f, -72, 14).FootLeft(0.06f, 0.05f, 0.25f, -72, 14).Right(28, 6, 0.62f)
            .AimRight(-60, 26).Left(44, -50, 0.8f);
        // Changes the right arm alone, so the stalk goes to the mouth while the rest stays seated.
        var bite = seat.Right(4, 20, 0.56f).AimRight(-74, 4);
        // From 0.36 to 0.66 the eyes close and the head sinks from 4 to 22. The start that follows
        // has only 0.04 of the loop, which is what makes it look like a fright.
        m.Loop("Idle", 4, (0, seat), (0.1f, bite.Look(2)), (0.14f, bite.Look(-3).Shut(0.3f)), (0.18f, bite.Look(3)), (0.22f, bite.Look(-3).Shut(0.3f)), (0.28f, seat.Look(-6)), (0.36f, seat.Spine(-2, 0, 3).Look(4, 0, 6).Shut(0.5f)), (0.54f, seat.Spine(4, 0, 5).Look(16, 0, 10).Shut(1)), (0.66f, seat.Spine(6, 0, 6).Look(22, 0, 12).Shut(1).Squash(0.03f)),
            (0.7f, seat.Spine(-8).Look(-12, 10).Shut(-0.2f).Squash(-0.03f)), (0.8f, seat.Look(-6, 14)), (0.9f, seat.Look(-6, -10)));
        // Roll pairs a whole flip with an offset that runs round a circle of about 0.27, which
        // moves the pivot away from the hips. One t is one turn: at 0 the offset is -0.05 up and
        // -0.25 ahead, at 0.5 it is 0.15 and 0.25.
        m.Loop("Run", 0.56f, Roll);
        m.Loop("Cheer", 1.2f, t =>
        {
            // Two hops a loop but one sway, so he leans to one side on the first and to the other
            // on the second.
            var up = MathF.Abs(Gait.Sin(t));
            return Pose.Rest.At(0, 0.26f * up).Squash(0.12f - 0.22f * up).HipTurn(0, 0, 8 * Gait.Sin(t)).Look(-12, 0, -10 * Gait.Sin(t)).Right(70, 50, 1).AimRight(60 + 40 * Gait.Sin(2 * t), 70).Left(70, 50, 1).FootRight(0.08f, 0.06f * up, 0).FootLeft(0.08f, 0.06f * up, 0).Shut(1).Ears(-20 * up);
        });
        // One step, one breath, one stalk of bamboo.
        var guard = Pose.Rest.Hips(0, -0.06f, -0.04f).HipTurn(0, 30).Spine(0, 20).Look(-6, -44).FootRight(0.1f, 0, -0.08f, 0, 30).FootLeft(0.06f, 0.1f, 0.14f, 20)
            .Right(96, 40, 1).AimRight(40, 70).Left(0, 6, 1).Shut(0.45f);
        var strike = Pose.Rest.Hips(0, -0.09f, 0.18f).HipTurn(10, -24).Spine(22, -24).Look(-18, 40).FootRight(0.08f, 0, -0.12f, 30, 20).FootLeft(0.08f, 0, 0.26f)
            .Right(-8, -4, 1).AimRight(-8, 6).Left(110, -20, 0.8f);
        m.Once("Attack", 0.55f, (0, Pose.Rest), (0.3f, guard), (0.47f, strike.Squash(-0.05f)), (0.56f, strike.Squash(0.08f)), (0.7f, strike), (1, Pose.Rest));
        // Thirteen keys, 0.05 apart, follow two turns in steps of 60 degrees: i = 6 comes at 0.3,
        // after one turn and still 1.02 behind. Fewer keys would cut across the circle of Roll.
        // The later keys all keep the 720, or he would roll back.
        m.Once("Intro", 1.1f, [.. Enumerable.Range(0, 13).Select(i => (i * 0.05f, Roll(i / 6f) + Pose.Change.At(0, 0, (i - 12) * 0.17f))),
            (0.68f, Pose.Rest.Flip(720).Squash(0.2f).Hands(70, -10, 1)), (0.78f, guard.Flip(720).Shut(0).At(0, 0.03f)), (0.92f, guard.Flip(720)), (1, guard.Flip(720))]);
        m.Fall("Death", 1, Pose.Rest);
    }

    /// <summary>Why walk when one is round? He turns about his middle, which is some way ahead of his hips.</summary>
    static Pose Roll(float t) =>
        Pose.Rest.At(0, 0.05f + 0.25f * Gait.Sin(t) - 0.1f * Gait.Cos(t), -0.1f * Gait.Sin(t) - 0.25f * Gait.Cos(t)).Flip(360 * t).Spine(90).Look(40).Hands(8, -34, 0.6f)
            .AimRight(80, 0).FootRight(0.03f, 0.1f, 0.18f, -30).FootLeft(0.03f, 0.1f, 0.18f, -30).Shut(0.6f);
}
