/*
 * Identifies a purchase in the test store by receipt id and product, and marks subscriptions.
 */
using MessagePack;

namespace App;

[UnionKey(0)]
[MessagePackObject]
public class ShopTestPurchaseReceipt : PurchaseReceipt
{
    [Key(0)] public string StoreReceiptId { get; set; }
    [Key(1)] public string StoreProductId { get; set; }
    [Key(2)] public bool SubscriptionReceipt { get; set; }

    public override StoreId StoreId => StoreId.Shoptest;
}
