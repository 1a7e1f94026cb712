/*
 * Defines the four kinds of slot that a loadout is made of. Each pairs a slot with its content by
 * uid, type or id, so whoever reads it must look the content up and be ready not to find it.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ItemLoadoutSlot
{
    [Key(0)] public int? ItemSlotUid { get; set; }
    [Key(1)] public int? ItemInstanceUid { get; set; }
}

[MessagePackObject]
public class SkillLoadoutSlot
{
    [Key(0)] public int SkillSlotIdx { get; set; }
    [Key(1)] public SkillType SkillType { get; set; }
}

[MessagePackObject]
public class TalentLoadoutSlot
{
    [Key(0)] public int TalentSlotIdx { get; set; }
    [Key(1)] public TalentType TalentType { get; set; }
}

[MessagePackObject]
public class PetLoadoutSlot
{
    [Key(0)] public int PetSlotIdx { get; set; }
    [Key(1)] public string CharacterId { get; set; }
}
