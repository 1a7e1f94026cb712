using MessagePack;

namespace App;

/// <summary>A sum that grows by a step on every position before x. Each slope holds until the next one begins.</summary>
[MessagePackObject]
public class StepCurveInt
{
    /// <summary>An older form that is only carried along.</summary>
    [Key(0)] public List<KeyValuePair<int, int>> Slopes { get; set; }
    [Key(1)] public List<StepCurveIntSlope> SlopesList { get; set; } = [];

    public int Sample(int x)
    {
        var sum = 0;
        for (var i = 0; i < SlopesList.Count && SlopesList[i].Position < x; i++)
        {
            var end = i + 1 < SlopesList.Count ? Math.Min(SlopesList[i + 1].Position, x) : x;
            var steps = end - SlopesList[i].Position;
            var modulo = Math.Max(SlopesList[i].IncrementModulo, 1);
            sum += (steps + modulo - 1) / modulo * SlopesList[i].Increment;
        }
        return sum;
    }
}

[MessagePackObject]
public class StepCurveIntSlope
{
    [Key(0)] public int Increment { get; set; }

    /// <summary>When above 1, only the first of so many positions counts.</summary>
    [Key(1)] public int IncrementModulo { get; set; }
    [Key(2)] public int Position { get; set; }
}
