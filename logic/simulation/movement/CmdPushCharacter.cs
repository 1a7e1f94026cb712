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

        var drag = customDragPerSecond > -1 ? customDragPerSecond : ConfigGameplay.CUSTOM_DRAG_PER_SECOND;
        var rampSteps = explosion ? -1 : MathF.Round(ConfigGameplay.CUSTOM_ACCEL_PERIOD_SECONDS / Time.FixedStep);
        var velocity = pushVelocity;
        var written = velocity;
        for (var step = 0; step <= rampSteps || (explosion ? velocity : written).LengthSquared() > ConfigGameplay.PHYSICS_SLEEP_VELOCITY_THRESHOLD_SQR; step++)
        {
            character.ExternallyControlled = true;
            character.DisabledWhileExternallyControlled = characterDisabledDuringPush;
            var ebb = step < rampSteps ? 1 - step / rampSteps : 1;
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, written = velocity * ebb, character.Facing);
            if (step >= rampSteps) PhysicsUtil.ApplyDrag(ref velocity, drag, Time.FixedStep);
            yield return Wait.FixedStep;
            // A skill has taken over the body.
            if (IsStopped) yield break;
        }
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, Vector3.Zero, character.Facing);
        character.ExternallyControlled = character.IsMovedBySkill;
        character.DisabledWhileExternallyControlled = true;
    }
}
