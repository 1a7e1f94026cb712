/*
 * Serialises a test authentication id and its signature by position.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class TestCredentials
{
    [Key(0)] public string TestAuthenticationId { get; set; }
    [Key(1)] public string Signature { get; set; }
}
