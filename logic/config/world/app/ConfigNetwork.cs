using Engine;

namespace App;

/// <summary>The game's servers, and how patiently it talks to them.</summary>
public static class ConfigNetwork
{
    public const float PlayerHashSendMinIntervalSeconds = 10;
    public const float MinimumReconnectAttemptIntervalSeconds = 5;
    public const float PingIntervalSeconds = 5;
    public const float ConnectionProblemsThresholdSeconds = 10;
    public const float ConnectionLostThresholdSeconds = 20;
    public const float GenericReconnectMaxWaitSeconds = 6;
    public const float SocketConnectionRetrySeconds = 3;

    /// <summary>Purchases are stricter.</summary>
    public const float ConnectionProblemsThresholdSecondsForStore = 3;
    public const int MaxLoginRetries = 5;

    public static readonly List<ServerEntry> DevServerSelectionList =
    [
        Remote("dev-2-blue", "DEV-2", "Tests of online features", "dev2-blue.torvane.example"),
        Remote("dev-2-red", "DEV-2-RED", "Tests of online features", "dev2-red.torvane.example"),
    ];

    public static readonly ServerEntry ReleaseServerEntry = Remote("live-1-blue", "LIVE-1", "Release build", "live1-blue.torvane.example");

    /// <summary>The variable TORVANE2_PORT names another port, for who runs several servers on this machine; the lasting connection goes ten higher.</summary>
    static readonly int s_localPort = ushort.TryParse(Environment.GetEnvironmentVariable("TORVANE2_PORT"), out var chosen) ? chosen : 5000;

    public static readonly ServerEntry LocalHostEntry = new()
    {
        Id = "localhost", Name = "LOCALHOST", Description = "./bench peer on this machine", Uri = new($"http://127.0.0.1:{s_localPort}"), SocketUri = new($"http://127.0.0.1:{s_localPort + 10}"),
    };

    /// <summary>Playing without a server is known by this very object; nobody connects to it.</summary>
    public static readonly ServerEntry OfflineServerEntry = new()
    {
        Id = "offline", Name = "OFFLINE", Description = "Use only for quick feature iteration", Uri = new("http://offline"), SocketUri = new("ws://offline"), UseSSL = true,
    };

    public static readonly bool SendLogMessagesToServerInEditor = true;

    /// <summary>Waits double with each attempt; the chance in them keeps players from returning all at once.</summary>
    public static float GetRetryWaitSeconds(int attempt, float maxWait) => Math.Min(Chance.Range(0.4f, 0.5f) * MathF.ScaleB(1, attempt), maxWait);
    public static int GetRetryWaitMilliSeconds(int attempt, float maxWait) => (int)(GetRetryWaitSeconds(attempt, maxWait) * 1000);

    public static List<ServerEntry> GetServerSelectionList() => [OfflineServerEntry, LocalHostEntry, .. DevServerSelectionList, ReleaseServerEntry];
    public static ServerEntry? TryGetServerEntry(string? id) => GetServerSelectionList().Find(entry => entry.Id == id);

    static ServerEntry Remote(string id, string name, string description, string host) =>
        new() { Id = id, Name = name, Description = description, Uri = new($"https://{host}:5000"), SocketUri = new($"https://{host}:5010"), UseSSL = true };
}
