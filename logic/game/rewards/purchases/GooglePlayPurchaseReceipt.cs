/*
 * Pairs the purchase data from Google Play with its signature and reports that store.
 */
using MessagePack;

namespace App;

[UnionKey(2)]
[MessagePackObject]
public class GooglePlayPurchaseReceipt : PurchaseReceipt
{
    [Key(0)] public string InAppPurchaseData { get; set; }
    [Key(1)] public string Signature { get; set; }

    public override StoreId StoreId => StoreId.GooglePlay;
}
