/*
 * Draws currency, keys, pouches and power stones for the menu by repeating a few pieces. Menu
 * matches the name and passes a piece, a count or a grade to a builder, which places the copies
 * from back to front. Whatever should hide the others, such as a pouch, a chest's front or a key
 * ring, is therefore placed last. The stones are mostly computed from a number of corners rather
 * than drawn by hand.
 */
using SkiaSharp;

namespace View;

/// <summary>Piles, pouches and stones: one treasure drawn once, shown in ever larger heaps.</summary>
static class ResourceIcons
{
    /// <summary>
    /// Listed from the back of the heap to the front, since later pieces cover earlier ones. Heap
    /// refers to these by index.
    /// </summary>
    static readonly (float X, float Y, float Scale, float Turn)[] s_heap =
        [(64, 40, 0.52f, 0), (34, 58, 0.5f, -14), (94, 58, 0.5f, 12), (64, 72, 0.54f, 6), (26, 92, 0.48f, 10), (102, 92, 0.48f, -10), (64, 98, 0.52f, 0)];

    /// <summary>
    /// One colour for each grade, lowest first; Stone takes its index from the name's grade less
    /// one.
    /// </summary>
    static readonly SKColor[] s_stones = [Palette.Hex(0x8f86c4), Palette.Blue, Palette.Teal, Palette.Green, Palette.Gold, Palette.Red, Palette.Void, Palette.Ice];

    /// <summary>
    /// Whole names are matched before graded ones, so socket_powerstone_slot is settled before its
    /// prefix is tried for a grade. socket_powerstone_4 becomes Stone(3).
    /// </summary>
    [IconFamily("Menu")]
    static Drawing? Menu(string name) => name switch
    {
        "icon_coin_pile2" => Heap("coin", 3),
        "icon_coin_pile3" => Heap("coin", 7),
        "icon_coin_pile4" => Chest("coin", Palette.Wood, Palette.Bark),
        "icon_gem_pile1" => Heap("gem", 3),
        "icon_royaltoken_pile1" => Heap("token", 3),
        "icon_xp_pile1" => Heap("shard", 7, Tints.Of(Palette.Hex(0x3fd6f0))),
        "sprite4_shopicon_keys_s" => Keys(-24, 24),
        "sprite4_shopicon_keys_l" => Keys(-80, -40, 0, 40),
        "sprite_gempack_1" => Heap("gem", 2),
        "sprite_gempack_2" => Heap("gem", 4),
        "sprite_gempack_3" => Heap("gem", 7),
        "sprite_gempack_4" => Pouch("gem"),
        "sprite_gempack_5" => Chest("gem", Palette.Wood, Palette.Bark),
        "sprite_gempack_6" => Chest("gem", Palette.Violet, Palette.Hex(0x4a2690)).Place("crown", 64, 90, 0.42f),
        "floater_item_shardpouch" => Shards(Palette.Fire, Palette.Frost, Palette.Void),
        "floater_item_shardpouch_fire" => Shards(Palette.Fire),
        "floater_item_shardpouch_frost" => Shards(Palette.Frost),
        "floater_item_shardpouch_void" => Shards(Palette.Void),
        "floater_item_shardpouch_physical" => Shards(Palette.Steel),
        "socket_powerstone_slot" => Slot(Palette.Iron),
        "socket_powerstone_slot_selected" => Slot(Palette.Flame),
        _ when Icons.GradeIn(name, "socket_powerstone_", 1, 8) is { } grade => Stone(grade - 1),
        _ when Icons.GradeIn(name, "pillow_powerstone_", 1, 8) is { } grade => new Drawing().Place("pillow", 64, 66).Place(Stone(grade - 1), 64, 46, 0.62f),
        _ when Icons.GradeIn(name, "sprite_icon_daily_t", 0, 3) is { } tier => Daily(tier),
        _ => null,
    };

    static Drawing Heap(string piece, int count, Tints? tints = null)
    {
        // Only 2, 3 and 4 have a choice of their own; any other count shows all seven. Three takes
        // the top and the two lower corners, and four adds the middle one last, in front.
        int[] places = count switch { 2 => [1, 2], 3 => [0, 4, 5], 4 => [0, 4, 5, 3], _ => [0, 1, 2, 3, 4, 5, 6] };
        var drawing = new Drawing();
        foreach (var i in places)
        {
            var (x, y, scale, turn) = s_heap[i];
            // Small heaps have room to spare, so their pieces grow by a quarter: the top coin of
            // three is drawn at 0.65 instead of 0.52.
            drawing.Place(piece, x, y, count > 4 ? scale : scale * 1.25f, turn, tints: tints);
        }
        return drawing;
    }

    /// <summary>Keys that hang on one ring, each turned its own way.</summary>
    static Drawing Keys(params int[] turns)
    {
        var drawing = new Drawing();
        foreach (var turn in turns)
        {
            // The drawn key points to the lower right.
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
            // Swings the key about 64, 42 at a distance of 34. Turn 0 puts it at 64, 76, and the
            // added 45 makes it hang straight down; turn 40 puts it at about 42, 68, to the left.
            drawing.Place("key", 64 - sin * 34, 42 + cos * 34, 0.78f, turn + 45, tints: Tints.Of(Palette.Frost));
        }
        return drawing.Place(new Drawing().Add("M64 6A24 24 0 0 1 64 54A24 24 0 0 1 64 6ZM64 15A15 15 0 0 0 64 45A15 15 0 0 0 64 15Z", Palette.Gold), 64, 58);
    }

    static Drawing Pouch(string piece)
    {
        var drawing = new Drawing();
        // Three pieces at 34, 64 and 94 fan out, the middle one upright and 10 higher; the pouch
        // then covers their lower ends.
        for (var i = 0; i < 3; i++) drawing.Place(piece, 34 + i * 30, i == 1 ? 24 : 34, 0.42f, (i - 1) * 14);
        return drawing.Place("pouch", 64, 74, 0.84f);
    }

    static Drawing Chest(string piece, SKColor wood, SKColor dark)
    {
        // The chest comes in two halves with the treasure between them, so it seems to lie inside.
        // Both need the same tints, or the front would not match the back.
        var drawing = new Drawing().Place("chest-open", 64, 64, tints: new() { ["main"] = wood, ["dark"] = dark });
        for (var i = 0; i < 3; i++) drawing.Place(piece, 36 + i * 28, i == 1 ? 34 : 42, 0.36f, (i - 1) * 12);
        return drawing.Place("chest-open-front", 64, 64, tints: new() { ["main"] = wood, ["dark"] = dark });
    }

    static Drawing Shards(params SKColor[] colors)
    {
        var drawing = new Drawing();
        for (var i = 0; i < 3; i++)
        {
            // One colour is used for all three shards, and three colours get one each. At least
            // one is needed, as the remainder by zero would throw.
            var color = colors[i % colors.Length];
            drawing.Place("shard", 34 + i * 30, i == 1 ? 24 : 32, 0.5f, (i - 1) * 20, tints: new() { ["main"] = color, ["light"] = Palette.Mix(color, SKColors.White, 0.5f) });
        }
        var cloth = colors.Length > 1 ? Palette.Tan : Palette.Mix(colors[0], Palette.Bark, 0.35f);
        return drawing.Place("pouch", 64, 74, 0.84f, tints: new() { ["main"] = cloth, ["rope"] = Palette.Gold });
    }

    /// <summary>Eight grades of one stone: each has more facets than the one before.</summary>
    static Drawing Stone(int grade)
    {
        var color = s_stones[Math.Clamp(grade, 0, 7)];
        var light = Palette.Mix(color, SKColors.White, 0.55f);
        var drawing = new Drawing();
        // Grades 0, 1, 6 and 7 have shapes of their own and return at once. Grades 2 to 5 fall
        // through to Cut with 4, 6, 8 and 10 corners, and 5 wears a crown as well.
        switch (grade)
        {
            case 0: return drawing.Add("M40 20L82 14L104 44L92 72L106 96L60 112L28 92L22 50Z", color).Add("M40 20L82 14L66 48L22 50Z", light, ShapeKind.Mark);
            case 1: return drawing.Oval(64, 64, 50, 42, color).Oval(54, 52, 26, 17, light, ShapeKind.Mark);
            case 6: return drawing.Burst(64, 64, 58, 8, 0.72f, color).Burst(64, 64, 38, 8, 0.6f, light, ShapeKind.Mark);
            case 7: return drawing.Place("moon", 62, 64, 1, tints: Tints.Of(color)).Place("spark", 88, 48, 0.42f, tints: Tints.Of(Palette.Frost));
        }
        drawing = Cut(color, grade switch { 2 => 4, 3 => 6, 4 => 8, _ => 10 });
        return grade == 5 ? drawing.Place("crown", 64, 62, 0.42f) : drawing;
    }

    /// <summary>A cut stone from above: facets around a table, light where they face the upper left.</summary>
    static Drawing Cut(SKColor color, int corners)
    {
        const float Outer = 57, Inner = 30;
        // Angles run clockwise from the top. The half step puts a flat edge there instead of a
        // corner: with 4 corners and radius 57, corner 0 is at about 104.3, 23.7.
        string At(float corner, float radius)
        {
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * (corner + 0.5f) / corners);
            return $"{64 + sin * radius:0.#} {64 - cos * radius:0.#}";
        }
        string Ring(float radius) => "M" + string.Join('L', Enumerable.Range(0, corners).Select(i => At(i, radius))) + "Z";

        var drawing = new Drawing().Add(Ring(Outer), color);
        for (var i = 0; i < corners; i++)
        {
            // The middle of facet i lies at i + 1 steps, and adding an eighth of a turn makes the
            // cosine 1 towards the upper left. With 8 corners, facet 6 is mixed half with white,
            // and facet 2, opposite, half with Deep.
            var facing = MathF.Cos(2 * MathF.PI * (i + 1f) / corners + MathF.PI / 4);
            var shade = Palette.Mix(color, facing > 0 ? SKColors.White : Palette.Deep, MathF.Abs(facing) * 0.5f);
            // For the last facet, corner i + 1 is a full turn on and meets corner 0, so no
            // wrapping is needed.
            drawing.Add($"M{At(i, Outer)}L{At(i + 1, Outer)}L{At(i + 1, Inner)}L{At(i, Inner)}Z", shade, ShapeKind.Mark);
        }
        return drawing.Add(Ring(Inner), Palette.Mix(color, SKColors.White, 0.35f), ShapeKind.Mark);
    }

    /// <summary>
    /// The innermost circle sits 4 lower than the others, so the dark edge is 10 wide above and 2
    /// below, which makes the slot look hollow.
    /// </summary>
    static Drawing Slot(SKColor rim) => new Drawing()
        .Circle(64, 64, 54, rim).Circle(64, 64, 42, Palette.Deep, ShapeKind.Mark).Circle(64, 68, 36, Palette.Hex(0x2a3c7e), ShapeKind.Mark);

    /// <summary>The day's dungeon on a page, from harmless to deadly.</summary>
    static Drawing Daily(int tier) => new Drawing().Place("scroll", 64, 64).Place(tier switch { 0 => "leaf", 1 => "sword", 2 => "skull", _ => "horned-skull" }, 64, 64, 0.48f);
}
