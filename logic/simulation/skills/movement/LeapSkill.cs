/*
 * Flings a character through the air and strikes around its landing place. Both execute routines
 * turn the dead away; LeapOf then chooses one form of the leap by the caster's perks. The forms
 * that travel fly with LeapRoutine, which other skills use too, and those that end in a blow call
 * Blast once the flight is over. Direction, reach and base damage are public so that other code
 * can work them out in the same way.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Throws its caster at an enemy and blasts all around the place where it lands. Upgrades make other leaps of it.</summary>
[Skill(SkillType.Leap, Rank = 5)]
[Skill(SkillType.LeapBackflipBombs, Execute = nameof(BackflipExecuteRoutine), SameForAll = true)]
public static partial class LeapSkill
{
    /// <summary>
    /// Sent as plain ints through TellMidpoint, so whoever listens depends on these values.
    /// </summary>
    public enum Phase { None = 0, BeginLeap = 1, EndBlast = 2, Roll = 3 }

    /// <param name="Facing">It may look elsewhere than where it flies.</param>
    /// <param name="KnockbackForce">With which it pushes those it passes, for each metre a second of its speed.</param>
    public readonly record struct Flight(float Duration, Vector3 Direction, float MovementForce, Vector3 Facing, float KnockbackForce, float KnockbackRadius);

    /// <summary>
    /// The first, divided by a flight's duration, gives its drag per second: 1.5 over 0.6 seconds
    /// is 2.5. The second, times the force, gives the squared speed at which the flight ends: force
    /// 15 gives 25, so it lands at speed 5.
    /// </summary>
    const float DragOverDuration = 1.5f, LandingSpeedSquaredPerForce = 30 / 18f;

    public static ConfigSkills.Leap GetConfig(Character c)
    {
        var skills = ConfigSkills.Instance;
        // The first match wins, so a champion that also counts as a minion gets the boss numbers.
        return c.IsPet ? skills.LeapCompanion
            : c.IsChampion ? skills.LeapBoss
            : c.IsSupport ? skills.LeapSupport
            : c.IsMinion ? skills.LeapMinion
            : skills.LeapDefault;
    }

    /// <summary>Greenies leap from some way off, spiders from anywhere near.</summary>
    public static bool IsWanted(DefaultChaseState chase) =>
        chase.DistanceToTarget <= 5 && (chase.Kind != AiBehaviourType.Greenie || chase.DistanceToTarget >= 4) && chase.ProcSkillExecution(SkillType.Leap, 50);

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (!c.IsDead) yield return LeapOf(c, ep);
    }

    public static IEnumerator BackflipExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (!c.IsDead) yield return BackflipLeap(c, ep);
    }

    /// <summary>
    /// Upgrades don't combine: the first in this order decides. The roll is also left out while a
    /// Rage buff runs, which falls back to the basic leap.
    /// </summary>
    static IEnumerator LeapOf(Character c, SkillExecutionParameters ep)
    {
        if (c.Has(PerkType.SkillUpgradeLeapHopscotch)) return HopscotchLeap(c, ep);
        if (c.Has(PerkType.SkillUpgradeLeapBackflip)) return BackflipLeap(c, ep);
        if (c.Has(PerkType.SkillUpgradeLeapButtLanding)) return StompLeap(c, ep);
        return c.Has(PerkType.SkillUpgradeLeapRoll) && !Binder.BuffSystem.HasBuffFromSkill(c, SkillType.Rage) ? LeapRoll(c, ep) : BasicLeap(c, ep);
    }

    /// <summary>
    /// A given target point goes before any threat.
    /// </summary>
    public static Vector3 GetDirection(Character c, SkillExecutionParameters ep) =>
        ep.TargetWorldPos is { } point ? GroundDirection(c.Position, point) : TowardsThreat(c, GetConfig(c).ClosestEnemyDistanceThreshold);

    /// <summary>How far a whole leap goes over open ground.</summary>
    public static float GetReach(Character c)
    {
        var leap = GetConfig(c);
        // Speed lost divided by drag per second. Force 15 over 0.6 seconds lands at speed 5, so it
        // covers (15 - 5) * 0.6 / 1.5 = 4. Keep it in step with the drag and end that LeapRoutine
        // passes to Dash.
        return (leap.MovementForce - MathF.Sqrt(leap.MovementForce * LandingSpeedSquaredPerForce)) * leap.LeapDuration / DragOverDuration;
    }

    public static double CalculateBlastBaseDamage(Character c) => SkillDamage(c, SkillType.Leap);

    /// <summary>A flight that ebbs, and pushes each enemy that it passes once. It goes on until something else moves the caster.</summary>
    public static IEnumerator LeapRoutine(Character c, SkillExecutionParameters ep, SkillType skill, int phase, in Flight flight)
    {
        // This method is no iterator, so the signal goes out when it is called, not at the first
        // step of the flight. Call it only when the flight is about to begin.
        TellMidpoint(c, skill, ep, phase);
        var (passed, near, force, radius) = (new HashSet<Character>(), new List<Character>(8), flight.KnockbackForce, flight.KnockbackRadius);
        // Dash calls back with the current speed, so the push weakens as the flight slows.
        return Dash(c, flight.Direction * flight.MovementForce, DragOverDuration / flight.Duration, (_, speed) =>
        {
            // The list is reused from step to step; passed is what remembers who has been pushed
            // already.
            near.Clear();
            foreach (var enemy in CurrentRoom.GetEnemyCharactersWithinRadius(c.Position, radius, lineOfSight: false, c, near))
                if (passed.Add(enemy)) AttackUtils.TryPush(enemy, c.Position, force * speed, Dungeon);
            // False lets the flight go on; it ends by its speed, not by whom it meets.
            return false;
        }, end: flight.MovementForce * LandingSpeedSquaredPerForce, facing: flight.Facing);
    }

    public static IEnumerator Blast(Character c, double damage, float knockbackForce, float radius, bool stuns, SkillExecutionParameters ep)
    {
        // The centre is fixed here, so everything below is struck around the same point.
        var (center, source) = (c.Position, SourceOf(c, SkillType.Leap));
        var enemies = ListPool<Character>.Get();
        CurrentRoom.GetEnemyCharactersWithinRadius(center, radius, lineOfSight: false, c, enemies);
        foreach (var enemy in enemies)
        {
            AttackUtils.TryPush(enemy, center, knockbackForce, Dungeon);
            if (stuns) Affliction.Start(CharacterConditionType.Stun, enemy, c);
            // Comes before the hit, so the chance rests on the frozen stacks the enemy has before
            // this damage.
            if (c.Has(PerkType.ShatteringLeap)) TryShatter(c, enemy, enemy.Frozen.ActiveCount * GetConfig(c).MinionShatterChancePctPerFrozeStack, source);
            Hit(c, enemy, damage, source, ep);
        }
        // Must be read before the list goes back to the pool, where another user may empty it.
        ep.EnemiesAround = enemies.Count;
        ListPool<Character>.Return(enemies);

        // Toys and decorations aren't in the enemy list, so they get their push and damage
        // separately.
        CmdPushToys.ExecuteStatic(center, radius, knockbackForce, CmdPushToy.InteractionMode.Push);
        CmdDealDamageToToys.ExecuteStatic(c, center, radius, damage, critted: false, source);
        CmdDealDamageToDecos.ExecuteStatic(c, center, radius, damage, critted: false, source);
        TellMidpoint(c, SkillType.Leap, ep, (int)Phase.EndBlast);
        yield return Wait.FixedStep;
    }
}
