/*
 * Describes a reward of one particular item cosmetic, by string id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(10)]
[MessagePackObject]
public class RewardBlueprintFixedItemCosmetic : RewardBlueprint
{
    [Key(0)] public string ItemCosmeticId { get; set; }
}
