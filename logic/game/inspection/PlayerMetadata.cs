using MessagePack;

namespace Network;

[MessagePackObject]
public class PlayerMetadata
{
    [Key(0)] public int HeroPower { get; set; }
    [Key(1)] public InventoryInfo InventoryInfo { get; set; }
    [Key(2)] public SkillSelectionInfo Skills { get; set; }
    [Key(3)] public List<TalentInfo> Talents { get; set; }
    [Key(4)] public PetInfo PetInfo { get; set; }
    [Key(5)] public int Level { get; set; }
}
