/*
 * Carries what shows a guild at a glance: name, emblem and id.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildDisplayData
{
    [Key(0)] public string Name { get; set; }
    [Key(1)] public GuildEmblemId GuildEmblemId { get; set; }
    [Key(2)] public Guid Id { get; set; }
}
