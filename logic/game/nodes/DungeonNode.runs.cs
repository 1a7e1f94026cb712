namespace GameLogic;

/// <summary>What a run changes at its place. Timed modes keep their scores in the same operations.</summary>
partial class DungeonNode
{
    public virtual void BeginRun(Player player, DynamicConfiguration dc, long timestamp)
    {
        if (this.IsFarmNode) (FarmDungeonParameters.ResourcesCollected, FarmDungeonParameters.BonusResourcesCollected) = (0, 0);
        else if (this.IsSurvivalNode) SurvivalDungeonParameters = new();
        else if (this.IsTowerSurvivalNode) TowerSurvivalDungeonParameters = new();
        else if (this.IsBossSurvivalNode) BossSurvivalDungeonParameters = new();
    }

    /// <summary>After every run, won or lost.</summary>
    public virtual void EndRun(IDungeonExit exit)
    {
        var run = exit.Run;
        if (this.IsSurvivalNode) SurvivalDungeonParameters.NumWavesCompleted = run.GetNumEncountersCompleted();
        else if (this.IsTowerSurvivalNode) TowerSurvivalDungeonParameters.NumWavesCompleted = run.GetNumEncountersCompleted();
        else if (this.IsBossSurvivalNode) (BossSurvivalDungeonParameters.NumWavesCompleted, BossSurvivalDungeonParameters.TimeSpent) = (run.NumEncountersTriggered, run.ActivePlaytimeSeconds);
        else if (!this.IsFarmNode) return;

        Closed = true;
    }

    /// <summary>Whether a run may go on after the game has been closed.</summary>
    public virtual bool IsRunResumable(DynamicConfiguration dc, long now) => true;

    /// <summary>Where players compare their times, an interrupted run begins again.</summary>
    public virtual bool StartsAnewAfterInterruption => false;

    /// <summary>After a run that won the last of the floors.</summary>
    public virtual void Complete(IDungeonExit exit) { }
}

partial class CampaignDungeonNode
{
    public override void Complete(IDungeonExit exit)
    {
        if (CompletionCount == 1 && GetAvailableStarCount() > 0 && !IsLastNode()) PendingStarGainCeremony = StaticConfiguration.STARS_ENABLED;

        var campaign = exit.Player.CampaignV2;
        foreach (var node in campaign.GetActInstance(Template.Act.ActId).Nodes)
            if (node != this && node.IsUnlockable(exit.Player)) exit.Unlock(node);
        foreach (var act in campaign.Acts)
            if (act.CanBeUnlocked(exit.Player)) exit.Unlock(act);

        var difficulty = Template.Act.ActId.Difficulty;
        if (!campaign.DifficultyCompletionAnnounced.Contains(difficulty) && campaign.HasCompletedAct(new(campaign.HighestActNumber, difficulty))) campaign.PendingDifficultyCompletionCeremony = difficulty;
    }
}
