/*
 * Passes logs and purchase receipts through Post to QueltHttpRequest.PostMsgPack, which retries
 * them and reports back through the callbacks.
 */
namespace Network;

/// <summary>Brings to the server what is no matter of the lasting connection: log lines, and receipts of purchases.</summary>
sealed class ServerPosts : ILogUpload, IReceiptValidation
{
    /// <summary>
    /// Retries come after the first attempt: up to 11 requests for logs and 5 for a receipt, more
    /// while the server answers 500.
    /// </summary>
    const int MaxLogRetries = 10, MaxReceiptRetries = 4;

    public bool LoggedIn => Binder.SessionService is { LoggedIn: true };

    void ILogUpload.Send(ClientLogsRequest lines, Action sent, Action<string> failed) =>
        Post<ClientLogsRequest, EmptyResponse>("session/clientlogs", lines, _ => sent(), failed, MaxLogRetries);

    /// <summary>
    /// Unlike logs, a receipt runs on the app's context, so its answer is still heard after the
    /// session ends.
    /// </summary>
    void IReceiptValidation.Send(ValidatePurchaseReceiptRequest request, Action<ValidatePurchaseReceiptResponse> answered, Action<string> failed, CancellationToken cancelled) =>
        Post("shop/validatereceipt", request, answered, failed, MaxReceiptRetries, cancelled, outlivesSession: true);

    static void Post<TReq, TResp>(string path, TReq body, Action<TResp> answered, Action<string> failed, int maxRetries, CancellationToken cancelled = default, bool outlivesSession = false) =>
        QueltHttpRequest.PostMsgPack(ServerSelection.BuildUri(path, useVersionPrefix: true), body, answered, (error, _) => failed(error), maxRetries, cancelled, outlivesSession: outlivesSession);
}
