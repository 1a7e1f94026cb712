/*
 * Adds joining and searching to StringBuilder, and changes of case and removal of tags to strings.
 * Having no namespace, the class can be used without a using line.
 */
using System.Text;
using System.Text.RegularExpressions;

public static partial class StringExtensions
{
    /// <summary>
    /// Appends the pieces one by one, which spares a joined string in between.
    /// </summary>
    public static StringBuilder Append(this StringBuilder builder, string a, string b) => builder.Append(a).Append(b);
    public static StringBuilder Append(this StringBuilder builder, string a, string b, string c) => builder.Append(a, b).Append(c);
    public static StringBuilder Append(this StringBuilder builder, string a, string b, string c, string d) => builder.Append(a, b).Append(c, d);
    public static StringBuilder Append(this StringBuilder builder, string a, string b, string c, string d, string e) => builder.Append(a, b, c).Append(d, e);

    public static bool Contains(this StringBuilder builder, string value) => builder.IndexOf(value) != -1;

    /// <summary>
    /// Compares character by character, minding case, without turning the builder into a string. A
    /// start outside the text gives -1, even for an empty value.
    /// </summary>
    public static int IndexOf(this StringBuilder builder, string value, int startIndex = 0)
    {
        if (startIndex < 0 || startIndex >= builder.Length) return -1;

        // A value longer than the builder makes this bound negative, so the loop never runs.
        for (var start = startIndex; start <= builder.Length - value.Length; start++)
        {
            var same = 0;
            while (same < value.Length && builder[start + same] == value[same]) same++;
            if (same == value.Length) return start;
        }
        return -1;
    }

    /// <summary>As it is written within a sentence: only German keeps the capitals of names there.</summary>
    public static string ToLowerLoca(this string s) => App.Binder.LocaSystem?.ActiveLanguage == LanguageCodes.German ? s : s.ToLower();
    /// <summary>
    /// ToUpper leaves ß alone, hence the replacement: "Straße" becomes "STRASSE".
    /// </summary>
    public static string ToUpperLoca(this string s) => string.IsNullOrEmpty(s) ? null : s.ToUpper().Replace("ß", "SS");
    /// <summary>
    /// Deletes tags and keeps what stands between them: "&lt;b&gt;Hi&lt;/b&gt;" becomes "Hi".
    /// </summary>
    public static string ToHtmlTagEscapedString(this string s) => Tag().Replace(s, "");

    [GeneratedRegex("<.*?>")]
    private static partial Regex Tag();
}
