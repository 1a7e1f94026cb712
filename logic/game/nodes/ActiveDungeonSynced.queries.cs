using MessagePack;

namespace GameLogic;

/// <summary>What the run's record knows without being saved.</summary>
partial class ActiveDungeonSynced
{
    /// <summary>The place and the floor that the run's id names.</summary>
    [IgnoreMember] public DungeonNode Node { get; set; }
    [IgnoreMember] public int Floor { get; set; } = 1;
    [IgnoreMember] public HashSet<DungeonModifierType> EnabledDungeonModifiers { get; } = [];

    /// <summary>Points that only the client counts.</summary>
    [IgnoreMember] public int UnsynchronizedDungeonPoints { get; set; }

    public int GetDungeonPoints() => FullySynchronizedLoot ? DungeonPoints : UnsynchronizedDungeonPoints;
    public int GetDungeonPointRequirement(int floor) => Node.GetDungeonPointRequirement(floor);
    public bool HasDungeonModifierEnabled(DungeonModifierType modifier) => EnabledDungeonModifiers.Contains(modifier);
}
