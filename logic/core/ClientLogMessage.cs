/*
 * Carries one log entry with its level, channel and device details as a MessagePack array. The key
 * numbers are positions in that array, so changing them breaks the reading of data already
 * written.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class ClientLogMessage
{
    [Key(0)] public ClientLogLevel Level { get; set; }
    [Key(1)] public ClientLogChannel Channel { get; set; }
    [Key(2)] public string Message { get; set; }
    [Key(3)] public string StackTrace { get; set; }
    [Key(4)] public string Platform { get; set; }
    [Key(5)] public string Timestamp { get; set; }
    [Key(6)] public string DeviceData { get; set; }
}
