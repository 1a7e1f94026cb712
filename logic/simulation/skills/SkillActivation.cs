using Engine;

namespace GameLogic;

/// <summary>The wish to cast a skill.</summary>
public record struct SkillActivation
{
    public SkillType SkillType { get; init; }
    public float? BuildupTimeOverride { get; init; }

    /// <summary>How long the player held the button, in seconds.</summary>
    public float ChargeBuildupTime { get; init; }
    public PerkType FromPerk { get; init; }
    public bool FromWeapon { get; init; }

    /// <summary>Replaces every cost, and the cast starts no cooldown.</summary>
    public int? ManaCostOverride { get; init; }
    public Vector3? ManualTargetWorldPos { get; init; }

    /// <summary>The caster itself when there is none.</summary>
    public Character TargetCharacterOverride { get; init; }
    public bool SkipAnimation { get; init; }
}

/// <summary>A cast that runs.</summary>
public sealed class SkillRoutine
{
    public Routine Routine { get; set; }
    public SkillExecutionParameters ExecutionParams { get; init; }
}
