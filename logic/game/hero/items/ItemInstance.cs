using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ItemInstance
{
    [Key(0)] public string ItemId { get; set; }
    [Key(1)] public int Level { get; set; } = 1;
    [Key(2)] public ItemRarity Rarity { get; set; }
    [Key(3)] public bool Inspected { get; set; }
    [Key(4)] public bool Identified { get; set; } = true;
    [Key(5)] public PerkInventory RandomPerks { get; set; } = new();
    [Key(6)] public int EnchantCount { get; set; }
    [Key(7)] public int RerollCount { get; set; }
    [Key(8)] public List<int> EmpowerBonusLevels { get; set; } = [];
    [Key(9)] public bool RandomPerksAllowed { get; set; } = true;
    [Key(10)] public bool Locked { get; set; }
    [Key(11)] public int EmpowerLimitResetCount { get; set; }
    [Key(12)] public int Power { get; set; } = 1;
    [Key(13)] public List<int> EmpowerPowerBonuses { get; set; } = [];
    [Key(14)] public int ActiveCosmeticNumber { get; set; }
    [Key(15)] public bool PerksDisabled { get; set; }
    [Key(16)] public bool Mint { get; set; }
    [Key(17)] public int? Uid { get; set; }
    [Key(18)] public int RefineCount { get; set; }
    [Key(19)] public List<ResourceType> PowerStoneSlots { get; set; } = [];
    [Key(20)] public int ReforgeCount { get; set; }
    [Key(21)] public List<PerkInstance> CachedReforgePerkChoices { get; set; }
    [Key(22)] public Dictionary<PerkType, List<PerkInstance>> DictCachedReforgePerkChoices { get; set; }
    [Key(23)] public PerkInventory AncientPerks { get; set; } = new();
    [Key(24)] public ItemQuality Quality { get; set; }
}
