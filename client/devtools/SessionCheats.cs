using App.Social;

namespace View;

/// <summary>What goes wrong between a player and his server, and the account that he has there.</summary>
static class SessionCheats
{
    /// <summary>The server sees it with the next hash that it gets.</summary>
    [Cheat("Debug", "Desynchronise")]
    static void Desynchronise()
    {
        if (ServerSelection.OfflineSelected) Cheat.Tell("There is no server.");
        else GameLogic.Binder.GameState.Player.Resources.ResourceAmounts[ResourceType.Gem] = long.MaxValue;
    }

    /// <summary>Closes what players share, or opens it again, as a server does that waits for an update of the game.</summary>
    [Cheat("Debug", "Close for update")]
    static void ToggleFeatures() => NetworkContext.ToggleCriticalFeatures();

    [Cheat("Debug", "Require update")]
    static void RequireUpdate() => NetworkContext.ToggleForcedUpdate();

    /// <summary>Only servers for tests believe in such accounts.</summary>
    [Cheat("Debug", "Test account", Question = "Who are you outside the game?", Choices = ["Ann", "Bob"])]
    static void SignIn(string name)
    {
        App.Binder.SocialSystem = new TestSocialSystem(name);
        App.Binder.EventBus.SocialSystemStateChanged(SocialSystemState.Connected);
    }

    [Cheat("Debug", "Leave test account")]
    static void SignOut() => App.Binder.EventBus.DisconnectSocialSystem();

    [Cheat("Debug", "Copy player's id")]
    static void CopyPlayerIdToClipboard() => Clipboard.Text = $"{GameLogic.Binder.GameState.Player?.Id.ToString() ?? "n/a"}";

    [Cheat("Debug", "Copy report")]
    static void CopyDeviceDebugData() => Clipboard.Text = DebugUtil.GetDeviceDebugData();
}
