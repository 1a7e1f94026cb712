namespace View;

/// <summary>Spells: the element gives the matter, the recipe gives it its way through time.</summary>
static partial class Recipes
{
    /// <summary>What an element sounds like while nothing happens to it.</summary>
    static Sound Matter(Take t, float seconds) => t.Kind switch
    {
        "Fire" => t.Noise(seconds).Low(420).Flutter(t.Random, 16, 0.7f) * 3 + t.Crackle(seconds, 150).High(2200) * 1.6f,
        "Frost" => Sparkle(t, "Ice", 3600, (int)(seconds * 34) + 3, seconds) * 0.6f + t.Noise(seconds).Band(6000, 1).Flutter(t.Random, 12, 0.7f) * 0.45f,
        // A tritone that neither ear hears alike, and somebody who whispers.
        "Void" => (t.Tone(Wave.Saw, 73.4f, seconds) + t.Tone(Wave.Saw, 74.2f, seconds).After(t.Between(0, 0.008f))
            + t.Tone(Wave.Saw, 103.8f, seconds).After(t.Between(0, 0.008f)) * 0.8f).Low((500, 900, 450)).Lift(620, 3).Tremble(9, 0.5f) * 0.8f
            + t.Noise(seconds).Band((2000, 3000, 2100), 4).Tremble(6, 0.9f) * 2.4f,
        "Lightning" => t.Crackle(seconds, 420).High(700).Flutter(t.Random, 28, 0.9f) * 1.6f + t.Tone(Wave.Square, 98, seconds).Band(1400, 1).Flutter(t.Random, 40, 1) * 0.35f,
        "Poison" => Bubbles(t, 330, (int)(seconds * 22) + 3, seconds) * 0.5f + t.Noise(seconds).Band(2400, 1).Flutter(t.Random, 20, 0.8f) * 0.3f,
        "Wind" => t.Noise(seconds).Band((500, 900, 600), 1.6f).Flutter(t.Random, 7, 0.5f) + t.Noise(seconds).Band(1500, 2).Flutter(t.Random, 9, 0.8f) * 0.5f,
        "Earth" => t.Noise(seconds).Band(420, 0.7f).Flutter(t.Random, 25, 0.7f) * 1.3f + t.Crackle(seconds, 90).Band(1300, 0.7f) * 2,
        "Light" => Sparkle(t, "Chime", 1400, (int)(seconds * 14) + 3, seconds) * 0.4f + t.Noise(seconds).Band(3800, 1.5f) * 0.15f,
        _ => throw Unknown(t),
    };

    /// <summary>The air that a spell moves: low before fire, thin before frost, and hardly any before the void.</summary>
    static (float Height, float Level) Air(Take t) => t.Kind switch { "Fire" => (0.55f, 0.5f), "Frost" => (1.9f, 0.5f), "Void" => (0.35f, 0.5f), _ => (1, 1) };

    static Sound Rush(Take t, Bend pitch, float sharpness) => t.Noise(t.Length).Band(pitch * Air(t).Height, sharpness) * Air(t).Level;
    static Sound Gust(Take t, Bend pitch) => t.Noise(t.Length).Low(pitch * Air(t).Height) * Air(t).Level;

    /// <summary>Small bright strokes without order.</summary>
    static Sound Sparkle(Take t, string substance, float pitch, int count, float seconds)
    {
        var sparks = Sound.Silence(seconds);
        for (var i = 0; i < count; i++)
            sparks.Lay(t.Struck(substance, pitch * t.Between(0.7f, 2.1f), t.Between(0.08f, 0.25f)) * t.Between(0.15f, 0.6f), (i + t.Random.NextSingle()) / count * seconds * 0.9f);
        return sparks.Cut(seconds);
    }

    /// <summary>Magic leaves the hand: gathers for a moment, then flies.</summary>
    static Sound Cast(Take t) =>
        Matter(t, t.Length).Arc(0.35f) + Rush(t, new Bend(400, 1700, 600) * t.Pitch, 1.8f).Arc(0.3f) * 0.9f + Thump(t, 170, 0.16f).After(0.04f) * 0.5f * t.Power;

    /// <summary>Magic that bursts.</summary>
    static Sound Blast(Take t) =>
        t.Noise(0.04f).Low(5000).Fade(0.03f) * 0.6f + Thump(t, 110 * t.Vary(-0.15f), 0.38f) * (t.Power * t.Vary(0.3f))
        + Gust(t, new Bend(4200, 900, 250) * t.Vary(0.45f)).Drive(1.6f).Fade(t.Length * 0.9f, 0.004f) * 0.7f + Matter(t, t.Length).Shape((1, 0.8f, 0.3f, 0.02f)) * (1.5f * t.Vary(-0.4f));

    /// <summary>Two cracks of a whip, so close that one hears one; it hums, and far away it rolls.</summary>
    static Sound Lightning(Take t)
    {
        Sound Crack() => t.Noise(0.05f).High(1800).Fade(0.03f, 0.0003f) + t.Noise(0.09f).Band((6500, 1500), 0.8f).Fade(0.07f, 0.0005f);
        var hum = (t.Tone(Wave.Square, 98, 0.3f) + t.Tone(Wave.Square, 147, 0.3f) * 0.6f).Band(2400, 0.8f).Flutter(t.Random, 60, 1).Fade(0.28f) * 0.5f;
        return Crack() + Crack().After(0.028f) * 1.2f + hum.After(0.03f) + Thump(t, 100, 0.3f).After(0.028f) * t.Power
            + t.Noise(t.Length).Low((900, 200)).Flutter(t.Random, 18, 0.8f).Fade(t.Length, 0.03f).After(0.04f) * 1.3f;
    }

    /// <summary>A hero who is suddenly elsewhere.</summary>
    static Sound Dash(Take t) =>
        Rush(t, new Bend(500, 2600, 900) * t.Pitch, 1.6f).Arc(0.25f) * 1.2f + Matter(t, t.Length).Arc(0.4f) * 0.7f;

    /// <summary>Turns round and round.</summary>
    static Sound Whirl(Take t) =>
        Rush(t, new Bend(500, 1500, 700) * t.Pitch, 1.6f).Tremble(t.Power * 7, 0.85f).Arc(0.4f) * 1.3f + Matter(t, t.Length).Tremble(t.Power * 7, 0.5f).Arc(0.45f);

    /// <summary>Rises until something must happen.</summary>
    static Sound Charge(Take t) =>
        (Matter(t, t.Length).Shape((0.12f, 0.4f, 1)) * 0.8f + t.Tone(Wave.Triangle, new Bend(110, 180, 420) * t.Vary(0.1f), t.Length, 0.02f, 11).Shape((0.1f, 0.3f, 0.8f)) * 0.35f
        + Rush(t, (300, 900, 3200), 3).Shape((0.08f, 0.3f, 1)) * 0.7f).Hold(0.01f, 0.06f);

    /// <summary>Catches fire, or whatever its element catches.</summary>
    static Sound Ignite(Take t) =>
        Gust(t, new Bend(500, 3600, 900) * t.Pitch).Arc(0.2f) * 0.45f + Matter(t, t.Length).Shape((0.2f, 1, 0.7f, 0.01f)) * 1.3f + Thump(t, 130, 0.2f) * 0.5f;

    /// <summary>Goes on for as long as it is needed.</summary>
    static Sound Steady(Take t) => Matter(t, t.Length + 0.5f).Endless(0.5f);

    /// <summary>Life on its way from one to the other, gulp by gulp: the gulps fill the length, so that they loop.</summary>
    static Sound Drain(Take t)
    {
        var (whole, gulps) = (t.Length + 0.5f, 7 / t.Length);
        return (Matter(t, whole).Tremble(gulps, 0.9f) + t.Noise(whole).Band(1900, 3).Tremble(gulps, 1) * 0.9f + Bubbles(t, 300, 22, whole) * 0.25f).Endless(0.5f);
    }

    /// <summary>The same with a tone in it that carries far.</summary>
    static Sound Beam(Take t)
    {
        var tone = t.Tone(Wave.Saw, 110, t.Length + 0.5f) + t.Tone(Wave.Saw, 110.7f, t.Length + 0.5f) + t.Tone(Wave.Square, 165, t.Length + 0.5f) * 0.5f;
        return (Matter(t, t.Length + 0.5f) + tone.Band(700, 0.6f).Tremble(17, 0.35f) * 0.4f).Endless(0.5f);
    }

    /// <summary>Something appears that was not there.</summary>
    static Sound Summon(Take t) =>
        Matter(t, t.Length * 0.5f).Shape((0.03f, 0.25f, 1)) * 1.7f + Thump(t, 130, 0.35f).After(t.Length * 0.48f) + Matter(t, t.Length * 0.6f).Shape((1, 0.4f, 0.02f)).After(t.Length * 0.46f) * 1.7f
        + t.Tone(Wave.Triangle, new Bend(150, 300, 225) * t.Vary(0.1f), t.Length).Arc(0.5f) * 0.16f;

    /// <summary>And something that was there is gone.</summary>
    static Sound Vanish(Take t) =>
        Matter(t, t.Length).Shape((1, 0.6f, 0.02f)) * 0.8f + t.Tone(Wave.Sine, new Bend(620, 330, 130) * t.Vary(0.1f), t.Length).Arc(0.15f) * 0.25f + Rush(t, (1800, 300), 2).Arc(0.1f);

    /// <summary>Everything is pulled in, then let go.</summary>
    static Sound Implode(Take t) =>
        Charge(t with { Length = t.Length * 0.45f }) * 0.7f + Blast(t with { Length = t.Length * 0.55f }).After(t.Length * 0.45f);

    /// <summary>Power that gathers and then is yours.</summary>
    static Sound Surge(Take t) =>
        Charge(t with { Kind = "Light", Length = t.Length * 0.4f }) * 1.5f
            + (Phrase(t with { Length = t.Length * 0.6f }) * 0.4f + Phrase(t with { Kind = "Chime", Pitch = 2, Length = t.Length * 0.6f }) * 0.3f + Thump(t, 130, 0.3f)).After(t.Length * 0.4f);

    /// <summary>Harm undone: soft voices and light.</summary>
    static Sound Bless(Take t) =>
        Phrase(t) + t.Noise(t.Length).Band((1500, 4200), 2).Arc(0.4f) * 0.15f;

    /// <summary>The ground answers a heavy blow.</summary>
    static Sound Quake(Take t) =>
        Thump(t, 85, 0.45f) * 1.6f * t.Power + Rumble(t, t.Length) + t.Noise(0.08f).Low(2400).Fade(0.06f)
        + (t.Kind == "Frost" ? Debris(t, "Ice", 2300, (int)(t.Length * 30), t.Length) : Debris(t, "Stone", 420, (int)(t.Length * 24), t.Length)) * 0.6f + t
            .Crackle(t.Length, (260, 30)).Band(1500, 0.7f) * 1.6f
        + (t.Kind == "" ? Sound.Silence(0.01f) : Matter(t, t.Length).Shape((1, 0.6f, 0.2f, 0.02f)) * 0.9f);
}
