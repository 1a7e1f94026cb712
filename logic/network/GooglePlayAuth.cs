/*
 * Holds a Google Play auth code, player id and access token.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class GooglePlayAuth
{
    [Key(0)] public string AuthCode { get; set; }
    [Key(1)] public string PlayerId { get; set; }
    [Key(2)] public string AccessToken { get; set; }
}
