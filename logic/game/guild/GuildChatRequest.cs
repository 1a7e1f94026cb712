/*
 * Base of the chat requests, naming link, player and guild; subclasses number their keys from 3.
 */
using MessagePack;

namespace Network;

public abstract class GuildChatRequest : UnionBase
{
    [Key(0)] public Guid LinkId { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
    [Key(2)] public Guid GuildId { get; set; }
}
