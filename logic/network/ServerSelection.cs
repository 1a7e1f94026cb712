namespace Network;

/// <summary>Which server the game talks to. On the desktop it plays by itself.</summary>
public static partial class ServerSelection
{
    public static bool OfflineSelected { get; set; } = true;

    /// <summary>Where developers keep what they share. Players have no such place, whatever their settings say.</summary>
    public static ServerEntry DeveloperServer
    {
        get
        {
            var id = ConfigApp.IsForDevelopers ? PlayerPreferences.GetString(PlayerPreferencesStringKey.DevServerId) : "";
            return ConfigNetwork.TryGetServerEntry(id) ?? ConfigNetwork.OfflineServerEntry;
        }
    }
}
