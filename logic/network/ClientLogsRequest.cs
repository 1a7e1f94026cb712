/*
 * Carries client log messages, and turns a null list into an empty one after reading.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ClientLogsRequest : IAfterReading
{
    [Key(0)] public List<ClientLogMessage> LogMessages { get; set; } = [];

    void IAfterReading.AfterReading() => LogMessages ??= [];
}
