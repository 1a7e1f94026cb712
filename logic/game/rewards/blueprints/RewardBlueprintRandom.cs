/*
 * Describes a random reward by its source and a premium flag.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(15)]
[MessagePackObject]
public class RewardBlueprintRandom : RewardBlueprint
{
    [Key(0)] public RewardSourceType Source { get; set; }
    [Key(1)] public bool IsPremium { get; set; }
}
