/*
 * Holds a player's side of the stronghold mode: whether it is unlocked, the current instance and
 * the finishes so far. As a timed mode it opens and ends the event, and as a node holder it finds
 * nodes by id. Both go through CurrentStronghold, which may be null.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Strongholds : ITimedMode, INodeHolder
{
    [Key(0)] public bool Unlocked { get; set; }
    [Key(1)] public StrongholdInstance? CurrentStronghold { get; set; }
    /// <summary>
    /// The newest belongs at the end, as both lookups below count from there.
    /// </summary>
    [Key(2)] public List<StrongholdFinish> StrongholdFinishData { get; set; } = [];
    [Key(3)] public int NumNodeCompletions { get; set; }

    FeatureState ITimedMode.GetState(PlayerState state, DynamicConfiguration dc) => ClientFeatureState.Stronghold(dc);
    string ITimedMode.GetUnlockPlace(ConfigUnlockUdiDynamic places) => places.StrongholdUnlockUdi;
    UnlockModeCommand ITimedMode.CreateUnlocking() => new CmdUnlockStronghold();
    void ITimedMode.OpenEvent(LteSystem events) => LteSystem.Open(CurrentStronghold, OfflineServer.StartStronghold);
    void ITimedMode.EndEvent(LteSystem events, Player player) => events.End(player, this, CurrentStronghold?.HasEnded(LteSystem.Now), OfflineServer.ResolveStronghold);

    /// <summary>
    /// Without a stronghold the comparison is null != false, which is true, so a missing one calls
    /// for a refresh just as an ended one does.
    /// </summary>
    public bool ShouldRefreshCurrentStronghold(long now) => CurrentStronghold?.HasEnded(now) != false;

    /// <summary>
    /// With no finishes it returns false and leaves finish null.
    /// </summary>
    public bool TryGetLastFinish(out StrongholdFinish finish) => (finish = StrongholdFinishData.LastOrDefault()) != null;

    /// <summary>The highest of the last ones; of equals the first.</summary>
    public bool TryGetBestFinish(out StrongholdFinish finish, int sampleSize) =>
        (finish = StrongholdFinishData.TakeLast(sampleSize).MaxBy(known => known.HighestNode)) != null;

    bool INodeHolder.Owns(string nodeId) => Udi.IsStrongholdNodeId(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentStronghold?.GetNode(nodeId);
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentStronghold?.Inject(sc, dc);
}
