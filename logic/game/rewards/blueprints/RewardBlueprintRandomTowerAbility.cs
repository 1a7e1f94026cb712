/*
 * Describes a random tower ability, narrowed by a reward source and an ability category.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(20)]
[MessagePackObject]
public class RewardBlueprintRandomTowerAbility : RewardBlueprint
{
    [Key(0)] public RewardSourceType Source { get; set; }
    [Key(1)] public TowerAbilityCategory TowerAbilityCategory { get; set; }
}
