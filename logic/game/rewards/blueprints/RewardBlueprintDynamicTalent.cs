/*
 * Describes a talent reward with one amount for a locked talent and another for an unlocked one.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(12)]
[MessagePackObject]
public class RewardBlueprintDynamicTalent : RewardBlueprint
{
    [Key(0)] public TalentType TalentType { get; set; }
    [Key(1)] public long AmountLocked { get; set; }
    [Key(2)] public long AmountUnlocked { get; set; }
}
