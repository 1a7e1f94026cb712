/*
 * Data for buying a vendor's card, picked out by refresh id, slot and location.
 */
using MessagePack;

namespace GameLogic;

[UnionKey(36)]
[MessagePackObject]
public class CmdPurchaseVendorShopCard : ClientInitiatedPlayerCommand
{
    [Key(6)] public int VendorRefreshId { get; set; }
    [Key(7)] public int CardSlotId { get; set; }
    [Key(8)] public VendorLocation Location { get; set; }
}
