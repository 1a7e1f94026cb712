/*
 * Describes a reward of one particular talent in a given amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class RewardBlueprintFixedTalent : RewardBlueprint
{
    [Key(0)] public TalentType TalentType { get; set; }
    [Key(1)] public int Amount { get; set; }
}
