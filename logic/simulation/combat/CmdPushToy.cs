#pragma warning disable CS9113 // Its body is still to be written.
using System.Collections;

namespace GameLogic;

/// <summary>Pushes a toy, or pulls it.</summary>
public sealed class CmdPushToy(Toy toy, Vector3 pushVelocity, CmdPushToy.InteractionMode mode, bool explosion) : IGameplayCommand
{
    public enum InteractionMode { Push = 0, Pull = 1 }

    public IEnumerator ExecuteRoutine() { yield break; }
}
