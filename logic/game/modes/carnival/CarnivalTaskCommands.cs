/*
 * Carries out what a player does with a carnival task: inspect it, pay for its missing part, or
 * collect its base or bonus reward. Validate has to run before InternalMutate, because it looks up
 * the task that the mutation then changes. Each command records its step as a flag on the task and
 * announces it on the EventBus; those flags also block a second payment or payout. Paying grants
 * nothing by itself: it sets CompletionCostPaid, which makes CanBeCompleted true, and
 * CmdCompleteCarnivalTask then gives the reward.
 */
using MessagePack;

namespace GameLogic;

partial class EventBus
{
    public partial void CarnivalTaskInspected(CarnivalTaskInstance task);
    public partial void CarnivalTaskCompletionCostPaid(CarnivalTaskInstance task);
    public partial void CarnivalTaskCompleted(CarnivalTaskInstance task);
    public partial void CarnivalTaskBonusRewardClaimed(CarnivalTaskInstance task);
}

/// <summary>The player does something with one task of the open carnival.</summary>
public abstract class CarnivalTaskCommand : ClientInitiatedPlayerCommand
{
    /// <summary>
    /// A position in the carnival's Tasks list, so it points to the right task only while that
    /// order stays the same.
    /// </summary>
    [Key(6)] public int InstanceIdx { get; set; }

    protected CarnivalTaskInstance Task { get; private set; }
    /// <summary>
    /// Worked out anew on each read, so it turns false as soon as Task.Completed is set.
    /// </summary>
    protected bool CanBeCompleted => Task.CanBeCompleted(Sc, Player, null);

    /// <summary>
    /// Fills Task as a side effect. Overrides must call this first and rely on Refuse to stop them,
    /// as they read Task straight afterwards.
    /// </summary>
    protected override void Validate()
    {
        if (Player.Carnivals.CurrentCarnival is not { } carnival) Refuse("No active carnival ongoing");
        else if ((Task = carnival.GetTaskInstanceAtIndex(InstanceIdx)) == null) Refuse($"No carnival task found: {InstanceIdx}");
    }

    /// <summary>
    /// A missing or invalid blueprint adds nothing and gives null; the calling command still marks
    /// its task and returns that null.
    /// </summary>
    protected Reward? Grant(RewardBlueprint? blueprint) => blueprint?.IsValid(Sc, Dc) == true ? AddUnclaimedReward(blueprint, RewardSourceType.CarnivalTask) : null;
}

[UnionKey(121)]
[MessagePackObject]
public class CmdInspectCarnivalTask : CarnivalTaskCommand
{
    protected override object InternalMutate()
    {
        // Ends the "new" half of HasTaskNotifiers; a task that can be completed still notifies.
        Task.Inspected = true;
        Announce(() => Binder.EventBus.CarnivalTaskInspected(Task));
        return null;
    }
}

/// <summary>Pays for what is still missing. The reward waits until the player takes it.</summary>
[UnionKey(130)]
[MessagePackObject]
public class CmdPayCarnivalTaskCompletionCost : CarnivalTaskCommand
{
    protected override void Validate()
    {
        base.Validate();
        // CanBeCompleted is also true once the cost is paid, so this refuses both a second payment
        // and paying for a task whose goal is already reached.
        if (Task.Completed || CanBeCompleted) Refuse($"Carnival task is already completed: {InstanceIdx}");
        if (!Task.TryGetCompletionCost(Player, Sc, out var cost)) Refuse($"Carnival task doesn't have a completion cost: {InstanceIdx}");
        ValidatePlayerHasEnoughResources(cost);
    }

    protected override object InternalMutate()
    {
        // The cost is worked out again, as Validate doesn't keep it. This has to happen before
        // CompletionCostPaid is set, because afterwards TryGetCompletionCost gives false.
        if (Task.TryGetCompletionCost(Player, Sc, out var cost))
        {
            Track(() => TrackingEvent.CreatePurchaseEvent("carnival_task_finish", cost, ("carnival_id", $"{Player.Carnivals.CurrentCarnival.CarnivalNumber}"), ("task_id", $"{Task.Template.Type}"),
                ("task_objective_progress", $"{Task.GetCurrentValueLocal(Sc, Player, null)}"), ("task_objective_requirement", $"{Task.Requirement}")));
            // The amount is passed as a negative number: a cost of 19 goes in as -19.
            LoseResources(cost.Key, -cost.Value);
        }
        Task.CompletionCostPaid = true;
        Announce(() => Binder.EventBus.CarnivalTaskCompletionCostPaid(Task));
        return null;
    }
}

/// <summary>Gives the reward of a task.</summary>
[UnionKey(119)]
[MessagePackObject]
public class CmdCompleteCarnivalTask : CarnivalTaskCommand
{
    protected override void Validate()
    {
        base.Validate();
        // Tested before CanBeCompleted, which is false for a completed task too, so that the
        // player gets the more exact refusal.
        if (Task.Completed) Refuse($"Carnival task is already completed: {InstanceIdx}");
        if (!CanBeCompleted) Refuse($"Carnival task cannot be completed: {InstanceIdx}");
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        Task.Completed = true;
        var reward = Grant(Task.BaseRewardBlueprint);
        Player.Carnivals.NumTaskCompletions++;
        // Tells apart tasks finished by paying and tasks finished by playing; the reward is the
        // same.
        Track(() => TrackingEvent.CreateCarnivalTask(Task.CompletionCostPaid ? "task_gem_claimed" : "task_free_claimed", Task, Task.BaseRewardBlueprint, Sc));
        Announce(() => Binder.EventBus.CarnivalTaskCompleted(Task));
        return reward;
    }
}

/// <summary>Gives what the pass adds to a task.</summary>
[UnionKey(120)]
[MessagePackObject]
public class CmdClaimCarnivalTaskBonusReward : CarnivalTaskCommand
{
    protected override void Validate()
    {
        base.Validate();
        // The base reward need not be collected first: a task that could be completed now is
        // enough.
        if (!Task.Completed && !CanBeCompleted) Refuse($"Carnival task isn't completed: {InstanceIdx}");
        // The pattern also fails on a null offer, so a carnival without a pass is refused here as
        // well.
        if (Player.Carnivals.CurrentCarnival.RewardPassOffer is not { Purchased: true }) Refuse("Carnival reward pass isn't available or isn't purchased");
        if (Task.BonusRewardClaimed) Refuse($"Carnival task bonus reward is already claimed: {InstanceIdx}");
        ValidateConnection();
    }

    protected override object InternalMutate()
    {
        // Separate from Completed, so taking the bonus leaves the base reward to be collected.
        Task.BonusRewardClaimed = true;
        var reward = Grant(Task.BonusRewardBlueprint);
        Track(() => TrackingEvent.CreateCarnivalTask("task_pass_claimed", Task, Task.BonusRewardBlueprint, Sc));
        Announce(() => Binder.EventBus.CarnivalTaskBonusRewardClaimed(Task));
        return reward;
    }
}
