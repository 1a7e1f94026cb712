/*
 * Chat entry for an item gained, carrying the whole item instance.
 */
using MessagePack;

namespace Network;

[UnionKey(7)]
[MessagePackObject]
public class PlayerGainedItemMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public ItemInstance Item { get; set; }
}
