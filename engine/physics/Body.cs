namespace Engine;

/// <summary>A body that flies on with its velocity, step by step.</summary>
public sealed class Body : Component
{
    public Vector3 Velocity { get; set; }

    /// <summary>Moved by hand only.</summary>
    public bool IsKinematic { get; set; }

    protected internal override void OnEnable() => Physics.Bodies.Add(this);
    protected internal override void OnDisable() => Physics.Bodies.Remove(this);
}
