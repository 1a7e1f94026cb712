/*
 * Describes a resource reward with a fixed amount and an optional range, null when unset.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(5)]
[MessagePackObject]
public class RewardBlueprintFixedResource : RewardBlueprint
{
    [Key(0)] public ShopCardConfigResourceType ResourceType { get; set; }
    [Key(1)] public long Amount { get; set; }
    [Key(2)] public MinMaxInt? RandomAmount { get; set; }
}
