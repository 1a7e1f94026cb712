/*
 * Declares the command with union key 6, which carries a whole-number amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class CmdCheatGainEncounterTriggerings : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
