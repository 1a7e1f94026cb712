/*
 * Draws treasure chests from a sprite name that holds a kind and a lid state. Menu strips the
 * prefix, reads the lid from the ending, and picks colours and a sign by what remains, either from
 * its own list or from the maker of that name. FindWideOpen goes the other way: it rewrites a
 * configured sprite name to the "wide" ending, which Menu turns into the fully open chest.
 */
using SkiaSharp;

namespace View;

/// <summary>One chest for every maker and price: shut, ajar, or wide open.</summary>
static class ChestIcons
{
    /// <summary>
    /// The sprite ending "open" means Ajar here; only "wide" means Open.
    /// </summary>
    enum Lid { Shut, Ajar, Open }

    /// <summary>As it is while everything flies out of it. What is no chest has no lid.</summary>
    public static Sprite? FindWideOpen(ChestType chest)
    {
        var name = ConfigUi.ChestTypeVisualConfigs[chest].FloaterOpened.SpriteId;
        return Sprites.Find(name.Contains("_chest_") ? name.Replace("_open", "_wide").Replace("_closed", "_wide") : name);
    }

    [IconFamily("Menu")]
    static Drawing? Menu(string name)
    {
        var kind = name.Replace("sprite2_floater_chest_", "").Replace("sprite_floater_chest_", "");
        // Nothing was stripped, so the name has neither chest prefix and is not drawn here.
        if (kind == name) return null;

        // A name without a known ending counts as shut. For sprite_floater_chest_wood_wide, the
        // kind "wood_wide" gives Open, and cutting the ending and its underscore leaves "wood".
        var (ending, lid) = kind.EndsWith("wide") ? ("wide", Lid.Open) : kind.EndsWith("open") ? ("open", Lid.Ajar) : ("closed", Lid.Shut);
        return kind.Replace(ending, "").TrimEnd('_') switch
        {
            "" => Chest(lid, Palette.Steel, Palette.Iron, Palette.Blue, null),
            "wood" => Chest(lid, Palette.Wood, Palette.Bark, Palette.Iron, null),
            "grande" => Chest(lid, Palette.Blue, Palette.Navy, Palette.Gold, "star"),
            "epic" => Chest(lid, Palette.Violet, Palette.Hex(0x43208c), Palette.Gold, "gem"),
            "luxury" => Chest(lid, Palette.White, Palette.Hex(0xb8bce0), Palette.Gold, "gem"),
            "guild" => Chest(lid, Palette.Leaf, Palette.Hex(0x24603a), Palette.Gold, "shield"),
            "ancient" => Chest(lid, Palette.Teal, Palette.Hex(0x1b6a6a), Palette.Flame, "sun"),
            "legendary_ancient" => Chest(lid, Palette.Gold, Palette.Copper, Palette.White, "sun"),
            "fire_items" => Chest(lid, Palette.Fire, Palette.Crimson, Palette.Flame, "flame"),
            "frost_items" => Chest(lid, Palette.Frost, Palette.Blue, Palette.White, "snowflake"),
            "void_items" => Chest(lid, Palette.Void, Palette.Violet, Palette.Hex(0xe2c8ff), "swirl"),
            "physical_items" => Chest(lid, Palette.Iron, Palette.Slate, Palette.Steel, "sword"),
            "regal_majestic_cosmetic" => Chest(lid, "Majestic"),
            "regal_tyrian_cosmetic" => Chest(lid, "Tyrian"),
            "herooftime" => Chest(lid, "Hero Of Time"),
            "monkeyking" => Chest(lid, "Monkey King"),
            var maker => Maker.TryFind(maker) == null ? null : Chest(lid, maker),
        };
    }

    static Drawing Chest(Lid lid, string maker)
    {
        var look = Maker.Find(maker);
        return Chest(lid, look.Main, look.Second, look.Trim, look.Sign);
    }

    static Drawing Chest(Lid lid, SKColor main, SKColor dark, SKColor trim, string? sign)
    {
        // The chest pieces call their second colour "dark", so a maker's Second arrives under that
        // key and not as "second".
        var tints = new Tints { ["main"] = main, ["dark"] = dark, ["trim"] = trim };
        var drawing = new Drawing();
        if (lid == Lid.Open) drawing.Place("chest-open", 64, 64, tints: tints).Place("chest-open-front", 64, 64, tints: tints);
        else drawing.Place(lid == Lid.Ajar ? "chest-ajar" : "chest", 64, 64, tints: tints);
        // The sign sits 6 units lower once the lid is raised, and keeps its own colours because no
        // tints are passed.
        return sign == null ? drawing : drawing.Place(sign, 64, lid == Lid.Shut ? 82 : 88, 0.42f);
    }
}
