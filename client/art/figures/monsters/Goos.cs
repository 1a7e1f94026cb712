/*
 * Builds the jelly heaps, which share one legless body and one set of clips. Goo picks dye and
 * scale by asset and hands them to Make, whose figure calls Carve for the mesh. Carve shapes the
 * same heap for all of them, then branches by asset for eyes, mouth and extras, with Mouth and
 * Crest adding to the same MeshBuilder. Without limbs, the clips in Write move the heap mainly by
 * squashing, shifting and bending it.
 */
namespace View;

/// <summary>Heaps of jelly that hop after heroes. What they are made of shows in what sticks out of them.</summary>
static class Goos
{
    /// <summary>
    /// One upright chain, with Hip at 0.2, Middle at 0.44 and Top at 0.72 above Root. Middle and
    /// Top form the Part.Tail chain, so each Tail call in Write bends the upper heap.
    /// </summary>
    static readonly Body s_body = new(new Rig()
        .Bone("Root", null, default).Bone("Hip", "Root", new(0, 0.2f, 0)).Bone("Middle", "Hip", new(0, 0.24f, 0)).Bone("Top", "Middle", new(0, 0.28f, 0)))
    {
        Chains = [new(Part.Tail, 0.07f, "Middle", "Top")],
    };

    /// <summary>
    /// Must stay below s_body: static fields are set in the order they are written, and this one
    /// would otherwise receive null.
    /// </summary>
    static readonly Moves s_moves = new(s_body, Write);

    /// <summary>
    /// Null means the asset is no goo. A new kind needs a line here, and one in Carve too unless
    /// the default face will do.
    /// </summary>
    [FigureFamily]
    static Figure? Goo(CharacterAsset asset) => asset switch
    {
        CharacterAsset.GooGreen => Make(asset, Dye.Of("6ccf3a", "c8f57a", "2f7a34", "f5f0d0", "fff6c0")),
        CharacterAsset.GooOrange => Make(asset, Dye.Of("f59a2a", "ffd86a", "a84a1a", "f5f0d0", "fff6c0"), 1.1f),
        CharacterAsset.GooPurple => Make(asset, Dye.Of("b05ae0", "eab0ff", "5a2a86", "f5f0d0", "fff6c0"), 1.2f),
        CharacterAsset.GooFire or CharacterAsset.GooFrost or CharacterAsset.GooVoid => Make(asset, Dye.For(asset, Dye.Fire)),
        _ => null,
    };

    static Figure Make(CharacterAsset asset, Dye dye, float scale = 1) => new(s_body, b => Carve(b, asset, dye), s_moves)
    {
        Scale = scale, Shadow = 1.3f, Muzzle = ("Middle", new(0, 0.1f, 0.4f)),
    };

    /// <summary>
    /// The asset decides only the face and what sticks out. The heap itself differs by dye alone.
    /// </summary>
    static MeshBuilder Carve(MeshBuilder b, CharacterAsset asset, Dye dye)
    {
        var rig = s_body.Rig;
        // Stays on for the whole heap and is cleared before eyes, teeth and spikes are added.
        b.IsRound = true;
        // A skirt that melts into the floor, a belly, and a drop on top that leans over.
        b.Paint(dye.Dark, dye.Glow).Tube(rig, 12, ("Root", new(0, 0.01f, 0), 0.56f), ("Root", new(0, 0.07f, 0), 0.58f), ("Hip", new(0, -0.04f, 0), 0.47f));
        // Begins at 0.09, just above the skirt's widest ring. The skirt's last ring, at height
        // 0.16 and 0.47 wide, ends inside this belly of about 0.5, which hides the seam.
        b.Paint(dye.Skin, dye.Glow + 0.12f)
            .Tube(rig, 12,
                ("Root", new(0, 0.09f, 0), 0.49f),
                ("Hip", new(0, 0.03f, 0), 0.51f),
                ("Hip", new(0, 0.16f, 0), 0.49f),
                ("Middle", new(0, 0.03f, 0), 0.42f),
                ("Middle", new(0, 0.16f, -0.01f), 0.32f),
                ("Top", new(0, 0, -0.03f), 0.19f),
                ("Top", new(0, 0.11f, -0.08f), 0.09f),
                ("Top", new(0, 0.17f, -0.16f), 0.02f));
        // Two small bright spots on one side of the front, like light on something wet.
        b.Paint(dye.Light, 0.4f).On(rig, "Middle").Ball(new(-0.2f, 0.13f, 0.25f), new(0.06f, 0.09f, 0.05f), 6, 4).Ball(new(-0.12f, 0.25f, 0.2f), new(0.035f, 0.04f, 0.03f), 5, 3);
        // Drops on the floor around the heap. Their centres lie about 0.55 to 0.57 out, just
        // within the skirt's 0.58, so they join its edge. They hang on Root and don't bend with
        // the upper heap.
        foreach (var (x, z, size) in (ReadOnlySpan<(float, float, float)>)[(0.5f, 0.22f, 0.1f), (-0.54f, -0.1f, 0.12f), (0.1f, -0.56f, 0.09f)])
            b.Paint(dye.Skin, dye.Glow + 0.1f).On(rig, "Root").Ball(new(x, 0.05f, z), new(size, size * 0.8f, size), 6, 4);
        b.IsRound = false;
        // Eyes and mouth below are placed from Middle, so they lean with the upper heap.
        b.On(rig, "Middle");
        switch (asset)
        {
            case CharacterAsset.GooPurple:
                // One eye is enough.
                b.Eye(new(0, 0.06f, 0.36f), 0.19f, Color.Hex("f5b820"), outward: 0);
                Mouth(b, 0.22f, -0.22f, 4);
                // The horns go on Top and so swing with the tip, not with the face.
                return b.On(rig, "Top").Paint(dye.Dark).Spike(new(0.1f, -0.08f, 0), new(0.32f, 0.14f, 0), 0.07f).Spike(new(-0.1f, -0.08f, 0), new(-0.32f, 0.14f, 0), 0.07f);
            case CharacterAsset.GooOrange:
                // The eyes differ in size and height on purpose of the shape: 0.15 at 0.07 against
                // 0.11 at 0.03.
                b.Eye(new(0.17f, 0.07f, 0.34f), 0.15f, Color.Hex("4f8a2a")).Eye(new(-0.18f, 0.03f, 0.34f), 0.11f, Color.Hex("4f8a2a"));
                Mouth(b, 0.24f, -0.21f, 3);
                // Somebody's sword got stuck in this one.
                b.On(rig, "Middle", new(-0.2f, 0.16f, -0.22f), new(-50, 30, 0)).Paint(Color.Hex("c8d4e4")).Box(new(0, 0.1f, 0), new(0.09f, 0.3f, 0.03f));
                // Guard and grip keep the blade's place and tilt, and only move further along its
                // length, to 0.26 and 0.36.
                return b.Paint(Color.Hex("f2b632")).Box(new(0, 0.26f, 0), new(0.26f, 0.05f, 0.06f)).Paint(Color.Hex("6a3c24")).Box(new(0, 0.36f, 0), new(0.05f, 0.18f, 0.05f));
            // Serves the green goo and the three elemental ones. A dye without an element gets
            // plain eyes and no crest.
            default:
                b.Eye(new(0.17f, 0.05f, 0.34f), 0.13f, dye.Element == ElementType.NONE ? Color.Hex("3a7a2a") : dye.Dark, dye.Element == ElementType.NONE ? null : dye.Eye, glow: dye.Element == ElementType.NONE ? 0 : 0.8f);
                b.Eye(new(-0.17f, 0.05f, 0.34f), 0.13f, dye.Element == ElementType.NONE ? Color.Hex("3a7a2a") : dye.Dark, dye.Element == ElementType.NONE ? null : dye.Eye, glow: dye.Element == ElementType.NONE ? 0 : 0.8f);
                Mouth(b, 0.2f, -0.19f, 2);
                if (dye.Element == ElementType.NONE) return b;
                return Crest(b, rig, dye);
        }
    }

    /// <summary>Three large spikes from the top down the back: from above, they are what one sees of it.</summary>
    static MeshBuilder Crest(MeshBuilder b, Rig rig, Dye dye)
    {
        // The last pair serves the void goo. A dye without an element never comes here, as Carve
        // returns before the call.
        var (tip, root) = dye.Element switch { ElementType.Fire => ("ffe066", "ff5a14"), ElementType.Frost => ("f4ffff", "8ad8fa"), _ => ("e27aff", "2a1844") };
        // The spikes lean further back the lower they sit, from 8 to -32 to -66 degrees. Each has
        // its own bone, so the row bends with the heap.
        foreach (var (bone, place, turn, size) in (ReadOnlySpan<(string, Vector3, float, float)>)[("Top", new(0, 0.02f, 0), 8, 1), ("Middle", new(0, 0.14f, -0.24f), -32, 1.1f), ("Hip", new(0, 0.14f, -0.4f), -66, 0.85f)])
        {
            // The stump ends at 0.24 * size and the tip starts at 0.23 * size with the same 0.12 *
            // size, so they overlap without a gap. For size 1.1 that is 0.264 and 0.253.
            b.On(rig, bone, place, new(turn, 0, 0)).Paint(Color.Hex(root), 0.6f).Bar(default, new(0, 0.24f * size, 0), 0.21f * size, 0.12f * size, 5);
            b.Paint(Color.Hex(tip), 0.85f).Spike(new(0, 0.23f * size, 0), new(0, 0.58f * size, -0.08f * size), 0.12f * size);
        }
        return b;
    }

    /// <summary>
    /// Works from wherever the builder stands, so the caller must have placed it on Middle first.
    /// </summary>
    static void Mouth(MeshBuilder b, float wide, float y, int teeth)
    {
        var place = b.Place;
        // The shift comes first, in the face's own space, and then the old place. That place is
        // put back at the end, so whatever the caller adds next isn't moved.
        b.Place = Matrix4x4.CreateTranslation(0, y, 0.47f) * place;
        b.Paint(Color.Hex("4a1030")).Ball(default, new(wide, 0.075f, 0.05f), 8, 4);
        b.Paint(Color.Hex("fff6dc"), 0.2f);
        for (var i = 0; i < teeth; i++)
        {
            // Centres the teeth over 1.2 times wide. Two teeth at wide 0.2 come to -0.06 and 0.06,
            // three at 0.24 to -0.096, 0 and 0.096.
            var x = wide * 1.2f * ((i + 0.5f) / teeth - 0.5f);
            b.Spike(new(x, 0.06f, 0.035f), new(x, -0.05f, 0.05f), 0.036f, 4);
        }
        b.Place = place;
    }

    /// <summary>
    /// A positive Squash makes the heap flat, a negative one tall and thin. The first number of
    /// Tail nods it forwards or back, the second sways it sideways.
    /// </summary>
    static void Write(Moves m)
    {
        var rest = Pose.Rest;
        // The first and last keys are the same pose, so the loop closes without a jerk.
        m.Loop("Idle", 1.3f, (0, rest.Squash(0.04f)), (0.5f, rest.Squash(-0.05f).Tail(3, 0, 4)), (1, rest.Squash(0.04f)));
        // Hops: gathers, shoots up thin, lands flat and shivers.
        m.Loop("Run", 0.62f,
            (0, rest.Squash(0.24f).Tail(10)),
            (0.2f, rest.At(0, 0.12f).Squash(-0.2f).Turned(12).Tail(-6)),
            (0.45f, rest.At(0, 0.36f).Squash(-0.1f).Turned(4).Tail(-10)),
            (0.7f, rest.At(0, 0.1f).Squash(-0.14f).Turned(-8).Tail(8)),
            (0.84f, rest.Squash(0.28f).Tail(18)),
            (0.92f, rest.Squash(0.1f).Tail(4)));
        // Creeps: stretches ahead, then draws itself together.
        m.Loop("Run2", 0.7f,
            (0, rest.Squash(0.1f)),
            (0.3f, rest.At(0, 0, 0.1f).Squash(0.16f).Turned(6).Tail(16)),
            (0.5f, rest.At(0, 0, 0.12f).Squash(0).Tail(14)),
            (0.72f, rest.At(0, 0.05f).Squash(-0.16f).Turned(-4).Tail(-14)),
            (0.88f, rest.Squash(0.02f).Tail(-4)));
        // Draws back to -0.14, flies to 0.34 and flattens on landing at 0.3. The keys pass through
        // Phrases.Landing before Once gets them.
        m.Once("Attack", 0.6f, Phrases.Landing(0.45f, 0.64f,
            (0, rest),
            (0.28f, rest.At(0, 0, -0.14f).Squash(0.26f).Turned(-8).Tail(-16)),
            (0.42f, rest.At(0, 0.2f, 0.34f).Squash(-0.26f).Turned(26).Tail(20)),
            (0.56f, rest.At(0, 0, 0.3f).Squash(0.3f).Tail(26)),
            (0.74f, rest.At(0, 0, 0.1f).Squash(-0.06f).Tail(-6)),
            (1, rest)));
        // Swells and shrinks more and more, then collapses. Unlike the clips made with Once, it
        // doesn't end in rest but nearly flat, at 0.86, and so uses Hold.
        m.Hold("Burst", 0.7f,
            (0, rest),
            (0.2f, rest.Squash(0.2f)),
            (0.36f, rest.Squash(-0.1f).Tail(0, 10)),
            (0.5f, rest.Squash(0.12f).Tail(0, -12)),
            (0.62f, rest.Squash(-0.16f).Tail(0, 12)),
            (0.76f, rest.Squash(0.3f)),
            (0.88f, rest.At(0, 0.1f).Squash(-0.4f)),
            (1, rest.Squash(0.86f)));
        // Rises from a puddle, nearly as flat as the one Burst ends in, and overshoots both ways
        // before it settles.
        m.Once("Spawn", 0.7f, (0, rest.Squash(0.92f)), (0.35f, rest.At(0, 0.1f).Squash(-0.34f).Tail(-8)), (0.55f, rest.Squash(0.26f).Tail(14)), (0.75f, rest.Squash(-0.1f)), (1, rest));
        // The sway changes sides at each key, 26, -28, 22 and -12, and so dies down into rest.
        m.Once("Shake", 0.6f,
            (0, rest),
            (0.16f, rest.Squash(0.1f).Tail(0, 26)),
            (0.34f, rest.Squash(0.04f).Tail(0, -28)),
            (0.52f, rest.Squash(0.08f).Tail(0, 22)),
            (0.7f, rest.Squash(0.02f).Tail(0, -12)),
            (1, rest));
        m.Once("Flinch", 0.3f, (0, rest), (0.3f, rest.At(0, 0, -0.1f).Squash(0.22f).Turned(-10).Tail(-24)), (0.65f, rest.Squash(-0.1f).Tail(10)), (1, rest));
    }
}
