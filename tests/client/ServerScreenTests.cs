using Network;
using static SessionScene;
using Binder = View.Binder;

/// <summary>A player before the map, on a server of his own, for tests that use the screens as he does.</summary>
public abstract class ServerScreenTests : IDisposable
{
    private protected readonly Peer m_peer;

    private protected ServerScreenTests(Peer peer)
    {
        m_peer = peer;
        PlayerPreferences.DeleteAll();
        Screen.Resize(540, 960);
        Boot(m_peer.Entry);
        // The picture comes when the game has begun.
        Host.Step();
        ViewContext.Start();
        App.Binder.BlockingOperationHolder = new SceneObject("Waits").Add<BlockingOperationHolder>();
        Do(new CmdSkipTutorials());
        PlayerPreferences.SetLong(PlayerPreferencesLongKey.JoinTournamentTimestamp, long.MaxValue / 2);
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        Until(() => Binder.NavHud.IsUndisturbed);
    }

    public void Dispose() => m_peer.Dispose();

    protected static void Click(string text)
    {
        Await(text);
        Person.Click(text);
        Person.Wait(0.4f);
    }

    protected static void Await(string text)
    {
        try { Until(() => Person.Sees(text)); }
        catch (TimeoutException) { Assert.Fail($"Nobody ever sees \"{text}\". There is: {string.Join(" | ", Person.Reads())}"); }
    }
}
