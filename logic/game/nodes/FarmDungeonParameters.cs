using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class FarmDungeonParameters
{
    [Key(0)] public ResourceType ResourceType { get; set; }
    [Key(1)] public long ResourcePoolMax { get; set; }
    [Key(2)] public long ResourcePoolCurrent { get; set; }
    [Key(3)] public long ResourcesCollected { get; set; }
    [Key(4)] public long BonusResourcesCollected { get; set; }
}
