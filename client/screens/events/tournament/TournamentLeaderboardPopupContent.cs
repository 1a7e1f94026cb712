/*
 * Shows the standings of the week's tournament in a popup. Layout builds the board into m_board,
 * and OnPreShow fills it from the current tournament: its lines, the tiers of its configuration
 * and the chest that belongs to its number.
 */
namespace View;

/// <summary>The bracket in which the player competes this week, with what each rank wins.</summary>
public sealed class TournamentLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    public static void Open() => OpenPopup<TournamentLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // Without a current tournament nothing is handed to the board, though the popup itself is
        // not held back here.
        if (Player.Tournaments.CurrentTournamentInstance is not { } tournament) return;

        var rules = tournament.BucketMetadata.Configuration;
        m_board.Show(new(Board.Of(tournament), Loca.TournamentLeaderboardColumnHighestNode)
        {
            Tiers = rules.TournamentTierConfigurations, Chest = rules.GetRewardChestForTournament(tournament.BucketMetadata.TournamentNumber),
        });
    }

    [Template("Assets/Menu/TournamentLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<TournamentLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(Loca.LeaderboardTitle, screen.Close, screen.m_board = Ui.Leaderboard(1500)),
    ]);
}
