/*
 * Describes the boosts that can be triggered in combat and which of them are in play. Each
 * template ties a boost type to a perk, and two factory methods separate boosts that run for a
 * time from those that act at once. The active pool holds only types, so whatever picks from it
 * needs GetGameplayBoostTemplate to get the effect.
 */
using MessagePack;
using static GameLogic.GameplayBoostType;

namespace App;

/// <summary>Short gifts of luck that a hero may win while it deals damage.</summary>
[MessagePackObject]
public class ConfigGameplayBoostsDynamic
{
    [Key(0)] public int MaxBoosts { get; set; } = 3;

    /// <summary>Percent chance for each hit.</summary>
    [Key(1)] public int TriggerGameplayBoostChance { get; set; } = 10;

    /// <summary>
    /// Each type should occur once, since the lookup returns the first match and would hide a
    /// second entry.
    /// </summary>
    [Key(2)] public List<GameplayBoostTemplate> GameplayBoostTemplates { get; set; } =
    [
        Lasting(CriticalDamage, LocaId.PerkDamageBonusCriticalName, PerkType.DamageBonusCritical, 200),
        Lasting(ManaRegeneration, LocaId.PerkCoreBonusManaRegenName, PerkType.CoreBonusManaRegen, 200),
        Lasting(SkillDamage, LocaId.PerkCoreBonusSkillDamageName, PerkType.CoreBonusSkillDamage, 100),
        Lasting(WeaponDamage, LocaId.PerkCoreBonusWeaponDamageName, PerkType.CoreBonusWeaponDamage, 200),
        Lasting(FireDamage, LocaId.StatFireDamageModifierName, PerkType.DamageBonusFire, 100),
        Lasting(FrostDamage, LocaId.StatFrostDamageModifierName, PerkType.DamageBonusFrost, 100),
        Lasting(VoidDamage, LocaId.StatVoidDamageModifierName, PerkType.DamageBonusVoid, 100),
        Lasting(PhysicalDamage, LocaId.StatPhysicalDamageModifierName, PerkType.DamageBonusPhysical, 100),
        Lasting(MagnetEffect, LocaId.PerkAuraGravityWellName, PerkType.AuraGravityWell, 1, showModifier: false),
        Lasting(Pulverize, LocaId.PerkPulverizeName, PerkType.Pulverize, 1, showModifier: false),
        Lasting(Immunity, LocaId.PerkDamageImmunityAllName, PerkType.DamageImmunityAll, 100, showModifier: false),
        Lasting(DebuffResistance, LocaId.PerkImmunityDebuffsName, PerkType.ImmunityDebuffs, 100, showModifier: false),
        Instant(UltimateReset, LocaId.PerkUltimateRechargeName, PerkType.UltimateRecharge),
        Instant(SureRoar, LocaId.PerkSureRoarName, PerkType.SureRoar),
        Instant(SureClone, LocaId.PerkSureCloneName, PerkType.SureClone),
        Instant(SureBane, LocaId.PerkSureBaneName, PerkType.SureBane),
        Instant(SureTornado, LocaId.PerkSureTornadoName, PerkType.SureTornado),
        Instant(SureElectricStorm, LocaId.PerkSureElectricStormName, PerkType.SureElectricStorm),
        Instant(SureFireball, LocaId.PerkSureFireballName, PerkType.SureFireball),
    ];

    /// <summary>
    /// Taking a type out of this pool leaves its template available to the lookup. By default the
    /// pool names all nineteen types that have a template; a type added here needs a template too,
    /// or its lookup gives null.
    /// </summary>
    [Key(3)] public List<GameplayBoostType> ActiveGameplayBoostPool { get; set; } =
    [
        CriticalDamage, SkillDamage, WeaponDamage, ManaRegeneration, FireDamage, FrostDamage, VoidDamage, PhysicalDamage, MagnetEffect, Pulverize,
        Immunity, DebuffResistance, UltimateReset, SureRoar, SureClone, SureBane, SureTornado, SureElectricStorm, SureFireball,
    ];

    public GameplayBoostTemplate? GetGameplayBoostTemplate(GameplayBoostType type) => GameplayBoostTemplates.Find(template => template.Type == type);

    /// <summary>
    /// All boosts made here last 5 seconds. The modifier goes into the perk unchanged, so its scale
    /// depends on the perk type: 200 for critical damage, but 1 for Pulverize, which also hides the
    /// number from display.
    /// </summary>
    static GameplayBoostTemplate Lasting(GameplayBoostType type, string name, PerkType perk, int modifier, bool showModifier = true) => new()
    {
        Type = type,
        Name = name,
        PerkInstance = new() { Type = perk, BaseModifier = modifier },
        DurationSeconds = 5,
        ShowModifier = showModifier,
    };

    /// <summary>
    /// No duration is set, because the activation flag marks the boost as immediate; the perk
    /// always gets a modifier of 1.
    /// </summary>
    static GameplayBoostTemplate Instant(GameplayBoostType type, string name, PerkType perk) =>
        new() { Type = type, Name = name, PerkInstance = new() { Type = perk, BaseModifier = 1 }, InstantActivation = true };
}
