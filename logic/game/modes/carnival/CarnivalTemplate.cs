using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CarnivalTemplate
{
    [Key(0)] public string Id { get; set; }
    [Key(1)] public List<CarnivalTaskInstance> Tasks { get; set; } = [];
    [Key(2)] public List<CarnivalTemplateVendorSlot> ShopVendorSlotConfigs { get; set; } = [];
    [Key(3)] public ElementType BonusWeaponElementType { get; set; }
    [Key(4)] public int BonusWeaponDamagePercentage { get; set; }
    [Key(5)] public int KeyRegenerationBonusPercentage { get; set; }
}
