using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CmdMiddleClass : CmdAbstractBaseClass, IAfterReading
{
    [Key(3)] public double Numeral { get; set; }
    [Key(4)] public WeekDay DayOfWeek { get; set; }

    /// <summary>What the base holds is written for others only.</summary>
    void IAfterReading.AfterReading() => (Timestamp, SequenceNumber, Source) = (0, 0, 0);
}
