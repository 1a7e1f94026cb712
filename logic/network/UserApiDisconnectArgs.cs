/*
 * Carries a platform user id beside a password and Game Center, Google Play and test credentials,
 * under fixed keys.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class UserApiDisconnectArgs
{
    [Key(0)] public Guid PlatformUserId { get; set; }
    [Key(1)] public string Password { get; set; }
    [Key(2)] public GameCenterAuth GameCenter { get; set; }
    [Key(3)] public GooglePlayAuth GooglePlay { get; set; }
    [Key(4)] public TestCredentials TestCred { get; set; }
}
