/*
 * Records what one player has added to the guild's towers.
 */
using MessagePack;

namespace Shared.Client.Shared.Static;

[MessagePackObject]
public class StrongholdTowerUpgrade
{
    [Key(0)] public int Level { get; set; }
    /// <summary>
    /// The same ability may appear repeatedly; GetAbilityLevel counts each entry as one level.
    /// </summary>
    [Key(1)] public List<TowerAbilityType> AbilityUpgrades { get; set; } = [];
}
