using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class CollectLtes : ITimedMode
{
    [Key(0)] public CollectLteInstance? CurrentCollectLte { get; set; }
    [Key(1)] public bool Unlocked { get; set; }
    [Key(2)] public List<long> VisitTimestamps { get; set; }
}
