/*
 * Casts two skills that leave a damaging area effect in the room: a cloud at the target and fire
 * ahead of the caster. PreExecute looks for an enemy in range to aim at, ExecuteRoutine then picks
 * the place, and GrowingZone.Renew puts the zone there. With stacking enabled, Renew removes the
 * earlier zone and passes its stack count plus one to the new one; without it, BesideOthers shifts
 * a new zone off an existing one. No state is kept here: the stack count lives in the zone's own
 * properties.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A poison cloud on the target.</summary>
[Skill(SkillType.Bane)]
public static class BaneSkill
{
    static ConfigSkills.Bane ConfigOf(Character c) => Config<ConfigSkills.Bane>(SkillType.Bane, c);

    /// <summary>Bosses that have it only threaten with it.</summary>
    public static bool IsWanted(DefaultChaseState chase) => false;

    public static void PreExecute(Character c, SkillExecutionParameters ep) => GrowingZone.AimWithin(c, ConfigOf(c).TargetingRange);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var (config, damage) = (ConfigOf(c), SkillDamage(c, SkillType.Bane));
        var last = config.StackingEnabled ? CurrentRoom.GetFirstAreaEffectOfType(AreaEffectType.Bane, c) : null;
        // A stacked cloud stays where the last one stood, wherever the target is now. Otherwise
        // the range is tested again, because AimWithin leaves a distant target in place when it
        // finds no better one; the cloud then goes straight ahead at full range.
        var place = last != null ? last.Tm.Position
            : c.TargetCharacter is { } target && PhysicsUtil.DistBetween(c, target) <= config.TargetingRange ? target.Position
            : Ahead(c, config.TargetingRange);
        if (!config.StackingEnabled) place = GrowingZone.BesideOthers(c, AreaEffectType.Bane, place, config.Radius);
        if (!ep.SkipAnimation) Face(c, place);

        // Renew is an iterator, so calling it alone would run none of its body; it has to be
        // yielded. The lambda gets the stack count only once Renew has worked it out.
        yield return GrowingZone.Renew(c, last, AreaEffectType.Bane, place, stack => new()
        {
            MaxLifetime = float.MaxValue, DangerZoneRadius = config.Radius, FromSkill = SkillType.Bane,
            CustomProperties = new BaneAreaEffect.CustomProperties
            {
                DamagePerSecond = damage, DebuffProcChancePerSecond = config.DebuffProcChancePerSecond, LifetimeFadeDuration = config.LifetimeFadeDuration,
                LifetimeMin = config.LifetimeMin, Radius = config.Radius * GrowingZone.Growth(config.RadiusMultiplierPerStackCount, stack), StackCount = stack,
            },
        });
        // With SkipAnimation the caster neither turns nor waits, so the routine ends as soon as
        // the cloud is placed.
        if (!ep.SkipAnimation) yield return TimeUtil.WaitForFixedSeconds(config.PostWaitTime);
    }
}

/// <summary>Fire right before the caster.</summary>
[Skill(SkillType.FireWall)]
public static class FireWallSkill
{
    const float Height = 1;

    static ConfigSkills.FireWall ConfigOf(Character c) => Config<ConfigSkills.FireWall>(SkillType.FireWall, c);

    public static void PreExecute(Character c, SkillExecutionParameters ep) => GrowingZone.AimWithin(c, ConfigOf(c).TargetingRange);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var (config, damage) = (ConfigOf(c), SkillDamage(c, SkillType.FireWall));
        var last = config.StackingEnabled ? CurrentRoom.GetFirstAreaEffectOfType(AreaEffectType.FireWall, c) : null;
        // The target's position plays no part here: TargetingRange only limits whom PreExecute
        // aims at. The centre lies one radius ahead, and a stacked wall also appears here, not
        // where the last one stood.
        var place = Ahead(c, config.Radius) with { Y = Height };
        if (!config.StackingEnabled) place = GrowingZone.BesideOthers(c, AreaEffectType.FireWall, place, config.Radius);
        Face(c, place);

        yield return GrowingZone.Renew(c, last, AreaEffectType.FireWall, place, stack => new()
        {
            MaxLifetime = config.Duration, DangerZoneRadius = config.Radius, FromSkill = SkillType.FireWall,
            CustomProperties = new FireWallAreaEffect.CustomProperties
            {
                DamagePerSecond = damage, DebuffProcChancePerSecond = config.DebuffProcChancePerSecond, LifetimeFadeDuration = config.LifetimeFadeDuration,
                LifetimeMin = config.LifetimeMin, Radius = config.Radius * GrowingZone.Growth(config.RadiusMultiplierPerStackCount, stack), StackCount = stack,
            },
        });
        yield return TimeUtil.WaitForFixedSeconds(config.PostWaitTime);
    }
}

/// <summary>What both have in common: the next one stands beside the last, or takes its place and is larger.</summary>
static class GrowingZone
{
    /// <summary>Keeps a target that is near enough.</summary>
    public static void AimWithin(Character c, float range)
    {
        // A current target within range is kept even if another enemy has a higher threat. If
        // nobody is in range the old target, or none, remains, so callers can't rely on having one
        // afterwards.
        if (c.TargetCharacter is { } target && PhysicsUtil.DistBetween(c, target) <= range) return;
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: false, withinRadius: range) is { } enemy) Aim(c, enemy);
    }

    /// <summary>Where another one burns already, the next goes towards the enemy.</summary>
    public static Vector3 BesideOthers(Character c, AreaEffectType type, Vector3 place, float radius) =>
        CurrentRoom.GetClosestAreaEffect(place, type, radius) != null && CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false) is { } enemy
            ? place + GroundDirection(place, enemy.Position) * radius
            : place;

    /// <param name="last">Goes when there is one.</param>
    public static IEnumerator Renew(Character c, AreaEffect? last, AreaEffectType type, Vector3 place, Func<int, AreaEffect.AreaEffectProperties> withStack)
    {
        // A first zone has stack 1. Replacing a zone with stack 2 gives 1 + 2 = 3, and a zone with
        // other properties counts as 0.
        var stack = 1;
        if (last != null)
        {
            stack += last.Properties.CustomProperties switch
            {
                BaneAreaEffect.CustomProperties cloud => cloud.StackCount,
                FireWallAreaEffect.CustomProperties wall => wall.StackCount,
                _ => 0,
            };
            // The count has to be read before this. The new zone follows one fixed step later, so
            // the two never stand together.
            last.Destroy();
            yield return Wait.FixedStep;
        }
        AreaEffect.Place(type, c, place, withStack(stack));
    }

    /// <summary>
    /// Stack counts start at 1 and indexes at 0. With multipliers 1, 1.5 and 2, stack 2 gives 1.5
    /// and stack 5 stays at 2, although the count itself goes on rising.
    /// </summary>
    public static float Growth(float[] multipliers, int stack) => multipliers[Math.Min(stack, multipliers.Length) - 1];
}
