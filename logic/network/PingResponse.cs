/*
 * Serialises a ping answer by position, skipping slot 3; the command list is null until something
 * fills it.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class PingResponse
{
    [Key(0)] public long ServerTimeMs { get; set; }
    [Key(1)] public bool CriticalFeaturesDisabled { get; set; }
    [Key(2)] public List<ServerInitiatedPlayerCommand> ResentCommands { get; set; }
    [Key(4)] public long PingSendTimestampMs { get; set; }
}
