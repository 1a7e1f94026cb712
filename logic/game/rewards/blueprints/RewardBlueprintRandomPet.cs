/*
 * Describes a random pet with an amount range and preferences for ownership and element, the
 * latter optionally a hard requirement.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(13)]
[MessagePackObject]
public class RewardBlueprintRandomPet : RewardBlueprint
{
    [Key(0)] public MinMaxInt Amount { get; set; }
    [Key(1)] public PreferredCardOwnershipType PreferredPlayerOwnership { get; set; }
    [Key(2)] public ElementType? PreferredElementType { get; set; }
    [Key(3)] public bool PreferredElementTypeIsHardRequirement { get; set; }
}
