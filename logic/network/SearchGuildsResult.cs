/*
 * Serialises one page of found guilds, keyed by Guid, with its index and a total count.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class SearchGuildsResult
{
    [Key(0)] public Dictionary<Guid, GuildQuickData> Guilds { get; set; }
    [Key(1)] public int PageIndex { get; set; }
    [Key(2)] public int TotalCount { get; set; }
}
