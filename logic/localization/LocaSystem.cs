/*
 * Settles the game's language once, in the constructor of LocaSystem, and hands its texts to
 * ConfigLoca. FindLanguage takes the player's choice or the device's code, and Supported maps it
 * to a language code of the game. TryLoadDict then reads the content file, and English takes over
 * if that fails. Choose only writes preferences, which the next construction reads.
 */
using Engine;

namespace App;

static partial class Binder
{
    public static LocaSystem LocaSystem { get; set; }
}

public static class LanguageCodes
{
    public const string ChineseSimplified = "zh-CN";
    public const string ChineseTraditional = "zh-TW";
    public const string English = "en";
    public const string French = "fr";
    public const string German = "de";
    public const string Italian = "it";
    public const string Japanese = "ja";
    public const string Korean = "ko";
    public const string Portuguese = "pt-BR";
    public const string Russian = "ru";
    public const string Spanish = "es-ES";
}

/// <summary>Chooses the language when the game starts: the one that the player set, else that of the device, else English.</summary>
public sealed class LocaSystem
{
    /// <summary>
    /// Looked up before the prefixes. Bare "zh", "pt" and "es" match no prefix and would end as
    /// English; "zh-Hant-HK" would otherwise match "zh-Hant" and get Traditional Chinese.
    /// </summary>
    static readonly Dictionary<string, string> s_exact = new()
    {
        ["zh"] = LanguageCodes.ChineseSimplified,
        ["pt"] = LanguageCodes.Portuguese,
        ["es"] = LanguageCodes.Spanish,
        ["zh-Hant-HK"] = LanguageCodes.English,
    };

    /// <summary>
    /// The first match wins, so a prefix that begins with another one has to stand before it.
    /// "de-AT" becomes German, while "es-MX" matches nothing and becomes English.
    /// </summary>
    static readonly (string Prefix, string Language)[] s_prefixes =
    [
        ("zh-CN", LanguageCodes.ChineseSimplified),
        ("zh-TW", LanguageCodes.ChineseTraditional),
        ("zh-Hans", LanguageCodes.ChineseSimplified),
        ("zh-Hant", LanguageCodes.ChineseTraditional),
        ("zh-MO", LanguageCodes.ChineseTraditional),
        ("zh-SG", LanguageCodes.ChineseSimplified),
        ("en", LanguageCodes.English),
        ("fr", LanguageCodes.French),
        ("de", LanguageCodes.German),
        ("it", LanguageCodes.Italian),
        ("ja", LanguageCodes.Japanese),
        ("ko", LanguageCodes.Korean),
        ("pt-BR", LanguageCodes.Portuguese),
        ("ru", LanguageCodes.Russian),
        ("es-ES", LanguageCodes.Spanish),
    ];

    public LocaSystem()
    {
        Binder.Log.Development($"System language: {GetSystemLanguage()}");
        ActiveLanguage = FindLanguage();
        // Fails for a missing or unreadable file. Language and texts then change to English
        // together, so that ActiveLanguage names the texts in use.
        if (!TryLoadDict(ActiveLanguage, out var dict))
        {
            ActiveLanguage = LanguageCodes.English;
            dict = ConfigLoca.DefaultEnglishDict;
        }
        // Records the language in use and leaves LanguageChosen alone; that flag is set in Choose.
        PlayerPreferences.SetString(PlayerPreferencesStringKey.Language, ActiveLanguage);

        // Until this is set, lookups find no active texts and answer in English.
        ConfigLoca.ActiveDict = dict;
        ConfigLoca.ForceUseDefaulEnglishDict = false;
        // Marks found texts with a "!", and needs both cheats and the developer's preference.
        ConfigLoca.DebugModeEnabled = ConfigApp.CheatsEnabled && PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevDebugLoca);
    }

    /// <summary>What an earlier start fell back on is no choice: the player's own language may have come since.</summary>
    public static string FindLanguage()
    {
        // The stored language counts only with the flag set. An empty one is treated like none,
        // and the device decides.
        var chosen = PlayerPreferences.GetBool(PlayerPreferencesBoolKey.LanguageChosen) ? PlayerPreferences.GetString(PlayerPreferencesStringKey.Language) : null;
        // A stored choice is mapped as well, so a code that the game does not know ends as
        // English.
        return Supported(string.IsNullOrEmpty(chosen) ? GetSystemLanguage() : chosen);
    }

    /// <summary>Holds from the next start on.</summary>
    public static void Choose(string language)
    {
        PlayerPreferences.SetString(PlayerPreferencesStringKey.Language, language);
        // Without this flag FindLanguage would pass over the language just stored.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.LanguageChosen, true);
    }

    /// <summary>One of the languages that the game speaks.</summary>
    public string ActiveLanguage { get; }

    public static string GetSystemLanguage() => DeviceLanguage.Code;

    /// <summary>The language in which the game speaks to somebody with this code.</summary>
    public static string Supported(string code)
    {
        code = s_exact.GetValueOrDefault(code, code);
        // Without a match Array.Find returns a default tuple, whose Language is null, and English
        // steps in. The comparison is ordinal, so "DE" does not match "de".
        return Array.Find(s_prefixes, known => code.StartsWith(known.Prefix, StringComparison.Ordinal)).Language ?? LanguageCodes.English;
    }

    /// <summary>Those that somebody has translated the game into.</summary>
    public static List<string> GetTranslatedLanguages() => ConfigLoca.AllLanguages.FindAll(language => language == LanguageCodes.English || ContentFile.Exists(PathOf(language)));

    static string PathOf(string language) => $"Loca/{language}.json";

    static bool TryLoadDict(string language, out ConfigLoca.Dict dict)
    {
        // English is built in and needs no content file, so it returns true at the next check. For
        // other languages null stands for not loaded.
        dict = language == LanguageCodes.English ? ConfigLoca.DefaultEnglishDict : null;
        var path = PathOf(language);
        if (dict != null || !ContentFile.Exists(path)) return dict != null;

        // A damaged file makes Read throw InvalidDataException. It is logged, dict stays null, and
        // the caller falls back to English instead of failing at the start.
        try
        {
            dict = ConfigLoca.Dict.Read($"content/{path}", ContentFile.Read(path), language);
            // Faults against the English texts are only logged, and the translation is used all
            // the same.
            if (ConfigApp.IsForDevelopers) foreach (var wrong in Translations.FindFaults(dict)) Binder.Log.Warning($"content/{path}, {wrong}");
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException) { Binder.Log.Error(fault); }
        return dict != null;
    }
}
