/// <summary>What designers' files may say, and what they hear when it is wrong.</summary>
public class ContentFileTests
{
    class Blade
    {
        public int Power { get; set; } = 5;
        public ElementType Element { get; set; }
        public MinMax Reach { get; set; }
        public List<string> Owners { get; set; }
        public Blade Sheath { get; set; }
    }

    class Rack
    {
        public Blade Short { get; set; }
        public Blade Long { get; set; }
    }

    [Fact]
    public void A_record_like_another_changes_only_what_it_names_and_shares_nothing()
    {
        var rack = ContentJson.Parse("rack", """
            {
                "Short": { "Element": "Fire", "Reach": "0.5..1", "Owners": ["Ann"], "Sheath": { "Power": 1, "Element": "Void" } },
                "Long": { "Like": "Short", "Reach": 2, "Sheath": { "Power": 3 } }
            }
            """).Read<Rack>();

        Assert.Equal((ElementType.Fire, new MinMax(2, 2), 5), (rack.Long.Element, rack.Long.Reach, rack.Long.Power));
        Assert.Equal((3, ElementType.Void), (rack.Long.Sheath.Power, rack.Long.Sheath.Element));
        Assert.Equal(1, rack.Short.Sheath.Power);
        Assert.NotSame(rack.Short.Owners, rack.Long.Owners);
    }

    [Theory]
    [InlineData("{\n \"Short\": { \"Element\": \"Water\" } }", "rack(2), Short.Element: 'Water' is no ElementType")]
    [InlineData("{\n \"Short\": {\n \"Weight\": 1 } }", "rack(3), Short.Weight: Blade has no such member")]
    [InlineData("{ \"Long\": { \"Like\": \"Short\" } }", "rack(1), Long.Like: 'Short' does not stand above")]
    [InlineData("{\n \"Short\": { \"Power\": true } }", "rack(2), Short.Power: True is no Int32")]
    public void A_wrong_value_is_reported_with_its_place(string text, string message) =>
        Assert.Equal(message, Assert.Throws<InvalidDataException>(() => ContentJson.Parse("rack", text).Read<Rack>()).Message);

    [Fact]
    public void Tables_read_into_records_and_report_the_cell()
    {
        var rows = ContentTable.Parse("blades", "Power,Element,Owners\n3,Frost,Ann;Bo\n,Water,").Rows;

        var blade = rows[0].To<Blade>();
        Assert.Equal((3, ElementType.Frost, "Bo"), (blade.Power, blade.Element, blade.Owners[1]));
        Assert.Equal("blades(3), Element: 'Water' is no ElementType", Assert.Throws<InvalidDataException>(() => rows[1].To<Blade>()).Message);
    }
}
