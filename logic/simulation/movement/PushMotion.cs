using Engine;

namespace GameLogic;

/// <summary>How fast something that was thrown back is, one fixed step after the other.</summary>
/// <param name="explosion">Its speed only falls, instead of ebbing for a moment first.</param>
struct PushMotion(Vector3 velocity, bool explosion, float dragPerSecond = ConfigGameplay.CUSTOM_DRAG_PER_SECOND)
{
    readonly float m_ebbSteps = explosion ? -1 : MathF.Round(ConfigGameplay.CUSTOM_ACCEL_PERIOD_SECONDS / Time.FixedStep);
    Vector3 m_full = velocity;
    int m_step;

    public Vector3 Velocity { get; private set; }

    /// <summary>False once it has come to rest.</summary>
    public bool Next()
    {
        var speed = (explosion ? m_full : Velocity).LengthSquared();
        if (m_step > m_ebbSteps && speed <= ConfigGameplay.PHYSICS_SLEEP_VELOCITY_THRESHOLD_SQR) return false;

        Velocity = m_step < m_ebbSteps ? m_full * (1 - m_step / m_ebbSteps) : m_full;
        if (m_step >= m_ebbSteps) PhysicsUtil.ApplyDrag(ref m_full, dragPerSecond, Time.FixedStep);
        m_step++;
        return true;
    }
}
