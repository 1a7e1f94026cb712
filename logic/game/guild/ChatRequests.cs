/*
 * Carries the client's chat requests and the server's answer to a fetch. The requests share
 * LinkId, player and guild under keys 0 to 2, and their union key tells fetching, words and items
 * apart. The answer is a message of its own, outside that union.
 */
using MessagePack;

namespace Network;

[Message(QueltBinaryProtocol.ClientToServer.GuildChatRequest)]
public abstract class GuildChatRequest : UnionBase, IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
    [Key(2)] public Guid GuildId { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class GetChatMessagesRequest : GuildChatRequest
{
    [Key(3)] public int? LastSequenceNumber { get; set; }
    /// <summary>
    /// ChatService asks for 50 and leaves the other two fields null to get the newest page.
    /// </summary>
    [Key(4)] public int? NumberOfResults { get; set; }
    [Key(5)] public List<int> MissingMessageSequenceNumbers { get; set; }
}

[Message(QueltBinaryProtocol.ServerToClient.GetGuildMessagesResult)]
[MessagePackObject]
public class GetChatMessagesResponse : IQueltBinaryMessage
{
    [Key(0)] public Guid LinkId { get; set; }
    /// <summary>
    /// ChatService takes null as an empty page, and fewer than 50 entries as the end of the
    /// history.
    /// </summary>
    [Key(1)] public ChatMessage[] Messages { get; set; }
    [Key(2)] public bool EndOfMessages { get; set; }
}

[UnionKey(0)]
[MessagePackObject]
public class SendChatMessageRequest : GuildChatRequest
{
    [Key(3)] public string Message { get; set; }
    [Key(4)] public string PlayerName { get; set; }
}

[UnionKey(2)]
[MessagePackObject]
public class SendItemMessageRequest : GuildChatRequest
{
    [Key(3)] public ItemInstance ItemInstance { get; set; }
    [Key(4)] public string PlayerName { get; set; }
}
