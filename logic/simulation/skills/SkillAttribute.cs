namespace GameLogic;

/// <summary>
/// Marks the static class that carries out a skill. Of its operations PreExecute, ExecuteRoutine, Cleanup and GetConfig
/// those that it has are bound to the skill when the game is built.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class SkillAttribute(SkillType type) : Attribute
{
    public SkillType Type => type;

    /// <summary>The routine's name, for a class that serves two skills.</summary>
    public string Execute { get; init; } = "ExecuteRoutine";

    /// <summary>Costs, cooldown and flags are the default ones for every caster, whatever GetConfig says.</summary>
    public bool SameForAll { get; init; }
}
