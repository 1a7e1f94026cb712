/*
 * Runs one explosion in a single step, without waits; ExecuteRoutine wraps ExecuteStatic as a
 * coroutine. Explode does the work and takes the condition as a parameter, so the fire explosion
 * reuses it with burning. Radius, damage, source and midpoint stay those of the poison explosion
 * in either case.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Hurts and poisons the enemy that is nearest. With the miasma set it only poisons, but several.</summary>
[Skill(SkillType.PoisonExplosion)]
public static class PoisonExplosionSkill
{
    public static ConfigSkills.PoisonExplosion GetConfig(Character c) => ConfigSkills.Instance.PoisonExplosionDefault;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        ExecuteStatic(c, ep);
        yield break;
    }

    public static void ExecuteStatic(Character c, SkillExecutionParameters ep) => Explode(c, ep, CharacterConditionType.Poisoned);

    internal static void Explode(Character c, SkillExecutionParameters ep, CharacterConditionType condition)
    {
        // Written back to ep, so that the midpoint is told the centre really used.
        var center = ep.TargetWorldPos ??= c.Position;
        ep.CastRadius = GetConfig(c).Radius;
        // With the set, damage is 0 and several enemies may be afflicted; without it, one enemy is
        // hurt. The zero also switches off the hits on toys and the kill count.
        var (damage, most) = c.IsSetActive(PerkType.SetMiasma, 1) ? (0, MostWithSet(c)) : (c.GetSkillDamage(SkillType.PoisonExplosion), 1);
        var source = SourceOf(c, SkillType.PoisonExplosion);

        var enemies = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(center, ep.CastRadius, lineOfSight: false, c);
        for (var i = 0; i < Math.Min(most, enemies.Count); i++)
        {
            if (damage > 0) Hit(c, enemies[i], damage, source);
            // One killed by the hit is counted instead of afflicted.
            if (damage > 0 && enemies[i].IsDead) ep.KillCount++;
            else Affliction.Start(condition, enemies[i], c);
        }
        if (damage > 0) Hit(c, CurrentRoom.GetToysWithinRadius(center, ep.CastRadius), damage, source);
        TellMidpoint(c, SkillType.PoisonExplosion, ep);
    }

    static int MostWithSet(Character c) => StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED
        ? Rand.Range(1, ConfigPerks.SetMiasma.MaxPoisonExplosionEnemyCount + 1) : c.SetStrength(PerkType.SetMiasma);
}
