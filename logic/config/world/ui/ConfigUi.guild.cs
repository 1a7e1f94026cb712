/*
 * Lists the colours and images that a guild emblem may use and turns an emblem's ids into them.
 * The sorted lists are the source; the dictionaries and id lists below are built from them and
 * must stay below them. GetGuildEmblemVisualConfig takes a GuildEmblemId and looks up each layer
 * in the dictionaries. The random presets hold ids alone, so an id that is removed from a list
 * must go from the presets too.
 */
using Engine;

namespace App;

partial class ConfigUi
{
    /// <summary>The layers from which a guild's emblem is put together. 0 is no icon and no pattern.</summary>
    public static class Guild
    {
        /// <summary>
        /// Id 0 is a real image here, unlike in the icons and patterns, where it means an empty
        /// layer.
        /// </summary>
        public static readonly List<KeyValuePair<short, GuildEmblemImageConfig>> EmblemBackgroundsSorted = [new(0, Image("guild_emblem_bg"))];

        public static readonly List<KeyValuePair<short, GuildEmblemImageConfig>> EmblemBordersSorted =
        [
            new(GuildEmblemBorderId.Plain, Image("guild_emblem_border")),
            new(GuildEmblemBorderId.Gold, Image("guild_emblem_border_gold")),
            new(GuildEmblemBorderId.Silver, Image("guild_emblem_border_silver")),
            new(GuildEmblemBorderId.Bronze, Image("guild_emblem_border_bronze")),
        ];

        /// <summary>
        /// An emblem holds the id and not the colour, so a new value under an old id recolours the
        /// emblems that use it. A new colour needs a new id.
        /// </summary>
        public static readonly List<KeyValuePair<short, ColorInt>> EmblemColorsSorted =
        [
            new(0, new("#D10000")),
            new(1, new("#F98B00")),
            new(2, new("#F9D600")),
            new(3, new("#5EBA2A")),
            new(4, new("#28929B")),
            new(5, new("#257FD1")),
            new(6, new("#6547AD")),
            new(7, new("#B04390")),
            new(8, new("#F3F3F3")),
            new(9, new("#434343")),
        ];

        /// <summary>
        /// Gives 23 entries: the empty one under 0 and the icons 1 to 22.
        /// </summary>
        public static readonly List<KeyValuePair<short, GuildEmblemImageConfig>> EmblemIconsSorted = Numbered("icon", Enumerable.Range(1, 22));

        /// <summary>
        /// The ids have gaps at 6, 14 and 17, so an id is not a position in the list: pattern 7
        /// stands at index 6. Look patterns up by id in EmblemPatterns.
        /// </summary>
        public static readonly List<KeyValuePair<short, GuildEmblemImageConfig>> EmblemPatternsSorted =
            Numbered("pattern", [1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 13, 15, 16, 18, 19, 20]);

        /// <summary>
        /// The numbers are ids in EmblemColorsSorted. (9, 8, 6) is a background of #434343 with an
        /// icon of #F3F3F3 and a pattern of #6547AD. In each triple the three ids differ, so that
        /// no layer vanishes into another; keep to this when adding one.
        /// </summary>
        public static readonly List<GuildEmblemColorPreset> EmblemColorRandomPresets = new (short Background, short Icon, short Pattern)[]
        {
            (9, 8, 6), (9, 8, 1), (9, 8, 3), (9, 8, 2), (9, 8, 4), (9, 8, 5), (9, 8, 7), (9, 2, 0), (9, 2, 4), (9, 2, 5), (9, 2, 6),
            (9, 2, 7), (0, 2, 9), (0, 2, 1), (0, 2, 4), (0, 2, 5), (0, 8, 9), (0, 8, 5), (1, 8, 0), (1, 9, 2), (1, 5, 2), (1, 8, 2),
            (1, 8, 5), (1, 8, 9), (2, 8, 4), (2, 8, 7), (2, 4, 8), (3, 8, 0), (3, 8, 5), (3, 8, 6), (3, 8, 9), (3, 2, 4), (4, 8, 1),
            (4, 8, 5), (4, 8, 9), (4, 2, 7), (4, 2, 9), (5, 2, 0), (5, 8, 0), (5, 8, 3), (5, 2, 6), (5, 8, 6), (5, 8, 7), (6, 8, 3),
            (6, 8, 4), (6, 2, 5), (6, 8, 5), (6, 2, 7), (6, 8, 7), (6, 8, 9), (6, 2, 9), (7, 2, 1), (7, 8, 1), (7, 8, 6), (7, 8, 5),
            (7, 8, 3),
        }.Select(preset => new GuildEmblemColorPreset(preset.Background, preset.Icon, preset.Pattern)).ToList();

        /// <summary>
        /// A 0 leaves its layer out: (6, 0) is icon 6 without a pattern and (0, 4) is pattern 4
        /// without an icon. No pair is (0, 0), which would leave the emblem bare.
        /// </summary>
        public static readonly List<GuildEmblemImagePreset> EmblemImageRandomPresets = new (short Icon, short Pattern)[]
        {
            (6, 0), (9, 0), (5, 0), (17, 0), (19, 0), (12, 0), (11, 3), (8, 3), (9, 3), (14, 3), (18, 3), (0, 4), (19, 5), (5, 5), (0, 5),
            (0, 7), (6, 8), (7, 8), (16, 8), (0, 8), (0, 9), (21, 9), (5, 9), (0, 10), (14, 10), (21, 10), (19, 10), (8, 10), (7, 10),
            (7, 11), (15, 11), (14, 11), (8, 11), (4, 11), (2, 11), (8, 11), (16, 11), (0, 11), (0, 12), (0, 13), (19, 13), (8, 13),
            (9, 13), (1, 13), (6, 13), (11, 13), (0, 15), (5, 15), (17, 16), (16, 16), (13, 18), (10, 18), (18, 18), (0, 18), (0, 19),
            (4, 19), (17, 19), (20, 19), (3, 20), (19, 20),
        }.Select(preset => new GuildEmblemImagePreset(preset.Icon, preset.Pattern)).ToList();

        /// <summary>
        /// The constructor throws on a repeated key, so a duplicate id in a sorted list shows up as
        /// soon as the class loads.
        /// </summary>
        public static readonly Dictionary<short, GuildEmblemImageConfig> EmblemBackgrounds = new(EmblemBackgroundsSorted);
        public static readonly Dictionary<short, GuildEmblemImageConfig> EmblemBorders = new(EmblemBordersSorted);
        public static readonly Dictionary<short, ColorInt> EmblemColors = new(EmblemColorsSorted);
        public static readonly Dictionary<short, GuildEmblemImageConfig> EmblemIcons = new(EmblemIconsSorted);
        public static readonly Dictionary<short, GuildEmblemImageConfig> EmblemPatterns = new(EmblemPatternsSorted);
        /// <summary>
        /// Taken from the dictionaries, whose order of keys is not guaranteed. Where order matters,
        /// go through the sorted lists.
        /// </summary>
        public static readonly List<short>
            EmblemBackgroundIds = [.. EmblemBackgrounds.Keys], EmblemColorIds = [.. EmblemColors.Keys], EmblemIconIds = [.. EmblemIcons.Keys], EmblemPatternIds = [.. EmblemPatterns.Keys];

        public static readonly Dictionary<GuildRole, Color> RoleColors = new()
        {
            [GuildRole.Leader] = Color.Hex("#C01313"),
            [GuildRole.Officer] = Color.Hex("#E69138"),
            [GuildRole.Member] = Color.Hex("#3D85C6"),
        };

        /// <summary>A layer of an unknown id is white and empty.</summary>
        public static GuildEmblemVisualConfig GetGuildEmblemVisualConfig(GuildEmblemId id) => new(
            EmblemColors.GetValueOrDefault(id.BackgroundColorId, ColorInt.white),
            EmblemBackgrounds.GetValueOrDefault(id.BackgroundImageId).Default,
            EmblemBorders.GetValueOrDefault(id.BorderImageId).Default,
            EmblemColors.GetValueOrDefault(id.IconColorId, ColorInt.white),
            EmblemIcons.GetValueOrDefault(id.IconImageId).Default,
            EmblemColors.GetValueOrDefault(id.PatternColorId, ColorInt.white),
            EmblemPatterns.GetValueOrDefault(id.PatternImageId).Default);

        /// <summary>
        /// Backgrounds and borders have no square variant, so one sprite serves both the emblem and
        /// the editor.
        /// </summary>
        static GuildEmblemImageConfig Image(string sprite) => new(new("GuildEmblem", sprite), new("GuildEmblem", sprite));

        /// <summary>
        /// Puts the empty entry under 0 in front, so the ids passed in must not contain 0, or the
        /// dictionary built from the list would throw. For the layer icon, id 3 yields
        /// guild_emblem_icon3 and guild_emblem_square_icon3.
        /// </summary>
        static List<KeyValuePair<short, GuildEmblemImageConfig>> Numbered(string layer, IEnumerable<int> ids) =>
        [
            new(0, default),
            .. ids.Select(id => KeyValuePair.Create((short)id,
                new GuildEmblemImageConfig(new("GuildEmblem", $"guild_emblem_{layer}{id}"), new("GuildEmblem", $"guild_emblem_square_{layer}{id}")))),
        ];

        /// <summary>As the emblem shows it, and as the editor's cell does.</summary>
        public readonly record struct GuildEmblemImageConfig(SpriteAtlasEntry Default, SpriteAtlasEntry Square);
        public readonly record struct GuildEmblemColorPreset(short BackgroundColorId, short IconColorId, short PatternColorId);
        public sealed record GuildEmblemImagePreset(short IconId, short PatternId);

        /// <summary>
        /// Filled by position, and neighbouring images share one type. Swapping BackgroundImage and
        /// BorderImage would still compile, so the call must change along with this order.
        /// </summary>
        public sealed record GuildEmblemVisualConfig(
            ColorInt BackgroundColor, SpriteAtlasEntry BackgroundImage, SpriteAtlasEntry BorderImage,
            ColorInt IconColor, SpriteAtlasEntry IconImage, ColorInt PatternColor, SpriteAtlasEntry PatternImage);
    }
}
