/*
 * Holds a fixed table of looks, three colours and a sign for each name, and looks them up. Find
 * compares the whole name, ignoring case, and answers with the Rookie look when there is no such
 * entry, so a caller can't tell an unknown name from Rookie itself. Tints then offers the colours
 * of the look under the keys that drawings are recoloured by.
 */
using SkiaSharp;

namespace View;

/// <summary>How one maker's things look: cloth or metal, second colour, trim, and the sign that they carry.</summary>
readonly record struct Collection(SKColor Main, SKColor Second, SKColor Trim, string Sign)
{
    /// <summary>
    /// Keys match in any case, so "hero of time" finds "Hero Of Time", but spaces and apostrophes
    /// count: "herooftime" does not. The Rookie entry must stay, because Find falls back on it and
    /// would throw KeyNotFoundException for unknown names without it. Entries are set by index, so
    /// a second one with the same key would silently replace the first. Signs need not be unique:
    /// Pyro, Ignito and Blue share the flame and differ only in colour.
    /// </summary>
    static readonly Dictionary<string, Collection> s_all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Rookie"] = Of(0x5f8fd0, 0x8a5a34, 0xd9b27c, "star"),
        ["Scoundrel"] = Of(0x5a5468, 0x8c3440, 0xb8b0c8, "mask"),
        ["Craven"] = Of(0x6a3c8c, 0x3a2450, 0xe8a03c, "lantern"),
        ["Thorns"] = Of(0x4f8a48, 0x6b4a2c, 0xb9d860, "leaf"),
        ["Mariner"] = Of(0xf2c230, 0x2f6fb0, 0xfff3d6, "anchor"),
        ["Pyro"] = Of(0xd8442c, 0x6a1c28, 0xffb52e, "flame"),
        ["Corruptor"] = Of(0x5a2f8a, 0x2a1a48, 0xd86af0, "horned-skull"),
        ["Patched"] = Of(0xa8825a, 0x5f8a8c, 0xd86a4a, "gear"),
        ["Peasant"] = Of(0xb09060, 0x7a5a3a, 0xe0cfa0, "mushroom"),
        ["Villager"] = Of(0x6f9a5a, 0x8a5a34, 0xf0e6cc, "clover"),
        ["Farmer"] = Of(0x4a78b8, 0xe8c860, 0xc8503c, "leaf"),
        ["Warrior"] = Of(0x98a6bc, 0x9c3a3a, 0xd8a848, "axe"),
        ["Tundra"] = Of(0x8fb8cc, 0x7a5a44, 0xf4f6ff, "paw"),
        ["Ignito"] = Of(0xe06a24, 0x4a3038, 0xffd24a, "flame"),
        ["Royal"] = Of(0x7a4ac8, 0xf0e6cc, 0xf7b731, "crown"),
        ["Polar"] = Of(0xd6ecf8, 0x3c7ab8, 0x9a6a44, "snowflake"),
        ["Blacksmith"] = Of(0x8a5a3a, 0x4a4654, 0xc8ccd8, "anvil"),
        ["Bucket"] = Of(0x9aa6b8, 0x6b7a94, 0xc8503c, "potion"),
        ["Greeny"] = Of(0x66b83e, 0x8c3440, 0xf7b731, "goblin"),
        ["Wrapsson"] = Of(0xe4d6b0, 0xa89060, 0x4fb8a8, "skull"),
        ["Jinxsson"] = Of(0x7a5ac0, 0x3a2a5a, 0x8ee04a, "eye"),
        ["Lantern"] = Of(0xc85a28, 0x3f4a68, 0xffcb3d, "lantern"),
        ["Zephyr"] = Of(0xa8e0f4, 0x4a88c8, 0xf4f6ff, "tornado"),
        ["Spidey"] = Of(0x5a3a80, 0x2b2444, 0xe2463f, "spider"),
        ["O'Jaw"] = Of(0x3f8aa8, 0x8a5a34, 0xf0e6cc, "fish"),
        ["Regal"] = Of(0xf0e6cc, 0xc03a48, 0xf7b731, "crown"),
        ["Miasma"] = Of(0x6a9a3a, 0x3c4a2c, 0xd0f060, "skull"),
        ["Nocturnal"] = Of(0x3a4a8c, 0x1f2850, 0xb8c8ff, "moon"),
        ["Harbinger"] = Of(0x8c2a3a, 0x34202c, 0xf0e6cc, "skull"),
        ["Blackguard"] = Of(0x444a5c, 0x2b2444, 0xe2463f, "shield"),
        ["Vindicator"] = Of(0xe8ecf8, 0x3c7ee4, 0xf7b731, "wing"),
        ["Swashbuckler"] = Of(0xa83244, 0x2c4596, 0xf7b731, "sword"),
        ["Dragonscale"] = Of(0x2f9a6a, 0x1c5a4a, 0xe8c040, "claws"),
        ["Boreal"] = Of(0x5a8ab0, 0x6a4a34, 0xe8f4ff, "snowflake"),
        ["Siegemaster"] = Of(0x8a7a64, 0x5a4434, 0xd87830, "bomb"),
        ["Admiral"] = Of(0x2c4a9c, 0xf4f6ff, 0xf7b731, "anchor"),
        ["Ironclad"] = Of(0xb87a4a, 0x5a6478, 0x6ad0e0, "gear"),
        ["Chaos"] = Of(0xd83a8c, 0x3a2468, 0x4ae0d0, "swirl"),
        ["Grillmaster"] = Of(0xf4f6ff, 0xd8443c, 0x4a4654, "flame"),
        ["Leviathan"] = Of(0x2e8a9c, 0x1f4a6c, 0xe8a850, "tentacle"),
        ["Scourge"] = Of(0x54604c, 0x2c2a3c, 0x9ae04a, "horned-skull"),
        ["Skybound"] = Of(0xd8924a, 0x4a90c8, 0xf4f6ff, "wing"),
        ["Beamsson"] = Of(0x3c90b8, 0x34405c, 0xffd24a, "bolt"),
        ["Hero Of Time"] = Of(0x3aa868, 0x8a5a34, 0xf7b731, "hourglass"),
        ["Monkey King"] = Of(0xf0a828, 0xb82c34, 0xffe08a, "sun"),
        ["Fire Eater"] = Of(0xe2463f, 0xffb52e, 0xf7b731, "flame"),
        // Other dyes of the same things.
        ["Dark"] = Of(0x3f3a50, 0x241f34, 0xc84a5a, "leaf"),
        ["Blue"] = Of(0x2f7ae0, 0x1c2f78, 0x6ad8ff, "flame"),
        ["Majestic"] = Of(0x3f6ae0, 0xf4f6ff, 0xf7d060, "crown"),
        ["Tyrian"] = Of(0x8c2a9c, 0xf0d8f4, 0xf7b731, "crown"),
        ["Crimson"] = Of(0xa82a38, 0x3a1a2c, 0xff8a5a, "horned-skull"),
        ["Ruby"] = Of(0xc83048, 0x6a1a34, 0xf7c050, "claws"),
        ["Jade"] = Of(0x4ac8a0, 0x1f7a6a, 0xf4f6ff, "claws"),
        ["Midnight"] = Of(0x34407c, 0x1c2248, 0x9ab8f4, "snowflake"),
        ["Ghostly"] = Of(0xa8e0d8, 0x4a8a94, 0xf4f6ff, "ghost"),
        ["Golden"] = Of(0xf7b731, 0xb8741c, 0xfff3d6, "bolt"),
        ["Carnival"] = Of(0xe2463f, 0xf4f6ff, 0xf7b731, "star"),
        ["Stormy"] = Of(0x5a6a9c, 0x2b2444, 0xffe05a, "bolt"),
        ["Withered"] = Of(0xb08a50, 0x5a4434, 0xd8c08a, "leaf"),
        ["Frozen"] = Of(0xa8e4f8, 0x3c7ab8, 0xf4f6ff, "snowflake"),
        ["Lucky"] = Of(0x4ab848, 0x2a6a34, 0xf7d060, "clover"),
        ["Panda"] = Of(0x34303f, 0xf4f6ff, 0xf4f6ff, "paw"),
        ["Violet"] = Of(0x9a4ae8, 0x3a1a78, 0xe8b8ff, "swirl"),
        ["Fiery"] = Of(0xff8420, 0x6a1c28, 0xffcb3d, "flame"),
        ["Shiny"] = Of(0xe8ecf8, 0xa6b6ce, 0xf7b731, "spark"),
    };

    /// <summary>
    /// Built anew at each call, so it is worth keeping the result in a loop. The sign is not part
    /// of it and has to be placed separately. These keys must match the names of the tints in a
    /// drawing; they differ from the "main", "dark" and "trim" that ChestIcons uses for its chests.
    /// </summary>
    public Tints Tints => new() { ["main"] = Main, ["second"] = Second, ["trim"] = Trim };

    /// <summary>The collection that a name begins with: "Hero Of Time Boots" is of "Hero Of Time".</summary>
    public static Collection Find(string name) => s_all.TryGetValue(name, out var found) ? found : s_all["Rookie"];

    /// <summary>
    /// Takes colours as 0xRRGGBB in the order main, second, trim. All three are plain numbers, so
    /// the compiler won't notice two that are swapped. Pyro, for example, gets 0xd8442c as main,
    /// 0x6a1c28 as second and 0xffb52e as trim. The sign passes through unchecked, so a misspelt
    /// one goes unnoticed here.
    /// </summary>
    static Collection Of(uint main, uint second, uint trim, string sign) => new(Palette.Hex(main), Palette.Hex(second), Palette.Hex(trim), sign);
}
