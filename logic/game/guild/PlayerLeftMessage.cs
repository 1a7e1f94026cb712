/*
 * Chat entry for a departure, carrying the id without a name.
 */
using MessagePack;

namespace Network;

[UnionKey(3)]
[MessagePackObject]
public class PlayerLeftMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
}
