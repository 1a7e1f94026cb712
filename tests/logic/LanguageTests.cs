/*
 * Checks how a device code becomes a language, how texts are chosen and filled in, whether
 * translations match the English, and which names are refused. Texts come from shared state,
 * ConfigLoca.ActiveDict and Binder.LocaSystem, so a test that reads them sets a dictionary or
 * chooses a language first. The alias makes the bare name Binder mean App.Binder here.
 */
using Binder = App.Binder;

public class LanguageTests
{
    /// <summary>
    /// A bare language gets one fixed region, and a script picks between the two Chinese ones. A
    /// longer code is not cut back step by step: zh-Hant-HK falls to English, not to zh-TW.
    /// </summary>
    [Theory]
    [InlineData("pt", "pt-BR")]
    [InlineData("es", "es-ES")]
    [InlineData("zh", "zh-CN")]
    [InlineData("zh-Hans", "zh-CN")]
    [InlineData("zh-Hant", "zh-TW")]
    [InlineData("zh-Hant-HK", "en")]
    [InlineData("id", "en")]
    [InlineData("es-ES", "es-ES")]
    public void Every_device_gets_a_language_that_the_game_speaks(string code, string language) => Assert.Equal(language, LocaSystem.Supported(code));

    /// <summary>
    /// The answer depends on the machine that runs the test, so it is only checked to be one of the
    /// known languages.
    /// </summary>
    [Fact]
    public void The_first_start_asks_the_device() => Assert.Contains(LocaSystem.Supported(LocaSystem.GetSystemLanguage()), ConfigLoca.AllLanguages);

    /// <summary>
    /// Russian takes One for 1 and Few for 22, but the plain key for 12, though it also ends in 2.
    /// French uses One for 0 as well. Japanese has just the plain key, even for 1.
    /// </summary>
    [Theory]
    [InlineData("ru", 1, "1 день")]
    [InlineData("ru", 22, "22 дня")]
    [InlineData("ru", 12, "12 дней")]
    [InlineData("fr", 0, "0 jour")]
    [InlineData("ja", 1, "1日")]
    public void A_number_finds_the_form_of_its_word(string language, int days, string text)
    {
        // The language is handed over with the texts because it decides which plural key a number
        // asks for.
        ConfigLoca.ActiveDict = new(language switch
        {
            "ru" => new() { ["UnitDaysLong"] = "$NumberLong$ дней", ["UnitDaysLongOne"] = "$NumberLong$ день", ["UnitDaysLongFew"] = "$NumberLong$ дня" },
            "fr" => new() { ["UnitDaysLong"] = "$NumberLong$ jours", ["UnitDaysLongOne"] = "$NumberLong$ jour" },
            _ => new() { ["UnitDaysLong"] = "$NumberLong$日" },
        }, language);
        Assert.Equal(text, Loca.UnitDaysLong(days));
    }

    /// <summary>A text that lacks what is filled in would tell the player nonsense.</summary>
    [Fact]
    public void Translations_fit_the_English_texts()
    {
        var faults = LocaSystem.GetTranslatedLanguages().Where(language => language != LanguageCodes.English)
            .SelectMany(language => Translations.FindFaults(ConfigLoca.Dict.Read(language, ContentFile.Read($"Loca/{language}.json"), language)).Select(fault => $"{language}, {fault}"));
        Assert.Empty(faults);
        // A text with a wrong placeholder must be reported, which shows that the empty list above
        // comes from a check that can fail.
        Assert.Equal(["UnitDaysLong: has [$Numer$] in place of [$NumberLong$]"], Translations.FindFaults(new(new() { ["UnitDaysLong"] = "$Numer$ Tage" })));
    }

    [Fact]
    public void A_language_without_its_file_becomes_English_until_it_comes()
    {
        // Choose comes first because the new LocaSystem starts from the stored choice. As xx has
        // no texts, both the active language and the stored preference end up as en.
        LocaSystem.Choose("xx");
        Binder.LocaSystem = new();
        Assert.Equal(("en", "en"), (Binder.LocaSystem.ActiveLanguage, PlayerPreferences.GetString(PlayerPreferencesStringKey.Language)));
        Assert.Equal("Guilds", Loca.GuildsTitle);
    }

    [Theory]
    [InlineData("en", "Spend coins")]
    [InlineData("de", "Gib Münzen aus")]
    public void Within_a_sentence_German_keeps_the_capitals_of_names(string language, string text)
    {
        LocaSystem.Choose(language);
        Binder.LocaSystem = new();
        Assert.Equal(text, new SpendResourcesInCarnivalTask { ResourceType = ResourceType.Coin }.GetDescriptionLoca(null, null, 0));
    }

    /// <summary>
    /// Bad letters inside a harmless word pass, while hyphens or spaces between the letters do not
    /// hide a bad word. A blank name counts as fine here.
    /// </summary>
    [Theory]
    [InlineData("Hero One", true)]
    [InlineData("Scunthorpe", true)]
    [InlineData("Grape", true)]
    [InlineData("Shitake", false)]
    [InlineData("ass-hole", false)]
    [InlineData("A s s h o l e", false)]
    [InlineData(" ", true)]
    public void Names_with_bad_words_are_refused(string name, bool isOk) => Assert.Equal(isOk, new ProfanityFilter().IsWordOk("en", name));
}
