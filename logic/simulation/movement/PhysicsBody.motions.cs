/*
 * Plays a leap backwards and a spin as routines that write a new velocity or facing and then
 * yield. The body itself moves in PhysicsBody's fixed step, which follows these values exactly
 * only while the character is externally controlled. The spin takes that control itself, but the
 * leap leaves it to its caller.
 */
using System.Collections;
using Engine;

namespace GameLogic;

// Motions that skills let a body make. They only set its speed and direction: whoever runs them controls the character.
partial class PhysicsBody
{
    /// <summary>How characters jump back.</summary>
    public static class LeapBackParameters
    {
        public const float MovementForce = 35;
        public const float DragPerSecond = 5;
        public const float LeapDuration = 0.25f;
        public const float LeapTargetHeight = 1.4f;
        public const float PostLeapWaitTime = 0.1f;
    }

    /// <summary>
    /// The square of a speed of 5: the leap starts at 35 and drag wears it down to this.
    /// </summary>
    const float LandingSpeedSquared = 25;

    /// <summary>Jumps back, through whoever stands there. Who is struck while it rests afterwards rests no longer.</summary>
    public IEnumerator LeapBackRoutine(float postLeapWaitTime)
    {
        var character = AttachedCharacter;
        Binder.RoomSight?.Leap(character, LeapBackParameters.LeapDuration, LeapBackParameters.LeapTargetHeight);
        var velocity = character.Facing * -LeapBackParameters.MovementForce;
        var layer = Object.Layer;
        // Tests the speed last given to the body, not the one already slowed for the next step. A
        // character without a facing has no speed here and skips the loop.
        for (var written = velocity; written.LengthSquared() > LandingSpeedSquared;)
        {
            Object.Layer = Layers.IGNORE_CHARACTERS;
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, written = velocity, character.Facing);
            PhysicsUtil.ApplyDrag(ref velocity, LeapBackParameters.DragPerSecond, Time.FixedStep);
            yield return Wait.FixedStep;
        }
        Object.Layer = layer;
        CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, Vector3.Zero, character.Facing);
        if (postLeapWaitTime <= 0) yield break;

        // Only a loss below this value ends the rest early; healing does not.
        var hp = character.CurrentHp;
        for (var left = LeapBackParameters.PostLeapWaitTime; left > 0 && character.CurrentHp >= hp; left -= Time.FixedStep) yield return Wait.FixedStep;
    }

    /// <summary>Turns around itself, once a frame.</summary>
    public IEnumerator SpinAroundRoutine(int totalSpinCount, float totalDuration, Easing.Function easing, bool counterclockwise)
    {
        var character = AttachedCharacter;
        var totalAngle = totalSpinCount * (counterclockwise ? -360 : 360);
        // Each frame turns this first direction by the whole angle so far, so rounding errors do
        // not add up. Halfway through a single clockwise turn with even easing that is 180
        // degrees.
        var start = Tm.Forward;
        for (var timer = new ManualTimer(totalDuration); !timer.Idle; timer.Tick(Time.Step))
        {
            character.SpinningAround = character.ExternallyControlled = true;
            var turn = Rotations.Euler(0, totalAngle * Easing.Apply(timer.GetNormalizedProgress(), easing), 0);
            CmdSetCharacterVelocityAndFacing.ExecuteStatic(character, character.Velocity, Vector3.Transform(start, turn));
            yield return null;
        }
        // Control ends with the spin, even if the caller had taken it before.
        character.ExternallyControlled = false;
    }
}
