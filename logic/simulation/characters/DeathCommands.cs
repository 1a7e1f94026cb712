namespace GameLogic;

/// <summary>Ends a life. The body stays for a while.</summary>
public static class CmdKillCharacter
{
    public static void ExecuteStatic(Character target, Character killer, bool critted, bool instantDestruction, DamageSource fromSource) { }

    /// <summary>Lets go of whom others in the room still hold on to.</summary>
    public static void ReferenceCleanup(Character killedCharacter) { }
}

/// <summary>Takes a character out of the room, back to where it came from.</summary>
public static class CmdDestroyCharacter
{
    public static void ExecuteStatic(Character c) { }
}

public static class CmdReviveCharacter
{
    public static void ExecuteStatic(Character character, bool reviveInPlace, float normalizedHpGain, PerkType fromPerk, bool silent) { }
}
