/*
 * Serialises an access token and a game version by position.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SocketHandshake
{
    [Key(0)] public string AccessToken { get; set; }
    [Key(1)] public string GameVersion { get; set; }
}
