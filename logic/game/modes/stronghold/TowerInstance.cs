/*
 * Computes a tower's damage and health from its level, its template and the guild's abilities.
 * Both take the same path: the level turns a base power into tower power, a balance curve turns
 * that into an amount, the level's bonus percentage is added, and Apply brings in the abilities if
 * asked. Inject must come first wherever Template is read. To the base class the whole inventory
 * is a single member.
 */
using MessagePack;

namespace GameLogic;

/// <summary>A tower that a guild raises together.</summary>
[MessagePackObject]
public class TowerInstance : StatModifierGroup
{
    [Key(0)] public string TowerId { get; set; }
    [Key(1)] public int Level { get; set; }

    /// <summary>All towers of a guild share one.</summary>
    [Key(2)] public TowerAbilityInventory Abilities { get; set; }

    public CharacterTemplate Template { get; private set; }

    public void Inject(DynamicConfiguration dc, StaticConfiguration sc)
    {
        Template = sc.CharacterDatabase.GetEntry(TowerId);
        Abilities?.Inject(dc);
    }

    protected override int MemberCount => 1;
    /// <summary>
    /// The index is ignored, there being just one member.
    /// </summary>
    protected override ICharacterStatModifier Member(int index) => Abilities;

    /// <summary>
    /// The first charge is not an extra one: 3 base charges give 2, and 0 gives 0 rather than -1.
    /// The abilities' charges are added to that.
    /// </summary>
    public override int GetSkillExtraCharges(SkillType skillType) =>
        Math.Max(ConfigSkills.GetDefaultSharedData(skillType).BaseCharges - 1, 0) + base.GetSkillExtraCharges(skillType);

    public ElementType GetElement() => Template.Element;
    public double GetBaseStatDouble(BaseStatType stat) => Template.BaseStatsDouble[stat];
    public float GetBaseStatFloat(BaseStatType stat) => Template.BaseStatsFloat[stat];

    public double GetBaseDamage(DynamicConfiguration dc, int power) => dc.Balance.PowerCurve(power, dc.Balance.TowerDamageMultiplier);
    public double GetBaseHp(DynamicConfiguration dc, int power) => dc.Balance.PowerCurve(power, dc.Balance.TowerHealthMultiplier);
    /// <summary>
    /// Passing a level asks for the bonus at that level instead of the tower's own.
    /// </summary>
    public int GetBaseDamageBonusPct(DynamicConfiguration dc, int? level = null) => dc.Stronghold.GetTowerDamageBonusPct(level ?? Level);
    public int GetBaseHealthBonusPct(DynamicConfiguration dc, int? level = null) => dc.Stronghold.GetTowerHealthBonusPct(level ?? Level);

    /// <summary>Of one hit.</summary>
    public double GetDamage(DynamicConfiguration dc, int basePower, bool includeBonuses)
    {
        var damage = LevelDamage(dc, basePower);
        // The amount so far is per second, so it is divided by the rate: 100 at 2 attacks per
        // second makes 50 a hit. A rate of 0 leaves it undivided.
        if (GetBaseStatFloat(BaseStatType.AttacksPerSecond) is > 0 and var rate) damage *= 1 / rate;
        return Math.Max(Math.Floor(includeBonuses ? Apply(BaseStatType.WeaponDamage, damage) : damage), 0);
    }

    /// <summary>
    /// Leaves out the abilities' bonuses and applies the template's multiplier instead.
    /// </summary>
    public double GetDps(DynamicConfiguration dc, int basePower) => ItemTemplate.RoundToTens(LevelDamage(dc, basePower) * Template.DamageMultiplier);

    public double GetMaxHp(DynamicConfiguration dc, int basePower, bool includeBonuses)
    {
        // A bonus of 25 makes (25 + 100) * 0.01, or 1.25 times the base.
        var hp = GetBaseHp(dc, dc.Stronghold.GetTowerPower(basePower, Level)) * ((GetBaseHealthBonusPct(dc) + 100) * 0.01);
        // Rounded down but at least 1, whereas a hit may come to 0.
        return Math.Max(Math.Floor(includeBonuses ? Apply(BaseStatType.Hp, hp) : hp), 1);
    }

    double LevelDamage(DynamicConfiguration dc, int basePower) =>
        GetBaseDamage(dc, dc.Stronghold.GetTowerPower(basePower, Level)) * ((GetBaseDamageBonusPct(dc) + 100) * 0.01);

    double Apply(BaseStatType stat, double amount) => CharacterStatModifierUtil.ApplyBaseStatBonuses(stat, amount, GetBaseStatModifier(stat));
}
