namespace GameLogic;

/// <summary>A hit, from its strength to the wound.</summary>
public static class CmdDealDamageToCharacter
{
    /// <param name="sourceCharacter">May be null.</param>
    public static void ExecuteStatic(
        Character sourceCharacter, Character targetCharacter, double baseAmount, bool critted, bool silent, bool blockable, bool dodgeable, bool resistable,
        DamageSource fromSource) { }
}
