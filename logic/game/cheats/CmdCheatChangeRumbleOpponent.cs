/*
 * Declares the command with union key 29, which carries opponent data and a power.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(29)]
[MessagePackObject]
public class CmdCheatChangeRumbleOpponent : SyncedCheatCommand
{
    [Key(6)] public RumbleOpponentData OpponentData { get; set; }
    [Key(7)] public int FixPower { get; set; }
}
