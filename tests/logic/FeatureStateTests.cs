/*
 * Checks which state of a feature the player is shown when several reasons meet. The kill
 * switches, the session's status, a ban and the selected server all have a say, and each test adds
 * one reason after another to see which one wins. Server and session are static, so the
 * constructor selects a server that is not the offline one, and Dispose takes the session away.
 */
using Engine;

public sealed class FeatureStateTests : IDisposable
{
    readonly DynamicConfiguration m_config = new();

    public FeatureStateTests() => ServerSelection.SelectedServer = ConfigNetwork.LocalHostEntry;

    public void Dispose() => Network.Binder.SessionService = null;

    [Fact]
    public void An_old_game_keeps_its_modes_but_not_what_players_share()
    {
        var session = Network.Binder.SessionService = new SceneObject().Add<SessionService>();
        Assert.Equal(FeatureState.Enabled, ClientFeatureState.BadlandsLeaderboards(m_config));
        // An outdated game loses the leaderboards and guilds, while the Badlands themselves can
        // still be played.
        session.Status = SessionService.SessionStatus.UpdateRequired;
        Assert.Equal(FeatureState.Enabled, ClientFeatureState.Badlands(m_config));
        Assert.Equal(FeatureState.DisabledForUpdate, ClientFeatureState.BadlandsLeaderboards(m_config));
        Assert.Equal(FeatureState.DisabledForUpdate, ClientFeatureState.Guilds(m_config));
        // Hidden wins over the wish for an update.
        m_config.KillSwitches.BadlandsLeaderboards = FeatureState.Hidden;
        Assert.Equal(FeatureState.Hidden, ClientFeatureState.BadlandsLeaderboards(m_config));
    }

    [Fact]
    public void Who_is_banned_is_told_so_even_where_a_mode_is_hidden()
    {
        m_config.KillSwitches.Tournament = FeatureState.Hidden;
        // Has no state from a server yet, which counts as not banned.
        var player = new PlayerState();
        Assert.Equal(FeatureState.Hidden, ClientFeatureState.Tournament(player, m_config));
        player.ServerControlledState = new() { ServerStats = new() { BannedFromLeaderboards = true } };
        // The ban wins over Hidden, which is still set.
        Assert.Equal(FeatureState.Banned, ClientFeatureState.Tournament(player, m_config));
        ServerSelection.SelectedServer = ConfigNetwork.OfflineServerEntry;
        Assert.Equal(FeatureState.TemporarilyDisabled, ClientFeatureState.Guilds(m_config));
    }
}
