/*
 * Makes the sounds of fighting by mixing short layers of filtered noise, tones and struck
 * materials. A recipe gets a Take, which carries pitch, power, length, kind and the source of
 * chance, and returns one Sound. Thump, Debris, Bubbles and Rumble are building blocks that
 * several recipes share, while Crit and Volley call whole recipes with a changed copy of the Take.
 * Where a recipe depends on the kind, one it does not know ends in an exception from Unknown.
 */
namespace View;

/// <summary>
/// Each function here is a recipe that a row of content/Sounds/Sounds.csv can name. It makes one take; levels, fades and
/// loudness are evened out afterwards.
/// </summary>
static partial class Recipes
{
    /// <summary>A blade through the air.</summary>
    static Sound Swing(Take t) =>
        t.Noise(t.Length).Band(new Bend(600, 2100, 700) * (t.Pitch * t.Vary(0.16f)), 5).Arc(0.45f) * 2.4f
        + t.Noise(t.Length).Band(new Bend(2600, 4800, 2200) * (t.Pitch * t.Vary(0.16f)), 1.8f).Arc(0.5f) * 0.15f
        + t.Noise(t.Length).Low(260).Arc(0.4f) * 0.8f * t.Power;

    /// <summary>A blow, by what strikes: the thump of the body is the same, the edge and the ring are the weapon's.</summary>
    static Sound Hit(Take t)
    {
        // Power scales only the thump, not the slap of noise: Crit's 1.4 makes it 0.91, Volley's
        // 0.7 makes it 0.455. A strong blow thus gets heavier, not sharper.
        var body = Thump(t, 172 * t.Vary(0.12f), 0.16f) * (0.65f * t.Power) + t.Noise(0.11f).Band(new Bend(1500, 600) * t.Vary(0.25f), 0.9f).Fade(0.085f, 0.002f) * 0.9f;
        // Adds a dull knock for Wood, Ice and Stone. Steel and Fist start from the bare body, as
        // they bring a noise of their own.
        var blow = body + t.Noise(0.05f).Low(3200 * t.Vary(0.3f)).Fade(0.035f) * 0.6f;
        return t.Kind switch
        {
            "Steel" => body + (t.Noise(0.007f).High(2800).Fade(0.007f, 0.0003f) + t.Noise(0.1f).Band(new Bend(7000, 2600) * t.Vary(0.2f), 1).Fade(0.1f) * 0.7f).Low(7000) * 0.9f
                + (t.Struck("Steel", 1130 * t.Vary(0.1f), 0.3f) + t.Struck("Steel", 1510 * t.Vary(0.1f), 0.3f) * 0.7f) * 0.12f,
            "Wood" => blow * 0.6f + t.Struck("Wood", 270 * t.Vary(0.15f), 0.11f) * 1.1f + t.Struck("Wood", 410 * t.Vary(0.2f), 0.07f) * 0.3f,
            "Ice" => blow * 0.6f + t.Struck("Ice", 1500 * t.Vary(0.15f), 0.3f) * 0.25f + Debris(t, "Ice", 2300, 7, 0.18f) * 0.3f + t.Noise(0.15f).High(4200).Fade(0.1f) * 0.3f,
            "Fist" => body + t.Noise(0.09f).Band(420 * t.Vary(0.15f), 2.5f).Fade(0.08f, 0.002f) * 3,
            "Stone" => blow + t.Struck("Stone", 330, 0.12f) * 0.4f + t.Crackle(0.25f, (180, 20)).Low(2600) * 0.6f,
            _ => throw Unknown(t),
        };
    }

    /// <summary>The blow that one waits for: the ordinary one, a bright edge, and depth below.</summary>
    static Sound Crit(Take t) =>
        Hit(t with { Kind = "Steel", Power = 1.4f }) + Thump(t, 110, 0.35f) * 0.8f + t.Struck("Bell", 880, 0.6f) * 0.4f + t.Struck("Steel", 1318, 0.4f) * 0.16f
        + (t.Noise(0.1f).Band((900, 5000), 1.5f).Arc(0.9f) * 0.6f + t.Noise(0.22f).Band((5200, 1400), 1).Fade(0.2f).After(0.09f) * 0.5f);

    /// <summary>A foot: heel, then sole.</summary>
    static Sound Step(Take t) => t.Kind switch
    {
        "Stone" => Thump(t, 120, 0.06f) * 0.7f + t.Noise(0.035f).Band(1500 * t.Vary(0.2f), 1.1f).Fade(0.03f) + t.Noise(0.05f).Band(2500 * t.Vary(0.15f), 1.2f).Fade(0.05f, 0.006f).After(0.05f) * 0.4f,
        "Grass" => Thump(t, 95, 0.05f) * 0.5f + t.Noise(0.13f).Band((1900, 3400 * t.Vary(0.15f), 2200), 0.9f).Flutter(t.Random, 90, 0.9f).Arc(0.3f),
        "Ice" => Thump(t, 110, 0.06f) * 0.5f + t.Crackle(0.12f, (900, 250)).Band(2400 * t.Vary(0.2f), 0.8f).Arc(0.25f) * 1.5f + t.Struck("Ice", 2100 * t.Vary(0.12f), 0.05f) * 0.08f,
        _ => throw Unknown(t),
    };

    /// <summary>Something breaks, and its pieces fall.</summary>
    static Sound Smash(Take t)
    {
        // Shared by all kinds, which only change its level: 0.6 for Poison, 1.4 for Stone.
        var blow = Thump(t, 150, 0.14f) * 0.8f + t.Noise(0.05f).Fade(0.04f) * 0.5f;
        // A kind is not the same as a substance: Pumpkin and Poison are kinds only, and Poison
        // breaks as "Glass". Most pieces and tails stretch with the take's length, but Wood's
        // crackle and Poison's shards stay at 0.3 seconds.
        return t.Kind switch
        {
            "Clay" => blow + t.Struck("Clay", 680, 0.12f) * 0.4f + Debris(t, "Clay", 1100, 14, t.Length) * 0.45f + t.Noise(t.Length).Band((3800, 2000), 1).Fade(t.Length * 0.6f) * 0.35f,
            "Wood" => blow + t.Struck("Wood", 190, 0.16f) * 0.7f + Debris(t, "Wood", 380, 11, t.Length) * 0.5f + t.Crackle(0.3f, (300, 30)).Low(3500) * 0.8f,
            "Pumpkin" => blow + t.Noise(0.22f).Low((1500, 300)).Flutter(t.Random, 50, 0.8f).Fade(0.2f) * 1.2f + Bubbles(t, 240, 6, t.Length * 0.8f) * 0.35f,
            "Poison" => blow * 0.6f + Debris(t, "Glass", 1900, 10, 0.3f) * 0.3f + Bubbles(t, 420, 12, t.Length) * 0.4f + t.Noise(t.Length).High(3000).Fade(t.Length) * 0.18f,
            "Stone" => blow * 1.4f + Rumble(t, t.Length) + Debris(t, "Stone", 260, 20, t.Length) * 0.6f,
            _ => throw Unknown(t),
        };
    }

    /// <summary>
    /// String, flight and wooden knock all start together, so this is the shot leaving the bow, not
    /// the arrow striking. Only the flight follows the take's length.
    /// </summary>
    static Sound Arrow(Take t) =>
        t.Pluck(150, 0.12f, 0.5f).Fade(0.1f) * 0.8f + t.Noise(t.Length).Band((3600, 1700, 1100), 2.5f).Arc(0.25f) + t.Struck("Wood", 520, 0.05f) * 0.25f;

    /// <summary>
    /// The pistol ignores the take's length. The cannon's tail follows it, but its thump does not:
    /// 0.45 becomes 0.675 seconds in Thump.
    /// </summary>
    static Sound Shot(Take t) => t.Kind switch
    {
        "Pistol" => t.Noise(0.03f).Fade(0.02f) + t.Noise(0.3f).Low((5000, 500)).Drive(2).Fade(0.16f) + Thump(t, 210, 0.12f) + t.Struck("Steel", 1300, 0.06f) * 0.08f,
        "Cannon" => t.Noise(0.04f).Low(4000).Fade(0.03f) + Thump(t, 105, 0.45f) * 1.6f + t.Noise(t.Length).Low((2200, 160)).Drive(2.5f).Fade(t.Length * 0.7f) * 0.9f,
        _ => throw Unknown(t),
    };

    /// <summary>Many blades or spikes, one after the other.</summary>
    static Sound Volley(Take t)
    {
        var volley = Sound.Silence(t.Length);
        // Seven blows on a grid of eighths: the last begins at six eighths, which leaves it a
        // quarter of the length to sound. With a length of 0.8 they start 0.1 apart.
        for (var i = 0; i < 7; i++)
        {
            // The copy's length shortens only the swing, since Hit has fixed times of its own.
            // Setting Kind here lets Volley work whatever kind its own take has.
            var blow = t with { Number = i * 3, Length = 0.14f, Kind = "Steel", Power = 0.7f };
            volley.Lay(Swing(blow) * 0.7f, i * t.Length / 8);
            // Comes 0.07 after its swing, halfway through the swing's 0.14 seconds.
            volley.Lay(Hit(blow) * 0.5f, i * t.Length / 8 + 0.07f);
        }
        return volley;
    }

    /// <summary>A shield that answers.</summary>
    static Sound Guard(Take t) =>
        Thump(t, 150, 0.16f) + t.Struck("Steel", 392, 0.45f) * 0.25f + t.Struck("Bell", 587, t.Length) * 0.35f + t.Noise(t.Length).Band(new Bend(700, 2600) * t.Pitch, 2.5f).Arc(0.2f) * 0.35f;

    /// <summary>Money as a weapon.</summary>
    static Sound Fling(Take t) => Swing(t) * 0.7f + Coin(t with { Pitch = 1 }).After(0.06f) * 0.5f;

    /// <summary>A bomb far enough away to like it.</summary>
    static Sound Bomb(Take t) =>
        t.Noise(0.04f).Low(5000).Fade(0.03f) * 0.8f + Thump(t, 95, 0.4f) * 1.3f + t.Noise(t.Length).Low((2600, 180)).Drive(2).Flutter(t.Random, 25, 0.4f).Fade(t.Length * 0.8f, 0.004f)
        + t.Crackle(t.Length, (120, 15)).Low(3000) * 0.4f;

    /// <summary>A falling tone that one feels, and a knock above it for those with small loudspeakers.</summary>
    static Sound Thump(Take t, float pitch, float seconds) =>
        t.Tone(Wave.Sine, Sink(pitch, seconds * 1.5f), seconds * 1.5f).Fade(seconds * 1.5f) * 0.42f
        + t.Noise(seconds * 0.5f).Band(new Bend(pitch * 4.5f, pitch * 2.5f), 1.3f).Fade(seconds * 0.35f, 0.002f) * 0.75f;

    /// <summary>Falls by an octave at once, so that there is time left to hear the low note.</summary>
    static Bend Sink(float pitch, float seconds)
    {
        const float fall = 0.018f, step = 0.006f;
        // Starts at 1.4 times the pitch and sinks towards 0.7 times: 172 goes from about 241 to
        // 120, and after 0.018 seconds has reached about 165. The two extra points make up for
        // rounding down and leave at least two for the shortest sound. Thump gives the tone the
        // same seconds; a different length there would stretch or squeeze the fall.
        return new([.. Enumerable.Range(0, (int)(seconds / step) + 2).Select(i => 0.7f * pitch * (1 + MathF.Exp(-i * step / fall)))]);
    }

    /// <summary>
    /// The filter closes from 420 to 110 while the noise fades, so the rumble sinks as it dies
    /// away.
    /// </summary>
    static Sound Rumble(Take t, float seconds) => t.Noise(seconds).Low((420, 110)).Flutter(t.Random, 22, 0.6f).Fade(seconds, 0.01f) * 1.6f;

    /// <summary>Pieces that strike the ground, fewer and softer with time.</summary>
    static Sound Debris(Take t, string substance, float pitch, int count, float seconds)
    {
        var pieces = Sound.Silence(seconds);
        for (var i = 0; i < count; i++)
        {
            // The power crowds the pieces towards the start: a draw of 0.5 becomes about 0.31, so
            // half of them fall within the first third.
            var when = MathF.Pow(t.Random.NextSingle(), 1.7f);
            // The last 0.12 seconds stay free of new strikes, as one is given up to 0.11. In a
            // sound shorter than that, all pieces strike at the start instead of at a negative
            // time. Late pieces lose up to three quarters of their level.
            pieces.Lay(t.Struck(substance, pitch * t.Between(0.6f, 1.9f), t.Between(0.04f, 0.11f)) * ((1 - 0.75f * when) * t.Between(0.3f, 1)), when * MathF.Max(0, seconds - 0.12f));
        }
        return pieces.Cut(seconds);
    }

    static Sound Bubbles(Take t, float pitch, int count, float seconds)
    {
        var bubbles = Sound.Silence(seconds);
        for (var i = 0; i < count; i++)
        {
            var (low, life) = (pitch * t.Between(0.6f, 1.8f), t.Between(0.03f, 0.09f));
            // Each bubble gets its own slot of the time and a random place within it, so they come
            // evenly where Debris thins out. Its tone rises to 2.1 times its start, a little over
            // an octave.
            bubbles.Lay(t.Tone(Wave.Sine, (low, low * 1.2f, low * 2.1f), life).Fade(life, 0.006f) * t.Between(0.4f, 1), (i + t.Random.NextSingle()) / count * MathF.Max(0, seconds - 0.1f));
        }
        return bubbles.Cut(seconds);
    }

    /// <summary>
    /// Callers leave out the second argument, and the compiler fills in the name of the recipe that
    /// calls. It returns the exception instead of throwing it, so that a switch arm can say throw
    /// itself.
    /// </summary>
    static KeyNotFoundException Unknown(Take t, [System.Runtime.CompilerServices.CallerMemberName] string recipe = "") => new($"The recipe {recipe} knows no kind \"{t.Kind}\".");
}
