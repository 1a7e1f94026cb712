/*
 * Pairs the index of a talent slot with a talent type, NONE if empty.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class TalentLoadoutSlot
{
    [Key(0)] public int TalentSlotIdx { get; set; }
    [Key(1)] public TalentType TalentType { get; set; }
}
