using Engine;

namespace App
{
    static partial class Binder
    {
        /// <summary>Null where nothing can be bought for money. Then no screen offers it.</summary>
        public static IapService IapService { get; set; }
    }

    /// <summary>A purchase that the player has paid for and that the server has not confirmed yet.</summary>
    /// <param name="TransactionId">By this the store knows it; null when it doesn't.</param>
    public sealed record PendingPurchase(PurchaseReceipt Receipt, string StoreProductId, string IsoCurrencyCode, decimal Price, string? TransactionId = null);

    /// <summary>Asks the server whether a receipt is good. It tries again by itself until it is cancelled.</summary>
    public interface IReceiptValidation
    {
        void Send(ValidatePurchaseReceiptRequest request, Action<ValidatePurchaseReceiptResponse> answered, Action<string> failed, CancellationToken cancelled);
    }

    /// <summary>
    /// Sells products for money: the store takes the payment, the server checks the receipt and answers with a command that
    /// brings the goods. Without a server the goods come at once.
    /// </summary>
    public abstract class IapService : Component
    {
        protected const string LogTag = "[IAPFLOW]";
        const float PURCHASE_CONFIRMATION_TIMEOUT_SECONDS = 300;

        /// <summary>The wait must be on the screen before the store covers it.</summary>
        const int FramesBeforeStoreOpens = 2;

        /// <summary>Answers that came after the game had started over. Who paid gets his goods from the next service.</summary>
        static readonly List<(Guid PlayerId, List<ReceiptValidationSuccessResult> Results)> s_lateRewards = [];

        readonly Queue<PendingPurchase> m_pendingPurchases = [];
        readonly List<PendingPurchase> m_validationsInFlight = [];
        readonly CancellationTokenSource m_validationRetriesCts = new();
        BlockingOperation m_blockingOperation, m_purchaseConfirmation;
        IapStoreProduct m_productToPurchase;
        string m_confirmationProductId;
        int m_purchaseStartFrame;

        public enum InitializationStatus { Pending = 0, Initialized = 1, FailedInitialization = 2 }

        public abstract InitializationStatus Status { get; }
        public virtual bool Initialized => Status == InitializationStatus.Initialized;

        /// <summary>Null while there is no server.</summary>
        public IReceiptValidation Validation { get; set; }

        /// <summary>Null while the game starts over, too: an answer may come just then.</summary>
        static Player Player => GameLogic.Binder.GameState?.Player;
        static BlockingOperationHolder Holder => Binder.BlockingOperationHolder;

        public abstract void InitializeStore(bool forceReinitialize);

        /// <summary>Empty when the store has no price for it.</summary>
        public abstract string GetFormattedPrice(IapStoreProduct product);
        protected abstract void StartPurchaseInternal(IapStoreProduct product);

        /// <summary>Answers whether it has ended the wait, or keeps it open, by itself.</summary>
        protected abstract bool HandleReceiptResponse(PendingPurchase purchase, ValidatePurchaseReceiptResponse response);
        protected virtual void OnValidationFailed(PendingPurchase purchase) { }

        public virtual void RetryFailedInitialization(string reason)
        {
            if (Status != InitializationStatus.FailedInitialization) return;

            Binder.Log.Warning($"{LogTag} store initialization failed earlier, retrying ({reason}).");
            InitializeStore(forceReinitialize: true);
        }

        public void StartPurchase(IapStoreProduct product)
        {
            if (ServerSelection.OfflineSelected)
            {
                GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdCheatPurchaseIap { Product = product });
                return;
            }
            if (FindObstacle() is { } obstacle)
            {
                Binder.Log.Warning($"{LogTag} StartPurchase( {product.StoreProductId} ) ignored: {obstacle}");
                if (!Initialized) RetryFailedInitialization("StartPurchase");
                return;
            }
            m_blockingOperation = m_purchaseConfirmation = new(
                Loca.UiStatusPendingPurchaseConfirmation,
                timeoutParams: new(PURCHASE_CONFIRMATION_TIMEOUT_SECONDS, UserFacingError.PurchaseValidation_PurchaseTimedOut),
                cancellable: true);
            Holder.StartNewOperation(m_blockingOperation);
            m_confirmationProductId = product.StoreProductId;
            m_productToPurchase = product;
            m_purchaseStartFrame = Time.Frame + FramesBeforeStoreOpens;
        }

        string FindObstacle()
        {
            if (!Initialized) return $"store not initialized (Status: {Status}).";
            if (!IsOver(m_blockingOperation)) return $"a previous purchase's BlockingOperation is still unacknowledged (Status: {m_blockingOperation.Status}).";
            return Holder.CanStartNewOperation ? null : "BlockingOperationHolder has an unrelated operation in progress.";
        }

        static bool IsOver(BlockingOperation operation) => operation is null or { Status: BlockingOperation.OperationStatus.FinishAcknowledged };

        protected override void OnFrame()
        {
            GrantLateRewardsOnceLoaded();
            if (m_productToPurchase != null && Time.Frame >= m_purchaseStartFrame) OpenStore();
            if (Player != null && m_pendingPurchases.Count > 0 && IsOver(m_blockingOperation) && Holder.CanStartNewOperation)
            {
                m_blockingOperation = new(Loca.UiStatusPendingPurchaseValidation);
                Holder.StartNewOperation(m_blockingOperation);
                ValidateReceipt(m_pendingPurchases.Dequeue());
            }
        }

        void OpenStore()
        {
            var product = m_productToPurchase;
            m_productToPurchase = null;
            if (GetPurchaseConfirmationOperation(product.StoreProductId) != null) StartPurchaseInternal(product);
            else Binder.Log.Warning($"{LogTag} StartPurchaseInternal( {product.StoreProductId} ) skipped: the wait ended before the store purchase started.");
        }

        /// <summary>The wait to which the store's word about a product belongs; null when nobody waits for it.</summary>
        protected BlockingOperation GetPurchaseConfirmationOperation(string storeProductId)
        {
            if (m_purchaseConfirmation is not { Status: BlockingOperation.OperationStatus.InProgress } || m_purchaseConfirmation != m_blockingOperation) return null;
            if (storeProductId == null || storeProductId == m_confirmationProductId) return m_purchaseConfirmation;

            Binder.Log.Warning($"{LogTag} GetPurchaseConfirmationOperation: callback for product={storeProductId} while waiting for product={m_confirmationProductId}, leaving that wait open.");
            return null;
        }

        /// <summary>The server hears of it as soon as the player waits for nothing else.</summary>
        protected void Enqueue(PendingPurchase purchase) => m_pendingPurchases.Enqueue(purchase);

        protected void ValidateReceipt(PendingPurchase purchase)
        {
            var playerId = Player.Id;
            m_validationsInFlight.Add(purchase);
            if (Validation == null)
            {
                OnValidateReceiptError(purchase, "there is no server");
                return;
            }
            var request = new ValidatePurchaseReceiptRequest
            {
                Receipt = purchase.Receipt,
                PlayerId = playerId,
                IsoCurrencyCode = purchase.IsoCurrencyCode,
                Price = purchase.Price,
                TransactionId = purchase.TransactionId,
            };
            Validation.Send(request, response => OnValidateReceiptResponse(purchase, playerId, response), error => OnValidateReceiptError(purchase, error), m_validationRetriesCts.Token);
        }

        void OnValidateReceiptResponse(PendingPurchase purchase, Guid playerId, ValidatePurchaseReceiptResponse response)
        {
            if (!m_validationsInFlight.Remove(purchase))
            {
                GrantRewardsFromLateResponse(playerId, response);
                return;
            }
            try
            {
                if (!HandleReceiptResponse(purchase, response)) m_blockingOperation.Complete();
            }
            catch (Exception fault)
            {
                Log.Exception(fault, LogTag);
                FailValidation(purchase);
            }
        }

        void OnValidateReceiptError(PendingPurchase purchase, string message)
        {
            if (!m_validationsInFlight.Remove(purchase))
            {
                Binder.Log.Warning($"{LogTag} OnValidateReceiptError: ignored ({message}), this validation already ended or a hard reset handed it to the next IAP service");
                return;
            }
            Binder.Log.Error($"{LogTag} Error validating purchase: {message}");
            FailValidation(purchase);
        }

        void FailValidation(PendingPurchase purchase)
        {
            OnValidationFailed(purchase);
            FailWait(UserFacingError.PurchaseValidation_TransientError);
        }

        protected void FailWait(UserFacingError error) => m_blockingOperation.Fail(error);

        /// <summary>Ends all that is under way when the service goes, and gives what the server has not answered or not heard of.</summary>
        protected List<PendingPurchase> TakeUnvalidated()
        {
            m_validationRetriesCts.Cancel();
            List<PendingPurchase> taken = [.. m_pendingPurchases, .. m_validationsInFlight];
            m_pendingPurchases.Clear();
            m_validationsInFlight.Clear();
            return taken;
        }

        static void GrantRewardsFromLateResponse(Guid playerId, ValidatePurchaseReceiptResponse response)
        {
            List<ReceiptValidationSuccessResult> results = [.. (response.ReceiptValidationResults ?? []).OfType<ReceiptValidationSuccessResult>()];
            if (results.Count == 0) return;

            s_lateRewards.Add((playerId, results));
            GrantLateRewardsOnceLoaded();
        }

        /// <summary>What somebody else has paid for waits until he plays here again.</summary>
        static void GrantLateRewardsOnceLoaded()
        {
            if (s_lateRewards.Count == 0 || Player == null) return;

            var own = s_lateRewards.FindAll(static late => late.PlayerId == Player.Id);
            s_lateRewards.RemoveAll(own.Contains);
            foreach (var result in own.SelectMany(static late => late.Results)) Grant(result);
        }

        /// <summary>Keeps the goods for the player until a screen can show them.</summary>
        protected static void Grant(ReceiptValidationSuccessResult result)
        {
            var product = Binder.RealtimeConfig?.IapProducts?.GetStoreProductById(result.StoreProductId);
            if (product == null) GameLogic.Binder.Log.Error($"Could not find IapStoreProductId {result.StoreProductId} from ConfigIapProducts");
            GrantRewards(result.RewardCommand);
            try
            {
                GameLogic.Binder.EventBus.IapCompleted(product);
            }
            catch (Exception fault)
            {
                // The goods are there all the same.
                Log.Exception(fault, LogTag);
            }
        }

        public static void GrantRewards(ServerInitiatedPlayerCommand rewardCommand) =>
            GameLogic.Binder.GameState.PlayerState?.ServerControlledState?.ServerInitiatedCommandStore?.Commands.Add(rewardCommand);
    }
}

namespace GameLogic
{
    partial class EventBus
    {
        /// <summary>Null when the server sold something that this version of the game does not know.</summary>
        public partial void IapCompleted(IapStoreProduct product);
    }
}
