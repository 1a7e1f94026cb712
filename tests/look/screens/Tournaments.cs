/*
 * Takes the player into a tournament and marks places as won, for the map, the leaderboard, the
 * invitation and the end. Join does the work: it unlocks the mode, joins if there is no tournament
 * yet and completes places. Open calls it and hands over the instance, and Won adds claimed
 * milestones and a finished dungeon. Join itself returns null, as its screens take no parameter.
 */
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
        // The parameter is null either way; what differs is whether the player has joined by the
        // time the popup opens.
        return Gallery.Word == "joined" ? Join() : null;
    }

    [Sample(MenuContentType.TournamentEndCeremony)]
    static object Won()
    {
        var tournament = Open();
        // Claimed milestones are kept by their requirement, so this marks all of them as claimed.
        tournament.ClaimedMilestoneRewards.UnionWith(App.Binder.DynamicConfig.Tournament.MilestoneRewards.Select(milestone => milestone.Requirement));
        foreach (var slot in Player.Characters.ActiveCharacter.ItemInventory.ItemSlots) slot.ItemInstance?.Power = 100;
        // The dungeon just won is the furthest place that Join has completed.
        var node = tournament.GetNode(tournament.GetHighestCompletedNodeNumber());
        return new ActiveDungeon { ActiveDungeonSynced = new() { Node = node, Floor = 1, CompletedDungeonScore = 1234 } };
    }

    public static TournamentInstance Open()
    {
        Join();
        return Player.Tournaments.CurrentTournamentInstance!;
    }

    /// <summary>A number after the name is how many places the player has won.</summary>
    [Sample(MenuContentType.TournamentLeaderboardPopupContent)]
    [Sample(MenuContentType.TournamentMapContent)]
    static object? Join()
    {
        var now = App.Binder.Time.ServerSynchronizedTime;
        Player.Tournaments.Unlocked = true;
        // Joins once: a second call finds the instance and merely adds places to it. The command
        // has to be executed before the next line, which needs the instance.
        if (Player.Tournaments.CurrentTournamentInstance == null) GameLogic.Binder.PlayerCommandProcessor.Execute(OfflineServer.JoinTournament(Player, now)!);
        // "12" completes places 1 to 12; without a number it is 1 to 7. The cache is refreshed
        // afterwards because the set is changed directly.
        Player.Tournaments.CurrentTournamentInstance!.CompletedNodeNumbers.UnionWith(Enumerable.Range(1, int.TryParse(Gallery.Word, out var won) ? won : 7));
        Player.Tournaments.CurrentTournamentInstance.RefreshNodeCache();
        return null;
    }

    /// <summary>
    /// Flattens all tables of the first milestone into one list of rewards, so at least one
    /// milestone has to be configured.
    /// </summary>
    [Sample(MenuContentType.RewardCacheTooltip)]
    static object Cache() => new RewardCacheTooltip.InputParameters(App.Binder.DynamicConfig.Tournament.MilestoneRewards[0].RewardChoices.SelectMany(table => table.Entries).Select(entry => entry.Value), IsChoice: true);
}
