/*
 * Declares the command with union key 21, which carries a chest type and an amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(21)]
[MessagePackObject]
public class CmdCheatGainChests : SyncedCheatCommand
{
    [Key(6)] public ChestType ChestType { get; set; }
    [Key(7)] public int Amount { get; set; }
}
