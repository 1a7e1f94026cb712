/*
 * Builds the beaver pet, with or without a sweater, on one Plush body and one set of clips. Find
 * picks the variant: Carve models the animal itself, and Knit lays the sweater over a mesh that
 * Carve has already filled. Write supplies the clips; Run and Cheer start from Pose.Rest, the
 * others from a stance with the arms on the hips. Carve and Knit rely on the builder keeping its
 * bone, place and paint from call to call.
 */
namespace View;

/// <summary>Hammy: foreman of every site. Points at work, and the tail does the rest.</summary>
static class Beaver
{
    /// <summary>
    /// Must stay above s_moves, whose initializer reads its Body. The colours may come later, since
    /// Write does not use them.
    /// </summary>
    static readonly Plush s_plush = new(Plush.Make(hips: 1.1f, ears: 0.27f, tail: 0.24f), 1.14f) { Head = new(0.38f, 0.33f, 0.33f) };
    static readonly Moves s_moves = new(s_plush.Body, Write);
    static readonly Color s_fur = Color.Hex("a8602c"), s_dark = Color.Hex("5f3a28"), s_light = Color.Hex("eec08a");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetHammy => new(s_plush.Body, Carve, s_moves),
        CharacterAsset.PetHammySweater => new(s_plush.Body, b => Knit(Carve(b)), s_moves),
        _ => null,
    };

    static MeshBuilder Carve(MeshBuilder b)
    {
        var skull = s_plush.Skull;
        s_plush.Trunk(b, s_fur, s_light, s_fur.Shade(-0.08f), s_dark);
        skull.Carve(b, s_fur, 13, 8);
        skull.Beads(s_plush.Ears(b, s_fur, s_dark, 0.095f), 24, 17, 0.075f, 1.3f);
        // Cheeks like two buns, and between them what fells trees.
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) skull.At(b, 11 * way, -4, 0, -0.03f).Paint(s_light).Dome(default, new(0.115f, 0.095f, 0.12f), 8);
        skull.At(b, 0, 5, 0, 0.035f).Paint(Globe.Ink).Dome(default, new(0.07f, 0.048f, 0.05f), 7);
        // Two teeth, each 0.068 wide and centred 0.037 from the middle, leave a slit of 0.006
        // between them.
        skull.At(b, 0, -17, 0, 0.03f).Paint(Color.White, 0.35f).Box(new(0.037f, -0.03f, 0.02f), new(0.068f, 0.15f, 0.035f)).Box(new(-0.037f, -0.03f, 0.02f), new(0.068f, 0.15f, 0.035f));
        // The outline is given in x and y; the quarter turn about x lays the tail flat. The second
        // plate sits on a bone of its own, so the tail can bend, and takes over this paint.
        b.On(s_plush.Rig, "Tail_1", default, new(90, 0, 0)).Paint(s_dark).Plate(0.11f, 0.07f, new(-0.1f, 0.1f), new(0.1f, 0.1f), new(0.1f, -0.16f), new(-0.1f, -0.16f));
        b.On(s_plush.Rig, "Tail_2", default, new(90, 0, 0)).Plate(0.1f, 0.07f, new(-0.14f, 0.1f), new(0.14f, 0.1f), new(0.21f, -0.12f), new(0.14f, -0.32f), new(-0.14f, -0.32f), new(-0.21f, -0.12f));
        for (var i = -1; i <= 1; i++) b.Paint(s_dark.Shade(0.14f)).Box(new(0, -0.11f + 0.1f * i, -0.04f), new(0.24f, 0.02f, 0.03f));
        return b;
    }

    /// <summary>Somebody's grandmother made it.</summary>
    static MeshBuilder Knit(MeshBuilder b)
    {
        Color red = Color.Hex("d8323c"), gold = Color.Hex("f7c843");
        var rig = s_plush.Rig;
        // Gold where the height is within 0.035 of MiddleBack, null elsewhere, which leaves the
        // red. The two tube rings at -0.03 and 0.03 from that bone fall inside the band; moved
        // past 0.035 they would lose the gold.
        b.Pattern = place => MathF.Abs(place.Y - rig.PlaceOf("MiddleBack").Y) < 0.035f ? gold : null;
        b.Paint(red).Tube(rig, 12,
            ("Hip", new(0, -0.04f, 0.01f), 0.335f),
            ("LowerBack", new(0, 0, 0.02f), 0.36f),
            ("MiddleBack", new(0, -0.03f, 0.02f), 0.355f),
            ("MiddleBack", new(0, 0.03f, 0.02f), 0.35f),
            ("UpperBack", new(0, 0.02f, 0), 0.31f),
            ("UpperBack", new(0, 0.1f, 0), 0.23f));
        // Cleared before the collar and sleeves, or parts of them at the same height would turn
        // gold too.
        b.Pattern = null;
        b.On(rig, "UpperBack", new(0, 0.1f, 0.01f), new(6, 0, 0)).Paint(red.Shade(0.12f)).Lathe(11, (0.26f, -0.06f), (0.32f, 0), (0.26f, 0.06f));
        b.On(rig, "UpperBack", new(0.13f, 0, 0.3f), new(-8, 0, 8)).Paint(red.Shade(0.12f)).Box(new(0, -0.06f, 0), new(0.12f, 0.26f, 0.05f))
            .Paint(gold).Box(new(0, -0.15f, 0), new(0.13f, 0.05f, 0.06f));
        return b.Pair((way, side) => b.Paint(red).Tube(rig, 6, ($"Arm_{side}_001", new(-0.06f * way, 0.02f, 0), 0.11f), ($"Arm_{side}_001", 0.125f), ($"Arm_{side}_002", new(0, 0, 0), 0.125f)));
    }

    /// <summary>
    /// The named poses serve several times as starting points, so this relies on a pose call giving
    /// a new pose and leaving the old one as it was. Key times are shares of the clip's length and
    /// must rise.
    /// </summary>
    static void Write(Moves m)
    {
        // Arms on the hips: somebody has to keep an eye on things.
        var stance = Pose.Rest.Spine(-4).Right(80, -42, 0.72f).Left(80, -42, 0.72f).FootRight(0.05f, 0, 0, 0, 18).FootLeft(0.05f, 0, 0, 0, 18);
        m.Loop("Idle", 2.8f,
            (0, stance),
            (0.1f, stance.FootRight(0.05f, 0, 0, -26, 18)),
            (0.16f, stance),
            (0.22f, stance.FootRight(0.05f, 0, 0, -26, 18)),
            (0.28f, stance.Look(-4, 20)),
            (0.45f, stance.Hips(0, -0.02f).Squash(0.03f).Look(-2, 26, 4).Tail(-10)),
            (0.6f, stance.Look(-8, -24)),
            (0.66f, stance.Look(4, -24)),
            (0.72f, stance.Look(-6, -24)),
            (0.86f, stance.Hips(0, -0.02f).Tail(30)),
            (0.9f, stance.Tail(-8)));
        // 2 * t fits two strides into the 0.9 loop, and the tail's 4 * t and 2 * t are whole
        // multiples too, so the ends of the loop meet.
        m.Loop("Run", 0.9f, t => Gait.Run(2 * t, Pose.Rest, 0.13f, 0.1f, 0.04f, 12, 22).SwingRight(2 * t, 0.8f, 0.85f, 0.6f).SwingLeft(2 * t, 0.8f, 0.85f, 0.6f).Tail(14 * Gait.Sin(4 * t), 18 * Gait.Sin(2 * t)));
        m.Loop("Cheer", 1, t =>
        {
            // up is 0 on the ground and 1 at the top; on the way the squash goes from 0.12 to
            // -0.12 and the tail from 40 to -50. The eyes close while up is above 0.3.
            var up = MathF.Abs(Gait.Sin(t));
            return Pose.Rest.At(0, 0.34f * up).Squash(0.12f - 0.24f * up).Look(-14, 0, 12 * Gait.Sin(t)).Hands(76, 20 + 50 * up, 1).Tail(40 - 90 * up).Shut(up > 0.3f ? 0.9f : 0).FootRight(0.06f, 0.07f * up, 0).FootLeft(0.06f, 0.07f * up, 0);
        });
        var back = stance.Hips(0, -0.07f, -0.14f).HipTurn(-12).Spine(-22).Look(-14).Squash(0.08f).Hands(100, -10, 0.9f);
        var bite = stance.At(0, 0.14f, 0.34f).HipTurn(14).Spine(24).Look(-16).Squash(-0.08f).Hands(110, -10, 1).FootRight(0.04f, 0.06f, -0.2f, 50).FootLeft(0.04f, 0.06f, -0.16f, 50);
        // Winds up for 0.3 of 0.5, or 0.15, and bites just 0.08 later: the hips go 0.14 back, then
        // the body 0.34 forward.
        m.Once("Attack", 0.5f,
            (0, stance),
            (0.3f, back),
            (0.46f, bite),
            (0.56f, bite.At(0, 0, 0.28f).Look(14).Squash(0.1f).FootRight(0.04f, 0, 0).FootLeft(0.04f, 0, 0)),
            (0.64f, stance.At(0, 0, 0.2f).Spine(16).Look(-8)),
            (1, stance));
        // Turns his back on the enemy. That is the dangerous side.
        m.Once("Attack2", 0.55f,
            (0, stance),
            (0.24f, stance.Turned(0, 120).Hips(0, -0.06f).Look(0, 40).Tail(50)),
            (0.38f, stance.At(0, 0.3f).Turned(0, 180).Squash(-0.1f).Tail(64).Hands(60, 50, 1)),
            (0.49f, stance.Turned(0, 180).Hips(0, -0.08f, -0.1f).Squash(0.18f).Tail(-24).Hands(80, -20, 1)),
            (0.62f, stance.Turned(0, 190).Tail(-6).Look(0, -50)),
            (1, stance.Turned(0, 360)));
        var pointing = stance.Hips(0, -0.03f, 0.1f).HipTurn(0, -14).Spine(6, -18).Look(-10, 26).Right(14, 34, 1).FootLeft(0.05f, 0, 0.12f);
        // The hips switch between -0.03 and 0.02 under the outstretched arm, which gives the
        // pointing its two jabs.
        m.Once("Command", 0.85f,
            (0, stance),
            (0.22f, stance.Spine(-10, 26).Right(60, 100, 0.8f).Shut(0.5f)),
            (0.36f, pointing.Shut(-0.2f)),
            (0.46f, pointing.Hips(0, 0.02f, 0.1f)),
            (0.56f, pointing),
            (0.66f, pointing.Hips(0, 0.02f, 0.1f)),
            (0.8f, pointing),
            (1, stance));
        // The drop from 2.4 to 0.2 takes 0.2 of 1.5, or 0.3, and the hard squash at 0.26 is the
        // landing. The turn goes on from 150 to 360 instead of back to 0, which would spin him the
        // other way; Attack2 also ends at 360.
        m.Once("Intro", 1.5f, (0, stance.At(0, 2.4f).Squash(-0.1f).Hands(60, 70, 1)), (0.2f, stance.At(0, 0.2f).Squash(-0.14f).Hands(60, 80, 1).Tail(60)), (0.26f, stance.Squash(0.28f).Hips(0, -0.08f).Hands(80, -20, 1).Tail(-20)), (0.38f, stance.At(0, 0.08f).Squash(-0.08f)), (0.46f, stance.Hands(80, -42, 0.72f)),
            (0.58f, stance.Turned(0, 150).Tail(50)), (0.64f, stance.Turned(0, 150).Tail(-20)), (0.7f, stance.Turned(0, 150).Tail(50)), (0.76f, stance.Turned(0, 150).Tail(-20)), (0.9f, stance.Turned(0, 360).Look(-10).Shut(0.8f)), (1, stance.Turned(0, 360)));
        m.Fall("Death", 1, stance);
    }
}
