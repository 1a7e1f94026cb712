using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigIapProducts
{
    [Key(0)] public Dictionary<string, IapGemBundle> GemBundles { get; set; } = [];
    [Key(1)] public List<IapMultiEntry> MultiEntryBundles { get; set; } = [];
    [Key(2)] public int DefaultMultiEntryBundleDurationSeconds { get; set; } = 86399;
    [Key(3)] public List<IapSubscription> Subscriptions { get; set; } = [];
    [Key(4)] public List<IapCarnivalRewardPass> CarnivalRewardPasses { get; set; } = [];
}
