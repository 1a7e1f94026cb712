using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace App;

/// <summary>
/// A small file on the web, by which whoever runs the game turns something off for everybody without a new version. Without an
/// answer, what was read last counts.
/// </summary>
public static class ServicesConfig
{
    const float TimeoutSeconds = 5;

    static JObject s_serverConfig = [];

    /// <summary>A build for players brings its own.</summary>
    public static string Address { get; set; } = "https://www.torvane.example/live.servicesconfig.json";

    /// <summary>Players are asked whether they may be recognised in other games.</summary>
    public static bool IsIDFAEnabled => s_serverConfig["IDFA"] is not JValue { Value: false };

    public static Task<WebAnswer> Fetch() => Web.Get(Address, TimeoutSeconds);

    public static void Read(WebAnswer file)
    {
        if (!file.IsOk) return;

        try { s_serverConfig = JToken.Parse(file.Text) as JObject ?? []; }
        catch (JsonException fault) { Binder.Log.Error($"Error getting response {fault.Message}"); }
    }
}
