/*
 * Gives the recipes for shots in flight, for their hits and for the fire at a muzzle. Find picks
 * one by type and builds it from shared parts and the helpers below: Dart, Thrown and Bomb for
 * solid things, Comet and Blob for magic and ink. Plus joins recipes into one, while helpers with
 * a body of their own run inner recipes at once on the effect they are given. Helpers that take a
 * size multiply their main measures by it, so one number makes a shot larger.
 */
using static GameLogic.EffectType;
using static View.Blows;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>What flies, and what it does where it lands. Things are solid and turn; magic has a bright core and a tail.</summary>
static class Shots
{
    /// <summary>
    /// Angles around x, y and z, handed to Model as its spin. Rolling turns around x alone, head
    /// over handle; spinning turns around y alone, so a shield or disc stays level; tumbling mixes
    /// all three for things without a clear front. Splinters and the lantern give their own angles
    /// instead.
    /// </summary>
    static readonly Vector3 s_rolling = new(620, 0, 0), s_spinning = new(0, 900, 0), s_tumbling = new(300, 120, 80);

    /// <summary>
    /// An arm is built anew at each call, and a type without one gives null. Flight and hit are
    /// separate types, so a change of tone in one does not reach the other: the plain rotating bomb
    /// flies in Steel but bursts in Fire, and fireball and fire strike share a flight but not a
    /// hit. Mind where Sized and Lifted stand, as they bind to the part before the dot and not to
    /// the whole sum: in the hammer's hit only the impact is raised by 0.3 while the crater stays
    /// down, and the cannon ball's blast grows by 1.8 without its debris.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Projectile_Arrow => Dart(Steel, 1),
        Projectile_ArrowBig => Dart(Steel, 1.7f),
        Projectile_Arrow_Fire => Dart(Fire, 1.15f) + Wake(Stamps.Flame, Fire, 4, 0.34f, 0.25f),
        Projectile_Arrow_Frost => Dart(Frost, 1.15f) + Wake(Stamps.Diamond, Frost, 3, 0.24f, 0.35f),
        Projectile_Arrow_Void => Dart(Hue.Void, 1.15f) + Wake(Stamps.Dot, Hue.Void, 4, 0.2f, 0.35f),
        Projectile_Splinters1 => Model(Pieces.Splinter(Wood), 0.9f) + Tail(Wood, 0.16f, 0.12f),
        Projectile_Splinters2 => Model(Pieces.Splinter(Bone), 0.9f, new(0, 0, 700)) + Wake(Stamps.Feather, Bone, 1.5f, 0.3f, 0.4f, fall: 2),
        Projectile_Bullet => Model(Pieces.Ball(Gold), 0.36f) + Tail(Gold, 0.26f, 0.14f),
        Projectile_Blade => Thrown(Pieces.Blade(Steel), Steel, s_rolling),

        Projectile_Axe => Thrown(Pieces.Axe(Steel), Steel, s_rolling),
        Projectile_BigAxe => Thrown(Pieces.Axe(Gold), Gold, s_rolling, 1.6f),
        Projectile_Axe_Chillmaster => Thrown(Pieces.Axe(Frost), Frost, s_rolling, 1.3f) + Wake(Stamps.Flake, Frost, 2, 0.34f, 0.5f),
        Projectile_Hammer => Thrown(Pieces.Hammer(Steel), Steel, s_rolling),
        Projectile_GiantHammer => Thrown(Pieces.Hammer(Gold), Gold, s_rolling, 2) + Wake(Stamps.Spark, Gold, 2, 0.6f, 0.4f),
        Projectile_Shovel => Thrown(Pieces.Shovel, Wood, s_rolling, 1.1f),
        Projectile_Ham => Thrown(Pieces.Ham, Love, s_rolling, 0.9f),
        Projectile_BucketHelmet => Thrown(Pieces.Bucket, Steel, s_tumbling, 0.9f),
        Projectile_Shield => Thrown(Pieces.Shield(Steel), Frost, s_spinning, 1.1f),
        Projectile_VoidDisc => Thrown(Pieces.Disc(Hue.Void), Hue.Void, s_spinning, 1.1f) + Halo(Stamps.Soft, Hue.Void, 1.8f, 0.5f, additive: 1, order: -3),
        Projectile_Rock => Model(Pieces.Rock(Stone), 0.9f, s_tumbling) + Wake(Stamps.Puff, Dust, 2, 0.4f, 0.4f, additive: 0),
        Projectile_Coins => Model(Pieces.Coin, 0.5f, s_tumbling) + Wake(Stamps.Spark, Gold, 3, 0.45f, 0.35f),
        Projectile_PotionRotating => Model(Pieces.Potion(Poison), 0.8f, s_tumbling) + Wake(Stamps.Bubble, Poison, 3, 0.22f, 0.4f),
        Projectile_Lantern => Model(Pieces.Lantern, 0.9f, new(60, 140, 0)) + Halo(Stamps.Soft, Fire, 2.6f, 0.6f, additive: 1, order: -3) + Sparks(Gold, rate: 10, speed: 1, fall: 2),
        Projectile_CannonBall => Model(Pieces.Ball(Stone), 1, s_tumbling) + Wake(Stamps.Puff, Dust, 2.5f, 0.6f, 0.45f, additive: 0),
        Projectile_BombStatic => Bomb(Fire, 1.1f),
        Projectile_BombRotating => Bomb(Steel, 0.95f),
        Projectile_BombRotating_Fire => Bomb(Fire, 0.95f),
        Projectile_BombRotating_Frost => Bomb(Frost, 0.95f),
        Projectile_BombRotating_Void => Bomb(Hue.Void, 0.95f),
        Projectile_SiegeBomb => Bomb(Gold, 1) + Tail(Fire, 0.4f, 0.2f),
        Projectile_Cluster => Model(Pieces.Bomb(Fire), 0.55f, s_tumbling) + Wake(Stamps.Spark, Fire, 3, 0.4f, 0.3f),

        Projectile_Fireball or Projectile_FireStrike => Comet(Fire, 0.95f) + Wake(Stamps.Flame, Fire, 5, 0.6f, 0.32f),
        Projectile_Frostball => Comet(Frost, 0.85f) + Wake(Stamps.Flake, Frost, 2.5f, 0.4f, 0.45f),
        Projectile_Darkbolt => Comet(Hue.Void, 0.9f, Night.Main) + Wake(Stamps.Wisp, Hue.Void, 2.5f, 0.5f, 0.4f),
        Projectile_Voidbolt => Comet(Hue.Void, 0.7f) + Wake(Stamps.Dot, Hue.Void, 4, 0.2f, 0.35f),
        Projectile_Orb => Comet(Storm, 0.6f),
        Projectile_CreepWizBlue => Comet(Frost, 0.6f) + Wake(Stamps.Star, Frost, 2, 0.3f, 0.4f),
        Projectile_CreepWizRed => Comet(Blood, 0.6f) + Wake(Stamps.Star, Blood, 2, 0.3f, 0.4f),
        Projectile_Ink => Blob(Gloom, 0.85f),
        Projectile_Ink_Fire => Blob(Fire, 0.85f),
        Projectile_Ink_Frost => Blob(Frost, 0.85f),
        Projectile_Ink_Void => Blob(Hue.Void, 0.85f),
        Projectile_InkFat => Blob(Gloom, 1.6f),
        Projectile_Bubbles => Halo(Stamps.Bubble, Water, 0.8f, 0.9f, additive: 0.2f) + Wake(Stamps.Bubble, Water, 3, 0.4f, 0.5f, fall: -2),
        Projectile_Web => Halo(Stamps.Web, White, 1, 1, 260, additive: 0) + Tail(White, 0.1f, 0.2f, 0),
        Projectile_Slam => Spikes(Pieces.Spike(Stone), rate: 22, size: 1.2f, radius: 0.5f, life: 0.5f) + Clouds(Dust, rate: 22, size: 0.7f, speed: 1.5f, life: 0.5f),
        Projectile_FlameBreath => Flames(Fire, 40, 0.45f, 1.3f, 0.4f) + Wake(Stamps.Puff, Fire, 2.5f, 1.1f, 0.4f, additive: 0.1f),
        Projectile_FlameWhip => Tail(Fire, 0.9f, 0.3f) + Wake(Stamps.Flame, Fire, 5, 0.7f, 0.3f),
        Typhoon => Funnel(Water),

        Projectile_Axe_Hit or Projectile_Blade_Hit or Projectile_Shovel_Hit => Impact(Steel, 1.5f) + Sparks(Steel, 10),
        Projectile_BigAxe_Hit => Impact(Gold, 2.1f) + Sparks(Gold, 14, speed: 8) + Debris(Pieces.Rock(Stone), 5, 0.24f),
        Projectile_Bullet_Hit => Impact(Gold, 1) + Sparks(Gold, 6),
        Projectile_Bullet_Muzzle => Muzzle(Gold, 1),
        Projectile_SiegeBomb_Muzzle => Muzzle(Fire, 1.7f) + Clouds(Dust, 7, size: 0.6f),
        Projectile_Hammer_Hit => Crater(Dust, 1.2f) + Impact(Steel, 1.8f).Lifted(0.3f),
        Projectile_GiantHammer_Hit => Crater(Gold, 2.6f, 14) + Impact(Gold, 3).Lifted(0.5f),
        Projectile_Ham_Hit => Impact(Love, 1.6f) + Signs(Stamps.Heart, Love, 3, speed: 2.5f, size: 0.3f) + Debris(Pieces.Bone, 3, 0.3f),
        Projectile_BucketHelmet_Hit => Impact(Steel, 1.7f) + Signs(Stamps.Star, Gold, 4, speed: 2.6f, size: 0.34f) + Ring(Steel, 1, 0.3f),
        Projectile_Shield_Hit => Impact(Steel, 1.6f, sprite: Stamps.Crest) + Sparks(Frost, 12, speed: 7) + Ring(Frost, 1, 0.3f),
        Projectile_VoidDisc_Hit => Impact(Hue.Void, 1.7f, sprite: Stamps.Crescent) + Sparks(Hue.Void, 12, speed: 7, fall: 0),
        Projectile_Rock_Hit => Impact(Dust, 1.5f) + Debris(Pieces.Rock(Stone), 9, 0.36f) + Clouds(Dust, 7, size: 0.6f),
        Projectile_Coins_Hit => Impact(Gold, 1.4f) + Debris(Pieces.Coin, 8, 0.3f) + Glitter(Gold, 8),
        Projectile_Splinters1_Hit => Impact(Wood, 1) + Debris(Pieces.Splinter(Wood), 5, 0.4f),
        Projectile_Splinters2_Hit => Impact(Bone, 1) + Flutter(Stamps.Feather, Gradient.Of(Bone.Light, Bone.Main), 6, size: 0.4f),
        Projectile_Lantern_Hit => Blasts.Blast(Fire) + Debris(Pieces.Shell(Gold), 5, 0.2f),
        Projectile_CannonBall_Hit => Blasts.Blast(Steel).Sized(1.8f) + Debris(Pieces.Rock(Stone), 9, 0.4f, 7),
        Projectile_BombStatic_Hit => Blasts.Blast(Fire).Sized(1.6f),
        Projectile_BombRotating_Hit => Blasts.Blast(Fire).Sized(1.3f),
        Projectile_BombRotating_Hit_Frost => Blasts.Blast(Frost).Sized(1.3f),
        Projectile_BombRotating_Hit_Void => Blasts.Blast(Hue.Void).Sized(1.3f),
        Projectile_Cluster_Hit => Impact(Fire, 1.4f) + Clouds(Fire, 7, size: 0.55f) + Sparks(Fire, 8),

        Projectile_Fireball_Hit => Burn(Fire),
        Projectile_Fireball_Hit_Enhanced => Burn(Fire).Sized(1.6f) + Flames(Fire, 0, 1, 0.9f, 0.8f, count: 10),
        Projectile_Dragonball_Hit => Burn(Royal) + Signs(Stamps.Star, Gold, 5, speed: 3),
        Projectile_FireStrike_Hit => Burn(Fire).Sized(1.25f) + Remains(Stamps.Shadow, Fire.Dark.WithAlpha(0.75f), 1.2f, 1),
        Projectile_Frostball_Hit => Impact(Frost, 1.8f, sprite: Stamps.Flake) + Debris(Pieces.Crystal(Frost), 8, 0.34f) + Flash(Frost, 2.4f) + Glitter(Frost, 7),
        Projectile_Darkbolt_Hit => Impact(Gloom, 1.9f) + Signs(Stamps.Wisp, Hue.Void, 6, speed: 3, size: 0.5f, radius: 0.3f) + Ring(Hue.Void, 1.1f),
        Projectile_Voidbeam_Hit => Impact(Hue.Void, 1.5f) + Draw(Hue.Void, 14, 0, 1, 0.25f) + Flash(Hue.Void),
        Projectile_Orb_Hit => Impact(Storm, 1.3f) + Glitter(Storm, 8, speed: 4),
        Projectile_Orb_Birth => Halo(Stamps.Corona, Storm, 0.7f, 1, 200) + Draw(Storm, rate: 30, radius: 0.7f, life: 0.25f, size: 0.1f) + Halo(Stamps.Soft, Storm, 1.5f, 0.6f, additive: 1),
        Projectile_Ink_Hit => Impact(Gloom, 1.3f, sprite: Stamps.Splat) + Splash(Gloom, 8),
        Projectile_InkFat_Hit => Impact(Gloom, 2.4f, 0.26f, Stamps.Splat) + Splash(Gloom, 16, 0.4f, 7) + Remains(Stamps.Splat, Gloom.Dark.WithAlpha(0.8f), 1.5f),
        Projectile_Bubbles_Hit => Impact(Water, 1.2f, sprite: Stamps.Splat) + Signs(Stamps.Bubble, Water, 8, size: 0.34f, speed: 2.4f) + Splash(Water, 6),
        Projectile_Web_Hit => Impact(White, 1.5f, 0.25f, Stamps.Web) + Sparks(White, 6, speed: 3),
        Projectile_Slam_Hit => Crater(Stone, 1.4f, 10) + Spikes(Pieces.Spike(Stone), 7, 1.2f, 0.9f, 0.5f),
        _ => null,
    };

    /// <summary>
    /// The first number of the tail follows the size and the second does not: the big arrow at 1.7
    /// gets 0.272 and still 0.16, so a larger arrow does not drag its tail for longer.
    /// </summary>
    static Recipe Dart(Hue tone, float size) => Model(Pieces.Arrow(tone), size) + Tail(tone, 0.16f * size, 0.16f);

    /// <summary>
    /// The tone colours the tail alone, since the mesh comes with its own colours; that is how a
    /// steel shield can leave a frosty trail. The tail follows the size: 0.55 for an axe at 1, 1.1
    /// for the giant hammer at 2.
    /// </summary>
    static Recipe Thrown(Mesh thing, Hue tone, Vector3 spin, float size = 1) => Model(thing, size, spin) + Tail(tone, 0.55f * size, 0.16f, 0.3f);

    /// <summary>
    /// The sparks are lifted by half the size, so they stay at the same place on the bomb whatever
    /// its size: 0.55 up for a bomb at 1.1. Lifted touches the sparks alone, not the model or the
    /// puffs. The tone goes to the bomb and its sparks, while the smoke is Dust for all.
    /// </summary>
    static Recipe Bomb(Hue tone, float size) =>
        Model(Pieces.Bomb(tone), size, s_tumbling) + Sparks(tone, rate: 34, speed: 2.4f, size: 0.08f, life: 0.3f, radius: 0.1f).Lifted(0.5f * size)
            + Wake(Stamps.Puff, Dust, 1.6f, 0.3f, 0.4f, additive: 0);

    /// <summary>
    /// Four layers, measured by the size: a fireball at 0.95 has a glow of 2.47, a corona of 0.95,
    /// a core of about 0.52 and a tail of about 0.67. The glow has order -3 and the core 3, which
    /// keeps the glow from washing over the heart. The heart is nullable because a colour cannot be
    /// a constant default; null means white, and only the dark bolt passes its own.
    /// </summary>
    static Recipe Comet(Hue tone, float size, Color? heart = null) =>
        Halo(Stamps.Soft, tone, size * 2.6f, 0.55f, additive: 1, order: -3) + Halo(Stamps.Corona, tone, size, 1, 320, 0.2f, 1) + Core(heart ?? Color.White, size * 0.55f) + Tail(tone, size * 0.7f);

    /// <summary>
    /// The bright middle shared by Comet and Blob. It returns a recipe, so Comet can add it to a
    /// sum and Blob can run it directly.
    /// </summary>
    static Recipe Core(Color color, float size) => effect =>
    {
        // Stay makes the particles first, and the values set afterwards replace whatever it chose.
        // Order 3 must stay above the 2 of a blob's lump, or the lump would cover its core.
        var core = Stay(effect, Stamps.Dot, color);
        (core.StartSize, core.Order, core.Fog, core.Closer) = (size, 3, 0, 0.8f);
    };

    /// <summary>A wet lump that drips: dark outside, and as hot inside as all that hurts.</summary>
    static Recipe Blob(Hue tone, float size) => effect =>
    {
        // The lump is a little larger than the size asked for, 1.84 for the fat ink at 1.6, so
        // that it leaves a rim of its tone around a core of 0.8.
        var lump = Stay(effect, Stamps.Bead, Color.Lerp(tone.Main, tone.Light, 0.35f));
        (lump.StartSize, lump.Order, lump.Fog, lump.Closer) = (size * 1.15f, 2, 0.2f, 0.8f);
        // The first call builds the recipe and the second pair of brackets runs it on this effect
        // at once; without the second nothing would appear. The two lines below do the same.
        Core(Color.White, size * 0.5f)(effect);
        // Gloom swaps its tail for Void, so plain and fat ink leave a trail in another tone than
        // their lump; other tones keep their own.
        Tail(tone == Gloom ? Hue.Void : tone, size * 0.8f, 0.3f, 0.25f)(effect);
        // Dividing by the size thins the drops as they grow: 4.7 of 0.425 for ink at 0.85, but 2.5
        // of 0.8 for the fat one. The size must therefore be above zero.
        Wake(Stamps.Drop, tone, 4 / size, size * 0.5f, 0.4f, additive: 0, fall: 9)(effect);
    };

    /// <summary>
    /// The common burst of fiery hits, measured for a scale of 1; callers enlarge it whole with
    /// Sized, such as 1.6 for the enhanced fireball, and add their own extras outside of that.
    /// </summary>
    static Recipe Burn(Hue tone) =>
        Flash(tone, 3) + Impact(tone, 1.9f, 0.18f) + Clouds(tone, 10, size: 0.8f, speed: 4, life: 0.6f) + Sparks(tone, 12, speed: 7) + Wave(tone, 1.2f, 0.3f);

    /// <summary>Fire out of a barrel.</summary>
    static Recipe Muzzle(Hue tone, float size) =>
        Impact(tone, 1.2f * size, 0.12f) + Sparks(tone, 9, speed: 9 * size, fall: 0, life: 0.2f, from: Emitter.Cone).Ahead()
            + Clouds(tone, 5, size: 0.5f * size, speed: 6 * size, life: 0.3f, from: Emitter.Cone).Ahead();

    /// <summary>Rings of air that widen towards the sky.</summary>
    internal static Recipe Funnel(Hue tone, float power = 0.8f) => effect =>
    {
        // From the lowest ring to the sixth, the radius grows from 0.32 to 0.97, the turning slows
        // from 560 to 310, the height rises from 0.08 to 1.28, and the strength falls to half, 0.8
        // to 0.4 by default. With more than ten rings the strength would reach zero and then turn
        // negative, so adding rings means changing these steps too.
        for (var ring = 0; ring < 6; ring++)
            Circle(Stamps.Gust, tone, 0.32f + ring * 0.13f, 560 - ring * 50, power * (1 - ring * 0.1f), 0.1f).Lifted(0.08f + ring * 0.24f)(effect);
        (Orbit(Stamps.Dot, tone, 5, 0.45f, 420, 0.1f).Lifted(0.3f) + Orbit(Stamps.Dot, tone, 5, 0.8f, 360, 0.12f).Lifted(0.9f))(effect);
        // The dust is not lifted, so it stays at the foot of the funnel, and it keeps the colour
        // of Dust whatever the tone.
        Clouds(Dust, rate: 9, size: 0.4f, speed: 0.8f, radius: 0.5f, life: 0.5f, from: Emitter.Ring)(effect);
    };
}
