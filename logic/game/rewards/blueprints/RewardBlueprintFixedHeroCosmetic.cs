/*
 * Describes a reward of one particular hero cosmetic, named by its id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(18)]
[MessagePackObject]
public class RewardBlueprintFixedHeroCosmetic : RewardBlueprint
{
    [Key(0)] public HeroCosmeticId HeroCosmeticId { get; set; }
}
