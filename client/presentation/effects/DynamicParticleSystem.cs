namespace View;

/// <summary>What an effect does with a value that the game gives it while it plays: a colour, a rate, a size.</summary>
public abstract class DynamicParticleSystem : Component
{
    /// <summary>The systems that the value changes; set by the recipe.</summary>
    public List<ParticleSystem> ParticleSystems { get; } = [];

    public virtual void SetParameters(object? parameter) { }
    public virtual void Reset() { }
    /// <summary>Once a frame or more often.</summary>
    public virtual void Step() { }
}

/// <summary>Takes a colour.</summary>
public sealed class DynamicParticleSystem_StartColor : DynamicParticleSystem
{
    Color m_origStartColor;

    protected override void OnCreate() => m_origStartColor = ParticleSystems[0].StartColor;

    public override void SetParameters(object? parameter)
    {
        if (parameter is Color color) Paint(color);
    }

    public override void Reset() => Paint(m_origStartColor);

    void Paint(Color color)
    {
        foreach (var system in ParticleSystems) system.StartColor = color;
    }
}

/// <summary>Takes the number of particles a second.</summary>
public sealed class DynamicParticleSystem_EmissionRate : DynamicParticleSystem
{
    float m_origEmissionRate;

    protected override void OnCreate() => m_origEmissionRate = ParticleSystems[0].Rate;

    public override void SetParameters(object? parameter)
    {
        if (parameter is float rate) Set(rate);
    }

    public override void Reset() => Set(m_origEmissionRate);

    void Set(float rate)
    {
        foreach (var system in ParticleSystems) system.Rate = rate;
    }
}

/// <summary>Takes a factor for the size of a part.</summary>
public sealed class DynamicParticleSystem_LocalScaleMultiplier : DynamicParticleSystem
{
    Vector3 m_origLocalScale;

    public Transform TargetTransform { get; set; } = null!;

    protected override void OnCreate() => m_origLocalScale = TargetTransform.LocalScale;

    public override void SetParameters(object? parameter)
    {
        if (parameter is float multiplier) TargetTransform.LocalScale = m_origLocalScale * multiplier;
    }

    public override void Reset() => TargetTransform.LocalScale = m_origLocalScale;
}

/// <summary>Takes a factor for how fast the particles turn.</summary>
public sealed class DynamicParticleSystem_RotationOverLifetime : DynamicParticleSystem
{
    public override void SetParameters(object? parameter)
    {
        if (parameter is float multiplier) Set(multiplier);
    }

    public override void Reset() => Set(1);

    void Set(float factor)
    {
        foreach (var system in ParticleSystems) system.SpinFactor = factor;
    }
}

/// <summary>Takes the colour of the smoke around a clone.</summary>
public sealed class DynamicParticleSystem_CloneSmoke : DynamicParticleSystem
{
    public readonly record struct ColorParameters(Color Fog);

    Color m_original;
    bool m_isColorOverridden;

    public ParticleSystem FogRenderer { get; set; } = null!;

    protected override void OnCreate()
    {
        FogRenderer.SharedMaterial ??= new(Shader.Plain, "Smoke");
        m_original = FogRenderer.Material!.Color;
    }

    public override void SetParameters(object? parameter)
    {
        if (parameter is not ColorParameters colors)
        {
            Log.Warning("Incompatible ColorParameters! Canceling particle system color override.");
            return;
        }
        FogRenderer.Material!.Color = colors.Fog.WithAlpha(m_original.A);
        m_isColorOverridden = true;
    }

    public override void Reset()
    {
        if (m_isColorOverridden) FogRenderer.Material!.Color = m_original;
        m_isColorOverridden = false;
    }
}

/// <summary>Follows how strong an area of bane has grown.</summary>
public sealed class DynamicParticleSystem_AreaEffect_Bane : DynamicParticleSystem
{
    public sealed record InputParameters(AreaEffect AreaEffect);

    const float FullRate = 30;

    public ParticleSystem BigSpikes { get; set; } = null!;
    public ParticleSystem SmallSpikes { get; set; } = null!;
    public InputParameters? InputParams { get; private set; }

    public override void SetParameters(object? parameter) => InputParams = parameter as InputParameters;
    public override void Reset() => InputParams = null;

    public override void Step()
    {
        if (InputParams != null) BigSpikes.Rate = SmallSpikes.Rate = FullRate * Math.Clamp(InputParams.AreaEffect.Intensity, 0, 1);
    }
}
