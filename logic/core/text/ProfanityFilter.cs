/*
 * Judges a word against lists read from one text file per locale. IsWordOk asks Passes for English
 * and then for the given locale; Passes fetches the list through Words and compares by Holds.
 * Words reads a file at first need and keeps it in m_cache as long as the filter lives, so Prewarm
 * merely moves that reading forward.
 */
using System.Text.RegularExpressions;

namespace App;

/// <summary>Refuses names that hold a word of a list. Each language has its own, and the English one counts for all.</summary>
public sealed partial class ProfanityFilter(string? basePath = null)
{
    /// <summary>Shorter words of the list only forbid themselves.</summary>
    const int MinLengthForPartialMatch = 4;
    const string DefaultLocale = "en";

    /// <summary>
    /// These also serve as file names. IsWordOk judges a locale outside the list by English alone.
    /// </summary>
    public static readonly string[] SupportedLocales = ["en", "de", "es-es", "fr", "it", "ja", "ko", "pt-br", "ru", "tr", "zh-cn", "zh-tw"];

    readonly string m_basePath = Path.Combine(basePath ?? "", "Database/ProfanityFilter");
    readonly Dictionary<string, string[]> m_cache = [];

    public void Prewarm(string locale) => Words(locale);

    public bool IsWordOk(string locale, string word) =>
        Passes(DefaultLocale, word) && (locale == DefaultLocale || !SupportedLocales.Contains(locale) || Passes(locale, word));

    bool Passes(string locale, string word)
    {
        // Joins what separators part: "Ab-c d" becomes "abcd".
        var whole = Spaces().Replace(word.ToLowerInvariant().Replace('-', ' ').Replace('_', ' '), "");
        return !Array.Exists(Words(locale), bad => Holds(whole, bad) || Array.Exists(Spaces().Split(word), part => Holds(part, bad)));
    }

    /// <summary>
    /// With "abcd" listed, "abcdx" and "xabcd" are held, but "xabcdx" is not.
    /// </summary>
    static bool Holds(string candidate, string bad) => bad.Length < MinLengthForPartialMatch
        ? candidate == bad
        : candidate.StartsWith(bad, StringComparison.Ordinal) || candidate.EndsWith(bad, StringComparison.Ordinal);

    string[] Words(string locale)
    {
        if (m_cache.TryGetValue(locale, out var words)) return words;

        return m_cache[locale] = [.. ContentFile.ReadLines($"{m_basePath}/{locale}.txt").Select(line => Spaces().Replace(line, "")).Where(line => line.Length > 0)];
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();
}
