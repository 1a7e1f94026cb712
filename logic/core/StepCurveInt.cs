using MessagePack;

namespace App;

[MessagePackObject]
public class StepCurveInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Slopes { get; set; }
    [Key(1)] public List<StepCurveIntSlope> SlopesList { get; set; } = [];
}
