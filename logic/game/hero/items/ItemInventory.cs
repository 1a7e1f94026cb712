using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ItemInventory
{
    [Key(0)] public List<ItemInstance> ItemInstances { get; set; } = [];
    [Key(1)] public List<ItemSlot> ItemSlots { get; set; } = [];
    [Key(2)] public Dictionary<ItemCollectionType, ItemCollectionInstance> ItemCollections { get; set; } = [];
    [Key(3)] public HashSet<string> UnlockedNonDefaultItemCosmetics { get; set; } = [];
    [Key(4)] public List<string> UniversallyFeaturedItemIds { get; set; } = [];
    [Key(5)] public List<string> LuckyCharmedItemIds { get; set; } = [];
    [Key(6)] public List<string> AncientLuckyCharmedItemIds { get; set; } = [];
}
