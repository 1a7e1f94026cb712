/*
 * Defines the templates of summoned allies, each with its behaviour, lifetime, stats and looks.
 * Allies of the same make come from a shared factory, Piranha or SetClone, and the others are
 * written out with the help of Stats and Look. The static constructor then completes one clone,
 * after all the fields are filled. The templates are shared objects, so a change to one at run
 * time reaches everyone who holds it.
 */
namespace App;

/// <summary>Allies that skills, perks and item sets summon.</summary>
public static class SupportCharacters
{
    /// <summary>
    /// Differs from Support005 only in id, asset and colour; whatever both should share belongs in
    /// Piranha.
    /// </summary>
    public static readonly CharacterTemplate Support001 = Piranha("Support001", CharacterAsset.Piranha, new(80, 175, 100));

    /// <summary>The solar sentry.</summary>
    public static readonly CharacterTemplate Support002 = new()
    {
        Id = "Support002", Element = ElementType.Fire, AiBehaviour = AiBehaviourType.SupportSimple, RangedProjectileType = ProjectileType.Fireball,
        AttackDamageSkillType = SkillType.SolarSentry, AttackContactTimeNormalized = 0.333f, HpMultiplier = 0.5, LimitedLifetimeSeconds = 10,
        HealthDegenerationPctPerSecond = 10,
        BaseStats = Stats(attacksPerSecond: 5, attackRange: 8, movementSpeed: 0),
        AllCosmetics = [Look("Support002", LocaId.Support002, CharacterAsset.SolarSentry)],
    };

    /// <summary>The squire.</summary>
    public static readonly CharacterTemplate Support003 = new()
    {
        Id = "Support003", AiBehaviour = AiBehaviourType.SupportBodyguard, AttackContactTimeNormalized = 0.2f, DamageMultiplier = 0.3f,
        HpMultiplier = 0.1f, Invulnerable = true,
        BaseStats = Stats(attacksPerSecond: 3, attackRange: 1.5, movementSpeed: 5.5),
        AllCosmetics = [Look("Support003", LocaId.Support003, CharacterAsset.SquireVuvuzi)],
    };

    /// <summary>The hero's shadow clone.</summary>
    public static readonly CharacterTemplate Support004 = new()
    {
        Id = "Support004", Element = ElementType.Void, AiBehaviour = AiBehaviourType.Hero, AttackDamageSkillType = SkillType.ShadowClone,
        HpMultiplier = 0.75, HealthDegenerationPctPerSecond = 5,
        BaseStats =
        {
            ["AttacksPerSecond"] = 3, ["AttackRange"] = 1.85f, ["CriticalHitChancePct"] = 5, ["CriticalHitMultiplier"] = 2, ["CleaveDamagePct"] = 30,
            ["CleaveRange"] = 2.2, ["MovementSpeed"] = 6.5, ["Threat"] = 12, ["DodgeChancePct"] = 10, ["BlockChancePct"] = 10,
        },
        AllCosmetics = [Look("Support004", LocaId.Support004, CharacterAsset.Vuvuzi)],
    };

    /// <summary>
    /// Shows the same name as Support001, because Piranha sets that name for both.
    /// </summary>
    public static readonly CharacterTemplate Support005 = Piranha("Support005", CharacterAsset.PiranhaGold, new(255, 148, 0));

    /// <summary>The shadow tentacle.</summary>
    public static readonly CharacterTemplate Support006 = new()
    {
        Id = "Support006", Element = ElementType.Void, AiBehaviour = AiBehaviourType.SupportSimple, AttackDamageSkillType = SkillType.ShadowTentacle,
        AttackContactTimeNormalized = 0.6f, HpMultiplier = 0.5, LimitedLifetimeSeconds = 10, HealthDegenerationPctPerSecond = 10,
        FixedPerks = new() { Instances = [new(PerkType.AttackProcKnockback, 100, 0), new(PerkType.AttackProcPoison, 100, 0)] },
        BaseStats = Stats(attacksPerSecond: 1, attackRange: 3.7, movementSpeed: 0),
        AllCosmetics = [Look("Support006", LocaId.Support006, CharacterAsset.ShadowTentacle)],
    };

    /// <summary>The rat.</summary>
    public static readonly CharacterTemplate Support007 = new()
    {
        Id = "Support007", Element = ElementType.Void, AiBehaviour = AiBehaviourType.SupportSwarm, AttackContactTimeNormalized = 0.333f,
        DamageMultiplier = 0.2f, HpMultiplier = 0.1f, HealthDegenerationPctPerSecond = 10,
        BaseStats = Stats(attacksPerSecond: 1, attackRange: 1.85f, movementSpeed: 8),
        AllCosmetics =
        [
            Look("Support007", LocaId.Support007, CharacterAsset.RatCritter),
            Look("Support007", LocaId.Support007Lunar, CharacterAsset.RatCritterLunar, 1),
        ],
    };

    /// <summary>
    /// The lifetime comes from the item set's perk values and is read once, when this class is
    /// first used. This clone strikes from a distance of 5, and what it needs beyond the other
    /// clones is added in the static constructor.
    /// </summary>
    public static readonly CharacterTemplate Support008 =
        SetClone("Support008", ElementType.Frost, ConfigPerks.SetSkybound.SummonLifetime, attackRange: 5, movementSpeed: 7.5, CharacterAsset.SkyboundClone);
    /// <summary>
    /// Takes its lifetime from its own item set and keeps the short reach of 1.85, so it needs no
    /// projectile.
    /// </summary>
    public static readonly CharacterTemplate Support009 =
        SetClone("Support009", ElementType.Fire, ConfigPerks.SetSunWukong.SummonLifetime, attackRange: 1.85f, movementSpeed: 6.5, CharacterAsset.MonkeyKingClone);

    /// <summary>Its id has a digit more than the others.</summary>
    public static readonly CharacterTemplate Support010 = SetClone(
        "Support0010", ElementType.Void, ConfigPerks.SetSScourge.SummonLifetime, attackRange: 1.85f, movementSpeed: 6.5,
        CharacterAsset.GhostVuvuziSword, CharacterAsset.GhostVuvuziAxe, CharacterAsset.GhostVuvuziGlaive);

    /// <summary>
    /// Runs after all field initializers, so Support008 exists by now. The additions stand here
    /// because SetClone has no parameters for them, and the other two clones must not get them.
    /// </summary>
    static SupportCharacters()
    {
        Support008.RangedProjectileType = ProjectileType.SkyboundCloneBolt;
        // Replaces the whole perk set, so further perks for this clone belong in the same list.
        Support008.FixedPerks = new() { Instances = [new(PerkType.OnSummonOwnnerInvulnerability, 1, 0)] };
    }

    /// <summary>
    /// The look is written out because Look takes no colour. Its name is fixed, while its id
    /// follows the template: Support005 gives Support005_0. A change to damage, lifetime or stats
    /// here reaches both piranhas.
    /// </summary>
    static CharacterTemplate Piranha(string id, CharacterAsset asset, ColorInt color) => new()
    {
        Id = id, Element = ElementType.Frost, AiBehaviour = AiBehaviourType.SupportSimple, AttackContactTimeNormalized = 0.45f,
        DamageMultiplier = 0.25, LimitedLifetimeSeconds = 7,
        BaseStats = Stats(attacksPerSecond: 2, attackRange: 1.5, movementSpeed: 9),
        AllCosmetics = [new() { Id = $"{id}_0", Name = LocaId.Support001, Asset = asset, Color = color }],
    };

    /// <summary>
    /// Each asset becomes one look, numbered by its place: the three ghosts get Support0010_0,
    /// Support0010_1 and Support0010_2. Changing the order of the assets therefore changes which id
    /// means which look. All clones show the name of Support008. The stats are written into the
    /// dictionary that the template already has, whereas Stats puts a new one in its place.
    /// </summary>
    static CharacterTemplate SetClone(string id, ElementType element, float lifetime, double attackRange, double movementSpeed, params CharacterAsset[] assets) => new()
    {
        Id = id, Element = element, AiBehaviour = AiBehaviourType.SupportSimpleWithRumbleBodyguard, AttackContactTimeNormalized = 0.2f,
        HpMultiplier = 0.1f, LimitedLifetimeSeconds = lifetime, Invulnerable = true,
        BaseStats =
        {
            ["AttacksPerSecond"] = 2.25, ["AttackRange"] = attackRange, ["CriticalHitChancePct"] = 0, ["CriticalHitMultiplier"] = 1.5,
            ["CleaveDamagePct"] = 20, ["CleaveRange"] = 2.2, ["MovementSpeed"] = movementSpeed, ["Threat"] = 12,
        },
        AllCosmetics = [.. assets.Select((asset, number) => Look(id, LocaId.Support008, asset, number))],
    };

    /// <summary>
    /// Makes a new dictionary on each call, so no two allies share their stats. Critical hits,
    /// cleave and threat start at 0; an ally that needs them has to write out its own stats, as
    /// Support004 does.
    /// </summary>
    static Dictionary<string, double> Stats(double attacksPerSecond, double attackRange, double movementSpeed) => new()
    {
        ["AttacksPerSecond"] = attacksPerSecond, ["AttackRange"] = attackRange, ["CriticalHitChancePct"] = 0, ["CriticalHitMultiplier"] = 2,
        ["CleaveDamagePct"] = 0, ["CleaveRange"] = 0, ["MovementSpeed"] = movementSpeed, ["Threat"] = 0,
    };

    /// <summary>
    /// The number keeps the ids of one character's looks apart. The second look of the rat passes 1
    /// and becomes Support007_1; left at 0 it would have the same id as the first.
    /// </summary>
    static CharacterCosmetic Look(string id, string name, CharacterAsset asset, int number = 0) => new() { Id = $"{id}_{number}", Name = name, Asset = asset };
}
