/*
 * Returns a page of chat messages with the link id and an end mark.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class GetChatMessagesResponse
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public ChatMessage[] Messages { get; set; }
    [Key(2)] public bool EndOfMessages { get; set; }
}
