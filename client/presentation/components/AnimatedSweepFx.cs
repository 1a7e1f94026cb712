using System.Collections;

namespace View;

/// <summary>A light that wanders over an element again and again.</summary>
public sealed class AnimatedSweepFx : Component
{
    LightBand m_light = null!;

    public float SweepDuration { get; init; } = 1.5f;
    public float DelayBetweenSweeps { get; init; }

    /// <summary>Every second time the light comes back.</summary>
    public bool PingPong { get; init; }

    protected override void OnCreate() => m_light = Object.GetOrAdd<LightBand>();
    protected override void OnEnable() => StartRoutine(Sweep());

    IEnumerator Sweep()
    {
        for (var way = 1; ; way = PingPong ? -way : 1)
        {
            var from = -way;
            yield return Motions.Run(SweepDuration, part => m_light.Offset = from * (1 - 2 * part));
            yield return Wait.RealSeconds(DelayBetweenSweeps);
        }
    }
}
