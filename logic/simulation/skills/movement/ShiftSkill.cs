namespace GameLogic;

public static partial class ShiftSkill
{
    public static void Explode(Character character, SkillExecutionParameters executionParameters) { }
}
