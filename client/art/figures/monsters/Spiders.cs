/*
 * Makes all spiders from one body, with the asset's name choosing size, muzzle and belly. WithLegs
 * adds the leg bones to a rig and sorts the legs into numbered feet; Legs later lays the mesh over
 * those bones, so it only works on a rig that went through WithLegs. Both are public and take the
 * body or rig as an argument, so other figures can use them. The clips in Write move legs through
 * the foot numbers and never by bone name.
 */
namespace View;

/// <summary>Eight legs, far too many eyes. Bursters carry what they are about to burst with, spitters aim with their tails.</summary>
static class Spiders
{
    static readonly Dye s_own = Dye.Of("6a4a7c", "c8e05a", "3a2848", "e2463f", "ffe27a");

    /// <summary>
    /// The belly is the only tail chain, so Tail in a clip tips the belly.
    /// </summary>
    static readonly Body s_body = WithLegs(new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.42f, 0.08f)).Bone("Jaw", "Hip", new(0, -0.06f, 0.26f)).Bone("Belly", "Hip", new(0, 0.04f, -0.2f)))
    {
        Chains = [new(Part.Tail, 0, "Belly")],
    }, 0.72f);

    static readonly Moves s_moves = new(s_body, Write);

    [FigureFamily]
    static Figure? Spider(CharacterAsset asset)
    {
        var name = asset.ToString();
        if (!name.StartsWith("Spider")) return null;
        var dye = Dye.For(asset, s_own);
        // A spitter's muzzle sits on the belly at the height of its nozzle, 0.69, and just ahead
        // of the nozzle's end at 0.175. Move one and the other must follow.
        return new(s_body, b => Carve(b, name, dye), s_moves)
        {
            Scale = name.Contains("Small") ? 0.62f : 1.05f, Shadow = 1.6f, Muzzle = name.Contains("Spitter") ? ("Belly", new(0, 0.69f, 0.2f)) : ("Jaw", new(0, 0, 0.15f)),
        };
    }

    /// <summary>Gives a body eight legs that step in two groups: while one group stands, the other swings ahead. The first pair steps on its own.</summary>
    public static Body WithLegs(Body body, float reach, float knees = 0.3f)
    {
        // The bones go into the rig that was passed in, which needs a Hip already. Call this once
        // per rig, since a second call would add the same names again.
        var rig = body.Rig;
        var (hip, legs) = (rig.PlaceOf("Hip"), new List<Limb>());
        for (var pair = 0; pair < 4; pair++)
            foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            {
                // Angles from straight ahead: about 34, 71, 108 and 144 degrees, so two pairs
                // reach forward and two back.
                var (sin, cos) = MathF.SinCos(0.6f + pair * 0.64f);
                var (name, out_) = ($"Leg_{side}_{pair}", new Vector3(sin * way, 0, cos));
                // Places are measured from the hip. Taking off its height puts the foot on the
                // ground: 0.72 out and 0.42 down for the spider.
                var foot = out_ * reach + new Vector3(0, -hip.Y, 0);
                var knee = out_ * reach * 0.56f + new Vector3(0, knees, 0);
                // A bone's offset counts from its parent, hence the subtractions. The leg starts
                // 0.17 out from the hip, so the knee has to take that off again.
                rig.Bone(name, "Hip", out_ * 0.17f).Bone(name + "_Knee", name, knee - out_ * 0.17f).Bone(name + "_Foot", name + "_Knee", foot - knee);
                // Reads as (pair is even) == (right side), which makes neighbors differ along a
                // side and across the body. Foot 0 is the front right leg and 1 the front left; 2
                // moves Left_1, Right_2 and Left_3, and 3 moves Right_1, Left_2 and Right_3.
                var isFirstGroup = pair % 2 == 0 == way > 0;
                legs.Add(new(name, name + "_Knee", name + "_Foot", new(0.5f * way, 1, 0)) { Foot = pair == 0 ? isFirstGroup ? 0 : 1 : isFirstGroup ? 2 : 3 });
            }
        // The result is a copy with the legs set, but it holds the same rig as the body passed in.
        return body with { Legs = [.. legs] };
    }

    /// <summary>Thick thighs, and shins that end in light stockings.</summary>
    public static MeshBuilder Legs(MeshBuilder b, Rig rig, Dye dye, float width = 0.085f)
    {
        for (var pair = 0; pair < 4; pair++)
            foreach (var side in (ReadOnlySpan<string>)["Right", "Left"])
            {
                var (knee, foot) = ($"Leg_{side}_{pair}_Knee", $"Leg_{side}_{pair}_Foot");
                // A point 48 percent of the way from knee to foot, as an offset on the knee bone.
                var ankle = (rig.PlaceOf(foot) - rig.PlaceOf(knee)) * 0.48f;
                b.Paint(dye.Dark, dye.Glow).Tube(rig, 5, ($"Leg_{side}_{pair}", width * 0.8f), (knee, width * 1.2f), (knee, ankle, width * 0.9f));
                // The stocking starts at 0.9 of the ankle's way and is wider than the thigh's end,
                // 0.085 against 0.0765, so it swallows the seam.
                b.Paint(dye.Light, dye.Glow).Tube(rig, 5, (knee, ankle * 0.9f, width), (foot, 0.014f));
            }
        return b;
    }

    static MeshBuilder Carve(MeshBuilder b, string name, Dye dye)
    {
        var rig = s_body.Rig;
        var (isBurster, isSpitter, isSmall) = (name.Contains("Burster"), name.Contains("Spitter"), name.Contains("Small"));
        Legs(b, rig, dye);
        Face(b, rig, dye, isSmall);
        b.IsRound = true;
        // Each kind returns from its own branch, so the plain belly at the end is only for spiders
        // that are neither. A name with both words would be built as a burster.
        if (isBurster)
        {
            // Dark bands hold it together, just.
            b.On(rig, "Belly", new(0, 0.2f, -0.36f), new(-70, 0, 0)).Paint(dye.Light, 0.3f).Ball(default, new(0.47f, 0.45f, 0.44f), 11, 7).IsRound = false;
            b.Paint(dye.Dark).Lathe(11, (0.475f, -0.06f), (0.475f, 0.04f)).Lathe(10, (0.37f, 0.25f), (0.33f, 0.32f));
            b.Paint(dye.Eye, 1).Ball(new(0.24f, 0.18f, 0.32f), new(0.09f), 6, 4).Ball(new(-0.2f, 0.12f, 0.37f), new(0.11f), 6, 4)
                .Ball(new(0.03f, -0.24f, 0.38f), new(0.08f), 6, 4).Ball(new(-0.3f, -0.2f, 0.26f), new(0.06f), 5, 3);
            return dye.Grow(b.On(rig, "Belly", new(0, 0.58f, -0.5f), new(-24, 0, 0)), 0.22f);
        }
        if (isSpitter)
        {
            // The belly stands up over the back and aims ahead.
            b.Paint(dye.Skin.Shade(-0.1f), dye.Glow)
                .Tube(rig, 9,
                    ("Belly", new(0, 0.02f, 0), 0.15f),
                    ("Belly", new(0, 0.14f, -0.2f), 0.25f),
                    ("Belly", new(0, 0.4f, -0.24f), 0.28f),
                    ("Belly", new(0, 0.62f, -0.1f), 0.2f),
                    ("Belly", new(0, 0.68f, 0.06f), 0.13f));
            b.IsRound = false;
            b.On(rig, "Belly").Paint(dye.Light, dye.Glow).Bar(new(0, 0.68f, 0.04f), new(0, 0.69f, 0.16f), 0.15f, 0.11f, 7)
                .Paint(dye.Eye, 0.9f).Bar(new(0, 0.69f, 0.155f), new(0, 0.69f, 0.175f), 0.075f, 0.075f, 7);
            // Three spikes up the back, tilted -90, -60 and -30 degrees, so they fan from pointing
            // backward to nearly upright.
            for (var i = 0; i < 3; i++)
                b.On(rig, "Belly", new(0, 0.16f + i * 0.19f, -0.45f - i % 2 * 0.06f), new(-90 + i * 30, 0, 0)).Paint(dye.Light, dye.Glow + 0.1f).Spike(default, new(0, 0.16f, 0), 0.09f, 4);
            return dye.Grow(b.On(rig, "Belly", new(0, 0.6f, -0.26f), new(-40, 0, 0)), 0.2f);
        }
        b.On(rig, "Belly", new(0, 0.13f, -0.26f)).Paint(dye.Skin.Shade(-0.1f), dye.Glow).Ball(default, new(0.31f, 0.29f, 0.35f), 9, 6).IsRound = false;
        b.Paint(dye.Element == ElementType.NONE ? dye.Trim : dye.Light, dye.Glow + 0.1f).Box(new(0, 0.26f, -0.02f), new(0.13f, 0.06f, 0.32f), 0.6f, 0.015f)
            .Box(new(0, 0.25f, -0.02f), new(0.3f, 0.06f, 0.11f), 0.6f, 0.015f);
        return dye.Grow(b.On(rig, "Belly", new(0, 0.39f, -0.34f), new(-24, 0, 0)), 0.34f);
    }

    /// <summary>Two eyes to look at somebody, four to see him run, and fangs.</summary>
    static void Face(MeshBuilder b, Rig rig, Dye dye, bool isSmall)
    {
        var isPlain = dye.Element == ElementType.NONE;
        var white = isPlain ? Color.Hex("fff2b0") : dye.Eye;
        b.On(rig, "Hip").IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Ball(new(0, 0.04f, 0.07f), new(0.3f, 0.26f, 0.3f), 9, 6).IsRound = false;
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            // Small ones get larger eyes and, further down, no brows.
            b.On(rig, "Hip").Eye(new(0.12f * way, 0.12f, 0.305f), isSmall ? 0.13f : 0.11f, Color.Clear, white, 1.1f, 14, isPlain ? 0.3f : 0.9f);
            b.Paint(white, 0.7f).Ball(new(0.24f * way, 0.18f, 0.21f), new(0.05f), 5, 3).Ball(new(0.16f * way, 0.26f, 0.17f), new(0.04f), 5, 3);
            if (!isSmall) b.On(rig, "Hip", new(0.12f * way, 0.235f, 0.325f), new(-20, 14 * way, 22 * way)).Paint(dye.Dark, dye.Glow).Box(default, new(0.2f, 0.06f, 0.09f), 0.9f, 0.015f);
            b.On(rig, "Jaw").Paint(dye.Trim, dye.Glow).Bar(new(0.08f * way, 0, 0.02f), new(0.11f * way, -0.06f, 0.14f), 0.065f, 0.055f, 5)
                .Paint(Color.White, 0.2f).Spike(new(0.11f * way, -0.05f, 0.13f), new(0.04f * way, -0.24f, 0.16f), 0.055f, 4);
        }
    }

    static void Write(Moves m)
    {
        var rest = Pose.Rest;
        m.Loop("Idle", 1.2f, (0, rest.Hips(0, -0.02f)), (0.5f, rest.Hips(0, -0.06f).HipTurn(2).Tail(-8).Jaw(14)));
        m.Loop("Run", 0.36f, Crawl);
        // Only feet 0 and 1 lift, the front pair. The other six legs stay planted and carry the
        // body.
        var reared = rest.Hips(0, 0.08f, -0.12f).HipTurn(-30).Tail(14).Jaw(-20).Foot(0, 0, 0.44f, 0.1f).Foot(1, 0, 0.44f, 0.1f);
        m.Once("Attack", 0.5f, Phrases.Landing(0.44f, 0.65f,
            (0, rest),
            (0.34f, reared),
            (0.44f, rest.Hips(0, -0.08f, 0.22f).HipTurn(16).Tail(-20).Jaw(30).Foot(0, -0.06f, 0.02f, 0.16f).Foot(1, -0.06f, 0.02f, 0.16f)),
            (0.6f, rest.Hips(0, -0.06f, 0.16f).HipTurn(10).Jaw(0)),
            (1, rest)));
        // Spitting throws the belly ahead.
        m.Once("Attack2", 0.4f,
            (0, rest.Hips(0, -0.12f, -0.1f).HipTurn(-14).Tail(-30).Squash(0.05f)),
            (0.24f, rest.Hips(0, 0.06f, 0.1f).HipTurn(10).Tail(40).Jaw(30).Squash(-0.08f)),
            (0.6f, rest.Hips(0, -0.02f, 0.03f).Tail(10)),
            (1, rest));
        m.Once("Flinch", 0.3f, (0, rest), (0.3f, rest.At(0, 0.06f, -0.08f).HipTurn(-16, 10, 14).Tail(30).Squash(0.1f).Foot(0, 0.04f, 0.2f, 0).Foot(3, 0.06f, 0.12f, 0)), (1, rest));
        // On the spring, all eight legs ahead, and down.
        var flying = rest.At(0, 0.24f).HipTurn(-24).Tail(20).Jaw(-20).Foot(0, -0.1f, 0.44f, 0.24f).Foot(1, -0.1f, 0.44f, 0.24f).Foot(2, -0.08f, 0.2f, 0.1f).Foot(3, -0.08f, 0.2f, 0.1f);
        // A leap: crouch, flight from 0.22 to 0.66, then a landing that presses the body down
        // before it rests.
        m.Once("tpose", 0.62f,
            (0, rest.Hips(0, -0.16f).HipTurn(-8).Squash(0.1f)),
            (0.22f, flying),
            (0.66f, flying.HipTurn(-6)),
            (0.82f, rest.Hips(0, -0.14f, 0.1f).HipTurn(12).Squash(0.16f).Jaw(30)),
            (1, rest));
        // Out of an egg, out of a sister, out of the ground: it bursts into the world.
        m.Once("Burst", 0.55f,
            (0, rest.At(0, -0.5f).Squash(0.3f).Tail(30)),
            (0.36f, flying.At(0, 0.5f).HipTurn(-10).Squash(-0.14f)),
            (0.6f, rest.Hips(0, -0.16f).Squash(0.22f).Tail(-20)),
            (0.78f, rest.At(0, 0.04f).Squash(-0.05f).Tail(10)),
            (1, rest));
    }

    static Pose Crawl(float t)
    {
        var pose = Pose.Rest.Hips(0, 0.02f * Gait.Sin(2 * t)).HipTurn(4, 3 * Gait.Sin(t), 3 * Gait.Cos(t)).Tail(6 * Gait.Sin(2 * t), 6 * Gait.Cos(t));
        // Counts foot numbers, not legs. Feet 0 and 2 step together and 1 and 3 half a cycle
        // later, so four legs stand in turn while four swing. Walk hands back a new pose, which
        // the next round builds on.
        for (var leg = 0; leg < 4; leg++) pose = Gait.Walk(pose, t + (leg % 2 == 0 ? 0 : 0.5f), leg, 0.26f, 0.18f);
        return pose;
    }
}
