/*
 * Answers a request to join, with Accepted deciding and ChatMessageId pointing to the chat entry.
 */
using MessagePack;

namespace Network;

[UnionKey(3)]
[MessagePackObject]
public class ResolveJoinRequest : InternalGuildRequest
{
    [Key(3)] public Guid RequestId { get; set; }
    [Key(4)] public bool Accepted { get; set; }
    [Key(5)] public int ChatMessageId { get; set; }
}
