#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>Takes a character from one place to another in no time.</summary>
public sealed class CmdBlinkCharacter(Character character, Vector3 targetWorldPt, float waitBefore, bool useSpinAnimation) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}
