/*
 * Builds the sounds of creatures by adding up layers. Say and Die let the Throat that Kind names
 * speak one word of the take, while most others shape noise, struck wood, thumps and bubbles
 * without a voice. Squash joins the two, a shortened Die with Splat at full length. Number picks
 * the word or how many cries and claws there are, and Length stretches the layers that are timed
 * by it.
 */
namespace View;

/// <summary>Everything that lives: the words of a take are what it says.</summary>
static partial class Recipes
{
    /// <summary>
    /// With "ma;ho;gr" and a Number of 4, 4 % 3 picks index 1, "ho", so numbers past the end start
    /// over. Tune takes its notes from here, too.
    /// </summary>
    static string Word(Take t) => t.Words.Split(';') is var words ? words[t.Number % words.Length] : "";

    /// <summary>
    /// A voice's words may hold only the letters that Throat knows: a space, which parts the notes
    /// of a tune, throws here, and so does a Kind without a voice.
    /// </summary>
    static Sound Say(Take t) => Throat.Find(t.Kind).Say(t with { Pitch = t.Pitch * t.Vary(0.08f) }, Word(t), t.Length).Shape((0.75f, 1, 0.9f, 0.4f)).Hold(0.015f, 0.06f);

    /// <summary>The last word falls, two octaves for the power of 1, and breath goes with it; then the body falls, too.</summary>
    static Sound Die(Take t)
    {
        // Size also sets the breath and the falling body: a head of 2 halves the band to 650 and
        // 250, and the thump to 70.
        var throat = Throat.Find(t.Kind);
        // This bend replaces the voice's own Melody. At a Power of 1 it ends at 1.4 / 4 = 0.35, at
        // 0.5 at 0.7, one octave down, and at 0 it stays at 1.4. The third point has made 0.4 of
        // the way in octaves, so the last stretch falls furthest.
        return throat.Say(t with { Pitch = t.Pitch * t.Vary(0.06f) }, Word(t), t.Length, new Bend(1.3f, 1.4f, 1.4f * MathF.Pow(4, -t.Power * 0.4f), 1.4f * MathF.Pow(4, -t.Power))).Shape((1, 0.9f, 0.25f)).Hold(0.012f, 0.08f)
            + t.Noise(t.Length).Band(new Bend(1300, 500) * (1 / throat.Size), 1.2f).Arc(0.6f) * 0.12f
            + (Thump(t, 140 / throat.Size, 0.12f) + t.Noise(0.1f).Low(700).Fade(0.08f, 0.004f)).After(t.Length * 0.6f) * 0.3f;
    }

    /// <summary>Slime that moves: wet, round and a little silly.</summary>
    static Sound Slime(Take t) =>
        t.Tone(Wave.Sine, new Bend(230, 520, 300, 640) * t.Vary(0.25f), t.Length, 0.08f, 13).Arc(0.35f) * 0.45f
        + t.Noise(t.Length).Band(new Bend(600, 1700, 550) * t.Vary(0.2f), 3).Flutter(t.Random, 28, 0.9f).Arc(0.4f) * 2 + Bubbles(t, 330 * t.Vary(0.2f), 4, t.Length) * 0.45f;

    /// <summary>
    /// Only the wet noise and the bubbles stretch with Length; the first burst and the thump stay
    /// short, so the blow is as sudden in a long take.
    /// </summary>
    static Sound Splat(Take t) =>
        t.Noise(0.05f).Low(2600).Fade(0.04f) * 0.7f + Thump(t, 170, 0.12f)
            + t.Noise(t.Length).Band(new Bend(1900, 600) * t.Vary(0.2f), 1.5f).Flutter(t.Random, 35, 0.8f).Fade(t.Length * 0.9f) * 2.2f + Bubbles(t, 380, 9, t.Length) * 0.5f;

    /// <summary>Many small jaws.</summary>
    static Sound Chitter(Take t)
    {
        var clicks = Sound.Silence(t.Length);
        // Steps of 18 to 45 milliseconds give some 22 to 55 clicks a second, too uneven to be
        // heard as a beat. The last one starts at least 0.05 seconds before the end.
        for (var time = 0f; time < t.Length - 0.05f; time += t.Between(0.018f, 0.045f))
            clicks.Lay((t.Struck("Wood", 1150 * t.Vary(0.25f) * t.Between(0.8f, 1.3f), 0.025f) + t.Noise(0.012f).Band(3200, 1.5f).Fade(0.01f)) * t.Between(0.4f, 1), time);
        return clicks.Cut(t.Length).Arc(0.4f) + t.Noise(t.Length).Band(new Bend(3600, 2300) * t.Vary(0.1f), 2.5f).Flutter(t.Random, 30, 0.8f).Arc(0.3f) * 0.35f;
    }

    /// <summary>Small leathery flyers.</summary>
    static Sound Squeak(Take t)
    {
        // An even Number cries twice, an odd one three times. Cries fill 0.85 of their part: 0.6
        // seconds and three cries make parts of 0.2, with 0.17 of cry and a gap of 0.03.
        var (count, cry) = (2 + t.Number % 2, Sound.Silence(t.Length));
        var part = t.Length / count;
        for (var i = 0; i < count; i++)
            cry.Lay(t.Tone(Wave.Triangle, new Bend(1100, 1700, 1200) * t.Vary(0.15f) * t.Between(0.9f, 1.15f), part * 0.85f, 0.03f, 31).Arc(0.3f) * 0.7f + t.Noise(part * 0.6f).Band(3600, 3).Arc(0.3f) * 0.3f, i * part);
        return (cry + t.Noise(t.Length).Low(500).Tremble(15, 1).Arc(0.5f)).Low(5500);
    }

    /// <summary>Small things die as they lived, only flatter.</summary>
    static Sound Squash(Take t) => Die(t with { Length = t.Length * 0.7f }) * 0.7f + Splat(t) * 0.8f;

    static Sound Spit(Take t) =>
        t.Noise(0.06f).Band(2400, 1.2f).Fade(0.05f) * 0.8f + t.Noise(t.Length).Band(new Bend(900, 1900, 700) * t.Vary(0.15f), 2).Arc(0.25f) + Bubbles(t, 480, 3, t.Length) * 0.4f;

    static Sound Web(Take t) =>
        t.Noise(t.Length).Band(new Bend(3000, 1300, 600) * t.Vary(0.15f), 1.8f).Arc(0.15f)
            + t.Noise(0.1f).Band(900, 2).Flutter(t.Random, 60, 0.9f).Fade(0.1f).After(t.Length * 0.55f) * 1.2f + Thump(t, 140, 0.08f).After(t.Length * 0.55f) * 0.6f;

    /// <summary>Teeth, and what is between them. Power says how often.</summary>
    static Sound Bite(Take t)
    {
        // The fraction is dropped, so 2.9 bites twice, and a Power below 1 leaves silence. The
        // factor of 0.92 to 1 below brings a bite forward but not back, and the first one stays at
        // 0.
        var (count, meal) = ((int)t.Power, Sound.Silence(t.Length));
        for (var i = 0; i < count; i++)
            meal.Lay(t.Struck("Wood", 620 * t.Vary(0.2f), 0.045f) * 0.6f + t.Crackle(0.09f, (900, 100)).Low(2800) * 1.4f + t.Noise(0.07f).Band(700, 2).Fade(0.06f) + Thump(t, 150, 0.07f) * 0.6f, i * t.Length / count * t.Between(0.92f, 1));
        return meal.Cut(t.Length);
    }

    static Sound Rustle(Take t) =>
        t.Noise(t.Length).Band(new Bend(2300, 3600, 1900) * t.Vary(0.15f), 0.8f).Flutter(t.Random, 38, 0.95f).Arc(0.35f)
            + t.Crackle(t.Length, 70).Band(1700, 1).Arc(0.5f) * 1.6f + t.Struck("Wood", 210 * t.Vary(0.2f), 0.1f).After(0.05f) * 0.2f;

    /// <summary>
    /// The crack comes at 0.6 of Length, while the swish, which lasts 0.8 of it, is still going.
    /// </summary>
    static Sound Lash(Take t) =>
        t.Noise(t.Length * 0.8f).Band(new Bend(700, 2900, 1500) * t.Vary(0.12f), 2.2f).Arc(0.7f)
            + (t.Noise(0.03f).High(1200).Fade(0.025f) + Thump(t, 240, 0.06f)).After(t.Length * 0.6f) + Bubbles(t, 360, 2, 0.14f).After(t.Length * 0.45f) * 0.5f;

    /// <summary>Large shells and claws.</summary>
    static Sound Clack(Take t)
    {
        var claws = Sound.Silence(t.Length);
        // Two to four claws, by Number. They start 0.085 seconds apart whatever the Length, so the
        // fourth comes at 0.255; every second one is a quarter higher, and each is 0.12 softer
        // than the one before.
        for (var i = 0; i < 2 + t.Number % 3; i++)
            claws.Lay((t.Struck("Wood", 640 * t.Vary(0.2f) * (1 + i % 2 * 0.25f), 0.06f) + t.Noise(0.015f).Low(3000).Fade(0.012f) * 0.5f) * (1 - i * 0.12f), i * 0.085f);
        return claws + Bubbles(t, 520, 5, t.Length) * 0.18f;
    }
}
