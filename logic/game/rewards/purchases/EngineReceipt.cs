namespace App;

/// <summary>What a platform's store writes of an order, as a text.</summary>
public sealed class EngineReceipt
{
    public string Store { get; set; }
    public string TransactionId { get; set; }
    public string Payload { get; set; }

    /// <summary>Makes of it what the server can check. A text that is no receipt is a fault.</summary>
    public static PendingPurchase Read(string receipt, string storeProductId, string isoCurrencyCode, decimal price)
    {
        var order = JsonUtils.Deserialize<EngineReceipt>(receipt);
        var signed = JsonUtils.Deserialize<GoogleReceiptPayload>(order.Payload);
        return new(new GooglePlayPurchaseReceipt { InAppPurchaseData = signed.Json, Signature = signed.Signature }, storeProductId, isoCurrencyCode, price, order.TransactionId);
    }
}

/// <summary>The order itself, and what proves that the store has written it.</summary>
public sealed class GoogleReceiptPayload
{
    public string Json { get; set; }
    public string Signature { get; set; }
}
