/// <summary>
/// Checks rules that need no started game: numbers and states of events worked out from a date, ids
/// of leaderboards built and read back, versions compared, and encounters created by id. Dates are
/// written as text and pass through At, which makes them UTC. Most cases stand in pairs just before
/// and at a boundary, since that is where such rules slip.
/// </summary>
public class ModeCalendarTests
{
    /// <summary>
    /// Text without an offset is read as UTC and stays UTC. Without these styles the result would
    /// follow the time zone of the machine. A date alone means midnight.
    /// </summary>
    static DateTime At(string time) => DateTime.Parse(time, null, System.Globalization.DateTimeStyles.AdjustToUniversal | System.Globalization.DateTimeStyles.AssumeUniversal);

    /// <summary>
    /// 7 May 2019 is a Tuesday, and the number changes exactly at 12:00. The first case lies before
    /// noon on the Tuesday a week earlier and already gives 1.
    /// </summary>
    [Theory]
    [InlineData("2019-04-30 11:00", 1)]
    [InlineData("2019-05-07 11:59", 1)]
    [InlineData("2019-05-07 12:00", 2)]
    public void A_tournament_begins_each_tuesday_at_noon(string now, int number) => Assert.Equal(number, ConfigTournament.CurrentTournamentNumber(At(now)));

    /// <summary>
    /// The end comes before the next beginning: at 10:30 the state is Ended, while the number goes
    /// up only at noon.
    /// </summary>
    [Theory]
    [InlineData("2019-05-06 11:59", TournamentState.Joinable)]
    [InlineData("2019-05-07 08:30", TournamentState.OngoingGracePeriod)]
    [InlineData("2019-05-07 09:30", TournamentState.OngoingUnjoinable)]
    [InlineData("2019-05-07 10:30", TournamentState.Ended)]
    public void A_tournament_closes_step_by_step(string now, TournamentState state) => Assert.Equal(state, ConfigTournament.GetTournamentState(At(now)));

    [Fact]
    public void Other_modes_count_their_seasons()
    {
        // A conquest lasts one day and changes at 10:00 UTC. Dates long before the first one still
        // give 1, whereas the stronghold number below is 0 before its first day.
        Assert.Equal([1, 1, 1, 2], new[] { "2019-01-01", "2019-08-27 10:00", "2019-08-28 09:59", "2019-08-28 10:00" }.Select(now => ConfigConquest.CurrentConquestNumber(At(now))));
        Assert.Equal([1, 2], new[] { "2020-09-07 09:59", "2020-09-07 10:00" }.Select(now => ConfigConquest.CurrentConquestWeeklyNumber(At(now))));
        Assert.Equal([0, 1], new[] { "2020-02-18 23:00", "2020-02-19" }.Select(now => ConfigStronghold.GetStrongholdNumber(At(now))));
        // The start is 2019-08-27 10:00 UTC in epoch seconds, and the end is 86400 seconds later,
        // the moment at which number 2 begins above.
        Assert.Equal((1566900000, 1566986400), (ConfigConquest.GetStartTimestamp(1), ConfigConquest.GetEndTimestamp(1)));
    }

    /// <summary>The first Badlands had lists without a number, which still exist.</summary>
    [Theory]
    [InlineData(1, "de", "de", "DE")]
    [InlineData(3, "de", "BL_3_REGIONAL_de", "de")]
    [InlineData(4, "??", "BL_4_REGIONAL_O1", "O1")]
    public void Lists_of_a_country_are_found_by_their_id(int season, string country, string id, string parsed)
    {
        // Season 1 uses the bare country code as its id, and reading it back gives season 1 with
        // the code in capitals. From the later cases, season 3 keeps small letters, and in season
        // 4 an unknown country ?? becomes O1.
        Assert.Equal(id, ConfigLeaderboards.GetBadlandsRegionalLeaderboardId(season, country));
        Assert.True(ConfigLeaderboards.TryParseRegionalLeaderboardId(id, out var number, out var code));
        Assert.Equal((season, parsed), (number, code));
    }

    [Fact]
    public void Ids_of_lists_are_not_mixed_up()
    {
        Assert.False(ConfigLeaderboards.TryParseRegionalLeaderboardId("BL_x_REGIONAL_FR", out _, out _));
        // The two parsers differ by one letter in their names: this one must refuse the id that
        // the plural one below accepts.
        Assert.False(ConfigLeaderboards.TryParseStrongholdGuildLeaderboardId("SH_12_GUILDS", out _, out _));
        Assert.True(ConfigLeaderboards.TryParseStrongholdGuildsLeaderboardId("SH_12_GUILDS", out var number));
        Assert.Equal(12, number);
        // Building and reading back must agree on the three numbers; the text of the id itself is
        // not fixed here.
        Assert.Equal((3, 17, 120), ConfigTournament.ParseBucketMetadataFromId(ConfigTournament.GetBucketId(3, 17, 120)));
    }

    /// <summary>
    /// Underscores and dots both separate the parts, and a part may be missing. 9 comes before 10
    /// as a number, though as text it would not. A null version is not earlier.
    /// </summary>
    [Theory]
    [InlineData("3_3_8", null, true)]
    [InlineData("3.3", null, true)]
    [InlineData("3_3_9", "3.3.10", true)]
    [InlineData("3_4_0", null, false)]
    [InlineData(null, null, false)]
    public void Versions_compare_as_numbers(string version, string other, bool isEarlier) => Assert.Equal(isEarlier, ConfigVersioning.IsEarlier(version, other));

    [Fact]
    public void Each_fight_is_built_anew()
    {
        // Two calls with one id must not share an object, or changes made during one fight would
        // show up in the next.
        Assert.NotSame(ConfigEncounters.CreateEncounter("BossSurvival001"), ConfigEncounters.CreateEncounter("BossSurvival001"));
        Assert.NotNull(ConfigEncounters.CreateEncounter("EC_SnakeChampion001"));
        Assert.Null(ConfigEncounters.CreateEncounter("EC_ChampionBossFight"));
    }
}
