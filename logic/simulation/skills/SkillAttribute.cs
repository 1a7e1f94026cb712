namespace GameLogic;

/// <summary>
/// Marks the static class that carries out a skill. Of its operations PreExecute, ExecuteRoutine, Cleanup, GetConfig and
/// IsWanted, which says when a monster that has the skill casts it, those that it has are bound to the skill when the game is built.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class SkillAttribute(SkillType type) : Attribute
{
    public SkillType Type => type;

    /// <summary>The routine's name, for a class that serves two skills.</summary>
    public string Execute { get; init; } = "ExecuteRoutine";

    /// <summary>Costs, cooldown and flags are the default ones for every caster, whatever GetConfig says.</summary>
    public bool SameForAll { get; init; }

    /// <summary>Of the skills that a monster wants it casts the one with the lowest rank.</summary>
    public int Rank { get; init; }

    /// <summary>What must be so before a monster thinks of it.</summary>
    public SkillNeeds Needs { get; init; } = SkillNeeds.Target | SkillNeeds.Cooldown;
}
