/*
 * Plays particle effects out of two pools and takes them back once they are dead. A play call
 * takes an effect from a pool, sets it up, starts it and puts it on m_allParticleSystems, which
 * OnAfterFrame walks to end timed effects and return finished ones. An effect that follows
 * something also stands on m_followParticleSystems and is moved there before that walk. The
 * persistent pool in Binder outlives runs, while the dynamic pool is built when a run loads and
 * destroyed when it ends, and m_dynamicEffects decides which of them serves a type. The persistent
 * pool must therefore exist before the first effect is played.
 */
namespace View;

static partial class Binder
{
    public static EffectSystem? EffectSystem { get; set; }

    /// <summary>Effects that are kept from one run to the next, because they come often or belong to no run.</summary>
    public static TypedObjectPool<PoolableParticleSystem, EffectType>? PersistentParticleEffectPool { get; set; }
}

/// <summary>
/// Plays everything that burns, flies, glows and bursts, each at a place or with a thing that it follows, and gives it back
/// to its pool when it is over. What it plays when something happens stands in the tables of its other files.
/// </summary>
public sealed partial class EffectSystem : Component
{
    /// <summary>
    /// Counts given to the run's pool for each effect type, one for deaths and one for shots.
    /// </summary>
    const int DeathsAtOnce = 4, ShotsAtOnce = 3;
    /// <summary>
    /// Share of the remaining way that a follower covers, per second: at 60 frames a second it is
    /// half the way each frame.
    /// </summary>
    const float FOLLOW_RATE = 30;

    /// <summary>Marks a danger to the player.</summary>
    public static readonly Color RED_TELEGRAPH_COLOR = Color.Hex("ff341e");

    /// <summary>
    /// Holds the types of this run with their counts. Take reads it to choose the pool, so it must
    /// be filled and cleared together with m_dynamicParticleEffectPool.
    /// </summary>
    readonly Dictionary<EffectType, int> m_dynamicEffects = [];
    /// <summary>
    /// The second list is a part of the first: a follower stands in both, and leaving the second
    /// alone does not give it back to its pool.
    /// </summary>
    readonly List<PoolableParticleSystem> m_allParticleSystems = new(128), m_followParticleSystems = new(128);
    TypedObjectPool<PoolableParticleSystem, EffectType>? m_dynamicParticleEffectPool;

    public Transform Tm => Transform;
    internal int PlayingCount => m_allParticleSystems.Count;

    /// <summary>
    /// The pooled objects hang under the persistent root, not under the parent that is passed in.
    /// </summary>
    [ViewService(ViewStep.Pools)]
    static void MakePool(Transform parent) => Binder.PersistentParticleEffectPool = new(
        new PoolableParticleSystemProvider(App.Binder.PersistentObjectRootTm), 1, ConfigObjectPools.PERSISTENT_PARTICLE_EFFECTS, ObjectPoolExpansionMethod.SINGLE);

    [ViewService(ViewStep.Effects)]
    static void Make(Transform parent) => Binder.EffectSystem = new SceneObject(nameof(EffectSystem), parent).Add<EffectSystem>();

    /// <param name="manualDuration">Seconds until it is stopped; without a limit at 0 and below.</param>
    public PoolableParticleSystem PlayEffectStatic(
        Vector3 worldPos, EffectType effectType, float manualDuration = -1, bool manualSimulationWithUnscaledTime = false, float startSizeMultiplier = 1,
        object? dynamicParams = null)
    {
        var effect = Take(effectType, worldPos, startSizeMultiplier, dynamicParams);
        (effect.ManualSimulationWithUnscaledTime, effect.ManualDurationTimer) = (manualSimulationWithUnscaledTime, manualDuration);
        return Begin(effect);
    }

    /// <summary>
    /// The aliveChecker is asked once a frame, and false ends the following just as a vanished
    /// target does.
    /// </summary>
    public PoolableParticleSystem PlayEffectFollow(
        Transform followTm, EffectType effectType, float manualDuration = -1, float startSizeMultiplier = 1, bool syncForwardDirection = false,
        object? dynamicParams = null, Func<bool>? aliveChecker = null)
    {
        // It starts at the target itself, so that the smoothing in Follow has no way to catch up
        // at first.
        var effect = Take(effectType, followTm.Position, startSizeMultiplier, dynamicParams);
        if (effectType == EffectType.AreaEffect_Portal) effect.Tm.Rotation = followTm.Rotation;
        if (syncForwardDirection) effect.Tm.Forward = followTm.Forward;
        (effect.FollowTm, effect.SyncFollowTmForwardDirection, effect.AliveChecker, effect.ManualDurationTimer) = (followTm, syncForwardDirection, aliveChecker, manualDuration);
        m_followParticleSystems.Add(effect);
        return Begin(effect);
    }

    /// <summary>
    /// The place is set before the object is activated, so that it does not become active where it
    /// was last used.
    /// </summary>
    PoolableParticleSystem Take(EffectType type, Vector3 at, float size, object? parameters)
    {
        var isOfRun = m_dynamicEffects.ContainsKey(type);
        var effect = (isOfRun ? m_dynamicParticleEffectPool : Binder.PersistentParticleEffectPool)!.GetObject(type);
        // Remembered for the return, because the table may have changed by then: a persistent
        // effect can play on into a run that lists its type.
        effect.CameFromPersistentPool = !isOfRun;
        effect.Tm.Position = at;
        effect.Object.ActiveSelf = true;
        if (size != 1) effect.SetMultipliedStartSize(size);
        if (parameters != null) effect.SetDynamicParameters(parameters);
        return effect;
    }

    PoolableParticleSystem Begin(PoolableParticleSystem effect)
    {
        m_allParticleSystems.Add(effect);
        effect.ParticleSystem.Play();
        return effect;
    }

    /// <summary>It fades where it is.</summary>
    public void StopFollowEffect(PoolableParticleSystem? pps)
    {
        // Null is accepted, so the result of a search can be handed over unchecked.
        if (pps == null) return;

        (pps.FollowTm, pps.FollowPlace, pps.FollowLift) = (null, null, 0);
        // It stays on m_allParticleSystems while it fades, and the frame loop returns it once it
        // is no longer alive.
        pps.StopAndFadeOut();
        m_followParticleSystems.Remove(pps);
    }

    /// <summary>
    /// Effects may hang on the character's body or on its view, so both transforms are tried.
    /// </summary>
    public PoolableParticleSystem? GetFollowParticleSystem(Character character, EffectType effectType) =>
        Find(effectType, character.PhysicsBody?.Tm, Binder.RoomView?.GetCharacterViewForCharacter(character)?.Transform);

    public PoolableParticleSystem? GetFollowParticleSystem(Projectile projectile, EffectType effectType) => Find(effectType, projectile.Transform);
    public PoolableParticleSystem? GetFollowParticleSystem(AreaEffect areaEffect, EffectType effectType) => Find(effectType, areaEffect.Tm);
    public bool HasFollowParticleSystem(Character character, EffectType effectType) => GetFollowParticleSystem(character, effectType) != null;
    public bool HasFollowParticleSystem(AreaEffect areaEffect, EffectType effectType) => GetFollowParticleSystem(areaEffect, effectType) != null;

    /// <summary>
    /// Followers are appended and removed in order, so the one that has followed longest is found
    /// when several match.
    /// </summary>
    PoolableParticleSystem? Find(EffectType type, Transform? followed, Transform? orFollowed = null)
    {
        if (type == EffectType.NONE) return null;

        foreach (var effect in m_followParticleSystems)
            if (effect.EffectType == type && (effect.FollowTm == followed || effect.FollowTm == orFollowed)) return effect;
        return null;
    }

    /// <param name="isSolid">It has struck something and is no more.</param>
    void StopAllFollowing(Transform followed, Transform? orFollowed = null, bool isSolid = false)
    {
        // Runs from the back because StopFollowEffect removes the entry from this very list.
        for (var i = m_followParticleSystems.Count - 1; i >= 0; i--)
        {
            var effect = m_followParticleSystems[i];
            if (effect.FollowTm != followed && effect.FollowTm != orFollowed) continue;

            StopFollowEffect(effect);
            if (isSolid) effect.StopAndLeaveTraces();
        }
    }

    /// <summary>What follows a hidden character is hidden with it.</summary>
    public void SetFollowParticleSystemsVisibility(Character c, bool visible)
    {
        // Without a body nothing is changed, not even for effects that hang on the view.
        if (c.PhysicsBody == null) return;

        var view = Binder.RoomView?.GetCharacterViewForCharacter(c)?.Transform;
        foreach (var effect in m_followParticleSystems)
            if (effect.FollowTm is { } tm && (tm == c.PhysicsBody.Tm || tm == view)) effect.Object.SetLayerRecursively(visible ? effect.OriginalLayer : Layers.TRANSPARENT_FX);
    }

    public void RefreshDungeonWeatherEffect(EffectType effectType) => Binder.RoomView?.RoomCamera.ShowWeather(effectType);

    /// <summary>Comes after the figures, which it follows.</summary>
    protected override void OnAfterFrame()
    {
        foreach (var beam in m_beamParticleSystems) Draw(beam);
        // A step of 1/60 second gives 0.5; from 1/30 second on the share is 1 and followers jump
        // right to their place.
        var share = Math.Clamp(Time.Step * FOLLOW_RATE, 0, 1);
        for (var i = m_followParticleSystems.Count - 1; i >= 0; i--) Follow(m_followParticleSystems[i], share);
        // Runs from the back because ReturnAt moves the last entry into the gap, and from this
        // side that entry has already been visited.
        for (var i = m_allParticleSystems.Count - 1; i >= 0; i--)
        {
            var effect = m_allParticleSystems[i];
            // The clamp makes the timer land on exactly 0, as with 0.01 left and a step of 0.016,
            // so the stop comes once. From then on 0 counts as no limit, and a follower keeps
            // following while it fades.
            if (effect.ManualDurationTimer > 0 && (effect.ManualDurationTimer = MathF.Max(effect.ManualDurationTimer - Time.Step, 0)) == 0) effect.StopAndFadeOut();
            if (!effect.IsAlive()) ReturnAt(i);
        }
    }

    void Follow(PoolableParticleSystem effect, float share)
    {
        // A missing AliveChecker yields null, which is not false, and so lets the effect live on.
        if (effect.FollowTm is not { } followed || !followed.Object.Exists() || !followed.Object.ActiveInHierarchy || effect.AliveChecker?.Invoke() == false)
        {
            StopFollowEffect(effect);
            return;
        }
        if (effect.SyncFollowTmForwardDirection) effect.Tm.Forward = followed.Forward;
        if (effect.EffectType == EffectType.AreaEffect_Portal) effect.Tm.Rotation = followed.Rotation;
        // FollowPlace, where set, takes the place of the target's position. With a share of 0.5,
        // an effect 2 units behind a resting target is 1 behind after this frame and 0.5 after the
        // next.
        effect.Tm.Position = Vector3.Lerp(effect.Tm.Position, (effect.FollowPlace?.Invoke() ?? followed.Position) + Vector3.UnitY * effect.FollowLift, share);
    }

    /// <summary>
    /// Fills the gap with the last entry instead of shifting the rest, so a caller that loops must
    /// go from the back.
    /// </summary>
    void ReturnAt(int index)
    {
        var effect = m_allParticleSystems[index];
        // The order of effects means nothing.
        m_allParticleSystems[index] = m_allParticleSystems[^1];
        m_allParticleSystems.RemoveAt(m_allParticleSystems.Count - 1);
        // A follower that ran out by itself still has its target and would otherwise stay on the
        // second list after its return.
        if (effect.FollowTm != null) m_followParticleSystems.Remove(effect);
        (effect.CameFromPersistentPool ? Binder.PersistentParticleEffectPool : m_dynamicParticleEffectPool)!.ReturnObject(effect, effect.EffectType);
    }

    /// <summary>How the monsters of this run die and what they throw has a pool of its own.</summary>
    void OnGameplayLoadingStarted(ActiveDungeon dungeon)
    {
        // A seamless transition goes on with the table and the pool that are already there, as
        // OnGameplayEnded leaves them alone too.
        if (dungeon.SeamlessTransition) return;

        m_dynamicEffects.Clear();
        foreach (var foe in ExpectedFoes.Of(dungeon))
        {
            if (ConfigCharacters.DeathEffectPerCharacterFamily.TryGetValue(foe.Family, out var death)) m_dynamicEffects[death] = DeathsAtOnce;
            foreach (var type in foe.Shot?.PreloadedVisualEffects ?? []) m_dynamicEffects[type] = ShotsAtOnce;
        }
        // Built only after the table is filled, since the table is what it is given.
        m_dynamicParticleEffectPool = new(new PoolableParticleSystemProvider(App.Binder.DynamicObjectRootTm), 1, m_dynamicEffects, ObjectPoolExpansionMethod.SINGLE);
        // Only at High quality is each type of the run prewarmed during loading.
        if (ConfigDevice.DeviceQuality != DeviceQualityType.High) return;

        foreach (var type in m_dynamicEffects.Keys) m_dynamicParticleEffectPool.Prewarm(type);
    }

    void OnGameplayStarted(ActiveDungeon dungeon)
    {
        RefreshDungeonWeatherEffect(dungeon.Mood.WeatherEffect);
        if (dungeon.PlayerCharacter != null) RefreshCharacterAuraEffects(dungeon.PlayerCharacter);
    }

    void OnGameplayEnded(ActiveDungeon dungeon)
    {
        RefreshDungeonWeatherEffect(EffectType.NONE);
        // Across a seamless transition the playing effects and their pool live on; only the
        // weather is taken away.
        if (dungeon.SeamlessTransition) return;

        // Effects of the run must go back while their pool still exists; persistent ones play on.
        for (var i = m_allParticleSystems.Count - 1; i >= 0; i--)
            if (!m_allParticleSystems[i].CameFromPersistentPool) ReturnAt(i);
        m_dynamicParticleEffectPool?.Destroy();
        m_dynamicParticleEffectPool = null;
        // With the table empty, Take turns to the persistent pool for each type, so the missing
        // run pool is not touched.
        m_dynamicEffects.Clear();
    }
}
