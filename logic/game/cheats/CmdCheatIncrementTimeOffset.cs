/*
 * Declares the command with union key 4, which carries a whole-number amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public class CmdCheatIncrementTimeOffset : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
