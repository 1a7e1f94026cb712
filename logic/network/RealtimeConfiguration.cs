using MessagePack;

namespace Config.Shared.Realtime;

[MessagePackObject]
public class RealtimeConfiguration : IAfterReading
{
    [Key(0)] public ConfigIapProducts IapProducts { get; set; } = new();

    /// <summary>Which of the server's versions this is. Every command names it.</summary>
    public byte ConfigId { get; set; }

    /// <summary>A server that sells nothing may say so by saying nothing.</summary>
    void IAfterReading.AfterReading()
    {
        IapProducts ??= new();
        IapProducts.GemBundles ??= [];
        IapProducts.MultiEntryBundles ??= [];
        IapProducts.Subscriptions ??= [];
        IapProducts.CarnivalRewardPasses ??= [];
    }
}
