using Binder = App.Binder;

public class LanguageTests : IDisposable
{
    public void Dispose()
    {
        PlayerPreferences.DeleteKey(PlayerPreferencesStringKey.Language);
        ConfigLoca.ActiveDict = null;
        Binder.LocaSystem = null;
    }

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

    [Fact]
    public void The_first_start_asks_the_device() => Assert.Contains(LocaSystem.Supported(LocaSystem.GetSystemLanguage()), ConfigLoca.AllLanguages);

    [Fact]
    public void A_language_without_its_file_becomes_English_and_stays_so()
    {
        PlayerPreferences.SetString(PlayerPreferencesStringKey.Language, "xx");
        Binder.LocaSystem = new();
        Assert.Equal(("en", "en"), (Binder.LocaSystem.ActiveLanguage, PlayerPreferences.GetString(PlayerPreferencesStringKey.Language)));
        Assert.Equal("Guilds", Loca.GuildsTitle);
    }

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
