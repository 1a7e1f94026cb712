/*
 * Moves the camera for the modes that Follow does not treat itself. FollowOtherwise picks a goal
 * by Mode and hands it to Approach; two modes lead by the smoothed facing that LookAhead keeps,
 * and ZoomInOut adds Drift afterwards. The averages are shared with the ultimate mode and are
 * cleared when the target changes.
 */
using static App.ConfigCamera;

namespace View;

// Other ways to follow the hero than the game's own.
partial class RoomCamera
{
    const float DriftPace = 0.1f, Hurrying = 2;

    float m_cumulativeMovement;

    public CameraMode Mode { get; set; } = CAMERA_MODE;

    void FollowOtherwise(Character target, float step)
    {
        if (!target.PhysicsBody.CharacterController.Enabled) return;

        var body = target.PhysicsBody.Tm;
        switch (Mode)
        {
            case CameraMode.Follow: Approach(body.Position + Offset, CAMERA_FOLLOW_SPEED * step); break;
            case CameraMode.TargetEnemy: Approach((target.TargetCharacter ?? target).Position + Offset, CAMERA_TARGET_ENEMY_FOLLOW_SPEED * step); break;
            case CameraMode.ZoomInOut:
                Approach(body.Position + Offset, CAMERA_ZOOM_FOLLOW_SPEED * step);
                Drift(target.Velocity, step);
                break;
            case CameraMode.Behind:
                LookAhead(target, body.Forward, CAMERA_BEHIND_SENSITIVITY);
                // With no facing gathered yet Unit gives zero, and the camera goes straight above
                // him.
                Approach(body.Position + new Vector3(0, CAMERA_BEHIND_OFFSET_Y, 0) - Unit(m_facingMovingAverage) * CAMERA_BEHIND_OFFSET_Z, CAMERA_BEHIND_FOLLOW_SPEED * step);
                // The look is taken from the place just reached, so it comes after Approach.
                Transform.Rotation = Rotations.Look(body.Position - Transform.Position, Transform.Rotation);
                break;
            case CameraMode.Predictive:
                LookAhead(target, target.Facing, CAMERA_PREDICTIVE_SENSITIVITY);
                var pace = target.Velocity.Length() > Hurrying ? CAMERA_PREDICTIVE_RUN_SMOOTHING : CAMERA_PREDICTIVE_STATIONARY_SMOOTHING;
                Approach(body.Position + Offset + Unit(m_facingMovingAverage) * CAMERA_PREDICTIVE_DISTANCE_FACTOR, pace * step);
                break;
        }
    }

    /// <summary>Up and back for as long as he runs, and slowly home again.</summary>
    void Drift(Vector3 velocity, float step)
    {
        m_velocityMovingAverage = (velocity + m_velocityMovingAverage) / 2;
        var speed = m_velocityMovingAverage.Length();
        // Running adds up to a limit; otherwise a share is taken off, and Max keeps a long step
        // from turning it negative.
        m_cumulativeMovement = speed > Running
            ? MathF.Min(m_cumulativeMovement + speed * CAMERA_ZOOM_OUT_SENSITIVITY * step, CAMERA_ZOOM_MAX_DIST)
            : MathF.Max(m_cumulativeMovement * (1 - CAMERA_ZOOM_IN_SENSITIVITY * step), 0);
        Transform.Position += (Vector3.UnitY + Unit(Offset with { Y = 0 })) * (m_cumulativeMovement * DriftPace * step);
    }

    /// <summary>
    /// A way no longer than 1e-5 becomes zero, as normalising zero would give NaN.
    /// </summary>
    static Vector3 Unit(Vector3 way) => way.LengthSquared() > 1e-10f ? Vector3.Normalize(way) : default;
}
