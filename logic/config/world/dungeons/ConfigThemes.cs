/*
 * Loads two content files when first used: themes with their building blocks, and sets of moods. A
 * theme names its mood sets, and a mood set names its moods. Both are walked with the same helper,
 * which takes the last position and gives the next entry, so callers keep only an index.
 */
namespace App;

/// <summary>The looks of the dungeons: content/World/Themes.json.</summary>
public static class ConfigThemes
{
    public static readonly Dictionary<DungeonThemeType, DungeonThemeConfig> THEME_CONFIGS = Load();
    public static readonly List<DungeonThemeType> ALL_DUNGEON_THEME_TYPES = LangUtil.GetEnumValues<DungeonThemeType>();

    /// <summary>
    /// Throws for a theme that the file does not describe, although ALL_DUNGEON_THEME_TYPES may
    /// list it.
    /// </summary>
    public static DungeonThemeConfig GetThemeConfig(DungeonThemeType type) => THEME_CONFIGS[type];

    /// <summary>The file names blocks as they stand in their theme's folder.</summary>
    static Dictionary<DungeonThemeType, DungeonThemeConfig> Load()
    {
        var themes = ContentJson.Load<Dictionary<DungeonThemeType, DungeonThemeConfig>>("World/Themes");
        // A block "Floor" of the theme Castle becomes Assets/DungeonBlocks/Castle/Floor and keeps
        // its weight. Only values of existing keys are replaced, which current .NET allows during
        // the loop; adding a key here would break it. It must run just once per load, or the
        // folder would be put in front twice.
        foreach (var (theme, config) in themes)
            foreach (var (type, blocks) in config.DungeonBlocks)
                config.DungeonBlocks[type] = blocks.ToDictionary(block => $"Assets/DungeonBlocks/{theme}/{block.Key}", block => block.Value);
        return themes;
    }

    public sealed class DungeonThemeConfig
    {
        public SpriteAtlasEntry Snapshot { get; init; }
        public List<DungeonMoodSetType> MoodSets { get; init; }

        /// <summary>Blocks with their weights, by the kind of place they fill.</summary>
        public Dictionary<DungeonBlockType, Dictionary<string, int>> DungeonBlocks { get; init; }

        /// <summary>
        /// Pass -1 to start with the first set. An empty MoodSets throws, because the position is
        /// divided by its length.
        /// </summary>
        public DungeonMoodSetType GetNextMoodSet(int fromIdx) => ConfigMoods.Next(MoodSets, fromIdx);
    }
}

/// <summary>Light, fog and colours of the rooms: content/World/Moods.json.</summary>
public static class ConfigMoods
{
    /// <summary>
    /// Covers these six themes only, so indexing it with another one throws.
    /// </summary>
    public static readonly Dictionary<DungeonThemeType, DungeonMoodType> TOWER_SURVIVAL_MOODS = new()
    {
        [DungeonThemeType.Castle] = DungeonMoodType.MoodStrongholdCastle,
        [DungeonThemeType.Desert] = DungeonMoodType.MoodStrongholdDesert,
        [DungeonThemeType.Forge] = DungeonMoodType.MoodStrongholdCastleFire,
        [DungeonThemeType.Jungle] = DungeonMoodType.MoodStrongholdJungle,
        [DungeonThemeType.VoidCastle] = DungeonMoodType.MoodStrongholdCastleVoid,
        [DungeonThemeType.WinterCastle] = DungeonMoodType.MoodStrongholdCastleFrost,
    };

    /// <summary>
    /// The file holds plain lists of moods; each is wrapped so that it can be walked with
    /// GetNextMood.
    /// </summary>
    public static readonly Dictionary<DungeonMoodSetType, DungeonMoodSetConfig> MOOD_SET_CONFIGS =
        ContentJson.Load<Dictionary<DungeonMoodSetType, List<DungeonMoodType>>>("World/Moods").ToDictionary(set => set.Key, set => new DungeonMoodSetConfig(set.Value));

    public static readonly List<DungeonMoodSetType> ALL_DUNGEON_MOOD_SET_TYPES = LangUtil.GetEnumValues<DungeonMoodSetType>();

    public static DungeonMoodSetConfig GetDungeonMoodSetConfig(DungeonMoodSetType type) => MOOD_SET_CONFIGS[type];

    /// <summary>Goes round the list; positions before its start give the first member of all.</summary>
    internal static T Next<T>(List<T> list, int from) => (from + 1) % list.Count is >= 0 and var index ? list[index] : default;

    /// <summary>
    /// Keeps the list it is given without copying it, so a change made through Moods also shows in
    /// GetNextMood.
    /// </summary>
    public sealed class DungeonMoodSetConfig(List<DungeonMoodType> moods)
    {
        public List<DungeonMoodType> Moods => moods;
        /// <summary>
        /// With three moods, 0 gives the second and 2 goes back to the first. From -1 the index is
        /// 0; from -2 the remainder is -1, which gives the enum's zero value instead of an entry.
        /// </summary>
        public DungeonMoodType GetNextMood(int fromIdx) => Next(moods, fromIdx);
    }
}
