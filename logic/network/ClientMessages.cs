/*
 * Defines what the client reports about tracking events, Facebook data and push registration, each
 * message bound by its Message attribute to a ClientToServer constant. ClientLogsRequest has no
 * such attribute and is a plain MessagePack object.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ClientToServer.TrackingEvent)]
[MessagePackObject]
public class ClientTrackingEventMessage : IQueltBinaryMessage
{
    [Key(0)] public TrackingEvent Event { get; set; }
    [Key(1)] public int EventSequenceNumber { get; set; }
    [Key(2)] public string SessionId { get; set; }
}

[Message(QueltBinaryProtocol.ClientToServer.RefreshFacebookData)]
[MessagePackObject]
public class RefreshFacebookDataRequest : IQueltBinaryMessage
{
    [Key(0)] public long FacebookId { get; set; }
    [Key(1)] public string AccessToken { get; set; }
}

[Message(QueltBinaryProtocol.ClientToServer.UpdatePushNotificationData)]
[MessagePackObject]
public class UpdatePushNotificationMetadataRequest : IQueltBinaryMessage
{
    [Key(0)] public PushNotificationProvider Provider { get; set; }
    [Key(1)] public string RegistrationId { get; set; }
}

[MessagePackObject]
public class ClientLogsRequest : IAfterReading
{
    [Key(0)] public List<ClientLogMessage> LogMessages { get; set; } = [];

    /// <summary>
    /// A nil in the packed data overwrites the initializer, so the list is replaced here and
    /// readers can loop without a null check.
    /// </summary>
    void IAfterReading.AfterReading() => LogMessages ??= [];
}
