using MessagePack;

namespace Config.Shared.Realtime;

[MessagePackObject]
public class RealtimeConfiguration
{
    [Key(0)] public ConfigIapProducts IapProducts { get; set; } = new();

    /// <summary>Which of the server's versions this is. Every command names it.</summary>
    public byte ConfigId { get; set; }
}
