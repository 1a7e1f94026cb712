/*
 * Pairs a player's id with a list of commands, empty at first.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class CachedCommands
{
    [Key(0)] public Guid PlayerId { get; set; }
    [Key(1)] public List<BasePlayerCommand> Commands { get; set; } = [];
}
