/*
 * Books a won node: it counts the completion, enters it in the stronghold's records together with
 * the nodes now open, and on a new best renews the data shown for the player.
 */
namespace GameLogic;

partial class StrongholdDungeonNode
{
    public override void Complete(IDungeonExit exit)
    {
        var stronghold = StrongholdInstance;
        exit.Player.Strongholds.NumNodeCompletions++;
        var lastOpen = NodeLadder<StrongholdDungeonNode>.FindHighestAccessible(NodeNumber, stronghold.GetMaxNodeNumber(), exit.Dc.Stronghold.IsNodeMandatory);
        // After node 4, with 7 the highest open, this yields 5, 6 and 7. Max keeps the count from
        // going negative, on which Range would throw.
        var next = Enumerable.Range(NodeNumber + 1, Math.Max(lastOpen - NodeNumber, 0)).Select(stronghold.GetNode);
        var isBest = LadderProgress.Climb(exit, stronghold.CompletedNodeNumbers, stronghold.BestTimePerNode, next);
        stronghold.LastNodePowerUsed = exit.Player.Characters.ActiveCharacter.GetPower(-1);
        if (!isBest || exit.PlayerState.ServerControlledState?.Stronghold is not { } shown) return;

        (shown.InspectDataAtHighestCompletedNode, shown.StrongholdNumber, shown.PlayerPower) = (LadderProgress.Portray(exit), stronghold.StrongholdNumber, stronghold.LastNodePowerUsed);
    }
}
