#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>An attack with a beam that lasts until it is stopped.</summary>
public sealed class CmdStartBeamAttack(Character sourceCharacter, Vector3 targetWorldPt) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}

public static class CmdEndBeamAttack
{
    public static void ExecuteStatic(Character c) { }
}
