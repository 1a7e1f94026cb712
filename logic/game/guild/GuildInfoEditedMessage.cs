/*
 * Chat entry naming a player for an edit, without the edited values.
 */
using MessagePack;

namespace Network;

[UnionKey(8)]
[MessagePackObject]
public class GuildInfoEditedMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
}
