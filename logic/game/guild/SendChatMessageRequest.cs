/*
 * Sends written text to the guild chat, along with the player's name.
 */
using MessagePack;

namespace Network;

[UnionKey(0)]
[MessagePackObject]
public class SendChatMessageRequest : GuildChatRequest
{
    [Key(3)] public string Message { get; set; }
    [Key(4)] public string PlayerName { get; set; }
}
