/*
 * Changes the bounty board through three commands: one completes a bounty, one marks it as
 * inspected, and one fills free places. Completing adds the reward to the unclaimed ones, removes
 * the bounty and then runs the refresh as an embedded command, which starts the clock of a
 * category that has gained room. The refresh deals the first bounties on a new board, adds those
 * that have come due, and then writes the clock of each active category. An index names a bounty
 * only until the list changes.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void BountiesRefreshed();
    public partial void BountyCompleted(BountyInstance bounty);
}

/// <summary>Pays a bounty and makes room for the next one.</summary>
[UnionKey(52)]
[MessagePackObject]
public class CmdCompleteBounty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }

    /// <summary>
    /// Null stats mean that only booked deeds count, so whatever was done on the present run must
    /// be booked before this command is executed.
    /// </summary>
    protected override void Validate()
    {
        if (Player.Bounties.GetInstanceAtIndex(InstanceIdx) is not { } bounty) Refuse($"No BountyInstance at index: {InstanceIdx}");
        else if (!bounty.CanBeCompleted(Player, null)) Refuse($"BountyInstance cannot be completed: {InstanceIdx}");
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        var board = Player.Bounties;
        var bounty = board.Instances[InstanceIdx];
        var reward = CreateReward(bounty);
        if (reward != null)
        {
            reward.Source = RewardSourceType.Bounty;
            Player.Rewards.UnclaimedRewards.Add(reward);
        }

        // Removal comes first, so that only the remaining boss challenges get a new start value
        // below. If two of them began at 10 and the count is now 11, claiming one sets the other's
        // start to 11, and its progress is back at 0.
        board.Instances.RemoveAt(InstanceIdx);
        // One boss counts for one challenge.
        if (bounty.Template.Category == BountyCategory.BossChallenge)
            foreach (var other in board.Instances.Where(other => other.Template.Category == BountyCategory.BossChallenge))
                other.StartReferenceValue = other.Template.GetReferenceValue(Player, null);
        Track(() => TrackingEvent.CreateCompleteBountyEvent(bounty, board.CountCompletions(bounty.Id)));
        board.BountyCompletionTracker[bounty.Id] = board.CountCompletions(bounty.Id) + 1;
        // Must follow the removal, because the refresh starts a stopped clock only when it finds
        // an empty slot.
        ExecuteEmbedded(new CmdRefreshBounties());
        Announce(() => Binder.EventBus.BountyCompleted(bounty));
        return reward;
    }

    /// <summary>
    /// A boss challenge pays a black chest rolled now. Other bounties pay a copy of the reward that
    /// was rolled when they were put up; without one the result is null and nothing is added to the
    /// unclaimed rewards.
    /// </summary>
    Reward? CreateReward(BountyInstance bounty)
    {
        if (bounty.Template.Category == BountyCategory.BossChallenge) return new RewardBlueprintChest { ChestType = ChestType.Black }.Instantiate(Player, Sc, Dc, m_random);
        if (bounty.RewardPrototype == null) return null;

        var reward = new Reward();
        reward.CopyFrom(bounty.RewardPrototype);
        return reward;
    }
}

/// <summary>
/// Marks a bounty as seen, which takes it out of the uninspected count. It can still raise a
/// notifier once it can be completed.
/// </summary>
[UnionKey(55)]
[MessagePackObject]
public class CmdInspectBounty : ClientInitiatedPlayerCommand
{
    [Key(6)] public int InstanceIdx { get; set; }

    protected override void Validate()
    {
        if (Player.Bounties.GetInstanceAtIndex(InstanceIdx) == null) Refuse($"No BountyInstance found: {InstanceIdx}");
    }

    protected override object InternalMutate()
    {
        Player.Bounties.Instances[InstanceIdx].Inspected = true;
        return null;
    }
}

/// <summary>Puts up one bounty for each interval that has passed, as long as there is room.</summary>
[UnionKey(51)]
[MessagePackObject]
public class CmdRefreshBounties : ClientInitiatedPlayerCommand
{
    /// <summary>A boss to beat, and two that everybody can do.</summary>
    static readonly short[] s_firstBounties = [0, 1, 3];

    Bounties Board => Player.Bounties;

    protected override object InternalMutate()
    {
        // Remembers the board as it was, so that Except below leaves just the bounties added here
        // for tracking.
        var known = Board.Instances.ToList();
        if (!Board.IsInitialRefreshDone())
        {
            // An id that the configuration does not hold is left out. The number of slots is not
            // asked about here.
            foreach (var template in s_firstBounties.Select(id => Dc.Bounties.BountyTemplates.Find(template => template.Id == id)).Where(template => template != null))
                Board.Instances.Add(Create(template, Player, Sc, Dc, m_random));
        }
        foreach (var category in Dc.Bounties.ActiveBountyCategories) PutUpDue(category);
        // Each active category gets an entry, even if it is 0, and it is the presence of entries
        // that marks the first refresh as done. A stopped clock with room starts now, while a
        // running one keeps its start.
        foreach (var category in Dc.Bounties.ActiveBountyCategories)
        {
            var start = Board.CategoryRefreshTimestamps.GetValueOrDefault(category);
            Board.CategoryRefreshTimestamps[category] = start == 0 && Board.HasEmptySlots(category) ? Timestamp : start;
        }
        foreach (var bounty in Board.Instances.Except(known)) Track(() => TrackingEvent.CreateReceiveBountyEvent(bounty, Board.CountCompletions(bounty.Id)));
        Announce(Binder.EventBus.BountiesRefreshed);
        return null;
    }

    /// <summary>
    /// Advances the clock by whole intervals, so time already waited is not lost. With a start of
    /// 1000, an interval of 600 and a Timestamp of 2300, bounties come due at 1600 and 2200. If
    /// there is still room, the clock stays at 2200 with 100 seconds already counted; if the
    /// category is full, it stops at 0.
    /// </summary>
    void PutUpDue(BountyCategory category)
    {
        var start = Board.CategoryRefreshTimestamps.GetValueOrDefault(category);
        if (start == 0) return;

        var interval = Dc.Bounties.BountyCategoryConfigs[category].RefreshTimerSeconds;
        for (; Timestamp >= start + interval && Board.HasEmptySlots(category); start += interval)
            Board.Instances.Add(RollNewBountyInstance(category, Player, Sc, Dc, m_random));
        Board.CategoryRefreshTimestamps[category] = Board.HasEmptySlots(category) ? start : 0;
    }

    /// <summary>Something new, or else what the category begins with.</summary>
    public static BountyInstance RollNewBountyInstance(BountyCategory category, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        // The draw is among active templates that are not on the board. If none is left, the
        // category's first template is used even if it is inactive or already up, so a category
        // needs at least one template.
        var all = dc.Bounties.GetTemplatesForCategory(category);
        var free = all.FindAll(template => template.IsActive && !player.Bounties.HasInstance(template.Id));
        return Create(free.Count == 0 ? all[0] : free[rand.Range(0, free.Count)], player, sc, dc, rand);
    }

    /// <summary>
    /// The start value is the booked count at this moment, so only later deeds are progress. A boss
    /// challenge begins as inspected and therefore raises no notifier. Inject must run before the
    /// bounty is used, since it sets the template that progress is read from.
    /// </summary>
    static BountyInstance Create(BountyTemplate template, Player player, StaticConfiguration sc, DynamicConfiguration dc, IRandom rand)
    {
        var bounty = new BountyInstance
        {
            Id = template.Id,
            StartReferenceValue = template.GetReferenceValue(player, null),
            Inspected = template.Category == BountyCategory.BossChallenge,
            RewardPrototype = template.RewardBlueprint?.Instantiate(player, sc, dc, rand),
        };
        bounty.Inject(dc);
        return bounty;
    }
}
