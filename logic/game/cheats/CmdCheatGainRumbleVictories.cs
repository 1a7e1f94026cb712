/*
 * Declares the command with union key 31, which carries a whole-number amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(31)]
[MessagePackObject]
public class CmdCheatGainRumbleVictories : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }
}
