namespace App;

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
