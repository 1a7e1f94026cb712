/*
 * Blinks the caster to a spot beyond an enemy and lays a fire trail along the way. PreExecute
 * picks the enemy and leaves the landing spot in TargetWorldPos; ExecuteRoutine reads it, or goes
 * straight ahead when there is none. With the upgrade, HopThrough first visits enemies along the
 * way, and Flash serves both those hops and the last stretch. Since Flash moves the body at once,
 * each trail begins where the one before it ended.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Is past its enemy in a flash, and the ground burns where it went.</summary>
[Skill(SkillType.Flashfire)]
public static class FlashfireSkill
{
    static ConfigSkills.Flashfire Config => ConfigSkills.Instance.FlashfireDefault;

    /// <summary>Looks for the farthest enemy from a little to one side, so that it seldom takes the same way twice.</summary>
    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        var (side, reach) = (MathUtil.RandomSign(Rand), Config.TargetedCharacterDistanceMax);
        var prey = c.TargetCharacter ?? CurrentRoom.GetClosestEnemyCharacter(c, lineOfSight: false);
        var ahead = prey != null ? PhysicsUtil.DirectionTo(c, prey) : c.PhysicsBody.Tm.Forward;
        var turn = new Vector3(0, side * Config.TargetingOriginOffsetAngleArc / 2, 0);
        // The search circle is centred half its reach ahead of the caster, then swung sideways
        // about it. With a reach of 10 and no swing it covers 15 ahead but only 5 behind.
        var origin = MathUtil.RotatePointAroundPivot(c.Position, c.Position + ahead * reach / 2, turn);
        // Without an enemy in sight TargetWorldPos stays as it was, and ExecuteRoutine copes with
        // null.
        if (CurrentRoom.GetFarthestEnemyCharacterWithinRadius(origin, reach, lineOfSight: true, c) is not { } enemy) return;

        // Measured from the swung origin, not from the caster, so the landing spot lies a little
        // aslant behind the enemy.
        var past = GroundDirection(origin, enemy.Position);
        var distance = c.UsesRangedAttack ? c.GetAttackRange() * Config.RangedAttackerDistanceToTargetInterval : Config.MeleeAttackerDistanceToTarget;
        ep.TargetWorldPos = CurrentRoom.CalculateNearestEmptySpot(enemy.Position + past * distance, past);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var start = c.Position;
        // Settled before the hops, which move the caster: HopThrough needs the whole stretch from
        // start to end. The spot is looked up again because others may have stepped onto it since
        // PreExecute.
        var end = CurrentRoom.CalculateNearestEmptySpot(ep.TargetWorldPos ?? StraightAhead(c));
        Binder.EventBus.CharacterPreBlink(c, end);
        if (c.Has(PerkType.SkillUpgradeFlashfire)) yield return HopThrough(c, ep, start, end);
        // Starts from the current position, not from start, because the hops may have carried the
        // caster on to an enemy.
        Flash(c, c.Position, end, ep);
        yield return BlinkSkill.Arrive(c, end, Config.PostWaitTime);
    }

    /// <summary>One hop and its trail.</summary>
    public static void Flash(Character c, Vector3 from, Vector3 to, SkillExecutionParameters ep)
    {
        // Turns and lays the trail before the body moves; the trail takes its ends from the
        // arguments, not from the body.
        Face(c, to);
        AreaEffect.Place(AreaEffectType.FireTrail, c, from, new()
        {
            MaxLifetime = Config.TrailDuration,
            FromSkill = SkillType.Flashfire,
            CustomProperties = new DebuffTrailAreaEffect.CustomProperties
            {
                DebuffSourceObj = ep, DebuffProcChancePerSecond = Config.BurnProcChancePerSecondPct, LineRadius = Config.TrailLineRadius, StartWorldPt = from, EndWorldPt = to,
            },
        });
        c.PhysicsBody.Tm.Position = to;
    }

    static Vector3 StraightAhead(Character c)
    {
        var (ahead, distance) = (c.PhysicsBody.Tm.Forward, Config.DefaultMovementDistance);
        // Stops at the first obstacle on the ray, or else goes the full distance.
        return Physics.Ray(c.Position, ahead, distance, Layers.ObstacleLayerMask, out var obstacle) ? obstacle.Point : c.Position + ahead * distance;
    }

    /// <summary>From one enemy to the next, of those between start and end.</summary>
    static IEnumerator HopThrough(Character c, SkillExecutionParameters ep, Vector3 start, Vector3 end)
    {
        var length = Vector3.Distance(start, end);
        var enemies = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance((start + end) / 2, Config.UpgradeBounceTargetRange, lineOfSight: false, c);
        // Drops those farther from the start than the end is. The rest stay sorted by distance
        // from the midpoint, so the hops may go back and forth rather than steadily forwards.
        enemies.RemoveAll(enemy => Vector3.Distance(start, enemy.Position) > length);

        // The perk's strength caps the hops: strength 3 with two enemies left gives two.
        var hops = Math.Min(c.Strength(PerkType.SkillUpgradeFlashfire), enemies.Count);
        for (var i = 0; i < hops; i++)
        {
            Flash(c, c.Position, enemies[i].Position, ep);
            yield return TimeUtil.WaitForFixedSeconds(Config.UpgradeBounceDelayBetweenTargets);
        }
    }
}
