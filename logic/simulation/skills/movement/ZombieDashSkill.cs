/*
 * Makes a character wait briefly, rush in a straight line and strike its target once. IsWanted
 * lets the AI choose the moment, PreExecute fixes direction and force in the execution parameters,
 * and ExecuteRoutine reads them after its wait. The dash ends early only when the target comes
 * into reach.
 */
using System.Collections;
using static GameLogic.Casting;
using static GameLogic.Moving;

namespace GameLogic;

/// <summary>Lunges at its target and stops at the first touch.</summary>
[Skill(SkillType.ZombieDash, Rank = 1)]
public static class ZombieDashSkill
{
    const float Pause = 0.2f;

    public static ConfigSkills.ZombieDash GetConfig(Character c) => c.IsPet ? ConfigSkills.Instance.ZombieDashPet : ConfigSkills.Instance.ZombieDashDefault;

    /// <summary>Zombies lunge at who is out of reach, their king at who is within.</summary>
    public static bool IsWanted(DefaultChaseState chase)
    {
        // The king needs a target he can strike; the others need one they see but cannot yet reach
        // with a normal attack. For both the distance must also lie in the trigger range.
        var (c, target) = (chase.Character, chase.Character.TargetCharacter);
        var isSeen = chase.Kind == AiBehaviourType.KingJinxsson
            ? chase.Sensors.CanStrikeTarget
            : PhysicsUtil.LineOfSightCharacterToCharacter(c, target) && !Room.CharacterWithinAttackRange(c, target);
        return isSeen && GetConfig(c).TriggerRange.ValueWithinMinMaxRange(chase.DistanceToTarget);
    }

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // Must come first, since it fills in the direction that the next line turns to. It is not
        // renewed after the wait, so a target can step out of the way.
        AutoDashSkill.AimDash(c, ep, GetConfig(c).MovementForce);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, ep.MovementDir);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        var config = GetConfig(c);
        yield return TimeUtil.WaitForFixedSeconds(config.PreWaitDuration);
        TellMidpoint(c, SkillType.ZombieDash, ep);
        PassThroughOthers(c);
        // Asks only about the current target, so others on the way are neither hurt nor a reason
        // to stop.
        yield return Dash(c, ep.MovementDir * ep.MovementForce, config.DragPerSecond, (_, _) =>
        {
            if (!AutoDashSkill.IsInReach(c)) return false;
            Hit(c, c.TargetCharacter, c.GetSkillDamage(SkillType.ZombieDash), new() { SkillType = SkillType.ZombieDash, ElementType = c.GetElement() });
            Stand(c);
            // Ends the dash, which is also what keeps the hit from being repeated at the next
            // step.
            return true;
        });
        // Comes after a miss as well as after a hit.
        yield return TimeUtil.WaitForFixedSeconds(Pause);
    }
}
