/*
 * Declares the command with union key 5, which carries a whole-number amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class CmdCheatGainDungeonPoints : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
