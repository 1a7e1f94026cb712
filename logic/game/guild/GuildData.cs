/*
 * Carries a guild id alone, with no name or settings.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class GuildData
{
    [Key(0)] public Guid GuildId { get; set; }
}
