using MessagePack;

namespace App;

/// <summary>A set of numbers: from each key on, every step-th one.</summary>
[MessagePackObject]
public class StepHashSetInt
{
    [Key(0)] public List<KeyValuePair<int, int>> Points { get; set; } = [];

    public bool Contains(int x)
    {
        var index = Points.Count - 1;
        while (index >= 0 && Points[index].Key > x) index--;
        if (index < 0) return false;

        var (key, step) = Points[index];
        return step == 0 ? x == key : (x - key) % step == 0;
    }
}
