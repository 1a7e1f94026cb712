using MessagePack;

namespace App;

[MessagePackObject]
public class ConfigReforgeDynamic
{
    [Key(0)] public int ExclusivePerkChance { get; set; }
    [Key(1)] public LootTable<PerkType> ExclusivePerksWeapon { get; set; }
    [Key(2)] public LootTable<PerkType> ExclusivePerksHelmet { get; set; }
    [Key(3)] public LootTable<PerkType> ExclusivePerksChest { get; set; }
    [Key(4)] public LootTable<PerkType> ExclusivePerksCloak { get; set; }
    [Key(5)] public LootTable<PerkType> ExclusivePerksBracers { get; set; }
    [Key(6)] public LootTable<PerkType> ExclusivePerksLegs { get; set; }
}
