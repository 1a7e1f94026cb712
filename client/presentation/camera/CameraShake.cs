/*
 * Adds a random offset and turn to its transform, weaker with each Step until it ends. Calm must
 * run before each further Step, because Step overwrites m_offset and the old offset could then no
 * longer be taken back.
 */
namespace View;

/// <summary>Shakes what it sits on, less and less, and leaves it where it was.</summary>
public sealed class CameraShake : Component
{
    /// <summary>
    /// Decay is given per frame at sixty a second: 0.01 becomes 0.6 a second, so an intensity of
    /// 0.075 lasts about 0.125 seconds.
    /// </summary>
    const float FramesPerSecond = 60, TurnShare = 0.2f;

    Vector3 m_offset;
    Quaternion m_startRotation;
    float m_intensity, m_decay;
    (float Timer, float Intensity, float Decay) m_delayed;

    public bool Shaking => m_intensity > 0;

    public void Shake(float intensity, float decay, float delay = 0)
    {
        if (delay > 0)
        {
            // There is one waiting place, so a later delayed shake replaces an earlier one.
            m_delayed = (delay, intensity, decay);
            return;
        }
        // Ends a running shake first, so that the rotation remembered next is the resting one and
        // not a jolted one.
        EndShake();
        (m_intensity, m_decay, m_startRotation) = (intensity, decay * FramesPerSecond, Transform.Rotation);
    }

    public void EndShake()
    {
        if (!Shaking) return;

        m_intensity = 0;
        Calm();
        Transform.Rotation = m_startRotation;
    }

    /// <summary>Takes back what the last frame added, before anything else moves the camera.</summary>
    internal void Calm()
    {
        Transform.Position -= m_offset;
        m_offset = default;
    }

    internal void Step(float step)
    {
        if (m_delayed.Timer > 0 && (m_delayed.Timer -= step) <= 0) Shake(m_delayed.Intensity, m_delayed.Decay);
        if (!Shaking) return;

        m_offset = Chance.InSphere() * m_intensity;
        Transform.Position += m_offset;
        float Jolt() => TurnShare * Chance.Range(-m_intensity, m_intensity);
        // Starts from the remembered rotation each time, so jolts do not add up. Normalizing makes
        // the sum a valid rotation again.
        Transform.Rotation = Quaternion.Normalize(m_startRotation + new Quaternion(Jolt(), Jolt(), Jolt(), Jolt()));
        if (m_intensity > m_decay * step) m_intensity -= m_decay * step;
        else EndShake();
    }
}
