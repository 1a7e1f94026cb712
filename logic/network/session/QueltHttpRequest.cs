/*
 * Sends HTTP requests from coroutines and retries those that fail. Get, PostForm and PostMsgPack
 * differ mainly in the body they make; all go through Start, which runs the Run coroutine on the
 * app's or the session's context. Run starts one Ask per attempt on the thread pool, polls it each
 * frame and calls the callbacks itself, so they run in the coroutine and not on a pool thread. Ask
 * turns every outcome into an Answer, and from its status Run decides whether to finish, give up
 * or wait and try again.
 */
using System.Collections;
using System.Text;
using Engine;

namespace Network;

/// <summary>Asks the server something outside the lasting connection, and asks again while it has trouble.</summary>
public static class QueltHttpRequest
{
    const string MsgPackType = "application/x-msgpack", PictureType = "image/png", JsonType = "application/json", Utf8JsonType = JsonType + "; charset=utf-8", FormType = "application/x-www-form-urlencoded";
    const string PlayerIdHeader = "PlayerId";
    /// <summary>
    /// Holds for one attempt, not for the whole request; waits between attempts come on top.
    /// </summary>
    const float TimeoutSeconds = 120;
    const int InternalServerError = 500, NotModified = 304;
    /// <summary>
    /// 64 &lt;&lt; 20 is 67,108,864 bytes. A longer body makes SendAsync throw, which Ask reports
    /// without a status, so it is retried like a lost connection.
    /// </summary>
    const int LargestAnswer = 64 << 20;

    /// <summary>Follows nobody elsewhere: a request may hold a password.</summary>
    static readonly HttpClient s_client = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false }) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LargestAnswer };

    /// <summary>
    /// Status is null when no answer came through, and also for a 500 whose body IsReadable
    /// rejects. Value counts only when IsOk is true; otherwise Error holds the text for the log.
    /// </summary>
    sealed record Answer<TResp>(bool IsOk, int? Status, TResp Value, string Error);

    /// <param name="errorCallback">Is told a sentence and the server's status, null where it gave none.</param>
    public static void Get<TResp>(
        Uri uri, Action<TResp> callback, Action<string, int?> errorCallback, int maxRetries, CancellationToken token = default, Dictionary<string, string> headers = null) =>
        Start(uri, HttpMethod.Get, static () => null, callback, errorCallback, maxRetries, token, headers);

    public static void PostForm<TResp>(
        Uri uri, Dictionary<string, string> formFields, Dictionary<string, string> headers, Action<TResp> callback, Action<string, int?> errorCallback, int maxRetries, CancellationToken token = default)
    {
        // Checked here because the body is made only later, inside the coroutine, where the caller
        // could no longer catch the exception.
        ArgumentNullException.ThrowIfNull(formFields);
        Start(uri, HttpMethod.Post, () => new FormUrlEncodedContent(formFields), callback, errorCallback, maxRetries, token, headers);
    }

    /// <param name="outlivesSession">Its answer is worth money: it is heard after a restart, too, and the token stops only what would be asked anew.</param>
    public static void PostMsgPack<TReq, TResp>(
        Uri uri, TReq body, Action<TResp> callback, Action<string, int?> errorCallback, int maxRetries, CancellationToken token = default, Dictionary<string, string> headers = null,
        bool outlivesSession = false) =>
        Start(uri, HttpMethod.Post, () =>
        {
            // Runs anew for each attempt, since a request message can't be sent twice. A body
            // changed between two attempts is therefore sent in its changed form.
            var bytes = MsgPackUtils.Serialize(body);
            Binder.Log.Debug($"HTTP POST Payload size: {bytes.Length} bytes");
            return new ByteArrayContent(bytes) { Headers = { ContentType = new(MsgPackType) } };
        }, callback, errorCallback, maxRetries, token, headers, outlivesSession);

    /// <summary>Usually it ends with the session: after a restart nobody is called for what was asked before.</summary>
    static void Start<TResp>(
        Uri uri, HttpMethod method, Func<HttpContent> makeBody, Action<TResp> callback, Action<string, int?> errorCallback, int maxRetries, CancellationToken token, Dictionary<string, string> headers,
        bool outlivesSession = false) =>
        (outlivesSession ? (Component)App.Binder.AppContext : Binder.NetworkContext).StartRoutine(Run(uri, method, makeBody, callback, errorCallback, maxRetries, token, headers, outlivesSession));

    static IEnumerator Run<TResp>(
        Uri uri, HttpMethod method, Func<HttpContent> makeBody, Action<TResp> callback, Action<string, int?> errorCallback, int maxRetries, CancellationToken token, Dictionary<string, string> headers,
        bool outlivesSession)
    {
        // The first attempt is number 0, so maxRetries 4 allows five requests. Only a status of
        // 500 goes on beyond that. Once the token is cancelled no new attempt starts.
        for (var retryCount = 0; !token.IsCancellationRequested; retryCount++)
        {
            // For a request that outlives the session the token is left out, so cancelling does
            // not break off what is already under way; only the time limit does.
            using var patience = outlivesSession ? new() : CancellationTokenSource.CreateLinkedTokenSource(token, Binder.NetworkContext.Ended);
            var request = new HttpRequestMessage(method, uri) { Content = makeBody() };
            AddHeaders(request, headers);
            var asked = Ask<TResp>(request, patience.Token);
            for (var start = Time.RealNowExact; !asked.IsCompleted; )
            {
                // Cancelling only asks Ask to stop. The loop goes on until the task has really
                // ended, so reading Result below never blocks a frame.
                if (Time.RealNowExact > start + TimeoutSeconds) patience.Cancel();
                yield return null;
            }
            var answer = asked.Result;
            // After cancellation an answer is dropped without a callback. The exception is a
            // success that outlives the session, which is still delivered; a failure is not tried
            // again.
            if (token.IsCancellationRequested && !(outlivesSession && answer.IsOk)) break;

            if (answer.IsOk)
            {
                Binder.Log.Debug($"HTTP {method} Url: {uri} Success");
                callback(answer.Value);
                yield break;
            }
            Binder.Log.Error($"HTTP {method} Url: {uri} {answer.Error}");
            // With such a status a failed answer means that the server replied but the body could
            // not be turned into TResp. It ends at once, without using up the retries.
            if (answer.Status is >= 200 and < 300 or NotModified)
            {
                errorCallback("Unable to deserialize response, please contact the developers", null);
                yield break;
            }
            // A server that says it is in trouble is asked for as long as it takes.
            if (retryCount >= maxRetries && answer.Status != InternalServerError)
            {
                Binder.Log.Error($"HTTP {method} {uri} failed after max retries.");
                errorCallback("Unable to connect to the game server", answer.Status);
                yield break;
            }
            // retryCount is still 0 after the first failure. The token is not looked at during the
            // wait, so a cancellation then takes effect only when the wait is over.
            var wait = ConfigNetwork.GetRetryWaitSeconds(retryCount, ConfigNetwork.GenericReconnectMaxWaitSeconds);
            Binder.Log.Debug($"HTTP {method} failed. Waiting for {wait} seconds before retry.");
            yield return Wait.RealSeconds(wait);
        }
        Binder.Log.Debug("HttpRequest cancelled with CancellationToken");
    }

    /// <summary>Never throws. What it says of a failure goes into a log, so it quotes nothing of the answer.</summary>
    static Task<Answer<TResp>> Ask<TResp>(HttpRequestMessage request, CancellationToken patience) => Task.Run(async () =>
    {
        int? status = null;
        try
        {
            // Plain http passes only to this device itself. The throw comes before anything is
            // sent, and the catch below makes it a failure without status, which is retried up to
            // maxRetries.
            if (request.RequestUri is { Scheme: not "https", IsLoopback: false }) throw new HttpRequestException("The address is not safe");

            using var response = await s_client.SendAsync(request, patience);
            status = (int)response.StatusCode;
            var body = await response.Content.ReadAsByteArrayAsync(patience);
            var type = response.Content.Headers.ContentType?.ToString();
            // An unreadable 500, such as an HTML page, loses its status so that it counts against
            // maxRetries instead of being retried without end. Other codes keep theirs: a 302,
            // which is not followed, comes back as 302 and is retried.
            if (status is not (>= 200 and < 300 or NotModified))
                return new(false, status == InternalServerError && !IsReadable(body, type) ? null : status, default, $"Status: {status}, {body.Length} bytes");

            // Has its own catch to keep the status, by which Run tells an unreadable answer from a
            // lost connection.
            try { return new(true, status, DeserializeResponse<TResp>(body, type), null); }
            catch (Exception fault) { return new(false, status, default, $"Error deserializing response: {body.Length} bytes Error: {fault.Message}"); }
        }
        catch (OperationCanceledException) { return new(false, null, default, $"Timeout after {TimeoutSeconds * 1000} ms"); }
        catch (Exception fault) { return new Answer<TResp>(false, null, default, $"Error: {fault.Message}"); }
    });

    /// <summary>What can't be read comes from something between the game and its server.</summary>
    static bool IsReadable(byte[] body, string contentType)
    {
        // Types other than MessagePack are judged by name alone, and a missing type counts as
        // readable.
        if (contentType != MsgPackType) return contentType is null or JsonType or Utf8JsonType;

        try
        {
            // The text itself is thrown away; what matters is whether the body parses as a string.
            MsgPackUtils.Deserialize<string>(body);
            return true;
        }
        catch (MessagePack.MessagePackSerializationException) { return false; }
    }

    /// <summary>
    /// The type must match as a whole string, parameters included. A missing type, or a picture
    /// where TResp can't hold a byte array, ends in the last case and throws.
    /// </summary>
    static TResp DeserializeResponse<TResp>(byte[] data, string contentType) => contentType switch
    {
        MsgPackType => MsgPackUtils.Deserialize<TResp>(data),
        PictureType when data is TResp file => file,
        JsonType or Utf8JsonType => JsonUtils.Deserialize<TResp>(Encoding.UTF8.GetString(data)),
        _ => throw new NotImplementedException($"Deserializing ContentType: {contentType} not implemented"),
    };

    static void AddHeaders(HttpRequestMessage request, Dictionary<string, string> headers)
    {
        if (request.Content?.Headers.ContentType?.MediaType == MsgPackType) request.Headers.Accept.Add(new(MsgPackType));
        // An id in the caller's headers wins; adding both would send two values under one name.
        // Without a player, or with an empty id, the header is left out.
        if (headers?.ContainsKey(PlayerIdHeader) != true && GameLogic.Binder.GameState?.Player?.Id is { } id && id != Guid.Empty) request.Headers.Add(PlayerIdHeader, id.ToString());
        // Takes request headers only: HttpClient's header collection throws on content headers
        // such as Content-Type, and that would end the coroutine without a callback.
        foreach (var (name, value) in headers ?? []) request.Headers.Add(name, value);
    }
}
