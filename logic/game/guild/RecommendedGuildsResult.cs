/*
 * Returns recommended guilds as short summaries under Guid keys.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class RecommendedGuildsResult
{
    [Key(0)] public Dictionary<Guid, GuildQuickData> Guilds { get; set; }
}
