using SkiaSharp;

namespace View;

/// <summary>How a hand holds a weapon.</summary>
enum Hold
{
    /// <summary>Near its lower end, as a sword or an axe.</summary>
    Blade,
    /// <summary>Near its middle, as a spear or a staff.</summary>
    Pole,
    /// <summary>Lying flat, as a crossbow.</summary>
    Flat,
    /// <summary>By the handle, with what is left in the drawing pointing forward.</summary>
    Gun,
    Bow,
    /// <summary>Around the fist.</summary>
    Fist,
    /// <summary>Around the fist, with what is left in the drawing pointing forward.</summary>
    Fish,
}

/// <summary>
/// Weapons, carved from drawings: one in content/Gear, a piece that icons share, or the icon of the item that uses it.
/// content/Gear/Weapons.csv says how each is turned there, held and how thick it is.
/// </summary>
static class Weapons
{
    public const string Offhand = "Offhand";

    /// <summary>World units for one unit of a drawing.</summary>
    const float Scale = 0.0082f;

    static readonly Lazy<Dictionary<string, Row>> s_rows = new(() => ContentTable.Load<string, Row>("Gear/Weapons"));

    static readonly Lazy<Dictionary<string, ElementType>> s_elements = new(() => ContentTable.Load("Database/Items-Weapons").Rows
        .GroupBy(row => row.Text("Accessory")).ToDictionary(rows => rows.Key, rows => rows.First().Enum<ElementType>("Element")));

    public static SceneObject Build(string name, string? dye, Maker? maker)
    {
        var first = name.Replace(Offhand, "");
        var row = RowOf(first);
        var mesh = MeshOf(first, dye, maker);
        var weapon = new SceneObject(name);
        var accessory = weapon.Add<Accessory>();
        accessory.Renderer = Gear.Show(weapon, mesh);
        accessory.SocketId = name == first ? nameof(AccessorySocketType.WeaponPrimary) : nameof(AccessorySocketType.WeaponOffhand);
        accessory.SubAccessoryId = PartnerOf(name);
        weapon.Transform.LocalRotation = Turn(row.Hold);
        accessory.Trail = AddTrail(weapon, mesh, row.Hold);
        var element = s_elements.Value.GetValueOrDefault(first);
        accessory.Trail.Color = element != ElementType.NONE ? Breath.ColorOf(element) : maker is { } tailor ? Carving.Ink(tailor.Main).Shade(0.35f) : Hue.Steel.Main;
        Breath.Add(weapon, element, maker is { } dyer ? Carving.Ink(dyer.Main) : null, mesh.Low, mesh.High);
        accessory.ProjectileSpawnpoint = accessory.VisualAnchor1 = AddPoint(weapon, "ProjectileSpawnpoint", new(0, mesh.High.Y, 0));
        return weapon;
    }

    public static Mesh MeshOf(string name, string? dye, Maker? maker) => Gear.Shared(name, dye, () => Carve(name, RowOf(name), maker));

    static Row RowOf(string name) => s_rows.Value[name["Weapon_".Length..]];

    public static SceneObject BuildShield(string name)
    {
        var shield = new SceneObject(name);
        var accessory = shield.Add<Accessory>();
        accessory.SocketId = nameof(AccessorySocketType.WeaponOffhand);
        accessory.Renderer = Gear.Show(shield, Gear.Shared(name, null, () =>
        {
            var tailor = new Tailor(Maker.Find("Warrior"));
            var builder = new MeshBuilder { Place = Matrix4x4.CreateTranslation(-64, -64, 8) * Matrix4x4.CreateScale(-Scale * 0.9f, -Scale * 0.9f, Scale * 0.9f) };
            Carving.Add(builder, tailor.Dyed("shield"), 0.14f);
            return builder.Build(name);
        }));
        return shield;
    }

    /// <summary>What the other hand holds.</summary>
    static string PartnerOf(string name)
    {
        if (name == nameof(AccessoryType.Weapon_SwordAndShield)) return nameof(AccessoryType.Shield_TowerShield);
        if (name == nameof(AccessoryType.Weapon_PiranhaGoldfish)) return nameof(AccessoryType.Weapon_PiranhaOffhandGoldfish);
        return Enum.TryParse<AccessoryType>(name + Offhand, out var partner) ? partner.ToString() : "";
    }

    /// <summary>In a hand, weapons point up along y, with their edge forward along z. Drawings have the edge to their left.</summary>
    static Quaternion Turn(Hold hold) => hold is Hold.Flat or Hold.Fist ? Quaternion.Identity : Rotations.Euler(0, 90, 0);

    static WeaponTrail AddTrail(SceneObject weapon, Mesh mesh, Hold hold)
    {
        var trail = new SceneObject("Trail", weapon.Transform) { ActiveSelf = false }.Add<WeaponTrail>();
        // A little longer than the blade, so that a short one draws a broad stroke, too.
        (trail.Tip, trail.Swift) = (new(0, mesh.High.Y * 1.15f + 0.1f, 0), 50);
        trail.Hilt = trail.Tip * (hold is Hold.Fist or Hold.Fish ? 0 : 0.35f);
        return trail;
    }

    static Transform AddPoint(SceneObject weapon, string name, Vector3 place)
    {
        var point = new SceneObject(name, weapon.Transform).Transform;
        point.LocalPosition = place;
        return point;
    }

    static Mesh Carve(string name, Row row, Maker? maker)
    {
        var upright = SKMatrix.CreateRotationDegrees(-row.Turn, 64, 64);
        var drawing = new Drawing().Place(Draw(name, row), upright, maker?.Tints);
        var grip = GripOf(drawing, row.Hold);
        var size = Scale * row.Size;
        // Drawings have their y downwards.
        var turn = row.Hold is Hold.Gun or Hold.Bow or Hold.Fish
            ? new Matrix4x4(0, -size, 0, 0, -size, 0, 0, 0, 0, 0, size, 0, 0, 0, 0, 1)
            : Matrix4x4.CreateScale(size, -size, size);
        var builder = new MeshBuilder { Place = Matrix4x4.CreateTranslation(-grip.X, -grip.Y, 0) * turn };
        Carving.Add(builder, drawing, row.Depth);
        return builder.Build(name);
    }

    static Drawing Draw(string name, Row row)
    {
        var own = Path.Combine(System.AppContext.BaseDirectory, "content", "Gear", name + ".svg");
        if (File.Exists(own)) return DrawingFile.Read(own, Icons.Piece);
        if (row.Piece != null) return new Drawing().Place(Icons.Piece(row.Piece), SKMatrix.Identity, row.Maker == null ? null : Maker.Find(row.Maker).Tints);
        var icon = Gear.Icons.GetValueOrDefault(name) ?? throw new FileNotFoundException($"\"{name}\" has neither a drawing in content/Gear nor an item with an icon.");
        return DrawingFile.Read(Path.Combine(Icons.Folder, "Items", icon + ".svg"), Icons.Piece);
    }

    static Vector2 GripOf(Drawing drawing, Hold hold)
    {
        switch (hold)
        {
            case Hold.Gun: return new(98, 78);
            case Hold.Bow: return new(34, 64);
            case Hold.Fish: return new(66, 66);
            case Hold.Fist: return new(64, 70);
        }
        List<SKRect> solids = [.. drawing.Shapes.Where(shape => shape.Kind == ShapeKind.Solid).Select(shape => shape.Path.TightBounds)];
        float top = solids.Min(box => box.Top), bottom = solids.Max(box => box.Bottom);
        var y = hold == Hold.Pole ? bottom - (bottom - top) * 0.36f : bottom - 24;
        var handle = solids.Where(box => box.Top <= y && box.Bottom >= y).MinBy(box => box.Width);
        return new(handle.MidX, y);
    }

    sealed class Row
    {
        public string? Piece { get; set; }
        public string? Maker { get; set; }
        public float Turn { get; set; }
        public Hold Hold { get; set; }
        public float Size { get; set; }
        public float Depth { get; set; }
    }
}
