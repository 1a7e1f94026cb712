/*
 * Shapes trousers and footwear directly on the hero's rig, into the mesh builder of the given
 * Tailor. Cut picks a trouser colour and a pattern by kind, lays the hips, then for each side lays
 * a leg and lets the pattern add its boot over it. The patterns share Shaft, Ring, Foot and Sign,
 * and add boxes, bars and plates of their own. Heights are measured from the joint they are placed
 * on, the lower leg's or the ankle's, so the ground lies at -Ankle under a foot. Calls to On move
 * the builder, and what follows stays in that place until the next move.
 */
namespace View;

/// <summary>What covers hips, legs and feet, in place of the hero's own trousers and boots.</summary>
static class Boots
{
    static Rig Rig => HeroBody.Rig;

    /// <summary>How high the ankle is above the ground.</summary>
    static float Ankle => Rig.PlaceOf("Foot_Right_001").Y;

    /// <summary>
    /// The kind is looked up before anything is painted, so an unknown one throws and leaves the
    /// builder untouched. A new pattern needs an entry here and a method with the same four
    /// parameters.
    /// </summary>
    public static void Cut(string kind, Tailor t)
    {
        (Color, Action<Tailor, MeshBuilder, int, string>) pattern = kind switch
        {
            "boots-leather" => (t.Second.Shade(-0.12f), Leather),
            "boots-sandals" => (t.Second, Sandals),
            "boots-greaves" => (t.Second.Shade(-0.1f), Greaves),
            "boots-wellies" => (t.Second.Shade(0.06f), Wellies),
            "boots-hooves" => (t.Main, Hooves),
            "boots-trousers" => (t.Second.Shade(-0.1f), Patched),
            "boots-clogs" => (t.Second, Clogs),
            "boots-shoes" => (t.Second, Shoes),
            "boots-snowshoes" => (t.Second.Shade(-0.1f), Snowshoes),
            "boots-sabatons" => (t.Second.Shade(-0.05f), Sabatons),
            "boots-stompers" => (t.Second.Shade(-0.15f), Stompers),
            "boots-flippers" => (t.Second, Flippers),
            _ => throw new KeyNotFoundException($"Nobody makes \"{kind}\" for the feet."),
        };
        var (trousers, cut) = pattern;
        var b = t.B;
        b.IsOpen = true;
        b.Paint(trousers).Tube(Rig, 8, ("Hip", new(0, -0.1f, 0), 0.2f, 0.86f), ("Hip", new(0, -0.03f, 0), 0.255f, 0.86f), ("Hip", new(0, 0.05f, 0), 0.25f, 0.86f));
        b.Pair((way, side) =>
        {
            // The trouser leg ends 0.13 below the lower leg's joint at a radius of 0.105. A
            // pattern has to be wider than that there, or the cloth would show through it.
            b.Paint(trousers).Tube(Rig, 6, ($"Leg_{side}_001", new(-0.01f * way, 0, 0), 0.135f), ($"Leg_{side}_002", new(0, 0.03f, 0), 0.125f), ($"Leg_{side}_002", new(0, -0.13f, 0), 0.105f));
            cut(t, b, way, side);
        });
    }

    /// <summary>The shaft of a boot: its upper rim below the knee, and how wide it is there and at the ankle.</summary>
    static void Shaft(MeshBuilder b, Color color, string side, float top = -0.07f, float upper = 0.135f, float lower = 0.115f) => b.Paint(color).Tube(Rig, 7,
        ($"Leg_{side}_002", new(0, top, 0), upper), ($"Leg_{side}_002", new(0, (top - 0.2f) / 2, 0), (upper + lower) / 2), ($"Foot_{side}_001", new(0, 0, 0), lower));

    /// <summary>
    /// Here y is the upper edge and height runs downwards from it; the lower edge is 3% narrower,
    /// to follow the leg.
    /// </summary>
    static void Ring(MeshBuilder b, Color color, string side, float y, float height, float radius) =>
        b.Paint(color).Tube(Rig, 7, ($"Leg_{side}_002", new(0, y, 0), radius), ($"Leg_{side}_002", new(0, y - height, 0), radius * 0.97f));

    static void Foot(MeshBuilder b, Color color, Color sole, string side, float length = 0.36f, float toe = 0.84f, float edge = 0.035f)
    {
        // The box is as high as the ankle but raised by 0.035, so it ends that far above the
        // ground and leaves room for the sole. Its centre lies forward by 16% of the length, so
        // the toe reaches further than the heel.
        b.On(Rig, $"Foot_{side}_001").Paint(color).Box(new(0, 0.035f - Ankle / 2, length * 0.16f), new(0.235f, Ankle, length), toe, edge);
        // Half of 0.05 is 0.025, so the sole stands exactly on the ground. It reaches 0.015 into
        // the upper and is wider, which hides the seam.
        b.Paint(sole).Box(new(0, 0.025f - Ankle, length * 0.16f + 0.005f), new(0.255f, 0.05f, length + 0.035f));
    }

    static void Sign(Tailor t, int way, string side, float width = 0.128f)
    {
        // Way sets it on the outer side and turns it outwards. The width must be a little more
        // than the shaft's radius at this height, about 0.125 for the default, or the sign sinks
        // in.
        t.B.On(Rig, $"Leg_{side}_002", new(width * way, -0.13f, 0.01f), new(0, 84 * way, 0));
        t.Sign(default, 0.12f);
    }

    static void Leather(Tailor t, MeshBuilder b, int way, string side)
    {
        // With the defaults the shaft narrows from 0.135 at -0.07, through 0.125 at -0.135, to
        // 0.115 at the ankle.
        Shaft(b, t.Main, side);
        // The cuff runs from -0.045 to -0.1 and so wraps the shaft's open rim at -0.07.
        Ring(b, t.Trim, side, -0.045f, 0.055f, 0.152f);
        Foot(b, t.Main.Shade(-0.05f), t.Second, side);
        Sign(t, way, side);
    }

    static void Sandals(Tailor t, MeshBuilder b, int way, string side)
    {
        // Three straps, 0.03 high with gaps of 0.03, each a little narrower than the one above, as
        // the leg is.
        Ring(b, t.Main, side, -0.05f, 0.03f, 0.125f);
        Ring(b, t.Main, side, -0.11f, 0.03f, 0.122f);
        Ring(b, t.Main, side, -0.17f, 0.03f, 0.118f);
        // The stud sits at the lower edge of the first strap, and its 0.125 forward is that
        // strap's radius.
        b.On(Rig, $"Leg_{side}_002", new(0, -0.08f, 0.125f)).Paint(t.Trim).Ball(default, new(0.035f, 0.035f, 0.025f), 6, 3);
        Foot(b, t.Second.Shade(0.08f), t.Main, side, 0.33f);
        // Wider than the foot's 0.235, so that the strap stands out at both sides.
        b.On(Rig, $"Foot_{side}_001", new(0, 0.04f - Ankle / 2, 0.1f)).Paint(t.Main).Box(default, new(0.25f, Ankle * 0.9f, 0.06f), 0.86f);
    }

    static void Greaves(Tailor t, MeshBuilder b, int way, string side)
    {
        Shaft(b, t.Main, side, -0.04f, 0.135f, 0.118f);
        Ring(b, t.Trim, side, -0.16f, 0.03f, 0.13f);
        // A plate over the knee.
        b.On(Rig, $"Leg_{side}_002", new(0, 0, 0.1f), new(-8, 0, 0)).Paint(t.Trim).Plate(0.08f, 0.03f, new(-0.11f, 0.02f), new(0, 0.12f), new(0.11f, 0.02f), new(0, -0.1f));
        Foot(b, t.Main.Shade(-0.05f), t.Second, side);
        Sign(t, way, side);
    }

    static void Wellies(Tailor t, MeshBuilder b, int way, string side)
    {
        // This shaft starts at the joint itself and is wider, which is why the sign below is set
        // out to 0.14.
        Shaft(b, t.Main, side, 0, 0.155f, 0.125f);
        Ring(b, t.Trim, side, 0.015f, 0.035f, 0.165f);
        Foot(b, t.Main, t.Second, side, 0.37f, 0.9f);
        Sign(t, way, side, 0.14f);
    }

    static void Hooves(Tailor t, MeshBuilder b, int way, string side)
    {
        // No Foot is called here: the leg widens to 0.15 at the ankle and runs into the hoof.
        b.Paint(t.Main.Shade(0.05f)).Tube(Rig, 7, ($"Leg_{side}_002", new(0, 0.02f, 0), 0.13f), ($"Leg_{side}_002", new(0, -0.1f, 0), 0.12f), ($"Foot_{side}_001", new(0, 0, 0), 0.15f));
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 6);
            // Six tufts, 60 degrees apart, start above the ankle and spread outwards and down to a
            // point. The first has sine 0 and cosine 1, so it points forward.
            b.On(Rig, $"Foot_{side}_001").Paint(t.Trim).Bar(new(sin * 0.11f, 0.06f, cos * 0.11f), new(sin * 0.2f, -0.04f, cos * 0.2f), 0.05f, 0, 4);
        }
        // The hoof is widest on the ground, 0.19, and narrows to 0.13 just above the ankle.
        b.On(Rig, $"Foot_{side}_001", new(0, 0, 0.03f)).Paint(t.Second).Lathe(7, (0.19f, -Ankle), (0.13f, 0.02f));
    }

    /// <summary>Soft, too wide, turned down, and mended on each side in another place.</summary>
    static void Patched(Tailor t, MeshBuilder b, int way, string side)
    {
        Shaft(b, t.Main, side, -0.03f, 0.155f, 0.13f);
        // At 0.172 against the shaft's 0.155 it stands clear of the leg, as cloth folded over
        // does.
        Ring(b, t.Second, side, 0, 0.08f, 0.172f);
        Foot(b, t.Main.Shade(-0.05f), t.Second, side);
        // Both places lie on the front of the shin, one of them 0.03 lower.
        var place = way > 0 ? new Vector3(0.04f, -0.17f, 0.135f) : new(-0.04f, -0.14f, 0.14f);
        b.On(Rig, $"Leg_{side}_002", place, new(0, 16 * way, 8)).Paint(t.Trim).Box(default, new(0.1f, 0.09f, 0.03f), 1, 0.008f);
    }

    static void Clogs(Tailor t, MeshBuilder b, int way, string side)
    {
        Ring(b, t.Trim, side, -0.12f, 0.05f, 0.118f);
        // Hollowed from one block, with a toe that turns up.
        b.On(Rig, $"Foot_{side}_001", new(0, -Ankle / 2, 0), new(90, 0, 0)).Paint(t.Main).Lathe(8, (0.07f, -0.17f), (0.125f, -0.12f), (0.135f, 0.08f), (0.1f, 0.2f));
        // The tip starts inside the block, which ends at 0.2, and rises by 0.06 while it thins
        // from 0.105 to 0.02.
        b.On(Rig, $"Foot_{side}_001", new(0, -Ankle / 2, 0)).Paint(t.Main.Shade(0.06f)).Bar(new(0, 0, 0.18f), new(0, 0.06f, 0.33f), 0.105f, 0.02f, 8);
        // Back to the ankle without any turn, since the two blocks below are measured from the
        // ground.
        b.On(Rig, $"Foot_{side}_001");
        b.Paint(t.Main.Shade(-0.2f)).Box(new(0, 0.025f - Ankle, 0.15f), new(0.2f, 0.05f, 0.13f)).Box(new(0, 0.025f - Ankle, -0.08f), new(0.18f, 0.05f, 0.1f));
    }

    static void Shoes(Tailor t, MeshBuilder b, int way, string side)
    {
        // It runs from -0.1 to -0.19 and so covers the end of the trouser leg at -0.13.
        Ring(b, t.Trim, side, -0.1f, 0.09f, 0.112f);
        Foot(b, t.Main, t.Second, side, 0.35f);
        b.On(Rig, $"Foot_{side}_001", new(0, 0.045f, 0.15f)).Paint(t.Trim).Box(default, new(0.12f, 0.05f, 0.09f), 0.9f, 0.01f);
    }

    static void Snowshoes(Tailor t, MeshBuilder b, int way, string side)
    {
        Shaft(b, t.Main, side);
        // The middle swells to 0.165 right by the shaft's rim at -0.07 and hides it.
        b.Paint(t.Trim).Tube(Rig, 8, ($"Leg_{side}_002", new(0, -0.02f, 0), 0.12f), ($"Leg_{side}_002", new(0, -0.06f, 0), 0.165f), ($"Leg_{side}_002", new(0, -0.11f, 0), 0.13f));
        Foot(b, t.Main.Shade(-0.05f), t.Main.Shade(-0.2f), side, 0.33f, edge: 0);
        // A racket of bent wood.
        b.On(Rig, $"Foot_{side}_001", new(0.01f * way, 0.02f - Ankle, 0.06f)).Paint(t.Second);
        Vector3[] ring = [new(0.15f, 0, -0.2f), new(0.17f, 0, 0.16f), new(0, 0.04f, 0.34f), new(-0.17f, 0, 0.16f), new(-0.15f, 0, -0.2f), new(0, 0, -0.34f)];
        // The remainder joins the last point to the first, so the frame closes. Points must stay
        // in order around the foot.
        for (var i = 0; i < ring.Length; i++) b.Bar(ring[i], ring[(i + 1) % ring.Length], 0.024f, 0.024f, 4);
    }

    static void Sabatons(Tailor t, MeshBuilder b, int way, string side)
    {
        Shaft(b, t.Main, side, -0.05f, 0.13f, 0.12f);
        // The guard flares upwards, from 0.135 below the knee to 0.18 above it.
        b.Paint(t.Trim).Tube(Rig, 7, ($"Leg_{side}_002", new(0, 0.03f, 0), 0.18f), ($"Leg_{side}_002", new(0, -0.07f, 0), 0.135f));
        b.On(Rig, $"Foot_{side}_001").Paint(t.Main.Shade(-0.04f)).Box(new(0, 0.03f - Ankle / 2, 0), new(0.24f, Ankle, 0.24f), 0.88f, 0.02f);
        // Toes of overlapping plates that end in a point.
        b.At(Rig.PlaceOf($"Foot_{side}_001") + new Vector3(0, 0.015f - Ankle, 0.1f), default, new Vector3(1, 0.72f, 1)).Bar(new(0, 0.1f, 0), new(0, 0.05f, 0.34f), 0.135f, 0.01f, 6);
        // This band covers the joint where the box ends, at 0.12, and the pointed toe begins, at
        // 0.1.
        b.On(Rig, $"Foot_{side}_001", new(0, 0.01f - Ankle / 2, 0.13f)).Paint(t.Second).Box(default, new(0.23f, Ankle * 0.85f, 0.03f), 0.85f);
        Sign(t, way, side);
    }

    static void Stompers(Tailor t, MeshBuilder b, int way, string side)
    {
        Shaft(b, t.Main, side, -0.04f, 0.14f, 0.14f);
        Ring(b, t.Second, side, -0.02f, 0.05f, 0.16f);
        b.On(Rig, $"Foot_{side}_001", new(0, 0, 0.04f)).Paint(t.Second).Box(new(0, 0.05f - Ankle / 2, 0), new(0.31f, Ankle * 0.9f, 0.4f), 0.88f, 0.03f);
        // Still in the place set above, 0.04 forward. Half its height is 0.03, so it stands on the
        // ground.
        b.Paint(t.Main).Box(new(0, 0.03f - Ankle, 0), new(0.34f, 0.06f, 0.46f));
        // Studs on the outer side only. At 0.15 they are half sunk into a box that is 0.155 wide
        // to each side; the 0.5 lets them glow.
        foreach (var z in new[] { -0.11f, 0, 0.11f }) b.Paint(t.Trim, 0.5f).Ball(new(0.15f * way, 0.04f - Ankle / 2, z), new(0.022f, 0.026f, 0.026f), 4, 3);
    }

    static void Flippers(Tailor t, MeshBuilder b, int way, string side)
    {
        Shaft(b, t.Main.Shade(-0.05f), side);
        Ring(b, t.Trim, side, -0.045f, 0.05f, 0.145f);
        b.On(Rig, $"Foot_{side}_001").Paint(t.Main.Shade(-0.05f)).Box(new(0, 0.02f - Ankle / 2, 0), new(0.21f, Ankle, 0.26f), 0.85f, 0.02f);
        // Turned by 84 degrees, the plate lies almost flat along the ground, and way points the
        // toes outwards.
        b.On(Rig, $"Foot_{side}_001", new(0, 0.045f - Ankle, 0.08f), new(84, 8 * way, 0)).Paint(t.Main);
        // The outline goes round from heel to heel: four tips between 0.33 and 0.41, with three
        // notches between them that make the webbed edge. It isn't mirrored; only the turn above
        // differs between the feet.
        b.Plate(0.05f, 0.02f, new(-0.09f, 0), new(-0.19f, 0.34f), new(-0.1f, 0.3f), new(-0.05f, 0.41f), new(0.02f, 0.33f), new(0.08f, 0.41f), new(0.12f, 0.3f), new(0.2f, 0.33f), new(0.09f, 0));
    }
}
