using Engine;

namespace GameLogic;

/// <summary>Whoever runs against others for a moment steps aside, to one hand and then to the other; if neither helps, he waits.</summary>
struct Detour
{
    /// <summary>Seconds of his run: who has not even come so far is held up.</summary>
    const float LeastProgress = 0.15f;

    const float Straight = 0.4f, Aside = 0.5f, WaitsFrom = Straight + 2 * Aside, TriesAnew = WaitsFrom + 4;
    const float Angle = 70;

    Vector3 m_from;
    float m_heldUp;

    public readonly bool Waits => m_heldUp >= WaitsFrom;

    public Vector3 Around(Vector3 position, Vector3 velocity, float dt)
    {
        var isHeldUp = velocity != Vector3.Zero && Vector3.Distance(position, m_from) < velocity.Length() * LeastProgress && m_heldUp < TriesAnew;
        (m_from, m_heldUp) = isHeldUp ? (m_from, m_heldUp + dt) : (position, 0);
        return m_heldUp < Straight || Waits ? velocity : Vector3.Transform(velocity, Rotations.Euler(0, m_heldUp < Straight + Aside ? Angle : -Angle, 0));
    }
}
