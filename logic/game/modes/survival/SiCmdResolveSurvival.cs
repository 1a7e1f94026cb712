/*
 * Closes the current survival event on the player: it grants the ranking rewards, files the result
 * in the server-controlled state, clears the event and announces the change.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Ends the hunt with the final standing.</summary>
[UnionKey(32)]
[MessagePackObject]
public class SiCmdResolveSurvival : ServerInitiatedPlayerCommand
{
    [Key(8)] public int FinalStanding { get; set; }
    [Key(9)] public List<RewardBlueprint> Rewards { get; set; }
    [Key(10)] public int SurvivalNumber { get; set; }

    protected override object InternalMutate()
    {
        GrantRanking(Rewards, RewardSourceType.BossSurvivalLeaderboard);
        // A command for event 12 closes 12 or an older 11, but leaves a newer 13 running. The
        // rewards above are granted in either case.
        if (Player.Survivals.CurrentSurvival is { } survival && SurvivalNumber >= survival.SurvivalNumber)
        {
            var results = m_cc.PlayerState.ServerControlledState?.Survival;
            results?.SurvivalFinishData.Add(new()
            {
                Rank = FinalStanding,
                WavesCompleted = results.TotalScore?.HighestWave ?? 0,
                SurvivalNumber = survival.SurvivalNumber,
                TotalDamageString = StringHelpers.MinimizeBigValue(Math.Truncate(results.TotalScore?.HighestDamage ?? 0)),
            });
            // Cleared last, since the record above still reads the number from it.
            Player.Survivals.CurrentSurvival = null;
        }
        Announce(() => Binder.EventBus.SurvivalRefreshed());
        return null;
    }
}
