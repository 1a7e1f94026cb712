/*
 * Throws a hook at the target and drags it to the caster; one of the two skills then strikes it
 * with a guaranteed critical. Both run HookThrow.Throw, which waits, checks whether the target has
 * stayed near the aimed spot, and goes on to Pull. The outcome is kept in ep.TargetCharacter: the
 * caster while nothing is caught, the target once the hook sticks. LetGo, called from both Cleanup
 * methods, reads the same field to know whose layer to restore.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;
using static GameLogic.Striking;

namespace GameLogic;

/// <summary>Draws its target in with a hook, and strikes it where it hurts.</summary>
[Skill(SkillType.Hook)]
public static class HookSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter is not { IsDead: false } target) yield break;

        yield return HookThrow.Throw(c, target, ep, Config<ConfigSkills.Hook>(SkillType.Hook, c), static (c, ep) => TellMidpoint(c, SkillType.Hook, ep, phase: 1));
        // After a miss the field still holds the caster, so the skill ends without a strike.
        if (ep.TargetCharacter != target || target.IsDead) yield break;

        // The pull is over, so the target gets its layer back before the strike. Cleanup does this
        // for casts that end sooner.
        target.AssignToDefaultLayer();
        var (contact, rest) = AttackTiming(c);
        TellMidpoint(c, SkillType.Hook, ep, phase: 2);
        yield return TimeUtil.WaitForFixedSeconds(contact);
        if (target.IsDead) yield break;

        TellMidpoint(c, SkillType.Hook, ep, phase: 3);
        // Raised only after the last check for a dead target, so that a strike given up leaves no
        // unused guarantee behind.
        c.NumNextAttacksAreGuaranteedCriticals++;
        yield return Attack(c, SkillType.Hook);
        c.CompleteAttackTimer();
        yield return TimeUtil.WaitForFixedSeconds(rest);
    }

    public static void Cleanup(Character c, SkillExecutionParameters ep) => HookThrow.LetGo(c, ep);
}

/// <summary>Only draws its target in.</summary>
[Skill(SkillType.Pull)]
public static class PullSkill
{
    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter is { IsDead: false } target) yield return HookThrow.Throw(c, target, ep, Config<ConfigSkills.Pull>(SkillType.Pull, c));
    }

    public static void Cleanup(Character c, SkillExecutionParameters ep) => HookThrow.LetGo(c, ep);
}

static class HookThrow
{
    /// <summary>The hook sticks when the target has not moved away meanwhile; then the cast has it as its target.</summary>
    public static IEnumerator Throw(
        Character c, Character target, SkillExecutionParameters ep, ConfigSkills.IHook config, Action<Character, SkillExecutionParameters> onStuck = null)
    {
        // Fixed before the waits and kept for the whole throw, so the pull follows this line even
        // if the caster or target has moved.
        var direction = PhysicsUtil.DirectionTo(c, target);
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, Vector3.Zero, direction);
        ep.TargetCharacter = c;
        yield return TimeUtil.WaitForFixedSeconds(config.PreWaitDuration);

        // Taken after the first wait, so only movement during the shot counts. With a StickyRadius
        // of 1, a target that moved 0.8 is caught and one that moved 1.2 is missed.
        var aimedAt = target.Position;
        // The end is included: a duration of 0.5 with steps of 0.25 waits three steps, at 0, 0.25
        // and 0.5.
        for (var elapsed = 0f; elapsed <= config.ShootDuration; elapsed += Time.FixedStep) yield return Wait.FixedStep;
        if (!target.IsDead && PhysicsUtil.DistBetween(target, aimedAt) <= config.StickyRadius)
        {
            onStuck?.Invoke(c, ep);
            target.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(target, Vector3.Zero, -direction);
            CmdInterruptCharacter.ExecuteStatic(target, stopSkills: true);
            ep.TargetCharacter = target;
        }
        // Run after a miss too, when it moves nobody and only lets the time pass.
        yield return Pull(c, target, -direction, ep.TargetCharacter == target, config);
    }

    static IEnumerator Pull(Character c, Character target, Vector3 towardsCaster, bool isStuck, ConfigSkills.IHook config)
    {
        Routine pull = null;
        for (var elapsed = 0f; elapsed <= config.PullDuration; elapsed += Time.FixedStep)
        {
            // Tested before each push, so a target that is already close enough is stopped and not
            // pushed again.
            if (isStuck && PhysicsUtil.DistBetween(c, target) <= config.PullToRange)
            {
                CmdSetCharacterVelocityAndFacing.ExecuteStatic(target, Vector3.Zero, towardsCaster);
                yield break;
            }
            if (isStuck)
            {
                // The last push is stopped before the next begins, so that they do not add up.
                Binder.CommandProcessor.StopCommand(target.PhysicsBody, pull);
                pull = Binder.CommandProcessor.ExecuteCharacterSpecific(target, new CmdPushCharacter(target, towardsCaster * config.PullForce, explosion: true));
            }
            yield return Wait.FixedStep;
        }
    }

    public static void LetGo(Character c, SkillExecutionParameters ep)
    {
        // Null means the throw never began, and the caster means nothing was caught; in both cases
        // no layer was changed.
        if (ep.TargetCharacter is { } target && target != c) target.AssignToDefaultLayer();
    }
}
