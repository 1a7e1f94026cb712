/*
 * Builds one air-swimming figure for two assets, the second of which wears a hood. Find chooses
 * what to carve, and Make joins it to the body and the moves that both share. Parka draws on top
 * of what Carve has put into the same builder. In the moves, Swim is what the poses start from,
 * save for those of Drill, which serve the charge. The static fields are set from top to bottom,
 * so s_body has to stand before the globe and the moves that read it.
 */
namespace View;

/// <summary>Nimbus: swims in the air, as nobody told him that one cannot.</summary>
static class Narwhal
{
    /// <summary>
    /// Carve, the globe and the chains find these bones by name, so a bone renamed here has to be
    /// renamed there too. The fins are the chains of Part.Wings, hence Wings in a pose is what
    /// moves them.
    /// </summary>
    static readonly Body s_body = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.88f, 0)).Bone("Eyes", "Hip", new(0, 0.06f, 0.2f))
        .Bone("Fin_Right", "Hip", new(0.37f, -0.12f, 0.08f)).Bone("Fin_Left", "Hip", new(-0.37f, -0.12f, 0.08f)).Bone("Tail_1", "Hip", new(0, 0, -0.3f)).Bone("Tail_2", "Tail_1", new(0, 0.06f, -0.22f)))
    {
        Chains = [new(Part.Wings, 0.02f, "Fin_Right"), new(Part.Wings, 0.02f, "Fin_Left") { IsLeft = true }, new(Part.Tail, 0.08f, "Tail_1", "Tail_2")],
    };
    static readonly Globe s_belly = new(s_body.Rig, "Hip", default, new(0.43f, 0.37f, 0.42f));
    static readonly Moves s_moves = new(s_body, Write);
    static readonly Color s_blue = Color.Hex("4cbcf5");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetNimbus => Make(Carve),
        CharacterAsset.PetNimbusParka => Make(b => Parka(Carve(b))),
        _ => null,
    };

    static Figure Make(Func<MeshBuilder, MeshBuilder> carve) => new(s_body, carve, s_moves) { Muzzle = ("Hip", new(0, 0.5f, 0.5f)) };

    static MeshBuilder Carve(MeshBuilder b)
    {
        var rig = s_body.Rig;
        var deep = s_blue.Shade(-0.16f);
        // Directions lower than -0.22 get the pale belly; null keeps the blue.
        s_belly.Carve(b, s_blue, 15, 10, way => way.Y < -0.22f ? Color.Hex("e6f8ff") : null);
        s_belly.Beads(b, 30, 14, 0.075f, 1.25f);
        s_belly.Blush(b, 49, 2, 0.07f);
        s_belly.Mouth(b, 13, 2, 9, 0.007f, Color.Hex("1f4a7c"));
        // The horn is a spiral of two colours.
        s_belly.At(b, 0, 66, 0, -0.04f);
        // Six pieces, each 0.1 long, drawn in the frame that At has just set. The radius shrinks
        // by 0.0145 a piece, from 0.088 to 0.001. As a piece starts 0.012 wider than the last one
        // ended, a ledge shows: piece 1 starts at 0.0855 where piece 0 ended at 0.0735.
        for (var i = 0; i < 6; i++)
        {
            var (low, high) = (0.088f - 0.0145f * i, 0.088f - 0.0145f * (i + 1));
            b.Paint(i % 2 == 0 ? Color.Hex("ffbe3c") : Color.Hex("fff0bc"), 0.2f).Bar(new(0, 0.02f * i, 0.1f * i), new(0, 0.02f * (i + 1), 0.1f * (i + 1)), low + 0.012f, high, 7);
        }
        b.IsRound = true;
        // The first ring lies 0.14 ahead of Tail_1, within the belly, so that no gap shows where
        // the tail begins.
        b.Paint(s_blue).Tube(rig, 9, ("Tail_1", new(0, 0, 0.14f), 0.26f), ("Tail_1", new(0, 0.02f, -0.02f), 0.17f), ("Tail_2", 0.09f), ("Tail_2", new(0, 0.03f, -0.07f), 0.05f));
        b.IsRound = false;
        return b.Pair((way, side) =>
        {
            b.On(rig, "Tail_2", new(0, 0.04f, -0.06f), new(-80, -48 * way, 0)).Paint(deep).Plate(0.07f, 0.03f, new(-0.06f, -0.04f), new(-0.1f, 0.14f), new(-0.02f, 0.32f), new(0.1f, 0.2f), new(0.07f, -0.02f));
            // Sets no paint and so keeps the darker blue of the fluke; side completes the bone's
            // name, way mirrors the angle.
            b.On(rig, $"Fin_{side}", default, new(-82, -112 * way, 0)).Plate(0.07f, 0.03f, new(-0.08f, -0.04f), new(-0.1f, 0.14f), new(0, 0.31f), new(0.1f, 0.16f), new(0.08f, -0.04f));
        });
    }

    static MeshBuilder Parka(MeshBuilder b)
    {
        var rig = s_body.Rig;
        Color orange = Color.Hex("ff8a2e"), white = Color.Hex("fdfaf4");
        // A hood with fur; the horn needed a hole.
        b.On(rig, "Hip", new(0, 0.13f, -0.09f), new(-28, 0, 0)).IsRound = true;
        // A radius of 0 closes the top. The fur and the bobble have no On of their own and share
        // the hood's tilt.
        b.Paint(orange).Lathe(13, (0.415f, -0.06f), (0.39f, 0.08f), (0.29f, 0.21f), (0.14f, 0.285f), (0, 0.3f));
        b.Paint(white).Lathe(13, (0.4f, -0.11f), (0.47f, -0.07f), (0.47f, -0.01f), (0.4f, 0.04f));
        b.Ball(new(0, 0.32f, -0.04f), new(0.095f), 8, 5);
        b.IsRound = false;
        return b;
    }

    static void Write(Moves m)
    {
        m.Loop("Idle", 3.2f, t => Swim(2 * t) + Pose.Change.HipTurn(0, 16 * Gait.Sin(t), 8 * Gait.Cos(t)));
        m.Loop("Run", 1.1f, t => Swim(2 * t) + Pose.Change.HipTurn(16, 0, 10 * Gait.Sin(t)));
        // Loops, and looks whether everybody saw it.
        m.Loop("Cheer", 1.6f, t => t < 0.6f ? Swim(2 * t) + Pose.Change.At(0, 0.3f * Gait.Sin(t / 1.2f)).Flip(-360 * Ease(t / 0.6f)).Shut(0.9f) : Swim(2 * t) + Pose.Change.HipTurn(-8, 0, 20 * Gait.Sin((t - 0.6f) / 0.4f)).Wings(0, 0, 40 * Gait.Sin(4 * t)));
        // The horn stands 66 degrees up on the belly, so it takes a pitch of 62 to bring it nearly
        // level for the hit.
        m.Once("Attack", 0.5f,
            (0, Swim(0)),
            (0.28f, Swim(0).At(0, 0.1f, -0.22f).HipTurn(-24).Squash(0.06f).Tail(-30)),
            (0.48f, Swim(0).At(0, -0.14f, 0.4f).HipTurn(62).Squash(-0.1f).Tail(30).Wings(0, 50, 0)),
            (0.6f, Swim(0).At(0, -0.06f, 0.3f).HipTurn(10, 0, 0).Tail(-20)),
            (0.72f, Swim(0).At(0, 0.04f, 0.14f).HipTurn(-12)),
            (1, Swim(0)));
        // Horn first, and turning like a drill; stays so until he hits something.
        m.Hold("Charge", 0.9f, (0, Swim(0)), (0.16f, Swim(0).At(0, 0.06f, -0.24f).HipTurn(-20).Squash(0.08f)), (0.3f, Drill(120)), (0.65f, Drill(780)), (1, Drill(1440)));
        m.Once("Intro", 1.85f,
            (0, Swim(0).At(-1.2f, -0.9f, -0.6f).Turned(0, 60).HipTurn(-50)),
            (0.2f, Swim(0).At(-0.7f, 0.9f, -0.4f).Turned(0, 60).HipTurn(-20)),
            (0.38f, Swim(0).At(0, 0.3f).Turned(0, 60).HipTurn(40)),
            (0.5f, Swim(0).At(0, -0.2f).Turned(0, 20).HipTurn(10).Squash(0.12f)),
            (0.62f, Swim(0).At(0, 0.1f).HipTurn(-16).Squash(-0.06f)),
            (0.74f, Swim(0).HipTurn(-6, 0, 16).Wings(0, 0, 50).Shut(0.9f)),
            (0.84f, Swim(0).HipTurn(-6, 0, -16).Wings(0, 0, -20).Shut(0.9f)),
            (1, Swim(0)));
        m.Hold("Death", 1,
            (0, Swim(0)),
            (0.22f, Swim(0).At(0, 0.18f).HipTurn(-20).Shut(-0.25f)),
            (0.5f, Swim(0).At(0, -0.5f).Flip(0, 0, 150).Squash(0.16f)),
            (0.62f, Swim(0).At(0, -0.4f).Flip(0, 0, 176)),
            (0.74f, Swim(0).At(0, -0.52f).Flip(0, 0, 180).Squash(0.06f)),
            (1, Swim(0).At(0, -0.52f).Flip(0, 0, 180).Shut(1).Tail(-20)));

        // Charge goes from 120 to 780 to 1440 in two equal stretches of 0.35, so the spin keeps
        // its speed, and four whole turns leave him upright.
        static Pose Drill(float turn) => Pose.Rest.At(0, -0.16f, 0.1f).HipTurn(62).Flip(0, 0, turn).Squash(-0.08f).Wings(0, 60, 0).Tail(24).Shut(0.3f);
    }

    /// <summary>
    /// Gives 0 for 0, 0.5 for 0.5 and 1 for 1, and is flat at both ends. The flip in Cheer thus
    /// starts and stops gently, and has made its full circle when the second half takes over at
    /// 0.6.
    /// </summary>
    static float Ease(float t) => t * t * (3 - 2 * t);

    /// <summary>
    /// One t is one stroke, so whole numbers end where they began. The tail goes by the cosine, a
    /// quarter stroke apart from the rise and the fins.
    /// </summary>
    static Pose Swim(float t) => Pose.Rest.At(0, 0.06f * Gait.Sin(t)).HipTurn(5 * Gait.Cos(t)).Tail(22 * Gait.Cos(t)).Wings(0, 10 * Gait.Sin(t), 22 * Gait.Sin(t));
}
