using MessagePack;

namespace App;

/// <summary>Settings that tune no mode: reports, refreshes of the products, and the check of the connection.</summary>
[MessagePackObject]
public class ConfigTechDynamic
{
    /// <summary>Report periods end here, in UTC hours.</summary>
    public static readonly KeyValuePair<WeekDay, int> ReportResetTime = new(WeekDay.Tuesday, 12);

    /// <summary>Reports per period, by the number of reported players who were banned; -1 sets no limit.</summary>
    [Key(0)] public int[] ReportCapPerWeek { get; set; } = [-1];
    [Key(1)] public int AppRaterGoodieChestCount { get; set; } = 1;

    /// <summary>Whoever falls below such an amount may soon want to buy, and gets fresh products.</summary>
    [Key(2)] public Dictionary<ResourceType, long> RealtimeConfigurationRefreshResourceThresholds { get; set; } = new()
    {
        [ResourceType.Key] = 2,
        [ResourceType.Token] = 200,
        [ResourceType.Gem] = 200,
    };

    /// <summary>Seconds until a finished run of a mode goes on by itself.</summary>
    [Key(3)] public int ContinuousBattleWaitTime { get; set; } = 3;
    [Key(4)] public RawElement Reserved4 { get; set; }

    /// <summary>Public name servers that answer when there is a connection.</summary>
    [Key(5)] public string[] DnsAddresses { get; set; } = ["8.8.8.8", "8.8.4.4", "1.1.1.1", "1.0.0.1", "9.9.9.9", "149.112.112.112"];
    [Key(6)] public int ConnectionCheckTimeout { get; set; } = 5000;
    [Key(7)] public int ConnectionAttempts { get; set; } = 3;
    [Key(8)] public int ConnectionSuccessInterval { get; set; } = 5000;

    public int GetReportCap(int reportedPlayersBanned) => ReportCapPerWeek[Math.Min(reportedPlayersBanned, ReportCapPerWeek.Length - 1)];
}
