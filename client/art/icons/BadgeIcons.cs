/*
 * Draws the menu icons for player titles and for guild tower attacks by stacking shared pieces,
 * circles and paths in a Drawing. Menu tries the sprite name against the fixed titles, then the
 * graded ones, then the attacks, and hands what it read to Title, Veteran, Rank or Attack. A name
 * that fits nothing yields null.
 */
using SkiaSharp;

namespace View;

/// <summary>The titles that a player wears beside the name, and what a guild's towers shoot.</summary>
static class BadgeIcons
{
    static readonly SKColor[] s_metals = [Palette.Copper, Palette.Steel, Palette.Gold, Palette.Void];

    /// <summary>
    /// Veteran takes the tier as it is read, from 1, but Rank counts from 0 and gets one less. An
    /// attack name must split into exactly four parts: sprite_attack_bomb_frost gives bomb and
    /// frost, while a fifth part or another element ends in null.
    /// </summary>
    [IconFamily("Menu")]
    static Drawing? Menu(string name) => name switch
    {
        "sprite_title_connoisseur" => Title("gem", 0),
        "sprite_title_conqueror2" => Title("horned-skull", 2),
        "sprite_title_conqueror3" => Title("horned-skull", 3),
        "sprite_title_firestarter" => Title("flame", 0),
        "sprite_title_frostblade" => Title("sword", 0, new() { ["main"] = Palette.Frost, ["light"] = Palette.Ice, ["trim"] = Palette.White }),
        "sprite_title_hero" => Title("crown", 0),
        "sprite_title_undefeated" => Title("crossed-swords", 0),
        "sprite_title_voidmancer" => Title("staff", 0),
        _ when Icons.GradeIn(name, "sprite_title_veteran_t", 1, 7) is { } tier => Veteran(tier),
        _ when Icons.GradeIn(name, "sprite_title_xp_t", 1, 16) is { } tier => Rank(tier - 1),
        _ when name.StartsWith("sprite_attack_") && name.Split('_') is [_, _, var attack, ("fire" or "frost" or "void") and var element] => Attack(attack, element),
        _ => null,
    };

    static Drawing Title(string piece, int stars, Tints? tints = null)
    {
        var drawing = new Drawing().Place("laurel", 64, 66).Place(piece, 64, stars > 0 ? 56 : 60, 0.66f, tints: tints);
        // Stars stand 26 apart around x = 64: two land at 51 and 77, three at 38, 64 and 90.
        for (var i = 0; i < stars; i++) drawing.Place("star", 64 + (i - (stars - 1) / 2f) * 26, 108, 0.24f);
        return drawing;
    }

    /// <summary>The oldest players' badge: it grows rays, then wings, then a crown.</summary>
    static Drawing Veteran(int tier)
    {
        SKColor[] faces = [Palette.Iron, Palette.Blue, Palette.Leaf, Palette.Fire, Palette.Void, Palette.Crimson, Palette.Deep];
        // Tiers count from 1 and faces from 0. The clamp gives a tier out of range the first or
        // last colour instead of an exception.
        var face = faces[Math.Clamp(tier - 1, 0, 6)];
        var drawing = new Drawing();
        if (tier >= 4) drawing.Place("wing", 104, 58, 0.5f).Place("wing", 24, 58, 0.5f, mirrored: true);
        if (tier >= 2) drawing.Burst(64, 68, 52, 8 + tier, 0.8f, Palette.Gold);
        drawing.Next().Circle(64, 68, 39, tier == 1 ? Palette.Steel : Palette.Flame).Circle(64, 68, 31, face, ShapeKind.Mark);
        drawing.Place("star", 64, 67, 0.4f, tints: Tints.Of(Palette.White));
        return tier >= 6 ? drawing.Place("crown", 64, 25, 0.34f) : drawing;
    }

    /// <summary>Sixteen ranks: four metals with one to four chevrons.</summary>
    static Drawing Rank(int rank)
    {
        // The metal changes after four ranks, the chevrons with each one: sprite_title_xp_t6
        // arrives as rank 5, so 5 / 4 = 1 is steel and 5 % 4 + 1 = 2 chevrons.
        var (metal, count) = (s_metals[rank / 4 % 4], rank % 4 + 1);
        var drawing = new Drawing().Add("M18 8H110V92L64 122L18 92Z", metal)
            .Add("M28 18H100V87L64 110L28 87Z", Palette.Mix(metal, Palette.Deep, 0.7f), ShapeKind.Mark).Next();
        // One more chevron lifts the top by 9, about half the step of 17, which keeps the stack
        // near the middle of the shield: two start at 44 and 61, four at 26, 43, 60 and 77.
        var top = 62 - count * 9;
        for (var i = 0; i < count; i++)
        {
            var y = top + i * 17;
            drawing.Add($"M64 {y}L92 {y + 14}V{y + 25}L64 {y + 11}L36 {y + 25}V{y + 14}Z", Palette.Mix(metal, SKColors.White, 0.35f));
        }
        return drawing;
    }

    /// <summary>
    /// Menu lets only fire, frost and void through, so the last colour arm means void. An unknown
    /// attack gives null, although its plate is already placed.
    /// </summary>
    static Drawing? Attack(string attack, string element)
    {
        (SKColor Main, SKColor Light) colors = element switch
        {
            "fire" => (Palette.Fire, Palette.Flame),
            "frost" => (Palette.Frost, Palette.Ice),
            _ => (Palette.Void, Palette.Hex(0xe2c8ff)),
        };
        var drawing = new Drawing().Place("plate-" + element, 64, 64);
        return attack switch
        {
            "arrow" => drawing.Place("arrow", 64, 64, 0.78f, tints: new() { ["main"] = colors.Light, ["trim"] = colors.Main }),
            "aura" => drawing.Circle(64, 64, 44, colors.Main).Circle(64, 64, 34, Palette.Mix(colors.Main, Palette.Deep, 0.5f), ShapeKind.Mark)
                .Next().Circle(64, 64, 25, colors.Light).Next().Place("spark", 64, 64, 0.26f),
            "beam" => drawing.Add("M20 84L88 16L112 40L44 108Z", colors.Main).Add("M28 92L96 24L104 32L36 100Z", colors.Light, ShapeKind.Mark)
                .Next().Circle(34, 94, 20, colors.Main).Circle(34, 94, 9, colors.Light, ShapeKind.Mark),
            "bomb" => drawing.Place("bomb", 64, 62, 0.78f, tints: new() { ["main"] = colors.Main, ["spark"] = colors.Light }),
            _ => null,
        };
    }
}
