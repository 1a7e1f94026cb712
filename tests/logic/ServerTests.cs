/// <summary>A server of their own for tests without a picture, and a device that remembers nothing afterwards.</summary>
public abstract class ServerTests : IDisposable
{
    private protected readonly Peer m_peer = new();

    protected static Player Player => GameLogic.Binder.GameState.Player;

    public void Dispose() => m_peer.Dispose();

    protected static void ForgetDevice()
    {
        Game.Stop();
        App.Binder.SocialSystem = null;
        foreach (var slot in new[] { 0, PlayerLoader.OnlineSlot }) PlayerLoader.Wipe(slot);
        PlayerPreferences.DeleteAll();
    }
}
