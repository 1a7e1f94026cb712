/*
 * Keeps a row of chest slots and lets their timers run down one at a time. A caller passes the
 * current time to Refresh, which spends the seconds since LastRefreshTimestamp on the chest at
 * UnlockingIndex and moves on to further locked chests while time is left. GetChestToOpen chooses
 * that chest and stores the choice. The other methods only look at Slots, where a null entry
 * counts as free.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Places for chests that open by themselves, one after the other. An empty place holds null.</summary>
[MessagePackObject]
public class TimerChests
{
    [Key(0)] public List<Reward> Slots { get; set; } = [];

    /// <summary>Whose time runs; -1 is none's.</summary>
    [Key(1)] public int UnlockingIndex { get; set; } = -1;
    [Key(2)] public long LastRefreshTimestamp { get; set; }
    [Key(3)] public int CycleDropIndex { get; set; }

    public int CountEmptySlots() => Slots.Count(chest => chest == null);
    public int CountFilledSlots() => Slots.Count(chest => chest != null);
    public int CountUnlockedRewards() => Slots.Count(chest => chest is { IsUnlocked: true });
    public int CountUnlockingRewards() => Slots.Count(chest => chest is { CurrentState: RewardState.Unlocking });

    public bool HasFilledSlots() => Slots.Exists(chest => chest != null);
    public bool HasFreeSlots() => Slots.Contains(null);
    public bool HasUnlockedRewards() => GetFirstUnlockedReward() != null;
    public bool HasUnlockableRewards() => GetFirstUnlockableReward() != null;

    public Reward? GetReward(int slotIdx) => slotIdx >= 0 && slotIdx < Slots.Count ? Slots[slotIdx] : null;
    public Reward? GetFirstUnlockedReward() => Slots.Find(chest => chest is { IsUnlocked: true });
    public Reward? GetFirstUnlockableReward() => Slots.Find(chest => chest is { IsUnlockingAndReadyToUnlock: true });
    public int GetSlotIdx(Reward reward) => reward == null ? -1 : Slots.IndexOf(reward);
    public int GetFirstFreeSlotIdx() => Slots.IndexOf(null);

    /// <summary>
    /// Looks through all slots once, wrapping at the end: with 4 slots and startIdx 2 the order is
    /// 2, 3, 0, 1. An empty list gives -1 before any modulo by zero.
    /// </summary>
    public int GetFirstLockedSlotIdxCircular(int startIdx)
    {
        for (var i = 0; i < Slots.Count; i++)
            if (Slots[(startIdx + i) % Slots.Count] is { IsLocked: true }) return (startIdx + i) % Slots.Count;
        return -1;
    }

    /// <summary>Lets the time pass since the last refresh. What one chest does not need goes to the next.</summary>
    public void Refresh(long now)
    {
        if (LastRefreshTimestamp >= now) return;

        // A timestamp of 0 means no earlier refresh, so the first call only sets the starting
        // point.
        var seconds = LastRefreshTimestamp == 0 ? 0 : now - LastRefreshTimestamp;
        while (seconds > 0 && GetChestToOpen() is { } chest)
        {
            chest.CurrentState = RewardState.Unlocking;
            // With 100 seconds passed, a chest needing 60 opens and the next, needing 90, is left
            // with 50.
            var spent = Math.Min(seconds, chest.SecondsToUnlock);
            var isDone = seconds >= chest.SecondsToUnlock;
            chest.SecondsToUnlock -= spent;
            seconds -= spent;
            if (!isDone) break;

            chest.CurrentState = RewardState.Unlocked;
        }
        LastRefreshTimestamp = now;
    }

    Reward GetChestToOpen()
    {
        // A chest once begun keeps its turn; an empty slot, an unlocked chest or index -1 leads to
        // a new search from slot 0.
        if (GetReward(UnlockingIndex) is { IsUnlocked: false } current) return current;

        UnlockingIndex = GetFirstLockedSlotIdxCircular(0);
        return GetReward(UnlockingIndex);
    }
}
