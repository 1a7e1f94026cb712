/*
 * Same content as PlayerGainedItemMessage, told apart by union key 10.
 */
using MessagePack;

namespace Network;

[UnionKey(10)]
[MessagePackObject]
public class PlayerItemMessage : ChatMessage
{
    [Key(2)] public Guid PlayerId { get; set; }
    [Key(3)] public ItemInstance ItemInstance { get; set; }
}
