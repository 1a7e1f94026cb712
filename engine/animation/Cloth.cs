namespace Engine;

/// <summary>How a cloak or a mane hangs. Weak machines go without.</summary>
public sealed class Cloth : Component
{
    public bool UsesGravity { get; set; } = true;
    public float Damping { get; set; }
    public Vector3 ExternalAcceleration { get; set; }
    public Vector3 RandomAcceleration { get; set; }
    public float WorldVelocityScale { get; set; } = 0.5f;
    public float WorldAccelerationScale { get; set; } = 1;
}
