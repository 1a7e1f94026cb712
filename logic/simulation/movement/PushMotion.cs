using Engine;

namespace GameLogic;

/// <summary>How fast something that was thrown back is, one fixed step after the other.</summary>
/// <param name="explosion">Its speed only falls, instead of ebbing for a moment first.</param>
struct PushMotion(Vector3 velocity, bool explosion, float dragPerSecond = ConfigGameplay.CUSTOM_DRAG_PER_SECOND)
{
    /// <summary>In steps at the usual speed: a push may begin while time almost stands still, and go on when it does not.</summary>
    static readonly float s_ebbSteps = MathF.Round(ConfigGameplay.CUSTOM_ACCEL_PERIOD_SECONDS / ConfigApp.FixedDeltaTime);

    readonly float m_ebbSteps = explosion ? -1 : s_ebbSteps;
    Vector3 m_full = velocity;
    float m_steps;

    public Vector3 Velocity { get; private set; }

    /// <summary>False once it has come to rest.</summary>
    public bool Next()
    {
        var speed = (explosion ? m_full : Velocity).LengthSquared();
        if (m_steps > m_ebbSteps && speed <= ConfigGameplay.PHYSICS_SLEEP_VELOCITY_THRESHOLD_SQR) return false;

        Velocity = m_steps < m_ebbSteps ? m_full * (1 - m_steps / m_ebbSteps) : m_full;
        if (m_steps >= m_ebbSteps) PhysicsUtil.ApplyDrag(ref m_full, dragPerSecond, Time.FixedStep);
        m_steps += Time.FixedStep / ConfigApp.FixedDeltaTime;
        return true;
    }
}
