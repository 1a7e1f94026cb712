/*
 * Pairs a registration id with its push service; Enabled has three states, so null stays distinct
 * from false.
 */
using MessagePack;

namespace App;

[MessagePackObject]
public class PushNotificationMetadata
{
    [Key(0)] public bool? Enabled { get; set; }
    [Key(1)] public string RegistrationId { get; set; }
    [Key(2)] public PushNotificationProvider Provider { get; set; }
}

public enum PushNotificationProvider
{
    Unknown = 0,
    APNs = 1,
    FCM = 2,
}
