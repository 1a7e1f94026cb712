/*
 * Carries a purchase receipt to validation and brings the verdicts back. The response holds a list
 * of results, and the union key of an entry tells the reader which class to build: 0 for failure,
 * 1 for success. The base class holds the product ids that both share.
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

[MessagePackObject]
public class ValidatePurchaseReceiptResponse
{
    [Key(0)] public List<ReceiptValidationResult> ReceiptValidationResults { get; set; }
}

/// <summary>
/// Slots 0 and 1 belong to this base; subclasses start at 2, or two members would claim one slot.
/// </summary>
public abstract class ReceiptValidationResult : UnionBase
{
    [Key(0)] public string StoreProductId { get; set; }
    [Key(1)] public string QuorvProductId { get; set; }
}

[UnionKey(0)]
[MessagePackObject]
public class ReceiptValidationFailureResult : ReceiptValidationResult
{
    [Key(2)] public UserFacingError Error { get; set; }
}

[UnionKey(1)]
[MessagePackObject]
public class ReceiptValidationSuccessResult : ReceiptValidationResult
{
    [Key(2)] public ServerInitiatedPlayerCommand RewardCommand { get; set; }
    [Key(3)] public string TransactionId { get; set; }

    /// <summary>What was paid. Only the server knows it.</summary>
    [IgnoreMember] public decimal Price { get; set; }
}
