/*
 * Carries one tracking event with its sequence number and session id.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ClientTrackingEventMessage
{
    [Key(0)] public TrackingEvent Event { get; set; }
    [Key(1)] public int EventSequenceNumber { get; set; }
    [Key(2)] public string SessionId { get; set; }
}
