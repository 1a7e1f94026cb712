using SkiaSharp;

namespace View;

/// <summary>The colours of a country and what grows there.</summary>
/// <param name="Wall">Colours of what is built there.</param>
readonly record struct Country(SKColor Sky, SKColor Ground, SKColor Rock, Tints Wall, string Plant)
{
    public static readonly Country
        Meadow = Of(0x5aa8e8, 0x6fbf4a, 0x8a6a4c, 0xa6b6ce, 0x6b7a94, 0xe2463f, "tree"),
        Snow = Of(0x7fb8e8, 0xeaf6ff, 0x7a96b8, 0xb8d4ea, 0x5f86b0, 0x47bff4, "pine"),
        Lava = Of(0x8c3a34, 0x5a4048, 0x40303c, 0x7a5a5c, 0x4a3440, 0xff8420, "flame"),
        Desert = Of(0xf2a85a, 0xeec878, 0xb0784a, 0xe0b878, 0xa87848, 0xf7b731, "cactus"),
        Jungle = Of(0x3f8a7c, 0x4a9a40, 0x6a5438, 0x94a884, 0x5a6c50, 0xb8e24c, "tree"),
        Dark = Of(0x3f2a78, 0x6a4aa0, 0x3a2860, 0x7a68a8, 0x48367a, 0xd86af0, "crystal"),
        Sea = Of(0x4a9ad0, 0xe8d090, 0x2f78b0, 0xb0703c, 0x7a4628, 0xe2463f, "rock"),
        Ashes = Of(0x50586c, 0x7a8088, 0x484e5c, 0x8a92a0, 0x565e70, 0xa8b0c0, "rock"),
        Waste = Of(0x8a4a3c, 0xb06a44, 0x6a3c34, 0x9a7a68, 0x6a4c44, 0xe2463f, "cactus");

    static Country Of(uint sky, uint ground, uint rock, uint wall, uint wall2, uint trim, string plant) => new(Palette.Hex(sky), Palette.Hex(ground), Palette.Hex(rock),
        new() { ["main"] = Palette.Hex(wall), ["second"] = Palette.Hex(wall2), ["trim"] = Palette.Hex(trim) }, plant);
}

/// <summary>The islands of the maps, and the platforms on which one stands there.</summary>
static class PlaceIcons
{
    const string Dungeon = "campaign_dungeon_", Snapshot = "_snapshot";

    /// <summary>What stands in each dungeon, by the number in its name; two dungeons share the numbers 4 and 10.</summary>
    static readonly Dictionary<string, (string Landmark, Country Country)> s_dungeons = new()
    {
        ["002_goblin"] = ("fort", Country.Meadow),
        ["003_frost"] = ("dome", Country.Snow),
        ["004_dusty_desert"] = ("pyramid", Country.Desert),
        ["004_jungle"] = ("ruin", Country.Jungle),
        ["005_fire"] = ("forge", Country.Lava),
        ["006_desert"] = ("temple", Country.Desert),
        ["007_shipwreck"] = ("ship", Country.Sea),
        ["007_void"] = ("tower", Country.Dark),
        ["008_elemental"] = ("keep", Country.Dark),
        ["009_jungle_2"] = ("tree", Country.Jungle),
        ["010_desert_2"] = ("oasis", Country.Desert),
        ["010_fiery_fortress"] = ("fort", Country.Lava),
        ["011_frozen_tundra"] = ("den", Country.Snow),
        ["012_mushroom_marsh"] = ("mushrooms", Country.Jungle),
        ["013_halls_of_void"] = ("docks", Country.Dark),
        ["014_arid_plains"] = ("skeleton", Country.Desert),
        ["015_elemental_keep"] = ("keep", Country.Ashes),
        ["016_pyros_perch"] = ("tower", Country.Lava),
        ["017_winter_castle"] = ("keep", Country.Snow),
        ["018_isle_of_mire"] = ("crypt", Country.Jungle),
        ["019_northern_outpost"] = ("fort", Country.Snow),
        ["020_golden_ruins"] = ("ruin", Country.Desert),
        ["021_paths_of_promise"] = ("portal", Country.Meadow),
        ["022_disparate_dungeon"] = ("maze", Country.Ashes),
        ["023_fort_of_solitude"] = ("spire", Country.Snow),
        ["024_fire_forest"] = ("tree", Country.Lava),
        ["025_the_barren_realm"] = ("skeleton", Country.Ashes),
        ["026_knights_of_flame"] = ("temple", Country.Lava),
        ["027_shipwreck_cove"] = ("ship", Country.Sea),
        ["028_oasis_of_outcasts"] = ("oasis", Country.Waste),
        ["029_fall_of_heroes"] = ("crypt", Country.Meadow),
        ["030_snow_den"] = ("tree", Country.Snow),
        ["031_halls_of_void"] = ("temple", Country.Dark),
        ["032_bamboo_forest"] = ("bamboo", Country.Jungle),
        ["033_nightmare_realm"] = ("portal", Country.Dark),
        ["034_ancient_tower_dungeon"] = ("tower", Country.Meadow),
        ["035_ancient_frozen_vault"] = ("crypt", Country.Snow),
        ["036_ancient_volcanic_keep"] = ("keep", Country.Lava),
        ["037_ancient_catacomb"] = ("crypt", Country.Waste),
        ["038_jungle"] = ("pyramid", Country.Jungle),
        ["039_Ancient_Winter_Dome"] = ("portal", Country.Snow),
        ["040_garden_castle"] = ("keep", Country.Meadow),
        ["041_ancient_crypt"] = ("crypt", Country.Ashes),
        ["042_ancient_labyrinth"] = ("maze", Country.Jungle),
        ["043_northern_tower"] = ("tower", Country.Snow),
        ["044_ancient_dragons_ossuary"] = ("skeleton", Country.Waste),
        ["045_ancient_goblin_forge"] = ("forge", Country.Meadow),
        ["046_ancient_spire"] = ("spire", Country.Dark),
        ["047_ancient_halls"] = ("temple", Country.Snow),
        ["048_ancient_docks"] = ("docks", Country.Sea),
    };

    static readonly Country[] s_wastes = [Country.Waste, Country.Ashes, Country.Desert, Country.Lava, Country.Dark];

    [IconFamily("Map")]
    static Drawing? Map(string name)
    {
        if (name.StartsWith(Dungeon))
        {
            var isSnapshot = name.EndsWith(Snapshot);
            var id = name[Dungeon.Length..(isSnapshot ? ^Snapshot.Length : ^0)];
            if (!s_dungeons.TryGetValue(id, out var place)) return null;
            return isSnapshot ? SceneIcons.Scene(384, 216, place.Country, "land-" + place.Landmark) : Island(place.Country, place.Landmark);
        }
        if (name.StartsWith("badlands_platform_large_")) return Platform(s_wastes[name[^1] - '1'], 1.2f, name[^1] - '1');
        if (name.StartsWith("badlands_platform_small_")) return Platform(s_wastes[name[^1] - '1'], 1, name[^1] - '1');
        return name switch
        {
            "map_node_badlands" => Node(Country.Waste.Ground, Palette.Bark),
            "map_node_badlands_endgame" => Node(Palette.Crimson, Palette.Black),
            "map_node_badlands_goldborder" => Ring(Palette.Gold),
            "map_node_badlands_goldborder_endgame" => Ring(Palette.Red),
            "map_node_stronghold_fortified" => Node(Palette.Steel, Palette.Navy),
            "map_node_stronghold_fortified_gold" => Ring(Palette.Flame),
            "sprite4_node_basic" => Node(Palette.Iron, Palette.Slate),
            "sprite4_node_campaign" => Node(Palette.Frost, Palette.Navy),
            "sprite4_node_gold" => Node(Palette.Gold, Palette.Copper),
            "sprite4_node_campaign_goldborder" => Ring(Palette.Gold),
            "sprite4_node_selected" => Ring(Palette.White),
            _ => null,
        };
    }

    static Drawing Island(Country country, string landmark) => Ground(country, 1)
        .Place(country.Plant, 58, 92, 0.42f, tints: Plant(country)).Place(country.Plant, 204, 98, 0.36f, tints: Plant(country))
        .Place("land-" + landmark, 130, 76, 1.1f, tints: country.Wall)
        .Place("rock", 82, 136, 0.26f, tints: Tints.Of(country.Rock));

    static Drawing Platform(Country country, float size, int kind)
    {
        string[] signs = ["skull", "rock", "cactus", "flame", "crystal"];
        return Ground(country, size).Place(signs[kind], 84, 96, 0.4f).Place("rock", 182, 100, 0.34f, tints: Tints.Of(country.Rock));
    }

    static Drawing Ground(Country country, float size)
    {
        var dark = Palette.Mix(country.Rock, Palette.Deep, 0.35f);
        var island = new Drawing(256, 224)
            .Add("M12 130Q24 172 62 178L84 208L112 194L138 218L164 192L188 200L204 176Q232 164 244 130Z", country.Rock)
            .Add("M60 150L62 178L84 208L96 160ZM126 160L138 218L164 192L168 158ZM196 150L188 200L204 176L220 146Z", dark, ShapeKind.Mark)
            .Oval(128, 126, 118, 40, country.Ground)
            .Oval(128, 118, 94, 26, Palette.Mix(country.Ground, SKColors.White, 0.16f), ShapeKind.Mark);
        return size == 1 ? island : new Drawing(256, 224).Place(island, 128, 124, 0.94f).Oval(128, 128, 74, 20, Palette.Mix(country.Ground, Palette.Deep, 0.25f), ShapeKind.Flat);
    }

    /// <summary>Plants keep their own colours, but trees are of the country.</summary>
    internal static Tints? Plant(Country country) => country.Plant is "tree" or "pine" ? Tints.Of(country == Country.Snow ? Palette.Teal : Palette.Leaf) : null;

    /// <summary>A step of the way, seen from above at a slant.</summary>
    static Drawing Node(SKColor top, SKColor side) => new Drawing()
        .Add("M10 54V80Q20 112 64 112T118 80V54Z", side).Next().Oval(64, 54, 54, 38, top).Oval(64, 52, 40, 27, Palette.Mix(top, Palette.Deep, 0.22f), ShapeKind.Mark);

    static Drawing Ring(SKColor color) => new Drawing().Add("M64 8A60 46 0 0 1 64 100A60 46 0 0 1 64 8ZM64 19A48 35 0 0 0 64 89A48 35 0 0 0 64 19Z", color);
}
