using System.Net.NetworkInformation;
using System.Text;
using static SDL.SDL3;

namespace Engine;

/// <param name="Error">Why there is no answer, for the log; empty when there is one.</param>
public sealed record WebAnswer(int Status, byte[] Body, string Error)
{
    public bool IsOk => Error == "";
    public string Text => Encoding.UTF8.GetString(Body);
}

/// <summary>The rest of the world. A routine can wait for each answer; none of these calls throws for a failure out there.</summary>
public static class Web
{
    const int LargestAnswer = 64 << 20;

    static readonly HttpClient s_client = new()
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LargestAnswer,
    };

    public static async Task<WebAnswer> Get(string address, float timeoutSeconds = 30)
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(timeoutSeconds));
        try
        {
            using var response = await s_client.GetAsync(address, patience.Token);
            var body = await response.Content.ReadAsByteArrayAsync(patience.Token);
            return new((int)response.StatusCode, body, response.IsSuccessStatusCode ? "" : $"{(int)response.StatusCode} {response.ReasonPhrase}");
        }
        catch (OperationCanceledException) { return new(0, [], $"No answer within {timeoutSeconds} seconds"); }
        catch (Exception fault) when (fault is HttpRequestException or InvalidOperationException or UriFormatException or NotSupportedException)
        {
            return new(0, [], fault.Message);
        }
    }

    /// <summary>Milliseconds until a host answers; -1 when it does not.</summary>
    public static async Task<int> Ping(string host, int timeoutMilliseconds = 5000)
    {
        using var ping = new Ping();
        try
        {
            var reply = await ping.SendPingAsync(host, timeoutMilliseconds);
            return reply.Status == IPStatus.Success ? (int)reply.RoundtripTime : -1;
        }
        catch (Exception fault) when (fault is PingException or PlatformNotSupportedException) { return -1; }
    }

    /// <summary>Shows a page in the player's own browser. Other addresses than those of pages and letters are refused.</summary>
    public static bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "https" or "http" or "mailto" && SDL_OpenURL(uri.AbsoluteUri);
}
