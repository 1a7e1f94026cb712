/*
 * Describes a reward of one particular tower ability, named by type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(19)]
[MessagePackObject]
public class RewardBlueprintFixedTowerAbility : RewardBlueprint
{
    [Key(0)] public TowerAbilityType TowerAbilityType { get; set; }
}
