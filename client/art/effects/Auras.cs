/*
 * Builds the effects that stay on or around a character: auras, debuffs, boosts, shields and
 * healing. Find picks a recipe by effect type, and a recipe is a delegate that adds particle
 * systems to the Effect it is given. Recipes joined with + run from left to right on the same
 * effect, while Lifted, Sized or InFront change the recipe they are called on. The helpers below
 * Find hold shapes that several effects share, or that need particle fields set by hand. Net, Pool
 * and Rate also hang a component on the effect's root.
 */
using static GameLogic.EffectType;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>
/// What surrounds someone for a while. Areas are a circle on the ground with a picture of their own and few signs above;
/// sets of armour go around the hero's feet, so that the hero stays in sight.
/// </summary>
static class Auras
{
    /// <summary>
    /// A call such as Lifted binds tighter than +, so it reaches just the part before it.
    /// Debuff_Poison needs its brackets for that reason: InFront holds for both streams of beads,
    /// but not for the splat on the ground. A type that is not listed gives null.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Aura_Burn => Edge(Fire) + Rim(Stamps.Flame, Fire, 24, 0.4f) + Flames(Fire, 14, 0.95f, 0.24f, from: Emitter.Ring),
        Aura_Ice => Edge(Frost) + Rim(Stamps.Diamond, Frost, 26, 0.3f, 0) + Rim(Stamps.Diamond, Storm, 15, 0.42f, 0) + Signs(Stamps.Flake, Frost, rate: 6, size: 0.14f, radius: 0.9f, speed: 0.4f),
        Aura_Poison => Edge(Poison) + Rim(Stamps.Bead, Poison, 30, 0.17f, 8, 0.2f) + Signs(Stamps.Bead, Poison, rate: 12, size: 0.13f, radius: 0.95f, speed: 0.35f, from: Emitter.Ring),
        Aura_Charm => Edge(Love, 0.5f) + Rim(Stamps.Heart, Love, 16, 0.14f) + Signs(Stamps.Heart, Love, rate: 5, size: 0.16f, radius: 0.9f, speed: 0.4f),
        Aura_Harvest => Edge(Blood) + Rim(Stamps.Claws, Blood, 16, 0.34f, -24) + Draw(Blood, rate: 12, radius: 0.95f, life: 0.9f, size: 0.09f, sprite: Stamps.Drop),
        Aura_HealReduction => Edge(Blood) + Rim(Stamps.Skull, Blood, 16, 0.28f) + Signs(Stamps.Skull, Blood, rate: 3, size: 0.18f, radius: 0.85f, speed: 0.35f),
        Aura_DamageBonus => Edge(Gold, 0.5f) + Rim(Stamps.Star, Gold, 16, 0.14f) + Signs(Stamps.Chevron, Gold, rate: 5, size: 0.1f, radius: 0.85f, speed: 0.5f, sway: 0),
        Aura_Protection => Dome(White) + Tinted(Color.White.WithAlpha(0.08f)),
        Aura_Burn_Boss => Flames(Fire, 26, 1.1f, 1, from: Emitter.Ring) + Circle(Stamps.Corona, Fire, 1.4f, 50, 0.6f) + Sparks(Fire, rate: 10, speed: 3, fall: -1, radius: 1),

        Aura_Pyro => Feet(Stamps.Flame, Fire, 7, 0.46f) + Sparks(Fire, rate: 8, speed: 2, fall: -2, radius: 0.6f),
        Aura_Ignito => Feet(Stamps.Corona, Fire, 4, 0.4f) + Circle(Stamps.Corona, Gold, 0.8f, 70, 0.5f),
        Aura_Grillmaster => Clouds(Dust, rate: 5, size: 0.4f, speed: 0.3f, radius: 0.6f, life: 1, rise: 2, from: Emitter.Ring) + Feet(Stamps.Flame, Royal, 6, 0.32f),
        Aura_Boreal => Circle(Stamps.Gust, Frost, 0.95f, -150, 0.9f) + Circle(Stamps.Gust, Frost, 0.7f, 190, 0.6f).Lifted(0.25f) + Glitter(Frost, rate: 8, size: 0.4f),
        Aura_Tundra => Feet(Stamps.Diamond, Frost, 7, 0.36f) + Circle(Stamps.Flake, Frost, 0.8f, 30, 0.5f),
        Aura_Thorns => Feet(Stamps.Leaf, Life, 8, 0.4f) + Circle(Stamps.Burst, Life, 0.85f, 25, 0.45f),
        Aura_Ironclad => Feet(Stamps.Crest, Steel, 4, 0.5f),
        Aura_Dragonscale => Feet(Stamps.Drop, Fire, 7, 0.36f) + Feet(Stamps.Drop, Gold, 5, 0.26f, -100).Lifted(0.3f),
        Aura_Vindicator => Feet(Stamps.Star, Gold, 5, 0.38f),
        Aura_Vindicator2 => Beams(Gold, rate: 16, radius: 0.8f, from: Emitter.Ring) + Circle(Stamps.Rays, Gold, 1.3f, 40, 0.6f, 0.6f),
        Aura_Chaos => Feet(Stamps.Spark, Love, 4, 0.7f) + Feet(Stamps.Spark, Frost, 4, 0.7f, -130) + Feet(Stamps.Wisp, Hue.Void, 3, 0.45f, 90),
        Aura_Leviathan => Feet(Stamps.Drop, Water, 6, 0.34f) + Circle(Stamps.Gust, Water, 0.95f, 190, 0.8f),

        Debuff_Burn => Torch(Fire, 0, 1.05f, 1) + Torch(Fire, 0.45f, 0.6f, 0.75f) + Torch(Fire, -0.45f, 0.6f, 0.75f) + Sparks(Fire, rate: 6, speed: 2, fall: -2).Lifted(0.8f).InFront(),
        Debuff_Ice => Rim(Stamps.Diamond, Frost, 9, 1.15f, 0, 0.36f).Sized(0.62f) + Circle(Stamps.Flake, Frost, 0.9f, 0, 0.9f, additive: 0.2f) + Glitter(Frost, rate: 6, radius: 0.5f),
        Debuff_Ice_Hero => Block(0, 1) + Block(-0.62f, 0.75f) + Block(0.62f, 0.75f) + Glitter(Frost, rate: 6, radius: 0.5f),
        Debuff_Poison => (Signs(Stamps.Bead, Poison, rate: 3, size: 0.55f, radius: 0.55f, speed: 1.4f, life: 1.1f).Lifted(0.7f)
            + Signs(Stamps.Bead, Poison, rate: 4, size: 0.24f, radius: 0.6f, speed: 1.9f).Lifted(0.6f)).InFront() + Circle(Stamps.Splat, Poison, 0.75f, 0, 0.7f, additive: 0),
        Debuff_Bleed => Wound() + Circle(Stamps.Splat, Blood, 0.6f, 0, 0.8f, additive: 0),
        Debuff_Web => Net(),
        Debuff_FrozenPool => Pool(),
        Debuff_Blackguard => Feet(Stamps.Skull, Gloom, 3, 0.42f) + Clouds(Gloom, rate: 7, size: 0.4f, speed: 0.4f, from: Emitter.Ring, radius: 0.5f),
        Debuff_AuraOfLight => Circle(Stamps.Rays, Gold, 1.2f, 24, 0.7f, 0.6f) + Beams(Gold, rate: 4, radius: 0.6f),
        Stun => Orbit(Stamps.Star, Gold, 4, 0.5f, 260, 0.36f, 0).Lifted(1.7f),
        Charmed => Signs(Stamps.Heart, Love, rate: 4, size: 0.5f, radius: 0.3f, speed: 1).Lifted(1) + Circle(Stamps.Heart, Love, 0.6f, 0, 0.5f),

        Boost_Morale => Signs(Stamps.Chevron, Gold, rate: 5, size: 0.5f, radius: 0.5f, speed: 1.8f, sway: 0) + Circle(Stamps.Star, Gold, 0.75f, 60, 0.5f),
        Boost_Shield => Bubble(Gold) + Orbit(Stamps.Crest, Gold, 3, 0.95f, 150, 0.42f).Lifted(0.8f),
        Boost_Shield_Dynamic => Bubble(Steel) + Orbit(Stamps.Crest, Steel, 3, 0.95f, 150, 0.42f).Lifted(0.8f),
        Skill_Shield => Bubble(Frost) + Orbit(Stamps.Diamond, Frost, 6, 1.05f, 160, 0.34f).Lifted(0.8f),
        Skill_BossDefender => Bubble(Royal).Sized(1.5f) + Orbit(Stamps.Crest, Royal, 4, 1, 110, 0.5f).Lifted(0.7f),
        Skill_Lifedrinker => Feet(Stamps.Heart, Blood, 4, 0.34f) + Draw(Blood, rate: 10, radius: 1.1f, sprite: Stamps.Drop, size: 0.24f).Lifted(0.7f),
        Skill_Lift => Beams(Frost, rate: 16, radius: 0.6f) + Circle(Stamps.Gust, Frost, 0.9f, 300, 0.8f) + Signs(Stamps.Feather, White, rate: 4, size: 0.3f),
        Effect_Boosts => Feet(Stamps.Spark, Gold, 6, 0.6f) + Signs(Stamps.Chevron, Gold, rate: 3, size: 0.34f, radius: 0.6f, speed: 1.5f, sway: 0),
        GenericGlow => Halo(Stamps.Soft, Gold, 3.2f, 0.4f, additive: 1, order: -3).Lifted(0.8f) + Glitter(Gold, rate: 8, radius: 0.7f).Lifted(0.6f),

        HpGain => Rate(Signs(Stamps.Cross, Life, rate: 6, size: 0.5f, radius: 0.55f, speed: 1.6f, sway: 0)) + Circle(Stamps.Soft, Life, 0.9f, 0, 0.5f),
        HpGainSingle => (Signs(Stamps.Cross, Life, 1, size: 0.6f, radius: 0, speed: 1.2f, sway: 0) + Glitter(Life, 5, radius: 0.4f)).Lifted(0.8f),
        ManaRegain => Rate(Signs(Stamps.Drop, Frost, rate: 7, size: 0.46f, radius: 0.55f, speed: 1.6f, sway: 0)) + Circle(Stamps.Soft, Frost, 0.9f, 0, 0.5f),
        Skill_Heal => Circle(Stamps.Rune, Life, 1, 60, 0.8f).For(1) + Beams(Life, 18, radius: 0.8f) + Signs(Stamps.Cross, Life, 7, size: 0.45f, speed: 1.8f, sway: 0),
        Skill_HealingSpray => Sparks(Life, 34, speed: 14, size: 0.2f, fall: 1, from: Emitter.Cone, radius: 0.8f).Ahead().Lifted(0.6f)
            + Signs(Stamps.Cross, Life, 12, size: 0.55f, radius: 1, speed: 8, life: 0.7f, sway: 0).Ahead().Lifted(0.7f) + Clouds(Life, 8, size: 0.5f).Lifted(0.4f, 0.5f),
        _ => null,
    };

    /// <summary>Where an area ends; its middle stays clear. Those that a hero wears all the time are fainter.</summary>
    static Recipe Edge(Hue tone, float power = 1) => Circle(Stamps.Wave, tone, 1, 0, 0.6f * power) + Circle(Stamps.Ring, tone, 1.02f, 0, 0.9f * power);

    /// <summary>Ice behind somebody, who stays in sight.</summary>
    static Recipe Block(float aside, float size) => effect =>
    {
        // Size and tilt follow from the two arguments, so that the side pieces lean and stand
        // lower. Block(-0.62f, 0.75f) gives a start size of 1.125, a rotation of 14.88 and a
        // height of 0.45; Block(0, 1) gives 1.5, no rotation and 0.6. The order of -3 goes with
        // the shift along x: both put the ice at the back.
        var ice = Stay(effect, Stamps.Diamond, Frost.Main);
        (ice.Look, ice.StartSize, ice.StartRotation, ice.Order) = (ParticleLook.Upright, size * 1.5f, aside * -24, -3);
        // The camera looks along x.
        ice.Transform.LocalPosition += new System.Numerics.Vector3(0.6f, size * 0.6f, aside);
    };

    /// <summary>A cut across the chest, and drops that spring from it in arcs.</summary>
    static Recipe Wound() => effect =>
    {
        // The dark streak is larger than the bright one, 1.5 against 1.15, which leaves a dark
        // edge around the cut. Both take the same place, angle and order, so a change to one of
        // these has to hold for both.
        foreach (var (color, size) in new[] { (Blood.Dark, 1.5f), (Blood.Main, 1.15f) })
        {
            var cut = Stay(effect, Stamps.Streak, color);
            (cut.StartSize, cut.StartRotation, cut.Order, cut.Closer, cut.Fog) = (size, 38, 3, 1, 0.2f);
            // Added to the position that Stay left, not put in its place. The drops below start at
            // 0.8, close to this height, so that they seem to come out of the cut; move the two
            // together.
            cut.Transform.LocalPosition += new System.Numerics.Vector3(0, 0.75f, 0);
        }
        // The dome throws the drops up and outward at 2 to 3.2, and a pull of -10 along y bends
        // their way down again within a life of at most 0.7. With a weaker pull they would fly off
        // instead of falling. Order 4 draws them over the cut, which has 3.
        var drops = effect.Add("Drops", Stamps.Bead, rate: 11);
        (drops.Emitter, drops.ShapeRadius, drops.Life, drops.StartSpeed, drops.StartSize, drops.Pull) = (Emitter.Dome, 0.2f, (0.45f, 0.7f), (2, 3.2f), (0.14f, 0.3f), new(0, -10, 0));
        (drops.StartColor, drops.SizeOverLife, drops.Order, drops.Closer, drops.Fog) = (Blood.Main, new(1, 1, 0.9f, 0.4f), 4, 1, 0.2f);
        drops.Transform.LocalPosition += new System.Numerics.Vector3(0, 0.8f, 0);
    };

    /// <summary>
    /// A ring of signs close to the ground. Callers that lay several rings on each other give them
    /// different speeds, and a negative one turns the other way: Aura_Chaos runs 130, -130 and 90,
    /// so that its rings do not move as one.
    /// </summary>
    static Recipe Feet(Sprite sprite, Hue tone, int count, float size, float speed = 130) => Orbit(sprite, tone, count, 0.75f, speed, size).Lifted(0.25f);

    /// <summary>
    /// The shell is lifted to the middle of the body, while the ring stays on the ground, since
    /// Lifted belongs to the Halo alone. Sized on the result takes both: Skill_BossDefender's 1.5
    /// turns the shell's 2.3 into 3.45.
    /// </summary>
    static Recipe Bubble(Hue tone) => Halo(Stamps.Bubble, tone, 2.3f, 0.75f, order: 2).Lifted(0.8f) + Circle(Stamps.Ring, tone, 0.85f, 0, 0.6f);

    /// <summary>Many thin layers: it is told a very faint colour.</summary>
    static Recipe Dome(Hue tone) => effect =>
    {
        // At 16 a second and a life of 1, about 16 shells lie over each other at any moment, and
        // their brightness adds up. Raising the rate or the life therefore makes the dome denser,
        // unless the tint in Find is made fainter in turn.
        var dome = effect.Add("Dome", Stamps.Bubble, rate: 16);
        (dome.MovesWithObject, dome.Life, dome.StartSize, dome.Additive) = (true, 1, (2.9f, 3.1f), 0.7f);
        (dome.ColorOverLife, dome.Transform.LocalPosition) = (tone.Breathe, new(0, 1, 0));
    };

    static Recipe Net() => effect =>
    {
        // A node between the root and the flat layers. Grows is given this node, so the layers can
        // be scaled without touching the root.
        var area = new SceneObject("Area", effect.Root.Transform);
        // Ice is as bright as the threads: they lie on a shade of their own.
        foreach (var (sprite, size, color) in new[] { (Stamps.Shadow, 2.9f, Gloom.Dark.WithAlpha(0.6f)), (Stamps.Web, 2.1f, Color.Hex("f8faff")) })
        {
            // The shade comes first and is wider than the web, 2.9 against 2.1, so that the
            // outermost threads still have dark ground under them. The rotation is a range over
            // the full circle, so two nets seldom look alike.
            var web = Stay(effect, sprite, color);
            // With keepWorld false the local position is kept and counts from the area now. A
            // layer left under its old parent would not follow the area's scale.
            web.Transform.SetParent(area.Transform, keepWorld: false);
            (web.Look, web.StartSize, web.StartRotation, web.Order) = (ParticleLook.Flat, size, (0, 360), -3);
        }
        // Comes after the loop, but the order does not matter to the layers: the component holds
        // the area's transform and not a list of them.
        Grows(effect, area.Transform);
    };

    /// <summary>
    /// Built like Net, from flat layers below one area: a deep splat of 2.5, a brighter one of 2.1
    /// that leaves a darker shore, and a flake of 1.4 in the middle.
    /// </summary>
    static Recipe Pool() => effect =>
    {
        var area = new SceneObject("Area", effect.Root.Transform);
        foreach (var (sprite, size, color) in new[] { (Stamps.Splat, 2.5f, Frost.Deep.WithAlpha(0.75f)), (Stamps.Splat, 2.1f, Frost.Main.WithAlpha(0.8f)), (Stamps.Flake, 1.4f, Frost.Light.WithAlpha(0.8f)) })
        {
            var ice = Stay(effect, sprite, color);
            ice.Transform.SetParent(area.Transform, keepWorld: false);
            (ice.Look, ice.StartSize, ice.Order) = (ParticleLook.Flat, size, -3);
        }
        // A recipe can be called at once with the effect at hand, which adds its parts here. The
        // glitter is not put below the area, so the area's scale does not reach it.
        Glitter(Frost, rate: 5, size: 0.4f, radius: 0.8f)(effect);
        Grows(effect, area.Transform);
    };

    /// <summary>
    /// The component sits on the root but is told which transform to work on. That transform has to
    /// be a child made for the purpose, as in Net and Pool; the root itself would take the glitter
    /// along.
    /// </summary>
    static void Grows(Effect effect, Transform area) => effect.Root.Add<DynamicParticleSystem_LocalScaleMultiplier>().TargetTransform = area;

    /// <summary>The more is gained, the more signs rise.</summary>
    static Recipe Rate(Recipe signs) => effect =>
    {
        // Has to run before the next line, which copies the parts that the effect has at that
        // moment. This is also why HpGain and ManaRegain put Rate first: the Circle joined after
        // it is added later and keeps its own emission, while a part joined before it would be
        // taken into the list as well.
        signs(effect);
        effect.Root.Add<DynamicParticleSystem_EmissionRate>().ParticleSystems.AddRange(effect.Parts);
    };
}
