using MessagePack;

namespace Config.Shared.Realtime;

[MessagePackObject]
public class RealtimeConfiguration
{
    [Key(0)] public ConfigIapProducts IapProducts { get; set; } = new();
}
