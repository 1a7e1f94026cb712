/*
 * Data of a dynamic shop card that prefers one category of items.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(4)]
[MessagePackObject]
public partial class ShopCardConquestExclusiveItemConfig : DynamicShopCardConfig
{
    [Key(2)] public ShopCardConquestExclusiveItemConfig.ItemCategory PreferredItemCategory { get; set; }
}
