/*
 * Declares the events of a cast, which CmdActivateSkill raises in the order SkillActivated,
 * SkillBuildupCompleted, SkillExecuted, with midpoints told by Casting in between.
 */
namespace GameLogic;

/// <summary>A skill from the press of its button to the end of its cooldown.</summary>
partial class EventBus
{
    public partial void SkillActivated(Character character, SkillType skillType, float buildupTime, SkillExecutionParameters executionParameters);
    public partial void SkillBuildupCompleted(Character character, SkillType skillType, SkillExecutionParameters executionParameters);
    public partial void SkillExecutionMidpoint(Character character, SkillType skillType, SkillExecutionParameters executionParameters);
    public partial void SkillExecuted(Character character, SkillType skillType, SkillExecutionParameters executionParameters);
    public partial void SkillStopped(Character character, SkillType skillType);
    /// <summary>
    /// SkillSystem doesn't raise this for skills that use a charge gauge.
    /// </summary>
    public partial void SkillCooldownEnded(Character character, SkillType skillType);
}
