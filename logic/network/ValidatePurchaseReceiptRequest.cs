/*
 * Carries a purchase receipt for validation, with the player, price, currency and transaction it
 * belongs to, in key order.
 */
using MessagePack;

namespace Network;

[MessagePackObject]
public class ValidatePurchaseReceiptRequest
{
    [Key(0)] public PurchaseReceipt Receipt { get; set; }
    [Key(1)] public Guid PlayerId { get; set; }
    [Key(2)] public string IsoCurrencyCode { get; set; }
    [Key(3)] public decimal Price { get; set; }
    [Key(4)] public string TransactionId { get; set; }
}
