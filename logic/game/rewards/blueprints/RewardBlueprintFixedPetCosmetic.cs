/*
 * Describes a reward of one particular pet cosmetic, by string id.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(16)]
[MessagePackObject]
public class RewardBlueprintFixedPetCosmetic : RewardBlueprint
{
    [Key(0)] public string PetCosmeticId { get; set; }
}
