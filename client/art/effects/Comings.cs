/*
 * Answers an effect type with the recipe that builds it, for arrivals, departures, leaps, smoke
 * and footsteps. Parts appear only when Effects.Make runs the recipe on a fresh Effect and then
 * calls Finish. Recipes joined with + run from left to right on that one Effect and share its
 * Place, Delay and Parts. A call such as Lifted or For binds tighter than +, so it touches just
 * the term before it unless brackets gather several. Flight is the component that moves the parts
 * of Spark while they play.
 */
using static GameLogic.EffectType;
using static View.Blows;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>How someone appears, vanishes, jumps and walks.</summary>
static class Comings
{
    /// <summary>
    /// The mark is how Effects.Find reaches this function, through a delegate from EffectType to
    /// Recipe?, so the signature has to stay as it is. Families are asked in turn and the first
    /// answer that is not null wins; null passes the question on to the next family.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Blink => Gather(Storm, 0.9f, 0.14f) + Impact(Storm, 2.8f, 0.22f, Stamps.Spark).Lifted(0.7f) + Beams(Storm, 16, radius: 0.5f) + Glitter(Storm, 10),
        Teleport => Pillar(Storm) + Ring(Storm, 1.3f) + Beams(Storm, 26, radius: 0.9f, speed: 5) + Glitter(Storm, 14, radius: 1),
        Vanish => Poof(Gloom, 14) + Signs(Stamps.Wisp, Gloom, 4, size: 0.5f),
        Skill_Vanish => Clouds(Gloom, rate: 10, size: 0.5f, speed: 0.4f, radius: 0.5f, from: Emitter.Ring) + Circle(Stamps.Gust, Gloom, 0.9f, 120, 0.8f),
        CharacterRevive => Pillar(Gold) + Beams(Life, 26, radius: 0.9f, speed: 4) + Ring(Life, 1.6f, 0.6f)
            + Signs(Stamps.Feather, White, 9, size: 0.5f, speed: 2, life: 1.2f) + Halo(Stamps.Rays, Gold, 4, 0.6f, 30, order: -3).Lifted(0.8f).For(0.8f),
        Richard_Resurrection => Pillar(Royal) + Signs(Stamps.Heart, Royal, 9, size: 0.5f, speed: 2.4f) + Flames(Royal, 0, 1, 1, 0.8f, count: 14) + Ring(Royal, 2, 0.6f),

        CloneSummon => Rises(Gloom) + Signs(Stamps.Wisp, Hue.Void, 5, size: 0.55f, speed: 2),
        FrozenCloneSummon => Rises(Frost) + Spikes(Pieces.Spike(Frost), 9, 0.9f, 0.8f, from: Emitter.Ring) + Signs(Stamps.Flake, Frost, 5),
        MonkeyKingCloneSummon => Rises(Gold) + Poof(Dust, 8) + Signs(Stamps.Star, Gold, 7, speed: 2.6f),
        CritterSummon => Poof(Dust, 9) + Remains(Stamps.Cracks, Stone.Dark.WithAlpha(0.8f), 0.7f) + Debris(Pieces.Rock(Wood), 6, 0.2f),
        SolarSentrySummon => Pillar(Fire) + Halo(Stamps.Rays, Gold, 3.6f, 0.8f, 60, order: -3).Lifted(0.8f).For(0.6f) + Ring(Gold, 1.4f) + Sparks(Gold, 16),
        Skill_SummonPiranhas => Splash(Water, 20, 0.4f, 7) + Remains(Stamps.Splat, Water.Main.WithAlpha(0.8f), 1.3f) + Ring(Water, 1.5f) + Signs(Stamps.Bubble, Water, 8),
        Skill_BossSplitter => Impact(Goo, 2.8f, 0.3f, Stamps.Splat).Lifted(0.6f) + Splash(Goo, 18, 0.5f, 7) + Ring(Goo, 2),

        PoofArea => Poof(Dust, 12) + Ring(Dust, 1.2f, 0.35f),
        PoofExplosion => Poof(Dust, 18).Sized(1.5f) + Impact(Gold, 2, 0.2f).Lifted(0.6f) + Signs(Stamps.Star, Gold, 5, speed: 2.4f),
        PoofFeathers => Poof(White, 7) + Flutter(Stamps.Feather, Gradient.Of(Gloom.Main, Gloom.Deep), 18, size: 0.6f, speed: 5).Lifted(0.7f),
        Skill_Spark => Spark() + Tinted(Gold.Main),
        Skill_SmokeBomb => Smoke(),
        Skill_Invoke => Ring(White, 1.4f, 0.3f)
            + (Flash(White, 1.8f, 0.22f) + Glitter(White, 7, speed: 2, radius: 0.2f) + Beams(White, 7, radius: 0.2f, speed: 9, size: 0.22f, life: 0.35f)).Lifted(1.5f) + Tinted(Gold.Main),
        SnowSmoke => Clouds(Frost, rate: 9, size: 0.4f, speed: 0.5f, radius: 0.4f, life: 0.8f, from: Emitter.Disc) + Signs(Stamps.Flake, Frost, rate: 4, size: 0.28f, radius: 0.4f),
        VoidSmoke => Fog(),
        SmokeFeet => Clouds(Dust, rate: 16, size: 0.45f, speed: 0.7f, radius: 0.25f, life: 0.45f, from: Emitter.Disc),
        WebFeet => Halo(Stamps.Web, White, 0.9f, 0.9f, additive: 0).For(0.6f),
        Way_Birds => Startled(),
        Way_Embers => Sparks(Fire, 40, speed: 3.4f, size: 0.13f, life: 1.6f, fall: -1.6f, radius: 1.2f) + Glitter(Fire, 10, speed: 2, radius: 1, life: 1.2f, rise: 2),
        Pet_Leap => Ring(Dust, 0.8f, 0.3f) + Clouds(Dust, 8, size: 0.4f, speed: 3.4f, from: Emitter.Ring, life: 0.45f),
        JinxssonPoison => Clouds(Poison, 10, size: 0.7f, life: 1, rise: 1.5f) + Signs(Stamps.Skull, Poison, 2, size: 0.6f) + Signs(Stamps.Bubble, Poison, 5, size: 0.3f),
        _ => null,
    };

    /// <summary>A cloud that hides someone for just long enough.</summary>
    static Recipe Poof(Hue tone, int clouds) => Clouds(tone, clouds, size: 0.95f, speed: 3.2f, radius: 0.4f, life: 0.6f).Lifted(0.4f);

    /// <summary>
    /// For ends the rune circle alone after 0.6 seconds; the gathering light, beams and clouds keep
    /// their own times.
    /// </summary>
    static Recipe Rises(Hue tone) => Gather(tone, 1.1f, 0.2f) + Circle(Stamps.Rune, tone, 1, 90, 0.9f).For(0.6f) + Beams(tone, 18, radius: 0.8f) + Clouds(tone, 8, size: 0.6f, from: Emitter.Ring);

    /// <summary>Light from above that narrows.</summary>
    static Recipe Pillar(Hue tone) => effect =>
    {
        // Two streaks share one place: layer 0 has size 2.6 and fades through the tone, layer 1
        // has size 1.6 and starts white, which gives a bright core in a coloured sheath.
        for (var layer = 0; layer < 2; layer++)
        {
            var light = effect.Add("Pillar", Stamps.Streak, 1);
            // This replaces the position that Add took from Place, so Lifted does not raise a
            // pillar. Sized still does, because it scales the positions of finished children.
            light.Transform.LocalPosition = new(0, 2, 0);
            (light.Look, light.StartSpeed, light.Stretch, light.Life, light.StartSize, light.Additive, light.Order) = (ParticleLook.Stretched, 0.01f, 500, 0.45f, 2.6f - layer, 0.7f, 3);
            (light.SizeOverLife, light.ColorOverLife) = (new(0.7f, 1, 1, 0.8f), layer == 0 ? tone.Fade : Gradient.Of(Color.White, tone.Light, tone.Light.WithAlpha(0)));
        }
    };

    /// <summary>Shoots from its place to the point at 1 along z, however far its length puts that, and leaves a streak that thins out.</summary>
    static Recipe Spark() => effect =>
    {
        // Time of the flight. The parts throw for half as long again, 0.195 seconds, so they are
        // still at work when they arrive.
        const float Seconds = 0.13f;
        foreach (var (name, size, life) in new[] { ("Streak", 0.5f, 0.18f), (Heart, 0.2f, 0.13f) })
        {
            // The tiny rate only steers Add into its lasting branch: with a rate of 0 it would set
            // up a single burst of no particles. What is seen comes from RateOverDistance, as the
            // part moves.
            var streak = effect.Add(name, Stamps.Streak, rate: 0.001f);
            (streak.RateOverDistance, streak.Transform.LocalEuler, streak.Look, streak.StartSpeed, streak.Stretch) = (5, new(90, 0, 0), ParticleLook.Stretched, 1, 0.9f);
            (streak.Life, streak.StartSize, streak.SizeOverLife, streak.Additive) = (life, size, Ramp.Shrink, 0.6f);
        }
        // Wake returns a recipe, run here at once so that its parts are in the list before the
        // loop below goes through it.
        Wake(Stamps.Spark, White, perUnit: 3, size: 0.85f, life: 0.45f, speed: 1.6f, radius: 0.15f, additive: 0.8f, fall: 3)(effect);
        // This takes in whatever the effect holds so far, not just the parts made here.
        // Skill_Spark therefore names Spark() first: a recipe joined before it would be cut short
        // and sent flying too.
        foreach (var part in effect.Parts)
        {
            (part.Loop, part.Duration, part.Closer, part.Order) = (false, Seconds * 1.5f, 1.5f, 4);
            part.Object.Add<Flight>().Seconds = Seconds;
        }
    };

    /// <summary>Knee-high smoke over a wide place: a wall at its rim, and thin within, where whoever fights on stays in sight.</summary>
    static Recipe Smoke() => effect =>
    {
        // The two disc rows put 70 small puffs inside, the ring row 46 larger ones at the rim.
        // Each puff gets between 0.6 of the row's size and all of it, so at the rim 0.156 to 0.26
        // for a place of radius 1.
        foreach (var (count, size, from, radius, tone) in new[] { (44, 0.15f, Emitter.Disc, 0.9f, Steel.Deep), (26, 0.1f, Emitter.Disc, 0.9f, Steel.Main), (46, 0.26f, Emitter.Ring, 0.95f, Steel.Main) })
        {
            // A count makes one burst, so nothing is refilled: the cloud thins because lives
            // differ, from 0.7 to 1.5 seconds.
            var smoke = effect.Add("Smoke", Stamps.Puff, count);
            (smoke.Emitter, smoke.ShapeRadius, smoke.Life, smoke.StartSpeed, smoke.Drag, smoke.StartSize) = (from, radius, (0.7f, 1.5f), (0.02f, 0.2f), 3, (size * 0.6f, size));
            (smoke.SizeOverLife, smoke.ColorOverLife) = (new(0.5f, 1, 1, 1, 0.9f, 0), Gradient.Of(tone, tone, Color.Lerp(tone, Gloom.Main, 0.5f)));
        }
        Remains(Stamps.Shadow, Steel.Main.WithAlpha(0.8f), 1.15f, 1.2f)(effect);
        Ring(Gloom, 1, 0.4f)(effect);
    };

    static Recipe Startled() => effect =>
    {
        // One burst of seven. Pull lifts them ever faster, whichever way the dome first sent them.
        var birds = effect.Add("Birds", Stamps.Bird, 7);
        (birds.Emitter, birds.ShapeRadius, birds.Life, birds.StartSpeed, birds.StartSize, birds.Pull) = (Emitter.Dome, 0.8f, (1.2f, 1.8f), (1.5f, 3.6f), (0.4f, 0.65f), new(0, 3.4f, 0));
        // Their wings beat.
        (birds.SizeOverLife, birds.StartRotation, birds.Wander, birds.StartColors) = (new(0.4f, 1, 0.6f, 1, 0.6f, 1, 0.6f, 1, 0.6f, 0.9f), (-24, 24), 1.2f, Gradient.Of(Gloom.Deep, Gloom.Dark));
        // Full strength for 70 percent of a life, then out: a bird that lives 1.5 seconds starts
        // to fade at 1.05.
        birds.ColorOverLife = new((0, Color.White), (0.7f, Color.White), (1, Color.White.WithAlpha(0)));
    };

    /// <summary>What clings to one who is not quite real; it can be told another colour.</summary>
    static Recipe Fog() => effect =>
    {
        // A rate instead of a count keeps it coming. At 12 a second and lives of 0.5 to 0.9
        // seconds, some 6 to 11 puffs hang there at a time.
        var fog = effect.Add("Fog", Stamps.Puff, rate: 12);
        (fog.Emitter, fog.ShapeRadius, fog.Life, fog.StartSpeed, fog.StartSize, fog.Pull) = (Emitter.Ring, 0.4f, (0.5f, 0.9f), (0, 0.3f), (0.25f, 0.5f), new(0, 1.4f, 0));
        (fog.SizeOverLife, fog.ColorOverLife) = (Ramp.Pop, Gradient.Of(White.Main, White.Deep));
        // The tint sits in a material made for this effect, while the particles keep to the pale
        // greys of Hue.White.
        fog.SharedMaterial = new(Shader.Plain, "Fog") { Color = Hue.Void.Deep };
        effect.Root.Add<DynamicParticleSystem_CloneSmoke>().FogRenderer = fog;
    };
}

/// <summary>Flies to the point at 1 along z as soon as it is there.</summary>
sealed class Flight : Component
{
    float m_time;

    public float Seconds { get; set; }

    /// <summary>
    /// Starts over whenever it is enabled, so an effect that is used again does not begin at its
    /// goal.
    /// </summary>
    protected override void OnEnable() => (m_time, Transform.LocalPosition) = (0, default);

    protected override void OnFrame()
    {
        m_time += Time.Step;
        // The cap at 1 holds it at the goal: with Seconds at 0.13 it is halfway after 0.065 and
        // stays at 1 from 0.13 on. Seconds has to be set before the first frame, since it divides
        // here. The position is local, so the parent's scale along z decides the real distance.
        Transform.LocalPosition = Vector3.UnitZ * MathF.Min(1, m_time / Seconds);
    }
}
