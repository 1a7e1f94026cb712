/*
 * Strikes once, without waiting, around the caster. ExecuteRoutine picks the numbers with
 * GetConfig, then goes through the others in the radius: foes get the perk conditions from Afflict
 * and are hit for a share of their own maximum health. Friends are spared both, yet a caster with
 * the knockback perk pushes them too.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Takes a part of everybody's health: the strong lose most.</summary>
[Skill(SkillType.Blast, Rank = 7)]
public static class BlastSkill
{
    /// <summary>
    /// The first match wins, so a pet gets the companion's numbers whatever else it is. Only
    /// minions are told apart by element.
    /// </summary>
    public static ConfigSkills.Blast GetConfig(Character c)
    {
        var skills = ConfigSkills.Instance;
        if (c.IsPet) return skills.BlastCompanion;
        if (c.IsChampion) return skills.BlastBoss;
        if (c.IsSupport) return skills.BlastSupport;
        if (!c.IsMinion) return skills.BlastDefault;
        return c.GetElement() switch
        {
            ElementType.Fire => skills.BlastMinionFire,
            ElementType.Frost => skills.BlastMinionFrost,
            ElementType.Void => skills.BlastMinionVoid,
            _ => skills.BlastMinion,
        };
    }

    public static bool IsWanted(DefaultChaseState chase) => chase.IsInRange;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.IsDead) yield break;

        var (config, source) = (GetConfig(c), SourceOf(c, SkillType.Blast));
        foreach (var other in CurrentRoom.GetCharactersWithinRadius(c.Position, config.Radius))
        {
            if (other == c) continue;

            var isFoe = !other.IsFriendlyTowards(c);
            if (isFoe) Afflict(c, other);
            if (c.Has(PerkType.BlastSkillKnockback)) Push(c, other, config.KnockbackForce);
            // Buffs on health are left out and the base is at least 1. A foe with 2000 maximum
            // health loses 200 at a share of 0.1, before whatever Hit does with it.
            if (isFoe) Hit(c, other, Math.Max(other.GetMaxHp(includeBuffs: false), 1) * config.DamagePctFromMaxHp, source, ep);
        }
    }

    static void Afflict(Character c, Character foe)
    {
        const PerkType frost = PerkType.BlastSkillFreeze, poison = PerkType.BlastSkillPoison;
        if (c.Has(frost)) StartPerkBuffs(c, foe, frost, c.GetAfflictedConditionDuration(CharacterConditionType.Frozen));
        // The poison scales with the caster's blast damage: at 200 perStrength is 2.
        if (c.Has(poison)) StartPerkBuffs(c, foe, poison, ConfigPerks.GetPerkConfig(poison).DurationSeconds, perStrength: c.GetSkillDamage(SkillType.Blast) * 0.01);
    }
}
