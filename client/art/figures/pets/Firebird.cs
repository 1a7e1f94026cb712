/*
 * Builds and animates a round flying pet whose head and body are one globe, in two variants. Find
 * picks the colours, and for one variant a lantern, and Make joins the carving with the skeleton
 * and moves both share. Carve hangs beak, crest, tail, wings and feet on the bones of s_body, some
 * of which come from Bats.Winged. In Write nearly every pose starts from Flap, so the wingbeat
 * runs on beneath the other motion.
 */
namespace View;

/// <summary>Quorv: hatched in a stove, surprised by everything since.</summary>
static class Firebird
{
    static readonly Body s_body = new(Bats.Winged(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 1.02f, 0)).Bone("Eyes", "Hip", new(0, 0.12f, 0)).Bone("Jaw", "Hip", new(0, -0.02f, 0.28f)).Bone("Crest", "Hip", new(0, 0.36f, 0))
        .Bone("Feet", "Hip", new(0, -0.34f, 0)).Bone("Tail_1", "Hip", new(0, -0.14f, -0.26f)).Bone("Tail_2", "Tail_1", new(0, -0.02f, -0.2f)), "Hip", new(0.32f, 0.06f, -0.04f), 0.24f))
    {
        // Crest and Feet both listen to Ears, so one Ears angle in a pose swings them together. A
        // lantern hung on Feet goes along.
        Chains = [.. Bats.Wings, new(Part.Tail, 0.06f, "Tail_1", "Tail_2"), new(Part.Ears, 0, "Crest"), new(Part.Ears, 0.04f, "Feet")],
    };
    static readonly Globe s_belly = new(s_body.Rig, "Hip", default, new(0.38f, 0.4f, 0.36f));
    static readonly Moves s_moves = new(s_body, Write);

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetQuorv => Make(b => Carve(b, "ff8a24", "c22f3c", "ffd23e")),
        CharacterAsset.PetQuorvLunar => Make(b => Lantern.Hang(Carve(b, "e8443a", "ffb52e", "ffdf60"), s_body.Rig, "Feet", new(0, -0.12f, 0.04f))),
        _ => null,
    };

    static Figure Make(Func<MeshBuilder, MeshBuilder> carve) => new(s_body, carve, s_moves) { Shadow = 0.9f, Muzzle = ("Jaw", new(0, -0.04f, 0.2f)) };

    static MeshBuilder Carve(MeshBuilder b, string coat, string wings, string flames)
    {
        var rig = s_body.Rig;
        Color body = Color.Hex(coat), wing = Color.Hex(wings), gold = Color.Hex(flames);
        // The down on the belly ends in flames, painted on.
        s_belly.Carve(b, body, 14, 10, way => way.Y < -0.34f + 0.16f * MathF.Abs(MathF.Atan2(way.X, way.Z) * 14 / MathF.Tau % 2 - 1) ? gold : null);
        s_belly.Eyes(b, 20.5f, 17, 0.15f, tall: 1.05f, inward: 0.2f);
        // The upper beak sits on the globe and stays put; the lower one, next, belongs to the Jaw
        // bone, so a Jaw angle opens only that half.
        s_belly.At(b, 0, 0, 0, -0.03f).Paint(gold).Spike(new(0, 0.02f, 0), new(0, -0.05f, 0.19f), 0.09f, 6);
        b.On(rig, "Jaw", new(0, -0.02f, 0.03f)).Paint(gold.Shade(-0.2f)).Spike(default, new(0, -0.06f, 0.12f), 0.06f, 5);
        for (var i = -1; i <= 1; i++)
            b.On(rig, "Crest").Paint(i == 0 ? gold : gold.Shade(-0.1f), 0.5f).Spike(new(0.11f * i, -0.05f - 0.03f * i * i, 0.02f), new(0.24f * i, 0.3f - 0.07f * i * i, -0.03f), 0.1f, 5);
        for (var i = -1; i <= 1; i++)
        {
            // Each bar ends at (0.09 * i, -0.02, -0.2), and Tail_2 lies at (0, -0.02, -0.2) from
            // Tail_1, so the spike that starts at 0.09 * i on Tail_2 continues it without a step.
            // Move the bone, the bar's end and the spike's start together.
            b.On(rig, "Tail_1").Paint(i == 0 ? gold : wing, 0.2f).Bar(new(0.03f * i, 0, 0.08f), new(0.09f * i, -0.02f, -0.2f), 0.05f, 0.075f, 5);
            b.On(rig, "Tail_2").Paint(i == 0 ? gold : wing, 0.3f).Spike(new(0.09f * i, 0, 0), new(0.2f * i, 0.04f - 0.04f * i * i, -0.26f), 0.078f, 5);
        }
        return b.Pair((way, side) =>
        {
            // Five feathers, from the trailing one to the tip.
            for (var i = 0; i < 5; i++)
            {
                // Feathers 0 and 1 ride on the inner wing bone, 2 to 4 on the outer, so the fan
                // folds with the wing. Length grows from 0.36 to 0.54 while the turn below goes
                // from -16 to -108 degrees, and a rise of 0.01 for each feather keeps the plates
                // from lying in one plane.
                var (bone, length) = ($"Wing_{side}_{(i < 2 ? 1 : 2)}", 0.36f + 0.045f * i);
                b.On(rig, bone, new((i < 2 ? 0.06f + 0.11f * i : 0.02f * i) * way, 0.01f * i, 0), new(-90, (-16 - 23 * i) * way, 0)).Paint(i % 2 == 0 ? wing : wing.Shade(0.12f));
                b.Plate(0.05f, 0.03f, new(0.055f, -0.08f), new(-0.055f, -0.08f), new(-0.115f, length * 0.62f), new(0, length), new(0.115f, length * 0.62f));
            }
            b.Paint(body.Shade(-0.08f)).Tube(rig, 6, ($"Wing_{side}_1", new(-0.06f * way, 0, 0), 0.07f), ($"Wing_{side}_2", 0.05f), ($"Wing_{side}_2", new(0.12f * way, 0.01f, 0.02f), 0.02f));
            b.On(rig, "Feet", new(0.12f * way, 0, 0.04f)).Paint(gold.Shade(-0.1f)).Bar(new(0, 0.04f, 0), new(0, -0.08f, 0.01f), 0.03f, 0.025f, 4);
            foreach (var x in (ReadOnlySpan<float>)[-0.05f, 0.05f]) b.Spike(new(0, -0.06f, 0), new(x, -0.13f, 0.08f), 0.03f, 4);
        });
    }

    static void Write(Moves m)
    {
        // Flap counts in beats, so its factor should stay whole for the loop to close: four beats
        // in 1.8 here, two in 0.62 for Fly. Flap already holds the rest pose, which is why the
        // part added to it starts from Pose.Change and not from Pose.Rest.
        m.Loop("Idle", 1.8f, t => Flap(4 * t) + Pose.Change.HipTurn(0, 14 * Gait.Sin(t), 6 * Gait.Sin(t + 0.25f)));
        m.Loop("Fly", 0.62f, t => Flap(2 * t) + Pose.Change.HipTurn(22).Tail(-20));
        m.Loop("Cheer", 1.2f, t => Flap(4 * t) + Pose.Change.At(0, 0.24f + 0.24f * Gait.Sin(t)).Flip(0, 360 * t).HipTurn(-14, 0, 16 * Gait.Sin(2 * t)).Jaw(20));
        // Breathes in until it is all chest, then lets the stove speak.
        m.Once("Attack", 0.6f,
            (0, Flap(0)),
            (0.28f, Flap(0).At(0, 0.14f, -0.16f).HipTurn(-34).Squash(-0.14f).Wings(0, -20, 56).Shut(0.9f).Ears(-20)),
            (0.44f, Flap(0).At(0, -0.02f, 0.16f).HipTurn(14).Squash(0.14f).Jaw(44).Wings(0, 30, -20).Shut(-0.2f).Ears(30).Tail(-30)),
            (0.62f, Flap(0).At(0, 0, 0.1f).HipTurn(10).Squash(0.08f).Jaw(40).Wings(0, 20, -30).Ears(20)),
            (0.8f, Flap(0.5f).HipTurn(-6)),
            (1, Flap(1)));
        // The spin climbs from -80 to 360 and stays there, as dropping to 0 would turn him back.
        // Flap stops at 4 for the same kind of reason: the beats are spent by the lowest point,
        // and the end matches the start of a beat.
        m.Once("Intro", 1.25f,
            (0, Flap(0).At(1, 2.2f, -0.4f).Turned(0, -80)),
            (0.14f, Flap(1.5f).At(0.9f, 1.1f).Turned(0, 20).HipTurn(50)),
            (0.3f, Flap(3).At(-0.6f, 0.4f, 0.3f).Turned(0, 140).HipTurn(30)),
            (0.46f, Flap(4).At(0, -0.3f).Turned(0, 300)),
            (0.56f, Flap(4).At(0, -0.34f).Turned(0, 360).Squash(0.18f).Shut(0.9f)),
            (0.72f, Flap(4).At(0, 0.16f).Turned(0, 360).Squash(-0.1f).HipTurn(-20).Wings(0, -10, 60).Ears(-20).Jaw(30)),
            (0.84f, Flap(4).At(0, 0.1f).Turned(0, 360).HipTurn(-14).Wings(0, 0, 20)),
            (1, Flap(4).Turned(0, 360)));
        // He ends on his back. The hip bone stands at 1.02, so -0.64 leaves the globe's centre at
        // 0.38, just above its depth of 0.36; change the hip height or that radius and this number
        // has to follow.
        m.Hold("Death", 1,
            (0, Flap(0)),
            (0.2f, Flap(0).At(0, 0.2f).HipTurn(-30).Jaw(40).Shut(-0.2f).Wings(0, -20, 60)),
            (0.5f, Pose.Rest.At(0, -0.66f).HipTurn(-70).Squash(0.14f).Wings(0, 0, 30)),
            (0.62f, Pose.Rest.At(0, -0.52f).HipTurn(-84).Wings(0, 0, 10)),
            (0.74f, Pose.Rest.At(0, -0.64f).HipTurn(-90)),
            (1, Pose.Rest.At(0, -0.64f).HipTurn(-90).Wings(0, -10, -4).Shut(1)));
    }

    /// <summary>Small wings, much to carry: each beat throws the rest of him up.</summary>
    static Pose Flap(float t) =>
        Pose.Rest.At(0, 0.07f * Gait.Sin(t + 0.05f)).HipTurn(3 * Gait.Sin(t)).Squash(0.03f * Gait.Cos(t)).Wings(8 * Gait.Sin(t), 6 * Gait.Sin(t), 16 + 36 * Gait.Cos(t))
            .Tail(10 * Gait.Sin(t)).Ears(12 * Gait.Sin(t));
}
