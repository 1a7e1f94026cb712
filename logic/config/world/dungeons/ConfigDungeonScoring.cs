namespace App;

/// <summary>Badges that a hero earns during a run, in the order in which they are shown: content/World/DungeonBadges.csv.</summary>
public static class ConfigDungeonScoring
{
    public static readonly List<DungeonBadgeConfig> DungeonBadgeConfigs = ContentTable.Load<DungeonBadgeConfig>("World/DungeonBadges");
    public static readonly Dictionary<DungeonBadgeType, DungeonBadgeConfig> DungeonBadgeConfigsByType = DungeonBadgeConfigs.ToDictionary(badge => badge.Type);

    /// <summary>Null for a type without a badge.</summary>
    public static DungeonBadgeConfig GetDungeonBadgeConfig(DungeonBadgeType type) => DungeonBadgeConfigsByType.GetValueOrDefault(type);

    public sealed class DungeonBadgeConfig
    {
        public DungeonBadgeType Type { get; init; }
        public DungeonBadgeCategoryType Category { get; init; }
        [TextKey] public string Name { get; init; }
        [TextKey] public string Description { get; init; }
        public SpriteAtlasEntry Bg { get; init; }
        public string BgMaterial { get; init; }
        public SpriteAtlasEntry Icon { get; init; }
        public int Score { get; init; }

        /// <summary>Kills by one blow, or within the time window where there is one.</summary>
        public int KillLimit { get; init; }
        public float TimeWindow { get; init; }

        /// <summary>Different skills that must have killed.</summary>
        public int SkillLimit { get; init; }
        public int HpLimitPct { get; init; }
        public int ActivePlaytimeLimit { get; init; }

        public string NameLoca => ConfigLoca.Lookup(Name);

        public string DescriptionLoca => ConfigLoca.Lookup(Description)
            .Replace("$ActivePlaytimeLimit$", $"{ActivePlaytimeLimit}")
            .Replace("$HpLimitPct$", $"{HpLimitPct}%")
            .Replace("$KillLimit$", $"{KillLimit}+")
            .Replace("$SkillLimit$", $"{SkillLimit}")
            .Replace("$TimeWindow$", $"{(int)TimeWindow}");

        /// <summary>Far nodes of a tournament count more.</summary>
        public int GetMultipliedScore(ActiveDungeonSynced synced) => Score * synced.Node.GetScoreMultiplierPct() / 100;
    }
}
