namespace GameLogic;

public static partial class ChargeSkill
{
    public static Character GetTargetCharacter(Character character) => null;
}
