using App;
using GameLogic;
using View;

namespace Look;

/// <summary>Screens of the timed modes.</summary>
[Hall("Interface")]
static class TournamentSamples
{
    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>"./look Assets/Menu/TournamentInfoPopupContent joined" shows it to somebody who takes part.</summary>
    [Sample(MenuContentType.TournamentInfoPopupContent)]
    static object? Invite()
    {
        Player.Tournaments.Unlocked = true;
        return Gallery.Word == "joined" ? Join() : null;
    }

    /// <summary>A number after the name is how many places the player has won.</summary>
    [Sample(MenuContentType.TournamentLeaderboardPopupContent)]
    static object? Join()
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        Player.Tournaments.Unlocked = true;
        if (Player.Tournaments.CurrentTournamentInstance == null) GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.JoinTournament(Player, now)!);
        Player.Tournaments.CurrentTournamentInstance!.CompletedNodeNumbers.UnionWith(Enumerable.Range(1, int.TryParse(Gallery.Word, out var won) ? won : 7));
        return null;
    }
}
