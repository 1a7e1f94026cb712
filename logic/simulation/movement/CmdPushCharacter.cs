using System.Collections;
using Engine;

namespace GameLogic;

/// <summary>Throws a character back.</summary>
/// <param name="explosion">Its speed only falls, instead of ebbing for a moment first.</param>
/// <param name="customDragPerSecond">-1 is the usual one.</param>
public sealed class CmdPushCharacter(
    Character character, Vector3 pushVelocity, bool explosion, float customDragPerSecond = -1, bool characterDisabledDuringPush = true) : IGameplayCommand
{
    readonly int m_generation = character.PhysicsBody.PushGeneration;

    bool IsStopped => m_generation != character.PhysicsBody.PushGeneration;

    public IEnumerator ExecuteRoutine()
    {
        if (IsStopped || character.IsDead || character.IsStationary || pushVelocity.LengthSquared() < 1e-10f) yield break;

        var motion = new PushMotion(pushVelocity, explosion, customDragPerSecond > -1 ? customDragPerSecond : ConfigGameplay.CUSTOM_DRAG_PER_SECOND);
        while (motion.Next())
        {
            character.ExternallyControlled = true;
            character.DisabledWhileExternallyControlled = characterDisabledDuringPush;
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, motion.Velocity, character.Facing);
            yield return Wait.FixedStep;
            // A skill has taken over the body.
            if (IsStopped) yield break;
        }
        Free(character);
    }

    /// <summary>Ends a push before its time, so that another can take its place.</summary>
    public static void Stop(Character character, Routine push)
    {
        if (!push.IsRunning) return;

        Binder.CommandProcessor.StopCommand(character.PhysicsBody, push);
        Free(character);
    }

    static void Free(Character character)
    {
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, Vector3.Zero, character.Facing);
        character.ExternallyControlled = character.IsMovedBySkill;
        character.DisabledWhileExternallyControlled = true;
    }
}
