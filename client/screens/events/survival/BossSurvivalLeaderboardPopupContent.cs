/*
 * Shows the leaderboard of the current hunt, with its reward tiers and the player's own entry.
 * OnPreShow hands all of this to m_board, which Layout has placed in the popup.
 */
namespace View;

/// <summary>Who has survived the most waves of this hunt, and what each rank wins.</summary>
public sealed class BossSurvivalLeaderboardPopupContent : MenuContent
{
    LeaderboardList m_board;

    public static void Open() => OpenPopup<BossSurvivalLeaderboardPopupContent>();

    /// <summary>
    /// A refreshed survival state can make the board on show out of date, so the popup closes
    /// itself.
    /// </summary>
    protected override void OnEnable() => Hear(() => Close(), On.SurvivalRefreshed);

    protected override void OnPreShow(object? parameter)
    {
        // With no current hunt there is no board to ask for, and the list is left unfilled.
        if (Player.Survivals.CurrentSurvival is not { } hunt) return;

        m_board.Show(new(Board.Of(hunt), Loca.SurvivorLeaderboardColumnTotalDamageTitle)
        {
            Tiers = App.Binder.GlobalDynamicConfiguration.Survival.BossSurvivalTierConfigurations,
            Own = static () =>
            {
                // The own entry is built from the total score in the server-controlled state, not
                // the best single run. If there is no score yet, wave and damage are both 0.
                var total = GameLogic.Binder.GameState.PlayerState.ServerControlledState?.Survival?.TotalScore;
                return LeaderboardEntry.Of(Player, total?.HighestWave ?? 0) with { Damage = total?.HighestDamage ?? 0 };
            },
        });
    }

    [Template("Assets/Menu/BossSurvivalLeaderboardPopupContent")]
    static SceneObject Layout() => Ui.Screen<BossSurvivalLeaderboardPopupContent>(screen =>
    [
        Ui.Popup(Loca.LeaderboardTitle, screen.Close, screen.m_board = Ui.Leaderboard(1370)),
    ]);
}
