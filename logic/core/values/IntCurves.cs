using MessagePack;

namespace App;

/// <summary>A line through points, in whole per cents between two of them. The last value holds.</summary>
[MessagePackObject]
public class SegmentCurveInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Points { get; set; } = [];

    public int Sample(int x)
    {
        if (Points.Count == 0 || x < 0) return 0;

        var index = Segment(x);
        var from = Points[index];
        if (x == from.Key) return from.Value;

        var to = index + 1 < Points.Count ? Points[index + 1] : from;
        if (x == to.Key) return to.Value;

        var span = to.Key - from.Key;
        var percent = span >= 1 ? (x - from.Key) * 100 / span : 100;
        return from.Value + percent * (to.Value - from.Value) / 100;
    }

    /// <summary>At most one point further for each step of x: points that stand close before zero are passed one by one.</summary>
    int Segment(int x)
    {
        var index = 0;
        for (var i = 0; i <= x && index + 1 < Points.Count; i++)
            if (i >= Points[index + 1].Key) index++;
        return index;
    }
}

/// <summary>A sum of increments: each slope adds its own on every position before x, or on the first of every few.</summary>
[MessagePackObject]
public class StepCurveInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Slopes { get; set; }
    [Key(1)] public List<StepCurveIntSlope> SlopesList { get; set; } = [];

    public int Sample(int x)
    {
        if (SlopesList.Count == 0) return 0;

        var sum = 0;
        var index = 0;
        var sinceSlope = 0;
        for (var i = SlopesList[0].Position; i < x; i++, sinceSlope++)
        {
            if (index + 1 < SlopesList.Count && i >= SlopesList[index + 1].Position)
            {
                index++;
                sinceSlope = 0;
            }
            var slope = SlopesList[index];
            if (slope.IncrementModulo < 1 || sinceSlope % slope.IncrementModulo == 0) sum += slope.Increment;
        }
        return sum;
    }
}

[MessagePackObject]
public class StepCurveIntSlope
{
    [Key(0)] public int Increment { get; set; }
    [Key(1)] public int IncrementModulo { get; set; }
    [Key(2)] public int Position { get; set; }
}

/// <summary>A set of numbers: from each point on, every so many.</summary>
[MessagePackObject]
public class StepHashSetInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Points { get; set; } = [];

    public bool Contains(int x)
    {
        if (Points.Count == 0 || x < Points[0].Key) return false;

        var point = Points[0];
        foreach (var next in Points)
        {
            if (next.Key > x) break;
            point = next;
        }
        return point.Value == 0 ? x == point.Key : (x - point.Key) % point.Value == 0;
    }
}
