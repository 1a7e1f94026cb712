/*
 * Declares the command with union key 28, which carries optional levels and tower ability types.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(28)]
[MessagePackObject]
public class CmdCheatStrongholdUpgrades : SyncedCheatCommand
{
    [Key(6)] public int? Levels { get; set; }
    [Key(7)] public List<TowerAbilityType> Upgrades { get; set; }
}
