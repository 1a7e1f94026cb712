/*
 * Makes the small frost dragon: his skeleton, his mesh and his moves. Find answers for PetDragon
 * with a Figure that joins s_body, Carve and s_moves. Carve hangs each piece on a bone of s_body,
 * and Write bends the same bones through poses built on Hover, the wingbeat that runs under nearly
 * all he does. The fields are set in written order, so s_body must come before s_head and s_moves.
 */
namespace View;

/// <summary>A dragon of the frost, three weeks old and already a legend, as he will tell.</summary>
static class Hatchling
{
    /// <summary>
    /// Both feet share the one bone "Feet" and swing together. "Eyes" sits at 0.27, near the eyes
    /// that Carve sets 24 degrees up the head: 0.18 + 0.28 * sin 24° is about 0.294.
    /// </summary>
    static readonly Body s_body = new(Bats.Winged(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.5f, 0)).Bone("Head", "Hip", new(0, 0.24f, 0.06f)).Bone("Eyes", "Head", new(0, 0.27f, 0)).Bone("Jaw", "Head", new(0, 0.06f, 0.12f))
        .Bone("Ear_Right", "Head", new(0.27f, 0.2f, -0.04f)).Bone("Ear_Left", "Head", new(-0.27f, 0.2f, -0.04f)).Bone("Feet", "Hip", new(0, -0.16f, 0.04f)).Bone("Tail_1", "Hip", new(0, -0.1f, -0.24f)).Bone("Tail_2", "Tail_1", new(0, -0.02f, -0.2f)).Bone("Tail_3", "Tail_2", new(0, 0.02f, -0.18f)),
        "Hip", new(0.14f, 0.14f, -0.2f), 0.3f))
    {
        // This sets the whole list, so the wing chains have to be spread into it by hand. Without
        // them the wings would have no chain here.
        Chains = [.. Bats.Wings, new(Part.Tail, 0.07f, "Tail_1", "Tail_2", "Tail_3"), new(Part.Ears, 0.03f, "Ear_Right"), new(Part.Ears, 0.03f, "Ear_Left") { IsLeft = true }, new(Part.Toe1, 0.04f, "Feet")],
    };
    static readonly Globe s_head = new(s_body.Rig, "Head", new(0, 0.18f, 0.02f), new(0.33f, 0.28f, 0.29f));
    static readonly Moves s_moves = new(s_body, Write);
    static readonly Color s_blue = Color.Hex("48bdf5"), s_pale = Color.Hex("dcf6ff"), s_deep = Color.Hex("2a80d0");

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset == CharacterAsset.PetDragon ? new(s_body, Carve, s_moves) { Scale = 1.1f, Shadow = 0.9f, Muzzle = ("Jaw", new(0, 0, 0.32f)) } : null;

    static MeshBuilder Carve(MeshBuilder b)
    {
        var rig = s_body.Rig;
        b.IsRound = true;
        // The belly is coloured by place: what lies further forward than 0.1 turns pale, and null
        // keeps the blue of the paint. The pattern stays on the builder until cleared, hence the
        // null before the tail.
        b.Pattern = place => place.Z > 0.1f ? s_pale : null;
        b.Paint(s_blue).Tube(rig, 11,
            ("Hip", new(0, -0.24f, 0.01f), 0.14f),
            ("Hip", new(0, -0.15f, 0.02f), 0.26f),
            ("Hip", new(0, -0.02f, 0.01f), 0.29f),
            ("Hip", new(0, 0.12f, 0), 0.24f),
            ("Head", new(0, 0.02f, 0), 0.18f));
        b.Pattern = null;
        // The first ring lies 0.1 ahead of "Tail_1", at -0.14 from the hip and so inside the
        // trunk, which is up to 0.29 thick. That hides the open root when the tail swings.
        b.Tube(rig, 7, ("Tail_1", new(0, 0.02f, 0.1f), 0.17f), ("Tail_1", new(0, 0, -0.04f), 0.12f), ("Tail_2", 0.085f), ("Tail_3", 0.055f), ("Tail_3", new(0, 0.06f, -0.12f), 0.03f));
        s_head.Carve(b, s_blue, 13, 8);
        // A snout to grow into.
        s_head.At(b, 0, -12, 0, -0.06f).IsRound = true;
        b.Paint(s_pale).Ball(new(0, 0, 0.08f), new(0.215f, 0.135f, 0.17f), 11, 6);
        b.IsRound = false;
        s_head.Eyes(b, 26, 24, 0.105f, inward: 0.12f, tall: 1.2f);
        s_head.Blush(b, 50, 4, 0.05f);
        b.On(rig, "Jaw", new(0, -0.03f, 0.03f)).Paint(s_pale.Shade(-0.1f)).Box(new(0, -0.01f, 0.12f), new(0.3f, 0.05f, 0.28f), 1.1f, 0.02f)
            .Paint(Color.Hex("ff7a94")).Box(new(0, 0.02f, 0.1f), new(0.16f, 0.03f, 0.22f));
        // One spike on the hip, then one each on "Tail_1" and "Tail_2". There is no "Tail_0", so
        // the first takes its bone and place apart. The others sit at 0.08 and 0.06, lower as the
        // tail thins.
        for (var i = 0; i < 3; i++)
            b.On(rig, i == 0 ? "Hip" : $"Tail_{i}", i == 0 ? new(0, 0.06f, -0.26f) : new(0, 0.1f - 0.02f * i, 0)).Paint(s_pale, 0.1f).Spike(default, new(0, 0.13f, -0.09f), 0.065f, 4);
        // Stands on the very point where the tail's tube ends. Change that last ring and this
        // offset must change with it.
        b.On(rig, "Tail_3", new(0, 0.06f, -0.12f), new(-64, 0, 0)).Paint(s_pale, 0.2f).Plate(0.07f, 0.03f, new(0, -0.06f), new(-0.11f, 0.06f), new(0, 0.22f), new(0.11f, 0.06f));
        return b.Pair((way, side) =>
        {
            // The lift of 0.09 carries the nostrils off the round of the head and out onto the
            // snout. With none they would sink into it.
            s_head.At(b, 13 * way, 8, 0, 0.09f).Paint(s_deep).Dome(default, new(0.026f, 0.018f, 0.02f), 5);
            b.On(rig, "Head").Paint(s_pale, 0.15f).Bar(new(0.14f * way, 0.4f, -0.02f), new(0.27f * way, 0.52f, -0.06f), 0.07f, 0.052f, 6).Spike(new(0.27f * way, 0.515f, -0.06f), new(0.33f * way, 0.7f, -0.03f), 0.054f, 6);
            // The left outline is the right one with x negated and its points in reverse.
            // Mirroring alone would turn the way round the edge, and the plate would face inside
            // out.
            b.On(rig, $"Ear_{side}", default, new(0, 24 * way, 0)).Paint(s_deep).Plate(0.05f, 0.03f, way > 0 ? [new(-0.03f, -0.08f), new(-0.03f, 0.09f), new(0.24f, 0.14f), new(0.15f, 0.01f), new(0.2f, -0.09f)] : [new(-0.2f, -0.09f), new(-0.15f, 0.01f), new(-0.24f, 0.14f), new(0.03f, 0.09f), new(0.03f, -0.08f)]);
            Bats.Wing(b, rig, way, side, 0.3f, 0.32f, 0.38f, s_pale.Shade(-0.1f), s_deep);
            b.On(rig, "Hip", new(0.24f * way, 0.02f, 0.12f)).Paint(s_blue).Bar(default, new(0.03f * way, -0.08f, 0.11f), 0.065f, 0.055f, 6).Ball(new(0.03f * way, -0.09f, 0.12f), new(0.065f), 6, 4);
            b.On(rig, "Feet", new(0.15f * way, 0, 0)).Bar(new(0, 0.04f, 0), new(0.02f * way, -0.09f, 0.05f), 0.11f, 0.085f, 7).Ball(new(0.02f * way, -0.11f, 0.09f), new(0.095f, 0.065f, 0.125f), 8, 4);
        });
    }

    static void Write(Moves m)
    {
        // Adding Pose.Change lays the look over the hover's own nod. Five beats in 2.4 make 0.48 a
        // beat, against 0.44 in the run and 0.3 in the cheer. Keep the factors whole, or the loop
        // jumps where it closes.
        m.Loop("Idle", 2.4f, t => Hover(5 * t) + Pose.Change.Look(4 * Gait.Sin(t), 20 * Gait.Sin(t), 6 * Gait.Cos(t)));
        m.Loop("Run", 0.44f, t => Hover(t) + Pose.Change.HipTurn(28).Look(-24).Foot(0, 0, 0, 0, 30).Tail(-14));
        m.Loop("Cheer", 1.2f, t => Hover(4 * t) + Pose.Change.At(0, 0.28f + 0.2f * Gait.Sin(t)).Flip(0, 360 * t).Look(-14, 0, 12 * Gait.Sin(2 * t)).Jaw(26).Shut(0.6f).Foot(0, 0, 0, 0, 30 * Gait.Sin(4 * t)));
        // The breath of winter. It still smells of milk.
        var breath = Hover(0).At(0, 0.04f, 0.08f).HipTurn(14).Look(-4).Jaw(40).Wings(0, 30, 30).Ears(0, 40).Tail(-20);
        // From 0.38 to 0.78 he breathes, about 0.32 of the 0.8, and the head swings 8 one way, 8
        // back and 4 again to spread the frost.
        m.Once("Attack", 0.8f,
            (0, Hover(0)),
            (0.24f, Hover(0).At(0, 0.12f, -0.12f).HipTurn(-18).Look(-26).Squash(-0.08f).Shut(0.8f).Wings(0, -20, 50)),
            (0.38f, breath.Squash(0.08f)),
            (0.5f, breath.Look(-2, 8)),
            (0.64f, breath.Look(-2, -8)),
            (0.78f, breath.Look(-4, 4).Jaw(30)),
            (1, Hover(0)));
        // Winds up to 50, then whips round to -360 and stays there for the last key. That looks
        // the same as 0, while a key of 0 would spin him all the way back.
        m.Once("Attack2", 0.55f,
            (0, Hover(0)),
            (0.28f, Hover(0).At(0, 0.06f).Flip(0, 50).Tail(0, 50).Look(0, -40)),
            (0.5f, Hover(0).At(0, -0.02f, 0.12f).Flip(0, -190).Tail(0, -36).HipTurn(14).Wings(0, 30, 20)),
            (0.7f, Hover(0).Flip(0, -340).Tail(0, -20)),
            (0.84f, Hover(0).Flip(0, -360).Look(-10, 0, 10).Shut(0.5f)),
            (1, Hover(0).Flip(0, -360)));
        m.Once("Intro", 1,
            (0, Hover(0).At(0, 1.9f).HipTurn(20)),
            (0.26f, Hover(0).At(0, 0.3f).HipTurn(10).Wings(0, -10, 70).Shut(-0.2f)),
            (0.36f, Hover(0).At(0, -0.16f).Squash(0.3f).Wings(0, 0, -10).Shut(0.9f).Foot(0, 0, 0, 0, -30)),
            (0.52f, Hover(0).At(0, 0.06f).Squash(-0.08f).Look(-20).Wings(0, -10, 60)),
            (0.66f, breath.HipTurn(-10).Look(-24)),
            (0.82f, breath.HipTurn(-10).Look(-24, 10)),
            (1, Hover(0)));
        // The hips tip to -86, flat on his back. Height goes -0.2, -0.1, -0.2 for one small
        // bounce, and the eyes close last.
        m.Hold("Death", 1,
            (0, Hover(0)),
            (0.2f, Hover(0).At(0, 0.24f).HipTurn(-30).Jaw(40).Shut(-0.25f).Wings(0, -20, 60)),
            (0.5f, Hover(0).At(0, -0.2f).HipTurn(-70).Squash(0.14f).Wings(0, 0, 10)),
            (0.62f, Hover(0).At(0, -0.1f).HipTurn(-84).Wings(0, 0, 0)),
            (0.74f, Hover(0).At(0, -0.2f).HipTurn(-86).Look(-10)),
            (1, Hover(0).At(0, -0.2f).HipTurn(-86).Look(-10, 20).Wings(0, 0, -6).Shut(1)));
    }

    /// <summary>Works hard for every hand's breadth of height.</summary>
    static Pose Hover(float t) =>
        Pose.Rest.At(0, 0.09f + 0.07f * Gait.Sin(t + 0.05f)).HipTurn(-4 + 4 * Gait.Sin(t)).Look(-3 * Gait.Sin(t)).Squash(0.02f * Gait.Cos(t))
            .Wings(6 * Gait.Sin(t), 6 * Gait.Sin(t), 20 + 34 * Gait.Cos(t)).Tail(10 * Gait.Sin(t), 8 * Gait.Cos(t)).Ears(0, 10 * Gait.Sin(t)).Foot(0, 0, 0, 0, 8 + 14 * Gait.Sin(t));
}
