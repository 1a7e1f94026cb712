/*
 * Unlocks the boss hunt and fills it with results for its map, its popups and its closing
 * ceremonies. Hunted refreshes the timed events so that a current hunt exists, and writes progress
 * into it when Gallery.Word is a number. Closed builds on that and saves a result by command,
 * while Survived needs no state but a word.
 */
namespace Look;

/// <summary>The boss hunt.</summary>
[Hall("Interface")]
static class SurvivalSamples
{
    static Player Player => GameLogic.Binder.GameState.Player;

    /// <summary>"./look Assets/Menu/BossSurvivalMapContent 12" shows it to who has been on so many hunts, and has no free one left.</summary>
    [Sample(MenuContentType.BossSurvivalMapContent)]
    [Sample(MenuContentType.BossSurvivalInfoPopupContent)]
    [Sample(MenuContentType.BossSurvivalLeaderboardPopupContent)]
    static object? Hunted()
    {
        Player.Survivals.Unlocked = true;
        GameLogic.Binder.LteSystem.TryRefresh();
        // Without a number the hunt is shown as the refresh has left it.
        if (!int.TryParse(Gallery.Word, out var hunts)) return null;

        // For "12" this is 12 hunts, boss index 12 % 5 = 2 and no entry left, with the last entry
        // 4000 before the server's time.
        var hunt = Player.Survivals.CurrentSurvival!;
        (hunt.DungeonsCompleted, hunt.BossIndex, hunt.EntriesLeft, hunt.LastEntryTimestamp) = (hunts, hunts % 5, 0, App.Binder.Time.ServerSynchronizedTime - 4000);
        hunt.ClaimedMilestoneRewards.UnionWith([1, 3]);
        // The total score lies in the state that the server controls, apart from the hunt itself;
        // for "12" the highest wave is 108.
        GameLogic.Binder.GameState.PlayerState.ServerControlledState!.Survival.TotalScore = new() { HighestWave = hunts * 9, HighestDamage = hunts * 2345678d };
        return null;
    }

    [Sample(MenuContentType.BossSurvivalClosedCeremony)]
    static object Closed()
    {
        Hunted();
        var node = Player.Survivals.CurrentSurvival!.GetNode(1);
        node.BossSurvivalDungeonParameters.DamageDealt = 1_234_567;
        // Saved before the ceremony opens, with the same node and the same damage that the
        // ceremony is given.
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdSaveDungeonDamageBossSurvival { Damage = 1_234_567, Waves = 7, Node = node });
        return new ActiveDungeon { ActiveDungeonSynced = new() { Node = node, Floor = 1 }, ActivePlaytimeSeconds = 178.4f };
    }

    /// <summary>"./look Assets/Menu/SurvivalEndCeremony lost" shows a defeat.</summary>
    [Sample(MenuContentType.SurvivalEndCeremony)]
    static object Survived() => new SurvivalEndCeremony.InputParameters(Gallery.Word != "lost", new() { NumEncountersTriggered = 5, NumEnemiesKilled = 87, ActivePlaytimeSeconds = 125.7f });
}
