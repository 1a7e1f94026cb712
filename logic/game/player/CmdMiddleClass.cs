using MessagePack;

namespace GameLogic;

[UnionKey(1)]
[MessagePackObject]
public class CmdMiddleClass : CmdAbstractBaseClass
{
    [Key(3)] public double Numeral { get; set; }
    [Key(4)] public WeekDay DayOfWeek { get; set; }
}
