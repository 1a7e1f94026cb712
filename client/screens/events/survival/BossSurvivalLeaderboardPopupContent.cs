namespace View;

/// <summary>Who has survived the most waves of this hunt, and what each rank wins.</summary>
public sealed class BossSurvivalLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    public static void Open() => OpenPopup<BossSurvivalLeaderboardPopupContent>();

    protected override void OnPreShow(object? parameter) => m_board.Show(LeaderboardType.BossSurvival, OfflineServer.RankHunters(Player),
        Loca.SurvivorLeaderboardColumnTotalDamageTitle, App.Binder.GlobalDynamicConfiguration.Survival.BossSurvivalTierConfigurations);

    [Template("Assets/Menu/BossSurvivalLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(Loca.LeaderboardTitle.ToUpperLoca(), screen.Close, screen.m_board = Ui.Leaderboard(1500)),
    ]);
}
