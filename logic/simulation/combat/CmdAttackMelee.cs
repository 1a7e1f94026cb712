#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>One swing, from the raised arm to the rest after it.</summary>
/// <param name="fromSkill">NONE for an attack of its own accord.</param>
public sealed class CmdAttackMelee(Character sourceCharacter, Character targetCharacter, SkillType fromSkill) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}
