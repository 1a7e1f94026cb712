/*
 * Books the end of a run in the tournament's and the player's records. EndRun passes the run on
 * for counting knockdowns. Complete updates the records, opens nodes and milestones, publishes a
 * best result and pays out chips last.
 */
namespace GameLogic;

partial class TournamentDungeonNode
{
    public override void EndRun(IDungeonExit exit)
    {
        base.EndRun(exit);
        LadderProgress.CountKnockdown(exit, TournamentInstance.GetHighestCompletedNodeNumber(), TournamentInstance.KnockdownsPerNode);
    }

    public override void Complete(IDungeonExit exit)
    {
        var (tournaments, tournament) = (exit.Player.Tournaments, TournamentInstance);
        tournaments.NumNodeCompletions++;
        if (exit.Player.Characters.ActiveCharacter.ItemInventory.TryGetSingleEquippedRarity(requireMint: false) is { } rarity)
            LadderProgress.Raise(tournaments.HighestNodeCompletedWithOnlyItemItemRarity, rarity, NodeNumber);

        // With an interval of 5, finishing node 10 offers nodes 11 to 15, while finishing node 9
        // offers only node 10.
        var ahead = NodeNumber % ConfigTournament.NodeAutoUnlockInterval == 0 ? ConfigTournament.NodeAutoUnlockInterval : 1;
        var isBest = LadderProgress.Climb(exit, tournament.CompletedNodeNumbers, tournament.BestTimePerNode, tournament.GetNodes(NodeNumber + 1, ahead));
        // Stays after Climb, because the highest completed number is read from the set that Climb
        // was given.
        LadderProgress.ReachMilestones(
            NodeNumber, tournament.GetHighestCompletedNodeNumber(), exit.Dc.Tournament.MilestoneRewards, tournament.ClaimedMilestoneRewards, tournament.MilestoneRewardPendingUnlockCeremony);
        if (isBest && exit.PlayerState.ServerControlledState?.Tournament is { } shown)
        {
            (shown.InspectDataAtHighestCompletedNode, shown.PlayerPower) = (LadderProgress.Portray(exit), exit.Player.Characters.ActiveCharacter.GetPower(-1));
            (shown.TournamentNumber, shown.TournamentId) = (TournamentNumber, tournament.BucketMetadata.Id);
        }
        // Has to be set before the next line, which converts it into chips.
        exit.Run.CompletedDungeonScore = exit.Run.GetDungeonScore();
        exit.Gain(ResourceType.TournamentChip, exit.Dc.Loot.ConvertDungeonScoreToTournamentChips(exit.Run.CompletedDungeonScore), RewardSourceType.Tournament);
    }
}
