using MessagePack;

namespace GameLogic;

[MessagePackObject]
public partial class CardConversion
{
    [Key(0)] public long Amount { get; set; }
    [Key(1)] public ResourceType ResourceType { get; set; }
    [Key(2)] public CardConversion.CalculationMethod Calculation { get; set; }
}
