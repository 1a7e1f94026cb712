using MessagePack;

namespace GameLogic;

public abstract class LteInstanceTemplate : UnionBase
{
    [Key(0)] public int EventNumber { get; set; }
    [Key(1)] public long StartTimeEpoch { get; set; }
    [Key(2)] public long EndTimeEpoch { get; set; }
}
