/*
 * Maps icon names of three atlases to small recipes that build a fresh Drawing from a colour, a
 * piece name or a tier. The name switches only choose; the helpers below them hold the shapes, and
 * Dark and Bright derive further shades from the one colour given. A name that isn't known gives
 * null, which lets Icons.Find go on to the next family. Icons.Find also runs Fit on the result, so
 * solid shapes should keep 4 units away from the edge of their box or the whole drawing is scaled
 * down.
 */
using SkiaSharp;

namespace View;

/// <summary>Ribbons, badges and seals that stand behind a text or another icon. Panels, buttons and bars are <see cref="Skins"/>.</summary>
static class FrameIcons
{
    /// <summary>The colours of the five rarities, from common to mythic.</summary>
    public static readonly SKColor[] Rarities = [Palette.Hex(0x8792c8), Palette.Hex(0x2f8ff0), Palette.Hex(0xb04cf0), Palette.Hex(0xffb31a), Palette.Hex(0xff4a1c)];

    /// <summary>
    /// "sprite_node_banner_t3" takes Rarities[3], so the range 0 to 4 must stay within that array.
    /// The white 8 by 8 square has to be Flat: Fit passes over flat shapes, while a solid one would
    /// be scaled to its box less 4 on each side, which is nothing.
    /// </summary>
    [IconFamily("Menu")]
    static Drawing? Menu(string name) => name switch
    {
        "sprite6_ribbon_common" => Ribbon(Rarities[0]),
        "sprite6_ribbon_rare" => Ribbon(Rarities[1]),
        "sprite6_ribbon_epic" => Ribbon(Rarities[2]),
        "sprite6_ribbon_legendary" => Ribbon(Rarities[3]),
        "sprite6_ribbon_mythic" => Ribbon(Rarities[4]),
        "sprite_kulmajuusto_gold" => Corner(Palette.Gold),
        "sprite_kulmajuusto_green" => Corner(Palette.Green),
        "sprite_kulmajuusto_purple" => Corner(Palette.Void),
        "sprite_8x8_white" => new Drawing(8, 8).Rect(0, 0, 8, 8, 0, SKColors.White, ShapeKind.Flat),
        "sprite2_progressmeter_white" => Meter(Palette.Hex(0x8f9ac4)),
        "sprite2_progressmeter_frost" => Meter(Palette.Frost),
        "sprite2_progressmeter_void" => Meter(Palette.Void),
        "sprite_node_starslot_bw" => new Drawing().Place("star", 64, 64, tints: Tints.Of(Palette.Slate)),
        _ when Icons.GradeIn(name, "sprite_node_banner_t", 0, 4) is { } rarity => Banner(Rarities[rarity]),
        _ => null,
    };

    /// <summary>
    /// An "_inactive" name passes the same colour as its active twin; Element decides where that
    /// colour still shows.
    /// </summary>
    [IconFamily("DungeonHud")]
    static Drawing? Hud(string name) => name switch
    {
        "sprite2_progressmeter_fire" => Meter(Palette.Fire),
        "sprite_ui6_playerlvlcontainer_blue" => Crest(Palette.Blue),
        "sprite_ui6_playerlvlcontainer_red" => Crest(Palette.Red),
        "uix_skillslotlines" => EmptySlot(),
        "sprite2_elementbg_blue" => Element("snowflake", Palette.Blue, true),
        "sprite2_elementbg_orange" => Element("flame", Palette.Crimson, true),
        "sprite2_elementbg_purple" => Element("swirl", Palette.Violet, true),
        "sprite2_elementbg_red" => Element("sword", Palette.Red, true),
        "sprite2_elementbg_coin" => Element("coin", Palette.Leaf, true),
        "sprite2_elementbg_shard" => Element("shard", Palette.Slate, true),
        "sprite2_elementbg_blue_inactive" => Element("snowflake", Palette.Blue, false),
        "sprite2_elementbg_orange_inactive" => Element("flame", Palette.Crimson, false),
        "sprite2_elementbg_purple_inactive" => Element("swirl", Palette.Violet, false),
        "sprite2_elementbg_red_inactive" => Element("sword", Palette.Red, false),
        _ when Icons.GradeIn(name, "sprite_badge_round_RGB_T", 1, 5) is { } tier => Badge(tier),
        _ => null,
    };

    /// <summary>The pool of light that a lamp throws, in rings so fine that they read as a fading.</summary>
    [IconFamily("Gameplay")]
    static Drawing? Light(string name)
    {
        if (name != "sprite_light_source_additive") return null;

        var drawing = new Drawing();
        // The radii 62, 60 down to 2 make 31 faint discs on top of each other. The middle lies
        // under all 31, a point 32 away under 16 and the rim under one, which gives the fading.
        for (var radius = 62; radius > 0; radius -= 2) drawing.Circle(64, 64, radius, SKColors.White.WithAlpha(9), ShapeKind.Flat);
        return drawing;
    }

    /// <summary>
    /// Shadows lean to a deep blue instead of black, and lights to white, so a recipe needs just
    /// one colour to look whole.
    /// </summary>
    static SKColor Dark(SKColor color, float part = 0.45f) => Palette.Mix(color, Palette.Hex(0x1a1650), part);
    static SKColor Bright(SKColor color, float part = 0.4f) => Palette.Mix(color, SKColors.White, part);

    /// <summary>
    /// The tails come first and Next puts the band before them with its own outline. The notches
    /// reach 24 in and the band's round corners end at 36, so a Border of 44 keeps both in shape
    /// when the ribbon is stretched.
    /// </summary>
    static Drawing Ribbon(SKColor color) => new Drawing(256, 72) { Border = 44 }
        .Add("M8 18H50V66H8L24 42Z", Dark(color, 0.35f)).Add("M248 18H206V66H248L232 42Z", Dark(color, 0.35f))
        .Next().Rect(30, 6, 196, 50, 6, color).Rect(30, 12, 196, 4, 0, Bright(color), ShapeKind.Mark).Rect(30, 46, 196, 4, 0, Bright(color, 0.2f), ShapeKind.Mark);

    /// <summary>
    /// The rod is 84 wide over a cloth of 68 and follows Next, so it gets its own outline and
    /// sticks out on both sides.
    /// </summary>
    static Drawing Banner(SKColor color) => new Drawing(96, 128)
        .Add("M14 10H82V116L48 96L14 116Z", color).Add("M24 10H72V96L48 82L24 96Z", Dark(color, 0.3f), ShapeKind.Mark)
        .Next().Rect(6, 4, 84, 14, 7, Palette.Gold);

    static Drawing Corner(SKColor color) => new Drawing().Add("M14 5H112Q123 5 123 16V114Q123 126 114 117L11 14Q2 5 14 5Z", color);

    /// <summary>
    /// The inner hexagon is a Mark, so the coloured one remains as a rim around it and no second
    /// outline appears between them.
    /// </summary>
    static Drawing Meter(SKColor color) => new Drawing()
        .Add("M64 6L114 34V94L64 122L14 94V34Z", color).Add("M64 20L102 41V87L64 108L26 87V41Z", Dark(color, 0.5f), ShapeKind.Mark);

    static Drawing Crest(SKColor color) => new Drawing()
        .Add("M64 6L112 20V70Q104 104 64 122Q24 104 16 70V20Z", Palette.Steel).Add("M64 20L100 30V68Q92 94 64 108Q36 94 28 68V30Z", color, ShapeKind.Mark);

    static Drawing EmptySlot()
    {
        var drawing = new Drawing();
        // The bracket is drawn once, in the upper left corner of a full box. Since Place turns a
        // part about its middle, the turns of 0, 90, 180 and 270 degrees carry it into all four
        // corners.
        for (var i = 0; i < 4; i++)
            drawing.Place(new Drawing().Add("M14 46V30Q14 14 30 14H46V24H32Q24 24 24 32V46Z", SKColors.White.WithAlpha(150), ShapeKind.Flat), 64, 64, turn: i * 90);
        return drawing.Add("M58 44H70V58H84V70H70V84H58V70H44V58H58Z", SKColors.White.WithAlpha(90), ShapeKind.Flat);
    }

    static Drawing Element(string piece, SKColor color, bool isActive)
    {
        var drawing = new Drawing().Circle(64, 64, 56, isActive ? color : Palette.Iron).Circle(64, 64, 46, Dark(isActive ? color : Palette.Iron, 0.35f), ShapeKind.Mark);
        if (isActive) return drawing.Place(piece, 64, 64, 0.62f);
        // The disc is grey now, so the element's colour lives on in the shield at the lower right,
        // which replaces the tints main, light and trim. The piece is smaller and 6 higher to make
        // room.
        return drawing.Place(piece, 64, 58, 0.56f).Place("shield", 94, 92, 0.48f, tints: new() { ["main"] = color, ["light"] = Bright(color), ["trim"] = Palette.Steel });
    }

    /// <summary>White, for its material to colour. The higher the tier, the more it shines.</summary>
    static Drawing Badge(int tier)
    {
        var (edge, rays) = (Palette.Hex(0xb9c2de), Palette.Hex(0x98a3c8));
        var drawing = new Drawing();
        // The rays go in first, behind the rest. They reach 60 against the rim's 56, and every
        // other ray falls into a valley of the rim, where it shows most.
        if (tier == 5) drawing.Burst(64, 64, 60, 8, 0.6f, rays).Next();
        // Tier 5 takes this rim too, on top of its rays. Tier 1 matches none of these cases and
        // stays a bare disc.
        if (tier >= 4) drawing.Burst(64, 64, 56, 12, 0.78f, edge);
        else if (tier == 3) drawing.Burst(64, 64, 58, 8, 0.82f, edge);
        else if (tier == 2) drawing.Circle(64, 64, 56, edge);
        // With a rim the disc shrinks to 43, just inside the deepest valley of tier 4, 56 * 0.78 =
        // 43.7, so the edge colour shows all round. Without one it may fill 52.
        var radius = tier == 1 ? 52 : 43;
        return drawing.Next().Circle(64, 64, radius, Palette.White).Circle(64, 64, radius - 9, Palette.Hex(0xc7cfe8), ShapeKind.Mark);
    }
}
