using Engine;

namespace GameLogic;

/// <summary>Remembers for a moment which skill the player wants, until the hero can cast it.</summary>
public sealed class SkillQueuer : Component
{
    public Character Character { get; set; }

    public void QueueSkillActivation(
        SkillType skillType, float? overrideBuildupTime = null, Character overrideTargetCharacter = null, Vector3? manualTargetWorldPos = null, float chargeTime = 0) { }
}
