/*
 * Serialises a guild with a link id and a millisecond timestamp.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class RefreshGuildMessage
{
    [Key(0)] public Guild GuildData { get; set; }
    [Key(1)] public Guid LinkId { get; set; }
    [Key(2)] public long TimestampMs { get; set; }
}
