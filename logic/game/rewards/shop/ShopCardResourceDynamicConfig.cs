/*
 * Data of a dynamic shop card for a resource, with its quantity given by sizes instead of a
 * number.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(0)]
[MessagePackObject]
public class ShopCardResourceDynamicConfig : DynamicShopCardConfig
{
    [Key(2)] public ShopCardConfigResourceType Resource { get; set; }
    [Key(3)] public VendorLootTableEntrySize Size { get; set; }
    [Key(4)] public ResourceBundleSize BundleSize { get; set; }
}
