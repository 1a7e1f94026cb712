/*
 * Defines the levels and channels of log lines, the rules that compare them, and the line itself.
 * CentralLogger filters with the two extension methods, formats a line with ToString and sends it
 * in its MessagePack form. A pool can reuse lines through the provider, which wipes each one when
 * it is returned.
 */
using MessagePack;

namespace App;

/// <summary>A higher value is more severe.</summary>
public enum ClientLogLevel
{
    /// <summary>
    /// As a minimum level it switches logging off instead of letting all through.
    /// </summary>
    None = 0,
    Development = 1,
    Debug = 2,
    Warning = 3,
    Error = 4,
}

[Flags]
public enum ClientLogChannel
{
    None = 0,
    App = 1,
    GameLogic = 2,
    Network = 4,
    View = 8,

    /// <summary>What the engine or a library logs by itself.</summary>
    External = 16,
    /// <summary>
    /// The sum of the four channels above, 1 + 2 + 4 + 8, without External. A new channel needs a
    /// free bit of its own and a place in the sums.
    /// </summary>
    Quelt = 15,
    All = 31,
}

public static class ClientLogLevelMethods
{
    /// <summary>
    /// Warning (3) passes a minimum of Debug (2) but not one of Error (4), so the numeric order of
    /// the levels must stay.
    /// </summary>
    public static bool ShouldBeLoggedWithMinLevel(this ClientLogLevel messageLevel, ClientLogLevel minLogLevel) =>
        minLogLevel != ClientLogLevel.None && messageLevel >= minLogLevel;

    /// <summary>
    /// One shared bit is enough: Quelt (15) has Network (4) but not External (16).
    /// </summary>
    public static bool HasChannel(this ClientLogChannel flag, ClientLogChannel channel) => (flag & channel) != 0;
}

/// <summary>One line of the game's log, as it is written and as it travels to the server.</summary>
[Message(QueltBinaryProtocol.ClientToServer.LogMessage)]
[MessagePackObject]
public class ClientLogMessage : IPoolable, IQueltBinaryMessage
{
    /// <summary>
    /// CentralLogger recognises its own lines by this, so ToString must put it first.
    /// </summary>
    public const string QueltPrefix = "[QXR]";

    /// <summary>
    /// The numbers are the positions in the serialized array, so they must match what the reader
    /// expects.
    /// </summary>
    [Key(0)] public ClientLogLevel Level { get; set; }
    [Key(1)] public ClientLogChannel Channel { get; set; }
    [Key(2)] public string Message { get; set; }
    [Key(3)] public string StackTrace { get; set; }
    [Key(4)] public string Platform { get; set; }
    [Key(5)] public string Timestamp { get; set; }
    [Key(6)] public string DeviceData { get; set; }

    public override string ToString() => ToString(includeTimestamp: true);

    public string ToString(bool includeTimestamp)
    {
        var timestamp = includeTimestamp ? $"[{Timestamp}]" : "";
        var stack = string.IsNullOrEmpty(StackTrace) ? "" : $"| {StackTrace}";
        // A network error "lost" with timestamp T and no stack trace gives
        // "[QXR][T]NETWORK|ERROR|lost".
        return $"{QueltPrefix}{timestamp}{GetChannelText(Channel)}|{GetLevelText(Level)}|{Message}{stack}";
    }

    /// <summary>
    /// Names exactly one channel; combinations and External take the last case.
    /// </summary>
    public static string GetChannelText(ClientLogChannel channel) => channel switch
    {
        ClientLogChannel.App => "APP",
        ClientLogChannel.GameLogic => "GAMELOGIC",
        ClientLogChannel.Network => "NETWORK",
        ClientLogChannel.View => "VIEW",
        _ => " INVALID ",
    };

    public static string GetLevelText(ClientLogLevel level) => level switch
    {
        ClientLogLevel.Development => "DEV",
        ClientLogLevel.Debug => "DEBUG",
        ClientLogLevel.Warning => "WARNING",
        ClientLogLevel.Error => "ERROR",
        _ => "INVALID",
    };

    /// <summary>
    /// A new property must be cleared here too, or its value would show up in the next line made
    /// from this instance.
    /// </summary>
    public void CleanUpForReuse()
    {
        Level = ClientLogLevel.None;
        Channel = ClientLogChannel.None;
        Message = StackTrace = Platform = Timestamp = DeviceData = null;
    }
}

/// <summary>Gives a pool lines of the log.</summary>
public sealed class ClientLogMessageProvider : IInstanceProvider<ClientLogMessage>
{
    public ClientLogMessage Instantiate() => new();
    public void OnReset() { }
    public void OnReturn(ClientLogMessage instance) => instance.CleanUpForReuse();
    public void OnDestroy(ClientLogMessage instance) { }
}
