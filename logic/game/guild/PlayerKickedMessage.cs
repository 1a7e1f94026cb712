/*
 * Chat entry for a removal; two Guids keep removed and remover apart.
 */
using MessagePack;

namespace Network;

[UnionKey(4)]
[MessagePackObject]
public class PlayerKickedMessage : ChatMessage
{
    [Key(2)] public Guid KickedPlayerId { get; set; }
    [Key(3)] public Guid KickingPlayerId { get; set; }
}
