using MessagePack;

namespace GameLogic;

/// <summary>One place on a map that the player can enter, and how far he has come there.</summary>
public abstract partial class DungeonNode : UnionBase
{
    [Key(0)] public string NodeId { get; set; }
    [Key(1)] public List<DungeonFloorInstance> FloorInstances { get; set; } = [];
    [Key(2)] public List<DungeonModifierType> DungeonModifiers { get; set; } = [];
    [Key(3)] public long OnCooldownUntil { get; set; }
    [Key(4)] public bool Locked { get; set; }
    [Key(5)] public bool PendingUnlockCeremony { get; set; }
    [Key(6)] public bool Inspected { get; set; }
    [Key(7)] public bool Closed { get; set; }
    [Key(8)] public int AttemptCount { get; set; }
    [Key(9)] public int CompletionCount { get; set; }
    [Key(10)] public SurvivalDungeonParameters SurvivalDungeonParameters { get; set; }
    [Key(11)] public FarmDungeonParameters FarmDungeonParameters { get; set; }
    [Key(12)] public List<Guid> LastCompletionCompanionPlayerIds { get; set; } = [];
    [Key(14)] public HashSet<string> RiggedItemRewardsCollected { get; set; } = [];
    [Key(15)] public TowerSurvivalDungeonParameters TowerSurvivalDungeonParameters { get; set; }
    [Key(16)] public BossSurvivalDungeonParameters BossSurvivalDungeonParameters { get; set; }
    [Key(17)] public DungeonNodeStats DungeonNodeStats { get; set; }

    /// <summary>The digits at the end of the id.</summary>
    public int NodeNumber { get; private set; }
    public StaticConfiguration StaticConfiguration { get; private set; }
    public DynamicConfiguration DynamicConfiguration { get; private set; }

    /// <summary>The node was just unlocked, and the map has not shown it yet.</summary>
    public bool PendingUnlockCeremony_ { get; set; }

    [IgnoreMember] public bool IsCompleted => CompletionCount > 0;

    /// <summary>Runs whenever a player is loaded, and on each new node.</summary>
    public virtual void Inject(StaticConfiguration sc, DynamicConfiguration dc, string version)
    {
        var digits = NodeId.Length - NodeId.AsSpan().TrimEnd("0123456789").Length;
        NodeNumber = digits == 0 ? 0 : int.Parse(NodeId.AsSpan(NodeId.Length - digits));
        StaticConfiguration = sc;
        DynamicConfiguration = dc;
        foreach (var floor in FloorInstances) floor.Inject(this);
    }

    /// <summary>Gives a new node what its type needs. Runs once, when its floors are there.</summary>
    public void DungeonNodeSharedPostInitialize() => Kind.Furnish(this);

    public int GetFloorCount() => FloorInstances.Count;
    public DungeonFloorInstance? GetFloorInstance(int floor) => floor >= 1 && floor <= GetFloorCount() ? FloorInstances[floor - 1] : null;
    public bool IsLastFloor(int floor) => floor >= GetFloorCount();
    public bool AllFloorsCompleted() => FloorInstances.TrueForAll(floor => floor.Completed);
    public int GetHighestCompletedFloor() => FloorInstances.FindLastIndex(floor => floor.Completed) + 1;
    public int GetHighestAccessibleFloor() => Math.Min(GetHighestCompletedFloor() + 1, GetFloorCount());
    public bool IsFloorAccessible(int floor) => floor >= 1 && floor <= GetHighestAccessibleFloor();
    public bool IsFloorCompleted(int floor) => GetFloorInstance(floor)?.Completed == true;

    /// <summary>Its place among so many neighbours, from 1.</summary>
    public int GetLocalNodeNumberInBlock(int blockSize) => blockSize == 0 ? NodeNumber : (NodeNumber - 1) % blockSize + 1;
}
