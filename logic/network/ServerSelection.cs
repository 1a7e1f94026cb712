using System.Net.NetworkInformation;

namespace Network;

/// <summary>Which server the game talks to. Until one is chosen it plays by itself.</summary>
public static partial class ServerSelection
{
    /// <summary>Set by whoever starts the game; it holds until the next start.</summary>
    public static ServerEntry SelectedServer { get; set; } = ConfigNetwork.OfflineServerEntry;

    /// <summary>A developer who starts for the first time on this device has still to say where he plays.</summary>
    public static bool MustAsk { get; private set; }

    public static bool OfflineSelected => SelectedServer == ConfigNetwork.OfflineServerEntry;

    /// <summary>False when the device has no network that could lead there. A server on this computer needs none, and who plays by himself needs no server.</summary>
    public static bool IsReachable => OfflineSelected || SelectedServer.Uri.IsLoopback || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>
    /// The one that was asked for by name, else the one that this build was made for, else the one that a developer has chosen on
    /// this device. Players have no such choice, whatever their settings say.
    /// </summary>
    public static void Initialize(string? id)
    {
        MustAsk = false;
        if ((ConfigNetwork.TryGetServerEntry(id) ?? ConfigNetwork.TryGetServerEntry(BuildResources.FindDeployTarget())) is { } server)
        {
            SelectedServer = server;
            return;
        }
        SelectedServer = ConfigNetwork.OfflineServerEntry;
        if (!ConfigApp.IsForDevelopers) return;

        var chosen = PlayerPreferences.GetString(PlayerPreferencesStringKey.DevServerId);
        if (ConfigNetwork.TryGetServerEntry(chosen) is { } own) SelectedServer = own;
        else if (string.IsNullOrEmpty(chosen)) MustAsk = true;
        else Binder.Log.Error($"Cannot find selected server with id {chosen}, using offline mode");
    }

    /// <summary>From now on a developer plays there.</summary>
    public static void Choose(ServerEntry server)
    {
        PlayerPreferences.SetString(PlayerPreferencesStringKey.DevServerId, server.Id);
        (SelectedServer, MustAsk) = (server, false);
    }

    public static Uri BuildUri(string path, bool useVersionPrefix) => BuildUri(SelectedServer.Uri, path, useVersionPrefix);
    public static Uri BuildUri(Uri serverUri, string path, bool useVersionPrefix) => new(serverUri, useVersionPrefix ? ConfigVersioning.VersionedUrlPrefix + path : path);
}
