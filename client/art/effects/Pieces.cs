/*
 * Builds the meshes that effects throw, scatter or stand on the ground, by painting and joining
 * simple shapes in a MeshBuilder. A shape that takes a tone goes through Make, which builds it on
 * first request and hands out the same mesh for that name and tone from then on. Shapes with fixed
 * colours are static properties, built once when the class is initialized. Both ways end in a
 * builder of their own, so paint, placement and roundness set for one shape never reach another.
 * Callers share the meshes, so a change to one shows in every effect that uses it.
 */
namespace View;

/// <summary>The solid things in effects: debris that flies off, and what is thrown. They look along z and are about 1 long.</summary>
static class Pieces
{
    /// <summary>
    /// The key is the name with the tone, so each method that calls Make needs a name of its own:
    /// with a name used twice, the second shape would come back as the first. Entries stay for as
    /// long as the program runs.
    /// </summary>
    static readonly Dictionary<(string, Hue), Mesh> s_made = [];

    /// <summary>
    /// These must stand above the mesh properties. Static initializers run in the order of the
    /// text, so Coin would be painted with a default colour if s_gold came after it.
    /// </summary>
    static readonly Color s_iron = Color.Hex("aab6cc"), s_dark = Color.Hex("3c3c52"), s_wood = Color.Hex("a0683a"), s_gold = Color.Hex("ffc83a");

    public static Material Material { get; } = new(Shader.Character, "Thrown");

    // Debris.

    public static Mesh Crystal(Hue tone) => Make("Crystal", tone, b => b.Paint(tone.Main, 0.75f).Lathe(5, (0, -0.5f), (0.24f, -0.05f), (0, 0.6f)));

    /// <summary>Stands on the ground.</summary>
    public static Mesh Spike(Hue tone) => Make("Spike", tone, b =>
    {
        b.Foot = 0.45f;
        // Lathe takes pairs of radius and height. The outline starts at -0.1, so the open foot is
        // sunk into the ground and no gap shows.
        b.Paint(tone.Main, tone == Hue.Stone ? 0 : 0.75f).Lathe(5, (0.2f, -0.1f), (0.24f, 0.2f), (0, 1.1f));
        // A smaller neighbour that leans to the side: at a scale of 0.6 its tip is 0.6 from its
        // own origin, against 1.1 for the main one.
        b.Paint(tone.Deep, tone == Hue.Stone ? 0 : 0.6f).At(new(0.2f, 0, 0.05f), new(0, 40, -28), 0.6f).Lathe(4, (0.2f, -0.1f), (0.22f, 0.2f), (0, 1));
    });

    public static Mesh Rock(Hue tone) => Make("Rock", tone, b =>
    {
        b.Foot = 0.3f;
        b.Paint(tone.Main).Ball(default, new(0.5f, 0.42f, 0.46f), 6, 3);
    });

    /// <summary>
    /// The light end is 0.01 wider and higher than the plank and reaches 0.57 where the wood stops
    /// at 0.55, so it encloses the end instead of sharing its faces.
    /// </summary>
    public static Mesh Plank(Hue tone) => Make("Plank", tone, b => b.Paint(tone.Main).Box(default, new(0.28f, 0.09f, 1.1f), 1, 0.02f).Paint(tone.Light).Box(new(0, 0, 0.52f), new(0.29f, 0.1f, 0.1f)));

    public static Mesh Hoop { get; } = Once("Hoop", b =>
    {
        b.Paint(Color.Hex("6a7088"));
        for (var side = 0; side < 8; side++)
        {
            // Each bar runs from one corner of an octagon to the next: side 0 goes from (0.5, 0)
            // to about (0.35, 0.35). Side 7 ends at a full turn, which is the first corner again,
            // and that closes the hoop.
            var ((sin, cos), (nextSin, nextCos)) = (MathF.SinCos(side * MathF.Tau / 8), MathF.SinCos((side + 1) * MathF.Tau / 8));
            b.Bar(new(cos * 0.5f, 0, sin * 0.5f), new(nextCos * 0.5f, 0, nextSin * 0.5f), 0.07f, 0.07f, 4);
        }
    });

    /// <summary>A bent piece of a pot.</summary>
    public static Mesh Shell(Hue tone) => Make("Shell", tone, b => b.Paint(tone.Main).Sheet(3, 3, 0.1f, (x, y) => new((x - 0.5f) * (1.1f - y * 0.5f), 0.5f - y, 0.25f * MathF.Cos((x - 0.5f) * 2.6f))));

    /// <summary>With a dark edge and a star on both sides.</summary>
    public static Mesh Coin { get; } = Once("Coin", b =>
    {
        b.Paint(Hue.Gold.Dark, 0.3f).Lathe(9, (0.5f, -0.07f), (0.5f, 0.07f));
        foreach (var side in new[] { -1, 1 })
        {
            // The placement holds until the next At, so the star below is turned over together
            // with its face. A half turn, unlike a mirrored copy, leaves the winding of the
            // triangles as it is.
            b.Paint(s_gold, 0.65f).At(default, new(side < 0 ? 180 : 0, 0, 0)).Lathe(9, (0.42f, 0.06f), (0.4f, 0.09f));
            // Rays are 72 degrees apart and their inner corners lie 36 to each side, so ray 0 ends
            // at 36, where ray 1 begins. The first triangle is the point, the second fills in to
            // the middle. The star lies at 0.1, just over the face at 0.09.
            for (var ray = 0; ray < 5; ray++)
                b.Paint(Hue.Gold.Light, 0.9f).Triangle(Star(ray * 72 - 36, 0.1f), Star(ray * 72, 0.3f), Star(ray * 72 + 36, 0.1f)).Triangle(new(0, 0.1f, 0), Star(ray * 72 - 36, 0.1f), Star(ray * 72 + 36, 0.1f));
        }

        static Vector3 Star(float turn, float reach) => new(MathF.Sin(float.DegreesToRadians(turn)) * reach, 0.1f, MathF.Cos(float.DegreesToRadians(turn)) * reach);
    });

    public static Mesh Bone { get; } = new MeshBuilder { IsRound = true }.Paint(Hue.Bone.Main).Bar(new(0, 0, -0.35f), new(0, 0, 0.35f), 0.09f, 0.09f, 5)
        .Ball(new(0.1f, 0, 0.4f), new(0.13f), 5, 3).Ball(new(-0.1f, 0, 0.4f), new(0.13f), 5, 3).Ball(new(0.1f, 0, -0.4f), new(0.13f), 5, 3).Ball(new(-0.1f, 0, -0.4f), new(0.13f), 5, 3).Build("Bone");

    public static Mesh Gem(Hue tone) => Make("Gem", tone, b => b.Paint(tone.Main, 0.35f).Lathe(6, (0, -0.5f), (0.42f, 0.1f), (0.26f, 0.34f)));

    // What is thrown.

    public static Mesh Arrow(Hue tone) => Make("Arrow", tone, b =>
    {
        b.Paint(s_wood).Bar(new(0, 0, -0.55f), new(0, 0, 0.5f), 0.04f, 0.04f, 5);
        // Four sides that taper to nothing make the head. It begins at 0.45, before the shaft ends
        // at 0.5, so the two overlap.
        b.Paint(tone.Main, 0.5f).Bar(new(0, 0, 0.45f), new(0, 0, 0.85f), 0.16f, 0, 4);
        for (var i = 0; i < 3; i++) b.Paint(tone.Deep, 0.2f).At(new(0, 0, -0.48f), new(0, 0, i * 120)).Box(new(0, 0.08f, 0), new(0.012f, 0.13f, 0.15f), 0.6f);
    });

    public static Mesh Axe(Hue tone) => Make("Axe", tone, b =>
    {
        b.Paint(s_wood).Bar(new(0, -0.6f, 0), new(0, 0.55f, 0), 0.055f, 0.065f);
        foreach (var side in new[] { 0f, 180 })
            b.Paint(tone.Main, 0.2f).At(new(0, 0.3f, 0), new(0, side, 0)).Plate(0.12f, 0.08f, new(0.02f, 0.14f), new(0.4f, 0.32f), new(0.5f, 0), new(0.4f, -0.32f), new(0.02f, -0.14f));
        // Clears the placement left by the loop; otherwise the block would be raised by another
        // 0.3, to 0.6, and miss the blades.
        b.At(default).Paint(s_gold).Box(new(0, 0.3f, 0), new(0.16f, 0.2f, 0.16f), 1, 0.03f);
    });

    public static Mesh Hammer(Hue tone) => Make("Hammer", tone, b =>
    {
        b.Paint(s_wood).Bar(new(0, -0.65f, 0), new(0, 0.3f, 0), 0.06f, 0.07f);
        b.Paint(tone.Main, 0.1f).Box(new(0, 0.38f, 0), new(0.85f, 0.42f, 0.42f), 1, 0.08f);
        b.Paint(s_gold, 0.1f).Box(new(0, 0.38f, 0), new(0.2f, 0.46f, 0.46f), 1, 0.03f);
    });

    public static Mesh Shovel { get; } = Once("Shovel", b =>
    {
        b.Paint(s_wood).Bar(new(0, 0, -0.7f), new(0, 0, 0.2f), 0.05f, 0.05f).Bar(new(-0.16f, 0, -0.72f), new(0.16f, 0, -0.72f), 0.05f, 0.05f);
        // The outline is drawn in x and y, and the quarter turn lays its y along z. Around 0.5 it
        // then runs from 0.18 to 0.95, just overlapping the handle, which ends at 0.2.
        b.Paint(s_iron, 0.1f).At(new(0, 0, 0.5f), new(90, 0, 0)).Plate(0.09f, 0.05f, new(-0.22f, -0.32f), new(-0.25f, 0.12f), new(0, 0.45f), new(0.25f, 0.12f), new(0.22f, -0.32f));
    });

    public static Mesh Ham { get; } = Once("Ham", b =>
    {
        b.IsRound = true;
        b.Paint(Color.Hex("c8583c")).Ball(new(0, 0, 0.15f), new(0.36f, 0.34f, 0.46f), 8, 5);
        b.Paint(Color.Hex("ffb8a0")).Ball(new(0, 0, 0.42f), new(0.26f, 0.24f, 0.24f), 8, 4);
        b.Paint(Hue.Bone.Light).Bar(new(0, 0, -0.2f), new(0, 0, -0.62f), 0.09f, 0.07f).Ball(new(0.09f, 0, -0.65f), new(0.12f), 5, 3).Ball(new(-0.09f, 0, -0.65f), new(0.12f), 5, 3);
    });

    public static Mesh Bucket { get; } = Once("Bucket", b =>
    {
        // Upside down: the wide rim is at the bottom and the outline closes on the axis at the
        // top. The dark boxes below form a T on the side that looks along z.
        b.Paint(s_iron).Lathe(9, (0.42f, -0.4f), (0.36f, 0.3f), (0.2f, 0.44f), (0, 0.46f));
        b.Paint(s_dark).Box(new(0, 0, 0.36f), new(0.5f, 0.1f, 0.12f)).Box(new(0, -0.16f, 0.38f), new(0.08f, 0.3f, 0.1f));
        b.Paint(s_gold).Lathe(9, (0.45f, -0.42f), (0.45f, -0.32f), (0.41f, -0.3f));
    });

    public static Mesh Bomb(Hue tone) => Make("Bomb", tone, b =>
    {
        b.IsRound = true;
        b.Paint(Color.Lerp(s_dark, tone.Deep, 0.35f)).Ball(default, new(0.42f), 9, 6);
        // IsRound counts for what is added after it, so only the body is round, not the belt, neck
        // and fuse.
        b.IsRound = false;
        b.Paint(tone.Main, 0.5f).Lathe(9, (0.42f, -0.05f), (0.45f, -0.05f), (0.45f, 0.05f), (0.42f, 0.05f));
        b.Paint(s_iron).Lathe(7, (0.16f, 0.36f), (0.16f, 0.5f), (0.1f, 0.52f));
        b.Paint(Hue.Bone.Main).Bar(new(0, 0.48f, 0), new(0.1f, 0.68f, 0), 0.035f, 0.03f, 4);
    });

    public static Mesh Ball(Hue tone) => Make("Ball", tone, b =>
    {
        b.IsRound = true;
        b.Paint(tone.Deep, 0.05f).Ball(default, new(0.42f), 9, 6);
        // Its centre is about 0.28 from the middle, so with a radius of 0.2 it reaches 0.48 and
        // stands out of the 0.42 ball as a light spot.
        b.Paint(tone.Main, 0.1f).Ball(new(-0.12f, 0.2f, 0.16f), new(0.2f), 6, 4);
    });

    public static Mesh Lantern { get; } = Once("Lantern", b =>
    {
        b.Paint(Color.Hex("ffd070"), 1).Lathe(6, (0.2f, -0.26f), (0.27f, 0), (0.2f, 0.26f));
        b.Paint(s_dark).Lathe(6, (0.3f, -0.38f), (0.3f, -0.26f), (0.24f, -0.24f)).Lathe(6, (0.3f, 0.24f), (0.12f, 0.44f), (0.05f, 0.5f));
        // The posts span -0.27 to 0.27 and so run slightly into the base and the roof, which begin
        // at 0.24 from the middle.
        for (var i = 0; i < 3; i++) b.At(default, new(0, i * 120 + 30, 0)).Box(new(0.26f, 0, 0), new(0.05f, 0.54f, 0.05f));
    });

    public static Mesh Potion(Hue tone) => Make("Potion", tone, b =>
    {
        b.Paint(tone.Main, 0.4f).Lathe(8, (0.18f, -0.4f), (0.36f, -0.2f), (0.34f, 0.06f), (0.12f, 0.24f));
        b.Paint(Color.Hex("d4ecf4")).Lathe(8, (0.12f, 0.24f), (0.11f, 0.42f), (0.17f, 0.44f), (0.17f, 0.5f));
        b.Paint(s_wood).Lathe(6, (0.1f, 0.48f), (0.12f, 0.62f));
    });

    public static Mesh Shield(Hue tone) => Make("Shield", tone, b =>
    {
        // Lies flat, with its layers rising along y: the rim at 0, the blue field at 0.04, the
        // boss at 0.1. Each At replaces the one before.
        b.At(default, new(-90, 0, 0)).Paint(tone.Main, 0.1f).Plate(0.16f, 0.1f, Circle(0.55f, 9));
        b.At(new(0, 0.04f, 0), new(-90, 0, 0)).Paint(Color.Hex("3c78d8"), 0.1f).Plate(0.16f, 0.06f, Circle(0.42f, 9));
        b.At(new(0, 0.1f, 0)).Paint(s_gold, 0.2f).Lathe(7, (0.18f, -0.04f), (0.15f, 0.08f), (0, 0.14f));
    });

    /// <summary>A ring with teeth that cuts as it turns.</summary>
    public static Mesh Disc(Hue tone) => Make("Disc", tone, b =>
    {
        for (var i = 0; i < 6; i++) b.At(default, new(0, i * 60, 0)).Paint(tone.Main, 0.5f).Bar(new(0.34f, 0, -0.12f), new(0.6f, 0, 0.26f), 0.12f, 0, 4);
        // The outline returns to its first point by way of an inner wall at 0.22, which leaves a
        // hole. The roots of the teeth, about 0.36 from the axis, are hidden inside the ring.
        b.At(default).Paint(tone.Deep, 0.35f).Lathe(12, (0.4f, -0.07f), (0.44f, 0), (0.4f, 0.07f), (0.22f, 0.07f), (0.22f, -0.07f), (0.4f, -0.07f));
    });

    public static Mesh Blade(Hue tone) => Make("Blade", tone, b =>
    {
        // The quarter turn stays in force for the guard and the grip as well, so all three are
        // given with y as the length, and the point ends up at 0.85 along z.
        b.At(default, new(90, 0, 0)).Paint(tone.Main, 0.2f).Plate(0.1f, 0.07f, new(-0.12f, -0.2f), new(-0.14f, 0.5f), new(0, 0.85f), new(0.14f, 0.5f), new(0.12f, -0.2f));
        b.Paint(s_gold).Box(new(0, -0.22f, 0), new(0.42f, 0.09f, 0.12f), 1, 0.02f);
        b.Paint(s_wood).Bar(new(0, -0.24f, 0), new(0, -0.55f, 0), 0.05f, 0.06f, 5);
    });

    public static Mesh Splinter(Hue tone) =>
        Make("Splinter", tone, b => b.Paint(tone.Main, 0.3f).Bar(new(0, 0, -0.5f), new(0, 0, 0.1f), 0, 0.13f, 4).Bar(new(0, 0, 0.1f), new(0, 0, 0.6f), 0.13f, 0, 4));

    // What stands where something is going on.

    public static Mesh Logs { get; } = Once("Logs", b =>
    {
        b.Paint(s_wood);
        for (var i = 0; i < 5; i++) b.At(default, new(0, i * 72, 0)).Bar(new(0.5f, 0.08f, 0), new(0.04f, 0.36f, 0), 0.09f, 0.07f, 6);
        b.Paint(Hue.Stone.Main);
        for (var i = 0; i < 9; i++) b.At(default, new(0, i * 40, 0)).Ball(new(0.68f, 0.06f, 0), new(0.15f, 0.12f, 0.18f), 6, 3);
    });

    public static Mesh Flag { get; } = Once("Flag", b =>
    {
        b.Paint(s_wood).Bar(new(0, 0, 0), new(0, 2.3f, 0), 0.06f, 0.05f).Paint(s_gold, 0.2f).Ball(new(0, 2.36f, 0), new(0.11f), 6, 4);
        // The wave is a sine that is zero at x = 0, which keeps the cloth on the pole. Its height
        // shrinks from 0.85 there to 0.75 at the free end.
        b.Paint(Color.Hex("e0483c"), 0.1f).Sheet(6, 3, 0.04f, (x, y) => new(0.04f + x * 1.05f, 2.2f - y * (0.85f - x * 0.1f), 0.12f * MathF.Sin(x * 6)));
        b.Paint(s_gold, 0.2f).Box(new(0.46f, 1.82f, -0.02f), new(0.26f, 0.26f, 0.3f), 1, 0.03f);
        b.Paint(Hue.Stone.Main).Ball(new(0, 0.04f, 0), new(0.3f, 0.14f, 0.3f), 7, 3);
    });

    public static Mesh HealthBox { get; } = Once("HealthBox", b =>
    {
        b.Paint(Color.Hex("f4efe6")).Box(new(0, 0.34f, 0), new(0.9f, 0.6f, 0.7f), 1, 0.07f);
        // The two bars cross, so one is 0.002 thicker: with tops at the same height they would
        // flicker where they overlap. The cross on the front does the same in depth.
        b.Paint(Color.Hex("3fc45a"), 0.3f).Box(new(0, 0.66f, 0), new(0.5f, 0.05f, 0.17f)).Box(new(0, 0.66f, 0), new(0.17f, 0.052f, 0.5f));
        b.Box(new(0, 0.36f, -0.36f), new(0.38f, 0.13f, 0.05f)).Box(new(0, 0.36f, -0.36f), new(0.13f, 0.38f, 0.052f));
    });

    static Mesh Make(string name, Hue tone, Action<MeshBuilder> build) =>
        s_made.TryGetValue((name, tone), out var known) ? known : s_made[(name, tone)] = Once(name, build);

    /// <summary>
    /// Keeps nothing itself: a caller has to store the result, as Make and the static properties
    /// do, or the mesh is built anew on each call.
    /// </summary>
    static Mesh Once(string name, Action<MeshBuilder> build)
    {
        var builder = new MeshBuilder();
        build(builder);
        return builder.Build(name);
    }

    static Vector2[] Circle(float radius, int sides)
    {
        var points = new Vector2[sides];
        for (var i = 0; i < sides; i++)
        {
            // The minus makes the points run clockwise, like the outlines written out for the
            // other plates. With 9 sides and a radius of 0.55 the second point is at -40 degrees,
            // about (0.42, -0.35).
            var (sin, cos) = MathF.SinCos(-MathF.Tau * i / sides);
            points[i] = new Vector2(cos, sin) * radius;
        }
        return points;
    }
}
