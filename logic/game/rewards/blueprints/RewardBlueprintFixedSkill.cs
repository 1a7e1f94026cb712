/*
 * Describes a reward of one particular skill in a given amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(2)]
[MessagePackObject]
public class RewardBlueprintFixedSkill : RewardBlueprint
{
    [Key(0)] public SkillType SkillType { get; set; }
    [Key(1)] public int Amount { get; set; }
}
