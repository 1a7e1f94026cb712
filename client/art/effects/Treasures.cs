/*
 * Gives the recipes for broken containers, bursts of gold and confetti, and the prizes shown among
 * the interface. Find picks one by type and joins shared parts with the helpers below: Smash for
 * what breaks, Confetti for paper, Prize for rare and legendary finds. What belongs to the
 * interface goes through OnScreen as a last step around its visible parts, and what happens in the
 * room does not.
 */
using static GameLogic.EffectType;
using static View.Hue;
using static View.Parts;

namespace View;

/// <summary>What breaks and what is won: in the room, and among the interface.</summary>
static class Treasures
{
    /// <summary>
    /// Six tones at even steps of 0.2, from 0 to 1. Both the plain confetti and the legendary prize
    /// draw from it, so a change here shows in both.
    /// </summary>
    static readonly Gradient s_paper = new((0, Fire.Main), (0.2f, Gold.Main), (0.4f, Life.Main), (0.6f, Frost.Main), (0.8f, Hue.Void.Main), (1, Love.Main));

    /// <summary>
    /// Brackets matter here: OnScreen must enclose the whole sum, or parts left outside would be
    /// treated as things in the room. In the legendary prize, Sized enlarges the prize by 1.3 but
    /// leaves the paper as it is. FlyToHudEnd keeps its parts white and leaves their colour to
    /// Tinted.
    /// </summary>
    [EffectFamily]
    static Recipe? Find(EffectType type) => type switch
    {
        BarrelBreak => Smash(Wood) + Debris(Pieces.Plank(Wood), 10, 0.5f) + Debris(Pieces.Hoop, 2, 0.6f, 4),
        CacheBreak => Smash(Wood) + Debris(Pieces.Plank(Wood), 8, 0.55f) + Debris(Pieces.Gem(Frost), 4, 0.22f) + Glitter(Gold, 7),
        UrnBreak => Smash(Dust) + Debris(Pieces.Shell(Royal), 11, 0.42f),
        PumpkinBreak => Smash(Fire) + Debris(Pieces.Shell(Fire), 9, 0.5f) + Blows.Splash(Fire, 8) + Flutter(Stamps.Leaf, Gradient.Of(Life.Main, Life.Deep), 4, size: 0.4f),
        GoldExplosion => Debris(Pieces.Coin, 9, 0.62f, 7.5f, 1.4f, angle: 34) + Flash(Gold, 2.8f) + Impact(Gold, 1.6f, 0.2f, Stamps.Spark).Lifted(0.4f)
            + Glitter(White, 14, size: 0.7f, radius: 1.1f, speed: 3, life: 0.9f),
        RewardExplosion => Impact(Gold, 1.3f, 0.35f, Stamps.Star).Lifted(2.5f) + Flash(Gold, 3.4f, 0.3f, 0.3f).Lifted(0.8f) + Circle(Stamps.Rays, Gold, 2.2f, 40, 0.9f, 0.6f).For(0.9f)
            + Debris(Pieces.Coin, 14, 0.34f, 8, 1.4f) + Debris(Pieces.Gem(Love), 4, 0.26f, 7, 1.4f) + Debris(Pieces.Gem(Frost), 4, 0.26f, 7, 1.4f) + Glitter(Gold, 16, radius: 1.2f, life: 1),
        ConfettiExplosion => Confetti(s_paper) + Flash(Gold, 3),
        ConfettiExplosionCarnival => Confetti(Gradient.Of(Royal.Main, Royal.Deep, Gold.Main)) + Impact(Royal, 2, 0.2f, Stamps.Star).Lifted(0.6f)
            + Flutter(Stamps.Star, Gradient.Of(Gold.Main, Gold.Light), 9, size: 0.4f, speed: 8),

        UI_Bling => (Flash(Gold, 1.8f, 0.3f) + Impact(Gold, 1.7f, 0.35f, Stamps.Spark) + Glitter(Gold, 8, size: 0.4f, speed: 2.2f, from: Emitter.Ball)).OnScreen(),
        UI_StarBurst => (Flash(Gold, 2, 0.3f) + Impact(Gold, 1.5f, 0.25f, Stamps.Star)
            + Signs(Stamps.Star, Gold, 9, size: 0.34f, radius: 0.1f, speed: 5, life: 0.6f, sway: 90, from: Emitter.Ball)).OnScreen(),
        UI_RareExplosion => Prize(Frost, Stamps.Diamond).OnScreen(),
        UI_LegendaryExplosion => (Prize(Gold, Stamps.Star).Sized(1.3f) + Flutter(Stamps.Square, s_paper, 30, size: 0.24f, speed: 11, life: 1.6f, fall: 5)).OnScreen(),
        FlyToHudStart => (Flash(Gold, 1.3f) + Glitter(Gold, 7, size: 0.34f, speed: 2.4f, from: Emitter.Ball)).OnScreen(),
        FlyToHudEnd => (Impact(White, 1.1f, 0.2f, Stamps.Spark) + Pulse(0.9f) + Sparks(White, 8, speed: 4, fall: 0, from: Emitter.Ball)).OnScreen() + Tinted(Gold.Main),
        _ => null,
    };

    /// <summary>
    /// The tone reaches only the sparks; impact and dust look alike for whatever breaks, and the
    /// caller adds the debris that tells a barrel from an urn.
    /// </summary>
    static Recipe Smash(Hue tone) => Impact(Bone, 1.3f, 0.14f).Lifted(0.4f) + Clouds(Dust, 8, size: 0.65f, life: 0.5f).Lifted(0.3f) + Sparks(tone, 6).Lifted(0.3f);

    /// <summary>
    /// Both kinds of paper are lifted on their own, as Lifted binds to one part and not to the sum.
    /// </summary>
    static Recipe Confetti(Gradient colors) =>
        Flutter(Stamps.Square, colors, 34, size: 0.26f, speed: 11, life: 2, fall: 3.4f).Lifted(0.5f) + Flutter(Stamps.Streak, colors, 12, size: 0.6f, speed: 10, life: 1.8f, fall: 3).Lifted(0.5f);

    /// <summary>
    /// The gathering glow lasts 0.12 and the burst begins after 0.1, so they overlap by 0.02 and
    /// leave no dark gap; change the two together. After delays the whole bracket, so the rays,
    /// which last 0.9, end at about 1.
    /// </summary>
    static Recipe Prize(Hue tone, Sprite sign) =>
        Gather2(tone)
            + (Flash(tone, 4, 0.45f) + Halo(Stamps.Rays, tone, 5, 0.9f, 50).For(0.9f) + Pulse(2) + Signs(sign, tone, 14, size: 0.42f, radius: 0.3f, speed: 8, life: 0.8f, sway: 90, from: Emitter.Ball)
            + Glitter(tone, 16, size: 0.6f, radius: 1.6f, speed: 2, life: 1, from: Emitter.Ball)).After(0.1f);

    /// <summary>Specks rush to the middle, seen from the front.</summary>
    static Recipe Gather2(Hue tone) => Halo(Stamps.Soft, tone, 2.4f, 1, additive: 1).For(0.12f);

    /// <summary>A ring that faces the player.</summary>
    static Recipe Pulse(float radius) => effect =>
    {
        // A single ring whose size is a diameter, hence twice the radius: Pulse(2) makes one of 4,
        // which opens at 1.2. It passes 85 percent early and then slows, and it is fully clear by
        // the time it is full, so its end is not seen.
        var ring = effect.Add("Pulse", Stamps.Ring, 1);
        (ring.Life, ring.StartSize, ring.SizeOverLife, ring.Additive, ring.ColorOverLife) = (0.4f, radius * 2, new(0.3f, 0.85f, 1), 0.5f, Gradient.Of(Color.White, Color.White.WithAlpha(0.7f), Color.White.WithAlpha(0)));
    };
}
