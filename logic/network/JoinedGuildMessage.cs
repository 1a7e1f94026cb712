/*
 * Carries the data of the guild that was joined.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class JoinedGuildMessage
{
    [Key(0)] public Guild GuildData { get; set; }
}
