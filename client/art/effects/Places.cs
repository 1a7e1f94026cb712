/*
 * Turns an effect type into a recipe for areas, ground marks and build-ups, mostly by adding up
 * recipes from Parts. Nothing is created while a recipe is put together; the parts come into being
 * when it is run on an effect, from left to right. Whatever needs more than a sum has a method
 * here that runs recipes on the effect at once and then works on the parts they left in it. Some
 * of these also put a component on the root and hand it those parts, so that step has to follow
 * the parts it concerns.
 */
using static GameLogic.EffectType;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>Areas that act on all who stand in them, marks on the ground, and what builds up before a blow.</summary>
static class Places
{
    /// <summary>
    /// Gives null for a type that does not belong here. Order matters in the sums: Tinted colours
    /// only the parts that exist when it runs, so it comes last. Sized holds for the brackets it
    /// follows: in the void bomb it covers the halos and the specks, but not the danger circle,
    /// which keeps its radius of 1.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Telegraph_Ring => Danger(White) + Tinted(Color.Hex("ff341e")),
        Skill_Buildup => Draw(White, rate: 34, radius: 1.3f, life: 0.4f, size: 0.16f).Lifted(0.7f) + Circle(Stamps.Gust, White, 0.9f, 480, 0.9f) + Tinted(Color.Hex("ffd880")),
        WildEncounterReticule => Circle(Stamps.Reticule, White, 1.1f, 45, 1, 0.3f) + Tinted(Color.Hex("00ffff80")),
        GroundTapCircle => Gather(Gold, 0.9f, 0.3f) + Ring(Gold, 0.5f, 0.35f),

        AreaEffect_Campfire => Model(Pieces.Logs, 0.9f) + Flames(Fire, 20, 0.3f, 1, 0.7f) + Sparks(Fire, rate: 5, speed: 2, fall: -2)
            + Halo(Stamps.Soft, Fire, 5, 0.35f, additive: 1, order: -3).Lifted(0.4f),
        AreaEffect_Flag => Model(Pieces.Flag) + Circle(Stamps.Star, Gold, 1.3f, 25, 0.6f) + Beams(Gold, rate: 6, radius: 1),
        AreaEffect_HpBox => Model(Pieces.HealthBox) + Circle(Stamps.Cross, Life, 1, 0, 0.5f) + Signs(Stamps.Cross, Life, rate: 2, size: 0.34f, radius: 0.5f, sway: 0).Lifted(0.6f),
        AreaEffect_Portal => Gate(),
        AreaEffect_FireSpot => Flames(Fire, 46, 1, 0.95f) + Sparks(Fire, rate: 7, speed: 2, fall: -2, radius: 0.8f, from: Emitter.Disc),
        AreaEffect_FireTrail => Flames(Fire, 90, 1, 0.95f, from: Emitter.Line) + Glow(Fire, 22),
        Skill_FireWall => (Flames(Fire, 60, 2.9f, 1.6f, 0.7f, from: Emitter.Ring) + Circle(Stamps.Danger, Fire, 3, 0, 0.6f)
            + Sparks(Fire, rate: 12, speed: 3, fall: -2, radius: 2.9f, from: Emitter.Ring)).Sized(1 / 3f),
        AreaEffect_LightningStorm => Circle(Stamps.Spiral, Storm, 0.95f, 70, 0.45f) + Circle(Stamps.Danger, Storm, 1, 0, 0.5f)
            + Signs(Stamps.Bolt, Storm, rate: 9, size: 0.5f, radius: 0.8f, speed: 0.1f, life: 0.25f).Lifted(0.12f),
        AreaEffect_VoidBomb => (Halo(Stamps.Corona, Hue.Void, 1.3f, 1, 200, 0.1f, 1).Lifted(0.7f) + Halo(Stamps.Dot, Night, 0.7f, 1, additive: 0, order: 2).Lifted(0.7f)
            + Draw(Hue.Void, rate: 30, radius: 1.4f).Lifted(0.7f)).Sized(0.25f) + Circle(Stamps.Danger, Hue.Void, 1, 0, 0.6f),
        AreaEffect_Vacuum => Circle(Stamps.Spiral, Steel, 2.4f, -300, 0.5f) + Draw(Steel, rate: 34, radius: 2.6f, life: 0.6f) + Circle(Stamps.Gust, Steel, 1.2f, -500, 0.8f).Lifted(0.4f),
        AreaEffect_Vortex => Circle(Stamps.Shadow, Night, 2, 0, 1, 0, 0.03f) + Circle(Stamps.Spiral, Hue.Void, 2.6f, -260, 0.95f)
            + Circle(Stamps.Gust, Hue.Void, 1.3f, -420, 0.9f).Lifted(0.15f) + Draw(Hue.Void, rate: 40, radius: 2.7f, life: 0.7f, size: 0.2f),
        AreaEffect_Bane => Bane(),
        AreaEffect_FireTornadoStorm => Shots.Funnel(Fire) + Flames(Fire, 24, 0.5f, 0.5f),
        Effect_Tornado => Shots.Funnel(Storm),
        Effect_TornadoFire => Shots.Funnel(Fire, 0.5f).Sized(1.5f) + Flames(Fire, 16, 0.5f, 0.6f),
        Typhoon_Buildup => Whirl(Water),
        Skill_Whirlwind_Frost => Whirl(Frost),
        Skill_Whirlwind_Shadow => Whirl(Hue.Void),
        Skill_FireballWhirl => Whirl(Fire).Sized(1.8f),
        Skill_VoidBolt => Line(Hue.Void),
        _ => null,
    };

    /// <summary>Blades of air around one who spins.</summary>
    static Recipe Whirl(Hue tone) => effect =>
    {
        // The rings narrow and slow down as they rise: radius 1, 0.78, 0.56, spin 900, 780, 660,
        // height 0.1, 0.26, 0.42.
        for (var ring = 0; ring < 3; ring++) Circle(Stamps.Gust, tone, 1 - ring * 0.22f, 900 - ring * 120, 0.95f, 0.3f).Lifted(0.1f + ring * 0.16f)(effect);
        Orbit(Stamps.Diamond, tone, 6, 0.9f, 620, 0.16f).Lifted(0.3f)(effect);
        // Takes the parts that are in the effect at this moment, so it must stay last; a ring
        // added below it would be left out of the component's list.
        effect.Root.Add<DynamicParticleSystem_RotationOverLifetime>().ParticleSystems.AddRange(effect.Parts);
    };

    /// <summary>An upright gate that leads elsewhere.</summary>
    static Recipe Gate() => effect =>
    {
        // Listed from back to front. Stay has already added the layer when Order is read from the
        // count, so in an empty effect the layers get 1 to 4 and the dark disc lies behind the
        // rest. Flat pictures lie on the ground, so each is turned up by 90 degrees; raised by
        // 1.15, the widest, at 2.3, just reaches down to the floor.
        foreach (var (sprite, tone, size, spin, additive) in new[] { (Stamps.Dot, Night, 1.9f, 0f, 0f), (Stamps.Spiral, Hue.Void, 1.9f, 170f, 0.4f), (Stamps.Gust, Storm, 2.3f, 260f, 0.4f), (Stamps.Ring, Hue.Void, 2.2f, 0f, 0.3f) })
        {
            var layer = Stay(effect, sprite, tone.Main);
            (layer.Transform.LocalEuler, layer.Transform.LocalPosition) = (new(90, 0, 0), new(0, 1.15f, 0));
            (layer.Look, layer.StartSize, layer.Spin, layer.Additive, layer.Order) = (ParticleLook.Flat, size, spin, additive, effect.Parts.Count);
        }
        Draw(Hue.Void, rate: 16, radius: 1.2f, life: 0.6f).Lifted(1.1f)(effect);
        Circle(Stamps.Soft, Hue.Void, 1.4f, 0, 0.7f)(effect);
    };

    /// <summary>Thorns that grow as its strength does.</summary>
    static Recipe Bane() => effect =>
    {
        Circle(Stamps.Splat, Night, 3, 10, 0.55f, 0)(effect);
        Circle(Stamps.Danger, Hue.Void, 3, 0, 0.5f)(effect);
        Spikes(Pieces.Spike(Hue.Void), rate: 7, size: 1.5f, radius: 2.5f, life: 0.9f)(effect);
        // A recipe returns nothing, so its part is picked up as the last in the list. This must
        // come before the next recipe runs, or both fields of the component would get the small
        // spikes.
        var big = effect.Parts[^1];
        Spikes(Pieces.Spike(Gloom), rate: 7, size: 0.8f, radius: 2.8f, life: 0.7f)(effect);
        var bane = effect.Root.Add<DynamicParticleSystem_AreaEffect_Bane>();
        (bane.BigSpikes, bane.SmallSpikes) = (big, effect.Parts[^1]);
    };

    /// <summary>
    /// Light on the floor beneath a trail of fire, spread along a line as the flames are. Order -3
    /// puts it under the circles at -2. At a rate of 22 and a life of 0.5, about 11 patches overlap
    /// at a time.
    /// </summary>
    static Recipe Glow(Hue tone, float rate) => effect =>
    {
        var glow = effect.Add("Glow", Stamps.Soft, rate: rate);
        (glow.Emitter, glow.Look, glow.Life, glow.StartSize, glow.Additive, glow.Order, glow.ColorOverLife) = (Emitter.Line, ParticleLook.Flat, 0.5f, 1.6f, 1, -3, Gradient.Fade(tone.Deep.WithAlpha(0.35f), 0.5f));
    };

    /// <summary>The ground tears along a line.</summary>
    static Recipe Line(Hue tone) => effect =>
    {
        // Made as an object of its own and not with effect.Add, so recipes that go through the
        // effect's parts, such as Tinted, do not reach it.
        new SceneObject("Crack", effect.Root.Transform) { Tag = Tags.Fx }.Add(new Crack { Color = tone.Main, Order = 1 }).Transform.LocalPosition = new(0, 0.05f, 0);
        // A few wide glows and many small shards share one setup. At the most, one flies 3.4 for
        // 0.55 seconds, about 1.9 from the line.
        foreach (var (sprite, count, size) in new[] { (Stamps.Soft, 12, 2.2f), (Stamps.Diamond, 26, 0.4f) })
        {
            var part = effect.Add("Line", sprite, count);
            (part.Emitter, part.ShapeRadius, part.Life, part.StartSize, part.StartSpeed) = (Emitter.Line, 6, (0.25f, 0.55f), (size * 0.5f, size), (0, 3.4f));
            (part.StartRotation, part.SizeOverLife, part.ColorOverLife, part.Additive) = ((0, 360), new(0.3f, 1.1f, 0.9f, 0), tone.Fade, 0.2f);
        }
    };
}
