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
        PlayerPreferences.DeleteAll();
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

    [Fact]
    public void Both_copies_of_a_player_stay_equal()
    {
        m_peer.Prepare = player => { foreach (var type in ConfigResources.AllResourceTypes) player.Resources.ResourceAmounts[type] = 1_000_000; };
        Boot(m_peer.Entry);
        var wishes = new RandomCommands(seed: 1);
        for (var i = 0; i < 1000; i++)
        {
            Do(wishes.Next(GameLogic.Binder.GameState.PlayerState));
            if (i % 10 == 0) Host.Step();
        }
        AssertAgreement();
    }

    [Fact]
    public void A_fight_leaves_the_same_on_the_server()
    {
        Boot(m_peer.Entry);
        Game.Play(GameLogic.Binder.GameState.Player.Tutorials.TutorialNodes[0]);
        Until(() => GameLogic.Binder.GameState.ActiveDungeon == null, seconds: 600);
        AssertAgreement();
    }

    void AssertAgreement()
    {
        Until(() => Network.Binder.PersistentConnection.UnconfirmedCount == 0);
        Assert.Empty(Network.Binder.MessageInterface.UserFacingErrorMessages);
        var own = MsgPackUtils.GetBase64HashCodeMD5(GameLogic.Binder.GameState.Player);
        Assert.Equal(MsgPackUtils.GetBase64HashCodeMD5(m_peer.Accounts.Single().State.Player), own);
    }
}
