/*
 * Builds a column with one button for each server on the selection list and two switches beneath,
 * all equally wide. Pressing a button hands that server to ServerSelection at once, while a switch
 * writes its setting the moment it turns.
 */
namespace View;

/// <summary>Asks a developer where he plays, and how he wants to begin there. Enter leaves him by himself.</summary>
static class ServerChoice
{
    const float Width = 860;

    /// <summary>
    /// The switches read their settings only here, so a change made elsewhere shows after the next
    /// Make.
    /// </summary>
    public static Element Make() => Ui.Column(16,
    [
        .. ConfigNetwork.GetServerSelectionList().Select(Server),
        Switch("Skip tutorials", PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevSkipTutorials), static isOn => PlayerPreferences.SetBool(PlayerPreferencesBoolKey.DevSkipTutorials, isOn)),
        Switch("Mute", DebugCheats.IsMuted, static isOn => DebugCheats.IsMuted = isOn),
    ]);

    static Element Server(ServerEntry server)
    {
        // This entry alone answers to Enter and shows no address.
        var isOffline = server == ConfigNetwork.OfflineServerEntry;
        var name = Ui.Label(server.Name).Heavy();
        if (server.RecommendedServer) name.Golden();
        var button = Ui.Pressable(() => ServerSelection.Choose(server), Ui.Card(Ui.Column(4,
            Ui.Row(8, name, Ui.Space(), Ui.Caption(isOffline ? "" : server.Uri.Authority)).Wide(),
            Ui.Caption(server.Description)).Gather(Align.Left).Grow()).Width(Width));
        return isOffline ? button.OnEnter() : button;
    }

    static Element Switch(string name, bool isOn, Action<bool> turn) => Ui.Row(20, Ui.Label(name), Ui.Space(), Ui.Switch(isOn, turn).Named(name)).Width(Width);
}
