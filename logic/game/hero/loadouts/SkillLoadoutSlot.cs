/*
 * Pairs the index of a skill slot with a skill type, NONE if empty.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SkillLoadoutSlot
{
    [Key(0)] public int SkillSlotIdx { get; set; }
    [Key(1)] public SkillType SkillType { get; set; }
}
