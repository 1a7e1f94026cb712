/*
 * Chat entry for a new member, carrying name and id.
 */
using MessagePack;

namespace Network;

[UnionKey(2)]
[MessagePackObject]
public class PlayerJoinedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public string PlayerName { get; set; }
}
