/*
 * Declares the command with union key 13, which carries a list of node numbers.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class CmdCheatCompleteBadlandNodes : SyncedCheatCommand
{
    [Key(6)] public List<int> NodeNumbers { get; set; }
}
