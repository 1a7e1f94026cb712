/*
 * Builds the figures of summoned helpers. Each kind rests on three things that share one rig: a
 * Body with bones and chains, a Moves with the clips for that body, and a builder method that
 * hangs the mesh on the same bones. Helper ties them together for an asset. Bone names are plain
 * strings, so a rename must be made in rig, chains and mesh alike. Static fields are set from top
 * to bottom, so a body must stand above the moves that take it.
 */
namespace View;

/// <summary>What heroes and champions call to their side: piranhas, tentacles, little suns and towers.</summary>
static class Helpers
{
    /// <summary>
    /// Offsets count from the parent bone: Tail_2 rests 0.6 high and 0.22 + 0.2 = 0.42 behind the
    /// root.
    /// </summary>
    static readonly Body s_fish = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.6f, 0)).Bone("Jaw", "Hip", new(0, -0.04f, 0.06f)).Bone("Tail_1", "Hip", new(0, 0, -0.22f)).Bone("Tail_2", "Tail_1", new(0, 0, -0.2f))
        .Bone("Fin_Right", "Hip", new(0.2f, -0.06f, 0.04f)).Bone("Fin_Left", "Hip", new(-0.2f, -0.06f, 0.04f)))
    {
        Chains = [new(Part.Tail, 0.05f, "Tail_1", "Tail_2"), new(Part.Wings, 0, "Fin_Right"), new(Part.Wings, 0, "Fin_Left") { IsLeft = true }],
    };
    static readonly Moves s_fishMoves = new(s_fish, m =>
    {
        m.Loop("Run", 0.5f, t => Swim(t));
        // Key times are fractions of the clip, not of a second. The jaw is widest at the end of
        // the lunge and snaps from 56 to -4 within 0.09 of the clip. Both ends are Swim(0), so the
        // bite leaves from and returns to the first pose of Run.
        m.Once("Attack", 0.45f,
            (0, Swim(0)),
            (0.3f, Swim(0).At(0, 0.04f, -0.16f).HipTurn(-20).Jaw(50)),
            (0.45f, Swim(0).At(0, -0.06f, 0.3f).HipTurn(12).Jaw(56).Tail(0, 0)),
            (0.54f, Swim(0).At(0, -0.04f, 0.26f).HipTurn(6).Jaw(-4)),
            (1, Swim(0)));
    });

    /// <summary>
    /// Waves take t or 2t, whole multiples, so the end of the loop meets its start. The fins beat
    /// twice while the tail sweeps once. The jaw moves between 14 - 10 = 4 and 14 + 10 = 24, so it
    /// stays a little open.
    /// </summary>
    static Pose Swim(float t) =>
        Pose.Rest.At(0, 0.05f * Gait.Sin(t)).HipTurn(3 * Gait.Cos(t), 12 * Gait.Cos(t), 5 * Gait.Sin(t)).Tail(0, -30 * Gait.Sin(t))
            .Wings(0, 20 * Gait.Sin(2 * t), -16 * Gait.Cos(2 * t)).Jaw(14 + 10 * Gait.Sin(t));

    /// <summary>
    /// Rising must add the arm bones before the Body is made, because the chains refer to them by
    /// name.
    /// </summary>
    static readonly Body s_tentacle = new(Rising(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.06f, 0))))
    {
        // The big arm and both small ones are Part.Tail, so one Tail call in a pose bends all
        // three.
        Chains = [new(Part.Tail, 0.07f, "Arm_1", "Arm_2", "Arm_3", "Arm_4", "Arm_5"), new(Part.Tail, 0.1f, "Right_1", "Right_2", "Right_3"), new(Part.Tail, 0.14f, "Left_1", "Left_2", "Left_3") { IsLeft = true }],
    };
    static readonly Moves s_tentacleMoves = new(s_tentacle, m =>
    {
        var rest = Pose.Rest;
        m.Loop("Idle", 2, t => rest.Tail(5 + 7 * Gait.Cos(t), 0, 9 * Gait.Sin(t)).Squash(0.02f * Gait.Sin(2 * t)));
        // The first number given to Landing repeats the time of the strike key, 0.45 here. Move
        // one and the other has to follow, in the other attacks too.
        m.Once("Attack", 1, Phrases.Landing(0.45f, 0.6f,
            (0, rest.Tail(4)),
            (0.32f, rest.HipTurn(-22).Tail(-12).Squash(-0.06f)),
            (0.45f, rest.HipTurn(48).Tail(8)),
            (0.6f, rest.HipTurn(46).Tail(5)),
            (1, rest.Tail(4))));
        // A sweep from the side: the turn runs from -70 through 20 at the landing to 76, so the
        // blow counts while the arm crosses the front and not where the swing ends.
        m.Once("Attack2", 1, Phrases.Landing(0.46f, 0.6f,
            (0, rest.Tail(4)),
            (0.3f, rest.HipTurn(10, -70, 0).Tail(-6, 0, -10)),
            (0.46f, rest.HipTurn(40, 20, 0).Tail(2, 0, 8)),
            (0.62f, rest.HipTurn(34, 76, 0).Tail(4, 0, 10)),
            (1, rest.Tail(4))));
        m.Once("Attack3", 1, Phrases.Landing(0.54f, 0.6f,
            (0, rest.Tail(4)),
            (0.3f, rest.Squash(0.24f).Tail(10)),
            (0.42f, rest.Squash(-0.22f).HipTurn(-14).Tail(-8)),
            (0.54f, rest.HipTurn(52).Tail(10)),
            (0.7f, rest.HipTurn(50).Tail(6)),
            (1, rest.Tail(4))));
        // The arm's last bone rests 0.06 + 1.21 = 1.27 high, so 1.7 down hides it 0.43 below the
        // ground. It then overshoots by 0.06 and settles.
        m.Once("Spawn", 0.8f, (0, rest.Hips(0, -1.7f)), (0.4f, rest.Hips(0, 0.06f).Tail(-10)), (0.62f, rest.Hips(0, -0.06f).Tail(14)), (1, rest.Tail(4)));
    });

    /// <summary>One like a hook, and two small ones that grow beside it.</summary>
    static Rig Rising(Rig rig)
    {
        // Each step counts from the bone before it. The first three lean back to z = -0.17, the
        // last two bring the end forward to 0.17, and that makes the hook.
        Vector3[] steps = [new(0, 0.3f, -0.03f), new(0, 0.29f, -0.1f), new(0, 0.28f, -0.04f), new(0, 0.24f, 0.12f), new(0, 0.1f, 0.22f)];
        for (var i = 0; i < steps.Length; i++) rig.Bone($"Arm_{i + 1}", i == 0 ? "Hip" : $"Arm_{i}", steps[i]);
        // The sign in way mirrors the small arms. It also flips z on the first bone, so one stands
        // 0.02 ahead and the other 0.02 behind.
        foreach (var (side, way) in new[] { ("Right", 1), ("Left", -1) })
            rig.Bone($"{side}_1", "Hip", new(0.3f * way, -0.04f, 0.02f * way)).Bone($"{side}_2", $"{side}_1", new(0.1f * way, 0.24f, 0)).Bone($"{side}_3", $"{side}_2", new(0.01f * way, 0.22f, 0.03f));
        return rig;
    }

    /// <summary>
    /// Rays lies exactly on Hip but is its own bone, set up as a tail chain. That lets Tail spin
    /// the rays while the face stays upright.
    /// </summary>
    static readonly Body s_sun = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 1.02f, 0)).Bone("Rays", "Hip", default)) { Chains = [new(Part.Tail, 0, "Rays")] };

    static readonly Moves s_sunMoves = new(s_sun, m =>
    {
        // One whole turn of 360 per loop, so the rays show no jump when the clip starts again.
        m.Loop("Idle", 2.4f, t => Pose.Rest.Hips(0, 0.05f * Gait.Sin(t)).HipTurn(-8, 0, 4 * Gait.Cos(t)).Tail(0, 0, 360 * t));
        m.Once("Attack", 0.3f, Phrases.Landing(0.46f, 0.33f,
            (0, Pose.Rest.HipTurn(-8)),
            (0.34f, Pose.Rest.Hips(0, 0.1f, -0.16f).HipTurn(-26).Tail(0, 0, -60)),
            (0.46f, Pose.Rest.Hips(0, -0.04f, 0.18f).HipTurn(8).Tail(0, 0, 50)),
            (1, Pose.Rest.HipTurn(-8).Tail(0, 0, 90))));
    });

    /// <summary>
    /// Shards hangs on Root, not on Hip, so the splinters neither bob nor turn with the stone. Idle
    /// turns them the other way.
    /// </summary>
    static readonly Body s_tower = new(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 1.66f, 0)).Bone("Shards", "Root", new(0, 1.62f, 0))) { Chains = [new(Part.Tail, 0, "Shards")] };
    static readonly Moves s_towerMoves = new(s_tower, m => m.Loop("Idle", 4, t => Pose.Rest.Hips(0, 0.07f * Gait.Sin(2 * t)).HipTurn(0, 360 * t).Tail(0, -360 * t)));

    /// <summary>
    /// Gives null for an asset that is none of these. Both piranhas share body and moves and differ
    /// only in their dye; the three towers differ only in the dye looked up for the asset.
    /// </summary>
    [FigureFamily]
    static Figure? Helper(CharacterAsset asset) => asset switch
    {
        CharacterAsset.Piranha => new(s_fish, b => Piranha(b, Dye.Of("4a8ac8", "f0685a", "2a4a86", "2f6fb0", "ffe27a")), s_fishMoves) { Scale = 1.3f, Shadow = 0.7f },
        CharacterAsset.PiranhaGold => new(s_fish, b => Piranha(b, Dye.Of("f7a832", "fff0b8", "c86a1a", "f2c84a", "fff2a0")), s_fishMoves) { Scale = 1.3f, Shadow = 0.7f },
        CharacterAsset.ShadowTentacle => new(s_tentacle, Tentacle, s_tentacleMoves),
        CharacterAsset.SolarSentry => new(s_sun, Sentry, s_sunMoves) { Shadow = 0.9f, Muzzle = ("Hip", new(0, 0, 0.5f)) },
        CharacterAsset.TowerFire or CharacterAsset.TowerFrost or CharacterAsset.TowerVoid => new(s_tower, b => Tower(b, Dye.For(asset, Dye.Fire)), s_towerMoves)
        {
            // Idle is the one clip a tower has, so it is started as soon as the figure is
            // finished. The figure must already carry a ClipPlayer here.
            Shadow = 1.9f, Muzzle = ("Hip", default), Finish = (figure, _) => figure.Get<ClipPlayer>()!.Play("Idle"),
        },
        _ => null,
    };

    static MeshBuilder Piranha(MeshBuilder b, Dye dye)
    {
        // On, Paint and IsRound hold until they are set again, so the order of the calls below
        // decides which bone and color a shape gets.
        var rig = s_fish.Rig;
        b.On(rig, "Hip").IsRound = true;
        b.Paint(dye.Skin).Ball(new(0, 0.04f, 0), new(0.2f, 0.25f, 0.32f), 9, 7);
        b.IsRound = false;
        b.Paint(Color.Hex("4a1030")).Ball(new(0, -0.05f, 0.17f), new(0.14f, 0.07f, 0.15f), 7, 4);
        b.On(rig, "Jaw").Paint(dye.Light).Box(new(0, -0.09f, 0.12f), new(0.3f, 0.1f, 0.34f), 1.05f, 0.03f).Paint(Color.White, 0.3f);
        // Five teeth from x = -0.116 to 0.116. They follow the On for Jaw, so they move with the
        // bite.
        for (var i = -2; i <= 2; i++) b.Spike(new(0.058f * i, -0.05f, 0.27f), new(0.06f * i, 0.08f, 0.29f), 0.03f, 4);
        b.On(rig, "Hip", new(0, 0.24f, -0.04f), new(0, 90, 0)).Paint(dye.Dark).Plate(0.05f, 0.02f, new(0.16f, -0.04f), new(-0.16f, -0.06f), new(-0.22f, 0.14f), new(0, 0.18f));
        b.Paint(dye.Skin).Tube(rig, 6, ("Tail_1", new(0, 0.02f, 0.08f), 0.16f), ("Tail_1", 0.1f), ("Tail_2", 0.04f)).On(rig, "Tail_2", default, new(0, 90, 0))
            .Paint(dye.Dark).Plate(0.04f, 0.02f, new(0.04f, 0), new(-0.2f, -0.2f), new(-0.14f, 0), new(-0.2f, 0.2f));
        return b.Pair((way, side) =>
        {
            b.On(rig, "Hip").Eye(new(0.13f * way, 0.13f, 0.2f), 0.075f, Color.Clear, dye.Eye, 1.05f, 40, 0.6f).On(rig, "Hip", new(0.135f * way, 0.21f, 0.2f), new(-16, 34 * way, 24 * way)).Paint(dye.Dark).Box(default, new(0.15f, 0.045f, 0.07f));
            // The left outline is the right one mirrored and also listed backwards. Mirroring
            // alone would turn the direction of the points around, and with it the side the plate
            // faces.
            b.On(rig, $"Fin_{side}", default, new(60, 0, -20 * way)).Paint(dye.Dark).Plate(0.03f, 0.015f, way > 0 ? [new(-0.02f, -0.05f), new(0, 0.07f), new(0.2f, 0.04f), new(0.17f, -0.1f)] : [new(-0.17f, -0.1f), new(-0.2f, 0.04f), new(0, 0.07f), new(0.02f, -0.05f)]);
        });
    }

    static MeshBuilder Tentacle(MeshBuilder b)
    {
        var rig = s_tentacle.Rig;
        Color skin = Color.Hex("8a4ae0"), light = Color.Hex("ecc8ff");
        b.On(rig, "Root").Paint(Color.Hex("1a1030")).Lathe(10, (0.54f, 0.005f), (0.5f, 0.05f), (0.2f, 0.07f)).Paint(Color.Hex("a35cf5"), 0.8f).Lathe(10, (0.6f, 0.003f), (0.57f, 0.03f));
        b.IsRound = true;
        // The last two rings hang below and ahead of Arm_5, so the tip curls down without needing
        // more bones.
        b.Paint(skin, 0.1f).Tube(rig, 8,
            ("Hip", new(0, -0.06f, 0), 0.26f),
            ("Hip", new(0, 0.08f, 0), 0.22f),
            ("Arm_1", 0.2f),
            ("Arm_2", 0.18f),
            ("Arm_3", 0.155f),
            ("Arm_4", 0.13f),
            ("Arm_5", 0.1f),
            ("Arm_5", new(0, -0.13f, 0.13f), 0.075f),
            ("Arm_5", new(0, -0.25f, 0.06f), 0.02f));
        b.Pair((_, side) => b.Paint(skin.Shade(-0.15f), 0.08f).Tube(rig, 6,
            ($"{side}_1", new(0, -0.06f, 0), 0.13f),
            ($"{side}_1", new(0, 0.04f, 0), 0.115f),
            ($"{side}_2", 0.09f),
            ($"{side}_3", 0.065f),
            ($"{side}_3", new(0, 0.1f, 0.1f), 0.045f),
            ($"{side}_3", new(0, 0.04f, 0.2f), 0.012f)));
        b.IsRound = false;
        b.Paint(light, 0.5f);
        // Each z stays close to the tube's radius at that height, 0.17 against 0.2 on Arm_1, so
        // the suckers sit in the skin. Change the tube and these must follow.
        foreach (var (bone, y, z, tilt) in (ReadOnlySpan<(string, float, float, float)>)[("Hip", 0.16f, 0.2f, 0), ("Arm_1", 0.04f, 0.17f, -10), ("Arm_2", -0.02f, 0.155f, -14), ("Arm_2", 0.17f, 0.12f, -6), ("Arm_3", 0.08f, 0.12f, 20), ("Arm_4", -0.01f, 0.12f, 40)])
            b.Pair((way, _) => b.On(rig, bone, new(0.075f * way, y, z), new(tilt, 20 * way, 0)).Dome(default, new(0.06f, 0.06f, 0.035f), 6));
        return b;
    }

    static MeshBuilder Sentry(MeshBuilder b)
    {
        var rig = s_sun.Rig;
        Color stone = Color.Hex("7a84a0"), flame = Color.Hex("ff8a1f");
        b.On(rig, "Root").Paint(stone).Box(new(0, 0.16f, 0), new(0.74f, 0.32f, 0.62f), 0.68f, 0.03f).Paint(stone.Shade(0.2f)).Box(new(0, 0.35f, 0), new(0.56f, 0.08f, 0.48f), 1, 0.02f);
        b.Paint(flame, 0.6f).Box(new(0, 0.17f, 0.265f), new(0.2f, 0.07f, 0.05f));
        for (var i = 0; i < 10; i++)
        {
            // Sine goes to x and cosine to y, so the first ray points straight up and the next
            // stands 36 degrees further. An even count keeps the two colors alternating all the
            // way round.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            b.On(rig, "Rays").Paint(i % 2 == 0 ? flame : Color.Hex("ffa834"), 0.75f).Spike(new(sin * 0.3f, cos * 0.3f, 0), new Vector3(sin, cos, 0) * 0.59f, 0.13f, 4);
        }
        // A lathe turns around the upright axis; 90 degrees around x makes the disc face ahead. It
        // reaches 0.4 and covers the feet of the rays at 0.3.
        b.On(rig, "Hip", default, new(90, 0, 0)).Paint(flame.Shade(-0.15f), 0.5f).Lathe(12, (0.37f, -0.08f), (0.4f, 0), (0.37f, 0.08f));
        b.On(rig, "Hip").IsRound = true;
        b.Paint(Color.Hex("ffd23a"), 0.7f).Ball(default, new(0.31f, 0.31f, 0.2f), 11, 7);
        b.IsRound = false;
        b.Paint(Color.Hex("5a2a14"));
        b.Pair((way, _) => b.Dome(new(0.11f * way, 0.03f, 0.165f), new(0.055f, 0.075f, 0.045f), 6));
        return b.Box(new(0, -0.12f, 0.18f), new(0.13f, 0.035f, 0.04f));
    }

    /// <summary>A pedestal, and a stone that turns above it and waits.</summary>
    static MeshBuilder Tower(MeshBuilder b, Dye dye)
    {
        var rig = s_tower.Rig;
        var stone = Color.Lerp(Color.Hex("78809c"), dye.Dark, 0.18f);
        b.On(rig, "Root").Paint(stone.Shade(-0.2f)).Box(new(0, 0.11f, 0), new(1.16f, 0.22f, 1.16f), 0.94f, 0.04f);
        b.Paint(stone).Box(new(0, 0.6f, 0), new(0.86f, 0.78f, 0.86f), 0.76f, 0.04f).Paint(stone.Shade(0.22f)).Box(new(0, 1.05f, 0), new(0.86f, 0.16f, 0.86f), 1, 0.04f);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 4);
            // Its sign on all four sides.
            b.On(rig, "Root", new(sin * 0.385f, 0.6f, cos * 0.385f), new(-7, i * 90, 0)).Paint(dye.Skin, 0.7f).Plate(0.07f, 0.02f, new(0, 0.2f), new(0.12f, 0), new(0, -0.2f), new(-0.12f, 0));
            // Turns the side directions 0, 90, 180 and 270 into the diagonals (1, 1), (1, -1),
            // (-1, -1) and (-1, 1) in x and z, one for each corner spike.
            var corner = new Vector3(sin + cos, 0, cos - sin);
            b.On(rig, "Root", corner * 0.34f + new Vector3(0, 1.1f, 0)).Paint(stone.Shade(0.1f)).Spike(default, corner * 0.1f + new Vector3(0, 0.3f, 0), 0.1f, 4);
            b.On(rig, "Shards", new(sin * 0.5f, 0.1f * (i % 2), cos * 0.5f), new(0, 0, 14)).Paint(dye.Light, 0.8f).Lathe(4, (0, -0.13f), (0.06f, 0), (0, 0.13f));
        }
        b.IsOpen = true;
        // Reads as (X + Z > 0) == (Y > 0). A face at (0.1, 0.2, 0.1) gets the light color, the one
        // below it at Y = -0.2 gets null, so light sides swap between the upper and lower half.
        b.Pattern = middle => middle.X + middle.Z > 0 == middle.Y > 0 ? dye.Light : null;
        b.On(rig, "Hip").Paint(dye.Skin, 0.7f).Lathe(4, (0, -0.36f), (0.36f, 0.02f), (0, 0.38f));
        // The pattern belongs to the stone alone and would stay on the builder otherwise.
        b.Pattern = null;
        return b;
    }
}
