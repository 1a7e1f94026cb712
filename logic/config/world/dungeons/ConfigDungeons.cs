namespace App;

/// <summary>How rooms are laid out: content/World/DungeonLayouts.json.</summary>
public static partial class ConfigDungeons
{
    /// <summary>Light that stays when a boss dims the room.</summary>
    public const float BOSS_TARGET_LIGHTING_INTENSITY = 0.3f;

    public static readonly Dictionary<DungeonLayoutType, DungeonLayoutConfig> DUNGEON_LAYOUT_CONFIGS =
        ContentJson.Load<Dictionary<DungeonLayoutType, DungeonLayoutConfig>>("World/DungeonLayouts");

    public static readonly List<float> DUNGEON_BLOCK_RANDOMIZED_STARTING_ROTATION = [0, 90, 180, 270];

    public static DungeonLayoutConfig GetDungeonLayoutConfig(DungeonLayoutType type) => DUNGEON_LAYOUT_CONFIGS[type];

    public sealed class DungeonLayoutConfig
    {
        /// <summary>Distance of a monster pack from the centre of its encounter, and how far it spreads.</summary>
        public float PackSpawningRadius { get; init; }

        /// <summary>Way between the hero and the next encounter.</summary>
        public MinMax EncounterDistance { get; init; }
        [EncounterId] public LootTable<string> EncounterPool { get; init; }

        /// <summary>Where a pack goes that finds no room nearer.</summary>
        public float EncounterSpawningRadius { get; init; }
        public bool RemoveDoubleWalls { get; init; }
        public int IslandCount { get; init; }
        public Dictionary<DungeonIslandType, LootTable<string>> IslandPoolDefault { get; init; }

        /// <summary>Themes with islands of their own, which replace all others.</summary>
        public Dictionary<DungeonThemeType, Dictionary<DungeonIslandType, LootTable<string>>> IslandPoolOverrideByTheme { get; init; } = [];

        public Dictionary<DungeonIslandType, LootTable<string>> GetIslandPool(DungeonThemeType theme) =>
            IslandPoolOverrideByTheme.GetValueOrDefault(theme, IslandPoolDefault);
    }
}

/// <summary>A member that names an encounter.</summary>
public sealed class EncounterIdAttribute : ContentCheckAttribute
{
    protected override string Kind => "encounter";
    protected override bool IsKnown(string name) => ConfigEncounters.EncounterFactory.ContainsKey(name);
}
