/*
 * Throws a bomb or potion in a curve to a spot at a set distance. Each skill reads its numbers,
 * announces the midpoint, works out start and landing, turns the caster and leaves the flight to
 * BombThrow.Throw. BombThrow.Aim gives both points, except when a fuse bomb has no chosen point
 * and looks for an enemy itself. Explosive prepares the two bombs, while the potion sets its own
 * properties.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>A bomb that goes off where it lands.</summary>
[Skill(SkillType.Bomb)]
public static class BombSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.Bomb>(SkillType.Bomb, c);
        TellMidpoint(c, SkillType.Bomb, ep);
        // Matters only without a chosen point, as Aim replaces it otherwise. The bomb then starts
        // on the target's side, but flies the way the body faces.
        var aside = c.TargetCharacter is { } target ? GroundDirection(c.Position, target.Position) : ManualOrForward(c);
        var (from, to) = BombThrow.Aim(c, ep, aside, config.SpawnDistance, config.MoveDistance);
        // Turns along the flight from start to landing, not towards the target, which may lie
        // elsewhere.
        Face(c, c.Position + GroundDirection(from, to));

        var props = BombThrow.Explosive(c, ProjectileType.BombRotating, SkillType.Bomb, config.ExplosionRadius, config.KnockbackForceOnHit);
        BombThrow.Throw(c, from, to, config.CurveHeight, config.MoveDuration, props);
        yield return TimeUtil.WaitForFixedSeconds(BombThrow.Rest);
    }
}

/// <summary>A bomb that lies on the ground for a while; all can see where it will go off.</summary>
[Skill(SkillType.FuseBomb, Rank = 1)]
public static class FuseBombSkill
{
    const float RestAfterThrow = 0.1f, ContactInterval = 0.25f;

    public static ConfigSkills.FuseBomb GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.FuseBombCompanion : c.IsChampion ? ConfigSkills.Instance.FuseBombBoss : ConfigSkills.Instance.FuseBombDefault;

    /// <summary>
    /// Start and landing come from here alone, so whoever calls it with the same state gets the
    /// points the throw will use.
    /// </summary>
    public static void GetProjectileSpawnAndTargetWorldPos(Character c, SkillExecutionParameters ep, out Vector3 from, out Vector3 to)
    {
        var config = GetConfig(c);
        if (ep.TargetWorldPos != null)
        {
            (from, to) = BombThrow.Aim(c, ep, default, config.SpawnDistance, config.MoveDistance);
            return;
        }
        // The radius is the farthest at which the blast still reaches: with a throw of 5 and a
        // blast of 2, an enemy at 7 counts. If none is seen there, the closest enemy will do, even
        // behind a wall.
        var enemy = CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.MoveDistance + config.ExplosionRadius)
            ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false);
        // Always the full distance, so with 5 set, an enemy at 2 is thrown over. Without any enemy
        // it goes straight ahead.
        to = c.Position + (enemy != null ? GroundDirection(c.Position, enemy.Position) : c.Facing) * config.MoveDistance;
        from = c.Position + GroundDirection(c.Position, to) * config.SpawnDistance + Vector3.UnitY;
    }

    public static bool IsWanted(DefaultChaseState chase) => true;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        TellMidpoint(c, SkillType.FuseBomb, ep);
        GetProjectileSpawnAndTargetWorldPos(c, ep, out var from, out var to);
        Face(c, c.Position + GroundDirection(from, to));
        // The points are already fixed, so an enemy that moves during this wait is not followed.
        yield return TimeUtil.WaitForFixedSeconds(BombThrow.Rest);

        // Starts from the common bomb and then changes it: the danger zone is shown, the damage is
        // absolute, and the fuse delays the contact. These changes must come before the throw.
        var props = BombThrow.Explosive(c, ProjectileType.BombStatic, SkillType.FuseBomb, config.ExplosionRadius, config.KnockbackForceOnHit);
        (props.AreaEffectRadiusIsDangerZone, props.DamageIsRelativeToTargetMaxHp) = (true, false);
        (props.ContactStepInterval, props.ContactDelay) = (ContactInterval, config.FuseDuration);
        BombThrow.Throw(c, from, to, config.CurveHeight, config.MoveDuration, props);
        yield return TimeUtil.WaitForFixedSeconds(RestAfterThrow);
    }
}

/// <summary>A potion that heals the caster and its friends where it lands.</summary>
[Skill(SkillType.HealingBomb)]
public static class HealingBombSkill
{
    /// <summary>
    /// Without a chosen point, the start lies in the direction of the caster's facing.
    /// </summary>
    public static void GetProjectileSpawnAndTargetWorldPos(Character c, SkillExecutionParameters ep, out Vector3 from, out Vector3 to)
    {
        var config = Config<ConfigSkills.HealingBomb>(SkillType.HealingBomb, c);
        (from, to) = BombThrow.Aim(c, ep, c.Facing, config.SpawnDistance, config.MoveDistance);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = Config<ConfigSkills.HealingBomb>(SkillType.HealingBomb, c);
        TellMidpoint(c, SkillType.HealingBomb, ep);
        GetProjectileSpawnAndTargetWorldPos(c, ep, out var from, out var to);
        Face(c, c.Position + GroundDirection(from, to));

        // Built without Explosive, so neither damage nor knockback is set here, only the healing
        // and its radius.
        var props = Usual(ProjectileType.PotionRotating, SkillType.HealingBomb);
        (props.AreaEffectRadius, props.AllyHealingPctOnHit, props.IgnoreNonGroundContacts) = (config.AllyHealingRadius, config.AllyHealingPct, true);
        BombThrow.Throw(c, from, to, config.CurveHeight, config.MoveDuration, props);
        yield return TimeUtil.WaitForFixedSeconds(BombThrow.Rest);
    }
}

static class BombThrow
{
    public const float Rest = 0.2f;
    /// <summary>
    /// For bombs that explode; the potion keeps the size it gets from Usual.
    /// </summary>
    const float Size = 1.333f;

    /// <param name="aside">Where the arm is when nobody has chosen a point: the throw itself then goes straight ahead.</param>
    public static (Vector3 From, Vector3 To) Aim(Character c, SkillExecutionParameters ep, Vector3 aside, float spawnDistance, float moveDistance)
    {
        // A chosen point gives only the direction, for arm and throw alike; how far away it is
        // does not matter.
        var ahead = c.PhysicsBody.Tm.Forward;
        if (ep.TargetWorldPos is { } point) aside = ahead = GroundDirection(c.Position, point);
        // For a caster at the origin facing (0, 0, 1), with an arm towards (1, 0, 0) and distances
        // 1 and 5, the bomb goes from (1, 1, 0) to (1, 0, 5). With a point chosen towards (1, 0,
        // 0) it lands at (6, 0, 0). Only the start is raised by one unit.
        var start = c.Position + aside * spawnDistance;
        return (start + Vector3.UnitY, start + ahead * moveDistance);
    }

    /// <summary>
    /// Takes the damage without buffs, at the moment of the call. The caller may still change the
    /// result before it throws.
    /// </summary>
    public static Projectile.ProjectileProperties Explosive(Character c, ProjectileType type, SkillType skill, float radius, float knockbackForce)
    {
        var props = Usual(type, skill);
        (props.Damage, props.FriendlyFire, props.IgnoreNonGroundContacts) = (c.GetSkillDamage(skill, includeBuffs: false), false, true);
        (props.StartSizeMultiplier, props.AreaEffectRadius, props.KnockbackForceOnHit) = (Size, radius, knockbackForce);
        return props;
    }

    /// <summary>
    /// Passes a duration and no speed, so a longer way in the same time means a faster bomb.
    /// </summary>
    public static void Throw(Character c, Vector3 from, Vector3 to, float curveHeight, float duration, in Projectile.ProjectileProperties props) => Projectile.Throw(
        c, new ProjectilePath.Curve { SpawnWorlPt = from, TargetWorldPt = to, Height = curveHeight, CustomTravelDuration = duration }, props);
}
