namespace App;

/// <summary>
/// Everything about a perk but its strength, which each instance rolls: the rows of content/Combat/Perks.csv.
/// </summary>
public static partial class ConfigPerks
{
    /// <summary>Perks that cast a skill.</summary>
    public static readonly Dictionary<PerkType, SkillType> PerkSkillsCast = new()
    {
        [PerkType.SureBlazingNova] = SkillType.BlazingNova,
        [PerkType.ChillMaster] = SkillType.Ricochet,
        [PerkType.SureRoar] = SkillType.Roar,
        [PerkType.SureClone] = SkillType.ShadowClone,
        [PerkType.SureTornado] = SkillType.Tornado,
        [PerkType.SureElectricStorm] = SkillType.LightningStorm,
        [PerkType.SureBane] = SkillType.Bane,
        [PerkType.SureFireball] = SkillType.FireStrike,
    };

    public static readonly Dictionary<PerkType, PerkConfig> PERK_CONFIGS = Load();
    public static readonly List<PerkType> AllPerks = LangUtil.GetEnumValuesWithException(PerkType.NONE);
    public static readonly List<PerkType> AllSetPerks = AllPerks.FindAll(type => PERK_CONFIGS[type].IsSetPerk);

    public static PerkConfig GetPerkConfig(PerkType type) => PERK_CONFIGS[type];

    /// <summary>What a perk of fixed strength has.</summary>
    public static int GetBestUniqueModifier(PerkType type)
    {
        var config = PERK_CONFIGS[type];
        return config.IsNegativeModifierBetter ? config.ModifierMin : config.ModifierMax;
    }

    public static int GetSetPerkDuplicateRequirement(PerkType type, int rank) => PERK_CONFIGS[type].GetSetPerkDuplicateRequirement(rank);

    public static int GetSetPerkModifier(PerkType type, int duplicates)
    {
        var config = PERK_CONFIGS[type];
        return config.GetSetPerkModifier(config.GetSetPerkRank(duplicates));
    }

    /// <summary>Pieces of the set that count. Jokers join once the set itself has reached its first rank.</summary>
    public static int GetSetPerkInstanceCount(ICharacterStatModifier source, PerkType type)
    {
        var count = source.GetPerkInstanceCount(type);
        var required = StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED ? 2 : GetSetPerkDuplicateRequirement(type, 1);
        return required == -1 || count < required ? count : count + source.GetPerkInstanceCount(PerkType.SetJoker);
    }

    static Dictionary<PerkType, PerkConfig> Load()
    {
        var perks = ContentTable.Load<PerkType, PerkConfig>("Combat/Perks");
        if (StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED)
            foreach (var row in ContentTable.Load("Combat/PerksWithLowerSets").Rows) row.Fill(perks[row.Cell<PerkType>("Type")]);
        return perks;
    }

    /// <summary>How strong a set is with that many pieces.</summary>
    public readonly record struct SetPerkRank(int DuplicateRequirement, int Modifier)
    {
        public static SetPerkRank Parse(string text) =>
            text.Split('=') is [var pieces, var modifier] ? new(int.Parse(pieces), int.Parse(modifier)) : throw new FormatException();
    }

    public class PerkConfig
    {
        /// <summary>Bounds from which an ordinary item rolls. Equal ends make the perk unique; below zero, less is better.</summary>
        public int ModifierMin { get; init; }
        public int ModifierMax { get; init; }

        /// <summary>The same for ancient items, where it differs.</summary>
        public int AncientModifierMin { get; init; }
        public int AncientModifierMax { get; init; }

        /// <summary>One percent is written as 100.</summary>
        public bool ModifierUsesScaledLootPercentage { get; init; }

        public BaseStatType BaseStat { get; init; }
        public BaseStatType BuffBaseStat1 { get; init; }
        public BaseStatType BuffBaseStat2 { get; init; }
        public SkillType LinkedToSkillCooldown { get; init; }
        public SkillType ExtraSkillCharge { get; init; }
        public SkillType SkillInvulnerability { get; init; }
        public SkillType[] SkillCooldownBonus { get; init; }
        public bool AllSkillsCooldownBonus { get; init; }
        public bool DamagePerSecond { get; init; }
        public SpriteAtlasEntry Sprite { get; init; }
        [TextKey] public string Name { get; init; }
        [TextKey] public string Description { get; init; }
        [TextKey] public string Description2 { get; init; }
        public bool HideDescriptionModifierPrefix { get; init; }
        public EffectType EffectType { get; init; }
        public CharacterConditionType AfflictsCondition { get; init; }
        public float DurationSeconds { get; init; }

        /// <summary>Share of a pool, such as health, at which the perk switches.</summary>
        public float Threshold { get; init; }
        public bool TargetsEnemies { get; init; }
        public bool Invulnerability { get; init; }
        public float CameraShakeIntensity { get; init; }
        public float CameraShakeDecay { get; init; }

        /// <summary>Null for a perk that belongs to no set.</summary>
        public List<SetPerkRank> SetPerkRanks { get; init; }
        public ElementType ElementDamageBonus { get; init; }
        public ElementType ElementDamageImmunity { get; init; }
        public ElementType ElementDamageReductionBonusPct { get; init; }
        public int BuffStackSizeLimit { get; init; }
        public bool ModifierIsPercentage { get; init; } = true;
        public int ProcChance { get; init; }

        public bool IsNegativeModifierBetter => ModifierMax < 0;
        public string NameLoca => ConfigLoca.Lookup(Name);
        public string DescriptionLoca => ConfigLoca.Lookup(Description);
        public string Description2Loca => ConfigLoca.Lookup(Description2);

        public bool IsSetPerk => SetPerkRanks != null;

        /// <summary>An old set: its ranks have effects of their own instead of a strength.</summary>
        public bool IsLegacySetPerk => IsSetPerk && SetPerkRanks[0].Modifier == 0;

        public int GetSetPerkMaxRank() => SetPerkRanks?.Count ?? 0;
        public int GetMaxNumSetPerkDuplicates() => IsSetPerk ? SetPerkRanks[^1].DuplicateRequirement : 0;
        public int GetSetPerkDuplicateRequirement(int rank) => IsSetPerk ? Rank(rank).DuplicateRequirement : -1;
        public int GetSetPerkModifier(int rank) => IsSetPerk && rank >= 1 ? Rank(rank).Modifier : 0;
        public bool IsSetPerkRankUnlocked(int rank, int duplicates) => IsSetPerk && duplicates >= GetSetPerkDuplicateRequirement(rank);

        /// <summary>Ranks count from 1; 0 is none.</summary>
        public int GetSetPerkRank(int duplicates)
        {
            var rank = GetSetPerkMaxRank();
            while (rank > 0 && duplicates < SetPerkRanks[rank - 1].DuplicateRequirement) rank--;
            return rank;
        }

        SetPerkRank Rank(int rank) => SetPerkRanks[Math.Min(rank, SetPerkRanks.Count) - 1];
    }
}
