/*
 * Drops hammers from above in two separate skills that share the Drop helper. HammerfallSkill
 * drops a random number of them, scattered around a spot ahead, with random pauses between.
 * GiantHammerSkill drops one on a near target or at full reach ahead, and its damage comes from
 * the weapon instead of the skill.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Some hammers fall, one after another.</summary>
[Skill(SkillType.Hammerfall)]
public static class HammerfallSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Hammerfall>(SkillType.Hammerfall, c);
        Stand(c);
        TellMidpoint(c, SkillType.Hammerfall, ep);
        for (var left = config.ProjectileCount.GetRandom(Rand); left > 0; left--)
        {
            // Worked out for each hammer, so the spot follows when the caster moves or turns. A
            // given point supplies only the direction, while the distance comes from the config.
            var ahead = ep.TargetWorldPos is { } point ? GroundDirection(c.Position, point) : c.PhysicsBody.Tm.Forward;
            // A random point in a flat disc; its Y is laid along the world's Z axis below, as the
            // world's Y is height.
            var beside = Engine.Chance.InDisc() * config.ProjectileSpawnAreaRadius;
            var props = Usual(ProjectileType.Hammer, SkillType.Hammerfall);
            props.Damage = c.GetSkillDamage(SkillType.Hammerfall, includeBuffs: false);
            Drop(c, c.Position + ahead * config.DefaultTargetDistance + new Vector3(beside.X, FallHeight, beside.Y), props);
            // Also waits after the last hammer, so the cast ends one interval after it.
            yield return TimeUtil.WaitForFixedSeconds(config.ProjectileSpawnInterval.GetRandom(Rand));
        }
    }
}

/// <summary>One hammer as large as a house.</summary>
[Skill(SkillType.GiantHammer, SameForAll = true)]
public static class GiantHammerSkill
{
    const float Reach = 3, WeaponDamageMultiplier = 10, Rest = 0.5f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        Stand(c);
        // A target 2 away is hit where it stands; one 5 away is not followed, and the hammer falls
        // 3 ahead.
        var spot = c.TargetCharacter is { } target && PhysicsUtil.DistBetween(c, target) < Reach ? target.Position : c.Position + c.PhysicsBody.Tm.Forward * Reach;
        var props = Usual(ProjectileType.GiantHammer, SkillType.GiantHammer);
        // Ten times the weapon damage with buffs left out.
        props.Damage = WeaponDamageMultiplier * c.GetWeaponDamage(includeBuffs: false);
        Drop(c, spot + Vector3.UnitY * FallHeight, props);
        yield return TimeUtil.WaitForFixedSeconds(Rest);
    }
}
