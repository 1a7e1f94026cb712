namespace GameLogic;

/// <summary>How far the player is on the way to the next box.</summary>
partial class RumbleInstance
{
    List<MilestoneReward> Milestones => DynamicConfiguration.Rumble.GetMilestoneRewards();

    /// <summary>Fame or victories, whichever the boxes ask for.</summary>
    public int GetMilestoneValue() => DynamicConfiguration.Rumble.MilestoneRewardsUseFame ? Fame : VictoryCount;

    public bool IsMilestoneRewardClaimed(int requirement) => ClaimedMilestoneRewards.Contains(requirement);
    public bool HasUnclaimedMilestoneRewards() => Milestones.Exists(milestone => IsReached(milestone) && !IsMilestoneRewardClaimed(milestone.Requirement));

    /// <summary>Null when there is nothing left to win.</summary>
    public MilestoneReward? GetFirstLockedOrUnclaimedMilestone() => Milestones.Find(milestone => !IsReached(milestone) || !IsMilestoneRewardClaimed(milestone.Requirement));

    /// <summary>From 0 to 1; full as long as a box waits.</summary>
    public float GetNormalizedProgressTowardNextMilestone()
    {
        var next = Milestones.FindIndex(milestone => !IsReached(milestone));
        if (next < 0 || HasUnclaimedMilestoneRewards()) return 1;

        var last = next == 0 ? 0 : Milestones[next - 1].Requirement;
        return Math.Clamp((float)(GetMilestoneValue() - last) / (Milestones[next].Requirement - last), 0, 1);
    }

    public IEnumerable<ClaimMilestoneCommand> GetClaimsLeft() => Milestones.Where(milestone => IsReached(milestone) && !IsMilestoneRewardClaimed(milestone.Requirement))
        .Select(milestone => new CmdClaimRumbleMilestoneReward { Milestone = milestone.Requirement, ChosenRewardIdx = milestone.RewardChoices is { Count: > 0 } ? 0 : -1 });

    bool IsReached(MilestoneReward milestone) => GetMilestoneValue() >= milestone.Requirement;
}
