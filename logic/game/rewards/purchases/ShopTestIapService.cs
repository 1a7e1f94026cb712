/*
 * Plays through a purchase without taking money. StartPurchaseInternal makes up a receipt, queues
 * it for validation and remembers the wait of the buyer, which OnFrame completes after a short
 * delay. The answer to the receipt comes separately through HandleReceiptResponse, which grants
 * the accepted goods or fails the wait.
 */
using System.Globalization;
using Engine;

namespace App;

/// <summary>A store that takes no money: for play without a server, and for servers that accept its receipts.</summary>
public sealed class ShopTestIapService : IapService
{
    const float ConfirmationSeconds = 1;

    BlockingOperation m_fakeConfirmOperation;
    float m_fakeConfirmDelayEnd;

    public override InitializationStatus Status => InitializationStatus.Initialized;

    public override void InitializeStore(bool forceReinitialize) { }

    public override string GetFormattedPrice(IapStoreProduct product) => product == null ? "" : $"{product.TrackingPrice} {product.TrackingCurrencyCode}";

    protected override void StartPurchaseInternal(IapStoreProduct product)
    {
        // The new GUID gives each purchase its own receipt id, so buying the same product twice
        // makes two different receipts.
        var receipt = new ShopTestPurchaseReceipt
        {
            StoreReceiptId = Guid.NewGuid().ToString(),
            StoreProductId = product.StoreProductId,
            SubscriptionReceipt = product is IapSubscription,
        };
        m_fakeConfirmOperation = GetPurchaseConfirmationOperation(product.StoreProductId);
        m_fakeConfirmDelayEnd = Time.RealNow + ConfirmationSeconds;
        // The price must be readable here: decimal.Parse throws on null or bad text, where
        // GetTrackingPrice would give 0.
        Enqueue(new(receipt, product.StoreProductId, product.TrackingCurrencyCode, decimal.Parse(product.TrackingPrice, CultureInfo.InvariantCulture)));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_fakeConfirmOperation == null || Time.RealNow < m_fakeConfirmDelayEnd) return;

        // The wait may have ended in another way during the delay, so it is completed only while
        // still in progress.
        if (m_fakeConfirmOperation.Status == BlockingOperation.OperationStatus.InProgress) m_fakeConfirmOperation.Complete();
        m_fakeConfirmOperation = null;
    }

    protected override bool HandleReceiptResponse(PendingPurchase purchase, ValidatePurchaseReceiptResponse response)
    {
        var hasFailed = false;
        foreach (var result in response.ReceiptValidationResults)
        {
            if (result is ReceiptValidationSuccessResult success) Grant(success);
            if (result is not ReceiptValidationFailureResult failure) continue;

            GameLogic.Binder.Log.Error($"Failure validating receipt for {failure.StoreProductId}, error: {failure.Error}");
            // Only the first failure ends the wait; later ones are just logged. Successes in the
            // same response are granted either way.
            if (!hasFailed) FailWait(failure.Error);
            hasFailed = true;
        }
        return hasFailed;
    }

    /// <summary>
    /// What is taken out is dropped, not kept for the next service as PlatformStoreIapService does,
    /// since no money was paid for it.
    /// </summary>
    protected override void OnDestroy() => TakeUnvalidated();
}
