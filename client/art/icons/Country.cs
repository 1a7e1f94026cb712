/*
 * Defines a fixed set of landscapes, each with colours for sky, ground and rock, tints for
 * buildings, and a plant. Of builds them from plain numbers, and Find fetches one by its field
 * name. The plant also decides the leaf colour on walls and, through PlantTints, whether the plant
 * itself is recoloured.
 */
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

    /// <summary>
    /// Must stay below the countries: static fields are set from top to bottom, and the table would
    /// otherwise copy empty values. Keys come from the field names, so renaming a field changes
    /// what Find accepts.
    /// </summary>
    static readonly Dictionary<string, Country> s_all = new()
    {
        [nameof(Meadow)] = Meadow, [nameof(Snow)] = Snow, [nameof(Lava)] = Lava, [nameof(Desert)] = Desert, [nameof(Jungle)] = Jungle,
        [nameof(Dark)] = Dark, [nameof(Sea)] = Sea, [nameof(Ashes)] = Ashes, [nameof(Waste)] = Waste,
    };

    /// <summary>Plants keep their own colours, but trees are of the country.</summary>
    public Tints? PlantTints => Plant switch { "pine" => Tints.Of(Palette.Teal), "tree" => Tints.Of(Palette.Leaf), _ => null };

    /// <summary>
    /// Case matters, and an unknown name throws KeyNotFoundException.
    /// </summary>
    public static Country Find(string name) => s_all[name];

    static Country Of(uint sky, uint ground, uint rock, uint wall, uint second, uint trim, string plant)
    {
        // Snow, with its pine, gets icy leaves on walls, while PlantTints makes the pine teal.
        var leaf = plant switch { "pine" => Palette.Ice, "flame" => Palette.Fire, _ => Palette.Leaf };
        Tints walls = new() { ["main"] = Palette.Hex(wall), ["second"] = Palette.Hex(second), ["trim"] = Palette.Hex(trim), ["leaf"] = leaf };
        return new(Palette.Hex(sky), Palette.Hex(ground), Palette.Hex(rock), walls, plant);
    }
}
