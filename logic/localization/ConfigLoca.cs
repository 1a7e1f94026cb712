using System.Text.Json;

namespace App;

/// <summary>
/// Every text of the game by its key: in the player's language, else in English, else the key itself. Accessors for all
/// keys are generated from content/Loca/en.json.
/// </summary>
public static partial class ConfigLoca
{
    public static readonly List<string> AllLanguages = ["de", "en", "es-ES", "fr", "it", "pt-BR", "ru", "zh-TW", "zh-CN", "ja", "ko"];

    public static readonly Dictionary<string, string> LanguageNames = new()
    {
        ["de"] = "Deutsch",
        ["en"] = "English",
        ["es-ES"] = "Español",
        ["fr"] = "Français",
        ["it"] = "Italiano",
        ["pt-BR"] = "Português (Brasil)",
        ["ru"] = "Русский",
        ["zh-TW"] = "繁體中文",
        ["zh-CN"] = "简体中文",
        ["ja"] = "日本語",
        ["ko"] = "한국어",
    };

    /// <summary>Marks every text that was found, so that untranslated words on the screen stand out.</summary>
    public static bool DebugModeEnabled { get; set; }

    /// <summary>The texts of the player's language; null while there are none.</summary>
    public static Dict ActiveDict { get; set; }
    public static bool ForceUseDefaulEnglishDict { get; set; }
    public static readonly Dict DefaultEnglishDict = Load("en");

    public static bool HasKey(string key) => DefaultEnglishDict.Contents.ContainsKey(key);

    /// <summary>Reads content/Loca/CODE.json; fails as reading a file does when it is missing or damaged.</summary>
    public static Dict Load(string language)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "content", "Loca", language + ".json");
        using var file = File.OpenRead(path);
        return new(JsonSerializer.Deserialize<Dictionary<string, string>>(file));
    }

    public static string Lookup(string key, KeyValuePair<string, string>? param1 = null, KeyValuePair<string, string>? param2 = null, KeyValuePair<string, string>? param3 = null) =>
        Lookup(new LookupQuery(key, param1, param2, param3));

    public static string Lookup(LookupQuery query)
    {
        if (query.Key == null) return null;

        string text = null;
        var found = !ForceUseDefaulEnglishDict && ActiveDict != null && ActiveDict.TryLookup(query, out text);
        if (!found && !DefaultEnglishDict.TryLookup(query, out text)) return query.Key;

        return DebugModeEnabled ? "!" + text : text;
    }

    /// <summary>A text that travels as data: a key whose placeholders may be keys themselves.</summary>
    public static string Lookup(LocaField field)
    {
        if (field == null) return null;

        KeyValuePair<string, string>? Param(int index)
        {
            if (field.Params == null || index >= field.Params.Count) return null;

            var param = field.Params[index];
            return new(param.Key, param.IsLocaKey ? Lookup(param.Value) : param.Value);
        }
        return Lookup(field.PrimaryLocaKey, Param(0), Param(1), Param(2));
    }

    /// <summary>For what leaves the device or goes to a log: always the English text.</summary>
    public static string LookupDefaultEnglish(string key) => LookupDefaultEnglish(new LookupQuery(key, null, null, null));
    public static string LookupDefaultEnglish(LookupQuery query) => DefaultEnglishDict.TryLookup(query, out var text) ? text : query.Key;

    /// <summary>A key with up to three placeholders, each written as in the text: "$Number$".</summary>
    public readonly record struct LookupQuery(string Key, KeyValuePair<string, string>? Param1, KeyValuePair<string, string>? Param2, KeyValuePair<string, string>? Param3);

    /// <summary>The texts of one language.</summary>
    public sealed class Dict(Dictionary<string, string> contents)
    {
        public Dict() : this([]) { }

        public Dictionary<string, string> Contents { get; } = contents;

        public void Add(string key, string value) => Contents.TryAdd(key, value);

        public bool TryLookup(LookupQuery query, out string result)
        {
            if (query.Key == null || !Contents.TryGetValue(query.Key, out result))
            {
                result = query.Key;
                return false;
            }
            result = Fill(Fill(Fill(result, query.Param1), query.Param2), query.Param3);
            return true;
        }

        static string Fill(string text, KeyValuePair<string, string>? param) =>
            text != null && param is { Key.Length: > 0 } pair ? text.Replace(pair.Key, pair.Value, StringComparison.Ordinal) : text;
    }
}

partial class Loca
{
    static string Numeral(long number, ColorInt? color) => color is { } value ? StringHelpers.ColoredText(number.ToString(), value) : number.ToString();
}
