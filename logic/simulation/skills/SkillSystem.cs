using Engine;

namespace GameLogic;

static partial class Binder
{
    public static SkillSystem SkillSystem { get; set; }
}

/// <summary>Starts casts, and keeps count of cooldowns and charges.</summary>
public sealed class SkillSystem : Component
{
    public void ActivateSkill(Character character, in SkillActivation activation) { }

    /// <summary>Of all skills of its group.</summary>
    public void ActivateCooldownForSkill(Character character, SkillType skillType) { }
    public void EndSkillCooldownTimers(Character character) { }

    /// <summary>1 when it can be cast.</summary>
    public float GetSkillCooldownNormalizedProgress(Character character, SkillType skillType) => 1;
    public float GetSkillCooldownTimeRemaining(Character character, SkillType skillType) => 0;
    public int GetNumberOfActivations(Character character, SkillType skillType, bool sinceCooldown) => 0;
    public bool IsSkillOnCooldown(Character character, SkillType skillType) => GetSkillCooldownTimeRemaining(character, skillType) > 0;

    /// <summary>Less than 0 shortens it.</summary>
    public void OffsetCooldownForSkill(Character character, SkillType skillType, float seconds) { }
    public void IncreaseSkillActivationCounter(Character character, SkillType skillType) { }
}
