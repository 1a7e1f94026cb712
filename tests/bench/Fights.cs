/*
 * Measures effects in two ways: 60 that play at once while the host steps, and the making of those
 * that the lasting pools hold at the start. Effects gives each effect an Again component, which
 * keeps the number of playing effects up for as long as the action is repeated.
 */
namespace Bench;

/// <summary>What the effects of a hard fight cost.</summary>
static class Fights
{
    static readonly EffectType[] s_fight =
    [
        EffectType.OnWeaponHit, EffectType.OnWeaponHit, EffectType.Death_GobboFire, EffectType.Death_Goo, EffectType.Projectile_Fireball, EffectType.Projectile_Fireball_Hit,
        EffectType.Skill_Blast, EffectType.GoldExplosion, EffectType.Debuff_Burn, EffectType.Telegraph_Ring, EffectType.Aura_Ice, EffectType.Skill_BlazingNova,
    ];

    [Measure("A frame with 60 effects, begun anew as they end", Unit.Milliseconds, atMost: 0.5)]
    static Action Effects()
    {
        SDL.SDL3.SDL_setenv_unsafe("GALLIUM_NOOP", "1", 1);
        if (!Window.IsOpen) Window.Open("Bench", 540, 960, offscreen: true);
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new(0, 22, -18);
        camera.Transform.LookAt(default);
        for (var i = 0; i < 60; i++)
        {
            // Twelve entries for 60 effects, so each comes five times, and OnWeaponHit, which is
            // listed twice, ten times.
            var effect = Resources.Instantiate(AssetUtil.GetPath(s_fight[i % s_fight.Length])).Get<PoolableParticleSystem>()!;
            effect.Tm.Position = new(i % 10 - 4.5f, 0, i / 10 * 1.5f - 4);
            effect.Object.Add<Again>().Effect = effect;
        }
        return () => Host.Step();
    }

    /// <summary>Each is made once for the pools that last.</summary>
    [Measure("The effects of the start, made", Unit.Milliseconds, atMost: 10, MayAllocate = true)]
    static Action Start() => () =>
    {
        // Each one is destroyed before the next is made, so that nothing piles up from one call to
        // the next.
        foreach (var (type, count) in ConfigObjectPools.PERSISTENT_PARTICLE_EFFECTS)
            for (var i = 0; i < count; i++) Resources.Instantiate(AssetUtil.GetPath(type)).DestroyNow();
    };

    sealed class Again : Component
    {
        public PoolableParticleSystem Effect = null!;

        protected override void OnFrame()
        {
            // Without this the effects would run out, and later frames would measure an emptier
            // scene.
            if (!Effect.IsAlive()) Effect.ParticleSystem.Play();
        }
    }
}
