namespace GameLogic;

/// <summary>The game ended in the middle of a run, or between a won boss and his chest.</summary>
partial class CmdInitializePlayer
{
    void SettleInterruptedRun()
    {
        if (Player.ActiveDungeonSynced is not { } run) return;
        if (run.Node is not { } node)
        {
            Player.ActiveDungeonSynced = null;
            return;
        }
        var isDuel = node.Kind.IsDuel;
        if (isDuel) ExecuteEmbedded(new CmdForfeitDungeon());
        if (node.Kind.GetReport(node, run.NumEncountersTriggered) is { } report) ExecuteEmbedded(report);
        if (isDuel || !CanGoOn(run)) ExecuteEmbedded(new CmdExitDungeon { ActivePlaytimeSeconds = run.ActivePlaytimeSeconds });
        else if (node.StartsAnewAfterInterruption) StartAnew(run);
    }

    bool CanGoOn(ActiveDungeonSynced run)
    {
        var node = run.Node;
        if (run.TorvaneModeActive && Dc.KillSwitches.TorvaneModeDisabled) return false;
        if (Dc.KillSwitches.GameStartsFromOverworld && Player.Tutorials.HasCompletedAllFtueTutorials()) return false;
        if (node.Closed || node.Kind.HasWaves || node.Kind.IsExhausted(run, Player, Dc) || node.IsLuxury && CriticalFeaturesDisabled) return false;
        return node.IsRunResumable(Dc, Timestamp);
    }

    void StartAnew(ActiveDungeonSynced run)
    {
        run.CurrentDungeonFrame = null;
        run.DungeonPoints = run.NumEncountersStartedWithWildElites = run.ActivePlaytimeSeconds = 0;
        run.DungeonBadges.Clear();
        ExecuteEmbedded(new CmdResetNode { Udi = run.Node.NodeId });
    }

    /// <summary>The player paid for it with a fight and with a key, so it waits until he opens it himself.</summary>
    static bool IsUnopenedBossChest(Reward reward) => reward.Source == RewardSourceType.BossEncounter && reward.IsWrappedInsideChest;
}
