namespace View;

/// <summary>Lets an element breathe between its own size and a larger one.</summary>
public sealed class UIElementPulse : Component
{
    Vector3 m_initialScale;

    public float MaxScale { get; set; } = 1.5f;

    /// <summary>1 takes two seconds for growing and shrinking.</summary>
    public float PulsationSpeed { get; set; } = 1;

    protected override void OnStart() => m_initialScale = Transform.LocalScale;

    protected override void OnFrame()
    {
        var swing = 1 - MathF.Abs(Time.Now * PulsationSpeed % 2 - 1);
        Transform.LocalScale = m_initialScale * (m_initialScale.X + (MaxScale - m_initialScale.X) * swing);
    }
}
