using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CharacterLoadoutInstance
{
    [Key(0)] public List<ItemLoadoutSlot> ItemSlots { get; set; } = [];
    [Key(1)] public List<SkillLoadoutSlot> SkillSlots { get; set; } = [];
    [Key(2)] public List<TalentLoadoutSlot> TalentSlots { get; set; } = [];
    [Key(3)] public bool Equipped { get; set; }
    [Key(4)] public List<PetLoadoutSlot> PetSlots { get; set; } = [];
    [Key(5)] public string Name { get; set; }
}
