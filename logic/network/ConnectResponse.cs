/*
 * Answers a connect with a status and any conflicting player data.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ConnectResponse
{
    [Key(0)] public LoginStatus Status { get; set; }
    [Key(1)] public PlayerState ConflictingPlayerData { get; set; }
}
