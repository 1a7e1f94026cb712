#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>Throws a character back.</summary>
/// <param name="explosion">It flies at once at full speed, instead of gathering it.</param>
/// <param name="customDragPerSecond">-1 is the usual one.</param>
public sealed class CmdPushCharacter(
    Character character, Vector3 pushVelocity, bool explosion, float customDragPerSecond = -1, bool characterDisabledDuringPush = true) : IGameplayCommand
{
    public IEnumerator ExecuteRoutine() { yield break; }
}
