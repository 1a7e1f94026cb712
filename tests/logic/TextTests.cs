/*
 * Checks how texts are found and filled. The accessors of Loca put their arguments into
 * placeholders. ConfigLoca looks in the active dictionary, then in English, and returns the key
 * itself when both lack it. Dict.Read turns JSON into such a dictionary or throws with the place
 * of the damage.
 */
using System.Text;

public class TextTests
{
    [Fact]
    public void Accessors_fill_their_placeholders_in_order()
    {
        Assert.Equal("Guilds", Loca.GuildsTitle);
        Assert.Equal("", Loca.Theme5ShortDescLine2);
        Assert.Equal("+-3\nitem", Loca.ChestBonusItem(-3));
        Assert.Equal("12/<color=#000FFFFF>30</color> members", Loca.GuildMemberCountExplicit(12, 30, CountMaxColor: new(0, 15, 255)));
        // Null fills its placeholder with nothing, so both spaces around it stay.
        Assert.Equal("150%  damage", Loca.ElementDamageModifier("150%", null));
        // Placeholders are filled one after another: the first argument brings in "$ElementType$",
        // which the second then replaces.
        Assert.Equal("Fire Fire damage", Loca.ElementDamageModifier("$ElementType$", "Fire"));
    }

    [Fact]
    public void Texts_fall_back_to_English_and_then_to_their_key()
    {
        ConfigLoca.ActiveDict = ConfigLoca.Dict.Read("Loca/de", """{ "UiStatusLevelNumber": "Stufe $Number$" }"""u8);

        Assert.Equal("Stufe 12", ConfigLoca.Lookup("UiStatusLevelNumber", new("$Number$", "12")));
        Assert.Equal("Level 12", ConfigLoca.LookupDefaultEnglish("UiStatusLevelNumber", new("$Number$", "12")));
        Assert.Equal("This week", Loca.TimeThisWeek);
        Assert.Equal("NoSuchKey$Number$", ConfigLoca.Lookup("NoSuchKey$Number$", new("$Number$", "12")));
        Assert.Null(ConfigLoca.Lookup((LocaField)null));

        ConfigLoca.DebugModeEnabled = true;
        // IsLocaKey makes the value a key that is looked up too.
        var title = new LocaField { PrimaryLocaKey = "ShopPetBundleTitle", Params = [new() { Key = "$PetName$", Value = "Pet001", IsLocaKey = true }] };
        Assert.Equal($"!!{ConfigLoca.LookupDefaultEnglish("Pet001")} bundle", ConfigLoca.Lookup(title));
    }

    [Theory]
    [InlineData("{\n \"A\": \"a\",\n \"B\": 3\n}", "Loca/de(3), B")]
    [InlineData("{\n \"A\": \"a\",\n \"A\": \"b\"\n}", "Duplicate key A")]
    [InlineData("{\n \"A\": \"a\",\n", "Loca/de(2), A")]
    [InlineData("[]", "no list of texts")]
    public void A_damaged_translation_says_where(string json, string message) =>
        Assert.Contains(message, Assert.Throws<InvalidDataException>(() => ConfigLoca.Dict.Read("Loca/de", Encoding.UTF8.GetBytes(json))).Message);
}
