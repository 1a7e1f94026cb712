/*
 * Defines the questions asked of anything that carries perks, and a base class that answers them
 * from its members. StatModifierGroup walks the indices from 0 to MemberCount - 1, asks each
 * member the same question and joins the answers: numbers are added, sources collected, and
 * yes-or-no questions are true if one member says yes. Groups can be members of groups, so a
 * question to the skill inventory travels through its cards down to their perks.
 */
namespace GameLogic;

/// <summary>Whatever carries perks: the questions by which a character sums up its strength. They allocate nothing.</summary>
public interface ICharacterStatModifier
{
    int GetPerkInstanceCount(PerkType perkType);
    /// <summary>
    /// Adds to the list it is given, and implementers must not clear it, or the sources of earlier
    /// members would be lost.
    /// </summary>
    void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources);
    int GetBaseStatModifier(BaseStatType baseStat);
    int GetElementalDamageModifier(DynamicConfiguration dc, ElementType element);
    int GetElementalDamageReductionPct(ElementType element);
    int GetSkillExtraCharges(SkillType skillType);
    bool HasElementalDamageImmunity(ElementType element);
    bool HasSkillInvulnerability(SkillType skillType);
    int GetSkillCooldownModifier(SkillType skillType);
    int GetGenericModifierForPerkType(PerkType perkType);
}

/// <summary>Something whose strength is the sum of its members, such as an item with its perks or a hero with its items.</summary>
public abstract class StatModifierGroup : ICharacterStatModifier
{
    /// <summary>
    /// Read again on every pass of the loops, so it should be cheap and must not change while a
    /// question is being answered.
    /// </summary>
    protected abstract int MemberCount { get; }

    /// <summary>Null for a member that does not count now.</summary>
    protected abstract ICharacterStatModifier Member(int index);

    public virtual int GetPerkInstanceCount(PerkType perkType)
    {
        var sum = 0;
        // A null member adds 0, which lets a subclass keep its indices fixed while some members
        // don't count.
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetPerkInstanceCount(perkType) ?? 0;
        return sum;
    }

    public virtual void GetPerkSources(PerkType perkType, List<PerkSource> outPerkSources)
    {
        // Sources arrive in member order, so the order a subclass gives its members decides the
        // order of the list.
        for (var i = 0; i < MemberCount; i++) Member(i)?.GetPerkSources(perkType, outPerkSources);
    }

    public virtual int GetBaseStatModifier(BaseStatType baseStat)
    {
        var sum = 0;
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetBaseStatModifier(baseStat) ?? 0;
        return sum;
    }

    public virtual int GetElementalDamageModifier(DynamicConfiguration dc, ElementType element)
    {
        var sum = 0;
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetElementalDamageModifier(dc, element) ?? 0;
        return sum;
    }

    public virtual int GetElementalDamageReductionPct(ElementType element)
    {
        var sum = 0;
        // Percentages are added, not multiplied, and not capped here: members with 30 and 25 give
        // 55.
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetElementalDamageReductionPct(element) ?? 0;
        return sum;
    }

    public virtual int GetSkillExtraCharges(SkillType skillType)
    {
        var sum = 0;
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetSkillExtraCharges(skillType) ?? 0;
        return sum;
    }

    public virtual bool HasElementalDamageImmunity(ElementType element)
    {
        for (var i = 0; i < MemberCount; i++)
            if (Member(i)?.HasElementalDamageImmunity(element) ?? false) return true;
        return false;
    }

    public virtual bool HasSkillInvulnerability(SkillType skillType)
    {
        for (var i = 0; i < MemberCount; i++)
            if (Member(i)?.HasSkillInvulnerability(skillType) ?? false) return true;
        return false;
    }

    public virtual int GetSkillCooldownModifier(SkillType skillType)
    {
        var sum = 0;
        // Modifiers of all members are added up; turning the sum into a cooldown is left to the
        // caller.
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetSkillCooldownModifier(skillType) ?? 0;
        return sum;
    }

    public virtual int GetGenericModifierForPerkType(PerkType perkType)
    {
        var sum = 0;
        for (var i = 0; i < MemberCount; i++) sum += Member(i)?.GetGenericModifierForPerkType(perkType) ?? 0;
        return sum;
    }
}
