/*
 * Shows a popup with one block of text, put together from the player, the running dungeon, the
 * configuration and the chosen server. Open asks for the popup, Layout builds it around m_figures,
 * and OnPreShow fills that text before it is seen. Nothing else in the class writes the figures,
 * so they do not follow the game while the popup stays open.
 */
namespace View;

/// <summary>Figures that a tester needs and a player does not see.</summary>
sealed class CheatInfoToolTip : MenuContent
{
    Text m_figures = null!;

    public static void Open() => OpenPopup<CheatInfoToolTip>();

    protected override void OnPreShow(object? parameter)
    {
        var dc = App.Binder.DynamicConfig;
        // Null outside a dungeon; the line for the place then reads "n/a".
        var run = GameLogic.Binder.GameState.ActiveDungeon?.ActiveDungeonSynced;
        var friends = GameLogic.Binder.GameState.PlayerState.ServerControlledState?.SocialNetworkData;
        // What may be missing needs its own "n/a" here. A friends' network id of 0 counts as no
        // connection, the same as having no data.
        m_figures.Value = $"""
            Power of the hero: {Player.Characters.ActiveCharacter.GetPower(-1)}
            Power of this place: {(run == null ? "n/a" : run.Node.GetPower(Player))}
            Next chest by time: {dc.Loot.GetNextCycledTimeChest(Player.Rewards.TimerChests.CycleDropIndex)}
            Conquest number: {Player.Conquests.CurrentConquest?.ConquestNumber.ToString() ?? "n/a"}
            Points towards secrets: {(Player.Resources.SecretPoints.Count == 0 ? "n/a" : string.Join(", ", Player.Resources.SecretPoints.Select(static secret => $"{secret.Key}: {secret.Value}")))}
            Friends' network: {(friends is not { FacebookId: not 0 } ? "n/a" : $"{friends.FacebookUserName.Plain()} ({friends.FacebookId})")}
            Language of the system: {LocaSystem.GetSystemLanguage()}
            Server: {ServerSelection.SelectedServer.Name}
            Version: {typeof(CheatInfoToolTip).Assembly.GetName().Version}
            """;
    }

    [Template("Assets/Menu/CheatInfoToolTip")]
    static SceneObject Layout() => Ui.Screen<CheatInfoToolTip>(screen => [Ui.Popup("INFORMATION", screen.Close, screen.m_figures = Ui.Story().Wrapped(860).Aligned(Align.Left))]);
}
