/*
 * Defines what client and server exchange when a player logs in, or connects or disconnects an
 * account. LoginRequest brings credentials, cached commands and device attributes; LoginResponse
 * answers with a status, player state, guild and configurations, and drops moderation notes once
 * it is read. The connect and disconnect arguments share the same platform sign-in classes.
 * ParseSdkAttributes builds the device attributes from a loosely typed dictionary. Integer keys
 * fix the packed layout, so each member must keep its key.
 */
using System.Globalization;
using MessagePack;

namespace Network;

[MessagePackObject]
public class LoginRequest
{
    [Key(0)] public UserApiConnectArgs UserApiConnectArgs { get; set; }
    /// <summary>
    /// Holds its own PlayerId beside the commands, so they stay tied to the player they were made
    /// for.
    /// </summary>
    [Key(1)] public CachedCommands CachedCommands { get; set; }
    [Key(2)] public string VersionHash { get; set; }
    [Key(3)] public StoreId IapStoreId { get; set; }
    [Key(4)] public ClientUserAttributes ClientUserAttributes { get; set; }
    /// <summary>
    /// Starts as English, so a request built without a choice still names a locale.
    /// </summary>
    [Key(5)] public string Locale { get; set; } = "en";
    [Key(6)] public string ClientVersion { get; set; }
    [Key(7)] public LoginFlags LoginFlags { get; set; }
    [Key(8)] public int HotfixDigit { get; set; }
}

/// <summary>
/// Each flag needs a bit of its own to be combined with others; the next free one is 2.
/// </summary>
[Flags]
public enum LoginFlags
{
    None = 0,
    SkipTutorial = 1,
}

public static class LoginFlagMethods
{
    /// <summary>
    /// True if at least one bit of target is set, so a target of several flags does not need them
    /// all. For None the result is always false, as anything &amp; 0 is 0.
    /// </summary>
    public static bool HasLoginFlag(this LoginFlags flags, LoginFlags target) => (flags & target) != 0;
}

[MessagePackObject]
public class LoginResponse : IAfterReading
{
    [Key(0)] public LoginStatus Status { get; set; }
    [Key(1)] public string SessionToken { get; set; }
    [Key(2)] public Guild GuildData { get; set; }
    [Key(3)] public PlayerState PlayerState { get; set; }
    [Key(4)] public PlayerState ConflictingPlayerData { get; set; }
    [Key(5)] public long ServerTimeMs { get; set; }
    [Key(6)] public DynamicConfiguration DynamicConfiguration { get; set; }
    [Key(7)] public GlobalDynamicConfiguration GlobalDynamicConfiguration { get; set; }
    [Key(8)] public bool CriticalFeaturesDisabled { get; set; }
    [Key(9)] public long BanTimeRemaining { get; set; }
    /// <summary>
    /// Nullable, because the enum's zero already means Other and cannot also say that there is no
    /// reason.
    /// </summary>
    [Key(10)] public BanReason? BanReason { get; set; }
    [Key(11)] public LteConfigurationSnapshot LteConfigurationSnapshot { get; set; }
    [Key(12)] public RealtimeConfiguration RealtimeConfiguration { get; set; }

    /// <summary>What moderators noted about a player is none of the client's business.</summary>
    void IAfterReading.AfterReading()
    {
        // Any link of the chain may be null, for instance when no player state was sent; then
        // there is nothing to drop.
        PlayerState?.ServerControlledState?.ServerStats?.DropModerationNotes();
        // The conflicting state has server stats of its own, so cleaning the first one does not
        // cover it.
        ConflictingPlayerData?.ServerControlledState?.ServerStats?.DropModerationNotes();
    }
}

/// <summary>
/// MessagePack writes an enum as its number by default, so both sides must agree on these values; a
/// new status should take a new number.
/// </summary>
public enum LoginStatus
{
    LOGIN = 0,
    CONNECT = 1,
    REGISTER = 2,
    CONFLICT_NEW = 3,
    CONFLICT_CHOOSE = 4,
    UPDATE_CLIENT = 5,
    BANNED = 6,
}

[MessagePackObject]
public class CachedCommands
{
    [Key(0)] public Guid PlayerId { get; set; }
    /// <summary>
    /// A list keeps its order, so the commands arrive in the order in which they were added.
    /// </summary>
    [Key(1)] public List<BasePlayerCommand> Commands { get; set; } = [];
}

[MessagePackObject]
public class ClientUserAttributes
{
    /// <summary>
    /// Null means unknown, which ParseSdkAttributes also gives for text that is neither true nor
    /// false.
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

    /// <summary>What makes no sense is left out.</summary>
    public static ClientUserAttributes ParseSdkAttributes(IReadOnlyDictionary<string, object> dictionary)
    {
        // DisplayLanguage, ServerEnvironment and ApplicationIdentifier are not set here and stay
        // null, so whoever needs them must fill them in afterwards.
        return new()
        {
            ClientVersion = Text("client_version"),
            DeviceModel = Text("device_model"),
            DevicePlatform = Text("device_platform"),
            DeviceArchitecture = Text("device_architecture"),
            DevicePlatformVersion = Text("device_platform_version"),
            InstallSource = Text("install_source"),
            QuorvSDKVersion = Text("quorvsdk_version"),
            IosVendorId = Text("ios_vendor_id"),
            IosAdvertisingId = Text("ios_advertising_id"),
            AndroidAdvertisingId = Text("android_advertising_id"),
            AndroidDeviceId = Text("android_device_id"),
            PushNotificationsEnabled = bool.TryParse(Text("push_notifications_enabled"), out var isOn) ? isOn : null,
            AndroidDeviceCpuCores = Number("device_cpu_cores"),
            DeviceMemory = Number("device_memory_kb"),
            UtcOffset = Number("utc_offset"),
        };

        // A missing key and a null value both give null. The invariant culture makes the text the
        // same on every device: 1.5 becomes "1.5", never "1,5". A boxed true becomes "True", which
        // bool.TryParse accepts.
        string Text(string key) => dictionary.GetValueOrDefault(key) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;
        // Going through Text lets a boxed int, a long or a string be read alike: 8 and "8" both
        // give 8. Null, "1.5" or a number beyond the range of int gives null instead of an
        // exception.
        int? Number(string key) => int.TryParse(Text(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
    }
}

/// <summary>
/// Platform sign-ins travel side by side, and one that is not used can stay null.
/// </summary>
[MessagePackObject]
public class UserApiConnectArgs
{
    [Key(0)] public Guid PlatformUserId { get; set; }
    [Key(1)] public string Password { get; set; }
    [Key(2)] public GameCenterAuth GameCenter { get; set; }
    [Key(3)] public GooglePlayAuth GooglePlay { get; set; }
    [Key(4)] public TestCredentials TestCred { get; set; }
    [Key(5)] public bool ConflictResolution { get; set; }
}

/// <summary>
/// Keys 0 to 4 hold the same members as in UserApiConnectArgs; only ConflictResolution has no
/// counterpart here.
/// </summary>
[MessagePackObject]
public class UserApiDisconnectArgs
{
    [Key(0)] public Guid PlatformUserId { get; set; }
    [Key(1)] public string Password { get; set; }
    [Key(2)] public GameCenterAuth GameCenter { get; set; }
    [Key(3)] public GooglePlayAuth GooglePlay { get; set; }
    [Key(4)] public TestCredentials TestCred { get; set; }
}

[MessagePackObject]
public class TestCredentials
{
    [Key(0)] public string TestAuthenticationId { get; set; }
    [Key(1)] public string Signature { get; set; }
}

/// <summary>
/// Game Center signs the player id, bundle id, timestamp and salt together, so these must be passed
/// on unchanged for the signature to hold.
/// </summary>
[MessagePackObject]
public class GameCenterAuth
{
    [Key(0)] public string PlayerId { get; set; }
    [Key(1)] public string BundleId { get; set; }
    [Key(2)] public string PublicKeyUrl { get; set; }
    [Key(3)] public string Signature { get; set; }
    [Key(4)] public string Salt { get; set; }
    [Key(5)] public long Timestamp { get; set; }
}

[MessagePackObject]
public class GooglePlayAuth
{
    [Key(0)] public string AuthCode { get; set; }
    [Key(1)] public string PlayerId { get; set; }
    [Key(2)] public string AccessToken { get; set; }
}

[MessagePackObject]
public class ConnectRequest
{
    [Key(0)] public UserApiConnectArgs UserApiConnectArgs { get; set; }
}

[MessagePackObject]
public class ConnectResponse
{
    /// <summary>
    /// Uses the same enum as LoginResponse, so a new status concerns the handling of both answers.
    /// </summary>
    [Key(0)] public LoginStatus Status { get; set; }
    [Key(1)] public PlayerState ConflictingPlayerData { get; set; }
}

[MessagePackObject]
public class DisconnectRequest
{
    [Key(0)] public UserApiDisconnectArgs UserApiDisconnectArgs { get; set; }
}

/// <summary>
/// Has no members, so its arrival is all it can tell.
/// </summary>
[MessagePackObject]
public class EmptyResponse;
