/*
 * Casts two bolts that leave one point, bow to opposite sides and meet at a shared aim point,
 * where an explosion follows. PreExecute settles the target, then ExecuteRoutine runs as a
 * coroutine: it fixes the direction, waits, throws both bolts through ThrowBolt, waits out their
 * flight and calls Burst. The burst is timed and not set off by the bolts, so it comes whether or
 * not they struck something. Damage is worked out once at the start and scaled separately for
 * bolts and burst.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Two bolts part and meet again where darkness bursts. With a perk, a bomb stays behind.</summary>
[Skill(SkillType.Darkbolt)]
public static class DarkboltSkill
{
    const float FlightHeight = 0.5f, SpawnDistance = 0.5f, CastDelay = 0.2f;

    static ConfigSkills.Darkbolt ConfigOf(Character c) => Config<ConfigSkills.Darkbolt>(SkillType.Darkbolt, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // Keeps a target that is already in range. Otherwise the most threatening visible enemy in
        // range takes its place, and if there is none, the old target stays even when it is too
        // far away.
        var range = ConfigOf(c).Range;
        if (c.TargetCharacter is { } target && PhysicsUtil.DistBetween(c, target) <= range) return;
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: range) is { } enemy) Aim(c, enemy);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Read before the first wait, so a change to the caster's damage during the cast no longer
        // counts.
        var (config, damage) = (ConfigOf(c), SkillDamage(c, SkillType.Darkbolt));
        // The direction is fixed here, while the caster's position and the distance to the target
        // are read only after the delay.
        var direction = c.TargetCharacter is { } aimedAt ? PhysicsUtil.DirectionTo(c, aimedAt) : c.Facing;
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
        yield return TimeUtil.WaitForFixedSeconds(CastDelay);

        TellMidpoint(c, SkillType.Darkbolt, ep, phase: 1);
        var hand = c.Position + direction * SpawnDistance;
        // A hero throws straight from the hand, others go through the configured spawn point. Both
        // are set to the same height as the aim, which keeps the flight level.
        var from = (c.IsHero ? hand : ConfigGameplay.GetProjectileSpawnpoint(Dungeon, c, hand)) with { Y = FlightHeight };
        // The bolts meet at the target but not beyond the range: with range 8, a target 5 away
        // gives 5 and one 12 away gives 8. Without a target they fly the full range.
        var length = c.TargetCharacter is { } target ? MathF.Min(config.Range, PhysicsUtil.DistBetween(c, target)) : config.Range;
        var aim = (c.Position + direction * length) with { Y = FlightHeight };
        // The cross product with the up axis lies flat on the ground, so the configured height is
        // really how far the bolts bow sideways.
        var aside = Vector3.Cross(direction, Vector3.UnitY) * config.ProjectileCurveHeight;
        ThrowBolt(c, config, from, aim, -aside, damage);
        ThrowBolt(c, config, from, aim, aside, damage);
        // Set before phase 2 is told, because that call is handed the same parameters.
        ep.TargetWorldPos = aim;
        yield return TimeUtil.WaitForFixedSeconds(config.ProjectileTime);

        TellMidpoint(c, SkillType.Darkbolt, ep, phase: 2);
        // The push starts a hair on the caster's side of the centre, so an enemy standing exactly
        // there still has a direction to be pushed in, away from the caster.
        Burst(c, ep, config, aim, aim - direction * 0.01f, damage * config.ExplosionDamageFactor);
    }

    /// <summary>
    /// Bends the path through a control point halfway along, shifted by aside: from 0 to 10 with
    /// aside 3 it lies 5 ahead and 3 to the side. The two throws differ only in the sign of aside.
    /// </summary>
    static void ThrowBolt(Character c, ConfigSkills.Darkbolt config, Vector3 from, Vector3 to, Vector3 aside, double damage) => Projectile.Throw(c, new ProjectilePath.Curve
    {
        SpawnWorlPt = from, TargetWorldPt = to, CustomControlPoint = (from + to) / 2 + aside, CustomTravelDuration = config.ProjectileTime, Easing = Easing.Function.SMOOTHSTEP,
    }, new()
    {
        Type = ProjectileType.Darkbolt,
        ProjectileRadius = config.ProjectileRadius,
        Speed = config.ProjectileSpeed,
        Damage = damage * config.ProjectileDamageFactor,
        MaxLifetime = config.ProjectileTime,
        ElementType = config.SharedData.Element,
        FromSkill = SkillType.Darkbolt,
        RequireUniqueNonGroundContacts = true,
    });

    static void Burst(Character c, SkillExecutionParameters ep, ConfigSkills.Darkbolt config, Vector3 center, Vector3 pushOrigin, double damage)
    {
        var source = SourceOf(c, SkillType.Darkbolt);
        foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(center, config.ExplosionRadius, lineOfSight: false, c))
        {
            // Skips enemies that were dead before the hit, so that KillCount grows only for kills
            // made by this burst. Those who survive are pushed.
            if (enemy.IsDead) continue;
            Hit(c, enemy, damage, source);
            if (enemy.IsDead) ep.KillCount++;
            else AttackUtils.TryPush(enemy, pushOrigin, config.ExplosionKnockbackForce, Dungeon);
        }
        foreach (var toy in CurrentRoom.GetToysWithinRadius(center, config.ExplosionRadius))
        {
            Hit(c, toy, damage, source);
            AttackUtils.TryPush(toy, pushOrigin, config.ExplosionKnockbackForce);
        }
        // The bomb gets the damage already scaled for the explosion. Its lifetime is practically
        // endless, so the delay in its properties has to govern when it goes off.
        if (c.Has(PerkType.DelayedBolt))
            AreaEffect.Place(AreaEffectType.VoidBomb, c, center, new()
            {
                MaxLifetime = float.MaxValue,
                DangerZoneRadius = config.UpgradeBombRadius,
                FromSkill = SkillType.Darkbolt,
                CustomProperties = new VoidBombAreaEffect.CustomProperties { Damage = damage, Delay = config.UpgradeBombDelay, Radius = config.UpgradeBombRadius },
            });
    }
}
