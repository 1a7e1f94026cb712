namespace GameLogic;

/// <summary>What a won rung changes, alike on every ladder.</summary>
public static class LadderProgress
{
    /// <summary>Opens the next rungs and keeps the best time. Answers whether this run is now the best that the player has to show.</summary>
    public static bool Climb(IDungeonExit exit, ICollection<int> completed, Dictionary<int, int> bestTimes, IEnumerable<DungeonNode> next)
    {
        var number = exit.Run.Node.NodeNumber;
        var before = completed.DefaultIfEmpty().Max();
        foreach (var node in next)
            if (node.IsLocked()) exit.Unlock(node);

        var isFirstTime = bestTimes.TryAdd(number, exit.Run.ActivePlaytimeSeconds);
        var isBestTime = !isFirstTime && exit.Run.ActivePlaytimeSeconds < bestTimes[number];
        if (isBestTime) bestTimes[number] = exit.Run.ActivePlaytimeSeconds;
        if (!completed.Contains(number)) completed.Add(number);
        return before < number || before == number && isBestTime;
    }

    /// <summary>Milestones up to the highest rung that this one has brought within reach are still to be shown.</summary>
    public static void ReachMilestones(int number, int highest, List<MilestoneReward> milestones, HashSet<int> claimed, HashSet<int> pending)
    {
        foreach (var milestone in milestones)
            if (milestone.Requirement <= highest && milestone.Requirement >= number && !claimed.Contains(milestone.Requirement)) pending.Add(milestone.Requirement);
    }

    /// <summary>Lost runs count only where the player has not been before.</summary>
    public static void CountKnockdown(IDungeonExit exit, int highestCompleted, Dictionary<int, int> knockdowns)
    {
        var number = exit.Run.Node.NodeNumber;
        if (!exit.Run.WasVictory && number > highestCompleted) knockdowns[number] = knockdowns.GetValueOrDefault(number) + 1;
    }

    public static void Raise<T>(Dictionary<T, int> records, T key, int number) => records[key] = Math.Max(records.GetValueOrDefault(key), number);

    /// <summary>The hero as others may look him up, with the figures of the run.</summary>
    public static PlayerInspectData Portray(IDungeonExit exit) => new(exit.Player, null, exit.Dc, exit.Run.Node.DungeonNodeStats);
}
