/*
 * Answers the names of the GuildEmblem atlas with layers that share a box of 128 by 128, so they
 * fit when laid over each other. Emblem strips the prefix and an optional "square_", then tries
 * numbered signs, numbered patterns and fixed names in turn. Signs are shared pieces turned grey,
 * patterns are cut to the frame's outline, and anything unknown gives null, so that Icons.Find can
 * look further.
 */
using SkiaSharp;

namespace View;

/// <summary>
/// The parts of a guild's emblem. They lie on top of each other in one box, and each but the border takes a colour of
/// the guild's choice, so they are drawn in white and grey.
/// </summary>
static class EmblemIcons
{
    const string Shield = "M64 8Q88 22 114 20Q118 84 64 122Q10 84 14 20Q40 22 64 8Z", Square = "M24 6H104Q122 6 122 24V104Q122 122 104 122H24Q6 122 6 104V24Q6 6 24 6Z";

    /// <summary>
    /// The order is part of the names: "icon1" is the skull and "icon22" the sun, so a sign moved
    /// in this list changes existing emblems.
    /// </summary>
    static readonly string[] s_signs =
    [
        "skull", "sword", "crown", "flame", "snowflake", "swirl", "crossed-swords", "axe", "horned-skull", "star", "bolt",
        "moon", "anchor", "paw", "goblin", "bat", "spider", "fist", "heart", "eye", "wing", "sun",
    ];

    /// <summary>
    /// Shapes may run past the box, as 9 does from -20 to 148, since Pattern cuts them to the
    /// frame. The numbers 6, 14 and 17 have no entry and give null.
    /// </summary>
    static readonly Dictionary<int, string> s_patterns = new()
    {
        [1] = "M64 0H128V128H64Z",
        [2] = "M0 64H128V128H0Z",
        [3] = "M0 0L128 128H0Z",
        [4] = "M64 0H128V64H64ZM0 64H64V128H0Z",
        [5] = "M44 0H84V128H44Z",
        [7] = "M0 44H128V84H0Z",
        [8] = "M48 0H80V48H128V80H80V128H48V80H0V48H48Z",
        [9] = "M0 -20L20 -20L64 40L108 -20H148L88 64L148 148H108L64 88L20 148H-20L40 64L-20 -20Z",
        [10] = "M0 0H16V128H0ZM32 0H48V128H32ZM64 0H80V128H64ZM96 0H112V128H96Z",
        [11] = "M0 16H128V32H0ZM0 48H128V64H0ZM0 80H128V96H0ZM0 112H128V128H0Z",
        [12] = "M-20 60L64 0L148 60V92L64 32L-20 92Z",
        [13] = "M0 30L30 0H60L0 60ZM0 90L90 0H120L0 120ZM22 128L128 22V52L52 128ZM82 128L128 82V112L112 128Z",
        [15] = "M64 14L112 64L64 114L16 64Z",
        [16] = "M64 62L40 -30H88ZM64 62L150 20V70ZM64 62L-22 20V70ZM64 62L20 150H-30ZM64 62L108 150H158Z",
        [18] = "M0 0H128L64 84Z",
        [19] = "M0 0H32V32H0ZM64 0H96V32H64ZM32 32H64V64H32ZM96 32H128V64H96ZM0 64H32V96H0ZM64 64H96V96H64ZM32 96H64V128H32ZM96 96H128V128H96Z",
        [20] = "M0 40Q16 20 32 40T64 40T96 40T128 40V64Q112 84 96 64T64 64T32 64T0 64ZM0 92Q16 72 32 92T64 92T96 92T128 92V128H0Z",
    };

    [IconFamily("GuildEmblem")]
    static Drawing? Emblem(string name)
    {
        const string Prefix = "guild_emblem_";
        if (!name.StartsWith(Prefix)) return null;
        var part = name[Prefix.Length..];
        var isSquare = part.StartsWith("square_");
        if (isSquare) part = part[7..];
        if (Icons.GradeIn(part, "icon", 1, 22) is { } icon) return Sign(s_signs[(icon - 1) % s_signs.Length], isSquare ? 0.78f : 0.56f, isSquare ? 64 : 60);
        if (Icons.GradeIn(part, "pattern", 1, 20) is { } pattern) return s_patterns.TryGetValue(pattern, out var shape) ? Pattern(shape, isSquare ? Square : Shield) : null;
        return part switch
        {
            "bg" => new Drawing().Add(Shield, SKColors.White),
            "border" => Border(Palette.Slate),
            "border_gold" => Border(Palette.Gold),
            "border_silver" => Border(Palette.Steel),
            "border_bronze" => Border(Palette.Copper),
            _ => null,
        };
    }

    /// <summary>
    /// Bleach returns a copy, which matters because Icons.Piece hands out one cached drawing to all
    /// callers.
    /// </summary>
    static Drawing Sign(string piece, float scale, float y) => new Drawing().Place(Icons.Piece(piece).Bleach(), 64, y, scale);

    static Drawing Pattern(string shape, string frame)
    {
        using var inside = SKPath.ParseSvgPathData(frame);
        using var whole = SKPath.ParseSvgPathData(shape);
        // Flat keeps an outline from being drawn around the pattern where it meets the frame.
        return new Drawing().Add(whole.Op(inside, SKPathOp.Intersect), SKColors.White, ShapeKind.Flat);
    }

    /// <summary>
    /// The second loop runs against the first, so the winding rule leaves it open as a hole,
    /// through which background, pattern and sign show.
    /// </summary>
    static Drawing Border(SKColor color) =>
        new Drawing().Add("M64 4Q90 18 118 16Q124 86 64 126Q4 86 10 16Q38 18 64 4ZM64 18Q42 30 22 30Q20 78 64 110Q108 78 106 30Q86 30 64 18Z", color);
}
