/*
 * Declares the command with union key 32, which carries optional levels and tower ability types.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(32)]
[MessagePackObject]
public class CmdCheatStrongholdUpgradesOffline : SyncedCheatCommand
{
    [Key(6)] public int? Levels { get; set; }
    [Key(7)] public List<TowerAbilityType> Upgrades { get; set; }
}
