/*
 * Lifts the closest enemies around the caster, holds them stunned for a set time, and damages them
 * when they are let go. PreExecute fails the cast if nobody is in range. ExecuteRoutine chooses
 * the victims and passes each to Raise, which records it in ep.Held. Release returns control to
 * those who live and clears that record, so Cleanup can call it again after a normal end without
 * effect.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Holds the nearest enemies helpless in the air, and lets them fall.</summary>
[Skill(SkillType.Lift, Rank = 1)]
public static class LiftSkill
{
    static ConfigSkills.Lift ConfigOf(Character c) => Config<ConfigSkills.Lift>(SkillType.Lift, c);

    public static bool IsWanted(DefaultChaseState chase) => chase.DistanceToTarget < ConfigOf(chase.Character).Radius;

    public static void PreExecute(Character c, SkillExecutionParameters ep) =>
        ep.PreExecuteFailed = CurrentRoom.CountEnemyCharactersWithinRadius(c.Position, ConfigOf(c).Radius, lineOfSight: false, c) == 0;

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = ConfigOf(c);
        // Worked out before the wait, so changes to the caster's damage during the lift do not
        // count.
        var (damage, source) = (SkillDamage(c, SkillType.Lift), SourceOf(c, SkillType.Lift));
        FaceTargetOrStand(c);
        var lifted = CurrentRoom.GetEnemyCharactersWithinRadiusSortedByDistance(c.Position, config.Radius, lineOfSight: false, c);
        // The list is sorted by distance, so cutting its tail keeps the nearest: of 7 found with a
        // limit of 5, the last 2 go.
        if (lifted.Count > config.TargetCountMax) lifted.RemoveRange(config.TargetCountMax, lifted.Count - config.TargetCountMax);
        var toys = CurrentRoom.GetToysWithinRadius(c.Position, config.Radius);
        foreach (var victim in lifted) Raise(c, ep, config, victim);
        foreach (var toy in toys) Binder.RoomSight?.Leap(toy, config.LiftDuration, config.LiftHeight);
        yield return TimeUtil.WaitForFixedSeconds(config.LiftDuration);

        // The victims get control back before the first hit. Their death is checked again, as an
        // earlier hit in this loop may have killed one.
        foreach (var victim in Release(ep))
            if (!victim.IsDead) Hit(c, victim, damage, source, ep);
        foreach (var toy in toys) Hit(c, toy, damage, source);
    }

    static void Raise(Character c, SkillExecutionParameters ep, ConfigSkills.Lift config, Character victim)
    {
        // The id is stored along with the victim, so that Release can tell whether the object
        // still stands for the same character.
        victim.ExternallyControlled = true;
        (ep.Held ??= []).Add((victim, victim.RuntimeId));
        Stand(victim);
        CmdInterruptCharacter.ExecuteStatic(victim, stopSkills: true);
        // Set anew for each victim, so that the midpoint told next concerns this one.
        ep.TargetCharacter = victim;
        TellMidpoint(c, SkillType.Lift, ep);
        Binder.BuffSystem.StartBuff(victim, new Buff
        {
            AfflictsCondition = CharacterConditionType.Stun, DurationSeconds = config.LiftDuration, Source = new() { Object = config }, SourceCharacter = c,
        });
    }

    /// <summary>Nobody hangs in the air when the cast is broken off.</summary>
    public static void Cleanup(Character c, SkillExecutionParameters ep) => Release(ep);

    /// <summary>Those who still live.</summary>
    static List<Character> Release(SkillExecutionParameters ep)
    {
        var released = new List<Character>();
        foreach (var (victim, id) in ep.Held ?? [])
        {
            // A changed id means the object now stands for another character, whose control must
            // not be touched.
            if (victim.IsDead || victim.RuntimeId != id) continue;

            // Not simply false: a victim that a skill is still moving has to stay under outside
            // control.
            victim.ExternallyControlled = victim.IsMovedBySkill;
            released.Add(victim);
        }
        // A second call finds nothing held and returns an empty list.
        ep.Held = null;
        return released;
    }
}
