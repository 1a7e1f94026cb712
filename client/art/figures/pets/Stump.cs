/*
 * Draws and animates a walking tree stump, either in bark with two leaves or in wax with a flame.
 * Trunk and head are one tube over Hip, MiddleBack and Head, so there is no neck and the face sits
 * on the front of the trunk. Find calls Carve for the shared shape and then Leaves or Flame for
 * what grows on top. The sprout bones form a chain of Part.Ears, so Ears in Write sways the leaves
 * or the flame.
 */
namespace View;

/// <summary>Stumpy: cut down once, cheerful ever since.</summary>
static class Stump
{
    static readonly Body s_body = Body
        .Biped(0.36f, 0.62f, 0.72f, 1.12f, 1.2f, rig => rig.Bone("Eyes", "Head", new(0, 0.17f, 0)).Bone("Jaw", "Head", new(0, 0, 0.28f)).Bone("Sprout_1", "Head", new(0.08f, 0.42f, -0.04f)).Bone("Sprout_2", "Sprout_1", new(0.01f, 0.13f, 0))) with
    {
        Step = 1, Chains = [new(Part.Ears, 0.05f, "Sprout_1", "Sprout_2")],
    };
    /// <summary>
    /// Only a guide for placing eyes and blush; it is never carved itself. Its 0.31 in X and Z
    /// matches the trunk's ring at the Head bone, so the features land on the bark. Change one
    /// together with the other.
    /// </summary>
    static readonly Globe s_face = new(s_body.Rig, "Head", new(0, 0.12f, 0), new(0.31f, 0.4f, 0.31f));
    static readonly Moves s_moves = new(s_body, Write);

    [FigureFamily]
    static Figure? Find(CharacterAsset asset) => asset switch
    {
        CharacterAsset.PetStumpy => new(s_body, b => Leaves(Carve(b, "a3683a", "6b4228", "f0c084")), s_moves),
        CharacterAsset.PetStumpy_Waxy => new(s_body, b => Flame(Carve(b, "f6edd6", "d9c6a0", "fffaf0", 0.12f)), s_moves),
        _ => null,
    };

    /// <summary>
    /// Takes the colours as hex strings. They dress the whole figure but for eyes, blush and mouth,
    /// which look the same in bark and wax.
    /// </summary>
    static MeshBuilder Carve(MeshBuilder b, string bark, string deep, string wood, float glow = 0)
    {
        var rig = s_body.Rig;
        Color skin = Color.Hex(bark), dark = Color.Hex(deep), light = Color.Hex(wood);
        // Glow also decides the surface: the wax figure passes 0.12 and gets a round trunk, the
        // bark one leaves it at 0 and does not.
        b.IsRound = glow > 0;
        b.Paint(skin, glow).Tube(rig, 11,
            ("Hip", new(0, -0.12f, 0), 0.42f),
            ("Hip", new(0, 0.02f, 0), 0.345f),
            ("MiddleBack", new(0, 0, 0), 0.31f),
            ("Head", new(0, 0.04f, 0), 0.31f),
            ("Head", new(0, 0.36f, 0), 0.335f),
            ("Head", new(0, 0.4f, 0), 0.32f));
        b.IsRound = false;
        // The cut face is a stack of three rings. Each is narrower than the last and ends 0.006
        // higher, at 0.012, 0.018 and 0.024, so the darker one shows between two light ones.
        b.On(rig, "Head", new(0, 0.4f, 0)).Paint(light, glow).Lathe(11, (0.285f, -0.01f), (0.28f, 0.012f)).Paint(light.Shade(-0.2f)).Lathe(10, (0.19f, 0.01f), (0.19f, 0.018f))
            .Paint(light, glow).Lathe(10, (0.14f, 0.015f), (0.14f, 0.024f));
        // Roots, wide as a skirt.
        for (var i = 0; i < 8; i++)
        {
            // The half step puts the roots at 22.5, 67.5 degrees and so on, which leaves a gap
            // straight in front. With eight of them the two shades still alternate where the
            // circle closes.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 8);
            b.On(rig, "Hip", new(0, -0.1f, 0)).Paint(i % 2 == 0 ? skin : skin.Shade(-0.12f), glow).Spike(new(sin * 0.26f, 0.08f, cos * 0.26f), new(sin * 0.54f, -0.12f, cos * 0.54f), 0.13f, 5);
        }
        s_face.Eyes(b, 24, 9, 0.105f, inward: 0.12f);
        s_face.Blush(b, 46, -5, 0.055f, Color.Hex("ff9a7a"));
        // The second plate lies wholly inside the outline of the first, as a tongue in a mouth.
        // Both hang on Jaw and move as one.
        b.On(rig, "Jaw", new(0, 0.04f, 0.015f), new(-6, 0, 0))
            .Paint(Color.Hex("4a1a20")).Plate(0.07f, 0.01f, new(-0.1f, 0.03f), new(0.1f, 0.03f), new(0.07f, -0.06f), new(-0.07f, -0.06f))
            .Paint(Color.Hex("f0607a")).Plate(0.085f, 0.01f, new(-0.045f, -0.02f), new(0.045f, -0.02f), new(0.04f, -0.055f), new(-0.04f, -0.055f));
        return b.Pair((way, side) =>
        {
            b.Paint(dark, glow).Tube(rig, 5, ($"Arm_{side}_001", new(-0.06f * way, 0, 0), 0.07f), ($"Arm_{side}_002", 0.06f), ($"Hand_{side}_001", new(0, -0.05f, 0), 0.045f));
            // The three twigs all start from the hand's point. X is multiplied by way, so the left
            // hand mirrors the right.
            b.On(rig, $"Hand_{side}_001", new(0, -0.03f, 0)).Spike(default, new(0.1f * way, -0.13f, 0.02f), 0.04f, 4).Spike(default, new(-0.04f * way, -0.16f, 0.05f), 0.04f, 4).Spike(default, new(0.01f * way, -0.12f, -0.08f), 0.035f, 4);
            b.Paint(skin.Shade(-0.1f), glow).Tube(rig, 6, ($"Leg_{side}_001", 0.15f), ($"Foot_{side}_001", 0.13f)).On(rig, $"Foot_{side}_001", new(0, -0.05f, 0.05f)).Ball(default, new(0.14f, 0.07f, 0.18f), 7, 4);
        });
    }

    static MeshBuilder Leaves(MeshBuilder b)
    {
        Color green = Color.Hex("6cc84a");
        // The stalk ends at (0.01, 0.13, 0), the offset of Sprout_2 from Sprout_1, so the leaves
        // below grow from its tip.
        b.On(s_body.Rig, "Sprout_1").Paint(green.Shade(-0.2f)).Bar(new(0, -0.02f, 0), new(0.01f, 0.13f, 0), 0.026f, 0.02f, 5);
        // One outline serves both leaves. Size shrinks the second, from 0.34 long to 0.29, and
        // turn leans them to opposite sides.
        foreach (var (turn, size) in (ReadOnlySpan<(float, float)>)[(-62, 1), (50, 0.86f)])
            b.On(s_body.Rig, "Sprout_2", default, new(-24, 0, turn))
                .Paint(green.Shade(turn < 0 ? 0.08f : 0))
                .Plate(0.05f, 0.03f, new(0, -0.02f), new(-0.11f * size, 0.11f * size), new(-0.08f * size, 0.23f * size), new(0, 0.34f * size), new(0.08f * size, 0.23f * size), new(0.11f * size, 0.11f * size));
        return b;
    }

    static MeshBuilder Flame(MeshBuilder b)
    {
        // Wax that ran over the rim.
        foreach (var (turn, deep) in (ReadOnlySpan<(float, float)>)[(-58, 0.22f), (0, 0.1f), (66, 0.16f), (96, 0.26f), (150, 0.2f), (-130, 0.26f)])
        {
            // Turn is in degrees from the front. The drip at 0 is the shortest and ends at 0.4 -
            // 0.1 = 0.3, well above the eyes, while those at the sides run down to 0.14. Each gets
            // a ball at its end as a drop.
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            b.On(s_body.Rig, "Head", new(sin * 0.315f, 0.4f, cos * 0.315f))
                .Paint(Color.Hex("fffaf0"), 0.2f).Bar(default, new(0, -deep, 0), 0.06f, 0.05f, 5).Ball(new(0, -deep, 0), new(0.055f, 0.06f, 0.055f), 6, 4);
        }
        b.On(s_body.Rig, "Head", new(0, 0.41f, 0)).Paint(Globe.Ink).Bar(default, new(0, 0.1f, 0), 0.022f, 0.022f, 4);
        // The offset takes back the sprout's own place beside the middle: (0.08, 0.42, -0.04) plus
        // (-0.08, 0.06, 0.04) is (0, 0.48, 0). That is over the wick, which reaches from 0.41 to
        // 0.51. Move the bone and this has to move against it.
        b.On(s_body.Rig, "Sprout_1", new(-0.08f, 0.06f, 0.04f)).Paint(Color.Hex("ff7a1f"), 0.9f).Lathe(7, (0, -0.02f), (0.1f, 0.07f), (0.085f, 0.15f), (0.035f, 0.27f), (0, 0.37f));
        // Pushed 0.045 forward, so the bright core breaks through the front of the flame, while
        // its back stays hidden inside.
        return b.Paint(Color.Hex("ffe066"), 1).Ball(new(0, 0.08f, 0.045f), new(0.062f, 0.1f, 0.07f), 7, 5);
    }

    static void Write(Moves m)
    {
        // Starting pose for the keyed moves; Run and Cheer are worked out from Pose.Rest.
        var stance = Pose.Rest.Hands(66, -34, 0.95f).AimRight(60, 10);
        // Grows a little, sways in a wind that only he feels, and waves to somebody.
        m.Loop("Idle", 3,
            (0, stance),
            (0.14f, stance.Spine(0, 0, 7).Look(0, 0, 7).Ears(0, 0, -14)),
            (0.3f, stance.Spine(0, 0, -7).Look(0, 0, -7).Ears(0, 0, 14)),
            (0.42f, stance.Squash(0.05f)),
            (0.5f, stance.Squash(-0.05f).Look(-8, 16).Right(60, 56, 1)),
            (0.55f, stance.Squash(-0.03f).Look(-8, 18).Right(84, 56, 1)),
            (0.6f, stance.Look(-8, 18).Right(56, 60, 1)),
            (0.65f, stance.Look(-8, 18).Right(84, 56, 1)),
            (0.8f, stance.Squash(0.03f)));
        m.Loop("Run", 0.44f, t =>
        {
            // From one root to the other, like a chest that somebody moves.
            var (rock, up) = (Gait.Sin(t), MathF.Abs(Gait.Cos(t)));
            // The two feet walk half a turn apart. Up is 0 when rock is at 1 or -1, so he stands
            // on one root while he leans furthest and hops as he passes the middle. The spine
            // gives back 6 of the 11 degrees that the hips roll, which keeps the head from
            // swinging too far.
            return Gait.Walk(Gait.Walk(Pose.Rest, t, 0, 0.12f, 0.12f), t + 0.5f, 1, 0.12f, 0.12f)
                .At(0, 0.07f * up).Squash(0.06f - 0.1f * up).HipTurn(7, -16 * Gait.Cos(t), -11 * rock).Spine(3, 8 * Gait.Cos(t), 6 * rock).Look(-8).Right(76, 10 + 26 * rock, 1).Left(76, 10 - 26 * rock, 1).Ears(-26 + 12 * up);
        });
        m.Loop("Cheer", 0.9f, t =>
        {
            // Two hops in one turn of the sine. The squash goes from 0.18 on the floor to -0.16 at
            // the top, a wider range than the other pets have in their Cheer.
            var up = MathF.Abs(Gait.Sin(t));
            return Pose.Rest.At(0, 0.34f * up).Squash(0.18f - 0.34f * up).Spine(0, 20 * Gait.Sin(t)).Look(-12).Hands(66, 60 + 20 * up, 1).Ears(30 - 60 * up).Jaw(10 * up).FootRight(0.03f, 0.06f * up, 0).FootLeft(0.03f, 0.06f * up, 0);
        });
        // Falls on people. It is what trees do.
        m.Once("Attack", 0.55f,
            (0, stance),
            (0.26f, stance.HipTurn(-16).Spine(-16).Hands(80, 50, 1).Squash(0.05f)),
            (0.36f, stance.At(0, 0.22f, 0.05f).HipTurn(-8).Squash(-0.08f).Hands(80, 80, 1)),
            (0.48f, stance.At(0, 0, 0.16f).HipTurn(40).Spine(30).Look(-20).Hands(110, 20, 1).Ears(50)),
            (0.56f, stance.At(0, 0, 0.16f).HipTurn(34).Spine(26).Squash(0.1f).Hands(100, 0, 1).Ears(-30)),
            (0.74f, stance.At(0, 0.04f, 0.06f).HipTurn(-6)),
            (1, stance));
        // Turns back to 60, then whirls through -420 to -720. That is two whole turns, so he faces
        // front again, and the last key must keep the -720: a plain stance there would spin him
        // all the way back.
        m.Once("Attack2", 0.55f,
            (0, stance),
            (0.24f, stance.Turned(0, 60).Squash(0.1f).Hands(40, -30, 0.7f)),
            (0.48f, stance.At(0, 0.08f, 0.14f).Turned(0, -420).Hands(88, 4, 1).Squash(-0.06f)),
            (0.7f, stance.Turned(0, -720).Hands(88, 0, 1).Squash(0.06f)),
            (0.82f, stance.Turned(0, -720).HipTurn(0, 0, 10).Look(0, 0, 14).Shut(0.5f)),
            (1, stance.Turned(0, -720)));
        // Grows out of the floor, leaf first.
        m.Once("Intro", 1.25f,
            (0, stance.At(0, -1.15f)),
            (0.14f, stance.At(0, -0.82f).Ears(0, 0, 30)),
            (0.22f, stance.At(0, -0.82f).Ears(0, 0, -30)),
            (0.3f, stance.At(0, -0.9f)),
            (0.48f, stance.At(0, 0.3f).Squash(-0.3f).Hands(40, 80, 1).Ears(30)),
            (0.58f, stance.Squash(0.3f).Hands(80, -20, 1).Ears(-40)),
            (0.68f, stance.Squash(-0.1f)),
            (0.8f, stance.Squash(0.03f).Hands(76, 50, 1).Look(-14).Shut(0.9f)),
            (0.9f, stance.Hands(66, 60, 1).Look(-14)),
            (1, stance));
        // Written by hand, where the other pets leave it to Fall. He rocks to 8 and -6, tips over
        // sideways like a log, bounces from -88 up to -82 and settles at -90. It ends lying down
        // with the eyes shut and not in the stance, so it uses Hold.
        m.Hold("Death", 1,
            (0, stance),
            (0.2f, stance.HipTurn(0, 0, 8).Hands(84, 40, 1).Shut(-0.2f)),
            (0.3f, stance.HipTurn(0, 0, -6).Hands(84, 40, 1).Shut(-0.2f)),
            (0.56f, stance.At(0, 0.2f, 0).Turned(0, 0, -88).Hands(84, 20, 1)),
            (0.66f, stance.At(0, 0.3f, 0).Turned(0, 0, -82)),
            (0.78f, stance.At(0, 0.2f, 0).Turned(0, 0, -90).Ears(0, 0, 30)),
            (1, stance.At(0, 0.2f, 0).Turned(0, 0, -90).Shut(1)));
    }
}
