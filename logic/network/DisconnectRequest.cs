/*
 * Wraps the account's disconnect arguments as a request's single member.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class DisconnectRequest
{
    [Key(0)] public UserApiDisconnectArgs UserApiDisconnectArgs { get; set; }
}
