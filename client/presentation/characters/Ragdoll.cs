/*
 * Tumbles a figure as one stiff piece, without a physics body. Throw picks a random speed and spin
 * and enables the component; OnFrame then moves and turns the figure about a point 0.6 up its own
 * axis, and lays it flat once that point sinks below 0.3. Stop returns it to the local pose
 * recorded in OnCreate.
 */
namespace View;

/// <summary>Throws a figure away from who killed it. It tumbles as one piece, and lies still in the end.</summary>
public sealed class Ragdoll : Component
{
    const float DRAG = 4, ELEVATION = 0.1f, Middle = 0.6f, Lying = 0.3f, SettlingRate = 8;

    static readonly MinMax DEATH_FORCE_LINEAR = new(22, 27), DEATH_FORCE_ANGULAR = new(20, 30);

    Vector3 m_velocity, m_spin, m_standing;
    Quaternion m_upright;
    Transform? m_shadow;

    protected override void OnCreate() =>
        (m_standing, m_upright, m_shadow) = (Transform.LocalPosition, Transform.LocalRotation, Transform.Parent?.Find("Shadow"));

    public void Throw(Vector3 attackDirection)
    {
        var away = attackDirection with { Y = 0 };
        // With killer and victim on one spot there is no direction, and normalizing zero would
        // give NaN; the figure then only hops up.
        if (away != Vector3.Zero) away = Vector3.Normalize(away);
        m_velocity = (away + Vector3.UnitY * ELEVATION) * Binder.EngineRandom.Range(DEATH_FORCE_LINEAR.Min, DEATH_FORCE_LINEAR.Max);
        m_spin = new(Spin(), Spin(), Spin());
        Enabled = true;

        // Range(0, 2) gives 0 or 1, which becomes a sign of -1 or 1; the size is in radians per
        // second.
        static float Spin() => (Binder.EngineRandom.Range(0, 2) * 2 - 1) * Binder.EngineRandom.Range(DEATH_FORCE_ANGULAR.Min, DEATH_FORCE_ANGULAR.Max);
    }

    /// <summary>On its feet again.</summary>
    public void Stop()
    {
        Enabled = false;
        (Transform.LocalPosition, Transform.LocalRotation) = (m_standing, m_upright);
        if (m_shadow != null) m_shadow.LocalPosition = m_shadow.LocalPosition with { X = 0, Z = 0 };
    }

    protected override void OnFrame()
    {
        var step = Time.Step;
        var middle = Transform.Position + Transform.Up * Middle + m_velocity * step;
        m_velocity = m_velocity * MathF.Exp(-DRAG * step) + Physics.Gravity * step;
        if (m_spin != Vector3.Zero) Transform.Rotation = Quaternion.Normalize(Rotations.About(Vector3.Normalize(m_spin), m_spin.Length() * step * 180 / MathF.PI) * Transform.Rotation);
        if (middle.Y < Lying)
        {
            middle.Y = Lying;
            m_velocity.Y = 0;
            m_spin *= MathF.Exp(-SettlingRate * step);
            LieDown(Math.Clamp(SettlingRate * step, 0, 1));
        }
        // The turn came after the middle was worked out, so placing the origin back from it makes
        // the figure spin about its middle, not its feet.
        Transform.Position = middle - Transform.Up * Middle;
        if (m_shadow != null) m_shadow.Position = middle with { Y = m_shadow.Position.Y };
    }

    void LieDown(float share)
    {
        var up = Transform.Up;
        var flat = up with { Y = 0 };
        // Standing almost upright, it has no side to fall to, so it falls forward.
        if (flat.LengthSquared() < 0.001f) flat = Transform.Forward with { Y = 0 };
        var turn = Vector3.Cross(up, Vector3.Normalize(flat));
        if (turn.LengthSquared() < 1e-6f) return;

        // The cross product's length is the sine of the angle left: 0.5 means 30 degrees, of which
        // a share of 0.1 turns 3.
        var degrees = MathF.Asin(Math.Clamp(turn.Length(), 0, 1)) * 180 / MathF.PI;
        Transform.Rotation = Quaternion.Normalize(Rotations.About(Vector3.Normalize(turn), degrees * share) * Transform.Rotation);
    }
}
