/*
 * Stores a guild's shared stronghold: its templates, its highest node and, per player, completed
 * nodes and tower upgrades, from which GetTowerLevel and GetAbilityLevel derive the common towers.
 */
using MessagePack;

namespace Shared.Server.Stronghold;

[MessagePackObject]
public partial class StrongholdServerState
{
    [Key(0)] public StrongholdInstanceTemplate InstanceTemplate { get; set; }
    [Key(1)] public int HighestCompletedNodeNumber { get; set; }
    [Key(2)] public Dictionary<Guid, StrongholdTowerUpgrade> PlayerSpecificTowerUpgrades { get; set; } = [];
    [Key(3)] public StrongholdInstanceTemplateV2 InstanceTemplateV2 { get; set; }
    [Key(4)] public Dictionary<Guid, int> PlayerSpecificNodesCompleted { get; set; } = [];
}
