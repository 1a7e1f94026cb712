namespace App;

static partial class Binder
{
    public static StaticConfiguration StaticConfig { get; set; }

    /// <summary>What the server configured for this player; the login sets it.</summary>
    public static DynamicConfiguration DynamicConfig { get; set; }
    public static RealtimeConfiguration RealtimeConfig { get; set; }
    public static GlobalDynamicConfiguration GlobalDynamicConfiguration { get; set; }
}
