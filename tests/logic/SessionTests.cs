using Engine;
using static SessionScene;

public sealed class SessionTests : IDisposable
{
    readonly Peer m_peer = new();

    public void Dispose()
    {
        Game.Stop();
        ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        m_peer.Dispose();
    }

    [Fact]
    public void A_stranger_is_let_in_and_known_again()
    {
        Boot(m_peer.Entry);
        var id = GameLogic.Binder.GameState.Player.Id;
        Do(new CmdToggleTorvaneMode());
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);

        Boot(m_peer.Entry);

        Assert.Equal((id, true), (GameLogic.Binder.GameState.Player.Id, GameLogic.Binder.GameState.Player.Preferences.TorvaneModeDisabled));
        Assert.Single(m_peer.Accounts);
    }
}
