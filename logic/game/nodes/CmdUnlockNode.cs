/*
 * Adds a single string, under key 6, to the player command.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(24)]
[MessagePackObject]
public class CmdUnlockNode : ClientInitiatedPlayerCommand
{
    [Key(6)] public string Udi { get; set; }
}
