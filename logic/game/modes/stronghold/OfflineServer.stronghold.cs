/*
 * Plays the server's part for strongholds when none is there. StartStronghold makes the command
 * that opens a week-long stronghold, RankStronghold builds a leaderboard around the player, and
 * ResolveStronghold turns his completed nodes into a standing and rewards.
 */
namespace GameLogic;

partial class OfflineServer
{
    public static SiCmdStartStronghold StartStronghold(long now)
    {
        // The next occurrence of the starting hour, less one day, is the latest one. Were the hour
        // 0, Tuesday 15:00 would lead to Wednesday 00:00 and back to Tuesday 00:00.
        var midnight = TimeUtil.NextMatchAsEpoch(TimeUtil.FromEpochToUtcDateTime(now), ConfigStronghold.StrongholdEpoch.Hour, 0, 0) - DaySeconds;
        // Looked up by the start, not by now, so the modifier fits the stronghold's first day.
        var towers = App.Binder.GlobalDynamicConfiguration.Stronghold.GetDungeonModifierType(midnight);
        var number = ConfigStronghold.GetStrongholdNumber(TimeUtil.FromEpochToUtcDateTime(now));
        return new SiCmdStartStronghold
        {
            StrongholdInstanceTemplateV2 = StrongholdInstanceTemplateV2.Generate(number, new()
            {
                StartTimeEpoch = midnight, DurationSeconds = WeekSeconds, DungeonModifier = towers, StrongholdNumber = number,
            }),
        };
    }

    /// <summary>All who defend a stronghold, by the farthest place that they have won. Between them the companions stand all along the way.</summary>
    public static List<LeaderboardEntry> RankStronghold(Player player, StrongholdInstance stronghold)
    {
        const int Size = ConfigLeaderboards.STRONGHOLD_GVG_NUMBER_OF_RESULTS;
        // Whole-number division: 200 nodes over 50 places would make a step of 4.
        var (own, step) = (LeaderboardEntry.Of(player, stronghold.GetHighestCompletedNodeNumber(), stronghold.LastNodePowerUsed), stronghold.GetMaxNodeNumber() / Size);
        return PlaceAmongOthers(own with { Score2 = own.Score }, Size, (other, place) =>
        {
            // Size - place shrinks down the list, so later places are given nearer nodes.
            var farthest = ScoreOf(other, Size - place, step);
            return other with { Score = farthest, Score2 = farthest };
        });
    }

    /// <summary>The milestones pay when all is over.</summary>
    public static SiCmdResolveStronghold ResolveStronghold(Player player)
    {
        // Needs a current stronghold; the lines below read it unchecked.
        var stronghold = player.Strongholds.CurrentStronghold;
        var result = new SiCmdResolveStronghold { StrongholdNumber = stronghold.StrongholdNumber, Result = StrongholdResolveResult.NoScore };
        var won = stronghold.CompletedNodeNumbers.Count;
        // With no node completed the result stays NoScore, without standing or rewards.
        if (won < 1) return result;

        // Milestones go by how many nodes are completed, the ranking by the farthest one. With 12
        // completed, milestones at 5 and 10 are reached and one at 20 is not.
        var reached = Binder.GameState.ClientsideGuildState.GetStrongholdMilestones().FindAll(milestone => milestone.Requirement <= won);
        result.Result = StrongholdResolveResult.Success;
        result.FinalStanding = FindPlace(player, RankStronghold(player, stronghold));
        // Copies are summed, so the blueprints in the guild's state are not the ones handed on.
        result.Rewards = RewardBlueprintFixedResource.SumUp(reached.Select(milestone => MsgPackUtils.DeepCopy(milestone.RewardBlueprint)));
        result.GuildTrackingData = new() { NodesCompletedGuild = won, HighestMilestoneReachedGuild = reached.Count };
        return result;
    }
}
