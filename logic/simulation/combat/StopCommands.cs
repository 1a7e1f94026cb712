namespace GameLogic;

/// <summary>Breaks off what a character does: its attack, its blink, and its skills or only those that it has to hold.</summary>
public static class CmdInterruptCharacter
{
    public static void ExecuteStatic(Character character, bool stopSkills)
    {
        if (character.PhysicsBody.ShowDebugInfo) character.PhysicsBody.Trace("CmdInterruptCharacter()");
        CmdStopAttack.ExecuteStatic(character);
        CmdStopSkill.StopAll(character, onlyChanneled: !stopSkills);
        if (character.IsBlinking)
        {
            Binder.CommandProcessor.StopCommand(character.PhysicsBody, character.BlinkRoutine);
            character.ExternallyControlled = false;
        }
        Binder.EventBus.CharacterInterrupted(character, stopSkills);
    }
}

/// <summary>Ends the attack that runs; the next one may begin at once.</summary>
public static class CmdStopAttack
{
    public static void ExecuteStatic(Character character)
    {
        if (!character.IsAttacking) return;

        Binder.CommandProcessor.StopCommand(character.PhysicsBody, character.AttackRoutine);
        character.CompleteAttackTimer();
        Binder.GameState.ActiveDungeon?.ActiveRoom?.DestroyAllBeamsFromCharacter(character);
        Binder.EventBus.CharacterAttackStopped(character);
    }
}

/// <summary>Ends a cast wherever it is. What it has cost by then stays paid.</summary>
public static class CmdStopSkill
{
    public static void ExecuteStatic(Character character, SkillType skillType)
    {
        var cast = character.SkillRoutines[skillType];
        Binder.CommandProcessor.StopCommand(character.PhysicsBody, cast.Routine);
        if (ConfigGameplay.SKILL_CLEANUP.TryGetValue(skillType, out var cleanup)) cleanup(character, cast.ExecutionParams);
        character.SkillRoutines.Remove(skillType);
        character.SkillDeactivationFlags.Remove(skillType);
        if (ConfigGameplay.GetSharedSkillConfig(skillType, character)?.ExternalControl == true)
        {
            character.AssignToDefaultLayer();
            character.ExternallyControlled = false;
        }
        Binder.EventBus.SkillStopped(character, skillType);
    }

    internal static void StopAll(Character character, bool onlyChanneled, SkillType except = SkillType.NONE)
    {
        if (!character.IsExecutingSkill()) return;

        var running = ListPool<SkillType>.Get();
        running.AddRange(character.SkillRoutines.Keys);
        // Whoever hears that one has stopped may stop another.
        foreach (var skill in running)
            if (skill != except && character.IsExecutingSkill(skill) && (!onlyChanneled || ConfigSkills.GetDefaultSharedData(skill).UsesChanneling)) ExecuteStatic(character, skill);
        ListPool<SkillType>.Return(running);
    }
}

public static class CmdStopChannelingSkills
{
    public static void ExecuteStatic(Character character) => CmdStopSkill.StopAll(character, onlyChanneled: true);
}
