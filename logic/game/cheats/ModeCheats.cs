/*
 * Changes the state of the rumble, bounty, carnival and tournament modes. Bounties and carnival
 * tasks are fulfilled by moving the value they started from, not the statistic that they measure.
 * The opponent, victory and fame commands need a current rumble and leave the data alone without
 * one. Where an event is raised, this comes after the data has changed, so that listeners read the
 * new values.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Gives the player somebody to fight in the arena, with items of a fixed power if one is named.</summary>
[UnionKey(29)]
[MessagePackObject]
public class CmdCheatChangeRumbleOpponent : SyncedCheatCommand
{
    [Key(6)] public RumbleOpponentData OpponentData { get; set; }
    [Key(7)] public int FixPower { get; set; }

    protected override bool ReplacesServer => true;

    protected override object InternalMutate()
    {
        if (Player.Rumbles.CurrentRumble is not { } rumble) return null;

        // Zero or less leaves the items as they came. A null anywhere on the way to the slots
        // gives an empty list, so incomplete opponent data is passed over.
        if (FixPower > 0)
            foreach (var slot in OpponentData?.PlayerData?.CharacterInstance?.ItemInventory?.ItemSlots ?? [])
                if (slot.ItemInstance != null) slot.ItemInstance.Power = FixPower;
        // Null is allowed and takes the current opponent away.
        rumble.CurrentOpponent = OpponentData;
        OpponentData?.Inject(Sc, Dc);
        Announce(() => LteSystem.Remember(OpponentData));
        return null;
    }
}

[UnionKey(10)]
[MessagePackObject]
public class CmdCheatFulfillBountyRequirements : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        // Progress is the reference value now less the one at the start. With 120 now and a
        // requirement of 50 the start becomes 70, so 50 count as done; with 10 now it becomes -40.
        foreach (var bounty in Player.Bounties.Instances)
            bounty.StartReferenceValue = bounty.Template.GetReferenceValue(Player, null) - bounty.Template.Requirement;
        Announce(Binder.EventBus.BountiesRefreshed);
        return null;
    }
}

[UnionKey(33)]
[MessagePackObject]
public class CmdCheatFulfillCarnivalTaskRequirements : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        // Same reckoning as for bounties, but the requirement is the task's own and not its
        // template's.
        foreach (var task in Player.Carnivals?.CurrentCarnival?.Tasks ?? [])
            task.StartReferenceValue = task.Template.GetReferenceValue(Sc, Player, null) - task.Requirement;
        return null;
    }
}

[UnionKey(31)]
[MessagePackObject]
public class CmdCheatGainRumbleVictories : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }

    protected override object InternalMutate()
    {
        if (Player.Rumbles is { CurrentRumble: { } rumble } rumbles)
        {
            // A victory is a match as well, so an amount of 3 raises all four counters by 3 and
            // matches don't fall behind victories.
            rumbles.TotalVictoryCount += Amount;
            rumbles.TotalMatchCount += Amount;
            rumble.VictoryCount += Amount;
            rumble.MatchCount += Amount;
        }
        // Stands outside the condition, so the event is raised even when there is no current
        // rumble.
        Binder.EventBus.RumbleMilestoneRewardClaimed(0);
        return null;
    }
}

[UnionKey(18)]
[MessagePackObject]
public class CmdCheatGainTournamentCompletions : SyncedCheatCommand
{
    [Key(6)] public int Rank { get; set; }
    [Key(7)] public int Amount { get; set; }

    protected override object InternalMutate()
    {
        // Every entry gets its own random highest node, while rank and tournament number are the
        // same for all. An amount of zero or less adds none.
        for (var i = 0; i < Amount; i++)
            Player.Tournaments.TournamentFinishData.Add(new() { HighestNode = m_random.Range(1, ConfigTournament.GetMaxNodeNumber() + 1), TournamentNumber = 1, Rank = Rank });
        return null;
    }
}

[UnionKey(14)]
[MessagePackObject]
public class CmdCheatRefreshBounties : SyncedCheatCommand
{
    protected override object InternalMutate()
    {
        var board = Player.Bounties;
        // The old bounties must go first, or their slots would still be taken and the loop below
        // would have nothing to fill.
        board.Instances.Clear();
        foreach (var category in Dc.Bounties.ActiveBountyCategories)
        {
            while (board.HasEmptySlots(category)) board.Instances.Add(CmdRefreshBounties.RollNewBountyInstance(category, Player, Sc, Dc, m_random));
            // Overwrites the category's refresh time once its slots are full.
            board.CategoryRefreshTimestamps[category] = 0;
        }
        Announce(Binder.EventBus.BountiesRefreshed);
        return null;
    }
}

[UnionKey(30)]
[MessagePackObject]
public class CmdCheatSetRumbleFame : SyncedCheatCommand
{
    [Key(6)] public int TargetFame { get; set; }

    protected override object InternalMutate()
    {
        if (Player.Rumbles is { CurrentRumble: { } rumble } rumbles)
        {
            rumble.Fame = TargetFame;
            // The record may rise but not fall: with a highest fame of 900, a target of 500 sets
            // the current fame to 500 and leaves 900.
            rumbles.HighestFame = Math.Max(rumbles.HighestFame, TargetFame);
        }
        Binder.EventBus.RumbleMilestoneRewardClaimed(0);
        return null;
    }
}
