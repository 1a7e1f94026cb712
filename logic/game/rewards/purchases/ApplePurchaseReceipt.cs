/*
 * Holds Apple's receipt as text and reports Apple as its store.
 */
using MessagePack;

namespace App;

[UnionKey(1)]
[MessagePackObject]
public class ApplePurchaseReceipt : PurchaseReceipt
{
    [Key(0)] public string AppleReceipt { get; set; }

    public override StoreId StoreId => StoreId.Apple;
}
