/*
 * Wraps the account's connect arguments as a request's single member.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ConnectRequest
{
    [Key(0)] public UserApiConnectArgs UserApiConnectArgs { get; set; }
}
