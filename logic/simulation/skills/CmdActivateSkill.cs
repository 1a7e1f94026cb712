/*
 * Runs one cast as a routine spread over fixed steps. IsRefused and Prepare may turn it down
 * before it is announced or paid for. Otherwise the build-up passes, a hero pays, the skill's own
 * routine is stepped through and End tidies up. What is particular to a skill comes from
 * ConfigGameplay's tables by skill type, and its parts share one SkillExecutionParameters.
 */
using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>One cast, from its announcement to its end.</summary>
public sealed class CmdActivateSkill(Character character, SkillType skillType, float buildUpTime, SkillExecutionParameters executionParameters) : IGameplayCommand
{
    static EventBus Events => Binder.EventBus;

    public IEnumerator ExecuteRoutine()
    {
        var skill = IsRefused() ? null : ConfigGameplay.GetSharedSkillConfig(skillType, character);
        if (skill == null || !Prepare(skill))
        {
            // SkillSystem.ActivateSkill reads this after starting the command and then keeps no
            // SkillRoutine for the cast.
            executionParameters.PreExecuteFailed = true;
            yield break;
        }
        var routine = ConfigGameplay.SKILL_EXECUTE_ROUTINES.TryGetValue(skillType, out var execute) ? execute(character, executionParameters) : null;
        // Only logged: the cast still builds up, is paid for and ends in the normal way.
        if (routine == null) Log.Error($"Skill doesn't have ExecuteRoutine attached: {skillType}", character.PhysicsBody.Object);
        Events.SkillActivated(character, skillType, buildUpTime, executionParameters);
        character.ExternallyControlled = skill.ExternalControl;
        if (buildUpTime > 0)
        {
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, Vector3.Zero, character.Facing);
            yield return TimeUtil.WaitForFixedSeconds(buildUpTime);
        }
        // Taken after the build-up, so a cast stopped during it has cost nothing. Casters other
        // than heroes don't pay.
        if (character.IsHero) PayCosts();
        Events.SkillBuildupCompleted(character, skillType, executionParameters);

        if (routine != null)
        {
            // A skill that fails ends, and whoever cast it fights on.
            var steps = new GuardedSteps(routine, $"{skillType} of {character}");
            while (steps.MoveNext()) yield return steps.Current;
        }
        // Even a cast without build-up or steps of its own yields once before it ends.
        yield return Wait.FixedStep;
        End(skill);
    }

    bool IsRefused()
    {
        var (log, body) = (App.Binder.Log, character.PhysicsBody.Object.Name);
        if (character.IsDead) log.Warning($"Trying to activate skill on dead character: {body}");
        else if (character.IsExecutingSkill(skillType)) log.Warning($"Trying to execute same skill simultaneously: {body} / {skillType}");
        else if (character.SkillDeactivationFlags.Contains(skillType)) log.Development($"Can not start a skill marked for deactivation: {body} / {skillType}");
        else return false;
        return true;
    }

    /// <summary>
    /// The pre-execute routine comes before other skills are stopped, so a cast that it refuses
    /// leaves them running. Only an externally controlled skill clears other skills, pushes and
    /// waypoint, since these would compete for the body; it spares its own type.
    /// </summary>
    bool Prepare(ConfigSkills.SharedData skill)
    {
        if (!skill.DoesNotStopAttacking) CmdStopAttack.ExecuteStatic(character);
        if (ConfigGameplay.SKILL_PRE_EXECUTE_ROUTINES.TryGetValue(skillType, out var preExecute)) preExecute(character, executionParameters);
        if (executionParameters.PreExecuteFailed) return false;
        if (!skill.ExternalControl) return true;

        CmdStopSkill.StopAll(character, onlyChanneled: false, except: skillType);
        character.PhysicsBody.StopPushes();
        CmdAssignManualWaypoint.ExecuteStatic(character, Vector3.Zero);
        return true;
    }

    void PayCosts()
    {
        var dungeon = Binder.GameState.ActiveDungeon;
        if (!dungeon.IsDebugDungeon)
        {
            // Either modifier doubles the fuel, and both together still only double it: 30 becomes
            // 60.
            var costsMoreFuel = dungeon.HasDungeonModifier(DungeonModifierType.Brawl) || dungeon.HasDungeonModifier(DungeonModifierType.Ranger);
            CmdGainMana.ExecuteStatic(character, -executionParameters.ManaCost, silent: false, PerkType.NONE);
            CmdGainSouls.ExecuteStatic(character, -executionParameters.SoulsCost, PerkType.NONE);
            CmdGainFuel.ExecuteStatic(character, -executionParameters.FuelCost * (costsMoreFuel ? 2 : 1), PerkType.NONE);
        }
        // Stands outside the test above, so focus is paid in a debug dungeon too.
        CmdGainFocus.ExecuteStatic(character, -executionParameters.FocusCost, PerkType.NONE);
    }

    /// <summary>
    /// Cleanup runs first, while the caster is still under external control and the skill still
    /// listed. SkillExecuted comes last, so its listeners find the skill already removed from
    /// SkillRoutines.
    /// </summary>
    void End(ConfigSkills.SharedData skill)
    {
        if (ConfigGameplay.SKILL_CLEANUP.TryGetValue(skillType, out var cleanup)) cleanup(character, executionParameters);
        if (skill.ExternalControl)
        {
            character.AssignToDefaultLayer();
            character.ExternallyControlled = false;
        }
        character.SkillRoutines.Remove(skillType);
        // A skill that is held waits for the next touch of its button.
        if (!ConfigSkills.GetDefaultSharedData(skillType).UsesChanneling) character.SkillDeactivationFlags.Remove(skillType);
        Events.SkillExecuted(character, skillType, executionParameters);
    }
}
