namespace GameLogic;

/// <summary>Whoever carries perks: items, talents, boosts, heroes and the characters of a fight.</summary>
public interface ICharacterStatModifier
{
    int GetPerkInstanceCount(PerkType perkType);
    void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources);
    int GetBaseStatModifier(BaseStatType baseStat);
    int GetElementalDamageModifier(DynamicConfiguration configuration, ElementType element);
    int GetElementalDamageReductionPct(ElementType element);
    int GetSkillExtraCharges(SkillType skillType);
    bool HasElementalDamageImmunity(ElementType element);
    bool HasSkillInvulnerability(SkillType skillType);
    int GetSkillCooldownModifier(SkillType skillType);
    int GetGenericModifierForPerkType(PerkType perkType);
}

/// <summary>One perk's share in a sum, and what brought it.</summary>
public struct PerkSource
{
    public BoostInstance BoostInstance;
    public ItemInstance ItemInstance;
    public PerkInstance PerkInstance;
    public int PerkTotalModifier;
    public TalentInstance TalentInstance;
}
