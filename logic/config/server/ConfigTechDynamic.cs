using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigTechDynamic
{
    [Key(0)] public int[] ReportCapPerWeek { get; set; }
    [Key(1)] public int AppRaterGoodieChestCount { get; set; }
    [Key(2)] public Dictionary<ResourceType, long> RealtimeConfigurationRefreshResourceThresholds { get; set; }
    [Key(3)] public int ContinuousBattleWaitTime { get; set; }
    [Key(4)] public RawElement Reserved4 { get; set; }
    [Key(5)] public string[] DnsAddresses { get; set; }
    [Key(6)] public int ConnectionCheckTimeout { get; set; }
    [Key(7)] public int ConnectionAttempts { get; set; }
    [Key(8)] public int ConnectionSuccessInterval { get; set; }
}
