/*
 * Brings a realtime configuration and its byte id, which MessageInterface passes on together for
 * scheduling.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class UpdateRealtimeConfigurationMessage
{
    [Key(0)] public RealtimeConfiguration RealtimeConfiguration { get; set; }
    [Key(1)] public byte RealtimeConfigurationId { get; set; }
}
