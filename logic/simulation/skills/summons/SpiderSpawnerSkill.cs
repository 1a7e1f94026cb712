namespace GameLogic;

public static partial class SpiderSpawnerSkill
{
    public static void ExecuteStatic(Character character, SkillExecutionParameters executionParameters) { }
}
