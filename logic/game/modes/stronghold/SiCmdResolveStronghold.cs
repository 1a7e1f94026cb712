/*
 * Closes the stronghold, keeps a record of a successful finish and grants the ranking rewards. The
 * record matters later: SiCmdStartStronghold reads it to decide where the player begins next time.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Ends the guilds' ladder with the guild's final rank.</summary>
[UnionKey(15)]
[MessagePackObject]
public class SiCmdResolveStronghold : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int StrongholdNumber { get; set; }
    [Key(11)] public StrongholdResolveResult Result { get; set; }
    [Key(12)] public StrongholdTrackingData GuildTrackingData { get; set; }

    protected override object InternalMutate()
    {
        var strongholds = Player.Strongholds;
        // An older result cannot close a newer stronghold: number 7 closes 6 or 7, not 8.
        if (strongholds.CurrentStronghold is { } stronghold && stronghold.StrongholdNumber <= StrongholdNumber)
        {
            // The local variable still holds the stronghold, so its farthest node can be read
            // below.
            strongholds.CurrentStronghold = null;
            if (Result == StrongholdResolveResult.Success)
                strongholds.StrongholdFinishData.Add(new() { HighestNode = stronghold.GetHighestCompletedNodeNumber(), Rank = FinalStanding, StrongholdNumber = StrongholdNumber });
        }
        // Outside the condition, so the rewards are granted even when no stronghold was closed.
        GrantRanking(Rewards, RewardSourceType.StrongholdLeaderboard, boostsLast: true);
        Announce(() => Binder.EventBus.StrongholdRefreshed());
        return null;
    }
}
