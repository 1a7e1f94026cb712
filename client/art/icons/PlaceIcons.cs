/*
 * Draws map icons by name: dungeon islands and their snapshots, platforms, and the nodes and rings
 * of the way. Map reads the name, looks up dungeons in a table loaded on first use, and hands over
 * to small builders, most of which start from the same Ground and place things on it. Land and its
 * sprites take their country and landmark from the same table through FindDungeon, so map and icon
 * agree.
 */
using SkiaSharp;

namespace View;

/// <summary>The islands of the maps, and the platforms on which one stands there.</summary>
static class PlaceIcons
{
    const string Dungeon = "campaign_dungeon_", Snapshot = "_snapshot";

    /// <summary>
    /// Keyed by the name without its prefix. ToDictionary throws on a repeated dungeon, so each may
    /// have one row only.
    /// </summary>
    static readonly Lazy<Dictionary<string, (string Landmark, Country Country)>> s_dungeons = new(() =>
        ContentTable.Load("Icons/Dungeons").Rows.ToDictionary(row => row.Text("Dungeon"), row => (row.Text("Landmark"), Country.Find(row.Text("Country")))));

    /// <summary>
    /// Ordered by platform grade and paired by position with the signs in Platform: grade 3 is the
    /// desert with the cactus.
    /// </summary>
    static readonly Country[] s_wastes = [Country.Waste, Country.Ashes, Country.Desert, Country.Lava, Country.Dark];

    /// <summary>By the name of its icon.</summary>
    public static (string Landmark, Country Country) FindDungeon(string icon) => s_dungeons.Value[icon[Dungeon.Length..]];

    [IconFamily("Map")]
    static Drawing? Map(string name)
    {
        if (name.StartsWith(Dungeon))
        {
            var isSnapshot = name.EndsWith(Snapshot);
            // Cuts the prefix and, if present, the suffix, which leaves the table's key. An
            // unknown key gives null here, whereas FindDungeon throws.
            var id = name[Dungeon.Length..(isSnapshot ? ^Snapshot.Length : ^0)];
            if (!s_dungeons.Value.TryGetValue(id, out var place)) return null;
            return isSnapshot ? SceneIcons.Scene(384, 216, place.Country, "land-" + place.Landmark) : Island(place.Country, place.Landmark);
        }
        // Grades count from 1, the arrays from 0.
        if (Icons.GradeIn(name, "badlands_platform_large_", 1, 5) is { } large) return Platform(s_wastes[large - 1], 1.2f, large - 1);
        if (Icons.GradeIn(name, "badlands_platform_small_", 1, 5) is { } small) return Platform(s_wastes[small - 1], 1, small - 1);
        return name switch
        {
            "map_node_badlands" => Node(Country.Waste.Ground, Palette.Bark),
            "map_node_badlands_endgame" => Node(Palette.Crimson, Palette.Black),
            "map_node_badlands_goldborder" => Ring(Palette.Gold),
            "map_node_badlands_goldborder_endgame" => Ring(Palette.Red),
            "map_node_stronghold_fortified" => Node(Palette.Steel, Palette.Navy),
            "map_node_stronghold_fortified_gold" => Ring(Palette.Flame),
            "stronghold_platform" => Ground(Country.Snow, 1).Place("tower", 40, 82, 0.5f).Place("tower", 216, 82, 0.5f),
            "sprite4_node_basic" => Node(Palette.Iron, Palette.Slate),
            "sprite4_node_campaign" => Node(Palette.Frost, Palette.Navy),
            "sprite4_node_gold" => Node(Palette.Gold, Palette.Copper),
            "sprite4_node_campaign_goldborder" => Ring(Palette.Gold),
            "sprite4_node_selected" => Ring(Palette.White),
            _ => null,
        };
    }

    static Drawing Island(Country country, string landmark) => Ground(country, 1)
        .Place(country.Plant, 58, 92, 0.42f, tints: country.PlantTints).Place(country.Plant, 204, 98, 0.36f, tints: country.PlantTints)
        .Place("land-" + landmark, 130, 76, 1.1f, tints: country.Wall)
        .Place("rock", 82, 136, 0.26f, tints: Tints.Of(country.Rock));

    /// <summary>
    /// Odd and even kinds swap sides, and every third has a rock instead of the second plant: 0 has
    /// its rock on the right, 3 on the left, and 1 and 2 have plants only. That makes four
    /// different looks.
    /// </summary>
    public static Drawing Islet(Country country, int kind) => Ground(country, 1)
        .Place(country.Plant, kind % 2 == 0 ? 92 : 156, 78, 0.62f, tints: country.PlantTints)
        .Place(kind % 3 == 0 ? "rock" : country.Plant, kind % 2 == 0 ? 164 : 84, 100, 0.42f, tints: kind % 3 == 0 ? Tints.Of(country.Rock) : country.PlantTints);

    static Drawing Platform(Country country, float size, int kind)
    {
        string[] signs = ["skull", "rock", "cactus", "flame", "crystal"];
        return Ground(country, size).Place(signs[kind], 84, 96, 0.4f).Place("rock", 182, 100, 0.34f, tints: Tints.Of(country.Rock));
    }

    static Drawing Ground(Country country, float size)
    {
        var dark = Palette.Mix(country.Rock, Palette.Deep, 0.35f);
        // Marks are clipped to the solid shape before them, so the dark facets must follow the
        // rock and the light oval the ground.
        var island = new Drawing(256, 224)
            .Add("M12 130Q24 172 62 178L84 208L112 194L138 218L164 192L188 200L204 176Q232 164 244 130Z", country.Rock)
            .Add("M60 150L62 178L84 208L96 160ZM126 160L138 218L164 192L168 158ZM196 150L188 200L204 176L220 146Z", dark, ShapeKind.Mark)
            .Oval(128, 126, 118, 40, country.Ground)
            .Oval(128, 118, 94, 26, Palette.Mix(country.Ground, SKColors.White, 0.16f), ShapeKind.Mark);
        // The size only chooses between two looks and is not a factor: 1 gives the bare island,
        // anything else shrinks it to 0.94 and lays a darker oval on top.
        return size == 1 ? island : new Drawing(256, 224).Place(island, 128, 124, 0.94f).Oval(128, 128, 74, 20, Palette.Mix(country.Ground, Palette.Deep, 0.25f), ShapeKind.Flat);
    }

    /// <summary>A step of the way, seen from above at a slant.</summary>
    static Drawing Node(SKColor top, SKColor side) => new Drawing()
        .Add("M10 54V80Q20 112 64 112T118 80V54Z", side).Next().Oval(64, 54, 54, 38, top).Oval(64, 52, 40, 27, Palette.Mix(top, Palette.Deep, 0.22f), ShapeKind.Mark);

    /// <summary>
    /// The inner ellipse runs the opposite way round, which makes it a hole. Both are centred on
    /// 64, 54, like the top of a Node, so that a ring fits over it.
    /// </summary>
    static Drawing Ring(SKColor color) => new Drawing().Add("M64 8A60 46 0 0 1 64 100A60 46 0 0 1 64 8ZM64 19A48 35 0 0 0 64 89A48 35 0 0 0 64 19Z", color);
}
