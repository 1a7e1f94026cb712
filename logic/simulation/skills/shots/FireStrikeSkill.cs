/*
 * Drops a slanting projectile on each of several enemies gathered around the one closest to the
 * caster. PreExecute finds a target if there is none, and ExecuteRoutine then builds its own list,
 * picks a point for each enemy and passes it to Strike. The charge in the execution parameters
 * scales damage, size and knockback. With the animation skipped, the strikes all fall in the same
 * step.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Fire from above on each of some enemies, the stronger the longer the button was held.</summary>
[Skill(SkillType.FireStrike)]
public static class FireStrikeSkill
{
    const float BehindTheCaster = 6, Speed = 27, Lifetime = 3, Gravity = 24, Restitution = 0.9f;

    static ConfigSkills.FireStrike ConfigOf(Character c) => Config<ConfigSkills.FireStrike>(SkillType.FireStrike, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // An existing target is kept, however far away it is.
        if (c.TargetCharacter == null && CurrentRoom.GetClosestEnemyCharacterWithinRadius(c.Position, ConfigOf(c).Range, lineOfSight: false, c) is { } enemy) Aim(c, enemy);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // The search is centred on the closest enemy and not on the caster, so it can return
        // enemies beyond the caster's own range.
        var center = CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false)?.Position ?? c.Position;
        var targets = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(center, config.Range, lineOfSight: false, c);
        // Counted before the list is cut, so it includes enemies that will not be struck.
        ep.EnemiesAround = targets.Count;
        // The list is sorted by distance, so the ones farthest from the centre are cut.
        if (targets.Count > config.ProjectileCount) targets.RemoveRange(config.ProjectileCount, targets.Count - config.ProjectileCount);
        foreach (var target in targets)
        {
            // Aims at the near edge of the enemy: at distance 10 with radius 1, the point lies 9
            // from the caster. An enemy out of the caster's range gets a random spot ahead
            // instead.
            var point = PhysicsUtil.DistBetween(c, target) < config.Range
                ? target.Position - GroundDirection(c.Position, target.Position) * target.GetRadius()
                : SomewhereAhead(c, config.RangeWithoutTargetCharacter);
            if (!ep.SkipAnimation) Face(c, point);
            Strike(c, ep, config, point);
            if (!ep.SkipAnimation) yield return TimeUtil.WaitForFixedSeconds(config.AnimationDuration);
        }
    }

    static Vector3 SomewhereAhead(Character c, MinMax range)
    {
        var forward = c.PhysicsBody.Tm.Forward;
        // Sideways the spot strays by the lower end of the range: with 3 as minimum, from 3 on one
        // side to 3 on the other.
        return c.Position + forward * range.GetRandom(Rand) + Turn(forward, 90) * Rand.Range(-range.Min, range.Min);
    }

    static void Strike(Character c, SkillExecutionParameters ep, ConfigSkills.FireStrike config, Vector3 point)
    {
        // Charging beyond 1 brings nothing more.
        var charge = MathUtil.Clamp01(ep.ChargeBuildup);
        var (damage, _) = RollCrit(c, SkillDamage(c, SkillType.FireStrike) * config.BuildupDamageMultiplierFactor.Sample(charge));
        // Starts high up and 6 units back towards the caster's side, so the fire comes down
        // slanting away from the caster.
        var from = point + Vector3.UnitY * FallHeight - GroundDirection(c.Position, point) * BehindTheCaster;
        // Without bounces it flies straight and ends at its first contact. With bounces it still
        // flies straight to the point, and gravity sets in after the first bounce.
        var bounces = config.ProjectileBounceCount;
        Projectile.Throw(c, new ProjectilePath.Vector
        {
            Direction = PhysicsUtil.Direction(from, point),
            SpawnWorlPt = from,
            BounceCountMax = bounces,
            BounceRequiresGroundTouch = true,
            BounceRestitution = Restitution,
            GravityFactor = bounces > 0 ? Gravity : 0,
            OnlyApplyGravityAfterFirstBounce = bounces > 0,
        }, new()
        {
            Type = ProjectileType.FireStrike,
            ProjectileRadius = config.Radius,
            AreaEffectRadius = config.AreaEffectRadius,
            Speed = Speed,
            Damage = damage,
            MaxLifetime = Lifetime,
            DestroyAfterContact = bounces == 0,
            ContactsWithGround = true,
            IgnoreNonGroundContacts = true,
            ElementType = config.SharedData.Element,
            FromSkill = SkillType.FireStrike,
            StartSizeMultiplier = config.EffectSizeMultiplier.Sample(charge),
            KnockbackForceOnHit = config.KnockbackForce.Sample(charge),
            BurningChancePct = config.BurnChance,
        });
    }
}
