using System.Text.RegularExpressions;

namespace App;

/// <summary>Holds a translation against the English texts: what is filled in and what is marked must be the same.</summary>
public static partial class Translations
{
    /// <summary>Each fault names its key.</summary>
    public static IEnumerable<string> FindFaults(ConfigLoca.Dict translation)
    {
        var english = ConfigLoca.DefaultEnglishDict.Contents;
        foreach (var (key, text) in translation.Contents)
        {
            // One or a few things may be said with the number or without it.
            var models = new[] { key, key.EndsWith("One") || key.EndsWith("Few") ? key[..^3] : key }.Where(english.ContainsKey).Select(model => Marks(english[model])).ToList();
            var marks = Marks(text);
            if (models.Count == 0) yield return $"{key}: there is no such text in English";
            else if (!models.Exists(marks.SequenceEqual)) yield return $"{key}: has [{string.Join(' ', marks)}] in place of [{string.Join(' ', models[0])}]";
        }
    }

    static List<string> Marks(string text) => [.. Mark().Matches(text).Select(mark => mark.Value).Order(StringComparer.Ordinal)];

    [GeneratedRegex(@"\$\w+\$|\{\d\}|</?[a-z]+(=[^>]*)?>")]
    private static partial Regex Mark();
}
