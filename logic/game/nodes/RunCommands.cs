/*
 * Changes the player's record for three events: giving up a run, buying a revive and refreshing
 * the event places. Validate states what must hold before InternalMutate runs, since the latter
 * uses the active run without checking it again. EventDungeonSystem sends the refresh at
 * intervals, and its announcement tells listeners when the list has been gone through.
 */
using MessagePack;

namespace GameLogic;

/// <summary>The player gives the run up. It ends when he leaves.</summary>
[UnionKey(112)]
[MessagePackObject]
public class CmdForfeitDungeon : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Cannot exit without Player.ActiveDungeonSynced object");
    }

    protected override object InternalMutate()
    {
        // Only marks the run; nothing is closed or paid out here.
        Player.ActiveDungeonSynced.PlayerForfeited = true;
        return null;
    }
}

/// <summary>Pays for another life in this run. It grows dearer each time.</summary>
[UnionKey(42)]
[MessagePackObject]
public class CmdPurchaseRevive : ClientInitiatedPlayerCommand
{
    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Trying to revive out of dungeon");
        ValidatePlayerHasEnoughResources(ResourceType.Gem, Player.ActiveDungeonSynced.GetCurrentRevivePrice(Dc));
    }

    protected override object InternalMutate()
    {
        var run = Player.ActiveDungeonSynced;
        // Read before NumRevivesUsed rises, so the player pays the price that Validate checked and
        // not the next, dearer one.
        var price = run.GetCurrentRevivePrice(Dc);
        // The amount is passed as a negative number.
        LoseResources(ResourceType.Gem, -price);
        run.NumRevivesUsed++;
        Track(() => TrackingEvent.CreatePurchaseEvent("revive", new(ResourceType.Gem, price), ("udi", run.Udi), ("revive_count", $"{run.NumRevivesUsed}")));
        if (run.Node is SurvivalDungeonNode) Track(() => TrackingEvent.CreateBossSurvivalPayRevive(Player.Survivals.CurrentSurvival?.SurvivalNumber ?? 0, run.NumRevivesUsed, run.Udi));
        return null;
    }
}

partial class EventBus
{
    public partial void EventDungeonsRefreshed();
}

/// <summary>Takes event places whose hours are over off the map, and puts new ones on it.</summary>
[UnionKey(18)]
[MessagePackObject]
public class CmdRefreshEventDungeons : ClientInitiatedPlayerCommand
{
    protected override object InternalMutate()
    {
        var open = Player.EventDungeons;
        // Ended nodes go first, even if the feature is still locked. This also frees their
        // templates, so an event whose next window is already open can return in the same call.
        open.Nodes.RemoveAll(node => node.IsEnded(Timestamp));
        if (!Player.CampaignV2.HasCompletedNode(Dc.EventDungeons.FeatureUnlockedAfterCampaignNode)) return null;

        var now = TimeUtil.FromEpochToUtcDateTime(Timestamp);
        foreach (var template in Dc.EventDungeons.EnabledNodes)
            if (!open.HasNode(template) && template.GetFirstMatchingTimeWindow(now) is { } window) open.Nodes.Add(Create(template, window, now));
        // Announced even if no node came or went, but not when the feature is locked.
        Announce(() => Binder.EventBus.EventDungeonsRefreshed());
        return null;
    }

    /// <summary>
    /// The end is counted from the start of the window, not from now: a window of 2 hours that
    /// began at 10000 ends at 10000 + 7200 = 17200, however late the node is created. A negative
    /// number of floors gives none.
    /// </summary>
    EventDungeonNode Create(EventNodeTemplate template, TimeWindow window, DateTime now)
    {
        var node = new EventDungeonNode
        {
            NodeId = template.NodeId,
            Closed = true,
            EndingTimestamp = TimeUtil.ToEpoch(window.GetTimeWindowStart(now)) + window.DurationHours * 3600,
            FloorInstances = [.. Enumerable.Range(0, Math.Max(template.NumFloors, 0)).Select(_ => new DungeonFloorInstance())],
        };
        // Must come before the shared initialization, because without its template the node
        // reports the Default type.
        node.Inject(Sc, Dc, "v1");
        node.DungeonNodeSharedPostInitialize();
        return node;
    }
}
