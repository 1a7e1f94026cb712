/*
 * Places a series of implosion areas near the enemies and hands each its pull, damage and
 * knockback. A follower first blinks ahead of its living leader through GetAhead, and the cast
 * goes on from the new position. Each pass of the loop asks WayToVictims for a fresh offset from
 * the caster, so the series follows victims that move. A fixed wait ends the cast.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Pulls enemies together. Who follows a hero first gets ahead of him.</summary>
[Skill(SkillType.Implosion, Rank = 2)]
public static class ImplosionSkill
{
    const float Height = 0.25f, SpinDuration = 0.2f, PostWaitTime = 0.5f;

    /// <summary>
    /// Pets are asked for first, so a pet that is also a champion gets the companion set.
    /// </summary>
    public static ConfigSkills.Implosion GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.ImplosionCompanion : c.IsChampion ? ConfigSkills.Instance.ImplosionBoss : ConfigSkills.Instance.ImplosionDefault;

    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget <= GetConfig(chase.Character).Radius;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        Stand(c);
        if (c.IsFollower && CurrentRoom.GetFirstAliveHeroLeader(c.Team) is { } leader) yield return GetAhead(c, leader, config.DefaultSpawnDistance);

        var damage = SkillDamage(c, SkillType.Implosion);
        TellMidpoint(c, SkillType.Implosion, ep);
        for (var i = 0; i < config.SpawnCount; i++)
        {
            // The first one lands right on the aimed spot. Whatever height the scatter adds is
            // overwritten by Height below.
            var scatter = i == 0 ? Vector3.Zero : Chance.InSphere() * config.SpawnAreaRandomness;
            var place = c.Position + WayToVictims(c, ep, config) + scatter;
            AreaEffect.Place(AreaEffectType.Implosion, c, place with { Y = Height }, new()
            {
                MaxLifetime = config.PullDuration, DangerZoneRadius = config.Radius,
                CustomProperties = new ImplosionAreaEffect.CustomProperties
                {
                    Radius = config.Radius, PullForce = config.PullForce, Damage = damage, KnockbackForce = config.KnockbackForce,
                },
            });
            // No delay after the last: a SpawnCount of 3 gives two delays, then PostWaitTime.
            if (i < config.SpawnCount - 1) yield return TimeUtil.WaitForFixedSeconds(config.DelayBetweenSpawns);
        }
        yield return TimeUtil.WaitForFixedSeconds(PostWaitTime);
    }

    /// <summary>Blinks by itself: the usual blink would break off the cast.</summary>
    static IEnumerator GetAhead(Character c, Character leader, float distance)
    {
        var (body, forward) = (c.PhysicsBody, leader.PhysicsBody.Tm.Forward);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, forward);
        // Fixed before the spin, from where the leader stands now; he may have moved on by the
        // time of the jump.
        var spot = CurrentRoom.CalculateNearestEmptySpot(leader.Position + forward * distance, forward, emptySpotRadius: 0.25f);
        Binder.EventBus.CharacterPreBlink(c, spot);
        yield return body.SpinAroundRoutine(1, SpinDuration, Easing.Function.IN_CUBIC, counterclockwise: false);
        body.Tm.Position = spot;
        // Lets one physics step pass with the new position before the blink is announced.
        yield return Wait.FixedStep;
        Binder.EventBus.CharacterBlinked(c, spot);
        yield return body.SpinAroundRoutine(1, SpinDuration, Easing.Function.OUT_CUBIC, counterclockwise: false);
    }

    static Vector3 WayToVictims(Character c, SkillExecutionParameters ep, ConfigSkills.Implosion config)
    {
        // A given position wins, then the highest threat in sight within Radius, then the closest
        // enemy, seen or not.
        var victims = ep.TargetWorldPos ?? (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: config.Radius)
            ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false))?.Position;
        var way = victims is { } there ? (there - c.Position).ToXzVector3() : c.Facing * config.MaxSpawnDistance;
        // Shortens but never stretches: with a maximum of 5, an offset of (6, 0, 8), length 10,
        // becomes (3, 0, 4).
        return way.Length() > config.MaxSpawnDistance ? Vector3.Normalize(way) * config.MaxSpawnDistance : way;
    }
}
