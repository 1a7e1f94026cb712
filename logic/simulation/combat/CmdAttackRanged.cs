#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>One shot at a target, or at a point.</summary>
public sealed class CmdAttackRanged(Character sourceCharacter, Character targetCharacter, Vector3 targetWorldPt) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}
