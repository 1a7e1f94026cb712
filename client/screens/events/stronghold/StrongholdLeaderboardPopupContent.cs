namespace View;

/// <summary>Who has come how far in this stronghold.</summary>
public sealed class StrongholdLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    public static void Open() => OpenPopup<StrongholdLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter)
    {
        if (Player.Strongholds.CurrentStronghold is { } stronghold)
            m_board.Show(LeaderboardType.Stronghold, OfflineServer.RankStronghold(Player, stronghold), Loca.StrongholdLeaderboardColumnScorePlayerTitle);
    }

    [Template("Assets/Menu/StrongholdLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<StrongholdLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(Loca.LeaderboardTitle.ToUpperLoca(), screen.Close, screen.m_board = Ui.Leaderboard(1500)),
    ]);
}
