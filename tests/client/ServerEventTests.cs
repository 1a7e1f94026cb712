/*
 * Plays a season duel and a guild stronghold fight through the screens against the peer's server,
 * then checks that both sides agree. The base class boots the peer and stops at the map before a
 * test begins, and the peer's Prepare unlocks the timed modes. As answers come later, a wait for
 * the new state follows the requests before the next step relies on it.
 */
using static SessionScene;
using Binder = View.Binder;

/// <summary>The events of the timed modes on a server, played by the screens.</summary>
public sealed class ServerEventTests() : ServerScreenTests(new() { Prepare = static player => player.TimedModes.ForEach(static mode => mode.Unlocked = true) })
{
    static Player Player => GameLogic.Binder.GameState.Player;

    [Fact]
    public void The_server_agrees_with_a_duel_and_a_fight_for_the_guild()
    {
        // Switched on before the guild is made, because the wait below needs both a rival and a
        // stronghold.
        m_peer.HoldsEvents = true;
        Network.Binder.MessageInterface.SendCreateGuild("Night Owls", GuildEmblemId.Default, "", JoiningMode.AnyoneCanJoin, 5);
        Until(static () => Player.Rumbles.CurrentRumble?.CurrentOpponent != null && GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold() != null);
        Do(new CmdJoinRumble());
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP, MenuContentType.RumbleMapContent);
        Await("RUMBLE 2.0");
        Until(static () => Binder.NavHud.IsUndisturbed);
        RumblePopupContent.Open();
        Person.Wait(1);
        Person.Press(Keys.Enter);
        // The counted match alone is not enough: the run must be gone too before the next one is
        // started.
        Play(static () => Player.Rumbles.TotalMatchCount == 1 && GameLogic.Binder.GameState.ActiveDungeon == null);

        RunShow.StartRun(Player.Strongholds.CurrentStronghold!.GetNode(1));
        Play(static () => Player.Strongholds.CurrentStronghold!.CompletedNodeNumbers.Count == 1);
        // The player's own list of nodes has the victory first; the guild's count is a separate
        // state, so it is awaited before the two sides are compared.
        Until(static () => GameLogic.Binder.GameState.ClientsideGuildState.GetCurrentStronghold()!.GetNodesCompletedByGuild() == 1);
        AssertAgreement(m_peer);
    }

    /// <summary>The server needs time to answer.</summary>
    static void Play(Func<bool> until) => RealGame.Fight(() =>
    {
        Thread.Sleep(3);
        return until();
    });
}
