/*
 * Lays single events at uneven times over a bed of filtered noise, and closes the result into a
 * loop. The event loops stop some seconds before the end, because Lay lengthens the bed when a
 * sound runs past it. Endless then folds the last three seconds over the first, so a take must be
 * longer than that and comes back three seconds shorter.
 */
namespace View;

/// <summary>What one hears when nothing happens. Each side of the head is made by itself, so that the place has width.</summary>
static partial class Recipes
{
    static Sound Cave(Take t)
    {
        var cave = t.Noise(t.Length).Low(170).Flutter(t.Random, 0.35f, 0.5f) * 2.2f + t.Noise(t.Length).Band(420, 2.5f).Flutter(t.Random, 0.5f, 0.9f) * 0.45f
            + t.Noise(t.Length).Band(980, 6).Flutter(t.Random, 0.3f, 1) * 0.14f;
        // Water finds its way down everywhere.
        for (var time = 1.2f; time < t.Length - 3; time += t.Between(1.6f, 4.5f))
        {
            var pitch = t.Between(900, 1900);
            // A drop of 1000 hertz dips to 900 and leaps to 1700. With its room it lasts 1.86
            // seconds, which fits into the three kept free.
            cave.Lay(t.Tone(Wave.Sine, (pitch, pitch * 0.9f, pitch * 1.7f), 0.06f).Fade(0.055f, 0.002f).Room(1.8f, 0.3f) * t.Between(0.04f, 0.12f), time);
        }
        for (var time = 5f; time < t.Length - 4; time += t.Between(9, 16))
            cave.Lay(t.Noise(2.5f).Low((120, 70)).Flutter(t.Random, 14, 0.6f).Arc(0.3f) * 1.2f, time);
        // Cut must come before Endless: a tail beyond the length would move the stretch that is
        // folded.
        return cave.Cut(t.Length).Endless(3);
    }

    static Sound Sky(Take t)
    {
        var sky = t.Noise(t.Length).Band(380, 0.9f).Flutter(t.Random, 0.4f, 0.75f) + t.Noise(t.Length).Band(2600, 0.7f).Flutter(t.Random, 0.6f, 0.9f).Flutter(t.Random, 9, 0.4f) * 0.28f;
        for (var time = 0.8f; time < t.Length - 4; time += t.Between(2.2f, 6))
        {
            var (pitch, level, song) = (t.Between(1900, 3300), t.Between(0.02f, 0.075f), Sound.Silence(0.1f));
            // The limit is drawn anew before each call, so there are two to five calls, and five
            // are rare: the third comes in three of four cases, the fourth then in two, the fifth
            // in one.
            for (var call = 0; call < t.Random.Next(2, 6); call++)
                song.Lay(t.Tone(Wave.Sine, new Bend(1, 1.22f, 0.94f) * (pitch * t.Between(0.94f, 1.06f)), 0.09f, 0.02f, 38).Arc(0.35f), call * 0.13f);
            sky.Lay(song.Room(1.2f, 0.25f) * level, time);
        }
        return sky.Cut(t.Length).Endless(3);
    }

    /// <summary>A fire of one's own, and crickets beyond its light.</summary>
    static Sound Hearth(Take t)
    {
        var hearth = t.Noise(t.Length).Low(240).Flutter(t.Random, 5, 0.6f) * 1.1f + t.Noise(t.Length).Band(900, 0.8f).Flutter(t.Random, 11, 0.85f) * 0.16f
            + t.Crackle(t.Length, 9).Band(1500, 0.8f) * 1.5f + t.Crackle(t.Length, 1.2f).Low(2600) * 1.4f;
        // At full depth the tremble chops each chirp into about 13 pulses, 31 a second for 0.42
        // seconds.
        for (var time = 0.5f; time < t.Length - 2; time += t.Between(0.9f, 2.6f))
            hearth.Lay(t.Tone(Wave.Sine, 3900 * t.Between(0.97f, 1.03f), 0.42f).Tremble(31, 1).Arc(0.5f) * t.Between(0.008f, 0.02f), time);
        return hearth.Cut(t.Length).Endless(3);
    }
}
