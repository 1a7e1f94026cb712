/*
 * Keeps a player's tournament progress and connects it to the timed modes and to node lookup. At
 * most one instance is current: OpenEvent may start a join, EndEvent hands the end to the event
 * system, and node lookups go through it. Finished tournaments are counted from
 * TournamentFinishData.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Tournaments : ITimedMode, INodeHolder
{
    [Key(0)] public bool Unlocked { get; set; }
    [Key(1)] public TournamentInstance? CurrentTournamentInstance { get; set; }
    [Key(2)] public List<TournamentFinish> TournamentFinishData { get; set; } = [];
    [Key(3)] public long NumNodeCompletions { get; set; }
    [Key(4)] public Dictionary<ItemRarity, int> HighestNodeCompletedWithOnlyItemItemRarity { get; set; } = [];

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Tournament(state, dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.TournamentUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockTournament();
    int ITimedMode.UnlockStep => 1;

    /// <summary>Whoever sees how a tournament ends also joins it himself.</summary>
    void ITimedMode.OpenEvent(LteSystem events)
    {
        // JoinTournament is asked last, so it is not called online, after this ending was shown,
        // or while an instance exists. A null join runs no command.
        if (ServerSelection.OfflineSelected && !events.ShownEndings.Contains(typeof(SiCmdResolveTournament)) && CurrentTournamentInstance == null
            && OfflineServer.JoinTournament(Binder.GameState.Player, LteSystem.Now) is { } join) Binder.PlayerCommandProcessor.Execute(join);
    }

    /// <summary>
    /// Without an instance the end state passed on is null, neither true nor false.
    /// </summary>
    void ITimedMode.EndEvent(LteSystem events, Player player) =>
        events.End(player, this, CurrentTournamentInstance?.BucketMetadata?.HasEnded(LteSystem.Now), OfflineServer.ResolveTournament);

    /// <summary>
    /// Empty without an instance; otherwise built from the highest completed node and the
    /// milestones already claimed.
    /// </summary>
    public IEnumerable<ClaimMilestoneCommand> ClaimsLeft => CurrentTournamentInstance is { } tournament
        ? ClaimMilestoneCommand.ForRest<CmdClaimTournamentMilestoneReward>(tournament.DynamicConfiguration.Tournament.MilestoneRewards, tournament.GetHighestCompletedNodeNumber(), tournament.ClaimedMilestoneRewards) : [];

    bool INodeHolder.Owns(string nodeId) => Udi.IsTournamentNodeUdi(nodeId);
    /// <summary>
    /// Null without a current instance, even for an id that Owns accepts.
    /// </summary>
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentTournamentInstance?.GetNode(nodeId);
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentTournamentInstance?.Inject(sc, dc);

    /// <summary>For the last hours the server decides who still finds a place.</summary>
    public static bool IsTournamentJoinable(PlayerState? state, long now)
    {
        var date = TimeUtil.FromEpochToUtcDateTime(now);
        // In the grace period a null state is refused, but a state without server stats may join,
        // because only an explicit true marks the tournament as unjoinable.
        return ConfigTournament.GetTournamentState(date) switch
        {
            TournamentState.Joinable => true,
            TournamentState.OngoingGracePeriod => state != null && state.ServerControlledState?.ServerStats?.IsTournamentUnjoinable(ConfigTournament.CurrentTournamentNumber(date)) != true,
            _ => false,
        };
    }

    /// <summary>Whoever plays in one has it until its end has been told.</summary>
    public bool IsTournamentRunning(long now) => CurrentTournamentInstance != null || ConfigTournament.GetTournamentState(TimeUtil.FromEpochToUtcDateTime(now)) != TournamentState.Ended;

    public int CountCompletions(int minNodeNumber) => TournamentFinishData.Count(finish => finish.HighestNode >= minNodeNumber);
    /// <summary>
    /// A smaller rank is better: ranks 1, 4 and 12 with a threshold of 10 count as 2.
    /// </summary>
    public int CountTopLeaderboardRankings(int rankThreshold) => TournamentFinishData.Count(finish => finish.Rank <= rankThreshold);
}
