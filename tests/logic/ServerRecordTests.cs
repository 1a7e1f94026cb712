/// <summary>What a server keeps of a player, and what it is told of his device.</summary>
public sealed class ServerRecordTests
{
    [Fact]
    public void The_last_word_of_the_moderators_counts_and_a_player_never_learns_of_a_secret_ban()
    {
        // The log is handed over in serialized form, so ServerStats has to read the entries back
        // before it can judge.
        static ServerStats Judged(params List<ShadowBanLogEntry> log) => new() { ShadowBanLog = new(MsgPackUtils.Serialize(log)) };

        var resolved = Judged(new ApplyShadowBanLogEntry(), new ResolveShadowBanLogEntry { StartTimestamp = 1000 });
        // The limit is inclusive: resolved at 1000 with 500 allowed, 1500 still counts and 1501
        // does not.
        Assert.Equal((false, true, false), (resolved.ShadowBanned, resolved.IsShadowBanResolved(1500, 500), resolved.IsShadowBanResolved(1501, 500)));

        var banned = Judged(new ResolveShadowBanLogEntry(), new ApplyShadowBanLogEntry());
        Assert.True(banned.ShadowBanned);
        var answer = new LoginResponse { PlayerState = new(null, new() { ServerStats = banned }) };
        // The copy stands for the trip to the player: the ban is true on the server's object and
        // gone after it.
        Assert.False(MsgPackUtils.DeepCopy(answer).PlayerState.ServerControlledState.ServerStats.ShadowBanned);

        // An end of 0 means no date, long.MaxValue means forever, and anything else is seconds
        // since 1970, so 60 is one minute past midnight.
        Assert.Equal([null, "Permanent", "Thursday, 01 January 1970 00:01"], new[] { 0, long.MaxValue, 60 }.Select(static end => new SuspensionLogEntry { EndTimestamp = end }.EndDate));
    }

    [Fact]
    public void Purchases_are_counted_by_product_whatever_its_name_is_made_of()
    {
        // Starting from null shows that reading copes without a table and that the first purchase
        // creates one.
        var stats = new ServerStats { IapPurchaseCounts = null };
        Assert.False(stats.IsPayer);
        stats.AddIapPurchaseCount("gems.small");
        stats.AddIapPurchaseCount("gems_small");
        // A dot and an underscore lead to the same count, hence 2, but "gems" is a name of its own
        // and not a prefix of both.
        Assert.Equal((2, 0, true), (stats.GetIapPurchaseCount("gems.small"), stats.GetIapPurchaseCount("gems"), stats.IsPayer));
    }

    [Fact]
    public void What_a_device_says_without_sense_is_left_out()
    {
        var known = ClientUserAttributes.ParseSdkAttributes(new Dictionary<string, object>
        {
            ["push_notifications_enabled"] = " false ", ["device_cpu_cores"] = 8L, ["device_memory_kb"] = "3.5 GB", ["utc_offset"] = "-3600", ["device_model"] = 'X',
        });
        // Texts are trimmed and parsed, a long becomes an int and a char a text; "3.5 GB" is no
        // number and leaves null instead of failing.
        Assert.Equal((false, 8, null, -3600, "X"), (known.PushNotificationsEnabled, known.AndroidDeviceCpuCores, known.DeviceMemory, known.UtcOffset, known.DeviceModel));
        // 0xDC opens an array with a two-byte length, here 0x0012 = 18, followed by 18 nils:
        // unknown attributes are still sent, each in its place.
        Assert.Equal("DC0012" + string.Concat(Enumerable.Repeat("C0", 18)), Convert.ToHexString(MsgPackUtils.Serialize(ClientUserAttributes.ParseSdkAttributes(new Dictionary<string, object>()))));
    }
}
