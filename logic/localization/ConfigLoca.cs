using System.Text.Json;
using Pair = System.Collections.Generic.KeyValuePair<string, string>;

namespace App;

/// <summary>Finds the text of a key: in the player's language, else in English, else the key itself.</summary>
public static class ConfigLoca
{
    public static bool DebugModeEnabled;
    public static Dict ActiveDict;
    public static readonly Dict DefaultEnglishDict = Dict.English();
    public static bool ForceUseDefaulEnglishDict;

    /// <summary>In the order in which the settings step through them.</summary>
    public static readonly List<string> AllLanguages =
    [
        LanguageCodes.German, LanguageCodes.English, LanguageCodes.Spanish, LanguageCodes.French, LanguageCodes.Italian, LanguageCodes.Portuguese,
        LanguageCodes.Russian, LanguageCodes.ChineseTraditional, LanguageCodes.ChineseSimplified, LanguageCodes.Japanese, LanguageCodes.Korean,
    ];

    public static readonly Dictionary<string, string> LanguageNames = new()
    {
        [LanguageCodes.German] = "Deutsch",
        [LanguageCodes.English] = "English",
        [LanguageCodes.Spanish] = "Español",
        [LanguageCodes.French] = "Français",
        [LanguageCodes.Italian] = "Italiano",
        [LanguageCodes.Portuguese] = "Português (Brasil)",
        [LanguageCodes.Russian] = "Русский",
        [LanguageCodes.ChineseTraditional] = "繁體中文",
        [LanguageCodes.ChineseSimplified] = "简体中文",
        [LanguageCodes.Japanese] = "日本語",
        [LanguageCodes.Korean] = "한국어",
    };

    public static bool HasKey(string key) => DefaultEnglishDict.Contents.ContainsKey(key);

    /// <summary>Each pair is a placeholder with its dollar signs, such as "$Number$", and what stands in its place.</summary>
    public static string Lookup(string key, Pair? param1 = null, Pair? param2 = null, Pair? param3 = null) =>
        Lookup(new LookupQuery(key, param1, param2, param3));

    /// <summary>The same in the form that the language has for so many things.</summary>
    public static string LookupCounted(string key, long count, Pair? param1 = null, Pair? param2 = null, Pair? param3 = null)
    {
        if (key == null) return null;

        var dict = !ForceUseDefaulEnglishDict && ActiveDict?.Contents.ContainsKey(key) == true ? ActiveDict : DefaultEnglishDict;
        return Lookup(new LookupQuery(dict.FormOf(key, count), param1, param2, param3));
    }

    /// <summary>For names put together from what a server sends: empty when the game has no word for it.</summary>
    public static string LookupIfKnown(string key) => key != null && HasKey(key) ? Lookup(key) : "";

    public static string Lookup(in LookupQuery query)
    {
        if (query.Key == null) return null;

        var found = !ForceUseDefaulEnglishDict && ActiveDict != null && ActiveDict.TryLookup(query, out var text)
            || DefaultEnglishDict.TryLookup(query, out text);
        return found && DebugModeEnabled ? "!" + text : text;
    }

    public static string Lookup(LocaField field)
    {
        if (field == null) return null;

        Pair? Param(int index)
        {
            if (field.Params == null || index >= field.Params.Count) return null;

            var param = field.Params[index];
            return new(param.Key, param.IsLocaKey ? Lookup(param.Value) : param.Value);
        }
        return Lookup(field.PrimaryLocaKey, Param(0), Param(1), Param(2));
    }

    /// <summary>For texts that leave the device or go to a log.</summary>
    public static string LookupDefaultEnglish(string key, Pair? param1 = null, Pair? param2 = null, Pair? param3 = null)
    {
        if (key == null) return null;

        DefaultEnglishDict.TryLookup(new(key, param1, param2, param3), out var text);
        return text;
    }

    public readonly record struct LookupQuery(string Key, Pair? Param1 = null, Pair? Param2 = null, Pair? Param3 = null);

    /// <summary>The texts of one language by their keys.</summary>
    public sealed class Dict(Dictionary<string, string> contents, string language = LanguageCodes.English)
    {
        Dictionary<string, (string One, string Few)> m_forms;

        public Dict() : this([]) { }

        public Dictionary<string, string> Contents { get; } = contents;

        /// <summary>A key that is there already keeps its first text.</summary>
        public void Add(string key, string value) => Contents.TryAdd(key, value);

        public bool TryLookup(in LookupQuery query, out string result)
        {
            if (!Contents.TryGetValue(query.Key, out result))
            {
                result = query.Key;
                return false;
            }
            if (query.Param1 != null || query.Param2 != null || query.Param3 != null) result = Placeholders.Fill(result, query.Param1, query.Param2, query.Param3);
            return true;
        }

        /// <summary>The key of the text for so many things: "DaysOne" or "DaysFew" beside "Days", where the language has them.</summary>
        public string FormOf(string key, long count)
        {
            m_forms ??= Contents.Keys.Where(IsStem).ToDictionary(stem => stem, stem => (Known(stem + "One"), Known(stem + "Few")));
            if (!m_forms.TryGetValue(key, out var forms)) return key;

            return Plurals.FormFor(language, count) switch
            {
                PluralForm.One => forms.One ?? key,
                PluralForm.Few => forms.Few ?? key,
                _ => key,
            };
        }

        bool IsStem(string key) => Contents.ContainsKey(key + "One") || Contents.ContainsKey(key + "Few");
        string Known(string key) => Contents.ContainsKey(key) ? key : null;

        /// <summary>The English texts are built into the game, beside the accessors that are made from them.</summary>
        public static Dict English()
        {
            using var stream = typeof(ConfigLoca).Assembly.GetManifestResourceStream("Loca/en");
            var json = new byte[stream.Length];
            stream.ReadExactly(json);
            return Read("content/Loca/en.json", json);
        }

        /// <summary>Reads a translation file. A damaged one fails with its name, the line and the last key read.</summary>
        public static Dict Read(string name, ReadOnlySpan<byte> json, string language = LanguageCodes.English)
        {
            if (json.StartsWith("\uFEFF"u8)) json = json[3..];

            var contents = new Dictionary<string, string>(3600);
            var reader = new Utf8JsonReader(json);
            string key = null;
            try
            {
                reader.Read();
                if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException("This is no list of texts.");
                while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
                {
                    key = reader.GetString();
                    reader.Read();
                    if (!contents.TryAdd(key, reader.GetString())) throw new JsonException($"Duplicate key {key} in Loca dictionary");
                }
                return new Dict(contents, language);
            }
            catch (Exception fault) when (fault is JsonException or InvalidOperationException)
            {
                var line = json[..(int)reader.TokenStartIndex].Count((byte)'\n') + 1;
                throw new InvalidDataException($"{name}({line}), {key}: {ContentJson.ProblemOf(fault)}");
            }
        }
    }
}

partial class Loca
{
    static string Numeral(long number, ColorInt? color) => color is { } value ? StringHelpers.ColoredText(number, value) : number.ToString();
}

/// <summary>Fills the placeholders of a text one after another, each over the result of the one before.</summary>
static class Placeholders
{
    [ThreadStatic] static char[] t_text, t_next;

    public static string Fill(string text, Pair? first, Pair? second, Pair? third)
    {
        if (text == null) return null;

        t_text ??= new char[1024];
        t_next ??= new char[1024];
        Reserve(ref t_text, 0, text.Length);
        text.CopyTo(t_text);

        var length = Replace(first, text.Length);
        length = Replace(second, length);
        length = Replace(third, length);

        var filled = t_text.AsSpan(0, length);
        return filled.SequenceEqual(text) ? text : new string(filled);
    }

    static int Replace(Pair? pair, int length)
    {
        if (pair is not { Key.Length: > 0 } known) return length;

        var rest = t_text.AsSpan(0, length);
        var written = 0;
        for (var at = rest.IndexOf(known.Key); at >= 0; at = rest.IndexOf(known.Key))
        {
            Append(rest[..at], ref written);
            Append(known.Value, ref written);
            rest = rest[(at + known.Key.Length)..];
        }
        if (rest.Length == length) return length;

        Append(rest, ref written);
        (t_text, t_next) = (t_next, t_text);
        return written;
    }

    static void Append(ReadOnlySpan<char> part, ref int written)
    {
        Reserve(ref t_next, written, part.Length);
        part.CopyTo(t_next.AsSpan(written));
        written += part.Length;
    }

    static void Reserve(ref char[] buffer, int used, int more)
    {
        if (used + more > buffer.Length) Array.Resize(ref buffer, Math.Max(buffer.Length * 2, used + more));
    }
}
