using MessagePack;

namespace GameLogic;

/// <summary>
/// Claims what a milestone of a timed mode gives, once. Whether the player has come that far is for the picture to ask: it
/// offers nothing before.
/// </summary>
public abstract class ClaimMilestoneCommand : ClientInitiatedPlayerCommand
{
    protected RewardBlueprint? m_paid;

    [Key(6)] public int Milestone { get; set; }

    protected abstract RewardSourceType Source { get; }
    protected abstract MilestoneReward? Offer { get; }

    /// <summary>Null when the mode has no event open.</summary>
    protected abstract HashSet<int>? Claimed { get; }

    /// <summary>Tells the picture.</summary>
    protected abstract Action<int> Claim { get; }

    protected void ValidateOffer(string noEvent, string unknown, string claimed)
    {
        if (Claimed == null) Refuse(noEvent);
        if (Offer == null) Refuse($"{unknown}: {Milestone}");
        if (Claimed.Contains(Milestone)) Refuse($"{claimed}: {Milestone}");
    }

    /// <summary>Fetch all that the player has reached and not claimed. Where he could have chosen, he gets the first.</summary>
    public static IEnumerable<ClaimMilestoneCommand> ForRest<T>(IEnumerable<MilestoneReward> milestones, int reached, HashSet<int> claimed) where T : ClaimMilestoneCommand, new() =>
        milestones.Where(milestone => milestone.Requirement <= reached && !claimed.Contains(milestone.Requirement)).Select(milestone => new T { Milestone = milestone.Requirement });

    protected sealed override object InternalMutate()
    {
        var result = Pay(Offer);
        Claimed.Add(Milestone);
        Track(() => Describe(m_paid));
        Announce(() => Claim(Milestone));
        return result;
    }

    protected virtual object Pay(MilestoneReward offer) => Grant(Instantiate(m_paid = offer.RewardBlueprint, m_random));

    /// <summary>For the statistics; null where they do not ask.</summary>
    protected virtual TrackingEvent? Describe(RewardBlueprint? paid) => null;

    /// <summary>As "gem_20".</summary>
    protected string Name(RewardBlueprint? paid) => paid == null ? "" : $"{paid.GetTrackingRewardType(Sc)}_{paid.TrackingAmount}";

    protected Reward? Instantiate(RewardBlueprint? blueprint, IRandom rand)
    {
        var reward = blueprint?.Instantiate(Player, Sc, Dc, rand);
        if (reward != null) reward.Source = Source;
        return reward;
    }

    protected Reward? Grant(Reward? reward)
    {
        if (reward != null) Player.Rewards.UnclaimedRewards.Add(reward);
        return reward;
    }
}

/// <summary>The player takes one of several things. He is offered the same ones as often as he looks.</summary>
public abstract class ChooseMilestoneCommand : ClaimMilestoneCommand
{
    [Key(7)] public int ChosenRewardIdx { get; set; }

    /// <summary>All are drawn, so that the choice changes nothing about what chance brings next.</summary>
    protected Reward? PayChosen(List<RewardBlueprint> choices, IRandom rand)
    {
        var rewards = choices.ConvertAll(choice => Instantiate(choice, rand));
        m_paid = choices[ChosenRewardIdx];
        Track(() => TrackingEvent.CreateRewardChoiceEvent(TrackingEvent.Lower(Source), rewards, ChosenRewardIdx));
        return Grant(rewards[ChosenRewardIdx]);
    }

    protected void ValidateChoice(string invalid, int count)
    {
        if (ChosenRewardIdx < 0 || ChosenRewardIdx >= count) Refuse($"{invalid}: {Milestone} / {ChosenRewardIdx}");
    }

    protected static SynchronizedRandom CreateRandom(int eventNumber, MilestoneReward offer, Player player) =>
        new((uint)HashUtil.GetHashCode(eventNumber, offer.Requirement, HashUtil.GetHashCode(player.Id)));

    protected static List<RewardBlueprint> Roll(
        MilestoneReward offer, IRandom rand, RewardBlueprint? instead = null, Predicate<LootTableEntry<RewardBlueprint>>? filter = null) =>
        (offer.RewardChoices ?? []).ConvertAll(table => table.Roll(rand, filter)?.Value ?? instead);

    protected static List<RewardBlueprint> Resolve(
        List<RewardBlueprint> rolled, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand, bool preventDuplicateItemCosmetics = false)
    {
        var choices = new List<RewardBlueprint>();
        RewardBlueprint.PreResolveBlueprints(rolled, choices, guaranteedNotNull: true, player, dc, sc, rand, preventDuplicateItemCosmetics);
        return choices;
    }
}
