/*
 * Strikes a target through StrikeWith, then sends an axe from the target's position to the
 * farthest enemy in range, and from there on to the next. Blow makes the attack and starts
 * ProjectileRoutine as a routine of its own on the caster's body. That loop chooses targets and
 * keeps the time, while Throw works out the damage and builds each projectile. Throws after the
 * first can count as bonus throws of the perk SetSiegemaster, which have their own damage and
 * knockback.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>An attack from which axes fly on, from one enemy to the next.</summary>
[Skill(SkillType.AxeStorm)]
public static class AxeStormSkill
{
    const float FlightHeight = 0.5f, AxeRadius = 0.6f;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => StrikeWith(SkillType.AxeStorm, c, ep, target => Blow(c, target));

    static IEnumerator Blow(Character c, Character target)
    {
        // The target's position is read after the attack, so the first axe starts from where the
        // target is by then.
        yield return Attack(c, SkillType.AxeStorm);
        // It goes on by itself when the skill has ended.
        if (c.PhysicsBody.Object.ActiveInHierarchy) c.PhysicsBody.StartRoutine(ProjectileRoutine(c, target.Position));
    }

    public static IEnumerator ProjectileRoutine(Character c, Vector3 origin)
    {
        var config = Config<ConfigSkills.AxeStorm>(SkillType.AxeStorm, c);
        var mayMiss = StaticConfiguration.PROTO_LOWER_SET_PERK_REQUIREMENT_ENABLED;
        var strength = c.SetStrength(PerkType.SetSiegemaster);
        var hasSet = mayMiss ? c.Has(PerkType.SetSiegemaster) : strength > 0;
        // With mayMiss the limit comes from the perk's config. Otherwise each point of strength
        // adds a throw to the basic one: strength 2 gives 3, so i runs through 0, 1 and 2.
        var most = mayMiss ? ConfigPerks.SetSiegemaster.MaxProjectileTargetCount : strength + 1;
        for (var i = 0; i < most && !c.IsDead; i++)
        {
            var isBonus = hasSet && i >= 1;
            // The first bonus throw (i = 1) needs no luck. From i = 2 on each bonus throw needs a
            // roll, and the first failure ends the whole chain.
            if (mayMiss && isBonus && i >= 2 && !AttackUtils.Roll(ConfigPerks.SetSiegemaster.ProjectileBounceChancePct)) yield break;
            // The range is measured from the last landing point, not from the caster. Earlier
            // targets are not remembered here, so one may be chosen again.
            if (CurrentRoom.GetFarthestEnemyCharacterWithinRadius(origin, config.SharedData.TargetingRange, lineOfSight: false, c) is not { } target) yield break;

            // The axe flies to a point fixed now and does not follow the target. The next throw
            // starts from this point after ProjectileTime, which is also the travel time of the
            // axe.
            var end = target.Position with { Y = FlightHeight };
            Throw(c, config, origin with { Y = FlightHeight }, end, isBonus);
            origin = end;
            yield return TimeUtil.WaitForFixedSeconds(config.ProjectileTime);
        }
    }

    static void Throw(Character c, ConfigSkills.AxeStorm config, Vector3 from, Vector3 to, bool isBonus)
    {
        var critted = AttackUtils.ProcAttackCrit(c, AttackUtils.ShouldForceAttackCrit(Dungeon, c));
        var (dodgeable, resistable, piercePerk) = AttackUtils.ProcAttackPiercing(c);
        // A bonus axe scales this by (modifier + 100) * 0.01, so a modifier of -40 leaves 60
        // percent.
        var damage = AttackUtils.CalculateAttackDamage(Dungeon, c, AttackType.Ranged, critted, null);
        // Splash is a percentage of a non-critical attack, even when the axe itself is critical.
        var splash = c.GetCleaveDamagePct() * 0.01 * AttackUtils.CalculateAttackDamage(Dungeon, c, AttackType.Ranged, critted: false, null);
        // The cross product with the up axis points sideways along the ground, and the random sign
        // makes the path bulge to one side or the other of its midpoint.
        var aside = Vector3.Cross(GroundDirection(from, to), Vector3.UnitY) * config.ProjectileCurveSize * MathUtil.RandomSign(Rand);
        Projectile.Throw(c, new ProjectilePath.Curve
        {
            SpawnWorlPt = from,
            TargetWorldPt = to,
            CustomControlPoint = (from + to) / 2 + aside,
            CustomTravelDuration = config.ProjectileTime,
            Easing = Easing.Function.SMOOTHSTEP,
        }, new()
        {
            Type = ProjectileType.Axe,
            ProjectileRadius = AxeRadius,
            AreaEffectRadius = c.GetCleaveRange(),
            AreaEffectSecondaryTargetDamageOverride = Math.Max(splash, 1),
            Speed = config.ProjectileSpeed,
            Damage = isBonus ? damage * (ConfigPerks.SetSiegemaster.ProjectileSecondaryTargetDamageModifier + 100) * 0.01 : damage,
            IsCriticalHit = critted,
            MaxLifetime = config.ProjectileTime,
            ContactDelay = config.ProjectileTime / 2,
            DestroyAfterContact = true,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.AxeStorm,
            FromWeapon = true,
            KnockbackForceOnHit = isBonus ? ConfigPerks.SetSiegemaster.ProjectileKnockbackForceOnHit : 0,
            IsNotDodgeable = !dodgeable,
            IsNotResistable = !resistable,
            PierceFromPerk = piercePerk,
        });
    }
}
