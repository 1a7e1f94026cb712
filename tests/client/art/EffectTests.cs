/// <summary>
/// Plays the particle effects in steps of a thirtieth of a second and looks at the particles
/// themselves, without drawing a picture. One test runs every effect type together, first to see
/// each appear and then to see each end. The other changes one pooled effect in several ways, gives
/// it back and checks that the pool lends it out with nothing left of those changes.
/// </summary>
public sealed class EffectTests
{
    const float Frame = 1 / 30f;

    /// <summary>Every effect has a recipe, shows something within a second, and leaves nothing behind when it is over.</summary>
    [Fact]
    public void Every_effect_shows_and_ends()
    {
        var types = Enum.GetValues<EffectType>().Where(type => type != EffectType.NONE).ToList();
        var placeholders = types.Where(type => Effects.Find(type) == null).ToList();
        Assert.True(placeholders.Count == 0, $"{placeholders.Count} effects are still placeholders: {string.Join(", ", placeholders)}");

        var effects = types.ConvertAll(type => Resources.Instantiate(AssetUtil.GetPath(type)).Get<PoolableParticleSystem>()!);
        foreach (var effect in effects) effect.ParticleSystem.Play();
        var unseen = effects.ToHashSet();
        for (var time = 0f; time < 1; time += Frame)
        {
            // All effects travel 0.2 per step, about six units in the second, so those that show
            // only in motion get their chance too.
            foreach (var effect in effects) effect.Tm.Position += new Vector3(0, 0, 0.2f);
            Host.Step(Frame);
            // One visible frame is enough, as an effect that was seen once is not looked at again.
            unseen.RemoveWhere(IsSeen);
        }
        Assert.True(unseen.Count == 0, $"These draw nothing: {string.Join(", ", unseen.Select(effect => effect.Object.Name))}");

        // Only looping effects are told to stop; the others have four seconds to end by
        // themselves.
        foreach (var effect in effects.Where(effect => effect.OriginalLoopable)) effect.StopAndFadeOut();
        for (var time = 0f; time < 4; time += Frame) Host.Step(Frame);
        var endless = effects.Where(effect => effect.IsAlive() && effect.LineRenderer == null);
        Assert.True(!endless.Any(), $"These never end: {string.Join(", ", endless.Select(effect => effect.Object.Name))}");
    }

    static bool IsSeen(PoolableParticleSystem effect)
    {
        // A line or a mesh counts as seen just by being there. Particles need some size and
        // opacity: a size of 0.5 at 0.03 of its scale gives 0.015, which is too small.
        if (effect.LineRenderer != null || effect.Object.GetInChildren<MeshRenderer>() != null) return true;
        foreach (var part in effect.Object.GetAllInChildren<ParticleSystem>())
            foreach (var particle in part.Particles)
                if (particle.Size * part.SizeOverLife.At(particle.Age / particle.Life) > 0.02f && particle.Color.A > 0.02f) return true;
        return false;
    }

    [Fact]
    public void An_effect_is_as_new_when_its_pool_lends_it_again()
    {
        // The pool starts with one object, so the second loan should return the very same effect.
        var pool = new TypedObjectPool<PoolableParticleSystem, EffectType>(new PoolableParticleSystemProvider(new SceneObject("Pool").Transform), 1, null, ObjectPoolExpansionMethod.SINGLE);
        var first = Play(pool.GetObject(EffectType.Telegraph_Ring));
        var part = first.Object.GetAllInChildren<ParticleSystem>()[1];
        var (color, size) = (part.StartColor, first.Tm.LocalScale);
        first.SetMultipliedStartSize(2);
        first.SetMultipliedStartSize(3);
        // The factor applies to the size at the start and does not pile up: 2 and then 3 give
        // three times the size, not six.
        Assert.Equal(size * 3, first.Tm.LocalScale);
        first.SetDynamicParameters(Color.Black);
        first.SetMultipliedEmissionRate(5, true);
        Host.Step(Frame);
        Assert.Equal(Color.Black, part.Particles[0].Color);

        first.StopAndFadeOut();
        for (var time = 0f; time < 1; time += Frame) Host.Step(Frame);
        Assert.False(first.IsAlive());
        pool.ReturnObject(first, EffectType.Telegraph_Ring);

        var again = Play(pool.GetObject(EffectType.Telegraph_Ring));
        Assert.Same(first, again);
        Host.Step(Frame);
        Assert.Equal((color, size, 1f, false), (part.Particles[0].Color, again.Tm.LocalScale, part.RateMultiplier, again.IsFadingOut()));
    }

    static PoolableParticleSystem Play(PoolableParticleSystem effect)
    {
        // Switched on before playing, since a pooled effect may be inactive.
        effect.Object.ActiveSelf = true;
        effect.ParticleSystem.Play();
        return effect;
    }
}
