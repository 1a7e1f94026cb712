/*
 * Describes the client's device, versions, identifiers and settings as one MessagePack object. The
 * integer keys 0 to 17 give each value its place in the packed data, so a property may be renamed
 * or moved, but must keep its key.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ClientUserAttributes
{
    /// <summary>
    /// Nullable, so that an unknown setting is not mistaken for false; the numbers below do the
    /// same for zero.
    /// </summary>
    [Key(0)] public bool? PushNotificationsEnabled { get; set; }
    [Key(1)] public string ClientVersion { get; set; }
    [Key(2)] public string DeviceModel { get; set; }
    [Key(3)] public string DevicePlatform { get; set; }
    [Key(4)] public int? AndroidDeviceCpuCores { get; set; }
    [Key(5)] public int? DeviceMemory { get; set; }
    [Key(6)] public string DeviceArchitecture { get; set; }
    [Key(7)] public string DevicePlatformVersion { get; set; }
    [Key(8)] public int? UtcOffset { get; set; }
    [Key(9)] public string InstallSource { get; set; }
    [Key(10)] public string QuorvSDKVersion { get; set; }
    [Key(11)] public string DisplayLanguage { get; set; }
    [Key(12)] public string IosVendorId { get; set; }
    [Key(13)] public string IosAdvertisingId { get; set; }
    [Key(14)] public string AndroidAdvertisingId { get; set; }
    [Key(15)] public string AndroidDeviceId { get; set; }
    [Key(16)] public string ServerEnvironment { get; set; }
    [Key(17)] public string ApplicationIdentifier { get; set; }
}
