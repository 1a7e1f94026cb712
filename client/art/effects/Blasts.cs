/*
 * Builds the effects of explosions, novas, roars, slams and lightning, which burst outward or are
 * sucked in. Find picks the recipe by effect type and joins parts from Parts, Blows and the
 * helpers below. Blast, Freeze, Venom, Collapse and Nova are drawn for a reach of about 1; where
 * an effect has to reach further, Sized enlarges the finished recipe, as with the 2.5 of
 * Skill_Blast. A change inside such a helper therefore shows enlarged wherever Sized follows.
 */
using static GameLogic.EffectType;
using static View.Blows;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>Explosions, novas and slams: the ground's ring tells how far they reach.</summary>
static class Blasts
{
    /// <summary>
    /// Brackets decide what Sized and After act on. Skill_Blast enlarges its blast together with
    /// the debris, but Skill_Frostfall enlarges the crater alone and gives its spikes their full
    /// measures. After works likewise: Skill_Roar sends three shouts at 0, 0.1 and 0.2, and
    /// Collapse holds back its whole outward half by 0.12, so that the pull inward is seen first.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        FireExplosion => Blast(Fire),
        FrostExplosion => Freeze().Sized(2.5f),
        PoisonExplosion => Venom(),
        Skill_Blast => (Blast(Fire) + Debris(Pieces.Rock(Stone), 7, 0.12f, 3)).Sized(2.5f),
        Skill_Blast_Frost => (Blast(Frost) + Debris(Pieces.Crystal(Frost), 9, 0.2f, 3)).Sized(2.5f),
        Skill_Blast_Void => (Blast(Hue.Void) + Signs(Stamps.Wisp, Hue.Void, 5, size: 0.32f, radius: 0.5f)).Sized(2.5f),

        Skill_BlazingNova => Nova(Fire) + Wall(Fire, Stamps.Flame, 44, 0.3f) + Wall(Fire, Stamps.Puff, 24, 0.22f) + Remains(Stamps.Soft, Fire.Dark.WithAlpha(0.7f), 0.9f),
        Skill_DeepSeaNova => Nova(Water) + Wall(Water, Stamps.Puff, 26) + Splash(Water, 22, 0.14f, 3) + Remains(Stamps.Splat, Water.Deep.WithAlpha(0.5f), 0.9f),
        Skill_TorchForm_UpgradePulse => Ring(Fire, 1, 0.35f) + Wall(Fire, Stamps.Flame, 18, 0.2f),
        Skill_Inferno => Nova(Fire) + Wall(Fire, Stamps.Flame, 40, 0.17f) + Wall(Fire, Stamps.Puff, 26, 0.13f) + Flames(Fire, 0, 0.95f, 0.2f, 0.8f, count: 50)
            + Remains(Stamps.Splat, Fire.Dark.WithAlpha(0.5f), 0.85f),
        Skill_Roar => Shout(Gold) + Shout(Gold).After(0.1f) + Shout(Fire).After(0.2f),
        Skill_Hype => Shout(Life).Sized(2) + Signs(Stamps.Chevron, Life, rate: 5, size: 0.4f, radius: 0.5f),

        Skill_GroundSlam => Crater(Stone, 1, 0).Sized(4) + Debris(Pieces.Rock(Stone), 14, 0.5f, 8, 1.2f, 2, 30) + Spikes(Pieces.Spike(Stone), 11, 1.3f, 3.4f, 0.7f, from: Emitter.Ring),
        Skill_Slam_Pet => Crater(Dust, 1.8f),
        Skill_Leap => Crater(Gold, 1, 0).Sized(3) + Debris(Pieces.Rock(Stone), 10, 0.36f, 7, 1, 1.5f, 30) + Sparks(Gold, 16, speed: 9).Lifted(0.3f),
        Skill_Frostfall => Crater(Frost, 1, 0).Sized(4) + Spikes(Pieces.Spike(Frost), 18, 1.7f, 3, 1, from: Emitter.Disc) + Flash(Frost, 6) + Glitter(Frost, 20, radius: 3, size: 0.7f, life: 1),
        Skill_Taunt => Gather(Blood, 5, 0.3f) + Impact(Blood, 2.2f).Lifted(1.4f) + Draw(Blood, 34, 0, 5, 0.35f, 0.5f, 0, Stamps.Star),
        Skill_Taunt_Blast => Crater(Blood, 2.6f) + Shout(Blood).Sized(3),

        Skill_Implosion => Circle(Stamps.Spiral, Hue.Void, 1, -420) + Circle(Stamps.Shadow, Night, 0.5f, 0, 1, 0) + Draw(Hue.Void, rate: 60, radius: 1, life: 0.4f, size: 0.07f),
        Skill_Implosion_Blast or VoidExplosion => Collapse(),
        AreaEffect_Vortex_Blast => Collapse().Sized(3),

        Skill_Lightning => Strike() + Sparks(Storm, 16, speed: 8) + Remains(Stamps.Cracks, Storm.Dark.WithAlpha(0.8f), 1) + Wave(Storm, 1.6f, 0.3f),
        Skill_Lightning_Secondary => Signs(Stamps.Bolt, Storm, rate: 16, size: 0.7f, radius: 0.5f, speed: 0.3f, life: 0.16f, sway: 70).Lifted(0.7f) + Sparks(Storm, rate: 24, speed: 4).Lifted(0.7f),

        Projectile_FireBomb_Hit => Blast(Fire) + Flames(Fire, 0, 0.8f, 0.4f, 1, count: 14),
        Projectile_SiegeBomb_Hit1 => Blast(Fire).Sized(1.7f),
        Projectile_SiegeBomb_Hit2 => (Blast(Gold) + Signs(Stamps.Star, Gold, 5, size: 0.3f, speed: 2)).Sized(1.7f),
        Projectile_SiegeBomb_Hit3 => (Blast(Royal) + Debris(Pieces.Rock(Stone), 7, 0.16f, 4)).Sized(1.7f),
        _ => null,
    };

    /// <summary>A moment of light, a star, clouds that burn down, and soot. The clouds run outward, so that whoever stands in the middle is soon seen again.</summary>
    internal static Recipe Blast(Hue tone) =>
        Flash(tone, 3.2f, 0.25f).Lifted(0.3f) + Impact(tone, 1.2f, 0.15f).Lifted(0.3f) + Wave(tone, 1, 0.4f)
        + Clouds(tone, 18, size: 0.44f, speed: 3.4f, radius: 0.3f, life: 0.55f, from: Emitter.Ring).Lifted(0.1f) + Clouds(tone, 5, size: 0.5f, speed: 2.4f, life: 0.42f).Lifted(0.2f)
        + Sparks(tone, 14, speed: 6, size: 0.06f).Lifted(0.3f) + Remains(Stamps.Splat, tone.Dark.WithAlpha(0.6f), 0.75f, 1.1f);

    /// <summary>
    /// Lifted concerns the flash alone; ring, flake, spikes and clouds start at the ground. The
    /// clouds leave from a ring and not from the middle, which keeps the spikes in sight.
    /// </summary>
    static Recipe Freeze() =>
        Flash(Frost, 3, 0.25f).Lifted(0.2f) + Ring(Frost, 1, 0.4f) + Remains(Stamps.Flake, Frost.Light.WithAlpha(0.8f), 0.95f, 1.2f)
        + Spikes(Pieces.Spike(Frost), 13, 0.6f, 0.8f, 0.9f) + Glitter(Frost, 14, size: 0.25f, radius: 0.8f, life: 0.9f) + Clouds(Frost, 8, size: 0.4f, speed: 3, from: Emitter.Ring);

    /// <summary>
    /// Nine bubbles rise from anywhere within 0.7, but the one skull has a radius of 0 and so comes
    /// up from the very middle.
    /// </summary>
    static Recipe Venom() =>
        Impact(Poison, 1.7f, 0.2f, Stamps.Splat).Lifted(0.2f) + Wave(Poison, 1, 0.45f) + Remains(Stamps.Splat, Poison.Deep.WithAlpha(0.75f), 0.95f, 1.6f)
        + Clouds(Poison, 14, size: 0.6f, speed: 3, life: 1, rise: 1.2f) + Signs(Stamps.Bubble, Poison, 9, size: 0.26f, radius: 0.7f, speed: 1) + Signs(Stamps.Skull, Poison, 1, size: 0.6f, radius: 0, speed: 1.2f);

    /// <summary>All is drawn to one point, and thrown out again.</summary>
    static Recipe Collapse() =>
        Gather(Hue.Void, 1, 0.14f) + Remains(Stamps.Shadow, Gloom.Dark.WithAlpha(0.85f), 0.8f, 0.8f) + Draw(Hue.Void, 20, 0, 1, 0.14f, 0.12f)
        + (Flash(Hue.Void, 2.4f).Lifted(0.3f) + Impact(Hue.Void, 1, 0.2f).Lifted(0.3f) + Ring(Hue.Void, 1, 0.4f)
            + Clouds(Gloom, 14, size: 0.34f, speed: 3.4f, from: Emitter.Ring) + Sparks(Hue.Void, 16, speed: 5, size: 0.07f, fall: 0)).After(0.12f);

    /// <summary>
    /// The common core of the novas. The wave runs to the full reach of 1 and the ring stops at
    /// 0.8, so that two edges are seen; the callers add walls and what remains on the ground.
    /// </summary>
    static Recipe Nova(Hue tone) => Flash(tone, 1.5f, 0.25f, 0.6f) + Wave(tone, 1, 0.45f) + Ring(tone, 0.8f, 0.35f);

    /// <summary>A wall that runs outward to the rim.</summary>
    static Recipe Wall(Hue tone, Sprite sprite, int count, float size = 0.28f) => effect =>
    {
        // Speed, life and drag belong together. Undragged, the fastest piece would run 3.8 * 0.55
        // from its start at 0.15 and end near 2.24, far beyond a rim of 1; the drag brakes it on
        // the way. The size is spread around the argument: 0.3 gives 0.21 to 0.36.
        var wall = effect.Add("Wall", sprite, count);
        (wall.Emitter, wall.ShapeRadius, wall.Life, wall.StartSpeed, wall.Drag) = (Emitter.Ring, 0.15f, (0.4f, 0.55f), (3.4f, 3.8f), 3.6f);
        (wall.Look, wall.StartSize, wall.SizeOverLife) = (ParticleLook.Upright, (size * 0.7f, size * 1.2f), new(0.4f, 1, 1.2f, 0.8f, 0));
        // No fading is needed here, because the size curve ends at 0 and the pieces shrink away.
        wall.ColorOverLife = Gradient.Of(tone.Light, tone.Main, tone.Main, tone.Deep);
    };

    /// <summary>A voice that one can see.</summary>
    static Recipe Shout(Hue tone) => effect =>
    {
        // One flat ring that grows from a tenth of its size to the whole, 0.2 to 2, and goes along
        // with whoever shouts. Skill_Hype's Sized(2) makes that 0.4 to 4.
        var shout = effect.Add("Shout", Stamps.Ring, 1);
        (shout.Look, shout.MovesWithObject, shout.Life, shout.StartSize, shout.SizeOverLife, shout.Additive) = (ParticleLook.Flat, true, 0.5f, 2, new(0.1f, 0.6f, 1), 0.4f);
        // The ring is at its largest when its life ends, so the colour has to fade to nothing, or
        // it would vanish with a jerk.
        shout.ColorOverLife = Gradient.Of(tone.Light, tone.Main.WithAlpha(0.8f), tone.Main.WithAlpha(0));
    };

    /// <summary>A bolt from the sky, as high as the picture, and a second one beside it.</summary>
    static Recipe Strike() => effect =>
    {
        // A blue bolt with a white one over it: sizes 7.84 and 7, orders 3 and 4. The difference
        // in size shows as a blue edge.
        foreach (var (layer, color, width) in new[] { (0, Storm.Deep, 1.12f), (1, Color.White, 1f) })
        {
            var bolt = effect.Add("Strike", Stamps.Strike, 2);
            // A picture of size 7 centred at 3.3 reaches from about 6.8 down to -0.2, so its foot
            // touches the ground. Change the height and the size together.
            bolt.Transform.LocalPosition = new(0, 3.3f, 0);
            (bolt.Look, bolt.Life, bolt.StartSize, bolt.StartRotation, bolt.Order) = (ParticleLook.Upright, (0.1f, 0.24f), 7 * width, (-4, 4), 3 + layer);
            (bolt.SizeOverLife, bolt.ColorOverLife) = (new(1, 1, 0.96f), new((0, color), (0.6f, color), (1, color.WithAlpha(0))));
        }
        // Stands outside the loop, so there is one flash for both layers.
        Flash(Storm, 5, 0.2f)(effect);
    };
}
