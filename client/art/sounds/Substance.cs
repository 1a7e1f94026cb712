/*
 * Take.Struck looks a material up here by name and adds up one fading sine for each of its tones,
 * so a new material needs only a new row.
 */
namespace View;

/// <summary>The tones in which a struck thing rings: how high beside its lowest, how loud, and for what share of the time.</summary>
static class Substance
{
    /// <summary>
    /// Ratio multiplies the asked pitch, and exactly 1 marks the tone that Struck keeps in tune;
    /// others stray by up to 1%. In Bell that is not the lowest: 0.5 hums an octave below. Ring
    /// scales the fading time and must stay above 0: Steel struck for 1 s has its first tone down
    /// to about 0.4% after 0.7 s.
    /// </summary>
    static readonly Dictionary<string, (float Ratio, float Level, float Ring)[]> s_all = new()
    {
        ["Steel"] = [(1, 0.5f, 0.7f), (2.76f, 0.8f, 1), (2.81f, 0.5f, 0.9f), (5.4f, 0.5f, 0.55f), (8.93f, 0.25f, 0.3f)],
        ["Coin"] = [(1, 1, 1), (1.51f, 0.5f, 0.8f), (2.19f, 0.45f, 0.5f), (3.02f, 0.2f, 0.3f)],
        ["Bell"] = [(0.5f, 0.3f, 1), (1, 1, 0.9f), (1.19f, 0.4f, 0.6f), (1.5f, 0.25f, 0.5f), (2, 0.5f, 0.45f), (2.74f, 0.2f, 0.3f), (4.1f, 0.08f, 0.2f)],
        ["Chime"] = [(1, 1, 1), (2.76f, 0.22f, 0.3f), (5.4f, 0.08f, 0.12f)],
        ["Glass"] = [(1, 1, 1), (2.32f, 0.5f, 0.7f), (4.25f, 0.3f, 0.45f), (6.63f, 0.15f, 0.3f)],
        ["Ice"] = [(1, 0.8f, 0.6f), (1.83f, 1, 0.8f), (3.1f, 0.5f, 0.5f), (4.7f, 0.35f, 0.35f), (7.2f, 0.2f, 0.2f)],
        ["Wood"] = [(1, 1, 1), (2.57f, 0.45f, 0.5f), (4.6f, 0.25f, 0.3f), (6.9f, 0.1f, 0.2f)],
        ["Clay"] = [(1, 1, 1), (1.72f, 0.8f, 0.8f), (2.63f, 0.6f, 0.6f), (3.9f, 0.4f, 0.4f), (5.3f, 0.25f, 0.3f)],
        ["Stone"] = [(1, 1, 1), (1.6f, 0.7f, 0.7f), (2.35f, 0.5f, 0.5f), (3.4f, 0.35f, 0.4f)],
        ["Skin"] = [(1, 1, 1), (1.59f, 0.45f, 0.5f), (2.14f, 0.3f, 0.4f), (2.65f, 0.15f, 0.3f)],
        ["Marimba"] = [(1, 1, 1), (3.93f, 0.18f, 0.25f), (9.2f, 0.05f, 0.1f)],
    };

    /// <summary>
    /// Hands out the table's own array, shared by all strokes, so callers only read it. Names are
    /// case-sensitive.
    /// </summary>
    public static (float Ratio, float Level, float Ring)[] Find(string name) =>
        s_all.TryGetValue(name, out var tones) ? tones : throw new KeyNotFoundException($"No substance is called \"{name}\": there are {string.Join(", ", s_all.Keys)}.");
}
