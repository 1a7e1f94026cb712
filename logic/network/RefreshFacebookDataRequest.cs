/*
 * Serialises a numeric Facebook id and an access token by position.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshFacebookDataRequest
{
    [Key(0)] public long FacebookId { get; set; }
    [Key(1)] public string AccessToken { get; set; }
}
