/*
 * Shows the milestones that stand between the nodes and fetches their rewards. Whether one is
 * reached follows from the highest completed node, and whether it is claimed from the conquest's
 * own set. PlaceMilestones makes the cells and must run before ShowMilestones, which finds them by
 * index. The helpers need a current conquest.
 */
namespace View;

/// <summary>A conquest without a week pays by itself: what a milestone gives lies behind the place that it asks for.</summary>
partial class ConquestMapContent
{
    readonly List<SeasonMapCell> m_milestoneCells = [];

    static List<MilestoneReward> Milestones => Conquest!.MilestoneRewards ?? [];
    static HashSet<int> NewMilestones => Conquest!.MilestoneRewardPendingUnlockCeremony;

    static bool IsReached(MilestoneReward milestone) => milestone.Requirement <= Conquest!.GetHighestCompletedNodeNumber();
    static bool IsClaimed(MilestoneReward milestone) => Conquest!.ClaimedMilestoneRewards.Contains(milestone.Requirement);

    void PlaceMilestones(Vector2[] stops)
    {
        while (m_milestoneCells.Count < Milestones.Count) m_milestoneCells.Add(Ui.Add(m_land, () => SeasonMapCell.Make(cell => cell.Open(IsReached(cell.Milestone!), IsClaimed(cell.Milestone!), Fetch))));
        // Cells are not removed, so those left over from a conquest with more milestones are
        // hidden.
        for (var i = 0; i < m_milestoneCells.Count; i++)
        {
            m_milestoneCells[i].Object.ActiveSelf = i < Milestones.Count;
            // Below a milestone lie the nodes it asks for and the i milestones before it: the
            // second one, asking for 3, takes stop 3 + 1 = 4. This holds only if the list rises by
            // requirement; otherwise a milestone and a node can share a stop.
            if (i < Milestones.Count) CampaignMapContent.StandAt(m_milestoneCells[i].RectTm, stops[Math.Min(Milestones[i].Requirement, m_nodeCells.Count) + i]);
        }
    }

    void ShowMilestones()
    {
        for (var i = 0; i < Milestones.Count; i++)
            m_milestoneCells[i].ShowMilestone(Milestones[i], IsReached(Milestones[i]) && !NewMilestones.Contains(Milestones[i].Requirement), IsClaimed(Milestones[i]));
    }

    static void Fetch(MilestoneReward milestone)
    {
        // If there are blueprints to choose from, nothing is claimed until the player has picked
        // one. Otherwise the claim goes out at once with index 0.
        if (CmdClaimConquestMilestoneReward.GetBlueprintChoices(Conquest!, milestone, Player, App.Binder.StaticConfig, Dc) is { Count: > 0 } choices)
            LootCeremonyChoice.Open(new(choices, place => Fetch(milestone, place)));
        else if (Fetch(milestone, 0) is { } reward) AnnouncementSystem.Celebrate(new(reward) { ForceHighlightAllRewardEntries = true });
    }

    /// <summary>What comes with the choice is shown after it.</summary>
    static Reward? Fetch(MilestoneReward milestone, int place) =>
        GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdClaimConquestMilestoneReward { Milestone = milestone.Requirement, ChosenRewardIdx = place }) is { IsOk: true, MutateResult: List<Reward> { Count: > 0 } rewards } ? rewards[0] : null;
}
