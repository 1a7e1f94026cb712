using MessagePack;

namespace GameLogic;

public abstract class BasePlayerCommand : UnionBase
{
    [Key(0)] public long Timestamp { get; set; }
    [Key(1)] public int SequenceNumber { get; set; }
    [Key(2)] public byte DynamicConfigId { get; set; }
    [Key(3)] public string PlayerHashBefore { get; set; }
    [Key(4)] public byte[] PlayerStateBefore { get; set; }
    [Key(5)] public byte RealtimeConfigId { get; set; }
}
