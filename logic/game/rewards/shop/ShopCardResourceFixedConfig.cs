/*
 * Data of a dynamic shop card for a resource in a stated amount.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(6)]
[MessagePackObject]
public class ShopCardResourceFixedConfig : DynamicShopCardConfig
{
    [Key(2)] public ShopCardConfigResourceType Resource { get; set; }
    [Key(3)] public long Amount { get; set; }
}
