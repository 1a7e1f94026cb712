/*
 * Builds one note of a named instrument as a fresh Sound: Play matches the name exactly, and an
 * unknown one throws KeyNotFoundException. Plucked, Blown and Bowed give a family of instruments
 * its common envelope, while Flute and Sing make their own raw sound. The operations of Sound
 * change the left operand in place and return it, so their order in a recipe is the order of
 * treatment. Levels here only balance the layers of a recipe against each other.
 */
namespace View;

/// <summary>Who plays in the scores and in the little phrases of the menus. A note rings on after its time.</summary>
static class Instruments
{
    /// <summary>Held notes swell and give way.</summary>
    static readonly Bend s_breath = (0.8f, 1, 0.95f, 0.8f);

    /// <param name="pitch">In hertz; drums have their own.</param>
    public static Sound Play(Take t, string name, float pitch, float seconds) => name switch
    {
        "Lute" => Plucked(t.Pluck(pitch, 1.7f, 0.85f).Low(6500).Lift(2400, 0.4f), seconds, 0.35f),
        "Harp" => Plucked(t.Pluck(pitch, 2.6f, 0.5f) + t.Tone(Wave.Sine, pitch, 2.4f).Fade(1.6f) * 0.15f, seconds, 1.2f),
        "Bass" => Plucked((t.Pluck(pitch, 1.6f, 0.35f) + t.Tone(Wave.Triangle, pitch, 1.6f).Fade(1.5f, 0.004f) * 0.4f).Drive(2.2f).Low(1800), seconds, 0.12f),
        "Dulcimer" => Plucked(t.Pluck(pitch, 1.8f, 0.6f).Low(3400) * 0.7f + t.Pluck(pitch * 1.003f, 1.8f, 0.3f) * 0.5f, seconds, 0.5f),
        "Flute" => Flute(t, pitch, seconds),
        "Fiddle" => Bowed(t, pitch, seconds, 0.07f, 3800) + t.Noise(seconds + 0.12f).Band(pitch * 3, 3).Hold(0.06f, 0.15f) * 0.02f,
        "Strings" => Bowed(t, pitch * 0.997f, seconds, 0.18f, 2600, t.Tone(Wave.Saw, pitch * 1.003f, seconds + 0.12f, 0.004f, t.Between(4.5f, 5.5f))),
        "Spiccato" => (Bowed(t, pitch, MathF.Min(seconds, 0.09f), 0.012f, 4200) + t.Noise(0.03f).Band(2200, 1).Fade(0.03f) * 0.05f) * 1.2f,
        "Horn" => Blown(t.Tone(Wave.Saw, Settle(pitch, seconds), seconds + 0.12f, 0.003f).Low(new Bend(2, 6, 5, 4) * pitch, 0.8f) * 0.7f + t.Tone(Wave.Sine, pitch, seconds + 0.12f) * 0.4f),
        "Brass" => Blown((t.Tone(Wave.Saw, pitch * 0.998f, seconds + 0.1f) + t.Tone(Wave.Saw, pitch * 1.002f, seconds + 0.1f)).Low(new Bend(3, 11, 8, 6) * pitch, 0.8f).Drive(1.4f).Lift(2200, 0.7f)),
        "Choir" => (Sing(t, pitch * 0.996f, seconds) + Sing(t, pitch * 1.005f, seconds)).Low(2600).Hold(0.16f, 0.3f),
        "Bell" => t.Struck("Bell", pitch, MathF.Max(1.6f, seconds)) * 0.5f,
        "Chime" => t.Struck("Chime", pitch, 1.3f) * 0.6f,
        "Marimba" => t.Struck("Marimba", pitch, 0.55f) + t.Noise(0.012f).Low(1800).Fade(0.01f) * 0.15f,
        "Timpani" => t.Struck("Skin", pitch, 1.1f) + t.Noise(0.03f).Low(600).Fade(0.03f),
        "Taiko" => t.Tone(Wave.Sine, (150, 92, 78), 0.6f).Fade(0.5f, 0.002f) * 1.2f + t.Struck("Skin", 118, 0.3f) * 0.5f + t.Noise(0.04f).Low(1400).Fade(0.03f) * 0.8f,
        "Frame" => t.Struck("Skin", 150, 0.3f) * 0.8f + t.Noise(0.03f).Low(2200).Fade(0.025f) * 0.4f,
        "Tom" => t.Tone(Wave.Sine, (190, 130, 118), 0.3f).Fade(0.26f, 0.002f) + t.Noise(0.03f).Low(2400).Fade(0.02f) * 0.4f,
        "Rim" => t.Struck("Wood", 820, 0.05f) * 0.6f,
        "Snare" => t.Struck("Skin", 210, 0.1f) * 0.5f + t.Noise(0.16f).Band(2600, 0.6f).Fade(0.13f) * 0.8f,
        "Shaker" => t.Noise(0.07f).Band(6200, 1.2f).Arc(0.35f) * 0.6f,
        "Jingle" => Recipes.Jingle(t, 0.16f) * 0.4f + t.Noise(0.06f).High(6000).Fade(0.05f) * 0.25f,
        "Cymbal" => t.Noise(1.8f).High(3800).Fade(1.5f, 0.01f) * 0.5f + t.Noise(1.2f).Band(7500, 2).Fade(0.8f) * 0.3f,
        "Swell" => t.Noise(seconds).Band((900, 5500), 0.7f).Shape((0.01f, 0.1f, 1)).Hold(0.02f, 0.05f) * 0.5f,
        _ => throw new KeyNotFoundException($"Nobody plays the \"{name}\"."),
    };

    /// <summary>
    /// Cut runs before note.Length is read, and it changes the note itself, so the release is never
    /// longer than what is left. With 0.5 seconds and a ring of 0.35 the note is cut at 0.85, and
    /// its release starts at 0.5, just where the written time ends. A note already shorter than
    /// that stays uncut and fades over its own last moments.
    /// </summary>
    static Sound Plucked(Sound note, float seconds, float ring) => note.Cut(seconds + ring).Hold(0.001f, MathF.Min(ring, note.Length));

    /// <summary>The lips push each note off, and then only carry it.</summary>
    static Sound Blown(Sound note) => note.Shape((1, 0.62f, 0.55f, 0.5f)).Hold(0.033f, 0.11f);

    /// <summary>
    /// The attack is in seconds, and dull is the highest cutoff in hertz that the low pass may
    /// reach. A second string may be handed in.
    /// </summary>
    static Sound Bowed(Take t, float pitch, float seconds, float attack, float dull, Sound? second = null)
    {
        var body = t.Tone(Wave.Saw, Settle(pitch, seconds), seconds + 0.12f, 0.005f, t.Between(5, 6));
        // Laid in before the filters and the envelope, so that both strings pass through them as
        // one body.
        if (second != null) body += second;
        // The cutoff follows the ninth multiple of the pitch until dull stops it: under a limit of
        // 3800, a note of 200 hertz is cut at 1800, one of 440 at 3800. The release of 0.15 is
        // longer than the 0.12 added to the tone, so it begins 0.03 seconds before the written end
        // and runs into the next note.
        return body.Low(MathF.Min(dull, pitch * 9), 0.6f).Lift(480, 0.3f).Lift(2700, 0.35f).Shape(s_breath).Hold(attack, 0.15f);
    }

    static Sound Flute(Take t, float pitch, float seconds)
    {
        // One rate serves the four tones and the tremble below, so they do not drift against each
        // other.
        var (whole, rate) = (seconds + 0.06f, t.Between(4.9f, 5.6f));
        var note = Settle(pitch, whole);
        // Multiplying a Bend makes a new one with all its points scaled, so the overtones slide
        // into place together with the ground note and stay whole multiples of it.
        var body = t.Tone(Wave.Sine, note, whole, 0.006f, rate) + t.Tone(Wave.Sine, note * 2, whole, 0.006f, rate) * 0.4f
            + t.Tone(Wave.Sine, note * 3, whole, 0.006f, rate) * 0.2f + t.Tone(Wave.Sine, note * 4, whole, 0.006f, rate) * 0.07f;
        // Steady air around the octave, and a puff of 0.07 seconds at the start that is loudest
        // after 0.021.
        var breath = t.Noise(whole).Band(pitch * 2, 2) * 0.05f + t.Noise(0.07f).Band(pitch * 2.5f, 2).Arc(0.3f) * 0.12f;
        return (body + breath).Tremble(rate, 0.12f).Shape(s_breath).Hold(0.04f, 0.09f);
    }

    /// <summary>A mouth or a finger finds its note within a moment.</summary>
    static Bend Settle(float pitch, float seconds) => new([pitch * 0.985f, .. Enumerable.Repeat(pitch, (int)(seconds / 0.05f) + 1)]);

    static Sound Sing(Take t, float pitch, float seconds)
    {
        var throat = Throat.Find("Choir");
        // The pitch is handed over as a ratio to the throat's own, on a copy of the take, so the
        // caller's take stays as it was. Play detunes its two voices before they come here: at a
        // written 300 hertz one has 298.8 and sings "o", the other 301.5 and sings "a".
        return throat.Say(t with { Pitch = pitch / throat.Pitch }, pitch > 300 ? "a" : "o", seconds + 0.25f);
    }
}
