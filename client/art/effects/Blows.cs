/*
 * Builds the short effects of hits, dashes, cleaves and breaths. Find picks a recipe by effect
 * type and joins an Impact, mostly, with parts that tell the kind of blow, such as sparks, drops
 * or debris. Splash and Crater are internal because Blasts uses them too, so a change to either
 * shows in both classes. Crater derives its wave, dust and stones from one radius, which keeps
 * them in proportion.
 */
using static GameLogic.EffectType;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>Blows of weapons, claws and dashes: a star, sparks in the colour of what struck, and a sign of how.</summary>
static class Blows
{
    /// <summary>
    /// Ahead is called on the parts that fly forward and not on the sum: in Skill_Pincushion the
    /// sparks and splinters go ahead, while the impact stays where the effect is.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        OnWeaponHit => Impact(White, 1.5f) + Sparks(White, 9, speed: 7) + Tinted(Color.Hex("ffeaa8")),
        OnPetHit => Impact(White, 1.7f, 0.28f, Stamps.Paw) + Sparks(White, 6) + Tinted(Color.Hex("ffd0a0")),
        OnTentacleHit => Impact(Gloom, 1.5f) + Splash(Gloom, 7),
        Attack_Ram => Impact(Bone, 2.4f, 0.26f) + Signs(Stamps.Star, Gold, 5, speed: 3, radius: 0.3f) + Clouds(Dust, 9, size: 0.7f) + Ring(Bone, 1.2f),
        ForgingHammer_Hit => Impact(Gold, 1.7f) + Sparks(Fire, 26, speed: 9, size: 0.11f, life: 0.6f) + Ring(Fire, 1, 0.3f),
        WhaleKnocker_Hit => Impact(Water, 1.7f, sprite: Stamps.Splat) + Splash(Water, 14) + Ring(Water, 1.3f),
        Skill_Knocker => Impact(Gold, 2.6f, 0.3f, Stamps.Star) + Crater(Dust, 1.5f) + Signs(Stamps.Star, Gold, 6, speed: 2.6f, radius: 0.8f),
        PoisonHit1 => Impact(Poison, 1.2f, sprite: Stamps.Splat) + Splash(Poison, 7) + Signs(Stamps.Skull, Poison, 1, size: 0.6f, radius: 0),
        Skill_Dash_Hit => Impact(Steel, 2.2f, 0.24f, Stamps.Crescent) + Sparks(Steel, 16, speed: 9) + Ring(Steel, 1.5f, 0.3f),
        Skill_FlameDash_Hit => Impact(Fire, 2, 0.24f) + Flames(Fire, 0, 1.3f, 1.1f, 0.6f, count: 16) + Sparks(Fire, 14, speed: 8) + Wave(Fire, 1.9f, 0.35f),
        Skill_AutoDashArctic_Hit => Impact(Frost, 1.9f, 0.26f, Stamps.Flake) + Debris(Pieces.Crystal(Frost), 9, 0.35f) + Glitter(Frost, 10, radius: 1),
        Skill_Omnislash_Hit => Cut(Steel, 35).Lifted(0.6f) + Cut(Love, -35).Lifted(0.7f).After(0.05f) + Cut(Steel, 95).Lifted(0.8f).After(0.1f) + Sparks(Steel, 12, speed: 8),
        Skill_Swipe => Impact(Blood, 2.4f, 0.28f, Stamps.Claws) + Sparks(Blood, 8, speed: 6),
        Skill_CleaveStrike => Cleave(-380, 60),
        Skill_CleaveStrikeLeft => Cleave(380, -60),
        Skill_Pincushion => Sparks(Steel, 30, speed: 17, size: 0.2f, life: 0.3f, fall: 0, from: Emitter.Cone, radius: 0.7f).Ahead()
            + Debris(Pieces.Splinter(Gold), 14, 0.7f, 14, 0.35f, 0.4f, 24).Ahead() + Impact(Gold, 1.5f),
        Skill_IceBlast => Breath(Frost, 36, 42) + Debris(Pieces.Crystal(Frost), 18, 0.4f, 14, 0.45f, 0.2f, 40).Ahead() + Glitter(Frost, 16, speed: 8, radius: 0.5f),
        Skill_RollingFlame => Breath(Fire) + Sparks(Fire, 22, speed: 12, from: Emitter.Cone, radius: 0.4f, fall: 0).Ahead() + Impact(Fire, 1.5f),
        _ => null,
    };

    /// <summary>Drops that fly off and fall.</summary>
    internal static Recipe Splash(Hue tone, int count, float size = 0.26f, float speed = 5) => effect =>
    {
        // Speed and size are upper bounds, and the lower ones are half of them: the defaults give
        // speeds of 2.5 to 5 and sizes of 0.13 to 0.26. The pull of -13 brings the drops down, and
        // the size curve ends at 0, so they are gone without a fade.
        var drops = effect.Add("Splash", Stamps.Drop, count);
        (drops.Emitter, drops.ShapeRadius, drops.Life, drops.StartSpeed, drops.StartSize) = (Emitter.Dome, 0.2f, (0.35f, 0.6f), (speed * 0.5f, speed), (size * 0.5f, size));
        (drops.Pull, drops.SizeOverLife, drops.ColorOverLife, drops.Order) = (new(0, -13, 0), new(1, 1, 0.8f, 0), Gradient.Of(tone.Light, tone.Main, tone.Deep), 2);
    };

    /// <summary>Broken ground, and dust that runs outward.</summary>
    internal static Recipe Crater(Hue tone, float radius, int stones = 8) =>
        Remains(Stamps.Cracks, Stone.Dark.WithAlpha(0.85f), radius, 1.6f) + Wave(tone, radius * 1.15f, 0.4f)
        + Clouds(Dust, 12, size: radius * 0.45f, speed: radius * 5, radius: radius * 0.4f, from: Emitter.Ring) + Debris(Pieces.Rock(Stone), stones, 0.26f * MathF.Sqrt(radius), 5, radius: radius * 0.5f);

    /// <summary>A thin line of light through whoever stands there, level, so that it crosses others from wherever one looks.</summary>
    static Recipe Cut(Hue tone, float angle) => effect =>
    {
        // Skill_Omnislash_Hit lays three of these across each other at 35, -35 and 95, each 0.05
        // later than the last, so that they are seen as separate strokes.
        var cut = effect.Add("Cut", Stamps.Streak, 3);
        // The first angle lays the line level, the second turns it on the ground. The tiny speed
        // below gives the stretched look a direction to draw along; in a life of 0.24 it moves the
        // line by no more than 0.0024, and the length comes from Stretch.
        cut.Transform.LocalEuler = new(90, angle, 0);
        (cut.Look, cut.StartSpeed, cut.Stretch, cut.StartSize, cut.Life, cut.Order) = (ParticleLook.Stretched, 0.01f, 420, (0.3f, 0.9f), 0.24f, 4);
        (cut.SizeOverLife, cut.ColorOverLife) = (new(0.6f, 1, 0.6f, 0.2f), Gradient.Of(Color.White, tone.Light, tone.Main));
    };

    /// <summary>
    /// Both sweeps share spin and start, so the smaller one, 5.6 against 8, runs along inside the
    /// larger. A blow from the other side needs both signs turned: Skill_CleaveStrike has -380 and
    /// 60, Skill_CleaveStrikeLeft 380 and -60.
    /// </summary>
    static Recipe Cleave(float spin, float start) =>
        Sweep(Steel, 8, 0.28f, spin, start).Lifted(0.7f) + Sweep(Storm, 5.6f, 0.22f, spin, start).Lifted(0.6f) + Sparks(Steel, 16, speed: 13, radius: 0.8f, fall: 2).Ahead();

    /// <summary>A short blast from a mouth or a palm.</summary>
    static Recipe Breath(Hue tone, int count = 22, float angle = 26) => effect =>
    {
        // The wide range of speeds, 4 to 17, spreads the clouds over the whole length of the
        // breath; with a single speed they would fly as one front. The drag slows the fast ones,
        // which undragged could run 17 * 0.6 = 10.2.
        var clouds = effect.Add("Breath", Stamps.Puff, count);
        // Tips the cone from upright to forward. The angle argument is its opening: 26 by default,
        // 42 for the broader Skill_IceBlast, which also gets more clouds, 36 instead of 22, to
        // fill it.
        clouds.Transform.LocalEuler = new(90, 0, 0);
        (clouds.Emitter, clouds.ShapeAngle, clouds.ShapeRadius, clouds.Life, clouds.StartSpeed, clouds.Drag) = (Emitter.Cone, angle, 0.25f, (0.35f, 0.6f), (4, 17), 3.2f);
        (clouds.StartSize, clouds.SizeOverLife, clouds.ColorOverLife) = ((0.6f, 1.2f), new(0.3f, 0.9f, 1, 0.7f, 0), Gradient.Of(tone.Light, tone.Main, tone.Deep, tone.Deep));
    };
}
