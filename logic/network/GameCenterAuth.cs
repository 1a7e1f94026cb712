/*
 * Holds the Game Center proof of a player's identity: his id and bundle, with the signature, salt,
 * timestamp and key address.
 */
using MessagePack;

namespace Network;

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
