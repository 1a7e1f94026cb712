/*
 * Changes a player's campaign, active dungeon and clock directly, one command for one kind of
 * change. Where a command overrides Validate, it refuses what InternalMutate could not work with,
 * so InternalMutate uses those values without testing them again. The campaign command walks act
 * by act: InternalMutate finds the goal, CompleteRoad follows the primary nodes to it,
 * CompleteNode goes down the side branches, and CompleteFloors marks the floors for both. The two
 * node fields tie these steps together and must be set before the walk begins.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Plays the campaign up to a floor of a node. A side branch ends with the node that it leaves the road at.</summary>
[UnionKey(3)]
[MessagePackObject]
public class CmdCheatUnlockCampaignDungeons : SyncedCheatCommand
{
    /// <summary>
    /// m_target is the node whose floors UpToFloor limits, m_last the primary node at which the
    /// road stops. They are the same node when the id names a primary one.
    /// </summary>
    CampaignDungeonNode m_target, m_last;

    [Key(6)] public string UpToPrimaryCampaignNodeId { get; set; }
    [Key(7)] public int UpToFloor { get; set; }

    protected override void Validate()
    {
        if (Player.CampaignV2.GetNode(UpToPrimaryCampaignNodeId) == null) Refuse($"No campaign node found: {UpToPrimaryCampaignNodeId}");
    }

    protected override object InternalMutate()
    {
        m_target = Player.CampaignV2.GetNode(UpToPrimaryCampaignNodeId);
        // Climbs by the first parent until it meets a primary node, so a side node needs a primary
        // ancestor. For a side node S that hangs on P2, m_target is S and m_last is P2.
        var template = m_target.Template;
        while (!template.IsPrimaryNode) template = template.ParentNodes[0];
        m_last = Player.CampaignV2.GetNode(template.NodeId);

        // Acts must come in playing order, since those before the goal are completed whole and the
        // break leaves the later ones alone.
        foreach (var act in Player.CampaignV2.Acts.Where(act => !act.IsLost))
        {
            CmdUnlockCampaignAct.Mutate(act);
            if (CompleteRoad(act)) break;
        }
        // The filter is lazy, so an act is tested after the acts before it have been unlocked.
        foreach (var act in Player.CampaignV2.Acts.Where(act => act.CanBeUnlocked(Player))) CmdUnlockCampaignAct.Mutate(act);
        return null;
    }

    /// <summary>Answers whether the road ends in this act.</summary>
    bool CompleteRoad(CampaignActInstance act)
    {
        for (var node = act.GetStartingNode(); node != null; node = act.GetNextPrimaryNode(node))
        {
            (node.Inspected, node.Locked) = (true, false);
            // A node of the road counts as completed, and opens its side branches, once all its
            // floors are done. If the goal has 5 floors and UpToFloor is 2, it stays unlocked but
            // without a completion.
            if (CompleteFloors(node))
            {
                node.CompletionCount = 1;
                foreach (var child in node.Template.ChildNodes.Where(child => !child.IsPrimaryNode)) CompleteNode(act, act.GetNode(child));
            }
            // Tested after the node was played, so the last node is included. Running out of nodes
            // answers false and sends the caller to the next act.
            if (node == m_last) return true;
        }
        return false;
    }

    /// <summary>
    /// Calls itself for the children and ends at nodes that have none, so a branch must not lead
    /// back into itself.
    /// </summary>
    void CompleteNode(CampaignActInstance act, CampaignDungeonNode node)
    {
        (node.Locked, node.Inspected, node.CompletionCount) = (false, true, 1);
        CompleteFloors(node);
        foreach (var child in node.Template.ChildNodes) CompleteNode(act, act.GetNode(child));
    }

    /// <summary>Answers whether all of them are done.</summary>
    bool CompleteFloors(CampaignDungeonNode node)
    {
        // On a target with 5 floors, an UpToFloor of 9 counts as 5 and -1 as 0. Other nodes get
        // all their floors.
        var count = node == m_target ? Math.Clamp(UpToFloor, 0, node.GetFloorCount()) : node.GetFloorCount();
        foreach (var floor in node.FloorInstances.Take(count)) (floor.Completed, floor.BossChallenged) = (true, true);
        return count == node.GetFloorCount();
    }
}

[UnionKey(5)]
[MessagePackObject]
public class CmdCheatGainDungeonPoints : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }

    protected override object InternalMutate()
    {
        // Without an active dungeon this does nothing, while the encounter command below refuses.
        if (Player.ActiveDungeonSynced is not { } dungeon) return null;

        dungeon.DungeonPoints += Amount;
        dungeon.UnsynchronizedDungeonPoints += Amount;
        return null;
    }
}

[UnionKey(6)]
[MessagePackObject]
public class CmdCheatGainEncounterTriggerings : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }

    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Cannot gain dungeon points when ActiveDungeonSynced is not set");
    }

    protected override object InternalMutate()
    {
        Player.ActiveDungeonSynced.NumEncountersTriggered += Amount;
        return null;
    }
}

[UnionKey(35)]
[MessagePackObject]
public class CmdCheatAdReviveCharacter : SyncedCheatCommand
{
    protected override void Validate()
    {
        if (Player.ActiveDungeonSynced == null) Refuse("Trying to revive out of dungeon");
    }

    protected override object InternalMutate()
    {
        Player.ActiveDungeonSynced.NumRevivesUsed++;
        Announce(Binder.EventBus.AdReviveGranted);
        return null;
    }
}

/// <summary>Moves the clock, in seconds.</summary>
[UnionKey(4)]
[MessagePackObject]
public class CmdCheatIncrementTimeOffset : SyncedCheatCommand
{
    [Key(6)] public int Amount { get; set; }

    protected override object InternalMutate()
    {
        // Adds to the offset already there: 3600 given twice moves the clock by 7200 seconds, and
        // a negative amount moves it back.
        Player.CheatLocalTimeOffset += Amount;
        return null;
    }
}
