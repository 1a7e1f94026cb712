/*
 * Holds the serialized state of one subscription: type, expiration, backing receipt and currency
 * code.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class SubscriptionContainer
{
    [Key(0)] public SubscriptionType SubscriptionType { get; set; }
    [Key(1)] public long Expiration { get; set; }
    [Key(2)] public PurchaseReceipt BackingReceipt { get; set; }
    [Key(3)] public string IsoCurrencyCode { get; set; }
}
