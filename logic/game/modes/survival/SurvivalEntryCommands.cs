/*
 * Handles survival milestones and entries on the client's side. One command claims a milestone
 * reward, one pays for an extra run, and one refills free entries by the time that has passed. All
 * of them work on Player.Survivals.CurrentSurvival. The price depends on CurrentEntriesBuysCount,
 * which a purchase raises and a refresh sets back to 0.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void SurvivalMilestoneRewardClaimed(int milestone);
}

/// <summary>Rewards for the number of hunts.</summary>
[UnionKey(151)]
[MessagePackObject]
public class CmdClaimBossSurvivalMilestoneReward : ClaimMilestoneCommand
{
    protected override RewardSourceType Source => RewardSourceType.BossSurvivalMilestone;
    protected override MilestoneReward? Offer => Dc.Survival.GetMilestoneReward(Milestone);
    /// <summary>
    /// Null when there is no event.
    /// </summary>
    protected override HashSet<int>? Claimed => Player.Survivals.CurrentSurvival?.ClaimedMilestoneRewards;
    protected override Action<int> Claim => Binder.EventBus.SurvivalMilestoneRewardClaimed;

    /// <summary>
    /// Reads CurrentSurvival without a null check, so it relies on Validate having refused a
    /// missing event. The index counts from 0, so the first milestone is tracked as 1.
    /// </summary>
    protected override TrackingEvent Describe(RewardBlueprint paid) =>
        TrackingEvent.CreateBossSurvivalMilestoneRewardClaimed(Player.Survivals.CurrentSurvival.SurvivalNumber, Dc.Survival.GetMilestoneIndex(Milestone) + 1, Name(paid));

    protected override void Validate()
    {
        ValidateOffer("No active SurvivalInstance found", "No Survival milestone found", "Survival milestone already claimed");
        ValidateConnection();
    }
}

/// <summary>Pays for one more hunt while there are no free ones. It begins at once, so none is put in store.</summary>
[UnionKey(156)]
[MessagePackObject]
public class CmdPurchaseBossSurvivalEntry : ClientInitiatedPlayerCommand
{
    SurvivalInstance Survival => Player.Survivals.CurrentSurvival;
    /// <summary>
    /// Worked out anew at each read, so it changes as soon as the count of bought entries does.
    /// </summary>
    KeyValuePair<ResourceType, long> Price => Dc.Balance.GetBossSurvivalEntryPrice(Survival.CurrentEntriesBuysCount);

    protected override void Validate()
    {
        // Comes before Price, which would fail on a null Survival.
        if (Survival == null) Refuse("No active SurvivalInstance found");
        ValidatePlayerHasEnoughResources(Price);
    }

    protected override object InternalMutate()
    {
        // Must come before the count goes up, or the player would pay the price of the next entry.
        // The loss is passed as a negative amount.
        LoseResources(Price.Key, -Price.Value);
        Survival.CurrentEntriesBuysCount++;
        // Unlike the current count, this one is not reset by a refresh, so tracking shows the
        // purchases of the whole event.
        Survival.TotalEntriesBuysCount++;
        Track(() => TrackingEvent.CreateBossSurvivalPayEntry(Survival.SurvivalNumber, Survival.TotalEntriesBuysCount));
        return null;
    }
}

/// <summary>Free hunts come back with time, and bought ones become cheap again.</summary>
[UnionKey(152)]
[MessagePackObject]
public class CmdRefreshEntriesBossSurvival : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        if (Player.Survivals.CurrentSurvival is not { } survival) return null;

        // Whole intervals only: 9000 since the last timestamp with an interval of 3600 gives 2. An
        // interval of 0 or less gives none and avoids a division by zero.
        var gained = Dc.Survival.EntriesRefreshInterval is > 0 and var interval ? (Timestamp - survival.LastEntryTimestamp) / interval : 0;
        // Capped before the cast, so a long absence cannot overflow the int.
        survival.EntriesLeft = (int)Math.Min(survival.EntriesLeft + gained, Dc.Survival.MaxEntries);
        survival.CurrentEntriesBuysCount = 0;
        survival.LastEntryTimestamp = Timestamp;
        // Raises the notifier when there is an entry to use and lowers it when there is none.
        PlayerPreferences.SetBool(PlayerPreferencesBoolKey.EntryAvailableSurvivalNotifier, survival.EntriesLeft > 0);
        return null;
    }
}
