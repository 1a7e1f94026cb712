/// <summary>What designers' files may say, and what they hear when it is wrong.</summary>
public class ContentFileTests
{
    /// <summary>
    /// A record with one member of each kind the readers must handle: a number with a default, an
    /// enum, a range, a list and a nested record.
    /// </summary>
    class Blade
    {
        /// <summary>
        /// The default shows what happens to a member that no file names: it stays 5.
        /// </summary>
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
        // Like copies the record above and then lays the named members over it. The nested Sheath
        // is merged in the same way: its Power becomes 3 while its Element stays Void. A single
        // number as Reach means a range that begins and ends there.
        var rack = ContentJson.Parse("rack", """
            {
                "Short": { "Element": "Fire", "Reach": "0.5..1", "Owners": ["Ann"], "Sheath": { "Power": 1, "Element": "Void" } },
                "Long": { "Like": "Short", "Reach": 2, "Sheath": { "Power": 3 } }
            }
            """).Read<Rack>();

        Assert.Equal((ElementType.Fire, new MinMax(2, 2), 5), (rack.Long.Element, rack.Long.Reach, rack.Long.Power));
        Assert.Equal((3, ElementType.Void), (rack.Long.Sheath.Power, rack.Long.Sheath.Element));
        // Changing the copy must not reach the record it came from, neither in nested records nor
        // in lists.
        Assert.Equal(1, rack.Short.Sheath.Power);
        Assert.NotSame(rack.Short.Owners, rack.Long.Owners);
    }

    /// <summary>
    /// The number in brackets is the line of the wrong value, counted from 1, and the path behind
    /// it leads through the nested records. Like can name only a record that stands earlier in the
    /// file.
    /// </summary>
    [Theory]
    [InlineData("{\n \"Short\": { \"Element\": \"Water\" } }", "rack(2), Short.Element: 'Water' is no ElementType")]
    [InlineData("{\n \"Short\": {\n \"Weight\": 1 } }", "rack(3), Short.Weight: Blade has no such member")]
    [InlineData("{ \"Long\": { \"Like\": \"Short\" } }", "rack(1), Long.Like: 'Short' does not stand above")]
    [InlineData("{\n \"Short\": { \"Power\": true } }", "rack(2), Short.Power: True is no whole number")]
    public void A_wrong_value_is_reported_with_its_place(string text, string message) =>
        Assert.Equal(message, Assert.Throws<InvalidDataException>(() => ContentJson.Parse("rack", text).Read<Rack>()).Message);

    [Fact]
    public void Tables_read_into_records_and_report_the_cell()
    {
        // The header ends in a nameless column and the last line holds only commas, as
        // spreadsheets leave them. Both are passed over, so one row remains.
        var blade = Assert.Single(ContentTable.Parse("blades", "Power,Element,Reach,Owners,Sheath,\n3,Frost,0.5..2,Ann;Bo\n,,,,,").Rows).To<Blade>();
        Assert.Equal((3, ElementType.Frost, new MinMax(0.5f, 2), "Bo"), (blade.Power, blade.Element, blade.Reach, blade.Owners[1]));
    }

    /// <summary>
    /// Quotes keep a comma inside one cell, so "1,9" is read as a single Reach. Without them the 9
    /// falls into Owners and the 8 lands behind the last of the five columns. U+FFFD is the
    /// character that decoding puts in place of bytes that are not UTF-8.
    /// </summary>
    [Theory]
    [InlineData("3,Water,1", "blades(2), Element: 'Water' is no ElementType")]
    [InlineData("3,Fire,\"1,9\"", "blades(2), Reach: '1,9' is no MinMax")]
    [InlineData("3,Fire,3..2", "blades(2), Reach: '3..2' begins above its end")]
    [InlineData("3,Fire,1,9,,8", "blades(2), behind Sheath: '8' has no column")]
    [InlineData("3,Fire,1,\"Ann", "blades(2), Owners: a quote is not closed")]
    [InlineData("3,Fire,1,J\uFFFDrg", "blades(2), the file: it is not saved as UTF-8")]
    public void A_slip_in_a_table_is_reported_with_its_cell(string row, string message) =>
        Assert.StartsWith(message, Assert.Throws<InvalidDataException>(() => ContentTable.Parse("blades", $"Power,Element,Reach,Owners,Sheath\n{row}").Rows[0].To<Blade>()).Message);

    /// <summary>
    /// Roar is a valid skill, so the message must name Laep alone and not the whole cell.
    /// </summary>
    [Fact]
    public void Of_a_list_only_the_wrong_part_is_named() =>
        Assert.Equal("foes(2), Skills: 'Laep' is no SkillType", Assert.Throws<InvalidDataException>(() => ContentTable.Parse("foes", "Skills\nRoar;Laep").Rows[0].Enums<SkillType>("Skills")).Message);

    [Fact]
    public void A_weight_below_0_is_no_chance() =>
        Assert.Equal("drops(2), Drops: 'Gem=-1' weighs less than nothing",
            Assert.Throws<InvalidDataException>(() => ContentTable.Parse("drops", "Drops\nCoin=3;Gem=-1").Rows[0].Cell<LootTable<ResourceType>>("Drops")).Message);

    /// <summary>
    /// A resource needs its amount, so "Gems" alone is refused. In a list only the faulty reward is
    /// quoted.
    /// </summary>
    [Theory]
    [InlineData("Gemms 3", "'Gemms 3' is no reward")]
    [InlineData("Gems", "'Gems' is no reward")]
    [InlineData("Gems 3;Item Weapon999", "'Item Weapon999' is no reward")]
    [InlineData("Boost Bravery", "'Bravery' is no BoostType")]
    public void A_slip_in_a_reward_is_reported(string rewards, string problem) =>
        Assert.Equal($"ranks(2), Rewards: {problem}",
            Assert.Throws<InvalidDataException>(() => ContentTable.Parse("ranks", $"Rewards\n{rewards}").Rows[0].Cell<List<RewardBlueprint>>("Rewards")).Message);

    [Fact]
    public void A_line_is_found_by_what_it_names()
    {
        // The line number is left open, since rows may be added above.
        Assert.StartsWith("content/World/Resources.csv(", ContentFile.FindLine("icon_coin_pile3"));
        // With its last letters missing the name finds nothing, so part of a value is no match.
        Assert.Null(ContentFile.FindLine("icon_coin_pil"));
    }

    /// <summary>
    /// An empty cell is fine, a missing column is not. The fault lies in the header, so no row is
    /// named.
    /// </summary>
    [Fact]
    public void A_column_that_was_deleted_is_missed() =>
        Assert.Equal("blades has no column Reach", Assert.Throws<InvalidDataException>(() => ContentTable.Parse("blades", "Power,Element,Owners,Sheath\n3,,,").Rows[0].To<Blade>()).Message);
}
