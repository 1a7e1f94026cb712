namespace View;

/// <summary>Who has won the most fame in the arena.</summary>
public sealed class RumbleLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    public static void Open() => OpenPopup<RumbleLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        if (Player.Rumbles.CurrentRumble is not { } rumble) return;

        var tiers = App.Binder.DynamicConfig.Rumble.EnableLeaderboardsRewards ? App.Binder.GlobalDynamicConfiguration.Rumble.RumbleTierConfigurations : null;
        m_board.Show(LeaderboardType.Rumble, OfflineServer.RankRumble(Player, rumble), Loca.RumbleLeaderboardColumnFamePlayerTitle, tiers);
    }

    [Template("Assets/Menu/RumbleLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<RumbleLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(Loca.LeaderboardTitle.ToUpperLoca(), screen.Close, screen.m_board = Ui.Leaderboard(1500)),
    ]);
}
