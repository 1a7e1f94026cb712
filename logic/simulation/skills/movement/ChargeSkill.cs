/*
 * A charge at one minion that is in a required condition. PreExecute picks the victim or fails the
 * skill, and ExecuteRoutine runs until the victim is in attack range, strikes it and brakes. The
 * victim is held in a local for the whole run, so a change of the character's target does not
 * redirect the blow.
 */
using System.Collections;
using Engine;
using static GameLogic.Casting;

namespace GameLogic;

/// <summary>A pet runs down a minion, and may break one that is frozen.</summary>
[Skill(SkillType.Charge)]
public static class ChargeSkill
{
    /// <summary>
    /// Seconds after which the run ends even if the victim was not reached.
    /// </summary>
    const float LongestRun = 2;

    static ConfigSkills.Charge ConfigOf(Character c) => Config<ConfigSkills.Charge>(SkillType.Charge, c);

    /// <summary>
    /// Only non-elite minions in sight and in the configured condition qualify, so having enemies
    /// near is not enough.
    /// </summary>
    public static Character? GetTargetCharacter(Character c) => CurrentRoom.GetEnemyCharacterWithHighestThreat(
        c, lineOfSight: true, withinRadius: ConfigOf(c).TargetingRange, requireNonEliteMinionTarget: true, requireCondition: ConfigOf(c).TargetConditionRequirement);

    public static void PreExecute(Character c, SkillExecutionParameters ep)
    {
        // The search runs even if the pet already has a target, and its result replaces that one.
        if (GetTargetCharacter(c) is not { } target)
        {
            ep.PreExecuteFailed = true;
            return;
        }
        Aim(c, target);
        Face(c, target.Position);
    }

    public static IEnumerator ExecuteRoutine(Character c, SkillExecutionParameters ep)
    {
        if (c.TargetCharacter is not { } target) yield break;

        var config = ConfigOf(c);
        c.PhysicsBody.Object.Layer = Layers.IGNORE_CHARACTERS;
        // Worked out once, before the loop: the pet runs in a straight line and does not follow a
        // victim that steps aside.
        var velocity = PhysicsUtil.DirectionTo(c, target) * config.MovementForce;
        // With a fixed step of 0.02 seconds, the limit of 2 allows about 100 steps.
        for (var run = 0f; run < LongestRun && !target.IsDead && !Room.CharacterWithinAttackRange(c, target); run += Time.FixedStep)
        {
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(c, velocity, velocity);
            yield return Wait.FixedStep;
        }
        if (target.IsDead) yield break;

        // Set before the midpoint is told, because that call passes these parameters on.
        ep.TargetCharacter = target;
        TellMidpoint(c, SkillType.Charge, ep);
        Strike(c, target, ep, config);
        // Starts from the speed the pet has now, so it brakes out of its run instead of stopping
        // dead.
        yield return Dash(c, c.Velocity, config.SlowdownDragPerSecond, end: SlowdownEnd);
        Stand(c);
    }

    static void Strike(Character c, Character target, SkillExecutionParameters ep, ConfigSkills.Charge config)
    {
        var source = new DamageSource { SkillType = SkillType.Charge, ElementType = c.GetElement() };
        TryShatter(c, target, config.ShatterChancePct, source);
        Hit(c, target, c.GetSkillDamage(SkillType.Charge) * config.DamagePct, source, ep);
        // The shatter or the hit may have killed the victim already. A force of zero turns the
        // push off.
        if (!target.IsDead && config.PushForce > 0) AttackUtils.TryPush(target, c.Position, config.PushForce, Dungeon);
    }
}
