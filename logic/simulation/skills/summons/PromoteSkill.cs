namespace GameLogic;

public static partial class PromoteSkill
{
    /// <summary>Whom a champion can raise to its own rank.</summary>
    public static Character GetTargetCharacter(ActiveDungeon activeDungeon, Character character) => null;
}
