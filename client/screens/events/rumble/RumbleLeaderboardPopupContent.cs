/*
 * Fills a leaderboard list with the current rumble's board, the reward tiers and the player's own
 * entry each time the popup is about to show.
 */
namespace View;

/// <summary>Who has won the most fame in the arena.</summary>
public sealed class RumbleLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    public static void Open() => OpenPopup<RumbleLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        // Without a rumble the list is left as it was.
        if (Player.Rumbles.CurrentRumble is not { } rumble) return;

        // Tiers are null when their rewards are switched off. Own is a function, so fame and power
        // are read when it is called, not when the popup opens.
        m_board.Show(new(Board.Of(rumble), Loca.RumbleLeaderboardColumnFamePlayerTitle)
        {
            Tiers = App.Binder.DynamicConfig.Rumble.EnableLeaderboardsRewards ? App.Binder.GlobalDynamicConfiguration.Rumble.RumbleTierConfigurations : null,
            Own = () => LeaderboardEntry.Of(Player, rumble.Fame, rumble.LastMatchPowerUsed),
        });
    }

    [Template("Assets/Menu/RumbleLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<RumbleLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(Loca.LeaderboardTitle, screen.Close,
            Ui.Label(Loca.UiStatusTopX(App.Binder.GlobalDynamicConfiguration.Rumble.LeaderboardSize).ToUpperLoca()).Golden(),
            screen.m_board = Ui.Leaderboard(1300)),
    ]);
}
