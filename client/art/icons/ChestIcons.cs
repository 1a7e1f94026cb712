using SkiaSharp;

namespace View;

/// <summary>One chest for every maker and price, shut or open.</summary>
static class ChestIcons
{
    [IconFamily("Menu")]
    static Drawing? Menu(string name)
    {
        var kind = name.Replace("sprite2_floater_chest_", "").Replace("sprite_floater_chest_", "");
        if (kind == name) return null;

        var isOpen = kind.EndsWith("open");
        return kind.Replace(isOpen ? "open" : "closed", "").TrimEnd('_') switch
        {
            "" => Chest(isOpen, Palette.Steel, Palette.Iron, Palette.Blue, null),
            "wood" => Chest(isOpen, Palette.Wood, Palette.Bark, Palette.Iron, null),
            "grande" => Chest(isOpen, Palette.Blue, Palette.Navy, Palette.Gold, "star"),
            "epic" => Chest(isOpen, Palette.Violet, Palette.Hex(0x43208c), Palette.Gold, "gem"),
            "luxury" => Chest(isOpen, Palette.White, Palette.Hex(0xb8bce0), Palette.Gold, "gem"),
            "guild" => Chest(isOpen, Palette.Leaf, Palette.Hex(0x24603a), Palette.Gold, "shield"),
            "ancient" => Chest(isOpen, Palette.Teal, Palette.Hex(0x1b6a6a), Palette.Flame, "sun"),
            "legendary_ancient" => Chest(isOpen, Palette.Gold, Palette.Copper, Palette.White, "sun"),
            "fire_items" => Chest(isOpen, Palette.Fire, Palette.Crimson, Palette.Flame, "flame"),
            "frost_items" => Chest(isOpen, Palette.Frost, Palette.Blue, Palette.White, "snowflake"),
            "void_items" => Chest(isOpen, Palette.Void, Palette.Violet, Palette.Hex(0xe2c8ff), "swirl"),
            "physical_items" => Chest(isOpen, Palette.Iron, Palette.Slate, Palette.Steel, "sword"),
            "regal_majestic_cosmetic" => Chest(isOpen, "Majestic"),
            "regal_tyrian_cosmetic" => Chest(isOpen, "Tyrian"),
            "herooftime" => Chest(isOpen, "Hero Of Time"),
            "monkeyking" => Chest(isOpen, "Monkey King"),
            var maker => Chest(isOpen, maker),
        };
    }

    static Drawing Chest(bool isOpen, string maker)
    {
        var look = Maker.Find(maker);
        return Chest(isOpen, look.Main, look.Second, look.Trim, look.Sign);
    }

    static Drawing Chest(bool isOpen, SKColor main, SKColor dark, SKColor trim, string? sign)
    {
        var tints = new Tints { ["main"] = main, ["dark"] = dark, ["trim"] = trim };
        var drawing = new Drawing();
        if (isOpen) drawing.Place("chest-open", 64, 64, tints: tints).Place("chest-open-front", 64, 64, tints: tints);
        else drawing.Place("chest", 64, 64, tints: tints);
        return sign == null ? drawing : drawing.Place(sign, 64, isOpen ? 88 : 82, 0.42f);
    }
}
