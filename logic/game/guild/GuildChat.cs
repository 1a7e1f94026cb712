/*
 * Holds the chat messages of one Id in a linked list.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildChat
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public LinkedList<ChatMessage> Messages { get; set; }
}
