/*
 * Carries a talent type, a slot index and a lender's id under union tag 23.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(23)]
[MessagePackObject]
public class CmdEquipTalent : ClientInitiatedPlayerCommand
{
    [Key(6)] public TalentType TalentType { get; set; }
    [Key(7)] public int NewEquippedSlotIdx { get; set; }
    [Key(8)] public string NewExternalEquipSourceId { get; set; }
}
