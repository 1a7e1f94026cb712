/*
 * Dashes through enemies and strikes each of them once, alone or with several heroes abreast. For
 * the single tackle, PreExecute writes direction and force into the execution parameters and
 * TackleRoutine reads them. The trident skips that step: it places the other heroes beside the
 * caster, gives each its own parameters and moves all the routines forward itself, one step at a
 * time. Its Cleanup then releases the other heroes.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Bowls over all enemies in its way.</summary>
[Skill(SkillType.Tackle)]
public static class TackleSkill
{
    /// <summary>
    /// The pet is asked for first, so a pet that is also a champion gets the companion's numbers.
    /// </summary>
    public static ConfigSkills.Tackle GetConfig(Character c) =>
        c.IsPet ? ConfigSkills.Instance.TackleCompanion : c.IsChampion ? ConfigSkills.Instance.TackleBoss : ConfigSkills.Instance.TackleDefault;

    /// <summary>
    /// Aims at the given point, else at the enemy of highest threat if it is seen and near enough,
    /// else straight ahead. If that enemy is too far away, no nearer one is tried.
    /// </summary>
    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        var aim = ep.TargetWorldPos;
        if (aim == null && CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true) is { } enemy && PhysicsUtil.DistBetween(c, enemy) <= config.ClosestEnemyDistanceThreshold)
            aim = enemy.Position;
        (ep.MovementDir, ep.MovementForce) = (aim is { } point ? GroundDirection(c.Position, point) : c.Facing, config.MovementForce);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        yield return TackleRoutine(c, SkillType.Tackle, ep);
    }

    /// <param name="parentSkill">The skill of which this is a part.</param>
    public static IEnumerator TackleRoutine(Character c, SkillType parentSkill, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        // The damage is always that of the tackle, but the source names the parent, so hits in a
        // trident count as the trident's.
        var (damage, source) = (SkillDamage(c, SkillType.Tackle), SourceOf(c, SkillType.Tackle) with { SkillType = parentSkill });
        // The two sets last for the whole dash and keep anyone from being struck twice; the list
        // is only refilled at each step.
        var (struck, toys, near) = (new HashSet<Character>(), new HashSet<Toy>(), new List<Character>(8));
        // There is no yield in this method, so this takes effect at the call itself and not at the
        // first step of the dash.
        PassThroughOthers(c);
        return Dash(c, ep.MovementDir * ep.MovementForce, config.DragPerSecond, (_, speed) =>
        {
            // Taken from the speed at this step, so a dash slowed by drag pushes less: at 0.5 per
            // unit, speed 10 gives 5 and speed 4 gives 2.
            var force = speed * config.PushForcePerVelocity;
            near.Clear();
            CurrentRoom.GetCharactersWithinRadius(c.Position, config.HitRadius, near).RemoveAll(other => other == c || other.IsFriendlyTowards(c));
            // Counts all enemies in reach at this step, also those struck earlier, and is
            // overwritten at the next.
            ep.EnemiesAround = near.Count;
            foreach (var enemy in near)
            {
                if (!struck.Add(enemy)) continue;
                Hit(c, enemy, damage, source, ep);
                AttackUtils.TryPush(enemy, c.Position, force, Dungeon);
                TellMidpoint(c, parentSkill, ep);
            }
            RunOverToys(c, config.HitRadius, force, damage, source, toys);
            // Never asks for an early end: enemies do not stop a tackle, and Dash alone decides
            // when it is over.
            return false;
        });
    }
}

/// <summary>All heroes tackle side by side.</summary>
[Skill(SkillType.Trident)]
public static class TridentSkill
{
    const float SideStep = 0.5f, Spread = 15;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // The caster's own tackle comes first, so the count is 1 when the first companion is
        // placed.
        var tackles = new List<IEnumerator> { Tackle(c) };
        // Who is interrupted may leave a place in the list.
        foreach (var hero in CurrentRoom.ActiveCharacters.FindAll(other => other is { IsHero: true, IsDead: false } && other != c))
        {
            // The first companion goes to the right, the second to the left, and any further one
            // to the leader's own spot. This must come before Tackle, which reads the hero's
            // direction as soon as it is called.
            TakePlace(hero, c, tackles.Count switch { 1 => 1, 2 => -1, _ => 0 });
            tackles.Add(Tackle(hero));
        }
        while (true)
        {
            // Moves each tackle on by one step and drops those that are done. What a tackle yields
            // is not looked at, so every yield counts as one fixed step.
            tackles.RemoveAll(static tackle => !tackle.MoveNext());
            if (tackles.Count == 0) yield break;
            yield return Engine.Wait.FixedStep;
        }
    }

    /// <summary>The others get their bodies back as well, also when the caster was stopped.</summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep)
    {
        foreach (var hero in CurrentRoom.ActiveCharacters)
        {
            // Leaves out the dead and heroes that a skill is moving, whose layer and control must
            // not be changed under them.
            if (hero == c || hero is not { IsHero: true, IsDead: false, IsMovedBySkill: false }) continue;
            hero.AssignToDefaultLayer();
            hero.ExternallyControlled = false;
        }
    }

    static void TakePlace(Character hero, Character leader, int side)
    {
        // Stops the hero's own skills before its body is moved, so that they do not work against
        // the new place.
        CmdInterruptCharacter.ExecuteStatic(hero, stopSkills: true);
        var (tm, lead) = (hero.PhysicsBody.Tm, leader.PhysicsBody.Tm);
        // Side 1 means half a unit to the leader's right and a turn of 15 degrees, side -1 the
        // mirror image, side 0 neither.
        tm.Position = lead.Position + lead.Right * SideStep * side;
        tm.Rotation = lead.Rotation * Engine.Rotations.Euler(0, Spread * side, 0);
        // Needs the rotation set above, since Forward is now the hero's own direction in the fan.
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(hero, leader.Velocity, tm.Forward);
    }

    /// <summary>
    /// Runs at once when called, not at the first step: control is taken and the direction fixed
    /// while the list is still being filled.
    /// </summary>
    static IEnumerator Tackle(Character hero)
    {
        hero.ExternallyControlled = true;
        return TackleSkill.TackleRoutine(
            hero, SkillType.Trident, new() { MovementDir = hero.PhysicsBody.Tm.Forward, MovementForce = ConfigSkills.Instance.TridentDefault.MovementForce });
    }
}
