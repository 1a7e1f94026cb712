/*
 * Asks for chat messages by last number, count or a list of missing numbers.
 */
using MessagePack;

namespace Network;

[UnionKey(1)]
[MessagePackObject]
public class GetChatMessagesRequest : GuildChatRequest
{
    [Key(3)] public int? LastSequenceNumber { get; set; }
    [Key(4)] public int? NumberOfResults { get; set; }
    [Key(5)] public List<int> MissingMessageSequenceNumbers { get; set; }
}
