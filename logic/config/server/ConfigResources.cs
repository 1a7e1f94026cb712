using MessagePack;

namespace App;

[MessagePackObject]
public partial class ConfigResources
{
    [Key(0)] public Dictionary<ResourceType, ConfigResources.ResourceTypeConfig> ResourceTypeConfigs { get; set; }
    [Key(3)] public Dictionary<ResourceType, ConfigResources.MissingResourceConversion> MissingResourceConversionTable { get; set; }
    [Key(4)] public Dictionary<ResourceType, long> StartingResourceAmounts { get; set; }
    [Key(5)] public Dictionary<ResourceBundleSize, MinMaxInt> KeyCountsPerBundleSize { get; set; }
    [Key(6)] public Dictionary<ResourceBundleSize, MinMaxInt> GemCountsPerBundleSize { get; set; }
    [Key(7)] public Dictionary<ResourceBundleSize, int> TokenCountsPerBundleSize { get; set; }
    [Key(8)] public MinMaxInt CoinShardMultiplierDriftRange { get; set; }
    [Key(9)] public int LeastOwnedShardBundleWeight { get; set; }
    [Key(10)] public bool PowerStonesAreDestroyedWhenSellingItem { get; set; }
    [Key(11)] public long RefundGemsPerCarnivalTicket { get; set; }
}
