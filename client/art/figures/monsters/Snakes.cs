/*
 * Makes every snake from one body and one set of moves; only dye, scale and a few extras tell them
 * apart. Snake reads the asset's name, picks the dye and hands Carve over as the mesh builder,
 * which calls Tail for the rear and Rim for the hood. Diving is done by the clips alone: they
 * lower the hips while whatever hangs on Root stays at ground level. Kings also wear a second
 * tail, a separate skin on the same skeleton.
 */
namespace View;

/// <summary>Hooded snakes that stand out of the ground. They travel below it: only the crest shows.</summary>
static class Snakes
{
    static readonly Dye s_own = Dye.Of("7ec840", "f0e878", "3f9a34", "d84a3a", "ffe27a");
    static readonly Dye s_king = Dye.Of("58c837", "c6e84a", "2f9a3c", "f7a823", "fff2a0"), s_champion = Dye.Of("2f9a8c", "f2d060", "1f5a6a", "f2b632", "fff2a0");

    /// <summary>
    /// Grow fills the rig first, because the spine and the chains below name its bones. The two
    /// tails are both Part.Tail, so a Tail call in a clip moves the second one along with the
    /// first.
    /// </summary>
    static readonly Body s_body = new(Grow(new Rig().Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.14f, -0.12f))))
    {
        Spine = ["Body_1", "Body_2", "Body_3"],
        Chains = [new(Part.Tail, 0.06f, "Tail_1", "Tail_2", "Tail_3"), new(Part.Tail, 0.03f, "Slap_1", "Slap_2", "Slap_3")],
    };

    static readonly Moves s_moves = new(s_body, Write);

    /// <summary>
    /// The offsets add up to a head 1.08 above the ground; the digging depths in Write depend on
    /// that height. Slap_1 starts from Root, so the second tail does not sink or sway with the
    /// hips.
    /// </summary>
    static Rig Grow(Rig rig) => rig
        .Bone("Body_1", "Hip", new(0, 0.14f, 0.02f)).Bone("Body_2", "Body_1", new(0, 0.28f, -0.05f)).Bone("Body_3", "Body_2", new(0, 0.28f, 0.02f))
        .Bone("Head", "Body_3", new(0, 0.24f, 0.08f)).Bone("Jaw", "Head", new(0, -0.02f, 0))
        .Bone("Tail_1", "Hip", new(0.1f, -0.04f, -0.38f)).Bone("Tail_2", "Tail_1", new(0.14f, 0, -0.22f)).Bone("Tail_3", "Tail_2", new(0.12f, 0.02f, -0.24f))
        .Bone("Slap_1", "Root", new(-0.06f, 0.2f, -0.5f)).Bone("Slap_2", "Slap_1", new(0, 0.04f, -0.44f)).Bone("Slap_3", "Slap_2", new(0, 0.02f, -0.42f));

    [FigureFamily]
    static Figure? Snake(CharacterAsset asset)
    {
        var name = asset.ToString();
        // The name's prefix decides, so a new asset whose name starts with Snake gets a figure
        // here without further work.
        if (!name.StartsWith("Snake")) return null;
        var isKing = name.Contains("Boss") || name.Contains("Champion");
        // Boss is asked first. A champion is a king too, but falls through to its own dye, and the
        // rest take the dye for their asset with s_own to start from.
        var dye = name.Contains("Boss") ? s_king : isKing ? s_champion : Dye.For(asset, s_own);
        // For kings, Finish puts the second tail on and switches it off at once. Its skin name
        // carries the packed color, so boss and champion do not end up under one name.
        return new(s_body, b => Carve(b, asset, dye, isKing), s_moves)
        {
            Scale = isKing ? 1.25f : 0.95f, Shadow = 1.4f, Muzzle = ("Head", new(0, 0.04f, 0.4f)),
            // Kings have a second tail for those who come too close. It only shows while it strikes.
            Finish = !isKing ? null : (figure, skeleton) => Figures.Wear(figure, "enemy_king_boss_tail", skeleton, Figures.Skin("SlapTail" + dye.Skin.Packed, b => SlapTail(b, dye)), new Material(Shader.Character, "figure")).Enabled = false,
        };
    }

    static MeshBuilder SlapTail(MeshBuilder b, Dye dye)
    {
        var rig = s_body.Rig;
        b.Paint(dye.Skin).Tube(rig, 6, ("Slap_1", new(0.05f, -0.16f, 0.3f), 0.2f), ("Slap_1", 0.25f), ("Slap_2", 0.21f), ("Slap_3", 0.15f), ("Slap_3", new(0, 0, -0.2f), 0.11f));
        b.On(rig, "Slap_3", new(0, 0.02f, -0.34f)).Paint(dye.Dark).Ball(default, new(0.25f, 0.23f, 0.25f), 6, 4).Paint(dye.Light, 0.1f);
        // Spikes go up and to both sides. They start at 0.18, inside the knob of about 0.25, so no
        // gap shows at their feet.
        foreach (var way in (ReadOnlySpan<Vector3>)[new(0, 1, 0), new(1, 0.2f, 0), new(-1, 0.2f, 0)]) b.Spike(way * 0.18f, way * 0.44f, 0.09f, 4);
        return b;
    }

    static MeshBuilder Tail(MeshBuilder b, Dye dye)
    {
        var rig = s_body.Rig;
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 8,
            ("Hip", new(0, -0.05f, 0.02f), 0.24f),
            ("Tail_1", new(-0.06f, 0, 0.12f), 0.2f),
            ("Tail_1", 0.17f),
            ("Tail_2", 0.12f),
            ("Tail_3", 0.08f),
            ("Tail_3", new(0.06f, 0.05f, -0.16f), 0.06f));
        // Three beads, each 0.07 further back and smaller than the last: 0.075, 0.061, 0.047.
        for (var i = 0; i < 3; i++)
            b.On(rig, "Tail_3", new(0.06f + i * 0.025f, 0.06f + i * 0.04f, -0.18f - i * 0.07f)).Paint(i % 2 == 0 ? dye.Light : dye.Dark, dye.Glow).Ball(default, new(0.075f - i * 0.014f), 6, 4);
        return b;
    }

    static MeshBuilder Carve(MeshBuilder b, CharacterAsset asset, Dye dye, bool isKing)
    {
        var rig = s_body.Rig;
        // Without an element, eyes and hood spots get natural colors of their own; with one, they
        // take the colors of the dye.
        var isPlain = dye.Element == ElementType.NONE;
        Tail(b, dye);
        // Earth that it pushed up.
        for (var i = 0; i < 7; i++)
        {
            // Seven lumps in a ring, about 51 degrees apart. They hang on Root and so stay in
            // place when the snake sinks between them.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 7);
            b.On(rig, "Root", new(sin * 0.4f, 0.03f, cos * 0.4f - 0.08f), new(20 * i, 50 * i, 0)).Paint(Color.Hex("7a5c48").Shade(i % 3 * 0.07f)).Ball(default, new(0.16f, 0.1f, 0.13f), 5, 3);
        }
        b.IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Tube(rig, 9, ("Hip", new(0, -0.12f, 0), 0.27f), ("Hip", new(0, 0.03f, 0), 0.25f), ("Body_1", 0.215f), ("Body_2", 0.19f), ("Body_3", 0.185f), ("Head", 0.17f));
        b.IsRound = false;
        // A light belly in plates.
        b.Paint(dye.Light, dye.Glow).Tube(rig, 8,
            ("Hip", new(0, -0.06f, 0.065f), 0.215f),
            ("Hip", new(0, 0.05f, 0.06f), 0.2f),
            ("Body_1", new(0, 0, 0.055f), 0.175f),
            ("Body_2", new(0, 0, 0.05f), 0.155f),
            ("Body_3", new(0, 0, 0.05f), 0.15f),
            ("Head", new(0, -0.02f, 0.02f), 0.14f));
        foreach (var (bone, y, z) in (ReadOnlySpan<(string, float, float)>)[("Hip", 0.07f, 0.25f), ("Body_1", 0.06f, 0.222f), ("Body_1", 0.19f, 0.205f), ("Body_2", 0.05f, 0.2f), ("Body_2", 0.18f, 0.2f), ("Body_3", 0.04f, 0.195f)])
            b.On(rig, bone, new(0, y, z)).Paint(dye.Light.Shade(-0.28f), dye.Glow).Box(default, new(0.21f, 0.022f, 0.03f));
        // The hood, with the mark that says: better not.
        var wide = isKing ? 1.2f : 1;
        // Three plates of the same outline: the smaller ones are thicker, so each stands out of
        // the larger one on both faces.
        b.On(rig, "Body_3", new(0, 0.1f, -0.16f), new(-30, 0, 0)).Paint(dye.Dark, dye.Glow).Plate(0.12f, 0.09f, Rim(1, wide));
        b.Paint(dye.Skin, dye.Glow + 0.05f).Plate(0.15f, 0.03f, Rim(0.8f, wide)).Paint(dye.Light, dye.Glow + 0.08f).Plate(0.17f, 0.02f, Rim(0.54f, wide));
        // The spots multiply by wide as the rim does, so they keep their place on a king's broader
        // hood: 0.33 becomes 0.396.
        b.Pair((way, _) => b.On(rig, "Body_3", new(0.33f * way * wide, 0.2f, -0.13f), new(-30, 0, 0)).Paint(isPlain ? dye.Trim : dye.Dark, dye.Glow).Dome(default, new(0.08f, 0.11f, 0.05f), 6));

        b.On(rig, "Head").IsRound = true;
        b.Paint(dye.Skin, dye.Glow).Ball(new(0, 0.1f, 0.08f), new(0.24f, 0.16f, 0.28f), 9, 6);
        b.IsRound = false;
        b.On(rig, "Jaw").Paint(dye.Light, dye.Glow).Box(new(0, 0, 0.14f), new(0.34f, 0.07f, 0.4f), 1.05f, 0.03f);
        // Mouth and forked tongue still belong to Jaw and drop with it when it opens, while the
        // fangs further down hang on Head and stay up.
        b.Paint(Color.Hex("4a1030")).Box(new(0, 0.04f, 0.14f), new(0.3f, 0.03f, 0.36f), 1, 0.01f)
            .Paint(Color.Hex("e84a6a")).Box(new(0, 0.05f, 0.36f), new(0.05f, 0.015f, 0.24f)).Spike(new(0, 0.05f, 0.46f), new(0.07f, 0.07f, 0.58f), 0.025f, 4)
            .Spike(new(0, 0.05f, 0.46f), new(-0.07f, 0.07f, 0.58f), 0.025f, 4);
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
        {
            b.On(rig, "Head").Eye(new(0.15f * way, 0.17f, 0.2f), 0.085f, isPlain ? Color.Hex("e8902a") : dye.Dark, isPlain ? Color.Hex("ffd84a") : dye.Eye, 1.05f, 26, isPlain ? 0.3f : 0.8f);
            b.On(rig, "Head", new(0.15f * way, 0.27f, 0.16f), new(-30, 24 * way, 20 * way)).Paint(dye.Dark, dye.Glow).Box(default, new(0.17f, 0.05f, 0.06f), 0.9f, 0.015f);
            b.On(rig, "Head").Paint(Color.White, 0.2f).Spike(new(0.09f * way, 0.03f, 0.29f), new(0.09f * way, -0.12f, 0.31f), 0.032f, 4);
        }
        // This asks for the asset and not for isKing, since the boss is a king as well and gets no
        // crown here.
        if (asset == CharacterAsset.SnakeChampion) Bats.Crown(b.On(rig, "Head", new(0, 0.23f, -0.02f), new(-6, 0, 6)), 0.16f);
        return dye.Grow(b.On(rig, "Head", new(0, 0.2f, -0.1f), new(-40, 0, 0)), 0.3f);
    }

    /// <summary>
    /// Scales a fixed outline of ten points by size, and its width by wide as well: (0.5, 0.12) at
    /// size 0.8 and wide 1.2 becomes (0.48, 0.096). The right half mirrors the left, so change
    /// points in pairs.
    /// </summary>
    static Vector2[] Rim(float size, float wide)
    {
        Vector2[] rim = [new(-0.14f, -0.4f), new(-0.42f, -0.14f), new(-0.5f, 0.12f), new(-0.38f, 0.36f), new(-0.14f, 0.48f), new(0.14f, 0.48f), new(0.38f, 0.36f), new(0.5f, 0.12f), new(0.42f, -0.14f), new(0.14f, -0.4f)];
        return [.. rim.Select(point => point * size * new Vector2(wide, 1))];
    }

    static void Write(Moves m)
    {
        var stance = Pose.Rest.Spine(2).Look(-12).Jaw(8);
        // The look runs against the spine in all three angles, so the head stays nearly level and
        // facing ahead while the body sways. Max keeps the jaw at 4 for half of each wave and lets
        // it open up to 10 in the other.
        m.Loop("Idle", 1.8f, t => stance.Hips(0.03f * Gait.Sin(t), 0).Spine(2 + 6 * Gait.Cos(2 * t), 10 * Gait.Sin(t), 14 * Gait.Sin(t)).Look(-14 - 5 * Gait.Cos(2 * t), -8 * Gait.Sin(t), -14 * Gait.Sin(t)).Jaw(4 + 6 * MathF.Max(0, Gait.Sin(2 * t))).Tail(4, 16 * Gait.Sin(t)));
        // Spine 34 and look -34 cancel out: the body leans in but the head stays level. The loop
        // below keeps that balance with 30 and -30.
        var spitting = stance.Spine(34).Look(-34).Jaw(42);
        m.Loop("BeamLoop", 0.36f, (0, spitting), (0.5f, spitting.Spine(30, 4).Look(-30, -4).Jaw(50)));
        // At 0.8 down, the head's rest height falls from 1.08 to about 0.28, and the bent spine
        // takes it lower still.
        m.Loop("Burrowed", 0.6f, t => stance.Hips(0, -0.8f + 0.05f * Gait.Sin(2 * t)).Spine(30, 8 * Gait.Sin(t), 16 * Gait.Sin(t)).Look(-44, 0, -10 * Gait.Sin(t)).Tail(0, 30 * Gait.Sin(t)));
        m.Once("AttackRanged", 0.65f, Phrases.Landing(0.45f, 0.56f,
            (0, stance),
            (0.32f, stance.Hips(0, 0, -0.08f).Spine(-44).Look(20).Squash(0.04f)),
            (0.45f, stance.Spine(52).Look(-46).Jaw(50)),
            (0.6f, stance.Spine(44).Look(-40).Jaw(30)),
            (1, stance)));
        // The jaw shuts between 0.42 and 0.5 while the body is still stretched out, so the bite
        // closes at full reach.
        m.Once("AttackMelee", 0.7f, Phrases.Landing(0.42f, 0.68f,
            (0, stance),
            (0.3f, stance.Hips(0, -0.04f, -0.1f).Spine(-54, 8).Look(30).Jaw(40)),
            (0.42f, stance.Hips(0, -0.06f, 0.2f).Spine(96).Look(-74).Jaw(46)),
            (0.5f, stance.Hips(0, -0.06f, 0.18f).Spine(94).Look(-60).Jaw(0)),
            (0.72f, stance.Spine(30).Look(-20)),
            (1, stance)));
        // Ends 1.7 down, where DigOut begins. Keep the two depths equal, and deep enough to hide
        // the hood, because the spine does not match between the clips.
        m.Once("DigIn", 0.6f,
            (0, stance),
            (0.3f, stance.Hips(0, 0.14f).Squash(-0.08f).Spine(-24).Look(14)),
            (0.55f, stance.Hips(0, -0.4f).Spine(70).Look(20).Tail(30)),
            (1, stance.Hips(0, -1.7f).Spine(40).Look(10).Tail(40)));
        m.Once("DigOut", 0.6f,
            (0, stance.Hips(0, -1.7f)),
            (0.4f, stance.Hips(0, 0.2f).Squash(-0.14f).Spine(-16).Look(10).Jaw(46)),
            (0.62f, stance.Squash(0.1f).Spine(26).Look(-20).Jaw(30)),
            (1, stance));
        // The angle only rises after the wind-up, from -50 to 360. The last key is 360 and not 0,
        // so the snake completes the circle instead of turning back.
        m.Once("TailAll", 0.8f,
            (0, stance),
            (0.3f, stance.Turned(0, -50).Spine(20, -20).Tail(24, -30)),
            (0.55f, stance.Turned(0, 170).Spine(16, 30).Tail(6, 40)),
            (0.75f, stance.Turned(0, 330).Spine(10, 20).Tail(4, 20)),
            (1, stance.Turned(0, 360)));
    }
}
