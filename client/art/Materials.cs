/*
 * Answers a path below "Materials/" with a material, or with null when no family knows the name.
 * Load cuts off the folder and asks the functions marked as a MaterialFamily one after another
 * until one answers. "Materials/ui_badge_fire", for instance, reaches Interface as "ui_badge_fire"
 * and comes back as a monochrome material tinted ff7a1f.
 */
namespace View;

/// <summary>Marks a static function that knows the materials of one kind by their names, or answers null.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class MaterialFamilyAttribute : MarkAttribute;

/// <summary>All materials below "Materials/".</summary>
static class Materials
{
    const string Folder = "Materials/";

    /// <summary>
    /// Collected on the first request and kept. A marked function has to fit Func&lt;string,
    /// Material?&gt;, or CreateDelegate throws and no family can be asked at all.
    /// </summary>
    static readonly Lazy<List<Func<string, Material?>>> s_families = new(() =>
        [.. Marked.With<MaterialFamilyAttribute>().Select(family => family.Function.CreateDelegate<Func<string, Material?>>())]);

    [Loader]
    static Material? Load(string path)
    {
        if (!path.StartsWith(Folder)) return null;
        var name = path[Folder.Length..];
        // The first answer wins, so a name belongs in one family; in two, the order in which
        // Marked lists them would decide.
        foreach (var family in s_families.Value)
            if (family(name) is { } found)
            {
                found.Name = name;
                return found;
            }
        return null;
    }

    [MaterialFamily]
    static Material? Interface(string name) => name switch
    {
        "ui_disabled" => new(Shader.InterfaceGrey) { Color = Color.Hex("a4acc8") },
        "ui_monochrome_boosted" => new(Shader.InterfaceMonochrome),
        "ui_cover" => new(Shader.InterfaceCover),
        "ui_vignetting" or "ui_vignetting_badlands" => Tint("1a1440"),
        "ui_vignetting_badlands_fire" or "ui_badge_fire" => Tint("ff7a1f"),
        "ui_vignetting_badlands_frost" or "ui_badge_frost" => Tint("37bdf5"),
        "ui_vignetting_badlands_void" or "ui_badge_void" => Tint("a35cf5"),
        "ui_badge_completion" => Tint("f7b731"),
        "ui_badge_multikill" => Tint("e2463f"),
        "ui_badge_timer" => Tint("5fc04a"),
        _ => null,
    };

    [MaterialFamily]
    static Material? Room(string name) => name switch
    {
        "dropshadow" => new(Shader.Plain) { Color = Color.Hex("120a28").WithAlpha(0.55f) },
        "dropshadow-darker" => new(Shader.Plain) { Color = Color.Hex("0c0618").WithAlpha(0.8f) },
        "fx_dungeonlight" or "fx_droplight" => new(Shader.Light),
        _ => null,
    };

    static Material Tint(string hex) => new(Shader.InterfaceMonochrome) { Color = Color.Hex(hex) };
}
