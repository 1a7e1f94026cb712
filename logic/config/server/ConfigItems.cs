using MessagePack;

namespace App;

[MessagePackObject]
public partial class ConfigItems
{
    [Key(0)] public int MinimumPower { get; set; }
    [Key(1)] public int MinimumDropPower { get; set; }
    [Key(2)] public int MaximumDropPower { get; set; }
    [Key(3)] public int MaximumPower { get; set; }
    [Key(4)] public int MaximumCraftingPower { get; set; }
    [Key(5)] public List<ConfigItems.ItemRarityConfig> ItemRarityConfigs { get; set; }
    [Key(6)] public long RerollCostBase { get; set; }
    [Key(7)] public long RerollCostIncrementPerStep { get; set; }
    [Key(8)] public long RerollCostMax { get; set; }
    [Key(9)] public long RerollPerkLockCost { get; set; }
    [Key(15)] public SegmentCurveInt EmpowerCoinCostMultiplier { get; set; }
    [Key(16)] public SegmentCurveInt EmpowerShardCostMultiplier { get; set; }
    [Key(17)] public SegmentCurveInt EmpowerMintDiscount { get; set; }
    [Key(18)] public LootTable<int> EmpowermentRange { get; set; }
    [Key(19)] public int InventorySizeLimitPerItemTypeBase { get; set; }
    [Key(20)] public Dictionary<ItemType, ConfigItems.ItemTypeConfig> ItemTypeConfigs { get; set; }
    [Key(21)] public Dictionary<ItemCollectionType, ConfigItems.ItemCollectionConfig> ItemCollectionConfigs { get; set; }
    [Key(22)] public long RefineEpicMarkCost { get; set; }
    [Key(23)] public long RefineTokenCost { get; set; }
    [Key(24)] public int FeaturedLootDropChancePct { get; set; }
    [Key(25)] public bool RefineMintifies { get; set; }
    [Key(26)] public long ReforgeCostBase { get; set; }
    [Key(27)] public long ReforgeCostIncrementPerStep { get; set; }
    [Key(28)] public long ReforgeCostMax { get; set; }
    [Key(29)] public Dictionary<string, EnabledConfig> Items { get; set; }
    [Key(30)] public Dictionary<string, ItemCosmeticConfig> ItemCosmetics { get; set; }
    [Key(31)] public long ReforgeTokenCostForMintItems { get; set; }
    [Key(32)] public long ReforgeTokenCostForNonMintItems { get; set; }
    [Key(33)] public ResourceType CraftResourceType { get; set; }
    [Key(34)] public bool BlockOnLock { get; set; }
    [Key(35)] public int MaximumNormalItemsPower { get; set; }
    [Key(36)] public ResourceType UnlockingResourceType { get; set; }
}
