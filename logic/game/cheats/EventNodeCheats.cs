/*
 * Marks nodes of the event modes as won without a fight. Badlands takes a list of node numbers,
 * tournament and stronghold go on from the highest completed node, and conquest completes all of
 * its nodes or lifts the weekly count to its last milestone. The first three change the list of
 * completed numbers, then refresh the node cache, and announce the change last, so that listeners
 * find the new state. Badlands and tournament also raise some achievement records at random, with
 * odds shared through EventNodeCheats.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Wins places of the season, and some of them as achievements ask for it.</summary>
[UnionKey(13)]
[MessagePackObject]
public class CmdCheatCompleteBadlandNodes : SyncedCheatCommand
{
    const int NoVortexChance = 25;

    [Key(6)] public List<int> NodeNumbers { get; set; }

    protected override object InternalMutate()
    {
        if (Player.Badlands.CurrentBadlandsInstance is not { } season) return null;

        foreach (var number in NodeNumbers ?? [])
        {
            // Nodes count from 1: with a highest number of 100, both 0 and 101 are passed over and
            // the rest of the list still runs.
            if (number < 1 || number > season.GetMaxNodeNumber()) continue;

            // Keeps each number once in the list, while the counters below rise for every win. A
            // list of 5, 5 on a fresh season adds one entry and raises the counters by 2.
            if (!season.CompletedNodeNumbers.Contains(number)) season.CompletedNodeNumbers.Add(number);
            SetRecords(Player.Badlands, season.BadlandsNumber, number);
            Player.Badlands.NumNodeCompletions++;
            Player.Badlands.ChampionNumNodeCompletions++;
        }
        season.RefreshNodeCache();
        Announce(() => Binder.EventBus.BadlandsRefreshed());
        return null;
    }

    /// <summary>
    /// Each record has its own draw, so one win may raise none of them or several. The draws share
    /// m_random, which makes their order part of the result.
    /// </summary>
    void SetRecords(Badlands records, int season, int number)
    {
        if (HasLuck()) LadderProgress.Raise(records.HighestNodeCompletedWithFullItemSet, LangUtil.GetRandomValueFromList(ConfigPerks.AllSetPerks, m_random), number);
        if (HasLuck())
        {
            // A second draw decides whether the win is booked under NONE, as one without a vortex,
            // or under a random vortex.
            var vortex = MathUtil.Proc0100(NoVortexChance, m_random) ? DungeonModifierType.NONE : LangUtil.GetRandomValueFromList(ConfigDungeonModifiers.AllVortexModifiers, m_random);
            LadderProgress.Raise(records.HighestNodeCompletedWithVortex, vortex, number);
        }
        if (HasLuck()) records.RaiseRarity(season, LangUtil.GetRandomValueFromEnum<ItemRarity>(m_random), number);
        if (HasLuck()) LadderProgress.Raise(records.HighestNodeCompletedWithOnlySkillElement, LangUtil.GetRandomValueFromEnum<ElementType>(m_random), number);
        if (HasLuck()) records.RaiseWithoutSkills(season, number);
        if (HasLuck()) LadderProgress.Raise(records.HighestNodeCompletedChampionBadlands, season, number);
    }

    bool HasLuck() => EventNodeCheats.HasLuck(m_random);
}

/// <summary>Wins the next places of the week.</summary>
[UnionKey(16)]
[MessagePackObject]
public class CmdCheatCompleteTournamentNodes : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }

    protected override object InternalMutate()
    {
        // The pattern also stops when there is no current tournament, before anything is changed.
        if (Player.Tournaments is not { CurrentTournamentInstance: { } tournament } tournaments) return null;

        // Kept in a local because the loop adds to the same list; read again in the condition, the
        // bound would move along with the number. With 12 as the highest and a NodeCount of 3, the
        // loop wins 13, 14 and 15.
        var highest = tournament.GetHighestCompletedNodeNumber();
        for (var number = highest + 1; number <= highest + NodeCount; number++)
        {
            if (EventNodeCheats.HasLuck(m_random))
                LadderProgress.Raise(tournaments.HighestNodeCompletedWithOnlyItemItemRarity, LangUtil.GetRandomValueFromEnum<ItemRarity>(m_random), number);
            tournaments.NumNodeCompletions++;
            tournament.CompletedNodeNumbers.Add(number);
        }
        // Where the server's state is at hand and has a tournament, it gets the hero's present
        // data and power and the tournament's number and id, to match the wins above.
        if (m_cc.PlayerState.ServerControlledState?.Tournament is { } shown)
        {
            (shown.InspectDataAtHighestCompletedNode, shown.PlayerPower) = (new(Player, null, Dc), Hero.GetPower(-1));
            (shown.TournamentNumber, shown.TournamentId) = (tournament.BucketMetadata.TournamentNumber, tournament.BucketMetadata.Id);
        }
        tournament.RefreshNodeCache();
        Announce(static () => Binder.EventBus.TournamentMilestoneRewardClaimed(0));
        return null;
    }
}

/// <summary>Wins the next places of the guilds' ladder.</summary>
[UnionKey(27)]
[MessagePackObject]
public class CmdCheatCompleteStrongholdNodes : SyncedCheatCommand
{
    [Key(6)] public int NodeCount { get; set; }

    protected override object InternalMutate()
    {
        if (Player.Strongholds is not { CurrentStronghold: { } stronghold } strongholds) return null;

        var highest = stronghold.GetHighestCompletedNodeNumber();
        // Goes on after the highest node, so gaps below it stay open. A NodeCount of zero or less
        // wins nothing, yet the refresh and the announcements still follow.
        for (var number = highest + 1; number <= highest + NodeCount; number++)
        {
            strongholds.NumNodeCompletions++;
            stronghold.CompletedNodeNumbers.Add(number);
        }
        stronghold.RefreshNodeCache();
        Announce(LteSystem.ForgetBoards);
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        return null;
    }
}

/// <summary>Wins all of the day's conquest.</summary>
[UnionKey(22)]
[MessagePackObject]
public class CmdCheatCompleteConquest : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        var conquests = Player.Conquests;
        var isNew = 0;
        // Without a current conquest the loop is empty, and just the announcement is left.
        foreach (var node in conquests.CurrentConquest?.Nodes ?? [])
        {
            // Must be read before the next line sets the count to 1. If 2 of 5 nodes were done
            // before, the week gains 3, while the player's total below rises by 5.
            if (node.CompletionCount == 0) isNew++;
            (node.Inspected, node.Locked, node.CompletionCount) = (true, false, 1);
            foreach (var floor in node.FloorInstances) (floor.Completed, floor.BossChallenged) = (true, true);
            conquests.NumNodeCompletions++;
        }
        // The week changes just for nodes completed for the first time, so running the command
        // again on the same conquest leaves it alone.
        if (isNew > 0 && conquests.CurrentConquestWeekly is { } week)
        {
            week.PendingNodeCompletionVisualization = true;
            week.NumUniqueNodeCompletions += isNew;
        }
        Announce(() => Binder.EventBus.ConquestRefreshed());
        return null;
    }
}

/// <summary>Reaches the last milestone of the week.</summary>
[UnionKey(34)]
[MessagePackObject]
public class CmdCheatCompleteConquestWeekly : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        // Takes the requirement of the last entry, so the rewards must be sorted upwards. An empty
        // list does not match. The count is lifted but not lowered: with a last requirement of 40,
        // 25 becomes 40 and 45 stays.
        if (Player.Conquests.CurrentConquestWeekly is { } week && Dc.Conquest.WeeklyMilestoneRewards is [.., { Requirement: var last }] && week.NumUniqueNodeCompletions < last)
            (week.NumUniqueNodeCompletions, week.PendingNodeCompletionVisualization) = (last, true);
        Announce(() => Binder.EventBus.ConquestRefreshed());
        return null;
    }
}

/// <summary>
/// Keeps the odds for random records in one place for the badlands and tournament commands.
/// </summary>
static class EventNodeCheats
{
    const int Chance = 33;

    public static bool HasLuck(IRandom random) => MathUtil.Proc0100(Chance, random);
}
