/*
 * Declares the command with union key 16, which carries a count of nodes.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(16)]
[MessagePackObject]
public class CmdCheatCompleteTournamentNodes : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }
}
