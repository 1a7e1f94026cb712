/*
 * Asks to join a guild and tells from which search and position it was found.
 */
using MessagePack;

namespace Network;

[UnionKey(1)]
[MessagePackObject]
public class JoinGuildRequest : ExternalGuildRequest
{
    [Key(2)] public Guid GuildId { get; set; }
    [Key(3)] public string SearchSource { get; set; }
    [Key(4)] public int SearchPosition { get; set; }
}
