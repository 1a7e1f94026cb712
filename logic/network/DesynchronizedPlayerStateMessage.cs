/*
 * Carries an error text, a player state as a string and an error meant for the user.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class DesynchronizedPlayerStateMessage
{
    [Key(0)] public string Error { get; set; }
    [Key(1)] public string PlayerStateString { get; set; }
    [Key(2)] public UserFacingError UserFacingError { get; set; }
}
