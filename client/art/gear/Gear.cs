using System.Collections.Concurrent;

namespace View;

/// <summary>Which pattern a garment is cut by, and in whose colours.</summary>
sealed class Wear
{
    public string Kind { get; set; } = "";
    public string Maker { get; set; } = "";
}

/// <summary>
/// Everything that a hero wears or holds, by the names of <see cref="AccessoryType"/>. "Armor_Regal=tyrian" is the same
/// piece in the colours of another maker. Meshes are made when they are first needed, then shared.
/// </summary>
static class Gear
{
    /// <summary>Dyes of the item tables whose maker goes by another name.</summary>
    static readonly Dictionary<string, string> s_otherNames = new() { ["fool's"] = "Golden", ["gilded"] = "Golden", ["arctic"] = "Frozen" };

    static readonly Lazy<ConcurrentDictionary<string, Wear>> s_wear = new(() => new(ContentTable.Load<string, Wear>("Gear/Wear")));
    static readonly ConcurrentDictionary<string, Mesh> s_meshes = new();

    /// <summary>Worn by all gear: its colours are in its meshes.</summary>
    public static readonly Material Material = new(Shader.Hero, "gear");

    static readonly Lazy<Dictionary<string, string>> s_icons = new(() =>
    {
        var icons = new Dictionary<string, string>();
        foreach (var table in new[] { "Weapons", "Helmets", "Chest", "Bracers", "Legs", "Cloaks", "Cosmetics" })
            foreach (var row in ContentTable.Load("Database/Items-" + table).Rows) icons.TryAdd(row.Text("Accessory"), row.Text("Sprite"));
        return icons;
    });

    /// <summary>The icon of the first item that looks like this.</summary>
    public static IReadOnlyDictionary<string, string> Icons => s_icons.Value;

    public static IEnumerable<string> Names => Enum.GetNames<AccessoryType>().Where(name => name != nameof(AccessoryType.NONE));

    [Template("Assets/Accessories/*", Names = nameof(Names))]
    static SceneObject Build(string name)
    {
        var (type, dye) = name.Split('=') is [var first, var second] ? (first, second) : (name, null);
        if (!Enum.TryParse<AccessoryType>(type, out _)) return Missing(type);

        var maker = dye == null ? (Maker?)null : FindMaker(dye);
        return type[..type.IndexOf('_')] switch
        {
            "Weapon" => Weapons.Build(type, dye, maker),
            "Helmet" => Helmets.Build(type, WearOf(type), dye, maker ?? Maker.Find(WearOf(type).Maker)),
            "Armor" => Garment(type, dye, maker, Armour.Cut, hasFemaleShape: true),
            "Arms" => Garment(type, dye, maker, Gloves.Cut),
            "Legs" => Garment(type, dye, maker, Boots.Cut),
            "Backpack" or "Scarf" => Backs.Build(type, WearOf(type), dye, maker ?? Maker.Find(WearOf(type).Maker)),
            "Shoulder" => Shoulder(type, WearOf(type)),
            "Shield" => Weapons.BuildShield(type),
            "Hair" => Hair.BuildHair(type, WearOf(type).Kind),
            "FacialHair" => Hair.BuildBeard(type, WearOf(type).Kind),
            _ => Missing(type),
        };
    }

    /// <summary>Makes what a new hero wears aside, so that his first picture finds meshes, tables and code ready.</summary>
    public static void Prepare()
    {
        foreach (var name in (ReadOnlySpan<string>)["Weapon_RustySword", "Helmet_Starter", "Armor_Starter", "Arms_Starter", "Legs_Starter"]) Prepare(name);
    }

    /// <summary>Makes one piece aside. What is small is soon made when it appears.</summary>
    public static void Prepare(string type)
    {
        switch (type[..type.IndexOf('_')])
        {
            case "Weapon": Weapons.MeshOf(type.Replace(Weapons.Offhand, ""), null, null); break;
            case "Helmet": Helmets.MeshOf(type, WearOf(type), null, Maker.Find(WearOf(type).Maker)); break;
            case "Backpack": Backs.MeshOf(type, WearOf(type), null, Maker.Find(WearOf(type).Maker)); break;
            case "Arms": Sew(type, null, null, Gloves.Cut); break;
            case "Legs": Sew(type, null, null, Boots.Cut); break;
            case "Armor":
                Sew(type, null, null, Armour.Cut);
                Sew(type, null, null, Armour.Cut, isFemale: true);
                break;
        }
    }

    static SceneObject Shoulder(string type, Wear wear)
    {
        var size = type switch { "Shoulder_Small" => 0.13f, "Shoulder_Large" => 0.21f, _ => 0.17f };
        var shoulder = new SceneObject(type);
        shoulder.Add<Accessory>().Renderer = Show(shoulder, Shared(type, null, () => Backs.Pauldron(type, new(Maker.Find(wear.Maker)), size, wear.Kind == "shoulder-spiked")));
        return shoulder;
    }

    /// <summary>What is no thing of its own but lends its mesh to a part of the body.</summary>
    static SceneObject Garment(string type, string? dye, Maker? maker, Action<string, Tailor> cut, bool hasFemaleShape = false)
    {
        var garment = new SceneObject(type);
        garment.Add<Accessory>();
        Show(garment, Sew(type, dye, maker, cut)).Enabled = false;
        if (hasFemaleShape) Show(new(Accessory.FEMALE_MESH_FILTER_NAME, garment.Transform), Sew(type, dye, maker, cut, isFemale: true)).Enabled = false;
        return garment;
    }

    /// <summary>One glove of a pair, to be looked at closely.</summary>
    public static Mesh Glove(string type, string? dye) => Shared(type + "_one", dye, () => Sew(type, dye == null ? null : FindMaker(dye), Gloves.CutOne));

    static Mesh Sew(string type, string? dye, Maker? maker, Action<string, Tailor> cut, bool isFemale = false) =>
        Shared(isFemale ? type + "_female" : type, dye, () => Sew(type, maker, cut, isFemale));

    static Mesh Sew(string type, Maker? maker, Action<string, Tailor> cut, bool isFemale = false)
    {
        var wear = WearOf(type);
        var tailor = new Tailor(maker ?? Maker.Find(wear.Maker), isFemale);
        cut(wear.Kind, tailor);
        return tailor.B.Build(type);
    }

    /// <summary>A piece is what its item shows, unless content/Gear/Wear.csv says otherwise.</summary>
    static Wear WearOf(string type)
    {
        if (s_wear.Value.TryGetValue(type, out var wear)) return wear;
        var item = Icons[type];
        var (kind, maker) = ItemIcons.FindWear(item) ?? throw new KeyNotFoundException($"content/Icons/Wear.csv has no item {item}.");
        return s_wear.Value[type] = new() { Kind = kind, Maker = maker };
    }

    public static bool IsDye(string material) => TryFindMaker(material) != null;

    public static Mesh Shared(string name, string? dye, Func<Mesh> make) => s_meshes.GetOrAdd(dye == null ? name : $"{name}={dye}", _ => make());

    public static MeshRenderer Show(SceneObject on, Mesh? mesh)
    {
        var renderer = on.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, Material);
        return renderer;
    }

    static SceneObject Missing(string type)
    {
        Log.Error($"Nobody made \"{type}\" yet: a placeholder stands there.");
        var thing = new SceneObject(type);
        thing.Add<Accessory>().Renderer = Show(thing, Mesh.Missing);
        return thing;
    }

    static Maker FindMaker(string dye) => TryFindMaker(dye) ?? throw new KeyNotFoundException($"Nobody dyes in \"{dye}\".");

    public static Maker? TryFindMaker(string dye) => Maker.TryFind(s_otherNames.GetValueOrDefault(dye, dye));
}
