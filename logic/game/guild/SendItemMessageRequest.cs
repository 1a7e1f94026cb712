/*
 * Sends an item instance to the guild chat, with the player's name.
 */
using MessagePack;

namespace Network;

[UnionKey(2)]
[MessagePackObject]
public class SendItemMessageRequest : GuildChatRequest
{
    [Key(3)] public ItemInstance ItemInstance { get; set; }
    [Key(4)] public string PlayerName { get; set; }
}
