using Engine;

namespace App;

/// <summary>The services of the application. Each declares its own place beside itself; a place is empty until its service is made.</summary>
public static partial class Binder
{
    public static ClientLogger Log { get; } = new(ClientLogChannel.App);
    public static EventBus EventBus { get; set; }
    public static IRandom EngineRandom { get; set; }

    /// <summary>Parent of what is pooled for as long as the game runs.</summary>
    public static Transform PersistentObjectRootTm { get; set; }

    /// <summary>Parent of what is pooled for one dungeon run.</summary>
    public static Transform DynamicObjectRootTm { get; set; }

    public static StaticConfiguration StaticConfig { get; set; }

    /// <summary>What the server configured for this player; the login sets it.</summary>
    public static DynamicConfiguration DynamicConfig { get; set; }
    public static RealtimeConfiguration RealtimeConfig { get; set; }
    public static GlobalDynamicConfiguration GlobalDynamicConfiguration { get; set; }
    public static LteConfigurationSnapshot LteConfigurationSnapshot { get; set; }
}
