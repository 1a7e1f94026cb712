/*
 * Builds the accessory worn on the back, either carved from an icon or made as hanging cloth.
 * Build asks MeshOf first: a kind listed in s_carved gets one mesh from Carve, while a cape,
 * mantle or scarf gets null and goes on to Hang. Hang fills two renderers, a collar from Around
 * and loose cloth from Ends or Cape, which is laid along a Drape. Meshes are requested from
 * Gear.Shared by name and dye, so two different shapes need different names. Pauldron stands
 * outside this path and only shapes a shoulder piece.
 */
namespace View;

/// <summary>What is carried on the back. Most of it is carved from its icon; what is cloth hangs and swings.</summary>
static class Backs
{
    /// <summary>Size and thickness of what is carved.</summary>
    static readonly Dictionary<string, (float Size, float Depth)> s_carved = new()
    {
        ["back-satchel"] = (0.5f, 0.5f), ["back-lantern"] = (0.62f, 0.7f), ["back-shield"] = (0.68f, 0.2f), ["back-burner"] = (0.62f, 0.8f),
        ["back-spikes"] = (0.78f, 0.45f), ["back-pack"] = (0.62f, 0.6f), ["back-sack"] = (0.66f, 0.65f), ["back-basket"] = (0.62f, 0.6f),
        ["back-hay"] = (0.66f, 0.6f), ["back-bedroll"] = (0.66f, 0.8f), ["back-pelt"] = (0.74f, 0.16f), ["back-toolbag"] = (0.62f, 0.5f),
        ["back-censer"] = (0.6f, 0.7f), ["back-banner"] = (1, 0.1f), ["back-keg"] = (0.62f, 0.75f), ["back-sea-chest"] = (0.66f, 0.6f),
        ["back-boiler"] = (0.66f, 0.7f), ["back-gas"] = (0.58f, 0.75f), ["back-tank"] = (0.64f, 0.9f), ["back-glider"] = (1.5f, 0.1f),
        ["back-wings"] = (1.6f, 0.08f), ["back-gourd"] = (0.6f, 0.8f), ["back-sheath"] = (0.85f, 0.3f), ["back-logs"] = (0.62f, 0.8f),
    };

    /// <summary>From the back's socket to the neck.</summary>
    static readonly Vector3 s_neck = new(0, 0.17f, 0.26f);

    public static SceneObject Build(string name, Wear wear, string? dye, Maker maker)
    {
        var thing = new SceneObject(name);
        var accessory = thing.Add<Accessory>();
        accessory.SocketId = nameof(AccessorySocketType.Backpack);
        // What dangles from a chain swings after its bearer.
        if (wear.Kind is "back-lantern" or "back-censer") (accessory.TransformSpringStiffness, accessory.TransformSpringDamping) = (900, 30);
        // A null mesh only means that the kind is not in s_carved. A new carved kind therefore
        // needs just a table entry, whereas a new cloth kind must also be named in the next
        // branch, or it ends in the exception.
        if (MeshOf(name, wear, dye, maker) is { } mesh) accessory.Renderer = Gear.Show(thing, mesh);
        else if (wear.Kind is "back-cape" or "back-mantle" or "back-scarf") Hang(thing, accessory, name, dye, wear.Kind, maker);
        else throw new KeyNotFoundException($"Nobody makes a \"{wear.Kind}\" for the back.");
        return thing;
    }

    /// <summary>Null for what is cloth.</summary>
    public static Mesh? MeshOf(string name, Wear wear, string? dye, Maker maker) =>
        s_carved.TryGetValue(wear.Kind, out var shape) ? Gear.Shared(name, dye, () => Carve(name, wear.Kind, shape.Size, shape.Depth, new(maker))) : null;

    /// <summary>
    /// Size also decides place and cut. Above 0.9 the thing sits higher, at 0.1 instead of -0.06,
    /// and above 0.75 it is cut round: a sheath of 0.85 is round but sits low, wings of 1.6 are
    /// round and high, and a pelt of 0.74 is a low relief.
    /// </summary>
    static Mesh Carve(string name, string kind, float size, float depth, Tailor t)
    {
        // A banner flies above and behind the head.
        var place = kind == "back-banner" ? new Vector3(0, 0.6f, -0.2f) : new(0, size > 0.9f ? 0.1f : -0.06f, 0.02f);
        // What stands out beside the body is seen from the front, too.
        t.Relief(t.Icon(kind), place, size, new(0, 180, 0), depth, 210, size > 0.75f ? Cut.Round : Cut.Relief);
        // These two hang from a chain, so they leave before the straps are added.
        if (kind is "back-lantern" or "back-censer") return t.B.Build(name);

        // Straps over the shoulders, so that it shows from the front what one carries.
        t.B.Paint(Tailor.Leather);
        // Three bars make one strap, and each starts where the last one ended, so shared points
        // must be changed together. It climbs from the back to 0.18 at the shoulder, then runs
        // forward and down to -0.13 on the chest; way mirrors it in x.
        t.Pair(way => t.B.Bar(new(0.15f * way, 0.1f, 0.02f), new(0.16f * way, 0.18f, 0.26f), 0.03f, 0.03f, 4)
            .Bar(new(0.16f * way, 0.18f, 0.26f), new(0.165f * way, 0.06f, 0.5f), 0.03f, 0.03f, 4).Bar(new(0.165f * way, 0.06f, 0.5f), new(0.17f * way, -0.13f, 0.52f), 0.03f, 0.03f, 4));
        return t.B.Build(name);
    }

    static void Hang(SceneObject thing, Accessory accessory, string name, string? dye, string kind, Maker maker)
    {
        var isScarf = kind == "back-scarf";
        // The first vector is where the cloth begins, the second the step downwards and slightly
        // back. Ends and Cape read both as Top and Step, so mesh and drape must come from this
        // same object.
        var drape = isScarf ? new Drape(new(0.06f, 0.14f, 0.0f), new(0, -0.2f, -0.06f)) : new Drape(new(0, 0.12f, 0.02f), new(0, -0.26f, -0.05f));
        accessory.Renderer = Gear.Show(thing, Gear.Shared(name, dye, () => Around(name, kind, new(maker))));
        // The suffix keeps the scarf's ends apart from its collar, which has the same name and
        // dye. A cape has one fixed name and no dye, because its shape depends on neither; the
        // material set below makes the difference.
        accessory.ExtraRenderer = isScarf ? drape.Show(thing, Gear.Shared(name + "_cloth", dye, () => Ends(name, drape, new(maker)))) : drape.Show(thing, Gear.Shared("Cape", null, () => Cape(drape)));
        if (!isScarf) accessory.ExtraRenderer.SharedMaterial = Cloaks.Cloth(maker);
    }

    /// <summary>What lies around neck and shoulders.</summary>
    static Mesh Around(string name, string kind, Tailor t)
    {
        var b = t.B;
        b.At(s_neck);
        // Pairs are radius and height from the neck. The mantle slopes from 0.42 wide at -0.17 to
        // 0.2 at 0.03, and its trim is 0.01 wider so that it covers the lower edge.
        if (kind == "back-mantle") b.Paint(t.Main).Lathe(10, (0.42f, -0.17f), (0.36f, -0.06f), (0.2f, 0.03f)).Paint(t.Trim).Lathe(10, (0.43f, -0.19f), (0.432f, -0.15f));
        var (color, wide) = kind == "back-scarf" ? (t.Main, 0.24f) : (t.Trim, 0.21f);
        // The middle is 0.04 wider than both edges, which makes a roll: a scarf goes 0.24, 0.28,
        // 0.24.
        b.Paint(color).Lathe(10, (wide, -0.05f), (wide + 0.04f, 0), (wide, 0.06f));
        return b.Build(name);
    }

    static Mesh Ends(string name, Drape drape, Tailor t)
    {
        var b = t.B;
        drape.Hang(b);
        // The ends differ in length and shade, and x * 0.2 also moves them to -0.01 and 0.016 in
        // depth, so that they don't lie in one plane where they overlap.
        foreach (var (x, length, shade) in new[] { (-0.05f, 0.5f, -0.1f), (0.08f, 0.62f, 0f) })
            Stripes(b, drape.Top + new Vector3(x, 0, x * 0.2f), Vector3.Normalize(drape.Step), 0.075f, 0.095f, length, t.Main.Shade(shade), t.Trim);
        return b.Build(name);
    }

    /// <summary>A strip of cloth whose last part has another colour.</summary>
    static void Stripes(MeshBuilder b, Vector3 top, Vector3 way, float upper, float lower, float length, Color color, Color end)
    {
        // Upper and lower are half widths, since 1 - 2x runs from 1 to -1. This part covers the
        // first 72% of the length.
        b.Paint(color).Sheet(2, 3, 0.03f, (x, y) => top + way * (length * 0.72f * y) + new Vector3((upper + (lower - upper) * y * 0.7f) * (1 - 2 * x), 0, 0));
        // The edges reach the full length but the middle stops at 92%, which leaves a notch: 0.5
        // long at the sides, 0.46 between them.
        b.Paint(end).Sheet(2, 2, 0.03f, (x, y) => top + way * (length * (0.72f + y * (x is > 0.2f and < 0.8f ? 0.2f : 0.28f))) + new Vector3(lower * (1 - 2 * x), 0, 0));
    }

    /// <summary>White: its picture comes from its maker.</summary>
    static Mesh Cape(Drape drape)
    {
        const float length = 0.84f;
        var b = new MeshBuilder { Color = Color.White };
        drape.Hang(b);
        var way = Vector3.Normalize(drape.Step);
        // The divisor is the width of the sheet below, twice 0.25 + 0.16y, so the picture spans it
        // from 0 to 1 at any height; change both together. The pattern always matches and only
        // gives the value a name.
        b.Unwrap = point => Vector3.Dot(point - drape.Top, way) / length is var down ? new(0.5f + point.X / (0.5f + 0.32f * down), down) : default;
        // Half the width grows from 0.25 to 0.41 on the way down. The sine is zero at both sides
        // and bows the middle back by 0.1.
        b.Sheet(4, 6, 0.05f, (x, y) => drape.Top + way * (length * y) + new Vector3((0.25f + 0.16f * y) * (2 * x - 1), 0, -0.1f * MathF.Sin(x * MathF.PI)));
        return b.Build("Cape");
    }

    /// <summary>A pauldron by itself.</summary>
    public static Mesh Pauldron(string name, Tailor t, float size, bool isSpiked)
    {
        var b = t.B;
        // The profile ends at radius 0, which closes the dome on top. All measures scale with
        // size: at 0.2 it reaches from -0.1 up to 0.132.
        b.Paint(t.Main).Lathe(8, (size * 1.05f, -size * 0.5f), (size, 0), (size * 0.6f, size * 0.5f), (0, size * 0.66f))
            .Paint(t.Trim).Lathe(8, (size * 1.12f, -size * 0.62f), (size * 1.1f, -size * 0.4f));
        // An end thickness of 0 makes a point. One spike stands upright, the other leans towards
        // positive x, so a spiked pauldron has an outer side.
        if (isSpiked) b.Bar(new(0, size * 0.5f, 0), new(0, size * 1.9f, 0), size * 0.34f, 0, 5).Bar(new(size * 0.6f, size * 0.2f, 0), new(size * 1.6f, size * 0.9f, 0), size * 0.28f, 0, 5);
        t.Sign(new(0, -size * 0.05f, size * 0.97f), size * 0.8f, new(-8, 0, 0));
        return b.Build(name);
    }
}
