/*
 * Chat entry for text a player wrote, with the sender's id.
 */
using MessagePack;

namespace Network;

[UnionKey(0)]
[MessagePackObject]
public class PlayerChatMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public string Message { get; set; }
}
