using MessagePack;
using static App.ConfigValues;

namespace App;

/// <summary>Bounties: goals of the day, by category.</summary>
[MessagePackObject]
public class ConfigBounties
{
    Dictionary<short, BountyTemplate> m_bountyTemplatesById;
    Dictionary<BountyCategory, List<BountyTemplate>> m_bountyTemplatesByCategory;

    [Key(0)] public List<BountyTemplate> BountyTemplates { get; set; } =
    [
        new()
        {
            Id = 0,
            Type = BountyType.KillBosses,
            Category = BountyCategory.BossChallenge,
            IsActive = true,
            Name = LocaId.BountyBossChallengeDefaultName,
            Description = LocaId.BountyBossChallengeDefaultDescription,
            Icon = MenuSprite("sprite2_floater_chest_epic_open"),
            Requirement = 5,
            RewardBlueprint = Give.Chest(ChestType.Black),
        },
        Silver(18, BountyType.BadlandsNodeCompletion, 2, "icon_mini_logo_adventure", Give.Tokens(25), LocaId.BountyBadlandsDutyName, LocaId.BountyBadlandsDutyDescription),
        Silver(2, BountyType.KillChampionBosses, 2, "sprite_icon_boss", Give.Tokens(25), LocaId.BountyChampionHunterName, LocaId.BountyChampionHunterDescription, "DungeonHud"),
        Silver(3, BountyType.KillEliteBosses, 4, "icon_mini_skully", Give.Tokens(25), LocaId.BountyEliteHunterName, LocaId.BountyEliteHunterDescription, "DungeonHud"),
        Silver(13, BountyType.KillsWithFireSkills, 100, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFire), LocaId.BountyFireAceName, LocaId.BountyFireAceDescription),
        Silver(7, BountyType.KillsWithFireDamage, 200, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFire), LocaId.BountyFireSlayerName, LocaId.BountyFireSlayerDescription, isActive: false),
        Silver(14, BountyType.KillsWithFireWeapons, 150, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFire), LocaId.BountyFireWarriorName, LocaId.BountyFireWarriorDescription),
        Silver(11, BountyType.KillsWithFrostSkills, 100, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFrost), LocaId.BountyFrostAceName, LocaId.BountyFrostAceDescription),
        Silver(6, BountyType.KillsWithFrostDamage, 200, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFrost), LocaId.BountyFrostSlayerName, LocaId.BountyFrostSlayerDescription, isActive: false),
        Silver(12, BountyType.KillsWithFrostWeapons, 150, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFrost), LocaId.BountyFrostWarriorName, LocaId.BountyFrostWarriorDescription),
        Silver(4, BountyType.KillsWithWeaponDamage, 150, "icon_stat_attack", Shards(ShopCardConfigResourceType.ShardPhysical), LocaId.BountyManualLaborName, LocaId.BountyManualLaborDescription),
        Silver(10, BountyType.MultikillEnemies, 100, "sprite_icon_multikill", Shards(ShopCardConfigResourceType.ShardVoid), LocaId.BountyMinionAssaultName, LocaId.BountyMinionAssaultDescription, "DungeonHud"),
        Silver(1, BountyType.KillEnemies, 200, "sprite_icon_multikill", Shards(ShopCardConfigResourceType.ShardPhysical), LocaId.BountyMinionHunterName, LocaId.BountyMinionHunterDescription, "DungeonHud"),
        Silver(17, BountyType.FarmNodeCompletion, 1, "icon_stat_coin", Give.Tokens(20), LocaId.BountyPortalDutyName, LocaId.BountyPortalDutyDescription, isActive: false),
        Silver(5, BountyType.KillsWithSkillDamage, 100, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardFire), LocaId.BountySpellworkingName, LocaId.BountySpellworkingDescription),
        Silver(19, BountyType.TournamentNodeCompletion, 4, "icon_mini_milestone", Shards(ShopCardConfigResourceType.ShardPhysical), LocaId.BountyTournamentDutyName, LocaId.BountyTournamentDutyDescription),
        Silver(9, BountyType.KillEnemiesWithCompanion, 150, "icon_mini_group", Shards(ShopCardConfigResourceType.ShardFrost), LocaId.BountyTwoBladesName, LocaId.BountyTwoBladesDescription),
        Silver(15, BountyType.KillsWithVoidSkills, 100, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardVoid), LocaId.BountyVoidAceName, LocaId.BountyVoidAceDescription),
        Silver(8, BountyType.KillsWithVoidDamage, 200, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardVoid), LocaId.BountyVoidSlayerName, LocaId.BountyVoidSlayerDescription, isActive: false),
        Silver(16, BountyType.KillsWithVoidWeapons, 150, "icon_stat_magic", Shards(ShopCardConfigResourceType.ShardVoid), LocaId.BountyVoidWarriorName, LocaId.BountyVoidWarriorDescription),
    ];

    [Key(1)] public Dictionary<BountyCategory, BountyCategoryConfig> BountyCategoryConfigs { get; set; } = new()
    {
        [BountyCategory.UNSPECIFIED] = new(),
        [BountyCategory.BossChallenge] = new()
        {
            NumSlots = 2,
            RefreshTimerSeconds = 86400,
            TextHighlightColor = "#9CF3FF",
            BgSprite = MenuSprite("icon_backdrop_mystery"),
            BgColor = new(255, 255, 255),
            Icon = MenuSprite("sprite2_floater_chest_epic_closed"),
            Name = LocaId.BountyBossChallengeDefaultName,
            Description = LocaId.BountyBossChallengeDefaultDescription,
        },
        [BountyCategory.Gold] = new()
        {
            NumSlots = 2,
            RefreshTimerSeconds = 43200,
            TextHighlightColor = "#AC63DC",
            BgSprite = new("DungeonHud", "uix_container_tooltip"),
            BgColor = new(253, 249, 232),
        },
        [BountyCategory.Silver] = new()
        {
            NumSlots = 4,
            RefreshTimerSeconds = 14400,
            TextHighlightColor = "#AC63DC",
            BgSprite = new("DungeonHud", "uix_container_tooltip"),
            BgColor = new(240, 245, 244),
        },
    };

    [Key(2)] public List<BountyCategory> ActiveBountyCategories { get; set; } = [BountyCategory.Silver, BountyCategory.BossChallenge];

    /// <summary>Both indexes are built at the first question: the server's templates may replace ours before.</summary>
    public BountyTemplate GetTemplate(short id) => (m_bountyTemplatesById ??= BountyTemplates.ToDictionary(template => template.Id))[id];

    public List<BountyTemplate> GetTemplatesForCategory(BountyCategory category) =>
        (m_bountyTemplatesByCategory ??= BountyTemplates.GroupBy(template => template.Category).ToDictionary(group => group.Key, group => group.ToList()))[category];

    static RewardBlueprint Shards(ShopCardConfigResourceType type) => Give.Scaled(type, 1000, roundTo: 10);

    static BountyTemplate Silver(
        short id, BountyType type, long requirement, string icon, RewardBlueprint reward, string name, string description, string atlas = "Menu", bool isActive = true) => new()
    {
        Id = id,
        Type = type,
        Category = BountyCategory.Silver,
        IsActive = isActive,
        Name = name,
        Description = description,
        Icon = new(atlas, icon),
        Requirement = requirement,
        RewardBlueprint = reward,
    };
}
