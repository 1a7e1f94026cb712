/*
 * Gathers what a login sends: account credentials, cached commands, store, locale, flags, device
 * attributes and version details. Integer keys 0 to 8 fix the packed layout, so a member must keep
 * its key.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class LoginRequest
{
    [Key(0)] public UserApiConnectArgs UserApiConnectArgs { get; set; }
    [Key(1)] public CachedCommands CachedCommands { get; set; }
    [Key(2)] public string VersionHash { get; set; }
    [Key(3)] public StoreId IapStoreId { get; set; }
    [Key(4)] public ClientUserAttributes ClientUserAttributes { get; set; }
    [Key(5)] public string Locale { get; set; } = "en";
    [Key(6)] public string ClientVersion { get; set; }
    [Key(7)] public LoginFlags LoginFlags { get; set; }
    [Key(8)] public int HotfixDigit { get; set; }
}
