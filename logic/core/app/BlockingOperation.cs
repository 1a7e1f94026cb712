/*
 * Tracks the one outside operation that the player waits for, from its start until its end has
 * been seen. BlockingOperationHolder.StartNewOperation accepts an operation when its slot is free
 * and starts it, and OnFrame then polls it while it is in progress. The end comes from the
 * completion poll, the timeout, a listened-for error, a call with the matching id or a cancel, and
 * sets the status to Finished. The operation keeps the slot until AcknowledgeCompletion is called,
 * and only then does CanStartNewOperation allow another.
 */
using Engine;

namespace App;

static partial class Binder
{
    public static BlockingOperationHolder BlockingOperationHolder { get; set; }
}

/// <summary>
/// Something outside that the player must wait for. Whoever starts it completes or fails it; whoever shows it says when
/// its end has been seen, and only then can the next one begin.
/// </summary>
public sealed class BlockingOperation
{
    readonly Func<bool> m_completionPoll;
    /// <summary>
    /// Null means that OnErrorReceived ignores every error.
    /// </summary>
    readonly UserFacingError[] m_listenToErrors;
    readonly Action m_onSuccess;
    readonly BlockingOperationTimeoutParameters m_timeoutParams;
    float m_startTimestamp;

    public BlockingOperation(
        string descriptionText = "",
        bool useCountdownOnExit = false,
        bool forceRestartOnFailure = false,
        Func<bool>? completionPoll = null,
        UserFacingError[]? listenToErrors = null,
        Action? successCallback = null,
        BlockingOperationTimeoutParameters? timeoutParams = null,
        VisualStyle style = VisualStyle.Spinner,
        bool cancellable = false)
    {
        DescriptionText = descriptionText;
        UseCountdownOnExit = useCountdownOnExit;
        ForceRestartOnFailure = forceRestartOnFailure;
        Style = style;
        Cancellable = cancellable;
        m_completionPoll = completionPoll;
        m_listenToErrors = listenToErrors;
        m_onSuccess = successCallback;
        m_timeoutParams = timeoutParams;
    }

    public enum OperationStatus { NotStarted = 0, InProgress = 1, Finished = 2, FinishAcknowledged = 3 }
    public enum VisualStyle { Spinner = 0, Dots = 1 }

    public Guid Id { get; } = Guid.NewGuid();
    public string DescriptionText { get; }

    /// <summary>After success the player gets 3, 2, 1 before the game goes on.</summary>
    public bool UseCountdownOnExit { get; }
    public OperationStatus Status { get; private set; }

    /// <summary>What the player reads after a failure; empty otherwise.</summary>
    public string Error { get; private set; } = "";
    public bool ForceRestartOnFailure { get; }
    public VisualStyle Style { get; }
    public bool Cancellable { get; }

    /// <summary>
    /// Sets the moment from which the timeout counts, in real time.
    /// </summary>
    public void Start()
    {
        Status = OperationStatus.InProgress;
        m_startTimestamp = Time.RealNow;
    }

    /// <summary>
    /// The status changes before the callback runs, so the callback already sees Finished and a
    /// repeated Complete is ignored. The callback cannot start the next operation through the
    /// holder, since this one is not yet acknowledged.
    /// </summary>
    public void Complete()
    {
        if (!CanResolve(nameof(Complete))) return;

        Status = OperationStatus.Finished;
        m_onSuccess?.Invoke();
    }

    public void Fail(UserFacingError error) => Fail(() => UserFacingErrorUtil.GetUserFacingErrorString(error));
    public void Fail(PurchaseFailureReason reason, StoreId store) => Fail(() => UserFacingErrorUtil.GetUserFacingErrorString(reason, store));

    /// <summary>
    /// Takes the text as a function so that it is built only when the failure counts. A failure
    /// that comes after the end leaves Error as it was.
    /// </summary>
    void Fail(Func<string> text)
    {
        if (!CanResolve(nameof(Fail))) return;

        Error = text();
        Status = OperationStatus.Finished;
    }

    /// <summary>
    /// Ends the wait without the success callback and with Error still empty, so an empty Error
    /// alone does not prove success.
    /// </summary>
    public void Cancel()
    {
        if (Status == OperationStatus.InProgress) Status = OperationStatus.Finished;
        else Binder.Log.Error($"Tried to Cancel a BlockingOperation that isn't in progress (Status: {Status})");
    }

    public void AcknowledgeCompletion()
    {
        if (Status == OperationStatus.Finished) Status = OperationStatus.FinishAcknowledged;
        else Binder.Log.Error($"Tried to acknowledge completion of operation in status: {Status}");
    }

    /// <summary>
    /// Completion is asked first, so an operation that is done in the same frame as its timeout
    /// still succeeds. With a Timeout of 10 and a start at 100, it fails at the first poll after
    /// 110. Without poll or timeout, the end must come from outside.
    /// </summary>
    public void PollCompletion()
    {
        if (m_completionPoll?.Invoke() == true) Complete();
        else if (m_timeoutParams != null && Time.RealNow > m_startTimestamp + m_timeoutParams.Timeout) Fail(m_timeoutParams.ErrorMessage);
    }

    public void OnErrorReceived(UserFacingError error)
    {
        if (m_listenToErrors != null && m_listenToErrors.Contains(error)) Fail(error);
    }

    /// <summary>
    /// Lets only the first result through. Resolving before the start is logged as an error, but a
    /// late result is only a warning, because poll, timeout and outside answers can overlap.
    /// </summary>
    bool CanResolve(string caller)
    {
        if (Status == OperationStatus.InProgress) return true;

        if (Status == OperationStatus.NotStarted) Binder.Log.Error($"Tried to {caller} a BlockingOperation that is not started");
        else Binder.Log.Warning($"Ignoring {caller} on a BlockingOperation that already finished (Status: {Status})");
        return false;
    }
}

/// <summary>How many seconds an operation may take, and what the player reads when it took longer.</summary>
public sealed record BlockingOperationTimeoutParameters(float Timeout, UserFacingError ErrorMessage);

/// <summary>Holds the one operation that the player waits for.</summary>
public sealed class BlockingOperationHolder : Component
{
    public BlockingOperation Current { get; private set; }
    public bool CanStartNewOperation => Current is null or { Status: BlockingOperation.OperationStatus.FinishAcknowledged };

    /// <summary>
    /// When this returns false, the given operation has not been started and the current one goes
    /// on untouched.
    /// </summary>
    public bool StartNewOperation(BlockingOperation operation)
    {
        if (!CanStartNewOperation)
        {
            Binder.Log.Error("Tried to set a new BlockingOperation when previous one was in progress");
            return false;
        }
        Current = operation;
        operation.Start();
        return true;
    }

    /// <summary>
    /// The id keeps a late answer for an earlier operation from ending the current one; an id that
    /// does not match is ignored without a log entry.
    /// </summary>
    public void TryCompleteOperation(Guid id)
    {
        if (Current?.Id == id) Current.Complete();
    }

    public void TryFailOperation(Guid id, UserFacingError error)
    {
        if (Current?.Id == id) Current.Fail(error);
    }

    protected override void OnFrame()
    {
        if (Current is { Status: BlockingOperation.OperationStatus.InProgress }) Current.PollCompletion();
    }
}
