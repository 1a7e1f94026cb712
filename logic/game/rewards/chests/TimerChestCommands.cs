/*
 * Handles the timer chests in their slots: refreshing them, choosing which one unlocks, and
 * opening one early for gems. Both slot commands validate through RequireTimerChest, and their
 * mutations then use the slot without checking again. Opening early ends with an embedded refresh.
 */
using MessagePack;

namespace GameLogic;

partial class BasePlayerCommand
{
    /// <summary>
    /// Returns the chest so that the caller can test it further.
    /// </summary>
    protected Reward RequireTimerChest(int slotIdx)
    {
        var chest = Player.Rewards.TimerChests.GetReward(slotIdx);
        if (chest == null) Refuse($"No timer chest at slot idx {slotIdx}");
        return chest;
    }
}

[UnionKey(20)]
[MessagePackObject]
public class CmdRefreshTimerChests : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        // Uses the command's own timestamp rather than reading a clock.
        Player.Rewards.TimerChests.Refresh(Timestamp);
        return null;
    }
}

/// <summary>Lets the time of another chest run. The one before it waits with what is left of its own.</summary>
[UnionKey(12)]
[MessagePackObject]
public class CmdSetActiveUnlockingTimerChest : ClientInitiatedPlayerCommand
{
    [Key(6)] public int SlotIdx { get; set; }

    protected override void Validate() => RequireTimerChest(SlotIdx);

    protected override object InternalMutate()
    {
        var chests = Player.Rewards.TimerChests;
        // Only a chest still unlocking is set back, so one already unlocked stays open. Choosing
        // the same slot again locks it briefly and then resumes it.
        if (chests.GetReward(chests.UnlockingIndex) is { CurrentState: RewardState.Unlocking } previous) previous.CurrentState = RewardState.Locked;
        chests.UnlockingIndex = SlotIdx;
        chests.GetReward(SlotIdx).CurrentState = RewardState.Unlocking;
        return null;
    }
}

/// <summary>Opens a chest before its time, for gems.</summary>
[UnionKey(11)]
[MessagePackObject]
public class CmdUnlockTimerChest : ClientInitiatedPlayerCommand
{
    [Key(6)] public int SlotIdx { get; set; }

    protected override void Validate()
    {
        var chest = RequireTimerChest(SlotIdx);
        if (chest.IsUnlocked) Refuse($"Timer chest already Unlocked: {SlotIdx}");
        // The price follows from the seconds that are left.
        ValidatePlayerHasEnoughResources(ResourceType.Gem, Dc.Loot.GetTimerChestUnlockPrice(chest.SecondsToUnlock));
    }

    protected override object InternalMutate()
    {
        var chest = Player.Rewards.TimerChests.GetReward(SlotIdx);
        chest.CurrentState = RewardState.Unlocked;
        LoseResources(ResourceType.Gem, -Dc.Loot.GetTimerChestUnlockPrice(chest.SecondsToUnlock));
        // The refresh runs last, so it already sees this chest as unlocked.
        ExecuteEmbedded(new CmdRefreshTimerChests());
        return null;
    }
}
