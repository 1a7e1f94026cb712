using MessagePack;

namespace App;

[MessagePackObject]
public partial class ConfigConquestDynamic
{
    [Key(0)] public List<DungeonModifierType> GlobalDungeonModifiers { get; set; }
    [Key(1)] public List<DungeonModifierType> NodeDungeonModifiers { get; set; }
    [Key(2)] public List<string> ExclusiveWeaponItemCycle { get; set; }
    [Key(3)] public List<string> ExclusiveNonWeaponItemCycle { get; set; }
    [Key(4)] public List<ItemCollectionType> ExclusiveItemCollections { get; set; }
    [Key(5)] public List<string> PetOffers { get; set; }
    [Key(6)] public int PetOfferListStartOffset { get; set; }
    [Key(7)] public int PetOfferPurchaseCountLimit { get; set; }
    [Key(8)] public int PetOfferCardCount { get; set; }
    [Key(9)] public KeyValuePair<ResourceType, long> PetOfferPrice { get; set; }
    [Key(10)] public int DynamicNodePowerOffset { get; set; }
    [Key(11)] public List<ConfigConquestDynamic.ConquestDifficultyConfig> DifficultyConfigs { get; set; }
    [Key(12)] public Dictionary<int, ConquestTemplate> ConquestTemplateOverrides { get; set; }
    [Key(13)] public List<ConquestTemplate> RotatingDefaultConquestTemplates { get; set; }
    [Key(14)] public int DefaultConquestTemplateRotationListStartOffset { get; set; }
    [Key(15)] public List<MilestoneReward> WeeklyMilestoneRewards { get; set; }
    [Key(16)] public Dictionary<int, int> NodePowerOffsetByNodeNumber { get; set; }
}
