using static SDL.SDL3;

namespace Engine;

/// <summary>The language that the player's system speaks.</summary>
public static unsafe class DeviceLanguage
{
    /// <summary>A code of two letters. Chinese also names its script: "zh-Hans" or "zh-Hant".</summary>
    public static string Code
    {
        get
        {
            int count;
            var preferred = SDL_GetPreferredLocales(&count);
            if (preferred == null || count == 0) return "en";

            var language = new string((sbyte*)preferred[0]->language);
            var country = new string((sbyte*)preferred[0]->country);
            SDL_free(preferred);
            if (language != "zh") return language;
            return country is "TW" or "HK" or "MO" ? "zh-Hant" : "zh-Hans";
        }
    }
}
