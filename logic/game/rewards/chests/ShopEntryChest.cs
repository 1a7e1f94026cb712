/*
 * Holds a chest offered in the shop, with its items and resources, its card configuration and the
 * blueprint that can build its reward.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(3)]
[MessagePackObject]
public class ShopEntryChest : ShopEntry
{
    [Key(1)] public ChestType ChestType { get; set; }
    [Key(2)] public List<ShopEntryRandomItem> RandomItems { get; set; }
    [Key(3)] public List<ShopEntryResource> Resources { get; set; }
    [Key(4)] public List<ShopEntryItem> FixedItems { get; set; }
    [Key(5)] public ShopCardChestConfig Config { get; set; }
    [Key(6)] public RewardBlueprintChest RewardBlueprint { get; set; }
}
