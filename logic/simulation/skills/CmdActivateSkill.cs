#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>One cast, from its announcement to its end.</summary>
public sealed class CmdActivateSkill(Character character, SkillType skillType, float buildUpTime, SkillExecutionParameters executionParameters) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}
