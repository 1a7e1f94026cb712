/*
 * Carries the error code of a refused handshake, one byte.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class InvalidHandshakeMessage
{
    [Key(0)] public byte ErrorCode { get; set; }
}
