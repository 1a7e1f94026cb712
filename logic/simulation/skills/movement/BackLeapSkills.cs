/*
 * Two skills that move a character with its body's LeapBackRoutine. The boss picks a target if it
 * has none, turns towards it, leaps and then waits. The escaping character leaps without that wait
 * and is killed by its own skill on the way.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;
using static GameLogic.PhysicsBody;

namespace GameLogic;

/// <summary>Jumps back to look at its enemy from afar.</summary>
[Skill(SkillType.BossBackLeap, Rank = 3)]
public static class BossBackLeapSkill
{
    const float Sight = 10;

    /// <summary>Bosses leap when their form changes, not when they like.</summary>
    public static bool IsWanted(DefaultChaseState chase) => chase.Kind == AiBehaviourType.Zombie && chase.IsInRange;

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // A target it already has is kept. Finding nobody does not fail the skill.
        if (c.TargetCharacter == null && CurrentRoom.GetEnemyCharacterWithHighestThreat(c, lineOfSight: true, withinRadius: Sight) is { } enemy) Aim(c, enemy);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        // Old motion is cancelled and the boss turned before the leap starts, so that it begins
        // from a standstill.
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, TowardsTarget(c));
        yield return c.PhysicsBody.LeapBackRoutine(LeapBackParameters.PostLeapWaitTime);
    }
}

/// <summary>Jumps back, and out of the fight.</summary>
[Skill(SkillType.Escape)]
public static class EscapeSkill
{
    const float GoneAfterSeconds = 0.225f;

    /// <summary>
    /// The second argument sets when the action below runs, 0.225 seconds, while the leap is the
    /// motion it accompanies.
    /// </summary>
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep) => ActOnTheWay(c.PhysicsBody.LeapBackRoutine(0), GoneAfterSeconds, () =>
    {
        // The midpoint is told before the kill, while the character is still alive.
        TellMidpoint(c, SkillType.Escape, ep);
        Binder.DeathSystem.KillCharacter(c, null, critted: false, instantDestruction: false, new() { SkillType = SkillType.Escape });
    });
}
