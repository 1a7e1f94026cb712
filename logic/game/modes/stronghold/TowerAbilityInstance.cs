/*
 * Turns the perk of a tower ability into stat modifiers that grow with its level. The modifier
 * methods ask Perk, which is null while the ability is locked, so a locked one gives 0 or false.
 * Percentages and similar amounts then pass through Grown for the level bonus, while counts,
 * charges and immunities do not. Inject has to run before an unlocked ability is asked.
 */
using MessagePack;

namespace GameLogic;

/// <summary>An ability of a tower: a perk that grows with each level.</summary>
[MessagePackObject]
public class TowerAbilityInstance : ICharacterStatModifier
{
    public TowerAbilityInstance() { }

    public TowerAbilityInstance(TowerAbilityType type, int level = 0)
    {
        TowerAbilityType = type;
        Level = level;
    }

    [Key(0)] public TowerAbilityType TowerAbilityType { get; set; }

    /// <summary>0 is locked.</summary>
    [Key(1)] public int Level { get; set; }

    /// <summary>
    /// Null until Inject, and to be looked up again by it if TowerAbilityType changes.
    /// </summary>
    public TowerAbilityTemplate Template { get; private set; }

    public void Inject(DynamicConfiguration dc) => Template = ConfigTowerAbilities.GetTemplate(TowerAbilityType);
    public bool IsLocked() => Level < 1;
    public bool IsUnlocked() => Level > 0;
    /// <summary>
    /// The first level adds nothing: with 5 per level-up, level 1 gives 0 and level 3 gives 10.
    /// </summary>
    public int GetBonusModifier() => Template.GetBonusModifier(Level);

    PerkInstance Perk => IsUnlocked() ? Template.PerkInstance : null;
    /// <summary>
    /// A perk without the asked modifier stays at 0, or each level would add its bonus to stats the
    /// ability does not touch. With a modifier of 20 and 5 per level-up, level 3 gives 30.
    /// </summary>
    int Grown(int? modifier) => modifier is null or 0 ? 0 : modifier.Value + GetBonusModifier();

    public int GetPerkInstanceCount(PerkType perkType) => Perk?.GetPerkInstanceCount(perkType) ?? 0;
    public int GetBaseStatModifier(BaseStatType stat) => Grown(Perk?.GetBaseStatModifier(stat));
    public int GetElementalDamageModifier(DynamicConfiguration dc, ElementType element) => Grown(Perk?.GetElementalDamageModifier(dc, element));
    public int GetElementalDamageReductionPct(ElementType element) => Grown(Perk?.GetElementalDamageReductionPct(element));
    public int GetSkillExtraCharges(SkillType skillType) => Perk?.GetSkillExtraCharges(skillType) ?? 0;
    public bool HasElementalDamageImmunity(ElementType element) => Perk?.HasElementalDamageImmunity(element) == true;
    public bool HasSkillInvulnerability(SkillType skillType) => Perk?.HasSkillInvulnerability(skillType) == true;
    public int GetSkillCooldownModifier(SkillType skillType) => Grown(Perk?.GetSkillCooldownModifier(skillType));
    public int GetGenericModifierForPerkType(PerkType perkType) => Grown(Perk?.GetGenericModifierForPerkType(perkType));

    public void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources)
    {
        // The list may already hold sources from elsewhere, which must not receive this ability's
        // bonus, so only entries from here on are raised. A locked ability adds none, and the loop
        // does not run.
        var first = outPerkSources.Count;
        Perk?.GetPerkSources(perkType, outPerkSources);
        for (var i = first; i < outPerkSources.Count; i++)
        {
            var source = outPerkSources[i];
            source.PerkTotalModifier += GetBonusModifier();
            outPerkSources[i] = source;
        }
    }
}
