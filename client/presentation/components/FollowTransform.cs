namespace View;

/// <summary>Keeps to the place of another thing.</summary>
public sealed class FollowTransform : Component
{
    public Transform? Target { get; set; }
    public Vector3 Offset { get; set; }

    /// <summary>0 for an axis along which it stays where it is.</summary>
    public Vector3 Axes { get; init; } = Vector3.One;

    /// <summary>Above 0 it lags behind, and turns with the other: the higher, the less.</summary>
    public float Smooth { get; init; }

    protected override void OnAfterFrame()
    {
        if (!Target.Exists()) return;

        var share = Smooth > 0 ? MathF.Min(1, Smooth * Time.Step) : 1;
        Transform.Position += (Target.Position + Offset - Transform.Position) * Axes * share;
        if (Smooth > 0) Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Target.Rotation, share);
    }
}
