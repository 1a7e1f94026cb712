/*
 * Answers the death types of monsters with recipes, one helper for each family and a Hue for the
 * element. Most helpers start from Pop, the shared burst of cloud, and add what that family leaves
 * behind; Jelly and Champion are built without it. As elsewhere, Effects.Find asks this function
 * and Effects.Make runs the answer. A new element for a known family needs only another line in
 * the switch.
 */
using static GameLogic.EffectType;
using static View.Blows;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>How monsters go: a short cloud in the colour of their element, and what each family is made of.</summary>
static class Deaths
{
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        Death => Pop(White) + Soul(White) + Tinted(Color.Hex("c8d0e8")),
        Death_Champion => Champion(),
        Death_Bat => Bat(Gloom),
        Death_BatFire => Bat(Fire),
        Death_BatFrost => Bat(Frost),
        Death_BatVoid => Bat(Hue.Void),
        Death_CravenFire => Craven(Fire),
        Death_CravenFrost => Craven(Frost),
        Death_CravenVoid => Craven(Hue.Void),
        Death_Fish => Fish(Water),
        Death_FishFire => Fish(Fire),
        Death_FishFrost => Fish(Frost),
        Death_FishVoid => Fish(Hue.Void),
        Death_GobboFire => Gobbo(Fire),
        Death_GobboFrost => Gobbo(Frost),
        Death_GobboVoid => Gobbo(Hue.Void),
        Death_GobboRoyal => Pop(Goo) + Debris(Pieces.Coin, 5, 0.24f) + Flutter(Stamps.Square, Gradient.Of(Royal.Main, Gold.Main, Water.Main), 12, size: 0.2f) + Soul(Goo),
        Death_Goo => Jelly(Goo),
        Death_GooFire => Jelly(Fire),
        Death_GooFrost => Jelly(Frost),
        Death_GooVoid => Jelly(Hue.Void),
        JellyDeath => Jelly(White) + Tinted(Goo.Main),
        Death_Spider => Spider(Dust),
        Death_SpiderFire => Spider(Fire),
        Death_SpiderFrost => Spider(Frost),
        Death_SpiderVoid => Spider(Hue.Void),
        Death_Zombie => Zombie(Poison),
        Death_ZombieFire => Zombie(Fire),
        Death_ZombieFrost => Zombie(Frost),
        Death_ZombieVoid => Zombie(Hue.Void),
        _ => null,
    };

    /// <summary>
    /// The lift of 0.5 is already inside, so callers add Pop as it is; a further Lifted around it
    /// would add to that height. The number of clouds is lowered where a family throws much else.
    /// </summary>
    static Recipe Pop(Hue tone, int clouds = 9) =>
        (Impact(tone, 1.5f, 0.16f) + Clouds(tone, clouds, size: 0.75f, speed: 3.4f, life: 0.55f)).Lifted(0.5f);

    /// <summary>What leaves last, upward.</summary>
    static Recipe Soul(Hue tone) => Signs(Stamps.Wisp, tone, 1, size: 0.75f, radius: 0, speed: 2.4f, life: 0.9f, sway: 0).Lifted(0.5f).After(0.12f);

    /// <summary>
    /// Crescents serve as torn wings, thrown from 0.8 up, a little above the cloud.
    /// </summary>
    static Recipe Bat(Hue tone) =>
        Pop(tone, 6) + Flutter(Stamps.Crescent, Gradient.Of(tone.Deep, tone.Main), 9, size: 0.5f, speed: 5, life: 0.9f, fall: 3).Lifted(0.8f);

    static Recipe Craven(Hue tone) =>
        Pop(tone, 7) + Flutter(Stamps.Feather, Gradient.Of(tone.Main, tone.Deep, Gloom.Deep), 12, size: 0.6f, speed: 4.5f).Lifted(0.7f);

    /// <summary>
    /// Splash and bones fly, while the splat stays at ground height because it is not lifted.
    /// </summary>
    static Recipe Fish(Hue tone) => Pop(tone, 5) + Splash(tone, 12, 0.34f).Lifted(0.6f) + Debris(Pieces.Bone, 4, 0.36f) + Remains(Stamps.Splat, tone.Deep.WithAlpha(0.7f), 0.8f, 1);

    static Recipe Gobbo(Hue tone) => Pop(tone) + Debris(Pieces.Rock(tone), 5, 0.24f) + Signs(Stamps.Star, tone, 4, speed: 2.6f, radius: 0.3f, life: 0.6f).Lifted(0.6f);

    /// <summary>
    /// No Pop here: a splat takes the place of the cloud. JellyDeath passes White and tints the
    /// result.
    /// </summary>
    static Recipe Jelly(Hue tone) =>
        Impact(tone, 1.9f, 0.24f, Stamps.Splat).Lifted(0.4f) + Splash(tone, 14, 0.42f, 6).Lifted(0.3f) + Remains(Stamps.Splat, tone.Main.WithAlpha(0.85f), 1, 1.3f);

    static Recipe Spider(Hue tone) => Pop(tone, 6) + Debris(Pieces.Splinter(Gloom), 8, 0.5f) + Remains(Stamps.Web, Color.White.WithAlpha(0.6f), 0.9f, 1);

    /// <summary>
    /// With a radius of 0 the single skull rises from the middle of the body.
    /// </summary>
    static Recipe Zombie(Hue tone) => Pop(tone, 7) + Debris(Pieces.Bone, 6, 0.42f) + Signs(Stamps.Skull, tone, 1, size: 0.7f, radius: 0, speed: 1.8f).Lifted(0.6f);

    /// <summary>
    /// Plays in three beats: light and cracks at once, the wave with its coins and sparks after
    /// 0.09 seconds, a white flash with stars after 0.28. After covers whole brackets, which is why
    /// Remains, standing outside, does not wait.
    /// </summary>
    static Recipe Champion() =>
        Gather(Gold, 2.4f, 0.2f) + Flash(Gold, 7, 0.35f).Lifted(1) + Impact(Gold, 4.4f, 0.34f).Lifted(1)
        // The blow itself is held for a moment.
        + (Wave(Gold, 3.6f, 0.6f) + Ring(Fire, 2.8f, 0.5f) + Clouds(Fire, 18, size: 1.6f, speed: 8, radius: 0.7f, life: 1).Lifted(0.7f)
            + Sparks(Gold, 26, speed: 12, size: 0.13f, life: 0.9f).Lifted(0.7f) + Debris(Pieces.Coin, 16, 0.34f, 8, 1.5f)).After(0.09f) + Remains(Stamps.Cracks, Stone.Dark.WithAlpha(0.85f), 2.2f, 2)
        + (Impact(White, 2.6f, 0.2f) + Signs(Stamps.Star, Gold, 9, size: 0.6f, radius: 1.2f, speed: 3)).Lifted(1.4f).After(0.28f);
}
