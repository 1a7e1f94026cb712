/*
 * Carries a guild change as a pair of ids, new and old.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class SiCmdChangeGuild : ServerInitiatedPlayerCommand
{
    [Key(8)] public Guid NewGuildId { get; set; }
    [Key(9)] public Guid OldGuildId { get; set; }
}
