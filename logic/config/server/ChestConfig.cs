using MessagePack;

namespace App;

[MessagePackObject]
public class ChestConfig
{
    [Key(0)] public List<ChestFillStep> FillSteps { get; set; }
    [Key(1)] public int EpicPityTimerBasePercentage { get; set; }
    [Key(2)] public int EpicPityTimerIncrement { get; set; }
    [Key(3)] public int LegendaryPityTimerBasePercentage { get; set; }
    [Key(4)] public int LegendaryPityTimerIncrement { get; set; }
    [Key(5)] public bool IsCardPack { get; set; }
    [Key(6)] public string Description { get; set; }
    [Key(7)] public ElementTypeBonus ElementTypeBonus { get; set; } = new();
    [Key(8)] public string BonusTitle { get; set; }
}
