/*
 * Carries a guild for inspection, with its settings and its full members instead of a count.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildInspectData
{
    [Key(0)] public Guid Id { get; set; }
    [Key(1)] public string Name { get; set; }
    [Key(2)] public Dictionary<Guid, GuildMember> Players { get; set; }
    [Key(3)] public GuildSettings GuildSettings { get; set; }
}
