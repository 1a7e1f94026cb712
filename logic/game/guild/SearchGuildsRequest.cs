/*
 * Searches guilds by name, size, power and chest level, with the results in pages.
 */
using MessagePack;

namespace Network;

[UnionKey(2)]
[MessagePackObject]
public class SearchGuildsRequest : ExternalGuildRequest
{
    [Key(2)] public string Name { get; set; }
    [Key(3)] public int MinPlayers { get; set; }
    /// <summary>
    /// The upper bounds start at int.MaxValue and the lower ones at 0, so an untouched request
    /// spans the whole range on page 0.
    /// </summary>
    [Key(4)] public int MaxPlayers { get; set; } = int.MaxValue;
    [Key(5)] public bool OnlyJoinable { get; set; }
    [Key(6)] public bool ExactNameMatch { get; set; }
    [Key(7)] public int PageIndex { get; set; }
    [Key(8)] public int PageSize { get; set; } = int.MaxValue;
    [Key(9)] public bool IncludeFullGuilds { get; set; }
    [Key(10)] public int MinGuildChestLevel { get; set; }
    [Key(11)] public int MinRequiredPower { get; set; }
    [Key(12)] public int MaxRequiredPower { get; set; } = int.MaxValue;
}
