/*
 * Serves a small HTTP interface on the loopback address, through which tools read saved lives,
 * load a slot and exchange Rumble builds. OnCreate opens the listener and starts Listen, which
 * gives each call to Serve on a pool thread. Serve awaits the Answer that takes the request: it
 * checks the caller, reads the body and posts the work to Host, where the other Answer picks the
 * route. Uploaded builds lie in the static RumbleBuilds and so outlive the component.
 */
using System.Net;
using System.Text;

namespace View;

/// <summary>
/// Hands saved lives and Rumble builds to tools on this machine, and takes them from there. It hears nobody else: not the
/// network, and no page that is open in a browser.
/// </summary>
sealed class DevToolService : Component
{
    /// <summary>Who runs several games at a time gives each its own.</summary>
    public static int Port { get; set; } = 27015;

    /// <summary>
    /// In bytes: 1,048,576. A body of just that length still passes.
    /// </summary>
    const int LargestBuild = 1 << 20;

    readonly HttpListener m_listener = new();

    /// <summary>By name, as long as the game runs.</summary>
    public static SortedDictionary<string, DevRumbleBuild> RumbleBuilds { get; } = new(StringComparer.Ordinal);

    protected override void OnCreate()
    {
        // Port is read here once, so it must be set before the component is created. HttpListener
        // demands the slash at the end.
        m_listener.Prefixes.Add($"http://127.0.0.1:{Port}/dev/");
        try { m_listener.Start(); }
        catch (HttpListenerException fault)
        {
            Binder.Log.Warning($"The developers' endpoints are closed: {fault.Message}");
            return;
        }
        _ = Listen();
    }

    /// <summary>
    /// Closing makes the waiting GetContextAsync throw, and that is how Listen ends.
    /// </summary>
    protected override void OnDestroy() => m_listener.Close();

    async Task Listen()
    {
        while (m_listener.IsListening)
        {
            HttpListenerContext call;
            try { call = await m_listener.GetContextAsync().ConfigureAwait(false); }
            catch (Exception end) when (end is HttpListenerException or ObjectDisposedException or InvalidOperationException) { return; }
            // Not awaited, so a slow call does not hold up the next one.
            _ = Task.Run(() => Serve(call));
        }
    }

    static async Task Serve(HttpListenerContext call)
    {
        try
        {
            var (status, answer) = await Answer(call.Request).ConfigureAwait(false);
            // Status and type go out ahead of the body, so they must be set before the first
            // write.
            call.Response.StatusCode = (int)status;
            call.Response.ContentType = "application/json";
            await call.Response.OutputStream.WriteAsync(Encoding.UTF8.GetBytes(answer)).ConfigureAwait(false);
            call.Response.Close();
        }
        catch (Exception fault) when (fault is HttpListenerException or IOException or ObjectDisposedException) { call.Response.Abort(); }
    }

    static async Task<(HttpStatusCode, string)> Answer(HttpListenerRequest request)
    {
        // Browsers say where a call comes from; tools have nothing to say.
        if (!request.IsLocal || request.Headers["Origin"] != null || request.Headers["Sec-Fetch-Site"] != null) return (HttpStatusCode.Forbidden, "");

        byte[] body = [];
        if (request.HttpMethod == "POST")
        {
            // The length is -1 when the caller declares none, so such a post is refused too. Zero
            // is allowed and gives an empty body.
            if (request.ContentLength64 is < 0 or > LargestBuild) return (HttpStatusCode.RequestEntityTooLarge, "");
            body = new byte[request.ContentLength64];
            // A body that ends early throws EndOfStreamException, an IOException, and Serve aborts
            // the call.
            await request.InputStream.ReadExactlyAsync(body).ConfigureAwait(false);
        }
        // Without this option the rest of the method could run inside SetResult, on the thread
        // that runs the posted work.
        var answer = new TaskCompletionSource<(HttpStatusCode, string)>(TaskCreationOptions.RunContinuationsAsynchronously);
        Host.Post(() =>
        {
            // Both ways set a result; an exception that escaped here would leave the caller
            // waiting for ever.
            try { answer.SetResult(Answer(request.HttpMethod, request.Url!.AbsolutePath, body)); }
            catch (Exception fault) { answer.SetResult((HttpStatusCode.BadRequest, JsonUtils.Serialize(fault.Message))); }
        });
        return await answer.Task.ConfigureAwait(false);
    }

    internal static (HttpStatusCode Status, string Answer) Answer(string method, string path, byte[] body)
    {
        // Slashes at the ends do not count: "/dev/rumble/builds/" gives dev, rumble, builds. Upper
        // and lower case do.
        switch (method, path.Trim('/').Split('/'))
        {
            // What only the server may know, passwords among it, stays here.
            case ("GET", ["dev", "progress", "getAll"]):
                return (HttpStatusCode.OK, JsonUtils.Serialize(SaveSlots.Filled.Select(PlayerLoader.LoadExisting).OfType<PlayerState>().Select(static life => new PlayerState(life.Player, null)).ToList()));

            case ("POST", ["dev", "progress", "import", var slot]):
                return int.TryParse(slot, out var number) && SaveSlots.Load(number) ? (HttpStatusCode.OK, "") : (HttpStatusCode.NotFound, "");

            case ("POST", ["dev", "rumble", "uploadBuild"]):
                if (MsgPackUtils.Deserialize<DevRumbleBuild>(body) is not { BuildName.Length: > 0, OpponentData: not null } build) return (HttpStatusCode.BadRequest, "");
                // A build of the same name is replaced.
                RumbleBuilds[build.BuildName] = build;
                return (HttpStatusCode.OK, "");

            case ("GET", ["dev", "rumble", "builds"]): return (HttpStatusCode.OK, JsonUtils.Serialize(RumbleBuilds.Values.ToList()));
            default: return (HttpStatusCode.NotFound, "");
        }
    }
}
