using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class Strongholds : ITimedMode, INodeHolder
{
    [Key(0)] public bool Unlocked { get; set; }
    [Key(1)] public StrongholdInstance? CurrentStronghold { get; set; }
    [Key(2)] public List<StrongholdFinish> StrongholdFinishData { get; set; } = [];
    [Key(3)] public int NumNodeCompletions { get; set; }

    public bool TryGetLastFinish(out StrongholdFinish finish) => (finish = StrongholdFinishData.LastOrDefault()) != null;

    /// <summary>The highest of the last ones; of equals the first.</summary>
    public bool TryGetBestFinish(out StrongholdFinish finish, int sampleSize) =>
        (finish = StrongholdFinishData.TakeLast(sampleSize).MaxBy(known => known.HighestNode)) != null;

    bool INodeHolder.Owns(string nodeId) => Udi.IsStrongholdNodeId(nodeId);
    DungeonNode INodeHolder.GetNode(string nodeId) => CurrentStronghold?.GetNode(nodeId);
    public void Inject(StaticConfiguration sc, DynamicConfiguration dc) => CurrentStronghold?.Inject(sc, dc);
}
