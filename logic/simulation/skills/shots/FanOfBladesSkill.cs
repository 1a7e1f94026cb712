/*
 * Makes the caster hop away from the nearest chosen enemy and then throw one homing blade at each
 * chosen enemy in turn. PreExecute aims and leaves the direction and force of the hop in the
 * execution parameters, from which ExecuteRoutine takes them. Both choose through
 * GetTargetCharacters, and the routine does so again after the hop. A mark on a target raises the
 * blade's damage and shortens the cooldown of the caster's ultimates.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Shooting;

namespace GameLogic;

/// <summary>Hops back and throws a blade at each of some enemies. Marked ones are preferred and suffer more.</summary>
[Skill(SkillType.FanOfBlades)]
public static class FanOfBladesSkill
{
    static ConfigSkills.FanOfBlades ConfigOf(Character c) => Config<ConfigSkills.FanOfBlades>(SkillType.FanOfBlades, c);

    public static void GetTargetCharacters(Character c, List<Character> outTargets)
    {
        var config = ConfigOf(c);
        CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(c.Position, config.Range, lineOfSight: false, c, outTargets);
        // Goes from the farthest enemy to the nearest, so removals don't shift entries still to be
        // visited. With a minimum of 3 and five enemies of which the 2nd and 5th are marked, the
        // 4th and 3rd go, and the 1st, 2nd and 5th stay.
        for (var i = outTargets.Count - 1; i >= 0 && outTargets.Count > config.PreferredTargetCountMin; i--)
            if (!outTargets[i].Marked.IsActive) outTargets.RemoveAt(i);
    }

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        var targets = new List<Character>();
        GetTargetCharacters(c, targets);
        // Fallback for when nobody is in range: the hop then goes straight back from where the
        // caster looks.
        var ahead = GroundDirection(default, c.Facing);
        if (targets.Count > 0)
        {
            Aim(c, targets[0]);
            ahead = GroundDirection(c.Position, targets[0].Position);
        }
        (ep.MovementDir, ep.MovementForce) = (-ahead, ConfigOf(c).MovementForce);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // Facing is the reverse of the movement, so the caster keeps looking at the enemy while
        // moving back. A force of zero skips the hop.
        if (ep.MovementForce > 0) yield return Dash(c, ep.MovementDir * ep.MovementForce, config.DragPerSecond, end: SlowdownEnd, facing: -ep.MovementDir);

        var targets = new List<Character>();
        // Chosen afresh, since the hop has moved the caster and enemies may have moved or died
        // meanwhile.
        GetTargetCharacters(c, targets);
        if (targets.Count == 0) yield break;

        TellMidpoint(c, SkillType.FanOfBlades, ep);
        foreach (var target in targets)
        {
            // A target can die while earlier blades are thrown. It is passed over without a wait,
            // which makes the volley shorter.
            if (target.IsDead) continue;
            // Counts once per marked target at the throw, whether or not the blade arrives.
            if (target.Marked.IsActive) HastenUltimates(c, config.UltimateCooldownReduction);
            Face(c, target.Position);
            ThrowBlade(c, config, target);
            // With a duration of 0.6 and 3 targets, 0.2 seconds pass after each blade.
            yield return TimeUtil.WaitForFixedSeconds(config.Duration / targets.Count);
        }
    }

    static void HastenUltimates(Character c, float seconds)
    {
        if (c.CharacterInstance.Skills is not { } skills) return;

        // Borrowed from the pool and given back below, so nothing may hold on to this list after
        // its return.
        var ultimates = ListPool<SkillInstance>.Get();
        skills.GetAllInstances(SkillSlot.Ultimate, ElementType.NONE, ultimates);
        foreach (var skill in ultimates) Binder.SkillSystem.OffsetCooldownForSkill(c, skill.SkillType, -seconds);
        ListPool<SkillInstance>.Return(ultimates);
    }

    static void ThrowBlade(Character c, ConfigSkills.FanOfBlades config, Character target)
    {
        var props = Usual(ProjectileType.Blade, SkillType.FanOfBlades);
        // The mark is read at the throw, not at the hit. A damage of 20 with a factor of 1.5 gives
        // 30, and the result is not allowed below 1.
        props.Damage = Math.Max(SkillDamage(c, SkillType.FanOfBlades) * (target.Marked.IsActive ? config.MarkedDamageFactor : 1), 1);
        (props.Speed, props.ElementType) = (config.ProjectileSpeed, config.SharedData.Element);
        // The start lies ahead of the caster's facing, which is why the caster is turned to the
        // target first.
        Projectile.Throw(c, new ProjectilePath.Tracked { SpawnWorlPt = c.Position + c.Facing * config.ProjectileSpawnDistance + Vector3.UnitY, TargetTm = target.PhysicsBody.Tm }, props);
    }
}
