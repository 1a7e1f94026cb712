/*
 * Declares the command with union key 8, which carries a power and an equipped-only switch.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(8)]
[MessagePackObject]
public class CmdCheatSetAllItemPowerLevel : SyncedCheatCommand
{
    [Key(6)] public int TargetPower { get; set; }
    [Key(7)] public bool OnlyEquipped { get; set; }
}
