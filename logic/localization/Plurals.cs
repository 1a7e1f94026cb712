/*
 * Picks the plural form for a count, from which Dict.FormOf chooses the key of a text; languages
 * without a rule of their own use One for 1 alone.
 */
namespace App;

public enum PluralForm { One, Few, Many }

/// <summary>Which form of a word goes with a number.</summary>
static class Plurals
{
    /// <summary>
    /// Russian tests 11 to 14 first: 11 gives Many although it ends in 1, while 21 gives One and 22
    /// Few.
    /// </summary>
    public static PluralForm FormFor(string language, long count) => language switch
    {
        LanguageCodes.French or LanguageCodes.Portuguese => count is 0 or 1 ? PluralForm.One : PluralForm.Many,
        LanguageCodes.Russian => (count % 10, count % 100) switch
        {
            (_, >= 11 and <= 14) => PluralForm.Many,
            (1, _) => PluralForm.One,
            (>= 2 and <= 4, _) => PluralForm.Few,
            _ => PluralForm.Many,
        },
        _ => count == 1 ? PluralForm.One : PluralForm.Many,
    };
}
