/*
 * Pairs a push registration id with its provider in one MessagePack array.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class UpdatePushNotificationMetadataRequest
{
    [Key(0)] public PushNotificationProvider Provider { get; set; }
    [Key(1)] public string RegistrationId { get; set; }
}
