/*
 * Describes a reward of one particular boost, named by its type.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(9)]
[MessagePackObject]
public class RewardBlueprintFixedBoost : RewardBlueprint
{
    [Key(0)] public BoostType BoostType { get; set; }
}
