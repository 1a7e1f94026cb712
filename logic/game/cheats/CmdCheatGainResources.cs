/*
 * Declares the command with union key 1, which carries a resource type and a 64-bit amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CmdCheatGainResources : SyncedCheatCommand
{
    [Key(6)] public ResourceType ResourceType { get; set; }
    [Key(7)] public long Amount { get; set; }
}
