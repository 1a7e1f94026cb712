using System.Net.NetworkInformation;
using Engine;

namespace App;

/// <summary>A shop of the platform that takes money. It tells the service what comes of each call.</summary>
public interface IPlatformStore
{
    StoreId Id { get; }

    /// <summary>Ends in <see cref="PlatformStoreIapService.OnStoreReady"/> or <see cref="PlatformStoreIapService.OnStoreFailed"/>.</summary>
    void Connect(IReadOnlyList<IapStoreProduct> products, PlatformStoreIapService service);

    /// <summary>What was paid for and not confirmed, also before this start of the game.</summary>
    void FetchPurchases();

    /// <summary>In the player's money; null when the store does not sell it.</summary>
    string GetFormattedPrice(string storeProductId);
    void Purchase(string storeProductId);

    /// <summary>The goods are delivered: the store may forget the purchase and sell the product again.</summary>
    void Confirm(PendingPurchase purchase);
}

/// <summary>
/// Sells through the platform's store. What was paid for is confirmed only when the server has accepted it; until then the
/// store delivers it again and again, so nothing is lost, and nothing is asked for twice at a time.
/// </summary>
public sealed class PlatformStoreIapService : IapService
{
    const float StuckInitializationSeconds = 30;
    const float PurchaseSeconds = 300;
    const float StaleReceiptRetryDelaySeconds = 2;
    const int MaxStaleReceiptRetries = 3;

    /// <summary>What a service had not finished when the game started over, for the next one.</summary>
    static readonly List<PendingPurchase> s_leftPurchases = [];

    /// <summary>When the store was last asked to sell a product and has not answered yet.</summary>
    static readonly Dictionary<string, float> s_purchaseStarts = [];

    readonly HashSet<string> m_enqueued = [], m_validated = [];
    readonly Dictionary<string, int> m_staleAnswers = [];
    readonly List<(PendingPurchase Purchase, float Time)> m_retries = [];
    InitializationStatus m_status;
    bool m_isConnecting, m_hasRetried, m_mustRetry, m_mustReinitialize;
    float m_connectionStart;

    public IPlatformStore Store { get; set; } = Outside.Store;

    public override InitializationStatus Status => m_status;

    public override string GetFormattedPrice(IapStoreProduct product) => Initialized ? Store.GetFormattedPrice(product.StoreProductId) : null;

    public override void InitializeStore(bool forceReinitialize)
    {
        if (Initialized && !forceReinitialize) return;

        if (m_isConnecting)
        {
            m_mustReinitialize |= forceReinitialize;
            return;
        }
        if (forceReinitialize) m_hasRetried = false;
        Connect();
    }

    void Connect()
    {
        (m_status, m_isConnecting, m_connectionStart) = (InitializationStatus.Pending, true, Time.RealNow);
        if (Store == null || Binder.RealtimeConfig?.IapProducts is not { } products)
        {
            OnStoreFailed(Store == null ? "there is no store" : "there are no products", canRetry: false);
            return;
        }
        try
        {
            Store.Connect([.. products.GemBundles.Values, .. products.MultiEntryBundles, .. ConfigIapProducts.SubscriptionsEnabled ? products.Subscriptions : [], .. products.CarnivalRewardPasses], this);
        }
        catch (Exception fault)
        {
            OnStoreFailed(fault.Message, canRetry: false);
        }
    }

    public void OnStoreReady()
    {
        (m_status, m_isConnecting) = (InitializationStatus.Initialized, false);
        List<PendingPurchase> left = [.. s_leftPurchases];
        s_leftPurchases.Clear();
        OnPurchasesFetched(left);
        Store.FetchPurchases();
    }

    /// <summary>Also when a connection is lost. The first time it is made again at once.</summary>
    public void OnStoreFailed(string message, bool canRetry)
    {
        Binder.Log.Warning($"{LogTag} The store is closed: {message}");
        m_mustRetry = canRetry && !m_hasRetried;
        m_hasRetried |= m_mustRetry;
        if (!m_mustRetry) (m_status, m_isConnecting) = (InitializationStatus.FailedInitialization, false);
    }

    public override void RetryFailedInitialization(string reason)
    {
        if (m_isConnecting && !m_mustRetry && Time.RealNow > m_connectionStart + StuckInitializationSeconds) OnStoreFailed("no answer", canRetry: false);
        base.RetryFailedInitialization(reason);
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) RetryFailedInitialization("app resumed");
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (m_mustReinitialize && !m_isConnecting)
        {
            m_mustReinitialize = false;
            InitializeStore(forceReinitialize: true);
        }
        if (m_mustRetry)
        {
            m_mustRetry = false;
            Connect();
        }
        for (var i = m_retries.Count - 1; i >= 0; i--)
        {
            var (purchase, time) = m_retries[i];
            if (Time.RealNow < time) continue;

            m_retries.RemoveAt(i);
            ValidateReceipt(purchase);
        }
    }

    protected override void StartPurchaseInternal(IapStoreProduct product)
    {
        var id = product.StoreProductId;
        if (string.IsNullOrEmpty(id) || Store.GetFormattedPrice(id) == null)
        {
            GetPurchaseConfirmationOperation(id)?.Fail(PurchaseFailureReason.ProductUnavailable, Store.Id);
            return;
        }
        if (s_purchaseStarts.TryGetValue(id, out var start) && Time.RealNow < start + PurchaseSeconds) return;

        s_purchaseStarts[id] = Time.RealNow;
        Store.Purchase(id);
    }

    public void OnPurchaseFailed(string storeProductId, PurchaseFailureReason reason)
    {
        s_purchaseStarts.Remove(storeProductId);
        if (reason == PurchaseFailureReason.StoreNotConnected) InitializeStore(forceReinitialize: true);
        var wait = GetPurchaseConfirmationOperation(storeProductId);
        if (NetworkInterface.GetIsNetworkAvailable()) wait?.Fail(reason, Store.Id);
        else wait?.Fail(UserFacingError.PurchaseValidation_NoConnection);
    }

    /// <summary>The player has just paid.</summary>
    public void OnPurchasePending(PendingPurchase purchase)
    {
        s_purchaseStarts.Remove(purchase.StoreProductId);
        OnPurchasesFetched([purchase]);
        GetPurchaseConfirmationOperation(purchase.StoreProductId)?.Complete();
    }

    public void OnPurchasesFetched(IEnumerable<PendingPurchase> purchases)
    {
        foreach (var purchase in purchases)
        {
            if (purchase.TransactionId == null || m_enqueued.Add(purchase.TransactionId)) Enqueue(purchase);
            else if (m_validated.Contains(purchase.TransactionId)) Store.Confirm(purchase);
        }
    }

    /// <summary>The answer may be about another purchase than the one that was asked about: then that one must be asked about again.</summary>
    protected override bool HandleReceiptResponse(PendingPurchase purchase, ValidatePurchaseReceiptResponse response)
    {
        bool IsMeant(ReceiptValidationResult result) => result.StoreProductId == purchase.StoreProductId;

        var successes = response.ReceiptValidationResults.OfType<ReceiptValidationSuccessResult>().ToList();
        var failures = response.ReceiptValidationResults.OfType<ReceiptValidationFailureResult>().ToList();
        foreach (var success in successes) Grant(success);
        if (successes.Exists(IsMeant))
        {
            Confirm(purchase);
            return false;
        }
        if (failures.Exists(failure => HasEndedWait(purchase, failure, IsMeant(failure)))) return true;

        return !failures.Exists(IsMeant) && (successes.Count > 0 || failures.Count == 0) && AskAgain(purchase);
    }

    bool HasEndedWait(PendingPurchase purchase, ReceiptValidationFailureResult failure, bool isMeant)
    {
        if (failure.Error == UserFacingError.PurchaseValidation_DuplicateReceipt)
        {
            if (!isMeant) return AskAgain(purchase);

            // The goods came earlier; only the store does not know.
            Confirm(purchase);
            return false;
        }
        Binder.Log.Error($"{LogTag} {failure.Error} for product={failure.StoreProductId}");
        OnValidationFailed(purchase);
        FailWait(failure.Error);
        return true;
    }

    void Confirm(PendingPurchase purchase)
    {
        // Then the store delivers it again at the next start, as if the game had ended just now.
        if (ConfigTech.CheatIgnorePurchaseConfirmations) return;

        if (purchase.TransactionId != null) m_validated.Add(purchase.TransactionId);
        Store.Confirm(purchase);
    }

    /// <summary>The wait stays open meanwhile. After some tries the purchase is left for the store to deliver it again.</summary>
    bool AskAgain(PendingPurchase purchase)
    {
        var id = purchase.TransactionId;
        if (id != null && m_staleAnswers.GetValueOrDefault(id) < MaxStaleReceiptRetries)
        {
            m_staleAnswers[id] = m_staleAnswers.GetValueOrDefault(id) + 1;
            m_retries.Add((purchase, Time.RealNow + StaleReceiptRetryDelaySeconds));
            return true;
        }
        Binder.Log.Error($"{LogTag} No answer about product={purchase.StoreProductId} -- leaving the purchase unconfirmed for redelivery");
        OnValidationFailed(purchase);
        FailWait(UserFacingError.PurchaseValidation_TransientError);
        return true;
    }

    /// <summary>When the store delivers it again, the server is asked again.</summary>
    protected override void OnValidationFailed(PendingPurchase purchase)
    {
        if (purchase.TransactionId == null) return;

        m_enqueued.Remove(purchase.TransactionId);
        m_staleAnswers.Remove(purchase.TransactionId);
    }

    protected override void OnDestroy() => s_leftPurchases.AddRange([.. TakeUnvalidated(), .. m_retries.Select(retry => retry.Purchase)]);
}
