namespace GameLogic;

/// <summary>What a run changes at its place. Timed modes keep their scores in the same operations.</summary>
partial class DungeonNode
{
    public virtual void BeginRun(Player player, DynamicConfiguration dc, long timestamp) => Kind.Begin(this);

    /// <summary>After every run, won or lost.</summary>
    public virtual void EndRun(IDungeonExit exit) => Kind.End(this, exit.Run);

    /// <summary>Whether a run may go on after the game has been closed.</summary>
    public virtual bool IsRunResumable(DynamicConfiguration dc, long now) => true;

    /// <summary>Where players compare their times, an interrupted run begins again.</summary>
    public virtual bool StartsAnewAfterInterruption => false;

    /// <summary>Whether points outlive the end of the program in the middle of a run.</summary>
    public virtual bool KeepsPoints => true;

    /// <summary>Whether runs end while the server has only what everybody needs.</summary>
    public virtual bool IsLuxury => false;
    public virtual void CountCompletion(HeroStats stats) => stats.UpdateNodeCompletedOfTheme(GetTheme());

    /// <summary>After a run that won the last of the floors.</summary>
    public virtual void Complete(IDungeonExit exit) { }
}

partial class CampaignDungeonNode
{
    /// <summary>Whoever enters one of its places has seen all that are open.</summary>
    public override void BeginRun(Player player, DynamicConfiguration dc, long timestamp)
    {
        base.BeginRun(player, dc, timestamp);
        foreach (var open in player.CampaignV2.Acts.SelectMany(act => act.Nodes).Where(node => !node.IsLocked())) open.Inspected = true;
    }

    public override void CountCompletion(HeroStats stats) => stats.UpdateNodeCompletedOfElement(Template.Element);

    public override void Complete(IDungeonExit exit)
    {
        if (CompletionCount == 1 && GetAvailableStarCount() > 0 && !IsLastNode()) PendingStarGainCeremony = StaticConfiguration.STARS_ENABLED;

        var campaign = exit.Player.CampaignV2;
        foreach (var node in campaign.GetActInstance(Template.Act.ActId).Nodes)
            if (node != this && node.IsUnlockable(exit.Player)) exit.Unlock(node);
        foreach (var act in campaign.Acts)
            if (act.CanBeUnlocked(exit.Player)) exit.Unlock(act);

        var difficulty = Template.Act.ActId.Difficulty;
        if (!campaign.DifficultyCompletionAnnounced.Contains(difficulty) && campaign.HasCompletedAct(new(campaign.HighestActNumber, difficulty)))
            campaign.PendingDifficultyCompletionCeremony = difficulty;
    }
}
