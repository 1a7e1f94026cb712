/*
 * Ties statistics to the text keys of their names and descriptions. Hero statistics get keys built
 * from the enum name, apart from a few that borrow the texts of a perk, while run statistics have
 * theirs written out. StatByRandomPerk leads from a perk to a StatId, which in turn finds its
 * texts in StatVisualConfigs. The tables are filled once, and the texts are looked up only when a
 * StatVisualConfig is read.
 */
namespace App;

/// <summary>What the statistics of the hero and of a run are called, and which of them explains a perk.</summary>
partial class ConfigUi
{
    /// <summary>
    /// Goes through the enum, so a new StatId gets an entry by itself but needs texts under the
    /// matching keys: MaxHp asks for StatMaxHpName and StatMaxHpDescription. Renaming a member
    /// changes its keys too. The three resistances go through Explained instead, so
    /// DebuffResistance reads PerkDebuffDurationReductionName and
    /// PerkDebuffDurationReductionDescription2. NONE is left out, and indexing with it throws.
    /// </summary>
    public static readonly Dictionary<StatId, StatVisualConfig> StatVisualConfigs = Enum.GetValues<StatId>().Where(stat => stat != StatId.NONE)
        .ToDictionary(stat => stat, stat => stat switch
        {
            StatId.DebuffResistance => Explained("PerkDebuffDurationReduction"),
            StatId.PoisonDebuffResistance => Explained("PerkDamageReductionBossAuraPoison"),
            StatId.BurnDebuffResistance => Explained("PerkDamageReductionBossAuraBurn"),
            _ => new StatVisualConfig($"Stat{stat}Name", $"Stat{stat}Description"),
        });

    /// <summary>
    /// Written out by hand because the keys do not follow the enum names throughout:
    /// HealthRegenerated uses the RegeneratedHealth texts. A new DungeonNodeStatId therefore has no
    /// entry until one is added here.
    /// </summary>
    public static readonly Dictionary<DungeonNodeStatId, StatVisualConfig> DungeonNodeStatVisualConfigs = new()
    {
        [DungeonNodeStatId.ActivePlayTime] = new(LocaId.DungeonNodeStatPlayTimeName, LocaId.DungeonNodeStatPlayTimeDescription),
        [DungeonNodeStatId.HeroDamageDone] = new(LocaId.DungeonNodeStatHeroDamageDoneName, LocaId.DungeonNodeStatHeroDamageDoneDescription),
        [DungeonNodeStatId.PetDamageDone] = new(LocaId.DungeonNodeStatPetDamageDoneName, LocaId.DungeonNodeStatPetDamageDoneDescription),
        [DungeonNodeStatId.SupportDamageDone] = new(LocaId.DungeonNodeStatSupportDamageDoneName, LocaId.DungeonNodeStatSupportDamageDoneDescription),
        [DungeonNodeStatId.HpDamageTaken] = new(LocaId.DungeonNodeStatHpDamageTakenName, LocaId.DungeonNodeStatHpDamageTakenDescription),
        [DungeonNodeStatId.SpDamageTaken] = new(LocaId.DungeonNodeStatSpDamageTakenName, LocaId.DungeonNodeStatSpDamageTakenDescription),
        [DungeonNodeStatId.ManaUsed] = new(LocaId.DungeonNodeStatManaUsedName, LocaId.DungeonNodeStatManaUsedNameDescription),
        [DungeonNodeStatId.HealthRegenerated] = new(LocaId.DungeonNodeStatRegeneratedHealthName, LocaId.DungeonNodeStatRegeneratedHealthDescription),
    };

    /// <summary>
    /// Holds only perks that one statistic can explain, so a perk may be missing and callers should
    /// be ready for that. Each perk here leads to a different statistic.
    /// </summary>
    public static readonly Dictionary<PerkType, StatId> StatByRandomPerk = new()
    {
        [PerkType.CoreBonusAttackSpeed] = StatId.AttacksPerSecond,
        [PerkType.CoreBonusBlock] = StatId.BlockChancePct,
        [PerkType.CoreBonusCriticalChance] = StatId.CriticalHitChancePct,
        [PerkType.CoreBonusDamageReduction] = StatId.DamageReductionPct,
        [PerkType.CoreBonusDodge] = StatId.DodgeChancePct,
        [PerkType.CoreBonusHealth] = StatId.MaxHp,
        [PerkType.CoreBonusMana] = StatId.MaxMana,
        [PerkType.CoreBonusManaRegen] = StatId.ManaRegenRate,
        [PerkType.CoreBonusSkillDamage] = StatId.SkillDamage,
        [PerkType.CoreBonusWeaponDamage] = StatId.WeaponDamage,
        [PerkType.MovementBonus] = StatId.MovementSpeed,
        [PerkType.ResourceBonusCoins] = StatId.CoinBonusModifier,
        [PerkType.ResourceBonusShards] = StatId.ShardBonusModifier,
        [PerkType.DamageBonusCleave] = StatId.CleaveDamage,
        [PerkType.DamageBonusCritical] = StatId.CriticalDamage,
        [PerkType.DamageBonusElites] = StatId.EliteDamageModifier,
        [PerkType.DamageBonusFire] = StatId.FireDamageModifier,
        [PerkType.DamageBonusFrost] = StatId.FrostDamageModifier,
        [PerkType.DamageBonusVoid] = StatId.VoidDamageModifier,
        [PerkType.DamageBonusPhysical] = StatId.PhysicalDamageModifier,
        [PerkType.DamageReductionBonusElites] = StatId.EliteDamageReductionPct,
        [PerkType.DamageReductionBonusElementFire] = StatId.FireDamageReductionPct,
        [PerkType.DamageReductionBonusElementFrost] = StatId.FrostDamageReductionPct,
        [PerkType.DamageReductionBonusElementVoid] = StatId.VoidDamageReductionPct,
    };

    /// <summary>A statistic that one perk alone raises has the texts of that perk.</summary>
    static StatVisualConfig Explained(string perk) => new($"{perk}Name", $"{perk}Description2");

    /// <summary>
    /// Keeps the two text keys and not the texts, so NameLoca and DescriptionLoca ask ConfigLoca
    /// again at each read.
    /// </summary>
    public sealed class StatVisualConfig(string name, string description)
    {
        public string Name => name;
        public string Description => description;
        public string NameLoca => ConfigLoca.Lookup(name);
        public string DescriptionLoca => ConfigLoca.Lookup(description);
    }
}
