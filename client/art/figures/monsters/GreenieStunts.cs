/*
 * Builds the greenies that need more than the common body: totems of two or three, and the spider
 * rider. Stunt maps an asset to a figure made of a body, a mesh builder and moves, and gives null
 * for other assets. For totems, Stack adds a chain of Rider bones above the head, Totem hangs a
 * passenger on each, and Write sways that chain through Tail. The rider joins a greenie to spider
 * legs, models the spider's trunk around the hips and reuses the melee clips. Bodies are static
 * and shared between mesh and moves, so they must be set before the moves that take them.
 */
namespace View;

/// <summary>Greenies who found that two or three on one pair of legs are harder to miss, and one who rides a spider.</summary>
static class GreenieStunts
{
    /// <summary>
    /// The same five colours as s_royal in Greenies; change both to keep these in step with the
    /// rest of the king's greenies.
    /// </summary>
    static readonly Dye s_green = Dye.Of("6fb53c", "b8e068", "6a3fb4", "f0e6cc", "fff2a0");
    static readonly Dye s_spider = Dye.Of("7a52c0", "d8b0f0", "3a2848", "f2b632", "ffe27a");

    static readonly Body s_double = Stack(1), s_triple = Stack(2);

    static readonly Body s_rider = Spiders.WithLegs(Greenies.Grown(1.42f, 0.72f), 0.88f, 0.04f) with { Step = 0.7f };

    /// <summary>
    /// Stack counts the passengers, but the clip suffix counts everyone: one rider makes s_double
    /// and clips such as Idle2, two riders make s_triple and Idle3.
    /// </summary>
    static readonly Moves s_doubleMoves = new(s_double, m => Write(m, "2")), s_tripleMoves = new(s_triple, m => Write(m, "3"));
    static readonly Moves s_riderMoves = new(s_rider, GreenieMoves.WriteMelee);

    /// <summary>
    /// Greenies.Greenie turns down names with Totem and the spider rider, so that these assets are
    /// answered here. An asset added here must be turned down there too.
    /// </summary>
    [FigureFamily]
    static Figure? Stunt(CharacterAsset asset) => asset switch
    {
        CharacterAsset.GreenieTotemDouble => new(s_double, b => Totem(b, s_double.Rig, 1), s_doubleMoves),
        CharacterAsset.GreenieTotemTriple => new(s_triple, b => Totem(b, s_triple.Rig, 2), s_tripleMoves),
        CharacterAsset.GreenieRoyalSpiderRider => new(s_rider, Rider, s_riderMoves)
        {
            Scale = 1.05f, Shadow = 1.8f, Finish = (_, skeleton) => Figures.Hold(skeleton, "WeaponPrimary", Tools.Spear(s_green)),
        },
        _ => null,
    };

    static Body Stack(int riders)
    {
        var body = Greenies.Grown(0.62f, 0.7f, more: rig =>
        {
            // Goes upward, so that the parent exists before its child: Rider1 sits on Head, Rider2
            // on Rider1.
            for (var i = 1; i <= riders; i++) rig.Bone($"Rider{i}", i == 1 ? "Head" : $"Rider{i - 1}", new(0, i == 1 ? 0.48f : 0.6f, -0.04f));
        });
        // Setting Chains replaces the whole list, so the ear chains are spread in first; without
        // them the ears would no longer follow. The riders form a Tail chain, which is what the
        // Tail calls in Write bend.
        return body with { Chains = [.. body.Chains, new(Part.Tail, 0.15f, [.. Enumerable.Range(1, riders).Select(i => $"Rider{i}")])] };
    }

    static MeshBuilder Totem(MeshBuilder b, Rig rig, int riders)
    {
        Greenies.Limbs(b, rig, s_green, Color.Hex("7b4a3a"));
        b.Paint(s_green.Dark).Tube(rig, 7, ("Hip", new(0, -0.12f, 0), 0.25f), ("LowerBack", new(0, 0.05f, 0), 0.27f), ("UpperBack", new(0, 0.09f, 0), 0.13f));
        Greenies.Head(b, rig, s_green);
        string[] cloth = ["f2b632", "d8403c"];
        // There are two cloth colours, so more than two riders would run past the end of the
        // array. The lean alternates, 1 for the first and -1 for the second, and only the last one
        // counts as top.
        for (var i = 1; i <= riders; i++) Passenger(b, rig, $"Rider{i}", Color.Hex(cloth[i - 1]), i == riders, i % 2 == 1 ? 1 : -1);
        return b;
    }

    /// <summary>Sits on the head below, leaning to one side; all of one piece, so that stacks stay light.</summary>
    static void Passenger(MeshBuilder b, Rig rig, string bone, Color cloth, bool isTop, int lean)
    {
        // Everything below is placed relative to this one bone, offset and tilt included, so the
        // passenger moves as a rigid lump.
        b.On(rig, bone, new(0.1f * lean, 0, 0), new(0, 16 * lean, -7 * lean)).Paint(cloth).Lathe(6, (0.22f, -0.02f), (0.24f, 0.1f), (0.14f, 0.28f));
        b.Paint(s_green.Skin).Ball(new(0, 0.42f, 0), new(0.31f, 0.23f, 0.27f), 8, 4);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            b.Paint(Color.Hex("fff2b0"), 0.3f).Dome(new(0.12f * way, 0.47f, 0.21f), new(0.08f, 0.09f, 0.06f), 6)
                .Paint(Color.Hex("1c1222")).Dome(new(0.11f * way, 0.47f, 0.25f), new(0.035f, 0.045f, 0.03f), 5);
            b.Paint(s_green.Skin.Shade(0.06f)).Spike(new(0.26f * way, 0.45f, 0), new(0.56f * way, 0.56f, -0.08f), 0.1f, 4);
            // The top one throws his arms up, with hands at 0.46; those beneath hold theirs low,
            // at 0.06, clear of whoever sits above.
            b.Paint(s_green.Skin).Bar(new(0.12f * way, 0.22f, 0), new(0.38f * way, isTop ? 0.42f : 0.1f, isTop ? 0.12f : -0.1f), 0.065f, 0.055f, 4)
                .Ball(new(0.4f * way, isTop ? 0.46f : 0.06f, isTop ? 0.13f : -0.11f), new(0.085f), 4, 3);
            b.Bar(new(0.13f * way, 0, 0.08f), new(0.33f * way, -0.12f, 0.16f), 0.08f, 0.07f, 4).Paint(s_green.Light).Box(new(0.36f * way, -0.17f, 0.2f), new(0.12f, 0.08f, 0.17f));
        }
        b.Paint(s_green.Skin.Shade(0.1f)).Spike(new(0, 0.43f, 0.25f), new(0, 0.36f, 0.42f), 0.05f, 4);
        if (!isTop) return;
        b.Paint(Color.Hex("a8b4cc")).Lathe(7, (0.33f, 0.52f), (0.24f, 0.62f), (0, 0.71f));
        // The spear is part of the mesh, not a held tool. Its shaft passes x 0.4, where the loop
        // put the raised right hand.
        b.Paint(Color.Hex("8a5a34")).Bar(new(0.4f, 0.2f, 0.13f), new(0.4f, 0.95f, 0.2f), 0.03f, 0.03f, 4).Paint(Color.Hex("aab4c8")).Spike(new(0.4f, 0.94f, 0.2f), new(0.4f, 1.18f, 0.22f), 0.07f, 4);
    }

    static MeshBuilder Rider(MeshBuilder b)
    {
        var rig = s_rider.Rig;
        Spiders.Legs(b, rig, s_spider, 0.075f);
        // The saddle is where the hips are; the spider hangs below, its face out in front.
        b.On(rig, "Hip").IsRound = true;
        b.Paint(s_spider.Skin).Ball(new(0, -0.24f, 0.44f), new(0.3f, 0.26f, 0.28f), 8, 5).Ball(new(0, -0.2f, -0.44f), new(0.38f, 0.34f, 0.42f), 8, 5);
        b.IsRound = false;
        b.Paint(s_spider.Dark).Ball(new(0, -0.2f, 0.04f), new(0.27f, 0.2f, 0.3f), 6, 3).Paint(s_spider.Trim, 0.1f).Box(new(0, 0.13f, -0.46f), new(0.14f, 0.06f, 0.36f), 0.7f, 0.015f);
        b.Paint(Color.Hex("c83a4a")).Box(new(0, 0, 0), new(0.5f, 0.08f, 0.42f), 0.9f);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            b.On(rig, "Hip", new(0.12f * way, -0.14f, 0.64f), new(-20, 14 * way, 0)).Paint(s_spider.Eye, 0.7f).Dome(default, new(0.1f, 0.11f, 0.06f), 7)
                .Paint(Color.Hex("1c1222")).Dome(new(-0.015f * way, 0, 0.035f), new(0.045f, 0.06f, 0.035f), 5);
            b.On(rig, "Hip").Paint(s_spider.Eye, 0.7f).Dome(new(0.22f * way, -0.04f, 0.57f), new(0.05f, 0.05f, 0.05f), 5);
            b.Paint(s_spider.Trim).Spike(new(0.1f * way, -0.36f, 0.62f), new(0.05f * way, -0.58f, 0.68f), 0.06f, 4);
            // He sits astride.
            b.Paint(s_green.Skin).Bar(new(0.14f * way, 0.1f, 0.02f), new(0.33f * way, 0.02f, 0.12f), 0.1f, 0.08f, 5)
                .Bar(new(0.33f * way, 0.02f, 0.12f), new(0.34f * way, -0.2f, 0.08f), 0.08f, 0.06f, 5).Paint(s_green.Light).Box(new(0.34f * way, -0.24f, 0.13f), new(0.14f, 0.09f, 0.24f), 0.8f, 0.02f);
            var side = way > 0 ? "Right" : "Left";
            b.Paint(s_green.Skin).Tube(rig, 5, ($"Arm_{side}_001", 0.09f), ($"Arm_{side}_002", 0.07f), ($"Hand_{side}_001", 0.07f));
            b.Paint(s_green.Light).Fist(rig, side, 0.13f);
        }
        b.Paint(s_green.Dark).Tube(rig, 7, ("Hip", new(0, 0.05f, 0), 0.22f), ("LowerBack", new(0, 0.05f, 0), 0.25f), ("UpperBack", new(0, 0.09f, 0), 0.13f));
        Greenies.Head(b, rig, s_green);
        return b.On(rig, "Head", new(0, 0.33f, -0.08f), new(-28, 0, 0)).Paint(Color.Hex("7a84a0")).Lathe(7, (0.39f, 0), (0.33f, 0.1f), (0.18f, 0.2f), (0, 0.22f))
            .Paint(Color.Hex("f2b632")).Spike(new(0, 0.18f, 0), new(0, 0.42f, -0.05f), 0.06f, 4);
    }

    /// <summary>Those on top always come a moment late.</summary>
    static void Write(Moves m, string number)
    {
        // Tail bends the riders, not a tail.
        var stance = Stances.Ready.Spine(6).Look(-4).Hands(40, 62, 0.8f);
        m.Loop("Idle" + number, 1.5f, t => stance.Hips(0.02f * Gait.Sin(t), -0.05f).Spine(6, 0, 5 * Gait.Sin(t)).Tail(4 * Gait.Cos(2 * t), 0, 8 * Gait.Sin(t)).Ears(8 * Gait.Sin(2 * t)));
        m.Loop("Run" + number, 0.86f, t => Gait.Run(t, Pose.Rest, 0.28f, 0.2f, 0.06f, 8, 12).Hands(40, 62, 0.8f).Tail(6 + 7 * Gait.Sin(2 * t), 0, 9 * Gait.Sin(t)));
        // The riders overshoot the body: the spine goes to -16 and then 26, the chain to -20 and
        // then 34. At 0.8 the bottom greenie is already back in his stance while the stack still
        // swings to -12.
        m.Once("Attack" + number, 0.8f,
            (0, stance),
            (0.32f, stance.Hips(0, -0.08f, -0.08f).Spine(-16).Tail(-20)),
            (0.46f, stance.Hips(0, -0.14f, 0.16f).Spine(26).Tail(34).FootLeft(0.05f, 0, 0.24f)),
            (0.6f, stance.Hips(0, -0.12f, 0.12f).Spine(24).Tail(24)),
            (0.8f, stance.Tail(-12)),
            (1, stance));
    }
}
