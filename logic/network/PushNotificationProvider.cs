/*
 * Numbers the push services; a value left unset reads as Unknown.
 */
namespace App;

public enum PushNotificationProvider
{
    Unknown = 0,
    APNs = 1,
    FCM = 2,
}
