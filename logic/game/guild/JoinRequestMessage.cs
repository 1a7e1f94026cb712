/*
 * Chat entry for a request to join, whose JoinRequestId links it to that request.
 */
using MessagePack;

namespace Network;

[UnionKey(1)]
[MessagePackObject]
public class JoinRequestMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public Guid JoinRequestId { get; set; }
    [Key(4)] public string PlayerName { get; set; }
}
