using MessagePack;

namespace GameLogic;

/// <summary>How far the player has come on one floor of a place.</summary>
[MessagePackObject]
public class DungeonFloorInstance
{
    [Key(0)] public bool Completed { get; set; }
    [Key(1)] public bool BossChallenged { get; set; }
    [Key(2)] public int NumWildBossesChallenged { get; set; }

    public DungeonNode Node { get; private set; }
    public int Floor { get; private set; }

    public void Inject(DungeonNode node)
    {
        Node = node;
        Floor = node.FloorInstances.IndexOf(this) + 1;
    }

    public bool IsLastFloor() => Node.IsLastFloor(Floor);
}
