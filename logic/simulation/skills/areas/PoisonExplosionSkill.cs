namespace GameLogic;

public static partial class PoisonExplosionSkill
{
    public static void ExecuteStatic(Character character, SkillExecutionParameters executionParameters) { }
}
