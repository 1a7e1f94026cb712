/*
 * Builds the meshes of handheld weapons and gear out of simple solids, tinted by the Dye of
 * whoever carries them. Each public method gives Make a name and a carving function, and Make
 * passes both on to Figures.Skin. The carving function adds solids to a MeshBuilder and returns
 * it. Paint and At stay in force on that builder until the next such call, so the order within a
 * chain decides the colour and place of all that follows. Heights run along y; Lathe takes pairs
 * of radius and height.
 */
namespace View;

/// <summary>What monsters hold: upright, the grip at the origin.</summary>
static class Tools
{
    /// <summary>
    /// Fixed colours, whatever the dye. Only iron is also a base for mixing: Metal keeps two fifths
    /// of it and takes three fifths from the dye's light, unless the element is NONE.
    /// </summary>
    static readonly Color s_wood = Color.Hex("8a5a34"), s_iron = Color.Hex("aab4c8"), s_dark = Color.Hex("4a4258"), s_gold = Color.Hex("f2b632"), s_bone = Color.Hex("f0e6cc");

    /// <summary>
    /// Element and packed skin colour become part of the name, so the same tool in another element
    /// or skin goes by another name. Two dyes that agree in both give the same one.
    /// </summary>
    static Mesh Make(string name, Dye dye, Func<MeshBuilder, MeshBuilder> carve) => Figures.Skin($"{name} {dye.Element} {dye.Skin.Packed}", carve);

    /// <summary>Metal of a creature's element shines in its colour.</summary>
    static Color Metal(Dye dye) => dye.Element == GameLogic.ElementType.NONE ? s_iron : Color.Lerp(s_iron, dye.Light, 0.6f);

    /// <summary>
    /// Goes back to the plain frame first, so low and high are heights measured from the grip. The
    /// top is 85 % as wide as the bottom, and the wood colour stays on until the caller paints
    /// anew.
    /// </summary>
    static MeshBuilder Shaft(MeshBuilder b, float low, float high, float width = 0.035f) => b.At(default).Paint(s_wood).Bar(new(0, low, 0), new(0, high, 0), width, width * 0.85f, 5);

    public static Mesh Club(Dye dye) => Make("Club", dye, b =>
    {
        b.Paint(s_wood).Lathe(6, (0.045f, -0.1f), (0.05f, 0.15f), (0.12f, 0.45f), (0.13f, 0.6f), (0.07f, 0.7f));
        b.Paint(Metal(dye));
        for (var i = 0; i < 5; i++)
        {
            // A step of 2.4 radians is about 137.5 degrees, so the five spikes wind around the
            // head at roughly 0, 138, 275, 53 and 190 degrees and none stands above another. They
            // start at radius 0.08, inside the wood, which leaves no gap at their roots.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            b.Spike(new Vector3(cos * 0.08f, 0.4f + i * 0.05f, sin * 0.08f), new Vector3(cos * 0.21f, 0.43f + i * 0.05f, sin * 0.21f), 0.035f, 4);
        }
        return b;
    });

    public static Mesh Axe(Dye dye) => Make("Axe", dye, b =>
    {
        // The outline is drawn flat in x and y; the quarter turn about y brings its x onto the z
        // axis, so the blade stands out along z.
        Shaft(b, -0.14f, 0.62f).Paint(Metal(dye), dye.Glow).At(new(0, 0.5f, 0.04f), new(0, -90, 0)).Plate(0.07f, 0.05f, new(0, -0.09f), new(0, 0.09f), new(0.2f, 0.2f), new(0.28f, 0), new(0.2f, -0.2f));
        // Without At(default) this block would land in the blade's shifted and turned frame
        // instead of around the shaft.
        return b.Paint(s_dark).At(default).Box(new(0, 0.5f, 0), new(0.09f, 0.16f, 0.1f), 1, 0.02f);
    });

    public static Mesh Cleaver(Dye dye) =>
        Make("Cleaver", dye, b => Shaft(b, -0.12f, 0.12f, 0.045f).Paint(Metal(dye), dye.Glow).At(new(0, 0.12f, 0), new(0, -90, 0)).Plate(0.05f, 0.04f, new(-0.06f, 0), new(-0.07f, 0.5f), new(0.1f, 0.58f), new(0.2f, 0.46f), new(0.17f, 0.02f)));

    public static Mesh Sword(Dye dye) => Make("Sword", dye, b =>
    {
        Shaft(b, -0.1f, 0.1f, 0.04f).Paint(s_gold).Ball(new(0, -0.13f, 0), new(0.055f), 5, 3).Box(new(0, 0.11f, 0), new(0.09f, 0.06f, 0.3f), 1, 0.02f);
        // The outline is the same on both sides of x = 0, so the direction of the quarter turn
        // makes no difference here. With the frame at 0.13, the tip comes to 0.83.
        return b.Paint(Metal(dye), dye.Glow).At(new(0, 0.13f, 0), new(0, 90, 0)).Plate(0.05f, 0.05f, new(-0.075f, 0), new(-0.085f, 0.5f), new(0, 0.7f), new(0.085f, 0.5f), new(0.075f, 0));
    });

    /// <summary>As long as its bearer is tall.</summary>
    public static Mesh Rapier(Dye dye) => Make("Rapier", dye, b =>
    {
        Shaft(b, -0.12f, 0.08f, 0.045f).Paint(s_gold).Ball(new(0, -0.15f, 0), new(0.06f), 5, 3).Lathe(8,
            (0.05f, 0.06f),
            (0.15f, 0.1f),
            (0.13f, 0.14f)).Bar(new(0, 0.1f, 0.13f), new(0, -0.1f, 0.05f), 0.02f, 0.02f, 4);
        // The spike begins at 0.5 with the width 0.045 the bar ends with, so the blade tapers on
        // without a step.
        return b.Paint(Metal(dye)).Bar(new(0, 0.12f, 0), new(0, 0.5f, 0), 0.055f, 0.045f, 4).Spike(new(0, 0.5f, 0), new(0, 1.05f, 0), 0.045f, 4);
    });

    /// <summary>Off its hinges, but still shut.</summary>
    public static Mesh Door(Dye dye) => Make("Door", dye, b =>
    {
        // Planks 0.165 wide stand 0.17 apart, which leaves a thin gap between them, and each has
        // its own shade.
        for (var i = -1; i <= 1; i++) b.At(new(0.17f * i, 0.1f, 0.1f)).Paint(s_wood.Shade(i * 0.07f)).Box(default, new(0.165f, 0.86f, 0.06f));
        b.At(new(0, 0.1f, 0.14f)).Paint(s_dark.Shade(0.2f)).Box(new(0, 0.28f, 0), new(0.54f, 0.07f, 0.03f)).Box(new(0, -0.28f, 0), new(0.54f, 0.07f, 0.03f));
        // Still in the frame of the crossbars, so the knob sits at height 0.1 and depth 0.16.
        return b.Paint(s_gold, 0.1f).Ball(new(0.18f, 0, 0.02f), new(0.045f), 6, 4);
    });

    public static Mesh Bone(Dye dye) => Make("Bone", dye, b =>
    {
        b.Paint(s_bone).Lathe(6, (0.055f, -0.1f), (0.045f, 0.2f), (0.075f, 0.66f));
        foreach (var way in (ReadOnlySpan<int>)[1, -1]) b.Ball(new(0.075f * way, 0.7f, 0), new(0.1f, 0.11f, 0.09f), 6, 4).Ball(new(0.05f * way, -0.12f, 0), new(0.065f), 5, 3);
        return b;
    });

    public static Mesh Katana(Dye dye) => Make("Katana", dye, b =>
    {
        Shaft(b, -0.16f, 0.12f, 0.035f).Paint(s_gold).Lathe(8, (0.08f, 0.11f), (0.08f, 0.14f));
        // The outline is lopsided, its tip drawn to x = -0.16, so turning it the other way would
        // reverse the curve. The blade has a fixed colour and ignores the element.
        return b.Paint(Color.Hex("e4eefa"), 0.1f).At(new(0, 0.14f, 0), new(0, -90, 0)).Plate(0.04f, 0.03f, new(-0.04f, 0), new(-0.07f, 0.4f), new(-0.16f, 0.82f), new(0.01f, 0.45f), new(0.04f, 0));
    });

    public static Mesh Spear(Dye dye) => Make("Spear", dye, b =>
    {
        Shaft(b, -0.5f, 0.62f).Paint(Metal(dye), dye.Glow).At(new(0, 0.6f, 0), new(0, 90, 0)).Plate(0.06f, 0.05f, new(-0.09f, 0.06f), new(0, 0.34f), new(0.09f, 0.06f), new(0, -0.02f));
        return b.At(default).Paint(dye.Skin).Lathe(6, (0.05f, 0.5f), (0.06f, 0.58f));
    });

    public static Mesh Trident(Dye dye) => Make("Trident", dye, b =>
    {
        // Metal would give iron to a dye without an element; this one turns gold instead.
        Shaft(b, -0.55f, 0.55f).Paint(dye.Element == GameLogic.ElementType.NONE ? s_gold : Metal(dye), dye.Glow).Bar(new(-0.17f, 0.58f, 0), new(0.17f, 0.58f, 0), 0.035f, 0.035f, 5);
        return b.Spike(new(0, 0.55f, 0), new(0, 0.96f, 0), 0.05f, 4).Spike(new(0.16f, 0.56f, 0), new(0.2f, 0.86f, 0), 0.045f, 4).Spike(new(-0.16f, 0.56f, 0), new(-0.2f, 0.86f, 0), 0.045f, 4);
    });

    public static Mesh Lance(Dye dye) => Make("Lance", dye, b =>
    {
        b.Paint(s_dark).Lathe(6, (0.05f, -0.35f), (0.045f, 0));
        b.Paint(s_gold).Lathe(7, (0.07f, 0.02f), (0.19f, 0.06f), (0.1f, 0.14f));
        // Each ring begins with the radius and height the last one ended with: 0.1 to 0.077, then
        // 0.077 to 0.054, down to 0.008 at height 1.22. A fifth would need a radius below zero, so
        // change the count and the step of 0.023 together.
        for (var i = 0; i < 4; i++) b.Paint(i % 2 == 0 ? dye.Dark : s_bone).Lathe(6, (0.1f - i * 0.023f, 0.14f + i * 0.27f), (0.077f - i * 0.023f, 0.41f + i * 0.27f));
        return b;
    });

    public static Mesh Bow(Dye dye) => Make("Bow", dye, b =>
    {
        b.Paint(s_wood).Bar(new(0, 0, 0.06f), new(0, 0.3f, 0), 0.04f, 0.035f, 5).Bar(new(0, 0.3f, 0), new(0, 0.5f, -0.16f), 0.035f, 0.02f, 5).Bar(new(0, 0, 0.06f), new(0, -0.3f, 0), 0.04f, 0.035f, 5).Bar(new(0, -0.3f, 0), new(0, -0.5f, -0.16f), 0.035f, 0.02f, 5);
        // The string's ends repeat the tips of both limbs; move them together.
        b.Paint(s_bone).Bar(new(0, 0.5f, -0.16f), new(0, -0.5f, -0.16f), 0.01f, 0.01f, 3);
        return b.Paint(dye.Skin).Box(new(0, 0, 0.05f), new(0.09f, 0.14f, 0.09f), 1, 0.02f);
    });

    public static Mesh Staff(Dye dye) => Make("Staff", dye, b =>
    {
        Shaft(b, -0.5f, 0.6f, 0.04f).Paint(s_gold).Bar(new(0, 0.56f, 0), new(0.15f, 0.76f, 0), 0.035f, 0.02f, 5).Bar(new(0, 0.56f, 0), new(-0.15f, 0.76f, 0), 0.035f, 0.02f, 5);
        return b.Paint(dye.Eye, 0.8f).Ball(new(0, 0.76f, 0), new(0.11f), 7, 5);
    });

    public static Mesh Scythe(Dye dye) =>
        Make("Scythe", dye, b => Shaft(b, -0.6f, 0.75f, 0.04f).Paint(Metal(dye), dye.Glow).At(new(0, 0.72f, 0), new(0, -90, 0)).Plate(0.05f, 0.03f, new(-0.06f, -0.05f), new(-0.05f, 0.09f), new(0.25f, 0.12f), new(0.62f, -0.16f), new(0.3f, -0.02f)));

    public static Mesh Hammer(Dye dye) => Make("Hammer", dye, b =>
    {
        Shaft(b, -0.2f, 0.62f, 0.05f).Paint(s_dark.Shade(0.2f)).Box(new(0, 0.66f, 0), new(0.28f, 0.3f, 0.52f), 1, 0.05f);
        // The caps reach to 0.29 along z, past the head's end at 0.26, and are wider than it, so
        // they cover its faces.
        return b.Paint(dye.Element == GameLogic.ElementType.NONE ? s_gold : dye.Light, dye.Glow * 3).Box(new(0, 0.66f, 0.25f), new(0.32f, 0.34f, 0.08f)).Box(new(0, 0.66f, -0.25f), new(0.32f, 0.34f, 0.08f));
    });

    public static Mesh Anchor(Dye dye) => Make("Anchor", dye, b =>
    {
        b.Paint(s_iron.Shade(-0.15f)).Bar(new(0, -0.2f, 0), new(0, 0.72f, 0), 0.055f, 0.06f, 6).Bar(new(-0.2f, -0.02f, 0), new(0.2f, -0.02f, 0), 0.04f, 0.04f, 5);
        // One side is drawn twice, with way flipping x. The spike starts at 0.42, above the end of
        // the arm at 0.36, and so overlaps the joint.
        foreach (var way in (ReadOnlySpan<int>)[1, -1])
            b.Bar(new(0, 0.72f, 0), new(0.28f * way, 0.6f, 0), 0.06f, 0.05f, 6).Bar(new(0.28f * way, 0.6f, 0), new(0.36f * way, 0.36f, 0), 0.05f, 0.03f, 5).Spike(new(0.36f * way, 0.42f, 0), new(0.4f * way, 0.24f, 0), 0.09f, 4);
        return b;
    });

    public static Mesh Bomb(Dye dye) => Make("Bomb", dye, b =>
    {
        // IsRound stays set on the builder, so it is cleared right after the ball to keep it from
        // the band, neck and fuse.
        b.IsRound = true;
        b.Paint(dye.Dark).Ball(new(0, 0.22f, 0), new(0.27f), 9, 6);
        b.IsRound = false;
        // Slightly wider than the ball, 0.274 against 0.27, and centred on its middle, so the band
        // shows on the surface.
        b.Paint(dye.Light, 0.3f).Lathe(9, (0.274f, 0.18f), (0.274f, 0.26f));
        b.Paint(s_iron).Lathe(6, (0.08f, 0.46f), (0.08f, 0.54f)).Paint(s_bone).Bar(new(0, 0.52f, 0), new(0.08f, 0.66f, 0), 0.02f, 0.02f, 4);
        return b.Paint(Color.Hex("ffd24a"), 1).Spike(new(0.08f, 0.62f, 0), new(0.11f, 0.82f, 0), 0.07f, 5);
    });

    /// <summary>Stands across the fist: its boss looks along the edge.</summary>
    public static Mesh Shield(Dye dye) => Make("Shield", dye, b =>
    {
        b.Paint(s_wood).At(new(0, 0.06f, 0.08f)).Plate(0.07f, 0.06f, new(-0.27f, -0.22f), new(-0.3f, 0.28f), new(0, 0.36f), new(0.3f, 0.28f), new(0.27f, -0.22f), new(0, -0.42f));
        b.Paint(dye.Skin, dye.Glow).At(new(0, 0.06f, 0.1f)).Plate(0.08f, 0.04f, new(-0.21f, -0.16f), new(-0.23f, 0.22f), new(0, 0.28f), new(0.23f, 0.22f), new(0.21f, -0.16f), new(0, -0.32f));
        // Placed in the frame of the front plate, so its depth of 0.05 adds to 0.1.
        return b.Paint(s_gold).Dome(new(0, 0, 0.05f), new(0.1f, 0.1f, 0.07f), 7);
    });

    public static Mesh Lantern(Dye dye) => Make("Lantern", dye, b =>
    {
        b.Paint(s_dark).Bar(new(0, 0, 0), new(0, -0.12f, 0), 0.015f, 0.015f, 4).Lathe(6, (0.04f, -0.12f), (0.02f, -0.08f)).Lathe(6, (0.13f, -0.18f), (0.05f, -0.1f)).Lathe(6, (0.12f, -0.42f), (0.13f, -0.38f));
        // Fills the space between the base, which ends at -0.38, and the roof, which begins at
        // -0.18.
        return b.Paint(dye.Eye, 1).Lathe(6, (0.09f, -0.38f), (0.11f, -0.28f), (0.09f, -0.18f));
    });

    /// <summary>A shepherd's staff with a lantern at its end.</summary>
    public static Mesh Crook(Dye dye) => Make("Crook", dye, b =>
    {
        Shaft(b, -0.55f, 0.72f, 0.042f).Paint(s_dark).Bar(new(0, 0.7f, 0), new(0, 0.9f, 0.08f), 0.042f, 0.04f, 5).Bar(new(0, 0.9f, 0.08f), new(0, 0.92f, 0.28f), 0.04f, 0.035f, 5);
        // Roof, base and the light on the next line share this frame under the end of the arm, so
        // the lantern moves as one.
        b.At(new(0, 0.86f, 0.28f), default, 1.5f).Paint(s_iron).Lathe(6, (0.15f, -0.17f), (0.04f, -0.07f)).Lathe(6, (0.13f, -0.44f), (0.15f, -0.38f));
        return b.Paint(Color.Hex("ffc83a"), 1).Lathe(6, (0.1f, -0.38f), (0.13f, -0.28f), (0.1f, -0.17f));
    });

    /// <summary>A cleaver for two hands, held in one.</summary>
    public static Mesh Chopper(Dye dye) => Make("Chopper", dye, b =>
    {
        Shaft(b, -0.24f, 0.26f, 0.05f).Paint(Metal(dye), dye.Glow).At(new(0, 0.24f, 0), new(0, -90, 0)).Plate(0.09f, 0.06f, new(-0.12f, 0), new(-0.14f, 0.78f), new(0.1f, 0.9f), new(0.36f, 0.7f), new(0.34f, 0.02f));
        // The first block belongs to the blade and uses its turned frame; the guard needs the
        // plain one, hence At(default) between them.
        return b.Paint(s_dark).Box(new(0.02f, 0.62f, 0), new(0.1f, 0.1f, 0.1f), 1, 0.02f).At(default).Box(new(0, 0.25f, 0.1f), new(0.11f, 0.08f, 0.42f), 1, 0.02f);
    });

    /// <summary>
    /// The stripe is a little wider than the body beneath, about 0.085 against 0.07 at its lower
    /// edge, so it isn't swallowed. The last radius of 0 closes the head.
    /// </summary>
    public static Mesh Pin(Dye dye) =>
        Make("Pin", dye, b => b.Paint(s_bone).Lathe(7, (0.035f, -0.1f), (0.035f, 0.1f), (0.1f, 0.36f), (0.06f, 0.5f), (0, 0.54f)).Paint(dye.Light, 0.1f).Lathe(7, (0.085f, 0.24f), (0.108f, 0.32f)));

    public static Mesh Sceptre(Dye dye) => Make("Sceptre", dye, b =>
    {
        b.Paint(s_gold).Lathe(6, (0.045f, -0.25f), (0.035f, 0.45f), (0.09f, 0.5f)).Paint(Color.Hex("e2463f"), 0.5f).Ball(new(0, 0.6f, 0), new(0.12f), 7, 5);
        // Starts at 0.68, inside the ball, whose top is at 0.72.
        return b.Paint(s_gold).Spike(new(0, 0.68f, 0), new(0, 0.84f, 0), 0.05f, 4);
    });
}
