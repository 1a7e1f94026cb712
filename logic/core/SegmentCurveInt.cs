using MessagePack;

namespace App;

/// <summary>A line through points in ascending order, drawn in whole percents of each stretch. After the last point it is level.</summary>
[MessagePackObject]
public class SegmentCurveInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Points { get; set; } = [];

    public int Sample(int x)
    {
        if (Points.Count == 0 || x < 0) return 0;

        var index = 0;
        while (index + 1 < Points.Count && x >= Points[index + 1].Key) index++;

        var (from, value) = Points[index];
        if (x == from || index + 1 == Points.Count) return value;

        var (to, next) = Points[index + 1];
        return value + (x - from) * 100 / (to - from) * (next - value) / 100;
    }
}
