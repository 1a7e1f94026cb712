public class TextTests
{
    [Fact]
    public void A_text_takes_its_numbers_and_names()
    {
        Assert.Equal("3d", Loca.UnitDaysShort(3));
        Assert.Equal("12/<color=#FF0000FF>30</color> members", Loca.GuildMemberCountExplicit(12, 30, CountMaxColor: new(255, 0, 0)));
        Assert.Equal("NoSuchText", ConfigLoca.Lookup("NoSuchText", new("$Name$", "Ann")));
    }

    [Fact]
    public void A_language_lends_the_texts_it_lacks_from_English()
    {
        ConfigLoca.ActiveDict = new(new() { [LocaId.TimeIndicationNow] = "Jetzt" });
        try
        {
            Assert.Equal(("Jetzt", "This week", "Now"), (Loca.TimeIndicationNow, Loca.TimeThisWeek, ConfigLoca.LookupDefaultEnglish(LocaId.TimeIndicationNow)));
        }
        finally { ConfigLoca.ActiveDict = null; }
    }
}
