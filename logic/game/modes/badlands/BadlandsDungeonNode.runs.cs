/*
 * Books the outcome of a run on a Badlands node into the season and the player's records. EndRun
 * handles knockdowns, while Complete counts the win, updates records, climbs the ladder and then
 * looks at milestones.
 */
namespace GameLogic;

partial class BadlandsDungeonNode
{
    public override void EndRun(IDungeonExit exit)
    {
        base.EndRun(exit);
        LadderProgress.CountKnockdown(exit, BadlandsInstance.GetHighestCompletedNodeNumber(), BadlandsInstance.KnockdownsPerNode);
    }

    public override void Complete(IDungeonExit exit)
    {
        var (badlands, season) = (exit.Player.Badlands, BadlandsInstance);
        badlands.NumNodeCompletions++;
        badlands.ChampionNumNodeCompletions++;
        badlands.UpdateRecords(exit);

        // A node that is a multiple of the interval passes on a whole block. With an interval of
        // 5, node 10 hands over 11 to 15, while node 11 hands over only 12.
        var ahead = NodeNumber % ConfigBadlands.NodeAutoUnlockInterval == 0 ? ConfigBadlands.NodeAutoUnlockInterval : 1;
        var isBest = LadderProgress.Climb(exit, season.CompletedNodeNumbers, season.BestTimePerNode, season.GetNodes(NodeNumber + 1, ahead));
        season.LastNodePowerUsed = exit.Player.Characters.ActiveCharacter.GetPower(-1);
        LadderProgress.ReachMilestones(
            NodeNumber, season.GetHighestCompletedNodeNumber(), exit.Dc.Badlands.GetMilestoneRewards(), badlands.ClaimedMilestoneRewards, badlands.MilestoneRewardPendingUnlockCeremony);
        if (!isBest || exit.PlayerState.ServerControlledState?.Badlands is not { } shown) return;

        (shown.InspectDataAtHighestCompletedNode, shown.BadlandsNumber, shown.PlayerPower) = (LadderProgress.Portray(exit), season.BadlandsNumber, season.LastNodePowerUsed);
    }
}
