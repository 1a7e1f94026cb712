/*
 * Describes a reward of one particular pet in a given amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(14)]
[MessagePackObject]
public class RewardBlueprintFixedPet : RewardBlueprint
{
    [Key(0)] public string PetCharacterId { get; set; }
    [Key(1)] public int Amount { get; set; }
}
