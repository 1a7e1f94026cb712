/*
 * A dash that damages enemies along its way and pushes everybody aside. PreExecute chooses the
 * direction, and ExecuteRoutine dashes while calling RunOver on the way for whoever is near. Two
 * sets made for each execution remember whom and what it has met, so they must last through the
 * whole dash and not be shared between dashes.
 */
using System.Collections;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>Runs through a whole crowd and pushes it aside.</summary>
[Skill(SkillType.Dash, SameForAll = true, Rank = 9)]
public static class DashSkill
{
    static ConfigSkills.Dash ConfigOf(Character c) => Config<ConfigSkills.Dash>(SkillType.Dash, c);

    public static bool IsWanted(DefaultChaseState chase) => true;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // An enemy found here replaces the present target. If there is none, the old target still
        // gives the direction, and failing that the present facing does.
        if (CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: ConfigOf(c).TriggerRange.Max) is { } enemy) Aim(c, enemy);
        if (c.TargetCharacter is { } target) Face(c, target.Position);
        (ep.MovementDir, ep.MovementForce) = (c.Facing, ConfigOf(c).MovementForce);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // Characters must not stop the dash; they are found by radius instead.
        c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        var (struck, toys) = (new HashSet<Character>(), new HashSet<Toy>());
        yield return Dash(c, ep.MovementDir * config.MovementForce, config.DragPerSecond, (_, speed) =>
        {
            // At speed 10 and a factor of 0.5 the force is 5; at speed 4 it is only 2.
            RunOver(c, ep, config, struck, toys, speed * config.PushForcePerVelocity);
            // Meeting somebody does not end the dash.
            return false;
        });
    }

    static void RunOver(Character c, SkillExecutionParameters ep, ConfigSkills.Dash config, HashSet<Character> struck, HashSet<Toy> toys, float force)
    {
        var (damage, source) = (SkillDamage(c, SkillType.Dash), new DamageSource { SkillType = SkillType.Dash, ElementType = c.GetElement() });
        foreach (var other in CurrentRoom.GetCharactersWithinRadius(c.Position, config.HitRadius))
        {
            // An enemy is dealt with once per dash. Allies do not enter the set, so they are
            // pushed again in each call that finds them near.
            if (other == c || struck.Contains(other)) continue;
            if (!other.IsFriendlyTowards(c))
            {
                struck.Add(other);
                Hit(c, other, damage, source, ep);
                TellMidpoint(c, SkillType.Dash, ep);
            }
            // Reached by allies, who take no damage, and by enemies that survived the hit.
            if (!other.IsDead) AttackUtils.TryPush(other, c.Position, force, Dungeon);
        }
        Moving.RunOverToys(c, config.HitRadius, force, damage, source, toys);
    }
}
