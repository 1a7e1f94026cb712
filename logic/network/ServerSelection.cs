namespace Network;

/// <summary>Which server the game talks to. Until one is chosen it plays by itself.</summary>
public static partial class ServerSelection
{
    /// <summary>Set by whoever starts the game; it holds until the next start.</summary>
    public static ServerEntry SelectedServer { get; set; } = ConfigNetwork.OfflineServerEntry;

    public static bool OfflineSelected => SelectedServer == ConfigNetwork.OfflineServerEntry;

    /// <summary>Where developers keep what they share. Players have no such place, whatever their settings say.</summary>
    public static ServerEntry DeveloperServer
    {
        get
        {
            var id = ConfigApp.IsForDevelopers ? PlayerPreferences.GetString(PlayerPreferencesStringKey.DevServerId) : "";
            return ConfigNetwork.TryGetServerEntry(id) ?? ConfigNetwork.OfflineServerEntry;
        }
    }

    public static Uri BuildUri(string path, bool useVersionPrefix) => BuildUri(SelectedServer.Uri, path, useVersionPrefix);
    public static Uri BuildUri(Uri serverUri, string path, bool useVersionPrefix) => new(serverUri, useVersionPrefix ? ConfigVersioning.VersionedUrlPrefix + path : path);
}
