/*
 * Describes a skill reward with one amount for a locked skill and another for an unlocked one.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(11)]
[MessagePackObject]
public class RewardBlueprintDynamicSkill : RewardBlueprint
{
    [Key(0)] public SkillType SkillType { get; set; }
    [Key(1)] public long AmountLocked { get; set; }
    [Key(2)] public long AmountUnlocked { get; set; }
}
