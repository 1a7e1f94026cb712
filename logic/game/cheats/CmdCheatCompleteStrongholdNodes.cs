/*
 * Declares the command with union key 27, which carries a count of nodes.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(27)]
[MessagePackObject]
public class CmdCheatCompleteStrongholdNodes : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }
}
