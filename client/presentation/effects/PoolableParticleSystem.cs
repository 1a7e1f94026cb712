/*
 * Plays one reusable particle effect and can bring it back to the state in which it was made.
 * OnCreate gathers the particle systems and mesh renderers below the object and records their
 * values in arrays that share the lists' order. The setters then work on live values,
 * StopAndFadeOut starts a timer, and OnAfterFrame uses that timer to shrink and thin out what is
 * left. CleanUpForReuse writes the records back, so whatever a use changes must be restored there.
 * The provider attaches the component and notes its type, and BeamEffect only holds the parts of a
 * beam together.
 */
namespace View;

/// <summary>An effect that is used again and again: it plays, fades when it is stopped, and is as new when it returns to its pool.</summary>
public sealed class PoolableParticleSystem : Component, IPoolable
{
    public const float PARTICLE_FADE_OUT_DURATION = 0.3f;

    /// <summary>
    /// Started by StopAndFadeOut and ended by CleanUpForReuse; while it is not idle, OnAfterFrame
    /// fades the effect.
    /// </summary>
    readonly ManualTimer m_fadeOutTimer = new();
    /// <summary>
    /// The main system stands at index 0, and index i here belongs to index i in the arrays of
    /// original rates and radii.
    /// </summary>
    readonly List<ParticleSystem> m_allParticleSystemsIncludingChildren = [];
    readonly List<MeshRenderer> m_childMeshRenderers = [];
    float[] m_originalEmissionRates = [];
    float[] m_originalRadii = [];
    Vector3[] m_originalMeshRendererScales = [];
    Vector3 m_originalScale;
    /// <summary>
    /// Read once in OnCreate: true as soon as one of the systems is on screen, and then all of them
    /// run on real time whatever ManualSimulationWithUnscaledTime says.
    /// </summary>
    bool m_isOnScreen;

    public Transform Tm { get; private set; } = null!;
    public ParticleSystem ParticleSystem { get; private set; } = null!;
    public LineRenderer? LineRenderer { get; private set; }
    public DynamicParticleSystem? DynamicParticleSystem { get; private set; }
    public EffectType EffectType { get; set; }
    public Spread OriginalStartRotation { get; private set; }
    public bool OriginalLoopable { get; private set; }
    public int OriginalLayer { get; private set; }

    /// <summary>Null for an effect that stays where it is.</summary>
    public Transform? FollowTm { get; set; }
    public float FollowLift { get; set; }

    /// <summary>Where it is, for one that keeps its distance to whom it follows.</summary>
    public Func<Vector3>? FollowPlace { get; set; }
    public bool SyncFollowTmForwardDirection { get; set; }
    /// <summary>Seconds until the effect is stopped; without a limit at 0 and below.</summary>
    public float ManualDurationTimer { get; set; } = -1;

    /// <summary>It goes on while the game's time stands still, as all that lies among the interface does.</summary>
    public bool ManualSimulationWithUnscaledTime
    {
        get;
        // The value reaches only systems that are already in the list, so OnCreate must fill the
        // list and read m_isOnScreen before it sets this.
        set
        {
            field = value;
            foreach (var system in m_allParticleSystemsIncludingChildren) system.UsesRealTime = value || m_isOnScreen;
        }
    }

    /// <summary>The effect is stopped when this answers no.</summary>
    public Func<bool>? AliveChecker { get; set; }
    public bool CameFromPersistentPool { get; set; }

    public bool IsFadingOut() => !m_fadeOutTimer.Idle;

    /// <summary>
    /// An enabled line counts as life by itself: such an effect stays alive without a single
    /// particle until the line is disabled.
    /// </summary>
    public bool IsAlive()
    {
        if (LineRenderer is { Enabled: true }) return true;
        foreach (var system in m_allParticleSystemsIncludingChildren)
            if (system.IsAlive) return true;
        return false;
    }

    /// <summary>
    /// No new particles come, but those in flight stay and are faded by OnAfterFrame. The list
    /// already holds the children, so each system is stopped alone.
    /// </summary>
    public void StopAndFadeOut()
    {
        foreach (var system in m_allParticleSystemsIncludingChildren) system.Stop(withChildren: false);
        m_fadeOutTimer.Initialize(PARTICLE_FADE_OUT_DURATION);
    }

    /// <summary>The thing itself is gone at once, while what it left on its way fades.</summary>
    public void StopAndLeaveTraces()
    {
        StopAndFadeOut();
        // Particles that move with the object would hang on to a thing that is gone, so they are
        // cleared now; the others stay behind and fade.
        foreach (var system in m_allParticleSystemsIncludingChildren)
            if (system.MovesWithObject) system.Clear(withChildren: false);
        // The fade multiplies this scale, so zero stays zero until CleanUpForReuse writes the
        // original back.
        foreach (var renderer in m_childMeshRenderers) renderer.Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>
    /// Multiplies the recorded rate and not the current one, so calls do not add up: a rate of 10
    /// set twice with 0.5 is 5, not 2.5. Without the children only index 0, the main system,
    /// changes.
    /// </summary>
    public void SetMultipliedEmissionRate(float multiplier, bool includeChildSystems)
    {
        for (var i = 0; i < (includeChildSystems ? m_originalEmissionRates.Length : 1); i++)
            m_allParticleSystemsIncludingChildren[i].RateMultiplier = m_originalEmissionRates[i] * multiplier;
    }

    /// <summary>The whole effect grows: its particles, and how far they fly.</summary>
    public void SetMultipliedStartSize(float multiplier) => Tm.LocalScale = m_originalScale * multiplier;

    /// <summary>
    /// Sets the same absolute radius on all systems, however much their own radii differed;
    /// CleanUpForReuse brings the differences back.
    /// </summary>
    public void SetShapeRadius(float radius)
    {
        foreach (var system in m_allParticleSystemsIncludingChildren) system.ShapeRadius = radius;
    }

    public void SetDynamicParameters(object? parameter) => DynamicParticleSystem?.SetParameters(parameter);

    protected override void OnCreate()
    {
        Tm = Transform;
        // A system on the object itself is preferred to one below it. Without either the effect
        // cannot work, as the rest of the class uses ParticleSystem without a null check.
        ParticleSystem = Object.Get<ParticleSystem>() ?? Object.GetInChildren<ParticleSystem>(Search.AsIfActive)
            ?? throw new InvalidOperationException($"The effect \"{Object.Name}\" has no particle system.");
        // The main system goes in first to hold index 0, and the loop passes over it so that it is
        // not listed twice.
        m_allParticleSystemsIncludingChildren.Add(ParticleSystem);
        foreach (var system in Object.GetAllInChildren<ParticleSystem>(Search.AsIfActive))
            if (system != ParticleSystem) m_allParticleSystemsIncludingChildren.Add(system);
        m_childMeshRenderers.AddRange(Object.GetAllInChildren<MeshRenderer>(Search.AsIfActive));
        foreach (var system in m_allParticleSystemsIncludingChildren) system.PlayOnStart = false;
        m_isOnScreen = m_allParticleSystemsIncludingChildren.Exists(static system => system.IsOnScreen);
        // False is the value already, but the assignment runs the setter, which turns on real time
        // for effects on screen.
        ManualSimulationWithUnscaledTime = false;
        LineRenderer = Object.Get<LineRenderer>();
        // Its texture runs along the line, for this one alone.
        if (LineRenderer?.SharedMaterial is { } material) LineRenderer.SharedMaterial = new(material);
        DynamicParticleSystem = Object.Get<DynamicParticleSystem>();

        // Recorded only when both lists are complete. A system or renderer added to them later
        // would have no original, and CleanUpForReuse would run past the end of the arrays.
        m_originalEmissionRates = [.. m_allParticleSystemsIncludingChildren.Select(system => system.RateMultiplier)];
        m_originalRadii = [.. m_allParticleSystemsIncludingChildren.Select(system => system.ShapeRadius)];
        m_originalMeshRendererScales = [.. m_childMeshRenderers.Select(renderer => renderer.Transform.LocalScale)];
        m_originalScale = Tm.LocalScale;
        OriginalStartRotation = ParticleSystem.StartRotation;
        OriginalLoopable = ParticleSystem.Loop;
        OriginalLayer = ParticleSystem.Object.Layer;
    }

    protected override void OnAfterFrame()
    {
        // Stands before the early return, so it steps in frames without a fade too.
        DynamicParticleSystem?.Step();
        if (m_fadeOutTimer.Idle) return;

        // The main system decides the clock for all: an effect on real time also fades while the
        // game's time stands still.
        m_fadeOutTimer.Tick(ParticleSystem.UsesRealTime ? Time.RealStep : Time.Step);
        // This share is applied to values that earlier frames have already reduced, so the fade is
        // steeper than a straight line. With steps of 0.1 s the shares are 2/3 and then 1/3, which
        // leaves 2/3 and then 2/9 of the original.
        var left = 1 - m_fadeOutTimer.GetNormalizedProgress();
        foreach (var system in m_allParticleSystemsIncludingChildren)
            foreach (ref var particle in system.Particles)
            {
                // The particle is taken by reference, so this changes the system's own particle
                // and not a copy.
                particle.Color = particle.Color.WithAlpha(particle.Color.A * left);
                particle.Size *= left;
            }
        foreach (var renderer in m_childMeshRenderers) renderer.Transform.LocalScale *= left;
    }

    /// <summary>
    /// Undoes what one use has changed, so that the next one starts from the recorded values. A new
    /// property or setter that alters the effect needs its counterpart here.
    /// </summary>
    public void CleanUpForReuse()
    {
        ParticleSystem.StartRotation = OriginalStartRotation;
        ParticleSystem.Loop = OriginalLoopable;
        ParticleSystem.Emits = true;
        (FollowTm, FollowPlace, AliveChecker, FollowLift, ManualDurationTimer) = (null, null, null, 0, -1);
        (ManualSimulationWithUnscaledTime, SyncFollowTmForwardDirection, CameFromPersistentPool) = (false, false, false);
        Object.SetLayerRecursively(OriginalLayer);
        // A timer left running would make OnAfterFrame fade the next use from its first frame.
        m_fadeOutTimer.End();
        if (LineRenderer != null) LineRenderer.Enabled = true;
        for (var i = 0; i < m_allParticleSystemsIncludingChildren.Count; i++)
        {
            var system = m_allParticleSystemsIncludingChildren[i];
            system.Stop(withChildren: false);
            // Faded particles are dropped rather than repaired, since their colours and sizes were
            // overwritten and not recorded.
            system.Clear(withChildren: false);
            (system.RateMultiplier, system.ShapeRadius) = (m_originalEmissionRates[i], m_originalRadii[i]);
        }
        for (var i = 0; i < m_childMeshRenderers.Count; i++) m_childMeshRenderers[i].Transform.LocalScale = m_originalMeshRendererScales[i];
        Tm.LocalScale = m_originalScale;
        DynamicParticleSystem?.Reset();
    }
}

/// <summary>Makes effects for a pool, by their type.</summary>
public sealed class PoolableParticleSystemProvider(Transform objectPoolParentTm) : KindProvider<PoolableParticleSystem, EffectType>(objectPoolParentTm)
{
    protected override PoolableParticleSystem Prepare(SceneObject made, EffectType type)
    {
        // Takes the component that the object already has, and adds one only where it is missing.
        var effect = made.GetOrAdd<PoolableParticleSystem>();
        effect.EffectType = type;
        return effect;
    }

    /// <summary>
    /// Reads back what Prepare has written, so EffectType must not be changed while the effect is
    /// in use.
    /// </summary>
    protected override EffectType KindOf(PoolableParticleSystem effect) => effect.EffectType;
}

/// <summary>A beam as it is drawn: an effect at each end, and a line between them.</summary>
public sealed class BeamEffect
{
    public Beam Beam = null!;
    public PoolableParticleSystem StartEffect = null!;
    public PoolableParticleSystem LineRendererEffect = null!;
    public PoolableParticleSystem EndEffect = null!;
    public LineRenderer LineRenderer = null!;
    /// <summary>May trail behind the true end.</summary>
    public Vector3 VisualEndPt;
}
